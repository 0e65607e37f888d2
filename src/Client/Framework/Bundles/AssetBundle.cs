using System.IO.Compression;
using System.Text;
using System.Text.Json;

namespace Tolvan;

/// <summary>An archive of content files. It holds data only: nothing in it is ever run.</summary>
public sealed class AssetBundle : IDisposable
{
    readonly ZipArchive archive;

    AssetBundle(byte[] file) => archive = new ZipArchive(new MemoryStream(file));

    static string CacheFolder => Path.Join(Game.DataFolder, "BundleCache");

    /// <summary>Whether that version of a bundle was loaded before, and is kept.</summary>
    public static bool IsCached(string name, UInt128 hash) => File.Exists(CachePathOf(name, hash));

    /// <summary>Reads a bundle of a folder on a worker. With a hash the cache serves that version, or else keeps it.</summary>
    public static Task<AssetBundle> LoadAsync(string folder, string name, UInt128 hash) => Task.Run(() =>
    {
        var path = SafePath.Inside(folder, name);
        if (hash != 0 && IsCached(name, hash) && OpenCached(CachePathOf(name, hash)) is { } kept)
            return kept;

        var file = File.ReadAllBytes(path);
        var bundle = new AssetBundle(file);
        if (hash != 0)
            SafeFile.TryWrite(CachePathOf(name, hash), file);

        return bundle;
    });

    /// <summary>A file by its name without ending: as bytes, a text, a picture, a prefab or a manifest.</summary>
    /// <returns>Null when there is no such file, or it is not of that type.</returns>
    public object? LoadAsset(string name, Type type)
    {
        if (archive.Entries.FirstOrDefault(entry => Path.GetFileNameWithoutExtension(entry.Name) == name) is not { } found)
            return null;

        try
        {
            using var content = new MemoryStream();
            using (var packed = found.Open())
                packed.CopyTo(content);

            return Read(content.ToArray(), name, type);
        }
        catch (Exception failure) when (failure is InvalidDataException or JsonException or ContentException)
        {
            Log.Warning($"The bundled asset {name} is damaged: {failure.Message}");
            return null;
        }
    }

    /// <summary>What was loaded from it stays usable.</summary>
    public void Dispose() => archive.Dispose();

    static string CachePathOf(string name, UInt128 hash) => SafePath.Inside(CacheFolder, $"{name}.{hash:x32}");

    /// <summary>Null for a damaged file, which is deleted.</summary>
    static AssetBundle? OpenCached(string path)
    {
        try
        {
            return new AssetBundle(File.ReadAllBytes(path));
        }
        catch (InvalidDataException)
        {
            File.Delete(path);
            return null;
        }
    }

    static object? Read(byte[] bytes, string name, Type type) =>
        type == typeof(byte[]) ? bytes
        : type == typeof(string) ? Encoding.UTF8.GetString(bytes)
        : type == typeof(Texture) ? Texture.Decode(bytes, name)
        : type == typeof(Prefab) ? Prefab.Parse(Encoding.UTF8.GetString(bytes), name)
        : type == typeof(AssetBundleManifest) ? JsonSerializer.Deserialize<AssetBundleManifest>(bytes)
        : null;
}
