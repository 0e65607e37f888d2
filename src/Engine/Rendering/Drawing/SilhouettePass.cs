using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Tints whatever hides parts of a fighter in their shape, so that nobody gets lost behind a wall.</summary>
sealed class SilhouettePass
{
    readonly ShaderProgram program = ShaderProgram.Load("world/silhouette");

    /// <summary>After all that may hide them, and before the fighters themselves.</summary>
    public void Draw(in View view, List<Renderer> fighters)
    {
        if (fighters.Count == 0 || !program.Use())
            return;

        var gl = Gpu.Gl;
        WorldRenderer.Blend();
        gl.DepthFunc(DepthFunction.Greater);
        gl.DepthMask(false);
        program.Set("worldToClip", view.WorldToClip);
        program.Set("eye", view.Lens.Eye);
        foreach (var fighter in fighters)
        {
            program.Set("tint", fighter.GetVector(ShaderProperty.HiddenColor).AsVector3());
            program.Set("bones", fighter.Pose.Matrices);
            GpuMesh.DrawFront(fighter.Mesh!.Shadow, fighter.Pose.Matrices, view.WorldToClip);
        }

        gl.DepthMask(true);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Disable(EnableCap.Blend);
    }
}
