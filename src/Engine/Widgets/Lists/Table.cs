namespace Engine;

/// <summary>Lines its children up one after the other, each with the room that its own widgets take.</summary>
public sealed class Table : Arranger
{
    /// <summary>Room between two children.</summary>
    public float Gap { get; set; }

    /// <summary>Where narrower children stand across the table, as a pivot; unless told, by the table's own pivot.</summary>
    public Vector2? Align { get; set; }

    /// <summary>Its children stretch to the size it was given, or else to that of its parent.</summary>
    internal override Rect ChildFrame
    {
        get
        {
            var outer = FrameIn(Node.Parent).Size;
            return Rect.Around(Vector2.Zero, new Vector2(GivenWidth ?? outer.X, GivenHeight ?? outer.Y));
        }
    }

    protected internal override void Arrange()
    {
        var along = Axis == Axis.Vertical ? Vector2.UnitY : Vector2.UnitX;
        var across = Vector2.One - along;
        var children = Node.Children;

        var size = -Gap * along;
        for (var i = 0; i < children.Count; i++)
        {
            if (BoundsOf(children[i], Node) is { } box)
                size = Vector2.Max(size * across, box.Size * across) + ((size + box.Size + new Vector2(Gap)) * along);
        }

        size = Vector2.Max(size, Vector2.Zero);
        var down = new Vector2(1, -1);
        var corner = OpenBlock(size);
        var inset = ((Align ?? Pivot) - Pivots.TopLeft) * across;

        for (var i = 0; i < children.Count; i++)
        {
            if (BoundsOf(children[i], Node) is not { } box)
                continue;

            children[i].Position += new Vector3(corner + (inset * (size - box.Size)) - box.PointAt(Pivots.TopLeft), 0);
            corner += (box.Size + new Vector2(Gap)) * along * down;
        }
    }
}
