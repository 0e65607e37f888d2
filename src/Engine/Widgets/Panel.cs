namespace Engine;

/// <summary>A layer of widgets, which can cut them off at its edges; a higher depth draws above and takes touches first.</summary>
public class Panel : Widget
{
    int? depth;

    /// <summary>
    /// The depth among all panels. Until it is set it is that of the panel above, and a panel at the depth of the one above is
    /// drawn in its place in the tree like any widget.
    /// </summary>
    public override int Depth
    {
        get => depth ?? Panel?.Depth ?? 0;
        set
        {
            depth = value;
            DrawOrder.Invalidate();
        }
    }

    /// <summary>Whether what lies outside <see cref="Rect"/> is neither drawn nor touched.</summary>
    public bool Clips { get; set; }

    /// <summary>Moves the clip against the children; a scroll view moves its node one way and this the other.</summary>
    public Vector2 ClipOffset
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            ClipMoved.Raise(this);
        }
    }

    /// <summary>Over how many units the children fade out towards the sides (x) and towards top and bottom (y).</summary>
    public Vector2 Softness { get; set; }

    public Signal<Panel> ClipMoved { get; } = new();

    public override Rect Rect => base.Rect.Moved(ClipOffset);

    /// <summary>Moves the depths of all panels at and below a node by the same amount, which keeps their order.</summary>
    public static void ShiftDepths(Node root, int by)
    {
        foreach (var (panel, depth) in root.All<Panel>().ConvertAll(panel => (panel, panel.Depth)))
            panel.Depth = depth + by;
    }

    /// <summary>Whether a point, in the units of the screen, lies inside this clip and every clip above.</summary>
    public bool Shows(Vector2 point) => (!Clips || Bounds.Contains(point)) && (Panel?.Shows(point) ?? true);
}
