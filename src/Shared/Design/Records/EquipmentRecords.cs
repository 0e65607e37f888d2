using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>
/// A weapon or a piece of armour in the catalogue; its <see cref="Gear"/> or <see cref="Armor"/> row has the same id.
/// </summary>
[MessagePackObject]
public sealed class Equipment : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int Order { get; set; }
    [Key(2)] public string NameKey { get; set; } = "";
    [Key(3)] public string ExplanationKey { get; set; } = "";
    [Key(4)] public int Weight { get; set; }

    /// <summary>A weapon's <see cref="eWeaponCategory"/>, or the brand of a piece of armour.</summary>
    [Key(5)] public int EquipmentCategory { get; set; }
    [Key(6)] public int EquipmentSequence { get; set; }

    /// <summary>Head 1, body 2, cape 3, weapon 4.</summary>
    [Key(7)] public int EquipParts { get; set; }

    /// <summary>An <see cref="eEquipmentRarity"/>.</summary>
    [Key(8)] public int Rarity { get; set; }

    /// <summary>The index of its rows in <see cref="Design.TrainingCourse"/>.</summary>
    [Key(9)] public int TrainingCourse { get; set; }
    [Key(10)] public int TrainingStartLevel { get; set; }
    [Key(11)] public int TrainingMaxLevel { get; set; }

    /// <summary>X coins for one spare training point; 0 forbids the exchange.</summary>
    [Key(12)] public int XCoinRate { get; set; }
    [Key(13)] public int DefaultEquip { get; set; }
    [Key(14)] public string DefaultExplanationKey { get; set; } = "";
    [Key(15)] public int Available { get; set; }
    [Key(16)] public string ResourceName { get; set; } = "";
}

/// <summary>The combat values of a weapon at level 1, plain and in both awakened grades, and how they grow.</summary>
[MessagePackObject]
public sealed class Gear : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eGearParts"/>.</summary>
    [Key(1)] public int GearParts { get; set; }
    [Key(2)] public int ParentPosPart1 { get; set; }
    [Key(3)] public int ParentPosPart2 { get; set; }
    [Key(4)] public int MaxCombo { get; set; }
    [Key(5)] public float ParryTime { get; set; }
    [Key(6)] public float Stability { get; set; }
    [Key(7)] public float DamageBase { get; set; }
    [Key(8)] public float CriticalChanceBase { get; set; }
    [Key(9)] public float CriticalDamageRateBase { get; set; }

    /// <summary>The full width of the guarded arc, in degrees.</summary>
    [Key(10)] public float GuardRange { get; set; }
    [Key(11)] public int StabilityTrainingConstantsId { get; set; }
    [Key(12)] public int DamageTrainingConstantsId { get; set; }
    [Key(13)] public int CriticalChanceTrainingConstantsId { get; set; }
    [Key(14)] public int CriticalDamageRateTrainingConstantsId { get; set; }
    [Key(15)] public int GuardRangeTrainingConstantsId { get; set; }
    [Key(16)] public int SkillSetIndex { get; set; }

    /// <summary>Seconds of charge that one use costs.</summary>
    [Key(17)] public float SpecialSkillChargeTime { get; set; }
    [Key(18)] public float SpecialSkillCoolTime { get; set; }

    /// <summary>0 turns the hero at once.</summary>
    [Key(19)] public int NomalStanceRotateSpeed { get; set; }

    /// <summary>Fever points for being hit.</summary>
    [Key(20)] public int FeverPointNonAttack { get; set; }

    /// <summary>An <see cref="eGearFeverType"/>.</summary>
    [Key(21)] public int FeverType { get; set; }

    /// <summary>The condition of a buff fever, or the hit of a striking one.</summary>
    [Key(22)] public int FeverReferenceIndex { get; set; }
    [Key(23)] public float FeverReferenceValue { get; set; }
    [Key(24)] public string FeverIcon { get; set; } = "";
    [Key(25)] public string FeverTitle { get; set; } = "";
    [Key(26)] public string FeverExplanation { get; set; } = "";
    [Key(27)] public string LegendAbilityIcon { get; set; } = "";
    [Key(28)] public int LegendAbilityIconFrameType { get; set; }
    [Key(29)] public string LegendAbilityExplanation { get; set; } = "";

    /// <summary>An <see cref="Tolvan.eAbilityType"/>.</summary>
    [Key(30)] public int Ability1Type { get; set; }
    [Key(31)] public float Ability1Value1 { get; set; }
    [Key(32)] public float Ability1Value2 { get; set; }
    [Key(33)] public float AwakeningStability { get; set; }
    [Key(34)] public float AwakeningDamageBase { get; set; }
    [Key(35)] public float AwakeningCriticalChanceBase { get; set; }
    [Key(36)] public float AwakeningCriticalDamageRateBase { get; set; }
    [Key(37)] public float AwakeningGuardRange { get; set; }
    [Key(38)] public float Awakening2Stability { get; set; }
    [Key(39)] public float Awakening2DamageBase { get; set; }
    [Key(40)] public float Awakening2CriticalChanceBase { get; set; }
    [Key(41)] public float Awakening2CriticalDamageRateBase { get; set; }
    [Key(42)] public float Awakening2GuardRange { get; set; }
    [Key(43)] public int AwakeningStabilityTrainingConstantsId { get; set; }
    [Key(44)] public int AwakeningDamageTrainingConstantsId { get; set; }
    [Key(45)] public int AwakeningCriticalChanceTrainingConstantsId { get; set; }
    [Key(46)] public int AwakeningCriticalDamageRateTrainingConstantsId { get; set; }
    [Key(47)] public int AwakeningGuardRangeTrainingConstantsId { get; set; }
}
