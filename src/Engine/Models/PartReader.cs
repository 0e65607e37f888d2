/*
 * Turns one line of a model's text into a ModelPart in a single pass from left to right: an
 * optional range of tiers, the shape with its measures, then options and colours until the words
 * run out. ReadShape takes the measures at once but returns a function that builds the rings,
 * because options that stand later on the line still change fields which that function uses. Read
 * therefore calls it only after the last option. The fields hold the state of one line, so each
 * call of the static Read makes a new reader.
 */
namespace Engine;

/// <summary>Reads one part of a model: a shape, its measures, and options in any order.</summary>
sealed class PartReader
{
    const int MostSides = 64;

    /// <summary>
    /// Mirrors across the plane x = 0. The scale is negative, so a mesh copied through it has its
    /// triangles wound the other way round.
    /// </summary>
    public static readonly Matrix4x4 OtherSide = Matrix4x4.CreateScale(-1, 1, 1);

    readonly WordLine line;
    readonly List<string> colours = [];

    // What shapes the rings.
    Vector2 taper = Vector2.One;
    Vector2 lean;
    /// <summary>
    /// Null until the option is given, because the fallback depends on the shape: a prism's top
    /// takes its radius, while edge becomes .5 for a blade and the width for a hoop.
    /// </summary>
    float? top;
    float? edge;
    float bevel;
    float bend;
    float seed;
    /// <summary>
    /// Only ball and rock use this; loft, prism, hoop and sheet take their count right after the
    /// shape's name.
    /// </summary>
    int sides = 7;

    // What places and repeats them.
    Vector3 size = Vector3.One;
    Vector3 turn;
    Vector3 at;
    (int Count, Vector3 Step) row = (1, Vector3.Zero);
    (int Count, float Radius) circle = (1, 0);
    bool isMirrored;

    bool isSoft;
    float sway;

    PartReader(WordLine line) => this.line = line;

    public static ModelPart Read(WordLine line) => new PartReader(line).Read();

    ModelPart Read()
    {
        // These calls follow the order of the words on the line, and each takes its words for
        // good, so they can't be swapped.
        var (lowest, highest) = ReadTiers();
        var shape = ReadShape();
        while (line.HasMore)
            ReadOption(line.Word());

        if (colours.Count is not (1 or 2))
            throw line.Error("a part takes one colour, or a second one for its top");

        // All options are known by now, so the rings can be built. With a single colour, first and
        // last are the same entry and the top gets it too.
        return shape() with
        {
            Source = line,
            Copies = [.. Copies()],
            LowestTier = lowest,
            HighestTier = highest,
            Colour = colours[0],
            TopColour = colours[^1],
            IsSoft = isSoft,
            Sway = sway,
        };
    }

    (int Lowest, int Highest) ReadTiers()
    {
        // A first word that starts with a digit is a range of tiers; without one the part belongs
        // to all tiers.
        if (!char.IsDigit(line.Peek[0]))
            return (ModelStyle.LowestTier, ModelStyle.HighestTier);

        var word = line.Word();
        // "3" gives 3 to 3, "2-4" gives 2 to 4, and "3+" gives 3 to 5, the highest tier.
        var range = word.TrimEnd('+').Split('-', 2);
        var lowest = (int)line.ToNumber(range[0]);
        return (lowest, word.EndsWith('+') ? ModelStyle.HighestTier : range.Length > 1 ? (int)line.ToNumber(range[1]) : lowest);
    }

    /// <summary>Takes the shape's measures. The rings are made later, since options further on the line change them.</summary>
    Func<ModelPart> ReadShape()
    {
        var shape = line.Word();
        // The count stands before the other measures: "prism 6 .5 2" has 6 sides, radius .5 and
        // height 2. The least is 2, which keeps SheetRow from dividing by zero.
        var n = shape is "loft" or "prism" or "hoop" or "sheet" ? line.Whole(2, MostSides) : 0;
        switch (shape)
        {
            case "loft":
                var ellipses = ReadRings(3, values => PartShapes.Ellipse(n, values));
                return () => new ModelPart(ellipses(), Skin.Capped);
            case "blade":
                var thickness = line.Number();
                // The edge is looked up when the rings are built, not here. At .5 both inner
                // points of a side meet in the middle, so the cut is a diamond.
                var cuts = ReadRings(3, values => PartShapes.BladeCut(thickness, edge ?? .5f, values));
                return () => new ModelPart(cuts(), Skin.Capped);
            case "sheet":
                var rows = ReadRings(4, values => PartShapes.SheetRow(n, bend, values));
                return () => new ModelPart(rows(), Skin.Sheet);
            case "prism":
                var (radius, height) = (line.Number(), line.Number());
                return () => new ModelPart(PartShapes.Prism(n, radius, top ?? radius, height, bevel), Skin.Capped);
            case "box":
                var box = line.Triple();
                return () => new ModelPart(PartShapes.Box(box, taper, lean, bevel), Skin.Capped);
            case "ball":
                var ball = line.Size();
                return () => new ModelPart(PartShapes.Ball(sides, ball), Skin.Capped);
            case "rock":
                var rock = line.Size();
                return () => new ModelPart(PartShapes.Rock(sides, rock, seed), Skin.Faceted);
            case "hoop":
                var (middle, width) = (line.Number(), line.Number());
                // Without an edge the height equals the width, which makes the hoop's section a
                // square.
                return () => new ModelPart(PartShapes.Hoop(n, middle, width, edge ?? width), Skin.Looped);
            default:
                throw line.Unknown(shape);
        }
    }

