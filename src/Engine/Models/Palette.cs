using System.Globalization;

namespace Engine;

/// <summary>A colour of the palette, as on the screen, with how much it mirrors the sky and shines by itself.</summary>
public readonly record struct Swatch(Vector3 Shown, float Metal = 0, float Glow = 0)
{
    /// <summary>The colour as an amount of light, in which colours are mixed and lit.</summary>
    public Vector3 Light => Shown * Shown;

    public Color Color => new(Shown.X, Shown.Y, Shown.Z);

    public static Swatch OfLight(Vector3 light) => new(Vector3.SquareRoot(light));
}

/// <summary>The named colours from which all models, maps and effects are painted.</summary>
public static class Palette
{
    const string Path = "models/palette";

    static Dictionary<string, Swatch>? swatches;

    static Palette() => Game.OnReset(() => swatches = null);

    /// <summary>A colour by its name, or written out as rrggbb.</summary>
    public static bool TryFind(string name, out Swatch swatch) =>
        (swatches ??= Parse(Assets.Text(Path) ?? "")).TryGetValue(name, out swatch) || TryHex(name, out swatch);

    public static Swatch Find(string name) =>
        TryFind(name, out var swatch) ? swatch : throw new ArgumentException($"'{name}' is no colour of {Path}");

    /// <summary>Takes the next word of a line as a colour.</summary>
    public static Swatch Colour(this WordLine line)
    {
        var name = line.Word();
        return TryFind(name, out var swatch) ? swatch : throw line.Error($"'{name}' is no colour of {Path}");
    }

    static Dictionary<string, Swatch> Parse(string text)
    {
        var read = new Dictionary<string, Swatch>();
        foreach (var line in WordLine.Split(text, Path))
        {
            var name = line.Word();
            if (!TryHex(line.Word(), out var swatch))
                throw line.Error($"'{name}' needs a colour written as rrggbb");

            read[name] = swatch with
            {
                Metal = line.Take("metal") ? line.Number() : 0,
                Glow = line.Take("glow") ? line.Number() : 0,
            };
            line.End();
        }

        return read;
    }

    static bool TryHex(string word, out Swatch swatch)
    {
        var isHex = int.TryParse(word, NumberStyles.AllowHexSpecifier, null, out var rgb) && word.Length == 6;
        swatch = new Swatch(new Vector3(rgb >> 16, rgb >> 8 & 0xFF, rgb & 0xFF) / 255);
        return isHex;
    }
}
