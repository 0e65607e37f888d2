/// <summary>Warns of a bad connection; with none at all it stops the own hero, and soon connects anew.</summary>
public sealed class NetworkWarnigUI : Component
{
    public enum eState
    {
        None,
        Warning,
        Block,
    }

    public const float WAIT_TIME = 5;

    public Node warningImage = null!;
    public Node warningText = null!;

    public eState State { get; private set; }

    public void SetState(eState state)
    {
        // Lowered before the comparison below, so that a repeated Block finds the stored Warning
        // and changes nothing. A spectator thus gets the image, but no text, no hidden pad and no
        // forced reconnect.
        if (state == eState.Block && SpectatorMode.IsWatching)
            state = eState.Warning;
        if (GameSceneManager.Instance is not { IsPlaying: true } || state == State)
            return;

        State = state;
        warningImage.Active = state != eState.None;
        warningText.Active = state == eState.Block;
        BlockInput(state == eState.Block);

        // Drops a pending reconnect, so a connection that recovers within WAIT_TIME is left alone.
        Cancel();
        if (state == eState.Block)
            After(WAIT_TIME, WaitTimer);
    }

    static void BlockInput(bool isBlocked)
    {
        // With no living hero the pad is left as it is, both on blocking and on release.
        if (HeroManager.Instance.MyHero is not { IsDead: false } hero)
            return;

        var pad = GameSceneUIController.Instance.dPad;
        if (!isBlocked)
        {
            pad.ShowUI();
            return;
        }

        hero.StopJoyStickHero();
        hero.StopMove(isNetSyncClear: true);
        pad.joystick.ResetControl();
        pad.HideUI();
    }

    static void WaitTimer()
    {
        // A reconnect may have begun during the wait; a second one is not started on top of it.
        if (!BattleNetManager.Instance.IsReconnecting)
            BattleNetManager.Instance.ForceReconnect();
    }
}
