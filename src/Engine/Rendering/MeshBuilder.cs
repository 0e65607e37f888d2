namespace Engine;

/// <summary>Collects faces for a mesh. The cross product of a face's first two edges points to its outside.</summary>
sealed class MeshBuilder
{
    readonly List<MeshVertex> vertices = [];
    readonly List<int> indices = [];

    public int IndexCount => indices.Count;

    public void Add(in MeshVertex vertex) => vertices.Add(vertex);

    /// <summary>Joins the vertices added last to one convex face.</summary>
    public void CloseFace(int corners)
    {
        var first = vertices.Count - corners;
        for (var i = 2; i < corners; i++)
            AddTriangle(first, first + i - 1, first + i);
    }

    public void AddTriangle(int a, int b, int c) => indices.AddRange(a, b, c);

    /// <summary>Joins the vertices added last, which are copies of all of a mesh's, as that mesh joins them.</summary>
    public void CloseCopyOf(Mesh source)
    {
        var first = vertices.Count - source.VertexCount;
        foreach (var index in source.Indices)
            indices.Add(first + index);
    }

    public Mesh ToMesh(string name, Model? rig = null)
    {
        vertices.TrimExcess();
        indices.TrimExcess();
        var mesh = new Mesh(name) { Rig = rig, Vertices = vertices, Indices = indices };
        mesh.Changed();
        return mesh;
    }
}
