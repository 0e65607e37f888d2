/*
 * Checks how heroes strike, get hit, guard, dash, hide and pick targets, with the ring set up by
 * the base class. A typical test places its own hero at the origin and others around it, fires an
 * action or passes a verdict through Judge, and lets game time run. It then reads the hero's state
 * and position, or the messages collected in Sent. Many end in AssertComesToRest, which catches a
 * state that never lets go.
 */
using Server;
using Tolvan;
using TolvanBattle;
using static Tolvan.eAttackResultType;

namespace Client.Tests;

public sealed class HeroFightingTests : RingTest
{
    /// <summary>
    /// One run per gear row of the server's tables, so a weapon added there is tested without a
    /// change here.
    /// </summary>
    public static TheoryData<int> Weapons => [.. ServerContent.Tables.Gear.Rows.Select(gear => gear.Id)];

    [Theory]
    [MemberData(nameof(Weapons))]
    public void EveryStrikeOfAChainReportsItsTargetOnceABladeAndTheHeroComesToRest(int weapon)
    {
        var (me, foe) = (Me(weapon), Other(0, 2));
        // The attack numbers run from 1 to the weapon's combo length, so a length of 3 gives
        // attacks 1, 2 and 3.
        var chain = Enumerable.Range(1, me.HeroInfo.AttackComboMax).Select(number => (eAttackNum)number).ToList();

        foreach (var attack in chain)
        {
            // The foe is put at nine tenths of this strike's own reach, and anew for each strike,
            // because reach differs between strikes and the hero may have moved.
            var reach = me.GetSkillData(attack)!.InvokeAttackDistance;
            foe.MoveController.SetForcePosition(me.Node.WorldPosition.X, me.Node.WorldPosition.Z + 0.9f * reach, 180);
            me.FireAttack();
            Assert.Equal(attack, me.AttackNum);

            Until(() => Sent.OfType<AttackDamageQ>().Any(report => report.AttackNum == attack), 2);
            // Success is set by hand, since only a strike that landed may be cut short by the next
            // one. Without it the chain could not flow on.
            me.IsAttackSucces = me.IsGrabAttackSucces = true;
            Until(() => me.animationController.IsCanAttackActionSkip || me.IsCanAction, 2);
        }

        AssertComesToRest(me);
        // The query is lazy and reads Sent on each use, so it must come after the hero has come to
        // rest. Single makes a report with no target, or with two, fail the test.
        var reports = Sent.OfType<AttackDamageQ>().Select(sent =>
            (sent.AttackNum, sent.HitReferenceId, sent.TargetIndexs!.Single()));
        // Distinct keeps the order of first appearance, so this proves the order of the chain as
        // well as its content. The repeats are judged below: a weapon with two triggers may report
        // the same strike once or twice, but not three times.
        Assert.Equal(chain.Select(attack => (attack, me.GetSkillData(attack)!.Hit1, foe.Index)), reports.Distinct());
        Assert.All(reports.CountBy(report => report), same => Assert.InRange(same.Value, 1, me.Node.All<WeaponTrigger>().Count));
    }

    [Theory]
    [InlineData(AttackSuccess_EffectHit, eDamageEffect.KnockBack, eBehaviourState.KnockBack)]
    [InlineData(AttackSuccess_EffectHit, eDamageEffect.KnockDown, eBehaviourState.KnockDown)]
    [InlineData(AttackSuccess_EffectHit, eDamageEffect.Impact, eBehaviourState.Impact)]
    [InlineData(AttackSuccess_EffectHit, eDamageEffect.Blow, eBehaviourState.Blow)]
    [InlineData(AttackSuccess_Hit, eDamageEffect.Grab, eBehaviourState.Grab)]
    [InlineData(AttackSuccess_Hit, eDamageEffect.KnockDown, eBehaviourState.Attack1)]
    [InlineData(AttackSuccess_HyperArmor, eDamageEffect.Blow, eBehaviourState.Attack1)]
    public void AHitInMidSwingBringsItsReactionAndLeavesNothingHanging(
        eAttackResultType result, eDamageEffect effect, eBehaviourState reaction)
    {
        // The verdict decides together with the effect: KnockDown throws the hero on an EffectHit
        // but leaves Attack1 running on a plain Hit, while Grab takes hold on a plain Hit. The ten
        // hit points are lost in every row, hyper armour included.
        var (me, foe) = (Me(), Other(6, 0));
        me.FireAttackDirection(0);
        // Waits for the blade to be live, so that the hit falls inside the swing and not before
        // it.
        Until(() => me.Node.Down<WeaponTrigger>()!.IsEnable, 2);

        Judge(me, foe, result, effect);

        Assert.Equal(reaction, me.behaviourState);
        Assert.Equal(me.Stat.HitPointMax - 10, me.HitPoint);
        AssertComesToRest(me);
        // The foe stands on the positive x side, so the push goes to negative x. With a parameter
        // of 3 the hero must end at -3, give or take 0.1.
        if (reaction is eBehaviourState.KnockBack or eBehaviourState.KnockDown or eBehaviourState.Blow)
            Assert.Equal(-HitWith(effect).DamageEffectParameter2, me.Node.WorldPosition.X, 0.1f);
    }

