/*
 * Writes the limited products and the weekend event that refers to some of them. Shelf sets the
 * category and tab for the Sell calls after it, so a product belongs to the last shelf put up;
 * each method puts up its own before it sells and does not rely on the one before. Sell returns
 * the product's row, and the chained calls add cycle, former price, texts and marks to it. The
 * weapon, costume and drone rows must exist before Generate runs, because names, pictures or
 * prices are read from them.
 */
using Tolvan;
using static Content.Goods;
using static Content.Price;
using static eEquipmentRarity;

namespace Content;

/// <summary>The limited offers: specials, passes, packages, the event shops, the pop-up offers and the weekend's.</summary>
sealed class OfferFormula : ProductFormula
{
    /// <summary>
    /// This id and the next name the two single passes; the bundle of both is product 5003.
    /// </summary>
    public const int EpicPass = 5001;
    public const int RoyalPass = 5002;

    /// <summary>The epic sword.</summary>
    const int FeaturedWeapon = 10130;

    protected override void Generate()
    {
        AddSpecials();
        AddTrainingSpecials();
        AddLooksAndLegends();
        AddPasses();
        AddPackages();
        AddEventShops();
        AddAwakeningShop();
        AddPopups();
        AddWeekend();
    }

    void AddSpecials()
    {
        Shelf(eShopCategory.Special, 101);
        Sell(2008, "product_starter", "Shop_Starter", InCents(199), BoughtGems(300), Gold(5000), Box(BoxKind.Rare, 2))
            .Once().Large().Worth(4).Described("product_starter_desc").AtLogin(eLoginPackagePopup.NewUser_Show);
        Sell(2009, "package_name_1", "Shop_Item_Icon_Gem3", InCents(499), One(eGoodsType.PeriodPackage, 1), BoughtGems(300))
            .Every(days: 30, type: eProductSaleType.DailyBonus).Worth(3).Described("product_monthlyGems_desc")
            .AtLogin(eLoginPackagePopup.Common_Show);

        Shelf(eShopCategory.Special, 102);
        Sell(2010, "package_name_2", "Shop_Item_Icon_Gold3", InCents(299), One(eGoodsType.PeriodPackage, 2), Gold(2000),
            Battery(30))
            .Every(days: 14, type: eProductSaleType.DailyBonus).Worth(2).Described("product_supplies_desc");
        // Was takes the former price in the unit of the price itself: 225 here means gems, while
        // 1498 for the bundle of passes means cents.
        Sell(2011, "product_weeklyTraining", "Shop_WeeklyTraining", InGems(150), Pack(Rare, 30), Pack(Epic, 5), Gold(1000))
            .Every(days: 7).Timed().Was(225).Described("product_weeklyTraining_desc");
        // The cycle is the month, so the number of days stays 0 and only the two purchases matter.
        Sell(2012, "awakening_module_legend", "Inventory_Awakening_03", InGems(400), LegendModules(5))
            .Every(days: 0, times: 2, eProductSaleType.MonthlyCycle);
    }

    /// <summary>A weapon is offered to those who lack it and its points to those who own it, so each player sees one.</summary>
    void AddTrainingSpecials()
    {
        Shelf(eShopCategory.Special, 102);
        Sell(2013, "product_armory", "Shop_Armory", InGems(100), Box(BoxKind.WeaponPack, 5), Gold(1000))
            .Every(days: 7, type: eProductSaleType.DailyBonus).Described("product_armory_desc")
            .With(row => row.ShopUidisplayType = (int)eShopUidisplayType.Equipment);

        // Both weapon offers use this one picture. First throws if the featured weapon is missing
        // from the table, so a wrong id shows up here.
        var weapon = Rows<Equipment>().First(item => item.Id == FeaturedWeapon).ResourceName;
        // The sale type is what separates the two offers: New is for players without the weapon,
        // Old for its owners. Both consist of points for the same weapon, 5 here and 10 in the
        // next.
        Sell(2014, "product_newWeapon", weapon, InGems(120), Points(FeaturedWeapon, 5))
            .As(eProductSaleType.SpecialCommonTPNew).Once();
        Sell(2015, "product_weaponPoints", weapon, InGems(160), Points(FeaturedWeapon, 10))
            .As(eProductSaleType.SpecialCommonTPOld).Once();

        // The server stocks this one anew each day.
        Sell(2016, "product_dailyDeal", "TrainingPack_Rare", InGold(600), Pack(Rare, 20))
            .Every(days: 1, times: 2, eProductSaleType.SpecialDisplay).Timed().Described("pack_points_20");
    }

