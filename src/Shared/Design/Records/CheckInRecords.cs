/*
 * Rows of the check-in boards: a seven-day board, a thirty-day month and a personal cycle. The
 * first two spread their days over numbered columns of one row, while the personal cycle has one
 * row for a day, which PersonalRewardInfo joins to its rewards. Days are columns and not arrays,
 * so a reader must map a day number to a property by itself. MessagePack matches columns by Key
 * number, and the keys do not run evenly with the days, so none may be shifted to tidy them.
 */
using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A seven-day board for new or returning players.</summary>
[MessagePackObject]
public sealed class CheckInReward : IRow
{
    [Key(0)] public int Id { get; set; }
    /// <summary>
    /// Reward ids for days 1 to 7, where the key equals the day.
    /// </summary>
    [Key(1)] public int DayReward1 { get; set; }
    [Key(2)] public int DayReward2 { get; set; }
    [Key(3)] public int DayReward3 { get; set; }
    [Key(4)] public int DayReward4 { get; set; }
    [Key(5)] public int DayReward5 { get; set; }
    [Key(6)] public int DayReward6 { get; set; }
    [Key(7)] public int DayReward7 { get; set; }
    [Key(8)] public int Available { get; set; }
    /// <summary>
    /// From here a day's state and its Tpcount alternate: day n has its state at key 7+2n and its
    /// count at key 8+2n, so day 3 uses keys 13 and 14. Both are bytes and hold at most 255.
    /// </summary>
    [Key(9)] public byte RewardState1 { get; set; }
    [Key(10)] public byte Reward1Tpcount { get; set; }
    [Key(11)] public byte RewardState2 { get; set; }
    [Key(12)] public byte Reward2Tpcount { get; set; }
    [Key(13)] public byte RewardState3 { get; set; }
    [Key(14)] public byte Reward3Tpcount { get; set; }
    [Key(15)] public byte RewardState4 { get; set; }
    [Key(16)] public byte Reward4Tpcount { get; set; }
    [Key(17)] public byte RewardState5 { get; set; }
    [Key(18)] public byte Reward5Tpcount { get; set; }
    [Key(19)] public byte RewardState6 { get; set; }
    [Key(20)] public byte Reward6Tpcount { get; set; }
    [Key(21)] public byte RewardState7 { get; set; }
    [Key(22)] public byte Reward7Tpcount { get; set; }
    [Key(23)] public int LimitDays { get; set; }
}

