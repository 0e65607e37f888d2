using System.Runtime.InteropServices;

namespace Client;

/// <summary>A level cone of sight: a mesh that covers exactly the ground its node can see.</summary>
public abstract class ViewCone : Component
{
    const int MostObstacles = 256;

    readonly List<Vector3> vertices = [];
    readonly List<int> triangles = [];
    readonly Collider[] obstacles = new Collider[MostObstacles];
    int obstacleCount;

    public float viewRadius { get; set; }

    /// <summary>The whole opening, in degrees.</summary>
    public float viewAngle { get; set; }

    public int obstacleMask { get; set; }

    /// <summary>Rays a degree.</summary>
    public float meshResolution { get; set; }

    public int edgeResolveIterations { get; set; }

    /// <summary>Two neighbouring rays whose lengths differ by more than this have an edge between them.</summary>
    public float edgeDstThreshold { get; set; }

    /// <summary>How far the mesh reaches into what it meets, so that the foot of a wall is seen.</summary>
    public float maskCutawayDst { get; set; } = 0.1f;

    public Mesh viewMesh { get; } = new("View Mesh");

    public Vector3 DirFromAngle(float angleInDegrees, bool angleIsGlobal) =>
        Maths.Heading(angleIsGlobal ? angleInDegrees : angleInDegrees + Maths.YawOf(Node.Forward));

    public ViewCastInfo ViewCast(float globalAngle)
    {
        FindObstacles();
        return Cast(globalAngle);
    }

    /// <summary>Halves the angle between two rays again and again; a side on which no ray fell stays zero.</summary>
    public EdgeInfo FindEdge(ViewCastInfo minViewCast, ViewCastInfo maxViewCast)
    {
        var (minAngle, maxAngle) = (minViewCast.angle, maxViewCast.angle);
        var edge = default(EdgeInfo);
        for (var i = 0; i < edgeResolveIterations; i++)
        {
            var middle = Cast((minAngle + maxAngle) / 2);
            if (middle.hit == minViewCast.hit && !DifferInLength(minViewCast, middle))
                (minAngle, edge) = (middle.angle, edge with { pointA = middle.point });
            else
                (maxAngle, edge) = (middle.angle, edge with { pointB = middle.point });
        }

        return edge;
    }

    public void DrawFieldOfView()
    {
        FindObstacles();
        vertices.Clear();
        triangles.Clear();
        vertices.Add(Vector3.Zero);

        var steps = Math.Max(1, (int)MathF.Round(viewAngle * meshResolution));
        var firstAngle = Maths.YawOf(Node.Forward) - viewAngle / 2;
        var previous = default(ViewCastInfo);
        for (var i = 0; i <= steps; i++)
        {
            var cast = Cast(firstAngle + viewAngle / steps * i);
            if (i > 0 && (cast.hit != previous.hit || (cast.hit && DifferInLength(previous, cast))))
                AddEdge(FindEdge(previous, cast));

            AddToRim(cast.point);
            previous = cast;
        }

        viewMesh.Set(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(triangles));
    }

    protected override void LateFrame() => DrawFieldOfView();

    /// <summary>A thousand rays a frame are tried only against the few obstacles within sight.</summary>
    void FindObstacles() => obstacleCount = Physics.Round(Node.WorldPosition, viewRadius, obstacleMask, obstacles);

    ViewCastInfo Cast(float globalAngle)
    {
        var (eye, direction) = (Node.WorldPosition, Maths.Heading(globalAngle));
        var reach = viewRadius;
        foreach (var obstacle in obstacles.AsSpan(0, obstacleCount))
        {
            if (obstacle.Ray(eye, direction, reach, out var hit))
                reach = hit.Distance;
        }

        return new ViewCastInfo(reach < viewRadius, (eye + direction * reach).Flat(), reach, globalAngle);
    }

    bool DifferInLength(ViewCastInfo one, ViewCastInfo other) => Math.Abs(one.dst - other.dst) > edgeDstThreshold;

    void AddEdge(EdgeInfo edge)
    {
        if (!edge.pointA.IsZero())
            AddToRim(edge.pointA);

        if (!edge.pointB.IsZero())
            AddToRim(edge.pointB);
    }

    void AddToRim(Vector3 point)
    {
        vertices.Add(Node.FromWorld(point) + Vector3.UnitZ * maskCutawayDst);
        if (vertices.Count > 2)
            triangles.AddRange(0, vertices.Count - 2, vertices.Count - 1);
    }

    /// <summary>One ray: whether it met an obstacle, where on the ground it ended, its length and its world yaw.</summary>
    public readonly record struct ViewCastInfo(bool hit, Vector3 point, float dst, float angle);

    /// <summary>The last points found on either side of an obstacle's edge.</summary>
    public readonly record struct EdgeInfo(Vector3 pointA, Vector3 pointB);
}
