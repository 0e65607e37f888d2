namespace Tolvan;

/// <summary>Keeps names that come from a server inside the folder that they are meant for.</summary>
static class SafePath
{
    /// <summary>The full path of a file in or below the folder.</summary>
    /// <exception cref="InvalidDataException">The name leads anywhere else.</exception>
    public static string Inside(string folder, string name)
    {
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = name.Contains('\0') ? root : Path.GetFullPath(name.Replace('\\', '/'), root);
        return path.Length > root.Length && path.StartsWith(root, StringComparison.Ordinal)
            ? path
            : throw new InvalidDataException($"The name \"{name}\" leads out of its folder.");
    }

    /// <summary>Whether a failure is the fault of the disk or of what a file holds.</summary>
    public static bool IsBadFile(Exception failure) => failure is InvalidDataException || SafeFile.IsFileFailure(failure);
}
