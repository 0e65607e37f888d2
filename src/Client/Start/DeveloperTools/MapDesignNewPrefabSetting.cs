/*
 * For each object of four kinds it spawns the template under the same parent, copies name and
 * placement, and then destroys the old node.
 */
using Brimzel.Map;

/// <summary>Replaces the objects of a map under design with fresh copies of their templates.</summary>
public sealed class MapDesignNewPrefabSetting : Component
{
    public void SetNewPrefab()
    {
        Renew<Chest>("Prefabs/Map/Chest");
        Renew<OrbDevice>("Prefabs/Map/OrbDevice_Heal");
        Renew<Relic>("Prefabs/Map/Relic");
        Renew<CreditShop>("Prefabs/Map/CreditShop");
    }

    void Renew<T>(string template) where T : MapObject
    {
        // ConvertAll makes a separate list, so spawning and destroying cannot disturb the loop.
        foreach (var old in Node.All<T>().ConvertAll(found => found.Node))
        {
            var fresh = Node.Spawn(template, old.Parent);
            (fresh.Name, fresh.Scale, fresh.Position, fresh.Rotation) = (old.Name, old.Scale, old.Position, old.Rotation);
            old.DestroyNow();
        }
    }
}
