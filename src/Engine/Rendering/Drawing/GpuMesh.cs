using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A mesh's copy on the graphics device. It is made when the mesh is drawn and dropped when that is long ago.</summary>
sealed class GpuMesh
{
    const int FramesKept = 600;

    static readonly Dictionary<Mesh, GpuMesh> copies = [];
    static long frame;

    readonly VertexArray array = new();
    readonly GpuBuffer vertices = new();
    readonly GpuBuffer indices = new();
    int version = -1;
    long lastDrawn;

    GpuMesh()
    {
        array.Attach(vertices, 0, perInstance: false,
            VertexField.Float3, VertexField.Bytes, VertexField.Color, VertexField.Color, VertexField.Color);
        array.SetIndices(indices);
    }

    /// <summary>Draws a mesh with the program in use: all of it, or only so many of its indices.</summary>
    public static unsafe void Draw(Mesh mesh, int? indexCount = null)
    {
        if (!copies.TryGetValue(mesh, out var copy))
            copies[mesh] = copy = new GpuMesh();

        if (copy.version != mesh.Version)
        {
            copy.vertices.Write<MeshVertex>(CollectionsMarshal.AsSpan(mesh.Vertices));
            copy.indices.Write<int>(CollectionsMarshal.AsSpan(mesh.Indices));
            copy.version = mesh.Version;
        }

        var count = indexCount ?? mesh.Indices.Count;
        copy.lastDrawn = frame;
        copy.array.Bind();
        Gpu.Gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, null);
        WorldRenderer.Count(count / 3);
    }

    /// <summary>Once a frame.</summary>
    public static void DropUnused()
    {
        if (++frame % FramesKept != 0)
            return;

        foreach (var (mesh, copy) in copies)
        {
            if (frame - copy.lastDrawn < FramesKept)
                continue;

            copy.array.Dispose();
            copy.vertices.Dispose();
            copy.indices.Dispose();
            copies.Remove(mesh);
        }
    }
}
