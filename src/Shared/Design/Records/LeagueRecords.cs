/*
 * Holds the rows behind the ranked ladder: the leagues with their thresholds, gifts and penalties,
 * the seasons with their points per place, and the rewards for final rank and for playing. The
 * types have no logic; they are tied by numbers such as group and league ids, which the reader
 * must match. Repeated values are flattened into numbered columns at consecutive MessagePack keys,
 * so one more step, day or place means a new property with an unused key. In LeagueTwo a
 * PromotionScore of -1 must be tested before any comparison, since every score from 0 up would
 * exceed it.
 */
using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A league of the ladder, with its promotion, its daily gifts and its penalties.</summary>
[MessagePackObject]
public sealed class LeagueTwo : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eLeagueType"/>.</summary>
    [Key(1)] public byte LeagueType { get; set; }
    [Key(2)] public byte LeagueTier { get; set; }

    /// <summary>The battle stars that open the promotion battles.</summary>
    [Key(3)] public int PromotionAvailableScore { get; set; }

    /// <summary>-1 in the top league.</summary>
    [Key(4)] public int PromotionScore { get; set; }
    /// <summary>
    /// An ordinary int with no documented marker for a league without demotion, so do not assume
    /// that the -1 of the promotion score applies here.
    /// </summary>
    [Key(5)] public int DemotionScore { get; set; }
    [Key(6)] public int DemotionUiscore { get; set; }

    /// <summary>The group of its daily wheel.</summary>
    [Key(7)] public int RouletteRewardId { get; set; }
    [Key(8)] public int MatchingGroupBattleModeIndex { get; set; }
    /// <summary>
    /// The step columns that follow number from 1 to 5, with step N at key 9 + N; a count above 5
    /// would have no column for the extra views.
    /// </summary>
    [Key(9)] public int AdFreeGiftMaxViewCount { get; set; }
    [Key(10)] public int AdFreeGiftRewardIdStep1 { get; set; }
    [Key(11)] public int AdFreeGiftRewardIdStep2 { get; set; }
    [Key(12)] public int AdFreeGiftRewardIdStep3 { get; set; }
    [Key(13)] public int AdFreeGiftRewardIdStep4 { get; set; }
    [Key(14)] public int AdFreeGiftRewardIdStep5 { get; set; }
    /// <summary>
    /// Chance and amount alternate, and rarity counts from 0, unlike the steps and days: rarity R
    /// has its chance at key 15 + 2R and its amount at the next, so rarity 3 uses keys 21 and 22.
    /// </summary>
    [Key(15)] public float InGameTpbonusRarity0Probability { get; set; }
    [Key(16)] public int InGameTpbonusRarity0Amount { get; set; }
    [Key(17)] public float InGameTpbonusRarity1Probability { get; set; }
    [Key(18)] public int InGameTpbonusRarity1Amount { get; set; }
    [Key(19)] public float InGameTpbonusRarity2Probability { get; set; }
    [Key(20)] public int InGameTpbonusRarity2Amount { get; set; }
    [Key(21)] public float InGameTpbonusRarity3Probability { get; set; }
    [Key(22)] public int InGameTpbonusRarity3Amount { get; set; }
    [Key(23)] public float InGameTpbonusRarity4Probability { get; set; }
    [Key(24)] public int InGameTpbonusRarity4Amount { get; set; }
    /// <summary>
    /// Giving up has two separate deductions, one in battle stars and the next in royal rumble
    /// points; keep the two units apart.
    /// </summary>
    [Key(25)] public int GiveupBattleStarDeductionAmount { get; set; }
    [Key(26)] public int GiveupRoyalRumblePointDeductionAmount { get; set; }
    /// <summary>
    /// Day N is at key 26 + N, so day 15 is at key 41; a later day has no column.
    /// </summary>
    [Key(27)] public int Day1Deduction { get; set; }
    [Key(28)] public int Day2Deduction { get; set; }
    [Key(29)] public int Day3Deduction { get; set; }
    [Key(30)] public int Day4Deduction { get; set; }
    [Key(31)] public int Day5Deduction { get; set; }
    [Key(32)] public int Day6Deduction { get; set; }
    [Key(33)] public int Day7Deduction { get; set; }
    [Key(34)] public int Day8Deduction { get; set; }
    [Key(35)] public int Day9Deduction { get; set; }
    [Key(36)] public int Day10Deduction { get; set; }
    [Key(37)] public int Day11Deduction { get; set; }
    [Key(38)] public int Day12Deduction { get; set; }
    [Key(39)] public int Day13Deduction { get; set; }
    [Key(40)] public int Day14Deduction { get; set; }
    [Key(41)] public int Day15Deduction { get; set; }
    [Key(42)] public int SpinCount { get; set; }
    [Key(43)] public int AdSpinCount { get; set; }
    [Key(44)] public string LeagueNameKey { get; set; } = "";
    [Key(45)] public string LeagueEmblemResource { get; set; } = "";
    [Key(46)] public string LeagueIconFrameResource { get; set; } = "";
}

