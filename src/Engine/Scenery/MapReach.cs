namespace Engine;

/// <summary>All the ground of a map that can be walked to from one place, worked out from its plan without any scene.</summary>
public sealed class MapReach
{
    readonly GroundCells cells;
    readonly HashSet<int> reached = [];

    public MapReach(MapPlan plan, Vector3 from)
    {
        cells = new GroundCells(
            [.. plan.Areas.Select(area => (area.Shape.Footprint, area.Bits))],
            [.. plan.Solids.Select(solid => solid.Shape.Footprint)]);

        var open = new Stack<int>([cells.CellAt(from.XZ())]);
        while (open.TryPop(out var cell))
        {
            if (!cells.Holds(cell, Ground.AllAreas) || !reached.Add(cell))
                continue;

            foreach (var step in (ReadOnlySpan<int>)[1, -1, cells.Columns, -cells.Columns])
                open.Push(cell + step);
        }
    }

    /// <summary>Whether the ground there has one of these area bits.</summary>
    public bool IsIn(Vector3 place, int areas) => cells.Holds(place.XZ(), areas);

    /// <summary>Whether the place can be walked to, and so can the places that far beside it.</summary>
    public bool Holds(Vector3 place, float room = 0) =>
        Enumerable.Range(0, 4).Select(side => place + Maths.Heading(90 * side) * room).Append(place)
            .All(point => reached.Contains(cells.CellAt(point.XZ())));
}
