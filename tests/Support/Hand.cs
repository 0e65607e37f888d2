namespace Tests;

/// <summary>
/// Works the screens as a player does: it finds a shown widget by name and sends real touches to where it is, so whatever
/// covers the widget or makes it deaf stops the hand too. A name may be a path with gaps: "GiftPopup/okButton".
/// </summary>
public static class Hand
{
    const double FrameTime = 1.0 / 60;

    /// <summary>The shown nodes of that name, in the order of the tree.</summary>
    public static List<Node> FindAll(string path) => [.. Node.Roots.SelectMany(root => Matches(root, path.Split('/')))];

    public static Node Find(string path, int index = 0) =>
        FindAll(path).ElementAtOrDefault(index) ?? throw new InvalidOperationException($"No node {path} is shown.");

    public static bool Sees(string path) => FindAll(path).Exists(node => node.Down<Widget>(hidden: false)?.InView ?? true);

    /// <summary>The text of the label at or below a node.</summary>
    public static string Read(string path, int index = 0) => Find(path, index).Down<Label>(hidden: false)!.Text;

    /// <summary>Taps the first widget of that name that a finger can reach, and fails when there is none.</summary>
    public static void Tap(string path) => Tap(FindAll(path).Find(CanTouch) ?? Find(path));

    public static void Tap(Component component) => Tap(component.Node);

    public static void Tap(Node node) => TapAt(Reach(node));

    /// <summary>Presses and releases at a point in the units of the screen, whatever is there.</summary>
    public static void TapAt(Vector2 point, int finger = Input.Mouse)
    {
        PressAt(point, finger);
        ReleaseAt(point, finger);
    }

    /// <summary>Puts a finger down on a widget and answers with the point.</summary>
    public static Vector2 Press(string path, int finger = Input.Mouse)
    {
        var point = Reach(Find(path));
        PressAt(point, finger);
        return point;
    }

    public static void PressAt(Vector2 point, int finger = Input.Mouse) => Send(Inject.Press, point, finger);

    public static void MoveTo(Vector2 point, int finger = Input.Mouse) => Send(Inject.Move, point, finger);

    public static void ReleaseAt(Vector2 point, int finger = Input.Mouse) => Send(Inject.Release, point, finger);

    /// <summary>Drags from a widget's middle by so many units. It rests before it lifts, unless it is to fling.</summary>
    public static void Drag(string path, Vector2 by, bool fling = false, int frames = 10)
    {
        var from = MiddleOf(Find(path));
        PressAt(from);
        for (var frame = 1; frame <= frames; frame++)
            MoveTo(from + (by * frame / frames));

        for (var frame = 0; !fling && frame < 20; frame++)
            Game.Step(FrameTime);

        ReleaseAt(from + by);
    }

    /// <summary>Taps a text box and types into it.</summary>
    public static void Type(string path, string text)
    {
        Tap(path);
        Inject.Text(text);
        Game.Step(FrameTime);
    }

    /// <summary>Whether a press in its middle would land on the node or on something below it.</summary>
    public static bool CanTouch(Node node) => Ui.TouchableAt(MiddleOf(node))?.Node.IsAtOrBelow(node) ?? false;

    public static Vector2 MiddleOf(Node node) => node.Get<Widget>()?.Bounds.Center ?? Widget.BoundsOf(node, null)?.Center ?? default;

    static Vector2 Reach(Node node) => CanTouch(node)
        ? MiddleOf(node)
        : throw new InvalidOperationException(
            $"A touch on {node} lands on {Ui.TouchableAt(MiddleOf(node))?.Node.ToString() ?? "nothing"}.");

    static void Send(Action<Vector2, int> inject, Vector2 point, int finger)
    {
        inject(Ui.ToScreen(point), finger);
        Game.Step(FrameTime);
    }

    static IEnumerable<Node> Matches(Node node, string[] path)
    {
        if (!node.Shown)
            return [];

        var named = node.Name == path[0];
        var below = node.Children.SelectMany(child => Matches(child, named && path.Length > 1 ? path[1..] : path));
        return named && path.Length == 1 ? below.Prepend(node) : below;
    }
}
