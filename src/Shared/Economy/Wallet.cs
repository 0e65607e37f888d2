using System.Numerics;

namespace Shared;

/// <summary>How gold and gems are spent: each has a paid and a free balance, and the paid one goes first.</summary>
public static class Wallet
{
    /// <summary>False, with nothing taken, for a negative amount or one that both balances together do not cover.</summary>
    public static bool TryPay<T>(ref T paid, ref T free, T amount) where T : IBinaryInteger<T>
    {
        if (T.IsNegative(amount))
            return false;

        var shortfall = T.Max(amount - paid, T.Zero);
        if (free < shortfall)
            return false;

        paid -= amount - shortfall;
        free -= shortfall;
        return true;
    }
}
