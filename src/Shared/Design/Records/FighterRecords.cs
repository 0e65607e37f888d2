using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>The base values of a hero's body or of a kind of monster.</summary>
[MessagePackObject]
public sealed class Character : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eCharacterType"/>.</summary>
    [Key(1)] public int Type { get; set; }
    [Key(2)] public int Sex { get; set; }
    [Key(3)] public float Bodysize { get; set; }
    [Key(4)] public float Weight { get; set; }

    /// <summary>Per second, like the two that follow.</summary>
    [Key(5)] public float StaminaIncreaseNormal { get; set; }
    [Key(6)] public float StaminaIncreaseCombat { get; set; }
    [Key(7)] public float StaminaIncreaseGuard { get; set; }

    /// <summary>Metres per second, like the two that follow.</summary>
    [Key(8)] public float SpeedNormal { get; set; }
    [Key(9)] public float SpeedCombat { get; set; }
    [Key(10)] public float SpeedGuard { get; set; }
    [Key(11)] public float HyperArmor { get; set; }
    [Key(12)] public float Luck { get; set; }
    [Key(13)] public float HitPoint { get; set; }
    [Key(14)] public float Stamina { get; set; }

    /// <summary>Metres: a hero's sight, a monster's radius of detection.</summary>
    [Key(15)] public float Visibility { get; set; }
    [Key(16)] public float Stability { get; set; }
    [Key(17)] public float DamageEffectResist { get; set; }
    [Key(18)] public float BeParriedRecorvery { get; set; }
    [Key(19)] public float ConditionRecorvery { get; set; }
    [Key(20)] public float FastPostureRecovery { get; set; }
    [Key(21)] public float Toughness { get; set; }
    [Key(22)] public float CriticaltResist { get; set; }
    [Key(23)] public float CriticalChance { get; set; }
    [Key(24)] public float CriticalDamageRate { get; set; }

    /// <summary>An <see cref="eCharacterResourceType"/>.</summary>
    [Key(25)] public int ResourceType { get; set; }
    [Key(26)] public float AttackDistance { get; set; }

    /// <summary>For monsters; a hero takes the skill set of its weapon.</summary>
    [Key(27)] public int SkillSetIndex { get; set; }

    /// <summary>What a monster's hit multipliers are applied to.</summary>
    [Key(28)] public float AttackDamage { get; set; }
    [Key(29)] public int MonsterKillRewardGroupId { get; set; }

    /// <summary>1 for a monster that no hit interrupts.</summary>
    [Key(30)] public byte IsSkipHitMotion { get; set; }

    /// <summary>The <see cref="AiCharacterBehavior"/> with which a bot plays this hero.</summary>
    [Key(31)] public int AiCharacterStep { get; set; }
}

/// <summary>A weight class, with the multipliers that it puts on its heroes.</summary>
[MessagePackObject]
public sealed class WeightAlteration : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eWeightAlterationType"/>.</summary>
    [Key(1)] public int WightType { get; set; }
    [Key(2)] public string NameKey { get; set; } = "";

    /// <summary>The heaviest weight of the class.</summary>
    [Key(3)] public int WeightDivision { get; set; }
    [Key(4)] public float StaminaAlteration { get; set; }
    [Key(5)] public float SpeedNormalAlteration { get; set; }
    [Key(6)] public float SpeedCombatAlteration { get; set; }
    [Key(7)] public float DashDistanceAlteration { get; set; }
    [Key(8)] public float DashCoolTimeAlteration { get; set; }

    /// <summary>Multiplies the damage taken.</summary>
    [Key(9)] public float DamageAlteration { get; set; }
}

/// <summary>
/// How a bot fights: three weighted pauses before it strikes, and its chances in percent to guard or use its skill.
/// </summary>
[MessagePackObject]
public sealed class AiCharacterBehavior : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int AttackDelay1Probability { get; set; }
    [Key(2)] public float AttackDelay1Min { get; set; }
    [Key(3)] public float AttackDelay1Max { get; set; }
    [Key(4)] public int AttackDelay2Probability { get; set; }
    [Key(5)] public float AttackDelay2Min { get; set; }
    [Key(6)] public float AttackDelay2Max { get; set; }
    [Key(7)] public int AttackDelay3Probability { get; set; }
    [Key(8)] public float AttackDelay3Min { get; set; }
    [Key(9)] public float AttackDelay3Max { get; set; }
    [Key(10)] public float GuardProbability { get; set; }
    [Key(11)] public float GuardUpTimeMin { get; set; }
    [Key(12)] public float GuardUpTimeMax { get; set; }
    [Key(13)] public float SpecialSkillProbability { get; set; }

    /// <summary>The percent of health at or below which the four values that follow take over.</summary>
    [Key(14)] public int Value2HpCondition { get; set; }
    [Key(15)] public float GuardProbability2 { get; set; }
    [Key(16)] public float GuardUpTimeMin2 { get; set; }
    [Key(17)] public float GuardUpTimeMax2 { get; set; }
    [Key(18)] public float SpecialSkillProbability2 { get; set; }
}
