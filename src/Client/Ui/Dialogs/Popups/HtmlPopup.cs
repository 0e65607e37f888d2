using Tolvan;

namespace Client;

/// <summary>A popup that shows a web page in its content area, and takes the page away when it closes.</summary>
public abstract class HtmlPopup : PopupWindow
{
    const int MARGIN_ADD = 5;
    const string BodyStyle = "background-color: #ffffff; font-size: 150%; padding: 10px; color: #484b4f; ";

    public Widget pageArea = null!;

    /// <summary>What stands in the area until there is a page, and when none came.</summary>
    public Node loading = null!;
    public Node failed = null!;

    HtmlPanel? page;

    public override void Close()
    {
        CloseWeb();
        base.Close();
    }

    protected override void OnHide() => CloseWeb();

    protected void LoadWebView(Help.HelpItem item, string address)
    {
        var code = Account.SuidToString(ModelCenter.Player.PlayerId, Account.PlayerCodeGroup);
        var form = new HelpForm(code, ModelCenter.Player.PlayerInfo.Nickname ?? "", GameIdentity.Version);
        Help.Load(NewPage(), Help.AddressOf(item, address, Help.OwnLanguages), form.For(item));
    }

    protected void LoadHtmlView(string content) => NewPage().LoadHtml(
        $"<html><body style=\"{BodyStyle}\">{content.ReplaceLineEndings("<br>")}</body></html>", Help.LocalBase);

    // The page is a widget of the popup, so that it fades with it, follows the window and lies below later popups.
    HtmlPanel NewPage()
    {
        CloseWeb();
        var view = page = new Node(Help.WebViewName, pageArea.Node).Add<HtmlPanel>();
        (view.Size, view.Stretch) = (pageArea.Rect.Grown(-MARGIN_ADD).Size, Vector2.One);
        view.Node.Position = new Vector3(pageArea.Rect.Center, 0);
        view.Loaded.Add(_ => (view.Visible, loading.Active) = (true, false));
        view.Failed.Add(_ => (failed.Active, loading.Active) = (!view.Visible, false));
        loading.Active = true;
        return view;
    }

    void CloseWeb()
    {
        page?.Node.Active = false;
        page?.Node.Destroy();
        page = null;
        loading.Active = failed.Active = false;
    }
}
