namespace Engine;

/// <summary>A pattern in which paving stones are laid, without end over the ground.</summary>
/// <param name="Step">From one stone to the next, along x and from row to row.</param>
/// <param name="Lay">The corners of a stone by its column and row, going round the way yaws grow.</param>
/// <param name="Share">How much a stone has of its paint's second colour.</param>
sealed record Bond(PaintKind Kind, Vector2 Step, Func<int, int, Vector2[]> Lay, Func<int, int, float> Share)
{
    const float SlabLength = 1.5f;
    const float TileSide = 2;
    const float HexRadius = .95f;
    const float BrickLength = 1.4f;
    const float RoundStep = 1.25f;
    const float PlankLength = 3.4f;
    const float PlankDepth = .6f;

    static readonly Vector2 Cobbles = new(.95f, .8f);
    static readonly Vector2 Flags = new(2.5f, 2.1f);
    static readonly Vector2 Plates = new(2.6f, 1.3f);
    static readonly float HexWidth = MathF.Sqrt(3) * HexRadius;

    public static readonly Bond[] All =
    [
        new(PaintKind.Slabs, new(SlabLength, 1), (i, j) => Box(SlabJoint(i, j), SlabJoint(i + 1, j), j, 1), Chance),
        new(PaintKind.Tiles, new(TileSide), (i, j) => Box(i * TileSide, (i + 1) * TileSide, j, TileSide), Chequered),
        new(PaintKind.Hexes, new(HexWidth, 1.5f * HexRadius), Hexagon, Chance),
        new(PaintKind.Cobbles, Cobbles, (i, j) => Broken(i, j, Cobbles), Chance),
        new(PaintKind.Flags, Flags, (i, j) => Broken(i, j, Flags), Chance),
        new(PaintKind.Herringbone, new(BrickLength / 2), Brick, Chance),
        new(PaintKind.Plates, Plates, (i, j) => Box(i * Plates.X, (i + 1) * Plates.X, j, Plates.Y), Chance),
        new(PaintKind.Rounds, new(RoundStep, RoundStep * .87f), Round, Chance),
        new(PaintKind.Planks, new(PlankLength, PlankDepth), (i, j) => Box(PlankEnd(i, j), PlankEnd(i + 1, j), j, PlankDepth), Chance),
    ];

    static float Chance(int i, int j) => ArtSpace.Chance(i + 7, j);

    static float Chequered(int i, int j) => .75f * (i + j & 1) + .25f * Chance(i, j);

    static Vector2[] Box(float left, float right, int row, float depth) =>
        [new(left, row * depth), new(left, (row + 1) * depth), new(right, (row + 1) * depth), new(right, row * depth)];

    static float SlabJoint(int i, int j) => SlabLength * (i + (j & 1) / 2f + .4f * (ArtSpace.Chance(i, j) - .5f));

    static float PlankEnd(int i, int j) => PlankLength * (i + (j & 3) * .37f % 1 + .1f * ArtSpace.Chance(i, j));

    static Vector2[] Hexagon(int i, int j)
    {
        var middle = new Vector2(HexWidth * (i + (j & 1) / 2f), 1.5f * HexRadius * j);
        return [.. Enumerable.Range(0, 6).Select(k => middle + Maths.Heading(60 * k).XZ() * HexRadius)];
    }

    /// <summary>Six corners, each shared with two neighbours and moved by chance.</summary>
    static Vector2[] Broken(int i, int j, Vector2 step)
    {
        var left = 2 * i + (j & 1);
        return [Worn(left, j), Worn(left, j + 1), Worn(left + 1, j + 1), Worn(left + 2, j + 1), Worn(left + 2, j), Worn(left + 1, j)];

        Vector2 Worn(int half, int row) => step * new Vector2(
            half / 2f + .26f * (ArtSpace.Chance(half, row) - .5f), row + .3f * (ArtSpace.Chance(row, half + 5) - .5f));
    }

    /// <summary>A brick covers two squares; of four squares in a row two begin one, and the others belong to neighbours.</summary>
    static Vector2[] Brick(int i, int j)
    {
        const float Side = BrickLength / 2;
        var (from, size) = (i - j & 3) switch
        {
            0 => (new Vector2(i, j), new Vector2(2, 1)),
            2 => (new Vector2(i, j - 1), new Vector2(1, 2)),
            _ => default,
        };
        var (low, high) = (from * Side, (from + size) * Side);
        return size == default ? [] : [low, new(low.X, high.Y), high, new(high.X, low.Y)];
    }

    static Vector2[] Round(int i, int j)
    {
        var middle = new Vector2(RoundStep * (i + (j & 1) / 2f), RoundStep * .87f * j);
        var radius = RoundStep * (.36f + .14f * ArtSpace.Chance(i, j + 3));
        return [.. Enumerable.Range(0, 8).Select(k => middle + Maths.Heading(45 * k).XZ() * radius)];
    }
}
