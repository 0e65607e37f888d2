namespace Engine;

/// <summary>A stretch of ground around its node, a turned box or a disc, and the area bits that it carries.</summary>
public sealed class GroundArea : Component
{
    /// <summary>Its bits, up to 128; 0 makes a hole.</summary>
    public int Areas { get; set; } = 1;

    /// <summary>Width along x and depth along z, unless it has a radius.</summary>
    public Vector2 Size { get; set; }

    public float Radius { get; set; }

    /// <summary>Where areas overlap, the higher order wins, and then the later one.</summary>
    public int Order { get; set; }

    internal Footprint Footprint => Radius > 0
        ? Footprint.Circle(Node.WorldPosition, Radius, 0)
        : Footprint.Box(Vector3.Zero, Size.OnGround() / 2, Node.WorldMatrix);

    protected override void OnShow() => Ground.Add(this);

    protected override void OnHide() => Ground.Remove(this);
}
