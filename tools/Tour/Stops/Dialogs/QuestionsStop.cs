namespace Tour;

/// <summary>The message box in its forms, the price question, and a page.</summary>
sealed class QuestionsStop : DialogStop
{
    protected override void Show(Stage stage)
    {
        Dialogs.ShowPopup(ePopupBtnType.YesNo, "Leave the room", "Your team will go on without you.", yes: "Leave", no: "Stay");
        stage.Play(0.07);
        stage.Shoot("opening");
        Shoot("question");

        var rules = string.Join('\n', Enumerable.Range(1, 12).Select(rule => $"Rule {rule}: the last hero standing wins."));
        Dialogs.ShowPopup(ePopupBtnType.Ok, "Rules", rules, isEnableClose: true);
        Shoot("long");

        ModelCenter.Inventory.SetCash(1320, 0);
        Dialogs.ShowBuyPopup(eBuyType.Gem, "New challenge", "Replace this challenge with another one?", no: "Cancel", buyValue: 120);
        Shoot("price");

        Dialogs.webViewPopup.SetDataHTMLContent("Notice", "The temple opens at dawn.\nBring a blade.", isEnableBackKey: true);
        Dialogs.webViewPopup.Open(null, Dialogs.dialogWindow);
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
