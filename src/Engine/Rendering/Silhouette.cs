using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Makes the mesh that casts another's shadow: corners that a shadow map could not tell apart become one.</summary>
static class Silhouette
{
    /// <summary>Metres; about a texel of the actors' shadow map in a battle.</summary>
    const float Grain = .04f;

    public static Mesh Of(Mesh mesh)
    {
        var builder = new MeshBuilder();
        var corners = new Dictionary<(Vector3 Cell, int Bone), int>();
        var merged = new int[mesh.VertexCount];
        foreach (var (index, vertex) in mesh.Vertices.Index())
        {
            var key = (Vector3.Round(vertex.Place / Grain), vertex.Bone);
            if (corners.TryAdd(key, corners.Count))
                builder.Add(vertex);

            merged[index] = corners[key];
        }

        var indices = CollectionsMarshal.AsSpan(mesh.Indices);
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (merged[indices[i]], merged[indices[i + 1]], merged[indices[i + 2]]);
            if (a != b && b != c && c != a)
                builder.AddTriangle(a, b, c);
        }

        return builder.ToMesh(mesh.Name, mesh.Rig);
    }
}
