namespace Client;

/// <summary>A card of a tutorial: the game stands still while it points at something, until the player has answered.</summary>
public sealed class TutorialStep : Component
{
    const float LingerSeconds = 0.5f;

    public Node? view;
    public AnswerArea? answer;

    bool isCanNext;
    bool isCanSkip;
    bool _isPress;
    Action? _onClick;

    static TutorialManager Manager => TutorialManager.Instance;

    /// <param name="isPress">The player holds it, and the game runs meanwhile: the routine ends at once, and the card stays.</param>
    /// <param name="isEnableBlockTouch">Dims the screen below, where nothing can be touched in any case.</param>
    public IEnumerator<Wait> Show(Action? onClick = null, bool isPress = false, bool isEnableBlockTouch = false)
    {
        Manager.SetBlockTouch(true, isEnableBlockTouch ? TutorialManager.VeilAlpha : TutorialManager.Unseen);
        (isCanNext, isCanSkip, _isPress, _onClick) = (false, false, isPress, onClick);
        view?.Active = true;
        Node.Restart();
        Manager.SetPace(0);
        if (isPress)
            yield break;

        yield return Wait.Until(() => isCanSkip);
        yield return Wait.Until(() => isCanNext);
        Manager.SetPace(1);
        yield return Wait.Seconds(LingerSeconds);
        Node.Active = false;
        Manager.SetBlockTouch(false, TutorialManager.VeilAlpha);
    }

    /// <summary>An answer that comes before the card has appeared is remembered.</summary>
    public void OnClick()
    {
        if (_isPress || isCanNext)
            return;

        isCanNext = true;
        _onClick?.Invoke();
    }

    public void OnFinishedAnimation() => isCanSkip = true;

    public void OnPress() => Hold(true);

    public void OnRelease() => Hold(false);

    /// <summary>Ends the card from outside, as the player's deed in the running game does.</summary>
    public void Close()
    {
        isCanNext = true;
        Manager.SetPace(1);
        Node.Active = false;
        Manager.SetBlockTouch(false, TutorialManager.VeilAlpha);
    }

    protected override void OnShow()
    {
        if (answer == null)
            return;

        Listen(answer.Answered, OnClick);
        Listen(answer.Held, Hold);
    }

    // After its end a release must not stop the game again: nothing would ever start it.
    void Hold(bool isHeld)
    {
        if (!_isPress || isCanNext)
            return;

        Manager.SetBlockTouch(!isHeld, TutorialManager.VeilAlpha);
        view?.Active = !isHeld;
        Manager.SetPace(isHeld ? 1 : 0);
    }
}
