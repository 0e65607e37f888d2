namespace Engine;

/// <summary>The nine named points of a rectangle, in fractions of its size from the lower left.</summary>
public static class Pivots
{
    public static readonly Vector2 TopLeft = new(0, 1);
    public static readonly Vector2 Top = new(0.5f, 1);
    public static readonly Vector2 TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f);
    public static readonly Vector2 Center = new(0.5f, 0.5f);
    public static readonly Vector2 Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0);
    public static readonly Vector2 Bottom = new(0.5f, 0);
    public static readonly Vector2 BottomRight = new(1, 0);

    /// <summary>The point that a word of a layout stands for.</summary>
    internal static Vector2? Named(string word) => word switch
    {
        "topleft" => TopLeft,
        "top" => Top,
        "topright" => TopRight,
        "left" => Left,
        "center" => Center,
        "right" => Right,
        "bottomleft" => BottomLeft,
        "bottom" => Bottom,
        "bottomright" => BottomRight,
        _ => null,
    };
}
