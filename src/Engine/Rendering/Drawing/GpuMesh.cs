using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A mesh's copy on the graphics device. It is made when the mesh is drawn and dropped when that is long ago.</summary>
sealed class GpuMesh
{
    const double SecondsKept = 3;

    static readonly Dictionary<Mesh, GpuMesh> Copies = [];
    static double nextSweep;

    readonly VertexArray array = new();
    readonly GpuBuffer vertices = new();
    readonly GpuBuffer indices = new();
    int version = -1;
    bool hasAllIndices;
    double lastDrawn;

    static GpuMesh()
    {
        // The binding makes garbage at its first call of each function: here, rather than in some quiet frame.
        new GpuMesh().Drop();
        Game.OnReset(DropAll);
    }

    GpuMesh()
    {
        array.Attach(vertices, 0, perInstance: false,
            VertexField.Float3, VertexField.Bytes, VertexField.Color, VertexField.Color, VertexField.Color);
        array.SetIndices(indices);
    }

    /// <summary>Draws a mesh with the program in use: all of it, or only so many of its indices.</summary>
    public static void Draw(Mesh mesh, int? indexCount = null)
    {
        var copy = Of(mesh);
        if (!copy.hasAllIndices)
            copy.indices.Write<int>(CollectionsMarshal.AsSpan(mesh.Indices));

        copy.hasAllIndices = true;
        copy.Draw(indexCount ?? mesh.Indices.Count);
    }

    /// <summary>Draws a mesh whose back faces are culled; without a graphics card, only what its sieve lets through.</summary>
    public static void DrawFront(Mesh mesh, ReadOnlySpan<Matrix4x4> pose, in Matrix4x4 worldToClip)
    {
        if (!FaceSieve.PaysFor(mesh))
        {
            Draw(mesh);
            return;
        }

        var seen = mesh.Sieve.Sift(pose, worldToClip);
        if (seen.IsEmpty)
            return;

        var copy = Of(mesh);
        copy.indices.Write(seen);
        copy.hasAllIndices = false;
        copy.Draw(seen.Length);
    }

    /// <summary>Once a frame.</summary>
    public static void DropUnused()
    {
        var now = Time.Real;
        if (now < nextSweep)
            return;

        nextSweep = now + SecondsKept;
        foreach (var (mesh, copy) in Copies)
        {
            if (now - copy.lastDrawn < SecondsKept)
                continue;

            copy.Drop();
            Copies.Remove(mesh);
        }
    }

    /// <summary>The next game's clock begins anew, and would take these copies for fresh ones.</summary>
    static void DropAll()
    {
        foreach (var copy in Copies.Values)
            copy.Drop();

        Copies.Clear();
        nextSweep = 0;
    }

    static GpuMesh Of(Mesh mesh)
    {
        if (!Copies.TryGetValue(mesh, out var copy))
            Copies[mesh] = copy = new GpuMesh();

        if (copy.version != mesh.Version)
        {
            copy.vertices.Write<MeshVertex>(CollectionsMarshal.AsSpan(mesh.Vertices));
            (copy.version, copy.hasAllIndices) = (mesh.Version, false);
        }

        copy.lastDrawn = Time.Real;
        return copy;
    }

    void Drop()
    {
        array.Dispose();
        vertices.Dispose();
        indices.Dispose();
    }

    unsafe void Draw(int indexCount)
    {
        array.Bind();
        Gpu.Gl.DrawElements(PrimitiveType.Triangles, (uint)indexCount, DrawElementsType.UnsignedInt, null);
        WorldRenderer.Count(indexCount / 3);
    }
}
