namespace Content;

/// <summary>One run of something that repeats; it ends at the midnight at which the next one starts.</summary>
readonly record struct Period(short Number, DateTime Start, DateTime End)
{
    /// <summary>This period's turn of things that follow each other in a ring.</summary>
    public T Pick<T>(params IReadOnlyList<T> ring) => ring[(Number - 1) % ring.Count];
}

/// <summary>The dates from which every schedule is expanded.</summary>
static class Calendar
{
    public const int DaysOfFestival = 56;

    /// <summary>A Monday. Accounts store the numbers of periods, so it must never move.</summary>
    public static DateTime First { get; } = new(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Moving it later only adds rows.</summary>
    public static DateTime Last { get; } = new(2040, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static IEnumerable<Period> Days => Every(1);

    public static IEnumerable<Period> Weeks => Every(7);

    public static IEnumerable<Period> Months => Expand(start => start.AddMonths(1));

    public static IEnumerable<Period> RankingSeasons => Every(14);

    public static IEnumerable<Period> QuestSeasons => Every(14);

    public static IEnumerable<Period> PassSeasons => Every(28);

    public static IEnumerable<Period> Festivals => Every(DaysOfFestival);

    public static IEnumerable<Period> Seasons => Every(91);

    static IEnumerable<Period> Every(int days) => Expand(start => start.AddDays(days));

    static IEnumerable<Period> Expand(Func<DateTime, DateTime> next)
    {
        for (var period = new Period(1, First, next(First)); period.Start < Last;)
        {
            yield return period;
            period = new Period((short)(period.Number + 1), period.End, next(period.End));
        }
    }
}
