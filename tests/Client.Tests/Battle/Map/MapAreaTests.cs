/*
 * Checks the areas of a map that act on a hero standing in them: gates, summon triggers, pits and
 * the shrinking safe zone. ObjectYard stages a battle, StandAt puts the own hero at an object and
 * StepAway takes him off again. In an online battle the test plays the server, handing in answers
 * with Receive and fetching requests with Take; in Practice and OpeningMission the local server
 * answers by itself. Times given with In are relative to now, so the waits between the steps are
 * part of each test.
 */
using Brimzel.Map;
using Tolvan;
using TolvanBattle;
using static Staging.ObjectYard;

namespace Client.Tests;

public sealed class MapAreaTests : GameTest
{
    /// <summary>The drone that points to the next safe zone.</summary>
    const int Pip = 999;

    const int EpicGreatSword = 10430;
    const int GreatHammer = 10510;

    static GameSceneManager Scene => GameSceneManager.Instance;

    [Fact]
    public void TheFinalGateSellsItsPassForTheExactPriceAndThenOpens()
    {
        var yard = new ObjectYard(mode: eGameMode.Practice);
        var price = FactorREFData.Instance.data.FinalStagePassCost;
        // One credit short, so the offer must stay away even though the hero stands at the gate.
        Scene.SetCredit(price - 1);
        var gate = yard.StandAt<FinalStageGate>(1.5f);
        Assert.Equal(eFunctionState.None, Scene.FunctionState);

        // The hero does not move between the two prices: the offer has to notice the new credit
        // while he stands there.
        Scene.SetCredit(price);
        Seconds(0.1);
        Scene.FireFunctionButton();
        Seconds(0.1);
        // The pass takes the whole price, leaving 0, and the offer ends with the purchase because
        // there is nothing more to buy.
        Assert.Equal((true, 0, eFunctionState.None), (gate.IsOpen, Scene.Credit, Scene.FunctionState));

        yard.StepAway();
        // Having paid does not keep the gate open; it closes behind the hero when he leaves.
        Assert.False(gate.IsOpen);
    }

    /// <summary>
    /// However the hero stops holding the gate, by leaving, dying or hiding, it comes back up. A
    /// gate destroyed in the meantime is the exception and must stay destroyed.
    /// </summary>
    [Theory]
    [InlineData("leaves", eMapObstructGateState.Active)]
    [InlineData("dies", eMapObstructGateState.Active)]
    [InlineData("is hidden", eMapObstructGateState.Active)]
    [InlineData("sees it destroyed and leaves", eMapObstructGateState.Destroy)]
    public void ADroneHoldsAGateDownUntilItsHero(string does, eMapObstructGateState expected)
    {
        const int Tinker = 103;
        var yard = new ObjectYard(drone: Tinker);
        var gate = yard.StandAt<ObstructGate>();
        Assert.Equal((eMapObstructGateState.NoActive, eMapObjAreaState.ObstructGate), (gate.State, Scene.MapObjAreaState));

        // Has to arrive while the hero still holds the gate, so that his leaving afterwards is
        // what could wrongly raise it.
        if (expected == eMapObstructGateState.Destroy)
            yard.Battle.Receive(new ObstructGateHitA { ObstructGateInfo = new() { Index = 1, State = expected } });

        // Both cases that end in leaving, with the gate whole or destroyed, go to the last branch.
        if (does == "dies")
            yard.Battle.Receive(new DeadCharacter { DeadCharacterIndex = 1, KillCharacterIndex = 2, AliveHeroCnt = 2 });
        else if (does == "is hidden")
            yard.Battle.Me.Hide();
        else
            yard.StepAway();

        Seconds(0.1);
        Assert.Equal((expected, eMapObjAreaState.None), (gate.State, Scene.MapObjAreaState));
    }

    [Fact]
    public void ASummonTriggerFiresOnceAndItsMonstersStandInItsArea()
    {
        var yard = new ObjectYard(mode: eGameMode.Practice);
        Seconds(1);
        // Copied into a list because Monsters changes as the trigger fires. The second before it
        // lets the mode's own monster arrive, so that it is not counted as summoned.
        var before = HeroManager.Instance.Monsters.Values.ToList();
        var area = yard.StandAt<SummonArea>();
        var summoned = HeroManager.Instance.Monsters.Values.Except(before).ToList();
        Assert.InRange(summoned.Count, 1, 2);
        Assert.All(summoned, monster => Assert.InRange(Vector3.Distance(monster.Node.WorldPosition, area.Node.WorldPosition), 0, 4));

        yard.StepAway();
        yard.StandAt<SummonArea>();
        // The second visit adds nothing, so the total stays at those from before plus those of the
        // first visit.
        Assert.Equal(before.Count + summoned.Count, HeroManager.Instance.Monsters.Count);
    }

    [Fact]
    public void TheLocalServerSummonsInTheAskedAreaAndUnderFreeIndexes()
    {
        var yard = new ObjectYard(mode: eGameMode.OpeningMission);
        var area = Scenes.FindAll<SummonArea>().Single(area => area.Index == 2);
        var answers = 0;
        area.OnChangedState.Add(() => answers++);

        // Asks twice for the same area. The server answers each request and does so within the
        // call, so no wait is needed before counting; that a trigger fires only once is not
        // enforced here.
        for (var i = 0; i < 2; i++)
            BattleNetManager.Instance.SendSummonAreaQ(yard.Battle.Me.Index, area.Index, [new InfoPos { PosX = -7, PosZ = 8 }]);

        Assert.Equal(2, answers);
        // Each new monster takes the next free index, so the second request must not overwrite the
        // monster of the first.
        Assert.Equal([1002, 1003], HeroManager.Instance.Monsters.Keys.Select(index => (int)index).Order());
    }

