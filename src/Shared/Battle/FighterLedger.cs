/*
 * Writes the outcomes that battle messages carry into the fighters they name. The public Apply
 * picks a handler by message type; attacks and projectiles then go target by target through Wound,
 * for hit points and used-up buffs, and Stack, for condition stacks. Hit points, stamina, charge
 * and stack counts arrive as finished values and replace the old ones, so nothing is worked out
 * again here. An index that find does not know is passed over, and a message without a matching
 * case changes nothing.
 */
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>
/// Books the messages of the battle rules on plain fighters, as the clients' handlers do on the characters of a scene.
/// </summary>
public sealed class FighterLedger(DesignTables tables, Func<short, Fighter?> find)
{
    /// <summary>Deaths, credits and play items are the battle's own affair.</summary>
    public void Apply(Protocol message)
    {
        switch (message)
        {
            case AttackDamageA attack:
                Apply(attack);
                break;
            case ProjectileHitA projectile:
                Apply(projectile);
                break;
            case FeverHitReference burst:
                burst.HitReferenceUnits?.ForEach(unit => Wound(unit.CharacterIndex, unit.AttackResultType, unit.Damage, unit.CurrentHp));
                break;
            case BuffHp changes:
                // Sets the hit points alone: no buff that is used up by damage is spent.
                changes.ChangeHpInfos.ForEach(change => find(change.Index)?.HitPoint = change.CurrentHp);
                break;
            case CharacterBuffAdd grant:
                foreach (var (id, indexes) in grant.BuffId_CharacterIndexs)
                    indexes.ForEach(index => find(index)?.Buffs.Add(id));

                break;
            case DamageStackBuff stacked:
                find(stacked.CharacterIndex)?.Buffs.Add(stacked.Buff);
                break;
            case SpecialSkillUseA use when find(use.HeroIndex) is { } hero:
                // Set before the buffs are added, because a buff that fills the special skill
                // raises ChargeTime during its fold, and a later assignment would wipe that out.
                hero.ChargeTime = use.HeroSpecialSkillChargeTime;
                hero.Buffs.Spend(eBuffUpdateAction.UseSpecialSkill);
                Add(use.CharacterBuffs);
                break;
            case SpecialSkillFireA fire:
                Add(fire.CharacterBuffs);
                break;
            case SpecialSkillBuffA skillBuffs:
                // Either level of the nested lists may be null, which counts as empty.
                foreach (var (index, buff) in (skillBuffs.BuffInfos ?? []).SelectMany(entry => entry.CharacterBuffs ?? []))
                    find(index)?.Buffs.Add(buff);

                break;
            // Null leaves the present relic buffs in place, whereas an empty list matches and
            // drops them all.
            case RelicGetA { MeBuffs: { } buffs } relic:
                find(relic.HeroIndex)?.Buffs.ReplaceRelicBuffs(buffs);
                break;
            case OrbTakeA orb when find(orb.HeroIndex) is { } hero:
                Apply(orb, hero);
                break;
            case CreditShopBuyA { Result: Result.OK } purchase:
                find(purchase.HeroIndex)?.ChargeTime = purchase.HeroSpecialSkillChargeTime;
                break;
        }
    }

    void Apply(AttackDamageA attack)
    {
        // The attacker may be unknown; the targets are booked all the same.
        var attacker = find(attack.AttackIndex);
        attacker?.Hero?.SetFeverPoint(attack.AttackFeverPoint);

        foreach (var verdict in attack.AttackDamageTargets)
        {
            find(verdict.TargetIndex)?.Stamina = verdict.TargetStamina;
            Wound(verdict.TargetIndex, verdict.AttackResultType, verdict.Damage, verdict.DefenderHp);
            Stack(verdict.TargetIndex, verdict.AttackResultType, attack.HitReferenceId, verdict.GearBuffStackCnt);
            // Once for each target, whatever its result: an attack with three verdicts spends
            // three times.
            attacker?.Buffs.Spend(eBuffUpdateAction.AttackSuccess);
        }
    }

    void Apply(ProjectileHitA projectile)
    {
        // Unlike an attack, a projectile brings its shooter no fever and spends none of the
        // shooter's buffs.
        foreach (var unit in projectile.ProjectileHitUnits ?? [])
        {
            find(unit.CharacterIndex)?.Stamina = unit.TargetStamina;
            Wound(unit.CharacterIndex, unit.AttackResultType, unit.Damage, unit.CurrentHp);
            Stack(unit.CharacterIndex, unit.AttackResultType, projectile.HitReferenceId, unit.GearBuffStackCnt);
        }
    }

    void Apply(OrbTakeA orb, Fighter hero)
    {
        // An unknown orb gives null, which matches no case. CurValue is the new total and not a
        // gain: a hero at 50 who receives 80 has 80.
        switch ((eOrbType?)tables.Orb.GetData(orb.OrbId)?.OrbType)
        {
            case eOrbType.GearLvUp:
                // Only stores the level; the statistics follow when Rebuild dresses the hero
                // again.
                hero.GearLevel = (int)orb.CurValue;
                break;
            case eOrbType.MaxHp:
                hero.Hero?.SetHitPointMax(orb.CurValue);
                break;
            case eOrbType.Hp or eOrbType.PerHp:
                hero.HitPoint = orb.CurValue;
                break;
        }
    }

    void Add(List<CharacterBuffInfo>? buffs) => buffs?.ForEach(buff => find(buff.CharacterIndex)?.Buffs.Add(buff.BuffInfo));

    void Wound(short index, eAttackResultType result, float damage, float hitPoint)
    {
        if (find(index) is not { } fighter)
            return;

        // Depends on the damage alone, so it also happens for results that leave the hit points
        // untouched.
        if (damage > 0)
            fighter.Buffs.Spend(eBuffUpdateAction.Damage);

        // Relies on the numeric order of the enum: only results below AttackFail carry hit points
        // to take over. A new member has to be placed on the proper side of it.
        if (result < eAttackResultType.AttackFail)
            fighter.HitPoint = hitPoint;
        else if (result == eAttackResultType.HalberdLegendSkillTransform_Sheild)
            fighter.Buffs.Spend(eBuffUpdateAction.HalberdLegendSkillShieldDamage);
    }

    void Stack(short index, eAttackResultType result, int hitId, sbyte count)
    {
        // Three things must hold: the result carries a condition, the hit is known and its
        // condition has a row. The count is a total, so 2 after 1 makes 2, and 0 removes the
        // stack.
        if (ConditionRules.CarriesCondition(result) && tables.HitReference.GetData(hitId) is { } hit
            && tables.ConditionEffect.GetData(hit.ConditionEffectIndex) is { } condition)
        {
            find(index)?.Buffs.SetStack(condition, count);
        }
    }
}
