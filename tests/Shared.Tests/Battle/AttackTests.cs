/*
 * Settles single blows between fighters in a Ring and checks what the answer says of them. A test
 * changes the hit row, the statistics or the states first, then calls Strike, which hands the blow
 * to the attack rules and returns the latest AttackDamageA with one verdict for each target hit.
 * Unless a test changes them, a blow deals 100 of 1000 hit points and costs a guard 30 of 100
 * stamina, and the expected numbers build on that.
 */
using System.Numerics;
using Tolvan;
using TolvanBattle;
using static Tolvan.eAttackResultType;

namespace Shared.Tests;

public sealed class AttackTests
{
    /// <summary>
    /// The test runner makes a new instance for each case, so rows and statistics changed in one do
    /// not reach the next.
    /// </summary>
    readonly Ring ring = new();

    Fighter Hero => ring.Hero;
    Fighter Foe => ring.Foe;

    /// <summary>
    /// The arc of 120 degrees reaches 60 to either side: turned by 60 the guard still holds, at
    /// 60.1 the blow lands. A guard costs 30 stamina, also when it was fresh but the hit cannot be
    /// parried.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0, true, Parrying, 1000, 100)]
    [InlineData(0.1f, 0, false, ParryFailGuard, 1000, 70)]
    [InlineData(0.2f, 0, true, Guard, 1000, 70)]
    [InlineData(0.2f, 60, true, Guard, 1000, 70)]
    [InlineData(0.1f, 60.1f, true, AttackSuccess_Hit, 900, 100)]
    public void AGuardHoldsWithinItsArcAndParriesWhileItIsFresh(
        float raisedFor, float turnedAway, bool canParry, eAttackResultType result, float hitPoint, float stamina)
    {
        // A hair under 0.2, so that a guard raised for 0.2 seconds is past parrying whatever the
        // rounding.
        Foe.Hero!.Gear!.ParryTime = 0.2f - 1e-6f;
        Ring.Give(Foe, (ref stats) => stats.GuardRange = 120);
        ring.Hit.CanParrying = canParry ? (byte)1 : (byte)0;
        Foe.Yaw += turnedAway;
        ring.Enter(Foe, eBehaviourState.GuardOn);
        ring.Pass(raisedFor);

        var verdict = ring.Strike(Hero, Foe).AttackDamageTargets.Single();

        Assert.Equal((result, hitPoint, stamina), (verdict.AttackResultType, verdict.DefenderHp, verdict.TargetStamina));
    }

    [Theory]
    [InlineData(eBehaviourState.GuardOn, 0.1f, Parrying, 1)]
    [InlineData(eBehaviourState.GuardOn, 1, Guard, 1)]
    [InlineData(eBehaviourState.Landing, 1, IsInvincibility, 1)]
    [InlineData(eBehaviourState.Idle, 1, AttackSuccess_Hit, 0)]
    public void OnlyAWoundTakesTheLastHitPoint(eBehaviourState state, float since, eAttackResultType result, float told)
    {
        // Less than a blow's 100, so a wound leaves 0, while a target that was not wounded must be
        // told as exactly 1, not 1.6.
        Foe.HitPoint = 1.6f;
        ring.Enter(Foe, state);
        ring.Pass(since);

        var verdict = ring.Strike(Hero, Foe).AttackDamageTargets.Single();

        Assert.Equal((result, told), (verdict.AttackResultType, verdict.DefenderHp));
    }

    /// <summary>
    /// Stability lowers the cost to zero at the least, and the extra comes on top: 100 - (30 - 10 +
    /// 5) = 75, but 100 - (0 + 5) = 95 when stability exceeds the cost. A cost of -1 ignores
    /// stability and ends below zero, at -1 - 5 = -6.
    /// </summary>
    [Theory]
    [InlineData(30, 10, 5, 75)]
    [InlineData(30, 50, 0, 100)]
    [InlineData(0, 50, 5, 95)]
    [InlineData(-1, 50, 5, -6)]
    public void OnlyANegativeCostTakesAllOfAGuardsStamina(float cost, float stability, float extra, float left)
    {
        ring.Hit.StaminaDamage = cost;
        Ring.Give(Foe, (ref stats) => stats.Stability = stability);

        Assert.Equal(left, DamageRules.StaminaAfterGuard(ring.Hit, Hero, Foe, extra));
    }

