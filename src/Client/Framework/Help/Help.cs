/*
 * Builds the addresses of help and policy pages and opens them in a panel inside the game or in
 * the device's browser. AddressOf turns an item and the current language into an address.
 * OpenHelpWebView sends it through OpenWebView to Load, which fills the form into the loaded
 * pages, while OpenHelpBrowserDirect adds the form to the query. Opening, closing, pausing and
 * resuming share the one panel in webViewObject.
 */
using System.Net;

namespace Tolvan;

public static partial class Help
{
    public const string WebViewName = "WebViewObject";

    const string ErrorPage =
        "<html><body><br><br><p align=\"center\" style=\"font-size:3.0em\">Server Not Responding</p></body></html>";

    /// <summary>
    /// The keys are language names as TextManager.GetLanguageSetting returns them. A language that
    /// is not listed, English included, gets /en-us.
    /// </summary>
    static readonly Dictionary<string, string> HelpCenterPaths = new()
    {
        ["Korean"] = "/ko",
        ["ChineseTraditional"] = "/zh-tw",
        ["Japanese"] = "/ja",
        ["Spanish"] = "/es",
        ["German"] = "/de",
        ["French"] = "/fr",
        ["Indonesian"] = "/id",
        ["ChineseSimplified"] = "/zh-cn",
        ["Portuguese"] = "/pt",
        ["Italian"] = "/it",
        ["Thai"] = "/th",
        ["Vietnamese"] = "/vi",
        ["Arabic"] = "/ar",
    };

    /// <summary>
    /// This only forgets the panel; CloseWebView is what destroys it.
    /// </summary>
    static Help() => Game.OnReset(() => webViewObject = null);

    public delegate void OnLoaded();

    /// <summary>The languages in which the game's own help is written.</summary>
    public static IReadOnlyList<string> OwnLanguages { get; } = ["English", "Korean"];

    /// <summary>The one open help page, or null.</summary>
    public static HtmlPanel? webViewObject { get => field is { IsAlive: true } ? field : null; private set; }

    /// <summary>The address against which a page that the game writes itself is read.</summary>
    internal static string LocalBase => $"http://{IPAddress.Loopback}/";

    public static void OpenHelpWebView(
        HelpItem item, string baseUrl, HtmlMargins margins, HelpForm form, OnLoaded? onLoaded,
        IReadOnlyList<string>? supportedLanguages = null, string? zendeskDirectPageCode = null) =>
        OpenWebView(AddressOf(item, baseUrl, supportedLanguages, zendeskDirectPageCode), margins, form.For(item), onLoaded);

    /// <summary>Shows the page once it has loaded. When one is open already, that is closed and nothing opens.</summary>
    public static void OpenWebView(string address, HtmlMargins margins, HelpForm form, OnLoaded? onLoaded)
    {
        // A call while a page is open works as a switch: onLoaded is not invoked, and showing
        // another page takes a second call.
        if (webViewObject != null)
        {
            CloseWebView();
            return;
        }

        var page = webViewObject = HtmlPanel.Create(WebViewName);
        margins.ApplyTo(page);
        // The error page goes into the same panel, which this method makes visible in the Loaded
        // handler alone.
        page.Failed.Add(_ => page.LoadHtml(ErrorPage, LocalBase));
        // Runs at each Loaded event, so onLoaded may be invoked again when the player moves on to
        // another page.
        page.Loaded.Add(_ =>
        {
            page.Visible = true;
            onLoaded?.Invoke();
        });
        // Comes last, so that the handlers are in place before loading starts.
        Load(page, address, form);
    }

    public static void CloseHelpWebView() => CloseWebView();

    /// <summary>
    /// Does nothing without an open page, so callers need not check first.
    /// </summary>
    public static void CloseWebView()
    {
        webViewObject?.Node.Active = false;
        webViewObject?.Node.Destroy();
        webViewObject = null;
    }

    public static void OnPause() => webViewObject?.Paused = true;

    public static void OnResume() => webViewObject?.Paused = false;

