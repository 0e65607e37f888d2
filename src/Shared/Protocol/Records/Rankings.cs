using MessagePack;

namespace Tolvan;

/// <summary>Whether a promotion series is running or its result waits to be shown.</summary>
public enum eLeagueTwoState
{
    Normal = 0,
    Promotion = 1,
    ResultShow = 10,
    ResultShow_PromotionSuccess = 11,
    ResultShow_PromotionFail = 12,
    ResultShow_Demotion = 13,
}

/// <summary>The player's standing in the leagues.</summary>
[MessagePackObject]
public sealed class LeagueTwoInfo
{
    [Key(0)] public byte League;
    [Key(1)] public byte HighLeague;
    [Key(2)] public int WinPoint;
    [Key(3)] public eLeagueTwoState State;
    [Key(4)] public sbyte PromotionBattleCnt;
    [Key(5)] public short PromotionPoint;
    [Key(6)] public short DemotionPoint;
    [Key(7)] public DateTime LastBattleDate;
    [Key(8)] public DateTime CalcBattleDate;
}

/// <summary>A row of a league's list.</summary>
[MessagePackObject]
public sealed class LeagueInfoWinPoint
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int WinPoint;
    [Key(2)] public PlayerIconInfo? PlayerIconInfo;
    [Key(3)] public DateTime SetTime;
}

/// <summary>The player's result in the previous league period.</summary>
[MessagePackObject]
public sealed class LeaguePrevInfo
{
    [Key(0)] public DateTime StartTime;
    [Key(1)] public int WinPoint;
    [Key(2)] public int Rank;
    [Key(3)] public int AllCnt;
    [Key(4)] public int LeagueDataSetId;
}

/// <summary>A ranking season, running from its start to its end, both included.</summary>
[MessagePackObject]
public sealed class RankingTwoSchedule
{
    [Key(0)] public int Id;
    [Key(1)] public DateTime ScheduledStartTime;
    [Key(2)] public DateTime ScheduledEndTime;
    [Key(4)] public int GroupId;

    /// <summary>The gold that each match costs.</summary>
    [Key(5)] public int EnterGoldFee;

    [Key(6)] public int PlayRewardGroupId;
}

/// <summary>The player's own standing in the running ranking season.</summary>
[MessagePackObject]
public sealed class RankingTwoInfo
{
    [Key(0)] public byte League;
    [Key(1)] public int Point;
    [Key(2)] public int BattleCnt;
    [Key(3)] public int WinCnt;
    [Key(4)] public int KillCnt;
    [Key(5)] public int MvpCnt;
    [Key(6)] public sbyte State;

    /// <summary>The reference value of the last play reward taken.</summary>
    [Key(7)] public int BattleCntReward;
}

/// <summary>A row of the season's ranking; of equal points the earlier ranks higher.</summary>
[MessagePackObject]
public sealed class RankingTwoInfoPoint
{
    [Key(0)] public long PlayerId;
    [Key(1)] public int Point;
    [Key(2)] public PlayerIconInfo? PlayerIconInfo;
    [Key(3)] public DateTime SetTime;
}

/// <summary>The player's result in the previous ranking season.</summary>
[MessagePackObject]
public sealed class RankingTwoPrevInfo
{
    [Key(0)] public int ScheduleId;
    [Key(1)] public int Point;
    [Key(2)] public int Rank;
    [Key(3)] public int AllCnt;
    [Key(4)] public RankingTwoSchedule? RankingTwoSchedule;
    [Key(5)] public byte League;
}

/// <summary>What a track of play rewards counts.</summary>
public enum eRankingTwoPlayRewardType : byte
{
    BattleCnt = 1,
    Point = 2,
    KillCnt = 3,
    WinCnt = 4,
}

/// <summary>What a world ranking is ordered by.</summary>
public enum eWorldRankType : sbyte
{
    WinPoint = 0,
    Win1Cnt = 1,
    KillCnt = 3,
    MvpCnt = 4,
}

/// <summary>A row of a league or world ranking. It is a value: change it in its array, not in a loop's copy.</summary>
[MessagePackObject]
public struct SRankPointInfo
{
    [Key(0)] public int Rank;
    [Key(1)] public long PlayerId;
    [Key(2)] public int RankPoint;
    [Key(3)] public PlayerIconInfo? PlayerIconInfo;
}

/// <summary>A ranked rival's totals and badge.</summary>
[MessagePackObject]
public sealed class RivalRankUser
{
    [Key(0)] public long Suid;
    [Key(1)] public long RankPoint;
    [Key(2)] public int BattleCnt;
    [Key(3)] public int WinBattleCnt;
    [Key(4)] public int HighBattleCnt;
    [Key(5)] public int KillCnt;
    [Key(6)] public string? Nickname;
    [Key(7)] public string? Country;
    [Key(8)] public string? PhotoUrl;
    [Key(9)] public int SelPIcon;
}
