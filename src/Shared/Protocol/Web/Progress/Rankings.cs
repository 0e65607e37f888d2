using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the player's league.</summary>
[MessagePackObject]
public sealed class LeagueTwoInfoReq : Protocol<LeagueTwoInfoRes>;

/// <summary>The player's standing in the leagues.</summary>
[MessagePackObject]
public sealed class LeagueTwoInfoRes : ProtocolRes
{
    [Key(2)] public LeagueTwoInfo? LeagueTwoInfo;
}

/// <summary>Reports that a promotion or demotion has been seen.</summary>
[MessagePackObject]
public sealed class LeagueTwoResultShowReq : Protocol<LeagueTwoResultShowRes>;

/// <summary>Confirms that the league is back to normal.</summary>
[MessagePackObject]
public sealed class LeagueTwoResultShowRes : ProtocolRes;

/// <summary>Asks for the ranking within the player's league.</summary>
[MessagePackObject]
public sealed class LeagueTwoRankListReq : Protocol<LeagueTwoRankListRes>;

/// <summary>The league's players and the player's own place.</summary>
[MessagePackObject]
public sealed class LeagueTwoRankListRes : ProtocolRes
{
    /// <summary>False while there is no ranking to tell of.</summary>
    [Key(2)] public bool IsRankingInit;

    [Key(3)] public int MyRanking;
    [Key(4)] public int MyRankPoint;
    [Key(5)] public SRankPointInfo[]? RankingPlayerInfos;
}

/// <summary>Asks for the state of the ranking season.</summary>
[MessagePackObject]
public sealed class RankingTwoListReq : Protocol<RankingTwoListRes>;

/// <summary>The previous, running and next season, with the season's ranking.</summary>
[MessagePackObject]
public sealed class RankingTwoListRes : ProtocolRes
{
    /// <summary>False while there is no ranking to tell of.</summary>
    [Key(2)] public bool IsRankingInit;

    [Key(3)] public DateTime TeamBattleStartTime;
    [Key(4)] public DateTime TeamBattleEndTime;
    [Key(5)] public RankingTwoPrevInfo? RankingTwoPrevInfo;
    [Key(6)] public RankingTwoSchedule? RankingTwoSchedule;
    [Key(7)] public RankingTwoInfo? RankingTwoInfoMy;
    [Key(8)] public List<RankingTwoInfoPoint>? RankingTwoInfoPoints;
    [Key(9)] public RankingTwoSchedule? RankingTwoSchedule_Next;
}

/// <summary>Asks for one of the world rankings.</summary>
[MessagePackObject]
public sealed class RankingTwoWorldListReq : Protocol<RankingTwoWorldListRes>
{
    [Key(1)] public eWorldRankType RankType;
}

/// <summary>That ranking and the player's place in it.</summary>
[MessagePackObject]
public sealed class RankingTwoWorldListRes : ProtocolRes
{
    [Key(2)] public bool IsRankingInit;
    [Key(3)] public RankingTwoSchedule? RankingTwoSchedule;
    [Key(4)] public eWorldRankType RankType;
    [Key(5)] public int MyRanking;
    [Key(6)] public int MyRankPoint;
    [Key(7)] public SRankPointInfo[]? RankingPlayerInfos;
}

/// <summary>Asks for the player's place in all world rankings.</summary>
[MessagePackObject]
public sealed class RankingTwoMyWorldReq : Protocol<RankingTwoMyWorldRes>;

/// <summary>The player's place and value in each of the four.</summary>
[MessagePackObject]
public sealed class RankingTwoMyWorldRes : ProtocolRes
{
    [Key(2)] public bool IsRankingInit;
    [Key(3)] public RankingTwoSchedule? RankingTwoSchedule;
    [Key(4)] public int Point_MyRanking;
    [Key(5)] public int Point_MyRankPoint;
    [Key(6)] public int Win1Cnt_MyRanking;
    [Key(7)] public int Win1Cnt_MyRankPoint;
    [Key(8)] public int KillCnt_MyRanking;
    [Key(9)] public int KillCnt_MyRankPoint;
    [Key(10)] public int MvpCnt_MyRanking;
    [Key(11)] public int MvpCnt_MyRankPoint;
}

/// <summary>Claims the reward of a finished season.</summary>
[MessagePackObject]
public sealed class RankingTwoRewardReq : Protocol<RankingTwoRewardRes>
{
    [Key(1)] public int ScheduleId;
}

/// <summary>The season's result and the mail that holds its reward.</summary>
[MessagePackObject]
public sealed class RankingTwoRewardRes : ProtocolRes
{
    [Key(2)] public RankingTwoPrevInfo? RankingTwoPrevInfo;
    [Key(3)] public int RewardId;
    [Key(4)] public long MailIdx;
}

/// <summary>Claims the play rewards reached on a track.</summary>
[MessagePackObject]
public sealed class RankingTwoPlayRewardReq : Protocol<RankingTwoPlayRewardRes>
{
    [Key(1)] public int ScheduleId;
    [Key(2)] public eRankingTwoPlayRewardType PlayRewardType;
}

/// <summary>The rewards, and how far the track is now taken.</summary>
[MessagePackObject]
public sealed class RankingTwoPlayRewardRes : ProtocolRes
{
    [Key(2)] public int ScheduleId;
    [Key(3)] public eRankingTwoPlayRewardType PlayRewardType;
    [Key(4)] public int RewardId;
    [Key(5)] public List<GoodsInfo>? Takes;
    [Key(6)] public List<RirerTakeInfo>? RirerTakes;
    [Key(7)] public int RewardedValue;
}

/// <summary>The player's standing in an event ranking that has a reward to give.</summary>
[MessagePackObject]
public sealed class NeedRewardEventRankInfo
{
    [Key(0)] public short EventRankScheduleId;
    [Key(1)] public EventRankInfo? MyEventRankInfo;
    [Key(2)] public MyEventRank? MyEventRank;
}
