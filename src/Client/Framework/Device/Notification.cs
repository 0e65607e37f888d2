using System.Globalization;

namespace Tolvan;

/// <summary>Reminders that come at a set time, the icon's badge, and the device's registration for push messages.</summary>
/// <remarks>A desktop shows a reminder as a line of text, so colours, sounds, channels and buttons are not asked for.</remarks>
public static class Notification
{
    const string Permission = "android.permission.POST_NOTIFICATIONS";
    const int Available = 0;
    const int Unavailable = 7;

    static Notification() => Game.OnReset(() => dependencyStatus = Unavailable);

    public delegate void ScheduleResult(bool result, string id);

    /// <summary>0 once the push service is known to work.</summary>
    public static int dependencyStatus { get; private set; } = Unavailable;

    public static string bundleIdentifier => Device.Current.Facts.ApplicationId;

    /// <returns>The id, which is drawn when none is given.</returns>
    public static int SendNotification(int? id, TimeSpan delay, string title, string message) =>
        Schedule(new(id ?? Random.Shared.Next(), WholeSeconds(delay), title, message));

    /// <inheritdoc cref="SendNotification"/>
    public static int SendRepeatingNotification(int? id, TimeSpan delay, TimeSpan interval, string title, string message) =>
        Schedule(new(id ?? Random.Shared.Next(), WholeSeconds(delay), title, message, WholeSeconds(interval)));

    public static void CancelNotification(int id) => Device.Current.CancelNotification(id);

    public static void SetAppIconBadgeCount(int count) => Device.Current.SetBadge(count);

    /// <param name="id">A whole number as text; any other is reported as a failure.</param>
    public static void ScheduleUserNotification(string id, string title, string body, long seconds, ScheduleResult? callback = null)
    {
        var isScheduled = int.TryParse(id, CultureInfo.InvariantCulture, out var number)
            && Guarded.Call(() => SendNotification(number, TimeSpan.FromSeconds(seconds), title, body), "Scheduling a reminder");
        callback?.Invoke(isScheduled, id);
    }

    public static void CancelUserNotification(string id) => CancelNotification(int.Parse(id, CultureInfo.InvariantCulture));

    /// <summary>Answers in a later frame.</summary>
    public static void RequestPermissions(Action<bool> callback) => Device.Current.RequestPermission(Permission, callback);

    /// <summary>Tells the web API the device's push token. Without one the game goes on without push messages.</summary>
    public static void RegisterPushNotificationDevice() => Device.Current.RequestPushToken(token =>
    {
        dependencyStatus = token == null ? Unavailable : Available;
        if (token == null)
        {
            Device.Current.Report(ReportKind.Crash, "Push messages are not available.");
            return;
        }

        Device.Current.Report(ReportKind.Attribution, "push token");
        WebClient.GetInstance(null, DontDestroy: true).RequestFcmRegister(token);
    });

    static TimeSpan WholeSeconds(TimeSpan span) => TimeSpan.FromSeconds((long)span.TotalSeconds);

    static int Schedule(LocalNotification notification)
    {
        Device.Current.Schedule(notification);
        return notification.Id;
    }
}