    /// <summary>What the equipment pages lead to: a whole legend set, and the costumes that the shop sells as vouchers.</summary>
    void AddLooksAndLegends()
    {
        Shelf(eShopCategory.Special, 103);
        Sell(2017, "product_legends", "Ticket_LegendArmor", InGems(900), Tickets(TicketKind.LegendArmor, 12),
            Tickets(TicketKind.LegendWeapon, 1))
            .Once().Described("product_legends_desc");

        // Costumes whose product id is 0 are not sold. The others bring id, name, picture and
        // price from their own row, so an id given there must not be used by another product.
        foreach (var costume in Rows<GearCostume>().Where(costume => costume.ProductId > 0))
        {
            var voucher = One(eGoodsType.EquipCostume, costume.Id);
            Sell(costume.ProductId, costume.NameKey, costume.ResourceName, InGems(costume.PurchaseCost), voucher).Once();
        }
    }

    void AddPasses()
    {
        Shelf(eShopCategory.Special, 103);
        var epic = One(eGoodsType.BattleStarEventPass, (int)eBattlePassType.EpicPass);
        var royal = One(eGoodsType.BattleStarEventPass, (int)eBattlePassType.RoyalPass);
        // The discount comes with all three products, the gold boost only where the royal pass is
        // included.
        var discount = Boost(BoostKind.XCoinDiscount);
        // The array gathers the rows so that the loop can give all three the same text and login
        // pop-up. The bundle's former price of 1498 is 499 + 999 and must change with those two
        // prices.
        ProductList[] passes =
        [
            Sell(EpicPass, "battlepass_epic_product_name", "Icon_EpicPass", InCents(499), epic, discount),
            Sell(RoyalPass, "battlepass_royal_product_name", "Icon_RoyalPass", InCents(999), royal, discount,
                Boost(BoostKind.PassGold)),
            Sell(5003, "product_bothPasses", "Icon_RoyalPass", InCents(1199), epic, royal, discount, Boost(BoostKind.PassGold))
                .Was(1498),
        ];
        foreach (var pass in passes)
            pass.Described("product_pass_desc").AtLogin(eLoginPackagePopup.NewUser_Show);
    }

    /// <summary>
    /// No tab lists the champion's pack, which the promotion sells. Of the level packages the shop lists only the lowest that is
    /// still to be had.
    /// </summary>
    void AddPackages()
    {
        Shelf(eShopCategory.Package, 201);
        Sell(40063, "product_champion", "Shop_Champion", InCents(999), BoughtGems(1000), Box(BoxKind.Epic, 2), Gold(10000),
            SkinCoupons(1))
            .Once().Worth(3).Described("product_champion_desc").AtLogin(eLoginPackagePopup.Common_Show);

        Shelf(eShopCategory.Special, 102);
        for (var tier = 1; tier <= 4; tier++)
        {
            // Price and contents grow with the tier: tier 1 costs 299 cents for 300 gems, tier 4
            // costs 1199 for 1200 gems, 16000 gold and 8 boxes. The level limits are 5, 10, 20 and
            // 30; tier 1 is a case of its own because 10 * (tier - 1) would give 0.
            var package = Sell(40000 + tier, $"product_level{tier}", "Shop_LevelPack", InCents(300 * tier - 1),
                BoughtGems(300 * tier), Gold(4000 * tier), Box(BoxKind.Rare, 2 * tier));
            package.Once().Worth(2).SaleLimitUserLevel = (short)(tier == 1 ? 5 : 10 * (tier - 1));
        }
    }

