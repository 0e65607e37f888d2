public static partial class Utils
{
    const float ScrollStrength = 16;

    /// <summary>What becomes of the cells that a list no longer needs.</summary>
    public enum eRemainObj
    {
        None,
        Destroy,
        Inactive,
    }

    /// <summary>Has the parent show so many cells and lines them up; the list also names the surplus ones that are kept.</summary>
    public static void CreateElementList<T>(Node template, Node parent, int count, out List<T> elements, eRemainObj surplus)
        where T : Component
    {
        var present = CellsOf<T>(parent).Count;
        if (present == 0 && count > 0)
            template.CopyAtOrigin(parent);

        var shown = surplus == eRemainObj.None ? Math.Max(count, present) : count;
        if (shown + present > 0)
            Lists.Bind(parent, Enumerable.Range(0, shown), (T _, int _) => { });

        if (surplus == eRemainObj.Destroy)
        {
            foreach (var cell in CellsOf<T>(parent).Skip(count))
                cell.Node.DestroyNow();
        }

        elements = CellsOf<T>(parent);
    }

    /// <summary>Has the parent show one cell for each entry of the data.</summary>
    public static void CreateElementList<T, TData>(
        Node template, Node parent, IReadOnlyCollection<TData>? data, out List<T> elements, bool destroy) where T : Component =>
        CreateElementList(template, parent, data?.Count ?? 0, out elements, destroy ? eRemainObj.Destroy : eRemainObj.Inactive);

    /// <summary>As below, in the nearest scroll view above the target.</summary>
    public static Scroll? TargetSpringScroll(Node? target, float padding, bool withHidden) =>
        TargetSpringScroll(target?.Parent?.Up<Scroll>(), target, padding, withHidden, ScrollStrength);

    /// <summary>
    /// Lets the view spring just far enough to show all of the target, and of the padding what there is before the list ends; null
    /// when it need not move.
    /// </summary>
    /// <param name="withHidden">Whether the target's hidden widgets must fit too.</param>
    public static Scroll? TargetSpringScroll(Scroll? scroll, Node? target, float padding, bool withHidden, float strength)
    {
        if (scroll == null || target == null)
            return null;

        var place = Widget.BoundsOf(target, scroll.Node, withHidden) ?? Rect.At(Ui.Carry(Vector2.Zero, target, scroll.Node), default);
        return Destination(scroll, place, padding) is { } to ? Spring(scroll, scroll.WithinEnds(to), strength) : null;
    }

    /// <summary>The same for a place that nothing stands on, in the view's own coordinates.</summary>
    public static Scroll? SpringScroll(Scroll scroll, Rect wanted, float padding, float strength) =>
        Destination(scroll, wanted, padding) is { } to ? Spring(scroll, to, strength) : null;

    static Scroll Spring(Scroll scroll, Vector2 to, float strength)
    {
        scroll.SpringTo(to, strength);
        return scroll;
    }

    static Vector2? Destination(Scroll scroll, Rect wanted, float padding)
    {
        var axis = scroll.Axis == Axis.Vertical ? Vector2.UnitY : Vector2.UnitX;
        var margin = padding + Vector2.Dot(scroll.Softness, axis);
        var beyondLow = Vector2.Dot(scroll.Rect.Min - wanted.Min, axis) + margin;
        var beyondHigh = Vector2.Dot(wanted.Max - scroll.Rect.Max, axis) + margin;
        if (beyondLow <= 0 && beyondHigh <= 0)
            return null;

        return Vector2.Round(scroll.Node.Position.XY() + axis * (beyondLow > 0 ? beyondLow : -beyondHigh));
    }

    static List<T> CellsOf<T>(Node parent) where T : Component => [.. parent.Children.Select(child => child.Get<T>()).OfType<T>()];
}
