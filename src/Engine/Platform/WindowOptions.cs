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
    internal (int Width, int Height) SizeOn(float scale, Vector2 room)
    {
        var factor = Math.Max(1, Math.Min(scale, Math.Min(room.X / Width, room.Y / Height)));
        return ((int)(Width * factor), (int)(Height * factor));
    }
}