/// <summary>A ranking season, with the points for each place in a battle.</summary>
[MessagePackObject]
public sealed class RankingTwoSchedule : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public short MyRankingGroupSizeMax { get; set; }
    [Key(2)] public int PlayCountLimit { get; set; }
    [Key(3)] public int GroupId { get; set; }
    [Key(4)] public int EnterGoldFee { get; set; }
    [Key(5)] public int PlayRewardGroupId { get; set; }

    /// <summary>An <see cref="eRankingTwoScheduleRankCategory"/>.</summary>
    [Key(6)] public int RankCategory { get; set; }
    /// <summary>
    /// Place N is at key 6 + N, up to place 12 at key 18. A battle with more places would need
    /// further columns.
    /// </summary>
    [Key(7)] public int RoyalRumblePointRank1 { get; set; }
    [Key(8)] public int RoyalRumblePointRank2 { get; set; }
    [Key(9)] public int RoyalRumblePointRank3 { get; set; }
    [Key(10)] public int RoyalRumblePointRank4 { get; set; }
    [Key(11)] public int RoyalRumblePointRank5 { get; set; }
    [Key(12)] public int RoyalRumblePointRank6 { get; set; }
    [Key(13)] public int RoyalRumblePointRank7 { get; set; }
    [Key(14)] public int RoyalRumblePointRank8 { get; set; }
    [Key(15)] public int RoyalRumblePointRank9 { get; set; }
    [Key(16)] public int RoyalRumblePointRank10 { get; set; }
    [Key(17)] public int RoyalRumblePointRank11 { get; set; }
    [Key(18)] public int RoyalRumblePointRank12 { get; set; }
    /// <summary>
    /// Team results are scored by win or loss, apart from the twelve columns for single places.
    /// </summary>
    [Key(19)] public int RoyalRumblePointTeamWin { get; set; }
    [Key(20)] public int RoyalRumblePointTeamLose { get; set; }
}

/// <summary>What one bracket of ranks in one league earns at the season's end.</summary>
[MessagePackObject]
public sealed class RankingTwoReward : IRow
{
    [Key(0)] public int Id { get; set; }
    /// <summary>
    /// Only the lower end of a bracket is stored, so its start follows from the next better row of
    /// the same group and league: with limits 10 and 50, the second row covers ranks 11 to 50, and
    /// rank 10 still belongs to the first.
    /// </summary>
    [Key(1)] public int GroupId { get; set; }
    [Key(2)] public int LeagueId { get; set; }

    /// <summary>The worst rank of the bracket.</summary>
    [Key(3)] public int GroupLimitRank { get; set; }
    [Key(4)] public int GroupLimitRate { get; set; }
    [Key(5)] public int RewardId { get; set; }
}

/// <summary>A step on the track of rewards for playing ranked battles.</summary>
[MessagePackObject]
public sealed class RankingTwoPlayReward : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int GroupId { get; set; }

    /// <summary>An <see cref="Tolvan.eRankingTwoPlayRewardType"/>.</summary>
    [Key(2)] public int Type { get; set; }
    /// <summary>
    /// Read this together with Type, which tells the kinds of step apart.
    /// </summary>
    [Key(3)] public int ReferenceValue { get; set; }
    [Key(4)] public int RewardId { get; set; }
}
