/*
 * Carries a player's details to support in three forms: a mail link, a query string for an outside
 * browser, and values written into a help page shown in the game. For narrows the form to what a
 * given page may see, and the result then goes through Query or FillIn. Null means "not known": it
 * becomes empty text in the links and leaves the field alone in the page.
 */
namespace Tolvan;

/// <summary>What support is told about a player and their report, so that they need not type it.</summary>
public sealed record HelpForm(
    string? UserId = null, string? Nickname = null, string? AppVersion = null,
    string? RestrictedUser = null, string? ReportBody = null, string? ReportBodyDetails = null)
{
    const string RequesterEmail = "request_anonymous_requester_email";

    static DeviceFacts Facts => Device.Current.Facts;

    internal string SupportMailLink =>
        $"mailto:{ProjectSettings.SupportEmailAddress}?subject={Escaped($"[{ProjectSettings.ProductName} Inquiry]")}"
        + $"&body={Escaped($"{DeviceText}\n\n--- {TextManager.GetString(StringTag.EmailContent1)} ---\n")}";

    /// <summary>For a browser, whose pages the game cannot fill in.</summary>
    internal string Query =>
        $"userinfo=UserID%20:%20{Escaped(UserId)}%0ANickname%20:%20{Escaped(Nickname)}"
        + $"%0AApplication%20Version%20:%20{Escaped(AppVersion)}"
        + $"%0ADevice%20Model%20:%20{Escaped(Facts.Model)}%0ADevice%20OS%20Version%20:%20{Escaped(Facts.System)}"
        + $"&suid={Escaped(UserId)}&nickname={Escaped(Nickname)}&rep_id={Escaped(RestrictedUser)}"
        + $"&rep_detail={Escaped(ReportBodyDetails)}&rep_desc={Escaped(ReportBody)}";

    string DeviceText => $"UserID : {UserId}\nNick Name : \n{Nickname}\nApplication Version : {AppVersion}"
        + $"\nDevice Model : {Facts.Model}\nDevice OS Version : {Facts.System}";

    /// <summary>As much of it as that page is meant to get.</summary>
    internal HelpForm For(Help.HelpItem item) => item switch
    {
        Help.HelpItem.ZendeskRestrictedUserReport => this,
        > Help.HelpItem.None and < Help.HelpItem.ZendeskRestrictedUserReport => new(UserId, Nickname, AppVersion),
        _ => new(),
    };

    /// <summary>Fills those of the fields that the page has, and locks them.</summary>
    internal void FillIn(HtmlPanel page)
    {
        var ids = ProjectSettings.HelpFormFieldIds;
        // The mail link and device text are built from these three together, so one null leaves
        // all of them out, as with the empty form from For.
        if (this is { UserId: not null, Nickname: not null, AppVersion: not null })
        {
            if (ProjectSettings.SupportEmailAddress != "")
                page.SetLink(ids.SupportLink, SupportMailLink);

            Fill(ids.Device, DeviceText);
            Fill(ids.UserId, UserId);
            Fill(ids.Nickname, Nickname);
        }

        Fill(ids.RestrictedUser, RestrictedUser);
        Fill(ids.ReportDetails, ReportBodyDetails);
        Fill(ids.ReportBody, ReportBody);
        if (ReportBody != null)
        {
            page.Focus(RequesterEmail);
            page.ScrollToTop();
        }

        void Fill(string id, string? value)
        {
            // Null leaves the field open for the player to type in, while an empty string is still
            // written and locked.
            if (value == null)
                return;

            page.SetValue(id, value);
            page.SetReadOnly(id);
        }
    }

    static string Escaped(string? text) => Uri.EscapeDataString(text ?? "");
}
