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
        var merged = new int[mesh.VertexCount];
        var corners = mesh.Vertices.Index().GroupBy(vertex => (Vector3.Round(vertex.Item.Place / Grain), vertex.Item.Bone));
        foreach (var (corner, vertices) in corners.Index())
        {
            // Along the sum of its normals a corner moves outward with all of its faces, so the mesh can grow without coming apart.
            var outward = Vector3.Zero;
            foreach (var (index, vertex) in vertices)
            {
                merged[index] = corner;
                outward += vertex.Normal;
            }

            var (_, first) = vertices.First();
            builder.Add(new MeshVertex(first.Place, outward, default, bone: first.Bone));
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
