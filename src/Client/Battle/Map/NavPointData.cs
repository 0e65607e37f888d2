using Brimzel.Design;

/// <summary>A place that bots roam to. They walk the depths in rising order, and so from the map's rim to its middle.</summary>
public sealed class NavPointData(DungeonComponent row)
{
    public int Id { get; set; } = row.Id;

    public int Index { get; set; } = row.Index;

    public int Depth { get; set; } = row.ReferenceIndex;

    /// <summary>A bot that finds it off the walkable ground corrects it, for all.</summary>
    public Vector3 Position { get; set; } = new(row.PositionX, 0, row.PositionZ);
}
