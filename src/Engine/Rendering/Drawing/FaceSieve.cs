using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Picks out the triangles of a mesh that a view can see: those that face it and are not beside it.</summary>
/// <remarks>
/// PERF: a software rasteriser shades every vertex on one thread before it drops a triangle, at twenty times the cost of this test.
/// </remarks>
sealed class FaceSieve
{
    /// <summary>So many triangles in a row lie close together, and are tested against the edges of the view as one.</summary>
    const int RunLength = 32;

    /// <summary>Metres by which <c>lit.vert</c> moves a swaying plant at most.</summary>
    const float Sway = .16f;

    /// <summary>A plane that has every eye in front of it.</summary>
    static readonly Face Bending = new(Vector4.Zero, 0);

    static int[] kept = [];

    readonly Mesh mesh;
    readonly Face[] faces;
    readonly Bounds3[] runs;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public FaceSieve(Mesh mesh)
    {
        this.mesh = mesh;
        faces = new Face[mesh.TriangleCount];
        runs = new Bounds3[(faces.Length + RunLength - 1) / RunLength];
        Array.Fill(runs, Bounds3.Empty);

        var vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        var indices = CollectionsMarshal.AsSpan(mesh.Indices);
        for (var i = 0; i < faces.Length; i++)
        {
            var (a, b, c) = (vertices[indices[3 * i]], vertices[indices[3 * i + 1]], vertices[indices[3 * i + 2]]);
            var normal = Vector3.Cross(b.Place - a.Place, c.Place - a.Place);
            var sways = a.Sways || b.Sways || c.Sways;
            faces[i] = a.Bone == b.Bone && a.Bone == c.Bone && !sways
                ? new Face(new Vector4(normal, -Vector3.Dot(normal, a.Place)), a.Bone + 1)
                : Bending;

            ref var run = ref runs[i / RunLength];
            run = run.With(Bounds3.Empty.With(a.Place).With(b.Place).With(c.Place).Grown(sways ? Sway : 0));
        }
    }

    /// <summary>The indices of the triangles to draw; they hold until any sieve is used again.</summary>
    /// <param name="pose">The matrix of the mesh's own node, then one for each bone.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public ReadOnlySpan<int> Sift(ReadOnlySpan<Matrix4x4> pose, in Matrix4x4 worldToClip)
    {
        Span<Vector4> eyes = stackalloc Vector4[pose.Length];
        for (var i = 0; i < pose.Length; i++)
            eyes[i] = EyeOf(pose[i] * worldToClip);

        var indices = CollectionsMarshal.AsSpan(mesh.Indices);
        if (kept.Length < indices.Length)
            kept = new int[2 * indices.Length];

        // Bones carry their triangles out of the runs' bounds.
        var (frustum, isRigid) = (new Frustum(pose[0] * worldToClip), pose.Length == 1);
        var (into, count) = (kept, 0);
        for (var run = 0; run < runs.Length; run++)
        {
            if (isRigid && !frustum.Touches(runs[run]))
                continue;

            for (var i = run * RunLength; i < Math.Min(faces.Length, (run + 1) * RunLength); i++)
            {
                (into[count], into[count + 1], into[count + 2]) = (indices[3 * i], indices[3 * i + 1], indices[3 * i + 2]);
                count += Vector4.Dot(faces[i].Plane, eyes[faces[i].Matrix]) >= 0 ? 3 : 0;
            }
        }

        return into.AsSpan(0, count);
    }

    /// <summary>
    /// The point that a matrix sends to no place of the picture, in four coordinates: the direction to the eye for a flat lens.
    /// Its sign turns with the winding of the triangles, so a mirrored mesh needs no care.
    /// </summary>
    static Vector4 EyeOf(in Matrix4x4 toClip)
    {
        var columns = Matrix4x4.Transpose(toClip);
        var (x, y, w) = (columns.X, columns.Y, columns.W);
        var (xy, yw, wx) = (Cross(x, y), Cross(y, w), Cross(w, x));
        return new Vector4(-(yw * x.W + wx * y.W + xy * w.W), Vector3.Dot(xy, w.AsVector3()));

        static Vector3 Cross(Vector4 a, Vector4 b) => Vector3.Cross(a.AsVector3(), b.AsVector3());
    }

    /// <param name="Plane">At rest; positive on the outside.</param>
    /// <param name="Matrix">The index of the pose's matrix that moves it.</param>
    readonly record struct Face(Vector4 Plane, int Matrix);
}
