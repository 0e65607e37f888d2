/// <summary>An emoticon played on a screen, in the voice of the player's own hero.</summary>
public sealed class OptionEmoticonPreview : Component
{
    public EmoticonBalloon balloon = null!;

    public void Show(short emoticonId, eEmoticonType type, Action? onFinished = null) =>
        Show(Node.WorldPosition, emoticonId, type, onFinished);

    public void Show(Vector3 position, short emoticonId, eEmoticonType type, Action? onFinished = null)
    {
        Node.Active = true;
        Node.WorldPosition = position;
        balloon.Play(emoticonId, type, ModelCenter.Player.CurrentHero?.Sex ?? eSex.Male, () =>
        {
            Hide();
            onFinished?.Invoke();
        });
    }

    public void Hide() => Node.Active = false;
}
