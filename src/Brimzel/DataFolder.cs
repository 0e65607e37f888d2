namespace Brimzel;

/// <summary>The folder in which a game keeps settings and accounts.</summary>
public static class DataFolder
{
    /// <summary>In bytes; about what an evening's play needs.</summary>
    const int LeastRoom = 1 << 20;

    /// <summary>Makes sure of the folder before anything is read or written there.</summary>
    /// <param name="room">The bytes that must be free on its disk.</param>
    /// <returns>Holds the folder until it is disposed.</returns>
    /// <exception cref="IOException">The folder cannot be used; the message tells the player why, and what to do.</exception>
    public static IDisposable Claim(string path, long room = LeastRoom)
    {
        if (File.Exists(path))
            throw new IOException($"{path} is a file. Name a folder with --data.");

        try
        {
            Directory.CreateDirectory(path);
            Open($"{Guid.NewGuid()}.probe").Dispose();
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            throw new IOException($"{path} cannot be written to. Allow that, or name another folder with --data.", failure);
        }

        foreach (var file in Directory.EnumerateFiles(path))
            RequireRights(file);

        try
        {
            Open($"{Guid.NewGuid()}.probe", room).Dispose();
        }
        catch (IOException failure)
        {
            throw new IOException($"There is no room for {path}. Free some on that disk, or name another folder with --data.", failure);
        }

        try
        {
            return Open("running");
        }
        catch (IOException failure)
        {
            throw new IOException(
                $"Another game is running with the data in {path}. Close it, or name another folder with --data to play a second one.",
                failure);
        }

        FileStream Open(string name, long size = 0) => new(Path.Combine(path, name), new FileStreamOptions
        {
            Mode = FileMode.Create,
            Access = FileAccess.Write,
            Share = FileShare.None,
            Options = FileOptions.DeleteOnClose,
            PreallocationSize = size,
        });
    }

    /// <summary>A start with the administrator's rights may have left files to which the player has none.</summary>
    static void RequireRights(string file)
    {
        try
        {
            File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite).Dispose();
        }
        catch (UnauthorizedAccessException failure)
        {
            throw new IOException($"{file} cannot be read and written. Allow that, or name another folder with --data.", failure);
        }
        catch (IOException)
        {
            // Another game has it open, or has just removed it.
        }
    }
}
