using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Draws the one body that stands out: it shows through whatever hides it, and among others it shines through those that are
/// close before it and has a line round it.
/// </summary>
sealed class StandoutPass(LitPass litPass, SilhouettePass silhouettePass)
{
    /// <summary>Metres from others at which it begins to do so, and at which it does so fully.</summary>
    const float FarFromOthers = 4;
    const float AmongOthers = 3;

    /// <summary>Metres before it within which nothing hides it then: as deep as a giant, if one covers it.</summary>
    const float Reach = 0.8f;
    const float CoverReach = 4;

    /// <summary>Metres to either side of it that another must be to leave it free.</summary>
    const float Elbowroom = 0.6f;

    /// <summary>How much of it is seen there.</summary>
    const float ShineShare = 0.6f;

    Vector3 eye;

    /// <summary>How near others are to it, from 0 to 1.</summary>
    float closeness;

    /// <summary>The share of its depth at which it is drawn among others. With floats, DepthRange would need OpenGL 4.1.</summary>
    double shineDepth;

    public List<Renderer> Parts { get; } = [];

    Comparison<Renderer> FromNearToFar => field ??= (one, other) => DistanceTo(one).CompareTo(DistanceTo(other));

    /// <summary>After the other fighters.</summary>
    public void Draw(in View view, Shadows shadows, List<Renderer> others)
    {
        silhouettePass.Draw(view, Parts);
        litPass.DrawActors(view, shadows, Parts, areVeiled: false);
        Measure(view, others);

        // PERF: it has a tenth of a fight's vertices, and mostly nothing is near it.
        if (closeness > 0)
            ShineThrough(view, shadows);
    }

    /// <summary>Draws a line round it while others are near, which no effect hides.</summary>
    public void DrawOutline(in View view)
    {
        if (closeness == 0)
            return;

        Gpu.Gl.DepthRange(0, shineDepth);
        silhouettePass.DrawOutline(view, Parts, closeness);
        Gpu.Gl.DepthRange(0d, 1d);
        closeness = 0;
    }

    void Measure(in View view, List<Renderer> others)
    {
        closeness = 0;
        if (Parts.Count == 0)
            return;

        eye = view.Lens.Eye;
        var place = Parts[0].Pose.Bounds.Centre;
        var toEye = Vector3.Normalize(eye - place);
        var reach = Reach;
        foreach (var other in others)
        {
            var way = other.Pose.Bounds.Centre - place;
            closeness = MathF.Max(closeness, Maths.InverseLerp(FarFromOthers, AmongOthers, way.Length()));

            var nearer = Vector3.Dot(way, toEye);
            if (nearer > Reach && (way - toEye * nearer).Length() < other.Pose.Bounds.Size.X / 2 + Elbowroom)
                reach = CoverReach;
        }

        shineDepth = DepthOf(view, place + toEye * reach) / DepthOf(view, place);
    }

    /// <summary>Lays it once more over whatever is close before it. Where it is seen anyway, nothing changes.</summary>
    void ShineThrough(in View view, Shadows shadows)
    {
        // Drawn as if they were nearer, its parts still hide each other: the nearest must come first, or others show through it.
        Parts.Sort(FromNearToFar);
        var gl = Gpu.Gl;
        gl.DepthRange(0, shineDepth);
        gl.Enable(EnableCap.Blend);
        gl.BlendColor(0, 0, 0, ShineShare * closeness);
        gl.BlendFunc(BlendingFactor.ConstantAlpha, BlendingFactor.OneMinusConstantAlpha);
        litPass.DrawActors(view, shadows, Parts, areVeiled: false);
        gl.Disable(EnableCap.Blend);
        gl.DepthRange(0d, 1d);
    }

    float DistanceTo(Renderer part) => Vector3.DistanceSquared(part.Pose.Bounds.Centre, eye);

    /// <summary>As the depth buffer keeps it.</summary>
    static float DepthOf(in View view, Vector3 place)
    {
        var clip = Vector4.Transform(new Vector4(place, 1), view.WorldToClip);
        return (clip.Z / clip.W + 1) / 2;
    }
}
