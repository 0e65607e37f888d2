namespace Engine;

/// <summary>An upright rectangle from its lower left corner; y points up.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Left => X;

    public float Right => X + Width;

    public float Bottom => Y;

    public float Top => Y + Height;

    public Vector2 Min => new(X, Y);

    public Vector2 Max => new(Right, Top);

    public Vector2 Size => new(Width, Height);

    public Vector2 Center => Min + (Size / 2);

    public bool IsEmpty => Width <= 0 || Height <= 0;

    /// <summary>The rectangle between two opposite corners, in either order.</summary>
    public static Rect Between(Vector2 one, Vector2 other) => At(Vector2.Min(one, other), Vector2.Abs(other - one));

    public static Rect At(Vector2 min, Vector2 size) => new(min.X, min.Y, size.X, size.Y);

    public static Rect Around(Vector2 center, Vector2 size) => At(center - (size / 2), size);

    /// <summary>The point at so many widths and heights from the lower left.</summary>
    public Vector2 PointAt(Vector2 fraction) => Min + (fraction * Size);

    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    public bool Overlaps(Rect other) => Left < other.Right && other.Left < Right && Bottom < other.Top && other.Bottom < Top;

    public Rect Union(Rect other) => Between(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>What both cover; empty when they lie apart.</summary>
    public Rect Intersect(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        return At(min, Vector2.Max(Vector2.Zero, Vector2.Min(Max, other.Max) - min));
    }

    public Rect Moved(Vector2 by) => At(Min + by, Size);

    /// <summary>Larger by that much on every side.</summary>
    public Rect Grown(float by) => new(X - by, Y - by, Width + (2 * by), Height + (2 * by));
}
