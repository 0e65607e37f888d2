/*
 * Turns each line of the flag source into an SVG file and an entry in flags.txt. A line is a code,
 * a space and layers divided by "|", painted in order so that later ones cover earlier ones. Draw
 * reads a layer as bands or as a shape; Outline and Bands build path data from Box and Polygon,
 * and Fill gives it a colour. Words that fit no form stop the pack with the line's number.
 */
using System.Globalization;
using System.Text;

namespace Content;

/// <summary>Draws the flags of <c>sprites/countries.flags</c> as the sprites "flag_xx"; that file explains its words.</summary>
sealed class Flags : IPackStep
{
    const string Source = "sprites/countries.flags";
    const float Width = 36;
    const float Height = 24;

    /// <summary>A five-pointed star's inner radius, as a share of its outer one.</summary>
    const float StarWaist = 0.4f;

    public void Pack(ContentFolder folder)
    {
        if (!File.Exists(folder.Source(Source)))
            return;

        var list = new StringBuilder();
        foreach (var (index, line) in File.ReadLines(folder.Source(Source)).Index())
        {
            if (line is "" or ['#', ..])
                continue;

            // Splits only at the first space: "xx rows ff0000 ffffff" gives "xx" and the whole
            // drawing. A line with a code alone is read as its own layer and refused.
            var words = line.Split(' ', 2, StringSplitOptions.TrimEntries);
            var layers = words[^1].Split('|').Select(layer => Draw(layer, $"{Source}({index + 1})"));
            var drawing = $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {Width} {Height}">{string.Concat(layers)}</svg>""";
            folder.WritePacked($"sprites/flag_{words[0]}.svg", Encoding.UTF8.GetBytes(drawing));
            list.AppendLine($"flag_{words[0]} {Width}x{Height} 0");
        }

        folder.WritePacked("sprites/flags.txt", Encoding.UTF8.GetBytes(list.ToString()));
    }

    /// <summary>
    /// Numbers are parsed before the shape is known, so a bad number is reported ahead of an
    /// unknown shape. A null from Outline falls through to the error.
    /// </summary>
    static string Draw(string layer, string place) => layer.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
    {
        ["rows", .. var colours] => Bands(colours, at => Box(0, at * Height, Width, (1 - at) * Height)),
        ["columns", .. var colours] => Bands(colours, at => Box(at * Width, 0, (1 - at) * Width, Height)),
        [var shape, var colour, .. var rest] when Outline(shape, [.. rest.Select(word => Number(word, place))]) is { } outline =>
            Fill(colour, outline),
        _ => throw new ContentException($"{place}: '{layer.Trim()}' is no layer of a flag"),
    };

    static float Number(string word, string place) => float.TryParse(word, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new ContentException($"{place}: '{word}' is no number");

    // Each band runs on to the far edge under the later ones, so that no seam shows between two.
    static string Bands(string[] colours, Func<float, string> from) =>
        string.Concat(colours.Select((colour, index) => Fill(colour, from(index / (float)colours.Length))));

    /// <summary>
    /// Gives null for an unknown shape or a wrong count of numbers. A disc is two half circles,
    /// because an arc that ends where it starts draws nothing: "disc 18 12 6" starts at 12,12, goes
    /// 12 right and comes 12 back. A free shape needs at least three points, in pairs.
    /// </summary>
    static string? Outline(string shape, float[] numbers) => (shape, numbers) switch
    {
        ("box", [var x, var y, var width, var height]) => Box(x, y, width, height),
        ("cross", [var x, var y, var arm]) => Box(x - (arm / 2), 0, arm, Height) + Box(0, y - (arm / 2), Width, arm),
        ("disc", [var x, var y, var r]) =>
            FormattableString.Invariant($"M{x - r} {y}a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0"),
        ("star", [var x, var y, var r]) => Polygon(Enumerable.Range(0, 10).SelectMany(corner => StarCorner(x, y, r, corner))),
        ("shape", { Length: >= 6 }) when numbers.Length % 2 == 0 => Polygon(numbers),
        _ => null,
    };

    static float[] StarCorner(float x, float y, float radius, int corner)
    {
        // Corners are 36 degrees apart, clockwise from the top, with tips at the even ones. y
        // grows downwards, hence the minus: for "star 18 12 6" corner 0 is 18,6 and corner 5, an
        // inner one, is 18,14.4.
        var (sin, cos) = float.SinCosPi(corner / 5f);
        var reach = corner % 2 == 0 ? radius : radius * StarWaist;
        return [x + (reach * sin), y - (reach * cos)];
    }

    static string Box(float x, float y, float width, float height) =>
        Polygon([x, y, x + width, y, x + width, y + height, x, y + height]);

    /// <summary>
    /// The pairs after the first are read as lines, and z closes the outline. The invariant culture
    /// keeps a decimal comma from splitting a number in two.
    /// </summary>
    static string Polygon(IEnumerable<float> points) =>
        $"M{string.Join(' ', points.Select(number => number.ToString("0.##", CultureInfo.InvariantCulture)))}z";

    /// <summary>
    /// The colour is written in the source without its "#".
    /// </summary>
    static string Fill(string colour, string outline) => $"""<path fill="#{colour}" d="{outline}"/>""";
}
