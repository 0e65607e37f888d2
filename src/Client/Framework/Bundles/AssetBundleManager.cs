/*
 * Turns requests for assets and scenes into operations that finish over several frames. A request
 * picks a variant, starts reading the bundle and its dependencies on worker tasks and tracks an
 * operation. Frame then moves finished reads into the loaded or the failed table and steps the
 * operations, which ask GetLoadedAssetBundle whether their bundle is ready. The tables are static
 * and keyed by the name after the variant choice. Initialize has to run first and its operation
 * has to end, since the manifest it delivers supplies variants, hashes and dependencies.
 */
namespace Tolvan;

/// <summary>Loads the bundles that the patcher has fetched, with those that they need, and counts who uses each.</summary>
public sealed class AssetBundleManager : Component
{
    static readonly Dictionary<string, LoadedAssetBundle> m_LoadedAssetBundles = [];
    static readonly Dictionary<string, Task<AssetBundle>> m_DownloadingRequests = [];
    /// <summary>
    /// Only the reset empties this table, so a name that has failed keeps answering with its error
    /// until then.
    /// </summary>
    static readonly Dictionary<string, string> m_DownloadingErrors = [];
    static readonly Dictionary<string, string[]> m_Dependencies = [];
    static readonly List<AssetBundleLoadOperation> m_InProgressOperations = [];

    static AssetBundleManager() => Game.OnReset(() =>
    {
        (BaseDownloadingURL, ActiveVariants, AssetBundleManifestObject) = ("", [], null);
        m_LoadedAssetBundles.Clear();
        m_DownloadingRequests.Clear();
        m_DownloadingErrors.Clear();
        m_Dependencies.Clear();
        m_InProgressOperations.Clear();
    });

    /// <summary>The folder that bundles are loaded from.</summary>
    public static string BaseDownloadingURL { get; set; } = "";

    /// <summary>The variants to prefer, best first.</summary>
    public static string[] ActiveVariants { get; set; } = [];

    public static AssetBundleManifest? AssetBundleManifestObject { private get; set; }

    /// <summary>Wait for it to end: a bundle that is asked for before there is a manifest never comes.</summary>
    public static AssetBundleLoadManifestOperation Initialize(string manifestAssetBundleName, string subfolder)
    {
        // Set before the load below, which reads this folder when it starts the worker.
        BaseDownloadingURL = Path.Join(AssetBundleUtility.GetAssetBundlesPath(), subfolder);
        ServiceNode.Of<AssetBundleManager>(nameof(AssetBundleManager));
        LoadAssetBundleInternal(manifestAssetBundleName);
        return Track(new AssetBundleLoadManifestOperation(manifestAssetBundleName));
    }

    public static AssetBundleLoadAssetOperation LoadAssetAsync(string assetBundleName, string assetName, Type type) =>
        Track(new AssetBundleLoadAssetOperationFull(LoadAssetBundle(assetBundleName), assetName, type));

    public static AssetBundleLoadOperation LoadLevelAsync(string assetBundleName, string levelName, bool isAdditive) =>
        Track(new AssetBundleLoadLevelOperation(LoadAssetBundle(assetBundleName), levelName, isAdditive));

    public static void UnloadAssetBundle(string assetBundleName)
    {
        UnloadAssetBundleInternal(assetBundleName);
        if (m_Dependencies.Remove(assetBundleName, out var dependencies))
            Array.ForEach(dependencies, UnloadAssetBundleInternal);
    }

    /// <summary>
    /// Null while it or something that it needs is on its way. A dependency that has failed gives bundle and error.
    /// </summary>
    public static LoadedAssetBundle? GetLoadedAssetBundle(string assetBundleName, out string? error)
    {
        if (m_DownloadingErrors.TryGetValue(assetBundleName, out error))
            return null;

        if (!m_LoadedAssetBundles.TryGetValue(assetBundleName, out var bundle))
            return null;

        foreach (var dependency in m_Dependencies.GetValueOrDefault(assetBundleName, []))
        {
            // A bundle returned together with an error lets AwaitBundle settle and still load from
            // it, with the error kept in DownloadingError.
            if (m_DownloadingErrors.TryGetValue(dependency, out error))
                return bundle;

            // The error is null here as well, which AwaitBundle takes as still waiting.
            if (!m_LoadedAssetBundles.ContainsKey(dependency))
                return null;
        }

        return bundle;
    }

