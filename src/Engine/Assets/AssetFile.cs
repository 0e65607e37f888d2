namespace Engine;

/// <summary>A file of content, as one path leads to it.</summary>
/// <param name="Path">The path that was asked for.</param>
/// <param name="FileName">The file on the disk.</param>
/// <param name="Parameters">What tells this path from the others that lead to the same file.</param>
public sealed record AssetFile(string Path, string FileName, IReadOnlyDictionary<string, string> Parameters)
{
    /// <summary>The last part of the path that was asked for, without parameters.</summary>
    public string Name => Path.Split('?')[0].Split('/')[^1];

    public byte[] ReadBytes() => File.ReadAllBytes(FileName);

    /// <summary>The text, with each parameter put in where its name stands in braces.</summary>
    public string ReadText() => Fill(File.ReadAllText(FileName), Parameters);

    /// <summary>The exception to throw for a line, counted from 1, that cannot be read.</summary>
    public ContentException Error(int line, string message) => new(FileName, line, message);

    internal static string Fill(string text, IReadOnlyDictionary<string, string> parameters) =>
        parameters.Aggregate(text, (filled, parameter) => filled.Replace($"{{{parameter.Key}}}", parameter.Value));
}

/// <summary>A file of content is not what it should be.</summary>
public sealed class ContentException(string file, int line, string message) : Exception($"{file}:{line}: {message}");
