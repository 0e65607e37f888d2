/*
 * Drives skills on a local hero and reads the messages that pile up in Sent, either directly or by
 * handing them to a Mirror that replays them on a second hero. Me and Other place the heroes, and
 * the image usually stands 20 to the side so that both have room on the same ground. Follow
 * empties Sent before each replay, which lets it prove that the replaying hero sends nothing of
 * its own.
 */
using Brimzel.Character;
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

/// <summary>Skills in a network battle: their charge, what they report, and how another client replays them.</summary>
public sealed class SkillReportTests : RingTest
{
    /// <summary>
    /// The radius has to cover the images too: one that starts at x 20 and leaps to z 6 ends about
    /// 20.9 from the middle.
    /// </summary>
    public SkillReportTests() => new Node("ground").Add(new GroundArea { Radius = 30 });

    [Fact]
    public void ChargeCountsWholeUsesAndACoolDownClearedInUseWaitsForItsEnd()
    {
        var me = Me(10230);
        var skill = me.SpecialSkill!;
        skill.MaxCount = 3;

        me.FireSpecialSkill(0, 1, 0);
        Assert.Equal(eBehaviourState.Idle, me.behaviourState);

        // Charge is capped at MaxCount uses, so nine uses' worth counts as 3; 2.5 uses' worth
        // counts as 2, with the half left over as ChargeTimeAmount.
        skill.ChargeTime = skill.ChargeTimeValue * 9;
        Assert.Equal((3, skill.MaxChargeTime), (skill.Count, skill.ChargeTime));
        skill.ChargeTime = skill.ChargeTimeValue * 2.5f;
        Assert.Equal((2, 0.5f), (skill.Count, skill.ChargeTimeAmount));

        me.FireSpecialSkill(0, 1, 0);
        // Clearing the cool-down in mid-use must not free the skill at once: it stays barred two
        // frames later and opens only when the hero has come to rest.
        skill.ClearCoolTime();
        Frames(2);
        Assert.True(skill is { IsCanUse: false, RemainCoolTime: > 0 });

        AssertComesToRest(me);
        Assert.True(skill.IsCanUse);
    }

    [Theory]
    [InlineData(10350, "SpecialSkillFireQ SpecialSkillBuffCircleQ AttackDamageCircleQ")]
    [InlineData(10430, "SpecialSkillFireQ DirectionMoveQ SpecialSkillBuffCircleQ AttackDamageCircleQ")]
    [InlineData(10450, "SpecialSkillFireQ DirectionMoveQ AttackDamageCircleQ SpecialSkillBuffCircleQ")]
    [InlineData(10420, "SpecialSkillFireQ AttackDamageRectQ AttackDamageRectQ")]
    [InlineData(10310, "DirectionMoveQ SpecialSkillFireQ")]
    [InlineData(10620, "SpecialSkillFireQ AttackDamageCircleQ SpecialSkillTargetQ")]
    public void ASkillReportsInItsOwnOrder(int weapon, string reports)
    {
        var me = Me(weapon);
        Other(0, 2);

        me.FireSpecialSkillForAI(0, 1, 0);
        AssertComesToRest(me);

        // Sync and state messages are dropped because they are not part of the skill's own
        // reports. What is left must match in number as well as order, so 10420 has to send its
        // rectangle twice.
        var sent = Sent.Where(message => message is not (HeroSyncQ or HeroAStateQ or HeroBStateQ))
            .Select(message => message.GetType().Name);
        Assert.Equal("SpecialSkillUseQ " + reports, string.Join(' ', sent));
    }

    [Theory]
    [InlineData(10510, eAttackNum.None, eEquipmentAwakening.None)]
    [InlineData(10510, eAttackNum.Attack2, eEquipmentAwakening.Normal)]
    [InlineData(10430, eAttackNum.None, eEquipmentAwakening.None)]
    [InlineData(10150, eAttackNum.None, eEquipmentAwakening.None)]
    public void ALeapStrikesTheCircleThatItsGuideShowed(int weapon, eAttackNum chain, eEquipmentAwakening grade)
    {
        var me = Me(weapon);
        me.HeroInfo.ChangeGear(weapon, level: 1, grade);
        me.AttackNum = chain;
        me.SpecialSkill!.FillSpecialSkill();

        me.FireSpecialSkillGuide(0.6f, 0, angle: 90);
        // The spot is measured before the skill is fired, so the later strike is held against what
        // the player was shown. Its scale is a diameter, hence the doubled radius in the last
        // assertion.
        var spot = me.guideUI._pointer.Node.All<GuideLine>(hidden: false)[^1].Node;
        var (centre, diameter) = (spot.WorldPosition.Flat(), spot.Scale.X);
        Other(centre.X, 1);
        me.FireSpecialSkill(0.6f, 0, angle: 90);
        AssertComesToRest(me);

        var strike = Assert.Single(Sent.OfType<AttackDamageCircleQ>());
        AssertNear(centre, new Vector3(strike.CenterX, 0, strike.CenterZ), 0.15f);
        Assert.Equal(diameter, 2 * strike.Radius, 0.01f);
    }

