using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The two shadow maps of a view: that of the map's props, and that of the actors, which is drawn anew each frame.</summary>
sealed class Shadows
{
    const int ActorTexels = 1024;

    /// <summary>A camera that does not look down on the ground sees shadows up to this many metres away.</summary>
    const float FurthestShadow = 15;

    /// <summary>The ground that a camera sees is followed no further than this many metres.</summary>
    const float FurthestGround = 45;

    /// <summary>Metres.</summary>
    const float LongestShadow = 3;

    /// <summary>The height of the lid that keeps the sun off the ground out of sight.</summary>
    const float LidHeight = .1f;

    readonly PropShadows props = new();
    readonly ShadowMap actors = new();
    readonly ShaderProgram program = ShaderProgram.Load("world/shadow");

    public bool HasProps { get; private set; }

    public bool HasActors { get; private set; }

    public void Draw(in View view, List<Renderer> casters, List<Renderer> sights)
    {
        (HasProps, HasActors) = (false, false);
        if (!view.HasShadows || !program.Use())
            return;

        var sunView = ShadowMap.SunView(view.Lighting);
        if (view.Scenery is { Cells.Length: > 0 } scenery)
            DrawProps(view, scenery, sunView);

        if (casters.Count > 0 || sights.Count > 0)
            DrawActors(view, sunView, casters, sights);
    }

    public void Bind(ShaderProgram lit)
    {
        if (HasProps)
            props.Bind(lit);

        if (HasActors)
            actors.Bind(lit, 2, "actorShadows", "worldToActors", "actorOffset");
    }

    void DrawProps(in View view, Scenery scenery, in Matrix4x4 sunView)
    {
        HasProps = true;
        if (view.IsStill)
            props.DrawStill(program, CellsAround(view, scenery), sunView);
        else
            props.Draw(program, scenery.Cells, sunView, GroundInView(view.Lens, sunView) ?? RoomInView(view.Lens, sunView));
    }

    /// <summary>Those whose shadows can fall into the near part of a view.</summary>
    static MapCell[] CellsAround(in View view, Scenery scenery)
    {
        var frustum = new Frustum((view.Lens with { Far = FurthestGround }).WorldToClip);
        var near = Array.FindAll(scenery.Cells, cell => frustum.Touches(cell.Mesh.Bounds.Grown(LongestShadow)));
        return near.Length > 0 ? near : scenery.Cells;
    }

    void DrawActors(in View view, in Matrix4x4 sunView, List<Renderer> casters, List<Renderer> sights)
    {
        var ground = GroundInView(view.Lens, sunView);
        var area = ground ?? CastersInView(view, sunView, casters);
        if (area.IsEmpty)
            return;

        HasActors = true;
        actors.Begin(ActorTexels, sunView, area);
        program.Set("worldToClip", actors.WorldToClip);
        if (sights.Count > 0 && ground is not null)
            DrawSight(view.Lens, sights);

        view.StartRasterising();
        var frustum = new Frustum(actors.WorldToClip);
        foreach (var caster in casters)
        {
            if (frustum.Touches(caster.Pose.Bounds))
                DrawMesh(caster);
        }
    }

    /// <summary>
    /// Lays a lid over all the ground, then cuts out of it what is in sight. The picture's pixels pay nothing for it.
    /// </summary>
    void DrawSight(in Lens lens, List<Renderer> sights)
    {
        var gl = Gpu.Gl;
        gl.Disable(EnableCap.CullFace);
        var lid = Matrix4x4.CreateScale(4 * FurthestGround) with { Translation = lens.Eye with { Y = LidHeight } };
        program.Set("bones", lid);
        GpuMesh.Draw(Mesh.Square);

        gl.DepthFunc(DepthFunction.Always);

        // Doubles, since this call with other numbers needs OpenGL 4.1.
        gl.DepthRange(1d, 1d);
        foreach (var sight in sights)
        {
            program.Set("bones", sight.Pose.Matrices[0] * Matrix4x4.CreateScale(1, 0, 1));
            GpuMesh.Draw(sight.Mesh!);
        }

        gl.DepthRange(0d, 1d);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Enable(EnableCap.CullFace);
    }

    void DrawMesh(Renderer renderer)
    {
        program.Set("bones", renderer.Pose.Matrices);
        GpuMesh.DrawFront(renderer.Mesh!.Shadow, renderer.Pose.Matrices, actors.WorldToClip);
    }

    /// <summary>In the sun's view, the ground that a lens sees; null unless it looks down on nothing but near ground.</summary>
    static Bounds3? GroundInView(in Lens lens, in Matrix4x4 sunView)
    {
        var area = Bounds3.Empty;
        for (var corner = 0; corner < 4; corner++)
        {
            if (!lens.RayThrough(new Vector2(corner % 2, corner / 2)).MeetsLevel(0, out var point)
                || Vector3.Distance(point, lens.Eye) > FurthestGround)
            {
                return null;
            }

            area = area.With(Vector3.Transform(point, sunView));
        }

        return area;
    }

    /// <summary>In the sun's view, what a lens sees close by.</summary>
    static Bounds3 RoomInView(in Lens lens, in Matrix4x4 sunView)
    {
        var area = Bounds3.Empty.With(Vector3.Transform(lens.Eye, sunView));
        for (var corner = 0; corner < 4; corner++)
        {
            var ray = lens.RayThrough(new Vector2(corner % 2, corner / 2));
            area = area.With(Vector3.Transform(lens.Eye + ray.Direction * FurthestShadow, sunView));
        }

        return area;
    }

    static Bounds3 CastersInView(in View view, in Matrix4x4 sunView, List<Renderer> casters)
    {
        var frustum = new Frustum(view.WorldToClip);
        var area = Bounds3.Empty;
        foreach (var caster in casters)
        {
            var bounds = caster.Pose.Bounds;
            if (frustum.Touches(bounds) && Vector3.Distance(bounds.Centre, view.Lens.Eye) < FurthestShadow)
                area = area.With(bounds.Transformed(sunView));
        }

        return area;
    }
}
