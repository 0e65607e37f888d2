using MessagePack;

namespace Tolvan;

/// <summary>Whether a blow is an attack or a parry.</summary>
public enum eAttackTryType : byte
{
    Common = 0,
    Parrying = 1,
}

/// <summary>Which blow of a combo, or which special skill, an attack is.</summary>
public enum eAttackNum : sbyte
{
    None = 0,
    Attack1 = 1,
    Attack2 = 2,
    Attack3 = 3,
    Attack4 = 4,
    Attack5 = 5,
    Attack6 = 6,
    Attack7 = 7,
    Attack8 = 8,
    SpecialSkill1 = 9,
    SpecialSkill2 = 10,
}

/// <summary>How an attack ended for one target; from <see cref="AttackFail"/> on it failed.</summary>
public enum eAttackResultType : byte
{
    AttackSuccess_Hit = 0,
    AttackSuccess_EffectHit = 1,
    AttackSuccess_HyperArmor = 20,
    AttackFail = 50,
    Dodge = 51,
    Guard = 52,
    Parrying = 53,
    ParryFailGuard = 54,
    IsInvincibility = 55,
    RangeFail = 56,
    HalberdLegendSkillTransform_Sheild = 57,
}

/// <summary>Why a hit was critical.</summary>
public enum eAttackCritical : byte
{
    None = 0,
    Normal = 1,
    BackAttack = 2,
    Bleeding = 3,
}

/// <summary>What changed a character's hit points.</summary>
public enum eHpChangeType : byte
{
    AttackDamage = 0,
    ElectricShockBuffDamage = 1,
    AreaBuffHeal = 2,
    AreaBuffCloudkill = 3,
    AreaBuffBlackhole = 4,
    BuffDamage = 5,
    BuffHeal = 6,
    Fall = 7,
    LimitZone = 8,
    OrbHp = 9,
    PlayItemHeal = 10,
    ProjectileHit = 11,
    LeaveBattle = 12,
    SpecialSkillHeal = 13,
    CreditShopBuy = 14,
    AuraSpecialSkillSwordDamage = 15,
    AuraSpecialSkillDamage_Guard = 16,
    ReflectionDamage = 17,
    AuraSpecialSkillDualSwordDamage = 18,
    AutoHeal = 19,
    Addition_AttackDamage = 20,
    BloodSuckerHeal = 21,
    FeverHitReference = 22,
    SpecialSkill = 23,
    BattleEnd = 98,
    Cheat = 99,
}

/// <summary>A buff on a character, which lasts either a time or a number of uses.</summary>
[MessagePackObject]
public sealed class BuffInfo
{
    /// <summary>Its condition effect.</summary>
    [Key(0)] public int DataIndex;

    [Key(1)] public DateTime ExpireTime;
    [Key(2)] public sbyte Count;
}

/// <summary>How high a weapon's buff has stacked, and when it last grew.</summary>
[MessagePackObject]
public sealed class GearBuffStackInfo
{
    [Key(0)] public int Cnt;
    [Key(1)] public DateTime DoTime = DateTime.UtcNow;
}

/// <summary>The auras that can surround a hero.</summary>
public enum eAuraType : sbyte
{
    RandomGearStack = 1,
    SpecialSkillSwordDamage = 2,
    SpecialSkillDualSwordDamage = 3,
}

/// <summary>An aura around a hero.</summary>
[MessagePackObject]
public sealed class AuraInfo
{
    [Key(0)] public eAuraType AuraType;
    [Key(1)] public DateTime ExpireTime;
    [Key(2)] public float AreaLength;
}
