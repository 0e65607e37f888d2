/*
 * Sells products, daily offers, exchanges and arena offers for what the player owns, and restocks
 * the daily and arena shelves. Buy sends daily offers to BuyDailyOffer and everything else to
 * BuyProduct; both take the payment through Charge, and Buy then fills in the balances. Exchange
 * and BuyArenaOffer pay directly. On each path the checks come first, then the payment, then the
 * goods. Stock, counts and limit dates live in the account's shop record, which is also what the
 * client gets as its product list.
 */
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>The shop's lists, and all that is bought with the game's own money.</summary>
sealed class ShopDesk(Visit visit) : Desk(visit)
{
    ProductListRes Shop => Account.Shop;

    public ProductListRes Products(ProductListReq _) => Shop;

    public ProductBuyCntTotalListRes SoldToAll(ProductBuyCntTotalListReq _) => new()
    {
        ServerTotalProductBuyCnts =
        [
            .. Tables.ProductList.Rows.Where(product => product.ServerTotalLimitCount > 0)
                .Select(product => new ProductBuyCntInfo { Id = product.Id, Cnt = ((IShopper)Player).SoldToAll(product.Id) ?? 0 }),
        ],
    };

    public ProductBuyRes Buy(ProductBuyReq request)
    {
        // The balances are read after the purchase, so they include both the payment and any money
        // the product brought.
        var answer = request.ProductSaleType == eProductSaleType.DailyTP ? BuyDailyOffer(request) : BuyProduct(request);
        (answer.MyGold, answer.MyFreeGold, answer.MyCash, answer.MyFreeCash) = (Info.Gold, Info.FreeGold, Info.Cash, Info.FreeCash);
        answer.MyGachaMileage = Account.Mileage.Mileage;
        // Gold and cash are already in the fields above; any other money is reported with its own
        // count.
        if (request.PayMoneyType.AsGoods() is not (eGoodsType.None or eGoodsType.Gold or eGoodsType.Cash) and var money)
            (answer.SubGoodsType, answer.MyGoodsCnt) = (money, Player.CountOf(money));

        return answer;
    }

    public ProductDailyReplaceRes RenewDailyOffers(ProductDailyReplaceReq request)
    {
        var prices = Tables.ProductDailyRenewCost.Rows;
        // The number of renewals so far selects the price row, and the last row serves for all
        // later ones: with three rows, the counts 0 to 4 use rows 0, 1, 2, 2 and 2.
        Player.PayGems(prices[Math.Min(Shop.DailyReplaceCnt, prices.Count - 1)].CashCost, request.UseCash);
        ShopShelves.StockDaily(Player);
        return new()
        {
            UseCash = request.UseCash,
            DailyLimitDate = Shop.DailyLimitDate,
            ProductDailyInfos = Shop.ProductDailyInfos,
            DailyReplaceCnt = ++Shop.DailyReplaceCnt,
        };
    }

    public GoodsExchangeRes Exchange(GoodsExchangeReq request)
    {
        var offer = Tables.GoodsExchange.GetData(request.Id).OrRefuse(Result.DataGoodsExchangeNull);
        // Without a sale cycle the limit per player runs over the offer's whole sale time.
        var cycleEnd = offer.SaleCycle == 0 ? offer.SaleCycleEndDate : SaleCycles.End(offer, Now);
        // A long keeps the products below in 64 bits: 100,000 pieces at 50,000 each would overflow
        // an int.
        long count = request.Count;
        Require(offer.Available == 1 && !Player.OwnsForGood((eGoodsType)offer.RewardGoodsType, offer.RewardGoodsId),
            Result.DataGoodsExchangeAvailable);
        Require(offer.SaleCycleStartDate <= Now && Now <= offer.SaleCycleEndDate && Now < cycleEnd, Result.DataGoodsExchangeDate);
        // A negative count would turn the price negative, so this must stand before the payment.
        Require(count > 0, Result.GoodsExchangeCount);

        // Adds this request to what the running cycle already holds. With a limit of 5 and 3
        // exchanged, 2 more pass and 3 are refused; a limit of 0 means none.
        var inCycle = count + (Shop.RunningExchangeCycle(offer.Id, Now)?.Cnt ?? 0);
        Require(offer.UserLimitCountForCycle == 0 || inCycle <= offer.UserLimitCountForCycle,
            Result.GoodsExchangeUserLimitCountForCycle);

        Player.Pay((eGoodsType)offer.PayGoodsType, offer.PayGoodsId, count * offer.ExchangePrice, Result.GoodsExchangePrice);
        // Counted only after the payment, so a refused payment uses up nothing of the limit.
        Shop.CountExchange(offer.Id, request.Count, cycleEnd, Now);

        var goods = Goods.Of((eGoodsType)offer.RewardGoodsType, offer.RewardGoodsId, count * offer.RewardGoodsQuantity);
        var answer = new GoodsExchangeRes { Id = offer.Id, Count = request.Count, GoodsInfos = [] };
        if (offer.IsMailDeliver == 1)
        {
            answer.MailIdx = Player.Mail(offer.MailTitle, offer.MailContents, [goods]);
        }
        else
        {
            // A listed box goes by mail, and the client looks for mail only when the answer names one.
            answer.GoodsInfos = Player.GrantListed(goods);
            // Takes the newest mail for the box's own, so nothing may add another mail after
            // GrantListed.
            answer.MailIdx = goods.Type == eGoodsType.Rirer ? Account.Mails[^1].Idx : 0;
        }

        return answer;
    }

