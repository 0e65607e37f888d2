/*
 * Holds the design-table rows for seasons, season quests and battle star events as plain data,
 * with no logic of their own. MessagePack stores each row by its integer keys, so a property can
 * be renamed without changing the data, but renumbering or reusing a key puts stored values into
 * the wrong property. Rows refer to one another by number rather than by object: a level carries a
 * season id, a quest and its schedule share a set number, and an event step carries an event id.
 * Nothing here checks that such a number has a match.
 */
using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A season and its passes.</summary>
[MessagePackObject]
public sealed class Season : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public int SeasonNum { get; set; }
    [Key(2)] public DateTime ScheduledStartTime { get; set; }
    [Key(3)] public DateTime ScheduledEndTime { get; set; }
    /// <summary>
    /// Passes are laid out flat as Pg1 to Pg3, each with a cost, a level bonus and two text keys. A
    /// fourth would need new keys from 19 on, since 0 to 18 are taken.
    /// </summary>
    [Key(4)] public int Pg1Cost { get; set; }
    [Key(5)] public byte Pg1BonusLevelUp { get; set; }
    [Key(6)] public int Pg2Cost { get; set; }
    [Key(7)] public byte Pg2BonusLevelUp { get; set; }
    [Key(8)] public int Pg3Cost { get; set; }
    [Key(9)] public byte Pg3BonusLevelUp { get; set; }
    [Key(10)] public int SeasonLevelUpCost { get; set; }
    [Key(11)] public byte ChipExchangeRate { get; set; }
    [Key(12)] public string NameKeySeason { get; set; } = "";
    [Key(13)] public string NameKeyPgproduct1 { get; set; } = "";
    [Key(14)] public string ExplanationKeyProduct1 { get; set; } = "";
    [Key(15)] public string NameKeyPgproduct2 { get; set; } = "";
    [Key(16)] public string ExplanationKeyProduct2 { get; set; } = "";
    [Key(17)] public string NameKeyPgproduct3 { get; set; } = "";
    [Key(18)] public string ExplanationKeyProduct3 { get; set; } = "";

    /// <summary>
    /// IRow asks for an int, which a short property can't implement implicitly, so this widens it.
    /// Being explicit, it isn't a public member and carries no key.
    /// </summary>
    int IRow.Id => Id;
}

/// <summary>One level of one season.</summary>
[MessagePackObject]
public sealed class SeasonLevel : IRow
{
    [Key(0)] public short Id { get; set; }
    /// <summary>
    /// Level numbers repeat from season to season, so a level is found by this together with Level,
    /// while Id identifies the row alone.
    /// </summary>
    [Key(1)] public short SeasonId { get; set; }
    [Key(2)] public byte Level { get; set; }
    [Key(3)] public int RequireChipsforNextLevel { get; set; }
    [Key(4)] public int NormalRewardGroupId { get; set; }
    [Key(5)] public int PriorityRewardGroupId { get; set; }

    int IRow.Id => Id;
}

