/*
 * Counts down to changes in challenges, seasons and rankings, and asks the server for the new
 * state when one comes. The Set methods read the end from the player's or league's current data
 * and pass it to Count. Most answers return through Then, which sets the same timer again while
 * the lobby lives. For the battle star event the first call accepts a moment already past, but
 * after an answer only a future one counts.
 */
namespace Client;

// The countdowns to the next change of each season and schedule in which the player takes part.
public sealed partial class LobbyTimers
{
    const int ScoreRewardMinutes = 30;

    public MultiTimer? challengeTimer;
    public MultiTimer? battleStarEventStartTimer;
    public MultiTimer? seasonQuestTimer;
    public MultiTimer? gameModeChallengeTimer;
    public MultiTimer? rankingTwoTimer;
    public MultiTimer? requestRankingTwoScoreRewardTimer;

    /// <summary>
    /// The request at the end has no callback; the timer is set again through
    /// Player.ChangeChallengeList, which StartSchedule listens to.
    /// </summary>
    public void SetChallengeTimer() =>
        Count(ref challengeTimer, "Challenge Timer", Player.ChallengeList?.DailyEndDate, UpdateChallengeTimer);

    /// <summary>A season that ended during a battle is renewed at once.</summary>
    public void SetBattleStarEventStartTimer() => AwaitBattleStarChange(NextBattleStarChange());

    /// <summary>
    /// The end is the start of the following season, and without one no timer starts.
    /// </summary>
    public void SetSeasonQuestTimer() => Count(ref seasonQuestTimer, "SeasonQuest Timer",
        ModelCenter.SeasonQuest.QuestScheduleData is { } season
            && SeasonQuestScheduleData.Instance.NextSchedule(season.Id)?.ScheduledStartTime is { } start && start > DateTime.MinValue
            ? start
            : null,
        UpdateSeasonQuestTimer);

    public void SetGameModeChallengeTimer() => Count(ref gameModeChallengeTimer, "GameMode Challenge Timer",
        Player.GameModeChallengeSchedule?.ScheduledEndTime, RenewGameModeChallenge);

    public void SetRankingTwoTimer()
    {
        var league = ModelCenter.League;
        // A known next season takes precedence; the end of the present one is only the fallback.
        var change = league.rankingTwoSchedule_Next?.ScheduledStartTime ?? league.rankingTwoSchedule?.ScheduledEndTime;
        Count(ref rankingTwoTimer, "RankingTwo Timer", Ahead(change) ?? DateTime.MaxValue,
            () => ModelCenter.League.RequestRankingTwoList(Then(SetRankingTwoTimer)));
    }

    public void SetRequestRankingTwoScoreRewardTimer()
    {
        var league = ModelCenter.League;
        // Between seasons the reward belongs to the previous one, so its end is used.
        var season = league.IsProcessRankingTwo
            ? league.rankingTwoSchedule
            : league.rankingTwoListRes?.RankingTwoPrevInfo?.RankingTwoSchedule;
        Count(ref requestRankingTwoScoreRewardTimer, "Request RankingTwoScoreReward Timer",
            season?.ScheduledEndTime.AddMinutes(ScoreRewardMinutes), RequestScoreReward);
    }

    static DateTime? NextBattleStarChange()
    {
        var (seasons, id) = (BattleStarEventScheduleData.Instance, Player.BattleStarEventInfo?.ScheduleId ?? 0);
        // In a season that runs from the 1st to the 8th, the 5th gives the 8th. Outside it the
        // next schedule's start is returned, which may already have passed.
        return seasons.GetData(id) is { } season && season.ScheduledStartTime < Now && Now < season.ScheduledEndTime
            ? season.ScheduledEndTime
            : seasons.GetNextScheduleData(id)?.ScheduledStartTime;
    }

    static void UpdateChallengeTimer() => WebManager.Instance.RequestChallengeList(null);

    static void RequestScoreReward()
    {
        var league = ModelCenter.League;
        if (league.rankingTwoListRes?.RankingTwoPrevInfo is not { } previous)
            return;

        // The reward needs the season's id; when the previous info lacks its schedule, the list is
        // requested instead.
        if (previous.RankingTwoSchedule is { } season)
            league.RequestRankingTwoReward(season.Id, null);
        else
            league.RequestRankingTwoList(null);
    }

    // An answer that still names the old season must not be asked for again and again.
    void AwaitBattleStarChange(DateTime? change) =>
        Count(ref battleStarEventStartTimer, "BattleStarEvent Start Timer", change ?? DateTime.MaxValue,
            () => WebManager.Instance.RequestBattleStarEventInfo(
                Then(() => AwaitBattleStarChange(Ahead(NextBattleStarChange())), onlyOnSuccess: true)));

    void UpdateSeasonQuestTimer() => ModelCenter.SeasonQuest.RequestSeasonQuestInfo(Then(SetSeasonQuestTimer));

    void RenewGameModeChallenge()
    {
        // The schedule must be renewed first, as the setter reads its end.
        Player.ResetGMChallengeModeDate();
        SetGameModeChallengeTimer();
    }
}
