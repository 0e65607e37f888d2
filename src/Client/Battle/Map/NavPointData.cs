using Brimzel.Design;

/// <summary>A place that bots roam to. They walk the depths in rising order, and so from the map's rim to its middle.</summary>
public sealed class NavPointData(int depth, Vector3 position)
{
    public NavPointData(DungeonComponent row) : this(row.ReferenceIndex, new Vector3(row.PositionX, 0, row.PositionZ)) =>
        (Id, Index) = (row.Id, row.Index);

    public int Id { get; }

    /// <summary>0 for a place that a bot has made up.</summary>
    public int Index { get; }

    public int Depth => depth;

    /// <summary>A bot that finds it off the walkable ground corrects it, for all.</summary>
    public Vector3 Position { get; set; } = position;
}