    void AddEventShops()
    {
        Shelf(eShopCategory.DailyEvent, 601);
        Sell(20001, "product_dailyCoins", "Event_1st_Coin", InGold(300), FestivalCoins(20))
            .Every(days: 1).Timed().Marked(eRecommendMark.EventCoin);
        Sell(20002, "product_dailyDice", "EventCoin_Die", InGems(15), Dice(3)).Every(days: 1, times: 2).Timed().Was(20);
        Sell(20003, "product_dailyTokens", "EventCoin_Token", InGems(15), CardTokens(30)).Every(days: 1, times: 2).Timed().Was(20);

        Shelf(eShopCategory.WeeklyEvent, 602);
        Sell(20101, "product_festivalBag", "Shop_FestivalBag", InGems(100), FestivalCoins(150), Dice(5), CardTokens(50))
            .Every(days: 7).Timed();

        Shelf(eShopCategory.SpecialEvent, 603);
        // With Nothing as its price this is a gift, renewed each day.
        Sell(20211, "product_festivalGift", "Event_1st_Coin", Nothing, FestivalCoins(10)).Every(days: 1);
        Sell(20212, "product_couponBook", "Ticket_Common", InGems(140), PackCoupons(10))
            .Every(days: 28, times: 2).Was(200).Marked(eRecommendMark.Discount);
        // With sets a column of the row directly, here to have the chest delivered by mail.
        Sell(20102, "product_festivalChest", "Shop_FestivalChest", InCents(499), BoughtGems(400), FestivalCoins(400), Dice(15))
            .Every(days: 28).With(row => row.IsMailDeliver = 1);

        // Name and picture are read from the drone's row and so follow a change there; a missing
        // row throws.
        var drone = Rows<Drone>().First(drone => drone.Id == GameConstants.DRONEID_ZEPHYR);
        Sell(20213, drone.NameKey, drone.ResourceName, InGems(600), One(eGoodsType.Drone, drone.Id)).Once();

        Shelf(eShopCategory.GroupPurchaseEvent, 604);
        (string Picture, Goods Goods, string Points)[] trio =
        [
            ("Shop_Item_Icon_Gold2", Gold(800), "none"),
            ("Icon_Xcoin", XCoins(80), "none"),
            ("TrainingPack_Rare", Pack(Rare, 15), "pack_points_15"),
        ];
        // The position gives the ids 20301 to 20303 and the keys product_trio1 to product_trio3,
        // so a new entry belongs at the end.
        foreach (var (index, (picture, goods, points)) in trio.Index())
        {
            // Index 1 for all: whichever is bought first brings the day's bonus.
            Sell(20301 + index, $"product_trio{index + 1}", picture, InGems(30), goods)
                .Every(days: 1).Timed().Was(40).Described(points).GroupPurchaseEventIndex = 1;
        }
    }

    void AddAwakeningShop()
    {
        Shelf(eShopCategory.BlackFriday, 701);
        Sell(20401, "awakening_module_gear", "Inventory_Awakening", InGems(90), WeaponModules(10))
            .Every(days: 7, times: 3).Was(120);
        Sell(20402, "awakening_module_armor", "Inventory_Awakening_02", InGems(90), ArmorModules(10))
            .Every(days: 7, times: 3).Was(120);
        Sell(20403, "ability_change_module", "Inventory_Awakenability", InGems(50), AbilityModules(5))
            .Every(days: 7, times: 3).Was(70);

        Shelf(eShopCategory.SpecialBlackFriday, 702);
        Sell(20501, "product_awakening", "Shop_Awakening", InCents(999), WeaponModules(30), ArmorModules(30), LegendModules(5),
            Gold(20000))
            .Once().Large().Was(1999).With(row => row.IsServerControl = 1);
    }

