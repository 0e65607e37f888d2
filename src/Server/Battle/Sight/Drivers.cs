using System.Numerics;
using TolvanBattle;

namespace Server;

/// <summary>Hands bots and monsters to the clients that run their minds, each after the zones that it needs for that.</summary>
sealed class Drivers(Battle battle) : Duty(battle)
{
    /// <summary>
    /// A client counts as silent when another has been heard so much later. While nobody is heard, it is the server that has stood
    /// still, or there is nobody who could take over.
    /// </summary>
    static readonly TimeSpan SilencePatience = TimeSpan.FromSeconds(2);

    /// <summary>A game that runs has connected anew by then.</summary>
    static readonly TimeSpan ReturnPatience = TimeSpan.FromSeconds(10);

    readonly List<Seat> able = [];

    public override bool OutlastsDecision => true;

    IEnumerable<Contender> Bots => Battle.Heroes.Where(hero => hero.IsBot);

    public override void Step()
    {
        var lastHeard = Battle.Seats.Max(seat => seat.LastSync);
        foreach (var seat in Battle.Seats)
        {
            var silence = lastHeard - seat.LastSync;
            var isAble = seat.State == SeatState.Playing && silence < SilencePatience;
            if (isAble && !able.Contains(seat))
                able.Add(seat);
            else if (!isAble && able.Contains(seat))
                Dismiss(seat);

            // It would run on the spot, or guard, until the connection is given up.
            if (seat is { State: SeatState.Playing, Hero: { IsStanding: true, State: not eBehaviourState.Idle } hero }
                && silence >= ReturnPatience)
            {
                hero.Halt(Now);
                Battle.Views.ShowAnew(hero);
            }
        }

        ShareBots();
        foreach (var seat in Battle.Seats)
        {
            if (seat.State == SeatState.Playing)
                Battle.Views.Refresh(seat);
        }

        AssignMonsters();
        able.ForEach(Capture);
    }

    /// <summary>Whether its client can be counted on to report what becomes of those whom it drives.</summary>
    public bool IsAble(Seat? seat) => seat is not null && able.Contains(seat);

    public void Dismiss(Seat seat)
    {
        able.Remove(seat);

        // It may have been silent already when these fell.
        foreach (var hero in Battle.Heroes.Where(hero => hero.Driver == seat && hero.DownedUntil is not null))
            Battle.Views.ShowAnew(hero);

        foreach (var actor in Battle.Actors.Where(actor => actor.Driver == seat && actor != seat.Hero))
            Hand(actor, to: null);

        seat.VisibleEnemies = [];
    }

    /// <summary>Their minds stop, and each stays with its driver.</summary>
    public void ReleaseBots()
    {
        foreach (var bot in Bots)
        {
            if (bot.Driver?.Captured.Remove(bot) != true)
                continue;

            Audience.Tell(bot.Driver, new AiControlCapture { ReleaseCharacterIndexs = [bot.Index] });
            bot.Halt(Now);
        }
    }

    /// <summary>The dead count too: a bot's death must not set off a change of drivers in the middle of a fight.</summary>
    void ShareBots()
    {
        if (able.Count == 0)
            return;

        foreach (var bot in Battle.Heroes)
        {
            if (bot.Driver is null)
                Hand(bot, able.MinBy(LoadOf));
        }

        while (able.Count > 1 && (able.MaxBy(LoadOf)!, able.MinBy(LoadOf)!) is var (most, least) && LoadOf(most) - LoadOf(least) > 1)
            Hand(Bots.First(bot => bot.Driver == most), least);
    }

    int LoadOf(Seat seat)
    {
        var load = 0;
        foreach (var hero in Battle.Heroes)
            load += hero.IsBot && hero.Driver == seat ? 1 : 0;

        return load;
    }

    void AssignMonsters()
    {
        foreach (var monster in Battle.Monsters.Living)
        {
            if (monster.Driver?.Sees(monster) != true)
                Hand(monster, NearestViewerOf(monster));
        }
    }

    Seat? NearestViewerOf(Creature monster) =>
        able.Where(seat => seat.Sees(monster)).MinBy(seat => Vector2.DistanceSquared(seat.Followed.Place, monster.Place));

    void Hand(Actor actor, Seat? to)
    {
        if (actor.Driver is { } former)
        {
            former.Captured.Remove(actor);
            Audience.Tell(former, new AiControlCapture { ReleaseCharacterIndexs = [actor.Index] });
            actor.Halt(Now);
        }

        actor.Driver = to;
    }

    void Capture(Seat seat)
    {
        // Hiding and death stop a mind.
        seat.Captured.IntersectWith(seat.Known);

        AiControlCapture? capture = null;
        foreach (var actor in seat.Known)
        {
            if (actor.Driver != seat || !MayAct(actor) || !seat.Captured.Add(actor))
                continue;

            capture ??= new AiControlCapture { CaptureCharacterIndexs = [], AiBotPlayItems = [] };
            capture.CaptureCharacterIndexs![actor.Index] = actor.IsHero ? NavPointNear(actor.Place) : default;
            if (actor is Contender { Slots: [var first, var second] })
            {
                capture.AiBotPlayItems![actor.Index] = new AiBotPlayItem
                {
                    PlayItemIndex1 = first.ItemId,
                    PlayItemCoolTime1 = first.ReadyTime,
                    PlayItemIndex2 = second.ItemId,
                    PlayItemCoolTime2 = second.ReadyTime,
                };
            }
        }

        if (capture is not null)
            seat.Send(capture);
    }

    bool MayAct(Actor actor) => actor is not Contender hero || (hero.IsStanding && !Battle.Contest.IsTruce);

    short NavPointNear(Vector2 place) => (short)(Battle.Field.Rows(eDungeonComponentType.NavPoint)
        .MinBy(point => Vector2.DistanceSquared(point.Place, place))?.Index ?? 0);
}
