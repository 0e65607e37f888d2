namespace Client;

/// <summary>A picture that a script shows until the player has answered.</summary>
public sealed class TutorialImage : Component
{
    public Sprite _imageSquare = null!;
    public Sprite? _imageCircle;
    public AnswerArea answer = null!;

    bool isCanNext;
    Action? _onClick;

    /// <param name="spriteName">Empty for the picture of the layout.</param>
    public IEnumerator<Wait> Show(string spriteName, Action? onClick)
    {
        (_onClick, isCanNext) = (onClick, false);
        if (spriteName.Length > 0)
            _imageSquare.SpriteName = spriteName;

        Node.Restart();
        yield return Wait.Until(() => isCanNext);
        Node.Active = false;
    }

    public void OnClick()
    {
        isCanNext = true;
        _onClick?.Invoke();
    }

    protected override void OnShow() => Listen(answer.Answered, OnClick);
}
