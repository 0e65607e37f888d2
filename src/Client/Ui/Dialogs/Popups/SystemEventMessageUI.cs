/// <summary>The banner for announcements, such as the result of a league.</summary>
public sealed class SystemEventMessageUI : Component
{
    public Label messageLabel = null!;

    /// <summary>The ornaments, which play each time the banner opens and leave before it closes.</summary>
    public Node effects = null!;

    public void OpenMessage(string text, float duration, Action? onClose)
    {
        messageLabel.Text = text;
        Node.Active = true;
        effects.Restart();
        Run(Play(duration, onClose), nameof(Play));
    }

    IEnumerator<Wait> Play(float duration, Action? onClose)
    {
        yield return Wait.Seconds(duration);
        effects.Active = false;
        Node.Get<WindowOpenEffect>()!.Close(() =>
        {
            Node.Active = false;
            onClose?.Invoke();
        });
    }
}
