using System.Globalization;

/// <summary>Lets a clip bend the game's time along a curve, as when the hero leaves the lobby for a battle.</summary>
public sealed class AnimationEventListener : Component, IClipEvents
{
    /// <summary>Without one the event does nothing.</summary>
    public Curve? lobbyToBattleCurve { get; set; }

    public float duration { get; set; } = 1;

    /// <summary>Leads the time scale towards that value; when the curve is over, time runs normally again.</summary>
    public void TimeScale(float scale)
    {
        if (lobbyToBattleCurve is { } curve)
            Run(Bend(curve, Time.Scale, scale), nameof(Bend));
    }

    public void OnClipEvent(ClipEvent clipEvent)
    {
        if (clipEvent.Name == nameof(TimeScale) && float.TryParse(clipEvent.Text, CultureInfo.InvariantCulture, out var scale))
            TimeScale(scale);
    }

    IEnumerator<Wait> Bend(Curve curve, float from, float to)
    {
        try
        {
            for (var elapsed = 0f; elapsed < duration; elapsed += Time.Delta)
            {
                Time.Scale = Maths.Lerp(from, to, curve.At(elapsed / duration));
                yield return Wait.Frame;
            }
        }
        finally
        {
            Time.Scale = 1;
        }
    }
}
