/*
 * Rows of the armour tables: combat values, brands, set bonuses, souls and arena loadouts. They
 * hold data and no logic; tables refer to one another by plain int ids, which nothing here checks.
 * MessagePack writes such a class as an array and finds a property by its Key number, not by its
 * name or place in the source. A changed or reused number therefore reads old data into the wrong
 * property, whereas a renamed property still reads the same data.
 */
using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>The combat values of a piece of armour at level 1, plain and in both awakened grades, and how they grow.</summary>
[MessagePackObject]
public sealed class Armor : IRow
{
    /// <summary>
    /// Shared with the piece's Equipment row, which holds its name, rarity, brand and level limits;
    /// none of these are repeated here.
    /// </summary>
    [Key(0)] public int Id { get; set; }
    [Key(1)] public float HitPoint { get; set; }
    [Key(2)] public float Stamina { get; set; }
    [Key(3)] public float FastPostureRecovery { get; set; }
    [Key(4)] public float DamageEffectResist { get; set; }
    [Key(5)] public float CriticaltResist { get; set; }
    /// <summary>
    /// The five growth ids follow the order of the five values above, five keys further on:
    /// HitPoint is key 1 and its growth id key 6, CriticaltResist key 5 and its growth id key 10.
    /// </summary>
    [Key(6)] public int HitPointTrainingConstantsId { get; set; }
    [Key(7)] public int StaminaTrainingConstantsId { get; set; }
    [Key(8)] public int FastPostureRecoveryTrainingConstantsId { get; set; }
    [Key(9)] public int DamageEffectResistTrainingConstantsId { get; set; }
    [Key(10)] public int CriticaltResistTrainingConstantsId { get; set; }
    [Key(11)] public byte ArmorSoulCount { get; set; }
    [Key(12)] public int Ability1Type { get; set; }
    [Key(13)] public float Ability1Value1 { get; set; }
    [Key(14)] public float Ability1Value2 { get; set; }
    [Key(15)] public string ArmorPassiveAbility1Key { get; set; } = "";
    [Key(16)] public int Ability2Type { get; set; }
    [Key(17)] public float Ability2Value1 { get; set; }
    [Key(18)] public float Ability2Value2 { get; set; }
    [Key(19)] public string ArmorPassiveAbility2Key { get; set; } = "";
    /// <summary>
    /// Keys 20 to 24 repeat the order of keys 1 to 5 for the first awakened grade, and keys 25 to
    /// 29 do so for the second.
    /// </summary>
    [Key(20)] public float AwakeningHitPoint { get; set; }
    [Key(21)] public float AwakeningStamina { get; set; }
    [Key(22)] public float AwakeningFastPostureRecovery { get; set; }
    [Key(23)] public float AwakeningDamageEffectResist { get; set; }
    [Key(24)] public float AwakeningCriticaltResist { get; set; }
    [Key(25)] public float Awakening2HitPoint { get; set; }
    [Key(26)] public float Awakening2Stamina { get; set; }
    [Key(27)] public float Awakening2FastPostureRecovery { get; set; }
    [Key(28)] public float Awakening2DamageEffectResist { get; set; }
    [Key(29)] public float Awakening2CriticaltResist { get; set; }
    /// <summary>
    /// There is one set of awakened growth ids for two awakened grades; the row has no separate set
    /// for the second.
    /// </summary>
    [Key(30)] public int AwakeningHitPointTrainingConstantsId { get; set; }
    [Key(31)] public int AwakeningStaminaTrainingConstantsId { get; set; }
    [Key(32)] public int AwakeningFastPostureRecoveryTrainingConstantsId { get; set; }
    [Key(33)] public int AwakeningDamageEffectResistTrainingConstantsId { get; set; }
    [Key(34)] public int AwakeningCriticaltResistTrainingConstantsId { get; set; }
    /// <summary>
    /// Has a growth id like the first five values, but no awakened counterpart.
    /// </summary>
    [Key(35)] public float Visibility { get; set; }
    [Key(36)] public int VisibilityTrainingConstantsId { get; set; }
    /// <summary>
    /// This value and the two after it have neither a growth id nor an awakened value in the row.
    /// </summary>
    [Key(37)] public float Toughness { get; set; }
    [Key(38)] public float BeParriedRecorvery { get; set; }
    [Key(39)] public float ConditionRecorvery { get; set; }
}

/// <summary>A maker of armour.</summary>
[MessagePackObject]
public sealed class ArmorBrand : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public string ExplanationKey { get; set; } = "";
    [Key(3)] public string ResourceName { get; set; } = "";
}

/// <summary>The bonus for wearing pieces of one brand, whose id it has.</summary>
[MessagePackObject]
public sealed class EquipmentSetAbility : IRow
{
    /// <summary>
    /// Equals the brand's id, which a piece of armour carries in Equipment.EquipmentCategory; that
    /// is how worn pieces lead to this row.
    /// </summary>
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int SetRequireStatus { get; set; }

    /// <summary>Exactly this many pieces, not more.</summary>
    [Key(2)] public int SetRequireCount { get; set; }
    [Key(3)] public int ConditionType { get; set; }
    [Key(4)] public int ConditionValue1 { get; set; }
    [Key(5)] public int AbilityType { get; set; }
    [Key(6)] public float AbilityValue1 { get; set; }
    [Key(7)] public string ExplanationKey { get; set; } = "";
}

/// <summary>An ability made from a complete set, to be put into a legend piece.</summary>
[MessagePackObject]
public sealed class ArmorSouls : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int Rarity { get; set; }
    /// <summary>
    /// The three pieces of the complete set, as separate columns rather than a list, so code that
    /// looks for a piece must compare all three.
    /// </summary>
    [Key(2)] public int RelatedArmorId1 { get; set; }
    [Key(3)] public int RelatedArmorId2 { get; set; }
    [Key(4)] public int RelatedArmorId3 { get; set; }
    [Key(5)] public int AbilityType { get; set; }
    [Key(6)] public float AbilityValue1 { get; set; }
    [Key(7)] public string AbilityNameKey { get; set; } = "";
    [Key(8)] public string AbilityTextKey { get; set; } = "";
    [Key(9)] public string EquipmentNameKey { get; set; } = "";
    [Key(10)] public string ResouceName { get; set; } = "";
}

/// <summary>Three pieces that a player may borrow for an arena match.</summary>
[MessagePackObject]
public sealed class ArenaArmorSet : IRow
{
    [Key(0)] public int Id { get; set; }
    /// <summary>
    /// Piece and level alternate, so slot n has its id at key 2n-1 and its level at key 2n: slot 3
    /// uses keys 5 and 6.
    /// </summary>
    [Key(1)] public int EquipmentId1 { get; set; }
    [Key(2)] public int EquipmentLv1 { get; set; }
    [Key(3)] public int EquipmentId2 { get; set; }
    [Key(4)] public int EquipmentLv2 { get; set; }
    [Key(5)] public int EquipmentId3 { get; set; }
    [Key(6)] public int EquipmentLv3 { get; set; }
}
