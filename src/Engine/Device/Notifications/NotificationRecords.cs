namespace Engine;

/// <summary>How loudly the notifications of a channel ask for attention.</summary>
public enum NotificationManner
{
    Blocked,
    Silent,
    Audible,

    /// <summary>Audible, and shown until the player answers it.</summary>
    Insistent,
}

/// <summary>A reminder that is due after a delay, and again at every interval if it has one.</summary>
public sealed record LocalNotification(int Id, TimeSpan Delay, string Title, string Text, TimeSpan? Interval = null)
{
    /// <summary>The count that the application's icon shows from then on; below 1 the badge stays as it is.</summary>
    public int Badge { get; init; }

    /// <summary>0xRRGGBB.</summary>
    public int Accent { get; init; }

    /// <summary>A sprite; without one the application's own sign is shown.</summary>
    public string Icon { get; init; } = "";

    public string Channel { get; init; } = "";

    public NotificationSignals Signals { get; init; } = new();

    public IReadOnlyList<NotificationButton> Buttons { get; init; } = [];
}

/// <summary>What accompanies a notification as it comes.</summary>
/// <param name="SoundName">The path of a sound; null for the usual chime.</param>
public sealed record NotificationSignals(bool Sound = true, bool Vibration = true, bool Lights = true, string? SoundName = null);

/// <summary>A button on a notification. Pressing it sends its identifier to a method of a named node.</summary>
/// <param name="Foreground">Whether it also brings the window to the front.</param>
public sealed record NotificationButton(
    string Identifier, string Title, string Icon, bool Foreground, string Receiver, string Method);

/// <summary>A kind of notification. Its signals hold over those of each notification that is sent on it.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description, NotificationManner Manner)
{
    public NotificationSignals Signals { get; init; } = new();

    /// <summary>0xRRGGBB.</summary>
    public int LightColor { get; init; }

    /// <summary>Milliseconds of rest and of shaking, in turn.</summary>
    public IReadOnlyList<long> VibrationPattern { get; init; } = [];
}
