/*
 * Reduces shapes to their outline on the ground plus a range of heights, and answers overlap,
 * distance and ray questions about them. Box and Swept project corner points and let Around wrap
 * them into a convex outline, while Circle keeps a radius and no corners. The questions branch on
 * count, where 0 means a circle. Distance, the ray test and the edge test rely on the corners
 * running counter-clockwise, since that decides which side of an edge is outside.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What a thing covers of the ground, a circle or a convex outline, and the heights between which it stands.</summary>
struct Footprint
{
    /// <summary>
    /// A box seen from above shows at most 6 corners, and moving it along a straight way adds at
    /// most 2.
    /// </summary>
    const int MostCorners = 8;
    /// <summary>
    /// Compared with lengths and with squared lengths; as a square it stands for about 0.003 units.
    /// </summary>
    const float Hair = 1e-5f;

    // Counter-clockwise from above; a circle has none.
    CornerArray corners;
    int count;
    float radius;

    public Vector2 Min { get; private set; }

    public Vector2 Max { get; private set; }

    public float Bottom { get; private set; }

    public float Top { get; private set; }

    public readonly Vector2 Middle => (Min + Max) / 2;

    public static Footprint Circle(Vector3 centre, float radius, float halfHeight) => new()
    {
        radius = radius,
        Min = centre.XZ() - new Vector2(radius),
        Max = centre.XZ() + new Vector2(radius),
        Bottom = centre.Y - halfHeight,
        Top = centre.Y + halfHeight,
    };

    /// <summary>A box as seen from above, however it is turned.</summary>
    public static Footprint Box(Vector3 centre, Vector3 half, in Matrix4x4 toWorld)
    {
        Span<Vector3> points = stackalloc Vector3[8];
        WriteCorners(centre, half, toWorld, points);
        return Around(points);
    }

    /// <summary>All that a box passes over on a straight way.</summary>
    public static Footprint Swept(Vector3 half, in Matrix4x4 toWorld, Vector3 way)
    {
        Span<Vector3> points = stackalloc Vector3[16];
        WriteCorners(Vector3.Zero, half, toWorld, points);
        for (var i = 0; i < 8; i++)
            points[8 + i] = points[i] + way;

        return Around(points);
    }

    /// <summary>
    /// Shapes that just touch count as overlapping, in height as well as on the ground.
    /// </summary>
    public readonly bool Overlaps(in Footprint other)
    {
        if (Bottom > other.Top || other.Bottom > Top || !BoundsOverlap(other.Min, other.Max))
            return false;

        // A circle overlaps whatever lies no farther from its middle than its radius. Distance
        // handles both kinds, so this serves circle against circle too.
        if (count == 0)
            return other.Distance(Middle, out _) <= radius;

        if (other.count == 0)
            return Distance(other.Middle, out _) <= other.radius;

        // Two convex outlines are apart if an edge of either has the whole other one on its outer
        // side.
        return !HasEdgeClearOf(other) && !other.HasEdgeClearOf(this);
    }

    public readonly bool BoundsOverlap(Vector2 min, Vector2 max) =>
        Min.X <= max.X && min.X <= Max.X && Min.Y <= max.Y && min.Y <= Max.Y;

    /// <summary>How far a point lies outside, negative inside, and the direction that leads away.</summary>
    public readonly float Distance(Vector2 point, out Vector2 outward)
    {
        if (count == 0)
        {
            var offset = point - Middle;
            var length = offset.Length();
            // At the very middle no direction leads away, so one is chosen to keep the result a
            // unit vector.
            outward = length > Hair ? offset / length : Vector2.UnitX;
            return length - radius;
        }

        // Two corners make a mere line, which has no inside.
        var inside = count > 2;
        var nearest = float.MaxValue;
        outward = Vector2.UnitX;
        var nearestEdge = Vector2.UnitY;
        for (var i = 0; i < count; i++)
        {
            var edge = Edge(i);
            var offset = point - corners[i];
            inside &= Vector2.Cross(edge, offset) >= 0;
            // Measures from the nearest point of the edge instead of its first corner; the clamp
            // keeps that point between the two corners.
            offset -= edge * Maths.Clamp01(Vector2.Dot(offset, edge) / edge.LengthSquared());
            if (offset.LengthSquared() < nearest)
                (nearest, outward, nearestEdge) = (offset.LengthSquared(), offset, edge);
        }

        var distance = MathF.Sqrt(nearest);
        // Inside, the offset points away from the edge, and on the edge it is too short to divide
        // by, so the edge's own normal is used. For a square from (0, 0) to (2, 2), the point (3,
        // 1) gives 1 and (1.5, 1) gives -0.5, both with (1, 0) as outward.
        outward = inside || distance < Hair ? Outward(nearestEdge).Normalized() : outward / distance;
        return inside ? -distance : distance;
    }

    /// <summary>Where a ray enters. One that begins inside never does.</summary>
    public readonly bool Meets(Vector3 from, Vector3 unit, float length, out float distance, out Vector3 normal)
    {
        // The solid is what lies behind all its faces, so each face can only raise Enter or lower
        // Leave; the ray meets it if some stretch remains.
        var span = new Passage(float.NegativeInfinity, length, -unit);
        span.Clip(Vector3.UnitY, Top - from.Y, unit.Y);
        span.Clip(-Vector3.UnitY, from.Y - Bottom, -unit.Y);

        var (start, way) = (from.XZ(), unit.XZ());
        if (count == 0)
            ClipToCircle(ref span, start - Middle, way);

        for (var i = 0; i < count; i++)
        {
            var outward = Outward(Edge(i));
            span.Clip(outward.OnGround(), Vector2.Dot(outward, corners[i] - start), Vector2.Dot(outward, way));
        }

        // Meaningful only when the result is true; otherwise it may be negative or infinite.
        distance = span.Enter;
        var meets = span.Enter >= 0 && span.Enter <= span.Leave;
        normal = meets ? span.Normal.Normalized() : default;
        return meets;
    }

    static void WriteCorners(Vector3 centre, Vector3 half, in Matrix4x4 toWorld, Span<Vector3> into)
    {
        for (var i = 0; i < 8; i++)
        {
            // The three low bits of i choose the sides of x, y and z: 5 gives (1, -1, 1).
            var side = new Vector3(((i & 1) * 2) - 1, (i & 2) - 1, ((i & 4) / 2) - 1);
            into[i] = Vector3.Transform(centre + (half * side), toWorld);
        }
    }

    // Wraps a string around the points, from the leftmost one on.
    static Footprint Around(ReadOnlySpan<Vector3> points)
    {
        var (low, high, first) = (points[0], points[0], points[0].XZ());
        foreach (var point in points)
        {
            (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
            // The small share of z breaks ties between points equally far left. The start must be
            // a true corner, or the wrapping would not come back to it.
            if (point.X + (point.Z * 0.01f) < first.X + (first.Y * 0.01f))
                first = point.XZ();
        }

        var print = new Footprint { Min = low.XZ(), Max = high.XZ(), Bottom = low.Y, Top = high.Y };
        var corner = first;
        do
        {
            print.corners[print.count++] = corner;
            corner = NextCorner(points, corner);
        }
        while (print.count < MostCorners && Vector2.DistanceSquared(corner, first) > Hair);

        // All points coincide from above, so there is no edge to measure; it becomes a circle of
        // radius 0.
        if (print.count == 1)
            print.count = 0;

        return print;
    }

    static Vector2 NextCorner(ReadOnlySpan<Vector3> points, Vector2 corner)
    {
        var best = Vector2.Zero;
        foreach (var point in points)
        {
            var way = point.XZ() - corner;
            // Such a point counts as the corner itself, like the top and bottom corners of an
            // upright box.
            if (way.LengthSquared() <= Hair)
                continue;

            var turn = Vector2.Cross(best, way);
            var straight = turn * turn <= Hair * Hair * best.LengthSquared() * way.LengthSquared();
            // Turning to the rightmost point leaves the others on the left, which makes the order
            // counter-clockwise. Of points in one line the farthest wins, so none in the middle of
            // an edge becomes a corner.
            if (straight ? way.LengthSquared() > best.LengthSquared() : turn < 0)
                best = way;
        }

        return corner + best;
    }

    static Vector2 Outward(Vector2 edge) => new(edge.Y, -edge.X);

    readonly Vector2 Edge(int index) => corners[index + 1 == count ? 0 : index + 1] - corners[index];

    readonly bool HasEdgeClearOf(in Footprint other)
    {
        for (var i = 0; i < count; i++)
        {
            var edge = Edge(i);
            var clear = true;
            for (var j = 0; clear && j < other.count; j++)
                clear = Vector2.Cross(edge, other.corners[j] - corners[i]) < 0;

            if (clear)
                return true;
        }

        return false;
    }

    readonly void ClipToCircle(ref Passage span, Vector2 offset, Vector2 way)
    {
        // Terms of the quadratic equation for the distances at which the ray crosses the circle.
        // With radius 1 and a start 3 units before the middle, heading for it, they are 1, 3 and
        // 8; room is then 1, and the ray enters at 2 and leaves at 4.
        var (speed, towards, outside) = (way.LengthSquared(), -Vector2.Dot(offset, way), offset.LengthSquared() - (radius * radius));
        var room = (towards * towards) - (speed * outside);
        // A nearly vertical ray crosses no side, so it only matters whether it starts outside the
        // circle; dividing by its speed would fail.
        if (speed < Hair ? outside > 0 : room < 0)
        {
            span.Leave = float.NegativeInfinity;
        }
        else if (speed >= Hair)
        {
            var enter = (towards - MathF.Sqrt(room)) / speed;
            span.Leave = MathF.Min(span.Leave, (towards + MathF.Sqrt(room)) / speed);
            if (enter > span.Enter)
                (span.Enter, span.Normal) = (enter, (offset + (way * enter)).OnGround());
        }
    }

    /// <summary>
    /// The corners lie within the struct itself, so copying a Footprint copies them and needs no
    /// array on the heap.
    /// </summary>
    [InlineArray(MostCorners)]
    struct CornerArray
    {
        Vector2 first;
    }

    /// <summary>The stretch of a ray that lies behind every face seen so far.</summary>
    record struct Passage(float Enter, float Leave, Vector3 Normal)
    {
        /// <summary>
        /// Room is how far the face lies ahead along its outward direction, and speed how fast the
        /// ray moves that way. From height 5 straight down to a top at 2, they are -3 and -1, so it
        /// enters at 3. A ray parallel to the face and outside it can never enter.
        /// </summary>
        public void Clip(Vector3 outward, float room, float speed)
        {
            if (speed > 0)
                Leave = MathF.Min(Leave, room / speed);
            else if (speed < 0 && room / speed > Enter)
                (Enter, Normal) = (room / speed, outward);
            else if (speed == 0 && room < 0)
                Leave = float.NegativeInfinity;
        }
    }
}
