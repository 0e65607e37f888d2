namespace Server;

/// <summary>The content that the servers read, loaded once a process.</summary>
static class ServerContent
{
    static readonly Lazy<ServerTables> Loaded = new(() => ServerTables.Load(ReadPacked));

    /// <summary>The nearest folder "content" at or above the program.</summary>
    public static string Folder => field ??= Find();

    public static ServerTables Tables => Loaded.Value;

    static byte[]? ReadPacked(string path)
    {
        var file = Path.Combine(Folder, "packed", path);
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }

    static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "server")))
                return Path.Combine(folder.FullName, "content");
        }

        throw new DirectoryNotFoundException($"The servers' content is neither in nor above {AppContext.BaseDirectory}.");
    }
}
