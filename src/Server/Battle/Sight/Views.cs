using System.Numerics;
using TolvanBattle;

namespace Server;

/// <summary>Keeps each client supplied with the zones around the hero that it follows and the bots that it drives.</summary>
sealed class Views(Battle battle)
{
    /// <summary>Leaves room in a frame for the zones that go out and for the cipher.</summary>
    const int ZoneBytesPerMessage = Frames.MaxPayload - 1024;

    /// <summary>How far, in metres, a client may have a character from where the server has it.</summary>
    const float Lag = 3;

    readonly HashSet<short> wanted = [];

    /// <summary>The client has dropped all its zones, and every mind that ran in them.</summary>
    public void Renew(Seat seat)
    {
        seat.Zones.Clear();
        seat.Captured.Clear();
        battle.Drivers.Step();
    }

    /// <summary>A message to all has put the hero on every map; the next refresh takes it off those that it is not near.</summary>
    public void NotePlacedEverywhere(Contender hero)
    {
        foreach (var seat in battle.Seats.Where(seat => seat.State == SeatState.Playing && seat.Hero != hero))
            seat.Known.Add(hero);
    }

    /// <summary>Shows the hero as it stands to all who see it, when no driver reports that.</summary>
    public void ShowAnew(Contender hero) => battle.Audience.Show(RecordOf(hero), hero);

    public void Refresh(Seat seat)
    {
        wanted.Clear();
        AddZonesAround(seat.Followed.Place);
        foreach (var hero in battle.Heroes)
        {
            if (hero.Driver == seat && !hero.IsDead)
                AddZonesAround(hero.Place);
        }

        if (!wanted.SetEquals(seat.Zones))
            ChangeZones(seat);

        seat.Known.RemoveWhere(static actor => actor.IsDead);
        foreach (var hero in battle.Heroes)
            Track(seat, hero);

        foreach (var monster in battle.Monsters.Living)
            Track(seat, monster);
    }

    static bool IsShownTo(Seat seat, Actor actor) => !actor.IsDead && actor != seat.Hero;

    void AddZonesAround(Vector2 place)
    {
        var side = battle.Field.Grid.SideLength;
        for (var x = -1; x <= 1; x++)
        {
            for (var z = -1; z <= 1; z++)
                wanted.Add(battle.ZoneOf(place + new Vector2(x, z) * side));
        }
    }

    void ChangeZones(Seat seat)
    {
        List<short> dropped = [.. seat.Zones.Except(wanted)];
        var change = new ZoneChange { OutBattleZoneIndexs = dropped, InBattleZoneInfos = [] };
        var bytes = 0;

        // The client hides whoever it has in a dropped zone, so those at the border must be placed again.
        seat.Known.RemoveWhere(actor => wanted.Contains(battle.ZoneOf(actor.Place)) && IsNearAny(actor.Place, dropped));

        foreach (var index in wanted.Except(seat.Zones))
        {
            var zone = RecordOf(index, seat);
            var size = Codec.Encode(zone).Length;
            if (bytes + size > ZoneBytesPerMessage)
            {
                seat.Send(change);
                (change, bytes) = (new ZoneChange { InBattleZoneInfos = [] }, 0);
            }

            change.InBattleZoneInfos.Add(zone);
            bytes += size;
        }

        seat.Send(change);
        seat.Zones.Clear();
        seat.Zones.UnionWith(wanted);
    }

    bool IsNearAny(Vector2 place, List<short> zones) =>
        new Vector2[] { new(-Lag, -Lag), new(-Lag, Lag), new(Lag, -Lag), new(Lag, Lag) }
            .Any(offset => zones.Contains(battle.ZoneOf(place + offset)));

    ZoneHeroIn RecordOf(Contender hero) => new() { ZoneIndex = battle.ZoneOf(hero.Place), HeroInfoZone = hero.ToZoneRecord() };

    BattleZoneInfo RecordOf(short zone, Seat seat)
    {
        var actors = battle.Actors.Where(actor => IsShownTo(seat, actor) && battle.ZoneOf(actor.Place) == zone).ToList();
        seat.Known.UnionWith(actors);
        return new BattleZoneInfo
        {
            Index = zone,
            Characters = [.. actors.Select(actor => actor.ToZoneRecord())],
            Objects = [.. battle.Field.ObjectsIn(zone)],
        };
    }

    void Track(Seat seat, Actor actor)
    {
        if (!IsShownTo(seat, actor))
            return;

        var zone = battle.ZoneOf(actor.Place);
        if (!seat.Zones.Contains(zone))
        {
            if (seat.Known.Remove(actor))
                seat.Send(new ZoneCharacterOut { CharacterIndex = actor.Index });
        }
        else if (seat.Known.Add(actor))
        {
            seat.Send(actor is Contender hero
                ? RecordOf(hero)
                : new ZoneMonsterIn { ZoneIndex = zone, MonsterInfoZone = ((Creature)actor).ToZoneRecord() });
        }
    }
}
