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

    public static void Draw()
    {
        (nothing ??= new VertexArray()).Bind();
        Gpu.Gl.Disable(EnableCap.CullFace);
        Gpu.Gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        WorldRenderer.Count(1);
    }
}
