using System.Collections.Concurrent;
using Brimzel.Design;
using Shared;
using Tolvan;

/// <summary>The seasons, in the order of their dates.</summary>
public sealed class SeasonData : Table<Season>
{
    public Season? GetPrevData(int currentId) => Rows.Zip(Rows.Skip(1)).FirstOrDefault(pair => pair.Second.Id == currentId).First;
}

/// <summary>The levels of each season.</summary>
public sealed class SeasonLevelData : Table<SeasonLevel>
{
    public SeasonLevel? GetLevelData(int level) => Find(row => row.Level == level);

    public List<SeasonLevel> GetSeasonData(int seasonId) => FindAll(row => row.SeasonId == seasonId);
}

/// <summary>The sets of season quests, each closed by a row that holds its main reward.</summary>
public sealed class SeasonQuestData : Table<SeasonQuest>
{
    /// <summary>The quests of a set, without its closing row.</summary>
    public List<SeasonQuest> GetAllData(int seasonQuestSet) =>
        FindAll(quest => quest.SeasonQuestSet == seasonQuestSet && !Closes(quest));

    public SeasonQuest? GetMaxQuestData(int seasonQuestSet) =>
        GetAllData(seasonQuestSet).Where(quest => quest.Order >= 0).MaxBy(quest => quest.Order);

    /// <summary>The closing row of a set.</summary>
    public SeasonQuest? GetLastQuestData(int seasonQuestSet) =>
        Find(quest => quest.SeasonQuestSet == seasonQuestSet && Closes(quest));

    static bool Closes(SeasonQuest quest) => (eSeasonQuestCategory)quest.Category == eSeasonQuestCategory.StopCompleted;
}

/// <summary>Which set of season quests is played from when; each runs until the next id starts.</summary>
public sealed class SeasonQuestScheduleData : Table<SeasonQuestSchedule>
{
    public SeasonQuestSchedule? NextSchedule(int currentScheduleId) =>
        GetData(currentScheduleId) is null ? null : GetData(currentScheduleId + 1);
}

/// <summary>The seasons of the battle pass, in the order of their dates.</summary>
public sealed class BattleStarEventScheduleData : Table<BattleStarEventSchedule>
{
    IEnumerable<(BattleStarEventSchedule Earlier, BattleStarEventSchedule Later)> Neighbours => Rows.Zip(Rows.Skip(1));

    public BattleStarEventSchedule? GetPrevScheduleData(int currentScheduleId) =>
        Neighbours.LastOrDefault(pair => pair.Later.Id == currentScheduleId).Earlier;

    public BattleStarEventSchedule? GetNextScheduleData(int currentScheduleId) =>
        Neighbours.LastOrDefault(pair => pair.Earlier.Id == currentScheduleId).Later;

    /// <summary>The season that has started and whose rewards can still be claimed.</summary>
    public BattleStarEventSchedule? GetScheduleFromDate(DateTime now) =>
        Find(season => season.ScheduledStartTime < now && now <= season.ScheduledRewardTime);

    public BattleStarEventSchedule? GetNextScheduleFromDate(DateTime now) => Find(season => season.ScheduledStartTime > now);
}

/// <summary>The steps of each season of the battle pass.</summary>
public sealed class BattleStarEventRewardData : Table<BattleStarEventReward>
{
    // The servers ask from many threads.
    readonly ConcurrentDictionary<int, List<BattleStarEventReward>> _battleStarEventDataList = [];

    public BattleStarEventReward? GetDataFromStep(int step) => Find(row => row.RewardStep == step);

    public IReadOnlyList<BattleStarEventReward> GetDataListFromScheduleID(int battleStarEventId) =>
        IsLoaded() ? _battleStarEventDataList.GetOrAdd(battleStarEventId, id => FindAll(step => step.BattleStarEventId == id)) : [];

    public List<Reward> GetSelectEpicPassMainRewards(int battleStarEventId) =>
        Totals(battleStarEventId, step => step.RewardIdBattlePassEmphasis, step => step.RewardIdBattlePass);

    public List<Reward> GetSelectRoyalPassMainRewards(int battleStarEventId) =>
        Totals(battleStarEventId, step => step.RewardIdBattlePass2Emphasis, step => step.RewardIdBattlePass2);

    public List<Reward> GetSelectEpicPassInfoRewards(int battleStarEventId) =>
        Totals(battleStarEventId, step => step.SelectBattlePassInfo, step => step.RewardIdBattlePass);

    public List<Reward> GetSelectRoyalPassInfoRewards(int battleStarEventId) =>
        Totals(battleStarEventId, step => step.SelectBattlePass2Info, step => step.RewardIdBattlePass2);

    /// <summary>The flagged rewards of one lane, with equal goods added up in the place of the first.</summary>
    List<Reward> Totals(int battleStarEventId, Func<BattleStarEventReward, byte> flag, Func<BattleStarEventReward, int> lane) =>
    [
        .. GetDataListFromScheduleID(battleStarEventId)
            .Where(step => flag(step) == 1)
            .Select(step => Tables.Reward.GetData(lane(step)))
            .OfType<Reward>()
            .GroupBy(reward => (reward.Type, reward.ReferenceIndex))
            .Select(equal => equal.Aggregate(Sum)),
    ];

    static Reward Sum(Reward first, Reward second) => new()
    {
        Type = first.Type,
        ReferenceIndex = first.ReferenceIndex,
        RewardMin = first.RewardMin + second.RewardMin,
        RewardMax = first.RewardMax + second.RewardMax,
    };
}
