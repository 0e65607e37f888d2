namespace Engine;

/// <summary>A half line through the world; its direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + (Direction * distance);

    /// <summary>Where it meets the level plane of that height, if it ever does.</summary>
    public bool MeetsLevel(float height, out Vector3 point)
    {
        var distance = (height - Origin.Y) / Direction.Y;
        var meets = float.IsFinite(distance) && distance >= 0;
        point = meets ? At(distance) : Origin;
        return meets;
    }
}
