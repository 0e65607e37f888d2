/*
 * Remembers what to show, either a help item with its address or a text, and hands it to the
 * HtmlArea. The setters only store while the popup is hidden, and StartProcess then loads; on a
 * shown popup they load at once.
 */
using Tolvan;

/// <summary>The dialog service's popup for a help page, any address, or a text.</summary>
public sealed class WebViewPopup : PopupWindow
{
    public Label title = null!;
    public HtmlArea htmlArea = null!;

    Help.HelpItem _item;
    string _baseUrl = "";
    string _content = "";
    eWebViewType _webViewType;

    /// <summary>Whether a page is fetched, or made from a text.</summary>
    public enum eWebViewType
    {
        WebView,
        HtmlView,
    }

    public void SetData(Help.HelpItem item, string title, string baseUrl, bool isEnableBackKey)
    {
        (_item, _baseUrl) = (item, baseUrl);
        Set(eWebViewType.WebView, title, isEnableBackKey);
    }

    public void SetDataHTMLContent(string title, string content, bool isEnableBackKey)
    {
        // Stored before Set, which may load straight away.
        _content = content;
        Set(eWebViewType.HtmlView, title, isEnableBackKey);
    }

    /// <summary>
    /// Here the content is an address, passed on with no help item.
    /// </summary>
    public void SetDataURLContent(string title, string content, bool isEnableBackKey) =>
        SetData(Help.HelpItem.None, title, content, isEnableBackKey);

    public override void StartProcess() => LoadWeb();

    public void LoadWeb()
    {
        if (_webViewType == eWebViewType.HtmlView)
            htmlArea.LoadHtmlView(_content);
        else
            htmlArea.LoadWebView(_item, _baseUrl);
    }

    void Set(eWebViewType type, string caption, bool takesBackKey)
    {
        (_webViewType, title.Text, isEnableBackKey) = (type, caption, takesBackKey);
        // StartProcess has already run for a shown popup, so new data must be loaded from here.
        if (IsShown)
            LoadWeb();
    }
}
