/*
 * Works out one hit in separate steps that the caller combines: the result, the attacker's damage,
 * the rates of attacker and target, the critical factor and the stamina left after a guard.
 * Nothing here changes a fighter or sends a message; the methods return numbers and verdicts.
 * Chance comes from the host's random source, so the order of calls decides which draw each of
 * them gets. AgainstObject is the short path for things that have no defence of their own.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>
/// The formulas of one hit on one target: its result, its damage, whether it is critical and what guarding it costs.
/// </summary>
public sealed class DamageRules(BattleRules battle)
{
    /// <summary>
    /// AngleTo gives 0 for an attacker straight ahead of the target and 180 for one straight
    /// behind.
    /// </summary>
    const float FromBehind = 180;

    FactorREF Factors => battle.Factors;

    /// <summary>
    /// The tests stand in order of precedence: a guard facing the attacker wins over the
    /// transform's shield, and only a hit that passes both can take effect. The arc is centred on
    /// the target's view, so a GuardRange of 120 covers attackers up to 60 degrees to either side.
    /// Monsters have no Hero and never guard.
    /// </summary>
    public eAttackResultType GetAttackResultType(HitReference hit, IFighter attacker, IFighter target, bool canParry)
    {
        if (hit.CanGuard == 1 && target is { State: eBehaviourState.GuardOn, Hero: { Gear: { } gear, Current.GuardRange: var arc } }
            && target.AngleTo(attacker) <= arc / 2)
        {
            // The parry window opens when the guard goes up. With a ParryTime of 0.2, a guard
            // raised 0.3 seconds ago only guards, while one raised 0.1 seconds ago can parry.
            if (target.GuardOnTime <= battle.Now.AddSeconds(-gear.ParryTime))
                return eAttackResultType.Guard;

            return canParry ? eAttackResultType.Parrying : eAttackResultType.ParryFailGuard;
        }

        if (target.Has(eAbnormal.HalberdLegendSkillTransform))
            return eAttackResultType.HalberdLegendSkillTransform_Sheild;

        var hasEffect = target.Row.IsSkipHitMotion != 1
            && (eDamageEffect)hit.DamageEffectIndex is not (eDamageEffect.Hit or eDamageEffect.Grab);
        return hasEffect ? DrawEffect(hit, target) : eAttackResultType.AttackSuccess_Hit;
    }

    public eAttackResultType DrawEffect(HitReference hit, IFighter target) =>
        Immunity.EffectTakesHold(hit, target.Hero?.Current, target.BuffStat, battle.Host.Random)
            ? eAttackResultType.AttackSuccess_EffectHit
            : eAttackResultType.AttackSuccess_Hit;

    public float CalcAttackDamage(eAttackNum attack, HitReference hit, IFighter attacker, int targetCount)
    {
        var power = attacker.BuffStat.HitReferencAttackPower;
        // Already contains DamageVariable, so for a hero it replaces that value and is not added
        // to it. With 1 as the base, 0.25 a target and a limit of 1.6, two targets give 1.5 and
        // three give 1.6, not 1.75.
        var amongMany = Math.Min(hit.AdditionalDamageLimit, hit.DamageVariable + hit.AdditionalDamageVariable * targetCount);
        if (attacker.Hero is not { Current: var stats })
            return (hit.DamageVariable + power + amongMany) * attacker.Row.AttackDamage;

        power += targetCount >= 2 && hit.AdditionalDamageVariable > 0 ? amongMany : hit.DamageVariable;
        power += attack switch
        {
            eAttackNum.Attack1 => stats.DamageVariableAttack1,
            eAttackNum.Attack2 => stats.DamageVariableAttack2,
            eAttackNum.Attack3 => stats.DamageVariableAttack3,
            eAttackNum.SpecialSkill1 => (attacker.SkillOf(attack)?.VariableValue3 ?? 0) * battle.MemoryOf(attacker).GreatHammerStep,
            _ => 0,
        };
        return power * WeaponDamage(attacker);
    }

    /// <summary>
    /// The hero's bonuses are summed before they multiply: 100 damage with 0.1 from the ability and
    /// 0.2 from buffs makes 130.
    /// </summary>
    public static float WeaponDamage(IFighter attacker) => attacker.Hero is { } hero
        ? hero.Current.CalcDamage * (hero.Abilities[eAbilityType.GearAttackDamage_Rate] + 1 + attacker.BuffStat.AttackDamageAdd)
        : attacker.Row.AttackDamage;

    /// <summary>What a hero's own state multiplies its damage by.</summary>
    public float CalcAttackDamageRate(IFighter attacker, IFighter? target = null)
    {
        var stats = attacker.Hero!.Current;
        // The attacker must be a hero. The bonuses add up and do not compound: 0.3 for low hit
        // points, 0.2 from buffs and 0.1 against frostbite give 1.6. Without a target the
        // frostbite part is left out.
        var rate = attacker.HitPoint <= Factors.ArmorAbilityType25HpCondition ? stats.MinHpAttackRate + 1 : 1;
        rate += attacker.BuffStat.AttackPower;

        if (target is not null && target.Has(eAbnormal.Frostbite) && stats.FrostbiteDamageAddRate > 0)
            rate += stats.FrostbiteDamageAddRate;

        return rate;
    }

    /// <summary>
    /// A hero's reductions multiply, unlike the attacker's bonuses: 0.2 against this attack, a
    /// weight factor of 0.9 and a general reduction of 0.1 leave 0.8 * 0.9 * 0.9 = 0.648, before
    /// buffs.
    /// </summary>
    public static float CalcTargetDamageRate(IFighter target, eAttackNum attack)
    {
        if (target.Hero is not { Current: var stats })
            return target.BuffStat.DefenceDamageRate;

        var againstAttack = attack switch
        {
            eAttackNum.Attack1 => stats.DefenceDamageSub_AttackNum1_Rate,
            eAttackNum.Attack2 => stats.DefenceDamageSub_AttackNum2_Rate,
            eAttackNum.Attack3 => stats.DefenceDamageSub_AttackNum3_Rate,
            eAttackNum.Attack4 => stats.DefenceDamageSub_AttackNum4_Rate,
            _ => 0,
        };
        var armor = stats.WeightDamageAlteration * (1 - stats.DefenceDamageSub_Rate);
        return (1 - againstAttack) * armor * target.BuffStat.DefenceDamageRate;
    }

    /// <summary>
    /// Whether a hero's hit is critical, and what that multiplies it by. Only a plain critical hit draws a number.
    /// </summary>
    public (eAttackCritical Kind, float Factor) DrawCritical(IFighter attacker, IFighter target)
    {
        var (stats, defence) = (attacker.Hero!.Current, target.Hero?.Current);
        if (target.Has(eAbnormal.Bleed))
            return (eAttackCritical.Bleeding, stats.BleedDamageAddRate + target.BuffStat.BleedDamageRate + 1);

        var backAngle = target.IsHero ? Factors.HeroBackAttackAngle : Factors.MonsterBackAttackAngle;
        // With a back angle of 90, the attacker must stand more than 135 degrees from where the
        // target faces.
        if (target.AngleTo(attacker) > FromBehind - backAngle / 2)
            return (eAttackCritical.BackAttack, Factors.BackAttackDamageRate + 1);

        var chance = stats.CriticalChance + attacker.BuffStat.CriticalChance - (defence?.CriticaltResist ?? 0);
        // A chance of zero or less returns before the draw and so uses up no random number.
        if (chance <= 0 || battle.Host.Random.NextSingle() >= Math.Min(chance, Factors.CriticalChanceMax))
            return (eAttackCritical.None, 1);

        var rate = stats.CriticalDamageRate + attacker.BuffStat.CriticalDamageRate - (defence?.CriticalDamageRateSub ?? 0);
        // The limit holds for the bonus alone, so the factor can reach the limit plus 1.
        return (eAttackCritical.Normal, Math.Min(rate, Factors.CriticalDamagerateMax) + 1);
    }

    /// <summary>The stamina that a target keeps. A negative cost in the row takes it all, and so breaks any guard.</summary>
    public static float StaminaAfterGuard(HitReference hit, IFighter attacker, IFighter target, float extraCost = 0)
    {
        if (target.Hero is not { Current: var stats } || target.Has(eAbnormal.InfinityStamina))
            return target.Stamina;

        var cost = attacker.Hero is { IsAwakened: true } ? hit.StaminaDamageAwakening : hit.StaminaDamage;
        // For a negative cost the loss exceeds the stamina left: 50 stamina at a cost of -1 loses
        // 51 and ends at -1.
        var loss = cost switch
        {
            > 0 => cost - (stats.Stability + target.BuffStat.Stability),
            < 0 => target.Stamina - cost,
            _ => 0,
        };
        // The floor keeps high stability from giving stamina back, but a surplus still offsets the
        // extra cost: a cost of 10 against 15 stability, with 8 extra, takes 3.
        return target.Stamina - Math.Max(loss + extraCost, 0);
    }

    /// <summary>What a hero's present attack does to an ice wall or a gate.</summary>
    public float AgainstObject(IFighter hero, int hitReferenceId) => battle.Tables.HitReference.GetData(hitReferenceId) is { } hit
        ? CalcAttackDamage(hero.AttackNum, hit, hero, targetCount: 0) * CalcAttackDamageRate(hero)
        : 0;
}
