namespace Engine;

/// <summary>A row of a <see cref="Wrap"/> that now stands for another entry.</summary>
/// <param name="Slot">The row's place among the children.</param>
/// <param name="Index">The entry's number, counted along the axis: 0, -1, -2 and so on downwards, 0, 1, 2 to the right.</param>
public readonly record struct WrappedRow(Node Row, int Slot, int Index);

/// <summary>
/// A list of any length in a scroll view, made of just enough rows to fill it: a row that leaves comes back at the other end.
/// </summary>
public sealed class Wrap : Arranger
{
    const int Nothing = -1;

    /// <summary>The entry that each row shows.</summary>
    readonly List<int> entries = [];
    Action<Node, int>? draw;

    public Vector2 Cell { get; set; } = new(100, 100);

    /// <summary>The number of entries; setting it draws every row anew.</summary>
    public int Count
    {
        get;
        set
        {
            field = Math.Max(0, value);
            entries.Clear();
            Reposition();
        }
    }

    public Signal<WrappedRow> RowShown { get; } = new();

    internal override Rect ChildFrame => Rect.Around(Vector2.Zero, Cell);

    /// <summary>
    /// Shows a list: each entry is drawn whenever it comes into view. The first child is the template of the rows.
    /// </summary>
    public void Bind<TRow, TData>(IReadOnlyList<TData> data, Action<TRow, TData> draw) where TRow : class
    {
        this.draw = (row, entry) => draw(Lists.CellOf<TRow>(row), data[entry]);
        Count = data.Count;
    }

    /// <summary>Where an entry stands within this node, whether it is in view or not.</summary>
    public Rect PlaceOf(int entry) => Rect.Around(MiddleOf(entry, (Pivots.TopLeft - Pivot) * NaturalSize), Cell);

    /// <summary>The entry that a child shows now.</summary>
    public int EntryOf(int slot) => entries[slot];

    protected internal override void Arrange()
    {
        var vertical = Axis == Axis.Vertical;
        var corner = OpenBlock(Cell * (vertical ? new Vector2(1, Count) : new Vector2(Count, 1)));
        if (Node.Children.Count == 0 || Panel is not { } panel)
            return;

        var view = Ui.Carry(panel.Rect, panel.Node, Node);
        var (passed, seen) = vertical
            ? ((corner.Y - view.Max.Y) / Cell.Y, view.Height / Cell.Y)
            : ((view.Min.X - corner.X) / Cell.X, view.Width / Cell.X);

        while (Node.Children.Count < Math.Min(Count, (int)MathF.Ceiling(seen) + 1))
            Node.Children[0].Clone(Node);

        var rows = Node.Children.Count;
        while (entries.Count < rows)
            entries.Add(Nothing);

        var first = Math.Clamp((int)MathF.Floor(passed), 0, Math.Max(0, Count - rows));
        for (var entry = first; entry < first + rows; entry++)
            Show(entry % rows, entry, corner);
    }

    protected override void OnShow()
    {
        if (Panel is { } panel)
            Listen(panel.ClipMoved, _ => Arrange());

        Arrange();
    }

    Vector2 MiddleOf(int entry, Vector2 corner) =>
        corner + (Cell * (Axis == Axis.Vertical ? new Vector2(0.5f, -0.5f - entry) : new Vector2(0.5f + entry, -0.5f)));

    void Show(int slot, int entry, Vector2 corner)
    {
        var row = Node.Children[slot];
        row.Active = entry < Count;
        if (entry >= Count || entries[slot] == entry)
            return;

        entries[slot] = entry;
        Center(row, MiddleOf(entry, corner));
        draw?.Invoke(row, entry);
        RowShown.Raise(new WrappedRow(row, slot, Axis == Axis.Vertical ? -entry : entry));
    }
}
