namespace Engine;

/// <summary>Has spare cores read what every start needs, while the main thread builds the first scene.</summary>
public static class ReadAhead
{
    /// <summary>Once a process, after <see cref="Game.Start"/>. A failure is left to whoever needs the thing, who meets it again.</summary>
    public static void Begin(string firstMap)
    {
        Task.Run(() => LayoutTypes.Component(nameof(Widget)));
        Task.Run(() => SpriteAtlas.Drawings.Pictures());
        Task.Run(() => Assets.Load<MapPlan>(firstMap)?.Prepare());
    }
}