    [Fact]
    public void TheRareSwordsWhirlIsSteeredAndAnotherClientEndsOneThatNeverDoes()
    {
        var (me, lost) = (Me(10120), Other(20, 0, weapon: 10120));
        // This hero is put into the whirl by hand, as if by another client, and is never told to
        // stop. It must still be whirling when the steered one has finished, and then end by
        // itself.
        lost.SetBehaviourState(eBehaviourState.SpecialSkill1, isClient: false);
        lost.RecvAStateSync((short)eHeroAnimationState.SpecialSkill1Start);
        lost.SpecialSkill!.Use(isClient: false);

        me.FireSpecialSkillForAI(0, 0, 0);
        Until(() => me.IsCanMove, 2);
        me.MoveJoyStickHero(-1, 0);
        Until(() => !me.IsCanMove, 5);

        Assert.True(me.Node.WorldPosition.X < -5);
        Assert.Equal(eBehaviourState.SpecialSkill1, lost.behaviourState);
        AssertComesToRest(lost);
    }

    [Fact]
    public void ASectorTakesOnlyStandingEnemiesBeforeTheHeroAndInTheOpen()
    {
        var me = Me();
        Other(1.5f, 2, index: 2);
        Other(2.4f, 2, index: 3);
        Other(0, 1.5f, index: 4, team: 1);
        Other(0, 2.8f, index: 5).SetBehaviourState(eBehaviourState.Groggy, isClient: false);
        Other(-2, 2.8f, index: 6);
        var wall = new Node("wall") { Layer = (int)eLayer.Wall, Position = new Vector3(-1.3f, 1, 1.8f) };
        wall.Add(new BoxCollider { Solid = true, Size = new Vector3(0.6f, 2, 0.2f) });
        var area = new AreaStrike(me.SpecialSkill!);

        // With a radius of 4 and 45 degrees to either side, hero 2 is in at 2.5 and 37 degrees.
        // Hero 3 is out at 50 degrees, 4 for his team and 5 for being groggy. Hero 6 fits at 3.4
        // and 36 degrees, but the wall covers him. Cone and Circle ignore the wall, and Circle
        // also the angle.
        Assert.Equal([2], area.Sector(4, opening: 90).Targets);
        Assert.Equal([2, 6], area.Cone(4, opening: 90).Targets.Order().Select(index => (int)index));
        Assert.Equal([2, 3, 6], area.Circle(4).Targets.Order().Select(index => (int)index));
    }

    /// <summary>
    /// The last row expects no turn: its skill leaves the image at yaw 0 although it is fired at
    /// angle 90.
    /// </summary>
    [Theory]
    [InlineData(10630, 90)]
    [InlineData(10420, 90)]
    [InlineData(10410, 0)]
    public void AnotherClientSeesASkillGoWhereItIsAimed(int weapon, float yaw)
    {
        var (me, image) = (Me(weapon), Other(20, 0, weapon: weapon));
        me.FireSpecialSkillForAI(6, 0, 90);
        Follow(new Mirror(image, aside: 20));

        Assert.Equal(yaw, image.Node.Yaw, 0.1f);
    }

    [Fact]
    public void AHeroWhoIsDrivenElsewhereIsNotThrownOutOfHisSkill()
    {
        var (me, image) = (Me(10450), Other(20, 0, weapon: 10450));
        me.FireSpecialSkillForAI(0, 6, 0);
        Follow(new Mirror(image, aside: 20));
        // Messages are passed on only once, so the image gets no further orders, and any change of
        // place or state in the next ten frames would come from the knock-back.
        var place = image.Node.WorldPosition;

        Judge(image, me, eAttackResultType.AttackSuccess_EffectHit, eDamageEffect.KnockBack);
        Frames(10);

        Assert.Equal((eBehaviourState.SpecialSkill1, place), (image.behaviourState, image.Node.WorldPosition));
    }

    [Fact]
    public void AnotherClientReplaysALeapAndReportsNothing()
    {
        var (me, image) = (Me(10450), Other(20, 0, weapon: 10450));
        var mirror = new Mirror(image, aside: 20);
        List<string> played = [];
        // The listener is added before the skill is fired, or the first state of the replay would
        // be missed.
        image.animationController.animator.Entered.Add(change => played.Add(change.State));

        me.FireSpecialSkillForAI(0, 6, 0);
        for (var frame = 0; frame < 3 / FrameTime; frame++)
        {
            Follow(mirror);
            Frames();
        }

        Assert.Equal(["SpecialSkill1Start", "SpecialSkill1Action1", "CombatMoving"], played.Take(3));
        AssertNear(new Vector3(20, 0, 6), image.Node.WorldPosition, 0.2f);
        Assert.True(image.SpecialSkill!.RemainCoolTime > 0);
    }

    /// <summary>Hands on what has been sent since the last time.</summary>
    void Follow(Mirror mirror)
    {
        // Copying and clearing come before the replay, so that anything found in Sent afterwards
        // must have been sent by the replay.
        var messages = Sent.ToList();
        Sent.Clear();
        messages.ForEach(mirror.Follow);
        Assert.Empty(Sent);
    }
}
