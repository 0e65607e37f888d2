using Engine;

namespace Content;

/// <summary>The scenes that the game can load.</summary>
sealed class SceneCatalog : IResourceCatalog
{
    // The engine finds the scenes by itself, along the very paths that the game takes.
    public SceneCatalog(ContentFolder _)
    {
    }

    public ResourceKind Kind => ResourceKind.Scene;

    public bool Has(string name) => Assets.Exists<Prefab>($"Scenes/{name}");
}
