using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the player's quests.</summary>
[MessagePackObject]
public sealed class QuestListReq : Protocol<QuestListRes>;

/// <summary>The progress in every quest line that has begun.</summary>
[MessagePackObject]
public sealed class QuestListRes : ProtocolRes
{
    [Key(2)] public List<QuestInfo>? QuestInfos;
}

/// <summary>Claims the rewards of finished quest steps.</summary>
[MessagePackObject]
public sealed class QuestCompleteReq : Protocol<QuestCompleteRes>
{
    [Key(1)] public short QuestId;
    [Key(2)] public List<short>? QuestIds;
}

/// <summary>The reward of each step claimed.</summary>
[MessagePackObject]
public sealed class QuestCompleteRes : ProtocolRes
{
    [Key(2)] public short QuestId;
    [Key(3)] public GoodsInfo? Reward;
    [Key(4)] public Dictionary<short, GoodsInfo>? QuestIdRewards;
}

/// <summary>Asks for the daily and weekly challenges.</summary>
[MessagePackObject]
public sealed class ChallengeListReq : Protocol<ChallengeListRes>;

/// <summary>The challenges and when they end.</summary>
[MessagePackObject]
public sealed class ChallengeListRes : ProtocolRes
{
    [Key(2)] public DateTime DailyEndDate;
    [Key(3)] public List<ChallengeDailyInfo>? DailyInfos;
    [Key(4)] public DateTime WeeklyEndDate;
    [Key(5)] public List<ChallengeWeeklyInfo>? WeeklyInfos;
    [Key(6)] public bool IsWeeklyCntReward;

    /// <summary>The reward for finishing all daily challenges has been taken.</summary>
    [Key(8)] public bool IsDailyCntReward;
}

/// <summary>Claims the reward of a daily challenge.</summary>
[MessagePackObject]
public sealed class ChallengeDailyCompleteReq : Protocol<ChallengeDailyCompleteRes>
{
    [Key(1)] public sbyte Slot;
    [Key(2)] public int Id;
}

/// <summary>The slot completed and its reward.</summary>
[MessagePackObject]
public sealed class ChallengeDailyCompleteRes : ProtocolRes
{
    [Key(2)] public sbyte Slot;
    [Key(3)] public int Id;
    [Key(4)] public List<GoodsInfo>? GoodsInfos;
    [Key(5)] public int PeriodBoostBonus;
}

/// <summary>Swaps a daily challenge, once a day for 0 gems.</summary>
[MessagePackObject]
public sealed class ChallengeDailyReplaceReq : Protocol<ChallengeDailyReplaceRes>
{
    [Key(1)] public sbyte Slot;
    [Key(2)] public int Id;
    [Key(3)] public int UseCash;
}

/// <summary>The slot's new challenge and the gems charged.</summary>
[MessagePackObject]
public sealed class ChallengeDailyReplaceRes : ProtocolRes
{
    [Key(2)] public sbyte Slot;
    [Key(3)] public int NewId;
    [Key(4)] public int UseCash;
}

/// <summary>Claims the reward for all six daily challenges.</summary>
[MessagePackObject]
public sealed class ChallengeDailyCntCompleteReq : Protocol<ChallengeDailyCntCompleteRes>;

/// <summary>That reward, and the player's level afterwards unless it is 0.</summary>
[MessagePackObject]
public sealed class ChallengeDailyCntCompleteRes : ProtocolRes
{
    [Key(2)] public List<GoodsInfo>? GoodsInfos;
    [Key(3)] public int PlayerExpe;
    [Key(4)] public short PlayerLv;
}

/// <summary>Claims the reward of a weekly challenge.</summary>
[MessagePackObject]
public sealed class ChallengeWeeklyCompleteReq : Protocol<ChallengeWeeklyCompleteRes>
{
    [Key(1)] public sbyte Slot;
    [Key(2)] public int Id;
}

/// <summary>The weekly slot completed and its reward.</summary>
[MessagePackObject]
public sealed class ChallengeWeeklyCompleteRes : ProtocolRes
{
    [Key(2)] public sbyte Slot;
    [Key(3)] public int Id;
    [Key(4)] public List<GoodsInfo>? GoodsInfos;
}

/// <summary>Claims the reward for the week's challenges together.</summary>
[MessagePackObject]
public sealed class ChallengeWeeklyCntCompleteReq : Protocol<ChallengeWeeklyCntCompleteRes>;

/// <summary>The reward for the whole week.</summary>
[MessagePackObject]
public sealed class ChallengeWeeklyCntCompleteRes : ProtocolRes
{
    [Key(2)] public List<GoodsInfo>? GoodsInfos;
}

/// <summary>Asks for the season quest.</summary>
[MessagePackObject]
public sealed class SeasonQuestInfoReq : Protocol<SeasonQuestInfoRes>;

/// <summary>The current season quest.</summary>
[MessagePackObject]
public sealed class SeasonQuestInfoRes : ProtocolRes
{
    [Key(2)] public SeasonQuestInfo? SeasonQuestInfo;
}

/// <summary>Completes the season quest, for gems if its goal is not met.</summary>
[MessagePackObject]
public sealed class SeasonQuestCompleteReq : Protocol<SeasonQuestCompleteRes>
{
    [Key(1)] public int SeasonQuestId;
    [Key(2)] public int UseCash;
}

/// <summary>The reward and the quest that follows.</summary>
[MessagePackObject]
public sealed class SeasonQuestCompleteRes : ProtocolRes
{
    [Key(2)] public int SeasonQuestId;
    [Key(3)] public int UseCash;
    [Key(4)] public List<GoodsInfo>? Takes;
    [Key(5)] public List<RirerTakeInfo>? RirerTakes;
    [Key(6)] public SeasonQuestInfo? SeasonQuestInfo_Next;
    [Key(7)] public int PlayerExpe;
    [Key(8)] public short PlayerLv;
}

/// <summary>Asks for the player's battle record.</summary>
[MessagePackObject]
public sealed class AchieveListReq : Protocol<AchieveListRes>;

/// <summary>The achievements earned and the battles with each weapon.</summary>
[MessagePackObject]
public sealed class AchieveListRes : ProtocolRes
{
    [Key(2)] public List<AchieveInfo>? AchieveInfos;
    [Key(3)] public List<GearAchieveInfo>? GearAchieveInfos;
}
