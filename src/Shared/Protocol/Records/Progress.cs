using MessagePack;

namespace Tolvan;

/// <summary>The player's progress in the quest line that category and condition value name.</summary>
[MessagePackObject]
public sealed class QuestInfo
{
    [Key(0)] public byte Category;
    [Key(1)] public int CondV1;
    [Key(2)] public long DoValue;
    [Key(3)] public byte CompletedStep;
}

/// <summary>A completed step of a quest line.</summary>
[MessagePackObject]
public sealed class QuestCompliteInfo
{
    [Key(0)] public byte Category;
    [Key(2)] public int CondV1;
    [Key(3)] public byte CompletedStep;
}

/// <summary>What a battle adds to a quest line.</summary>
[MessagePackObject]
public sealed class QuestDoValue
{
    [Key(0)] public byte Category;
    [Key(1)] public int CondV1;
    [Key(2)] public long DoValue;
}

/// <summary>Whether a challenge is running, finished and rewarded, or not yet open.</summary>
public enum eChallengeState : sbyte
{
    Open = 0,
    Complite = 1,
    Lock = 2,
}

/// <summary>A daily challenge in its slot; slots 11 to 13 are the second steps of slots 1 to 3.</summary>
[MessagePackObject]
public sealed class ChallengeDailyInfo
{
    [Key(0)] public sbyte Slot;
    [Key(1)] public int Id;
    [Key(2)] public int Cnt;
    [Key(3)] public eChallengeState State;
}

/// <summary>A weekly challenge in its slot.</summary>
[MessagePackObject]
public sealed class ChallengeWeeklyInfo
{
    [Key(0)] public sbyte Slot;
    [Key(1)] public int Id;
    [Key(2)] public int Cnt;
    [Key(3)] public eChallengeState State;
}

/// <summary>How often the player has earned a battle achievement.</summary>
[MessagePackObject]
public sealed class AchieveInfo
{
    [Key(0)] public int AchieveId;
    [Key(1)] public int Cnt;
}

/// <summary>The battles played and won with one weapon.</summary>
[MessagePackObject]
public sealed class GearAchieveInfo
{
    [Key(0)] public int GearId;
    [Key(1)] public int DoCnt;
    [Key(2)] public int WinCnt;
}

/// <summary>An opening mission that the player has cleared.</summary>
[MessagePackObject]
public sealed class MissionModeInfo
{
    [Key(0)] public short Id;
}

/// <summary>A group of opening missions whose reward the player has taken.</summary>
[MessagePackObject]
public sealed class MissionModeFinishGroupInfo
{
    [Key(0)] public byte FinishGroup;
}

/// <summary>The player's level and chips in a season.</summary>
[MessagePackObject]
public sealed class SeasonInfo
{
    [Key(0)] public short Id;
    [Key(1)] public byte Lv;
    [Key(2)] public int Chip;
    [Key(3)] public sbyte Pg;
    [Key(4)] public int WinPoint;
    [Key(5)] public byte Stat;
}

/// <summary>The season chips gained in one week.</summary>
[MessagePackObject]
public sealed class SeasonWeeklyChipInfo
{
    [Key(0)] public DateTime WeeklyEndDate;
    [Key(1)] public int Cnt;
}

/// <summary>The player's current season quest.</summary>
[MessagePackObject]
public sealed class SeasonQuestInfo
{
    [Key(0)] public short SeasonId;

    /// <summary>Quests completed this season, with which goal and reward grow.</summary>
    [Key(1)] public short CompletedCnt;

    [Key(2)] public int Id;
    [Key(3)] public int Cnt;
}

/// <summary>What a season quest asks the player to do.</summary>
public enum eSeasonQuestCategory : short
{
    None = 0,
    UpgradeEquipment = 1,
    FindBreakObjectFrog = 2,
    OpenRirer = 3,
    EarnGoldInBattleResult = 4,
    VictoryWithNotUseGuard = 5,
    HpMaxUpInBattle = 6,
    KillMonster = 7,
    UseGoldInProductDailyShop = 8,
    KillHighLevelHero = 9,
    BecomeWanted = 10,
    SendGiftToFriends = 11,
    EarnBattleStarInBattleResult = 12,
    KillHero = 13,
    VictoryMapId = 14,
    ChallengeDailyCompleted = 15,
    RecvGiftFromFirends = 16,
    FirstKill = 17,
    KillWanted = 18,
    FindMonsterPiece = 19,
    EarnEnergy1InBattleResult = 20,
    ChangeColorEquipment = 21,
    KillHeroWithLessHp = 22,
    CreditCollectCredit = 23,
    Parring = 24,
    ExchangeXcoin = 25,
    FindTpCardInBattle = 26,

    /// <summary>Marks the last quest of a set.</summary>
    StopCompleted = 99,
}
