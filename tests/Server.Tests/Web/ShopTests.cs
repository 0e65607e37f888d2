/*
 * Tests buying and exchanging from the player's side: what is sold, at what price, how often and
 * when it returns. Orders come from the base class and match the tables unless a test changes
 * them. Most tests first give the player enough money, so that a refusal must come from the rule
 * under test and not from an empty purse. Time is moved through Clock.Now or PassDays where a
 * limit should lapse.
 */
using TolvanGame;

namespace Server.Tests;

public sealed class ShopTests : ShopTest
{
    [Fact]
    public void EveryProductOnSaleCanBeBoughtAndListsWhatItsBoxesHeld()
    {
        Clock.Now = GameConstants.WeekendStart(Start).AddHours(1);
        eGoodsType[] monies =
        [
            eGoodsType.FreeGold, eGoodsType.FreeCash, eGoodsType.XCoin, eGoodsType.FreeGachaCoupon, eGoodsType.SkinCoupon,
        ];
        Arrange(player => player.GrantListed(monies.Select(money => Goods.Of(money, 0, 1_000_000))));
        // The query is lazy and runs twice. Count tests all rows before anything is bought, while
        // the loop tests each row only when it gets there, so a product that an earlier purchase
        // has closed is skipped and not ordered in vain.
        var products = Tables.ProductList.Rows
            .Where(row => (eProductPayMoneyType)row.PayMoneyType is not (eProductPayMoneyType.Real or eProductPayMoneyType.Ad))
            .Where(row =>
                Servers.Accounts.Change(Me.Id, player => SaleState.Of(row, player.Account.Shop, player, player.Now).CanBeBought));
        Assert.True(products.Count() > 50);
        foreach (var product in products)
        {
            var bought = Ask<ProductBuyRes>(Order(product.Id));
            // The answer reports paid and free money separately, and their sums must match what a
            // fresh look at the account shows.
            Assert.Equal((Gold, Gems), (bought.MyGold + bought.MyFreeGold, bought.MyCash + bought.MyFreeCash));
            // Boxes must arrive opened: the list of takes names their contents and not the boxes.
            Assert.DoesNotContain(bought.Takes!, goods => goods.Type == eGoodsType.Rirer);
            // Contents are added up by type and id over all boxes, and each kind must appear once
            // in the takes. The count there may be higher, since a product can hold the same goods
            // outside its boxes. A product without boxes has null here.
            foreach (var kind in Goods.Merge((bought.RirerTakes ?? []).SelectMany(box => box.Rewards!)))
                Assert.True(bought.Takes!.Single(goods => (goods.Type, goods.Id) == (kind.Type, kind.Id)).Cnt >= kind.Cnt);
        }
    }

    [Fact]
    public void ASpecialSlotSellsItsStockAndIsFilledAgainTheNextDay()
    {
        Give(eGoodsType.FreeGold, 1_000_000);
        // This offer is kept from before the purchases, so its AmountOfStock remains the full
        // stock for the loop and for the comparison on the next day.
        var offer = Assert.Single(Shop.ProductSpecialInfos!);
        for (var bought = 0; bought < offer.AmountOfStock; bought++)
            Ask<ProductBuyRes>(Order(offer.ProductId));

        Assert.Equal(0, Shop.ProductSpecialInfos![0].AmountOfStock);
        // An offer that is sold out stays listed with a stock of 0. Order can therefore still find
        // its slot, and the refusal comes from the server.
        AssertRefused(Result.DataProductListUserLimitCount, Order(offer.ProductId));

        PassDays(1);
        Assert.Equal(offer.AmountOfStock, Shop.ProductSpecialInfos![0].AmountOfStock);
        Ask<ProductBuyRes>(Order(offer.ProductId));
    }

    [Fact]
    public void FalsePricesAndEmptyPursesBuyNothing()
    {
        // Each request breaks one rule and is paired with the code it must get. A new player has
        // 100 gems, so Order(1015), which is otherwise correct, fails for want of gems. The count
        // of -1 and that of int.MaxValue try both ends of the range.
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
        // One second before the hour the product is still refused, and at the full hour it is
        // sold. Hours count from Start, when the first purchase is made.
        Clock.Now = Start.AddHours(hours).AddSeconds(-1);
        AssertRefused(meanwhile, Order(product));
        Clock.Now = Start.AddHours(hours);
        Ask<ProductBuyRes>(Order(product));
    }

