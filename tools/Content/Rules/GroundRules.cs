/*
 * Holds each map's drawn plan against the objects that the tables place on it. For each map Check
 * finds the plan, works out once what can be walked to, and hands both with the map's rows to the
 * checks, which keep nothing between maps. They cover reach and pits, objects too close together,
 * props, areas under marks, pictures and start places. Only after the loop is it asked whether
 * each kind of object is placed at all, as a single map need not have them all.
 */
using System.Numerics;
using Engine;
using Kind = Tolvan.eDungeonComponentType;

namespace Content;

/// <summary>Every map has its source, a place for every hero, the areas that its objects need, and nothing out of reach.</summary>
sealed class GroundRules : Rules
{
    /// <summary>Metres round a pit in which nothing may draw a hero near.</summary>
    const float PitRoom = 3;

    /// <summary>Metres between two objects, so that neither stands in the other.</summary>
    const float ObjectRoom = 1;

    /// <summary>Metres up to which a hero may walk through a prop.</summary>
    const float KneeHeight = .7f;

    /// <summary>What grows is walked through at any height.</summary>
    static readonly string[] Plants = ["tallgrass", "crop"];

    /// <summary>
    /// The area of the ground that must lie under a mark of this name. A mark that is not listed
    /// may stand on any.
    /// </summary>
    static readonly Dictionary<string, eNavMeshLayer> AreaUnderMark = new()
    {
        ["warp"] = eNavMeshLayer.WarpStartZone,
        ["team-warp"] = eNavMeshLayer.WarpStartZone,
        ["roof"] = eNavMeshLayer.Room,
        ["depths"] = eNavMeshLayer.FinalStage,
        ["final-gate"] = eNavMeshLayer.FinalStage,
    };

    protected override void Check()
    {
        foreach (var map in Tables.Map.Rows)
        {
            // Without a plan there is nothing to measure, so the map gets this one message and the
            // other checks are left out.
            if (LayoutFormula.PlanOf(map) is not { } plan)
            {
                Fail(map, nameof(map.SceneName), $"there is no maps/battle/{map.SceneName}.map");
                continue;
            }

            var layout = Tables.DungeonComponent.GetMapData(map.Id);
            var reach = LayoutFormula.ReachOf(plan);
            CheckReach(map, plan, reach, layout);
            CheckRoom(map, layout);
            CheckProps(map, plan, reach);
            CheckAreas(map, plan, reach);
            CheckPictures(map, plan);
            CheckPlaces(map, layout.ToLookup(row => (Kind)row.ComponentType));
        }

        var placed = Tables.DungeonComponent.Rows.Select(row => (Kind)row.ComponentType);
        // Max is the bound of the enum and no object, so it is counted as placed.
        foreach (var kind in Enum.GetValues<Kind>().Except([.. placed, Kind.Max]))
            Fail(Tables.DungeonComponent, $"no map has any {kind}");
    }

    /// <summary>As the map's text has it.</summary>
    static string Written(Vector3 place) => FormattableString.Invariant($"{place.X:0.#} {-place.Z:0.#}");

    /// <summary>The other starts are among the rows, so what the first one reaches, all reach.</summary>
    void CheckReach(Map map, MapPlan plan, MapReach reach, List<DungeonComponent> layout)
    {
        var pits = plan.Marks.Where(mark => mark.Name == "pit").ToList();
        foreach (var row in layout)
        {
            // Only X and Z are read from the row and the height is 0, so places compare on the
            // flat. Messages show Z with its sign turned, as the map's text does.
            var (kind, place) = ((Kind)row.ComponentType, new Vector3(row.PositionX, 0, row.PositionZ));
            if (!reach.Holds(place))
                Fail(map, nameof(map.SceneName), $"{kind} {row.Index} at {Written(place)} cannot be walked to");
            else if (kind != Kind.NavPoint && pits.Exists(pit => Vector3.Distance(pit.Place, place) < PitRoom))
                Fail(map, nameof(map.SceneName), $"{kind} {row.Index} at {Written(place)} is too near a pit");
        }
    }

