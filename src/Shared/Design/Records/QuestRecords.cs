using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>One step of a line of quests; a line is the rows of equal category and condition.</summary>
[MessagePackObject]
public sealed class Quest : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eQuestCategory"/>.</summary>
    [Key(1)] public int Category { get; set; }

    /// <summary>The weapon, or the category of weapon, of a line that asks for one.</summary>
    [Key(2)] public int ConditionValue1 { get; set; }
    [Key(3)] public int QuestStep { get; set; }

    /// <summary>A total: progress is not reset between steps.</summary>
    [Key(4)] public int QuestGoal { get; set; }
    [Key(5)] public int RewardId { get; set; }
    [Key(6)] public int SortingOrder { get; set; }
    [Key(7)] public string NameKey { get; set; } = "";
    [Key(8)] public string ExplanationKey { get; set; } = "";
    [Key(9)] public string ResourceName { get; set; } = "";
    [Key(10)] public string AppStoreAchievementId { get; set; } = "";
    [Key(11)] public string GooglePlayAchievementId { get; set; } = "";
}

/// <summary>A task that can be dealt for a day.</summary>
[MessagePackObject]
public sealed class ChallengeDaily : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>A <see cref="ChallengeGoal"/>, which only the servers read.</summary>
    [Key(1)] public int Category { get; set; }
    [Key(2)] public int ChallengeType { get; set; }

    /// <summary>This, or else the next, picks an event's first or second bonus.</summary>
    [Key(3)] public int StepType1 { get; set; }
    [Key(4)] public int StepType2 { get; set; }
    [Key(5)] public int CheckCount { get; set; }

    /// <summary>The brand of armour to be worn; 0 is any.</summary>
    [Key(6)] public int ConditionValue2 { get; set; }
    [Key(7)] public int ConditionValue3 { get; set; }
    [Key(8)] public int ConditionValue4 { get; set; }
    [Key(9)] public int ConditionValue5 { get; set; }
    [Key(10)] public int ConditionValue6 { get; set; }
    [Key(11)] public int RewardGroupId { get; set; }
    [Key(12)] public string ExplanationKey { get; set; } = "";
    [Key(13)] public string ExplanationKey2 { get; set; } = "";
}

/// <summary>A task for a week.</summary>
[MessagePackObject]
public sealed class ChallengeWeekly : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int ExclusivePg { get; set; }
    [Key(2)] public int Category { get; set; }
    [Key(3)] public int CheckCount { get; set; }
    [Key(4)] public int ConditionValue2 { get; set; }
    [Key(5)] public int ConditionValue3 { get; set; }
    [Key(6)] public int ConditionValue4 { get; set; }
    [Key(7)] public int ConditionValue5 { get; set; }
    [Key(8)] public int RewardGroupId { get; set; }
    [Key(9)] public string ExplanationKey { get; set; } = "";
}

/// <summary>A week of challenges.</summary>
[MessagePackObject]
public sealed class ChallengeWeeklySchedule : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public DateTime ScheduledTime { get; set; }
    [Key(2)] public int RewardGroupId { get; set; }
}

/// <summary>A day of the challenge mode, with its plays and what each place earns.</summary>
[MessagePackObject]
public sealed class GameModeChallengeSchedule : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public DateTime ScheduledStartTime { get; set; }
    [Key(2)] public DateTime ScheduledEndTime { get; set; }
    [Key(3)] public short PlayCountFree { get; set; }
    [Key(4)] public short RetryMaxCount { get; set; }
    [Key(5)] public int RetryCostMoneyType { get; set; }

    /// <summary>Gems for each play after the free ones.</summary>
    [Key(6)] public int RetryCostAmount { get; set; }

    /// <summary>With <see cref="eGMChallengeModeRewardReference.Gold"/> the places hold multipliers, not rewards.</summary>
    [Key(7)] public int RewardType { get; set; }
    [Key(8)] public int RankRewardId1 { get; set; }
    [Key(9)] public int RankRewardId2 { get; set; }
    [Key(10)] public int RankRewardId3 { get; set; }
    [Key(11)] public int RankRewardId4 { get; set; }
    [Key(12)] public int RankRewardId5 { get; set; }
    [Key(13)] public int RankRewardId6 { get; set; }
    [Key(14)] public int RankRewardId7 { get; set; }
    [Key(15)] public int RankRewardId8 { get; set; }
    [Key(16)] public int RankRewardId9 { get; set; }
    [Key(17)] public int RankRewardId10 { get; set; }
    [Key(18)] public int RankRewardId11 { get; set; }
    [Key(19)] public int RankRewardId12 { get; set; }
    [Key(20)] public string IconName { get; set; } = "";
    [Key(21)] public string ModeTitle { get; set; } = "";

    /// <summary>An <see cref="eGMChallengeModeUITitleType"/>.</summary>
    [Key(22)] public int UiTitleType { get; set; }
}
