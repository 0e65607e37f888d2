namespace Engine;

// A widget stands in the frame of its parent. When that frame changes, the widget is moved and stretched by the difference
// only, so that whatever code or a tween did to it meanwhile is kept.
public partial class Widget
{
    Rect? lastFrame;

    /// <summary>The point of the parent that the widget keeps its distance to, from (0, 0) at the lower left to (1, 1).</summary>
    public Vector2 Edge { get; set; } = Pivots.Center;

    /// <summary>The share of the parent's growth that the widget takes on each axis: 1 stretches, 0 keeps the size.</summary>
    public Vector2 Stretch { get; set; }

    /// <summary>Ties to other widgets, which <see cref="UpdateAnchors"/> applies.</summary>
    public Anchors Anchors { get; set; }

    /// <summary>The rectangle in which the children are placed, in the space of this node.</summary>
    internal virtual Rect ChildFrame => AroundPivot(Size);

    /// <summary>Moves every anchored edge to where its target is now.</summary>
    public void UpdateAnchors()
    {
        var parent = Node.Parent;
        var now = Ui.Carry(Rect, Node, parent);
        var min = new Vector2(Anchors.Left?.In(parent).X ?? now.Min.X, Anchors.Bottom?.In(parent).Y ?? now.Min.Y);
        var max = new Vector2(Anchors.Right?.In(parent).X ?? now.Max.X, Anchors.Top?.In(parent).Y ?? now.Max.Y);

        Size = max - min;
        Node.Position = new Vector3(min + (pivot * Size), Node.Position.Z);
    }

    /// <summary>Hangs it under another node, to whose frame it keeps the distances that it had to the old one.</summary>
    public void MoveInto(Node parent)
    {
        var from = FrameIn(Node.Parent);
        Node.Attach(parent);
        Follow(from, FrameIn(parent));
    }

    /// <summary>The frame that a node offers its children. A plain node hands on the size of its own, around its origin.</summary>
    internal static Rect FrameIn(Node? parent) =>
        parent is null ? Ui.Rect : parent.Get<Widget>()?.ChildFrame ?? Rect.Around(Vector2.Zero, FrameIn(parent.Parent).Size);

    /// <summary>Lets a node follow its parent's frame from one rectangle to another.</summary>
    internal static void Follow(Node node, Rect from, Rect to)
    {
        if (node.Get<Widget>() is { } widget)
        {
            widget.Follow(from, to);
            return;
        }

        if (to.Center != from.Center)
            node.Position += new Vector3(to.Center - from.Center, 0);

        if (to.Size != from.Size)
            FollowBelow(node, Rect.Around(Vector2.Zero, from.Size), Rect.Around(Vector2.Zero, to.Size));
    }

    /// <summary>Takes the present frame as the one that the children were placed in.</summary>
    internal void SettleFrame() => lastFrame = ChildFrame;

    /// <summary>To be called when <see cref="NaturalSize"/> has changed: the children follow.</summary>
    protected void Resized()
    {
        // A widget may be set up before it is added to its node.
        if (Node is null)
            return;

        // PERF: asking a label for its frame lays its text out, and most labels have no children.
        var before = lastFrame;
        lastFrame = Node.Children.Count > 0 ? ChildFrame : null;

        if (before is { } from && lastFrame is { } to && from != to)
            FollowBelow(Node, from, to);
    }

    static void FollowBelow(Node node, Rect from, Rect to)
    {
        for (var i = 0; i < node.Children.Count; i++)
            Follow(node.Children[i], from, to);
    }

    void Follow(Rect from, Rect to)
    {
        Node.Position += new Vector3(to.PointAt(Edge) - from.PointAt(Edge), 0);

        var growth = (to.Size - from.Size) * Stretch;
        if (growth == Vector2.Zero)
            return;

        // A widget that its layout left empty has noted no frame for the children that it was given later.
        if (lastFrame is null && Node.Children.Count > 0)
            SettleFrame();

        SetSize(GivenWidth + growth.X, GivenHeight + growth.Y);
    }
}
