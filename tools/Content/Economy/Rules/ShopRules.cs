/*
 * Checks that what the shop offers can be shown, paid for and delivered, and that the screens
 * which name a product or a good will find it. Check first requires the products known by id, then
 * judges each product alone through CheckCard and CheckTerms, and after that the products as a
 * set: the wallet's goods, the tabs of boxes and the drones for sale. Exchanges, popup offers,
 * period packages and the tables of grades and costs follow. The passes only read Tables and keep
 * nothing between them. A fault is reported on a row and its field where one is to blame, and on
 * the table where something is lacking.
 */
using Tolvan;

namespace Content;

/// <summary>Products, exchanges, and the small tables around them.</summary>
sealed class ShopRules : EconomyRules
{
    /// <summary>
    /// Shared by the checks of products and of exchanges, which both apply ShowsCoverWithoutStock
    /// to rows without a limit.
    /// </summary>
    const string CoversForGood = "a card without a limit has no stock to count, and would be sold out for good";

    /// <summary>Four for each of the three shops of training points.</summary>
    const int TrainingExchanges = 12;

    // The products that the shop's screens and the lobby's marks name.
    static readonly int[] Boxes = [7, 8, 1002];
    static readonly int[] BatteriesAndDailyGems = [9, 10, 11, 206];
    static readonly int[] FeaturedOffers = [2008, 40063, 20211];
    static readonly int[] XCoinBoxes = [603, 605, 607, 609, 611];
    /// <summary>
    /// These ids serve twice: Check requires that they exist, and CheckBoxTabs requires that one of
    /// them opens a tab.
    /// </summary>
    static readonly int[] LuckyPacks = [1014, 1015, 1514, 1515, 1130, 1131, 1132, 1133];

    /// <summary>The wallet's button beside each of them leads to the tab of goods.</summary>
    static readonly eGoodsType[] WalletGoods =
    [
        eGoodsType.DroneBattery, eGoodsType.AwakeningModuleGear, eGoodsType.AwakeningModuleArmor, eGoodsType.AwakeningModuleLegend,
        eGoodsType.AbilityChangeModule,
    ];

    protected override void Check()
    {
        RequireIds(Tables.ProductList, [.. Boxes, .. BatteriesAndDailyGems, .. FeaturedOffers, .. XCoinBoxes, .. LuckyPacks]);
        // The reference stays within the table: a product may name another that takes its place.
        // CheckBoxTabs relies on this link to leave such replacements out.
        ReferIfSet(Tables.ProductList, product => product.ChangeProductId, Tables.ProductList);
        Texts(Tables.ProductList, product => product.NameKey2);
        Sprites(Tables.ProductList, product => product.BannerResourceName, product => product.BackgroundResourceName);
        foreach (var product in Tables.ProductList.Rows)
        {
            CheckCard(product);
            CheckTerms(product);
        }

        // Only the first good of a product counts here, so a wallet good that is merely the second
        // item of a bundle is still reported as lacking.
        var goods = Tables.ProductList.GetAllDataByCategory(eShopCategory.Goods).Select(product => (eGoodsType)product.Product1Type);
        foreach (var lacking in WalletGoods.Except(goods))
            Fail(Tables.ProductList, $"the tab of goods lacks {lacking}, for which the wallet leads there");

        CheckBoxTabs();
        CheckDronesForSale();
        CheckExchanges();
        CheckOffers();
        CheckPrices();
    }

    void CheckCard(ProductList product)
    {
        var goods = Tables.ProductList.GetGoodsInfos(product);
        if (goods.Count == 0)
            Fail(product, nameof(product.Product1Type), "the product delivers nothing");

        // The index counts from 0 and the columns from 1, so the first good is reported under
        // Product1ReferenceId.
        foreach (var (index, each) in goods.Index())
            ReferToGoods(product, $"Product{index + 1}ReferenceId", each.Type, each.Id, each.Cnt);

        // A font size may stand before the key.
        Text(product, nameof(product.NameKey1), product.NameKey1.Split(':')[^1]);

        // The category decides where the picture is sought: boxes use a texture in a folder of
        // their own, the rest a sprite by its bare name.
        if (product.ShopCategory == (int)eShopCategory.Gacha)
            Resource(ResourceKind.Texture, product, nameof(product.ResourceName),
                $"Texture/UI/GachaProductImage/{product.ResourceName}");
        else
            Resource(ResourceKind.Sprite, product, nameof(product.ResourceName), product.ResourceName);
    }

