/*
 * Draws an SVG chart for each map that has a plan and lists the names in minimaps.txt. Pack reads
 * the maps straight from their source, not from a RowBook, and Draw puts bushes, roofs and solids
 * on a new MapChart. A map with a team score also gets two warp charts, each with one half barred;
 * other maps only get an alias to the plain chart.
 */
using System.Numerics;
using System.Text;
using Engine;

namespace Content;

/// <summary>Draws each map's minimap, and the warp window's forms of it, from the map's source.</summary>
sealed class Minimaps : IPackStep
{
    public const int Side = 480;

    /// <summary>Metres beyond the ground in which walls are still drawn.</summary>
    const float Border = 1.5f;

    static readonly Color Wall = Color.FromRgb(0x111B20);
    static readonly Color Obstacle = Color.FromRgb(0x26373F).WithAlpha(.8f);
    static readonly Color Bush = Color.FromRgb(0x2C5238);
    static readonly Color Roof = Color.FromRgb(0x33566A).WithAlpha(.8f);
    static readonly Color Barred = Color.FromRgb(0xE5533F).WithAlpha(.4f);

    /// <summary>No part of the shape is farther from the map's middle.</summary>
    public static float ReachOf(MapShape shape) => shape.Place.Length() + shape.Radius + shape.Size.Length() / 2;

    public void Pack(ContentFolder folder)
    {
        var list = new StringBuilder();
        foreach (var map in JsonSource.Read(folder, "tables/Map.json", typeof(Map)).Select(line => (Map)line.Record))
        {
            if (LayoutFormula.PlanOf(map) is not { } plan)
                continue;

            // The ratio is pixels a metre: at 4, the 480 pixels show 120 metres.
            var metres = Side / map.MinimapRatio;
            Write(map.MinimapResourceName, Draw(plan, metres));
            list.AppendLine($"{map.MinimapResourceName}_Warp = {map.MinimapResourceName}");
            // No team score means no halves to bar, so the alias above is enough.
            if (map.TeamMatchWinScore == 0)
                continue;

            // A team warps only into its own half.
            foreach (var (name, barredSide) in new[] { ("Up", -1), ("Down", 1) })
            {
                // Drawn anew each time, because the bar is added to the chart itself and would
                // otherwise show in the second one too.
                var chart = Draw(plan, metres);
                // The bar is as wide as the chart and half as deep, with its middle a quarter from
                // the centre. For 120 metres, "Up" bars z from -60 to 0 and "Down" from 0 to 60.
                chart.Add(new MapShape(Vector3.UnitZ * (barredSide * metres / 4), 0, new Vector2(metres, metres / 2), 0), Barred);
                Write($"{map.MinimapResourceName}_Warp_{name}", chart);
            }
        }

        folder.WritePacked("sprites/minimaps.txt", Encoding.UTF8.GetBytes(list.ToString()));

        // Keeps the file and its entry together; the list is written out only after the last call.
        void Write(string name, MapChart chart)
        {
            folder.WritePacked($"sprites/{name}.svg", Encoding.UTF8.GetBytes(chart.ToString()));
            list.AppendLine($"{name} {Side}x{Side} 0");
        }
    }

    static MapChart Draw(MapPlan plan, float metres)
    {
        var chart = new MapChart(plan, metres, Side);
        foreach (var mark in plan.Marks.Where(mark => mark.Name == "bush"))
            chart.Add(new MapShape { Place = mark.Place, Radius = mark.Value(0) }, Bush);

        // A roof is a square, its side given by the mark's first value, where a bush is a circle
        // with that value as radius.
        foreach (var mark in plan.Marks.Where(mark => mark.Name == "roof"))
            chart.Add(new MapShape(mark.Place, mark.Yaw, new Vector2(mark.Value(0)), 0), Roof);

        // Max throws on an empty list, so a plan needs at least one area.
        var farthest = plan.Areas.Max(area => ReachOf(area.Shape)) + Border;
        // A radius of 0 means a shape that is not round, which stays; round ones of half a metre
        // or less are left out. Only the solid's middle is measured, so a long wall may stick out
        // farther.
        foreach (var solid in plan.Solids.Where(solid => solid.Shape.Radius is 0 or > .5f && solid.Shape.Place.Length() < farthest))
            chart.Add(solid.Shape, solid.IsOpaque ? Wall : Obstacle);

        return chart;
    }
}
