using TolvanBattle;

/// <summary>The bus on which the objects of a battle tell each other what happened, by name. It goes with its scene.</summary>
public sealed class NotificationCenter : Component
{
    static NotificationCenter? center;

    readonly Dictionary<string, List<Observer>> observers = [];
    int postsUnderWay;

    static NotificationCenter() => Game.OnReset(() => center = null);

    /// <summary>The scene's centre, made at its first use.</summary>
    public static NotificationCenter Instance =>
        IsLive() ? center! : center = new Node("Default Notification Center").Ensure<NotificationCenter>();

    /// <summary>Ask this before removing an observer while the scene ends, or a new centre is made for it.</summary>
    public static bool IsLive() => center is { IsAlive: true };

    /// <summary>
    /// Has the handler called at every post of the name, until the observer is removed or destroyed. An observer counts once.
    /// </summary>
    public void AddObserver(Component observer, string name, Action<Notification> handler)
    {
        if (string.IsNullOrEmpty(name))
            return;

        if (!observers.TryGetValue(name, out var list))
            observers[name] = list = [];

        if (IndexOf(list, observer) < 0)
            list.Add(new Observer(observer, handler));
    }

    /// <inheritdoc cref="AddObserver(Component, string, Action{Notification})"/>
    public void AddObserver(Component observer, string name, Action handler) => AddObserver(observer, name, _ => handler());

    public void RemoveObserver(Component observer, string name)
    {
        // The place is emptied, not closed up: a post that is under way must not pass over the next observer.
        if (observers.TryGetValue(name, out var list) && IndexOf(list, observer) is >= 0 and var index)
            list[index] = default;
    }

    public void PostNotification(string name) => PostNotification(new Notification(null, name));
    public void PostNotification(string name, bool value) => PostNotification(null, name, value);
    public void PostNotification(string name, sbyte value) => PostNotification(null, name, value);
    public void PostNotification(string name, short value) => PostNotification(null, name, value);
    public void PostNotification(string name, int value) => PostNotification(null, name, value);
    public void PostNotification(string name, float value) => PostNotification(null, name, value);
    public void PostNotification(string name, double value) => PostNotification(null, name, value);
    public void PostNotification(string name, string value) => PostNotification(null, name, value);
    public void PostNotification(string name, Protocol value) => PostNotification(null, name, value);

    public void PostNotification(Component? sender, string name) => PostNotification(new Notification(sender, name));

    public void PostNotification(Component? sender, string name, bool value) =>
        PostNotification(new Notification(sender, name) { bValue = value });

    public void PostNotification(Component? sender, string name, sbyte value) =>
        PostNotification(new Notification(sender, name) { sbValue = value });

    public void PostNotification(Component? sender, string name, short value) =>
        PostNotification(new Notification(sender, name) { shValue = value });

    public void PostNotification(Component? sender, string name, int value) =>
        PostNotification(new Notification(sender, name) { nValue = value });

    public void PostNotification(Component? sender, string name, float value) =>
        PostNotification(new Notification(sender, name) { fValue = value });

    public void PostNotification(Component? sender, string name, double value) =>
        PostNotification(new Notification(sender, name) { dValue = value });

    public void PostNotification(Component? sender, string name, string value) =>
        PostNotification(new Notification(sender, name) { strValue = value });

    public void PostNotification(Component? sender, string name, Protocol value) =>
        PostNotification(new Notification(sender, name) { protocol = value });

    /// <summary>
    /// Returns when every observer has run, those added meanwhile too. One that fails is logged and stops no other.
    /// </summary>
    public void PostNotification(Notification notification)
    {
        if (string.IsNullOrEmpty(notification.name) || !observers.TryGetValue(notification.name, out var list))
            return;

        postsUnderWay++;
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i].IsAlive)
                Guarded.Call(list[i].Handler, notification, notification.name);
        }

        if (--postsUnderWay == 0)
            list.RemoveAll(static observer => !observer.IsAlive);
    }

    static int IndexOf(List<Observer> list, Component owner) => list.FindIndex(observer => observer.Owner == owner);

    /// <summary>One post: who sent it, its name and at most one value.</summary>
    public readonly record struct Notification(Component? sender, string name)
    {
        public bool bValue { get; init; }
        public sbyte sbValue { get; init; }
        public short shValue { get; init; }
        public int nValue { get; init; }
        public float fValue { get; init; }
        public double dValue { get; init; }
        public string strValue { get; init; } = "";
        public Protocol? protocol { get; init; }
    }

    readonly record struct Observer(Component? Owner, Action<Notification> Handler)
    {
        public bool IsAlive => Owner is { IsAlive: true };
    }
}