    void CheckTerms(ProductList product)
    {
        var category = (eShopCategory)product.ShopCategory;
        var money = (eProductPayMoneyType)product.PayMoneyType;
        // Two separate columns can call for a cycle: the category of weekly events, or a sale type
        // of daily bonus or special cycle. One of them is enough.
        var needsCycle = category == eShopCategory.WeeklyEvent
            || (eProductSaleType)product.SaleType is eProductSaleType.DailyBonus or eProductSaleType.SpecialCycle;

        // Equal dates fail too, since a sale that ends at the moment it starts has no length.
        if (product.SaleEndDate <= product.SaleStartDate)
            Fail(product, nameof(product.SaleEndDate), "the product is never on sale");

        // Both numbers must be set. The fault is put on SaleCycle even when only SalePeriod is
        // zero.
        if (needsCycle && (product.SaleCycle == 0 || product.SalePeriod == 0))
            Fail(product, nameof(product.SaleCycle), "a product that is sold in cycles needs a cycle and a period");

        if (money == eProductPayMoneyType.Real && ProductListData.StoreIdOf(product, MarketType.GooglePlay) is null)
            Fail(product, nameof(product.GoogleProductId), "a product for real money needs a store id");

        // A product has a column for the kind of money but none for the coin's id. Exchanges have
        // PayGoodsId for that.
        if (money == eProductPayMoneyType.EventCoin)
            Fail(product, nameof(product.PayMoneyType), "event coins buy exchanges only: a product cannot say which coin it takes");

        // The two categories form one pattern, so the level condition applies to both: a package
        // with SaleLimitUserLevel 0 is not a level package.
        var isLevelPackage = product.SaleLimitUserLevel > 0 && category is eShopCategory.Special or eShopCategory.Package;
        if (isLevelPackage && product.UserTotalLimitCount == 0)
            Fail(product, nameof(product.UserTotalLimitCount), "a level package without a limit hides all higher ones for good");

        // One limit of the three is enough to give the card a stock that can run out and be
        // counted again.
        var isLimited = product.UserLimitCountForCycle > 0 || product.UserTotalLimitCount > 0 || product.ServerTotalLimitCount > 0;
        if (!isLimited && ShowsCoverWithoutStock(product.SoldoutState))
            Fail(product, nameof(product.SoldoutState), CoversForGood);

        if (category == eShopCategory.GroupPurchaseEvent && product.GroupPurchaseEventIndex != 1)
            Fail(product, nameof(product.GroupPurchaseEventIndex), "must be 1, or its purchase leaves the day's bonus untaken");
    }

    /// <summary>
    /// Names the two states that put a cover on the card. Callers ask only after finding that the
    /// row has no limit.
    /// </summary>
    static bool ShowsCoverWithoutStock(int soldOutState) =>
        (eSoldoutState)soldOutState is eSoldoutState.ShowSoldOut or eSoldoutState.ShowNotAvailable;

    void CheckBoxTabs()
    {
        var boxes = Tables.ProductList.GetAllDataByCategory(eShopCategory.Gacha);
        // A box that another box changes into is left out, since it replaces that one instead of
        // standing beside it. If A changes into C, and A and B share a NameKey2, the tab is A and
        // B, and C does not make it three.
        var tabs = boxes.ExceptBy(boxes.Select(box => box.ChangeProductId), box => box.Id).GroupBy(box => box.NameKey2).ToList();
        foreach (var tab in tabs.Where(tab => tab.Count() != 2))
            Fail(tab.First(), nameof(ProductList.NameKey2), "a tab of boxes is two products of one name");

        // The box with the fewest cards counts as the start of a tab. A group has at least one
        // member, so MinBy finds one.
        if (!tabs.Any(tab => LuckyPacks.Contains(tab.MinBy(box => box.GachaCardCount)!.Id)))
            Fail(Tables.ProductList, "the tutorial needs a tab of boxes that starts with a lucky pack");
    }

    void CheckDronesForSale()
    {
        // Only products of the category None are searched, but through their whole list of goods,
        // so a drone inside a bundle counts as sold.
        var sold = Tables.ProductList.GetAllDataByCategory(eShopCategory.None)
            .SelectMany(product => Tables.ProductList.GetGoodsInfos(product))
            .Where(goods => goods.Type == eGoodsType.Drone)
            .Select(goods => goods.Id);
        // A listed drone must be obtainable in one of three ways: as the basic one, as the gift to
        // all users, or by purchase.
        HashSet<int> toBeHad = [GameConstants.DRONEID_BASIC, Tables.Factors.AllUserGiftEventDroneIndex, .. sold];
        foreach (var drone in Tables.Drone.GetValidData().Where(drone => !toBeHad.Contains(drone.Id)))
            Fail(drone, nameof(drone.Available), "the drone is listed, but is neither sold nor given to every player");
    }

