namespace Engine;

/// <summary>What a map's ground can be covered with, from the lowest to the highest.</summary>
enum PaintKind
{
    Soil,
    Water,

    /// <summary>No ground at all: a shaft's mouth.</summary>
    Hole,

    /// <summary>Rows of long stones, whose joints are staggered.</summary>
    Slabs,

    /// <summary>Great squares, coloured like a chessboard.</summary>
    Tiles,
    Hexes,
    Cobbles,

    /// <summary>Broken flags of every shape, three steps long.</summary>
    Flags,

    /// <summary>Bricks in zigzags.</summary>
    Herringbone,

    /// <summary>Long plates without any stagger.</summary>
    Plates,

    /// <summary>Slices of tree trunks, with ground between them.</summary>
    Rounds,

    /// <summary>Boards along x.</summary>
    Planks,

    /// <summary>Stones in circles round the middle of a disc.</summary>
    Rings,

    /// <summary>A broken band, flush with the ground.</summary>
    Inlay,
}

/// <summary>One layer of a map's ground: a kind, two colours, and all that lies within a distance of a line, as written.</summary>
sealed record GroundPaint(PaintKind Kind, Swatch First, Swatch Second)
{
    const float Everywhere = 1e6f;

    /// <summary>The middle of a disc, or one end of a strip.</summary>
    public Vector2 From { get; init; }

    public Vector2 To { get; init; }

    public float Radius { get; init; } = Everywhere;

    /// <summary>What grows on its stones.</summary>
    public Vector3 Moss { get; init; }

    /// <summary>What its banks are strewn with, if it is water.</summary>
    public Vector3 Gravel { get; init; }

    /// <summary>Half the width of an inlay's band.</summary>
    public float Band { get; init; }

    /// <summary>The radius of the circle that a ring road follows.</summary>
    public float Circle { get; init; }

    public bool IsPaving => Kind is > PaintKind.Hole and < PaintKind.Inlay;

    /// <param name="swaps">The kinds of paint that stand in for others on this map.</param>
    public static GroundPaint Read(WordLine line, ModelStyle style, IReadOnlyDictionary<string, string> swaps)
    {
        var kind = line.Choice<PaintKind>();
        if (swaps.TryGetValue(kind.ToString().ToLowerInvariant(), out var other) && !Enum.TryParse(other, ignoreCase: true, out kind))
            throw line.Unknown(other);

        var paint = new GroundPaint(kind, style.Colour(line), style.Colour(line))
        {
            Moss = style.Resolve("moss").Light,
            Gravel = style.Resolve("sandstone").Light,
        };
        if (line.Take("disc"))
        {
            var middle = line.Pair();
            return paint with { From = middle, To = middle, Radius = line.Number(), Band = line.NumberOr(0) };
        }

        if (paint.Kind is PaintKind.Rings or PaintKind.Inlay)
            throw line.Error("rings and inlays need a disc");

        if (line.Take("ring"))
        {
            var middle = line.Pair();
            return paint with { From = middle, To = middle, Circle = line.Number(), Radius = line.Number() / 2 };
        }

        return line.Take("strip") ? paint with { From = line.Pair(), To = line.Pair(), Radius = line.Number() / 2 } : paint;
    }

    /// <summary>A slow wave over the ground, from 0 to 1, that makes patches of everything.</summary>
    public static float Wave(Vector2 at) => .5f
        + .25f * MathF.Sin(.61f * at.X + 2 * MathF.Sin(.37f * at.Y))
        + .25f * MathF.Sin(.53f * at.Y + 2 * MathF.Sin(.43f * at.X));

    /// <summary>How many metres a point lies inside it; negative outside.</summary>
    public float Depth(Vector2 at)
    {
        var along = To - From;
        var share = From == To ? 0 : Maths.Clamp01(Vector2.Dot(at - From, along) / along.LengthSquared());
        return Radius - MathF.Abs(Vector2.Distance(at, From + along * share) - Circle);
    }

    public Vector3 Mix(float share) => Vector3.Lerp(First.Light, Second.Light, share);
}
