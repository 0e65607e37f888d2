using Brimzel.Character;
using Tolvan;
using TolvanGame;

// The weapons and the armour.
public partial class InventoryModel
{
    public List<EquipmentModel> GearList { get; } = [];
    public List<EquipmentModel> HeadList { get; } = [];
    public List<EquipmentModel> BodyList { get; } = [];
    public List<EquipmentModel> CapeList { get; } = [];

    /// <summary>Heads, bodies, capes and weapons, in this order.</summary>
    public IEnumerable<EquipmentModel> AllEquipment => AllArmor.Concat(GearList);

    IEnumerable<EquipmentModel> AllArmor => HeadList.Concat(BodyList).Concat(CapeList);

    /// <summary>Null for a value that is no part.</summary>
    public List<EquipmentModel>? GetEquipmentList(eEquipParts part) => part switch
    {
        eEquipParts.Head => HeadList,
        eEquipParts.Body => BodyList,
        eEquipParts.Cape => CapeList,
        eEquipParts.Weapon => GearList,
        _ => null,
    };

    /// <summary>Makes all items anew. A hero keeps wearing the old objects until <see cref="Hero.ResetEquippedModel"/>.</summary>
    public void SetEquipmentList(List<EquipInfo>? gears, List<EquipInfo>? armors)
    {
        foreach (var part in Enum.GetValues<eEquipParts>())
            GetEquipmentList(part)!.Clear();

        foreach (var info in gears ?? [])
        {
            if (PartOfListed(info) is not null)
                GearList.Add(new EquipmentModel(eEquipParts.Weapon, info));
        }

        foreach (var info in armors ?? [])
        {
            if (PartOfListed(info) is { } part and not eEquipParts.Weapon)
                GetEquipmentList(part)?.Add(new EquipmentModel(part, info));
        }

        SortEquipmentList();
    }

    /// <summary>The item that everybody starts with first, the others by id.</summary>
    public void SortEquipmentList()
    {
        foreach (var part in Enum.GetValues<eEquipParts>())
            GetEquipmentList(part)!.SortStably(item => (!Enum.IsDefined((eBasicEquipment)item.Id), item.Id));
    }

    public EquipmentModel? GetEquipmentModel(eEquipParts equipParts, int id) =>
        GetEquipmentList(equipParts)?.Find(item => item.Id == id);

    public EquipmentModel? GetEquipmentModel(int id) => AllEquipment.FirstOrDefault(item => item.Id == id);

    /// <summary>Adds copies of an item. Null for one that is not in the game.</summary>
    public EquipmentModel? AddEquipmentModel(int id, int count)
    {
        if ((GetEquipmentModel(id) ?? AddNewEquipment(id)) is not { } item)
            return null;

        item.Count += count;
        ModelCenter.Guide.CheckEquipment(notify: true);
        return item;
    }

    public void RequestEquipColorBuy(
        int equipId, ushort buyColor, int price, bool isUsePaintItem, Action<EquipColorBuyRes>? onFinished)
    {
        var request = new EquipColorBuyReq
        {
            EquipId = equipId,
            BuyColor = buyColor,
            UseCash = isUsePaintItem ? 0 : price,
            UsePaint = isUsePaintItem ? 1 : 0,
        };
        ModelRequest.Send(request, Waiting.Spinner, answer =>
        {
            if (answer.Succeeded)
                Popups.Outcome(GameTextManager.GetText(GameTextTag.shop_purchase_complete, ""), isGood: true);

            onFinished?.Invoke(answer);
        });
    }

    /// <summary>An item as it is first owned: one colour, and nothing else.</summary>
    internal static EquipmentModel PlainEquipment(eEquipParts part, int id, short level, int count) =>
        new(part, new EquipInfo { Id = id, Lv = level, Cnt = count, HaveColor = 1, SelColor = 1, SelColor2 = 1, SelColor3 = 1 });

    /// <summary>An item as the shop and the dictionary show it, whether or not the player has one. Null for an unknown id.</summary>
    internal static EquipmentModel? CatalogueCopy(int id) => EquipmentData.Instance.GetData(id) is { } row
        ? PlainEquipment((eEquipParts)row.EquipParts, id, EquipmentModel.StartLevel, count: 1)
        : null;

    /// <summary>Null for an entry that is not to be listed.</summary>
    static eEquipParts? PartOfListed(EquipInfo info)
    {
        var row = EquipmentData.Instance.GetData(info.Id);
        if (row is null)
            Log.Warning($"The player owns equipment {info.Id}, which the tables do not know.");

        return row is { Available: 1 } && (info.Lv > 0 || info.Cnt > 0) ? (eEquipParts)row.EquipParts : null;
    }

    EquipmentModel? AddNewEquipment(int id)
    {
        if (EquipmentData.Instance.GetData(id) is not { Available: 1 } row
            || GetEquipmentList((eEquipParts)row.EquipParts) is not { } list)
        {
            return null;
        }

        var item = PlainEquipment((eEquipParts)row.EquipParts, id, EquipmentModel.StartLevel, count: 0);
        list.Add(item);
        ChangeArmorSoulsToAddArmor(item.EquipParts, id);
        ModelCenter.Guide.AddData(eGuideType.Equipment, id);
        return item;
    }
}
