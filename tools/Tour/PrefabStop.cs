namespace Tour;

/// <summary>Opens a prefab that has no stop of its own just as its layout has it, without any data.</summary>
sealed class PrefabStop(string path) : Stop
{
    public override string Name => Path.GetFileName(path);

    /// <summary>Whether the prefab is a whole screen and not a part of one: its top node is a panel.</summary>
    public bool IsScreen()
    {
        try
        {
            return Node.Spawn(path, new Node("unseen", active: false)).Get<Panel>() is not null;
        }
        catch (Exception)
        {
            // A prefab that cannot be built is visited, so that its fault is reported like any other.
            return true;
        }
    }

    public static IEnumerable<PrefabStop> FindAllPrefabs() => Assets.List("Prefabs", ".prefab").Select(path => new PrefabStop(path));

    public override void Visit(Stage stage)
    {
        stage.Backdrop();
        Node.Spawn(path).Active = true;
    }
}
