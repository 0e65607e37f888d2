using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of an unlit triangle. Its colour is premultiplied, so one without opacity adds light.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly record struct FlatVertex(Vector3 Place, Vector4 Tint)
{
    /// <param name="cover">The share of the opacity by which it hides what lies behind; 0 only adds light.</param>
    public FlatVertex(Vector3 place, Vector3 colour, float opacity, float cover = 1)
        : this(place, new Vector4(colour, cover) * opacity)
    {
    }
}

/// <summary>The triangles of all effects that one view sees in one frame, in drawing order.</summary>
sealed class FlatBatch
{
    readonly List<FlatVertex> lying = [];
    readonly List<FlatVertex> standing = [];
    Vector3 eye;
    float pixelAtOneMetre;
    bool isFlat;

    /// <summary>The triangles added while this is set lie on the ground, and so are drawn beneath all others.</summary>
    public bool IsOnGround { get; set; }

    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    public Vector3 Forward { get; private set; }

    public Frustum Frustum { get; private set; }

    /// <param name="height">That of the picture, in pixels.</param>
    public void Begin(in Lens lens, in Matrix4x4 worldToClip, int height)
    {
        (eye, pixelAtOneMetre) = (lens.Eye, 2 * lens.HalfSize(1).Y / height);
        isFlat = lens.FlatSize > 0;
        lying.Clear();
        standing.Clear();
        (Right, Up, Forward) = (lens.Right, lens.Up, lens.Forward);
        Frustum = new Frustum(worldToClip);
    }

    /// <summary>All corners in drawing order, until the next view begins.</summary>
    public ReadOnlySpan<FlatVertex> Finish()
    {
        lying.AddRange(standing);
        standing.Clear();
        return CollectionsMarshal.AsSpan(lying);
    }

    /// <summary>How many metres a pixel shows at that place.</summary>
    public float PixelAt(Vector3 place) => pixelAtOneMetre * (isFlat ? 1 : Vector3.Distance(eye, place));

    /// <summary>The direction in the picture's plane that lies so many degrees counter-clockwise from its top.</summary>
    public Vector3 Across(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return Up * cos - Right * sin;
    }

    public void Triangle(in FlatVertex a, in FlatVertex b, in FlatVertex c)
    {
        var vertices = IsOnGround ? lying : standing;
        vertices.Add(a);
        vertices.Add(b);
        vertices.Add(c);
    }

    /// <summary>The corners go round it, either way.</summary>
    public void Quad(in FlatVertex a, in FlatVertex b, in FlatVertex c, in FlatVertex d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }
}
