namespace Engine;

/// <summary>The edges of a sprite that keep their size when it is stretched, in units.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom)
{
    internal Vector2 Before => new(Left, Bottom);

    internal Vector2 After => new(Right, Top);
}

/// <summary>One sprite of the atlas, under its own name or another.</summary>
/// <param name="Name">The name of the drawing; an alias has that of the sprite it stands for.</param>
/// <param name="Size">The natural size in units.</param>
public sealed record SpriteArt(string Name, Vector2 Size, Border Border)
{
    /// <summary>What an alias multiplies the drawing's colours by.</summary>
    public Color Tint { get; init; } = Color.White;

    /// <summary>The path of the model that it shows, for a sprite that is photographed and not drawn.</summary>
    public string? Photographed { get; init; }
}
