/*
 * Opens one dialog after another and shoots it through the local Shoot, which plays a second and
 * then clears the popups for the next.
 */
using static GameTextManager;
using static GameTextTag;

namespace Tour;

/// <summary>The message box in its forms, the price question, and a page.</summary>
sealed class QuestionsStop : DialogStop
{
    protected override void Show(Stage stage)
    {
        var deletion = GetText(delete_account_title);
        Dialogs.ShowPopup(ePopupBtnType.YesNo, deletion, GetText(delete_account_text), yes: deletion);
        // Caught mid-opening after 0.07 seconds; the same popup is then shot again when settled.
        stage.Play(0.07);
        stage.Shoot("opening");
        Shoot("question");

        var rules = $"{GetText(cards_help)}\n\n{GetText(dice_help)}";
        Dialogs.ShowPopup(ePopupBtnType.Ok, GetText(popup_title_inform), rules, isEnableClose: true);
        Shoot("long");

        // The purse is filled before the price question opens, so 1320 stands against a price of
        // 120.
        ModelCenter.Inventory.SetCash(1320, 0);
        Dialogs.ShowBuyPopup(eBuyType.Gem, GetText(popup_title_inform), GetText(daily_challenge_text_3), buyValue: 120);
        Shoot("price");

        Dialogs.webViewPopup.SetDataHTMLContent("Notice", "The temple opens at dawn.\nBring a blade.", isEnableBackKey: true);
        Dialogs.webViewPopup.Open(null, Dialogs.dialogWindow);
        // The page becomes visible in its own time, so a fixed wait would not do.
        stage.Await(() => Scenes.FindOne<HtmlPanel>()!.Visible);
        Shoot("page");

        void Shoot(string view)
        {
            stage.Play(1);
            stage.Shoot(view);
            Dialogs.ClearPopupPool();
        }
    }
}
