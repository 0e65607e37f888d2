using Silk.NET.OpenGL;

namespace Engine;

/// <summary>How much the picture of the world may cost.</summary>
public enum PictureQuality
{
    /// <summary>Smooth edges, and bloom for the cameras that ask for it.</summary>
    High,

    /// <summary>Smooth edges only on a graphics card.</summary>
    Medium,

    /// <summary>Only the map casts shadows.</summary>
    Low,
}

/// <summary>Draws the world: each shown camera in its turn, before the widgets.</summary>
public static class WorldRenderer
{
    static PictureQuality? chosenQuality;

    static WorldRenderer() => Game.OnReset(() => chosenQuality = null);

    /// <summary><see cref="SuggestedQuality"/> until it is set.</summary>
    public static PictureQuality Quality
    {
        get => chosenQuality ?? SuggestedQuality;
        set => chosenQuality = value;
    }

    /// <summary>What this machine can draw smoothly, for the first start.</summary>
    public static PictureQuality SuggestedQuality => Gpu.IsSoftware ? PictureQuality.Medium : PictureQuality.High;

    /// <summary>The draw calls of the last frame, shadows included.</summary>
    public static int Draws { get; private set; }

    public static int Triangles { get; private set; }

    internal static ViewPainter Painter => field ??= new ViewPainter();

    static Bloom Bloom => field ??= new Bloom();

    static Haze Haze => field ??= new Haze();

    /// <summary>Takes the world whose edges are to be smooth. Multisampling is next to free, but only on a graphics card.</summary>
    static Framebuffer Canvas => field ??= new Framebuffer(
        1, 1, Gpu.IsSoftware ? FramebufferParts.Color | FramebufferParts.Depth : FramebufferParts.Multisampled);

    static ShaderProgram Smooth => field ??= ShaderProgram.Load("world/picture", "SMOOTH");

    /// <summary>Some effect of a camera reads what has been drawn.</summary>
    internal static bool ReadsFrame => Blooms || Camera.HasFilter;

    static bool Blooms => Quality == PictureQuality.High && Camera.HasBloom;

    static bool SmoothsEdges => Quality == PictureQuality.High || (Quality == PictureQuality.Medium && !Gpu.IsSoftware);

    /// <param name="isHidden">A page covers all of it.</param>
    internal static void Draw(bool isHidden)
    {
        (Draws, Triangles) = (0, 0);
        GpuMesh.DropUnused();
        if (isHidden || Camera.All.Count == 0)
            return;

        // A filter reads the picture's depth, which a multisampled one does not hand out.
        var target = SmoothsEdges && !Camera.HasFilter ? BeginCanvas() : Gpu.Frame;
        for (var i = 0; i < Camera.All.Count; i++)
            Draw(Camera.All[i], target);

        if (target != Gpu.Frame)
            FinishCanvas();

        if (Blooms)
            Bloom.Draw(Gpu.Frame);
    }

    internal static void Draw(Camera camera, Framebuffer target, bool isStill = false)
    {
        var scenery = Scenery.On(camera.Layers);

        // A camera that draws over the map, but not the map itself, still sees things in its light.
        var view = new View(camera.LensFor((float)target.Width / target.Height), target)
        {
            Scenery = scenery,
            Lighting = (scenery ?? Scenery.On(~0))?.Plan!.Lighting ?? Lighting.Studio,
            HasShadows = true,
            IsStill = isStill,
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

    static Framebuffer BeginCanvas()
    {
        Canvas.Resize(Gpu.Frame.Width, Gpu.Frame.Height);
        Canvas.Bind();
        Gpu.Gl.Clear(ClearBufferMask.ColorBufferBit);
        return Canvas;
    }

    static void FinishCanvas()
    {
        if (Canvas.Color is null)
            Canvas.CopyTo(Gpu.Frame);
        else
            WholePicture.Pass(Smooth, Canvas, Gpu.Frame, Vector2.One / Canvas.Color.Size);
    }
}
