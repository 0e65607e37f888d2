namespace Engine;

/// <summary>A still picture of a map that need not be in any scene.</summary>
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

    /// <summary>Empty without a graphics device.</summary>
    public Texture Take(int width, int height)
    {
        var turn = Maths.FromAngles(Pitch, 0, 0);
        var lens = new Lens(Focus - Vector3.UnitZ.Turned(turn) * Distance, turn, Fov, (float)width / height, Near, Far);
        return Photo.Take(width, height, film =>
        {
            Plan.Prepare();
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
        });
    }
}
