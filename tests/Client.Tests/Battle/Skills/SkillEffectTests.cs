/*
 * Stages one skill use per test and checks what the battle shows afterwards: hit points, buffs,
 * positions, obstacles and behaviour states. Most tests call Start from SparringTest, then
 * UseSkill, which refills the charge before firing, then let frames pass and assert on Me and Foe.
 * One builds its own battle of three fighters instead. Distances are read along z from a player
 * who starts near 0, so a negative foeAhead puts the foe behind him.
 */
using Brimzel.Character;
using static Client.Tests.SkillEffectTests.Outcome;
using static Staging.StagedBattle;

namespace Client.Tests;

public sealed class SkillEffectTests : SparringTest
{
    const eEquipmentAwakening Awakened = eEquipmentAwakening.Normal;

    /// <summary>
    /// Each effect has its own bit, so one skill can promise several and a run can gather what it
    /// sees with a bitwise or.
    /// </summary>
    [Flags]
    public enum Outcome
    {
        Hurts = 1,
        Afflicts = 2,
        Strengthens = 4,
        Travels = 8,
        Heals = 16,
        Raises = 32,
    }

    /// <summary>
    /// The second value is both where the foe stands and how far ahead the skill is aimed. Rows
    /// without a grade run with the enum's default value.
    /// </summary>
    [Theory]
    [InlineData(10140, 2, Heals)]
    [InlineData(10110, 6, Hurts)]
    [InlineData(10120, 1.5, Hurts)]
    [InlineData(10130, 2, Strengthens)]
    [InlineData(10150, 6, Hurts | Travels)]
    [InlineData(10210, 1, Raises | Strengthens)]
    [InlineData(10220, 5, Hurts)]
    [InlineData(10230, 2, Hurts | Strengthens)]
    [InlineData(10250, 3, Hurts)]
    [InlineData(10310, 5, Travels | Strengthens)]
    [InlineData(10320, 1.5, Hurts)]
    [InlineData(10330, 2, Afflicts)]
    [InlineData(10350, 2, Hurts | Afflicts)]
    [InlineData(10410, 2, Afflicts)]
    [InlineData(10420, 4, Hurts)]
    [InlineData(10430, 5, Hurts | Afflicts | Travels)]
    [InlineData(10450, 6, Hurts | Afflicts | Travels)]
    [InlineData(10510, 5, Hurts | Travels)]
    [InlineData(10520, 2, Strengthens)]
    [InlineData(10530, 2, Hurts)]
    [InlineData(10550, 6, Hurts)]
    [InlineData(10610, 3, Hurts | Travels)]
    [InlineData(10620, 3, Hurts)]
    [InlineData(10630, 3, Hurts)]
    [InlineData(10650, 2, Strengthens)]
    [InlineData(10710, 2, Hurts | Afflicts | Raises)]
    [InlineData(10720, 6, Hurts | Travels)]
    [InlineData(10730, 9, Travels | Strengthens)]
    [InlineData(10750, 4, Hurts)]
    [InlineData(10820, 6, Hurts)]
    [InlineData(10830, 2, Hurts | Strengthens)]
    [InlineData(10850, 2, Hurts | Strengthens)]
    [InlineData(10110, 6, Hurts, Awakened)]
    [InlineData(10130, 2, Strengthens | Heals, Awakened)]
    [InlineData(10210, 1, Raises | Afflicts, Awakened)]
    [InlineData(10620, 3, Hurts | Heals, Awakened)]
    [InlineData(10710, 2, Hurts | Raises, Awakened)]
    [InlineData(10850, 2, Hurts | Strengthens, Awakened)]
    public void ASkillDoesWhatItSays(int weapon, float foeAhead, Outcome promised, eEquipmentAwakening grade = default)
    {
        Start(weapon, foeAhead, grade: grade);
        // Halving leaves room below the maximum for a heal to show; the level to beat is read only
        // after the weapon is drawn, just before the skill.
        Me.HitPoint /= 2;
        Draw(Me);
        var before = Me.HitPoint;

        UseSkill(Me, foeAhead);
        Outcome seen = 0;
        // Looks again after every step for three seconds and keeps each bit once seen, because a
        // buff or an obstacle may be gone by the end.
        for (var frame = 0; frame < 3 / FrameTime; frame++)
        {
            Frames();
            seen |= (Lost(Foe) > 0 ? Hurts : 0) | (Me.HitPoint > before ? Heals : 0)
                | (Me.BuffMgr.Buffs.Count > 0 ? Strengthens : 0) | (Me.Node.WorldPosition.Z > 2 ? Travels : 0)
                | (Foe.BuffMgr.Buffs.Count + Foe.BuffMgr.GearBuffStackCnt.Count > 0 ? Afflicts : 0)
                | (DungeonComponentManager.Instance.GetObstacleObject(1) is not null ? Raises : 0);
        }

        // Extra effects pass, missing ones fail: with Hurts (1) promised, seeing Hurts and Travels
        // (9) gives 9 & 1 = 1, but seeing only Hurts for a promise of Hurts and Afflicts (3) gives
        // 1.
        Assert.Equal(promised, seen & promised);
        Assert.False(Me.SpecialSkill!.IsCanUse);
    }

