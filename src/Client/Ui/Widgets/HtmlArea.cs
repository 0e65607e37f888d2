using Tolvan;

namespace Client;

/// <summary>A place in a popup where a web page is shown. The page goes when the popup is hidden.</summary>
public sealed class HtmlArea : Component
{
    const int MARGIN_ADD = 5;
    const string BodyStyle = "background-color: #ffffff; font-size: 150%; padding: 10px; color: #484b4f; ";

    /// <summary>What stands in the area until there is a page, and when none came.</summary>
    public Node loading = null!;
    public Node failed = null!;

    HtmlPanel? page;

    public void LoadWebView(Help.HelpItem item, string address)
    {
        var code = LongStrConverter.LongToComStrD(ModelCenter.Player.PlayerId);
        var form = new HelpForm(code, ModelCenter.Player.PlayerInfo.Nickname ?? "", GameIdentity.Version);
        Help.Load(NewPage(), Help.AddressOf(item, address, Help.OwnLanguages), form.For(item));
    }

    public void LoadHtmlView(string content) => NewPage().LoadHtml(
        $"<html><body style=\"{BodyStyle}\">{content.ReplaceLineEndings("<br>")}</body></html>", Help.LocalBase);

    protected override void OnHide() => CloseWeb();

    // The page is a widget of the popup, so that it fades with it, follows the window and lies below later popups.
    HtmlPanel NewPage()
    {
        CloseWeb();
        var area = Node.Get<Widget>()!.Rect;
        var view = page = new Node(Help.WebViewName, Node).Add<HtmlPanel>();
        (view.Size, view.Stretch) = (area.Grown(-MARGIN_ADD).Size, Vector2.One);
        view.Node.Position = new Vector3(area.Center, 0);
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
