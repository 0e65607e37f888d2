/*
 * Settles one reported attack against all its targets. Settle has each target judged, delivers the
 * verdicts together, and only then lets fever, conditions and the extra fever strike follow. Judge
 * takes separate ways for hero and monster attackers, then applies the remaining health and what
 * the hit turns back on the attacker. The verdicts, the fully stacked targets and the attacker's
 * fever gain pile up in fields that are not cleared, so an object serves for one Settle.
 */
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>One hit of one attack while it is being settled. The order of its messages is part of the rules.</summary>
sealed class Strike(BattleRules battle, AttackDamageQ request, IFighter attacker, HitReference hit)
{
    // A copy: the client reuses its list, and an answer may set off its next report.
    readonly short[] targets = [.. request.TargetIndexs ?? []];
    readonly List<AttackDamageTarget> verdicts = [];
    readonly List<IFighter> fullyStacked = [];
    int feverGain;

    FactorREF Factors => battle.Factors;

    public void Settle()
    {
        foreach (var target in battle.FindAll(targets))
        {
            // Add returns false for a pair of target and hit that was settled before, and such a
            // target is left out of the answer. Without a SettledHits set there is no such check
            // and every target is judged.
            var isNew = battle.MemoryOf(attacker).SettledHits?.Add(new HitReferenceCheck(target.Index, hit.Id)) ?? true;
            if (isNew)
                verdicts.Add(Judge(target));
        }

        // The sum is taken after the loop, since each wounded or guarding target may add to
        // feverGain. A full gauge is told as 0, while CheckFullFever below gets the uncut sum.
        var fever = attacker.FeverPoint + feverGain;
        battle.Deliver(new AttackDamageA
        {
            AttackIndex = request.AttackIndex,
            AttackNum = request.AttackNum,
            HitReferenceId = request.HitReferenceId,
            AttackerSync = request.AttackerSync,
            AttackerStamina = attacker.Stamina,
            AttackDamageTargets = verdicts,
            AttackFeverPoint = battle.Fever.IsFull(fever) ? 0 : fever,
        });

        if (attacker.IsHero)
            battle.Fever.CheckFullFever(attacker, fever);

        // The conditions take hold after the delivery, so clients hear of the hit before its
        // consequence.
        foreach (var target in fullyStacked)
            battle.Conditions.TakeHold(target, hit.ConditionEffectIndex);

        // This relies on the order of the enum: only attacks numbered before the first special
        // skill strike again.
        if (attacker.IsHero && request.AttackNum < eAttackNum.SpecialSkill1)
            StrikeAgainInFever();
    }

    AttackDamageTarget Judge(IFighter target)
    {
        // The verdict begins as that of an invincible target, complete enough to be returned
        // early. Health is cut to a whole number, so 120.7 counts as 120 and the damage is taken
        // from that.
        var verdict = new AttackDamageTarget
        {
            TargetIndex = target.Index,
            AttackResultType = eAttackResultType.IsInvincibility,
            DefenderHp = MathF.Truncate(target.HitPoint),
            TargetStamina = target.Stamina,
            TargetFeverPoint = target.FeverPoint,
        };
        if (battle.IsInvincible(target))
            return verdict;

        // Even a guarded blow restarts the target's waits for healing and hiding, whereas an
        // invincible target has already left above.
        battle.Passives.Disturb(target);

        var canParry = hit.CanParrying == 1 && !attacker.Has(eAbnormal.CantParryAttack);
        verdict.AttackResultType = battle.Damage.GetAttackResultType(hit, attacker, target, canParry);

        // The number of targets is the number reported, including those that were dropped as
        // already settled.
        var damage = battle.Damage.CalcAttackDamage(request.AttackNum, hit, attacker, targets.Length);
        if (attacker.Hero is { } hero)
            JudgeHeroHit(verdict, target, hero.Current, damage);
        else
            JudgeMonsterHit(verdict, target, damage);

        // The result changes only after the damage is worked out, because the branches above go by
        // it. The condition test further down sees the new result.
        if (verdict.AttackResultType == eAttackResultType.AttackSuccess_Hit && target.State == eBehaviourState.Dash)
            verdict.AttackResultType = eAttackResultType.AttackSuccess_HyperArmor;

        // The branches above only work out what should remain. Leave takes that figure for the
        // target, and what it returns is what clients are told.
        verdict.DefenderHp = battle.Leave(target, verdict.DefenderHp);
        TurnOnAttacker(target, verdict.Damage);

        if (ConditionRules.CarriesCondition(verdict.AttackResultType))
            verdict.GearBuffStackCnt = battle.Conditions.StackAfter(hit, target, fullyStacked);

        return verdict;
    }

