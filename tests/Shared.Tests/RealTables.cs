using System.Reflection;
using Shared;

/// <summary>The game's own tables as the build packed them, for tests that only read.</summary>
static class RealTables
{
    static readonly string Folder = typeof(RealTables).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(entry => entry.Key == "PackedFolder").Value!;

    public static ServerTables Full { get; } = ServerTables.Load(Read);

    public static byte[] Read(string path) => File.ReadAllBytes(Path.Combine(Folder, path));
}
