/*
 * Checks the things on a map that a hero breaks, collects or captures: urns, devices, dropped
 * credits, relics, supplies, jars and chests. Most tests follow one path: the hero is put at an
 * object, the client sends a request, the test answers as the server, and the object changes. Take
 * also removes what it returns, so a later call counts only requests sent since. In the modes with
 * a local server no answers are handed in, and the outcome is read from the hero or the object.
 */
using Brimzel.Map;
using Tolvan;
using TolvanBattle;
using static Staging.ObjectYard;

namespace Client.Tests;

public sealed class MapObjectTests : GameTest
{
    static GameSceneManager Scene => GameSceneManager.Instance;

    [Fact]
    public void AnUrnBreaksOnceAtTheBlowAndFadesOnlyWhenTheServerAgrees()
    {
        var yard = new ObjectYard();
        var urn = yard.StandAt<BreakObject>(1);
        Assert.Equal(eMapObjAreaState.BreakableObject, Scene.MapObjAreaState);

        Strike(yard, () => urn.IsBroken);
        Seconds(3);
        // Three more seconds pass after the break so that a repeated request would show up. The
        // broken urn stays in the scene until the answer comes.
        Assert.Single(yard.Battle.Take<BreakableObjectTakeQ>());
        Assert.True(urn.Node.Active);

        yard.Battle.Receive(new BreakableObjectTakeA { HeroIndex = 1, BreakableObjectIndex = 1, AddCredit = 15 });
        Seconds(1.3);
        // The answer pays out the credit, fades the urn and ends its area, although the hero has
        // not moved.
        Assert.Equal((false, 15, eMapObjAreaState.None), (urn.Node.Active, Scene.Credit, Scene.MapObjAreaState));
    }

    [Fact]
    public void DevicesAskOnceForEachChargeAndARefusalRestoresThem()
    {
        var yard = new ObjectYard();
        var font = yard.StandAt<OrbDevice>();
        Seconds(0.5);
        Assert.Single(yard.Battle.Take<OrbDeviceTakeQ>());

        // The refusal carries an ActiveTime of now, so the device counts as charged again. The
        // hero still stands on it, and that must bring exactly one new request.
        var unchanged = new MapOrbDeviceInfo { Index = 1, Id = 7, ActiveTime = In(0) };
        yard.Battle.Receive(new OrbDeviceTakeA { OrbDeviceTakeResult = (Result)1, OrbDeviceInfo = unchanged });
        Seconds(0.5);
        Assert.Single(yard.Battle.Take<OrbDeviceTakeQ>());

        // The result is left at its default here, which means granted: the device gets its next
        // orb and is empty for 3 seconds.
        yard.Battle.Receive(new OrbDeviceTakeA { HeroIndex = 1, OrbDeviceInfo = new() { Index = 1, Id = 8, ActiveTime = In(3) } });
        Seconds(2.5);
        // At 2.5 of the 3 seconds the new orb's id is already known, but it cannot be taken.
        Assert.Equal((false, false, 8), (font.IsCanTake, font.remainTimer.Node.Active, font.CurrentOrbId));
        Assert.Empty(yard.Battle.Take<OrbDeviceTakeQ>());
        Seconds(1);
        // A second later, at 3.5, the charge is back, and the hero standing there asks again
        // without stepping off.
        Assert.Single(yard.Battle.Take<OrbDeviceTakeQ>());

        yard.StandAt<CreditDevice>();
        Assert.Single(yard.Battle.Take<CreditDeviceTakeQ>());
    }

    [Fact]
    public void AFontKeepsItsOrbWhileTheOwnHeroOnItBleeds()
    {
        var yard = new ObjectYard();
        var me = yard.Battle.Me;
        me.BuffMgr.AddBuff(GameConstants.BleedingConditionID);
        yard.StandAt<OrbDevice>();
        Seconds(1);
        // Bleeding holds back the request itself, so the device keeps its orb instead of the
        // server having to refuse.
        Assert.Empty(yard.Battle.Take<OrbDeviceTakeQ>());

        // The hero stays where he is, so the end of the bleeding alone has to set off the request.
        Until(() => !me.Has(eAbnormal.Bleed), 5);
        Seconds(0.5);
        Assert.Single(yard.Battle.Take<OrbDeviceTakeQ>());
    }

