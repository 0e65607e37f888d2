/*
 * Turns rows of the goods exchange table into product cards, filters and orders them, and sends an
 * exchange to the server. Both list builders end in OfferedInOrder, which puts each card through
 * IsUnsoldGoodsExchange and so marks sold-out ones on the way. Stock and limits come from the
 * running cycle that the ledger holds for an exchange. Both ExchangeGoods overloads end in one
 * request, after which the goods are announced and then the caller's completion runs.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

// Trading goods for goods.
public partial class ProductModel
{
    /// <summary>The three tabs of training points sell four exchanges each, with consecutive ids from here.</summary>
    const int FirstTrainingExchange = 617;
    const int ExchangesInTab = 4;

    public List<ProductInfo> GetEventCoinProductInfoList()
    {
        // Null when no event page is running; the cards then fall back on DateTime.MinValue.
        var eventEnd = EventContentsChangeData.Instance.GetCurrentDataByType(eEventContentChangeType.EventPage)?.EndTime;
        var rows = GoodsExchangeData.Instance.Rows.Where(row => (eGoodsType)row.PayGoodsType == eGoodsType.EventCoin);
        return OfferedInOrder(rows.Select(row => DescribeWithStock(row, eventEnd ?? DateTime.MinValue)));
    }

    /// <summary>Null for a category that is no tab of training points.</summary>
    public List<ProductInfo>? GetXcoinProductFromGoodsExchange(eShopCategory shopCategory)
    {
        if (shopCategory is not (eShopCategory.NormalTP or eShopCategory.RareTP or eShopCategory.EpicTP))
            return null;

        // Needs the three categories to have consecutive enum values in this order. An offset of 1
        // gives 617 + 1 * 4 = 621, so ids 621 to 624.
        var first = FirstTrainingExchange + (shopCategory - eShopCategory.NormalTP) * ExchangesInTab;
        // Ids without a row, or with a row paid in other goods, drop out, so a tab can hold fewer
        // than four cards.
        return OfferedInOrder(Enumerable.Range(first, ExchangesInTab)
            .Select(GoodsExchangeData.Instance.GetData)
            .Where(row => row is { PayGoodsType: (sbyte)eGoodsType.XCoin })
            .Select(row => Describe(row!, eProductPayMoneyType.XCoin)));
    }

    /// <summary>Whether the exchange must not be offered now. Also marks its record when it is sold out.</summary>
    public bool IsUnsoldGoodsExchange(ProductInfo data)
    {
        if (data.goodsExchangeData is not { } row)
            return false;

        // Both dates are inclusive. Leaving here skips the stock check, so isSoldout stays as it
        // was.
        if (Now < row.SaleCycleStartDate || Now > row.SaleCycleEndDate
            || OwnsForGood((eGoodsType)row.RewardGoodsType, row.RewardGoodsId))
        {
            return true;
        }

        // A limit of 0 means unlimited. Without a running cycle the comparison with null is false,
        // so the exchange is not full.
        var isFull = row.UserLimitCountForCycle > 0 && Ledger.RunningExchangeCycle(row.Id, Now)?.Cnt >= row.UserLimitCountForCycle;
        // Only ever sets the mark; one made earlier is kept.
        data.isSoldout |= isFull;
        // A full exchange stays listed as sold out unless its row asks to be hidden.
        return isFull && (eSoldoutState)row.SoldoutState == eSoldoutState.HideSoldOut;
    }

    /// <summary>
    /// Shrinks the caller's own list in place, and may mark the cards that remain as sold out.
    /// </summary>
    public void ValidationExchangeGoods(ref List<ProductInfo> list) => list.RemoveAll(IsUnsoldGoodsExchange);

    public DateTime GetGoodsExchangeCycleEndDate(int goodsExchangeId) =>
        GoodsExchangeData.Instance.GetData(goodsExchangeId) is { } row ? SaleCycles.End(row, Now) : DateTime.MinValue;

    public void ExchangeGoods(GoodsExchange? goodsExchange, int exchangeCnt, Action<bool, GoodsExchangeRes?>? onFinished)
    {
        // A null row becomes a null offer, so that the other overload reports the failure to the
        // completion.
        var offer = goodsExchange is null ? null : Describe(goodsExchange, eProductPayMoneyType.EventCoin);
        ExchangeGoods(offer, exchangeCnt, onFinished);
    }

    public void ExchangeGoods(ProductInfo? productInfo, int exchangeCnt, Action<bool, GoodsExchangeRes?>? onFinished)
    {
        if (productInfo?.goodsExchangeData is not { } row)
        {
            onFinished?.Invoke(false, null);
            return;
        }

        ModelRequest.Send(new GoodsExchangeReq { Id = row.Id, Count = exchangeCnt }, Waiting.Spinner, answer =>
        {
            if (answer.Succeeded)
            {
                // Done before the completion runs, which can therefore rely on lastBuyProduct.
                NotificationExchangeGoods(productInfo, answer);
                lastBuyProduct = productInfo;
            }

            onFinished?.Invoke(answer.Succeeded, answer.Succeeded ? answer : null);
        });
    }

    public void ApplyData(GoodsExchangeRes res) =>
        productListRes?.CountExchange(res.Id, res.Count, GetGoodsExchangeCycleEndDate(res.Id), Now);

    public void NotificationExchangeGoods(ProductInfo productInfo, GoodsExchangeRes? res)
    {
        if (productInfo.goodsExchangeData is { } row)
            AnnounceGoods(row.NameKey2, (eGoodsType)row.RewardGoodsType, res?.GoodsInfos, row.IsMailDeliver == 1);
    }

    /// <summary>A completion for the event shop's cards: fetches the product list, after which the shown shop is drawn afresh.</summary>
    public void ResultExchange(bool isSuccess, GoodsExchangeRes? res) => WebManager.Instance.RequestProductList(null);

    static ProductInfo Describe(GoodsExchange row, eProductPayMoneyType payment) => new()
    {
        goodsExchangeData = row,
        productId = row.Id,
        payMoneyType = payment,
        price = row.ExchangePrice,
        productOrder = row.ProductOrder,
        isSoldout = false,
    };

    ProductInfo DescribeWithStock(GoodsExchange row, DateTime eventEnd)
    {
        var offer = Describe(row, eProductPayMoneyType.EventCoin);
        // Without a limit, amountOfStock and limitDate keep their defaults.
        if (row.UserLimitCountForCycle < 1)
            return offer;

        var history = Ledger.RunningExchangeCycle(row.Id, Now);
        // A limit of 5 with 2 exchanged leaves 3; with 7 exchanged it gives 0, not -2.
        offer.amountOfStock = Math.Max(row.UserLimitCountForCycle - (history?.Cnt ?? 0), 0);
        offer.limitDate = history?.CycleLimitDate ?? eventEnd;
        return offer;
    }

    /// <summary>
    /// The list is built at once, so the marks made while filtering stay on the cards returned.
    /// Cards of equal productOrder keep their incoming order.
    /// </summary>
    List<ProductInfo> OfferedInOrder(IEnumerable<ProductInfo> offers) =>
        [.. offers.Where(offer => !IsUnsoldGoodsExchange(offer)).OrderBy(offer => offer.productOrder)];
}
