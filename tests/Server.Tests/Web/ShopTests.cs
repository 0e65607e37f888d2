using System.Globalization;
using System.Text.RegularExpressions;
using TolvanGame;

namespace Server.Tests;

public sealed class ShopTests : ServerTest
{
    ProductListRes Shop => Ask<ProductListRes>(new ProductListReq());

    [Fact]
    public void EveryProductOnSaleCanBeBoughtAndListsWhatItsBoxesHeld()
    {
        Clock.Now = GameConstants.WeekendStart(Start).AddHours(1);
        eGoodsType[] monies =
        [
            eGoodsType.FreeGold, eGoodsType.FreeCash, eGoodsType.XCoin, eGoodsType.FreeGachaCoupon, eGoodsType.SkinCoupon,
        ];
        Arrange(player => player.GrantListed(monies.Select(money => Goods.Of(money, 0, 1_000_000))));
        var products = Tables.ProductList.Rows
            .Where(row => (eProductPayMoneyType)row.PayMoneyType is not (eProductPayMoneyType.Real or eProductPayMoneyType.Ad))
            .Where(row =>
                Servers.Accounts.Change(Me.Id, player => SaleState.Of(row, player.Account.Shop, player, player.Now).CanBeBought));
        Assert.True(products.Count() > 50);
        foreach (var product in products)
        {
            var bought = Ask<ProductBuyRes>(Order(product.Id));
            Assert.Equal((Gold, Gems), (bought.MyGold + bought.MyFreeGold, bought.MyCash + bought.MyFreeCash));
            Assert.DoesNotContain(bought.Takes!, goods => goods.Type == eGoodsType.Rirer);
            foreach (var kind in Goods.Merge((bought.RirerTakes ?? []).SelectMany(box => box.Rewards!)))
                Assert.True(bought.Takes!.Single(goods => (goods.Type, goods.Id) == (kind.Type, kind.Id)).Cnt >= kind.Cnt);
        }
    }

    [Fact]
    public void ASpecialSlotSellsItsStockAndIsFilledAgainTheNextDay()
    {
        Give(eGoodsType.FreeGold, 1_000_000);
        var offer = Assert.Single(Shop.ProductSpecialInfos!);
        for (var bought = 0; bought < offer.AmountOfStock; bought++)
            Ask<ProductBuyRes>(Order(offer.ProductId));

        Assert.Equal(0, Shop.ProductSpecialInfos![0].AmountOfStock);
        AssertRefused(Result.DataProductListUserLimitCount, Order(offer.ProductId));

        PassDays(1);
        Assert.Equal(offer.AmountOfStock, Shop.ProductSpecialInfos![0].AmountOfStock);
        Ask<ProductBuyRes>(Order(offer.ProductId));
    }

    [Fact]
    public void FalsePricesAndEmptyPursesBuyNothing()
    {
        var exchange = Tables.GoodsExchange.GetAllData()[0].Id;
        (Result, Protocol)[] cases =
        [
            (Result.ProductSellPrice, Order(1014, order => order.Price = 1)),
            (Result.ProductPayMoneyType, Order(1014, order => order.PayMoneyType = eProductPayMoneyType.Free)),
            (Result.DataProductListProductType, Order(206, order => order.ProductSaleType = eProductSaleType.Common)),
            (Result.PlayerCash, Order(1015)),
            (Result.ProductPayMoneyTypeReal, Order(201)),
            (Result.ProductPayMoneyTypeAd, Order(Tables.Factors.ProductAdBatteryId)),
            (Result.DataProductListSaleDate, Order(7001)),
            (Result.GoodsExchangeCount, new GoodsExchangeReq { Id = exchange, Count = -1 }),
            (Result.UseCash, new ProductArenaRefreshReq { UseCash = 0 }),
            (Result.RirerRequireEnergy, new RirerEnergy1OpenReq()),
            (Result.InvenItemInfoCnt, new SelectableRewardItemUseReq
            {
                Id = 1,
                RewardIdCnts = [new() { RewardId = Tables.SelectableReward.GetData(1)!.OptionReward1, Cnt = int.MaxValue }],
            }),
            (Result.CouponExpired, new CouponReq { Coupon = "OPENINGDAY" }),
            (Result.CouponNotAvailable, new CouponReq { Coupon = "NOTYET" }),
        ];
        foreach (var (code, request) in cases)
            AssertRefused(code, request);
    }