    protected override void Frame()
    {
        foreach (var (name, request) in m_DownloadingRequests)
        {
            if (!request.IsCompleted)
                continue;

            // Dictionary.Remove leaves the running enumeration valid; adding an entry inside this
            // loop would make it throw.
            m_DownloadingRequests.Remove(name);
            // A task wraps its failure in an AggregateException, so the inner exception is what
            // tells a file failure from a damaged archive.
            if (request.Exception?.InnerException is not { } failure)
                m_LoadedAssetBundles[name] = new LoadedAssetBundle(request.Result);
            else if (SafeFile.IsFileFailure(failure))
                m_DownloadingErrors[name] = $"{name} network error";
            else
                m_DownloadingErrors[name] = $"{name} is not a valid asset bundle.";
        }

        // Comes after the loop above, so a bundle that has just arrived reaches its operations in
        // the same frame.
        m_InProgressOperations.RemoveAll(operation => !operation.Update());
    }

    static T Track<T>(T operation) where T : AssetBundleLoadOperation
    {
        m_InProgressOperations.Add(operation);
        return operation;
    }

    /// <returns>The name of the variant that is loaded.</returns>
    static string LoadAssetBundle(string name)
    {
        if (AssetBundleManifestObject is not { } manifest)
            return name;

        name = RemapVariantName(name);
        if (!LoadAssetBundleInternal(name))
        {
            // GetAllDependencies already follows the needs of needs, so a flat loop over the list
            // is enough. Each name is remapped to its variant, because the tables know bundles by
            // that name.
            var dependencies = m_Dependencies[name] = [.. manifest.GetAllDependencies(name).Select(RemapVariantName)];
            foreach (var dependency in dependencies)
                LoadAssetBundleInternal(dependency);
        }

        return name;
    }

    /// <returns>Whether it had been asked for already. One that has failed is not tried again.</returns>
    static bool LoadAssetBundleInternal(string name)
    {
        if (m_LoadedAssetBundles.TryGetValue(name, out var loaded))
            loaded.m_ReferencedCount++;

        if (loaded != null || m_DownloadingRequests.ContainsKey(name) || m_DownloadingErrors.ContainsKey(name))
            return true;

        // Without a manifest, or without a hash in it, this is 0, and LoadAsync then leaves the
        // cache alone.
        var hash = AssetBundleManifestObject?.GetAssetBundleHash(name) ?? 0;
        m_DownloadingRequests[name] = AssetBundle.LoadAsync(BaseDownloadingURL, name, hash);
        return false;
    }

    static string RemapVariantName(string name)
    {
        // With ActiveVariants "hd", "sd" and the bundles "heroes.sd" and "heroes.hd", the name
        // "heroes" gives ranks 1 and 0, so "heroes.hd" wins. Variants not in ActiveVariants share
        // the last rank, where the first one listed is taken. A name with no variants yields null
        // from MinBy and stays as it is.
        var variants = AssetBundleManifestObject!.GetAllAssetBundlesWithVariant().Where(each => BaseOf(each) == BaseOf(name));
        return variants.MinBy(RankOf) ?? name;

        static string BaseOf(string bundle) => bundle.Split('.')[0];

        static int RankOf(string bundle) =>
            Array.IndexOf(ActiveVariants, bundle.Split('.')[1]) is >= 0 and var rank ? rank : int.MaxValue;
    }

    static void UnloadAssetBundleInternal(string name)
    {
        // A count of 2 drops to 1 and the bundle stays; from 1 it drops to 0, and the archive is
        // closed and forgotten, so a later request reads it again.
        if (GetLoadedAssetBundle(name, out _) is not { } bundle || --bundle.m_ReferencedCount > 0)
            return;

        bundle.m_AssetBundle.Dispose();
        m_LoadedAssetBundles.Remove(name);
    }
}

/// <summary>A bundle in memory, and how many use it.</summary>
public sealed class LoadedAssetBundle(AssetBundle bundle)
{
    public AssetBundle m_AssetBundle => bundle;

    /// <summary>
    /// Starts at 1 for the request that began the load.
    /// </summary>
    public int m_ReferencedCount { get; internal set; } = 1;
}
