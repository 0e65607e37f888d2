using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws one view after another: begin it, add what it shows, finish it.</summary>
sealed class ViewPainter
{
    /// <summary>A sign whose node is more metres than this outside the view is not drawn.</summary>
    const float SignReach = 3;

    /// <summary>Metres from others at which the own hero begins to stand out, and at which he does so fully.</summary>
    const float FarFromOthers = 4;
    const float AmongOthers = 3;

    /// <summary>Metres before him within which nothing hides him then: as deep as a giant, if somebody covers him.</summary>
    const float Reach = 0.8f;
    const float CoverReach = 4;

    /// <summary>Metres to either side of him that a body must be to leave him free.</summary>
    const float Elbowroom = 0.6f;

    /// <summary>How much of him is seen there.</summary>
    const float ShineShare = 0.6f;

    readonly List<Renderer> casters = [];
    readonly List<Renderer> sights = [];
    readonly List<Renderer> solid = [];
    readonly List<Renderer> fighters = [];
    readonly List<Renderer> ownHero = [];
    readonly List<Renderer> concealing = [];
    readonly List<Renderer> veiled = [];
    readonly List<Renderer> unlit = [];
    readonly List<Sign> signs = [];
    readonly FlatBatch effects = new();

    readonly Shadows shadows = new();
    readonly LitPass litPass = new();
    readonly SilhouettePass silhouettePass = new();
    readonly UnlitPass unlitPass = new();
    readonly ShaderProgram sky = ShaderProgram.Load("world/sky");
    readonly Comparison<Renderer> fromNearToFar;

    View view;

    /// <summary>How near others are to the own hero, from 0 to 1.</summary>
    float closeness;

    /// <summary>The share of his depth at which he is drawn among others.</summary>
    float shineDepth;

    public ViewPainter() => fromNearToFar = (one, other) => DistanceTo(one).CompareTo(DistanceTo(other));

    public void Begin(in View next)
    {
        view = next;
        effects.Begin(view.Lens, view.WorldToClip, view.Target.Height);
        view.Scenery?.EmitEffects(effects);
    }

    /// <param name="place">From the renderer's own space to the world.</param>
    /// <param name="toView">From the world to the space in which the view's lens stands.</param>
    public void Add(Renderer renderer, in Matrix4x4 place, in Matrix4x4 toView)
    {
        renderer.Emit(effects, place, toView);
        if (renderer is Sign sign && effects.Frustum.Touches(new Bounds3(place.Translation, place.Translation).Grown(SignReach)))
            signs.Add(sign);

        if (renderer.Mesh is not { TriangleCount: > 0 } mesh)
            return;

        renderer.Pose.Take(renderer.Node, mesh, place, toView);
        if (renderer.Shading == Shading.Sight)
        {
            sights.Add(renderer);
            return;
        }

        var veil = MathF.Max(renderer.GetFloat(ShaderProperty.Disappear), renderer.GetFloat(ShaderProperty.Cloaking));
        if (renderer.Shading == Shading.Lit && renderer.CastsShadow && veil < .5f && WorldRenderer.Quality != PictureQuality.Low)
            casters.Add(renderer);

        if (effects.Frustum.Touches(renderer.Pose.Bounds))
            ListFor(renderer, veil).Add(renderer);
    }

    public void Finish()
    {
        var gl = Gpu.Gl;
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.Blend);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(true);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.Enable(EnableCap.CullFace);
        shadows.Draw(view, casters, sights);
        view.EmptyQueue();

        view.Target.Bind();
        var background = view.Background ?? default;
        gl.ClearColor(background.R, background.G, background.B, background.A);
        gl.Clear(ClearBufferMask.DepthBufferBit | (view.Background is null ? 0 : ClearBufferMask.ColorBufferBit));

        // PERF: the map has the most pixels and the actors the most vertices, so the one is filled while the others are set up.
        litPass.DrawScenery(view, shadows);
        if (view.HasSky)
            DrawSky();

        view.StartRasterising();
        litPass.DrawActors(view, shadows, solid, areVeiled: false);
        silhouettePass.Draw(view, fighters);
        litPass.DrawActors(view, shadows, fighters, areVeiled: false);

