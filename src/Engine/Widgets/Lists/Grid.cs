namespace Engine;

/// <summary>Lines its children up in cells of one size, from the upper left.</summary>
public sealed class Grid : Arranger
{
    /// <summary>By so much of a cell a line may be wider than the view: that is the gap behind its last child.</summary>
    const float Overhang = 0.2f;

    int across = 1;

    /// <summary>The distance from one child to the next.</summary>
    public Vector2 Cell { get; set; } = new(100, 100);

    /// <summary>
    /// Cells side by side in a grid that grows downwards; setting it makes it such a grid. A scroll view that is too narrow for
    /// them shows fewer.
    /// </summary>
    public int Columns
    {
        get => Axis == Axis.Vertical ? across : 0;
        set => (Axis, across) = (Axis.Vertical, Math.Max(1, value));
    }

    /// <summary>Cells above each other in a grid that grows to the right; setting it makes it such a grid.</summary>
    public int Rows
    {
        get => Axis == Axis.Horizontal ? across : 0;
        set => (Axis, across) = (Axis.Horizontal, Math.Max(1, value));
    }

    internal override Rect ChildFrame => Rect.Around(Vector2.Zero, Cell);

    protected internal override void Arrange()
    {
        var children = Node.Children;
        var count = 0;
        for (var i = 0; i < children.Count; i++)
            count += children[i].Active ? 1 : 0;

        // In a scroll view a line that is not full keeps its width, so that cells do not jump sideways as more arrive.
        var view = Node.Parent?.Get<Scroll>();
        var across = view is null ? this.across : Math.Min(this.across, MostAcross(view));
        var width = view is null ? Math.Min(across, count) : across;
        var corner = OpenBlock(Turned(width, (count + across - 1) / across) * Cell);

        for (int i = 0, place = 0; i < children.Count; i++)
        {
            if (!children[i].Active)
                continue;

            var middle = (Turned(place % across, place / across) + Pivots.Center) * Cell;
            Center(children[i], corner + new Vector2(middle.X, -middle.Y));
            place++;
        }
    }

    /// <summary>A scroll view that has become wider or narrower may have room for other lines.</summary>
    protected override void OnShow()
    {
        base.OnShow();
        if (Node.Parent?.Get<Scroll>() is not null)
            Listen(Ui.Resized, _ => Reposition());
    }

    int MostAcross(Scroll view)
    {
        if (view.Axis != Axis)
            return across;

        var (room, cell) = Axis == Axis.Vertical ? (view.Rect.Width, Cell.X) : (view.Rect.Height, Cell.Y);
        return Math.Max(1, (int)((room / cell) + Overhang));
    }

    Vector2 Turned(int sideways, int along) => Axis == Axis.Vertical ? new(sideways, along) : new(along, sideways);
}