    [Theory]
    [InlineData(1, 4, Result.DataProductListSaleDate)]
    [InlineData(206, 14, Result.DataProductListUserLimitCount)]
    public void AFreeProductReturnsWhenItsTimeIsUp(int product, int hours, Result meanwhile)
    {
        Ask<ProductBuyRes>(Order(product));
        Clock.Now = Start.AddHours(hours).AddSeconds(-1);
        AssertRefused(meanwhile, Order(product));
        Clock.Now = Start.AddHours(hours);
        Ask<ProductBuyRes>(Order(product));
    }

    [Fact]
    public void ADailyOfferSellsThreeStepsAndIsReplacedAtMidnight()
    {
        Give(eGoodsType.FreeGold, 500);
        Assert.Equal(6, Shop.ProductDailyInfos!.DistinctBy(offer => offer.EquipId).Count());
        var offer = Shop.ProductDailyInfos![1];
        var row = Tables.ProductDailyCondition.GetData(offer.PdcId)!;
        Ask<ProductBuyRes>(Step(row.Step1MoneyType, row.Step1Cost, row.Step1Quantity));
        AssertRefused(Result.ProductSellPrice, Step(row.Step2MoneyType, row.Step1Cost, row.Step2Quantity));
        Ask<ProductBuyRes>(Step(row.Step2MoneyType, row.Step2Cost, row.Step2Quantity));
        Ask<ProductBuyRes>(Step(row.Step3MoneyType, row.Step3Cost, row.Step3Quantity));
        AssertRefused(Result.DataProductListUserDailyLimitCount, Step(row.Step3MoneyType, row.Step3Cost, row.Step3Quantity));
        Assert.Equal(row.Step1Quantity + row.Step2Quantity + row.Step3Quantity,
            Read(account => account.FindEquipment(offer.EquipId)!.Cnt));

        Clock.Now = Shop.DailyLimitDate;
        Assert.All(Shop.ProductDailyInfos!, fresh => Assert.Equal(0, fresh.BuyCnt));

        ProductBuyReq Step(byte money, int price, int points) => new()
        {
            ProductSaleType = eProductSaleType.DailyTP,
            EquipId = offer.EquipId,
            EquipCnt = (ushort)points,
            PayMoneyType = (eProductPayMoneyType)money,
            Price = price,
        };
    }

    [Fact]
    public void ExchangesAndArenaOffersStopAtTheirLimits()
    {
        var exchange = Tables.GoodsExchange.GetAllData().First(row => row.UserLimitCountForCycle > 1);
        var (money, limit) = ((eGoodsType)exchange.PayGoodsType, exchange.UserLimitCountForCycle);
        Give(money, (limit + 1) * exchange.ExchangePrice, exchange.PayGoodsId);
        Ask<GoodsExchangeRes>(new GoodsExchangeReq { Id = exchange.Id, Count = limit });
        AssertRefused(Result.GoodsExchangeUserLimitCountForCycle, new GoodsExchangeReq { Id = exchange.Id, Count = 1 });
        Arrange(player => Assert.Equal(exchange.ExchangePrice, player.CountOf(money, exchange.PayGoodsId)));

        var offer = Shop.ProductArenaInfos![0];
        var order = new ProductArenaBuyReq { ApId = offer.ApId, EquipId = offer.EquipId };
        Give(offer.CostGoodsType, 2 * offer.CostGoodsCnt, offer.CostGoodsId);
        Ask<ProductArenaBuyRes>(order);
        AssertRefused(Result.ProductArenaAlreadyBuy, order);
        Clock.Now = Shop.ProductArenaLimitDate;
        Assert.Equal(1, Ask<ProductArenaRefreshRes>(new ProductArenaRefreshReq()).ProductArenaInfos![0].State);
    }

