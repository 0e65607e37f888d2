namespace Tolvan;

/// <summary>The gateway to the pages that support the player.</summary>
public static partial class Help
{
    /// <summary>A page of the game's own help, or of the help centre.</summary>
    public enum HelpItem
    {
        None,
        Main,
        PrivacyPolicy,
        TermsOfService,
        AcquirePossibility,
        ZendeskMain,
        ZendeskPrivacyPolicy,
        ZendeskTermsOfService,
        ZendeskAcquirePossibility,
        ZendeskDirectPage,
        ZendeskRestrictedUserReport,
    }
}
