/*
 * Holds the server's last ranking answer and derives from it the season, the group's entries and
 * the player's own place. SetRankingTwoList takes in such an answer, asks for the previous
 * season's reward when one is named, and reads back the list that SavePrevRankingTwoList stored at
 * the start of a ranked battle, so that the places before and after can be compared. World
 * rankings are held apart from this, one answer per type, and GetWorldRanking turns to the server
 * only when the held one is missing or stale.
 */
using Tolvan;
using TolvanGame;

// The ranking season with its group list and rewards, and the world rankings.
public partial class LeagueModel
{
    const string PrevListKey = "PrevRankingTwoList";
    const int NoSeason = -1;
    const int Unranked = -1;

    readonly List<WorldRanking> worldRanking = [];

    public Signal ChangeRankingTwoList { get; } = new();
    public Signal ChangeRankingTwoReward { get; } = new();
    public Signal ResponseRankingTwoPlayReward { get; } = new();

    /// <summary>
    /// Null until the first answer with IsRankingInit set. A later answer without it leaves the old
    /// one here, so the season can be outdated while IsProcessRankingTwo is false.
    /// </summary>
    public RankingTwoListRes? rankingTwoListRes { get; private set; }
    public RankingTwoRewardRes? rankingTwoRewardRes { get; private set; }
    public RankingTwoMyWorldRes rankingTwoMyWorldRes { get; set; } = new();
    public RankingTwoSchedule? rankingTwoSchedule => rankingTwoListRes?.RankingTwoSchedule;
    public RankingTwoSchedule? rankingTwoSchedule_Next => rankingTwoListRes?.RankingTwoSchedule_Next;

    /// <summary>The season counts points of its own, not the league's stars; false for one that the tables do not know.</summary>
    public bool IsRankedByPoints => rankingTwoSchedule is { } season
        && RankingTwoScheduleData.Instance.GetData(season.Id)?.RankCategory == (int)eRankingTwoScheduleRankCategory.RoyalRumble;

    /// <summary>The season was running when its list came.</summary>
    public bool IsProcessRankingTwo { get; private set; }

    /// <summary>The league in which the player is ranked this season.</summary>
    public eLeague League_RankingTwoList { get; private set; }

    /// <summary>The player's place in the group, from 1; -1 without one.</summary>
    public int MyRank { get; private set; } = Unranked;

    /// <summary>The player's place before the last ranked battle; 0 without one.</summary>
    public int PrevMyRank => OwnPlaceIn(prevRankingTwoInfoList);

    /// <summary>A ranked battle has started, and what it did to the ranking has not been shown.</summary>
    public bool IsChangedRankingTwoList { get; private set; }

    /// <summary>The last season's result has come and was not shown yet.</summary>
    public bool HasNewSeasonResult { get; private set; }

    public List<RankingTwoInfo> rankingTwoInfoList { get; } = [];
    public List<RankingTwoInfo> prevRankingTwoInfoList { get; private set; } = [];
    public int TotalUserCount => rankingTwoInfoList.Count;
    public bool IsHaveRankingTwoRecord => OwnSeason?.BattleCnt > 0 && rankingTwoInfoList.Count > 0;

    /// <summary>
    /// The player's own counters for the season. The name is qualified because RankingTwoInfo alone
    /// means the entry type of the lists above.
    /// </summary>
    Tolvan.RankingTwoInfo? OwnSeason => rankingTwoListRes?.RankingTwoInfoMy;

