using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>The doors out of a battle: a drop, giving up, and the end. The reward goes first through each.</summary>
sealed class Exits
{
    static readonly TimeSpan AwayPatience = TimeSpan.FromSeconds(60);

    readonly Battle battle;

    public Exits(Battle battle)
    {
        this.battle = battle;
        battle.On<BattleLeaveQ>((seat, _) => Leave(seat), (_, code) => new BattleLeaveA { Result = code });
        battle.On<ActionDetectedTimeOutQ>((seat, _) => Leave(seat));
    }

    public bool IsOverdue(Seat seat) => seat.State == SeatState.Away && battle.Now - seat.AwaySince >= AwayPatience;

    /// <summary>The player is waited for, and a living hero stays in play.</summary>
    public void Drop(Seat seat, ILine<Protocol> line)
    {
        if (seat.Line != line)
            return;

        (seat.Line, seat.State, seat.AwaySince) = (null, SeatState.Away, battle.Now);
        battle.Drivers.Dismiss(seat);
        if (seat.Hero is not { IsStanding: true } hero)
            return;

        hero.Halt(battle.Now);
        battle.Views.ShowAnew(hero);
    }

    /// <summary>Pays the players, and ends the battle for them after the pause.</summary>
    public void Close(IEnumerable<Seat> seats, TimeSpan pause)
    {
        var closing = seats.ToList();
        closing.ForEach(seat => seat.EndTime ??= battle.Now + pause);
        closing.ForEach(battle.Office.Settle);
        SendEndsDue();
    }

    public void Step()
    {
        foreach (var seat in battle.Seats)
        {
            if (!IsOverdue(seat))
                continue;

            if (seat.IsSettled)
                Part(seat);
            else
                Leave(seat);
        }

        SendEndsDue();
        if (!battle.IsDecided && battle.Seats.TrueForAll(seat => seat.State == SeatState.Gone))
            battle.Contest.DecideNow();
    }

    /// <summary>Frees the players of a battle that cannot go on. Nothing is booked.</summary>
    public void Abandon()
    {
        foreach (var seat in battle.Seats)
        {
            battle.Office.Release(seat);
            seat.Line?.Close();
            Part(seat);
        }
    }

    /// <summary>The servers stop in good order. That is giving up a battle for prizes, and leaves nothing of any other.</summary>
    public void CloseForGood()
    {
        foreach (var seat in battle.Seats.Where(seat => seat is { HasPaid: true, IsSettled: false, Entrant.IsForPrizes: true }))
        {
            if (battle.StartTime is null)
                battle.Start();

            Leave(seat);
        }
    }

    void Leave(Seat seat)
    {
        Require(battle.StartTime is not null, Result.BattleState);

        if (seat.Hero is { } hero)
            GiveUp(seat, hero);
        else
            battle.Office.Settle(seat);

        seat.Send(new BattleLeaveA());
        Part(seat);
        if (seat.Hero is { } leaver)
            battle.Audience.TellAll(new BattleLeave { HeroIndex = leaver.Index });
    }

    void GiveUp(Seat seat, Contender hero)
    {
        hero.HasLeft = true;
        if (!seat.IsSettled)
        {
            hero.Rank = battle.Contest.WorstOpenRank;
            seat.HasGivenUp = !hero.IsDead || battle.Contest is RoundMatch;
            battle.Deaths.Kill(hero, eHpChangeType.LeaveBattle);

            battle.Office.Settle(seat);
        }
    }

    void SendEndsDue()
    {
        foreach (var seat in battle.Seats)
        {
            // Who decides the battle by leaving it is told that he has left.
            if (seat.State == SeatState.Gone || seat.Hero is { HasLeft: true } || !(seat.EndTime <= battle.Now))
                continue;

            // A team that is out before the battle is decided is told of a winner that is nobody's.
            var winner = battle.Contest.Winner ?? 0;
            var winners = battle.Heroes.Where(hero => hero.Team == winner).Select(hero => hero.Index);
            seat.Send(seat.Hero is null
                ? new BattleEndObserver { WinTeam = winner, Units = battle.Heroes.ToDictionary(hero => hero.Index, ScoreOf) }
                : new BattleEnd { WinTeam = winner, WinHeroIndexs = [.. winners] });
            Part(seat);
        }
    }

    static BattleEndObserverUnit ScoreOf(Contender hero) => new()
    {
        HeroIndex = hero.Index,
        Team = hero.Team,
        BattleRank = (sbyte)hero.Rank,
        KillCount = (short)hero.Tally.Kills,
        SpecialSkillUsedCnt = (short)hero.Tally.SkillsUsed,
    };

    /// <summary>The client closes the connection, once it has read all.</summary>
    void Part(Seat seat)
    {
        (seat.State, seat.Line) = (SeatState.Gone, null);
        battle.Drivers.Dismiss(seat);
    }
}
