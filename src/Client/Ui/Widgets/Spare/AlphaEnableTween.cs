/// <summary>Fades a widget in each time it is shown.</summary>
public sealed class AlphaEnableTween : Component
{
    public Widget? target;
    public float startAlphaValue = 0.5f;
    public float endAlphaValue = 1;
    public float duration = 0.5f;
    public float startDelay;

    public Signal OnFinished { get; } = new();

    protected override void OnShow()
    {
        target ??= Node.Ensure<Widget>();
        // Set at once, so that the widget waits out startDelay at the starting alpha.
        target.Alpha = startAlphaValue;
        Tween.Fade(target, endAlphaValue, duration, delay: startDelay).Then(() =>
        {
            // If the node is hidden when the fade ends, listeners hear nothing of it.
            if (Node.Shown)
                OnFinished.Raise();
        });
    }
}
