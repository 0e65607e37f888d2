namespace Engine;

/// <summary>Draws the shown widgets over the frame, from back to front.</summary>
public static class WidgetRenderer
{
    static Painter? painter;

    /// <summary>How many draws the widgets of the last frame took.</summary>
    public static int Draws => painter?.Draws ?? 0;

    /// <summary>Some cells still lack the photographs of their items, of which each frame takes one.</summary>
    public static bool IsPhotographing => painter?.Sprites.IsWaiting ?? false;

    internal static Painter Painter => painter ??= new Painter();

    /// <summary>Whether one of them leaves nothing to be seen of the world.</summary>
    internal static bool CoverWorld(ReadOnlySpan<Drawn> widgets)
    {
        foreach (ref readonly var drawn in widgets)
        {
            if (drawn is { Alpha: 1, Widget: Sprite { HidesWorld: true } })
                return true;
        }

        return false;
    }

    internal static void Draw(ReadOnlySpan<Drawn> widgets)
    {
        if (widgets.IsEmpty)
            return;

        Painter.BeginFrame();
        foreach (ref readonly var drawn in widgets)
        {
            if (drawn.Alpha > 0 && Painter.Begin(drawn))
                drawn.Widget.Paint(Painter);
        }

        Painter.EndFrame();
    }
}
