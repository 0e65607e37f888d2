using System.Globalization;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine;

/// <summary>The player's computer, doing what it can of a phone's services and saying so where it cannot.</summary>
public sealed class DesktopDevice : IDevice
{
    const string IdSetting = "Device.Id";
    const string SharedAlbum = "Shared";

    readonly string applicationId;
    readonly Gallery gallery;

    /// <param name="applicationId">What the game is called towards stores and servers.</param>
    /// <param name="pictureFolder">Where shared and saved pictures go, and where picked ones come from.</param>
    public DesktopDevice(string applicationId, string pictureFolder)
    {
        this.applicationId = applicationId;
        gallery = new Gallery(pictureFolder);
        Notifications.Arrived.Add(AskForAttention);
        Notifications.Changed.Add(() => GameWindow.Current?.ShowBadge(Notifications.Badge));
    }

    public DeviceFacts Facts => field ??= new DeviceFacts
    {
        Model = $"Desktop {RuntimeInformation.OSArchitecture}",
        System = RuntimeInformation.OSDescription,
        SystemVersion = Environment.OSVersion.Version.ToString(),
        ApplicationId = applicationId,
        Language = CultureInfo.CurrentUICulture.Name is "" ? CultureInfo.GetCultureInfo("en-US") : CultureInfo.CurrentUICulture,
        Id = KeptId(),
    };

    /// <summary>The local servers are in reach even without any network.</summary>
    public Reachability Reachability => Reachability.LocalNetwork;

    public string? Link { get; init; }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool KeepAwake { get; set; }

    public NotificationTray Notifications { get; } = new();

    public PushService Push { get; } = new();

    public bool IsInstalled(string applicationId) => false;

    public void RequestPermission(string permission, Action<bool> granted) => Dispatcher.Post(() => granted(true));

    public void Quit() => Game.Quit();

    public bool Open(string address)
    {
        if (!Device.MayOpen(address, out var parsed))
            return false;

        if (SDL_OpenURL(parsed.AbsoluteUri))
            return true;

        Clipboard = address;
        Toast(TaggedText.Of("device_no_program"));
        return false;
    }

    public void OpenStorePage(string applicationId) => Toast(TaggedText.Of("device_no_store"));

    public void Toast(string text) => ToastLine.Show(text);

    public void Share(string title, string text, byte[]? png = null)
    {
        if (text.Length > 0)
            Clipboard = text;

        if (png is null)
            Toast(TaggedText.Of("notice_copy_1"));
        else
            SaveToGallery(png, SharedAlbum, DateTime.Now.ToString("yyyy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture));
    }

    public void SaveToGallery(byte[] png, string album, string name, Action<bool>? saved = null)
    {
        var path = gallery.Save(png, album, name);
        Toast(path is null ? TaggedText.Of("device_not_saved") : TaggedText.Of("device_saved", path));
        Dispatcher.Post(() => saved?.Invoke(path is not null));
    }

    public void PickFromGallery(Action<byte[]?> picked)
    {
        var picture = gallery.Newest();
        if (picture is null)
            Toast(TaggedText.Of("device_no_picture", gallery.Folder));

        Dispatcher.Post(() => picked(picture));
    }

    /// <summary>A computer has no motor, so its window asks for attention in the task bar.</summary>
    public void Vibrate() => GameWindow.Current?.Flash();

    public void Report(ReportKind kind, string text)
    {
        if (kind == ReportKind.Attribution)
            Log.Info($"An attribution event stays on this machine: {text}");
    }

    /// <summary>Flashing the window is all that a computer has for a light or a motor.</summary>
    static void AskForAttention(LocalNotification notification)
    {
        if (notification.Signals is { Lights: true } or { Vibration: true })
            GameWindow.Current?.Flash();
    }

    static string KeptId()
    {
        if (!Settings.Has(IdSetting))
        {
            Settings.Set(IdSetting, Guid.NewGuid().ToString("N"));
            Settings.Flush();
        }

        return Settings.GetString(IdSetting);
    }
}