    [Fact]
    public void AHeroDrivenElsewhereIsThrownAwayFromWhoeverStrikesItInTheBack()
    {
        var (me, foe) = (Me(), Other(0, 2));
        // Yaw 0 turns the foe's back to the striker at the origin. It must still fly away from the
        // striker, from z 2 to 2 plus the push distance, and not backwards by its own facing.
        foe.MoveController.SetForcePosition(0, 2, 0);

        Judge(foe, me, AttackSuccess_EffectHit, eDamageEffect.KnockBack);
        Seconds(1);

        Assert.Equal(2 + HitWith(eDamageEffect.KnockBack).DamageEffectParameter2, foe.Node.WorldPosition.Z, 0.1f);
    }

    [Theory]
    [InlineData(Guard, eDamageEffect.Hit, 50, eBehaviourState.GuardOn)]
    [InlineData(Guard, eDamageEffect.Hit, 0, eBehaviourState.GuardBreak)]
    [InlineData(Guard, eDamageEffect.Grab, 50, eBehaviourState.GuardingGrab)]
    [InlineData(Parrying, eDamageEffect.Hit, 50, eBehaviourState.Parry)]
    public void AGuardHoldsBreaksOrParriesAndCanAlwaysBeLetGo(
        eAttackResultType result, eDamageEffect effect, float stamina, eBehaviourState reaction)
    {
        var (me, foe) = (Me(), Other(0, 3));
        // The release comes in the same frame as the guard and must be ignored. Only once
        // IsCanGuardOff is set may the verdict arrive.
        me.FireGuardOn();
        me.FireGuardOff();
        Assert.True(me.IsGuarding, "a guard cannot be let go before it is up");
        Until(() => me.IsCanGuardOff, 1);

        // Stamina separates the first two rows: the same guarded hit holds with 50 left and breaks
        // the guard with 0.
        Judge(me, foe, result, effect, damage: 0, stamina);

        Assert.Equal(reaction, me.behaviourState);
        Assert.Equal(result == Parrying, foe.behaviourState == eBehaviourState.BeParried);
        me.FireGuardOff();
        AssertComesToRest(me);
        Assert.False(me.guideUI.IsShow);
    }

    [Theory]
    [InlineData(eBehaviourState.BeParried)]
    [InlineData(eBehaviourState.BeHit)]
    [InlineData(eBehaviourState.Landing)]
    [InlineData(eBehaviourState.Emotion)]
    [InlineData(eBehaviourState.TouchRelic)]
    [InlineData(eBehaviourState.UnSheathWeapon)]
    [InlineData(eBehaviourState.HalberdNormalSkillTarget)]
    [InlineData(eBehaviourState.HalberdRareSkillTarget)]
    public void APassingStateEndsByItself(eBehaviourState state)
    {
        var me = Me();
        // Both times are 0.3 seconds, so the state should be over soon. The two frames after it
        // prove that it was really entered before its end is awaited.
        me.SetBehaviourState(state, isClient: true, time: 0.3f, time2: 0.3f, distance: 1);
        Frames(2);

        Assert.Equal(state, me.behaviourState);
        AssertComesToRest(me);
    }

