using Silk.NET.OpenGL;

namespace Engine;

/// <summary>How much the picture of the world may cost.</summary>
public enum PictureQuality
{
    /// <summary>As <see cref="Medium"/>, with bloom for the cameras that ask for it.</summary>
    High,

    Medium,

    /// <summary>Only the map casts shadows.</summary>
    Low,
}

/// <summary>Draws the world: each shown camera in its turn, before the widgets.</summary>
public static class WorldRenderer
{
    static WorldRenderer() => Game.OnReset(() => Quality = PictureQuality.High);

    public static PictureQuality Quality { get; set; }

    /// <summary>What this machine can draw smoothly, for the first start.</summary>
    public static PictureQuality SuggestedQuality => Gpu.IsSoftware ? PictureQuality.Medium : PictureQuality.High;

    /// <summary>The draw calls of the last frame, shadows included.</summary>
    public static int Draws { get; private set; }

    public static int Triangles { get; private set; }

    internal static ViewPainter Painter => field ??= new ViewPainter();

    static Bloom Bloom => field ??= new Bloom();

    static Haze Haze => field ??= new Haze();

    internal static void Draw()
    {
        (Draws, Triangles) = (0, 0);
        for (var i = 0; i < Camera.All.Count; i++)
            Draw(Camera.All[i], Gpu.Frame);

        GpuMesh.DropUnused();
    }

    internal static void Draw(Camera camera, Framebuffer target)
    {
        var scenery = Scenery.On(camera.Layers);
        var view = new View(camera.LensFor((float)target.Width / target.Height), target)
        {
            Scenery = scenery,
            Lighting = (scenery ?? Scenery.On(~0))?.Plan!.Lighting ?? Lighting.Studio,
            HasShadows = true,
            HasSky = camera.Clear == CameraClear.Sky,
            Background = camera.Clear == CameraClear.Color ? camera.Background : null,
            HasVignette = true,
        };

        Painter.Begin(view);
        foreach (var renderer in Renderer.AllShown)
        {
            if (camera.Draws(renderer.Node.Layer) && renderer.Host is null)
                Painter.Add(renderer, renderer.Node.WorldMatrix, Matrix4x4.Identity);
        }

        Painter.Finish();

        if (camera.Bloom && Quality == PictureQuality.High)
            Bloom.Draw(target);

        if (camera.Filter is { Shading: Shading.Haze } filter)
            Haze.Draw(filter, view);
    }

    internal static void Count(int triangles)
    {
        Draws++;
        Triangles += triangles;
    }

    /// <summary>Lays what is drawn next over what is there, its colours premultiplied.</summary>
    internal static void Blend()
    {
        Gpu.Gl.Enable(EnableCap.Blend);
        Gpu.Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }
}