        // The player never loses his hero, not even among giants.
        silhouettePass.Draw(view, ownHero);
        litPass.DrawActors(view, shadows, ownHero, areVeiled: false);
        ShineThrough();
        litPass.DrawActors(view, shadows, concealing, areVeiled: false);
        view.StartRasterising();
        FinishOver();
    }

    /// <summary>Draws only what is translucent, over whatever the target holds and within its present scissor.</summary>
    public void FinishOver()
    {
        var gl = Gpu.Gl;
        WorldRenderer.Blend();
        litPass.DrawActors(view, shadows, veiled, areVeiled: true);

        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        unlitPass.Draw(view, unlit, effects);
        DrawOutline();
        DrawSigns();
        gl.DepthMask(true);

        // Nothing of a scene that has ended may be kept alive from here.
        view = default;
        foreach (var list in (ReadOnlySpan<List<Renderer>>)[casters, sights, solid, fighters, ownHero, concealing, veiled, unlit])
            list.Clear();
    }

    /// <summary>Lays the own hero once more over whatever stands close before him. Where he is seen anyway, that changes nothing.</summary>
    void ShineThrough()
    {
        closeness = 0;
        if (ownHero.Count == 0)
            return;

        var place = ownHero[0].Pose.Bounds.Centre;
        var toEye = Vector3.Normalize(view.Lens.Eye - place);
        var reach = Reach;
        foreach (var other in fighters)
        {
            var way = other.Pose.Bounds.Centre - place;
            closeness = MathF.Max(closeness, Maths.InverseLerp(FarFromOthers, AmongOthers, way.Length()));

            var nearer = Vector3.Dot(way, toEye);
            if (nearer > 0 && (way - toEye * nearer).Length() < other.Pose.Bounds.Size.X / 2 + Elbowroom)
                reach = CoverReach;
        }

        // PERF: a hero has a tenth of a fight's vertices, and mostly nobody is near him.
        if (closeness == 0)
            return;

        shineDepth = DepthOf(place + toEye * reach) / DepthOf(place);

        // Drawn as if they were nearer, his parts still hide each other: the nearest must come first, or others show through it.
        ownHero.Sort(fromNearToFar);
        var gl = Gpu.Gl;
        gl.DepthRange(0f, shineDepth);
        gl.Enable(EnableCap.Blend);
        gl.BlendColor(0, 0, 0, ShineShare * closeness);
        gl.BlendFunc(BlendingFactor.ConstantAlpha, BlendingFactor.OneMinusConstantAlpha);
        litPass.DrawActors(view, shadows, ownHero, areVeiled: false);
        gl.Disable(EnableCap.Blend);
        gl.DepthRange(0f, 1f);
    }

    /// <summary>Draws a line round the own hero while others are near, which no effect hides.</summary>
    void DrawOutline()
    {
        if (closeness == 0)
            return;

        Gpu.Gl.DepthRange(0f, shineDepth);
        silhouettePass.DrawOutline(view, ownHero, closeness);
        Gpu.Gl.DepthRange(0f, 1f);
        closeness = 0;
    }

    float DistanceTo(Renderer part) => Vector3.DistanceSquared(part.Pose.Bounds.Centre, view.Lens.Eye);

    /// <summary>As the depth buffer keeps it.</summary>
    float DepthOf(Vector3 place)
    {
        var clip = Vector4.Transform(new Vector4(place, 1), view.WorldToClip);
        return (clip.Z / clip.W + 1) / 2;
    }

    List<Renderer> ListFor(Renderer renderer, float veil)
    {
        if (renderer.Shading != Shading.Lit)
            return unlit;

        // Whoever is cloaked or dissolves has no silhouette, and a roof is drawn after all others to keep theirs to itself.
        return veil > 0 ? veiled
            : renderer.Conceals ? concealing
            : renderer.GetVector(ShaderProperty.HiddenColor).W == 0 ? solid
            : renderer.GetFloat(ShaderProperty.Halo) > 0 ? ownHero
            : fighters;
    }

    void DrawSigns()
    {
        if (signs.Count == 0)
            return;

        foreach (var sign in signs)
            sign.Paint(WidgetRenderer.Painter, view);

        WidgetRenderer.Painter.EndWorld();
        signs.Clear();
    }

    void DrawSky()
    {
        if (!sky.Use())
            return;

        var (lens, half) = (view.Lens, view.Lens.FlatSize > 0 ? Vector2.Zero : view.Lens.HalfSize(1));
        sky.Set("ahead", lens.Forward);
        sky.Set("right", lens.Right * half.X);
        sky.Set("up", lens.Up * half.Y);
        sky.Set("fog", view.Lighting.Fog);
        sky.Set("high", view.Lighting.High);
        view.SetGrade(sky);
        WholePicture.Draw();
    }
}
