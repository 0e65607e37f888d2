using Brimzel.Design;

namespace Shared;

/// <summary>Trades spare training points for X coins.</summary>
public static class PointExchange
{
    /// <summary>The gold for which the exchange pays out that many X coins.</summary>
    /// <param name="discount">The boost that makes it cheaper; null without one.</param>
    public static long Fee(long coins, FactorREF factors, Boost? discount)
    {
        var fee = coins * factors.XCoinExchangingCost;
        return discount is null ? fee : (long)(fee * (1 - discount.RateValue));
    }
}
