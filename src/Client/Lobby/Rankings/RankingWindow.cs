/// <summary>The rankings under three tabs: the running season's, which it always opens with, the world's and that of the teams.</summary>
public sealed class RankingWindow : LobbyPopup
{
    public UITabController mainTabController = null!;
    public RankingTwoPage rankingTwoPage = null!;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        mainTabController.SetTab(0);
        onFinished?.Invoke(true);
    }
}
