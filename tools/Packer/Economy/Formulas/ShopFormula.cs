/*
 * Builds the products of the standing shop tabs. Sell is not told a tab, so each group calls Shelf
 * first and the products after it belong there. Sell and the helpers around it return the product
 * row, which the callers go on to change with limits, old prices or a twin. Twins are second
 * products for the same goods at a coupon price, tied to the first by ChangeProductId. Drones,
 * skin sets, skins and emoticons come from their own rows, so those have to exist before.
 */
using Tolvan;
using static Content.Goods;
using static Content.Price;
using static eEquipmentRarity;

namespace Content;

/// <summary>The standing tabs of the shop: gold and gems, goods, boxes, and looks.</summary>
sealed class ShopFormula : ProductFormula
{
    /// <summary>Of a single skin, in X coins.</summary>
    public const int SkinPrice = 900;

    /// <summary>Added to the id of a skin's product, the same skin for a coupon.</summary>
    const int ForCoupon = 2000;

    protected override void Generate()
    {
        AddMoney();
        AddGoods();
        AddBoxes();
        AddTrainingPacks();
        AddLooks();
    }

    /// <summary>Each larger pile adds five percent more. Those of gems are sold once each, or nothing would be left to play for.</summary>
    void AddMoney()
    {
        Shelf(eShopCategory.GoldGem);
        Sell(206, "product_dailyGems", "Shop_Item_Icon_Gem1", Nothing, Gems(5)).Every(days: 1);

        // Prices end one cent below the dollar: 99, 499, 999, 2499 and 4999 cents. The five piles
        // take the ids 201 to 205, and 206 is the daily gems above, so a sixth pile would need
        // another id.
        int[] dollars = [1, 5, 10, 25, 50];
        foreach (var (size, price) in dollars.Index())
        {
            AddPile(201, size, "Gem", InCents(100 * price - 1), BoughtGems(80 * price))
                .With(pile => (pile.UserTotalLimitCount, pile.SoldoutState) = (1, (byte)eSoldoutState.ShowSoldOut));
        }

        // Before the bonus a gem buys 20 gold, which gives 500, 2000 and 10000 gold.
        int[] gems = [25, 100, 500];
        foreach (var (size, price) in gems.Index())
            AddPile(101, size, "Gold", InGems(price), Gold(20 * price));
    }

    ProductList AddPile(int firstId, int size, string kind, Price price, Goods goods)
    {
        // A twentieth for each size above the first, multiplied before dividing so that the
        // fraction is not lost early. The gold piles get 0, 100 and 1000 extra and hold 500, 2100
        // and 11000. The bonus is already in the goods; Product1BonusQuantity only states its
        // share.
        var bonus = goods.Count * size / 20;
        return Sell(firstId + size, $"product_{kind}{size + 1}", $"Shop_Item_Icon_{kind}{size + 1}", price,
            goods with { Count = goods.Count + bonus })
            .With(row => row.Product1BonusQuantity = bonus);
    }

    void AddGoods()
    {
        Shelf(eShopCategory.Goods, 301);
        Sell(Factors.ShopFree1Productid, "product_freeBox", "Rirerbox_Small", Nothing, Box(BoxKind.Small));
        Sell(Factors.ShopFree2Productid, "product_dailyBox", "Rirerbox_01", Nothing, Box(BoxKind.Energy));
        Sell(9, "product_battery1", "Battery", Nothing, Battery(5)).Every(days: 1);
        Sell(Factors.ProductAdBatteryId, "goods_battery", "Battery", Video, Battery(Factors.AdDroneRewardAmount));
        Sell(10, "product_battery2", "Battery", InGems(20), Battery(30));
        Sell(11, "product_battery3", "Battery", InGems(80), Battery(150)).Was(100);
        Sell(12, "product_shopname2_megaphone", "Home_Icon_Notice", InGems(20), Megaphones(5));
        Sell(13, "boost_name_1", "BuffIcon_EnergyDouble", InGems(30), Boost(BoostKind.Energy, 5));
        Sell(14, "boost_name_2", "BuffIcon_GoldBonus", InGems(20), Boost(BoostKind.Gold, 10));
        Sell(15, "awakening_module_gear", "Inventory_Awakening", InGems(60), WeaponModules(5));
        Sell(16, "awakening_module_armor", "Inventory_Awakening_02", InGems(60), ArmorModules(5));
        Sell(18, "awakening_module_legend", "Inventory_Awakening_03", InGems(400), LegendModules(5))
            .Every(days: 0, times: 2, eProductSaleType.MonthlyCycle);
        Sell(19, "ability_change_module", "Inventory_Awakenability", InGems(50), AbilityModules(5)).Every(days: 7, times: 3).Was(70);

        // The shop itself hides the drones that a player owns.
        foreach (var drone in Rows<Drone>().Where(drone => drone.DescriptionKey == nameof(GameTextTag.drone_source_shop)))
        {
            // The price grows with the square of the type: 100 gems for type 1, 400 for type 2 and
            // 900 for type 3.
            var price = InGems(100 * drone.DroneType * drone.DroneType);
            Sell(50000 + drone.Id, drone.NameKey, drone.ResourceName, price, One(eGoodsType.Drone, drone.Id));
        }
    }

