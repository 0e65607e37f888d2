using Brimzel.Design;

/// <summary>The carousel of the running banners: one page for each kind, which shows the last banner of that kind.</summary>
public sealed class BannerScroll : Component
{
    public Pager pager = null!;

    List<Banner> shown = [];

    public void MoveToPage(int page) => pager.GoTo(Math.Clamp(page, 0, Math.Max(pager.Count - 1, 0)));

    protected override void OnShow()
    {
        InitScrollViewUI();
        Run(DropEnded());
    }

    void InitScrollViewUI()
    {
        shown = [.. BannerLinks.Running().GroupBy(banner => banner.LinkedContents).Select(kind => kind.Last())];
        Lists.Bind(pager.pages, shown, (BannerPage page, Banner banner) => page.Set(banner));
        pager.Refresh(pager.Current);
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
