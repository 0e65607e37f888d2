namespace Engine;

/// <summary>An upright rectangle with a part of a texture on it and a colour that runs from its bottom to its top.</summary>
record struct Quad(Vector2 Min, Vector2 Max, Vector2 UvMin, Vector2 UvMax, Vector4 Bottom, Vector4 Top)
{
    public Quad(Vector2 min, Vector2 max, in AtlasRegion region, Vector4 color)
        : this(min, max, region.UvMin, region.UvMax, color, color)
    {
    }

    public readonly bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    /// <summary>The part that lies between two corners, with texture and colours cut to match.</summary>
    public readonly Quad Crop(Vector2 min, Vector2 max)
    {
        (min, max) = (Vector2.Max(min, Min), Vector2.Min(max, Max));
        if (min == Min && max == Max)
            return this;
        if (max.X <= min.X || max.Y <= min.Y)
            return default;

        var (from, to) = (ShareOf(min), ShareOf(max));
        return new Quad(min, max, UvAt(from), UvAt(to), ColorAt(from.Y), ColorAt(to.Y));
    }

    public readonly Vector2 PointAt(Vector2 share) => Min + (Max - Min) * share;

    public readonly Vector2 UvAt(Vector2 share) => UvMin + (UvMax - UvMin) * share;

    public readonly Vector4 ColorAt(float height) => Vector4.Lerp(Bottom, Top, height);

    readonly Vector2 ShareOf(Vector2 point) => (point - Min) / (Max - Min);
}
