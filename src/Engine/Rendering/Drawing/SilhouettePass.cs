using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws the shapes of fighters where they would get lost.</summary>
sealed class SilhouettePass
{
    /// <summary>Metres by which something must hide a body, so that feet on the ground and blades in the grass stay as they are.</summary>
    const float Slack = 0.5f;

    /// <summary>What hides a body can still be read.</summary>
    const float TintOpacity = 0.45f;

    const float LineWidth = 0.028f;

    static readonly Vector3 LineColour = new(0.85f, 1, 0.95f);

    readonly ShaderProgram program = ShaderProgram.Load("world/silhouette");

    /// <summary>Tints whatever hides parts of them: after all that may do so, and before the fighters themselves.</summary>
    public void Draw(in View view, List<Renderer> fighters)
    {
        if (fighters.Count == 0 || !Use(view))
            return;

        var gl = Gpu.Gl;
        gl.DepthFunc(DepthFunction.Greater);
        program.Set("nearer", Slack);
        program.Set("growth", 0f);
        foreach (var fighter in fighters)
        {
            program.Set("tint", fighter.GetVector(ShaderProperty.HiddenColor) with { W = TintOpacity });
            DrawShape(view, fighter);
        }

        gl.DepthMask(true);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Draws a line round a body whose parts have left their depth behind.</summary>
    /// <param name="width">From 0 to 1.</param>
    public void DrawOutline(in View view, List<Renderer> parts, float width)
    {
        if (!Use(view))
            return;

        program.Set("nearer", -Slack);
        program.Set("growth", LineWidth * width);
        program.Set("tint", new Vector4(LineColour, 1));
        foreach (var part in parts)
            DrawShape(view, part);
    }

    bool Use(in View view)
    {
        if (!program.Use())
            return false;

        WorldRenderer.Blend();
        Gpu.Gl.DepthMask(false);
        program.Set("worldToClip", view.WorldToClip);
        program.Set("eye", view.Lens.Eye);
        return true;
    }

    void DrawShape(in View view, Renderer part)
    {
        program.Set("bones", part.Pose.Matrices);
        GpuMesh.DrawFront(part.Mesh!.Shadow, part.Pose.Matrices, view.WorldToClip);
    }
}
