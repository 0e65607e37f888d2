/*
 * On each show the pages are rebuilt from BannerLinks.Running(), and a routine starts that
 * rebuilds them again once a shown banner's end time has come. InitScrollViewUI parks the cached
 * pages, picks the banners into shown, and has AddPage reuse or spawn a page for each. Page
 * objects are cached by kind and only hidden, so a kind that comes back gets its old page with new
 * content.
 */
using Brimzel.Design;

/// <summary>The carousel of the running banners: one page for each kind, which shows the last banner of that kind.</summary>
public sealed class BannerScroll : Component
{
    const string Templates = "Prefabs/UI/Lobby/Banner/";

    public Pager pager = null!;

    readonly Dictionary<eBannerLinkedContents, BannerPage> _cachingBannerObjects = [];
    List<Banner> shown = [];

    /// <summary>
    /// Without pages the upper bound is 0 and not -1, which Math.Clamp would answer with an
    /// exception. With 3 pages, a request for 7 goes to page 2.
    /// </summary>
    public void MoveToPage(int page) => pager.GoTo(Math.Clamp(page, 0, Math.Max(pager.Count - 1, 0)));

    protected override void OnShow()
    {
        InitScrollViewUI();
        Run(DropEnded());
    }

    static string TemplateOf(eBannerLinkedContents kind) => kind switch
    {
        eBannerLinkedContents.EventPage => nameof(EventBannerPage),
        eBannerLinkedContents.GachaBoardPage => nameof(GachaBannerPage),
        eBannerLinkedContents.MarblePage => nameof(MarbleBannerPage),
        _ => nameof(BannerPage),
    };

    void InitScrollViewUI()
    {
        // The pages leave the grid, so that they come back in the order of their banners.
        foreach (var page in _cachingBannerObjects.Values)
        {
            page.Node.Active = false;
            page.Node.Attach(Node);
        }

        // GroupBy keeps the kinds in the order in which they first appear: banners of kinds A, B,
        // A give the second A, then B.
        shown = [.. BannerLinks.Running().GroupBy(banner => banner.LinkedContents).Select(kind => kind.Last())];
        foreach (var banner in shown)
            AddPage(banner);

        pager.Refresh(pager.Current);
    }

    void AddPage(Banner banner)
    {
        var kind = (eBannerLinkedContents)banner.LinkedContents;
        if (!_cachingBannerObjects.TryGetValue(kind, out var page))
            _cachingBannerObjects[kind] = page = Node.Spawn(Templates + TemplateOf(kind), Node).Get<BannerPage>()!;

        page.Node.Attach(pager.pages.Node);
        page.Node.Active = true;
        page.Set(banner);
    }

    IEnumerator<Wait> DropEnded()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            if (shown.Exists(static banner => banner.ScheduledEndTime <= GameConfig.NowTime))
                InitScrollViewUI();
        }
    }
}
