namespace Engine;

/// <summary>A device's notifications: the pending ones, those that are showing, their channels, and the icon's badge.</summary>
public sealed class NotificationTray
{
    readonly List<(LocalNotification Notification, double Due)> pending = [];
    readonly List<LocalNotification> showing = [];
    readonly Dictionary<string, NotificationChannel> channels = [];

    /// <summary>Raised for a notification as it comes, with the signals that its channel leaves it.</summary>
    public Signal<LocalNotification> Arrived { get; } = new();

    /// <summary>Raised when <see cref="Showing"/> or <see cref="Badge"/> has changed.</summary>
    public Signal Changed { get; } = new();

    public IEnumerable<LocalNotification> Pending => pending.Select(entry => entry.Notification);

    /// <summary>The newest comes last.</summary>
    public IReadOnlyList<LocalNotification> Showing => showing;

    public int Badge
    {
        get;
        set
        {
            field = Math.Max(0, value);
            Changed.Raise();
        }
    }

    public void CreateChannel(NotificationChannel channel) => channels[channel.Id] = channel;

    /// <summary>A channel that was never created is audible.</summary>
    public NotificationManner MannerOf(LocalNotification notification) =>
        channels.GetValueOrDefault(notification.Channel)?.Manner ?? NotificationManner.Audible;

    /// <summary>Replaces the pending notification of the same id.</summary>
    public void Schedule(LocalNotification notification)
    {
        Cancel(notification.Id);
        pending.Add((notification, Time.Real + notification.Delay.TotalSeconds));
    }

    /// <summary>One that is showing already stays.</summary>
    public void Cancel(int id) => pending.RemoveAll(entry => entry.Notification.Id == id);

    public void Dismiss(int id)
    {
        if (showing.RemoveAll(notification => notification.Id == id) > 0)
            Changed.Raise();
    }

    /// <summary>Those that are not due yet will still come.</summary>
    public void ClearShowing()
    {
        showing.Clear();
        Changed.Raise();
    }

    public void Press(LocalNotification notification, NotificationButton button)
    {
        Dismiss(notification.Id);
        if (button.Foreground)
            GameWindow.Current?.Raise();

        if (button.Receiver != "")
            Dispatcher.Post(() => Scenes.Send(button.Receiver, button.Method, button.Identifier));
    }

    // Looks anew after each one, since a listener may schedule or cancel others.
    internal void Step()
    {
        while (pending.FindIndex(static entry => entry.Due <= Time.Real) is >= 0 and var index)
        {
            var notification = pending[index].Notification;
            if (notification.Interval is { Ticks: > 0 } interval)
                pending[index] = (notification, Time.Real + interval.TotalSeconds);
            else
                pending.RemoveAt(index);

            Show(notification);
        }
    }

    void Show(LocalNotification notification)
    {
        var manner = MannerOf(notification);
        if (manner == NotificationManner.Blocked)
            return;

        showing.RemoveAll(earlier => earlier.Id == notification.Id);
        showing.Add(notification);
        if (notification.Badge > 0)
            Badge = notification.Badge;
        else
            Changed.Raise();

        var signals = manner == NotificationManner.Silent
            ? new(Sound: false, Vibration: false, Lights: false)
            : channels.GetValueOrDefault(notification.Channel)?.Signals ?? notification.Signals;
        Arrived.Raise(notification with { Signals = signals });
    }
}
