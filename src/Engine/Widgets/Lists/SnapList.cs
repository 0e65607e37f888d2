namespace Engine;

/// <summary>Makes the scroll view at or above it come to rest with one cell in its middle.</summary>
public sealed class SnapList : Component
{
    bool underWay;

    public float Strength { get; set; } = Scroll.DefaultStrength;

    /// <summary>The cell that stands in the middle or is on its way there; null before the first centring.</summary>
    public Node? Current { get; private set; }

    /// <summary>A cell sets out for the middle.</summary>
    public Signal<Node> Centring { get; } = new();

    /// <summary>The cell has come to rest: once a centring, also when it stood there already.</summary>
    public Signal<Node> Centred { get; } = new();

    Scroll Scroll => field ??= Node.Up<Scroll>() ?? throw new InvalidOperationException($"{Node.Name} lies in no scroll view.");

    /// <summary>The children of the grid that is shown or, without a grid, the own children.</summary>
    NodeList Cells
    {
        get
        {
            for (var i = 0; i < Node.Children.Count && Node.Get<Arranger>() is null; i++)
            {
                if (Node.Children[i].Active && Node.Children[i].Get<Arranger>() is not null)
                    return Node.Children[i].Children;
            }

            return Node.Children;
        }
    }

    /// <summary>Springs a cell to the middle.</summary>
    public void CenterOn(Node cell)
    {
        Current = cell;
        underWay = true;
        Scroll.SpringTo(PlaceFor(cell), Strength);
        Centring.Raise(cell);
    }

    /// <summary>Puts a cell in the middle at once, and tells nobody.</summary>
    public void JumpTo(Node cell)
    {
        Current = cell;
        underWay = false;
        Scroll.MoveTo(PlaceFor(cell));
    }

    /// <summary>Springs the cell that is nearest to the middle there.</summary>
    public void Recenter() => Fling(0);

    /// <summary>Springs to the cell so many places after (or before) the current one, as far as there are any.</summary>
    public void Step(int places)
    {
        var shown = Cells.Where(cell => cell.Active).ToList();
        if (shown.Count > 0)
            CenterOn(shown[Math.Clamp(shown.IndexOf(Current!) + places, 0, shown.Count - 1)]);
    }

    /// <summary>Centres the cell nearest to where a glide of that length would end.</summary>
    internal void Fling(float distance)
    {
        if (Cells.Where(cell => cell.Active).MinBy(cell => Math.Abs(WayTo(cell) - distance)) is { } nearest)
            CenterOn(nearest);
    }

    /// <summary>The way scrolled since the first cell stood in the middle, and the way from that to the last.</summary>
    internal (float Travel, float Room) Measure()
    {
        var (first, last) = (float.MaxValue, float.MinValue);
        var cells = Cells;
        for (var i = 0; i < cells.Count; i++)
        {
            if (cells[i].Active)
                (first, last) = (Math.Min(first, WayTo(cells[i])), Math.Max(last, WayTo(cells[i])));
        }

        return first > last ? default : (-first, last - first);
    }

    protected override void OnShow()
    {
        Scroll.Snap = this;
        Listen(Scroll.SpringEnded, _ => Arrive());
        Listen(Ui.Resized, _ =>
        {
            if (Current is { IsAlive: true, Shown: true })
                Scroll.SpringTo(PlaceFor(Current), Strength);
        });

        // Whoever shows the list fills it and may pick a cell in the same frame; only if nobody did is the nearest centred.
        Run(CenterUnlessPicked(Current));
    }

    protected override void OnHide()
    {
        underWay = false;
        if (Scroll.Snap == this)
            Scroll.Snap = null;
    }

    IEnumerator<Wait> CenterUnlessPicked(Node? before)
    {
        yield return Wait.EndOfFrame;

        if (!underWay && Current == before)
            Recenter();
    }

    void Arrive()
    {
        if (!underWay)
            return;

        underWay = false;
        Centred.Raise(Current!);
    }

    Vector2 PlaceFor(Node cell) => Scroll.Place + (Scroll.Onward * WayTo(cell));

    float WayTo(Node cell)
    {
        var middle = Ui.Carry(cell.Get<Widget>()?.Rect.Center ?? Vector2.Zero, cell, Scroll.Node);
        return Vector2.Dot(Scroll.Rect.Center - middle, Scroll.Onward);
    }
}
