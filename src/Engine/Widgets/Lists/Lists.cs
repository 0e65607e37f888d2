namespace Engine;

/// <summary>Shows a list of data in the cells below a parent. Cells are added or hidden, never destroyed.</summary>
/// <remarks>
/// A cell is a child that carries <c>TCell</c>, or any child when that is <see cref="Node"/>. The first is the template.
/// </remarks>
public static class Lists
{
    /// <summary>Gives every entry a cell, draws it, lines the cells up, and answers with those in use.</summary>
    public static List<TCell> Bind<TCell, TData>(Node parent, IEnumerable<TData> data, Action<TCell, TData, int> draw)
        where TCell : class => Fill(parent, data, draw, grows: true);

    public static List<TCell> Bind<TCell, TData>(Node parent, IEnumerable<TData> data, Action<TCell, TData> draw)
        where TCell : class => Bind(parent, data, (TCell cell, TData entry, int _) => draw(cell, entry));

    public static List<TCell> Bind<TCell, TData>(Component parent, IEnumerable<TData> data, Action<TCell, TData, int> draw)
        where TCell : class => Bind(parent.Node, data, draw);

    public static List<TCell> Bind<TCell, TData>(Component parent, IEnumerable<TData> data, Action<TCell, TData> draw)
        where TCell : class => Bind(parent.Node, data, draw);

    /// <summary>Uses only the cells that are there, and drops the entries that find none.</summary>
    public static List<TCell> BindFixed<TCell, TData>(Node parent, IEnumerable<TData> data, Action<TCell, TData> draw)
        where TCell : class => Fill(parent, data, (TCell cell, TData entry, int _) => draw(cell, entry), grows: false);

    public static List<TCell> BindFixed<TCell, TData>(Component parent, IEnumerable<TData> data, Action<TCell, TData> draw)
        where TCell : class => BindFixed(parent.Node, data, draw);

    internal static TCell CellOf<TCell>(Node node) where TCell : class =>
        Find<TCell>(node) ?? throw new InvalidOperationException($"{node.Name} carries no {typeof(TCell).Name}.");

    static TCell? Find<TCell>(Node node) where TCell : class => node as TCell ?? node.Get<TCell>();

    static List<TCell> Fill<TCell, TData>(Node parent, IEnumerable<TData> data, Action<TCell, TData, int> draw, bool grows)
        where TCell : class
    {
        var cells = parent.Children.Where(child => Find<TCell>(child) is not null).ToList();
        if (cells.Count == 0)
            throw new InvalidOperationException($"{parent.Name} has no child with {typeof(TCell).Name} to serve as the template.");

        var used = new List<TCell>();
        foreach (var entry in grows ? data : data.Take(cells.Count))
        {
            if (used.Count == cells.Count)
                cells.Add(cells[0].Clone(parent));

            var cell = cells[used.Count];
            cell.Active = true;
            used.Add(CellOf<TCell>(cell));
            draw(used[^1], entry, used.Count - 1);
        }

        foreach (var surplus in cells.Skip(used.Count))
            surplus.Active = false;

        parent.Get<Arranger>()?.Reposition();
        return used;
    }
}
