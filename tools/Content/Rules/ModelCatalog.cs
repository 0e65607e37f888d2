using Engine;

namespace Content;

/// <summary>The resource names that lead to a model of which something can be seen.</summary>
sealed class ModelCatalog : IResourceCatalog
{
    // The engine finds the models by itself, along the very paths that the game takes.
    public ModelCatalog(ContentFolder _)
    {
    }

    public ResourceKind Kind => ResourceKind.Model;

    public bool Has(string name)
    {
        var path = $"Looks/{name}";
        return Assets.Exists<Model>(path) && Mesh.Of(path) is { TriangleCount: > 0 };
    }
}
