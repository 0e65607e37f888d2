namespace Tolvan;

/// <summary>Something that is on its way out of a bundle. It is also done when the bundle has failed.</summary>
public abstract class AssetBundleLoadOperation
{
    public string? DownloadingError { get; private set; }

    /// <summary>What a routine yields to go on when it is done.</summary>
    public Wait End => Wait.Until(IsDone);

    /// <summary>Whether the wait for the bundle is over, for better or worse.</summary>
    protected bool IsSettled { get; private set; }

    public virtual bool IsDone() => IsSettled;

    /// <returns>Whether it needs another step.</returns>
    public abstract bool Update();

    /// <summary>Hands over the bundle once it and all that it needs are there.</summary>
    /// <returns>Whether it is still on its way.</returns>
    protected bool AwaitBundle(string assetBundleName, Action<AssetBundle> arrived)
    {
        var loaded = AssetBundleManager.GetLoadedAssetBundle(assetBundleName, out var error);
        (IsSettled, DownloadingError) = (loaded != null || error != null, error);
        if (loaded != null)
            arrived(loaded.m_AssetBundle);

        return !IsSettled;
    }
}

/// <summary>Gives one asset.</summary>
public abstract class AssetBundleLoadAssetOperation : AssetBundleLoadOperation
{
    /// <summary>Null until it is done, and after a failure.</summary>
    public abstract T? GetAsset<T>() where T : class;
}

/// <summary>Loads one asset from its bundle.</summary>
public class AssetBundleLoadAssetOperationFull(string assetBundleName, string assetName, Type type) : AssetBundleLoadAssetOperation
{
    object? asset;

    public override T? GetAsset<T>() where T : class => asset as T;

    public override bool Update() => AwaitBundle(assetBundleName, bundle => asset = bundle.LoadAsset(assetName, type));
}

/// <summary>Gives an asset that is there already, as if it had come out of a bundle.</summary>
public sealed class AssetBundleLoadAssetOperationSimulation(object simulatedObject) : AssetBundleLoadAssetOperation
{
    public override T? GetAsset<T>() where T : class => simulatedObject as T;

    public override bool IsDone() => true;

    public override bool Update() => false;
}

/// <summary>Loads the manifest, and hands it to the manager.</summary>
public sealed class AssetBundleLoadManifestOperation(string assetBundleName)
    : AssetBundleLoadAssetOperationFull(assetBundleName, nameof(AssetBundleManifest), typeof(AssetBundleManifest))
{
    public override bool Update()
    {
        var isWaiting = base.Update();
        if (GetAsset<AssetBundleManifest>() is { } manifest)
            AssetBundleManager.AssetBundleManifestObject = manifest;

        return isWaiting;
    }
}

/// <summary>Loads a scene, beside the open ones or in their place.</summary>
public sealed class AssetBundleLoadLevelOperation(string assetBundleName, string levelName, bool isAdditive)
    : AssetBundleLoadOperation
{
    SceneLoad? request;

    public override bool IsDone() => request?.Done ?? IsSettled;

    public override bool Update() => AwaitBundle(assetBundleName, Load);

    void Load(AssetBundle bundle)
    {
        if (bundle.LoadAsset(levelName, typeof(Prefab)) is not Prefab scene)
            return;

        Scenes.Define(levelName, () => scene.Spawn());
        request = Scenes.Load(levelName, isAdditive);
    }
}
