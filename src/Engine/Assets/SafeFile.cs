namespace Engine;

/// <summary>Writes the player's files so that a crash or a power cut leaves the old one or the new one, whole.</summary>
public static class SafeFile
{
    /// <summary>Writes beside the file and renames. The file is readable by its owner only.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var beside = path + ".new";
        using (var stream = new FileStream(beside, options))
        {
            stream.Write(bytes);

            // Otherwise the new name may reach the disk before the bytes do.
            stream.Flush(flushToDisk: true);
        }

        File.Move(beside, path, overwrite: true);
    }

    /// <summary>As <see cref="Write"/>, for a file whose loss the game can bear: a failure is logged.</summary>
    public static bool TryWrite(string path, ReadOnlySpan<byte> bytes)
    {
        try
        {
            Write(path, bytes);
            return true;
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            Log.Warning($"Could not write {Path.GetFileName(path)}: {failure.Message}");
            return false;
        }
    }

    /// <summary>Renames a file that cannot be read, so that it is neither used nor overwritten, and says so in the log.</summary>
    public static void KeepAside(string path)
    {
        var name = Path.GetFileName(path);
        try
        {
            File.Move(path, path + ".damaged", overwrite: true);
            Log.Warning($"{name} is damaged; it is kept as {name}.damaged.");
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            Log.Warning($"{name} is damaged and could not be kept aside: {failure.Message}");
        }
    }

    /// <summary>Whether the failure is the disk's or its permissions', not the program's.</summary>
    public static bool IsFileFailure(Exception failure) => failure is IOException or UnauthorizedAccessException;
}
