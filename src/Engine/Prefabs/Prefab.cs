namespace Engine;

/// <summary>
/// A layout file, read once and ready to be built any number of times. The language is in content/Prefabs/README.md.
/// </summary>
public sealed class Prefab : IAsset<Prefab>
{
    const string Extension = ".prefab";

    Prefab(Blueprint root) => Root = root;

    public static IReadOnlyList<string> Extensions { get; } = [Extension];

    public static string Folder => "Prefabs/";

    /// <summary>The paths of all files in the prefabs' folder.</summary>
    public static IReadOnlyList<string> Paths => Assets.List(Folder.TrimEnd('/'), Extension);

    /// <summary>The layout files from which its nodes and words come.</summary>
    public IEnumerable<string> Files => Root.Below().Prepend(Root)
        .SelectMany(node => node.Words.Select(word => word.Source).Prepend(node.Source))
        .Select(source => source.File)
        .Distinct();

    internal Blueprint Root { get; }

    public static Prefab Read(AssetFile file) => new(BlueprintReader.Read(file.FileName, file.ReadText()));

    /// <summary>A layout that is no file, for tests and tools; the name stands in its error messages.</summary>
    public static Prefab Parse(string text, string name = "layout") => new(BlueprintReader.Read(name, text));

    /// <summary>The prefab at a path, or else the one file that has the path's last name; null when there is neither.</summary>
    public static Prefab? Find(string path) => Locate(path, Paths) is { } found ? Assets.Load<Prefab>(found) : null;

    /// <summary>Builds it. With <paramref name="active"/> false no step runs yet, whatever the layout says.</summary>
    public Node Spawn(Node? parent = null, bool? active = null)
    {
        var node = PrefabBuilder.Build(Root, parent, null, out var shownByLayout);
        node.Active = active ?? shownByLayout;
        return node;
    }

    /// <summary>What <see cref="Node.Spawn"/> builds: the file, or one widget a field for a class that has none yet.</summary>
    internal static Prefab For(string path)
    {
        if ((Assets.TryLoad<Prefab>(path) ?? Find(path)) is { } prefab)
            return prefab;

        return LayoutTypes.Component(LastName(path)) is { } type
            ? Parse(type.FullName!, path)
            : throw new FileNotFoundException($"There is neither a prefab {path} nor a class of that name.");
    }

    internal static string? Locate(string path, IReadOnlyList<string> among)
    {
        if (Assets.Exists<Prefab>(path))
            return path;

        var name = LastName(path);
        var parameters = path.Contains('?') ? path[path.IndexOf('?')..] : "";
        return among.Where(other => LastName(other) == name).ToList() switch
        {
            [] => null,
            [var only] => only + parameters,
            var several => throw new FormatException($"{name} could be {string.Join(" or ", several)}: name it by its path"),
        };
    }

    static string LastName(string path) => Path.GetFileName(path.Split('?')[0]);
}
