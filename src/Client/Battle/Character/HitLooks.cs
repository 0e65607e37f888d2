/*
 * Looks up how a hit is shown and heard from its kind, its critical and its cause. The methods
 * keep no state and do not call one another; each is one switch whose arms are tried from the top,
 * so moving a general arm above a special one changes the result. Null from the sound and wound
 * lookups means that no entry matches.
 */
using Tolvan;
using static eGame_CommonEffect;
using Shake = HitCameraShake.eType;

namespace Brimzel.Character;

/// <summary>Which sound, wound, number and shake belong to which kind of hit.</summary>
static class HitLooks
{
    /// <param name="weapon">None for a monster, and for what is thrown: then the kind of hit decides.</param>
    public static eSound? SoundOf(eWeaponCategory weapon, eHitEffectType type) => weapon switch
    {
        eWeaponCategory.Sword or eWeaponCategory.DualSword or eWeaponCategory.LongSword => eSound.Battle2,
        eWeaponCategory.GiantSword or eWeaponCategory.GiantHammer => eSound.Battle1,
        eWeaponCategory.Hammer => eSound.damage_GHammer,
        eWeaponCategory.Halberd => eSound.damage_Ax,
        eWeaponCategory.QuarterStaff => eSound.damage_Staff,
        _ when type is eHitEffectType.Slash or eHitEffectType.LongSwordLegengHit => eSound.Battle2,
        _ when type == eHitEffectType.Blunt => eSound.damage_GHammer,
        _ => null,
    };

    /// <summary>
    /// eAttackCritical.Normal stands for a critical hit here, not for a plain one. Slash with
    /// Normal gives Fx_Slash_Critical_Hit_01, while Slash with None or Bleeding falls through to
    /// Fx_Slash_Hit_01. Types outside the three listed, such as ConditionHit, have no wound.
    /// </summary>
    public static eGame_CommonEffect? WoundOf(eHitEffectType type, eAttackCritical critical) => (type, critical) switch
    {
        (eHitEffectType.Slash, eAttackCritical.Normal) => Fx_Slash_Critical_Hit_01,
        (eHitEffectType.Slash, eAttackCritical.BackAttack) => Fx_Slash_Back_Hit_01,
        (eHitEffectType.Slash, _) => Fx_Slash_Hit_01,
        (eHitEffectType.Blunt, eAttackCritical.Normal) => Fx_Blunt_Critical_Hit_01,
        (eHitEffectType.Blunt, eAttackCritical.BackAttack) => Fx_Blunt_Back_Hit_01,
        (eHitEffectType.Blunt, _) => Fx_Blunt_Hit_01,
        (eHitEffectType.LongSwordLegengHit, eAttackCritical.Normal) => Fx_LongSword_Legend_Slash_Critical_Hit,
        (eHitEffectType.LongSwordLegengHit, eAttackCritical.BackAttack) => Fx_LongSword_Legend_Slash_Back_Hit,
        (eHitEffectType.LongSwordLegengHit, _) => Fx_LongSword_Legend_Slash_Hit,
        _ => null,
    };

    /// <summary>
    /// The arm for a missing attacker has to stay first: the last arm reads attacker.IsMe and would
    /// throw on null. It also outranks the critical, so Normal without an attacker gives BuffDamage
    /// or ElectricsDamage, not CriticalDamage.
    /// </summary>
    public static eTextEffectType NumberOf(eAttackCritical critical, Character? attacker, eHpChangeType cause) => critical switch
    {
        _ when attacker is null =>
            cause == eHpChangeType.ElectricShockBuffDamage ? eTextEffectType.ElectricsDamage : eTextEffectType.BuffDamage,
        eAttackCritical.Normal => eTextEffectType.CriticalDamage,
        eAttackCritical.BackAttack => eTextEffectType.BackDamage,
        eAttackCritical.Bleeding => eTextEffectType.BleedDamage,
        _ => attacker.IsMe ? eTextEffectType.Damage : eTextEffectType.BeHitDamage,
    };

    /// <summary>
    /// ConditionHit is decided by its cause before the critical is looked at. Otherwise Normal and
    /// Bleeding share the critical shake.
    /// </summary>
    public static Shake DefenderShake(eHitEffectType type, eAttackCritical critical, eHpChangeType cause) => critical switch
    {
        _ when type == eHitEffectType.ConditionHit =>
            cause == eHpChangeType.ElectricShockBuffDamage ? Shake.Defender_Critical : Shake.Defender_BuffDamage,
        eAttackCritical.None => Shake.Defender_Hit,
        eAttackCritical.BackAttack => Shake.Defender_BackAttack,
        _ => Shake.Defender_Critical,
    };

    /// <summary>
    /// The end of a chain counts only for a plain hit: a last blow that is also a BackAttack shakes
    /// as Attacker_BackAttack.
    /// </summary>
    public static Shake AttackerShake(eAttackCritical critical, bool isLastOfChain) => critical switch
    {
        eAttackCritical.None => isLastOfChain ? Shake.Attacker_LastAttack : Shake.Attacker_NormalAttack,
        eAttackCritical.BackAttack => Shake.Attacker_BackAttack,
        _ => Shake.Attacker_Critical,
    };
}
