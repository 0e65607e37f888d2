using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>Leaves the battle.</summary>
[MessagePackObject]
public sealed class BattleLeaveQ : Protocol;

/// <summary>Whether the player has left.</summary>
[MessagePackObject]
public sealed class BattleLeaveA : Protocol
{
    [Key(1)] public Result Result;
}

/// <summary>Another player has left.</summary>
[MessagePackObject]
public sealed class BattleLeave : Protocol
{
    [Key(1)] public short HeroIndex;
}

/// <summary>A player has lost the connection.</summary>
[MessagePackObject]
public sealed class Disconnected : Protocol
{
    [Key(1)] public short HeroIndex;
}

/// <summary>Reports that the player has done nothing for too long and is leaving.</summary>
[MessagePackObject]
public sealed class ActionDetectedTimeOutQ : Protocol;

/// <summary>Ends the battle and names its winners.</summary>
[MessagePackObject]
public sealed class BattleEnd : Protocol
{
    [Key(1)] public sbyte WinTeam;
    [Key(2)] public List<short>? WinHeroIndexs;
}

/// <summary>Ends the battle for a spectator, with every hero's result.</summary>
[MessagePackObject]
public sealed class BattleEndObserver : Protocol
{
    [Key(1)] public sbyte WinTeam;
    [Key(2)] public Dictionary<short, BattleEndObserverUnit>? Units;
}

/// <summary>One hero's result as a spectator sees it.</summary>
[MessagePackObject]
public sealed class BattleEndObserverUnit
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public sbyte Team;
    [Key(2)] public sbyte BattleRank;
    [Key(3)] public short KillCount;
    [Key(4)] public short SpecialSkillUsedCnt;
}

/// <summary>All that a battle has earned the player, with the balances and daily totals afterwards.</summary>
[MessagePackObject]
public sealed class BattleReward : Protocol
{
    [Key(1)] public sbyte BattleRank;

    /// <summary>The gold that this battle earned.</summary>
    [Key(2)] public long GoldAll;

    /// <summary>The balance of bought gold afterwards; -1 leaves it unchanged.</summary>
    [Key(3)] public long HeroGold;

    [Key(4)] public int Credit;
    [Key(5)] public int GoldFromCredit;
    [Key(6)] public sbyte KillCount;
    [Key(7)] public int GoldFromKill;

    /// <summary>By battle achievement.</summary>
    [Key(8)] public Dictionary<int, int>? GoldFromAchieves;

    [Key(9)] public int GoldFromRank;
    [Key(10)] public sbyte AllHeroCount;

    /// <summary>The box energy that this battle earned.</summary>
    [Key(11)] public int RirerEnergy;

    [Key(12)] public int MyRirerEnergy1;
    [Key(13)] public List<QuestDoValue>? QuestDoValues;
    [Key(14)] public Dictionary<int, int>? ChallengeDailyCnts;
    [Key(15)] public Dictionary<int, int>? ChallengeWeeklyCnts;

    /// <summary>Battle stars, which count for the pass <see cref="BattleStarEventScheduleId"/>.</summary>
    [Key(16)] public int AddWinPoint;

    [Key(17)] public DateTime RirerEnergy1StackTime;
    [Key(18)] public ushort RirerEnergy1StackCnt;
    [Key(19)] public int GoldFromBetting;
    [Key(20)] public int GoldFromBoostInsurance;
    [Key(21)] public short BattleStarEventScheduleId;
    [Key(22)] public int GoldFromBoostGold;

    /// <summary>The balance of earned gold afterwards; -1 leaves it unchanged.</summary>
    [Key(23)] public long HeroFreeGold;

    [Key(24)] public DateTime BattleRewardGoldDate;

    /// <summary>The gold from battles of the day <see cref="BattleRewardGoldDate"/>, this one included.</summary>
    [Key(25)] public int BattleRewardGold;

    [Key(26)] public int PeriodBoostBonusGold;
    [Key(27)] public int PeriodBoostBonusEnergy1;

    /// <summary>The room to return to.</summary>
    [Key(28)] public string? RoomCode;

    [Key(29)] public DateTime RirerEnergy1TeamStackTime;
    [Key(30)] public ushort RirerEnergy1TeamStackCnt;
    [Key(31)] public short MvpHeroIndex;
    [Key(32)] public int TeamBattleRewardGold;

    /// <summary>The battle counts among the player's battles and wins.</summary>
    [Key(33)] public bool IsBattleSave;

    [Key(34)] public int ExpAll;
    [Key(35)] public Dictionary<int, int>? ExpFromAchieves;
    [Key(36)] public int ExpFromRank;
    [Key(37)] public int ExpFromKill;
    [Key(38)] public int ExpFromCredit;
    [Key(39)] public int BonusTpId;
    [Key(40)] public int BonusTpAmount;

    /// <summary>The season quest's progress afterwards; -1 leaves it unchanged.</summary>
    [Key(41)] public int SeasonQuestInfoCnt;

    [Key(42)] public int SeasonQuestThisBattleAddCnt;
    [Key(43)] public int GiveupSubWinPoint;
    [Key(44)] public GoodsInfo? GMChallengeReward;
    [Key(45)] public LeagueTwoInfo? LeagueTwoInfo;
    [Key(46)] public int BattleRewardEnergy1;

    /// <summary>Points for the ranking season.</summary>
    [Key(47)] public int AddRoyalRumblePoint;

    [Key(48)] public int GiveupSubRoyalRumblePoint;
    [Key(49)] public GoodsInfo? EventMonsterKillReward;
    [Key(50)] public GoodsInfo? EventInGameBoxBonus;
    [Key(51)] public GoodsInfo? EventRankReward;
    [Key(52)] public int ExpFromAbility;
    [Key(53)] public int RirerEnergyFromAbility;
    [Key(54)] public DateTime EventChangeLimitDate;
    [Key(55)] public GoodsInfo? ArenaReward;
    [Key(56)] public int GoldFromRoundWin;
    [Key(57)] public int ExpFromRoundWin;

    /// <summary>The winner of each round so far; present only when a rematch is offered.</summary>
    [Key(58)] public List<sbyte>? WinTeamHistorys;

    [Key(59)] public int ArenaReMatchWaitSec;
    [Key(60)] public int ArenaSingleRewardGold;
    [Key(61)] public int ArenaSingleRewardItemCnt;
    [Key(62)] public int ArenaTeamRewardGold;
    [Key(63)] public int ArenaTeamRewardItemCnt;

    [IgnoreMember] public bool ReMatchAsk => WinTeamHistorys is not null;
}
