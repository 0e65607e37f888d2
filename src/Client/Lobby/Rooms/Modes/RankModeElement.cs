/*
 * Draws the ranked season's card and leads to its ranking and rewards. Signals of the league model
 * trigger Redraw, which sets the lock, then the season's fee, plays and time, and last the next
 * reward through DrawNextReward. That method leaves its progress in _currentCnt and _nextMaxCnt,
 * from which OnClickRewardButton tells whether a tap may open the ranking.
 */
using static GameTextTag;

/// <summary>The card of the ranked season: its fee, the plays and the time left, and the way to the next reward.</summary>
public sealed class RankModeElement : BattleModeElement
{
    public Node seasonGroup = null!;
    public Node remainTimerGroup = null!;
    public RemainingTime remainTime = null!;
    public Label costLabel = null!;
    public Button infoButton = null!;
    public Bar progressBar = null!;
    public Label progressText = null!;
    public GoodsInfoCard card = null!;
    public Label myRemainCount = null!;
    public Node thumbnailCover = null!;

    int _currentCnt;
    int _nextMaxCnt;

    /// <summary>
    /// A league that is too low is named first, even between seasons; only players who have the
    /// league are told that the event is closed.
    /// </summary>
    public override string Refusal => HasClashLeague
        ? GameTextManager.GetText(battlestar_event_closed)
        : LeagueStanding.TellClashLeague(error_battleClash_locked_league);

    /// <summary>Between the seasons the card leads to the last one's ranking.</summary>
    public bool LeadsToRanking => HasClashLeague && (League.IsHaveRankingTwoRecord || League.IsProcessRankingTwo);

    protected override ISignal[] Signals =>
        [League.ChangeLeagueTwo, League.ChangeRankingTwoList, League.ResponseRankingTwoPlayReward];

    static LeagueModel League => ModelCenter.League;

    public void OnClickRewardButton()
    {
        // The result is ignored, so a single tap both centres the card and goes on.
        TakeCentre();
        if (_currentCnt >= _nextMaxCnt)
            Lobby.OpenRankingPopupWindow();
    }

    public void OnClickInfoButton()
    {
        TakeCentre();
        Lobby.OpenRankingTwoRewardInfoWindow();
    }

    protected override void Redraw()
    {
        var season = League.rankingTwoSchedule;
        // Must come first, because it sets IsAvailable, which the timer group and the cover read
        // below.
        SetAvailable(HasClashLeague && League.IsProcessRankingTwo);
        infoButton.Node.Active = HasClashLeague && Lobby.Links.Has(LobbyTarget.RankingRewardWindow);
        seasonGroup.Active = season != null;
        remainTimerGroup.Active = IsAvailable;
        thumbnailCover.Active = IsAvailable && !League.IsRemainRankingTwoPlayCount();
        if (season == null)
            return;

        // Until the ranking has been received, an empty record stands in for the player's own.
        var mine = League.rankingTwoListRes?.RankingTwoInfoMy ?? new();
        var limit = RankingTwoScheduleData.Instance.GetData(season.Id)?.PlayCountLimit ?? 0;
        costLabel.Text = season.EnterGoldFee.ToString("n0");
        myRemainCount.Text = GameTextManager.GetText(challenge_mode_info_01, limit - mine.BattleCnt, limit);
        // Redraw is handed over only while the end lies ahead. For a season already over, a
        // callback that fired at once would lead straight back here, again and again.
        remainTime.Show(
            () => season.ScheduledEndTime, season.ScheduledEndTime > GameConfig.NowTime ? Redraw : null, Utils.TimeLeft);
        DrawNextReward(mine.BattleCnt, mine.BattleCntReward);
    }

    /// <param name="rewarded">The number of battles for which the last reward was taken.</param>
    void DrawNextReward(int played, int rewarded)
    {
        var next = RankingTwoPlayRewardData.Instance.GetNextData(rewarded);
        var start = RankingTwoPlayRewardData.Instance.GetPrevData(rewarded)?.ReferenceValue ?? 0;
        // True when the row found lies no higher than the battles already rewarded. Without a row
        // the comparison with null is false.
        var isTaken = rewarded >= next?.ReferenceValue;
        // The subtraction binds before the ??, so a missing row gives 0 rather than a negative
        // step.
        _nextMaxCnt = next?.ReferenceValue - start ?? 0;
        // Counts within the current step only. With start 10, next 30 and 17 battles played this
        // gives 7 of 20; with 35 played it is capped at 20 of 20.
        _currentCnt = isTaken ? _nextMaxCnt : Math.Min(played - start, _nextMaxCnt);

        var isReached = _currentCnt >= _nextMaxCnt;
        // A completed step gives 1 outright, so 0 of 0 is never divided.
        LeagueProgress.Fill(progressBar, isReached ? 1 : _currentCnt / (float)_nextMaxCnt, isGolden: isReached);
        progressText.Text = $"{_currentCnt}/{_nextMaxCnt}";

        var reward = next == null ? null : RewardData.Instance.GetData(next.RewardId);
        // A taken reward also counts as reached, because its count was set to the full step, so
        // isTaken has to be tested first.
        var state = isTaken ? GoodsInfoCard.eState.Received : isReached ? GoodsInfoCard.eState.Active : GoodsInfoCard.eState.Normal;
        card.Node.Active = reward != null;
        card.SetData(reward, state, isReached ? GoodsInfoCard.eUIDesign.Green : GoodsInfoCard.eUIDesign.Normal);
    }
}
