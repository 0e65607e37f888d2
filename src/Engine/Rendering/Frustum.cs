namespace Engine;

/// <summary>The part of the world that a camera or the sun takes in, for leaving out what lies beside it.</summary>
readonly struct Frustum(in Matrix4x4 worldToClip)
{
    // Each row is one of the four clip coordinates as a plane.
    readonly Matrix4x4 planes = Matrix4x4.Transpose(worldToClip);

    /// <summary>False only if all of the box is outside.</summary>
    public bool Touches(in Bounds3 box)
    {
        var (centre, half) = (new Vector4(box.Centre, 1), new Vector4(box.Size / 2, 0));
        return Reaches(planes.W + planes.X, centre, half) && Reaches(planes.W - planes.X, centre, half)
            && Reaches(planes.W + planes.Y, centre, half) && Reaches(planes.W - planes.Y, centre, half)
            && Reaches(planes.W + planes.Z, centre, half) && Reaches(planes.W - planes.Z, centre, half);
    }

    static bool Reaches(Vector4 plane, Vector4 centre, Vector4 half) =>
        Vector4.Dot(plane, centre) + Vector4.Dot(Vector4.Abs(plane), half) >= 0;
}
