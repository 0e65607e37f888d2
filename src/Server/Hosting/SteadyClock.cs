namespace Server;

/// <summary>The machine's date, but that it never goes back: a battle would stand still until its moment had come again.</summary>
sealed class SteadyClock(TimeProvider calendar) : TimeProvider
{
    readonly Lock turn = new();
    DateTimeOffset latest;
    long readAt;

    public override DateTimeOffset GetUtcNow()
    {
        lock (turn)
        {
            var stamp = calendar.GetTimestamp();
            var date = calendar.GetUtcNow();
            latest = date < latest ? latest + calendar.GetElapsedTime(readAt, stamp) : date;
            readAt = stamp;
            return latest;
        }
    }
}
