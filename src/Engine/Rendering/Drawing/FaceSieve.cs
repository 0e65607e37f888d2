using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>Picks out the triangles of a mesh that a view can see: those that face it and are not beside it.</summary>
/// <remarks>
/// PERF: a software rasteriser shades every vertex on one thread before it drops a triangle, at many times the cost of this test.
/// </remarks>
sealed class FaceSieve
{
    /// <summary>Metres by which <c>lit.vert</c> moves a swaying plant at most.</summary>
    const float Sway = .16f;

    const int Lanes = 8;
    const int FewestTriangles = 250;

    static Triangle[] kept = [];

    readonly Mesh mesh;
    readonly List<Bundle> bundles = [];

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public FaceSieve(Mesh mesh)
    {
        this.mesh = mesh;
        var vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        foreach (ref readonly var triangle in Triangles)
        {
            var (a, b, c) = (vertices[triangle.A], vertices[triangle.B], vertices[triangle.C]);
            var normal = Vector3.Cross(b.Place - a.Place, c.Place - a.Place);
            var sways = a.Sways || b.Sways || c.Sways;
            var bends = sways || a.Bone != b.Bone || a.Bone != c.Bone;
            if (bundles.Count == 0 || bundles[^1].Count == Lanes || (!bends && bundles[^1].Matrix != a.Bone + 1))
                bundles.Add(new Bundle { Matrix = a.Bone + 1, Bounds = Bounds3.Empty });

            // A triangle that bends has no plane to go by; that of zeros has every eye in front of it.
            var plane = bends ? Vector4.Zero : new Vector4(normal, -Vector3.Dot(normal, a.Place));
            var bounds = Bounds3.Empty.With(a.Place).With(b.Place).With(c.Place).Grown(sways ? Sway : 0);
            CollectionsMarshal.AsSpan(bundles)[^1].Add(plane, bounds);
        }
    }

    ReadOnlySpan<Triangle> Triangles => MemoryMarshal.Cast<int, Triangle>(CollectionsMarshal.AsSpan(mesh.Indices));

    /// <summary>A graphics card drops triangles faster by itself, and a small mesh is not worth sending its indices anew.</summary>
    public static bool PaysFor(Mesh mesh) => Gpu.IsSoftware && mesh.TriangleCount >= FewestTriangles;

    /// <summary>The indices of the triangles to draw; they hold until any sieve is used again.</summary>
    /// <param name="pose">The matrix of the mesh's own node, then one for each bone.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public ReadOnlySpan<int> Sift(ReadOnlySpan<Matrix4x4> pose, in Matrix4x4 worldToClip)
    {
        var triangles = Triangles;
        if (kept.Length < triangles.Length)
            kept = new Triangle[2 * triangles.Length];

        // Bones carry their triangles out of the bundles' bounds.
        var (frustum, isRigid) = (new Frustum(pose[0] * worldToClip), pose.Length == 1);
        var (into, count, first) = (kept, 0, 0);
        var (matrix, eye) = (-1, Vector4.Zero);
        foreach (ref readonly var bundle in CollectionsMarshal.AsSpan(bundles))
        {
            if (bundle.Matrix != matrix)
                (matrix, eye) = (bundle.Matrix, EyeOf(pose[bundle.Matrix] * worldToClip));

            if (!isRigid || frustum.Touches(bundle.Bounds))
            {
                for (var facing = bundle.Facing(eye); facing != 0; facing &= facing - 1)
                    into[count++] = triangles[first + BitOperations.TrailingZeroCount(facing)];
            }

            first += bundle.Count;
        }

        return MemoryMarshal.Cast<Triangle, int>(into.AsSpan(0, count));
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

    readonly record struct Triangle(int A, int B, int C);

    /// <summary>
    /// Triangles in a row that one matrix of the pose moves, with their planes at rest side by side, to be tested at once.
    /// </summary>
    struct Bundle
    {
        public int Matrix;
        public int Count;
        public Bounds3 Bounds;

        Vector256<float> x, y, z, w;

        public void Add(Vector4 plane, Bounds3 bounds)
        {
            (x, y) = (x.WithElement(Count, plane.X), y.WithElement(Count, plane.Y));
            (z, w) = (z.WithElement(Count, plane.Z), w.WithElement(Count, plane.W));
            Bounds = Bounds.With(bounds);
            Count++;
        }

        /// <summary>A bit for each triangle that has the eye on its outside.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public readonly uint Facing(Vector4 eye)
        {
            var heights = x * eye.X + y * eye.Y + z * eye.Z + w * eye.W;
            return Vector256.GreaterThanOrEqual(heights, Vector256<float>.Zero).ExtractMostSignificantBits() & (1u << Count) - 1;
        }
    }
}
