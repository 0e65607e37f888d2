namespace Server;

/// <summary>What somebody may use up: time fills it up to a reserve.</summary>
/// <param name="lagSeconds">So long a silence is made good on top of the reserve, until the time after it is counted.</param>
sealed class Allowance(TimeProvider clock, double perSecond, double reserve, double lagSeconds = 0)
{
    /// <summary>What arrives closer together than this was held back, and shares the time that has passed.</summary>
    const double BurstSeconds = 0.05;

    readonly double most = reserve;
    DateTimeOffset filledAt = clock.GetUtcNow();
    double left = reserve;

    public void Refill()
    {
        var now = clock.GetUtcNow();
        var seconds = (now - filledAt).TotalSeconds;
        if (seconds < BurstSeconds)
            return;

        filledAt = now;
        left = Math.Min(left + seconds * perSecond, most + Math.Min(seconds, lagSeconds) * perSecond);
    }

    public void Add(double amount) => left = Math.Min(left, most) + amount;

    public double TakeUpTo(double amount)
    {
        var taken = Math.Min(amount, left);
        left -= taken;
        return taken;
    }

    public bool TryTake(double amount)
    {
        if (left < amount)
            return false;

        left -= amount;
        return true;
    }
}

/// <summary>The same allowance for each player, whatever connection he comes by.</summary>
sealed class Allowances(TimeProvider clock, double perSecond, double reserve)
{
    readonly Dictionary<long, Allowance> byPlayer = [];

    public Allowance Of(long playerId)
    {
        if (!byPlayer.TryGetValue(playerId, out var own))
            own = byPlayer[playerId] = new Allowance(clock, perSecond, reserve);

        own.Refill();
        return own;
    }
}
