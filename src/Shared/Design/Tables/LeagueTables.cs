using Brimzel.Design;
using Shared;

/// <summary>The ladder of leagues, from the lowest up.</summary>
public sealed class LeagueTwoData : Table<LeagueTwo>
{
    public IReadOnlyList<LeagueTwo>? GetDatas() => Datas;

    public int GetMaxLeagueId() => Rows.LastOrDefault()?.Id ?? 0;
}

/// <summary>The settings of each ranking season; its dates come from the server.</summary>
public sealed class RankingTwoScheduleData : Table<RankingTwoSchedule>;

/// <summary>What the places of a ranking season win, by league.</summary>
public sealed class RankingTwoRewardData : Table<RankingTwoReward>
{
    public RankingTwoReward? GetData(int groupId, int leagueId) => GetDatas(groupId, leagueId).FirstOrDefault();

    public List<RankingTwoReward> GetDatas(int groupId, int leagueId) =>
        FindAll(bracket => bracket.GroupId == groupId && bracket.LeagueId == leagueId);

    public Reward? GetRewardData(int groupId, int leagueId, int rank) =>
        GetDatas(groupId, leagueId).Find(row => row.GroupLimitRank >= rank) is { } bracket
            ? Tables.Reward.GetData(bracket.RewardId)
            : null;
}

/// <summary>The track of rewards for playing ranked battles.</summary>
public sealed class RankingTwoPlayRewardData : Table<RankingTwoPlayReward>
{
    public List<RankingTwoPlayReward> GetDatas(int groupId) => FindAll(step => step.GroupId == groupId);

    /// <summary>The first step that is not reached yet, or else the last one.</summary>
    public RankingTwoPlayReward? GetNextData(int referenceValue) => Rows.ElementAtOrDefault(PlaceOfNext(referenceValue));

    /// <summary>The step before <see cref="GetNextData"/>, and so never the last one.</summary>
    public RankingTwoPlayReward? GetPrevData(int referenceValue) => Rows.ElementAtOrDefault(PlaceOfNext(referenceValue) - 1);

    public RankingTwoPlayReward? GetLastData() => Rows.LastOrDefault();

    int PlaceOfNext(int referenceValue) =>
        Rows.Count < 2 ? -1 : Math.Min(Rows.TakeWhile(step => step.ReferenceValue <= referenceValue).Count(), Rows.Count - 1);
}
