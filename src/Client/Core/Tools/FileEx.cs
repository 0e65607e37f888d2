namespace G.Util;

/// <summary>Finds and moves files.</summary>
public static class FileEx
{
    /// <summary>The file, or one of its name so many folders up at most; null when there is none.</summary>
    public static string? SearchParentDirectory(string filePath, int retryParentDirectory = 2)
    {
        if (File.Exists(filePath))
            return filePath;

        var folder = GetDirectory(filePath);
        for (var level = 0; level < retryParentDirectory; level++)
        {
            folder = Path.Join(folder, "..");
            var candidate = Path.Join(folder, Path.GetFileName(filePath));
            if (File.Exists(candidate))
                return candidate;
        }

        return null;
    }

    /// <summary>What stands before the last slash of either kind; null for no path.</summary>
    public static string? GetDirectory(string? filePath) =>
        string.IsNullOrEmpty(filePath) ? null : filePath[..Math.Max(filePath.LastIndexOfAny(['/', '\\']), 0)];

    public static string GetRelativePath(string baseDir, string filePath) =>
        Path.Join(DirectoryEx.GetRelativePath(baseDir, Path.GetDirectoryName(Path.GetFullPath(filePath))!),
            Path.GetFileName(filePath));

    /// <summary>Moves files into a folder, over what is there; one that cannot be moved is passed over.</summary>
    public static void MoveTo(string targetDir, params IEnumerable<string?> files)
    {
        Directory.CreateDirectory(targetDir);
        foreach (var file in files)
        {
            if (string.IsNullOrWhiteSpace(file))
                continue;

            try
            {
                File.Move(file, Path.Join(targetDir, Path.GetFileName(file)), overwrite: true);
            }
            catch (IOException failure)
            {
                Log.Warning($"{file} was not moved: {failure.Message}");
            }
        }
    }
}
