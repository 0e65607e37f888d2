/*
 * Fetches one JSON document and keeps its content in memory, where screens ask for closed menus
 * and banner lists. Read downloads and hands the text to Parse, which handles the three top-level
 * sections independently; a section that is absent leaves its current value alone. The callback
 * runs after parsing, so whoever waits for it sees the new values.
 */
using System.Text.Json;

/// <summary>What the operator can publish without an update: the menus that are closed for now, and the lobby's banners.</summary>
public sealed class ConfigManager : SingletonBehaviour<ConfigManager>
{
    eLobbyMenu deniedMenus;

    /// <summary>The address of the document; without one nothing is closed and there are no banners.</summary>
    public string URL { get; set; } = Deployment.Setting("CONFIG_URL", "");

    /// <summary>Null until a document has named them.</summary>
    public List<BannerPopupInfo>? BannerPopupInfos { get; set; }

    /// <inheritdoc cref="BannerPopupInfos"/>
    public List<BannerPanelInfo>? BannerPanelInfos { get; set; }

    /// <summary>Always succeeds: what cannot be fetched or read leaves things as they were.</summary>
    public void Read(Action<bool> onFinished)
    {
        if (URL == "")
        {
            onFinished(true);
            return;
        }

        Download.Get(URL, download =>
        {
            if (download.Succeeded)
                Parse(download.Text);
            else
                Log.Warning($"The remote configuration could not be fetched: {download.Error}");

            onFinished(true);
        });
    }

    /// <summary>
    /// Compares against the whole value, so a combination counts as denied only when all its bits
    /// are: with 5 held, 4 gives true, but 6 gives false because only bit 4 matches.
    /// </summary>
    public bool IsDeniedMenu(eLobbyMenu menu) => (deniedMenus & menu) == menu;

    /// <summary>Tells the player when the menu is closed.</summary>
    public bool CheckDeniedMenu(eLobbyMenu menu)
    {
        if (!IsDeniedMenu(menu))
            return false;

        Popups.Inform(GameTextTag.notice_menu_close_text);
        return true;
    }

    internal void Parse(string json)
    {
        // Bad JSON throws before anything is changed. A section of the wrong kind, such as an
        // object where a list belongs, throws InvalidOperationException only when reached, so
        // sections read before it stay applied.
        try
        {
            using var document = JsonDocument.Parse(json);
            var root = document.RootElement;
            if (root.TryGetProperty("DeniedMenu", out var menus))
            {
                foreach (var menu in Enum.GetValues<eLobbyMenu>())
                {
                    // The JSON key must equal the enum member's name, case included. Only a
                    // literal true closes a menu; the text "true" or the number 1 does not.
                    if (menus.TryGetProperty(menu.ToString(), out var denied) && denied.ValueKind == JsonValueKind.True)
                        deniedMenus |= menu;
                }
            }

            if (root.TryGetProperty("BannerPopup", out var popups))
                BannerPopupInfos = ReadList(popups, ReadPopup);

            if (root.TryGetProperty("BannerPanel", out var panels))
                BannerPanelInfos = ReadList(panels, ReadPanel);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            Log.Warning($"The remote configuration is malformed: {failure.Message}");
        }
    }

    /// <summary>
    /// Entries that are not objects are dropped first, since TryGetProperty throws on them. OfType
    /// then removes the nulls of incomplete entries, so one bad entry costs only itself. An empty
    /// array gives an empty list, not null.
    /// </summary>
    static List<T> ReadList<T>(JsonElement array, Func<JsonElement, T?> read) where T : class =>
        [.. array.EnumerateArray().Where(entry => entry.ValueKind == JsonValueKind.Object).Select(read).OfType<T>()];

    /// <summary>
    /// The pattern matches only when all five values are present with the right kind; an empty text
    /// still passes. Keys are case-sensitive and spelled differently from the record's properties:
    /// ImageUrl, GotoType.
    /// </summary>
    static BannerPanelInfo? ReadPanel(JsonElement entry) =>
        (Number(entry, "Id"), Text(entry, "ImageUrl"), Number(entry, "ImageVersion"),
            Number(entry, "GotoType"), Text(entry, "GotoTarget")) is ({ } id, { } image, { } version, { } type, { } target)
            ? new(id, image, version, (eBannerGoToType)type, target)
            : null;

    static BannerPopupInfo? ReadPopup(JsonElement entry) =>
        (ReadPanel(entry), Text(entry, "Name"), Text(entry, "Title"), Text(entry, "Desc"))
            is ({ } banner, { } name, { } title, { } desc)
            ? new(banner.Id, name, title, desc, banner.ImageURL, banner.ImageVersion, banner.GoToType, banner.GoToTarget)
            : null;

    /// <summary>
    /// The kind is checked first because TryGetInt32 throws on anything but a number. Fractions and
    /// values beyond int, such as 1.5 or 3000000000, give null.
    /// </summary>
    static int? Number(JsonElement entry, string name) =>
        entry.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var number)
            ? number
            : null;

    static string? Text(JsonElement entry, string name) =>
        entry.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString() : null;
}
