using Brimzel.Design;
using Shared;

/// <summary>The steps of all quest lines; a line is the rows of one category and condition.</summary>
public sealed class QuestData : Table<Quest>
{
    public List<Quest> GetValidData() => [.. Rows];

    /// <summary>The first step of a line.</summary>
    public Quest? GetData(eQuestCategory category, int conditionValue1) =>
        Find(step => step.Category == (int)category && step.ConditionValue1 == conditionValue1);
}

/// <summary>The challenges that are dealt each day.</summary>
public sealed class ChallengeDailyData : Table<ChallengeDaily>
{
    public List<Reward?>? GetRewardList(int id) =>
        GetData(id) is { } challenge ? Tables.RewardGroup.GetRewardList(challenge.RewardGroupId) : null;
}

/// <summary>The challenges of a week.</summary>
public sealed class ChallengeWeeklyData : Table<ChallengeWeekly>
{
    public List<Reward?>? GetRewardList(int id) =>
        GetData(id) is { } challenge ? Tables.RewardGroup.GetRewardList(challenge.RewardGroupId) : null;
}

/// <summary>The reward of each week's challenges.</summary>
public sealed class ChallengeWeeklyScheduleData : Table<ChallengeWeeklySchedule>
{
    public ChallengeWeeklySchedule? GetData(DateTime scheduledTime) => Find(week => week.ScheduledTime.Date == scheduledTime.Date);
}

/// <summary>The entries and prizes of the challenge mode, day by day.</summary>
public sealed class GameModeChallengeScheduleData : Table<GameModeChallengeSchedule>
{
    /// <param name="GMChallengeDate">The day's midnight, to the tick.</param>
    public GameModeChallengeSchedule? GetData(DateTime GMChallengeDate) => Find(day => day.ScheduledStartTime == GMChallengeDate);

    /// <summary>The rewards of the first to the twelfth place; on a gold day they are multipliers instead.</summary>
    public static int[] RankValuesOf(GameModeChallengeSchedule day) =>
    [
        day.RankRewardId1, day.RankRewardId2, day.RankRewardId3, day.RankRewardId4, day.RankRewardId5, day.RankRewardId6,
        day.RankRewardId7, day.RankRewardId8, day.RankRewardId9, day.RankRewardId10, day.RankRewardId11, day.RankRewardId12,
    ];
}
