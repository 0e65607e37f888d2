namespace Engine;

/// <summary>
/// The space in which models, clips, maps and effects are written: right-handed, so that a model's left is +x.
/// The world is left-handed, and this is the one place that mirrors between the two.
/// </summary>
public static class ArtSpace
{
    /// <summary>A place or direction as written, in the world; mirroring twice leads back.</summary>
    public static Vector3 ToWorld(Vector3 written) => written with { X = -written.X };

    /// <summary>A turn as written, in the world.</summary>
    public static Quaternion ToWorld(Quaternion written) => new(written.X, -written.Y, -written.Z, written.W);

    /// <summary>A turn written as three angles in degrees (about z first, then x, then y), in the world.</summary>
    public static Quaternion Turn(Vector3 degrees) => ToWorld(Maths.FromAngles(degrees));

    /// <summary>The level direction of a yaw as written, in the world.</summary>
    public static Vector3 Heading(float yaw) => ToWorld(Maths.Heading(yaw));

    /// <summary>A number in [0, 1) that looks random and is the same on every machine: all irregular art comes from it.</summary>
    public static float Chance(double a, double b)
    {
        var value = 43758.5453 * Math.Sin(127.1 * a + 311.7 * b);
        return (float)(value - Math.Floor(value));
    }
}
