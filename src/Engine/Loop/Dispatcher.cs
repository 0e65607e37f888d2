namespace Engine;

/// <summary>The one way from any thread to the main thread.</summary>
public static class Dispatcher
{
    static readonly Lock Gate = new();
    static List<Action> posted = [];
    static List<Action> running = [];

    /// <summary>Runs the action on the main thread, in order of posting; what is posted meanwhile waits for the next frame.</summary>
    public static void Post(Action action)
    {
        lock (Gate)
            posted.Add(action);
    }

    internal static void Run()
    {
        lock (Gate)
            (posted, running) = (running, posted);

        foreach (var action in running)
            Guarded.Call(action, "A dispatched action");

        running.Clear();
    }

    internal static void Reset()
    {
        lock (Gate)
            posted.Clear();
    }
}
