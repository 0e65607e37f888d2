/*
 * Shows the player's id as a text code that can be copied, and opens web pages in a popup. The
 * code is written once, on creation, and the copy button reads it back from the label. Three pages
 * go through one helper with a common base address, while the community page takes its address
 * from the game's data.
 */
using Tolvan;
using static Tolvan.Help;

/// <summary>The player's code, to be passed on, and the pages of the service.</summary>
public sealed class CommonContent : Component
{
    public Label suidLabel = null!;

    public void OnClickClipboardButton()
    {
        ClipboardHelper.ClipBoard = suidLabel.Text;
        Popups.Toast(GameTextTag.notice_copy_1);
    }

    public void OnClickHelpButton() => Open(HelpItem.ZendeskMain, GameTextTag.option_help);

    public void OnClickPolicyButton() => Open(HelpItem.ZendeskPrivacyPolicy, GameTextTag.option_personal_information);

    public void OnClickClauseButton() => Open(HelpItem.ZendeskTermsOfService, GameTextTag.option_termsandconditions);

    public void OnClickCommunityButton() => DialogManager.Instance.ShowWebViewPopup(
        GameTextManager.GetText(GameTextTag.option_community),
        ProjectSettings.AddressOfPage(FactorREFData.Instance.data.CommunityUrl));

    protected override void OnCreate() => suidLabel.Text = LongStrConverter.LongToComStrD(ModelCenter.Player.PlayerId);

    static void Open(HelpItem page, GameTextTag title) =>
        DialogManager.Instance.ShowWebViewPopup(page, GameTextManager.GetText(title), GameConfig.WEBVIEW_BASE_URL);
}
