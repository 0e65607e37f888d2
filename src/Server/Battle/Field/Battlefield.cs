using System.Numerics;
using Brimzel.Design;

namespace Server;

/// <summary>A battle's map: its layout, its grid of zones, and all that stands in them.</summary>
sealed class Battlefield(Battle battle)
{
    readonly ILookup<int, DungeonComponent> layout =
        battle.Tables.DungeonComponent.GetMapData(battle.Map.Id).ToLookup(row => row.ComponentType);

    readonly List<Func<IEnumerable<(ZoneObject Record, Vector2 Place)>>> kinds = [];

    public ZoneGrid Grid { get; } = ZoneGrid.Centred(battle.Map.ZoneSideLength, battle.Map.ZoneCountX, battle.Map.ZoneCountZ);

    public IEnumerable<DungeonComponent> Rows(eDungeonComponentType kind) => layout[(int)kind];

    public DungeonComponent? Row(eDungeonComponentType kind, short index) => Rows(kind).FirstOrDefault(row => row.Index == index);

    /// <summary>Makes room for a kind of thing that appears during the battle.</summary>
    public Fixtures<T> Reserve<T>() where T : ZoneObject
    {
        var fixtures = new Fixtures<T>();
        kinds.Add(() => fixtures.All.Select(fixture => ((ZoneObject)fixture.Record, fixture.Place)));
        return fixtures;
    }

    /// <summary>Puts up every thing of one kind that the layout has.</summary>
    public Fixtures<T> Lay<T>(eDungeonComponentType kind, Func<short, DungeonComponent, T> make) where T : ZoneObject
    {
        var fixtures = Reserve<T>();
        foreach (var row in Rows(kind))
            fixtures.Add((short)row.Index, make((short)row.Index, row), row.Place);

        return fixtures;
    }

    public IEnumerable<ZoneObject> ObjectsIn(short zone)
    {
        var obstacles = battle.Rules.Obstacles.Standing.All
            .Where(obstacle => obstacle.ExpireTime > battle.Now)
            .Select(obstacle => (Record: (ZoneObject)obstacle, Place: new Vector2(obstacle.PosX, obstacle.PosZ)));

        return kinds.SelectMany(kind => kind())
            .Concat(obstacles)
            .Where(thing => battle.ZoneOf(thing.Place) == zone)
            .Select(thing => thing.Record);
    }
}

/// <summary>Something that stands on the map. Its record is the live one, which zones are built from.</summary>
sealed record Fixture<T>(T Record, Vector2 Place);

/// <summary>The things of one kind that stand on the map, by their indexes. What is used up is removed.</summary>
sealed class Fixtures<T>
{
    readonly Dictionary<short, Fixture<T>> standing = [];

    public IReadOnlyCollection<Fixture<T>> All => standing.Values;

    public Fixture<T>? Find(short index) => standing.GetValueOrDefault(index);

    public void Add(short index, T record, Vector2 place) => standing[index] = new Fixture<T>(record, place);

    public void Remove(short index) => standing.Remove(index);

    /// <exception cref="RefusedException">It is not there, or too far from the actor.</exception>
    public Fixture<T> Reach(Actor actor, short index, Result missing, float reach = Claims.HandReach)
    {
        var fixture = Find(index).OrRefuse(missing);
        actor.RequireNear(fixture.Place, reach);
        return fixture;
    }
}

/// <summary>Reads the rows of a layout as a battle needs them.</summary>
static class LayoutRows
{
    extension(DungeonComponent row)
    {
        public Vector2 Place => new(row.PositionX, row.PositionZ);
    }
}
