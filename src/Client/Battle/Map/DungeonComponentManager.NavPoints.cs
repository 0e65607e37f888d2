/*
 * Sorts the map's navigation rows into one list per depth and picks destinations from them.
 * LoadNavPoints has to run before the queries, which choose a list by depth and then narrow it by
 * distance. The "select" queries draw at random among points within the configured search range of
 * the destination, while the "near" ones take the closest at whatever distance.
 */
using Tolvan;

// Where bots can go. Every question is answered with null when no point fits.
public sealed partial class DungeonComponentManager
{
    readonly Dictionary<int, List<NavPointData>> navPoints = [];
    int maxDepth;

    public bool IsHaveNavPoint => navPoints.Count > 0;

    public void LoadNavPoints()
    {
        ClearNavPoint();
        var points = RowsOf(eDungeonComponentType.NavPoint).Select(row => new NavPointData(row));
        foreach (var depth in points.GroupBy(point => point.Depth))
        {
            navPoints[depth.Key] = [.. depth];
            maxDepth = Math.Max(maxDepth, depth.Key);
        }
    }

    public void ClearNavPoint() => navPoints.Clear();

    public NavPointData? GetNavPoint(int index) =>
        navPoints.Values.SelectMany(points => points).FirstOrDefault(point => point.Index == index);

    public NavPointData? GetSelectNavPoint(Vector3 dest, int depth) => AnyInReach(UpToDeepest(depth), dest);

    public NavPointData? GetNearNavPoint(Vector3 dest, int depth) => Nearest(UpToDeepest(depth), dest);

    /// <summary>
    /// The depth is taken exactly here, unlike in the queries without an area: a depth that has no
    /// list gives null, not the deepest list.
    /// </summary>
    public List<NavPointData>? GetAllNavPointInArea(Vector3 center, float dist, int depth) =>
        Within(navPoints.GetValueOrDefault(depth), center, dist);

    public NavPointData? GetSelectNavPointInArea(Vector3 dest, Vector3 center, float dist, int depth) =>
        AnyInReach(GetAllNavPointInArea(center, dist, depth), dest);

    public NavPointData? GetNearNavPointInArea(Vector3 dest, Vector3 center, float dist, int depth) =>
        Nearest(GetAllNavPointInArea(center, dist, depth), dest);

    /// <summary>
    /// Compares squares to spare the root; a point right on the edge counts, so radius 5 accepts a
    /// squared distance of 25.
    /// </summary>
    static List<NavPointData>? Within(List<NavPointData>? points, Vector3 center, float radius) =>
        points?.FindAll(point => Vector3.DistanceSquared(point.Position, center) <= radius * radius);

    static NavPointData? AnyInReach(List<NavPointData>? points, Vector3 from) =>
        Within(points, from, FactorREFData.Instance.data.AiDestinationSearchRange) is { Count: > 0 } near
            ? near[Rand.Range(0, near.Count)]
            : null;

    static NavPointData? Nearest(List<NavPointData>? points, Vector3 from) =>
        points?.MinBy(point => Vector3.DistanceSquared(point.Position, from));

    /// <summary>
    /// With depths 0 to 2 loaded, asking for 5 reads list 2.
    /// </summary>
    List<NavPointData>? UpToDeepest(int depth) => navPoints.GetValueOrDefault(Math.Min(depth, maxDepth));
}