    [Fact]
    public void AMateWhoWhirledAsThePlayerRoseStrikesEnemiesAgainAfterwards()
    {
        const int WhirlingSword = 10120;
        var battle = new StagedBattle { Mode = eGameMode.OpeningMission, Match = eBattleMatchType.TeamDeathMatch }
            .Start(Fighter(1), Fighter(2, team: 1, weapon: WhirlingSword, isBot: true), Fighter(3, isBot: true));
        var (mate, foe) = (battle[2], battle[3]);
        mate.ControlHeroIndex = battle.Me.Index;
        Place(mate, 4, 0);
        Place(foe, 4, 8);

        UseSkill(mate, 0);
        Until(() => mate.IsIgnorePhysicsState, 2);
        // The rebirth must fall in mid-whirl, hence the wait for the ignored physics state. The
        // foe is kept 8 away until the whirl is over, so the loss awaited at the end can be put
        // down to the ordinary attack.
        battle.Me.Rebirth();
        AssertComesToRest(mate, "the whirl");

        Place(foe, 4, 1);
        mate.FireAttack();
        Until(() => Lost(foe) > 0, 2);
    }

    [Fact]
    public void ALongSwordThatIsPutAwayCutsItsWayThrough()
    {
        // Draw is left out, unlike in ASkillDoesWhatItSays, and the foe at 2 stands in the way of
        // a dash aimed at 5.
        Start(10820, foeAhead: 2);

        UseSkill(Me, ahead: 5);
        Assert.Equal(eBehaviourState.SpecialSkill2, Me.behaviourState);
        AssertComesToRest(Me, "the dash");

        Assert.Equal(5, Me.Node.WorldPosition.Z, 0.1f);
        Assert.True(Lost(Foe) > 0);
    }

    [Fact]
    public void AMarkInTheDashsClipDoesNotStrikeAsTheDrawnSwordWould()
    {
        // With the foe behind the dash, the animation event raised by hand below is what could
        // wrongly cost it hit points.
        Start(10830, foeAhead: -1);

        UseSkill(Me, ahead: 5);
        Me.SpecialSkill!.AnimationEvent(eSpecialSkillCommand.Command1);
        AssertComesToRest(Me, "the dash");

        Assert.Equal(0, Lost(Foe));
    }

    /// <summary>
    /// The first row drives the foe away, from 3 to somewhere between 5 and 12; the second hooks it
    /// closer, from 3.5 to between 0.5 and 1.8.
    /// </summary>
    [Theory]
    [InlineData(10610, 3, 5, 12)]
    [InlineData(10620, 3.5, 0.5, 1.8)]
    public void HalberdsDriveAndHookTheirVictims(int weapon, float foeAhead, float nearest, float farthest)
    {
        Start(weapon, foeAhead);

        UseSkill(Me, foeAhead);
        AssertComesToRest(Me, "the skill");

        Assert.InRange(Foe.Node.WorldPosition.Z, nearest, farthest);
        AssertComesToRest(Foe, "being moved");
    }

    [Fact]
    public void TheHammersRingHoldsWhoeverItRoseUnder()
    {
        Start(10210, foeAhead: 5.8f);

        UseSkill(Me, ahead: 4);
        AssertComesToRest(Me, "the skill");
        Assert.Equal(4, Foe.Node.WorldPosition.Z, 0.1f);

        // Having been drawn from 5.8 to the ring's centre at 4, the foe is sent towards 0.3 and
        // must still be held at 2.5 or beyond.
        Foe.ForceMove(0, 0.3f, 5, CharacterMove.EaseType.linear);
        Seconds(0.5);
        Assert.InRange(Foe.Node.WorldPosition.Z, 2.5f, 3);
    }

    [Fact]
    public void TheStaffsRingThrowsAnIntruderBack()
    {
        Start(10710, foeAhead: 6);
        UseSkill(Me, 0);
        AssertComesToRest(Me, "the skill");

        // The foe enters only once the hero is at rest, so whatever throws it from 2.5 out to 4
        // has to outlast the skill itself.
        Place(Foe, 0, 2.5f, yaw: 180);
        Seconds(0.6);

        Assert.Equal(4, Foe.Node.WorldPosition.Z, 0.1f);
    }

    [Fact]
    public void TheLegendHalberdChangesItsBearerUntilItsBuffEnds()
    {
        Start(10650, foeAhead: 8);
        var body = Me.RenderController.body.mRenderer;
        var armour = body.Mesh;

        UseSkill(Me, 0);
        Until(() => Me.Has(eAbnormal.HalberdLegendSkillTransform) && Me.IsCanAction);
        Me.SpecialSkill!.Cancel();
        // The charge is filled so that the refusal asserted below comes from the transformed state
        // and not from an empty skill.
        Me.SpecialSkill.ChargeTime = Me.SpecialSkill.MaxChargeTime;
        Me.FireAttack();

        Assert.Equal(eBehaviourState.Attack5, Me.behaviourState);
        Assert.False(Me.SpecialSkill.IsCanUse);
        Assert.NotSame(armour, body.Mesh);

        Until(() => !Me.Has(eAbnormal.HalberdLegendSkillTransform));
        Assert.Same(armour, body.Mesh);
    }

    [Fact]
    public void AHeroWhoseThrowIsCalledOffDoesNotFollowItsBlade()
    {
        Start(10150, foeAhead: -8);
        UseSkill(Me, ahead: 7);
        Until(() => DungeonComponentManager.Instance.FindProjectileObject(1) is not null);

        // Cancelling waits for the projectile to exist; earlier there would be no blade in flight
        // for the hero to follow towards 7.
        Me.SpecialSkill!.Cancel();
        Seconds(3);

        Assert.InRange(Me.Node.WorldPosition.Z, -1, 1);
        AssertComesToRest(Me, "the cancelled throw");
    }

    [Fact]
    public void ABotLandsWithoutThePlayersMark()
    {
        Start(foeAhead: 10, foeWeapon: 10510);

        UseSkill(Foe, ahead: 4);
        AssertComesToRest(Foe, "the leap");

        Assert.False(Foe.marking.directMark!.Active);
    }
}
