/// <summary>The base of a manager that lives on a node: it is found where a scene has put it, and never made.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>
{
    static T? _instance;

    /// <summary>While there is none, the tree is searched again only after it has changed.</summary>
    static int? searchedTree;

    static SingletonBehaviour() => Game.OnReset(() => (_instance, searchedTree) = (null, null));

    /// <summary>
    /// The manager, or null while no shown node has one: code that may run without it asks <see cref="IsLive"/> first.
    /// </summary>
    public static T Instance
    {
        get
        {
            if (_instance is { IsAlive: true } || (_instance == null && searchedTree == Node.TreeVersion))
                return _instance!;

            searchedTree = Node.TreeVersion;
            return (_instance = Scenes.FindOne<T>())!;
        }
    }

    /// <summary>False for a second manager of the kind, which may then remove itself.</summary>
    protected bool IsMyInstance => Instance == this;

    public static bool IsLive() => Instance != null;
}
