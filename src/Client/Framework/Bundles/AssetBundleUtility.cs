namespace Tolvan;

/// <summary>Where bundles lie, here and on the patch server.</summary>
public static class AssetBundleUtility
{
    public const string AssetBundlesOutputPath = "AssetBundles";

    public static string GetAssetBundlesPath() => $"{Game.DataFolder}/{AssetBundlesOutputPath}/{GetPlatformName()}/";

    /// <summary>The patch server knows this client under one platform, whatever it runs on.</summary>
    public static string GetPlatformName() => "Android";
}
