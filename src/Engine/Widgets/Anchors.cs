namespace Engine;

/// <summary>
/// Ties one edge to a fraction across another widget (0: its left or bottom, 1: its right or top) plus an offset.
/// </summary>
public readonly record struct Anchor(Widget Target, float Fraction, float Offset = 0)
{
    internal Vector2 In(Node? space) =>
        Ui.Carry(Target.Rect, Target.Node, space).PointAt(new Vector2(Fraction)) + new Vector2(Offset);
}

/// <summary>The ties of a widget's four edges; an edge without one stays where it is.</summary>
public readonly record struct Anchors(Anchor? Left = null, Anchor? Bottom = null, Anchor? Right = null, Anchor? Top = null)
{
    /// <summary>Wraps the target with the same room on every side.</summary>
    public static Anchors Around(Widget target, float room = 0) =>
        new(new(target, 0, -room), new(target, 0, -room), new(target, 1, room), new(target, 1, room));
}
