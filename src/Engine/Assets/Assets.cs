using System.Collections.Concurrent;

namespace Engine;

/// <summary>A kind of content that <see cref="Assets"/> can load and keep.</summary>
public interface IAsset<out T> where T : class
{
    /// <summary>The endings of its files, with the dot.</summary>
    static abstract IReadOnlyList<string> Extensions { get; }

    /// <summary>A folder, with its slash, in which a path is also tried: "models/" finds "sword".</summary>
    static virtual string Folder => "";

    /// <exception cref="ContentException">The file is not what it should be.</exception>
    static abstract T Read(AssetFile file);
}

/// <summary>
/// Finds content by path, without extension. A path is a file of a mounted folder, or is led to one by a pattern of
/// "paths/*.paths"; either way it may end in parameters of its own, as in "sword?rarity=3". Safe on any thread.
/// </summary>
public static class Assets
{
    /// <summary>How often a path is led on, so that patterns that lead in a circle come to an end.</summary>
    const int MostLeads = 4;

    static readonly string[] PlainExtensions = ["", ".txt", ".bytes", ".json", ".html"];
    static readonly ConcurrentDictionary<(Type, string), object?> Loaded = [];
    static readonly ConcurrentDictionary<(Type, string), WeakReference> Trimmed = [];
    static readonly Lazy<ContentSource[]> BuiltIn = new(() => [new(Path.Combine(ContentFolder, "packed")), new(ContentFolder)]);
    static ContentSource[] mounted = [];

    /// <summary>The game's own content: the nearest folder "content" at or above the program.</summary>
    public static string ContentFolder => field ??= FindContentFolder();

    static IEnumerable<ContentSource> Sources => mounted.Concat(BuiltIn.Value);

    /// <summary>Adds a folder as a source; it goes before those mounted earlier.</summary>
    public static void Mount(string folder)
    {
        mounted = [new ContentSource(folder), .. mounted];
        ForgetMisses();
    }

    public static void Unmount(string folder) => mounted = Array.FindAll(mounted, source => source.Folder != folder);

    /// <summary>The asset, read once and then kept; a missing one is null and logged once.</summary>
    public static T? Load<T>(string path) where T : class, IAsset<T>
    {
        if (Loaded.TryGetValue((typeof(T), path), out var kept))
            return (T?)kept;

        return (T?)Loaded.GetOrAdd((typeof(T), path), Revive<T>(path) ?? Read<T>(path));
    }

    /// <summary>As <see cref="Load"/>, for what may well be missing: nothing is logged.</summary>
    public static T? TryLoad<T>(string path) where T : class, IAsset<T> =>
        Loaded.ContainsKey((typeof(T), path)) || Exists<T>(path) ? Load<T>(path) : null;

    public static bool Exists<T>(string path) where T : class, IAsset<T> => Locate<T>(path) is not null;

    /// <summary>A file's text, read anew at each call; null when there is none.</summary>
    public static string? Text(string path) => Locate(path, PlainExtensions)?.ReadText();

    /// <summary>A file's bytes, read anew at each call; null when there is none.</summary>
    public static byte[]? Bytes(string path) => Locate(path, PlainExtensions)?.ReadBytes();

    /// <summary>The paths of all files with that ending in and below a folder, sorted, without the ending.</summary>
    public static IReadOnlyList<string> List(string folder, string extension) =>
        [.. Sources.SelectMany(source => source.List(folder, extension)).Distinct().Order(StringComparer.Ordinal)];

    /// <summary>The paths that begin so and that a pattern spells out in full, in the order of the patterns.</summary>
    public static IReadOnlyList<string> ListLed(string start) =>
        [.. Sources.SelectMany(source => source.Patterns).SelectMany(pattern => pattern.PathsBelow(start)).Distinct()];

    public static IReadOnlyList<T> LoadAll<T>(string folder) where T : class, IAsset<T> =>
        [.. T.Extensions.SelectMany(extension => List(folder, extension)).Select(Load<T>).OfType<T>()];

    public static AssetFile? Locate<T>(string path) where T : class, IAsset<T> => Locate(path, T.Extensions, T.Folder);

    /// <summary>The file that a path leads to, with the parameters gathered on the way.</summary>
    public static AssetFile? Locate(string path, IReadOnlyList<string> extensions, string folder = "")
    {
        foreach (var way in Ways(AssetPath.Parse(path)))
        {
            if ((FindFile(way.Name, extensions) ?? FindFile(folder + way.Name, extensions)) is { } file)
                return new AssetFile(path, file, way.Parameters);
        }

        return null;
    }

    /// <summary>Lets go of what is loaded, so that what nothing else refers to can be collected. On the main thread only.</summary>
    public static void Trim()
    {
        foreach (var (key, asset) in Loaded)
        {
            if (asset is null || !Loaded.TryRemove(key, out _))
                continue;

            // The collector does not free the graphics device's copy; a texture that is still in use makes a new one.
            (asset as Texture)?.Dispose();
            Trimmed[key] = new WeakReference(asset);
        }

        MeshOrder.Trim();
    }

    internal static void Reset()
    {
        Trim();
        mounted = [];
        Loaded.Clear();
        Trimmed.Clear();
    }

    /// <summary>The path itself, then where the patterns lead it, then where they lead those.</summary>
    static IEnumerable<AssetPath> Ways(AssetPath asked)
    {
        var patterns = Sources.SelectMany(source => source.Patterns);
        IEnumerable<AssetPath> ways = [asked];
        for (var leads = 0; leads <= MostLeads; leads++)
        {
            var tried = new List<AssetPath>();
            foreach (var way in ways)
            {
                tried.Add(way);
                yield return way;
            }

            ways = tried.SelectMany(way => patterns.Select(pattern => pattern.Lead(way))).OfType<AssetPath>();
        }
    }

    static T? Revive<T>(string path) where T : class => Trimmed.TryRemove((typeof(T), path), out var weak) ? (T?)weak.Target : null;

    static T? Read<T>(string path) where T : class, IAsset<T>
    {
        if (Locate<T>(path) is { } file)
            return T.Read(file);

        Log.Once($"Missing {typeof(T).Name.ToLowerInvariant()}: {path}");
        return null;
    }

    static string? FindFile(string name, IReadOnlyList<string> extensions) =>
        Sources.SelectMany(source => extensions.Select(extension => source.Find(name + extension))).OfType<string>().FirstOrDefault();

    static void ForgetMisses()
    {
        foreach (var miss in Loaded.Where(entry => entry.Value is null))
            Loaded.TryRemove(miss);
    }

    static string FindContentFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "paths")))
                return content;
        }

        throw new DirectoryNotFoundException($"The game's content folder is neither in nor above {AppContext.BaseDirectory}.");
    }
}