    void JudgeMonsterHit(AttackDamageTarget verdict, IFighter target, float damage)
    {
        // A parry reported by the client replaces the drawn result: the target takes no damage and
        // gains fever as for a guard.
        if (request.AttackTryType == eAttackTryType.Parrying)
        {
            verdict.AttackResultType = eAttackResultType.Parrying;
            AddFever(verdict, target, battle.Fever.GuardHeroAddFeverPoint);
        }
        else if (verdict.IsAttackSuccess)
        {
            verdict.Damage = damage * DamageRules.CalcTargetDamageRate(target, request.AttackNum);
            verdict.DefenderHp -= verdict.Damage;
            AddFever(verdict, target, battle.Fever.BeHitHeroAddFeverPoint);
        }
        else if (verdict.IsAttackResultGuard)
        {
            verdict.TargetStamina = DamageRules.StaminaAfterGuard(hit, attacker, target);
            AddFever(verdict, target, battle.Fever.GuardHeroAddFeverPoint);
        }
    }

    void JudgeHeroHit(AttackDamageTarget verdict, IFighter target, HeroStats stats, float damage)
    {
        var critical = 1f;
        // A blow without damage, or one that did not get through, draws no critical and gets no
        // additional damage.
        if (damage > 0 && verdict.IsAttackSuccess)
        {
            // This is added ahead of the rates and the critical, so they multiply it too.
            if (!target.IsHero)
                damage += stats.MonsterToDamage_Add;

            (verdict.Critical, critical) = battle.Damage.DrawCritical(attacker, target);
            if (stats.AdditionalDamage > 0 && request.AttackNum is >= eAttackNum.Attack1 and <= eAttackNum.Attack8)
                verdict.AdditionalDamage = stats.AdditionalDamage;
        }

        var dealt = battle.Damage.CalcAttackDamageRate(attacker, target) * damage;
        // For a damage of 100, an attack rate of 1.2, a target rate of 0.5 and a critical of 2,
        // the steps are 120, 60 and 120. The additional damage stays outside this product.
        verdict.Damage = critical * (DamageRules.CalcTargetDamageRate(target, request.AttackNum) * dealt);

        // Whoever is not a hero is wounded whatever the result says. A hero who guards or is
        // shielded by the transformation loses stamina instead.
        if (verdict.IsAttackSuccess || !target.IsHero)
            Wound(verdict, target);
        else if (verdict.IsAttackResultGuard || verdict.AttackResultType == eAttackResultType.HalberdLegendSkillTransform_Sheild)
            WearDown(verdict, target, stats);
    }

    void Wound(AttackDamageTarget verdict, IFighter target)
    {
        verdict.DefenderHp = Math.Max(verdict.DefenderHp - verdict.Damage - verdict.AdditionalDamage, 0);
        feverGain += hit.FeverPointAttack;
        if (!target.IsHero)
            return;

        // Being hit charges the victim's own skill by a share of its maximum: with 30 and a rate
        // of 0.1 it gains 3, but never goes past 30.
        var charge = target.ChargeTime + target.MaxChargeTime * Factors.GetChargetimerateByHit;
        target.ChargeTime = Math.Min(charge, target.MaxChargeTime);
        // This must follow the new DefenderHp, from which AddFever works out the loss.
        AddFever(verdict, target, battle.Fever.BeHitHeroAddFeverPoint);
    }

