namespace Client;

/// <summary>Turns the pages of a snapping list: by drag, arrow or dot, round the ends, and by itself when left alone.</summary>
public sealed class Pager : Component
{
    public Scroll view = null!;

    /// <summary>Its shown children are the pages.</summary>
    public Grid pages = null!;
    public Grid dots = null!;
    public Node[] arrow = [];

    /// <summary>How long a page rests before the next comes; 0 for never.</summary>
    public float idleSeconds = 3;

    List<Node> shown = [];
    List<Button> marks = [];
    float rested;

    public int Count => shown.Count;
    public int Current { get; private set; }

    /// <summary>Another page is on its way to the centre.</summary>
    public Signal<int> Turned { get; } = new();

    SnapList Snap => view.Node.Get<SnapList>()!;

    /// <summary>To be called when the pages have changed: shows the one at this place, or the nearest there is.</summary>
    public void Refresh(int page = 0)
    {
        pages.Reposition();
        shown = [.. pages.Node.Children.Where(child => child.Active)];
        marks = Lists.Bind(dots, shown, (Button dot, Node _, int index) => dot.Value = index);
        dots.Node.Active = Count > 1;
        foreach (var side in arrow)
            side.Active = Count > 1;

        Mark(Math.Clamp(page, 0, Math.Max(0, Count - 1)));
        if (Count > 0)
            Snap.JumpTo(shown[Current]);
    }

    public void Turn(int by) => GoTo(Current + by);

    public void GoTo(int page)
    {
        if (Count > 0)
            Snap.CenterOn(shown[((page % Count) + Count) % Count]);
    }

    protected override void OnShow() => Listen(Snap.Centring, OnCentring);

    protected override void Frame()
    {
        rested = view.Dragging || view.Springing ? 0 : rested + Time.Delta;
        if (idleSeconds > 0 && Count > 1 && rested >= idleSeconds)
            Turn(1);
    }

    void OnCentring(Node cell)
    {
        var page = shown.IndexOf(cell);
        if (page < 0 || page == Current)
            return;

        Mark(page);
        Turned.Raise(page);
    }

    void Mark(int page)
    {
        (Current, rested) = (page, 0);
        foreach (var dot in marks)
            dot.Widget.Color = dot.Value == page ? UiColors.Jade : UiColors.Edge;
    }
}