    /// <summary>
    /// Bleeding gives 100 * (1 + 1.25) and the back 100 * (1 + 0.25), both without a draw.
    /// Otherwise the chance less the resistance decides: 0.4 - 0.1 = 0.3 lies between the draws
    /// 0.29 and 0.31, and a critical hit deals 100 * (1 + 0.75 - 0.25) = 150. A chance of 0.1 is
    /// used up by the resistance and draws nothing; one of 5 is capped, so 0.95 still fails.
    /// </summary>
    [Theory]
    [InlineData(true, true, 1, 0, eAttackCritical.Bleeding, 225, 0)]
    [InlineData(false, true, 1, 0, eAttackCritical.BackAttack, 125, 0)]
    [InlineData(false, false, 0.1f, 0, eAttackCritical.None, 100, 0)]
    [InlineData(false, false, 0.4f, 0.29f, eAttackCritical.Normal, 150, 1)]
    [InlineData(false, false, 0.4f, 0.31f, eAttackCritical.None, 100, 1)]
    [InlineData(false, false, 5, 0.95f, eAttackCritical.None, 100, 1)]
    public void BleedingComesBeforeTheBackAndTheBackBeforeChance(
        bool bleeds, bool fromBehind, float chance, float draw, eAttackCritical kind, float damage, int draws)
    {
        (ring.Tables.Factors.BackAttackDamageRate, ring.Tables.Factors.CriticalChanceMax) = (0.25f, 0.6f);
        ring.Tables.ConditionEffect.GetData(eConditionType.Bleed)!.Variable1 = 1.25f;
        Ring.Give(Hero, (ref stats) => (stats.CriticalChance, stats.CriticalDamageRate) = (chance, 0.75f));
        Ring.Give(Foe, (ref stats) => (stats.CriticaltResist, stats.CriticalDamageRateSub) = (0.1f, 0.25f));
        (Foe.Yaw, ring.Dice.Fraction) = (fromBehind ? 0 : 180, draw);
        if (bleeds)
            ring.Afflict(Foe, eConditionType.Bleed);

        var verdict = ring.Strike(Hero, Foe).AttackDamageTargets.Single();

        Assert.Equal((kind, damage, draws), (verdict.Critical, verdict.Damage, ring.Dice.Draws));
    }

    [Fact]
    public void DamageGrowsWithTheCrowdAndTheAttackersPlightAndShrinksWithArmour()
    {
        (ring.Hit.AdditionalDamageVariable, ring.Hit.AdditionalDamageLimit) = (0.5f, 1.5f);
        Ring.Give(Hero, (ref stats) => (stats.DamageVariableAttack1, stats.MinHpAttackRate, stats.MonsterToDamage_Add) = (0.5f, 0.5f, 20));
        Ring.Give(Foe, (ref stats) => (stats.DefenceDamageSub_AttackNum1_Rate, stats.DefenceDamageSub_Rate) = (0.5f, 0.25f));
        // Puts the attacker low enough for MinHpAttackRate to count.
        Hero.HitPoint = 1;

        var verdicts = ring.Strike(Hero, Foe, ring.AddMonster(new Vector2(0, 1))).AttackDamageTargets;

        // The numbers fit 100 * (1 + 0.5 + 0.5) * 1.5 = 300 before armour, which leaves the hero
        // 300 * 0.5 * 0.75 = 112.5. Against the monster the 20 is added before the last factor:
        // (200 + 20) * 1.5 = 330, more than its 150 hit points, so it ends at 0.
        Assert.Equal([(112.5f, 887.5f), (330f, 0f)], verdicts.Select(verdict => (verdict.Damage, verdict.DefenderHp)));
    }

