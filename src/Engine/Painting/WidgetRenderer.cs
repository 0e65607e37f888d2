namespace Engine;

/// <summary>Draws the shown widgets over the frame, from back to front.</summary>
public static class WidgetRenderer
{
    static Painter? painter;

    /// <summary>How many draws the widgets of the last frame took.</summary>
    public static int Draws => painter?.Draws ?? 0;

    internal static void Draw()
    {
        var widgets = Ui.Arrange();
        if (widgets.IsEmpty)
            return;

        painter ??= new Painter();
        painter.BeginFrame();
        foreach (ref readonly var drawn in widgets)
        {
            if (drawn.Alpha > 0 && painter.Begin(drawn))
                drawn.Widget.Paint(painter);
        }

        painter.EndFrame();
    }
}
