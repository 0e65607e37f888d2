using System.Numerics;
using Tolvan;

namespace Content;

/// <summary>Every map has its source, a place for every hero, and nothing that cannot be walked to.</summary>
sealed class GroundRules : Rules
{
    protected override void Check()
    {
        foreach (var map in Tables.Map.Rows)
        {
            if (LayoutFormula.PlanOf(map) is not { } plan)
            {
                Fail(map, nameof(map.SceneName), $"there is no maps/battle/{map.SceneName}.map");
                continue;
            }

            if (plan.Marks.All(mark => mark.Name != "view"))
                Fail(map, nameof(map.ThumbnailName), "the map has no @view to take its pictures at");

            var layout = Tables.DungeonComponent.GetMapData(map.Id);
            var reach = LayoutFormula.ReachOf(plan);
            foreach (var row in layout.Where(row => !reach.Holds(new Vector3(row.PositionX, 0, row.PositionZ))))
            {
                var kind = (eDungeonComponentType)row.ComponentType;
                Fail(map, nameof(map.SceneName), $"{kind} {row.Index} at {row.PositionX}, {-row.PositionZ} cannot be walked to");
            }

            CheckPlaces(map, layout.ToLookup(row => (eDungeonComponentType)row.ComponentType));
        }
    }

    void CheckPlaces(Map map, ILookup<eDungeonComponentType, DungeonComponent> kinds)
    {
        var modes = Tables.BattleMode.Rows.Where(mode => Columns<int>(mode, IsMapSlot).Any(slot => slot.Item2 == map.Id));
        var heroes = modes.Select(mode => mode.MaxPlayer).DefaultIfEmpty(1).Max();
        if (kinds[eDungeonComponentType.HeroStartPosition].Count() < heroes)
            Fail(map, nameof(map.Id), $"its modes need {heroes} start places");

        var depths = kinds[eDungeonComponentType.NavPoint].Select(point => point.ReferenceIndex).ToHashSet();
        if (depths.Count > 0 && depths.Max() != depths.Count)
            Fail(map, nameof(map.Id), "the depths of its navigation points have a gap");

        static bool IsMapSlot(string name) => name.StartsWith("MapIndex") && char.IsDigit(name[^1]);
    }
}
