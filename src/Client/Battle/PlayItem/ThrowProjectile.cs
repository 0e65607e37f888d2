/*
 * Moves its node along a curve from start to end as a coroutine, one step a frame, and then calls
 * onComplete. Set height and duration before Shoot.
 */
namespace Brimzel.PlayItem;

/// <summary>Something that an item throws in an arc.</summary>
public sealed class ThrowProjectile : Component
{
    /// <summary>The height above the ground that the arc bends towards.</summary>
    public float height { get; set; }

    public float duration { get; set; }

    public static Vector3 BezierCurve(float t, Vector3 p0, Vector3 p1) => Utils.BezierCurve(t, p0, p1);

    public static Vector3 BezierCurve(float t, Vector3 p0, Vector3 p1, Vector3 p2) => Utils.BezierCurve(t, p0, p1, p2);

    public void Shoot(Vector3 startPos, Vector3 endPos, Action? onComplete) => Run(Fly(startPos, endPos, onComplete));

    IEnumerator<Wait> Fly(Vector3 start, Vector3 end, Action? onComplete)
    {
        var peak = ((start + end) / 2) with { Y = height };
        var elapsed = 0f;
        // With a duration of zero the loop is skipped: the node is not moved, and onComplete still
        // runs at once.
        while (elapsed < duration)
        {
            yield return Wait.Frame;

            elapsed += Time.Delta;
            Node.WorldPosition = BezierCurve(elapsed / duration, start, peak, end);
        }

        onComplete?.Invoke();
    }
}
