using System.Globalization;

namespace Tolvan;

/// <summary>Names each bundle of a folder with its version and with the bundles that it needs.</summary>
public sealed record AssetBundleManifest
{
    public Dictionary<string, Entry> Bundles { get; init; } = [];

    /// <summary>A variant is named behind a dot: "heroes.hd".</summary>
    public IEnumerable<string> GetAllAssetBundlesWithVariant() => Bundles.Keys.Where(name => name.Contains('.'));

    /// <summary>0 for a bundle without one.</summary>
    public UInt128 GetAssetBundleHash(string name) =>
        UInt128.TryParse(Bundles.GetValueOrDefault(name)?.Hash, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var hash)
            ? hash
            : 0;

    /// <summary>What it needs, and what those need in turn.</summary>
    public IEnumerable<string> GetAllDependencies(string name)
    {
        List<string> needed = [name];
        for (var index = 0; index < needed.Count; index++)
            needed = [.. needed.Union(Bundles.GetValueOrDefault(needed[index])?.Dependencies ?? [])];

        return needed.Skip(1);
    }

    /// <summary>What the manifest says of one bundle.</summary>
    public sealed record Entry(string? Hash, string[]? Dependencies);
}