/// <summary>A quest of a season's set, or the set's closing row.</summary>
[MessagePackObject]
public sealed class SeasonQuest : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int SeasonQuestSet { get; set; }

    /// <summary>An <see cref="Tolvan.eSeasonQuestCategory"/>.</summary>
    [Key(2)] public short Category { get; set; }
    [Key(3)] public short Order { get; set; }

    /// <summary>An <see cref="eShortcutLocation"/>.</summary>
    [Key(4)] public byte ShortcutLocation { get; set; }
    [Key(5)] public byte IsBattle { get; set; }
    [Key(6)] public int ReferenceValue { get; set; }
    /// <summary>
    /// This and the next two mirror the operation, value and round limit of Count, but are held
    /// separately, so the two numbers can grow differently.
    /// </summary>
    [Key(7)] public byte ReferenceValueOperation { get; set; }
    [Key(8)] public int ReferenceValueOperationValue { get; set; }
    [Key(9)] public short ReferenceValueOperationMaxLevel { get; set; }
    [Key(10)] public int Count { get; set; }

    /// <summary>How each finished round changes the count: 1 adds, 2 multiplies, 3 subtracts.</summary>
    [Key(11)] public byte CountOperation { get; set; }
    /// <summary>
    /// With Count 10, operation 1 and value 5, two finished rounds give 20; a max level of 3 stops
    /// the growth at 25.
    /// </summary>
    [Key(12)] public int CountOperationValue { get; set; }

    /// <summary>The most rounds that change it; 0 is all.</summary>
    [Key(13)] public short CountOperationMaxLevel { get; set; }
    [Key(14)] public int RewardExp { get; set; }
    /// <summary>
    /// Has no max level beside it, unlike the operations on the reference value and the count, so a
    /// row can't limit its rounds.
    /// </summary>
    [Key(15)] public byte RewardExpOperation { get; set; }
    [Key(16)] public int RewardExpOperationValue { get; set; }
    [Key(17)] public int RewardId { get; set; }
    [Key(18)] public int AddionalRewardId { get; set; }
    [Key(19)] public int SkipCost { get; set; }
    [Key(20)] public string NameKey { get; set; } = "";
    [Key(21)] public string ExplanationKey { get; set; } = "";
    [Key(22)] public string ExplanationKey2 { get; set; } = "";
}

/// <summary>A season of quests, which lasts until the next one starts.</summary>
[MessagePackObject]
public sealed class SeasonQuestSchedule : IRow
{
    [Key(0)] public short Id { get; set; }
    /// <summary>
    /// The row stores no end, so moving this date also moves the end of the season before it.
    /// </summary>
    [Key(1)] public DateTime ScheduledStartTime { get; set; }
    [Key(2)] public int SeasonQuestSet { get; set; }
    [Key(3)] public int MaxRound { get; set; }
    [Key(4)] public string ButtonResourceName { get; set; } = "";

    int IRow.Id => Id;
}

/// <summary>A battle star event, with its two passes.</summary>
[MessagePackObject]
public sealed class BattleStarEventSchedule : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public DateTime ScheduledStartTime { get; set; }
    [Key(2)] public DateTime ScheduledEndTime { get; set; }
    /// <summary>
    /// Held apart from the end time, so the two can differ.
    /// </summary>
    [Key(3)] public DateTime ScheduledRewardTime { get; set; }
    [Key(4)] public int BattlePassProductId { get; set; }
    [Key(5)] public int BattlePassProductId2 { get; set; }
    [Key(6)] public string NameKeyEventTitle { get; set; } = "";
    [Key(7)] public string NameKeyBattlePassProduct { get; set; } = "";
    [Key(8)] public string ExplanationKeyBattlePassProduct { get; set; } = "";
    [Key(9)] public string ButtonResourceName { get; set; } = "";
    [Key(10)] public string BackgroundResourceName { get; set; } = "";

    int IRow.Id => Id;
}

/// <summary>One step of a battle star event, with the reward of each lane.</summary>
[MessagePackObject]
public sealed class BattleStarEventReward : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public short BattleStarEventId { get; set; }
    [Key(2)] public byte RewardStep { get; set; }
    [Key(3)] public short RewardBattleStarCondition { get; set; }
    /// <summary>
    /// The lanes are free, ad and two passes, side by side in one row; only the ad lane has no
    /// emphasis value.
    /// </summary>
    [Key(4)] public int RewardIdFree { get; set; }
    [Key(5)] public byte RewardIdFreeEmphasis { get; set; }
    [Key(6)] public int RewardIdAd { get; set; }
    [Key(7)] public int RewardIdBattlePass { get; set; }
    [Key(8)] public byte RewardIdBattlePassEmphasis { get; set; }
    [Key(9)] public byte SelectBattlePassInfo { get; set; }
    [Key(10)] public int RewardIdBattlePass2 { get; set; }
    [Key(11)] public byte RewardIdBattlePass2Emphasis { get; set; }
    [Key(12)] public byte SelectBattlePass2Info { get; set; }
}
