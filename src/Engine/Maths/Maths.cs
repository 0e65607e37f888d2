namespace Engine;

/// <summary>The arithmetic of places, turns and blends. Angles are degrees; yaw 0 faces +z and yaw 90 faces +x.</summary>
public static class Maths
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    const float ShortestDirection = 1e-5f;
    const float SameSquaredDistance = 1e-10f;

    public static float Clamp01(float value) => value > 0 ? MathF.Min(value, 1) : 0;

    /// <summary>A blend that stays between its ends.</summary>
    public static float Lerp(float from, float to, float share) => float.Lerp(from, to, Clamp01(share));

    /// <inheritdoc cref="Lerp(float, float, float)"/>
    public static Vector3 Lerp(Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, Clamp01(share));

    /// <summary>Where a value lies between two ends, 0 to 1.</summary>
    public static float InverseLerp(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    /// <summary>0 below the first edge, 1 above the second, and an S between them.</summary>
    public static float SmoothStep(float edge0, float edge1, float value)
    {
        var share = InverseLerp(edge0, edge1, value);
        return share * share * (3 - (2 * share));
    }

    /// <summary>The value wrapped into 0 up to the length.</summary>
    public static float Repeat(float value, float length) => Math.Clamp(value - (MathF.Floor(value / length) * length), 0, length);

    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, 2 * length) - length);

    /// <summary>The shortest turn from one heading to another, −180 to 180.</summary>
    public static float DeltaAngle(float from, float to) => Repeat(to - from, 360) is var turn && turn > 180 ? turn - 360 : turn;

    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.CopySign(step, to - from);

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step) =>
        Vector3.Distance(from, to) <= step ? to : from + ((to - from).Normalized() * step);

    /// <summary>Whether two points are so near that the game counts them as one.</summary>
    public static bool Same(Vector3 one, Vector3 other) => Vector3.DistanceSquared(one, other) < SameSquaredDistance;

    public static bool IsZero(this Vector3 vector) => Same(vector, Vector3.Zero);

    /// <summary>The direction with length 1, or zero for a vector too short to have one.</summary>
    public static Vector3 Normalized(this Vector3 vector) =>
        vector.Length() is > ShortestDirection and var length ? vector / length : default;

    /// <inheritdoc cref="Normalized(Vector3)"/>
    public static Vector2 Normalized(this Vector2 vector) =>
        vector.Length() is > ShortestDirection and var length ? vector / length : default;

    public static Vector3 Limited(this Vector3 vector, float length) =>
        vector.Length() > length ? vector.Normalized() * length : vector;

    public static Vector2 Limited(this Vector2 vector, float length) =>
        vector.Length() > length ? vector.Normalized() * length : vector;

    /// <summary>The same place at height 0.</summary>
    public static Vector3 Flat(this Vector3 point) => point with { Y = 0 };

    /// <summary>A place as seen from above.</summary>
    public static Vector2 XZ(this Vector3 point) => new(point.X, point.Z);

    /// <summary>A place on a screen, without its depth.</summary>
    public static Vector2 XY(this Vector3 point) => new(point.X, point.Y);

    /// <summary>The place in the world of a point seen from above.</summary>
    public static Vector3 OnGround(this Vector2 point, float height = 0) => new(point.X, height, point.Y);

    public static Vector3 Turned(this Vector3 vector, Quaternion turn) => Vector3.Transform(vector, turn);

    /// <summary>The angle between two directions, 0 to 180; 0 when one of them is none.</summary>
    public static float Angle(Vector3 one, Vector3 other)
    {
        var lengths = one.Length() * other.Length();
        return lengths < SameSquaredDistance ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(one, other) / lengths, -1, 1)) * ToDegrees;
    }

    public static float Angle(Quaternion one, Quaternion other) =>
        2 * MathF.Acos(MathF.Min(MathF.Abs(Quaternion.Dot(one, other)), 1)) * ToDegrees;

    /// <summary>The heading of a direction, 0 to 360.</summary>
    public static float YawOf(Vector3 direction) => Repeat(MathF.Atan2(direction.X, direction.Z) * ToDegrees, 360) % 360;

    /// <summary>The level direction of a heading.</summary>
    public static Vector3 Heading(float yaw) => new(float.SinPi(yaw / 180), 0, float.CosPi(yaw / 180));

    public static Quaternion FromYaw(float yaw) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * ToRadians);

    /// <summary>The turn about z, then x, then y. A positive x looks down.</summary>
    public static Quaternion FromAngles(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * ToRadians, angles.X * ToRadians, angles.Z * ToRadians);

    /// <inheritdoc cref="FromAngles(Vector3)"/>
    public static Quaternion FromAngles(float x, float y, float z) => FromAngles(new Vector3(x, y, z));

    /// <summary>The angles that <see cref="FromAngles(Vector3)"/> takes, each 0 to 360.</summary>
    public static Vector3 ToAngles(Quaternion turn)
    {
        var m = Matrix4x4.CreateFromQuaternion(turn);
        var level = float.Hypot(m.M31, m.M33);
        var pitch = MathF.Atan2(-m.M32, level);

        // Looking straight up or down, yaw and roll are one turn: it is told as yaw.
        var (yaw, roll) = level > 1e-4f ? (MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22)) : (MathF.Atan2(-m.M13, m.M11), 0);
        return new Vector3(Positive(pitch), Positive(yaw), Positive(roll));

        static float Positive(float radians) => Repeat(radians * ToDegrees, 360) % 360;
    }

    /// <summary>The turn that faces a direction and stays upright; no turn for no direction.</summary>
    public static Quaternion LookRotation(Vector3 forward) => LookRotation(forward, Vector3.UnitY);

    public static Quaternion LookRotation(Vector3 forward, Vector3 up)
    {
        var z = forward.Normalized();
        if (z == Vector3.Zero)
            return Quaternion.Identity;

        var x = Vector3.Cross(up, z).Normalized();
        if (x == Vector3.Zero)
            x = Vector3.Cross(MathF.Abs(z.Y) > 0.5f ? Vector3.UnitZ * -MathF.Sign(z.Y) : Vector3.UnitY, z).Normalized();

        return FromAxes(x, Vector3.Cross(z, x), z);
    }

    /// <summary>The turn that carries the world's axes to these, which have length 1 and stand at right angles.</summary>
    public static Quaternion FromAxes(Vector3 x, Vector3 y, Vector3 z) =>
        Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));

    /// <summary>A blend of turns, the short way, that stays between its ends.</summary>
    public static Quaternion Slerp(Quaternion from, Quaternion to, float share) =>
        Quaternion.Normalize(Quaternion.Slerp(from, to, Clamp01(share)));

    /// <summary>One step of a critically damped spring that arrives in about the smooth time and never overshoots.</summary>
    public static Vector3 SmoothDamp(Vector3 from, Vector3 to, ref Vector3 velocity, float smoothTime, float seconds)
    {
        var stiffness = 2 / MathF.Max(smoothTime, 1e-4f);
        var decay = MathF.Exp(-stiffness * seconds);
        var offset = from - to;
        var push = (velocity + (offset * stiffness)) * seconds;
        var left = (offset + push) * decay;
        var overshot = Vector3.Dot(offset, left) < 0;

        velocity = overshot ? Vector3.Zero : (velocity - (push * stiffness)) * decay;
        return overshot ? to : to + left;
    }

    public static Vector3 Bezier(Vector3 from, Vector3 pull, Vector3 to, float share) =>
        Vector3.Lerp(Vector3.Lerp(from, pull, share), Vector3.Lerp(pull, to, share), share);

    public static Vector3 Bezier(Vector3 from, Vector3 firstPull, Vector3 secondPull, Vector3 to, float share) =>
        Vector3.Lerp(Bezier(from, firstPull, secondPull, share), Bezier(firstPull, secondPull, to, share), share);

    /// <summary>Smooth noise from 0 to 1, always the same for the same point.</summary>
    public static float Noise(float x, float y)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var across = SmoothStep(0, 1, x - column);
        var lower = float.Lerp(Corner(column, row), Corner(column + 1, row), across);
        var upper = float.Lerp(Corner(column, row + 1), Corner(column + 1, row + 1), across);
        return float.Lerp(lower, upper, SmoothStep(0, 1, y - row));

        static float Corner(int column, int row)
        {
            var hash = ((uint)column * 0x9E3779B1) + ((uint)row * 0x85EBCA77) + 0x165667B1;
            hash = (hash ^ (hash >> 15)) * 0x2C1B3C6D;
            return ((hash ^ (hash >> 13)) & 0xFFFF) / 65535f;
        }
    }
}
