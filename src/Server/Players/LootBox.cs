using Brimzel.Design;

namespace Server;

/// <summary>Draws the contents of one kind of box.</summary>
sealed class LootBox(ServerTables tables, Random random, int id)
{
    /// <summary>A training pack's id ends in its points.</summary>
    const int PackPointsModulus = 100;

    readonly Rirer box = tables.Rirer.GetData(id).OrRefuse(Result.DataRirerNull);

    /// <summary>The least rarity that ends a run of misses: the box's own class.</summary>
    public int TopRarity => box.RirerRarity;

    /// <param name="leastRarity">The first card is at least of this rarity.</param>
    /// <param name="richness">Multiplies all amounts.</param>
    public RirerTakeInfo Open(int leastRarity = 0, float richness = 1)
    {
        List<RirerRewardInfo> cards = [];
        if (box.RirerType == (byte)eRirerType.TpPackage)
        {
            Add(eGoodsType.Equip, DrawItem(box.RirerRarity), id % PackPointsModulus);
        }
        else
        {
            var odds = tables.BoxOdds.GetData(id).OrRefuse(Result.DataRirerNull);
            if (odds.GoldMax > 0)
                Add(eGoodsType.FreeGold, 0, random.Next(odds.GoldMin, odds.GoldMax + 1));

            var rarities = Enumerable.Range(0, odds.Cards).Select(card => DrawRarity(odds, card == 0 ? leastRarity : 0));
            foreach (var rarity in rarities.Order())
                Add(eGoodsType.Equip, DrawItem(rarity), odds.Points[rarity]);
        }

        return new RirerTakeInfo { RirerId = id, Rewards = cards };

        void Add(eGoodsType type, int goodsId, int count) =>
            cards.Add(new RirerRewardInfo { Type = type, Id = goodsId, Cnt = (int)MathF.Ceiling(count * richness) });
    }

    public bool HoldsTopResult(RirerTakeInfo opened) =>
        opened.Rewards!.Exists(card => tables.Equipment.GetData(card.EquipmentId)?.Rarity >= TopRarity);

    int DrawRarity(BoxOdds odds, int least) =>
        random.Pick(odds.Chances.Index().Skip(least), rarity => rarity.Item).Index;

    int DrawItem(int rarity) => random.Pick(tables.RirerContents.ItemsIn(box, rarity)).Id;
}
