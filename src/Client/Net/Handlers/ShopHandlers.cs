/*
 * Writes the shop's answers from the server into the client's models: lists and offers into
 * Product, balances and items into Inventory. Each handler does its work in Apply, which gets the
 * answer and, if there is one, the request that led to it. The state they share is
 * Product.productListRes. Buying, the daily offers and the arena shop edit that object in place,
 * and leave it alone while it is null. Where a handler compares old and new balances, the order of
 * its steps matters.
 */
using Tolvan;
using static Client.ModelRequest;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Keeps the shop's state.</summary>
public sealed class HandlerProductList : ProtocolHandler<ProductListRes>
{
    protected override void Apply(ProductListRes answer, Protocol? request) => Product.SetProductList(answer);
}

/// <summary>Keeps what all players together have bought.</summary>
public sealed class HandlerProductBuyCntTotalList : ProtocolHandler<ProductBuyCntTotalListRes>
{
    protected override bool HasResultGuard => false;

    /// <summary>
    /// The whole answer replaces the one held before; nothing is merged.
    /// </summary>
    protected override void Apply(ProductBuyCntTotalListRes answer, Protocol? request) =>
        Product.productBuyCntTotalListRes = answer;
}

/// <summary>Books a purchase from the wallet.</summary>
public sealed class HandlerProductBuy : ProtocolHandler<ProductBuyRes>
{
    /// <summary>
    /// The smallest card count that leads to the special offer check; 10 itself counts.
    /// </summary>
    const int BigDraw = 10;

    protected override void Apply(ProductBuyRes answer, Protocol? request)
    {
        // Without a row for the product, the offer check and the mileage are skipped, but goods
        // and balances are still booked.
        var row = ProductListData.Instance.GetData(answer.ProductId);
        NoteMisses(answer);
        // Compares with the balance from before the purchase, so this must stay above ApplyData
        // and SetCash. Holding 300 and being answered 20 + 80 gives 100 < 300: cash was spent.
        // With equal totals nothing is checked.
        if (row is { PayMoneyType: (byte)eProductPayMoneyType.Cash, GachaCardCount: >= BigDraw }
            && answer.MyCash + answer.MyFreeCash < Inventory.Cash)
        {
            Product.CheckSpecialOfferByType(ePopupProductExposureType.BuyGacha10);
        }

        // The goods first and the totals afterwards: what the totals then take away is the price, which counts as spending.
        Product.ApplyData(answer);
        Inventory.SetGold(answer.MyGold, answer.MyFreeGold);
        Inventory.SetCash(answer.MyCash, answer.MyFreeCash);
        SetSubGoods(answer.SubGoodsType, answer.MyGoodsCnt);
        // A null row makes this comparison false, so it needs no check of its own.
        if (row?.GachaMileageAmount > 0)
            Player.UpdateGachaMileage(answer.MyGachaMileage);

        if (answer.PayMoneyType == eProductPayMoneyType.Free)
            RestartWait(answer.ProductId);

        LobbyTimers.Instance?.EnableDailyRefreshTimer();
    }

    /// <summary>
    /// Keeps the product's count of misses in the product list. A known entry takes any count, even
    /// 0; a new one is added only for a count other than 0. So an answer of 3 adds an entry, and a
    /// later 0 resets it without removing it.
    /// </summary>
    static void NoteMisses(ProductBuyRes purchase)
    {
        if (Product.productListRes is not { } list)
            return;

        if (list.ProductGachaFailInfos?.Find(misses => misses.Id == purchase.ProductId) is { } held)
            held.FailCnt = purchase.FailCnt;
        else if (purchase.FailCnt != 0)
            (list.ProductGachaFailInfos ??= []).Add(new() { Id = purchase.ProductId, FailCnt = purchase.FailCnt });
    }

    /// <summary>
    /// The amount is the new total, not a difference. A type not named here changes nothing.
    /// </summary>
    static void SetSubGoods(eGoodsType type, int total)
    {
        if (type == eGoodsType.DroneBattery)
            Inventory.SetBattery(total);
        else if (type == eGoodsType.XCoin)
            Inventory.SetXCoin(total);
        else if (type is eGoodsType.FreeGachaCoupon or eGoodsType.SkinCoupon or eGoodsType.EventCoin)
            Inventory.SetInventoryItem(type, total);
    }

