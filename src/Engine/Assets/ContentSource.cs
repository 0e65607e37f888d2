/*
 * Indexes a folder's files at construction, reads the path patterns through that index, and
 * answers later lookups and listings from it alone, so files added afterwards are not found.
 */
namespace Engine;

/// <summary>A folder of content, listed once. Only what the list holds is ever opened, so no path can lead out of it.</summary>
sealed class ContentSource
{
    const string PatternExtension = ".paths";

    readonly Dictionary<string, string> files = [];

    public ContentSource(string folder)
    {
        Folder = folder;
        if (Directory.Exists(folder))
        {
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                files[Path.GetRelativePath(folder, file).Replace('\\', '/')] = file;
        }

        // Needs the filled index. Ordinal order keeps the patterns' sequence independent of
        // enumeration order and culture.
        Patterns = [.. List("paths", PatternExtension).Order(StringComparer.Ordinal)
            .SelectMany(name => PathPattern.ReadAll(files[name + PatternExtension]))];
    }

    public string Folder { get; }

    public IReadOnlyList<PathPattern> Patterns { get; }

    public string? Find(string path) => files.GetValueOrDefault(path);

    public IEnumerable<string> List(string folder, string extension)
    {
        // The added slash keeps "ui" from matching "uikit/a.png"; an empty folder lets every path
        // through.
        var prefix = folder.Length == 0 ? "" : folder.TrimEnd('/') + "/";
        return files.Keys
            .Where(path => path.StartsWith(prefix, StringComparison.Ordinal) && path.EndsWith(extension, StringComparison.Ordinal))
            .Select(path => path[..^extension.Length]);
    }
}
