using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>The part of the world that a camera or the sun takes in, for leaving out what lies beside it.</summary>
readonly struct Frustum(in Matrix4x4 worldToClip)
{
    readonly Vector256<float> x = Planes(worldToClip.X);
    readonly Vector256<float> y = Planes(worldToClip.Y);
    readonly Vector256<float> z = Planes(worldToClip.Z);
    readonly Vector256<float> w = Planes(worldToClip.W);

    /// <summary>False only if all of the box is outside.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool Touches(in Bounds3 box)
    {
        var reach = Vector256.MaxNative(x * box.Min.X, x * box.Max.X) + Vector256.MaxNative(y * box.Min.Y, y * box.Max.Y)
            + Vector256.MaxNative(z * box.Min.Z, z * box.Max.Z) + w;
        return Vector256.GreaterThanOrEqualAll(reach, Vector256<float>.Zero);
    }

    /// <summary>One coefficient of all six planes: the last clip coordinate plus and minus each of the others.</summary>
    static Vector256<float> Planes(Vector4 row) =>
        Vector256.Create(row.W) + Vector256.Create(row.X, -row.X, row.Y, -row.Y, row.Z, -row.Z, row.Z, row.Z);
}
