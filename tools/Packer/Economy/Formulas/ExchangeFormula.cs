/*
 * Lists what festival coins and X coins can buy. Generate writes two runs of rows through Trade:
 * the festival shop with ids from 1, then the training packs with ids from FirstTrainingExchange.
 * Trade fills what both share and returns the added row, on which the festival loop then sets
 * cycle and limit. The featured skin's row must exist before Generate runs, since its name is read
 * from there.
 */
using Tolvan;
using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>What event coins and X coins can be traded for.</summary>
sealed class ExchangeFormula : EconomyFormula
{
    /// <summary>
    /// Twelve ids are used from here, 617 to 628, so the festival's ids must stay below it.
    /// </summary>
    public const int FirstTrainingExchange = 617;

    protected override void Generate()
    {
        var skin = Rows<Skin>().First(skin => skin.Id == FestivalSkins.OfEventPage);
        (int Coins, Goods Goods, string NameKey, string Picture, int Limit)[] festival =
        [
            (1500, One(eGoodsType.Skin, skin.Id), skin.NameKey, "Ticket_Skin", 1),
            (800, Box(BoxKind.Epic), "box_name_8", "Rirerbox_02", 1),
            (150, Pack(Epic, 3), "pack_points_epic_3", "TrainingPack_Epic", 5),
            (60, Pack(Rare, 10), "pack_points_rare_10", "TrainingPack_Rare", 10),
            (100, Paint(1), "inventory_item_paint_name", "Ticket_Paint", 3),
            (50, PackCoupons(1), "inventory_item_freeGachaCoupon_name", "Ticket_Common", 10),
            (40, WeaponModules(1), "awakening_module_gear", "Inventory_Awakening", 10),
            (40, ArmorModules(1), "awakening_module_armor", "Inventory_Awakening_02", 10),
            (10, Gold(100), "goods_gold", "Gold", 0),
        ];
        foreach (var (index, (coins, goods, nameKey, picture, limit)) in festival.Index())
        {
            var exchange = Trade(index + 1, FestivalCoins(coins), goods, nameKey, picture);
            exchange.SaleCycle = exchange.SalePeriod = Calendar.DaysOfFestival;
            exchange.UserLimitCountForCycle = limit;
            // A limit of 0, as for the gold, goes without a sold-out state.
            exchange.SoldoutState = (byte)(limit > 0 ? eSoldoutState.ShowSoldOut : eSoldoutState.None);
        }

        // A point is bought for twice what exchanging it pays.
        (eEquipmentRarity Rarity, int PricePerPoint, int[] Sizes)[] shops =
            [(Normal, 4, [5, 15, 30, 50]), (Rare, 10, [5, 10, 20, 30]), (Epic, 40, [1, 3, 5, 10])];
        var id = FirstTrainingExchange;
        foreach (var (rarity, pricePerPoint, sizes) in shops)
        {
            // The price grows evenly with the size: 5 normal points cost 20 X coins and 10 epic
            // ones 400, so a larger pack brings no discount.
            foreach (var points in sizes)
                Trade(id++, XCoins(points * pricePerPoint), Pack(rarity, points), $"pack_name_{rarity}", $"TrainingPack_{rarity}");
        }
    }

    /// <summary>
    /// The id also sets the order in the list, so it must fit a short. Packs carry their points in
    /// NameKey1, such as pack_points_10, and other goods "none"; boxes are flagged for delivery by
    /// mail.
    /// </summary>
    GoodsExchange Trade(int id, Goods price, Goods goods, string nameKey, string picture) => Add(new GoodsExchange
    {
        Id = id,
        PayGoodsType = (sbyte)price.Type,
        PayGoodsId = price.Id,
        ExchangePrice = price.Count,
        RewardGoodsType = (sbyte)Stock(goods).Type,
        RewardGoodsId = goods.Id,
        RewardGoodsQuantity = goods.Count,
        ProductOrder = (short)id,
        SaleCycleStartDate = Calendar.First,
        SaleCycleEndDate = Calendar.Last,
        ResourceName = picture,
        BackgroundResourceName = "Shop_Item_Background",
        NameKey1 = goods.PackPoints > 0 ? $"pack_points_{goods.PackPoints}" : "none",
        NameKey2 = nameKey,
        MailTitle = nameof(GameTextTag.mail_event_title),
        MailContents = nameof(GameTextTag.mail_event_content),
        MultipleBuying = 1,
        IsMailDeliver = Flag(goods.Type == eGoodsType.Rirer),
        Available = 1,
    });
}