    [Theory]
    [InlineData(eStance.NormalStance)]
    [InlineData(eStance.CombatStance)]
    public void ADashHoldsUntilItIsEndedAndKeepsTheStance(eStance stance)
    {
        var me = Me();
        if (stance == eStance.CombatStance)
            me.FireChangeStance();

        AssertComesToRest(me);
        me.SetBehaviourState(eBehaviourState.Dash, isClient: true);
        // A dash has no end of its own here: after a full second it still holds, and only the
        // DashEnd animation state releases it.
        Seconds(1);
        Assert.Equal(eBehaviourState.Dash, me.behaviourState);

        me.SetAnimationState(eHeroAnimationState.DashEnd);
        AssertComesToRest(me);
        Assert.Equal(stance, me.Stance);
    }

    [Fact]
    public void ABushHidesAHeroFromThoseOutsideUntilItLeaves()
    {
        var (me, foe) = (Me(), Other(0, 4));
        new Node("bush") { Layer = (int)eLayer.MapBushColliders, Position = new Vector3(0, 0, 4) }.Add<RoundCollider>();
        (foe.IsInBush, foe.InBushID) = (true, 7);
        Seconds(0.3);
        Assert.Equal(eLayer.HiddenObject, foe.Layer);
        Assert.True(Utils.IsHideTarget(me, foe));

        foe.MoveController.SetForcePosition(3, 4, 0);
        Seconds(0.3);
        Assert.Equal((false, eLayer.ViewObject), (foe.IsInBush, foe.Layer));
    }

    [Fact]
    public void OnlyAStrikeThatLandedCanBeCutShortAndTheChainIsForgottenWithTheStance()
    {
        var me = Me();
        me.FireAttack();
        while (me.IsAttacking)
        {
            // Attacking again on every frame must not advance the chain, because nothing was hit
            // and no success flag is set.
            me.FireAttack();
            Assert.Equal(eAttackNum.Attack1, me.AttackNum);
            Frames();
        }

        // The finished swing is still remembered, so the next reach is that of Attack2. After the
        // combo time has run out, both stance and chain are reset.
        Assert.Equal(me.GetSkillData(eAttackNum.Attack2)!.InvokeAttackDistance, me.GetNextAttackInvokeDistance());
        Seconds(Factors.ComboInitializeNonTargetTime + 0.1);
        Assert.Equal((eStance.NormalStance, eAttackNum.None), (me.Stance, me.AttackNum));

        AssertComesToRest(me);
        me.SyncInfo.Stamina = 0;
        me.FireAttack();
        Assert.False(me.IsAttacking);
    }

    [Theory]
    [InlineData(LongSword, false, "1 2 3 4 1")]
    [InlineData(10150, false, "1 2 3 1 2")]
    [InlineData(10650, true, "5 6 7 8 5")]
    public void TheChainGoesRoundAsTheWeaponHasIt(int weapon, bool isTransformed, string attacks)
    {
        var me = Me(weapon);
        if (isTransformed)
            Buff(me, eConditionType.HalberdLegendSkillTransform);

        // The expected text also sets the number of calls: "1 2 3 1 2" makes five. The fourth call
        // shows the wrap to 1, and for the transformed weapon the wrap goes back to 5.
        Assert.Equal(attacks, string.Join(' ', attacks.Split(' ').Select(_ =>
        {
            me.AttackBehaviourState();
            return (int)me.AttackNum;
        })));
    }

    [Fact]
    public void AWeaponPassesTeamMatesAndDoesNotReachThroughWalls()
    {
        var me = Me();
        Other(0.9f, 1.2f, index: 2, team: 1);
        Other(-0.5f, 1.7f, index: 3);
        // The wall covers x from -1 to -0.2 at z 1.1. The line from the hero to the enemy at
        // (-0.5, 1.7) crosses it near x -0.32, so the enemy is covered, while the team mate stands
        // in the open.
        Wall(-0.6f, 1.1f, new Vector3(0.8f, 2, 0.1f));

        me.FireAttackDirection(0);
        AssertComesToRest(me);

        Assert.Empty(Sent.OfType<AttackDamageQ>());
    }

