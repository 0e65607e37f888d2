/*
 * Gives battle abilities a numeric identity and carries their progress between the two ends of the
 * connection as MessagePack records. Two records pair an ability with a count and its maximum, one
 * for kills and one for deaths. A third carries two raw floats, which its computed properties
 * present under the names that suit the ability. Nothing here counts, caps or checks the type, so
 * code that fills or reads a record must do so.
 */
using MessagePack;
using Shared;

namespace Tolvan;

/// <summary>What an ability of armour, a soul or an awakening improves.</summary>
public enum eAbilityType : byte
{
    /// <summary>
    /// MessagePack writes an enum as its number, so renumbering a member changes what the other end
    /// reads. Zero is also what a new record holds until its type is set.
    /// </summary>
    None = 0,
    CriticaltResist = 1,
    Stamina = 2,
    SpeedAll_Rate = 3,
    HpMax = 4,
    CriticalDamage_Rate = 5,
    HpMax_Rate = 6,
    SpeedCombat_Rate = 7,
    MonsterKillCredit_Add = 8,
    CriticalChance = 9,
    DamageEffectResist = 10,
    MonsterToDamage_Add = 11,
    Stamina_Rate = 12,
    BeParriedRecorvery = 13,
    DashDistance_Rate = 14,
    SpeedNormal_Rate = 15,
    Weight_SubRate = 16,
    ConditionRecorvery = 17,
    StaminaIncrease_Rate = 18,
    DashCoolTime_Rate = 19,
    HpMax_Set = 20,
    HpMax_Rate_Set = 21,
    StaminaIncreaseCombat_Rate = 22,
    StaminaIncreaseNoCombat_Rate = 23,
    Luck_Add = 24,
    MinHp_Attack_Rate = 25,
    AutoHeal = 26,
    CreditShopDiscount_Rate = 27,
    DamageVariableAttack1 = 28,
    DamageVariableAttack2 = 29,
    DamageVariableAttack3 = 30,
    DamageVariableAttack123 = 31,
    SpecialSkillCoolTimeSub_Rate = 32,
    GearAttackDamage = 33,
    StartCreditAdd = 34,
    DefenceDamageSub_Rate = 35,
    BurningImmune = 36,
    BleedImmune = 37,
    GiantGearAttack1Speed = 38,
    GiantGearAttack2Speed = 39,
    GiantGearAttack3Speed = 40,
    TimeOrbGet = 41,
    DamageEffectImmune = 42,
    BloodSucker = 43,
    PlayerKill_GearLv = 44,
    PlayerKill_MaxHpHp = 45,
    PlayerKill_Critical = 46,
    AniHeroDeath_MaxHp = 47,
    DefenceDamageSub_AttackNum_Rate = 48,
    GuardRangeAdd = 49,
    HealAddPlus = 50,
    StaminaDamageAddRate = 51,
    AdditionalDamage = 52,
    BleedDamageAdd_Rate = 53,
    AttackDamageAddRate_Chilled = 54,
    HideNoCombat = 55,
    FootPrintTime = 56,
    BurningDamageSub = 57,
    ChilledMoveSpeedSubSet = 58,
    GearAttackDamage_Rate = 59,
    BattleRewardEnergy1Plus = 60,
    BattleRewardExpe1Plus = 61,
    CriticalDamageRate_Sub = 62,
}

/// <summary>The counter of an ability that grows with its hero's kills.</summary>
[MessagePackObject]
public sealed class AbilityPlayerKillInfo
{
    /// <summary>
    /// Keys are positions in the serialized array; both ends must agree on them, whatever the
    /// fields are called.
    /// </summary>
    [Key(0)] public eAbilityType AbilityType;
    [Key(1)] public float DataValue1;
    [Key(2)] public int MaxKillCnt;
    [Key(3)] public int KillCnt;
}

/// <summary>The counter of an ability that grows with the death of any hero.</summary>
[MessagePackObject]
public sealed class AbilityAniPlayerDeathInfo
{
    /// <summary>
    /// The same four positions and types as in the kill record, so bytes of one would decode as the
    /// other without an error.
    /// </summary>
    [Key(0)] public eAbilityType AbilityType;
    [Key(1)] public float DataValue1;
    [Key(2)] public int MaxDeathCnt;
    [Key(3)] public int DeathCnt;
}

/// <summary>What a kill has raised an ability to; its type says which of the properties apply.</summary>
[MessagePackObject]
public sealed class AbilityPlayerKillCurValue
{
    [Key(0)] public eAbilityType AbilityType;
    /// <summary>
    /// Holds a different quantity for each kind of ability, so read AbilityType before choosing a
    /// property.
    /// </summary>
    [Key(1)] public float _CurValue1;
    [Key(2)] public float _CurValue2;

    /// <summary>
    /// Unkeyed public properties need IgnoreMember, or MessagePack rejects the type. The float is
    /// narrowed to a short here.
    /// </summary>
    [IgnoreMember] public short CurGearLv => WireNumber.Truncate(_CurValue1);
    [IgnoreMember] public float CurMaxHp => _CurValue1;
    /// <summary>
    /// With raw values 120 and 30, CurMaxHp is 120 and CurHp 30, but CurCriticalChance also returns
    /// 120: no getter looks at the type.
    /// </summary>
    [IgnoreMember] public float CurHp => _CurValue2;
    [IgnoreMember] public float CurCriticalChance => _CurValue1;
    [IgnoreMember] public float CurCriticalDamageRate => _CurValue2;
}
