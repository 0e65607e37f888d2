namespace Engine;

/// <summary>Where one can walk: the shown <see cref="GroundArea"/>s, less the colliders that carve. Masks combine area bits.</summary>
public static class Ground
{
    public const int AllAreas = ~0;

    static readonly List<Component> Pieces = [];
    static readonly List<Collider> Obstacles = new(256);
    static GroundCells? cells;
    static GroundCells? ways;
    static PathFinder? finder;
    static int waysVersion;

    /// <summary>Changes whenever the ground or an obstacle on it does, so that paths can be found anew.</summary>
    internal static int Version { get; private set; }

    static GroundCells Cells => cells ??= BakeCells();

    /// <summary>The ground without what the obstacles cover.</summary>
    static GroundCells Ways
    {
        get
        {
            ways ??= new GroundCells(Cells);
            if (waysVersion != Version)
            {
                ColliderGrid.Settle();
                ways.Obstruct(Cells, Obstacles);
                waysVersion = Version;
            }

            return ways;
        }
    }

    /// <summary>Does now, while a map loads, the work that the first question would otherwise cause.</summary>
    public static void Bake()
    {
        var present = Ways;
        finder ??= new PathFinder(present);
    }

    public static bool Holds(Vector3 point, int areas) => Cells.Holds(point.XZ(), areas);

    /// <summary>The nearest point of those areas, at height 0, if one lies within that distance.</summary>
    public static bool Near(Vector3 point, float within, int areas, out Vector3 found)
    {
        var isNear = Cells.Nearest(point.XZ(), within, areas, out var nearest);
        found = isNear ? nearest.OnGround() : point;
        return isNear && Vector3.Distance(point, found) <= within;
    }

    /// <summary>Walks a straight line and stops where those areas end.</summary>
    /// <returns>Whether an edge came before the end of the line.</returns>
    public static bool Edge(Vector3 from, Vector3 to, int areas, out Vector3 stop)
    {
        var share = Cells.FreeShare(from.XZ(), to.XZ(), areas);
        stop = Vector3.Lerp(from, to, share).Flat();
        return share < 1;
    }

    /// <summary>
    /// Fills in the corners of a way around all obstacles, without its start. A goal that cannot be reached is approached as far
    /// as possible.
    /// </summary>
    /// <returns>Whether the way ends at the ground nearest to the goal.</returns>
    public static bool FindPath(Vector3 from, Vector3 to, int areas, List<Vector3> corners)
    {
        Bake();
        return finder!.Find(from.XZ(), to.XZ(), areas, corners);
    }

    /// <summary>Whether a straight line meets neither an edge of those areas nor an obstacle.</summary>
    internal static bool IsClear(Vector3 from, Vector3 to, int areas) => Ways.FreeShare(from.XZ(), to.XZ(), areas) == 1;

    internal static void AddObstacle(Collider obstacle)
    {
        Obstacles.Add(obstacle);
        ForgetWays();
    }

    internal static void RemoveObstacle(Collider obstacle)
    {
        if (Obstacles.Remove(obstacle))
            ForgetWays();
    }

    internal static void ForgetWays() => Version++;

    internal static void Add(Component piece)
    {
        Pieces.Add(piece);
        Forget();
    }

    internal static void Remove(Component piece)
    {
        if (Pieces.Remove(piece))
            Forget();
    }

    static void Forget()
    {
        (cells, ways, finder) = (null, null, null);
        ForgetWays();
    }

    static GroundCells BakeCells()
    {
        ColliderGrid.Settle();
        return new GroundCells(
            [.. Pieces.OfType<GroundArea>().OrderBy(area => area.Order).Select(area => (area.Footprint, area.Areas))],
            [.. Pieces.OfType<Collider>().Select(wall => wall.Footprint)]);
    }
}
