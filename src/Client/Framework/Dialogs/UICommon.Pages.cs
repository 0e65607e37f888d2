namespace Tolvan;

// The dialogs that frame a web page. Each stays unseen until its page has loaded, and takes the back key from the start.
public static partial class UICommon
{
    /// <summary>Units below the help page that are left for the close button.</summary>
    const float HelpButtonRoom = 77;

    /// <summary>Units by which the page of the terms lies below the template's area.</summary>
    const float TermsPageDrop = 45;

    public delegate void OnHelpDialog(HelpDialogAction action);

    public delegate void OnDialogStatus(DialogStatus status);

    /// <summary>What has happened to the help dialog.</summary>
    public enum HelpDialogAction
    {
        Open,
        Close,
    }

    /// <summary>What has happened to the window with the text of the terms.</summary>
    public enum DialogStatus
    {
        Opened,
        Closed,
    }

    public static void ShowHelpWindow(
        Prefab helpDialog, Panel canvas, Help.HelpItem item, string baseUrl, HelpForm form,
        OnHelpDialog? callback = null, string? zendeskDirectPageCode = null)
    {
        var dialog = new CommonDialog(helpDialog, canvas);
        dialog.Node.Active = false;

        // With a page still open, the new one would only close it and never come.
        Help.CloseHelpWebView();
        Help.OpenHelpWebView(item, baseUrl, Margins(), form, OnLoaded, Help.OwnLanguages, zendeskDirectPageCode);
        KeepMargins(Help.webViewObject!, Margins);
        dialog.ClosesOnTap("HelpWinButtonClose", OnClosed);
        dialog.ClosesOnBack(OnClosed);

        HtmlMargins Margins() => HtmlMargins.Around(dialog.Node.Get<Widget>()!, 0, HelpButtonRoom);

        void OnLoaded()
        {
            dialog.Node.Active = true;
            callback?.Invoke(HelpDialogAction.Open);
        }

        void OnClosed()
        {
            Help.CloseHelpWebView();
            callback?.Invoke(HelpDialogAction.Close);
        }
    }

    /// <param name="content">A web address, or the text itself.</param>
    /// <param name="onStatus">Without it, the window itself locks the terms dialog while the page loads.</param>
    public static void ShowEULADetailWindow(
        Prefab euladetail_l, Prefab euladetail_p, Panel canvas, string title, string content, OnDialogStatus? onStatus = null)
    {
        if (onStatus == null)
            SetEULAInteractable(false);

        var dialog = new CommonDialog(canvas.Width > canvas.Height ? euladetail_l : euladetail_p, canvas);
        var area = dialog.Get<Widget>("bg");
        dialog.Write("EULATitle", title);
        dialog.Node.Active = area.Node.Active = false;

        var page = HtmlPanel.Create(Help.WebViewName);
        KeepMargins(page, () => HtmlMargins.Around(area, TermsPageDrop, -TermsPageDrop));
        page.Loaded.Add(_ =>
        {
            page.Visible = dialog.Node.Active = true;
            Report(DialogStatus.Opened);
        });
        if (Help.IsWebAddress(content))
            page.Load(content);
        else
            page.LoadHtml(TermsPage(content), Help.LocalBase);

        dialog.ClosesOnTap("ButtonClose", OnClosed);
        dialog.ClosesOnBack(OnClosed);

        void OnClosed()
        {
            CommonDialog.Discard(page.Node);
            Report(DialogStatus.Closed);
        }

        void Report(DialogStatus status)
        {
            if (onStatus == null)
                SetEULAInteractable(true);
            else
                Dispatcher.Post(() => onStatus(status));
        }
    }

    static string TermsPage(string content) => $"""
        <html><head>
        <meta name="viewport" content="user-scalable=no">
        <meta http-equiv="Cache-Control" content="no-cache"><meta http-equiv="Expires" content="-1">
        <meta http-equiv="Cache-Control" content="no-store">
        <meta http-equiv="Content-Type" content="text/html; charset=UTF-8">
        <link rel="stylesheet" href="{ProjectSettings.TermsStyleSheetUrl}">
        </head><body><section><p>{content.Replace("\n", "<br>")}</p></section></body></html>
        """;

    static void KeepMargins(HtmlPanel page, Func<HtmlMargins> margins)
    {
        margins().ApplyTo(page);
        page.ListenForLife(Game.PauseChanged, _ => margins().ApplyTo(page));
        page.ListenForLife(Ui.Resized, _ => margins().ApplyTo(page));
    }
}