    [Fact]
    public void ADailyOfferSellsThreeStepsAndIsReplacedAtMidnight()
    {
        Give(eGoodsType.FreeGold, 500);
        // All six offers must be for different equipment.
        Assert.Equal(6, Shop.ProductDailyInfos!.DistinctBy(offer => offer.EquipId).Count());
        var offer = Shop.ProductDailyInfos![1];
        var row = Tables.ProductDailyCondition.GetData(offer.PdcId)!;
        Ask<ProductBuyRes>(Step(row.Step1MoneyType, row.Step1Cost, row.Step1Quantity));
        // Names the second step's money and quantity but the first step's price, which shows that
        // the price is checked against the step that is due.
        AssertRefused(Result.ProductSellPrice, Step(row.Step2MoneyType, row.Step1Cost, row.Step2Quantity));
        Ask<ProductBuyRes>(Step(row.Step2MoneyType, row.Step2Cost, row.Step2Quantity));
        Ask<ProductBuyRes>(Step(row.Step3MoneyType, row.Step3Cost, row.Step3Quantity));
        AssertRefused(Result.DataProductListUserDailyLimitCount, Step(row.Step3MoneyType, row.Step3Cost, row.Step3Quantity));
        // The pieces from the three steps add up to the whole count, so the refused orders have
        // brought nothing.
        Assert.Equal(row.Step1Quantity + row.Step2Quantity + row.Step3Quantity,
            Read(account => account.FindEquipment(offer.EquipId)!.Cnt));

        // The offers are replaced at the announced moment itself, not just after it.
        Clock.Now = Shop.DailyLimitDate;
        Assert.All(Shop.ProductDailyInfos!, fresh => Assert.Equal(0, fresh.BuyCnt));

        // Daily offers have no ProductId here. They are ordered by equipment, and the order must
        // repeat the quantity, money and price of the step.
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
        // Pays for one exchange more than the limit allows. With a limit of 3 and a price of 10
        // the player gets 40, spends 30 and has 10 left, so the next refusal is due to the limit.
        // The check below finds exactly that remainder.
        Give(money, (limit + 1) * exchange.ExchangePrice, exchange.PayGoodsId);
        Ask<GoodsExchangeRes>(new GoodsExchangeReq { Id = exchange.Id, Count = limit });
        AssertRefused(Result.GoodsExchangeUserLimitCountForCycle, new GoodsExchangeReq { Id = exchange.Id, Count = 1 });
        Arrange(player => Assert.Equal(exchange.ExchangePrice, player.CountOf(money, exchange.PayGoodsId)));

        var offer = Shop.ProductArenaInfos![0];
        var order = new ProductArenaBuyReq { ApId = offer.ApId, EquipId = offer.EquipId };
        // Twice the cost, so that the second order fails because the offer is taken and not for
        // lack of money.
        Give(offer.CostGoodsType, 2 * offer.CostGoodsCnt, offer.CostGoodsId);
        Ask<ProductArenaBuyRes>(order);
        AssertRefused(Result.ProductArenaAlreadyBuy, order);
        // At the limit date a refresh that names no cost goes through.
        Clock.Now = Shop.ProductArenaLimitDate;
        Assert.Equal(1, Ask<ProductArenaRefreshRes>(new ProductArenaRefreshReq()).ProductArenaInfos![0].State);
    }

    [Fact]
    public void TheFreeTicketBuysOnceAndOnlyASpreadOfTheBoxesTab()
    {
        // Neither of these products accepts the ticket, though their prices are stated correctly.
        AssertRefused(Result.ProductPayMoneyType, WithTicket(12));
        AssertRefused(Result.ProductPayMoneyType, WithTicket(1014));
        // Even with the ticket the order must state the regular price: 0 is refused, while
        // WithTicket leaves the price from the table in place and succeeds.
        AssertRefused(Result.ProductSellPrice, Order(1015, order =>
            (order.PayMoneyType, order.Price) = (eProductPayMoneyType.Free1Ticket, 0)));
        var bought = Ask<ProductBuyRes>(WithTicket(1015));
        // The purchase yields one box with ten rewards and leaves the 100 gems untouched. The
        // ticket is then used up.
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
        // The three products are bought in this order and share one bonus a day, so only the first
        // brings it. Which of them comes first does not matter: on the next day 20301 has it.
        Assert.Equal([true, false, false], new[] { 20303, 20301, 20302 }.Select(HasBonus));
        PassDays(1);
        Assert.True(HasBonus(20301));

        // Buys the product as a side effect. A purchase without boxes has null here, which the
        // comparison with true turns into false.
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
        // This costume is given and not bought, yet the product that sells it must be closed all
        // the same.
        Give(eGoodsType.EquipCostume, 1, id: 2);
        Ask<GoodsExchangeRes>(new GoodsExchangeReq { Id = 1, Count = 1 });

        // Sixty days give limits that run for a period time to lapse, so what is still refused is
        // refused for good.
        PassDays(60);
        AssertRefused(Result.DataProductListAvailable, Order(Tables.ProductList.GetData(30103)!.ChangeProductId));
        AssertRefused(Result.DataProductListUserLimitCount, Order(30001));
        AssertRefused(Result.DataProductListAvailable, Order(Tables.GearCostume.GetData(2)!.ProductId));
        AssertRefused(Result.DataGoodsExchangeAvailable, new GoodsExchangeReq { Id = 1, Count = 1 });
    }
}