    /// <summary>
    /// The resistance of 0.9 counts as 0.5, and a draw of exactly 0.5 is still resisted. The draws
    /// of 0.99 would get past that, so in those cases it is not chance that stops the effect.
    /// </summary>
    [Theory]
    [InlineData(eDamageEffect.KnockDown, 0.51f, AttackSuccess_EffectHit)]
    [InlineData(eDamageEffect.KnockDown, 0.5f, AttackSuccess_Hit)]
    [InlineData(eDamageEffect.KnockBack, 0.99f, AttackSuccess_Hit)]
    [InlineData(eDamageEffect.Grab, 0.99f, AttackSuccess_Hit)]
    public void AnEffectIsResistedAtMostHalfTheTimeUnlessArmourIsProofAgainstIt(
        eDamageEffect effect, float draw, eAttackResultType result)
    {
        (ring.Hit.DamageEffectIndex, ring.Dice.Fraction) = ((int)effect, draw);
        Ring.Give(Foe, (ref stats) => (stats.DamageEffectResist, stats.KnockBackImmune) = (0.9f, true));

        Assert.Equal(result, ring.Strike(ring.AddMonster(Vector2.Zero), Foe).AttackDamageTargets.Single().AttackResultType);
    }

    [Fact]
    public void AnAttackCostsStaminaAndHitsEachTargetOnce()
    {
        ring.Enter(Hero, eBehaviourState.Attack1);
        // Naming a target twice gives one verdict, and a second blow within the same attack gives
        // none; only entering a new state makes the target open to a hit again.
        Assert.Single(ring.Strike(Hero, Foe, Foe).AttackDamageTargets);
        Assert.Empty(ring.Strike(Hero, Foe).AttackDamageTargets);

        ring.Enter(Hero, eBehaviourState.SpecialSkill1);
        Assert.Single(ring.Strike(Hero, Foe).AttackDamageTargets);
        Assert.Equal(100 - Hero.SkillOf(eAttackNum.Attack1)!.UseStamina, Hero.Stamina);
        // Were the skill free, the line above would hold without any stamina being spent.
        Assert.True(Hero.Stamina < 100);
    }

    [Fact]
    public void AHitOnTheInvincibleKeepsTheAttackersStaminaAndTheTargetsFever()
    {
        // A value other than zero, to show that the verdict reports the target's real fever even
        // when the blow does nothing.
        Foe.Hero!.SetFeverPoint(40);
        ring.Enter(Foe, eBehaviourState.Landing);

        var answer = ring.Strike(Hero, Foe);
        var verdict = answer.AttackDamageTargets.Single();

        Assert.Equal(
            (100f, IsInvincibility, 0f, 40),
            (answer.AttackerStamina, verdict.AttackResultType, verdict.Damage, verdict.TargetFeverPoint));
    }