    void CheckExchanges()
    {
        // The ids must run without a gap: twelve of them, from FirstTrainingExchange to
        // FirstTrainingExchange + 11. The same list later picks out the rows that must be paid in
        // X coins.
        var training = Enumerable.Range(ExchangeFormula.FirstTrainingExchange, TrainingExchanges).ToList();
        RequireIds(Tables.GoodsExchange, training);
        Texts(Tables.GoodsExchange, row => row.NameKey1, row => row.NameKey2, row => row.MailTitle, row => row.MailContents);
        Sprites(Tables.GoodsExchange, row => row.ResourceName, row => row.BackgroundResourceName);
        foreach (var row in Tables.GoodsExchange.Rows)
        {
            // Both sides of an exchange are goods with a type, an id and an amount, so the price
            // is checked in the same way as the reward.
            ReferToGoods(row, nameof(row.PayGoodsId), (eGoodsType)row.PayGoodsType, row.PayGoodsId, row.ExchangePrice);
            ReferToGoods(row, nameof(row.RewardGoodsId), (eGoodsType)row.RewardGoodsType, row.RewardGoodsId,
                row.RewardGoodsQuantity);
            // An exchange is judged by its limit per cycle alone, where a product has three limits
            // to look at.
            if (row.UserLimitCountForCycle == 0 && ShowsCoverWithoutStock(row.SoldoutState))
                Fail(row, nameof(row.SoldoutState), CoversForGood);

            if (row.RewardGoodsType == (int)eGoodsType.Rirer && row.IsMailDeliver == 0)
                Fail(row, nameof(row.IsMailDeliver), "a box comes by mail, and the notice must say so");

            if (row is { UserLimitCountForCycle: > 0, SaleCycle: 0 })
                Fail(row, nameof(row.SaleCycle), "a limit without a cycle never binds");

            if (training.Contains(row.Id) && row.PayGoodsType != (int)eGoodsType.XCoin)
                Fail(row, nameof(row.PayGoodsType), "the shops of training points list only what is paid in X coins");
        }
    }

    void CheckOffers()
    {
        RequireMember<PopupProduct, ePopupProductExposureLocation>(Tables.PopupProduct, offer => offer.ExposureLocation);
        // The first product of an offer is compulsory and the second optional, hence the two
        // different checks.
        Refer(Tables.PopupProduct, offer => offer.ProductId1, Tables.ProductList);
        ReferIfSet(Tables.PopupProduct, offer => offer.ProductId2, Tables.ProductList);
        ReferByColumns(Tables.PopupProduct, @"VipGrade\d", Tables.VipGrade, mayBeEmpty: true);
        Texts(Tables.PopupProduct, offer => offer.NameKey, offer => offer.ExplanationKey);

        Texts(Tables.PeriodPackageList, row => row.NameKey);
        Formats(Tables.PeriodPackageList, arguments: 1, row => row.ExplanationKey);
        Sprites(Tables.PeriodPackageList, row => row.ResourceName);
        foreach (var row in Tables.PeriodPackageList.Rows)
        {
            (int Type, int Id, int Count)[] entries =
            [
                (row.Goods1Type, row.Goods1RefernceId, row.Goods1Quantity),
                (row.Goods2Type, row.Goods2RefernceId, row.Goods2Quantity),
                (row.Goods3Type, row.Goods3RefernceId, row.Goods3Quantity),
            ];
            // The first entry is checked even if its type is 0, so a package cannot be empty. The
            // second and third count only when their type is set: types 5, 0, 3 lead to checks of
            // Goods1 and Goods3.
            foreach (var (index, (type, id, count)) in entries.Index().Where(entry => entry.Index == 0 || entry.Item.Type != 0))
                ReferToGoods(row, $"Goods{index + 1}RefernceId", (eGoodsType)type, id, count);
        }
    }

    void CheckPrices()
    {
        RequireRows(Tables.VipGrade, 1, "or no offer ever pops up");
        // Each grade must ask for more than the one before it, so the order of the rows matters as
        // well as their amounts.
        RequireRising(Tables.VipGrade.Rows, nameof(VipGrade.PaymentAmount), grade => grade.PaymentAmount);
        RequireRows(Tables.ProductDailyRenewCost, 1, "or the daily offers cannot be renewed");
        // The largest id that passes is 255; 256 fails. The same bound holds for the arena's
        // products below.
        Require(Tables.ProductDailyCondition, row => row.Id, id => id <= byte.MaxValue, "must fit a byte");
        Require(Tables.ArenaProduct, row => row.Id, id => id <= byte.MaxValue, "must fit a byte");
        Require(Tables.ArenaProduct, row => row.MoneyType, type => type == (int)eGoodsType.EventCoin,
            "must be the type of event coins");
        // The type is fixed to event coins above, so this reference can only mean a row of
        // EventCoin.
        Refer(Tables.ArenaProduct, row => row.MoneyTypeReference, Tables.EventCoin);
    }
}