    public ProductArenaBuyRes BuyArenaOffer(ProductArenaBuyReq request)
    {
        var offer = Shop.ProductArenaInfos!.Find(offer => offer.ApId == request.ApId && offer.EquipId == request.EquipId)
            .OrRefuse(Result.ProductArenaInfoNull);
        var row = Tables.ArenaProduct.GetData(offer.ApId).OrRefuse(Result.ProductArenaInfoNull);
        Require(Now < Shop.ProductArenaLimitDate, Result.ProductStateArenaLimitDate);
        // A State above 0 means that the offer is still for sale; the purchase sets it to 0 at its
        // end, so it can be bought once.
        Require(offer.State > 0, Result.ProductArenaAlreadyBuy);

        Player.Pay((eGoodsType)row.MoneyType, row.MoneyTypeReference, row.MoneyCost);
        Player.Credit(eGoodsType.Equip, offer.EquipId, row.TpQuantity);
        offer.State = 0;
        return new();
    }

    public ProductArenaRefreshRes RenewArenaOffers(ProductArenaRefreshReq request)
    {
        // Renewal is free once the shelf has run out. The result is kept because stocking may
        // change the date, and the answer still needs to know whether gems were paid.
        var isFree = Shop.ProductArenaLimitDate <= Now;
        if (!isFree)
            Player.PayGems(Factors.ArenaShopRefresh[1], request.UseCash);

        ShopShelves.StockArena(Player);
        return new()
        {
            UseCash = isFree ? 0 : request.UseCash,
            ArenaLimitDate = Shop.ProductArenaLimitDate,
            ProductArenaInfos = Shop.ProductArenaInfos,
        };
    }

    ProductBuyRes BuyDailyOffer(ProductBuyReq request)
    {
        var offer = Shop.ProductDailyInfos!.Find(offer => offer.EquipId == request.EquipId).OrRefuse(Result.ProductDailyEquipId);
        var steps = Tables.ProductDailyCondition.GetData(offer.PdcId).OrRefuse(Result.DataProductDailyConditionNull);
        Require(offer.BuyCnt < DailyOffer.Purchases, Result.DataProductListUserDailyLimitCount);

        // The money, price and number of cards depend on the purchases so far, so they are read
        // before BuyCnt goes up.
        var (money, price, points) = DailyOffer.NextStep(steps, offer.BuyCnt);
        // The client must name the quantity of the current step, so a request made from an
        // outdated view is refused before it costs anything.
        Require(request.EquipCnt == points, Result.ProductDailyEquipCnt);
        Charge(request, money, price);

        offer.BuyCnt++;
        // Charge has already made sure that the requested money is the one due.
        if (request.PayMoneyType == eProductPayMoneyType.Gold)
            Player.Count(eSeasonQuestCategory.UseGoldInProductDailyShop, price);

        return new()
        {
            ProductSaleType = request.ProductSaleType,
            EquipId = offer.EquipId,
            EquipCnt = request.EquipCnt,
            PayMoneyType = request.PayMoneyType,
            Price = price,
            Takes = Player.GrantListed(Goods.Of(eGoodsType.Equip, offer.EquipId, points)),
            MailIdxs = [],
        };
    }

    ProductBuyRes BuyProduct(ProductBuyReq request)
    {
        var product = Tables.ProductList.GetData(request.ProductId).OrRefuse(Result.DataProductListNull);

        // The free ticket pays for a spread of the boxes' tab, and for nothing else.
        var isTicket = request.PayMoneyType == eProductPayMoneyType.Free1Ticket
            && product is { ShopCategory: (byte)eShopCategory.Gacha, GachaCardCount: > 1 };
        // A ticket offered for any other product leaves the product's own money in place, which
        // Charge then compares with the request.
        var money = isTicket ? eProductPayMoneyType.Free1Ticket : (eProductPayMoneyType)product.PayMoneyType;
        var sale = new Sale(Player, product, request.Slot);
        // Buy chose this path by the client's sale type, so that type must agree with the table.
        Require((byte)request.ProductSaleType == product.SaleType, Result.DataProductListProductType);
        Require(money != eProductPayMoneyType.Real, Result.ProductPayMoneyTypeReal);

        // Videos are counted by their own request; here only a limit keeps such a product from being endless.
        Require(money is not (eProductPayMoneyType.Ad or eProductPayMoneyType.AdDummy) || product.UserLimitCountForCycle > 0,
            Result.ProductPayMoneyTypeAd);
        // Deliver does not repeat these checks and relies on them: for a product with a pass it
        // takes a running pass for granted.
        if (sale.Restriction() is { } restriction)
            throw new RefusedException(restriction);

        Charge(request, money, product.SellPrice);
        var answer = sale.Deliver();
        // Deliver writes the money from the table, which is wrong when a ticket has paid.
        answer.PayMoneyType = money;
        return answer;
    }

    /// <summary>
    /// The client's money and price are only compared with the server's, never used for the
    /// payment. A ticket purchase must name the product's SellPrice too, though it costs one
    /// ticket.
    /// </summary>
    void Charge(ProductBuyReq request, eProductPayMoneyType money, int price)
    {
        Require(request.PayMoneyType == money, Result.ProductPayMoneyType);
        Require(request.Price == price, Result.ProductSellPrice);
        switch (money)
        {
            case eProductPayMoneyType.Free or eProductPayMoneyType.Ad or eProductPayMoneyType.AdDummy:
                break;
            case eProductPayMoneyType.Free1Ticket:
                Require(Shop.Free1Ticket > 0, Result.Free1TicketCnt);
                Shop.Free1Ticket--;
                break;
            default:
                Require(money.AsGoods() != eGoodsType.None, Result.DataProductListMoneyType);
                Player.Pay(money.AsGoods(), 0, price);
                break;
        }
    }
}
