/*
 * The season is open to a player while it runs and the player's league has reached FirstLeague.
 * Redraw turns this into the closed cover, the rank and the countdown, and the end of the
 * countdown calls UpdateUI. OnClick is more lenient than the cover: a player with a record can
 * still open the ranking after the season.
 */
using static GameTextManager;

/// <summary>Leads to the season's ranking, which opens at a league; it shows the time left and the player's rank.</summary>
public sealed class RankingTwoButton : View
{
    public Node closedGroup = null!;
    public Node rewardMark = null!;
    public Label myRank = null!;
    public RemainingTime remainTime = null!;

    protected override ISignal[] Signals => [League.ChangeRankingTwoList, League.ResponseRankingTwoPlayReward];

    static LeagueModel League => ModelCenter.League;

    static int FirstLeague => FactorREFData.Instance.data.BattleclashAvailableLeague;

    public void OnClick()
    {
        // The league is tested first, so below it even a record does not open the ranking.
        if ((int)League.League < FirstLeague)
            Popups.Toast(LeagueStanding.TellClashLeague(GameTextTag.error_battleClash_locked_league));
        else if (League.IsHaveRankingTwoRecord || League.IsProcessRankingTwo)
            LobbySceneUIController.Instance.OpenRankingPopupWindow();
        else
            Popups.Toast(GameTextTag.battlestar_event_closed);
    }

    protected override void Redraw()
    {
        var isOpen = League.IsProcessRankingTwo && (int)League.League >= FirstLeague;
        // Without a schedule the end lies in the distant past, which keeps the countdown hidden
        // below.
        var end = League.rankingTwoSchedule?.ScheduledEndTime ?? DateTime.MinValue;
        closedGroup.Active = !isOpen;
        rewardMark.Active = League.IsGetRankingTwoReward(Tolvan.eRankingTwoPlayRewardType.BattleCnt);
        // Without a record, or with a rank of 0, the plain title stands in place of the rank.
        myRank.Text = League is { IsHaveRankingTwoRecord: true, MyRank: > 0 }
            ? GetText(GameTextTag.rank_reward_text_1, League.MyRank)
            : GetText(GameTextTag.ranking_title);
        remainTime.Node.Active = isOpen && end > GameConfig.NowTime;
        remainTime.Show(() => end, UpdateUI, Utils.TimeLeft);
    }
}
