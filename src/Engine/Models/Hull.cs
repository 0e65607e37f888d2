namespace Engine;

/// <summary>The inside of a closed part that moves with one bone. Faces of other parts that lie in it need no drawing.</summary>
/// <remarks>It is what lies behind all of the part's faces: the whole of a convex part, and less than the whole of any other.</remarks>
sealed class Hull(int bone)
{
    /// <summary>
    /// Metres by which a face is moved outwards for the test: a lid that touches is buried, one that lies flush is not.
    /// </summary>
    const float Lift = 2e-4f;

    const float Tolerance = Lift / 2;
    const float SmallestSide = 1e-8f;

    readonly List<Plane> sides = [];
    Bounds3 bounds = Bounds3.Empty;

    public void AddFace(ReadOnlySpan<MeshVertex> corners)
    {
        foreach (var corner in corners)
            bounds = bounds.With(corner.Place);

        for (var i = 2; i < corners.Length; i++)
        {
            var outwards = Vector3.Cross(corners[i - 1].Place - corners[0].Place, corners[i].Place - corners[0].Place);
            if (outwards.Length() > SmallestSide)
                sides.Add(Plane.Normalize(new Plane(outwards, -Vector3.Dot(outwards, corners[0].Place))));
        }
    }

    public bool Buries(ReadOnlySpan<MeshVertex> corners, Vector3 normal)
    {
        foreach (var corner in corners)
        {
            if (corner.Bone != bone || corner.Sways || !Holds(corner.Place + normal * Lift))
                return false;
        }

        return true;
    }

    bool Holds(Vector3 point)
    {
        if (Vector3.LessThanAny(point, bounds.Min - new Vector3(Tolerance))
            || Vector3.GreaterThanAny(point, bounds.Max + new Vector3(Tolerance)))
        {
            return false;
        }

        foreach (var side in sides)
        {
            if (Plane.DotCoordinate(side, point) > Tolerance)
                return false;
        }

        return true;
    }
}