    [Fact]
    public void TheSafeZoneWarnsShrinksAndCatchesUpWithALateMessage()
    {
        var battle = new ObjectYard().Battle;
        var schedule = new LimitZoneChange { Radius = 20, NextCenterX = 4, NextRadius = 10, AlarmStartCount = 2 };
        (schedule.StartTime, schedule.EndTime) = (In(3), In(7));
        battle.Receive(schedule);
        var zone = Scene.LimitZone!;
        Assert.Equal((LimitZone.eLimitZoneState.Waiting, false), (zone.State, zone.safeZone.Active));
        Seconds(2);
        // Second 2 lies within the warning: the next zone is shown, but the radius is still the
        // full 20.
        Assert.Equal((LimitZone.eLimitZoneState.Counting, true, 20), (zone.State, zone.safeZone.Active, zone.CurrentRadius));
        Seconds(3);
        // Second 5 is halfway from 3 to 7, so the radius is (20 + 10) / 2 = 15 and the centre has
        // gone from 0 to 2 on its way to 4.
        Assert.Equal(15, zone.CurrentRadius, 0.1);
        Assert.Equal(2, zone.CurrentCenter.X, 0.1);

        // Told within the time of the warning, it shows the next area at once.
        (schedule.StartTime, schedule.EndTime) = (In(1), In(5));
        battle.Receive(schedule);
        Assert.Equal((LimitZone.eLimitZoneState.Waiting, true), (zone.State, zone.safeZone.Active));

        // Both times are already past, so the zone has to jump to its end state, radius 5 around
        // the origin, without playing the shrinking.
        battle.Receive(new LimitZoneChange
        {
            Radius = 10,
            NextRadius = 5,
            AlarmStartCount = 2,
            StartTime = In(-9),
            EndTime = In(-1),
        });
        Frames(2);
        // The border itself counts as inside: 5 is in and 5.01 is out.
        Assert.True(zone.IsInLimitZone(new Vector3(5, 0, 0)));
        Assert.False(zone.IsInLimitZone(new Vector3(5.01f, 0, 0)));
    }

    [Fact]
    public void OnlyALivingHeroIsShownTheWayToTheNextSafeZone()
    {
        var battle = new ObjectYard(drone: Pip).Battle;
        var arrow = HeroManager.Instance.MyHero!.marking.safeZoneArrowMark!;
        // Started a second ago and running for nine more, so the zone is still shrinking when the
        // same message is sent again after the death.
        var shrinking = new LimitZoneChange { Radius = 20, NextRadius = 10, StartTime = In(-1), EndTime = In(9) };
        battle.Receive(shrinking);
        Seconds(0.5);
        Assert.True(arrow.Active);

        battle.Kill(1, 2);
        // Sent again after the own hero's death, because a new message is what could switch the
        // arrow on once more.
        battle.Receive(shrinking);
        Seconds(0.5);
        Assert.False(arrow.Active);
    }

    [Theory]
    [InlineData(eGameMode.Battle)]
    [InlineData(eGameMode.OpeningMission)]
    public void PitsBannersAndTutorialGatesGoByTheMode(eGameMode mode)
    {
        var yard = new ObjectYard(mode: mode);
        var isOnline = mode == eGameMode.Battle;
        // Opened in both modes on purpose: in an online battle the call must leave the gate
        // inactive.
        var gate = TutorialObstructGateMananger.Instance.OpenGate(0);

        yard.StandAt<FallArea>(0);
        // Only an online battle asks the server about the fall; the opening mission sends no
        // request.
        Assert.Equal(isOnline ? 1 : 0, yard.Battle.Take<CharacterFallQ>().Count);
        Assert.All(Find<BattleModePropEnable>().targets, banner => Assert.Equal(isOnline, banner.Active));
        Assert.Equal((!isOnline, false), (gate.Node.Active, gate.gateStay.Active));

        // Five units in front of the open gate the hero sets off its barrier, which was still down
        // while he stood elsewhere.
        yard.StandAt(gate.Node.WorldPosition + (gate.Node.Forward * 5));
        Assert.Equal(!isOnline, gate.gateStay.Active);
    }
    /// <summary>
    /// The hero starts 3 units before the pit. A leap of 3 ends in it and costs one fall, while a
    /// leap of 6 comes down 3 units beyond it and costs none, with either weapon.
    /// </summary>
    [Theory]
    [InlineData(GreatHammer, 6, 0)]
    [InlineData(EpicGreatSword, 6, 0)]
    [InlineData(EpicGreatSword, 3, 1)]
    public void ALeapGoesOverAPitUnlessItEndsThere(int weapon, float ahead, int falls)
    {
        var yard = new ObjectYard(weapon: weapon);
        yard.StandAt<FallArea>(3);
        var (me, skill) = (yard.Battle.Me, yard.Battle.Me.SpecialSkill!);
        var goal = me.Node.WorldPosition + ahead * Vector3.UnitZ;
        // The charge is set by hand to its maximum because no button is held down here.
        skill.ChargeTime = skill.MaxChargeTime;

        me.FireSpecialSkillForAI(goal.X, goal.Z, 0);
        Seconds(3);

        // The landing point is checked first, since a leap that never got over the pit would also
        // count no falls.
        Assert.Equal(goal.Z, me.Node.WorldPosition.Z, 0.1);
        Assert.Equal(falls, yard.Battle.Take<CharacterFallQ>().Count);
    }
}
