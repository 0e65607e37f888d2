using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A widget as it is to be drawn: with the alpha of all above it, and the clip of its panels in the units of the screen.
/// </summary>
public readonly record struct Drawn(Widget Widget, float Alpha, Rect Clip, Vector2 Softness);

/// <summary>Keeps the shown widgets sorted from back to front, for drawing and, read backwards, for touches.</summary>
static class DrawOrder
{
    const int None = -1;

    static readonly Comparison<Entry> WithinPanels = (a, b) => (a.Panel, a.Depth, a.Place).CompareTo((b.Panel, b.Depth, b.Place));
    static readonly Comparison<Entry> AmongPanels = (a, b) => (a.PanelDepth, a.Turn).CompareTo((b.PanelDepth, b.Turn));
    static readonly List<Entry> InTree = [];
    static readonly List<Entry> ByPanel = [];
    static readonly Dictionary<int, int> FirstOfPanel = [];
    static readonly List<Entry> Sorted = [];
    static readonly List<Drawn> HandedDown = [];
    static readonly List<Drawn> Arranged = [];
    static int sortedAt = None;

    static DrawOrder() => Game.OnReset(() =>
    {
        InTree.Clear();
        ByPanel.Clear();
        Sorted.Clear();
        HandedDown.Clear();
        Arranged.Clear();
        Invalidate();
    });

    public static void Invalidate() => sortedAt = None;

    public static ReadOnlySpan<Drawn> Arrange()
    {
        if (sortedAt != Node.TreeVersion)
            Sort();

        var screen = new Drawn(null!, 1, Ui.Rect, Vector2.Zero);
        HandedDown.Clear();
        foreach (var entry in InTree)
            HandedDown.Add(Through(entry.Widget, entry.Above == None ? screen : HandedDown[entry.Above]));

        Arranged.Clear();
        foreach (var entry in Sorted)
        {
            var drawn = HandedDown[entry.Place];
            if (entry.Widget.Enabled && drawn.Alpha > Ui.Invisible)
                Arranged.Add(drawn);
        }

        return CollectionsMarshal.AsSpan(Arranged);
    }

    /// <summary>The foremost widget that takes a touch at a point.</summary>
    public static Widget? TouchableAt(Vector2 point, bool byMouse = false)
    {
        if (sortedAt != Node.TreeVersion)
            Sort();

        for (var i = Sorted.Count - 1; i >= 0; i--)
        {
            if (!(byMouse && Sorted[i].Widget.FingersOnly) && Catches(Sorted[i].Widget, point))
                return Sorted[i].Widget;
        }

        return null;
    }

    /// <summary>Whether the node or one above it is deaf.</summary>
    public static bool IsDeaf(Node? node) => node is not null && (node.Deaf || IsDeaf(node.Parent));

    // A widget that was made transparent itself still catches touches; one inside a faded-out group does not.
    static bool Catches(Widget widget, Vector2 point) =>
        widget is { Touchable: true, Enabled: true }
        && widget.TouchRect.Contains(Ui.Carry(point, null, widget.Node))
        && !IsDeaf(widget.Node)
        && (widget.Node.Parent?.Up<Widget>()?.FinalAlpha ?? 1) > Ui.Invisible
        && (widget.Panel?.Shows(point) ?? true);

    static Drawn Through(Widget widget, Drawn above) => widget is Panel { Clips: true } panel
        ? new Drawn(widget, above.Alpha * widget.Alpha, above.Clip.Intersect(panel.Bounds), panel.Softness)
        : above with { Widget = widget, Alpha = above.Alpha * widget.Alpha };

    static void Sort()
    {
        InTree.Clear();
        for (var i = 0; i < Node.Roots.Count; i++)
            Collect(Node.Roots[i], None);

        ByPanel.Clear();
        ByPanel.AddRange(InTree);
        ByPanel.Sort(WithinPanels);
        FirstOfPanel.Clear();
        for (var i = 0; i < ByPanel.Count; i++)
            FirstOfPanel.TryAdd(ByPanel[i].Panel, i);

        Sorted.Clear();
        Unfold(None);
        Sorted.Sort(AmongPanels);
        sortedAt = Node.TreeVersion;
    }

    static void Collect(Node node, int above)
    {
        if (!node.Shown || node.Get<Sign>() is not null)
            return;

        if (node.Get<Widget>() is { } widget)
        {
            InTree.Add(EntryOf(widget, above));
            above = InTree.Count - 1;
        }

        foreach (var child in node.Children)
            Collect(child, above);
    }

    static Entry EntryOf(Widget widget, int above)
    {
        var parent = above == None ? new Entry { Panel = None } : InTree[above];
        var (panel, depth) = parent.Widget is Panel ? (above, 0) : (parent.Panel, parent.Depth);

        return widget is Panel
            ? new Entry(widget, InTree.Count, above, panel, widget.Depth, depth)
            : new Entry(widget, InTree.Count, above, panel, parent.PanelDepth, depth + widget.Depth);
    }

    // A panel takes one turn among the widgets around it, and all of its own come in that turn.
    static void Unfold(int panel)
    {
        for (var i = FirstOfPanel.GetValueOrDefault(panel, ByPanel.Count); i < ByPanel.Count && ByPanel[i].Panel == panel; i++)
        {
            Sorted.Add(ByPanel[i] with { Turn = Sorted.Count });
            Unfold(ByPanel[i].Place);
        }
    }

    /// <param name="Place">Its number in the order of the tree.</param>
    /// <param name="Above">The place of the nearest widget above.</param>
    /// <param name="Panel">The place of the nearest panel above.</param>
    /// <param name="Turn">When it would be drawn if all panels had one depth.</param>
    readonly record struct Entry(Widget Widget, int Place, int Above, int Panel, int PanelDepth, int Depth, int Turn = 0);
}
