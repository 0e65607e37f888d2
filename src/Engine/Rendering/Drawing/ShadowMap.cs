using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The depth of things as the sun sees them, over a square of its view.</summary>
sealed class ShadowMap
{
    /// <summary>A surface looks its shadow up this many texels off itself, or it would shade itself in stripes.</summary>
    const float OffsetTexels = 2;

    /// <summary>Metres towards the sun in which things outside the area can still cast into it.</summary>
    const float Headroom = 20;

    Framebuffer? depth;
    float texel;

    public Matrix4x4 WorldToClip { get; private set; }

    /// <summary>From the world to the sun's view, in which z grows along its rays.</summary>
    public static Matrix4x4 SunView(Lighting lighting) =>
        Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Maths.LookRotation(-lighting.ToSun)));

    /// <summary>Clears the map and sends all drawing to it.</summary>
    /// <param name="area">What it must cover, in the sun's view.</param>
    public void Begin(int texels, in Matrix4x4 sunView, Bounds3 area)
    {
        // Whole metres across and whole texels along: as the area moves, the edges of shadows then stay still.
        var side = MathF.Ceiling(MathF.Max(area.Size.X, area.Size.Y)) + 1;
        texel = side / texels;
        var middle = (Vector3.Round(area.Centre / texel) * texel) with { Z = 0 };
        var lens = new Lens(middle, Quaternion.Identity, 0, 1, area.Min.Z - Headroom, area.Max.Z + Headroom) { FlatSize = side / 2 };
        WorldToClip = sunView * lens.WorldToClip;

        if (depth?.Width != texels)
            Allocate(texels);

        depth!.Bind();
        Gpu.Gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Sends all drawing to the map again, and keeps what it holds.</summary>
    public void Resume() => depth!.Bind();

    /// <summary>Lets a program read the map through a sampler, a matrix and an offset of these names.</summary>
    public void Bind(ShaderProgram program, int unit, string sampler, string matrix, string offset)
    {
        depth!.Depth!.Bind(unit);
        program.Set(sampler, unit);
        program.Set(matrix, WorldToClip * Matrix4x4.CreateScale(.5f) * Matrix4x4.CreateTranslation(new Vector3(.5f)));
        program.Set(offset, OffsetTexels * texel);
    }

    void Allocate(int texels)
    {
        depth?.Dispose();
        depth = new Framebuffer(texels, texels, FramebufferParts.Depth);
        depth.Depth!.Smooth = true;
        depth.Depth.Bind();
        Gpu.Gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureCompareMode, (int)GLEnum.CompareRefToTexture);

        // Beyond the map all is lit.
        Gpu.Gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureWrapS, (int)GLEnum.ClampToBorder);
        Gpu.Gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureWrapT, (int)GLEnum.ClampToBorder);
        Gpu.Gl.TexParameter(GLEnum.Texture2D, GLEnum.TextureBorderColor, [1f, 1, 1, 1]);
    }
}
