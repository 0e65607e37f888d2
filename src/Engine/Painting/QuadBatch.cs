using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Gathers corners in screen pixels and hands them to the graphics device in one draw.</summary>
sealed class QuadBatch
{
    const int Capacity = 4096;
    const int Corners = 4;
    const int Indices = 6;

    readonly Vertex[] vertices = new Vertex[Capacity * Corners];
    readonly GpuBuffer buffer = new();
    readonly VertexArray array = new();
    int count;

    public QuadBatch()
    {
        ReadOnlySpan<int> pattern = [0, 1, 2, 0, 2, 3];
        var indices = new ushort[Capacity * Indices];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / Indices * Corners + pattern[i % Indices]);

        var indexBuffer = new GpuBuffer();
        indexBuffer.Write<ushort>(indices);
        array.Attach(buffer, 0, perInstance: false, VertexField.Float2, VertexField.Float2, VertexField.Color);
        array.SetIndices(indexBuffer);
    }

    public bool IsEmpty => count == 0;

    public bool IsFull => count == vertices.Length;

    /// <summary>Room for the four corners of the next quad, in order around it.</summary>
    public Span<Vertex> Next()
    {
        count += Corners;
        return vertices.AsSpan(count - Corners, Corners);
    }

    public unsafe void Draw()
    {
        array.Bind();
        buffer.Write<Vertex>(vertices.AsSpan(0, count));
        Gpu.Gl.DrawElements(PrimitiveType.Triangles, (uint)(count / Corners * Indices), DrawElementsType.UnsignedShort, null);
    }

    public void Clear() => count = 0;

    /// <param name="Color">RGBA bytes with premultiplied alpha.</param>
    public readonly record struct Vertex(Vector2 Position, Vector2 Uv, uint Color);
}