    [Fact]
    public void WhatTurnsOnTheAttackerGoesOutBeforeTheVerdictAndFeverAndStacksAfterIt()
    {
        var burn = ring.Tables.ConditionEffect.GetData(eConditionType.Burn)!;
        (ring.Hit.ConditionEffectIndex, ring.Hit.ConditionEffectParameter1) = (burn.Id, burn.StackCount - 1);
        Hero.Hero!.Gear!.FeverType = (int)eGearFeverType.CoolTimeZero;
        ring.Enter(Hero, eBehaviourState.Attack1);
        Assert.Equal(burn.StackCount - 1, ring.Strike(Hero, Foe).AttackDamageTargets.Single().GearBuffStackCnt);

        Ring.Give(Hero, (ref stats) => (stats.BloodSuckHp, stats.BloodSuckRate) = (1000, 0.1f));
        // One point short of full: the 10 points of a hit set off the burst, after which the
        // answer reports 0.
        Hero.Hero.SetFeverPoint(ring.Tables.Factors.FeverPointMax - 1);
        ring.Afflict(Hero, eConditionType.ElectricShock);
        ring.Afflict(Foe, eConditionType.HammerEpicSepcial);
        ring.Pass(0.1f);
        ring.Enter(Hero, eBehaviourState.Attack2);
        // The lowest draw, so that the life stealing with its chance of 0.1 succeeds.
        ring.Dice.Fraction = 0;
        // Drops what the preparations sent, because the order of the messages of this one blow is
        // compared.
        ring.Sent.Clear();
        var answer = ring.Strike(Hero, Foe);

        Assert.Equal(["BuffHp", "BuffHp", "BuffHp", "AttackDamageA", "FeverCommon", "DamageStackBuff"], ring.SentNames);
        Assert.Equal(
            [eHpChangeType.ElectricShockBuffDamage, eHpChangeType.ReflectionDamage, eHpChangeType.BloodSuckerHeal],
            ring.Sent.OfType<BuffHp>().Select(message => message.ChangeHpInfos.Single().HpChangeType));
        Assert.Equal((0, 0, true), (answer.AttackFeverPoint, Foe.Buffs.StackCount(burn), Foe.Has(eAbnormal.Burn)));
    }

    [Fact]
    public void ABurstOfFeverStrikesTheEnemiesOfWhoeverHasIt()
    {
        var gear = Foe.Hero!.Gear!;
        (gear.FeverType, gear.FeverReferenceIndex, gear.FeverReferenceValue) = ((int)eGearFeverType.HitReference, Ring.HitId, 3);
        // A single blow received fills the fever, so Strike itself sets off Foe's burst.
        gear.FeverPointNonAttack = ring.Tables.Factors.FeverPointMax;
        var friend = ring.AddHero(Foe.Team, Foe.Place);
        // Foe stands at 2, so this enemy is 3.1 away, just beyond the burst's reach of 3; the
        // friend at Foe's own place is spared for being on the same team.
        var far = ring.AddHero(team: 2, new Vector2(0, 5.1f));

        ring.Strike(Hero, Foe);

        Assert.Equal([900, 900, 1000, 1000], new[] { Hero, Foe, friend, far }.Select(fighter => fighter.HitPoint));
        Assert.Equal(0, Foe.FeverPoint);
    }

    /// <summary>
    /// The blow counts first and the heal of 150 after it: 500 - 100 + 150 = 550, and 980 - 100 +
    /// 150 stops at the maximum of 1000, where the other order would give 900. A guard loses
    /// nothing and gets 650; 90 hit points do not survive the blow, and nothing is healed.
    /// </summary>
    [Theory]
    [InlineData(eBehaviourState.Idle, 500, 550)]
    [InlineData(eBehaviourState.Idle, 980, 1000)]
    [InlineData(eBehaviourState.GuardOn, 500, 650)]
    [InlineData(eBehaviourState.Idle, 90, 0)]
    public void WhatABurstHealsOutlastsTheBlowThatSetItOffUnlessThatKills(eBehaviourState state, float before, float after)
    {
        var orb = ring.Tables.Orb.Rows.First(orb => orb.OrbType == (int)eOrbType.Hp);
        (orb.Variable, ring.Tables.Factors.FeverPointRateGuard) = (150, 1);
        // Every prize becomes the same orb, so it does not matter which one is drawn.
        foreach (var prize in ring.Tables.FeverItemSelect.Rows)
            (prize.Type, prize.ReferenceId) = ((int)eFeverItemSelectType.Orb, orb.Id);

        var gear = Foe.Hero!.Gear!;
        (gear.FeverType, gear.FeverPointNonAttack) = ((int)eGearFeverType.ItemSelect, ring.Tables.Factors.FeverPointMax);
        Foe.HitPoint = before;
        ring.Enter(Foe, state);
        ring.Pass(1);

        var verdict = ring.Strike(Hero, Foe).AttackDamageTargets.Single();

        Assert.Equal((after, after), (verdict.DefenderHp, Foe.HitPoint));
    }
}
