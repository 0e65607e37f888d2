namespace Tolvan;

/// <summary>How far a web page keeps from the window's edges, in pixels.</summary>
public readonly record struct HtmlMargins(int Left, int Top, int Right, int Bottom)
{
    /// <summary>The margins that leave a widget's rectangle, less so many of its units above and below.</summary>
    public static HtmlMargins Around(Widget content, float topExtra, float bottomExtra)
    {
        var area = content.Rect;
        var lower = ToPixels(new(area.Left, area.Bottom + bottomExtra));
        var upper = Screen.Size - ToPixels(new(area.Right, area.Top - topExtra));
        return new((int)lower.X, (int)upper.Y, (int)upper.X, (int)lower.Y);

        Vector2 ToPixels(Vector2 point) => Ui.ToScreen(Ui.Carry(point, content.Node, null));
    }

    public void ApplyTo(HtmlPanel page) => page.SetMargins(Left, Top, Right, Bottom);
}