/// <summary>The thirty check-in rewards of a month.</summary>
[MessagePackObject]
public sealed class MonthlyCheckEvent : IRow
{
    [Key(0)] public int Id { get; set; }
    /// <summary>
    /// The row has a start but no end time, so the end of the month's board cannot be read from it.
    /// </summary>
    [Key(1)] public DateTime ScheduledStartTime { get; set; }
    [Key(2)] public string Month { get; set; } = "";
    /// <summary>
    /// The key of a day's reward is not a fixed distance from the day, because count columns stand
    /// in between: day 7 is key 9, day 8 is key 11, day 16 is key 21 and day 30 is key 37.
    /// </summary>
    [Key(3)] public int DayReward1 { get; set; }
    [Key(4)] public int DayReward2 { get; set; }
    [Key(5)] public int DayReward3 { get; set; }
    [Key(6)] public int DayReward4 { get; set; }
    [Key(7)] public int DayReward5 { get; set; }
    [Key(8)] public int DayReward6 { get; set; }
    [Key(9)] public int DayReward7 { get; set; }
    /// <summary>
    /// Only days 7, 14, 15, 22, 29 and 30 have a count column; for the other days the row gives
    /// just the reward id.
    /// </summary>
    [Key(10)] public int DayReward7Count { get; set; }
    [Key(11)] public int DayReward8 { get; set; }
    [Key(12)] public int DayReward9 { get; set; }
    [Key(13)] public int DayReward10 { get; set; }
    [Key(14)] public int DayReward11 { get; set; }
    [Key(15)] public int DayReward12 { get; set; }
    [Key(16)] public int DayReward13 { get; set; }
    [Key(17)] public int DayReward14 { get; set; }
    [Key(18)] public int DayReward14Count { get; set; }
    [Key(19)] public int DayReward15 { get; set; }
    /// <summary>
    /// Text, unlike the counts of days 7, 14, 22 and 29, and so is the count of day 30. Code that
    /// treats the counts alike must convert these two, and declaring them int would no longer match
    /// data written as strings.
    /// </summary>
    [Key(20)] public string DayReward15Count { get; set; } = "";
    [Key(21)] public int DayReward16 { get; set; }
    [Key(22)] public int DayReward17 { get; set; }
    [Key(23)] public int DayReward18 { get; set; }
    [Key(24)] public int DayReward19 { get; set; }
    [Key(25)] public int DayReward20 { get; set; }
    [Key(26)] public int DayReward21 { get; set; }
    [Key(27)] public int DayReward22 { get; set; }
    [Key(28)] public int DayReward22Count { get; set; }
    [Key(29)] public int DayReward23 { get; set; }
    [Key(30)] public int DayReward24 { get; set; }
    [Key(31)] public int DayReward25 { get; set; }
    [Key(32)] public int DayReward26 { get; set; }
    [Key(33)] public int DayReward27 { get; set; }
    [Key(34)] public int DayReward28 { get; set; }
    [Key(35)] public int DayReward29 { get; set; }
    [Key(36)] public int DayReward29Count { get; set; }
    [Key(37)] public int DayReward30 { get; set; }
    [Key(38)] public string DayReward30Count { get; set; } = "";
    /// <summary>
    /// The states run without gaps, so day n is at key 38+n: day 1 at 39 and day 30 at 68.
    /// </summary>
    [Key(39)] public byte RewardState1 { get; set; }
    [Key(40)] public byte RewardState2 { get; set; }
    [Key(41)] public byte RewardState3 { get; set; }
    [Key(42)] public byte RewardState4 { get; set; }
    [Key(43)] public byte RewardState5 { get; set; }
    [Key(44)] public byte RewardState6 { get; set; }
    [Key(45)] public byte RewardState7 { get; set; }
    [Key(46)] public byte RewardState8 { get; set; }
    [Key(47)] public byte RewardState9 { get; set; }
    [Key(48)] public byte RewardState10 { get; set; }
    [Key(49)] public byte RewardState11 { get; set; }
    [Key(50)] public byte RewardState12 { get; set; }
    [Key(51)] public byte RewardState13 { get; set; }
    [Key(52)] public byte RewardState14 { get; set; }
    [Key(53)] public byte RewardState15 { get; set; }
    [Key(54)] public byte RewardState16 { get; set; }
    [Key(55)] public byte RewardState17 { get; set; }
    [Key(56)] public byte RewardState18 { get; set; }
    [Key(57)] public byte RewardState19 { get; set; }
    [Key(58)] public byte RewardState20 { get; set; }
    [Key(59)] public byte RewardState21 { get; set; }
    [Key(60)] public byte RewardState22 { get; set; }
    [Key(61)] public byte RewardState23 { get; set; }
    [Key(62)] public byte RewardState24 { get; set; }
    [Key(63)] public byte RewardState25 { get; set; }
    [Key(64)] public byte RewardState26 { get; set; }
    [Key(65)] public byte RewardState27 { get; set; }
    [Key(66)] public byte RewardState28 { get; set; }
    [Key(67)] public byte RewardState29 { get; set; }
    [Key(68)] public byte RewardState30 { get; set; }
}

/// <summary>One day of a player's own check-in cycle.</summary>
[MessagePackObject]
public sealed class PersonalCheckIn : IRow
{
    [Key(0)] public int Id { get; set; }
    /// <summary>
    /// PersonalRewardInfo passes this id and BonusRewardId to RewardData.GetData, and leaves both
    /// rewards null when there is no row for the day.
    /// </summary>
    [Key(1)] public int RewardId { get; set; }
    [Key(2)] public byte RewardState { get; set; }
    [Key(3)] public int BonusRewardId { get; set; }
    [Key(4)] public byte RewardTpcount { get; set; }
}