    public void SetRankingTwoList(RankingTwoListRes res)
    {
        // Stands before the check of IsRankingInit, so the last season's reward is asked for even
        // when no ranking is set up now.
        if (res.RankingTwoPrevInfo?.RankingTwoSchedule is { } previous)
            RequestRankingTwoReward(previous.Id, null);

        // Looks at the list held since the answer before, as the stored one is read only further
        // down.
        if (prevRankingTwoInfoList.Count == 0)
            IsChangedRankingTwoList = false;

        IsProcessRankingTwo = false;
        if (!res.IsRankingInit)
            return;

        var now = GameConfig.NowTime;
        prevRankingTwoInfoList = StoredObject.Read(PrevListKey, RankingTwoInfo.Load) ?? [];
        // Must precede the lines below, since rankingTwoSchedule and OwnSeason read from it.
        rankingTwoListRes = res;
        // Both ends count as running. The value is settled here and does not turn false by itself
        // when the season's end passes.
        IsProcessRankingTwo = rankingTwoSchedule is { } season && season.ScheduledStartTime <= now && now <= season.ScheduledEndTime;
        League_RankingTwoList = (eLeague?)OwnSeason?.League ?? League_RankingTwoList;
        // An answer without points leaves the group list and MyRank as they were.
        if (res.RankingTwoInfoPoints is { } points)
        {
            rankingTwoInfoList.Clear();
            rankingTwoInfoList.AddRange(points.Select(RankingTwoInfo.Of));
            // OwnPlaceIn gives 0 for a player who is not listed, which becomes -1 here; PrevMyRank
            // keeps the 0.
            MyRank = OwnPlaceIn(rankingTwoInfoList) is > 0 and var place ? place : Unranked;
        }

        ChangeRankingTwoList.Raise();
    }

    public void SetRankingTwoReward(RankingTwoRewardRes res)
    {
        rankingTwoRewardRes = res;
        HasNewSeasonResult = res.RankingTwoPrevInfo != null;
        ChangeRankingTwoReward.Raise();
    }

    public void CheckSeasonResult() => HasNewSeasonResult = false;

    public void SetRankingTwoWorldList(RankingTwoWorldListRes res)
    {
        // Removing first keeps one entry per type, so Find in GetWorldRanking cannot meet an older
        // one.
        worldRanking.RemoveAll(held => held.type == res.RankType);
        worldRanking.Add(new WorldRanking(res.RankType, res));
    }

    /// <summary>Keeps the group's list as it stands when a ranked battle starts.</summary>
    public void SavePrevRankingTwoList()
    {
        // An empty list must not replace the stored one, and other modes do not touch the ranking.
        if (ModelCenter.Battle.MatchMode != eMatchMode.RankingTwo || rankingTwoInfoList.Count == 0)
            return;

        // Only the stored copy changes now; prevRankingTwoInfoList and PrevMyRank follow when
        // SetRankingTwoList next reads it.
        RankingTwoInfo.Save(PrevListKey, rankingTwoInfoList);
        IsChangedRankingTwoList = true;
    }

    public void CheckChangedRankingTwoList() => IsChangedRankingTwoList = false;

    /// <summary>Whether a reward for battles played waits.</summary>
    public bool IsGetRankingTwoReward(eRankingTwoPlayRewardType type) =>
        type == eRankingTwoPlayRewardType.BattleCnt && OwnSeason is { } own && rankingTwoSchedule is { } season
        && RankingTwoPlayRewardData.Instance.GetDatas(season.GroupId)
            .Exists(step => own.BattleCntReward < step.ReferenceValue && step.ReferenceValue <= own.BattleCnt);

    /// <summary>
    /// A player without a record has played nothing and may play. With a limit of 10, 9 battles
    /// leave one and 10 leave none; a season missing from the tables allows none.
    /// </summary>
    public bool IsRemainRankingTwoPlayCount() => rankingTwoSchedule is { } season
        && RankingTwoScheduleData.Instance.GetData(season.Id) is { } rules
        && (OwnSeason is null || OwnSeason.BattleCnt < rules.PlayCountLimit);

    public bool IsOpenTeamMode() => rankingTwoListRes is { } list
        && list.TeamBattleStartTime < GameConfig.NowTime && GameConfig.NowTime < list.TeamBattleEndTime;

    public void RequestRankingTwoList(Action<bool>? onFinished) =>
        ModelRequest.Ask(new RankingTwoListReq(), Waiting.Dimmed, onFinished);