    /// <summary>A summon area's trigger and the arrival at a warp belong to the object at whose place they are.</summary>
    void CheckRoom(Map map, List<DungeonComponent> layout)
    {
        // The kinds left out share their place with another object or may stand anywhere, so they
        // would raise false alarms.
        var objects = layout
            .Where(row => (Kind)row.ComponentType is not (Kind.NavPoint or Kind.SummonAreaTrigger or Kind.WarpArriveZone))
            .Select(row => (Kind: (Kind)row.ComponentType, Place: new Vector3(row.PositionX, 0, row.PositionZ)))
            .ToList();

        foreach (var (i, (kind, place)) in objects.Index())
        {
            // Comparing only with later objects reports each pair once and no object against
            // itself.
            foreach (var other in objects.Skip(i + 1).Where(other => Vector3.Distance(other.Place, place) < ObjectRoom))
                Fail(map, nameof(map.SceneName), $"{kind} and {other.Kind} stand in each other at {Written(place)}");
        }
    }

    void CheckProps(Map map, MapPlan plan, MapReach reach)
    {
        // Only props on walkable ground matter, since nobody can run through one standing
        // elsewhere; scattered ones are exempt.
        foreach (var prop in plan.Props.Where(prop => !prop.IsScattered && reach.Holds(prop.Place)))
        {
            var model = prop.Order.Model;
            // The model's height is multiplied by the prop's size: 0.5 at size 1.5 is 0.75 and too
            // high. Plants are sorted out first, so their model is not made here.
            if (!Plants.Contains(model) && prop.Order.Make()!.Bounds.Max.Y * prop.Size > KneeHeight)
                Fail(map, nameof(map.SceneName), $"heroes run through the {model} at {Written(prop.Place)}: nothing solid is under it");
        }
    }

    void CheckAreas(Map map, MapPlan plan, MapReach reach)
    {
        foreach (var mark in plan.Marks)
        {
            if (AreaUnderMark.TryGetValue(mark.Name, out var area) && !reach.IsIn(mark.Place, (int)area))
                Fail(map, nameof(map.SceneName), $"@{mark.Name} at {Written(mark.Place)} needs an area {area:D} under it");
        }

        if (plan.Marks.Any(mark => mark.Name == "roof") != (map.IsRoof != 0))
            Fail(map, nameof(map.IsRoof), "must say whether the map has a @roof");
    }

    void CheckPictures(Map map, MapPlan plan)
    {
        if (plan.Marks.All(mark => mark.Name != "view"))
            Fail(map, nameof(map.ThumbnailName), "the map has no @view to take its pictures at");

        // Half of what the minimap's side covers at this ratio, which is as far as any area may
        // reach. Doubling the ratio halves it, so a larger map needs a smaller ratio.
        var shown = Minimaps.Side / map.MinimapRatio / 2;
        if (plan.Areas.Any(area => Minimaps.ReachOf(area.Shape) > shown))
            Fail(map, nameof(map.MinimapRatio), "is too large for the minimap to show all the ground");
    }

    void CheckPlaces(Map map, ILookup<Kind, DungeonComponent> kinds)
    {
        var modes = Tables.BattleMode.Rows.Where(mode => BattleModeData.MapsOf(mode).Contains(map.Id));
        // The mode with the most players decides. A map that no mode uses still needs one start
        // place.
        var heroes = modes.Select(mode => mode.MaxPlayer).DefaultIfEmpty(1).Max();
        if (kinds[Kind.HeroStartPosition].Count() < heroes)
            Fail(map, nameof(map.Id), $"its modes need {heroes} start places");

        // Counts the starts of each team and then the different counts: 3 and 3 leave one and
        // pass, 3 and 2 leave two and fail.
        if (kinds[Kind.HeroStartPosition].CountBy(start => start.TeamGroupId).DistinctBy(group => group.Value).Count() > 1)
            Fail(map, nameof(map.Id), "its team groups have different numbers of start places");

        var depths = kinds[Kind.NavPoint].Select(point => point.ReferenceIndex).ToHashSet();
        // Depths count from 1, so without a gap the highest equals the number of different ones:
        // 1, 2, 3 passes, while 1, 3 has a highest of 3 but only two values. A map without points
        // is skipped, as Max throws on an empty set.
        if (depths.Count > 0 && depths.Max() != depths.Count)
            Fail(map, nameof(map.Id), "the depths of its navigation points have a gap");
    }
}
