namespace Engine;

/// <summary>What a game asks of the machine it runs on. Every callback is called exactly once, through the dispatcher.</summary>
public interface IDevice
{
    DeviceFacts Facts { get; }

    Reachability Reachability { get; }

    /// <summary>The deep link that the game was started with.</summary>
    string? Link { get; }

    string Clipboard { get; set; }

    bool KeepAwake { get; set; }

    NotificationTray Notifications { get; }

    PushService Push { get; }

    bool IsInstalled(string applicationId);

    void RequestPermission(string permission, Action<bool> granted);

    /// <summary>Ends the program after this frame.</summary>
    void Quit();

    /// <summary>Hands an http, https or mailto address to the system. Anything else is refused, with false.</summary>
    bool Open(string address);

    void OpenStorePage(string applicationId);

    /// <summary>Shows a short line for a moment.</summary>
    void Toast(string text);

    void Share(string title, string text, byte[]? png = null);

    void SaveToGallery(byte[] png, string album, string name, Action<bool>? saved = null);

    /// <summary>Answers the bytes of a picture file, or null when none was picked.</summary>
    void PickFromGallery(Action<byte[]?> picked);

    void Vibrate();

    /// <summary>Takes an event meant for analytics, attribution or crash reports. Nothing leaves the machine.</summary>
    void Report(ReportKind kind, string text);
}
