/*
 * Both draws go through Use, which picks the shader for the variant, loads it on first need and
 * sets the values shared by scenery and actors. Shadows.Draw must have run for the same view,
 * since its two flags choose the variant and its maps are bound here. Scenery cells are culled,
 * sorted from near to far and drawn with an identity matrix, while actors are drawn in the order
 * given, with their own pose and properties. Blending and depth state are left to the caller.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws what stands in the light: the cells of the scenery, and the actors with their shader properties.</summary>
sealed class LitPass
{
    /// <summary>The defines of <c>lit.vert</c> and <c>lit.frag</c>.</summary>
    [Flags]
    enum Variant { Scenery = 0, Actor = 1, Veiled = 2, PropShadows = 4, ActorShadows = 8 }

    /// <summary>Seconds after which the swaying of plants repeats; the clock is wrapped to stay exact as a float.</summary>
    const double SwayPeriod = Math.Tau / 1.3;

    /// <summary>
    /// Compared with the growth of WorldRenderer.Triangles since the last hand-over: with cells of
    /// 900 triangles each, the third brings it to 2700 and triggers one.
    /// </summary>
    const int TrianglesAHandOver = 2000;

    /// <summary>
    /// Keyed by the full variant, shadow flags included, so one kind of drawing can use several
    /// programs as shadows come and go.
    /// </summary>
    readonly Dictionary<Variant, ShaderProgram> programs = [];
    /// <summary>
    /// Filled in step with distances, so that an index means the same cell in both; both are empty
    /// between calls.
    /// </summary>
    readonly List<MapCell> cells = [];
    readonly List<float> distances = [];

    public void DrawScenery(in View view, Shadows shadows)
    {
        if (view.Scenery is null || Use(Variant.Scenery, view, shadows) is not { } program)
            return;

        program.Set("dusk", new Vector3(view.Scenery.DuskMiddle.XZ(), view.Scenery.DuskRadius));

        var frustum = new Frustum(view.WorldToClip);
        foreach (var cell in view.Scenery.Cells)
        {
            if (!frustum.Touches(cell.Mesh.Bounds))
                continue;

            cells.Add(cell);
            distances.Add(Vector3.DistanceSquared(cell.Mesh.Bounds.Centre, view.Lens.Eye));
        }

        // The distances are the keys and the cells move along with them. Squared distances give
        // the same order as true ones. The spans look straight into the lists, so nothing may be
        // added while they are in use.
        CollectionsMarshal.AsSpan(distances).Sort(CollectionsMarshal.AsSpan(cells));
        var handedOver = WorldRenderer.Triangles;
        foreach (var cell in cells)
        {
            GpuMesh.DrawFront(cell.Mesh, [Matrix4x4.Identity], view.WorldToClip);
            if (WorldRenderer.Triangles - handedOver < TrianglesAHandOver)
                continue;

            // PERF: the nearest cells have the most pixels, which are then filled while the others are still being set up.
            view.StartRasterising();
            handedOver = WorldRenderer.Triangles;
        }

        cells.Clear();
        distances.Clear();
    }

    /// <param name="areVeiled">They dissolve or are cloaked, which takes a dearer shader.</param>
    public void DrawActors(in View view, Shadows shadows, List<Renderer> actors, bool areVeiled)
    {
        if (actors.Count == 0 || Use(areVeiled ? Variant.Actor | Variant.Veiled : Variant.Actor, view, shadows) is not { } program)
            return;

        program.Set("rim", view.Lighting.Rim);
        program.Set("fill", view.Lighting.Fill);
        program.Set("right", view.Lens.Right);
        program.Set("up", view.Lens.Up);
        foreach (var actor in actors)
        {
            SetProperties(program, actor);
            GpuMesh.DrawFront(actor.Mesh!, actor.Pose.Matrices, view.WorldToClip);
        }
    }

    static void SetProperties(ShaderProgram program, Renderer actor)
    {
        // White is bound when there is no texture, so that the sampler does not read the one left
        // by the previous actor; matRimShare is then 0.
        var matRim = actor.GetTexture(ShaderProperty.MatRim);
        (matRim ?? Texture.White).Bind();

        program.Set("bones", actor.Pose.Matrices);
        program.Set("tint", actor.GetVector(ShaderProperty.Color, Vector4.One).AsVector3());
        // The colour's own W is replaced by the rim's range, so one vector carries both.
        program.Set("edge", actor.GetVector(ShaderProperty.RimColor) with { W = actor.GetFloat(ShaderProperty.RimRange) });
        program.Set("flash", actor.GetFloat(ShaderProperty.Flash));
        program.Set("halo", actor.GetFloat(ShaderProperty.Halo));
        program.Set("matRimShare", matRim is null ? 0 : actor.GetFloat(ShaderProperty.RimFactor));
        program.Set("glowColour", actor.GetVector(ShaderProperty.GlowColor));
        program.Set("shine", actor.GetFloat(ShaderProperty.ShineOpacity, 1));
        program.Set("flow", new Vector2(actor.GetFloat(ShaderProperty.Flow), actor.GetFloat(ShaderProperty.SubFlow)));
        program.Set("side", actor.GetVector(ShaderProperty.HiddenColor));
        program.Set("veil", new Vector2(actor.GetFloat(ShaderProperty.Disappear), actor.GetFloat(ShaderProperty.Cloaking)));
    }

    ShaderProgram? Use(Variant variant, in View view, Shadows shadows)
    {
        // The flags must agree with what shadows.Bind sets below, which skips a map that was not
        // drawn.
        variant |= (shadows.HasProps ? Variant.PropShadows : 0) | (shadows.HasActors ? Variant.ActorShadows : 0);
        // The flags' names become the defines: Actor | Veiled prints as "Actor, Veiled" and gives
        // ACTOR and VEILED. Scenery is 0, so its name appears only when no other flag is set.
        if (!programs.TryGetValue(variant, out var program))
            programs[variant] = program = ShaderProgram.Load("world/lit", variant.ToString().ToUpperInvariant().Split(", "));

        if (!program.Use())
            return null;

        var light = view.Lighting;
        // Twice the usual density gives 0.5 and so halves the fog's range. The lower bound keeps a
        // density of 0 from dividing by zero.
        var thinning = Scenery.UsualFogDensity / MathF.Max(view.Scenery?.FogDensity ?? Scenery.UsualFogDensity, 1e-4f);
        program.Set("worldToClip", view.WorldToClip);
        program.Set("eye", view.Lens.Eye);
        program.Set("clock", (float)(Time.Now % SwayPeriod));
        program.Set("toSun", light.ToSun);
        program.Set("sun", light.Sun);
        program.Set("pool", light.Pool);
        program.Set("sky", light.Sky);
        program.Set("earth", light.Earth);
        program.Set("fog", light.Fog);
        program.Set("fogRange", light.FogRange * thinning);
        view.SetGrade(program);
        shadows.Bind(program);
        // ViewPainter turns culling off for unlit things only after its last call to this pass, as
        // each call turns it on again.
        Gpu.Gl.Enable(EnableCap.CullFace);
        return program;
    }
}
