namespace Content;

/// <summary>The kinds of thing outside the tables that a row, a layout or the code can name.</summary>
public enum ResourceKind
{
    Text,
    Sprite,
    Texture,
    Sound,
    Model,
    Prefab,
    Scene,
    Clip,

    /// <summary>A pooled effect that any character can show.</summary>
    Effect,

    /// <summary>What an effect draws.</summary>
    Recipe,
}

/// <summary>Knows which things of one kind exist. Its constructor takes the <see cref="ContentFolder"/>.</summary>
/// <remarks>The kinds that the engine finds by name alone need none.</remarks>
public interface IResourceCatalog
{
    ResourceKind Kind { get; }

    bool Has(string name);
}

/// <summary>A thing outside the tables, and the file, row and field that name it.</summary>
public sealed record NamedResource(ResourceKind Kind, string Name, string Place)
{
    /// <summary>How many arguments the game fills a text with; null where that is not known.</summary>
    public int? Arguments { get; init; }
}

/// <summary>What the checker found.</summary>
public sealed class Findings
{
    public List<string> Errors { get; } = [];

    public List<NamedResource> Named { get; } = [];
}
