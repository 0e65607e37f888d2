using System.Globalization;
using System.Runtime.CompilerServices;
using Tolvan;

namespace Content;

/// <summary>A formula that hands out goods: the rows of rewards and training packs come into being when first named.</summary>
abstract class EconomyFormula : Formula
{
    /// <summary>As the count of a wheel's piece: the amount of its reward.</summary>
    protected const int OwnAmount = -1;

    Dictionary<int, Reward>? rewards;
    HashSet<int>? boxIds;

    public override FormulaStage Stage => FormulaStage.Derived;

    /// <returns>The id of the reward that grants these goods.</returns>
    protected int Grant(Goods goods, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        rewards ??= Rows<Reward>().DistinctBy(row => row.Id).ToDictionary(row => row.Id);
        if (!rewards.TryGetValue(goods.RewardId, out var reward))
            rewards[goods.RewardId] = reward = Add(RewardOf(Stock(goods)), file, line);

        // An amount that is too large for its digits of the id would run into the ids of other goods.
        if (new Goods((eGoodsType)reward.Type, reward.ReferenceIndex, reward.RewardMin) != goods)
            throw new ContentException($"{Path.GetFileName(file)}({line}): the reward {reward.Id} grants other goods already.");

        return reward.Id;
    }

    protected int[] Grant(IEnumerable<Goods> goods, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        [.. goods.Select(each => Grant(each, file, line))];

    /// <returns>The id of a new group of these rewards.</returns>
    protected int GrantTogether(params Goods[] goods) =>
        Add(Fill(new RewardGroup { Id = NextId<RewardGroup>() }, "Reward{0}Id", Grant(goods))).Id;

    /// <summary>Makes a daily wheel; a piece shows the amount of its own reward.</summary>
    protected void AddPieces(int wheel, params (Goods Prize, eRouletteRewardState Grade)[] pieces)
    {
        foreach (var (index, (prize, grade)) in pieces.Index())
        {
            Add(new RouletteReward
            {
                Id = 100 * wheel + index + 1,
                GroupId = wheel,
                RewardId = Grant(prize),
                ReferenceValue = OwnAmount,
                RewardState = (int)grade,
            });
        }
    }

    /// <summary>Makes sure that a training pack has its row; other goods pass unchanged.</summary>
    protected Goods Stock(Goods goods)
    {
        boxIds ??= [.. Rows<Rirer>().Select(box => box.Id)];
        if (goods.PackPoints > 0 && boxIds.Add(goods.Id))
            Add(PackOf(goods.Id));

        return goods;
    }

    protected int NextId<TRow>() where TRow : IRow => Rows<TRow>().Count + 1;

    /// <summary>Sets the columns of a numbered family, such as "DayReward{0}", from 1 on.</summary>
    protected static TRow Fill<TRow, TValue>(TRow row, string family, IEnumerable<TValue> values)
    {
        foreach (var (index, value) in values.Index())
        {
            var name = string.Format(CultureInfo.InvariantCulture, family, index + 1);
            var column = typeof(TRow).GetProperty(name) ?? throw new ContentException($"{typeof(TRow).Name} has no field {name}.");
            column.SetValue(row, Convert.ChangeType(value, column.PropertyType, CultureInfo.InvariantCulture));
        }

        return row;
    }

    protected static byte Flag(bool set) => set ? (byte)1 : (byte)0;

    Reward RewardOf(Goods goods)
    {
        var isTicket = goods.Type == eGoodsType.SelectableReward;
        var reward = new Reward
        {
            Id = goods.RewardId,
            Type = (int)goods.Type,
            ReferenceIndex = goods.Id,
            RewardMin = goods.Count,
            RewardMax = goods.Count,
            NameKey = goods.Type == eGoodsType.PIcon ? "reward_playerIcon" : "",
            InventoryCategory = (int)(isTicket ? eInventoryCategory.SelectableReward : eInventoryCategory.Etc),
            InventoryNameKey = isTicket ? $"ticket_name_{goods.Id}" : "",
            InventoryDescriptionKey = isTicket ? "ticket_desc" : "",
        };
        return Fill(reward, "GetPlaceInfo{0}", PlacesOf(goods));
    }

    /// <summary>Where the inventory says that more of an item can be found.</summary>
    string[] PlacesOf(Goods goods) => goods.Type switch
    {
        eGoodsType.AwakeningModuleGear or eGoodsType.AwakeningModuleArmor => ["place_shop", "place_pass", "place_event"],
        eGoodsType.AwakeningModuleLegend or eGoodsType.AbilityChangeModule or eGoodsType.SkinCoupon => ["place_shop"],
        eGoodsType.FreeGachaCoupon or eGoodsType.Paint => ["place_pass", "place_event"],
        eGoodsType.SelectableReward when (TicketKind)goods.Id is TicketKind.EpicWeapon or TicketKind.LegendWeapon =>
            ["place_mileage", "place_pass"],
        eGoodsType.SelectableReward => ["place_mileage"],
        eGoodsType.EventCoin or eGoodsType.GachaBoardCoin => [Rows<EventCoin>().First(coin => coin.Id == goods.Id).GetPlaceInfo],
        _ => [],
    };

    static Rirer PackOf(int id)
    {
        var rarity = (eEquipmentRarity)(id / 100 % 10);
        var isSpecial = rarity >= eEquipmentRarity.Epic;
        return new Rirer
        {
            Id = id,
            NameKey = $"pack_name_{rarity}",
            RirerRarity = (byte)rarity,
            ContentsTpid1 = (short)BoxContents.Anything,
            RirerType = (byte)eRirerType.TpPackage,
            RirerTypeTextIndex = (byte)(isSpecial ? eRirerTypeTextIndex.SpecialTPPackage : eRirerTypeTextIndex.TPPackage),
            SpriteResourceName = $"TrainingPack_{rarity}",
            ResourceName = $"Rirerbox_Training{rarity}",
            IconName = "none",
            SpriteIconName = "Icon_TP",
            SpecialEffect = Flag(isSpecial),
        };
    }
}
