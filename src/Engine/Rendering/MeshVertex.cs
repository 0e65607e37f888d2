using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a mesh's face, packed as the shaders read it: a place and four groups of four bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly record struct MeshVertex
{
    /// <summary>The brightest lamp light that a vertex can hold; <c>lit.vert</c> undoes it.</summary>
    const float BrightestLamps = 4;

    public Vector3 Place { get; init; }

    /// <summary>The normal, then the bone's index plus one; 0 is the mesh's own node.</summary>
    readonly uint facing;

    /// <summary>The colour as on the screen, then the shade.</summary>
    readonly uint colour;

    /// <summary>Metal, glow and sway.</summary>
    readonly uint surface;

    readonly uint lamps;

    public MeshVertex(Vector3 place, Vector3 normal, Swatch swatch, float shade = 1, float sway = 0, int bone = -1)
    {
        Place = place;
        facing = PackNormal(normal) | (uint)(bone + 1) << 24;
        colour = Pack(swatch.Shown) | (uint)(shade * 255 + .5f) << 24;
        surface = Pack(new Vector3(swatch.Metal, swatch.Glow, sway));
    }

    /// <summary>A copy that stands somewhere in a map: off its bone, and in the light of the lamps around it.</summary>
    public MeshVertex(in MeshVertex source, Vector3 place, Vector3 normal, Vector3 lampLight)
    {
        this = source;
        Place = place;
        facing = PackNormal(normal);
        lamps = Pack(Vector3.SquareRoot(lampLight / BrightestLamps));
    }

    public Vector3 Normal => (Unpack(facing) - new Vector3(127)) / 127;

    public Vector3 Colour => Unpack(colour) / 255;

    public int Bone => (int)(facing >> 24) - 1;

    public bool Sways => Unpack(surface).Z > 0;

    // Around 127, so that a level face is exactly level.
    static uint PackNormal(Vector3 normal) => Pack((normal + Vector3.One) * (127f / 255));

    static uint Pack(Vector3 shares)
    {
        var bytes = Vector3.Clamp(shares, Vector3.Zero, Vector3.One) * 255 + new Vector3(.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16;
    }

    static Vector3 Unpack(uint bytes) => new(bytes & 0xFF, bytes >> 8 & 0xFF, bytes >> 16 & 0xFF);
}
