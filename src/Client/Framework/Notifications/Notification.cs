using System.Globalization;

namespace Tolvan;

/// <summary>Reminders that come at a set time, the icon's badge, and the device's registration for push messages.</summary>
public static partial class Notification
{
    const string Permission = "android.permission.POST_NOTIFICATIONS";

    /// <summary>Below this API level notifications need no permission.</summary>
    const int LevelThatAsks = 33;

    const int Available = 0;
    const int Unavailable = 7;

    static Notification() => Game.OnReset(() => dependencyStatus = Unavailable);

    public delegate void PermissionResult(bool result);

    public delegate void ScheduleResult(bool result, string id);

    /// <summary>0 once the push service is known to work.</summary>
    public static int dependencyStatus { get; private set; } = Unavailable;

    public static string bundleIdentifier => Device.Current.Facts.ApplicationId;

    static NotificationTray Tray => Device.Current.Notifications;

    /// <returns>The id.</returns>
    public static int SendNotification(int id, long delayMs, Content content) => Schedule(id, delayMs, null, content);

    /// <param name="id">Null has one drawn.</param>
    /// <param name="delay">Its fraction of a second is dropped.</param>
    /// <returns>The id.</returns>
    public static int SendNotification(int? id, TimeSpan delay, Content content) =>
        SendNotification(id ?? Random.Shared.Next(), WholeSecondsInMs(delay), content);

    /// <returns>The id.</returns>
    public static int SendRepeatingNotification(int id, long delayMs, long intervalMs, Content content) =>
        Schedule(id, delayMs, TimeSpan.FromMilliseconds(intervalMs), content);

    /// <inheritdoc cref="SendNotification(int?, TimeSpan, Content)"/>
    public static int SendRepeatingNotification(int? id, TimeSpan delay, TimeSpan interval, Content content) =>
        SendRepeatingNotification(id ?? Random.Shared.Next(), WholeSecondsInMs(delay), WholeSecondsInMs(interval), content);

    public static void CancelNotification(int id) => Tray.Cancel(id);

    /// <summary>Takes away those that are showing; those that are not due yet will still come.</summary>
    public static void ClearNotifications() => Tray.ClearShowing();

    public static void CreateChannel(
        string identifier, string name, string description, Color lightColor, bool enableLights = true, string? soundName = null,
        Importance importance = Importance.Default, bool vibrate = true, long[]? vibrationPattern = null) =>
        Tray.CreateChannel(new(identifier, name, description, MannerOf(importance))
        {
            Signals = new(Sound: true, vibrate, enableLights, soundName),
            LightColor = ToInt(lightColor),
            VibrationPattern = vibrationPattern ?? [],
        });

    public static void SetAppIconBadgeCount(int count) => Tray.Badge = count;

    /// <param name="id">A whole number as text; any other is reported as a failure.</param>
    public static void ScheduleUserNotification(
        string id, string title, string body, int badge, long seconds, Color color, ScheduleResult? callback = null)
    {
        var content = new Content(title, body, badge, color);
        var isScheduled = int.TryParse(id, CultureInfo.InvariantCulture, out var number)
            && Guarded.Call(() => SendNotification(number, TimeSpan.FromSeconds(seconds), content), "Scheduling a reminder");
        callback?.Invoke(isScheduled, id);
    }

    public static void CancelUserNotification(string id) => CancelNotification(int.Parse(id, CultureInfo.InvariantCulture));

    /// <summary>Answers in a later frame.</summary>
    public static void RequestPermissions(PermissionResult callback)
    {
        if (Device.Current.Facts.ApiLevel < LevelThatAsks)
            Dispatcher.Post(() => callback(true));
        else
            Device.Current.RequestPermission(Permission, callback.Invoke);
    }

    /// <summary>Tells the web API the device's push token. Without one the game goes on without push messages.</summary>
    public static void RegisterPushNotificationDevice() => Device.Current.Push.CheckDependencies(isAvailable =>
    {
        dependencyStatus = isAvailable ? Available : Unavailable;
        if (!isAvailable)
        {
            Device.Current.Report(ReportKind.Crash, "Push messages are not available.");
            return;
        }

        Device.Current.Push.TokenReceived.Add(OnTokenReceived);
        ThreadSafeDispatcher.Instance.GetFCMToken();
    });

    /// <summary>0xRRGGBB.</summary>
    public static int ToInt(Color color) => Convert.ToInt32(color.ToHex(), 16);

    internal static void SendToken(string token) => WebClient.GetInstance(null, DontDestroy: true).RequestFcmRegister(token);

    static void OnTokenReceived(string token)
    {
        Device.Current.Report(ReportKind.Attribution, "push token");
        SendToken(token);
    }

    static long WholeSecondsInMs(TimeSpan span) => (long)span.TotalSeconds * TimeSpan.MillisecondsPerSecond;

    static NotificationManner MannerOf(Importance importance) => importance switch
    {
        Importance.None => NotificationManner.Blocked,
        Importance.Min or Importance.Low => NotificationManner.Silent,
        Importance.Default => NotificationManner.Audible,
        _ => NotificationManner.Insistent,
    };

    static int Schedule(int id, long delayMs, TimeSpan? interval, Content content)
    {
        Tray.Arrived.Add(NotificationCards.Announce);
        Tray.Schedule(new(id, TimeSpan.FromMilliseconds(delayMs), content.Title, content.Message, interval)
        {
            Badge = content.Badge,
            Accent = ToInt(content.Color),
            Icon = content.BigIcon,
            Channel = content.Channel,
            Signals = new(content.Sound, content.Vibrate, content.Lights, content.SoundName),
            Buttons = [.. content.Actions.Select(action => action.ToButton())],
        });
        return id;
    }
}
