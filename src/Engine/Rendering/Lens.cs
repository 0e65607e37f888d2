namespace Engine;

/// <summary>A place, a direction and an opening from which the world is seen.</summary>
/// <param name="Fov">The opening from top to bottom, in degrees.</param>
/// <param name="Aspect">Width over height.</param>
readonly record struct Lens(Vector3 Eye, Quaternion Rotation, float Fov, float Aspect, float Near, float Far)
{
    /// <summary>Half the height that a flat view takes in; 0 for perspective.</summary>
    public float FlatSize { get; init; }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>To OpenGL's clip space, whose depth runs from -1 to 1.</summary>
    public Matrix4x4 WorldToClip
    {
        get
        {
            var half = HalfSize(1);
            var projection = new Matrix4x4 { M11 = 1 / half.X, M22 = 1 / half.Y };
            var depth = Far - Near;
            if (FlatSize > 0)
                (projection.M33, projection.M43, projection.M44) = (2 / depth, -(Far + Near) / depth, 1);
            else
                (projection.M33, projection.M43, projection.M34) = ((Far + Near) / depth, -2 * Far * Near / depth, 1);

            return Matrix4x4.CreateTranslation(-Eye) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation)) * projection;
        }
    }

    /// <summary>The turn of something that looks at a model's face from that yaw, as art is written, and that far down.</summary>
    public static Quaternion Facing(float yaw, float pitch) => ArtSpace.Turn(new Vector3(pitch, yaw + 180, 0));

    /// <summary>x and y from 0 to 1 across the picture, from its lower left; z is the distance in front of the eye.</summary>
    public Vector3 ToViewport(Vector3 world)
    {
        var local = Vector3.Transform(world - Eye, Quaternion.Conjugate(Rotation));
        var half = HalfSize(local.Z == 0 ? 1e-6f : local.Z);
        return new Vector3(new Vector2(local.X, local.Y) / half / 2 + new Vector2(.5f), local.Z);
    }

    public Vector3 FromViewport(Vector3 point)
    {
        var across = (new Vector2(point.X, point.Y) * 2 - Vector2.One) * HalfSize(point.Z);
        return Eye + Vector3.Transform(new Vector3(across, point.Z), Rotation);
    }

    public Ray RayThrough(Vector2 viewport)
    {
        var start = FromViewport(new Vector3(viewport, Near));
        return new Ray(start, Vector3.Normalize(FromViewport(new Vector3(viewport, Far)) - start));
    }

    /// <summary>Half the width and height of what is seen at a distance.</summary>
    public Vector2 HalfSize(float distance) =>
        new Vector2(Aspect, 1) * (FlatSize > 0 ? FlatSize : distance * MathF.Tan(float.DegreesToRadians(Fov) / 2));
}
