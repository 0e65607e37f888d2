using Brimzel.Character;
using Tolvan;
using TolvanGame;

// The weapons and armour, and the souls that armour can carry.
public partial class InventoryModel
{
    public List<EquipmentModel> GearList { get; } = [];
    public List<EquipmentModel> HeadList { get; } = [];
    public List<EquipmentModel> BodyList { get; } = [];
    public List<EquipmentModel> CapeList { get; } = [];

    /// <summary>The souls that the player has made.</summary>
    public List<ArmorSoulInfo> ArmorSouls { get; private set; } = [];

    /// <summary>One entry for each soul of the table.</summary>
    public List<ArmorSoulEquippedInfo> ArmorSoulEquippedInfos { get; } = [];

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
        var (cash, paint) = isUsePaintItem ? (0, 1) : (price, 0);
        var request = new EquipColorBuyReq { EquipId = equipId, BuyColor = buyColor, UseCash = cash, UsePaint = paint };
        ModelRequest.Send(request, Waiting.Spinner, (EquipColorBuyRes answer) =>
        {
            if (answer.Succeeded)
                Notices.Outcome(GameTextManager.GetText(GameTextTag.shop_purchase_complete, ""), isGood: true);

            onFinished?.Invoke(answer);
        });
    }

    public void SetArmorSouls(List<ArmorSoulInfo>? armorSouls)
    {
        ArmorSouls = armorSouls ?? [];
        ResetArmorSoulEquippedInfos();
    }

    public void ResetArmorSoulEquippedInfos()
    {
        ArmorSoulEquippedInfos.Clear();
        foreach (var row in ArmorSoulsData.Instance.Rows)
        {
            var soul = new ArmorSoulEquippedInfo
            {
                Id = row.Id,
                Rarity = row.Rarity,
                IsMade = ArmorSouls.Exists(made => made.Id == row.Id),
                IsHaveArmor =
                [
                    GetEquipmentModel(eEquipParts.Head, row.RelatedArmorId1) is not null,
                    GetEquipmentModel(eEquipParts.Body, row.RelatedArmorId2) is not null,
                    GetEquipmentModel(eEquipParts.Cape, row.RelatedArmorId3) is not null,
                ],
            };
            soul.EquippedArmorId = soul.IsCanEquip ? FindEquippedArmorSoulModel(row.Id)?.Id ?? 0 : 0;
            ArmorSoulEquippedInfos.Add(soul);
        }

        SortArmorSouls();
    }

    /// <summary>False for a soul that is unknown or made already.</summary>
    public bool MadeArmorSouls(int id)
    {
        if (FindArmorSoul(id) is not { } soul || ArmorSouls.Exists(made => made.Id == id))
            return false;

        ArmorSouls.Add(new ArmorSoulInfo { Id = id });
        soul.IsMade = true;
        SortArmorSouls();
        return true;
    }

    /// <summary>The souls of complete sets first, the rarest of them at the top.</summary>
    public void SortArmorSouls() =>
        ArmorSoulEquippedInfos.SortStably(soul => soul.IsCanEquip ? (0, -soul.Rarity, soul.Id) : (1, 0, 0));

    public void ChangeArmorSoulsToAddArmor(eEquipParts parts, int id)
    {
        if (ArmorSoulsData.Instance.GetDataInParts(parts, id) is { } row)
            FindArmorSoul(row.Id)?.IsHaveArmor[parts - eEquipParts.Head] = true;
    }

    /// <summary>
    /// Puts a soul on a piece, or with 0 takes it off. The piece that carried the soul gets this one's in exchange.
    /// </summary>
    public void ChangeEquippedArmorSoul(int equipId, int armorSoulId)
    {
        if (AllArmor.FirstOrDefault(piece => piece.Id == equipId) is { } target)
        {
            if (armorSoulId > 0)
                FindEquippedArmorSoulModel(armorSoulId)?.ArmorSoulId = Math.Max(target.ArmorSoulId, 0);

            target.ArmorSoulId = armorSoulId;
        }

        ResetArmorSoulEquippedInfos();
    }

    public EquipmentModel? FindEquippedArmorSoulModel(int armorSoulId) =>
        AllArmor.FirstOrDefault(piece => piece.ArmorSoulId == armorSoulId);

    /// <summary>An item as it is first owned: one colour, and nothing else.</summary>
    internal static EquipmentModel PlainEquipment(eEquipParts part, int id, short level, int count) =>
        new(part, new EquipInfo { Id = id, Lv = level, Cnt = count, HaveColor = 1, SelColor = 1, SelColor2 = 1, SelColor3 = 1 });

    /// <summary>Null for an entry that is not to be listed.</summary>
    static eEquipParts? PartOfListed(EquipInfo info)
    {
        var row = EquipmentData.Instance.GetData(info.Id);
        if (row is null)
            Log.Warning($"The player owns equipment {info.Id}, which the tables do not know.");

        return row is { Available: 1 } && (info.Lv > 0 || info.Cnt > 0) ? (eEquipParts)row.EquipParts : null;
    }

    ArmorSoulEquippedInfo? FindArmorSoul(int id) => ArmorSoulEquippedInfos.Find(soul => soul.Id == id);

    EquipmentModel? AddNewEquipment(int id)
    {
        if (EquipmentData.Instance.GetData(id) is not { Available: 1 } row
            || GetEquipmentList((eEquipParts)row.EquipParts) is not { } list)
            return null;

        var item = PlainEquipment((eEquipParts)row.EquipParts, id, EquipmentModel.StartLevel, count: 0);
        list.Add(item);
        ChangeArmorSoulsToAddArmor(item.EquipParts, id);
        ModelCenter.Guide.AddData(eGuideType.Equipment, id);
        return item;
    }

    /// <summary>How far the player has come with one armour soul.</summary>
    public sealed class ArmorSoulEquippedInfo
    {
        public int Id;
        public int Rarity;
        public bool IsMade;

        /// <summary>The piece that carries the soul; 0 for none.</summary>
        public int EquippedArmorId;

        /// <summary>Whether the head, the body and the cape of the soul's set are owned.</summary>
        public bool[] IsHaveArmor = new bool[3];

        public bool IsCanEquip => !IsHaveArmor.Contains(false);
    }
}