    [Fact]
    public void MileageEarnsTicketsAndTicketsEarnTheChosenItem()
    {
        Arrange(player => player.Account.Mileage.Mileage = 100);
        AssertRefused(Result.GachaMileageRewardId, new GachaMileageRewardReq { GachaMileageRewardId = 2 });
        var tickets = Ask<GachaMileageRewardRes>(new GachaMileageRewardReq { GachaMileageRewardId = 1 }).GoodsInfo!;
        var choice = Tables.Reward.GetData(Tables.SelectableReward.GetData(tickets.Id)!.OptionReward2)!;
        var use = new SelectableRewardItemUseReq { Id = tickets.Id, RewardIdCnts = [new() { RewardId = choice.Id, Cnt = 15 }] };
        Assert.Equal(tickets.Cnt - 15, Ask<SelectableRewardItemUseRes>(use).AfterCnt);
        AssertRefused(Result.InvenItemInfoCnt, use);
        Assert.Equal(15, Read(account => account.FindEquipment(choice.ReferenceIndex)!.Cnt));
    }

    [Theory]
    [InlineData(7, eEquipmentRarity.Rare, 1, 1)]
    [InlineData(8, eEquipmentRarity.Epic, 1, 2)]
    [InlineData(1001, eEquipmentRarity.Rare, 10, 10)]
    [InlineData(1002, eEquipmentRarity.Epic, 10, 20)]
    public void TheTenthBoxOfARunOfMissesIsAHit(int product, eEquipmentRarity rarity, int cards, int mileage)
    {
        Give(eGoodsType.FreeCash, 100_000);
        for (var run = 1; run <= 12; run++)
        {
            Arrange(player => player.Account.Shop.ProductGachaFailInfos = [new() { Id = product, FailCnt = 9 }]);
            var bought = Ask<ProductBuyRes>(Order(product));
            var spread = Assert.Single(bought.RirerTakes!).Rewards!;
            Assert.True(Tables.Equipment.GetData(spread[0].Id)!.Rarity >= (int)rarity);
            Assert.Equal((cards, run * mileage), (spread.Count, bought.MyGachaMileage));
        }
    }

    [Fact]
    public void TheFreeTicketBuysOnceAndOnlyWhatTheBoxesTabSells()
    {
        AssertRefused(Result.ProductPayMoneyType, WithTicket(12));
        AssertRefused(Result.ProductSellPrice, Order(1015, order =>
            (order.PayMoneyType, order.Price) = (eProductPayMoneyType.Free1Ticket, 0)));
        var bought = Ask<ProductBuyRes>(WithTicket(1015));
        Assert.Equal((eProductPayMoneyType.Free1Ticket, 10, 100),
            (bought.PayMoneyType, Assert.Single(bought.RirerTakes!).Rewards!.Count, Gems));
        AssertRefused(Result.Free1TicketCnt, WithTicket(1015));

        ProductBuyReq WithTicket(int product) => Order(product, order => order.PayMoneyType = eProductPayMoneyType.Free1Ticket);
    }

    [Fact]
    public void TheDaysFirstPurchaseOfTheGroupBringsTheBonus()
    {
        Give(eGoodsType.FreeCash, 1000);
        var bonus = Tables.GoodsOf(Tables.EventContentsChange
            .GetCurrentDataByType(eEventContentChangeType.GroupPurchaseEvent, Start)!.ReferenceValue1).Single();
        Assert.Equal([true, false, false], new[] { 20303, 20301, 20302 }.Select(HasBonus));
        PassDays(1);
        Assert.True(HasBonus(20301));

        bool HasBonus(int product) => Ask<ProductBuyRes>(Order(product)).RirerTakes?.Exists(box => box.RirerId == bonus.Id) == true;
    }

    [Fact]
    public void WhatOneOwnsForGoodIsNotSoldAgain()
    {
        Give(eGoodsType.XCoin, 10_000);
        Give(eGoodsType.SkinCoupon, 5);
        Give(eGoodsType.EventCoin, 10_000, Tables.GoodsExchange.GetData(1)!.PayGoodsId);
        Ask<ProductBuyRes>(Order(30103));
        Ask<ProductBuyRes>(Order(30001));
        Give(eGoodsType.EquipCostume, 1, id: 2);
        Ask<GoodsExchangeRes>(new GoodsExchangeReq { Id = 1, Count = 1 });

        PassDays(60);
        AssertRefused(Result.DataProductListAvailable, Order(Tables.ProductList.GetData(30103)!.ChangeProductId));
        AssertRefused(Result.DataProductListUserLimitCount, Order(30001));
        AssertRefused(Result.DataProductListAvailable, Order(Tables.GearCostume.GetData(2)!.ProductId));
        AssertRefused(Result.DataGoodsExchangeAvailable, new GoodsExchangeReq { Id = 1, Count = 1 });
    }

