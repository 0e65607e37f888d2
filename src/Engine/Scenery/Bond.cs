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
    const float CobbleLength = .95f;
    const float CobbleDepth = .8f;
    const float PlankLength = 3.4f;
    const float PlankDepth = .6f;

    static readonly float HexWidth = MathF.Sqrt(3) * HexRadius;

    public static readonly Bond[] All =
    [
        new(PaintKind.Slabs, new(SlabLength, 1), (i, j) => Box(SlabJoint(i, j), SlabJoint(i + 1, j), j, 1), Chance),
        new(PaintKind.Tiles, new(TileSide), (i, j) => Box(i * TileSide, (i + 1) * TileSide, j, TileSide), Chequered),
        new(PaintKind.Hexes, new(HexWidth, 1.5f * HexRadius), Hexagon, Chance),
        new(PaintKind.Cobbles, new(CobbleLength, CobbleDepth), Cobble, Chance),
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
    static Vector2[] Cobble(int i, int j)
    {
        var left = 2 * i + (j & 1);
        return [Worn(left, j), Worn(left, j + 1), Worn(left + 1, j + 1), Worn(left + 2, j + 1), Worn(left + 2, j), Worn(left + 1, j)];

        static Vector2 Worn(int half, int row) => new(
            CobbleLength * (half / 2f + .3f * (ArtSpace.Chance(half, row) - .5f)),
            CobbleDepth * (row + .35f * (ArtSpace.Chance(row, half + 5) - .5f)));
    }
}