    [Fact]
    public void DroppedCreditsCannotBeCaughtInFlightAndExpire()
    {
        var yard = new ObjectYard();
        // Both piles expire after 3 seconds; only the distance differs, with 0.3 within the hero's
        // reach and 2 outside it.
        MapServerCreditInfo Pile(short index, float z) => new() { Index = index, Credit = 10, PosZ = z, ExpireTime = In(3) };
        yard.Battle.Receive(new CreditDrop { DropHeroIndex = 1, DropCreditInfos = [Pile(10, 0.3f), Pile(11, 2)] });
        Seconds(0.3);
        // The near pile is already at his feet, but still in flight after 0.3 seconds, so it must
        // not be asked for.
        Assert.Empty(yard.Battle.Take<CreditGetQ>());

        Seconds(1.5);
        Assert.Equal(10, Assert.Single(yard.Battle.Take<CreditGetQ>()).CreditIndex);
        // Pile 10 goes as soon as it is asked for, with no answer from the server. Index 1 is
        // there without any drop and does not expire, so it remains to the end.
        Assert.Equal([1, 11], Piles());
        Seconds(2);
        Assert.Equal([1], Piles());

        static int[] Piles() => [.. Objects.GetZoneObjects(DungeonComponentBase.eType.FieldCredit).Select(pile => (int)pile.Index)];
    }

    [Fact]
    public void ADownedHeroTakesNeitherCreditsNorAMintUntilHeIsUpAgain()
    {
        var yard = new ObjectYard(match: eBattleMatchType.TeamBattleRoyal);
        var me = yard.Battle.Me;
        yard.StandAt<CreditDevice>();
        // Throws away the request made while the hero was still up, so that it is not counted
        // below.
        yard.Battle.Take<CreditDeviceTakeQ>();
        me.SetBehaviourState(eBehaviourState.Groggy, isClient: true);

        var here = me.Node.WorldPosition;
        MapServerCreditInfo pile = new() { Index = 10, Credit = 10, PosX = here.X, PosZ = here.Z, ExpireTime = In(9) };
        yard.Battle.Receive(new CreditDrop { DropHeroIndex = 2, DropCreditInfos = [pile] });
        // The device is charged again after 1 second and the pile lies where the hero does, so
        // both are ready long before the check at 2 seconds. Only his being down can hold the
        // requests back.
        yard.Battle.Receive(new CreditDeviceTakeA { HeroIndex = 1, CreditDeviceInfo = new() { Index = 1, Lv = 1, ActiveTime = In(1) } });
        Seconds(2);
        Assert.Equal((0, 0), Asked());

        me.GroggyAwake();
        Seconds(0.1);
        // Getting up is enough: both requests go out without a step being made.
        Assert.Equal((1, 1), Asked());

        (int, int) Asked()
        {
            // Fetches everything sent in a single call and then sorts out the two kinds, so both
            // counts cover the same stretch of time.
            var sent = yard.Battle.Take<Protocol>();
            return (sent.OfType<CreditGetQ>().Count(), sent.OfType<CreditDeviceTakeQ>().Count());
        }
    }

    [Fact]
    public void ARelicWantsUnbrokenStandingAndItsOrbsAreTakenWhenTheyArrive()
    {
        var yard = new ObjectYard(drone: 103);
        // Just short of the time needed. Were that 3 seconds, two stays of 2.7 would add up to
        // 5.4, so a relic that summed up its visits would ask after the second one.
        var almost = FactorREFData.Instance.data.RelicOpenTime - 0.3;
        var relic = yard.StandAt<Relic>();
        Seconds(almost);
        yard.StepAway();
        yard.StandAt<Relic>();
        Seconds(almost);
        Assert.Empty(yard.Battle.Take<RelicGetQ>());
        // Now the hero stays on without a break, and the request must come once and not be
        // repeated.
        Seconds(4);
        Assert.Single(yard.Battle.Take<RelicGetQ>());

        yard.Battle.Receive(
            new RelicGetA { HeroIndex = 1, RelicInfoIndex = 1, Lv = 2, ActiveTime = In(65.5), OrbIndexs = [1, 3, 5] });
        Frames();
        // 65.5 seconds show as 01:05, with the fraction dropped.
        Assert.Equal("Lv. 2 01:05", relic.remainTimer.Node.Get<Label>()!.Text);
        Assert.Empty(yard.Battle.Take<OrbTakeQ>());
        Seconds(2);
        // The orbs first have to reach the hero, so nothing is asked in the first frames. They are
        // sorted because the order in which they arrive is not fixed.
        Assert.Equal([1, 3, 5], yard.Battle.Take<OrbTakeQ>().Select(take => take.OrbId).Order());
    }

