/*
 * Keeps local notifications until they are due by the real-time clock and hands each to the
 * callback as one line of text. Nothing comes due unless Step is called repeatedly.
 */
namespace Engine;

/// <summary>The local notifications that are not due yet, by id.</summary>
sealed class NotificationSchedule(Action<string> show)
{
    readonly List<(LocalNotification Notification, double Due)> pending = [];

    public IEnumerable<LocalNotification> Pending => pending.Select(entry => entry.Notification);

    public void Add(LocalNotification notification)
    {
        Cancel(notification.Id);
        pending.Add((notification, Time.Real + notification.Delay.TotalSeconds));
    }

    public void Cancel(int id) => pending.RemoveAll(entry => entry.Notification.Id == id);

    public void Step()
    {
        // Runs backwards, so that RemoveAt shifts only entries already visited.
        for (var index = pending.Count - 1; index >= 0; index--)
        {
            var (notification, due) = pending[index];
            if (Time.Real < due)
                continue;

            // The next time counts from now, so intervals missed during a pause are not made up.
            if (notification.Interval is { Ticks: > 0 } interval)
                pending[index] = (notification, Time.Real + interval.TotalSeconds);
            else
                pending.RemoveAt(index);

            show($"{notification.Title}: {notification.Text}");
        }
    }
}
