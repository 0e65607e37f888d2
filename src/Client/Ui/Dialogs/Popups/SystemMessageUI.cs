/// <summary>A short line that stays for a moment and fades; a new one takes the place of the old.</summary>
public sealed class SystemMessageUI : Component
{
    const float InSeconds = 0.15f;
    const float OutSeconds = 0.3f;
    static readonly Vector2 Margin = new(64, 28);

    /// <summary>A line never lies on the title sign of a high popup without covering it.</summary>
    static readonly Vector2 LeastSize = new(328, 64);

    public Widget widget = null!;
    public Label messageLabel = null!;

    public void OpenMessage(string text, float duration, float delay)
    {
        Node.Active = true;
        Tween.StopAll(Node);
        widget.Alpha = 0;
        Run(Play(text, duration, delay), nameof(Play));
    }

    IEnumerator<Wait> Play(string text, float duration, float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);

        messageLabel.Text = text;
        widget.Size = Vector2.Max(LeastSize, Vector2.Round(messageLabel.Size / 2) * 2 + Margin);
        Tween.Fade(widget, 1, InSeconds, Ease.OutCubic);
        yield return Wait.Seconds(duration);
        yield return Tween.Fade(widget, 0, OutSeconds, Ease.InCubic).Done;
        Node.Active = false;
    }
}
