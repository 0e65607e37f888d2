namespace G.Util;

/// <summary>Makes, deletes and lists folders.</summary>
public static class DirectoryEx
{
    public static DirectoryInfo Create(string path, bool deleteIfExists)
    {
        if (deleteIfExists)
            Delete(path);

        return Directory.CreateDirectory(path);
    }

    /// <summary>Deletes the folder with all it holds; false when there is none.</summary>
    public static bool Delete(string path)
    {
        if (!Directory.Exists(path))
            return false;

        Directory.Delete(path, recursive: true);
        return true;
    }

    public static IEnumerable<FileInfoEx> GetAllFiles(string dir, string pattern = "*") =>
        List(dir, pattern, SearchOption.AllDirectories);

    public static IEnumerable<FileInfoEx> GetFiles(string dir, string pattern = "*") =>
        List(dir, pattern, SearchOption.TopDirectoryOnly);

    /// <summary>The way from one folder to another, each step ending in "/"; empty for the same folder.</summary>
    public static string GetRelativePath(string baseDir, string dir)
    {
        var way = Path.GetRelativePath(baseDir, dir).Replace(Path.DirectorySeparatorChar, '/').TrimEnd('/');
        return way == "." ? "" : way + '/';
    }

    static IEnumerable<FileInfoEx> List(string dir, string pattern, SearchOption depth)
    {
        foreach (var path in Directory.GetFiles(dir, pattern, depth))
            yield return new FileInfoEx(path);
    }
}
