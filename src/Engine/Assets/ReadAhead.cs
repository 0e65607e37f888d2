namespace Engine;

/// <summary>Has spare cores read what every start needs. A failure is left to whoever needs the thing, who meets it again.</summary>
public static class ReadAhead
{
    /// <summary>Needs neither a window nor a started game.</summary>
    public static void Layouts(params string[] paths)
    {
        Task.Run(() => LayoutTypes.Component(nameof(Widget)));
        Task.Run(() => Array.ForEach(paths, path => Prefab.Find(path)));
    }

    /// <summary>After <see cref="Game.Start"/>, since their cache lies in the data folder.</summary>
    public static void Sprites() => Task.Run(() => SpriteAtlas.Drawings.Pictures());

    public static void Picture(string path) => Task.Run(() => Assets.Load<Texture>(path));

    public static void Map(string name) => Task.Run(() => Assets.Load<MapPlan>(name)?.Prepare());
}
