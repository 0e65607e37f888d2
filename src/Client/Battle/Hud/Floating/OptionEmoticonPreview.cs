/// <summary>An emoticon played on a screen.</summary>
public sealed class OptionEmoticonPreview : Component
{
    public EmoticonBalloon balloon = null!;

    /// <summary>That of the player's own hero, unless told otherwise.</summary>
    public eSex? Voice { get; set; }

    public void Show(short emoticonId, eEmoticonType type, Action? onFinished = null) =>
        Show(Node.WorldPosition, emoticonId, type, onFinished);

    public void Show(Vector3 position, short emoticonId, eEmoticonType type, Action? onFinished = null)
    {
        Node.Active = true;
        Node.WorldPosition = position;
        // The voice falls back in order: Voice, then the sex of the current hero, then Male when
        // there is no hero. The callback hides the node before it runs onFinished, so an
        // onFinished that shows another emoticon is not hidden again.
        balloon.Play(emoticonId, type, Voice ?? ModelCenter.Player.CurrentHero?.Sex ?? eSex.Male, () =>
        {
            Hide();
            onFinished?.Invoke();
        });
    }

    public void Hide() => Node.Active = false;
}
