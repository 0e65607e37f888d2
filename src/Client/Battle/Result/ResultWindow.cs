using Tolvan;

/// <summary>The page of the result scene: it plays the panel that fits the battle and holds the popups that follow.</summary>
public sealed class ResultWindow : FrameWindow
{
    public ResultNormalMode resultNormalMode = null!;
    public ResultTeamMode resultTeamMode = null!;
    public ResultObserver resultObserver = null!;
    public ReceiveRematchPopup receiveRematchPopup = null!;
    public ReviewPopup reviewPopup = null!;
    public ChallengeModeRewardWindow challengeModeReward = null!;

    ePlayType _playType;

    public enum ePlayType
    {
        Normal,
        Team,
    }

    public eResult gameResult { get; set; }

    /// <summary>Null until the player has queued for another match.</summary>
    public BattleReady? battleReady { get; private set; }

    ResultPanel CurrentPanel =>
        _playType == ePlayType.Team ? resultTeamMode : ModelCenter.Battle.IsObserverUser ? resultObserver : resultNormalMode;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        if (args is not [ePlayType playType, ..])
        {
            onFinished?.Invoke(false);
            return;
        }

        _playType = playType;
        resultNormalMode.Node.Active = resultTeamMode.Node.Active = resultObserver.Node.Active = false;
        onFinished?.Invoke(true);
    }

    public override void StartProcess() => CurrentPanel.Play();

    public override bool BackPress() => base.BackPress() && CurrentPanel.BackPress();

    public void OpenBattleReady(BattleReady.eReadyType type)
    {
        battleReady ??= Prefab.Find(nameof(BattleReady))!.Spawn(Node, active: false).Get<BattleReady>()!;
        battleReady.SetData(type);
        battleReady.Open(null, this);
    }

    /// <summary>Rematches are agreed on the round result, in the battle: the answer given here goes nowhere.</summary>
    public void OpenReceiveRematchPopup(PlayerIconInfo senderIconInfo) => receiveRematchPopup.Open(null, this, args: senderIconInfo);

    public void OpenChallengeModeRewardWindow(Action onClose) => challengeModeReward.Open(null, this, _ => onClose());

    public void OpenReviewPopup() => reviewPopup.Open(null, this);
}
