namespace Tolvan;

/// <summary>The square cells that a battle map is cut into, so that each player is only told of what is near.</summary>
public readonly record struct ZoneGrid(float SideLength, int CountX, int CountZ, float MinX, float MinZ)
{
    const int CellsInRow = 256;

    public static ZoneGrid BeforeAnyMap => new(SideLength: 20, CountX: 21, CountZ: 21, MinX: 0, MinZ: 0);

    /// <summary>A grid with the world's origin in its middle, as every map has it.</summary>
    public static ZoneGrid Centred(float sideLength, int countX, int countZ) =>
        new(sideLength, countX, countZ, countX * sideLength * -0.5f, countZ * sideLength * -0.5f);

    public static short MakeIndex(int cellX, int cellZ) => (short)(cellX + cellZ * CellsInRow);

    /// <summary>The zone of a point on the ground; outside the grid, the nearest zone at its edge.</summary>
    public short IndexAt(float x, float z) => MakeIndex(Cell(x - MinX, CountX), Cell(z - MinZ, CountZ));

    int Cell(float fromEdge, int count)
    {
        var cells = fromEdge / SideLength;
        return float.IsFinite(cells) ? Math.Max(0, Math.Min((int)cells, count - 1)) : 0;
    }
}
