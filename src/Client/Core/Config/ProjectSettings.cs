namespace Tolvan;

/// <summary>The ids, keys and addresses of this build; <see cref="Deployment.Setting"/> says how to replace one.</summary>
public static class ProjectSettings
{
    public const string ProductName = "Brimzel";
    public const string urlScheme = GameLinks.Scheme;
    public const string editorAccountIdKey = "AccountId";
    public const int AdsPlatform = 0;

    public static readonly string accountIdToCreate = Deployment.AccountIdToCreate;
    public static readonly string webClientOAuth2ClientId = Deployment.Setting("OAUTH_CLIENT_ID", "");
    public static readonly string base64EncodedPublicKey = Deployment.Setting("STORE_KEY", "");
    public static readonly string oneStoreBase64EncodedPublicKey = Deployment.Setting("SECOND_STORE_KEY", "");

    /// <summary>The help centre's article on the odds of boxes.</summary>
    public static readonly string ZendeskHelpAPPageID = Deployment.Setting("ODDS_ARTICLE", "1");

    // The social network's picture service, as older profiles name it and as it is asked.
    public static readonly string PlainGraphAddress = Deployment.Setting("PLAIN_GRAPH", "http://graph.social.invalid/");
    public static readonly string SecureGraphAddress = Deployment.Setting("SECURE_GRAPH", "https://graph.social.invalid/");

    /// <summary>It ends in a slash, or a host whose name merely begins alike would pass for it.</summary>
    public static readonly string DeepLinkAddressPrefix =
        Deployment.Setting("DEEP_LINKS", "https://link.brimzel.invalid").TrimEnd('/') + "/";

    /// <summary>Empty where nobody reads such mail: the help pages then keep their own link.</summary>
    public static readonly string SupportEmailAddress = Deployment.Setting("SUPPORT_MAIL", "");

    public static readonly string TicketFormId = Deployment.Setting("REPORT_FORM", "1");
    public static readonly string TermsStyleSheetUrl = Deployment.Setting("TERMS_STYLE", "terms.css");

    public static readonly HelpFormFields HelpFormFieldIds = new(
        Deployment.Setting("FORM_SUPPORT_LINK", "support_link"),
        Deployment.Setting("FORM_DEVICE", "request_device"),
        Deployment.Setting("FORM_USER_ID", "request_user_id"),
        Deployment.Setting("FORM_NICKNAME", "request_nickname"),
        Deployment.Setting("FORM_RESTRICTED_USER", "request_restricted_user"),
        Deployment.Setting("FORM_DETAILS", "request_details"),
        Deployment.Setting("FORM_DESCRIPTION", "request_description"));

    static readonly string builtInGate = Deployment.Setting("GATE", "https://localhost:56792/Gate");
    static readonly string pagesAddress = Deployment.Setting("PAGES", "");

    static ProjectSettings() => Game.OnReset(() => GateAddress = builtInGate);

    /// <summary>The whole address of the maintenance gate; the program sets it before the game starts.</summary>
    public static string GateAddress { get; set; } = builtInGate;

    /// <summary>What the addresses of pages begin with: the gate's host, with the language, unless another is set.</summary>
    public static string PagesAddress =>
        pagesAddress != "" ? pagesAddress : new Uri(GateAddress).GetLeftPart(UriPartial.Authority) + LanguagePath;

    public static string HelpCenterBaseUrl => Deployment.Setting("HELP_CENTER", PagesAddress);

    public static string PolicyPageBaseUrl => Deployment.Setting("POLICY_PAGES", PagesAddress);

    static string LanguagePath => TextManager.GetLanguageSetting() is var language and not "English" ? $"/{language}" : "";

    /// <summary>The whole address of a page; one that begins with a slash lies on the game's own servers.</summary>
    public static string AddressOfPage(string address) => address.StartsWith('/') ? PagesAddress + address : address;
}

/// <summary>The ids of the help centre's elements that are filled in for the player.</summary>
public sealed record HelpFormFields(
    string SupportLink, string Device, string UserId, string Nickname, string RestrictedUser, string ReportDetails,
    string ReportBody);
