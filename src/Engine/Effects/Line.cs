namespace Engine;

/// <summary>A line through points that the game sets: a beam, or the way to a goal.</summary>
public sealed class Line : Ribbon
{
    /// <summary>In the world, whatever the node does; two at first.</summary>
    public List<Vector3> Points { get; } = [Vector3.Zero, Vector3.Zero];

    private protected override int PointCount => Points.Count;

    private protected override (Vector3 Place, float Strength) PointAt(int index) => (Points[index], 1);
}
