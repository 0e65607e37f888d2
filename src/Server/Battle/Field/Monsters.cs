/*
 * Creates the monsters of a battle and keeps the list of those alive. A client's SummonAreaQ
 * proposes spots, which Summon filters before it fills an area once; WakeGiant waits on the
 * timeline and brings a single giant. Both go through Spawn, which numbers and places the
 * creature, lists it and marks it as known to the seats that hold its zone, and both send their
 * message afterwards.
 */
using System.Numerics;
using Brimzel.Design;
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>Summons the monsters of an area when a hero first comes near, and the giant at its time.</summary>
sealed class Monsters : Duty
{
    const short FirstIndex = 1000;

    readonly Fixtures<MapSummonAreaInfo> areas;
    readonly HashSet<short> spentAreas = [];
    /// <summary>
    /// Only ever counts up, so a removed monster's index is not given out again.
    /// </summary>
    short nextIndex = FirstIndex;

    public Monsters(Battle battle)
        : base(battle)
    {
        areas = battle.Field.Lay(eDungeonComponentType.SummonArea, (index, _) => new MapSummonAreaInfo { Index = index });
        battle.On<SummonAreaQ>(Summon);
    }

    public List<Creature> Living { get; } = [];

    public Creature? Find(short index) => Living.Find(monster => monster.Index == index);

    public void Remove(Creature monster) => Living.Remove(monster);

    public override void Start()
    {
        // A map whose GiantId is 0 has no giant, and no run is started.
        if (Battle.MapRules.GiantId > 0)
            Rules.Timeline.Start(WakeGiant());
    }

    IEnumerator<float> WakeGiant()
    {
        yield return Battle.MapRules.GiantSeconds;

        var lair = Random.Pick([.. Battle.Field.Rows(eDungeonComponentType.SpecialMonsterPosition)]);
        var giant = Spawn(Tables.Character.GetData(Battle.MapRules.GiantId)!, lair.Place, lair.AngleY);
        Audience.Show(new SummonMonster { MonsterInfo = giant.ToRecord() }, giant);
    }

    void Summon(Seat seat, SummonAreaQ request)
    {
        var (hero, index) = (Battle.ActingHero(seat, request.DoHeroIndex), request.SummonAreaIndex);
        var (area, centre) = areas.Reach(hero, index, Result.MapSummonAreaInfoNull, Claims.StrikeReach);
        var row = Tables.SummonArea.GetData(Battle.Field.Row(eDungeonComponentType.SummonArea, index)!.ReferenceIndex)!;
        // A missing list counts as empty. A position that is not a number needs no check of its
        // own, since its distance compares as false; the angle does. The limit applies after the
        // filter: of 7 spots with one too far away and a limit of 5, the first 5 good ones remain.
        var spots = (request.ExpectPoss ?? [])
            .Where(spot => spot is not null && Claims.AreSane(spot.AngleY)
                && Vector2.Distance(new Vector2(spot.PosX, spot.PosZ), centre) <= Claims.StrikeReach)
            .Take(row.MaxmumCount)
            .ToList();
        // The order matters: a request without a usable spot fails before Add, so it does not use
        // up the area. Add returns false for an area already spent, and this, not ActiveTime, is
        // what stops a second summons.
        Require(spots.Count > 0 && spentAreas.Add(index), Result.MapSummonAreaInfoNull);

        // It never summons again.
        area.ActiveTime = Now.AddDays(1);
        // The kind is drawn anew for each spot, so one group can be mixed.
        var monsters = spots.ConvertAll(spot => Spawn(KindFor(row), new Vector2(spot.PosX, spot.PosZ), spot.AngleY));

        // A client creates only those that stand in zones which it holds.
        Audience.TellAll(new SummonAreaA
        {
            SummonAreaIndex = index,
            SummonAreaId = row.Id,
            ActiveTime = area.ActiveTime,
            MonsterInfos = monsters.ConvertAll(monster => monster.ToRecord()),
        });
    }

    /// <summary>During a monster event, some crawlers come in its colours.</summary>
    Character KindFor(SummonArea area)
    {
        var usual = Tables.Character.GetData(area.ReferenceIndex)!;
        var festive = Tables.Character.GetData(Battle.Rates.EventMonsterId)!;
        // Only a monster of the same kill reward group as the event's is swapped. The draw lies
        // from 0 up to but not including 1, so a chance of 0.25 swaps about one in four, 0 none
        // and 1 all.
        var isSwapped = Battle.MonsterEvent is not null && usual.MonsterKillRewardGroupId == festive.MonsterKillRewardGroupId
            && Random.NextSingle() < Battle.Rates.EventMonsterChance;
        return isSwapped ? festive : usual;
    }

    Creature Spawn(Character row, Vector2 place, float yaw)
    {
        var monster = new Creature(Battle, nextIndex++, row);
        monster.Put(place, yaw, Now);
        Living.Add(monster);

        // The summons itself puts it on these clients' maps.
        foreach (var seat in Battle.Seats.Where(seat => Audience.Holds(seat, place)))
            seat.Known.Add(monster);

        return monster;
    }
}
