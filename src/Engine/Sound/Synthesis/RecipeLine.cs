/*
 * Splits a line into words, settings and a tail, and turns settings into numbers, sweeps and
 * wobbles when asked. The constructor only sorts tokens, so a bad value raises its FormatException
 * when it is read, and the caller uses Error to add file and line. The keyed getters go through
 * Text, which notes the key even if it is absent; RejectUnknownSettings must therefore run after
 * them.
 */
using System.Globalization;

namespace Engine;

/// <summary>One line of a sound file: plain words, then settings as key=value, and after a colon the notes.</summary>
sealed class RecipeLine
{
    readonly Dictionary<string, string> settings = [];
    readonly HashSet<string> asked = [];
    readonly string file;
    readonly int number;

    public RecipeLine(string file, int number, string text)
    {
        this.file = file;
        this.number = number;
        var tokens = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Only a colon standing alone ends the head, so one inside a setting, as in vibrato=5:0.3,
        // does no harm.
        var head = tokens.TakeWhile(token => token != ":").ToArray();
        Words = [.. head.Where(token => !token.Contains('='))];
        Tail = [.. tokens.Skip(head.Length + 1)];
        // Splits at the first = only, and a key given twice keeps its last value.
        foreach (var setting in head.Select(token => token.Split('=', 2)).Where(pair => pair.Length == 2))
            settings[setting[0]] = setting[1];
    }

    public string[] Words { get; }

    public List<string> Tail { get; }

    public ContentException Error(string message) => new(file, number, message);

    public string Word(int index) => Words.ElementAtOrDefault(index) ?? throw new FormatException("a name is missing");

    public string? Text(string key)
    {
        asked.Add(key);
        return settings.GetValueOrDefault(key);
    }

    public float? Number(string key) => Text(key) is { } text ? ParseNumber(text) : null;

    /// <summary>
    /// An absent setting matches the second arm and stays null, so that callers can put their
    /// default.
    /// </summary>
    public float? Positive(string key) => Number(key) switch
    {
        <= 0 => throw new FormatException($"{key} must be above 0"),
        var value => value,
    };

    public Sweep? Sweep(string key) => Text(key) is { } text ? ParseSweep(text) : null;

    public Wobble Wobble(string key) => Text(key)?.Split(':') switch
    {
        null => default,
        [var rate, var depth] => new Wobble(ParseNumber(rate), ParseNumber(depth)),
        _ => throw new FormatException($"{key} needs rate:depth"),
    };

    /// <summary>A setting that nobody asked for is a slip of the pen, and would silently do nothing.</summary>
    public void RejectUnknownSettings()
    {
        if (settings.Keys.FirstOrDefault(key => !asked.Contains(key)) is { } unknown)
            throw new FormatException($"there is no setting \"{unknown}\" here");
    }

    /// <summary>Reads 440, C5 or x2, or a glide such as 900>200 or x4>x1.</summary>
    public static Sweep ParseSweep(string text)
    {
        var ends = text.Split('>');
        // A single value is both first and last end, which makes a sweep that stands still. The
        // first end alone decides whether the sweep is relative.
        return new Sweep(Frequency(ends[0]), Frequency(ends[^1]), Relative: text.StartsWith('x'));

        static float Frequency(string end)
        {
            var value = end is [>= 'A' and <= 'G', ..] ? Notes.Hertz(Notes.Parse(end)) : ParseNumber(end.TrimStart('x'));
            // Sweep.At divides by the start and raises the ratio to a power, so neither end may be
            // 0 or negative.
            return value > 0 ? value : throw new FormatException($"\"{end}\" is no frequency");
        }
    }

    /// <summary>
    /// Takes fractions, so 3/2 gives 1.5, and reads a decimal point whatever the machine's
    /// language.
    /// </summary>
    public static float ParseNumber(string text) => text.Split('/') is [var above, var below]
        ? ParseNumber(above) / ParseNumber(below)
        : float.TryParse(text, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is no number");
}
