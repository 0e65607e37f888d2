using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>The two combos and the special skills of a weapon or a monster.</summary>
[MessagePackObject]
public sealed class SkillSet : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int Skill1 { get; set; }
    [Key(2)] public int Skill2 { get; set; }
    [Key(3)] public int Skill3 { get; set; }
    [Key(4)] public int Skill4 { get; set; }
    [Key(5)] public int Skill5 { get; set; }
    [Key(6)] public int Skill6 { get; set; }
    [Key(7)] public int Skill7 { get; set; }
    [Key(8)] public int Skill8 { get; set; }
    [Key(9)] public int SpecialSkillIndex1 { get; set; }
    [Key(10)] public int SpecialSkillIndex2 { get; set; }

    /// <summary>Replaces the plain special skill on an awakened weapon, even when it is 0.</summary>
    [Key(11)] public int AwakeningSpecialSkillIndex1 { get; set; }
    [Key(12)] public int AwakeningSpecialSkillIndex2 { get; set; }
}

/// <summary>An attack or a special skill: its reach, cost, hits and aiming guide.</summary>
[MessagePackObject]
public sealed class Skill : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>Metres from its target at which a bot starts the attack.</summary>
    [Key(1)] public float InvokeAttackDistance { get; set; }
    [Key(2)] public float UseStamina { get; set; }
    [Key(3)] public float UseStaminaAwakening { get; set; }
    [Key(4)] public float ForHyperArmorStartTime { get; set; }
    [Key(5)] public float ForHyperArmorEndTime { get; set; }
    [Key(6)] public int Hit1 { get; set; }
    [Key(7)] public int Hit2 { get; set; }
    [Key(8)] public int Hit3 { get; set; }
    [Key(9)] public int Hit4 { get; set; }

    /// <summary>An <see cref="eGuideUIPointerType"/>; without one the skill is fired where the hero stands.</summary>
    [Key(10)] public int GuideUiPointerType { get; set; }

    /// <summary>An <see cref="eGuideUIRangeType"/>.</summary>
    [Key(11)] public int GuideUiRangeType { get; set; }
    [Key(12)] public float GuideUiMinimumRadius { get; set; }
    [Key(13)] public float GuideUiRangeRadius { get; set; }

    /// <summary>An <see cref="eGuideUIRotateType"/>.</summary>
    [Key(14)] public int GuideUiRotate { get; set; }
    [Key(15)] public float GuideUiPointerLength { get; set; }

    /// <summary>The <see cref="eGuideUiTarget"/> that the automatic aim picks.</summary>
    [Key(16)] public byte GuideUiTarget { get; set; }

    /// <summary>Seconds for which a special skill waits for a charge or a second press.</summary>
    [Key(17)] public float ControlWaitMaxTime { get; set; }

    /// <summary>Each special skill reads the five values in its own way; some hold the id of a condition or projectile.</summary>
    [Key(18)] public float VariableValue1 { get; set; }
    [Key(19)] public float VariableValue2 { get; set; }
    [Key(20)] public float VariableValue3 { get; set; }
    [Key(21)] public float VariableValue4 { get; set; }
    [Key(22)] public float VariableValue5 { get; set; }
    [Key(23)] public int DamageEffectIcon1 { get; set; }
    [Key(24)] public int DamageEffectIcon2 { get; set; }
    [Key(25)] public int DamageEffectIcon3 { get; set; }
    [Key(26)] public int DamageEffectIcon4 { get; set; }
    [Key(27)] public int CondtionEffectIcon1 { get; set; }

    /// <summary>An <see cref="eSpecialSkillEndState"/>.</summary>
    [Key(28)] public int SpecialSkillEndState { get; set; }

    /// <summary>For a special skill also the name of its icon.</summary>
    [Key(29)] public string NameKey { get; set; } = "";
    [Key(30)] public string ExplanationKey { get; set; } = "";
    [Key(31)] public string SkillTypeKey { get; set; } = "";
    [Key(32)] public string ExplanationKey2 { get; set; } = "";

    /// <summary>All four, with 0 for a hit that it lacks.</summary>
    public int[] HitIds() => [Hit1, Hit2, Hit3, Hit4];
}

/// <summary>One hit of an attack: its damage, what it does to a guard, and the effect and condition that it brings.</summary>
[MessagePackObject]
public sealed class HitReference : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>Multiplies the attacker's damage.</summary>
    [Key(1)] public float DamageVariable { get; set; }

    /// <summary>Added to the multiplier for each target, when several are struck.</summary>
    [Key(2)] public float AdditionalDamageVariable { get; set; }
    [Key(3)] public float AdditionalDamageLimit { get; set; }
    [Key(4)] public int FeverPointAttack { get; set; }

    /// <summary>Taken from a hero who guards; below 0 it breaks the guard outright.</summary>
    [Key(5)] public float StaminaDamage { get; set; }
    [Key(6)] public float StaminaDamageAwakening { get; set; }

    /// <summary>An <see cref="eHitEffectType"/>.</summary>
    [Key(7)] public int HitEffectType { get; set; }
    [Key(8)] public int ConditionEffectIndex { get; set; }

    /// <summary>The stacks of the condition that one hit adds.</summary>
    [Key(9)] public int ConditionEffectParameter1 { get; set; }

    /// <summary>An <see cref="eDamageEffect"/>, whose parameters are seconds, metres and seconds on the ground.</summary>
    [Key(10)] public int DamageEffectIndex { get; set; }
    [Key(11)] public float DamageEffectParameter1 { get; set; }
    [Key(12)] public float DamageEffectParameter2 { get; set; }
    [Key(13)] public float DamageEffectParameter3 { get; set; }
    [Key(14)] public int CanGuard { get; set; }
    [Key(15)] public byte CanParrying { get; set; }
    [Key(16)] public byte IsHeavyHit { get; set; }
}

/// <summary>A missile that a special skill launches.</summary>
[MessagePackObject]
public sealed class Projectile : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="Tolvan.eProjectileType"/>.</summary>
    [Key(1)] public int ProjectileType { get; set; }
    [Key(2)] public int HitReference { get; set; }
    [Key(3)] public float Width { get; set; }
    [Key(4)] public float Depth { get; set; }
    [Key(5)] public float Speed { get; set; }
    [Key(6)] public float MaxDistance { get; set; }

    /// <summary>The strikes that it survives; 0 is no limit.</summary>
    [Key(7)] public int HpCnt { get; set; }

    /// <summary>An <see cref="eProjectileDestroyType"/>.</summary>
    [Key(8)] public int DestroyType { get; set; }
    [Key(9)] public float DestroyHitRadius { get; set; }
}
