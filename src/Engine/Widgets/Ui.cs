namespace Engine;

/// <summary>The space that widgets live in: 720 units high, as wide as the window allows, the origin in the middle, y up.</summary>
public static class Ui
{
    public const float Height = 720;

    /// <summary>At this alpha and below a widget is neither drawn nor in view.</summary>
    internal const float Invisible = 0.001f;

    static readonly Vector2 FirstSize = new(1280, Height);

    static Ui() => Game.OnReset(() =>
    {
        Size = FirstSize;
        SmallestWidth = 0;
        Pressed!.Set(null);
        Resized!.Set(null);
    });

    public static Vector2 Size { get; private set; } = FirstSize;

    /// <summary>In a window that would be narrower than this, the space keeps this width and grows in height.</summary>
    public static float SmallestWidth { get; set; }

    /// <summary>Raised with the new size, once the widgets have followed it.</summary>
    public static Signal<Vector2> Resized { get; } = new();

    public static Rect Rect => Rect.Around(Vector2.Zero, Size);

    /// <summary>Pixels a unit.</summary>
    public static float Scale => Screen.Height / Size.Y;

    /// <summary>Raised for every new press before its widget, if it has one, is told.</summary>
    public static Signal<Widget?> Pressed { get; } = new();

    /// <summary>From pixels, counted from the window's lower left.</summary>
    public static Vector2 ToUnits(Vector2 pixels) => (pixels / Scale) - (Size / 2);

    public static Vector2 ToScreen(Vector2 units) => (units + (Size / 2)) * Scale;

    /// <summary>The widgets that are shown, from back to front; good until the next call.</summary>
    public static ReadOnlySpan<Drawn> Arrange() => DrawOrder.Arrange();

    /// <summary>The widget on which a press at that point would land.</summary>
    public static Widget? TouchableAt(Vector2 point) => DrawOrder.TouchableAt(point);

    /// <summary>
    /// A click means something else from now on. If the player is in the middle of a double click, its second half is none.
    /// </summary>
    public static void EndDoubleClick() => TouchRouter.EndDoubleClick();

    /// <summary>Takes a point from the space of one node to that of another; null is the screen.</summary>
    public static Vector2 Carry(Vector2 point, Node? from, Node? to)
    {
        // Going up by local steps is exact, and still works below a node that is scaled to nothing.
        var at = new Vector3(point, 0);
        for (; from is not null && from != to; from = from.Parent)
            at = Vector3.Transform(at * from.Scale, from.Rotation) + from.Position;

        if (from != to)
            at = to!.FromWorld(at);

        return at.XY();
    }

    /// <summary>The upright box around a rectangle that is taken from the space of one node to that of another.</summary>
    public static Rect Carry(Rect rect, Node? from, Node? to)
    {
        var a = Carry(rect.Min, from, to);
        var b = Carry(rect.Max, from, to);
        var c = Carry(rect.PointAt(Pivots.TopLeft), from, to);
        var d = a + b - c;
        return Rect.Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    internal static void Step()
    {
        FollowWindow();
        TouchRouter.Step();
    }

    static void FollowWindow()
    {
        var width = MathF.Round(Height * Screen.Width / Screen.Height);
        var size = width >= SmallestWidth
            ? new Vector2(width, Height)
            : new Vector2(SmallestWidth, MathF.Round(SmallestWidth * Screen.Height / Screen.Width));
        if (size == Size)
            return;

        var from = Rect;
        Size = size;
        for (var i = 0; i < Node.Roots.Count; i++)
            Widget.Follow(Node.Roots[i], from, Rect);

        Resized.Raise(size);
    }
}
