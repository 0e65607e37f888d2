/// <summary>Keeps loaded assets by their path, in groups that a change of scene can drop.</summary>
public sealed class ResourceModel
{
    readonly Dictionary<cachType, Dictionary<string, object>> groups =
        Enum.GetValues<cachType>().ToDictionary(group => group, _ => new Dictionary<string, object>());

    static ResourceModel() => Game.OnReset(Renew);

    public static ResourceModel Current { get; private set; } = new();

    /// <summary>How long an asset is kept.</summary>
    public enum cachType
    {
        Common = 0,
        Lobby = 1,
        GameRoom = 2,
        Sound = 3,
    }

    /// <summary>Forgets all that is held, for a restart.</summary>
    public static void Renew() => Current = new ResourceModel();

    /// <summary>Null when the path names no asset of this type; that is not remembered.</summary>
    public T? LoadResourceFromCache<T>(cachType group, string path) where T : class, IAsset<T>
    {
        if (groups[group].TryGetValue(path, out var held))
            return held as T;

        var asset = Assets.Load<T>(path);
        if (asset is not null)
            groups[group][path] = asset;

        return asset;
    }

    public void ClearCache(cachType group, bool unloadUnusedAsset = false)
    {
        groups[group].Clear();
        if (unloadUnusedAsset)
            Assets.Trim();
    }
}
