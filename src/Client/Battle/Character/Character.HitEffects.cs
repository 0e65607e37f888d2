/*
 * Presents hits and heals: health bars, sounds, wounds, numbers, camera shake and the short
 * animation freeze. Show is the way in for a Strike and passes its parts to HitEffect, while
 * losses without a blow call HitEffect directly with ConditionHit. HitEffect expects HitPoint to
 * hold the new value already and takes the old one as preHP. Guards go through ShowGuard and
 * ShowBlock instead, and heals through HealEffect. The UI, camera and pool singletons may be
 * absent, in which case their part is left out.
 */
using System.Globalization;
using Tolvan;
using Shake = HitCameraShake.eType;

namespace Brimzel.Character;

// What the player sees and hears of a hit or a heal.
public abstract partial class Character
{
    // Both fighters' pictures stand still for a moment as a blow lands; the game goes on.
    const float HitFreeze = 0.05f;
    /// <summary>
    /// Used when the row's IsHeavyHit is not 0.
    /// </summary>
    const float HeavyHitFreeze = 0.09f;

    /// <summary>
    /// Compared with the attacker's costume id; an epic halberd shows its extra effect just with
    /// this costume.
    /// </summary>
    const int GlowingHalberdCostume = 1;

    /// <summary>The battle camera, for the own hero alone: what happens to the others does not move it.</summary>
    public HeroCameraController? OwnCamera => IsMe ? HeroCameraController.Current : null;

    public void HitEffect(
        float preHP, float damage, eAttackCritical criticalType, eHitEffectType hitEffectType, Character? attacker,
        eAttackNum attackNum, eHpChangeType hpChangeType, bool isShowDamageText = true)
    {
        // The filter takes the share of life lost: 30 out of 120 gives 0.25. With no hit points
        // before the hit the share is set to 1, which avoids dividing by zero.
        if (IsMe)
            GameNotificationUI.Instance?.ShowHitFilter(preHP > 0 ? MathF.Abs(damage) / preHP : 1);

        if (this is Hero wounded)
            FollowHUDUIPool.Instance?.HitHeroHUD(wounded, HitPoint, preHP);
        else
            FollowHUDUIPool.Instance?.HitMonsterHUD(this, HitPoint, preHP);

        PlayHitSounds(hitEffectType, attacker, hpChangeType);
        // Bars and sounds come before this test, so a hidden character still has them. Wound,
        // number, flash and shake would show where it stands.
        if (Layer == eLayer.HiddenObject)
            return;

        if (hitEffectType == eHitEffectType.ConditionHit)
            ShowConditionWound(hpChangeType);
        else
            ShowWeaponWound(hitEffectType, criticalType);

        if (attacker is Hero hero)
            ShowWeaponExtra(hero, attackNum);

        if (isShowDamageText)
            ShowText(HitLooks.NumberOf(criticalType, attacker, hpChangeType), WholeNumber(damage), isLeft: Rand.Range(0, 2) == 0);

        ShaderHitEffect();
        // Being hit takes precedence: the own hero gets the defender's shake whoever struck. The
        // attacker's shake plays when the own hero hits somebody else.
        if (IsMe)
            OwnCamera?.HitCameraShake(HitLooks.DefenderShake(hitEffectType, criticalType, hpChangeType));
        else if (attacker is Hero { IsMe: true } own)
            own.OwnCamera?.HitCameraShake(HitLooks.AttackerShake(criticalType, own.IsLastOfChain(attackNum)));
    }

    /// <param name="targetIndex">For stolen life: the character it was taken from.</param>
    public void HealEffect(float hp, eHpChangeType changeType, short targetIndex)
    {
        if (changeType != eHpChangeType.BloodSuckerHeal)
        {
            ShowHeal();
            return;
        }

        // If the source is gone or the pool yields no homing effect, nothing is shown for this
        // heal.
        if (HeroManager.Instance.FindCharacter(targetIndex) is { } source
            && source.ShowAtFeet(eGame_CommonEffect.Fx_Bloodsucking_Hit_Projectile) is EffectSystemHommingObject blood)
        {
            // ShowHeal is handed over as a callback, so the heal appears when the effect calls it
            // and not right away.
            blood.Show(source.Node.WorldPosition, Node, isFixedTargetPos: false, ShowHeal);
        }

        void ShowHeal()
        {
            // Stolen life is still on its way when its receiver leaves the battle.
            if (!IsAlive)
                return;

            Effect(eCharacter_CommonEffect.fx_heal_01);
            if (IsMe)
                ShowText(eTextEffectType.Heal, WholeNumber(hp));
        }
    }

    /// <summary>Flashes the body.</summary>
    public virtual void ShaderHitEffect() { }

    /// <summary>Multiplies the colours of its body; white leaves them alone.</summary>
    public virtual void SetTint(Color color) { }

    /// <summary>
    /// Rounds down before dropping the sign: 12.7 becomes 12, but -12.3 becomes 13.
    /// </summary>
    static string WholeNumber(float amount) => Math.Abs((int)MathF.Floor(amount)).ToString(CultureInfo.InvariantCulture);

