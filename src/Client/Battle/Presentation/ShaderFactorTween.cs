/// <summary>Runs one property of a body's renderers between 0 and 1: its dissolve, its cloak or its edge light.</summary>
/// <remarks>A new run replaces the one before, whose end is then never told.</remarks>
public sealed class ShaderFactorTween : Tween
{
    const float DissolveSeconds = 3;
    const float ReturnSeconds = 1;
    const float CloakSeconds = 0.25f;

    IReadOnlyList<Renderer> renderers = [];
    /// <summary>
    /// Stays −1 until the first Set. The empty list of renderers keeps Apply from writing with it
    /// before then.
    /// </summary>
    int property = -1;
    Action? onFinished;
    Action<float>? onUpdate;

    static ShaderPropertyToID Ids => ShaderPropertyToID.Instance;

    public void ShowDeadEffect(Action? finished, IReadOnlyList<Renderer>? targets) =>
        Show(forward: true, DissolveSeconds, Ids.Disappear, finished, targets);

    public void ShowReverseDeadEffect(Action? finished, IReadOnlyList<Renderer>? targets) =>
        Show(forward: false, ReturnSeconds, Ids.Disappear, finished, targets);

    public void ShowCloaking(bool isCloaking, Action? finished, IReadOnlyList<Renderer>? targets) =>
        Show(isCloaking, CloakSeconds, Ids.Cloaking, finished, targets);

    public void ShowRimRangeEfect(
        bool isPlayForward, float duration, float delay, Action? finished, Action<float>? update,
        IReadOnlyList<Renderer>? targets = null)
    {
        (onFinished, onUpdate) = (finished, update);
        // Without targets the run still goes its time over an empty list, so that update and
        // finished are told all the same. Show, by contrast, ends at once.
        Set(isPlayForward, duration, Ids.Rim_Range, delay, targets ?? []);
    }

    /// <summary>
    /// Leaves both callbacks as they stand, so whoever calls this puts them in place first, as Show
    /// and the rim run do.
    /// </summary>
    public void Set(bool isPlayForward, float duration, int propertyId, float delay, IReadOnlyList<Renderer> targets)
    {
        (property, renderers) = (propertyId, targets);
        (Duration, Delay) = (duration, delay);
        if (isPlayForward)
        {
            Play();
            return;
        }

        // A backward run starts from the full factor and falls to 0, wherever the run before had
        // got to.
        ToEnd();
        PlayBackward();
    }

    protected override void Apply(float factor, bool finished)
    {
        for (var i = 0; i < renderers.Count; i++)
            renderers[i].Set(property, factor);

        onUpdate?.Invoke(factor);
        if (!finished)
            return;

        (var done, onFinished) = (onFinished, null);
        // The callback is taken out of its field before it is called: one that starts a new run
        // from here stores its own end there, which clearing afterwards would wipe out.
        done?.Invoke();
    }

    void Show(bool forward, float seconds, int propertyId, Action? finished, IReadOnlyList<Renderer>? targets)
    {
        // Else the update callback of an earlier rim run would be fed the factors of this dissolve
        // or cloak.
        onUpdate = null;
        if (targets is null or [])
        {
            // With nothing to draw there is no run to wait for: the caller is told within this
            // same call, and the end stored by an earlier run is dropped.
            onFinished = null;
            finished?.Invoke();
            return;
        }

        onFinished = finished;
        Set(forward, seconds, propertyId, delay: 0, targets);
    }
}
