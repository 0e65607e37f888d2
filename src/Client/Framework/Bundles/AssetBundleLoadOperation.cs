namespace Tolvan;

/// <summary>Something that is on its way out of a bundle. It is also done when the bundle has failed.</summary>
public abstract class AssetBundleLoadOperation(string assetBundleName)
{
    bool hasBundle;

    public string? DownloadingError { get; private set; }

    /// <summary>What a routine yields to go on when it is done.</summary>
    public Wait End => Wait.Until(IsDone);

    public bool IsDone() => hasBundle ? IsLoaded : DownloadingError != null;

    /// <returns>Whether it still waits for its bundle.</returns>
    internal bool Update()
    {
        var loaded = AssetBundleManager.GetLoadedAssetBundle(assetBundleName, out var error);
        (hasBundle, DownloadingError) = (loaded != null, error);
        if (loaded != null)
            LoadFrom(loaded.m_AssetBundle);

        return !hasBundle && error == null;
    }

    protected virtual bool IsLoaded => true;

    protected abstract void LoadFrom(AssetBundle bundle);
}

/// <summary>Loads one asset.</summary>
public class AssetBundleLoadAssetOperation(string assetBundleName, string assetName,
    Type type) : AssetBundleLoadOperation(assetBundleName)
{
    object? asset;

    /// <summary>Null until it is done, and after a failure.</summary>
    public T? GetAsset<T>() where T : class => asset as T;

    protected override void LoadFrom(AssetBundle bundle) => asset = bundle.LoadAsset(assetName, type);
}

/// <summary>Loads the manifest, and hands it to the manager.</summary>
public sealed class AssetBundleLoadManifestOperation(string assetBundleName)
    : AssetBundleLoadAssetOperation(assetBundleName, nameof(AssetBundleManifest), typeof(AssetBundleManifest))
{
    protected override void LoadFrom(AssetBundle bundle)
    {
        base.LoadFrom(bundle);
        AssetBundleManager.AssetBundleManifestObject = GetAsset<AssetBundleManifest>();
    }
}

/// <summary>Loads a scene, beside the open ones or in their place.</summary>
public sealed class AssetBundleLoadLevelOperation(string assetBundleName, string levelName, bool isAdditive)
    : AssetBundleLoadOperation(assetBundleName)
{
    SceneLoad? request;

    protected override bool IsLoaded => request?.Done ?? true;

    protected override void LoadFrom(AssetBundle bundle)
    {
        if (bundle.LoadAsset(levelName, typeof(Prefab)) is not Prefab scene)
            return;

        Scenes.Define(levelName, () => scene.Spawn());
        request = Scenes.Load(levelName, isAdditive);
    }
}
