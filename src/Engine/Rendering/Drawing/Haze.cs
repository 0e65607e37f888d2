using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Runs a camera's filter: its picture fades to the material's colour from its near plane to its far one.</summary>
sealed class Haze
{
    readonly ShaderProgram program = ShaderProgram.Load("world/picture", "HAZE");

    // A picture cannot be drawn into while its own depth is being read.
    readonly Framebuffer veil = new(1, 1, FramebufferParts.Color);

    public void Draw(Material filter, in View view)
    {
        veil.Resize(view.Target.Width, view.Target.Height);
        veil.Bind();
        Gpu.Gl.Disable(EnableCap.DepthTest);
        Gpu.Gl.Disable(EnableCap.Blend);
        if (program.Use())
        {
            view.Target.Depth!.Bind();
            program.Set("tint", filter.Values.Find(ShaderProperty.Color)?.Numbers ?? Vector4.One);
            program.Set("nearShare", view.Lens.FlatSize > 0 ? 1 : view.Lens.Near / view.Lens.Far);
            WholePicture.Draw();
        }

        view.Target.Bind();
        WholePicture.Lay(veil.Color!, Vector4.One);
    }
}
