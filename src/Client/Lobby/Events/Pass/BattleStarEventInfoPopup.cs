/*
 * Shows two help texts and the selected rewards of the epic and the royal lane for the current
 * season. OpenReady refuses to open without a season, which is why Redraw can read its Id
 * unchecked.
 */
using Brimzel.Design;
using static GameTextTag;

/// <summary>Explains the battle pass, with the best of what its two lanes hold.</summary>
public sealed class BattleStarEventInfoPopup : LobbyPopup
{
    public Label informaion = null!;
    public Grid epicPassRewardsGrid = null!;
    public Grid royalPassRewardsGrid = null!;

    static BattleStarEventSchedule? Season => ModelCenter.Player.currentBattleStarEventScheduleData;

    public override void OpenReady(Action<bool>? onFinished, params object[] args) => onFinished?.Invoke(Season != null);

    protected override void Redraw()
    {
        informaion.Text =
            $"{GameTextManager.GetText(battlestar_event_helptext5)}\n{GameTextManager.GetText(battlestar_event_helptext6)}";
        // The season's Id picks the rewards, so a new season changes both grids without any change
        // here.
        Show(epicPassRewardsGrid, BattleStarEventRewardData.Instance.GetSelectEpicPassInfoRewards(Season!.Id));
        Show(royalPassRewardsGrid, BattleStarEventRewardData.Instance.GetSelectRoyalPassInfoRewards(Season.Id));
    }

    static void Show(Grid grid, List<Reward> rewards) =>
        Lists.Bind(grid, rewards, (GoodsInfoCard card, Reward reward) => card.SetData(reward));
}
