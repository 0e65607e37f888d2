/*
 * Turns the marks of each map's plan into DungeonComponent rows, then covers the walkable ground
 * with a grid of navigation points. Generate goes map by map, keeping the current one in map and
 * its rows so far in layout; ids and indexes are counted from that list, so it must be cleared
 * between maps and the order of placing decides the numbers. It runs in the Derived stage because
 * it reads Map rows and writes pits into MatchRules rows that have to exist by then.
 */
using System.Numerics;
using Engine;
using Tolvan;

namespace Content;

/// <summary>What stands on each map, from the marks of its source, and navigation points wherever there is room.</summary>
sealed class LayoutFormula : Formula
{
    const float NavSpacing = 6;
    const float NavRoom = 1;

    /// <summary>Around a start, so that bots meet on the roads and not in the camp of one who has not left it.</summary>
    const float NavRoomAtStart = 5;
    const int TeamOnlyWarp = 2;

    /// <summary>
    /// Marks that need nothing but a row of this kind, with their first value as its reference.
    /// Other marks have a case in Place or are listed in WithoutRow.
    /// </summary>
    static readonly Dictionary<string, eDungeonComponentType> PlainKinds = new()
    {
        ["supply"] = eDungeonComponentType.Supply,
        ["final-gate"] = eDungeonComponentType.FinalStageGate,
        ["chest"] = eDungeonComponentType.Chest,
        ["relic"] = eDungeonComponentType.Relic,
        ["shop"] = eDungeonComponentType.CreditShop,
        ["credit"] = eDungeonComponentType.FieldCredit,
        ["heal"] = eDungeonComponentType.OrbDevice,
        ["mint"] = eDungeonComponentType.CreditDevice,
        ["giant"] = eDungeonComponentType.SpecialMonsterPosition,
    };

    /// <summary>Marks that the client reads from the source itself, or that steer this formula.</summary>
    static readonly string[] WithoutRow = ["bush", "roof", "watcher", "pit", "welcome", "view", "depths", "lesson-gate", "lesson-place"];

    readonly List<DungeonComponent> layout = [];
    Map map = null!;

    public override FormulaStage Stage => FormulaStage.Derived;

    /// <summary>
    /// Null when the map has no plan, and Generate then leaves that map without any components.
    /// </summary>
    public static MapPlan? PlanOf(Map map) => Assets.TryLoad<MapPlan>($"battle/{map.SceneName}");

    /// <summary>The ground that the first hero of a map can walk to.</summary>
    public static MapReach ReachOf(MapPlan plan) =>
        new(plan, plan.Marks.FirstOrDefault(mark => mark.Name == "start")?.Place ?? default);

    protected override void Generate()
    {
        foreach (var row in Rows<Map>())
        {
            if (PlanOf(row) is not { } plan)
                continue;

            map = row;
            layout.Clear();
            foreach (var mark in plan.Marks.Where(mark => !WithoutRow.Contains(mark.Name)))
                Place(mark);

            PlaceNavPoints(plan);
            // Changes the existing rules row with the map's id instead of adding one. Each pit
            // becomes a pair of X and Z.
            if (Rows<MatchRules>().FirstOrDefault(rules => rules.Id == map.Id) is { } rules)
                rules.Pits = [.. plan.Marks.Where(mark => mark.Name == "pit").Select(mark => new[] { mark.Place.X, mark.Place.Z })];
        }
    }

    void Place(MapMark mark)
    {
        var value = (int)mark.Value(0);
        switch (mark.Name)
        {
            case "start":
                Place(eDungeonComponentType.HeroStartPosition, mark).TeamGroupId = value;
                break;
            case "urn":
                Place(eDungeonComponentType.BreakableObject, mark, (int)mark.Value(0, fallback: 1));
                break;
            case "monsters":
                // The inner call runs first, so the area gets the lower id, and its Index becomes
                // the reference by which the trigger points to it.
                Place(eDungeonComponentType.SummonAreaTrigger, mark, Place(eDungeonComponentType.SummonArea, mark, value).Index);
                break;
            case "warp":
                // Both zones stand on the same mark, and as these kinds are placed only here, a
                // start and its arrival have the same Index.
                Place(eDungeonComponentType.WarpStartZone, mark);
                Place(eDungeonComponentType.WarpArriveZone, mark);
                break;
            case "team-warp":
                Place(eDungeonComponentType.WarpSelectStartZone, mark, TeamOnlyWarp).TeamGroupId = value;
                break;
            case "obstruct-gate":
                Place(eDungeonComponentType.ObstructGate, mark).Amount = value;
                break;
            case var name when PlainKinds.TryGetValue(name, out var kind):
                Place(kind, mark, value);
                break;
            default:
                // A misspelt or new mark stops the formula here instead of silently vanishing from
                // the map.
                throw new ContentException($"maps/battle/{map.SceneName}.map: unknown mark @{mark.Name}");
        }
    }

    DungeonComponent Place(eDungeonComponentType kind, MapMark mark, int reference = 0)
    {
        // The main tutorial names rows of its map, 1000, as 100006 and the like.
        var firstId = map.Id * (map.Id < 1000 ? 10_000 : 100) + 1;
        // Id and Index are worked out before the row joins the list, so the first row of map 3 is
        // 30001 and the first of each kind has Index 1. The remainder comes after rounding, so a
        // yaw of 359.6 becomes 0; a negative yaw stays negative.
        layout.Add(Add(new DungeonComponent
        {
            Id = firstId + layout.Count,
            MapIndex = map.Id,
            ComponentType = (int)kind,
            Index = layout.Count(row => row.ComponentType == (int)kind) + 1,
            ReferenceIndex = reference,
            PositionX = MathF.Round(mark.Place.X, 2),
            PositionZ = MathF.Round(mark.Place.Z, 2),
            AngleY = MathF.Round(mark.Yaw) % 360,
        }));

        return layout[^1];
    }

    /// <summary>
    /// The pit has to come before the last arm, since it is also in WithoutRow and would get no
    /// room at all.
    /// </summary>
    static float NavRoomAround(MapMark mark) => mark.Name switch
    {
        "start" => NavRoomAtStart,
        "pit" => 2 * NavRoom,
        var name => WithoutRow.Contains(name) ? 0 : 2 * NavRoom,
    };

    /// <summary>A point is one depth deeper for each circle of the mark <c>@depths</c> that it lies in.</summary>
    void PlaceNavPoints(MapPlan plan)
    {
        var reach = ReachOf(plan);
        var depths = plan.Marks.FirstOrDefault(mark => mark.Name == "depths");
        // A size of 100 gives 8 steps to each side of the origin, thus 17 lines from -48 to 48 and
        // 289 places to try.
        var steps = (int)(plan.Size / 2 / NavSpacing);
        var lines = Enumerable.Range(-steps, 2 * steps + 1).Select(step => step * NavSpacing).ToList();
        foreach (var place in lines.SelectMany(z => lines.Select(x => new Vector3(x, 0, z))))
        {
            if (plan.Marks.Any(mark => Vector3.Distance(mark.Place, place) < NavRoomAround(mark)) || !reach.Holds(place, NavRoom))
                continue;

            // With radii 10, 20 and 30, a place 15 away lies in two circles and has depth 3.
            // Without the mark every point has depth 1.
            var depth = 1 + (depths?.Values.Count(radius => Vector3.Distance(place, depths.Place) < radius) ?? 0);
            Place(eDungeonComponentType.NavPoint, new MapMark("nav", place, 0, []), depth);
        }
    }
}
