using Tolvan;
using TolvanGame;

/// <summary>The lobby's notice board: it asks the server for the present page and shows it.</summary>
public sealed class NoticePopup : LobbyPopup
{
    const int NewsTab = 0;
    const int NoticeTab = 1;

    public HtmlArea htmlArea = null!;
    public UITabController tabController = null!;
    public Grid tabGrid = null!;

    string _noticeUrl = "";
    string _currentUrl = "";

    /// <summary>Answers whether there is a notice, and its address.</summary>
    public static void RequestNotice(Action<bool, string> onFinished)
    {
        var request = new NoticeReq { Lang = Option.Instance.Language.ToString() };
        if (!ModelRequest.Send(request, Waiting.Dimmed, answer => onFinished(answer.Succeeded, answer.Url ?? "")))
            onFinished(false, "");
    }

    public override void OpenReady(Action<bool>? onFinished, params object[] args) => RequestNotice((isAnswered, url) =>
    {
        if (isAnswered)
            (ModelCenter.Etc.IsNewNotice, _noticeUrl) = (false, url);
        onFinished?.Invoke(isAnswered);
    });

    public override void StartProcess()
    {
        tabController.OnChange += OnChangeTab;
        tabController.SetStartTabIndex(NoticeTab);
    }

    /// <summary>Its layout calls this when the popup has come into view.</summary>
    public void LoadWeb()
    {
        if (Node.Shown)
            htmlArea.LoadWebView(Help.HelpItem.None, _currentUrl);
    }

    protected override void OnCreate()
    {
        tabController.GetTab(NewsTab)!.Node.Active = false;
        tabGrid.Reposition();
    }

    // There is no news page.
    void OnChangeTab(int tab, bool notify) => _currentUrl = tab == NoticeTab ? _noticeUrl : "";
}