    void Show(in Strike strike, bool isShowDamageText = true)
    {
        var look = (eHitEffectType)strike.Row.HitEffectType;
        HitEffect(
            strike.PreHP, strike.Damage, strike.Critical, look, strike.Attacker, strike.AttackNum, strike.Cause, isShowDamageText);

        // Both animators stop for the same time, so the fighters stay in step. Without an attacker
        // just the victim freezes.
        var freeze = strike.Row.IsHeavyHit != 0 ? HeavyHitFreeze : HitFreeze;
        animator?.Freeze(freeze);
        strike.Attacker?.animator?.Freeze(freeze);
    }

    /// <summary>
    /// A guarded blow does not pass through HitEffect, so it shows no wound and no damage number.
    /// </summary>
    void ShowGuard(in Strike strike)
    {
        if (strike.Row.IsHeavyHit != 0)
            ShowText(eTextEffectType.HeavyHitDamage);

        PlaySound(eSound.Battle3, SoundVolume);
    }

    /// <summary>
    /// Kept apart from ShowGuard, because a guard that breaks makes the guard sound but shows no
    /// block.
    /// </summary>
    void ShowBlock()
    {
        Effect(eCharacter_CommonEffect.Fx_Blocking_01);
        OwnCamera?.HitCameraShake(Shake.Defender_Defence);
    }

    void ShowText(eTextEffectType type, string text = "", bool isLeft = false) =>
        FollowHUDUIPool.Instance?.TextEffect(this, type, text, isLeft);

    void PlayHitSounds(eHitEffectType hitEffectType, Character? attacker, eHpChangeType cause)
    {
        // A missing attacker counts as weapon category None, and a null answer means no weapon
        // sound.
        if (HitLooks.SoundOf(attacker?.WeaponCategory ?? eWeaponCategory.None, hitEffectType) is { } sound)
            PlaySound(sound, SoundVolume);

        if (hitEffectType != eHitEffectType.ConditionHit)
            return;

        // Without an attacker the condition sound plays at full volume instead of this character's
        // own.
        var volume = attacker is null ? 1 : SoundVolume;
        PlaySound(eSound.buffDamage, volume);
        if (cause == eHpChangeType.AuraSpecialSkillDamage_Guard)
            SoundManager.Instance?.Play(eSound.Battle3, volume);
    }

    void ShowWeaponWound(eHitEffectType type, eAttackCritical critical)
    {
        // This test comes first, so bleeding too shows nothing when the table has no wound for the
        // hit.
        if (HitLooks.WoundOf(type, critical) is not { } wound)
            return;

        if (critical == eAttackCritical.Bleeding)
            Effect(eCharacter_CommonEffect.Fx_Condition_Bleeding_Hit);
        else
            ShowAtFeet(wound);
    }

    /// <summary>
    /// Causes without a case of their own, such as LimitZone, get the common condition effect at
    /// the character's position.
    /// </summary>
    EffectSystem? ShowConditionWound(eHpChangeType cause) => cause switch
    {
        eHpChangeType.ElectricShockBuffDamage => Effect(eCharacter_CommonEffect.Fx_Condition_ElectricShock_Hit),
        eHpChangeType.BuffDamage or eHpChangeType.FeverHitReference => Effect(eCharacter_CommonEffect.Fx_Condition_Burn_Hit),
        eHpChangeType.AuraSpecialSkillDamage_Guard => Effect(eCharacter_CommonEffect.Fx_Blocking_01),
        eHpChangeType.Addition_AttackDamage =>
            Effect(ePrefabResourceType.Hero_DualBlade_Legend, "Fx_DualBlade_Legend_ElectricShock_Hit"),
        eHpChangeType.ProjectileHit => ShowAtFeet(eGame_CommonEffect.Fx_Slash_Hit_01),
        _ => ShowAtFeet(eGame_CommonEffect.Fx_Condition_Hit_01),
    };

    /// <summary>
    /// At most one extra plays. An attacker without costume data yields null, which does not equal
    /// the constant, so the halberd effect is left out.
    /// </summary>
    void ShowWeaponExtra(Hero attacker, eAttackNum attackNum)
    {
        var (pool, here) = (GameResourcePool.Instance, Node.WorldPosition);
        var costume = attacker.HeroInfo.GearCostumeDataInfo?.CostumeId;
        if (attacker.Wields(eWeaponCategory.Halberd, eEquipmentRarity.Epic) && costume == GlowingHalberdCostume)
            pool?.Effect(this, here, eGame_Hero_Halberd_EpicEffect.Fx_Halberd_Epic_Hit);
        else if (attacker.Wields(eWeaponCategory.DualSword, eEquipmentRarity.Legend) && attackNum == eAttackNum.SpecialSkill1)
            pool?.Effect(this, here, eGame_Hero_DualBlade_LegendEffect.Fx_DualBlade_Legend_SpecialSkill);
    }

    EffectSystem? ShowAtFeet(eGame_CommonEffect effect) => GameResourcePool.Instance?.Effect(Node.WorldPosition, effect);
}
