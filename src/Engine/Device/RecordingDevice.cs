/*
 * Implements the device in memory: requests are added to public lists or counters, and the answers
 * come from properties that a test sets beforehand. Callbacks go through the dispatcher, so a test
 * sees them only once the posted work has run, while the lists change at once. Two things reach
 * beyond the object: Quit is passed on to the game, and Open asks the shared address check.
 */
using System.Globalization;

namespace Engine;

/// <summary>The device of tests and tools: it notes what is asked of it and answers as it is told to.</summary>
public sealed class RecordingDevice : IDevice
{
    /// <summary>
    /// The id is random for each instance; a test that compares ids has to set Facts itself.
    /// </summary>
    public DeviceFacts Facts { get; set; } = new()
    {
        Model = "Recording device",
        System = "No system 1.0",
        SystemVersion = "1.0",
        ApiLevel = 33,
        ApplicationId = "test.application",
        Language = CultureInfo.GetCultureInfo("en-US"),
        Id = Guid.NewGuid().ToString("N"),
        HasStore = true,
    };

    public Reachability Reachability { get; set; } = Reachability.LocalNetwork;

    public string? Link { get; set; }

    public string Clipboard { get; set; } = "";

    public bool KeepAwake { get; set; }

    public bool GrantsPermissions { get; set; } = true;

    public NotificationTray Notifications { get; } = new();

    public PushService Push { get; } = new();

    public int Vibrations { get; private set; }

    public List<string> Installed { get; } = [];

    public List<string> Opened { get; } = [];

    public List<string> StorePages { get; } = [];

    public List<string> Toasts { get; } = [];

    public List<(string Title, string Text, byte[]? Png)> Shares { get; } = [];

    /// <summary>Picking answers the last of these.</summary>
    public List<(string Album, string Name, byte[] Png)> Gallery { get; } = [];

    public List<(ReportKind Kind, string Text)> Reports { get; } = [];

    public bool IsInstalled(string applicationId) => Installed.Contains(applicationId);

    public void RequestPermission(string permission, Action<bool> granted) => Dispatcher.Post(() => granted(GrantsPermissions));

    public void Quit() => Game.Quit();

    /// <summary>
    /// Notes only addresses that pass the check, so a refused one leaves no trace in Opened.
    /// </summary>
    public bool Open(string address)
    {
        if (!Device.MayOpen(address, out _))
            return false;

        Opened.Add(address);
        return true;
    }

    public void OpenStorePage(string applicationId) => StorePages.Add(applicationId);

    public void Toast(string text) => Toasts.Add(text);

    public void Share(string title, string text, byte[]? png = null) => Shares.Add((title, text, png));

    /// <summary>
    /// The picture is in Gallery before the callback is posted, and the answer is true in every
    /// case.
    /// </summary>
    public void SaveToGallery(byte[] png, string album, string name, Action<bool>? saved = null)
    {
        Gallery.Add((album, name, png));
        Dispatcher.Post(() => saved?.Invoke(true));
    }

    /// <summary>
    /// Gallery is read when the posted call runs, not when picking is asked for. On an empty list
    /// LastOrDefault gives a default tuple, whose Png is null: the answer for nothing picked.
    /// </summary>
    public void PickFromGallery(Action<byte[]?> picked) => Dispatcher.Post(() => picked(Gallery.LastOrDefault().Png));

    public void Vibrate() => Vibrations++;

    public void Report(ReportKind kind, string text) => Reports.Add((kind, text));
}