    [Fact]
    public void SightEndsAtWallsAndCloaksAndTheStickPicksTheTargetByAngle()
    {
        var me = Me();
        var (near, ahead, walled, cloaked) = (Other(2, 1, 2), Other(0.5f, 4, 3), Other(-4, 0, 4), Other(0, -3, 5));
        Wall(-2, 0, new Vector3(0.5f, 2, 2));
        Buff(cloaked, eConditionType.Cloaking);
        Seconds(0.3);

        Assert.Equal([near, ahead], new[] { near, ahead, walled, cloaked }.Where(hero =>
            hero.Node.Layer == (int)eLayer.ViewObject));
        // The wall is centred at x -2 and 0.5 thick, so a ray towards negative x must stop at its
        // near face, -1.75.
        Assert.Equal(-1.75f, me.fovMesh.ViewCast(270).point.X, 0.01f);

        // With the stick at rest the closer hero wins: near is about 2.2 units away, ahead about
        // 4.
        me.FindTarget.FindAttackTarget(Factors.TargetDecisionDistance);
        Assert.Same(near, me.FindTarget.Target);

        // With the stick pushed along z the angle decides: ahead lies about 7 degrees off that
        // direction, near about 63. The mark and the target index sent out must both follow the
        // change.
        me.MoveJoyStickHero(0, 1);
        me.FireAttack();
        Assert.Same(ahead, me.FindTarget.Target);
        Assert.Equal((false, true), (near.marking.targetMark!.Active, ahead.marking.targetMark!.Active));
        Assert.Equal(ahead.Index, Sent.OfType<HeroBStateQ>().Last().SyncInfoBState!.TargetIdx);

        ahead.ChangeDeadState(isImmediate: true);
        Seconds(0.2);
        Assert.Null(me.FindTarget.Target);
    }

    [Fact]
    public void WithoutANetworkASecondStunRunsItsOwnTime()
    {
        GameManager.Instance.GameMode = eGameMode.Practice;
        new Node("server").Add<SingleServer>();
        Me();
        var foe = Other(0, 3);

        foe.SetBehaviourState(eBehaviourState.Impact, isClient: false, time: 1);
        Seconds(0.8);
        // The second stun begins at 0.8 and the check comes at 1.6, after the first would have
        // ended at 1.0. Only a stun with a full second of its own still holds then.
        foe.SetBehaviourState(eBehaviourState.Impact, isClient: false, time: 1);
        Seconds(0.8);

        Assert.Equal(eBehaviourState.Impact, foe.behaviourState);
        AssertComesToRest(foe);
    }

    [Fact]
    public void AGrabOfNoDistanceKeepsItsTimeAndDoesNotMove()
    {
        var (me, foe) = (Me(), Other(0, 4));
        me.SetGrabState(isGuardingGrab: false, foe, time: 0.5f, distance: 0);
        // At 0.4 of 0.5 seconds the grab must still hold; a distance of zero may not cut it short.
        Seconds(0.4);

        Assert.Equal(eBehaviourState.Grab, me.behaviourState);
        AssertComesToRest(me);
        AssertNear(Vector3.Zero, me.Node.WorldPosition);
    }

    [Fact]
    public void AnotherWeaponOfTheSameFamilyReplacesTheModelAndTheRarity()
    {
        var me = Me();
        me.HeroInfo.ChangeGear(new EquipSimpleInfo { Id = 10850, Lv = 1 });
        me.UpdateEquipment();

        Assert.Equal(eEquipmentRarity.Legend, me.WeaponRarity);
        // Exactly one trigger proves that the old weapon model is gone and that the new one
        // belongs to this hero.
        Assert.Same(me, Assert.Single(me.Node.All<WeaponTrigger>()).Owner);
        Assert.EndsWith("8_Legend", me.animationController.animator.Graph!.Name);
    }

    /// <summary>
    /// The centre is one unit up, so a wall two units high stands on the ground.
    /// </summary>
    static void Wall(float x, float z, Vector3 size) =>
        new Node("wall") { Layer = (int)eLayer.Wall, Position = new Vector3(x, 1, z) }
            .Add(new BoxCollider { Size = size, Solid = true });
}
