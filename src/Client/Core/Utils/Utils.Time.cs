using System.Globalization;

public static partial class Utils
{
    const int DaysInMonth = 30;
    const int MonthsInYear = 12;

    /// <summary>The time left on the server clock; negative once the end has passed.</summary>
    public static TimeSpan RemainTime(DateTime end) => end - GameConfig.NowTime;

    public static TimeSpan RemainTime(TimeSpan endSinceYearOne) => RemainTime(new DateTime(endSinceYearOne.Ticks));

    /// <summary>A countdown in its two largest units, which gives way to a fixed text in the last minute.</summary>
    public static string ToStringBrimzel(this TimeSpan span) =>
        span.TotalMinutes > 1 ? ToStringBrimzel2(span) : GameTextManager.GetText(GameTextTag.time_info_remain_2);

    /// <summary>A countdown in its two largest units, down to the last second and beyond.</summary>
    public static string ToStringBrimzel2(this TimeSpan span) => span switch
    {
        { TotalDays: >= 1 } => GameTextManager.GetText(GameTextTag.day, span.Days, span.Hours),
        { TotalHours: >= 1 } => GameTextManager.GetText(GameTextTag.time, span.Hours, span.Minutes),
        _ => GameTextManager.GetText(GameTextTag.minute, span.Minutes, span.Seconds),
    };

    /// <summary>Such as "3d 4h left".</summary>
    public static string TimeLeft(TimeSpan span) => GameTextManager.GetText(GameTextTag.ranking_text_time_1, span.ToStringBrimzel());

    /// <summary>How long ago something was, in its largest unit and never less than a minute.</summary>
    public static string ToStringBrimzel_recent(this TimeSpan span)
    {
        var ago = span.Duration();
        var months = ago.Days / DaysInMonth;
        return ago switch
        {
            _ when months > MonthsInYear => GameTextManager.GetText(GameTextTag.year_ago, months / MonthsInYear),
            { TotalDays: > DaysInMonth } => GameTextManager.GetText(GameTextTag.month_ago, months),
            { TotalDays: >= 1 } => GameTextManager.GetText(GameTextTag.day2_ago, ago.Days),
            { TotalHours: >= 1 } => GameTextManager.GetText(GameTextTag.hour_ago, ago.Hours),
            _ => GameTextManager.GetText(GameTextTag.minutes_ago, Math.Max(ago.Minutes, 1)),
        };
    }

    /// <summary>Reads a stored date; what is none gives the date before all others.</summary>
    public static DateTime DateTimeParse(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;

    /// <summary>How long ago a stored date was. One far ahead comes from a wrong clock, and is as good as long ago.</summary>
    public static TimeSpan TimeSince(string? text) => (GameConfig.NowTime - DateTimeParse(text)).Duration();

    /// <summary>Writes a date as the settings keep it.</summary>
    public static string ToStoredText(this DateTime date) => date.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>The first such day strictly after the start, at the start's time of day.</summary>
    public static DateTime GetNextWeekday(DateTime start, DayOfWeek day) => start.AddDays((day - start.DayOfWeek + 6) % 7 + 1);

    /// <summary>A hook for timing by hand; silent, like <see cref="Debug"/>.</summary>
    public static void LogTime(string text, bool reset)
    {
    }
}
