using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The graphics device. Without a window it is the null device, and nothing is drawn.</summary>
public static class Gpu
{
    static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Basic Render", "Software"];

    static GL? gl;
    static Framebuffer? frame;

    /// <summary>The frame where it cannot be the window.</summary>
    static Framebuffer? picture;

    /// <summary>Whether the frame still holds the start's emblem.</summary>
    static bool isCovered;

    public static bool IsPresent { get; private set; }

    /// <summary>The renderer's name as its driver gives it; empty on the null device.</summary>
    public static string Name { get; private set; } = "";

    /// <summary>Whether the processor does the drawing, so that every large fill is dear.</summary>
    public static bool IsSoftware { get; private set; }

    /// <summary>While set, frames are not drawn: nobody sees the window, or a tool plays a long way to one picture.</summary>
    public static bool SkipsFrames { get; set; }

    /// <summary>The context lives as long as the process, so what was made with it may be kept for good.</summary>
    internal static GL Gl => gl ?? throw new InvalidOperationException("Nothing can be drawn on the null device.");

    /// <summary>What a frame is drawn into: the window, or a picture of our own, which can be drawn with and shown again.</summary>
    internal static Framebuffer Frame => frame ?? throw new InvalidOperationException("The null device has no picture.");

    /// <summary>Frees a loaded shader of <c>content/shaders</c> until it next draws. False when there is none of that name.</summary>
    public static bool UnloadShader(string name) => IsPresent && ShaderProgram.Unload(name);

    internal static void Attach(GL api)
    {
        gl = api;
        Name = api.GetStringS(StringName.Renderer) ?? "";
        IsSoftware = SoftwareRenderers.Any(name => Name.Contains(name, StringComparison.OrdinalIgnoreCase));
        IsPresent = true;
        frame = picture ??= new Framebuffer(Screen.Width, Screen.Height, FramebufferParts.Color | FramebufferParts.Depth);
    }

    internal static void Detach()
    {
        IsPresent = isCovered = false;
        IsSoftware = false;
        SkipsFrames = false;
        Name = "";
    }

    /// <summary>The draw step of a frame: the world first, the widgets over it.</summary>
    internal static void DrawFrame()
    {
        if (!IsPresent || SkipsFrames)
            return;

        // The first step only loads. Black would flash between the emblem and the first scene.
        var widgets = Ui.Arrange();
        isCovered = isCovered && !HasPicture(widgets);
        if (isCovered)
            return;

        // PERF: a processor fills the last frame's pixels on other threads, while this one has come here through the frame's logic.
        GameWindow.Current?.PresentLate();

        // PERF: a processor spends a tenth of a frame on copying it to the window. Without a display, that never changes its size.
        var isDirect = IsSoftware && GameWindow.Current is { IsOffscreen: false } && !WorldRenderer.ReadsFrame;
        frame = isDirect ? Framebuffer.Window : picture;
        BeginFrame(Color.Black);
        WorldRenderer.Draw(isHidden: WidgetRenderer.CoverWorld(widgets));
        Frame.Bind();
        WidgetRenderer.Draw(widgets);
    }

    /// <summary>Waits so long for the last pixel of what was drawn; false when that is too short.</summary>
    internal static bool Finishes(TimeSpan within)
    {
        var end = Gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None);
        var outcome = Gl.ClientWaitSync(end, SyncObjectMask.Bit, (ulong)within.TotalNanoseconds);
        Gl.DeleteSync(end);
        return outcome != GLEnum.TimeoutExpired;
    }

    /// <summary>Writes the emblem's pixels straight into the middle of the frame; its alpha is passed over.</summary>
    internal static unsafe void DrawCover(Texture emblem, Color background)
    {
        BeginFrame(background);
        isCovered = true;
        var (x, y) = ((Frame.Width - emblem.Width) / 2, (Frame.Height - emblem.Height) / 2);
        Frame.Color!.Bind();
        fixed (byte* pixels = emblem.Pixels)
        {
            Gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)emblem.Width, (uint)emblem.Height, PixelFormat.Rgba,
                PixelType.UnsignedByte, pixels);
        }
    }

    static bool HasPicture(ReadOnlySpan<Drawn> widgets)
    {
        foreach (var drawn in widgets)
        {
            if (drawn.Widget is Graphic)
                return true;
        }

        return false;
    }

    static void BeginFrame(Color background)
    {
        Frame.Resize(Screen.Width, Screen.Height);
        Frame.Bind();
        Gl.Disable(EnableCap.ScissorTest);
        Gl.ColorMask(true, true, true, true);
        Gl.DepthMask(true);
        Gl.ClearColor(background.R, background.G, background.B, 1);
        Gl.Clear(ClearBufferMask.ColorBufferBit);
    }
}
