/*
 * Handles what lets heroes across the map: final stage gates, barriers that can be broken, and
 * warps. A stage gate is open exactly while inGates holds a hero for it; PassGate adds and removes
 * these entries on request, Step drops those that went stale, and both then call SwingGates to
 * bring the gates into line and announce changes. BuyPass sells the right to enter, StrikeBarrier
 * wears a barrier down, and Warp charges for a move and carries it out.
 */
using System.Numerics;
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>The ways across a map: the gates to the final stage, the gates that can be beaten down, and the warps.</summary>
sealed class Passages : Duty
{
    readonly Fixtures<MapFinalStageGateInfo> stageGates;
    readonly Fixtures<MapObstructGateInfo> barriers;
    readonly HashSet<(short Gate, Contender Hero)> inGates = [];

    public Passages(Battle battle)
        : base(battle)
    {
        stageGates = battle.Field.Lay(eDungeonComponentType.FinalStageGate, (index, _) =>
            new MapFinalStageGateInfo { Index = index });
        barriers = battle.Field.Lay(eDungeonComponentType.ObstructGate, (index, row) =>
            new MapObstructGateInfo { Index = index, State = eMapObstructGateState.Active, Life = row.Amount });

        battle.On<FinalStagePassBuyQ>(BuyPass);
        battle.On<FinalStageStateQ>(PassGate);
        battle.On<ObstructGateHitQ>(StrikeBarrier);
        battle.On<WarpMoveQ>(Warp);
    }

    public override void Step()
    {
        // Nobody reports the leaving of a hero who dies in a gate or changes its driver there.
        if (inGates.Count > 0)
            inGates.RemoveWhere(stay => stay.Hero.IsDead || !stay.Hero.IsWithin(stageGates.Find(stay.Gate)!.Place, Claims.HandReach));

        SwingGates();
    }

    void BuyPass(Seat seat, FinalStagePassBuyQ request)
    {
        var (hero, price) = (Battle.ActingHero(seat, request.DoHeroIndex), Battle.Factors.FinalStagePassCost);
        Require(!hero.HasPass, Result.AlreadyPassBuy);
        // The request names no gate, so standing at any one of them will do. Both checks come
        // before the price is taken.
        Require(stageGates.All.Any(gate => hero.IsWithin(gate.Place, Claims.HandReach)), Result.HeroDistance);

        hero.Spend(price);
        hero.HasBoughtPass = true;
        seat.Send(new FinalStagePassBuyA { DoHeroIndex = hero.Index, PassCredit = price, HeroCurrentCredit = hero.Credit });
    }

    void PassGate(Seat seat, FinalStageStateQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        if (request.Open)
        {
            // Called only for its refusal when the gate is unknown or too far away.
            stageGates.Reach(hero, request.GateIndex, Result.MapFinalStageGateInfoNull);
            Require(hero.HasPass || hero.IsBot, Result.FinalStagePassNo);
            inGates.Add((request.GateIndex, hero));
        }
        else
        {
            // Leaving needs neither pass nor nearness. The entry is the acting hero's own, so
            // others in the gate keep it open, and removing an absent entry does nothing.
            inGates.Remove((request.GateIndex, hero));
        }

        SwingGates();
    }

    void SwingGates()
    {
        foreach (var (gate, _) in stageGates.All)
        {
            var isHeld = inGates.Count > 0 && inGates.Any(stay => stay.Gate == gate.Index);
            // Only a change is announced. When two heroes use a gate, the first opens it, the
            // second changes nothing, and it shuts after both have left.
            if (gate.IsOpen == isHeld)
                continue;

            gate.IsOpen = isHeld;
            Audience.TellAll(new FinalStageStateA { GateIndex = gate.Index, Open = isHeld });
        }
    }

    void StrikeBarrier(Seat seat, ObstructGateHitQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        var gate = barriers.Reach(hero, request.ObstructGateIndex, Result.MapObstructGateInfoNull, Claims.StrikeReach).Record;
        Require(gate.State == eMapObstructGateState.Active, Result.MapObstructGateInfoNoActive);
        Battle.Hits.CheckKnock(hero, request.HitReferenceId);

        // HitGate returns the life that is left. Below 1 the barrier counts as destroyed, and the
        // state check above refuses further blows.
        gate.Life = Rules.Obstacles.HitGate(request, gate.Life);
        if (gate.Life < 1)
            gate.State = eMapObstructGateState.Destroy;
    }

    void Warp(Seat seat, WarpMoveQ request)
    {
        var hero = Battle.ActingHero(seat, request.DoHeroIndex);
        // An arrival index of 0 or more means a paid warp to a fixed zone. A negative one means a
        // free warp to the position in the request, and it must begin in the other kind of start
        // zone.
        var isPaid = request.ArriveIndex >= 0;
        var startKind = isPaid ? eDungeonComponentType.WarpStartZone : eDungeonComponentType.WarpSelectStartZone;
        var start = Battle.Field.Row(startKind, request.StartIndex).OrRefuse(Result.MapWarpStartInfoNull);
        Require(hero.IsWithin(start.Place, Claims.HandReach), Result.WarpStartDistance);
        // Checked for both kinds, though a paid warp takes its arrival from the map and ignores
        // these values.
        Require(Claims.AreSane(request.PosX, request.PosZ), Result.MapWarpArriveInfoNull);

        var arrival = isPaid
            ? Battle.Field.Row(eDungeonComponentType.WarpArriveZone, request.ArriveIndex).OrRefuse(Result.MapWarpArriveInfoNull).Place
            : new Vector2(request.PosX, request.PosZ);
        // Payment comes before the move, so a hero who is refused here stays where it was.
        hero.Spend(isPaid ? Battle.Map.WarpCreditCost : 0);
        hero.Pace.Depart();
        hero.Put(arrival, hero.Yaw, Now);

        var answer = new WarpMoveA
        {
            CharacterIndex = hero.Index,
            StartIndex = request.StartIndex,
            ArriveIndex = request.ArriveIndex,
            HeroCurrentCredit = hero.Credit,
            PosX = arrival.X,
            PosZ = arrival.Y,
        };
        Audience.Show(answer, hero);
    }
}