    [Fact]
    public void AStoreTokenGrantsOnceAndAPackagePaysEachOfItsDays()
    {
        Assert.Equal(ConsumptionState.Yet, Me.Ask<ConsumeGoogleReceiptRes>(Receipt(2009, "a")).Products![0].ConsumptionState);
        Assert.Equal(ConsumptionState.Duplicated,
            Connect().Join().Ask<ConsumeGoogleReceiptRes>(Receipt(2009, "a")).Products![0].ConsumptionState);
        Assert.Equal(ConsumptionState.Canceled, Me.Ask<ConsumeGoogleReceiptRes>(Receipt(2009, "b")).Products![0].ConsumptionState);
        AssertRefused(Result.ConsumeReceiptProductIdNotExists, Receipt(1014, "c"));

        var claim = new PeriodPackageRewardReq { PeriodPackageInfoIdxs = [Read(account => account.Packages[0].Idx)] };
        for (var day = 0; day < 33; day++, PassDays(1))
        {
            Me.Send(claim);
            Me.Send(claim);
        }

        Assert.Equal(100 + 300 + 30 * 30, Gems);
    }

    [Fact]
    public void APassBoughtLatePaysItsLaneForTheStepsTaken()
    {
        var season = Ask<BattleStarEventInfoRes>(new BattleStarEventInfoReq()).BattleStarEventInfo!.ScheduleId;
        var steps = Tables.BattleStarEventReward.GetDataListFromScheduleID(season);
        Arrange(player => player.RunningPass()!.WinPoint = steps[2].RewardBattleStarCondition);
        AssertRefused(Result.BattleStarEventInfoWinPoint, UpTo(4));
        Assert.Empty(Ask<BattleStarEventRewardStepRes>(UpTo(2)).PassGoodsInfos!);
        AssertRefused(Result.BattleStarEventRewardStep, UpTo(2));

        var granted = PurchasedData.Deserialize(Ask<ConsumeGoogleReceiptRes>(Receipt(5001, "a")).PurchasedData!)!;
        foreach (var owed in Tables.GoodsOf(steps[0].RewardIdBattlePass, steps[1].RewardIdBattlePass))
            Assert.True(granted.Takes!.Exists(goods => goods.Type == owed.Type)
                || granted.RirerTakes!.Exists(box => box.RirerId == owed.Id));

        Assert.Equal(Text(Tables.GoodsOf(steps[2].RewardIdBattlePass)),
            Text(Ask<BattleStarEventRewardStepRes>(UpTo(3)).PassGoodsInfos!));
        PassDays(28);
        Assert.Empty(Ask<BoostListRes>(new BoostListReq()).BoostInfos!);
        Assert.False(Ask<BattleStarEventInfoRes>(new BattleStarEventInfoReq()).BattleStarEventInfo!.IsBattlePass);

        BattleStarEventRewardStepReq UpTo(byte step) => new() { ScheduleId = season, RewardStep = step };
        static string Text(List<GoodsInfo> goods) => string.Concat(goods);
    }

    [Fact]
    public void MailGrantsOnlyWhenTakenOnlyOnceAndNotForEver()
    {
        Me.Send(new CouponReq { Coupon = "welcome" });
        AssertRefused(Result.CouponUserUsed, new CouponReq { Coupon = "WELCOME" });
        Assert.Equal(500, Gold);
        TakeAllMail();
        Assert.Empty(TakeAllMail().Takes!);
        Assert.Equal(2500, Gold);

        Arrange(player => player.GrantListed(Goods.Of(eGoodsType.Rirer, 1, 2)));
        Assert.Equal(2, TakeAllMail().RirerTakes!.Count);
        PassDays(Tables.Factors.MailStoragePeriod + 0.1);
        Assert.Empty(Mails());
    }

