/*
 * Turns two points into the corners of a way. Find snaps both to the ground, tries the straight
 * line, and only if that is blocked lets Search spread from the start, noting in visits where each
 * cell was reached from. Those links are read back into trail, which PullStraight thins to
 * corners. The buffers are reused by each call, so one finder can run only one search at a time.
 */
namespace Engine;

/// <summary>Finds ways over the ground's cells with A*, and pulls them straight.</summary>
sealed class PathFinder(GroundCells cells)
{
    const float Anywhere = 1000;

    // Trusting the straight line a little too much finds a nearly shortest way in a fraction of the steps.
    const float Greed = 1.3f;

    static readonly (int X, int Y)[] Neighbours = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

    /// <summary>
    /// An entry counts only if its Search equals the current number, so nothing is cleared between
    /// searches; the first search is 1, which no untouched entry has.
    /// </summary>
    readonly Visit[] visits = new Visit[cells.Columns * cells.Rows];
    readonly PriorityQueue<int, float> open = new(4096);
    readonly List<Vector2> trail = new(1024);
    int search;

    public bool Find(Vector2 from, Vector2 to, int areas, List<Vector3> corners)
    {
        corners.Clear();
        if (!cells.Nearest(from, Anywhere, areas, out var start) || !cells.Nearest(to, float.MaxValue, areas, out var goal))
            return false;

        if (start != from)
            corners.Add(start.OnGround());

        if (cells.FreeShare(start, goal, areas) == 1)
        {
            corners.Add(goal.OnGround());
            return true;
        }

        var (first, wanted) = (cells.CellAt(start), cells.CellAt(goal));
        var reached = Search(first, wanted, areas);
        trail.Clear();
        // An unreachable goal still gives corners, to the nearest reachable cell, while Find
        // returns false.
        trail.Add(reached == wanted ? goal : cells.MiddleOf(reached));
        for (var cell = reached; cell != first; cell = visits[cell].From)
            trail.Add(cells.MiddleOf(cell));

        trail.Add(cells.MiddleOf(first));
        PullStraight(start, areas, corners);
        return reached == wanted;
    }

    /// <returns>The goal, or else the cell nearest to it that can be reached.</returns>
    int Search(int first, int goal, int areas)
    {
        search++;
        open.Clear();
        open.Enqueue(first, 0);
        visits[first] = new Visit(search, first, 0, Closed: false);

        var target = cells.MiddleOf(goal);
        var (nearest, nearestDistance) = (first, float.MaxValue);
        while (nearest != goal && open.TryDequeue(out var cell, out _))
        {
            if (visits[cell].Closed)
                continue;

            visits[cell].Closed = true;
            if (Vector2.Distance(cells.MiddleOf(cell), target) is var distance && distance < nearestDistance)
                (nearest, nearestDistance) = (cell, distance);

            OpenNeighbours(cell, target, areas);
        }

        return nearest;
    }

    void OpenNeighbours(int cell, Vector2 target, int areas)
    {
        foreach (var (x, y) in Neighbours)
        {
            var next = cell + x + (y * cells.Columns);
            // A diagonal step needs both cells beside it, so that no corner is cut: with 100
            // columns, from 205 to 306 it also asks for 206 and 305.
            if (!cells.Holds(next, areas) || !cells.Holds(cell + x, areas) || !cells.Holds(next - x, areas))
                continue;

            var cost = visits[cell].Cost + (GroundCells.Size * MathF.Sqrt((x * x) + (y * y)));
            // A cheaper way enqueues the cell again; the dearer entry stays queued and is skipped
            // once the cell is closed.
            if (visits[next].Search == search && (visits[next].Closed || visits[next].Cost <= cost))
                continue;

            visits[next] = new Visit(search, cell, cost, Closed: false);
            open.Enqueue(next, cost + (Greed * Vector2.Distance(cells.MiddleOf(next), target)));
        }
    }

    // The trail runs from the goal back to the start; a corner is the last point of it still in view.
    void PullStraight(Vector2 from, int areas, List<Vector3> corners)
    {
        // The first point is taken even when it is not in view, so each round advances. If 4 sees
        // 3 and 2 but not 1, the corner is 2 and the next round begins at 1.
        for (var next = trail.Count - 1; next >= 0; next--)
        {
            while (next > 0 && cells.FreeShare(from, trail[next - 1], areas) == 1)
                next--;

            from = trail[next];
            corners.Add(from.OnGround());
        }
    }

    record struct Visit(int Search, int From, float Cost, bool Closed);
}
