/*
 * Cuts dates down to the start of a unit, compares and steps them by that start, and converts them
 * to and from numbers and fixed texts. Trim, Sunday and First find the starts; the IsSame and
 * GetNext methods build on them, and Periods repeats a GetNext method to list days, weeks or
 * months. The class keeps no changing state.
 */
using System.Globalization;

namespace G.Util;

/// <summary>Calendar arithmetic and fixed date formats; weeks run from Sunday to Saturday.</summary>
public static class DateTimeEx
{
    public const long TicksForMillisecond = TimeSpan.TicksPerMillisecond;
    public const long TicksForSecond = TimeSpan.TicksPerSecond;
    public const long TicksForMinute = TimeSpan.TicksPerMinute;
    public const long TicksForHour = TimeSpan.TicksPerHour;

    /// <summary>
    /// The capital Z is no format specifier when a date is written but is copied as it stands, so
    /// the date must be in UTC before it is formatted.
    /// </summary>
    const string Rfc3339 = "yyyy-MM-dd'T'HH:mm:ssZ";
    const string Rfc3339fff = "yyyy-MM-dd'T'HH:mm:ss.fffZ";

    static readonly DateTime dt1970 = new(1970, 1, 1);

    public static DateTime TrimBelowMillisecond(DateTime dt) => Trim(dt, TicksForMillisecond);
    public static DateTime TrimBelowSecond(DateTime dt) => Trim(dt, TicksForSecond);
    public static DateTime TrimBelowMinute(DateTime dt) => Trim(dt, TicksForMinute);
    public static DateTime TrimBelowHour(DateTime dt) => Trim(dt, TicksForHour);
    public static DateTime FilterSecond(DateTime dt) => TrimBelowMinute(dt);
    public static DateTime FilterMinute(DateTime dt) => TrimBelowHour(dt);

    /// <summary>
    /// Counts from the start of year 1, not from 1970, so these numbers don't mix with those of
    /// ToUnixTime.
    /// </summary>
    public static long ToTotalSeconds(DateTime dt) => dt.Ticks / TicksForSecond;
    public static DateTime FromTotalSeconds(long seconds) => new(seconds * TicksForSecond);
    /// <summary>
    /// The difference is taken without any zone conversion, so dt must already be in UTC to give
    /// true Unix time.
    /// </summary>
    public static int ToUnixTime(DateTime dt) => (int)((dt - dt1970).Ticks / TicksForSecond);
    public static DateTime FromUnixTime(int unixTime) => dt1970.AddSeconds(unixTime);

    public static string ToDbFormat(DateTime dt) => dt.ToStringEx("yyyy-MM-dd HH:mm:ss");
    /// <summary>
    /// ToUniversalTime takes a date of unspecified Kind for local time, and the dates that Trim and
    /// First make are of that Kind.
    /// </summary>
    public static string ToRfc3339(DateTime dt) => dt.ToUniversalTime().ToStringEx(Rfc3339);
    public static string ToRfc3339Modified(DateTime dt) => ToRfc3339(dt);
    public static string ToRfc3339fff(DateTime dt) => dt.ToUniversalTime().ToStringEx(Rfc3339fff);
    public static DateTime FromRfc3339(string text) => Parse(text, Rfc3339);
    public static DateTime FromRfc3339fff(string text) => Parse(text, Rfc3339fff);
    public static DateTime ParseYYYYMMDD(string text) => Parse(text, "yyyyMMdd");
    /// <summary>
    /// The text names no day, so the result is the first of the month.
    /// </summary>
    public static DateTime ParseYYYYMM(string text) => Parse(text, "yyyyMM");

    /// <summary>
    /// Rounding start down lets the first period begin before it: a start at 18:00 still yields
    /// that whole day.
    /// </summary>
    public static List<(DateTime Start, DateTime End)> GetDays(DateTime start, DateTime end) => Periods(start.Date, end, GetNextDay);
    public static List<(DateTime Start, DateTime End)> GetWeeks(DateTime start, DateTime end) =>
        Periods(Sunday(start), end, GetNextWeek);
    public static List<(DateTime Start, DateTime End)> GetMonths(DateTime start, DateTime end) =>
        Periods(First(start), end, GetNextMonth);

    public static bool IsSameYear(DateTime dt1, DateTime dt2) => dt1.Year == dt2.Year;
    public static bool IsSameMonth(DateTime dt1, DateTime dt2) => First(dt1) == First(dt2);
    /// <summary>
    /// Comparing Sundays rather than week numbers keeps a week whole when it runs across the end of
    /// a year.
    /// </summary>
    public static bool IsSameWeek(DateTime dt1, DateTime dt2) => Sunday(dt1) == Sunday(dt2);
    public static bool IsSameDay(DateTime dt1, DateTime dt2) => dt1.Date == dt2.Date;
    public static bool IsSameHour(DateTime dt1, DateTime dt2) => TrimBelowHour(dt1) == TrimBelowHour(dt2);
    public static bool IsSameMinute(DateTime dt1, DateTime dt2) => TrimBelowMinute(dt1) == TrimBelowMinute(dt2);
    public static bool IsSameSecond(DateTime dt1, DateTime dt2) => TrimBelowSecond(dt1) == TrimBelowSecond(dt2);

    public static DateTime GetNextYear(DateTime dt) => new(dt.Year + 1, 1, 1);
    /// <summary>
    /// Going to the first of the month before adding keeps short months from mattering: 31 January
    /// becomes 1 February.
    /// </summary>
    public static DateTime GetNextMonth(DateTime dt) => First(dt).AddMonths(1);
    public static DateTime GetNextWeek(DateTime dt) => Sunday(dt).AddDays(7);
    public static DateTime GetNextDay(DateTime dt) => dt.Date.AddDays(1);
    public static DateTime GetNextHour(DateTime dt) => TrimBelowHour(dt).AddHours(1);

    /// <summary>
    /// Drops the remainder of the ticks, so 10:47:33 cut by a minute gives 10:47:00. The new date
    /// doesn't carry over the Kind of dt.
    /// </summary>
    static DateTime Trim(DateTime dt, long unit) => new(dt.Ticks - dt.Ticks % unit);

    /// <summary>
    /// DayOfWeek counts from 0 for Sunday, so a Wednesday goes back 3 days and a Sunday stays.
    /// </summary>
    static DateTime Sunday(DateTime dt) => dt.Date.AddDays(-(int)dt.DayOfWeek);

    static DateTime First(DateTime dt) => new(dt.Year, dt.Month, 1);

    /// <summary>
    /// Throws a FormatException unless the text fits the format exactly. A text without a zone,
    /// such as 20240131, isn't shifted.
    /// </summary>
    static DateTime Parse(string text, string format) =>
        DateTime.ParseExact(text, format, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal);

    static List<(DateTime Start, DateTime End)> Periods(DateTime first, DateTime end, Func<DateTime, DateTime> next)
    {
        var periods = new List<(DateTime, DateTime)>();
        // The end is inclusive: days from the 5th to midnight of the 7th give three periods, the
        // last ending on the 8th. Each End equals the following Start, and an end before first
        // gives an empty list. The loop relies on next moving forward.
        for (var start = first; start <= end; start = next(start))
            periods.Add((start, next(start)));

        return periods;
    }
}
