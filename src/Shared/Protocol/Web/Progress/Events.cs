using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the season pass.</summary>
[MessagePackObject]
public sealed class BattleStarEventInfoReq : Protocol<BattleStarEventInfoRes>;

/// <summary>Whether a pass is running, and the player's progress in it.</summary>
[MessagePackObject]
public sealed class BattleStarEventInfoRes : ProtocolRes
{
    [Key(2)] public bool IsEventSchedule;
    [Key(3)] public BattleStarEventInfo? BattleStarEventInfo;
}

/// <summary>Claims every step of the pass up to one.</summary>
[MessagePackObject]
public sealed class BattleStarEventRewardStepReq : Protocol<BattleStarEventRewardStepRes>
{
    [Key(1)] public short ScheduleId;
    [Key(2)] public byte RewardStep;
}

/// <summary>The goods of the free lane and of the paid lanes.</summary>
[MessagePackObject]
public sealed class BattleStarEventRewardStepRes : ProtocolRes
{
    [Key(2)] public short ScheduleId;
    [Key(3)] public byte RewardStep;
    [Key(4)] public List<GoodsInfo>? FreeGoodsInfos;
    [Key(5)] public List<GoodsInfo>? PassGoodsInfos;
}

/// <summary>Claims one step's reward for a watched advert.</summary>
[MessagePackObject]
public sealed class BattleStarEventRewardAdReq : Protocol<BattleStarEventRewardAdRes>
{
    [Key(1)] public short ScheduleId;
    [Key(2)] public byte RewardStep;
}

/// <summary>The step and what its advert reward gave.</summary>
[MessagePackObject]
public sealed class BattleStarEventRewardAdRes : ProtocolRes
{
    [Key(2)] public short ScheduleId;
    [Key(3)] public byte RewardStep;
    [Key(4)] public List<GoodsInfo>? GoodsInfos;
    [Key(5)] public List<RirerTakeInfo>? RirerTakes;
}

/// <summary>Reports that the pass has been introduced to the player.</summary>
[MessagePackObject]
public sealed class BattleStarEventNewPopupReq : Protocol<BattleStarEventNewPopupRes>
{
    [Key(1)] public short ScheduleId;
}

/// <summary>Confirms the introduction.</summary>
[MessagePackObject]
public sealed class BattleStarEventNewPopupRes : ProtocolRes
{
    [Key(2)] public short ScheduleId;
}

/// <summary>Asks for the month's check-in board.</summary>
[MessagePackObject]
public sealed class MonthlyCheckEventInfoReq : Protocol<MonthlyCheckEventInfoRes>;

/// <summary>The days claimed this month.</summary>
[MessagePackObject]
public sealed class MonthlyCheckEventInfoRes : ProtocolRes
{
    [Key(2)] public MonthlyCheckEventInfo? MonthlyCheckEventInfo;
}

/// <summary>Checks in on the monthly board.</summary>
[MessagePackObject]
public sealed class MonthlyCheckEventRewardReq : Protocol<MonthlyCheckEventRewardRes>
{
    [Key(1)] public int MonthlyCheckEventId;
    [Key(2)] public sbyte DayCnt;
}

/// <summary>The days claimed now; the reward comes by mail.</summary>
[MessagePackObject]
public sealed class MonthlyCheckEventRewardRes : ProtocolRes
{
    [Key(2)] public int MonthlyCheckEventId;
    [Key(3)] public sbyte DayCnt;
}

/// <summary>Checks in on the board of new or of returning players.</summary>
[MessagePackObject]
public sealed class CheckInRewardReq : Protocol<CheckInRewardRes>
{
    [Key(1)] public byte CheckInRewardId;
    [Key(2)] public byte CheckInRewardDay;
}

/// <summary>The board's days taken now; the reward comes by mail.</summary>
[MessagePackObject]
public sealed class CheckInRewardRes : ProtocolRes
{
    [Key(2)] public byte CheckInRewardId;
    [Key(3)] public byte CheckInRewardDay;
    [Key(4)] public DateTime CheckInRewardedDate;
}

