namespace Engine;

/// <summary>The way its node has come, narrowing and fading behind it. It is forgotten when the node is hidden.</summary>
public sealed class Trail : Ribbon
{
    /// <summary>Metres that the node must move before another point is kept.</summary>
    const float ShortestStep = .1f;

    readonly List<(Vector3 Place, float Born)> points = [];
    float clock;
    bool wasEmitting;

    /// <summary>Switched off, it grows no further and what there is fades out.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>How long a point lasts.</summary>
    public float Seconds { get; set; } = .5f;

    public bool IsEmpty => points.Count == 0;

    private protected override int PointCount => points.Count;

    public void Clear()
    {
        points.Clear();
        wasEmitting = false;
    }

    private protected override (Vector3 Place, float Strength) PointAt(int index) =>
        (points[index].Place, MathF.Max(0, 1 - (clock - points[index].Born) / Seconds));

    protected override void OnHide()
    {
        base.OnHide();
        Clear();
    }

    protected override void LateFrame()
    {
        clock += Time.Delta;

        // A faded point stays until the next has faded too: it is the tip to which the band narrows.
        while (points.Count > 0 && clock - points[Math.Min(1, points.Count - 1)].Born >= Seconds)
            points.RemoveAt(0);

        if (Emitting)
            Follow(Node.WorldPosition);

        wasEmitting = Emitting;
    }

    void Follow(Vector3 place)
    {
        if (!wasEmitting && points.Count > 0)
        {
            // Two points without strength bridge the stretch on which it was switched off.
            points.Add((points[^1].Place, float.MinValue));
            points.Add((place, float.MinValue));
            points.Add((place, clock));
        }

        if (points.Count > 1 && Vector3.Distance(points[^2].Place, points[^1].Place) < ShortestStep && wasEmitting)
            points[^1] = (place, clock);
        else
            points.Add((place, clock));
    }
}
