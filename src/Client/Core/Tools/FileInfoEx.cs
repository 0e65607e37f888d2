namespace G.Util;

/// <summary>A file's names: as it was given, and in full.</summary>
public sealed class FileInfoEx(string path)
{
    public FileInfo Info { get; } = new(path);
    public string RelativePath => path;
    public string AbsolutePath => Info.FullName;
    public string? Directory => Info.DirectoryName;
    public string Name => Info.Name;
}
