namespace Engine;

/// <summary>How a window opens.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "";

    public int Width { get; init; } = Screen.DefaultWidth;

    public int Height { get; init; } = Screen.DefaultHeight;

    /// <summary>Draws without showing anything, and so needs no display.</summary>
    public bool Offscreen { get; init; }

    /// <summary>Draws offscreen when there is no display, instead of failing.</summary>
    public bool DisplayOptional { get; init; }

    /// <summary>The pixels that give it its usual size on a display of that scale, as far as there is room.</summary>
    /// <param name="frame">What the title bar and the borders take of the room; nothing where the system does not tell.</param>
    internal (int Width, int Height) SizeOn(float scale, Vector2 room, Vector2 frame = default)
    {
        var fitting = Math.Min((room.X - frame.X) / Width, (room.Y - frame.Y) / Height);
        var smallest = frame == default ? 1 : (float)GameWindow.SmallestWidth / Width;
        var factor = Math.Max(smallest, Math.Min(Math.Max(1, scale), fitting));
        return ((int)(Width * factor), (int)(Height * factor));
    }
}
