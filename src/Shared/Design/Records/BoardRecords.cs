using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A piece of a daily wheel.</summary>
[MessagePackObject]
public sealed class RouletteReward : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int GroupId { get; set; }
    [Key(2)] public int RewardId { get; set; }

    /// <summary>The count shown; -1 is the reward's own amount.</summary>
    [Key(3)] public int ReferenceValue { get; set; }

    /// <summary>An <see cref="eRouletteRewardState"/>.</summary>
    [Key(4)] public int RewardState { get; set; }
}

/// <summary>The prize of one day of a special wheel.</summary>
[MessagePackObject]
public sealed class SpecialRouletteReward : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int RewardId { get; set; }
    [Key(2)] public int ReferenceValue { get; set; }
    [Key(3)] public int RewardState { get; set; }
}

/// <summary>Seven days of a special wheel.</summary>
[MessagePackObject]
public sealed class SpecialRouletteSchedule : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public DateTime ScheduledStartTime { get; set; }
    [Key(2)] public DateTime ScheduledEndTime { get; set; }
    [Key(3)] public int DefaultRewardId { get; set; }
    [Key(4)] public int Day1RouletteReward { get; set; }
    [Key(5)] public int Day2RouletteReward { get; set; }
    [Key(6)] public int Day3RouletteReward { get; set; }
    [Key(7)] public int Day4RouletteReward { get; set; }
    [Key(8)] public int Day5RouletteReward { get; set; }
    [Key(9)] public int Day6RouletteReward { get; set; }
    [Key(10)] public int Day7RouletteReward { get; set; }
    [Key(11)] public int RewardChangeCost { get; set; }

    int IRow.Id => Id;
}

/// <summary>A gacha board event and the price of turning a card.</summary>
[MessagePackObject]
public sealed class GachaBoardSchedule : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int GroupId { get; set; }

    /// <summary>An <see cref="Tolvan.eGoodsType"/>.</summary>
    [Key(2)] public int PaymentType { get; set; }
    [Key(3)] public int CoinId { get; set; }
    [Key(4)] public int RoundCount { get; set; }
    [Key(5)] public int BlockCount { get; set; }
    [Key(6)] public int TryCost { get; set; }
    [Key(7)] public int GachaLimitCount { get; set; }
    [Key(8)] public DateTime ScheduleStartTime { get; set; }
    [Key(9)] public DateTime ScheduleEndTime { get; set; }
    [Key(10)] public string RewardMailTitle { get; set; } = "";
    [Key(11)] public string RewardMailTxt { get; set; } = "";
}

/// <summary>One kind of prize on one gacha board.</summary>
[MessagePackObject]
public sealed class GachaBoardReward : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int GroupId { get; set; }
    [Key(2)] public int BoardIndex { get; set; }
    [Key(3)] public int RewardId { get; set; }
    [Key(4)] public int InBoardCount { get; set; }
    [Key(5)] public int BestPrize { get; set; }
}

/// <summary>A dice board event and the price of a throw.</summary>
[MessagePackObject]
public sealed class MarbleSchedule : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int BoardIndex { get; set; }

    /// <summary>An <see cref="Tolvan.eGoodsType"/>.</summary>
    [Key(2)] public int PaymentType { get; set; }
    [Key(3)] public int PaymentCoinId { get; set; }
    [Key(4)] public int PaymentCost { get; set; }
    [Key(5)] public int RoundCount { get; set; }
    [Key(6)] public int BlockCount { get; set; }
    [Key(7)] public DateTime ScheduleStartTime { get; set; }
    [Key(8)] public DateTime ScheduleEndTime { get; set; }
    [Key(9)] public string RewardMailTitle { get; set; } = "";
    [Key(10)] public string RewardMailTxt { get; set; } = "";
}

/// <summary>A square of a dice board, numbered from 1.</summary>
[MessagePackObject]
public sealed class MarbleBoardBlock : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int BoardIndex { get; set; }
    [Key(2)] public int BlockNumber { get; set; }
    [Key(3)] public int RewardId { get; set; }
}

/// <summary>The prizes for one lap of a dice board.</summary>
[MessagePackObject]
public sealed class MarbleCycleReward : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int BoardIndex { get; set; }
    [Key(2)] public int CycleNumber { get; set; }
    [Key(3)] public int RewardId1 { get; set; }
    [Key(4)] public int RewardId2 { get; set; }
}

/// <summary>A die that moves a fixed number of squares.</summary>
[MessagePackObject]
public sealed class MarbleDice : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int BoardIndex { get; set; }
    [Key(2)] public int MoveCount { get; set; }
    [Key(3)] public int GetLimitCount { get; set; }
}