    /// <summary>tables/PopupProduct.json says when each one is offered.</summary>
    void AddPopups()
    {
        // Keep the ids below in step with the pop-up table, which decides when these products
        // appear.
        Shelf(eShopCategory.PopupProduct);
        Sell(6001, "popup_lucky_name", "Ticket_Common", InCents(299), PackCoupons(20), BoughtGems(100)).Every(days: 28).Worth(2);
        Sell(6002, "popup_gold_name", "Shop_Item_Icon_Gold3", InCents(199), Gold(8000), BoughtGems(50)).Every(days: 28).Worth(2);
        Sell(6003, "popup_streak_name", "Shop_Streak", InCents(299), Box(BoxKind.Epic), Gold(5000)).Every(days: 28).Worth(2);
        // This one can be bought a single time, while the other four pop-ups have a cycle of 28
        // days.
        Sell(6004, "popup_gems_name", "Shop_Item_Icon_Gem3", InCents(199), BoughtGems(400)).Once().Worth(2);
        Sell(6005, "popup_awakening_name", "Inventory_Awakening", InCents(499), WeaponModules(20), ArmorModules(20),
            AbilityModules(10))
            .Every(days: 28);
    }

    void AddWeekend()
    {
        // Both boosts are made once, since the standing offers and the pop-ups sell the same two.
        var prize = Boost(BoostKind.WeekendPrize);
        var insurance = Boost(BoostKind.WeekendInsurance);

        Shelf(eShopCategory.WBZ_AlwaysSale);
        // The order matters here and in the next list, because IdsAs keeps it and Fill spreads the
        // ids over numbered columns. These offers have a cycle of seven days; the pop-ups are
        // given none.
        ProductList[] offers =
        [
            Sell(7001, "boost_name_5", "Booster_WBZ_02", InGems(50), prize).Every(days: 7),
            Sell(7002, "boost_name_6", "Booster_WBZ_01", InGems(40), Gold(500), insurance).Every(days: 7),
            Sell(7003, "product_stake", "Shop_Item_Icon_Gold2", InGems(80), Gold(2000)).Every(days: 7),
        ];

        Shelf(eShopCategory.WBZ_ConditionSale);
        // Comeback and hot streak come in two sizes each, with 800 and 1600 gold, under the same
        // name key, so only id, contents and price tell the sizes apart.
        ProductList[] popups =
        [
            Sell(7101, "product_comeback", "Booster_WBZ_01", InGems(40), Gold(800), insurance).Was(60),
            Sell(7102, "product_comeback", "Booster_WBZ_01", InGems(50), Gold(1600), insurance).Was(100),
            Sell(7103, "product_hotStreak", "Booster_WBZ_02", InGems(60), Gold(800), prize).Was(90),
            Sell(7104, "product_hotStreak", "Booster_WBZ_02", InGems(70), Gold(1600), prize).Was(130),
            Sell(7105, "product_stake", "Shop_Item_Icon_Gold2", InGems(30), Gold(1000)).Was(50),
        ];

        // The weekend's row comes last because it refers to the products above by their ids.
        var weekend = new WeekendBrimzel { Id = GameConstants.WEEKENDBRIMZEL_ID, NameKey = nameof(GameTextTag.wbz_title) };
        Fill(weekend, "EntryFee{0}Level", [100, 300, 1000]);
        Fill(weekend, "SpecialChallenge{0}NameKey",
            ["wbz_challenge_battles", "wbz_challenge_topThree", "wbz_challenge_highStakes"]);
        // The rewards follow the order of the name keys above: gold for the battles, gems for the
        // top three, the box for high stakes.
        Fill(weekend, "SpecialChallenge{0}RewardIndex", Grant([Gold(500), Gems(30), Box(BoxKind.Rare)]));
        Fill(weekend, "SpecialOffer{0}ProductIndex", IdsAs(eProductSaleType.WBZSpecialOffer, offers));
        Add(Fill(weekend, "PopupOffer{0}ProductIndex", IdsAs(eProductSaleType.WBZPopupOffer, popups)));
    }

    /// <summary>
    /// Besides reading the ids, this changes the products: As sets the sale type on each row and
    /// returns the row. Spreading the query into an array runs it at once and a single time, so the
    /// types are set before the weekend's row is added.
    /// </summary>
    static int[] IdsAs(eProductSaleType type, ProductList[] products) =>
        [.. products.Select(product => product.As(type).Id)];
}
