using System.Collections.Concurrent;

namespace Engine;

/// <summary>All sprites of <c>content/sprites</c> by name, whichever folder they lie in.</summary>
public static class SpriteAtlas
{
    static readonly string[] Folders = ["sprites", "packed/sprites"];

    static readonly Vector2 PhotographSize = new(128);
    static readonly Lazy<Catalogue> Loaded = new(Read);
    static readonly ConcurrentDictionary<string, SpriteArt?> Photographs = [];

    public static IReadOnlyCollection<string> Names => Loaded.Value.Sprites.Keys;

    /// <summary>What is wrong with the sprites' files and lists; each is also logged when they are first read.</summary>
    public static IReadOnlyList<string> Faults => Loaded.Value.Faults;

    internal static SpriteDrawings Drawings => Loaded.Value.Drawings;

    public static bool Has(string? name) => Find(name) is not null;

    /// <summary>The drawing of that name, or else the photograph of the model to which "Pictures/" and the name lead.</summary>
    public static SpriteArt? Find(string? name) => string.IsNullOrEmpty(name)
        ? null
        : Loaded.Value.Sprites.GetValueOrDefault(name) ?? Photographs.GetOrAdd(name, FindPhotograph);

    /// <summary>A sprite as a texture of its own, to be shown in the 3D world; null for an unknown name.</summary>
    public static Texture? ToTexture(string name, int height)
    {
        if (Find(name) is not { } art)
            return null;

        var width = Math.Max(1, (int)MathF.Round(height * art.Size.X / art.Size.Y));
        if (art.Photographed is { } path)
            return Photo.Of(Model.Load(path)!, width, height);

        var texture = new Texture(width, height, name);
        Drawings.DrawForTexture(art, width, height).CopyTo(texture.Pixels, 0);
        texture.Apply();
        return texture;
    }

    static SpriteArt? FindPhotograph(string name)
    {
        var path = $"Pictures/{name}";
        return Assets.Exists<Model>(path) ? new SpriteArt(name, PhotographSize, default) { Photographed = path } : null;
    }

    static Catalogue Read()
    {
        var folders = Folders.Select(folder => Path.Combine(Assets.ContentFolder, folder)).Where(Directory.Exists);
        var found = folders.SelectMany(folder => Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
        var list = new SpriteList();
        var files = new Dictionary<string, string>();
        foreach (var file in found.Order(StringComparer.Ordinal))
        {
            if (Path.GetExtension(file) == ".txt")
            {
                list.Read(Path.GetRelativePath(Assets.ContentFolder, file), File.ReadAllText(file));
            }
            else if (Path.GetExtension(file) is ".svg" or SpriteDrawings.StillExtension
                && !files.TryAdd(Path.GetFileNameWithoutExtension(file), file))
            {
                list.Faults.Add($"There are two drawings called {Path.GetFileName(file)}");
            }
        }

        var sprites = list.Resolve(files);
        list.Faults.ForEach(Log.Error);
        return new Catalogue(sprites, new SpriteDrawings(files), list.Faults);
    }

    sealed record Catalogue(Dictionary<string, SpriteArt> Sprites, SpriteDrawings Drawings, List<string> Faults);
}
