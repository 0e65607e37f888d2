using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>When the repeating sales of products and exchanges begin and end.</summary>
public static class SaleCycles
{
    /// <summary>The minimum date for a product without a cycle.</summary>
    public static DateTime Start(ProductList product, DateTime now) =>
        product.SaleCycle == 0 ? DateTime.MinValue : StartOfCycle(product.SaleStartDate, product.SaleCycle, now);

    /// <summary>The minimum date for a product without a cycle.</summary>
    public static DateTime End(ProductList product, DateTime now)
    {
        if ((eProductSaleType)product.SaleType == eProductSaleType.MonthlyCycle)
            return now.Date.AddDays(1 - now.Day).AddMonths(1);

        return product.SaleCycle == 0 ? DateTime.MinValue : Start(product, now).AddDays(product.SalePeriod);
    }

    /// <summary>The minimum date for an exchange without a cycle.</summary>
    public static DateTime End(GoodsExchange exchange, DateTime now) => exchange.SaleCycle == 0
        ? DateTime.MinValue
        : StartOfCycle(exchange.SaleCycleStartDate, exchange.SaleCycle, now).AddDays(exchange.SalePeriod);

    /// <summary>The maximum date for any product but the cycling training points of the X coin shop.</summary>
    public static DateTime EndInXCoinShop(ProductList product, DateTime now) =>
        (eShopCategory)product.ShopCategory == eShopCategory.XCoin_TP && product.SaleCycle != 0
            ? product.SaleStartDate.AddDays((now - product.SaleStartDate).Days + product.SalePeriod)
            : DateTime.MaxValue;

    /// <summary>The midnight that ends the cycle; the maximum date for a product without one.</summary>
    public static DateTime EndInWeeklyShop(ProductList product, DateTime now) => product.SaleCycle == 0
        ? DateTime.MaxValue
        : now.Date.AddDays(product.SaleCycle - Math.Abs((now.Date - product.SaleStartDate.Date).Days) % product.SaleCycle);

    static DateTime StartOfCycle(DateTime first, int cycleDays, DateTime now) =>
        first.AddDays((now - first).Days / cycleDays * cycleDays);
}
