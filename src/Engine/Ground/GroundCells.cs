namespace Engine;

/// <summary>The ground as small squares, each with the area bits at its middle. The outermost ones are always empty.</summary>
sealed class GroundCells
{
    public const float Size = 0.5f;

    // Walls are widened by about a character's radius, so that a point on the ground is a place to stand.
    const float Clearance = 0.55f;

    // How far inside its square a found point is put, so that rounding cannot move it out.
    const float Inset = 0.01f;

    readonly Vector2 origin;
    readonly byte[] bits;

    public GroundCells(IReadOnlyList<(Footprint Shape, int Bits)> areas, IReadOnlyList<Footprint> walls)
    {
        var min = areas.Aggregate(Vector2.Zero, (least, area) => Vector2.Min(least, area.Shape.Min));
        var max = areas.Aggregate(Vector2.Zero, (most, area) => Vector2.Max(most, area.Shape.Max));
        origin = (Vector2.Truncate(min / Size) - new Vector2(2)) * Size;
        Columns = (int)((max.X - origin.X) / Size) + 3;
        Rows = (int)((max.Y - origin.Y) / Size) + 3;
        bits = new byte[Columns * Rows];

        foreach (var (shape, areaBits) in areas)
            Paint(shape, 0, areaBits);

        foreach (var wall in walls)
            Paint(wall, Clearance, 0);
    }

    public GroundCells(GroundCells original) =>
        (origin, Columns, Rows, bits) = (original.origin, original.Columns, original.Rows, [.. original.bits]);

    public int Columns { get; }

    public int Rows { get; }

    /// <summary>Becomes its original again, less what the obstacles cover.</summary>
    public void Obstruct(GroundCells original, List<Collider> obstacles)
    {
        original.bits.CopyTo(bits);
        foreach (var obstacle in obstacles)
            Paint(obstacle.Footprint, Clearance, 0);
    }

    public bool Holds(int cell, int areas) => (bits[cell] & areas) != 0;

    public bool Holds(Vector2 point, int areas) => Holds(CellAt(point), areas);

    public int CellAt(Vector2 point)
    {
        var (column, row) = Locate(point);
        return (row * Columns) + column;
    }

    public Vector2 MiddleOf(int cell) => MiddleOf(cell % Columns, cell / Columns);

    /// <summary>Searches in growing squares until none can hold anything nearer.</summary>
    public bool Nearest(Vector2 point, float within, int areas, out Vector2 nearest)
    {
        var (column, row) = Locate(point);
        var reach = new Vector2((Size / 2) - Inset);
        var (best, found) = (within, false);
        nearest = point;
        if (Holds(point, areas))
            return true;

        for (var ring = 1; (ring - 1) * Size <= best && ring < Math.Max(Columns, Rows); ring++)
        {
            for (var y = Math.Max(row - ring, 0); y <= Math.Min(row + ring, Rows - 1); y++)
            {
                var stride = Math.Abs(y - row) == ring ? 1 : 2 * ring;
                for (var x = column - ring; x <= column + ring; x += stride)
                {
                    if (x < 0 || x >= Columns || !Holds((y * Columns) + x, areas))
                        continue;

                    var candidate = Vector2.Clamp(point, MiddleOf(x, y) - reach, MiddleOf(x, y) + reach);
                    if (Vector2.Distance(point, candidate) <= best)
                        (best, nearest, found) = (Vector2.Distance(point, candidate), candidate, true);
                }
            }
        }

        return found;
    }

    /// <summary>The share of a straight line, 0 to 1, that can be walked before those areas end.</summary>
    public float FreeShare(Vector2 from, Vector2 to, int areas)
    {
        var cell = CellAt(from);
        if (!Holds(cell, areas))
            return 0;

        // The shares at which the line crosses into the next column and the next row.
        var way = to - from;
        var border = MiddleOf(cell) + Vector2.CopySign(new Vector2(Size / 2), way);
        var nextColumn = way.X == 0 ? float.MaxValue : (border.X - from.X) / way.X;
        var nextRow = way.Y == 0 ? float.MaxValue : (border.Y - from.Y) / way.Y;
        while (MathF.Min(nextColumn, nextRow) is < 1 and var share)
        {
            if (nextColumn < nextRow)
                (cell, nextColumn) = (cell + MathF.Sign(way.X), nextColumn + (Size / MathF.Abs(way.X)));
            else
                (cell, nextRow) = (cell + (MathF.Sign(way.Y) * Columns), nextRow + (Size / MathF.Abs(way.Y)));

            if (!Holds(cell, areas))
                return MathF.Max(0, share - (Inset / way.Length()));
        }

        return 1;
    }

    (int Column, int Row) Locate(Vector2 point)
    {
        var place = (point - origin) / Size;
        return (Math.Clamp((int)place.X, 0, Columns - 1), Math.Clamp((int)place.Y, 0, Rows - 1));
    }

    Vector2 MiddleOf(int column, int row) => origin + (new Vector2(column + 0.5f, row + 0.5f) * Size);

    void Paint(in Footprint shape, float margin, int value)
    {
        var first = Locate(shape.Min - new Vector2(margin));
        var last = Locate(shape.Max + new Vector2(margin));
        for (var row = first.Row; row <= last.Row; row++)
        {
            for (var column = first.Column; column <= last.Column; column++)
            {
                if (shape.Distance(MiddleOf(column, row), out _) <= margin)
                    bits[(row * Columns) + column] = (byte)value;
            }
        }
    }
}
