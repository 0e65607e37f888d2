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
        Assert.Single(yard.Battle.Take<BreakableObjectTakeQ>());
        Assert.True(urn.Node.Active);

        yard.Battle.Receive(new BreakableObjectTakeA { HeroIndex = 1, BreakableObjectIndex = 1, AddCredit = 15 });
        Seconds(1.3);
        Assert.Equal((false, 15, eMapObjAreaState.None), (urn.Node.Active, Scene.Credit, Scene.MapObjAreaState));
    }

    [Fact]
    public void DevicesAskOnceForEachChargeAndARefusalRestoresThem()
    {
        var yard = new ObjectYard();
        var font = yard.StandAt<OrbDevice>();
        Seconds(0.5);
        Assert.Single(yard.Battle.Take<OrbDeviceTakeQ>());

        var unchanged = new MapOrbDeviceInfo { Index = 1, Id = 7, ActiveTime = In(0) };
        yard.Battle.Receive(new OrbDeviceTakeA { OrbDeviceTakeResult = (Result)1, OrbDeviceInfo = unchanged });
        Seconds(0.5);
        Assert.Single(yard.Battle.Take<OrbDeviceTakeQ>());

        yard.Battle.Receive(new OrbDeviceTakeA { HeroIndex = 1, OrbDeviceInfo = new() { Index = 1, Id = 8, ActiveTime = In(3) } });
        Seconds(2.5);
        Assert.Equal((false, false, 8), (font.IsCanTake, font.remainTimer.Node.Active, font.CurrentOrbId));
        Assert.Empty(yard.Battle.Take<OrbDeviceTakeQ>());
        Seconds(1);
        Assert.Single(yard.Battle.Take<OrbDeviceTakeQ>());

        yard.StandAt<CreditDevice>();
        Assert.Single(yard.Battle.Take<CreditDeviceTakeQ>());
    }

    [Fact]
    public void DroppedCreditsCannotBeCaughtInFlightAndExpire()
    {
        var yard = new ObjectYard();
        MapServerCreditInfo Pile(short index, float z) => new() { Index = index, Credit = 10, PosZ = z, ExpireTime = In(3) };
        yard.Battle.Receive(new CreditDrop { DropHeroIndex = 1, DropCreditInfos = [Pile(10, 0.3f), Pile(11, 2)] });
        Seconds(0.3);
        Assert.Empty(yard.Battle.Take<CreditGetQ>());

        Seconds(1.5);
        Assert.Equal(10, Assert.Single(yard.Battle.Take<CreditGetQ>()).CreditIndex);
        Assert.Equal([1, 11], Piles());
        Seconds(2);
        Assert.Equal([1], Piles());

        static int[] Piles() => [.. Objects.GetZoneObjects(DungeonComponentBase.eType.FieldCredit).Select(pile => (int)pile.Index)];
    }

    [Fact]
    public void ARelicWantsUnbrokenStandingAndItsOrbsAreTakenWhenTheyArrive()
    {
        var yard = new ObjectYard(drone: 103);
        var almost = FactorREFData.Instance.data.RelicOpenTime - 0.3;
        var relic = yard.StandAt<Relic>();
        Seconds(almost);
        yard.StepAway();
        yard.StandAt<Relic>();
        Seconds(almost);
        Assert.Empty(yard.Battle.Take<RelicGetQ>());
        Seconds(4);
        Assert.Single(yard.Battle.Take<RelicGetQ>());

        yard.Battle.Receive(
            new RelicGetA { HeroIndex = 1, RelicInfoIndex = 1, Lv = 2, ActiveTime = In(65.5), OrbIndexs = [1, 3, 5] });
        Frames();
        Assert.Equal("Lv.2 01:05", relic.remainTimer.Node.Get<Label>()!.Text);
        Assert.Empty(yard.Battle.Take<OrbTakeQ>());
        Seconds(2);
        Assert.Equal([1, 3, 5], yard.Battle.Take<OrbTakeQ>().Select(take => take.OrbId).Order());
    }

    [Fact]
    public void ASupplyIsCapturedOnlyWhileOpenAndOnceTheServerHasAgreed()
    {
        var yard = new ObjectYard();
        var supply = yard.StandAt<Supply>(1.6f);
        float Gage() => supply.supplyRenderer.GetFloat(ShaderPropertyToID.Instance.RadialGage);
        Assert.Empty(yard.Battle.Take<SupplyStartGetQ>());

        yard.Battle.Receive(new SupplyActive { SupplyIndexs = [1], SupplyExpireTime = In(6) });
        Seconds(1);
        Assert.Single(yard.Battle.Take<SupplyStartGetQ>());
        Assert.Equal(0, Gage());

        yard.Battle.Receive(new SupplyStartGetA { SupplyIndex = 1 });
        Seconds(FactorREFData.Instance.data.SupplyOpenTime / 2);
        Assert.Equal(0.5, Gage(), 0.02);

        yard.StepAway();
        Assert.Single(yard.Battle.Take<SupplyCancelGetQ>());
        Assert.Equal(0, Gage());
        Seconds(4);
        Assert.Equal(Supply.eSupplyState.Close, supply.State);
    }

    [Fact]
    public void TheFinalGateSellsItsPassForTheExactPriceAndThenOpens()
    {
        var yard = new ObjectYard(mode: eGameMode.Practice);
        var price = FactorREFData.Instance.data.FinalStagePassCost;
        Scene.SetCredit(price - 1);
        var gate = yard.StandAt<FinalStageGate>(1.5f);
        Assert.Equal(eFunctionState.None, Scene.FunctionState);

        Scene.SetCredit(price);
        Seconds(0.1);
        Scene.FireFunctionButton();
        Seconds(0.1);
        Assert.Equal((true, 0, eFunctionState.None), (gate.IsOpen, Scene.Credit, Scene.FunctionState));

        yard.StepAway();
        Assert.False(gate.IsOpen);
    }

    [Fact]
    public void BlowsBreakAnObstructGate()
    {
        var yard = new ObjectYard(mode: eGameMode.Practice);
        var gate = yard.StandAt<ObstructGate>(1);
        Strike(yard, () => gate.State == eMapObstructGateState.Destroy);
        Assert.Equal((0, false), (gate.HP, gate.gateStay.Active));
    }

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

        if (expected == eMapObstructGateState.Destroy)
            yard.Battle.Receive(new ObstructGateHitA { ObstructGateInfo = new() { Index = 1, State = expected } });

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
        var before = HeroManager.Instance.Monsters.Values.ToList();
        var area = yard.StandAt<SummonArea>();
        var summoned = HeroManager.Instance.Monsters.Values.Except(before).ToList();
        Assert.InRange(summoned.Count, 1, 2);
        Assert.All(summoned, monster => Assert.InRange(Vector3.Distance(monster.Node.WorldPosition, area.Node.WorldPosition), 0, 4));

        yard.StepAway();
        yard.StandAt<SummonArea>();
        Assert.Equal(before.Count + summoned.Count, HeroManager.Instance.Monsters.Count);
    }

    [Fact]
    public void TheLocalServerSummonsInTheAskedAreaAndUnderFreeIndexes()
    {
        var yard = new ObjectYard(mode: eGameMode.OpeningMission);
        var area = Scenes.FindAll<SummonArea>().Single(area => area.Index == 2);
        var answers = 0;
        area.OnChangedState.Add(() => answers++);

        for (var i = 0; i < 2; i++)
            BattleNetManager.Instance.SendSummonAreaQ(yard.Battle.Me.Index, area.Index, [new InfoPos { PosX = -7, PosZ = 8 }]);

        Assert.Equal(2, answers);
        Assert.Equal([1002, 1003], HeroManager.Instance.Monsters.Keys.Select(index => (int)index).Order());
    }

    [Fact]
    public void TheLocalServerAnswersAnOrbDeviceAndARelic()
    {
        var yard = new ObjectYard(mode: eGameMode.OpeningMission);
        var me = yard.Battle.Me;
        me.HitPoint = 1;
        var font = yard.StandAt<OrbDevice>();
        Seconds(3);
        Assert.False(font.IsCanTake);
        Assert.True(me.HitPoint > 1);

        yard.StandAt<Relic>();
        Assert.Empty(me.BuffMgr.Book.RelicBuffs);
        Seconds(FactorREFData.Instance.data.RelicOpenTime + 1);
        Assert.Single(me.BuffMgr.Book.RelicBuffs);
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
        Assert.Equal((LimitZone.eLimitZoneState.Counting, true, 20), (zone.State, zone.safeZone.Active, zone.CurrentRadius));
        Seconds(3);
        Assert.Equal(15, zone.CurrentRadius, 0.1);
        Assert.Equal(2, zone.CurrentCenter.X, 0.1);

        battle.Receive(new LimitZoneChange
        {
            Radius = 10,
            NextRadius = 5,
            AlarmStartCount = 2,
            StartTime = In(-9),
            EndTime = In(-1),
        });
        Frames(2);
        Assert.True(zone.IsInLimitZone(new Vector3(5, 0, 0)));
        Assert.False(zone.IsInLimitZone(new Vector3(5.01f, 0, 0)));
    }

    [Fact]
    public void AnOfferEndsWhenItsObjectIsEmptiedOrGoesOutOfView()
    {
        var yard = new ObjectYard();
        yard.LeaveJar(new GoodsInfo { Type = eGoodsType.Orb, Id = 1 });
        yard.StandAt<JarOfSouls>();
        Assert.Equal(eFunctionState.JarOfSouls, Scene.FunctionState);
        yard.Battle.Receive(new JarOfSoulsGetA { DoHeroIndex = 3, DeadHeroIndex = 2 });
        Assert.Equal(eFunctionState.None, Scene.FunctionState);

        yard.StandAt<Chest>();
        Assert.Equal(eFunctionState.Chest, Scene.FunctionState);
        yard.Battle.Receive(new ZoneChange { OutBattleZoneIndexs = [0] });
        Assert.Equal(eFunctionState.None, Scene.FunctionState);
    }

    [Fact]
    public void AHeroHidesInABushOfARealMapUntilHeLeavesIt()
    {
        var battle = new StagedBattle { Map = 1 }.Start(StagedBattle.Fighter(1));
        var bush = Find<Bush>();
        battle.Me.MoveController.SetForcePosition(bush.Node.WorldPosition.X, bush.Node.WorldPosition.Z, 0);
        Seconds(0.2);
        Assert.Equal((true, bush.bushId), (battle.Me.IsInBush, battle.Me.InBushID));

        battle.Me.MoveController.SetForcePosition(0, 0, 0);
        Seconds(0.2);
        Assert.False(battle.Me.IsInBush);
    }

    [Theory]
    [InlineData(eGameMode.Battle)]
    [InlineData(eGameMode.OpeningMission)]
    public void PitsBannersAndTutorialGatesGoByTheMode(eGameMode mode)
    {
        var yard = new ObjectYard(mode: mode);
        var isOnline = mode == eGameMode.Battle;
        var gate = TutorialObstructGateMananger.Instance.OpenGate(0);

        yard.StandAt<FallArea>(0);
        Assert.Equal(isOnline ? 1 : 0, yard.Battle.Take<CharacterFallQ>().Count);
        Assert.All(Find<BattleModePropEnable>().targets, banner => Assert.Equal(isOnline, banner.Active));
        Assert.Equal((!isOnline, false), (gate.Node.Active, gate.gateStay.Active));

        yard.StandAt(gate.Node.WorldPosition + (gate.Node.Forward * 2));
        Assert.Equal(!isOnline, gate.gateStay.Active);
    }

    [Fact]
    public void TheMapsFogSwitchesTheShadeOutsideTheHerosSight()
    {
        var shade = new ObjectYard().Battle.Me.fovMesh.Node.Get<Renderer>()!;
        foreach (var isFoggy in (bool[])[false, true])
        {
            GameSceneManager.Instance.SetActiveFogVision(isFoggy);
            Frames();
            Assert.Equal(isFoggy, shade.Enabled);
        }
    }

    [Fact]
    public void AWatcherFollowsTheFirstComerAloneAndKeepsItsLastLook()
    {
        var yard = new ObjectYard();
        var eye = Find<CCTV>();
        float LookYaw() => Maths.YawOf(-eye.cameraBone.Forward);

        yard.StandAt(new Vector3(8, 0, 0));
        yard.StandAt(eye.Node.WorldPosition.Flat() + new Vector3(3, 0, 0));
        yard.AddBot(eye.Node.WorldPosition.X - 2, eye.Node.WorldPosition.Z);
        Seconds(0.5);
        Assert.Equal(90, LookYaw(), 1f);

        yard.StandAt(new Vector3(8, 0, 0));
        Seconds(0.5);
        Assert.Equal(90, LookYaw(), 1f);
    }

    [Fact]
    public void AChestInAHallIsSeenOnlyFromWithinWhereTheRoofIsGone()
    {
        var hall = new RoofedHall();

        hall.StandAt(RoofedHall.BehindItsWall);
        Assert.Equal((int)eLayer.HiddenObject, hall.Chest.mainMaterialConvert.Node.Layer);

        hall.StandAt(RoofedHall.Inside);
        Assert.NotEqual((int)eLayer.HiddenObject, hall.Chest.mainMaterialConvert.Node.Layer);
        Assert.False(hall.Roof.Active);

        hall.StandAt(RoofedHall.Beside);
        Assert.True(hall.Roof.Active);
    }

    [Theory]
    [InlineData(700, 3)]
    [InlineData(699, 5)]
    [InlineData(1, 8)]
    public void FootprintsLastLongerTheWorseAHeroIsHurt(float hitPoints, float seconds)
    {
        var hero = new ObjectYard().Battle.Me;
        hero.SyncInfo.HitPoint = hitPoints;
        GameResourcePool.Instance.PrintFootMark(hero);
        var print = Find<FootMark>();
        Seconds(seconds - 0.1);
        Assert.True(print.Node.Active);
        Seconds(0.2);
        Assert.False(print.Node.Active);
    }

    static void Strike(ObjectYard yard, Func<bool> untilDone) => Until(() =>
    {
        if (!untilDone())
            yard.Battle.Me.FireAttack();

        return untilDone();
    });
}
