/*
 * Shows one line of text at a time: Show destroys the previous node, builds a panel with plate and
 * label on a new one, and starts the coroutine that fades it and finally destroys it. The static
 * current links these calls.
 */
namespace Engine;

/// <summary>A short line at the foot of the window, in place of a phone's toast. A new one replaces the last.</summary>
public sealed class ToastLine : Component
{
    const int Depth = 1_000_000;
    const float HeightAboveEdge = 96;
    const float WidestText = 720;
    const float FadeIn = 0.15f;
    const float FadeOut = 0.3f;
    const float ShortestStay = 2;
    const float StayPerLetter = 0.05f;

    static readonly Vector2 Padding = new(24, 14);
    static ToastLine? current;

    Panel panel = null!;
    Label label = null!;

    static ToastLine() => Game.OnReset(() => current = null);

    /// <summary>The line that is showing, if any.</summary>
    public static string? Text => current is { IsAlive: true } ? current.label.Text : null;

    public static void Show(string text)
    {
        current?.Node.DestroyNow();
        current = new Node(nameof(ToastLine)) { OutlivesScenes = true }.Add<ToastLine>();
        current.Build(text);
        // Up to 40 letters stay the minimum 2 seconds, 100 letters stay 5; the fade-out comes on
        // top.
        current.Run(current.ComeAndGo(Math.Max(ShortestStay, text.Length * StayPerLetter)));
    }

    void Build(string text)
    {
        panel = Node.Add<Panel>();
        panel.Depth = Depth;
        panel.Edge = Pivots.Bottom;
        Node.Position = new Vector3(0, Ui.Rect.Bottom + HeightAboveEdge, 0);

        var plate = new Node("plate", Node).Add<Sprite>();
        plate.SpriteName = "Tooltip_Background";

        label = new Node("text", Node).Add<Label>();
        (label.Markup, label.Face, label.FontSize) = (false, Face.SemiBold, 18);
        (label.Overflow, label.MaxWidth, label.Text) = (Overflow.Grow, WidestText, text);
        // Measured last, because the text's size depends on the face, font size and width limit
        // set above.
        plate.Size = label.TextSize + 2 * Padding;
    }

    IEnumerator<Wait> ComeAndGo(float stay)
    {
        for (var age = 0f; age < stay + FadeOut; age += Time.RealDelta)
        {
            // The lower ramp wins: with a stay of 2, alpha reaches 1 at 0.15 seconds and sinks
            // from 2 towards 0 at 2.3.
            panel.Alpha = Math.Min(age / FadeIn, (stay + FadeOut - age) / FadeOut);
            yield return Wait.Frame;
        }

        Node.Destroy();
    }
}
