using Engine;

namespace Content;

/// <summary>The effects that any character can wear.</summary>
sealed class EffectCatalog : IResourceCatalog
{
    public EffectCatalog(ContentFolder _)
    {
    }

    public ResourceKind Kind => ResourceKind.Effect;

    public bool Has(string name) => Assets.Exists<Prefab>($"Prefabs/Effect/Character/Common/{name}");
}