    /// <summary>
    /// Takes words for as long as they contain a comma, so the first option or colour ends the
    /// list. The numbers are checked here, while the points are computed only when the returned
    /// function runs.
    /// </summary>
    Func<Ring[]> ReadRings(int leastValues, Func<float[], Vector3[]> points)
    {
        var rings = new List<(string? Bone, float[] Values)>();
        while (line.Peek.Contains(','))
        {
            var word = line.Word();
            var colon = word.IndexOf(':');
            // "arm:0,.1,.2" gives the bone "arm" and three values. Without a colon the index is
            // -1, so the slice starts at 0 and takes the whole word. Values beyond the least
            // number are kept as optional ones.
            var values = Array.ConvertAll(word[(colon + 1)..].Split(','), line.ToNumber);
            if (values.Length < leastValues)
                throw line.Error($"the ring '{word}' needs {leastValues} numbers");

            rings.Add((colon < 0 ? null : word[..colon], values));
        }

        if (rings.Count < 2)
            throw line.Error("a part needs at least two rings");

        return () => [.. rings.Select(ring => new Ring(points(ring.Values), ring.Bone))];
    }

    /// <summary>
    /// An option given twice keeps its last value, but colours add up and are counted at the end.
    /// </summary>
    void ReadOption(string word)
    {
        switch (word)
        {
            case "taper":
                var across = line.Number();
                // "taper .5" narrows both axes alike; a second number sets z apart from x.
                taper = new Vector2(across, line.NumberOr(across));
                break;
            case "lean":
                lean = line.Pair();
                break;
            case "top":
                top = line.Number();
                break;
            case "edge":
                edge = line.Number();
                break;
            case "bevel":
                bevel = line.Number();
                break;
            case "bend":
                bend = line.Number();
                break;
            case "seed":
                seed = line.Number();
                break;
            case "sides":
                sides = line.Whole(3, MostSides);
                break;
            case "size":
                size = line.Size();
                break;
            case "turn":
                turn = line.Triple();
                break;
            case "at":
                at = line.Triple();
                break;
            case "row":
                row = (line.Whole(1), line.Triple());
                break;
            case "ring":
                circle = (line.Whole(1), line.Number());
                break;
            case "mirror":
                isMirrored = true;
                break;
            case "soft":
                isSoft = true;
                break;
            case "sway":
                sway = line.Number();
                break;
            default:
                // Whatever is no option must be a colour. The word is kept rather than its swatch,
                // since trim, gem and the dyes depend on the ModelStyle.
                colours.Add(ModelStyle.IsColour(word) ? word : throw line.Unknown(word));
                break;
        }
    }

    /// <summary>
    /// Yields row × circle matrices, twice as many when mirrored: a row of 3 in a ring of 4 with
    /// mirror makes 24.
    /// </summary>
    IEnumerable<Matrix4x4> Copies()
    {
        var shaped = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Maths.FromAngles(turn));
        for (var i = 0; i < row.Count; i++)
        {
            // Size and turn come before the move, so they act about the part's own origin. The
            // rotation below comes after it and goes about the model's y axis, so it carries "at"
            // and the row's steps around as well.
            var placed = shaped * Matrix4x4.CreateTranslation(at + row.Step * i + Vector3.UnitZ * circle.Radius);
            for (var k = 0; k < circle.Count; k++)
            {
                // With 4 copies, radius 2 and nothing else set, they stand at z 2, x 2, z -2 and x
                // -2.
                var copy = placed * Matrix4x4.CreateRotationY(MathF.Tau * k / circle.Count);
                yield return copy;
                if (isMirrored)
                    yield return copy * OtherSide;
            }
        }
    }
}
