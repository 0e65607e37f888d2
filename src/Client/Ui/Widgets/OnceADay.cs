namespace Client;

/// <summary>What may happen once each day of the server's calendar.</summary>
public static class OnceADay
{
    /// <summary>On any other day, so that a date from a clock that ran ahead does not hold for years.</summary>
    public static bool IsDue(DateTime lastTime) => GameConfig.NowTime.Date != lastTime.Date;

    /// <summary>If it is due, stores the present time and answers true.</summary>
    public static bool TryTake(DateTime lastTime, Action<DateTime> store)
    {
        if (!IsDue(lastTime))
            return false;

        store(GameConfig.NowTime);
        return true;
    }
}
