/*
 * Holds the balance rows for growth: stat gain per level, price and yield of item upgrades,
 * awakening odds, and player experience. The types only carry data and share IRow, which exposes
 * an int Id. MessagePack stores each row as an array whose positions are the Key numbers, so a
 * renumbered key makes existing data load into the wrong property. Values that vary by rarity lie
 * in parallel columns, ordered Basic, Normal, Rare, Epic, Legend.
 */
using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>What each level adds to one stat.</summary>
[MessagePackObject]
public sealed class TrainingConstants : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>The step from level 1 to level 2.</summary>
    [Key(1)] public float Level1Constant { get; set; }
    /// <summary>
    /// Constant N is the step from level N to N + 1 and sits at key N. A total is a sum of steps:
    /// going from level 1 to level 4 takes constants 1, 2 and 3, not 4.
    /// </summary>
    [Key(2)] public float Level2Constant { get; set; }
    [Key(3)] public float Level3Constant { get; set; }
    [Key(4)] public float Level4Constant { get; set; }
    [Key(5)] public float Level5Constant { get; set; }
    [Key(6)] public float Level6Constant { get; set; }
    [Key(7)] public float Level7Constant { get; set; }
    [Key(8)] public float Level8Constant { get; set; }
    [Key(9)] public float Level9Constant { get; set; }
    [Key(10)] public float Level10Constant { get; set; }
    [Key(11)] public float Level11Constant { get; set; }
    [Key(12)] public float Level12Constant { get; set; }
    [Key(13)] public float Level13Constant { get; set; }
    [Key(14)] public float Level14Constant { get; set; }
    [Key(15)] public float Level15Constant { get; set; }
    [Key(16)] public float Level16Constant { get; set; }
    [Key(17)] public float Level17Constant { get; set; }
    [Key(18)] public float Level18Constant { get; set; }
    [Key(19)] public float Level19Constant { get; set; }
    [Key(20)] public float Level20Constant { get; set; }
    [Key(21)] public float Level21Constant { get; set; }
    [Key(22)] public float Level22Constant { get; set; }
    [Key(23)] public float Level23Constant { get; set; }
    /// <summary>
    /// The last step with a column of its own, from 24 to 25. Level 27 takes all 24 constants plus
    /// the following one twice.
    /// </summary>
    [Key(24)] public float Level24Constant { get; set; }

    /// <summary>Every step from level 25 on.</summary>
    [Key(25)] public float LevelAddtoryConstant { get; set; }
}

/// <summary>What the upgrade of an item to one level costs, and what that level grants.</summary>
[MessagePackObject]
public sealed class TrainingCourse : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int TrainingCourseIndex { get; set; }
    /// <summary>
    /// A course spans a row per level, so course index and level together pick the row.
    /// </summary>
    [Key(2)] public int Level { get; set; }
    [Key(3)] public int RequireTrainingPoint { get; set; }
    [Key(4)] public int Expertness { get; set; }
    [Key(5)] public int MaxSpecialSkillCount { get; set; }
    [Key(6)] public int RequireCost { get; set; }
}

/// <summary>The costs, by rarity, and the chances of one kind of awakening try.</summary>
[MessagePackObject]
public sealed class Awakening : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int AwakeningModuleCostBasic { get; set; }
    [Key(2)] public int AwakeningModuleCostNormal { get; set; }
    [Key(3)] public int AwakeningModuleCostRare { get; set; }
    [Key(4)] public int AwakeningModuleCostEpic { get; set; }
    [Key(5)] public int AwakeningModuleCostLegend { get; set; }
    [Key(6)] public int TPcostBasic { get; set; }
    [Key(7)] public int TPcostNormal { get; set; }
    [Key(8)] public int TPcostRare { get; set; }
    [Key(9)] public int TPcostEpic { get; set; }
    [Key(10)] public int TPcostLegend { get; set; }
    /// <summary>
    /// A try has three outcomes, each with its own chance; only the two kinds of success carry an
    /// ability count.
    /// </summary>
    [Key(11)] public float ProbabilityFailed { get; set; }
    [Key(12)] public float ProbabilityAwakening { get; set; }
    [Key(13)] public int AbilityCountAwakening { get; set; }
    [Key(14)] public float ProbabilityGreatAwakening { get; set; }
    [Key(15)] public int AbilityCountGreatAwakening { get; set; }
}

/// <summary>An ability that an awakening can roll, with the range of its value.</summary>
[MessagePackObject]
public sealed class AwakeningAbility : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int AbilityType { get; set; }
    [Key(2)] public float AbilityValueMin { get; set; }
    [Key(3)] public float AbilityValueMax { get; set; }
    [Key(4)] public float Probability { get; set; }
    [Key(5)] public string AbilityNameKey { get; set; } = "";
}

/// <summary>The player experience that an upgrade to one item level earns, by rarity.</summary>
[MessagePackObject]
public sealed class UserLevelExpReference : IRow
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public int EquipmentLevel { get; set; }
    /// <summary>
    /// A short ends at 32767, so a larger award needs a wider type.
    /// </summary>
    [Key(2)] public short MadenExpBasic { get; set; }
    [Key(3)] public short MadenExpNormal { get; set; }
    [Key(4)] public short MadenExpRare { get; set; }
    [Key(5)] public short MadenExpEpic { get; set; }
    [Key(6)] public short MadenExpLegend { get; set; }

    /// <summary>
    /// Id is a short, which cannot implement an int property implicitly, so this explicit member
    /// widens it for code that holds the row as an IRow.
    /// </summary>
    int IRow.Id => Id;
}