    /// <summary>
    /// Moves the date of a free product on by its hours, counted from now: 4 hours at 10:00 give
    /// 14:00. Only a product that already has a date is handled; no key is added.
    /// </summary>
    static void RestartWait(int productId)
    {
        if (Product.productListRes?.FreeBuyProductIdDates is not { } dates || !dates.ContainsKey(productId))
            return;

        var factors = FactorREFData.Instance.data;
        if (productId == factors.ShopFree1Productid)
            dates[productId] = GameConfig.NowTime.AddHours(factors.ShopFree1Hourtime);
        else if (productId == factors.ShopFree2Productid)
            dates[productId] = GameConfig.NowTime.AddHours(factors.ShopFree2Hourtime);

        // Comes after the new date is written, and also runs when the product is neither of the
        // two above and keeps its old date.
        LobbyTimers.Instance?.EnableProductTimer();
    }
}

/// <summary>Pays for new daily offers.</summary>
public sealed class HandlerProductDailyReplace : ProtocolHandler<ProductDailyReplaceRes>
{
    protected override void Apply(ProductDailyReplaceRes answer, Protocol? request)
    {
        // The price comes off before the check for a list, so it is booked even when there is no
        // list to update.
        Inventory.UseCash(answer.UseCash);
        if (Product.productListRes is not { } list)
            return;

        list.DailyLimitDate = answer.DailyLimitDate;
        list.ProductDailyInfos = answer.ProductDailyInfos;
        list.DailyReplaceCnt = answer.DailyReplaceCnt;
    }
}

/// <summary>Trades goods for goods.</summary>
public sealed class HandlerGoodsExchange : ProtocolHandler<GoodsExchangeRes>
{
    protected override void Apply(GoodsExchangeRes answer, Protocol? request)
    {
        Product.ApplyData(answer);
        if (GoodsExchangeData.Instance.GetData(answer.Id) is { } row)
        {
            // The price is per unit: 3 units at 200 take 600. Without a row nothing is taken here,
            // yet the goods below are still added.
            var price = answer.Count * row.ExchangePrice;
            if ((eGoodsType)row.PayGoodsType == eGoodsType.XCoin)
                Inventory.UseXCoin(price, isEffect: true);
            else
                Inventory.UseInventoryItem((eGoodsType)row.PayGoodsType, row.PayGoodsId, price);
        }

        if (answer.MailIdx > 0)
            RefreshMail();

        Inventory.AddGoods(answer.GoodsInfos);
    }
}

/// <summary>Buys the offer of the arena shop that was asked for.</summary>
public sealed class HandlerProductArenaBuy : ProtocolHandler<ProductArenaBuyRes>
{
    const sbyte Sold = 0;

    protected override void Apply(ProductArenaBuyRes answer, Protocol? request)
    {
        // The answer does not say here which offer was bought, so without the matching request
        // nothing can be booked.
        if (Product.productListRes is not { } list || request is not ProductArenaBuyReq asked)
            return;

        // Both ids must match, as one ApId alone does not settle the equipment. If no offer
        // matches, nothing is marked, and the goods and the price are still booked below.
        list.ProductArenaInfos?.Find(offer => offer.ApId == asked.ApId && offer.EquipId == asked.EquipId)?.State = Sold;
        // The offer is marked by now, but without a row neither quantity nor price is known, so
        // both are left out.
        if (ArenaProductData.Instance.GetData(asked.ApId) is not { } row)
            return;

        Inventory.AddEquipmentModel(asked.EquipId, row.TpQuantity);
        Inventory.UseInventoryItem((eGoodsType)row.MoneyType, row.MoneyTypeReference, row.MoneyCost);
    }
}

/// <summary>Pays for new offers in the arena shop.</summary>
public sealed class HandlerProductArenaRefresh : ProtocolHandler<ProductArenaRefreshRes>
{
    protected override void Apply(ProductArenaRefreshRes answer, Protocol? request)
    {
        if (Product.productListRes is not { } list)
            return;

        (list.ProductArenaLimitDate, list.ProductArenaInfos) = (answer.ArenaLimitDate, answer.ProductArenaInfos);
        Inventory.UseCash(answer.UseCash);
    }
}

/// <summary>A store's receipt, which the billing reads itself.</summary>
public sealed class HandlerConsumeOneStoreReceipt : ProtocolHandler<ConsumeOneStoreReceiptRes>;