    /// <summary>A tab is two products of one name; the lucky packs have twins that are paid with coupons.</summary>
    void AddBoxes()
    {
        Shelf(eShopCategory.Gacha);
        AddLuckyPack(1014, twinId: 1514, BoxKind.ArmorPack, cards: 1, gems: 20);
        AddLuckyPack(1015, twinId: 1515, BoxKind.ArmorPack, cards: 10, gems: 180);
        AddLuckyPack(1130, twinId: 1132, BoxKind.WeaponPack, cards: 1, gems: 20);
        AddLuckyPack(1131, twinId: 1133, BoxKind.WeaponPack, cards: 10, gems: 180);

        AddGuaranteed(7, BoxKind.Rare, cards: 1, gems: 60);
        AddGuaranteed(1001, BoxKind.Rare, cards: 10, gems: 540);
        AddGuaranteed(8, BoxKind.Epic, cards: 1, gems: 240);
        AddGuaranteed(1002, BoxKind.Epic, cards: 10, gems: 2160);
    }

    void AddLuckyPack(int id, int twinId, BoxKind kind, int cards, int gems)
    {
        // The twin costs one coupon for each card, so ten cards take ten coupons, while in gems
        // they cost 180 instead of 200.
        AddBox(id, kind, cards, InGems(gems), eProductDesignTypeIndex.LuckyPack).ChangeProductId = twinId;
        AddBox(twinId, kind, cards, new Price(eProductPayMoneyType.FreeGachaCoupon, cards), eProductDesignTypeIndex.LuckyPack);
    }

    void AddGuaranteed(int id, BoxKind kind, int cards, int gems)
    {
        // AddBox has to come first, since it sets the mileage to 1 and the line below raises it to
        // 2 for epic boxes. The amount depends on the kind alone, not on the number of cards.
        var box = AddBox(id, kind, cards, InGems(gems), eProductDesignTypeIndex.SpecialPack);
        box.CheckGachaFailCount = 4;
        box.RirerInformationMark = (short)(kind == BoxKind.Epic ? eProductRirerInfoMark.EpicHigh : eProductRirerInfoMark.RareHigh);

        // An even amount shows the mark of doubled mileage.
        box.GachaMileageAmount = kind == BoxKind.Epic ? 2 : 1;
    }

    ProductList AddBox(int id, BoxKind kind, int cards, Price price, eProductDesignTypeIndex design)
    {
        // Names and descriptions are found by the number of the kind, so Rare, which is 7, reads
        // box_name_7. Renumbering BoxKind would need the texts to follow.
        var box = Sell(id, $"box_name_{(int)kind}", $"Gacha_{kind}", price, Box(kind, cards));
        box.NameKey1 = design == eProductDesignTypeIndex.SpecialPack ? $"28:box_desc_{(int)kind}" : $"box_desc_{(int)kind}";
        box.BannerResourceName = $"Banner_Gacha_{kind}";
        box.ProductDesignTypeIndex = (int)design;
        box.GachaCardCount = cards;
        box.GachaMileageAmount = 1;
        return box;
    }

    /// <summary>The offer of the day, and four packs that take turns daily.</summary>
    void AddTrainingPacks()
    {
        Shelf(eShopCategory.XCoin_TP, 501);
        Sell(603, "box_name_7", "Rirerbox_Rare", InXCoins(90), Box(BoxKind.Rare)).Every(days: 1).Was(120).Timed();

        (int Id, eEquipmentRarity Rarity, int Points, int Price)[] packs =
            [(605, Normal, 50, 150), (607, Rare, 30, 225), (609, Epic, 10, 300), (611, Legend, 2, 240)];
        // Pack number turn goes on sale that many days after the first day of the calendar, for
        // one day, and returns after as many days as there are packs. The normal pack is thus sold
        // on days 0, 4 and 8, the rare one on days 1, 5 and 9. As the cycle is taken from the
        // length of the array, a fifth pack would still leave one for each day.
        foreach (var (turn, (id, rarity, points, price)) in packs.Index())
        {
            Sell(id, $"pack_name_{rarity}", $"TrainingPack_{rarity}", InXCoins(price), Pack(rarity, points))
                .Every(days: (byte)packs.Length, times: 5).Timed().Described($"pack_points_{points}")
                .With(row => (row.SaleStartDate, row.SalePeriod) = (Calendar.First.AddDays(turn), 1));
        }
    }

    void AddLooks()
    {
        Shelf(eShopCategory.XCoin_Skin, 401);
        // A set without a product id is not sold.
        foreach (var set in Rows<SkinSet>().Where(set => set.ProductId > 0))
            Sell(set.ProductId, set.NameKey, set.ResourceName, InXCoins(2400), One(eGoodsType.SkinSet, set.Id)).Once();

        // Skins that belong to a set are left out, so they are not sold singly here.
        foreach (var skin in Rows<Skin>().Where(skin => skin is { ProductId: > 0, SkinSetId: 0 }))
        {
            var goods = One(eGoodsType.Skin, skin.Id);
            var coupon = new Price(eProductPayMoneyType.SkinCoupon, 1);
            // The twin is made first because the product paid in X coins needs its id. It lies
            // 2000 above the skin's own product id, so that number must be free.
            var twin = Sell(skin.ProductId + ForCoupon, skin.NameKey, "none", coupon, goods).Once();
            Sell(skin.ProductId, skin.NameKey, "none", InXCoins(SkinPrice), goods).Once().ChangeProductId = twin.Id;
        }

        // No tab lists these: they are bought where they are tried on.
        Shelf(eShopCategory.Legacy_MainShop);
        foreach (var set in Rows<Emoticon>().Where(set => set.ProductId > 0))
            Sell(set.ProductId, set.NameKey, set.ResourceName, InGems(150), One(eGoodsType.Emoticon, set.Id)).Once();
    }
}