    void WearDown(AttackDamageTarget verdict, IFighter target, HeroStats stats)
    {
        verdict.TargetStamina = DamageRules.StaminaAfterGuard(hit, attacker, target, stats.StaminaDamageAdd);
        // A guarded blow brings the attacker part of the fever, rounded down: 5 points at a rate
        // of 0.5 give 2. A negative value in the row counts as zero.
        feverGain += (int)(Factors.FeverPointRateBeguarded * Math.Max(hit.FeverPointAttack, 0));
        AddFever(verdict, target, battle.Fever.GuardHeroAddFeverPoint);
    }

    /// <summary>
    /// A full gauge may heal the target at once. That adds to what the blow leaves, though the verdict is told later.
    /// </summary>
    static void AddFever(AttackDamageTarget verdict, IFighter target, Func<IFighter, int> gain)
    {
        // A target that this blow leaves without health still gets its gain, but the loss is not
        // taken off beforehand.
        if (verdict.DefenderHp <= 0)
        {
            verdict.TargetFeverPoint = gain(target);
            return;
        }

        // The loss is taken off for the length of the call, so that healing starts from what the
        // blow leaves. From 500 down to 400, a heal of 50 gives a verdict of 450. The loss is then
        // put back, up to the maximum, because Judge applies the verdict through Leave later.
        var loss = target.HitPoint - verdict.DefenderHp;
        target.HitPoint -= loss;
        verdict.TargetFeverPoint = gain(target);
        verdict.DefenderHp = target.HitPoint;
        target.HitPoint = Math.Min(target.HitPoint + loss, target.HitPointMax);
    }

    /// <summary>
    /// What a hit does to whoever struck it: the shock that it carries, the target's thorns, the blood that it draws.
    /// </summary>
    void TurnOnAttacker(IFighter target, float damage)
    {
        var memory = battle.MemoryOf(attacker);
        // The shock strikes once and then waits until its flag is cleared elsewhere. The chance is
        // a share turned into percent: 0.25 gives 25, which the draws 0 to 24 of a hundred meet.
        // The loss is a share of the attacker's present health.
        if (attacker.Has(eAbnormal.ElectricShock) && !memory.IsElecticDamageCheckSingleServer
            && battle.Tables.ConditionEffect.GetData(GameConstants.ElectricShockCondtionID) is { } shock
            && battle.Host.Random.Next(100) < (int)(shock.Variable1 * 100))
        {
            memory.IsElecticDamageCheckSingleServer = true;
            Change(-(attacker.HitPoint * shock.Variable2), eHpChangeType.ElectricShockBuffDamage);
        }

        // Thorns and blood both go by the main damage, without the additional damage. As this runs
        // for each target, an attacker who hits three thorned ones is hurt three times.
        if (target.Has(eAbnormal.Thornmail))
            Change(-(damage * target.BuffStat.DamageReflection), eHpChangeType.ReflectionDamage);

        if (attacker.Has(eAbnormal.MinHpBloodSuck) && attacker.Hero is { } hero)
            Change(damage * hero.Current.BloodSuckRate, eHpChangeType.BloodSuckerHeal);

        void Change(float change, eHpChangeType type) => battle.Health.SendBuffHp(attacker, change, type, target.Index);
    }

    void StrikeAgainInFever()
    {
        var rate = attacker.BuffStat.AddFeverAttackDamageRate;
        if (rate <= 0)
            return;

        // The second strike is a share of the main damage already dealt and goes straight to
        // health, without a new judgement, critical or thorns. Targets are looked up again by
        // index, and one that is no longer found is passed over.
        foreach (var verdict in verdicts)
        {
            if (verdict.IsAttackSuccess && battle.Host.Find(verdict.TargetIndex) is { } target)
                battle.Health.SendBuffHp(target, -(rate * verdict.Damage), eHpChangeType.Addition_AttackDamage);
        }
    }
}
