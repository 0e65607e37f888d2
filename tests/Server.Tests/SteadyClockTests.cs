namespace Server.Tests;

public sealed class SteadyClockTests
{
    [Fact]
    public void ItCountsOnWhileTheCalendarIsBehindAndTakesEveryStepAhead()
    {
        var calendar = new Calendar();
        var clock = new SteadyClock(calendar);
        var start = clock.GetUtcNow();

        // The hours by which the machine's clock is set, and how many hours later it is then for the servers.
        foreach (var (set, later) in new[] { (0, 1), (-5, 2), (0, 3), (2, 4), (10, 12) })
        {
            calendar.Pass(1);
            calendar.Set(set);
            Assert.Equal(later, (clock.GetUtcNow() - start).TotalHours);
        }
    }

    /// <summary>A machine's date, which can be set, beside its stopwatch, which cannot.</summary>
    sealed class Calendar : TimeProvider
    {
        DateTimeOffset now = new(2026, 3, 4, 10, 0, 0, TimeSpan.Zero);
        long stopwatch;

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public void Pass(int hours)
        {
            now = now.AddHours(hours);
            stopwatch += hours * TimeSpan.TicksPerHour;
        }

        public void Set(int hours) => now = now.AddHours(hours);

        public override DateTimeOffset GetUtcNow() => now;

        public override long GetTimestamp() => stopwatch;
    }
}
