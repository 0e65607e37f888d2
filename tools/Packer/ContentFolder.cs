using System.Reflection;

namespace Content;

/// <summary>The folder of content sources, with the packed files below it.</summary>
public sealed class ContentFolder(string root)
{
    /// <summary>The content of the checkout in which this tool was built.</summary>
    public static ContentFolder OfProject { get; } = new(typeof(ContentFolder).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(entry => entry.Key == "ContentFolder").Value!);

    public string Source(string path) => Path.Combine(root, path);

    public string Packed(string path) => Path.Combine(root, "packed", path);

    /// <summary>Replaces a packed file in one step, since a game or a test may be reading it.</summary>
    public void WritePacked(string path, byte[] bytes)
    {
        var file = Packed(path);
        if (File.Exists(file) && File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes))
            return;

        var draft = $"{file}.{Environment.ProcessId}.tmp";
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(draft, bytes);
        File.Move(draft, file, overwrite: true);
    }
}
