/*
 * Keeps purchase counts by changing the histories inside the given product list in place.
 * SaleState reads them back through RunningCycle, BoughtInAll and WindowOf to test limits, and
 * CountPurchase or CountExchange adds to them afterwards. A cycle history counts only until its
 * end date; the next purchase after that replaces it with a fresh one, whereas a total history has
 * no end.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

namespace Shared;

/// <summary>Reads and writes a player's purchase histories, which the product list holds.</summary>
public static class ShopLedger
{
    extension(ProductListRes list)
    {
        /// <summary>The product's first cycle history, while it runs.</summary>
        public ProductBuyCycleHistoryInfo? RunningCycle(int productId, DateTime now) =>
            list.GetProductBuyCycleHistoryInfo(productId) is { } history && history.CycleLimitDate > now ? history : null;

        /// <summary>The exchange's first cycle history, while it runs.</summary>
        public GoodsExchangeCycleHistoryInfo? RunningExchangeCycle(int exchangeId, DateTime now)
        {
            var history = list.GoodsExchangeCycleHistoryInfos?.Find(each => each.Id == exchangeId);
            // The comparison is false for a missing history, and also when the end equals now, so
            // a cycle is over at its very end.
            return history?.CycleLimitDate > now ? history : null;
        }

        public int BoughtInAll(int productId) => list.GetProductBuyTotalHistoryInfo(productId)?.Cnt ?? 0;

        /// <summary>The sale window of a product that the server controls.</summary>
        public ProductOpenInfo? WindowOf(ProductList product) =>
            product.IsServerControl == 1 ? list.ProductOpenInfos?.Find(window => window.ProductId == product.Id) : null;

        /// <summary>Counts a purchase in the history that its sale type uses.</summary>
        /// <param name="product">Null for a daily offer, which has no row.</param>
        public void CountPurchase(ProductBuyRes purchase, ProductList? product, DateTime now)
        {
            // Sale types with a history of their own come first; the product's limits decide for
            // the rest. A product with both limits is counted in its total only, and one with
            // neither is not counted.
            switch (purchase.ProductSaleType)
            {
                case eProductSaleType.DailyTP:
                    // Does nothing when the list holds no offer for that item.
                    list.ProductDailyInfos?.Find(offer => offer.EquipId == purchase.EquipId)?.BuyCnt += 1;
                    break;
                case eProductSaleType.SpecialDisplay:
                    TakeFromSpecialSlot(list, purchase);
                    break;
                case eProductSaleType.DailyBonus or eProductSaleType.SpecialCycle or eProductSaleType.MonthlyCycle:
                    CountInCycle(list, purchase.ProductId, product, now);
                    break;
                case eProductSaleType.SpecialCommonTPOld or eProductSaleType.SpecialCommonTPNew:
                case var _ when product is { UserTotalLimitCount: > 0 }:
                    CountInAll(list, purchase.ProductId);
                    break;
                case var _ when product is { UserLimitCountForCycle: not 0 }:
                    CountInCycle(list, purchase.ProductId, product, now);
                    break;
            }
        }

        // The given end is used only when a new history starts; a running one keeps its own.
        // Counts of 2 and then 3 in one cycle make 5.
        public void CountExchange(int exchangeId, int count, DateTime cycleEnd, DateTime now)
        {
            if (list.RunningExchangeCycle(exchangeId, now) is { } history)
            {
                history.Cnt += count;
                return;
            }

            var histories = list.GoodsExchangeCycleHistoryInfos ??= [];
            // RunningExchangeCycle looks at the first match only, so an ended entry left in place
            // would hide the new one.
            histories.RemoveAll(ended => ended.Id == exchangeId);
            histories.Add(new() { Id = exchangeId, CycleLimitDate = cycleEnd, Cnt = count });
        }
    }

    static void TakeFromSpecialSlot(ProductListRes list, ProductBuyRes purchase)
    {
        // Both product and slot must match, and the stock stops at 0.
        var slot = list.ProductSpecialInfos?.Find(offer => offer.ProductId == purchase.ProductId && offer.Slot == purchase.Slot);
        if (slot is { AmountOfStock: > 0 })
            slot.AmountOfStock--;
    }

    static void CountInCycle(ProductListRes list, int productId, ProductList? product, DateTime now)
    {
        if (list.RunningCycle(productId, now) is { } history)
        {
            history.Cnt++;
            return;
        }

        // The end is fixed by the cycle's first purchase: a monthly product bought on 12 May runs
        // until 1 June, 00:00.
        var end = product is null ? DateTime.MinValue : SaleCycles.End(product, now);
        var histories = list.ProductBuyCycleHistoryInfos ??= [];
        histories.RemoveAll(ended => ended.ProductId == productId);
        histories.Add(new() { ProductId = productId, CycleLimitDate = end, Cnt = 1 });
    }

    static void CountInAll(ProductListRes list, int productId)
    {
        if (list.GetProductBuyTotalHistoryInfo(productId) is { } history)
            history.Cnt++;
        else
            (list.ProductBuyTotalHistoryInfos ??= []).Add(new() { ProductId = productId, Cnt = 1 });
    }
}