    public static void OpenHelpBrowserDirect(
        HelpItem item, string baseUrl, HelpForm form, IReadOnlyList<string>? supportedLanguages = null,
        string? zendeskDirectPageCode = null, Action<string>? openBrowser = null)
    {
        var address = AddressOf(item, baseUrl, supportedLanguages, zendeskDirectPageCode);
        // The range rests on the order of HelpItem: an item added after
        // ZendeskRestrictedUserReport gets no form until this bound moves. An address that already
        // has a query, such as one with reload, is extended with an ampersand, and a bare help
        // centre address with a question mark.
        if (item is > HelpItem.None and <= HelpItem.ZendeskRestrictedUserReport)
            address += (address.Contains('?') ? '&' : '?') + form.Query;

        (openBrowser ?? OpenBrowserDirect)(address);
    }

    public static void OpenBrowserDirect(string address) => Device.Current.Open(address);

    public static void SendSupportMail(string userId, string nickname, string appversion) =>
        Device.Current.Open(new HelpForm(userId, nickname, appversion).SupportMailLink);

    public static string LanugageToLocale(string language) => language switch
    {
        "Korean" => "ko",
        "Japanese" => "ja",
        _ => "en_us",
    };

    /// <summary>Whether a term's content is the address of its text, and not the text itself.</summary>
    internal static bool IsWebAddress(string content) =>
        content.StartsWith("http://", StringComparison.Ordinal) || content.StartsWith("https://", StringComparison.Ordinal);

    internal static string AddressOf(
        HelpItem item, string baseUrl, IReadOnlyList<string>? supportedLanguages, string? article = null)
    {
        var language = TextManager.GetLanguageSetting();
        // The game's own pages and the help centre fall back to English separately. With German
        // and no supportedLanguages, own ends in /English while center ends in /hc/de.
        var own = $"{baseUrl}/{((supportedLanguages ?? OwnLanguages).Contains(language) ? language : "English")}";
        var center = $"{ProjectSettings.HelpCenterBaseUrl}/hc{HelpCenterPaths.GetValueOrDefault(language, "/en-us")}";
        var policy = $"{ProjectSettings.PolicyPageBaseUrl}/management_view.php";
        var code = language switch { "Korean" => "KOR", "Japanese" => "JP", _ => "ENG" };

        // An address that was never asked for is in no cache.
        var reload = $"reload={DateTime.Now.Ticks}";

        // None, like any value without a case here, gives baseUrl unchanged. The article is used
        // for ZendeskDirectPage only.
        return item switch
        {
            HelpItem.Main => $"{own}.html?{reload}",
            HelpItem.PrivacyPolicy => $"{own}_PP.html?{reload}",
            HelpItem.TermsOfService => $"{own}_ToS.html?{reload}",
            HelpItem.AcquirePossibility => $"{own}_AP.html?{reload}",
            HelpItem.ZendeskMain => center,
            HelpItem.ZendeskPrivacyPolicy => $"{policy}?type=PP&ca_name={code}&{reload}",
            HelpItem.ZendeskTermsOfService => $"{policy}?type=ToS&ca_name={code}&{reload}",
            HelpItem.ZendeskAcquirePossibility => $"{center}/articles/{ProjectSettings.ZendeskHelpAPPageID}",
            HelpItem.ZendeskDirectPage => $"{center}/articles/{article}",
            HelpItem.ZendeskRestrictedUserReport => $"{center}/requests/new?ticket_form_id={ProjectSettings.TicketFormId}",
            _ => baseUrl,
        };
    }

    /// <summary>Loads an address, and fills in the form on each page that the player reaches from it.</summary>
    internal static void Load(HtmlPanel page, string address, HelpForm form)
    {
        // Each call adds another handler, so call this once per panel, or the form is filled in
        // several times on each page.
        page.Loaded.Add(_ => form.FillIn(page));
        // Only spaces are escaped; anything else in the address must already be in its encoded
        // form.
        page.Load(address.Replace(" ", "%20"));
    }
}
