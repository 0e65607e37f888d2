/*
 * Checks what the shop lists, how much stock it shows and which offers pop up. The constructor
 * signs a player in and gives him an empty purchase history, a market and a store product for
 * every row of the table. Tests then change table rows in place, load a history with
 * SetProductList or book purchases with ApplyData, and read the lists that the Product model
 * builds from both. Offers are judged by PopupProductId, which keeps the last offer until it is
 * reset. Time is GameConfig.ServerTime, which the tests move themselves.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static ModelCenter;

namespace Client.Tests;

/// <summary>What the shop lists, with how much in stock, and which offers pop up.</summary>
public sealed class ShopTests : ModelTest
{
    public ShopTests()
    {
        Receive(Snapshot());
        Product.SetProductList(new());
        Product.marketType = MarketType.GooglePlay;
        Product.iAPProducts = [.. Products.Rows.Select(row => new IAPProduct { productId = row.GoogleProductId })];
    }

    static ProductListData Products => ProductListData.Instance;

    [Fact]
    public void TheSpecialTabListsTheNextLevelPackageAndMarksAnEmptyPlaceOfTheDisplay()
    {
        const int DailyDeal = 2016;
        Product.SetProductList(new()
        {
            ProductSpecialInfos = [new() { Slot = 1, ProductId = DailyDeal, LimitDate = Noon.AddHours(1) }],
            ProductBuyTotalHistoryInfos = [new() { ProductId = 40001, Cnt = 1 }],
        });

        var listed = Product.GetSpecialProductInfoList();

        Assert.True(listed.Single(product => product.productId == DailyDeal).isSoldout);
        // Package 40001 has been bought, so 40002 is next. Single also fails if a further package
        // is listed beside it.
        Assert.Equal(40002, listed.Single(product => product.productData!.SaleLimitUserLevel > 0).productId);
    }

    /// <summary>
    /// With 3 in a cycle, 1 bought leaves 2, and 5 bought leaves 0 rather than -2. A cycle that
    /// ends at this very moment no longer counts, so all 3 are back. A limit on the total goes
    /// before that of the cycle: 9 less 2 is 7, although the cycle has only 1 left. Without either
    /// limit the stock is 0.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 1, 1, 2)]
    [InlineData(3, 0, 5, 1, 0)]
    [InlineData(3, 0, 5, 0, 3)]
    [InlineData(3, 9, 2, 1, 7)]
    [InlineData(0, 0, 2, 1, 0)]
    public void TheStockIsTheLimitLessThePurchasesThatStillCount(byte inCycle, int inAll, byte bought, int hoursLeft, int stock)
    {
        var row = Products.GetData(ProductModel.dailyDroneBatteryProductID)!;
        (row.UserLimitCountForCycle, row.UserTotalLimitCount) = (inCycle, inAll);
        Product.SetProductList(new()
        {
            ProductBuyCycleHistoryInfos = [new() { ProductId = row.Id, Cnt = bought, CycleLimitDate = Noon.AddHours(hoursLeft) }],
            ProductBuyTotalHistoryInfos = [new() { ProductId = row.Id, Cnt = bought }],
        });

        var listed = Product.CreateProductInfoList(eShopCategory.Goods).Single(each => each.productId == row.Id);

        Assert.Equal(stock, listed.amountOfStock);
    }

    [Fact]
    public void TheFirstPurchaseOfANewCycleCounts()
    {
        // Both histories hold one purchase from a cycle that ended an hour ago. The new one must
        // begin a cycle with 1, neither adding up to 2 nor being lost in the old cycle.
        const int Batteries = ProductModel.dailyDroneBatteryProductID;
        var exchange = Product.GetEventCoinProductInfoList().First(offer => offer.amountOfStock > 0).goodsExchangeData!;
        Product.SetProductList(new()
        {
            ProductBuyCycleHistoryInfos = [new() { ProductId = Batteries, Cnt = 1, CycleLimitDate = Noon.AddHours(-1) }],
            GoodsExchangeCycleHistoryInfos = [new() { Id = exchange.Id, Cnt = 1, CycleLimitDate = Noon.AddHours(-1) }],
        });

        Product.ApplyData(new ProductBuyRes { ProductId = Batteries, ProductSaleType = eProductSaleType.DailyBonus });
        Product.ApplyData(new GoodsExchangeRes { Id = exchange.Id, Count = 1 });

        var ledger = Product.productListRes!;
        // RunningCycle is asked for Noon, so an entry still carrying the old end date would not be
        // found.
        Assert.Equal(1, ledger.RunningCycle(Batteries, Noon)!.Cnt);
        Assert.Equal(1, ledger.RunningExchangeCycle(exchange.Id, Noon)!.Cnt);
    }

    [Fact]
    public void ATwinTakesItsProductsPlaceOnceThereAreCouponsEnough()
    {
        // More than one coupon is required, so that there is a step just below the number at which
        // the twin has yet to appear.
        var box = Products.Rows.First(row => row is { ChangeProductId: not 0, GachaCardCount: > 1 });
        var before = Listed();
        Assert.DoesNotContain(box.ChangeProductId, before);

        Inventory.AddGoods(eGoodsType.FreeGachaCoupon, 0, box.GachaCardCount - 1);
        Assert.Contains(box.Id, Listed());

        Inventory.AddGoods(eGoodsType.FreeGachaCoupon, 0, 1);
        // The twin stands at the same index and the list keeps its length: it replaces the product
        // and is not added to it.
        Assert.Equal((box.ChangeProductId, before.Count), (Listed()[before.IndexOf(box.Id)], Listed().Count));

        List<int> Listed() => Product.CreateProductInfoList((eShopCategory)box.ShopCategory).ConvertAll(each => each.productId);
    }

    [Fact]
    public void OnlyTheNextLevelPackageIsListedUnlessTheStoreInspects()
    {
        // All packages with a level are moved to this tab, so that it is the rule, and not their
        // category, that leaves only one.
        foreach (var package in Products.Rows.Where(row => row.SaleLimitUserLevel > 0))
            package.ShopCategory = (byte)eShopCategory.Package;

        var first = Assert.Single(LevelPackages());
        // The player is of level 1, so the next package is shown but cannot be bought yet.
        Assert.True(first.isLock);

        // A package that is sold out would otherwise stay in the list; hidden, it makes room for
        // the next level.
        first.productData!.SoldoutState = (byte)eSoldoutState.HideSoldOut;
        Product.ApplyData(new ProductBuyRes { ProductId = first.productId });
        Assert.True(Assert.Single(LevelPackages()).productData!.SaleLimitUserLevel > first.productData.SaleLimitUserLevel);

        Product.productListRes!.IsInspection = true;
        Assert.True(LevelPackages().Count > 2);

        static List<ProductInfo> LevelPackages() =>
            Product.GetPackageProductInfoList().FindAll(package => package.productData!.SaleLimitUserLevel > 0);
    }

    [Fact]
    public void ANewPlayerIsOfferedThePassesThatAreMissing()
    {
        var season = BattleStarEventScheduleData.Instance.GetScheduleFromDate(Noon)!;
        Receive(new BattleStarEventInfoRes { IsEventSchedule = true, BattleStarEventInfo = new() { ScheduleId = season.Id } });
        // With neither pass owned only the package of both is offered. Owning the first leaves the
        // second alone, and a second after that one's limit nothing is left.
        Assert.Equal([Product.CurrentPassPackageProductId], Offered());

        Product.ApplyData(new ProductBuyRes { ProductId = season.BattlePassProductId });
        Assert.Equal([season.BattlePassProductId2], Offered());

        GameConfig.ServerTime = Product.BattlePass2ProductInfo!.limitDate.AddSeconds(1);
        Assert.Empty(Offered());

        static IEnumerable<int> Offered() =>
            Product.GetLoginPackageProductInfoList().Select(each => each.productId).Where(Product.IsBattlePassProduct);
    }

    /// <summary>
    /// With a limit of 5, 4 exchanges leave 1 and 5 leave 0. A row that hides what is sold out is
    /// missing from the list altogether, which null stands for.
    /// </summary>
    [Theory]
    [InlineData(eSoldoutState.ShowSoldOut, 4, 1)]
    [InlineData(eSoldoutState.ShowSoldOut, 5, 0)]
    [InlineData(eSoldoutState.HideSoldOut, 5, null)]
    public void AnEventExchangeSellsOutAtItsLimit(eSoldoutState hiding, int exchanged, int? stock)
    {
        var row = Product.GetEventCoinProductInfoList().First(offer => offer.amountOfStock > 0).goodsExchangeData!;
        (row.UserLimitCountForCycle, row.SoldoutState) = (5, (byte)hiding);

        // Two answers, so that the counts have to add up: 1 and then 3 or 4.
        Product.ApplyData(new GoodsExchangeRes { Id = row.Id, Count = 1 });
        Product.ApplyData(new GoodsExchangeRes { Id = row.Id, Count = exchanged - 1 });

        var offer = Product.GetEventCoinProductInfoList().Find(each => each.productId == row.Id);
        Assert.Equal((stock, stock == 0), (offer?.amountOfStock, offer?.isSoldout == true));
    }

    /// <summary>
    /// An offer declined on day 0 with a pause of 3 is still silent on day 3 and returns on day 4.
    /// After a second refusal on day 40 the days run from there, so day 41 is too early. A pause of
    /// -1 keeps it away, here even after 400 days.
    /// </summary>
    [Theory]
    [InlineData(3, new[] { 0 }, 3, false)]
    [InlineData(3, new[] { 0 }, 4, true)]
    [InlineData(3, new[] { 0, 40 }, 41, false)]
    [InlineData(-1, new[] { 0 }, 400, false)]
    public void ADeclinedOfferComesBackAfterItsDays(int pause, int[] declinedOn, int day, bool comesBack)
    {
        var offer = OfferFor(ePopupProductExposureType.DailyUseGold);
        (offer.ExposureCount1, offer.UnpurchasedReexposure) = (60, pause);
        // 59 is one short of the 60 required, and the next coin brings the offer. The snapshot's
        // 150 gold covers these 60 and the 60 of the later day.
        Inventory.UseGold(59);
        Assert.Equal(ProductModel.NoOffer, Product.PopupProductId);
        Inventory.UseGold(1);
        Assert.Equal(offer.Id, Product.PopupProductId);

        foreach (var declined in declinedOn)
        {
            GameConfig.ServerTime = Noon.AddDays(declined);
            Product.RegisterPopupProductCheckList(offer.Id, isBuyProduct: false);
        }

        // The offer from before is still set, and would pass for one that came back.
        Product.ResetPopupProductId();
        GameConfig.ServerTime = Noon.AddDays(day);
        // The gold is spent again on the later day, because the offer counts what was used that
        // day.
        Inventory.UseGold(60);

        Assert.Equal(comesBack, Product.PopupProductId == offer.Id);
    }

    /// <summary>
    /// Two fitting battles in a row are needed within the last four. 1, 9, 1, 9 has two but not in
    /// a row; 1, 1, 1 is fewer than four battles; in 1, 1, 9, 9, 9 the first has dropped out,
    /// leaving a single win. For the grades, ranks 2 to 5 fit: 2, 5 is a pair, while in 1, 2, 6, 5
    /// the 6 stands between the two that do.
    /// </summary>
    [Theory]
    [InlineData(ePopupProductExposureType.WinningStreak, new[] { 9, 1, 2, 9 }, true)]
    [InlineData(ePopupProductExposureType.WinningStreak, new[] { 1, 9, 1, 9 }, false)]
    [InlineData(ePopupProductExposureType.WinningStreak, new[] { 1, 1, 1 }, false)]
    [InlineData(ePopupProductExposureType.WinningStreak, new[] { 1, 1, 9, 9, 9 }, false)]
    [InlineData(ePopupProductExposureType.NotBadGrades, new[] { 9, 9, 2, 5 }, true)]
    [InlineData(ePopupProductExposureType.NotBadGrades, new[] { 1, 2, 6, 5 }, false)]
    public void AStreakIsTwoInARowAmongTheLastFour(ePopupProductExposureType type, int[] ranks, bool isOffered)
    {
        var offer = OfferFor(type);
        (offer.ExposureValue2, offer.ExposureValue3, offer.ExposureCount1, offer.ExposureCount2) = (2, 5, 2, 4);
        foreach (var rank in ranks)
        {
            Product.RegisterBattleRecord(eMatchMode.Normal, rank);
            // A bad result in another mode follows every battle. If it counted, it would break
            // each streak and fill up the four.
            Product.RegisterBattleRecord(eMatchMode.WeekendBrimZel, 9);
        }

        Product.CheckSpecialOffer(offer.Id);

        Assert.Equal(isOffered, Product.PopupProductId == offer.Id);
    }

    [Fact]
    public void APurchaseWithMoneyOpensTheOffersOfAHigherGrade()
    {
        var offer = OfferFor(ePopupProductExposureType.SuccessAwakening);
        offer.VipGrade1 = 2;
        // The event itself has happened, so the grade is all that holds the offer back.
        Etc.IsSuccessAwakening = true;
        Product.CheckSpecialOffer(offer.Id);
        Assert.Equal(ProductModel.NoOffer, Product.PopupProductId);

        // The price comes in hundredths: 999 is booked as 9.99. The sum raises the player's grade,
        // and the same check then finds the offer.
        Product.ApplyData(new ProductBuyRes { PayMoneyType = eProductPayMoneyType.Real, Price = 999 });
        Product.CheckSpecialOffer(offer.Id);

        Assert.Equal(9.99, Product.VipInfo!.iapInfo.SumPrice, precision: 4);
        Assert.Equal(offer.Id, Product.PopupProductId);
    }

    [Fact]
    public void AMonthlyProductEndsWithTheServersMonth()
    {
        var product = Products.Rows[0];
        product.SaleType = (byte)eProductSaleType.MonthlyCycle;

        // Noon is 27 February of a leap year; the cycle runs through the 29th and ends as March
        // begins.
        Assert.Equal(new DateTime(2024, 3, 1), Product.GetCycleEndDate(product.Id));
    }

    /// <summary>Turns the table's first offer into one of that type, open to every grade.</summary>
    static PopupProduct OfferFor(ePopupProductExposureType type)
    {
        // This is the table's own row, so the model sees the change. Its other thresholds stay as
        // loaded until the test sets them.
        var offer = PopupProductData.Instance.GetAllData()[0];
        (offer.ExposureType, offer.VipGrade1, offer.VipGrade2) = ((int)type, -1, -1);
        return offer;
    }
}
