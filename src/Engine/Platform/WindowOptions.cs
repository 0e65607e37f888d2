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
}
