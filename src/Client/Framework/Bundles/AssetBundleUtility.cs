using System.Runtime.InteropServices;

namespace Tolvan;

/// <summary>Where bundles lie, here and on the patch server.</summary>
public static class AssetBundleUtility
{
    public const string AssetBundlesOutputPath = "AssetBundles";

    static readonly string[] PlatformFolders = ["OSX", "Windows", "iOS", "Android", "Linux"];

    public static string GetAssetBundlesPath() => $"{Game.DataFolder}/{AssetBundlesOutputPath}/{GetPlatformName()}/";

    /// <summary>The patch server knows this client under one platform, whatever it runs on.</summary>
    public static string GetPlatformName() => "Android";

    /// <summary>The folder of the bundles that are built for a system; null when none are.</summary>
    public static string? GetPlatformForAssetBundles(OSPlatform platform) =>
        Array.Find(PlatformFolders, folder => OSPlatform.Create(folder) == platform);
}
