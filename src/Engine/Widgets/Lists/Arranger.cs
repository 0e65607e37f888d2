namespace Engine;

/// <summary>
/// A widget that lines its children up; it is as large as they are together, so its pivot says where the block hangs.
/// </summary>
public abstract class Arranger : Widget
{
    Vector2 block;
    Axis? axis;

    /// <summary>The way it grows; unless told, the way of the scroll view it lies in, or downwards.</summary>
    public Axis Axis
    {
        get => axis ?? Node.Parent?.Get<Scroll>()?.Axis ?? Axis.Vertical;
        set => axis = value;
    }

    protected override Vector2 NaturalSize => block;

    /// <summary>Places the children that are active; the hidden ones take no place and stay where they were.</summary>
    public void Reposition()
    {
        Arrange();

        if (Node.Parent?.Get<Arranger>() is { } outer)
            outer.Reposition();
        else
            Node.Up<Scroll>()?.Refresh();
    }

    /// <summary>Places the children, after it has told their size with <see cref="OpenBlock"/>.</summary>
    protected internal abstract void Arrange();

    protected override void OnShow() => Arrange();

    /// <summary>Takes the size of all children together and answers with the upper left corner of that block.</summary>
    protected Vector2 OpenBlock(Vector2 size)
    {
        block = size;
        return (Pivots.TopLeft - Pivot) * size;
    }

    /// <summary>Puts the middle of a child's widget, or the child itself if it has none, at a point.</summary>
    protected static void Center(Node child, Vector2 at) =>
        child.Position = new Vector3(at - (child.Get<Widget>()?.Rect.Center ?? Vector2.Zero), child.Position.Z);
}
