using Silk.NET.OpenGL;

namespace Engine;

/// <summary>What a framebuffer keeps of each pixel.</summary>
[Flags]
enum FramebufferParts
{
    Color = 1,

    /// <summary>How far away it is.</summary>
    Depth = 2,

    /// <summary>Colour and depth at four places in each pixel. It has no textures: copying it elsewhere averages them.</summary>
    Multisampled = 4,
}

/// <summary>Something to draw into whose result can be drawn with, or read back.</summary>
sealed class Framebuffer : IDisposable
{
    const int Samples = 4;

    readonly uint handle;
    readonly (uint Color, uint Depth)? samples;

    public Framebuffer(int width, int height, FramebufferParts parts)
    {
        handle = Gpu.Gl.GenFramebuffer();
        Color = parts.HasFlag(FramebufferParts.Color) ? new Texture(width, height) : null;

        // A picture of depths alone is a shadow map: large, and exact to a millimetre with half the memory.
        var depthBits = Color is null ? 16 : 32;
        Depth = parts.HasFlag(FramebufferParts.Depth) ? new Texture(width, height, depthBits) { Smooth = false } : null;
        samples = parts.HasFlag(FramebufferParts.Multisampled) ? (Gpu.Gl.GenRenderbuffer(), Gpu.Gl.GenRenderbuffer()) : null;
        Resize(width, height);
    }

    Framebuffer()
    {
    }

    /// <summary>The window's own. It has no textures, and can be read only until it is shown.</summary>
    public static Framebuffer Window { get; } = new();

    public int Width { get; private set; }

    public int Height { get; private set; }

    public Texture? Color { get; }

    public Texture? Depth { get; }

    /// <summary>Sends all further drawing here, over the whole size.</summary>
    public void Bind()
    {
        Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, handle);
        Gpu.Gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Costs nothing when the size is already right; otherwise the content is lost and this one is bound.</summary>
    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height))
            return;

        Width = width;
        Height = height;
        if (this == Window)
            return;

        Bind();
        Attach(Color, FramebufferAttachment.ColorAttachment0);
        Attach(Depth, FramebufferAttachment.DepthAttachment);

        var gl = Gpu.Gl;
        if (samples is var (color, depth))
        {
            Attach(color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
            Attach(depth, InternalFormat.DepthComponent32f, FramebufferAttachment.DepthAttachment);
        }
        else if (Color is null)
        {
            gl.DrawBuffer(DrawBufferMode.None);
            gl.ReadBuffer(ReadBufferMode.None);
        }

        var status = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != GLEnum.FramebufferComplete)
            Log.Once($"The graphics driver cannot draw a picture of {width}x{height} pixels: {status}");
    }

    /// <summary>A copy of the colours in memory.</summary>
    public unsafe Texture Read()
    {
        var copy = new Texture(Width, Height);
        Gpu.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, handle);
        fixed (byte* first = copy.Pixels)
            Gpu.Gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, first);

        return copy;
    }

    /// <summary>Copies the colours into another framebuffer of this size.</summary>
    public void CopyTo(Framebuffer target)
    {
        var gl = Gpu.Gl;
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, handle);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target.handle);
        gl.BlitFramebuffer(
            0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    public void Dispose()
    {
        Color?.Dispose();
        Depth?.Dispose();
        if (!Gpu.IsPresent)
            return;

        Gpu.Gl.DeleteFramebuffer(handle);
        if (samples is var (color, depth))
            Gpu.Gl.DeleteRenderbuffers([color, depth]);
    }

    void Attach(uint store, InternalFormat format, FramebufferAttachment place)
    {
        var gl = Gpu.Gl;
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, store);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, Samples, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, store);
    }

    void Attach(Texture? texture, FramebufferAttachment place)
    {
        if (texture is null)
            return;

        texture.Resize(Width, Height);
        texture.Bind();
        Gpu.Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2D, texture.Handle, 0);
    }
}
