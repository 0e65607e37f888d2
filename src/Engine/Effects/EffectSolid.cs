/*
 * Builds two fixed solids once, a ball and a rough chunk, as flat lists of triangles that are
 * shared by whatever draws them. Corners and index triples go through the constructor, which works
 * out a normal for each face.
 */
namespace Engine;

/// <summary>A convex body, about one unit in radius, of which effects show the faces that look at the camera.</summary>
sealed class EffectSolid
{
    public static readonly EffectSolid Ball = MakeBall();

    public static readonly EffectSolid Chunk = new(
        [
            new(-1, -1, -1), new(1, -1, -1), new(1, -1, 1), new(-1, -1, 1),
            new(-.5f, 1, -.7f), new(.7f, 1, -.5f), new(.5f, 1, .7f), new(-.7f, 1, .5f),
        ],
        [0, 1, 2, 0, 2, 3, 4, 6, 5, 4, 7, 6, 0, 4, 5, 0, 5, 1, 1, 5, 6, 1, 6, 2, 2, 6, 7, 2, 7, 3, 3, 7, 4, 3, 4, 0]);

    /// <summary>
    /// Takes three indices a face, in either winding, since Face turns the normals outward itself.
    /// </summary>
    EffectSolid(Vector3[] corners, int[] triangles)
    {
        Faces = [.. triangles.Chunk(3).Select(face => Face(corners[face[0]], corners[face[1]], corners[face[2]]))];
    }

    /// <summary>Triangles with their outward normals.</summary>
    public (Vector3 A, Vector3 B, Vector3 C, Vector3 Normal)[] Faces { get; }

    static EffectSolid MakeBall()
    {
        // Two points and two staggered rings of five: twenty faces.
        const int Around = 5;
        const float RingHeight = .447f;
        const float RingRadius = .894f;
        List<Vector3> corners = [Vector3.UnitY, -Vector3.UnitY];
        List<int> triangles = [];
        for (var i = 0; i < Around; i++)
        {
            // Corners 0 and 1 are the poles; the upper ring takes even indices from 2, the lower
            // odd ones from 3. For i = 4 the neighbours wrap round to 2 and 3.
            corners.Add(Maths.Heading(i * 72) * RingRadius + Vector3.UnitY * RingHeight);
            corners.Add(Maths.Heading(i * 72 + 36) * RingRadius - Vector3.UnitY * RingHeight);
            var (high, low, nextHigh, nextLow) = (2 + 2 * i, 3 + 2 * i, 2 + 2 * ((i + 1) % Around), 3 + 2 * ((i + 1) % Around));
            triangles.AddRange([0, high, nextHigh, 1, low, nextLow, high, low, nextHigh, low, nextHigh, nextLow]);
        }

        return new EffectSolid([.. corners], [.. triangles]);
    }

    static (Vector3, Vector3, Vector3, Vector3) Face(Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        // A normal that points towards the origin is flipped, which is right only while the origin
        // lies inside the body.
        return (a, b, c, Vector3.Dot(normal, a) < 0 ? -normal : normal);
    }
}