    [Fact]
    public void ASupplyIsCapturedOnlyWhileOpenAndOnceTheServerHasAgreed()
    {
        var yard = new ObjectYard();
        var supply = yard.StandAt<Supply>(1.6f);
        // Read from the renderer's shader property, so the test sees the gauge as it is drawn.
        float Gage() => supply.supplyRenderer.GetFloat(ShaderPropertyToID.Instance.RadialGage);
        Assert.Empty(yard.Battle.Take<SupplyStartGetQ>());

        yard.Battle.Receive(new SupplyActive { SupplyIndexs = [1], SupplyExpireTime = In(6) });
        Seconds(1);
        Assert.Single(yard.Battle.Take<SupplyStartGetQ>());
        // The request is out, but the gauge may not start before the server agrees; otherwise a
        // refused capture would show progress.
        Assert.Equal(0, Gage());

        yard.Battle.Receive(new SupplyStartGetA { SupplyIndex = 1 });
        Seconds(FactorREFData.Instance.data.SupplyOpenTime / 2);
        // Half the opening time after the agreement the ring is half full, counted from the answer
        // and not from the hero's arrival.
        Assert.Equal(0.5, Gage(), 0.02);

        yard.StepAway();
        Assert.Single(yard.Battle.Take<SupplyCancelGetQ>());
        Assert.Equal(0, Gage());
        // Lets the supply's expire time pass; it closes by its own clock, with no message.
        Seconds(4);
        Assert.Equal(Supply.eSupplyState.Close, supply.State);
    }

    [Fact]
    public void BlowsBreakAnObstructGate()
    {
        var yard = new ObjectYard(mode: eGameMode.Practice);
        var gate = yard.StandAt<ObstructGate>(1);
        // No message is handed in: in this mode the blows themselves bring the gate's health down
        // to 0.
        Strike(yard, () => gate.State == eMapObstructGateState.Destroy);
        Assert.Equal((0, false), (gate.HP, gate.gateStay.Active));
    }

    [Fact]
    public void TheLocalServerAnswersAnOrbDeviceAndARelic()
    {
        var yard = new ObjectYard(mode: eGameMode.OpeningMission);
        var me = yard.Battle.Me;
        // Nearly dead, so that the healing of the orb can be seen as any rise above 1.
        me.HitPoint = 1;
        var font = yard.StandAt<OrbDevice>();
        Seconds(3);
        Assert.False(font.IsCanTake);
        Assert.True(me.HitPoint > 1);

        yard.StandAt<Relic>();
        Assert.Empty(me.BuffMgr.Book.RelicBuffs);
        // One second more than the relic needs, and the buff is there once, given by the local
        // server alone.
        Seconds(FactorREFData.Instance.data.RelicOpenTime + 1);
        Assert.Single(me.BuffMgr.Book.RelicBuffs);
    }

    [Fact]
    public void AnOfferEndsWhenItsObjectIsEmptiedOrGoesOutOfView()
    {
        var yard = new ObjectYard();
        yard.LeaveJar(new GoodsInfo { Type = eGoodsType.Orb, Id = 1 });
        yard.StandAt<JarOfSouls>();
        Assert.Equal(eFunctionState.JarOfSouls, Scene.FunctionState);
        // Another hero empties the jar while the own hero stands at it. The offer has to end with
        // the message itself, as no frame passes before the check.
        yard.Battle.Receive(new JarOfSoulsGetA { DoHeroIndex = 3, DeadHeroIndex = 2 });
        Assert.Equal(eFunctionState.None, Scene.FunctionState);

        yard.StandAt<Chest>();
        Assert.Equal(eFunctionState.Chest, Scene.FunctionState);
        // Takes the chest's zone out of the battle without moving the hero, so the offer must end
        // though he is still within reach.
        yard.Battle.Receive(new ZoneChange { OutBattleZoneIndexs = [0] });
        Assert.Equal(eFunctionState.None, Scene.FunctionState);
    }

    /// <summary>
    /// Strikes at each poll until the condition holds. It is read before the blow, so that nothing
    /// is struck once the work is done, and again afterwards, so that a blow with an instant effect
    /// ends the wait at once.
    /// </summary>
    static void Strike(ObjectYard yard, Func<bool> untilDone) => Until(() =>
    {
        if (!untilDone())
            yard.Battle.Me.FireAttack();

        return untilDone();
    });
}
