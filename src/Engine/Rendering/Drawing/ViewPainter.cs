using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws one view after another: begin it, add what it shows, finish it.</summary>
sealed class ViewPainter
{
    /// <summary>A sign whose node is more metres than this outside the view is not drawn.</summary>
    const float SignReach = 3;

    readonly List<Renderer> casters = [];
    readonly List<Renderer> sights = [];
    readonly List<Renderer> solid = [];
    readonly List<Renderer> fighters = [];
    readonly List<Renderer> concealing = [];
    readonly List<Renderer> veiled = [];
    readonly List<Renderer> unlit = [];
    readonly List<Sign> signs = [];
    readonly FlatBatch effects = new();

    readonly Shadows shadows = new();
    readonly LitPass litPass = new();
    readonly SilhouettePass silhouettePass = new();
    readonly StandoutPass standoutPass;
    readonly UnlitPass unlitPass = new();
    readonly ShaderProgram sky = ShaderProgram.Load("world/sky");

    View view;

    public ViewPainter() => standoutPass = new StandoutPass(litPass, silhouettePass);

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
        standoutPass.Draw(view, shadows, fighters);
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
        standoutPass.DrawOutline(view);
        DrawSigns();
        gl.DepthMask(true);

        // Nothing of a scene that has ended may be kept alive from here.
        view = default;
        standoutPass.Parts.Clear();
        foreach (var list in (ReadOnlySpan<List<Renderer>>)[casters, sights, solid, fighters, concealing, veiled, unlit])
            list.Clear();
    }

    List<Renderer> ListFor(Renderer renderer, float veil)
    {
        if (renderer.Shading != Shading.Lit)
            return unlit;

        // Whoever is cloaked or dissolves has no silhouette, and a roof is drawn after all others to keep theirs to itself.
        return veil > 0 ? veiled
            : renderer.Conceals ? concealing
            : renderer.GetVector(ShaderProperty.HiddenColor).W == 0 ? solid
            : renderer.StandsOut ? standoutPass.Parts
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
