using System.Reflection;

namespace G.Util;

/// <summary>Reads the resources that are embedded in one of the program's assemblies.</summary>
public sealed class AssemblyEx
{
    public AssemblyEx(Type type) => Assembly = type.Assembly;

    /// <summary>The assembly of the type with that name; without a name, the one the program started from.</summary>
    public AssemblyEx(string? typeName = null) =>
        Assembly = typeName == null ? Assembly.GetEntryAssembly() : Type.GetType(typeName)?.Assembly;

    public Assembly? Assembly { get; }
    public string? Name => Assembly?.GetName().Name;
    public string? FullName => Assembly?.FullName;

    public Stream? GetStream(string resourceName) => Assembly?.GetManifestResourceStream($"{Name}.{resourceName}");

    public string GetText(string resourceName)
    {
        using var reader = new StreamReader(Open(resourceName));
        return reader.ReadToEnd();
    }

    public List<string> GetLines(string resourceName)
    {
        using var reader = new StreamReader(Open(resourceName));
        var lines = new List<string>();
        while (reader.ReadLine() is { } line)
            lines.Add(line);

        return lines;
    }

    public byte[] GetData(string resourceName)
    {
        using var stream = Open(resourceName);
        var data = new byte[stream.Length];
        stream.ReadExactly(data);
        return data;
    }

    Stream Open(string resourceName) =>
        GetStream(resourceName) ?? throw new ArgumentException($"{Name} holds no resource {resourceName}.", nameof(resourceName));
}
