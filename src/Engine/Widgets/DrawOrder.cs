using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A widget as it is to be drawn: with the alpha of all above it, and the clip of its panels in the units of the screen.</summary>
public readonly record struct Drawn(Widget Widget, float Alpha, Rect Clip, Vector2 Softness);

/// <summary>Keeps the shown widgets sorted from back to front, for drawing and, read backwards, for touches.</summary>
static class DrawOrder
{
    const int None = -1;

    static readonly Comparison<Entry> BackToFront = (a, b) => a.Key.CompareTo(b.Key);
    static readonly List<Entry> InTree = [];
    static readonly List<Entry> Sorted = [];
    static readonly List<Drawn> HandedDown = [];
    static readonly List<Drawn> Arranged = [];
    static long sortedAt = None;

    static DrawOrder() => Game.OnReset(() =>
    {
        InTree.Clear();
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
            var drawn = HandedDown[entry.Key.Place];
            if (entry.Widget.Enabled && drawn.Alpha > Ui.Invisible)
                Arranged.Add(drawn);
        }

        return CollectionsMarshal.AsSpan(Arranged);
    }

    /// <summary>The foremost widget that takes a touch at a point.</summary>
    public static Widget? TouchableAt(Vector2 point)
    {
        if (sortedAt != Node.TreeVersion)
            Sort();

        for (var i = Sorted.Count - 1; i >= 0; i--)
        {
            if (Catches(Sorted[i].Widget, point))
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

        Sorted.Clear();
        Sorted.AddRange(InTree);
        Sorted.Sort(BackToFront);
        sortedAt = Node.TreeVersion;
    }

    static void Collect(Node node, int above)
    {
        if (!node.Shown || node.Get<Sign>() is not null)
            return;

        if (node.Get<Widget>() is { } widget)
        {
            InTree.Add(new Entry(widget, above, KeyOf(widget, above, InTree.Count)));
            above = InTree.Count - 1;
        }

        for (var i = 0; i < node.Children.Count; i++)
            Collect(node.Children[i], above);
    }

    static (int PanelDepth, int Layer, int Depth, int Place) KeyOf(Widget widget, int above, int place)
    {
        var key = above == None ? (PanelDepth: 0, Layer: place, Depth: 0, Place: place) : InTree[above].Key;
        if (widget is not Panel)
            return (key.PanelDepth, key.Layer, key.Depth + widget.Depth, place);

        return widget.Depth == key.PanelDepth ? key with { Place = place } : (widget.Depth, place, 0, place);
    }

    /// <param name="Above">The place in the tree's order of the nearest widget above.</param>
    /// <param name="Key">The layer keeps the widgets of one panel together when another has the same depth.</param>
    readonly record struct Entry(Widget Widget, int Above, (int PanelDepth, int Layer, int Depth, int Place) Key);
}
