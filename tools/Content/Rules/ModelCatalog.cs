using Engine;

namespace Content;

/// <summary>The resource names that lead to a model of which something can be seen.</summary>
sealed class ModelCatalog : IResourceCatalog
{
    /// <summary>The engine keeps its meshes for one thread, but several checks may run at once.</summary>
    static readonly Lock Meshes = new();

    // The engine finds the models by itself, along the very paths that the game takes.
    public ModelCatalog(ContentFolder _)
    {
    }

    public ResourceKind Kind => ResourceKind.Model;

    public bool Has(string name)
    {
        var path = $"Looks/{name}";
        lock (Meshes)
            return Assets.Exists<Model>(path) && Mesh.Of(path) is { TriangleCount: > 0 };
    }
}
