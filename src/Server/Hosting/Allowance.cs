namespace Server;

/// <summary>What somebody may use up: time fills it up to a reserve.</summary>
/// <param name="lagSeconds">
/// Of a silence, so much counts beyond the reserve, too. What is not used while the line catches up lapses.
/// </param>
sealed class Allowance(TimeProvider clock, double perSecond, double reserve, double lagSeconds = 0)
{
    /// <summary>The seconds for which a slow line may hold back what was sent, and its player loses nothing.</summary>
    public const int LongestLag = 10;

    /// <summary>What arrives closer together than this was held back, and shares the time that has passed.</summary>
    const double BurstSeconds = 0.05;

    /// <summary>A line that was held up does not deliver everything at once.</summary>
    static readonly TimeSpan CatchUpTime = TimeSpan.FromSeconds(2);

    readonly double most = reserve;
    (double Amount, DateTimeOffset Until) heldBack;
    DateTimeOffset filledAt = clock.GetUtcNow();
    double left = reserve;

    public double PerSecond { get; set; } = perSecond;

    /// <summary>The most of the reserve that has ever been used up.</summary>
    public double MostUsed { get; private set; }

    public void Refill()
    {
        var now = clock.GetUtcNow();
        var seconds = (now - filledAt).TotalSeconds;
        if (seconds < BurstSeconds)
            return;

        filledAt = now;
        var missed = Math.Min(seconds, lagSeconds) * PerSecond;
        if (missed >= heldBack.Amount || now > heldBack.Until)
            heldBack = (missed, now + CatchUpTime);

        left = Math.Min(left + seconds * PerSecond, most + heldBack.Amount);
    }

    public void Add(double amount) => left = Math.Min(left, most + heldBack.Amount) + amount;

    public double TakeUpTo(double amount)
    {
        var taken = Math.Min(amount, left);
        left -= taken;
        MostUsed = Math.Max(MostUsed, most - left);
        return taken;
    }

    public bool TryTake(double amount)
    {
        if (left < amount)
            return false;

        TakeUpTo(amount);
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
