namespace Engine;

/// <summary>A still picture of a map that need not be in any scene. The work is spread over frames and workers.</summary>
/// <param name="Focus">The point in the middle of the picture.</param>
/// <param name="Pitch">Degrees by which the lens, which faces +z, looks down.</param>
/// <param name="Distance">From the lens to the focus.</param>
public sealed record MapPhoto(MapPlan Plan, Vector3 Focus, float Pitch, float Distance)
{
    const float Fov = 34;
    const float Near = .5f;
    const float Far = 150;

    /// <summary>A photograph looks further than a battle does.</summary>
    const float FogDensity = Scenery.UsualFogDensity * .8f;

    const int VerticesSentAFrame = 60_000;

    /// <summary>Fills a texture with the picture; only where there is a graphics device.</summary>
    public IEnumerator<Wait> TakeInto(Texture picture)
    {
        var building = Task.Run(Plan.Prepare);
        yield return Wait.For(building);

        var turn = Maths.FromAngles(Pitch, 0, 0);
        var lens = new Lens(Focus - Vector3.UnitZ.Turned(turn) * Distance, turn, Fov, picture.Size.X / picture.Size.Y, Near, Far);
        yield return Wait.For(SendCells(new Frustum(lens.WorldToClip)));

        using var film = Photo.FilmFor(picture.Width, picture.Height);
        yield return Wait.Frame;

        Expose(lens, film);
        yield return Wait.Frame;

        var exposed = film.Read();
        var developing = Task.Run(() => Photo.Develop(exposed));
        yield return Wait.For(developing);

        picture.Take(developing.Result);
    }

    IEnumerator<Wait> SendCells(Frustum seen)
    {
        var sent = 0;
        foreach (var cell in Plan.Cells.Where(cell => seen.Touches(cell.Mesh.Bounds)))
        {
            GpuMesh.Send(cell.Mesh);
            sent += cell.Mesh.VertexCount;
            if (sent < VerticesSentAFrame)
                continue;

            sent = 0;
            yield return Wait.Frame;
        }
    }

    void Expose(in Lens lens, Framebuffer film)
    {
        WorldRenderer.Painter.Begin(new View(lens, film)
        {
            Scenery = new Scenery { Plan = Plan, FogDensity = FogDensity },
            Lighting = Plan.Lighting,
            HasShadows = true,
            IsStill = true,
            HasSky = true,
            HasVignette = true,
        });
        WorldRenderer.Painter.Finish();
    }
}
