/*
 * Sorts colliders by the bounds of their footprints into square cells, so that a query looks only
 * at the cells it covers. A change merely puts the collider on a list; the next Settle measures it
 * and moves it to its new cells. Near settles by itself, but code that reads a Footprint directly
 * must call Settle first. The state is static and the lists are reused without a lock.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Finds the colliders near a place. The grid wraps around, so it serves a world of any size.</summary>
static class ColliderGrid
{
    const int Side = 64;
    const float CellSize = 6;
    const int RoomInCell = 16;

    /// <summary>
    /// Cells repeat after 64 * 6 = 384 units, so colliders that far apart share a list and only the
    /// bounds test in Near tells them apart.
    /// </summary>
    static readonly List<Collider>[] Cells = [.. Enumerable.Range(0, Side * Side).Select(_ => new List<Collider>(RoomInCell))];
    static readonly List<Collider> Changed = [];
    static readonly List<Collider> Found = [];
    static int search;

    public static void MarkChanged(Collider collider)
    {
        if (collider.GridEntry.Changed)
            return;

        collider.GridEntry.Changed = true;
        Changed.Add(collider);
    }

    /// <summary>
    /// The default range has no columns, so the collider leaves its old cells and joins none.
    /// </summary>
    public static void Remove(Collider collider) => Place(collider, default);

    /// <summary>Measures every collider that has moved or changed its shape.</summary>
    public static void Settle()
    {
        if (Changed.Count == 0)
            return;

        foreach (var collider in Changed)
        {
            collider.GridEntry.Changed = false;
            // Hidden since it was marked, and Remove has already taken it out of its cells.
            if (!collider.IsShown)
                continue;

            collider.Measure();
            Place(collider, CellRange.Over(collider.Footprint.Min, collider.Footprint.Max));
        }

        Changed.Clear();
    }

    /// <summary>The colliders on those layers whose bounds touch these. The answer holds until the next call.</summary>
    public static ReadOnlySpan<Collider> Near(Vector2 min, Vector2 max, int layers)
    {
        Settle();
        Found.Clear();
        // A collider may lie in several cells; the number of the search, noted on it, lets it be
        // looked at once.
        search++;

        var range = CellRange.Over(min, max);
        for (var i = 0; i < range.Count; i++)
        {
            foreach (var collider in CollectionsMarshal.AsSpan(range.Cell(i)))
            {
                if (collider.GridEntry.Search == search)
                    continue;

                collider.GridEntry.Search = search;
                if ((layers & (1 << collider.Node.Layer)) != 0 && collider.Footprint.BoundsOverlap(min, max))
                    Found.Add(collider);
            }
        }

        return CollectionsMarshal.AsSpan(Found);
    }

    static void Place(Collider collider, CellRange range)
    {
        var old = collider.GridEntry.Cells;
        if (old == range)
            return;

        for (var i = 0; i < old.Count; i++)
            old.Cell(i).Remove(collider);

        for (var i = 0; i < range.Count; i++)
            range.Cell(i).Add(collider);

        collider.GridEntry.Cells = range;
    }

    /// <summary>What the grid notes on each collider.</summary>
    public struct Entry
    {
        public CellRange Cells;
        public int Search;
        public bool Changed;
    }

    public readonly record struct CellRange(int Column, int Row, int Columns, int Rows)
    {
        public int Count => Columns * Rows;

        public static CellRange Over(Vector2 min, Vector2 max)
        {
            // Rounds down, also below zero: bounds from 5 to 13 give 0 and 2, thus a span of 3
            // cells.
            var first = Vector2.Round(min / CellSize, MidpointRounding.ToNegativeInfinity);
            var span = Vector2.Round(max / CellSize, MidpointRounding.ToNegativeInfinity) - first + Vector2.One;
            // A range of more than Side cells would wrap onto itself and name the same cell twice.
            return new CellRange((int)first.X, (int)first.Y, Math.Clamp((int)span.X, 0, Side), Math.Clamp((int)span.Y, 0, Side));
        }

        /// <summary>
        /// The mask wraps negative numbers too, as Side is a power of two: column -1 becomes 63.
        /// </summary>
        public List<Collider> Cell(int index) =>
            Cells[(((Row + (index / Columns)) & (Side - 1)) * Side) + ((Column + (index % Columns)) & (Side - 1))];
    }
}