/// <summary>Checks in on the personal board.</summary>
[MessagePackObject]
public sealed class PersonalCheckInRewardReq : Protocol<PersonalCheckInRewardRes>;

/// <summary>The day that was rewarded, by mail.</summary>
[MessagePackObject]
public sealed class PersonalCheckInRewardRes : ProtocolRes
{
    [Key(2)] public byte PersonalCheckInRewardedId;
    [Key(3)] public DateTime PersonalCheckInRewardedDate;
}

/// <summary>Asks for the roulette.</summary>
[MessagePackObject]
public sealed class RouletteInfoReq : Protocol<RouletteInfoRes>;

/// <summary>The spins used on both wheels.</summary>
[MessagePackObject]
public sealed class RouletteInfoRes : ProtocolRes
{
    [Key(2)] public RouletteInfo? RouletteInfo;
}

/// <summary>Spins the daily wheel, free or for an advert.</summary>
[MessagePackObject]
public sealed class RouletteDayGetReq : Protocol<RouletteDayGetRes>
{
    [Key(1)] public bool IsAd;
}

/// <summary>Where the daily wheel stopped; the prize comes by mail.</summary>
[MessagePackObject]
public sealed class RouletteDayGetRes : ProtocolRes
{
    [Key(2)] public int RouletteRewardId;
    [Key(3)] public RouletteInfo? RouletteInfo;
    [Key(4)] public long MailIdx;
}

/// <summary>Spins the special wheel and attends one of its days.</summary>
[MessagePackObject]
public sealed class RouletteSpecialGetReq : Protocol<RouletteSpecialGetRes>;

/// <summary>The day attended and where the wheel stopped; the prizes come by mail.</summary>
[MessagePackObject]
public sealed class RouletteSpecialGetRes : ProtocolRes
{
    [Key(2)] public int SpecialRouletteScheduleId;
    [Key(3)] public int Day;
    [Key(4)] public int RewardId;
    [Key(5)] public RouletteInfo? RouletteInfo;
    [Key(6)] public long MailIdx;
}

/// <summary>Buys the attendance of all the special wheel's days.</summary>
[MessagePackObject]
public sealed class RouletteSpecialAttendAllReq : Protocol<RouletteSpecialAttendAllRes>
{
    [Key(1)] public int UseCash;
}

/// <summary>The gems charged and the attendance afterwards.</summary>
[MessagePackObject]
public sealed class RouletteSpecialAttendAllRes : ProtocolRes
{
    [Key(2)] public int UseCash;
    [Key(3)] public RouletteInfo? RouletteInfo;
}

/// <summary>Asks for the dice board.</summary>
[MessagePackObject]
public sealed class EventMarbleInfoReq : Protocol<EventMarbleInfoRes>;

/// <summary>Where the player stands on the dice board.</summary>
[MessagePackObject]
public sealed class EventMarbleInfoRes : ProtocolRes
{
    [Key(2)] public EventMarbleInfo? Info;
}

/// <summary>Rolls the die for one coin.</summary>
[MessagePackObject]
public sealed class EventMarbleRewardReq : Protocol<EventMarbleRewardRes>;

/// <summary>The roll, the place reached and its rewards.</summary>
[MessagePackObject]
public sealed class EventMarbleRewardRes : ProtocolRes
{
    [Key(2)] public sbyte DiceNo;
    [Key(3)] public GoodsInfo? GoodsInfoBlock;

    /// <summary>The reward of a completed lap; null without one.</summary>
    [Key(4)] public List<GoodsInfo>? GoodsInfosCycle;

    [Key(5)] public short CycleNo;
    [Key(6)] public short BlockNo;

    /// <summary>Everything granted, for block and lap together.</summary>
    [Key(7)] public List<GoodsInfo>? Takes;

    [Key(8)] public List<RirerTakeInfo>? RirerTakes;
}
