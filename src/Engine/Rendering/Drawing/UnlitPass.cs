/*
 * Meshes are drawn one by one in the order given, each with the program for its shading, and the
 * effects follow in a single call from one shared vertex buffer. ViewPainter sets blending, depth
 * writes and culling beforehand; nothing here changes them. The view's opacity fades both kinds.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws what takes no light: flat meshes and gauges, then the triangles of all effects at once.</summary>
sealed class UnlitPass
{
    /// <summary>
    /// Filled as each shading is first met.
    /// </summary>
    readonly Dictionary<Shading, ShaderProgram> programs = [];
    readonly ShaderProgram effectProgram = ShaderProgram.Load("world/effect");
    readonly GpuBuffer effectVertices = new();
    readonly VertexArray effectArray = new();

    /// <summary>
    /// Each vertex is three floats followed by four, which must match what FlatBatch.Finish
    /// returns.
    /// </summary>
    public UnlitPass() => effectArray.Attach(effectVertices, 0, perInstance: false, VertexField.Float3, VertexField.Float4);

    public void Draw(in View view, List<Renderer> meshes, FlatBatch effects)
    {
        foreach (var renderer in meshes)
            DrawMesh(view, renderer);

        var vertices = effects.Finish();
        if (vertices.IsEmpty || !effectProgram.Use())
            return;

        effectProgram.Set("worldToClip", view.WorldToClip);
        effectProgram.Set("opacity", view.Opacity);
        effectVertices.Write(vertices);
        effectArray.Bind();
        Gpu.Gl.DrawArrays(PrimitiveType.Triangles, 0, (uint)vertices.Length);
        // Three vertices make a triangle, so 300 vertices count as 100.
        WorldRenderer.Count(vertices.Length / 3);
    }

    void DrawMesh(in View view, Renderer renderer)
    {
        if (!programs.TryGetValue(renderer.Shading, out var program))
            programs[renderer.Shading] = program = ShaderProgram.Load("world/unlit", renderer.Shading.ToString().ToUpperInvariant());

        if (!program.Use())
            return;

        var colour = renderer.GetVector(ShaderProperty.Color, Vector4.One);
        program.Set("worldToClip", view.WorldToClip);
        program.Set("bones", renderer.Pose.Matrices);
        // Only W is scaled: 0.5 in a view of opacity 0.5 gives 0.25.
        program.Set("tint", colour with { W = colour.W * view.Opacity });
        program.Set("flow", renderer.GetFloat(ShaderProperty.Flow));
        program.Set("filled", renderer.GetFloat(ShaderProperty.RadialGage));
        program.Set("clock", renderer.GetFloat(ShaderProperty.GlobalTime));
        GpuMesh.Draw(renderer.Mesh!);
    }
}
