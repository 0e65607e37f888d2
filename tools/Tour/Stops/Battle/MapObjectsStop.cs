/*
 * Takes one hero round a yard of map objects and shoots each before and after its state changes.
 * Visit owns the yard and the local Shoot, and passes both to helpers that handle pickups, supply,
 * gates, and warps with summons in turn. States are mostly changed by delivering the messages a
 * server would send, with times counted from the present. The helpers share one running battle, so
 * credit, positions and used-up objects carry over from one to the next.
 */
using Brimzel.Map;
using Tolvan;
using TolvanBattle;
using static Staging.ObjectYard;

namespace Tour;

/// <summary>Every map object in each of its states.</summary>
sealed class MapObjectsStop : Stop
{
    /// <summary>A drone that tells when things are ready again.</summary>
    const int Timekeeper = 103;

    public override void Visit(Stage stage)
    {
        var yard = new ObjectYard(credit: 50, drone: Timekeeper);
        // The default wait holds only for direct calls. Passed on as an Action, it is lost, so the
        // helpers name their seconds each time.
        void Shoot(string view, double after = 0.6)
        {
            stage.Play(after);
            stage.Shoot(view);
        }

        // The jar has to stand here before the pickups are used, because they end with hero 3
        // taking it.
        yard.LeaveJar(new GoodsInfo { Type = eGoodsType.Orb, Id = 1 });
        Shoot("ready", 4);
        UsePickups(yard, Shoot);
        HoldSupply(yard, Shoot);
        PassGates(yard, Shoot);
        WarpAndSummon(yard, Shoot);

        yard.StandAt(new Vector3(3, 0, -1.5f));
        // Shrinking runs from second 3 to second 7. The first view falls at second 2, one before
        // it begins, and the next at second 5, halfway through.
        var zone = new LimitZoneChange { Radius = 9, NextCenterX = 1, NextRadius = 3, AlarmStartCount = 2 };
        (zone.StartTime, zone.EndTime) = (In(3), In(7));
        yard.Battle.Receive(zone);
        Shoot("safe-zone-warns", 2);
        Shoot("safe-zone-shrinks", 3);
    }

    static void UsePickups(ObjectYard yard, Action<string, double> shoot)
    {
        var battle = yard.Battle;
        yard.StandAt<Relic>();
        shoot("relic", 1);
        battle.Receive(new RelicGetA { HeroIndex = 1, RelicInfoIndex = 1, Lv = 3, ActiveTime = In(65), OrbIndexs = [1, 3, 5] });
        // Hero 2 takes these three, so they change state without the player having to stand at
        // them.
        battle.Receive(new BreakableObjectTakeA { HeroIndex = 2, BreakableObjectIndex = 1 });
        battle.Receive(new OrbDeviceTakeA { HeroIndex = 2, OrbDeviceInfo = new() { Index = 1, Id = 8, ActiveTime = In(25) } });
        battle.Receive(new CreditDeviceTakeA { HeroIndex = 2, CreditDeviceInfo = new() { Index = 1, Lv = 2, ActiveTime = In(40) } });
        shoot("taken", 0.6);

        yard.StandAt<CreditShop>(2);
        Find<Chest>().Open();
        battle.Receive(new CreditDrop
        {
            DropHeroIndex = 1,
            DropCreditInfos = [.. new[] { 10, 40, 90 }.Select((credit, i) => Pile(10 + i, credit, i - 3))],
        });
        shoot("open", 1.5);
        yard.StepAway();
        battle.Receive(new JarOfSoulsGetA { DoHeroIndex = 3, DeadHeroIndex = 2 });
        shoot("recharging", 1);
    }

    static MapServerCreditInfo Pile(int index, int credit, float x) =>
        new() { Index = (short)index, Credit = credit, PosX = x, PosZ = 1.5f, ExpireTime = In(60) };

    static void HoldSupply(ObjectYard yard, Action<string, double> shoot)
    {
        yard.Battle.Receive(new SupplyAlarm { SupplyActiveTime = In(30) });
        yard.StandAt<Supply>(1.6f);
        shoot("supply-closed", 1);
        // The supply must become active before anyone can start taking it: closed, held and taken
        // are three messages in that order.
        yard.Battle.Receive(new SupplyActive { SupplyIndexs = [1], SupplyExpireTime = In(45) });
        yard.StandAt<Supply>(1.6f);
        yard.Battle.Receive(new SupplyStartGetA { SupplyIndex = 1 });
        shoot("supply-held", 2);
        yard.Battle.Receive(new SupplyGet { HeroIndex = 1, SupplyIndex = 1, OrbIndexs = [1, 5] });
        shoot("supply-taken", 0.5);
    }

    static void WarpAndSummon(ObjectYard yard, Action<string, double> shoot)
    {
        var battle = yard.Battle;
        // Leaves the player exactly one credit short, which gives the refused state. The arrival
        // afterwards is delivered as a message and does not depend on his credit.
        GameSceneManager.Instance.SetCredit(WarpCost - 1);
        yard.StandAt<WarpStartZone>(0.5f);
        shoot("warp-too-dear", 1);
        battle.Receive(new WarpMoveA { CharacterIndex = 1, StartIndex = 1, ArriveIndex = 3, PosX = -9 });
        shoot("warp-arrival", 0.2);

        var place = Find<SummonAreaTrigger>().Node.WorldPosition;
        // Waits 3.5 units to the side of the trigger, so the area is shown asleep until the
        // message wakes it.
        yard.StandAt(place - (Vector3.UnitX * 3.5f));
        shoot("summons-asleep", 2);
        var monster = new MonsterInfo { Index = 1002, Id = 3, SyncInfo = new() { PosX = place.X - 1, PosZ = place.Z, HitPoint = 1 } };
        battle.Receive(new SummonAreaA { SummonAreaIndex = 1, MonsterInfos = [monster] });
        shoot("summons-woken", 0.5);
    }

    static void PassGates(ObjectYard yard, Action<string, double> shoot)
    {
        var battle = yard.Battle;
        yard.StandAt<ObstructGate>(1.5f);
        shoot("portcullis-lowered", 1);

        // The first hit leaves the gate Active with some life; the second reports it as destroyed.
        var dented = new MapObstructGateInfo { Index = 1, State = eMapObstructGateState.Active, Life = 200 };
        battle.Receive(new ObstructGateHitA { ObstructGateInfo = dented });
        shoot("portcullis-hit", 1);
        battle.Receive(new ObstructGateHitA { ObstructGateInfo = new() { Index = 1, State = eMapObstructGateState.Destroy } });
        shoot("portcullis-broken", 0.6);

        // The gate is approached without a pass first, to show the refusal; the purchase and the
        // opening are separate messages.
        yard.StandAt<FinalStageGate>(1.8f);
        shoot("final-gate-refused", 1);
        battle.Receive(new FinalStagePassBuyA { DoHeroIndex = 1 });
        battle.Receive(new FinalStageStateA { GateIndex = 1, Open = true });
        shoot("final-gate-open", 0.8);
    }
}