    [Fact]
    public void EnergyRegainsByWholeHoursAndABoostRaisesThePriceOfOneBox()
    {
        Arrange(player => player.Stack(isTeam: false).Draw(100, Start));
        Clock.Now = Start.AddHours(2.5);
        var state = Ask<RirerListRes>(new RirerListReq()).RirerState!;
        Assert.Equal((140, Start.AddHours(2), 100), (state.Energy1StackCnt, state.Energy1StackTime, state.Energy1TeamStackCnt));

        Give(eGoodsType.Energy1, 260);
        Give(eGoodsType.Boost, 1, id: 1);
        Assert.Equal(110, Ask<RirerEnergy1OpenRes>(new RirerEnergy1OpenReq()).MyEnergy1);
        Assert.Equal(10, Ask<RirerEnergy1OpenRes>(new RirerEnergy1OpenReq()).MyEnergy1);
    }

    [Fact]
    public async Task TheChancesOnThePageAreTheChancesDrawn()
    {
        const int Draws = 20_000;
        using var http = new HttpClient();
        var page = await http.GetStringAsync($"{Servers.Address}/pages/odds.html");
        var random = new Random(1);
        var lists = Regex.Matches(page, "<ul>.*?</ul>", RegexOptions.Singleline);
        foreach (var (index, box) in Tables.BoxOdds.Rows.Index())
        {
            var chances = Regex.Matches(lists[index].Value, @"<li>(\w+) ([\d.]+)%, training points: (\d+)").ToDictionary(
                line => Enum.Parse<eEquipmentRarity>(line.Groups[1].Value),
                line => (Chance: double.Parse(line.Groups[2].Value, CultureInfo.InvariantCulture) / 100,
                    Points: int.Parse(line.Groups[3].Value, CultureInfo.InvariantCulture)));

            var cards = Enumerable.Range(0, Draws / box.Cards)
                .SelectMany(_ => new LootBox(Tables, random, box.Id).Open().Rewards!)
                .Where(card => card.EquipmentId != 0)
                .ToLookup(card => (eEquipmentRarity)Tables.Equipment.GetData(card.Id)!.Rarity);
            Assert.Equal(chances.Keys.Order(), cards.Select(rarity => rarity.Key).Order());
            foreach (var rarity in cards)
            {
                AssertDrawn(chances[rarity.Key].Chance, rarity.Count(), Draws / box.Cards * box.Cards);
                Assert.All(rarity, card => Assert.Equal(chances[rarity.Key].Points, card.Cnt));

                // Of the rarest cards too few are drawn to tell their items apart.
                var items = rarity.CountBy(card => card.Id).ToList();
                if (rarity.Count() > 50 * items.Count)
                    Assert.All(items, item => AssertDrawn(1.0 / items.Count, item.Value, rarity.Count()));
            }
        }

        static void AssertDrawn(double chance, int count, int of)
        {
            const int Deviations = 4;
            var tolerance = Deviations * Math.Sqrt(of * chance * (1 - chance)) + 1;
            Assert.InRange(count, of * chance - tolerance, of * chance + tolerance);
        }
    }

    [Fact]
    public void ATrainingPackHoldsOneItemOfItsRarityWithItsPoints()
    {
        foreach (var pack in Tables.Rirer.Rows.Where(box => box.RirerType == (byte)eRirerType.TpPackage))
        {
            var card = Assert.Single(new LootBox(Tables, new Random(1), pack.Id).Open().Rewards!);
            Assert.Equal((pack.RirerRarity, pack.Id % 100), (Tables.Equipment.GetData(card.Id)!.Rarity, card.Cnt));
        }
    }

    static ConsumeGoogleReceiptReq Receipt(int product, string token) =>
        new() { Products = [new() { ProductId = $"brimzel.product.{product}", Token = token }] };

    ProductBuyReq Order(int id, Action<ProductBuyReq>? forge = null)
    {
        var product = Tables.ProductList.GetData(id)!;
        var order = new ProductBuyReq
        {
            ProductId = id,
            ProductSaleType = (eProductSaleType)product.SaleType,
            PayMoneyType = (eProductPayMoneyType)product.PayMoneyType,
            Price = product.SellPrice,
        };
        if (order.ProductSaleType == eProductSaleType.SpecialDisplay)
            order.Slot = Shop.ProductSpecialInfos!.Single(offer => offer.ProductId == id).Slot;

        forge?.Invoke(order);
        return order;
    }
}
