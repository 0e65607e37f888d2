/*
 * Shows the running season's ranking or, failing that, the reason why there is none. Redraw
 * derives one state from LeagueModel, switches on the matching group and fills it; DrawSeason
 * handles the full view. Taps on rows and the first drawing both go through Choose, which keeps
 * the hero, the name and the marked row on the same player. Nothing is cached here, so each Redraw
 * starts again from the model.
 */
using Tolvan;
using static GameTextTag;

/// <summary>The running season: its ranking, the player's own row, the chosen rival's hero and the rewards for playing on.</summary>
public sealed class RankingTwoPage : View
{
    const float NoticeSeconds = 3;

    /// <summary>In minutes, after a season's end.</summary>
    const int CountingTime = 30;

    public Node mainGroup = null!;
    public Node timerGroup = null!;
    public RemainingTime remainTime = null!;
    public Node needToBattleCountGroup = null!;
    public Node prevRankingRecordIsNullGroup = null!;
    public Node loadFailGroup = null!;
    public Label loadFailText = null!;
    public RankingList rankingList = null!;
    public RankingElement myRankingElement = null!;
    public Label scoreCategoryLabel = null!;
    public Label myRemainCount = null!;
    public CharacterInfoUIController characterInfoUI = null!;
    public UserIconInfo userIconInfo = null!;
    public Label nickname = null!;
    public RankingTwoInfoWindow rankingTwoInfoWindow = null!;

    enum eRankingTwoListState
    {
        ResultOK,
        NeedToBattleCount,
        PrevRankingRecordIsNull,
        LoadFail,
    }

    protected override ISignal[] Signals => [League.ChangeRankingTwoList, League.ResponseRankingTwoPlayReward];

    static LeagueModel League => ModelCenter.League;

    /// <summary>
    /// The first match wins, so the order matters: without a response nothing else is looked at,
    /// and a record counts even when the season no longer runs. A running season without a record
    /// asks for battles.
    /// </summary>
    static eRankingTwoListState State => League switch
    {
        { rankingTwoListRes: null } => eRankingTwoListState.LoadFail,
        { IsHaveRankingTwoRecord: true } => eRankingTwoListState.ResultOK,
        { IsProcessRankingTwo: true } => eRankingTwoListState.NeedToBattleCount,
        _ => eRankingTwoListState.PrevRankingRecordIsNull,
    };

    /// <summary>A tap on a row of the list, or on the own one, shows that player.</summary>
    public void OnClickRow(RankingRow row) => Choose(row.Place!.Value);

    public void OnClickRewardInfoButton() => rankingTwoInfoWindow.Open(null, Node.Up<RankingWindow>());

    /// <summary>
    /// Only draws again from what the model holds; it sends no request.
    /// </summary>
    public void OnRefreshButton() => Redraw();

    public void OnClickGotoBattle()
    {
        Node.Up<RankingWindow>()!.Close();
        LobbySceneUIController.Instance.homeWindow.QuickRankMode();
    }

    protected override void Redraw()
    {
        var state = State;
        mainGroup.Active = state == eRankingTwoListState.ResultOK;
        needToBattleCountGroup.Active = state == eRankingTwoListState.NeedToBattleCount;
        prevRankingRecordIsNullGroup.Active = state == eRankingTwoListState.PrevRankingRecordIsNull;
        loadFailGroup.Active = state == eRankingTwoListState.LoadFail;

        if (state == eRankingTwoListState.ResultOK)
            DrawSeason();
        else if (state == eRankingTwoListState.LoadFail)
            loadFailText.Text = WhyThereIsNoList();
    }

    /// <summary>
    /// A league high enough to take part leaves the end of the season as the reason; a lower one is
    /// told which league it needs.
    /// </summary>
    static string WhyThereIsNoList() => (int)League.League >= FactorREFData.Instance.data.BattleclashAvailableLeague
        ? GameTextManager.GetText(ranking_text_finish)
        : LeagueStanding.TellClashLeague(error_battleClash_locked_league);

    /// <summary>
    /// Needs the entry's PlayerIconInfo, while a missing nickname becomes empty text.
    /// </summary>
    void Choose(SRankPointInfo place)
    {
        var player = place.PlayerIconInfo!;
        userIconInfo.Set(place.PlayerId, player.SelPIcon, player.League, player.Country, "", player.PhotoUrl);
        nickname.Text = player.Nickname ?? "";
        characterInfoUI.Set(place.PlayerId);
        rankingList.Select(place.PlayerId);
    }

    void DrawSeason()
    {
        // The rank is the position in the list plus one, so the model's order is the ranking.
        var ranking = League.rankingTwoInfoList.Select((entry, index) => entry.At(index + 1)).ToList();
        rankingList.Show(ranking);
        // MyRank counts from 1; at 0 the own row is set without a place.
        myRankingElement.Set(League.MyRank > 0 ? ranking[League.MyRank - 1] : null);
        scoreCategoryLabel.Text = GameTextManager.GetText(League.IsRankedByPoints ? battleclash_point : goods_battlestar);
        // Begins with the leader, which requires at least one entry; each redraw returns the
        // choice to that row.
        Choose(ranking[0]);

        var season = League.rankingTwoSchedule;
        // Without a season the comparison with null is false, which hides the timer.
        timerGroup.Active = season?.ScheduledEndTime > GameConfig.NowTime;
        if (season == null)
            return;

        remainTime.Show(() => season.ScheduledEndTime, () => timerGroup.Active = false, Utils.TimeLeft);
        // The notice comes only once the season has stopped running and up to 30 minutes past its
        // end: for one that ends at 20:00, until 20:30.
        if (!League.IsProcessRankingTwo && season.ScheduledEndTime.AddMinutes(CountingTime) >= GameConfig.NowTime)
            DialogManager.Instance.SystemEventMessage(GameTextManager.GetText(ranking_text_finish), NoticeSeconds);

        // With a limit of 10 and 4 battles fought, the text gets 6 and 10; a season without a
        // limit leaves it empty. The response cannot be null here, as State would have given
        // LoadFail.
        myRemainCount.Text = RankingTwoScheduleData.Instance.GetData(season.Id)?.PlayCountLimit is { } limit
            ? GameTextManager.GetText(challenge_mode_info_01, limit - League.rankingTwoListRes!.RankingTwoInfoMy!.BattleCnt, limit)
            : "";
    }
}
