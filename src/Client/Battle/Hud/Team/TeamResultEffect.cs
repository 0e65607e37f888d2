/// <summary>The banner that tells a team it has won or lost, after "time is up" when the clock decided.</summary>
public sealed class TeamResultEffect : Component
{
    public float TIME_OVER_TIME = 1.5f;
    public float WAIT_EFFECT_TIME = 5;

    public Node uiRoot = null!;
    public Node fadeEffect = null!;
    public Node timeOutEffect = null!;
    public Node winEffect = null!;
    public Node loseEffect = null!;

    /// <param name="onEnd">Runs at once when a banner is up already.</param>
    public void Show(bool isTimeOut, bool isWin, Action? onEnd)
    {
        if (uiRoot.Active)
            onEnd?.Invoke();
        else
            Run(Announce(isTimeOut, isWin, onEnd));
    }

    /// <summary>A banner that is under way runs on unseen, so that its completion is never lost.</summary>
    public void Hide() => uiRoot.Active = false;

    IEnumerator<Wait> Announce(bool isTimeOut, bool isWin, Action? onEnd)
    {
        uiRoot.Active = true;
        if (isTimeOut)
        {
            timeOutEffect.Active = true;
            yield return Wait.Seconds(TIME_OVER_TIME);

            timeOutEffect.Active = false;
        }

        UiSound.Play(isWin ? eSound.UI24 : eSound.UI25);
        GameSceneManager.PlayVoice(isWin ? eSound.V_Victory : eSound.V_Defeat);
        (fadeEffect.Active, winEffect.Active, loseEffect.Active) = (true, isWin, !isWin);
        if (isWin)
            HeroManager.Instance.MyHero?.PoseForVictory();

        yield return Wait.Seconds(WAIT_EFFECT_TIME);

        onEnd?.Invoke();
    }
}
