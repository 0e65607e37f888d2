namespace Tolvan;

/// <summary>The rule of the event counters that start again every day.</summary>
public static class DailyCounter
{
    /// <summary>Clears the count unless it runs until the coming midnight; a date further ahead clears it too.</summary>
    public static void Renew(ref DateTime limitDate, ref int count, DateTime now)
    {
        var tomorrow = now.Date.AddDays(1);
        if (limitDate.Date == tomorrow)
            return;

        limitDate = tomorrow;
        count = 0;
    }
}
