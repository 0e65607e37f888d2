namespace Client;

/// <summary>A result that is revealed step by step. Skipping runs the same steps without their pauses, so both end alike.</summary>
public abstract class ResultPanel : Component
{
    public Node skipEventTrigger = null!;
    public Node closeButton = null!;

    protected bool IsSkipping { get; private set; }

    protected static BattleModel Battle => ModelCenter.Battle;

    /// <summary>Shows the panel and starts its reveal. One that cannot be drawn leads to the lobby, never to a dead screen.</summary>
    public void Play()
    {
        if (!HasResult())
            return;

        IsSkipping = false;
        Node.Active = true;
        Run(Revealing(), nameof(Revealing));
    }

    public void OnClickSkipTrigger()
    {
        skipEventTrigger.Active = false;
        IsSkipping = true;
    }

    public void OnClickCloseButton() => Node.Up<GameResultUIController>()!.LoadLobbyScene();

    /// <summary>The back key is the skip area while that is up, and then the close button.</summary>
    /// <returns>True when it was not handled.</returns>
    public bool BackPress()
    {
        if (skipEventTrigger.Shown)
            OnClickSkipTrigger();
        else if (closeButton.Shown)
            OnClickCloseButton();
        else
            return true;

        return false;
    }

    /// <summary>Whether there is anything to show; if not, the player has been told or led away.</summary>
    protected virtual bool HasResult()
    {
        if (Battle.BattleReward is not null)
            return true;

        DialogManager.HideIndicator(forceHide: true);
        DialogManager.Instance.ShowErrorRestartPopup();
        return false;
    }

    /// <summary>Shows one thing after the other and yields the seconds to pause between them.</summary>
    protected abstract IEnumerable<float> Reveal();

    /// <summary>What follows once everything stands.</summary>
    protected virtual void OnRevealed() { }

    protected void Sound(eSound sound)
    {
        if (!IsSkipping)
            UiSound.Play(sound);
    }

    IEnumerator<Wait> Revealing()
    {
        using var steps = Reveal().GetEnumerator();
        var (hasMore, reward) = (true, Battle.BattleReward);
        while (hasMore)
        {
            if (!Guarded.Call(() => hasMore = steps.MoveNext(), "Showing the result"))
            {
                yield return Wait.Until(() => !SceneControlManager.Instance.IsChangingScene);
                OnClickCloseButton();
                yield break;
            }

            var end = Time.Now + (hasMore ? steps.Current : 0);
            yield return Wait.Until(() => IsSkipping || Time.Now >= end);

            // The next battle has begun, and the model has forgotten this one.
            if (Battle.BattleReward != reward)
                yield break;
        }

        skipEventTrigger.Active = false;
        closeButton.Active = true;
        OnRevealed();
    }
}
