/// <summary>The day's challenges.</summary>
public sealed class ChallengeWindow : LobbyPopup
{
    public ChallengeDailyController dailyController = null!;

    protected override ISignal[] Signals => [ModelCenter.Player.ChangeChallengeList];

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // A list already held opens the window at once; only a missing one is requested, and then
        // onFinished goes along with the request instead of being called here.
        if (ModelCenter.Player.ChallengeList == null)
            WebManager.Instance.RequestChallengeList(onFinished);
        else
            onFinished?.Invoke(true);
    }

    public override void StartProcess() => Lobby.OrderMyUserInfoUI(this);

    protected override void Redraw()
    {
        dailyController.SetDate();
        ModelCenter.Guide.CheckChallengeList(notify: true);
    }
}
