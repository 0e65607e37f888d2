namespace Engine;

/// <summary>Loads scenes, each a tree of nodes made from its name, and finds things in what is loaded.</summary>
public static class Scenes
{
    static readonly Dictionary<string, Func<Node>> Builders = [];
    static SceneLoad? latest;

    /// <summary>The scenes that can also be loaded by their number, which is their place in this list.</summary>
    public static IReadOnlyList<string> Numbered { get; set; } = [];

    /// <summary>The scene last loaded alone; adding one does not change it.</summary>
    public static string Current { get; private set; } = "";

    /// <summary>
    /// Raised with the name of each scene, added ones too: after its create and show steps, before its start steps.
    /// </summary>
    public static Signal<string> Loaded { get; } = new();

    /// <summary>Has a scene made by code. Any other is the prefab "Scenes/" and its name.</summary>
    public static void Define(string name, Func<Node> build) => Builders[name] = build;

    /// <summary>
    /// Loads over the next frames, after any load that is under way; alone, it replaces all that does not outlive scenes.
    /// </summary>
    public static SceneLoad Load(string name, bool add = false)
    {
        var load = new SceneLoad();
        Routine.Start(Loading(load, latest, name, add));
        return latest = load;
    }

    public static SceneLoad Load(int number, bool add = false) => Load(Numbered[number], add);

    /// <summary>The first component of that kind on a shown node. It searches the whole tree: keep the answer.</summary>
    public static T? FindOne<T>() where T : class
    {
        for (var i = 0; i < Node.Roots.Count; i++)
        {
            if (Node.Roots[i].Down<T>(hidden: false) is { } found)
                return found;
        }

        return null;
    }

    public static List<T> FindAll<T>(bool hidden = false) where T : class => [.. Node.Roots.SelectMany(root => root.All<T>(hidden))];

    /// <summary>The first shown node of that name.</summary>
    public static Node? Find(string name) =>
        Node.Roots.Select(root => root.Search(name, hidden: false)).OfType<Node>().FirstOrDefault();

    /// <summary>Sends a text to a named method of the shown node of that name.</summary>
    public static bool Send(string node, string method, string text) => Find(node)?.Send(method, text) ?? false;

    internal static void Reset()
    {
        Builders.Clear();
        Loaded.Set(null);
        Numbered = [];
        Current = "";
        latest = null;
    }

    static IEnumerator<Wait> Loading(SceneLoad load, SceneLoad? before, string name, bool add)
    {
        yield return Wait.Frame;
        yield return Wait.Until(() => before is not { Done: false });

        load.Progress = SceneLoad.HeldProgress;
        yield return Wait.Frame;
        yield return Wait.Until(() => !load.Hold);

        if (!add)
        {
            Node.DestroyScene();
            Current = name;
        }

        load.Failed = !Guarded.Call(Build, name, $"Loading the scene {name}");
        load.Progress = 1;
        load.Done = true;
        if (!load.Failed)
            Loaded.Raise(name);
    }

    static void Build(string name) =>
        (Builders.TryGetValue(name, out var build) ? build() : Node.Spawn($"Scenes/{name}")).Active = true;
}

/// <summary>One scene on its way in.</summary>
public sealed class SceneLoad
{
    /// <summary>Where the progress stays while the load is held.</summary>
    public const float HeldProgress = 0.9f;

    public float Progress { get; internal set; }

    /// <summary>While set, the old scene stays and the new one does not come in.</summary>
    public bool Hold { get; set; }

    public bool Done { get; internal set; }

    /// <summary>The scene could not be built; the log says why.</summary>
    public bool Failed { get; internal set; }

    /// <summary>What a routine yields to go on when the load has ended.</summary>
    public Wait End => Wait.Until(() => Done);
}
