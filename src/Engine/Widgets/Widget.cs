namespace Engine;

/// <summary>A rectangle on the screen: the base of all that is drawn there or takes touches. A node carries at most one.</summary>
public partial class Widget : Component
{
    static readonly Rect Whole = new(0, 0, 1, 1);

    Vector2 pivot = Pivots.Center;
    int depth;

    /// <summary>The size in units; the node's place is that of the <see cref="Pivot"/>.</summary>
    public Vector2 Size
    {
        get => new(Width, Height);
        set => SetSize(value.X, value.Y);
    }

    public float Width
    {
        get => (FollowsContent.Width ? null : GivenWidth) ?? NaturalSize.X;
        set => SetSize(value, GivenHeight);
    }

    public float Height
    {
        get => (FollowsContent.Height ? null : GivenHeight) ?? NaturalSize.Y;
        set => SetSize(GivenWidth, value);
    }

    /// <summary>The width that layout or code asked for; without one the widget is as wide as what it shows.</summary>
    public float? GivenWidth { get; private set; }

    public float? GivenHeight { get; private set; }

    /// <summary>
    /// The point that stands at the node's place, from (0, 0) at the lower left to (1, 1). The picture stays put.
    /// </summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            var shift = new Vector3((value - pivot) * Size, 0);
            Node.Position += Vector3.Transform(shift * Node.Scale, Node.Rotation);
            SetPivot(value);
        }
    }

    public Color Color { get; set; } = Color.White;

    /// <summary>The alpha of <see cref="Color"/>; unlike the tint, it also holds for everything below.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color with { A = Math.Clamp(value, 0, 1) };
    }

    /// <summary>Lifts the widget and all below it over the others of its panel; at equal depth, later nodes draw above.</summary>
    public virtual int Depth
    {
        get => depth;
        set
        {
            depth = value;
            DrawOrder.Invalidate();
        }
    }

    /// <summary>The part that is drawn, in fractions of the size: how a bar shortens its front.</summary>
    public Rect Region { get; set; } = Whole;

    /// <summary>The rectangle in the space of the widget's own node.</summary>
    public virtual Rect Rect => AroundPivot(Size);

    /// <summary><see cref="Rect"/> cut to <see cref="Region"/>.</summary>
    public Rect DrawnRect
    {
        get
        {
            var rect = Rect;
            return Rect.Between(rect.PointAt(Region.Min), rect.PointAt(Region.Max));
        }
    }

    /// <summary>The upright box around the widget, in the units of the screen.</summary>
    public Rect Bounds => Ui.Carry(Rect, Node, null);

    /// <summary>The own alpha times that of every widget above.</summary>
    public float FinalAlpha => Alpha * (Above?.FinalAlpha ?? 1);

    /// <summary>Shown, not transparent, and with its centre inside every clip above.</summary>
    public bool InView => Node.Shown && Enabled && FinalAlpha > Ui.Invisible && (Panel?.Shows(Bounds.Center) ?? true);

    /// <summary>The nearest panel above.</summary>
    public Panel? Panel => Node.Parent?.Up<Panel>();

    /// <summary>A plain widget that its layout gave no size: it spans its parent, but only to hold others.</summary>
    internal bool IsMereGroup { get; set; }

    /// <summary>The size on each axis for which none was given.</summary>
    protected virtual Vector2 NaturalSize => Vector2.Zero;

    /// <summary>The axes on which the natural size holds even over a given one.</summary>
    protected virtual (bool Width, bool Height) FollowsContent => default;

    bool TakesRoom => Enabled && (Touchable || !IsMereGroup) && Size != Vector2.Zero;

    Widget? Above => Node.Parent?.Up<Widget>();

    /// <summary>
    /// The box around the widgets at and below a node, in the space of another (null: the screen's), if there are any.
    /// </summary>
    public static Rect? BoundsOf(Node root, Node? space, bool hidden = false)
    {
        if (!hidden && !root.Active)
            return null;

        var widget = root.Get<Widget>();
        Rect? own = widget is { TakesRoom: true } ? Ui.Carry(widget.Rect, root, space) : null;
        return widget is Panel { Clips: true } ? own : Join(own, BoundsBelow(root, space, hidden));
    }

    /// <summary>As <see cref="BoundsOf"/>, without the node's own widget.</summary>
    public static Rect? BoundsBelow(Node root, Node? space, bool hidden = false)
    {
        Rect? all = null;
        for (var i = 0; i < root.Children.Count; i++)
            all = Join(all, BoundsOf(root.Children[i], space, hidden));

        return all;
    }

    /// <summary>Sets both sides; null leaves a side to what the widget shows.</summary>
    public void SetSize(float? width, float? height)
    {
        GivenWidth = width < 0 ? 0 : width;
        GivenHeight = height < 0 ? 0 : height;
        Resized();
    }

    /// <summary>Changes the pivot and leaves the node where it is, so that the picture moves.</summary>
    public void SetPivot(Vector2 value)
    {
        pivot = value;
        Resized();
    }

    /// <summary>A point given in fractions of the size (see <see cref="Pivots"/>), in the units of the screen.</summary>
    public Vector2 Corner(Vector2 at) => Ui.Carry(Rect.PointAt(at), Node, null);

    /// <summary>Draws the widget, in its turn from back to front.</summary>
    internal virtual void Paint(Painter painter) { }

    Rect AroundPivot(Vector2 size) => Rect.Between(-pivot * size, (Vector2.One - pivot) * size);

    static Rect? Join(Rect? one, Rect? other) => one is { } a && other is { } b ? a.Union(b) : one ?? other;
}
