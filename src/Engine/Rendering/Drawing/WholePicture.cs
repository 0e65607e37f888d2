using Silk.NET.OpenGL;

namespace Engine;

/// <summary>One triangle that covers the target, for the shaders that include <c>whole.glsl</c>.</summary>
static class WholePicture
{
    // The shader makes the corners itself, but the core profile draws nothing without an array.
    static VertexArray? nothing;

    static ShaderProgram Copy => field ??= ShaderProgram.Load("world/picture", "COPY");

    /// <summary>Lays a premultiplied picture, tinted, over the viewport.</summary>
    public static void Lay(Texture picture, Vector4 tint)
    {
        if (!Copy.Use())
            return;

        Gpu.Gl.Disable(EnableCap.DepthTest);
        WorldRenderer.Blend();
        picture.Bind();
        Copy.Set("tint", tint);
        Draw();
    }

    /// <summary>Makes the whole of one picture from another.</summary>
    public static void Pass(ShaderProgram program, Framebuffer from, Framebuffer to, Vector2 stride)
    {
        to.Bind();
        if (!program.Use())
            return;

        Gpu.Gl.Disable(EnableCap.DepthTest);
        Gpu.Gl.Disable(EnableCap.Blend);
        from.Color!.Bind();
        program.Set("stride", stride);
        Draw();
    }

    public static void Draw()
    {
        (nothing ??= new VertexArray()).Bind();
        Gpu.Gl.Disable(EnableCap.CullFace);
        Gpu.Gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        WorldRenderer.Count(1);
    }
}
