using System.Globalization;

namespace Engine;

/// <summary>A value over time that runs smoothly through its keys, never overshoots them, and holds its ends.</summary>
public sealed class Curve : IAsset<Curve>
{
    readonly Vector2[] keys;

    /// <param name="keys">Time and value of each key, in order of time.</param>
    public Curve(params Vector2[] keys)
    {
        if (keys.Length == 0 || keys.Zip(keys.Skip(1)).Any(pair => pair.Second.X <= pair.First.X))
            throw new FormatException("A curve needs keys whose times rise.");

        this.keys = keys;
    }

    public static Curve Linear { get; } = new(Vector2.Zero, Vector2.One);

    public static IReadOnlyList<string> Extensions { get; } = [".curve"];

    public static string Folder => "curves/";

    /// <summary>Reads keys written as time:value, parted by commas or white space: "0:0,0.3:1,1:0".</summary>
    public static Curve Parse(string text) => new([.. text
        .Split([',', ' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries)
        .Select(key => key.Split(':') is [var time, var value]
            ? new Vector2(float.Parse(time, CultureInfo.InvariantCulture), float.Parse(value, CultureInfo.InvariantCulture))
            : throw new FormatException($"\"{key}\" is not time:value."))]);

    public static Curve Read(AssetFile file)
    {
        try
        {
            return Parse(string.Join(' ', file.ReadText().Split('\n').Select(line => line.Split('#')[0])));
        }
        catch (FormatException failure)
        {
            throw file.Error(1, failure.Message);
        }
    }

    public float At(float time)
    {
        if (time <= keys[0].X)
            return keys[0].Y;

        var next = 1;
        while (next < keys.Length && keys[next].X < time)
            next++;

        if (next == keys.Length)
            return keys[^1].Y;

        var (from, to) = (keys[next - 1], keys[next]);
        var span = to.X - from.X;
        var t = (time - from.X) / span;
        var bend = t * (1 - t) * span * (((1 - t) * SlopeAt(next - 1)) - (t * SlopeAt(next)));
        return float.Lerp(from.Y, to.Y, t * t * (3 - (2 * t))) + bend;
    }

    // The harmonic mean of the neighbouring slopes, flat at peaks, keeps the curve between its keys.
    float SlopeAt(int key)
    {
        var before = SlopeAfter(Math.Max(key - 1, 0));
        var after = SlopeAfter(Math.Min(key, keys.Length - 2));
        return before * after > 0 ? 2 * before * after / (before + after) : 0;
    }

    float SlopeAfter(int key) => (keys[key + 1].Y - keys[key].Y) / (keys[key + 1].X - keys[key].X);
}
