/// <summary>What a hit does to its target's posture.</summary>
public enum eDamageEffect
{
    /// <summary>
    /// Zero is a real effect here, not "none", so an unset field of this type reads as Hit.
    /// </summary>
    Hit = 0,
    KnockBack = 1,
    KnockDown = 2,
    Impact = 3,
    LegInjury = 4,
    ArmInjury = 5,
    Blow = 6,
    Grab = 7,
}

/// <summary>The moments at which a fighter's buffs are used up.</summary>
public enum eBuffUpdateAction
{
    Attack = 0,
    Damage = 1,
    AttackSuccess = 2,
    UseSpecialSkill = 3,
    HideInBush = 4,
    HalberdLegendSkillShieldDamage = 5,
}

/// <summary>The states that conditions put a fighter in.</summary>
[Flags]
public enum eAbnormal
{
    /// <summary>
    /// Each state has its own bit, so several can hold at once: Burn | Snare is 1 + 1024 = 1025.
    /// The numbers do not match eConditionType: its Bleed, 3, cast to this type would read as Burn
    /// | Frostbite.
    /// </summary>
    None = 0,
    Burn = 1 << 0,
    Frostbite = 1 << 1,
    Bleed = 1 << 2,
    ElectricShock = 1 << 3,
    Cloaking = 1 << 4,
    DetectHide = 1 << 5,
    DetectWall = 1 << 6,
    FillSpecialSkill = 1 << 7,
    Confuse_Default = 1 << 8,
    Confuse_Special = 1 << 9,
    Snare = 1 << 10,
    Immortal = 1 << 11,
    SnareImmune = 1 << 12,
    NoDash = 1 << 13,
    NoGaurd = 1 << 14,
    Thornmail = 1 << 15,
    ConfuseImmune = 1 << 16,
    InfinityStamina = 1 << 17,
    SightLen = 1 << 18,
    PlayItemAreaMoveSpeed = 1 << 19,
    DamageEffectImmune = 1 << 20,
    ShowInBush = 1 << 21,
    NoPlayItem = 1 << 22,
    NoSkill = 1 << 23,
    MinHpAttackDamageRate = 1 << 24,
    AttackSkip = 1 << 25,
    MinHpBloodSuck = 1 << 26,
    HalberdLegendSkillTransform = 1 << 27,
    /// <summary>
    /// Bits 29 and 30 are still free; bit 31 is the sign of the underlying int.
    /// </summary>
    CantParryAttack = 1 << 28,
}

/// <summary>The buffs that a fighter can be immune to.</summary>
public enum eImmuneBuffType
{
    /// <summary>
    /// Plain numbers, not bits: 3 would not mean both immunities, unlike SnareImmune |
    /// ConfuseImmune in eAbnormal.
    /// </summary>
    None = 0,
    Snare = 1,
    Confuse = 2,
}

/// <summary>Where a condition comes from.</summary>
public enum eConditionEffectCategory
{
    None = 0,
    DamageEffect = 1,
    RelicBuffEffect = 2,
    RelicDebuffEffect = 3,
    SupplyEffect = 4,
    PlayItemEffect = 5,
    SpecialSkillEffect = 6,
    PersonalEffect = 7,
}

/// <summary>What a condition does.</summary>
public enum eConditionType
{
    None = 0,
    Burn = 1,
    Frostbite = 2,
    Bleed = 3,
    ElectricShock = 4,
    /// <summary>
    /// Stands out of numeric order, so its number must stay written out: without it the compiler
    /// would count on from 4 and give 5, the same as AttackPower.
    /// </summary>
    Drained = 60,
    AttackPower = 5,
    MoveSpeed_DashCoolTime = 6,
    MoveSpeed = 7,
    DefenceDamage = 8,
    CriticalResist = 9,
    DetectHide = 10,
    DashCoolTime = 11,
    /// <summary>
    /// A name that joins several effects is still one value with its own number, not a combination
    /// of the single ones.
    /// </summary>
    AttackExpire_Invisible_MoveSpeed = 12,
    SightLen_MiniMapAll_ConfuseImmune = 13,
    /// <summary>
    /// 14 is skipped, as are 34, 39, 40, 44 and 47. The compiler accepts a number used twice and
    /// makes the two names equal, so check the whole list before adding one.
    /// </summary>
    DetectHide_DetectWall = 15,
    DetectHide_DetectWall_RemoveDebuff = 16,
    SightLen = 17,
    SightLen_MiniMapAll = 18,
    StaminaIncrease = 19,
    InfinityStamina_SnareImmune = 20,
    MaxStamina = 21,
    InfinityStamina = 22,
    Confuse_Default = 23,
    Confuse_Special = 24,
    Snare = 25,
    DetectWall = 26,
    MarkMiniMap_TargetRemoveBuff = 27,
    Heal_Invincibility = 28,
    MarkMiniMap = 29,
    MoveSpeed_NoDash = 30,
    DamageEffectImmune = 31,
    SnareImmune = 32,
    Silence = 33,
    CriticalChance = 35,
    CriticalChance_DecAttackStamina = 36,
    MoveSpeed_PlayItemArea = 37,
    NoSkill = 38,
    WideSlow = 41,
    ConfuseImmune = 42,
    AttackPower_FillSpecialSkill = 43,
    CreditGetRate = 45,
    RelicDebufRateAdd = 46,
    DefenceDamage_FillSpecialSkill = 48,
    NoGuard = 49,
    DualSwordBasicSpecial = 50,
    SwordEpicSpecial = 51,
    DualSwrodEpicSpecial = 52,
    HammerEpicSepcial = 53,
    GiantHammerRareSpecial_1 = 54,
    GiantHammerRareSpecial_2 = 55,
    HalberdLegendSkillTransform = 56,
    SightLenAbsolute = 57,
    DualSwordLegendFeverBuff = 58,
    AttackActionSkip_DamageEffectImmune = 59,
    CantParryAttack = 61,
    Cloaking = 62,
    FixedDashCoolTime = 63,
    MoveSpeed_Invincibility = 64,
    RemoveEvilSideBuff = 65,
    AttackDamageAdd = 66,
    StaminaLimitless = 67,
    /// <summary>
    /// The numbering jumps from 67 to 500, so an array indexed by these values would need 503
    /// entries.
    /// </summary>
    AttackSuccessShowInBush = 500,
    MinHpAttackDamageRate = 501,
    MinHpBloodSuck = 502,
}

/// <summary>Whether a condition helps or harms its bearer.</summary>
public enum eConditionSide
{
    None = 0,
    GoodSide = 1,
    EvilSide = 2,
}

/// <summary>The condition icons of the skill pages.</summary>
public enum eSkillConditionEffectIcon
{
    None = 0,
    Burn = 1,
    FrostBite = 2,
    Bleeding = 3,
    ElectricShock = 4,
    /// <summary>
    /// Numbers 1 to 4 agree with eConditionType, but 5 is AttackPower there, so a cast between the
    /// two fails from here on.
    /// </summary>
    Exhaustion = 5,
}

/// <summary>The damage effect icons of the skill pages.</summary>
public enum eSkillDamageEffectIcon
{
    None = 0,
    KnockBack = 1,
    KnockDown = 2,
    Impact = 3,
    /// <summary>
    /// Blow is 6 in eDamageEffect, where 4 is LegInjury; only 1 to 3 mean the same in both, so
    /// convert case by case.
    /// </summary>
    Blow = 4,
    HeavyHit = 5,
    OverPower = 6,
    Taken = 7,
}