    public void RequestRankingTwoReward(int scheduleId, Action<bool>? onFinished) =>
        ModelRequest.Ask(new RankingTwoRewardReq { ScheduleId = scheduleId }, Waiting.Dimmed, onFinished);

    public void RequestRankingTwoMyWorld(Action<bool>? onFinished) =>
        ModelRequest.Ask(new RankingTwoMyWorldReq(), Waiting.Dimmed, onFinished);

    public void RequestRankingTwoPlayReward(
        eRankingTwoPlayRewardType type, Action<bool, List<GoodsInfo>?, List<RirerTakeInfo>?>? onFinished)
    {
        // Refuses without asking the server when the value already rewarded has reached the
        // counter, as with 5 rewarded and 5 reached, or when there is no season. The signal is not
        // raised then.
        if (OwnSeason is not { } own || own.BattleCntReward >= CounterOf(own, type)
            || rankingTwoSchedule is not { Id: not NoSeason } season)
        {
            onFinished?.Invoke(false, null, null);
            return;
        }

        var request = new RankingTwoPlayRewardReq { ScheduleId = season.Id, PlayRewardType = type };
        ModelRequest.Send(request, Waiting.Dimmed, answer =>
        {
            if (answer.Succeeded)
            {
                // Moves the rewarded mark up before the callback runs, so that
                // IsGetRankingTwoReward no longer reports the steps just paid.
                OwnSeason?.BattleCntReward = answer.RewardedValue;
                onFinished?.Invoke(true, answer.Takes, answer.RirerTakes);
            }
            else
            {
                onFinished?.Invoke(false, null, null);
            }

            // Raised after the callback, and for a failed answer too.
            ResponseRankingTwoPlayReward.Raise();
        });
    }

    /// <summary>Answers at once with a list that is not older than a minute, and asks the server otherwise.</summary>
    public void GetWorldRanking(eWorldRankType type, Action<bool, RankingTwoWorldListRes?>? onFinished)
    {
        if (worldRanking.Find(held => held.type == type) is { IsStale: false } fresh)
            onFinished?.Invoke(true, fresh.worldRanking);
        else
            RequestRankingTwoWorldList(type, onFinished);
    }

    static void RequestRankingTwoWorldList(eWorldRankType type, Action<bool, RankingTwoWorldListRes?>? onFinished) =>
        ModelRequest.Send(new RankingTwoWorldListReq { RankType = type }, Waiting.Spinner, answer =>
        {
            // An answer that succeeds without a ranking set up counts as a failure, so the
            // callback gets a list only together with true.
            var isListed = answer.Succeeded && answer.IsRankingInit;
            onFinished?.Invoke(isListed, isListed ? answer : null);
        });

    /// <summary>
    /// The place is the position in the list's own order: index 2 gives 3, and the -1 of a missing
    /// player gives 0.
    /// </summary>
    static int OwnPlaceIn(List<RankingTwoInfo> list) => list.FindIndex(entry => entry.playerId == ModelCenter.Player.PlayerId) + 1;

    public static int CounterOf(Tolvan.RankingTwoInfo season, eRankingTwoPlayRewardType type) => type switch
    {
        eRankingTwoPlayRewardType.Point => season.Point,
        eRankingTwoPlayRewardType.KillCnt => season.KillCnt,
        eRankingTwoPlayRewardType.WinCnt => season.WinCnt,
        _ => season.BattleCnt,
    };

    /// <summary>A world ranking, and when it came.</summary>
    sealed record WorldRanking(eWorldRankType type, RankingTwoWorldListRes worldRanking)
    {
        /// <summary>In minutes.</summary>
        const double REFRESH_TIME = 1;

        readonly DateTime received = GameConfig.NowTime;

        /// <summary>
        /// A ranking received at 12:00:00 still serves at 12:01:00 and is stale right after.
        /// </summary>
        public bool IsStale => received.AddMinutes(REFRESH_TIME) < GameConfig.NowTime;
    }
}
