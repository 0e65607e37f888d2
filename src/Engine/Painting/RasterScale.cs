namespace Engine;

/// <summary>
/// Chooses the size in pixels at which a widget's art is put into the atlas: exactly as shown while it stands still, and
/// the last one while it grows or shrinks, so that a tween does not fill the atlas with every size it passes.
/// </summary>
struct RasterScale
{
    /// <summary>Art is stretched by no more than this factor before it is drawn anew.</summary>
    const float Leeway = 1.5f;

    Vector2 lastShown;
    Vector2 chosen;

    /// <summary>Whether it was shown in another size before.</summary>
    public bool Resizes { get; private set; }

    public Vector2 Follow(Vector2 shown)
    {
        Resizes = shown != lastShown;
        var stretch = shown / chosen;
        var tooFar = !(stretch.X is < Leeway and > 1 / Leeway && stretch.Y is < Leeway and > 1 / Leeway);
        if (tooFar || !Resizes)
            chosen = shown;

        lastShown = shown;
        return chosen;
    }
}
