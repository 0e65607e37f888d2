/// <summary>The base of a manager that outlives scenes and, when no scene has it, is made from its prefab under "Mgr".</summary>
public abstract class SingletonMono<T> : Component where T : SingletonMono<T>
{
    static T? s_instance;

    static SingletonMono() => Game.OnReset(() => s_instance = null);

    /// <summary>Null when there is neither such a node nor its prefab.</summary>
    public static T? I => IsInstance ? s_instance : s_instance = Scenes.FindOne<T>() ?? FromPrefab();

    public static bool IsInstance => s_instance is { IsAlive: true };

    public static void ReleaseInstance()
    {
        if (IsInstance)
            s_instance!.Node.DestroyNow();

        s_instance = null;
    }

    protected virtual void Install()
    {
    }

    protected virtual void Release()
    {
    }

    protected sealed override void OnCreate()
    {
        Node.OutlivesScenes = true;
        Install();
    }

    protected sealed override void OnDestroy() => Release();

    static T? FromPrefab()
    {
        if (Assets.TryLoad<Prefab>($"Mgr/{typeof(T).Name}")?.Spawn() is not { } node)
            return null;

        node.Name = typeof(T).Name;
        return node.Get<T>();
    }
}
