/*
 * Fills a strip of tabs, one for each product group, and shows the chosen group on one of two
 * pages that trade places as they slide. SetData loads the groups and lays out the tabs before it
 * selects one; OnChangeTab then fills the page. While _currentSubTabIndex is None no page counts
 * as open, so the next choice appears without a slide. A check each second starts over once a sale
 * has ended.
 */
namespace Brimzel.Shop;

/// <summary>The boxes: a page for each kind, and the track that buying them fills.</summary>
public sealed class GachaTab : Component
{
    const int None = -1;
    const float SlideSeconds = 0.2f;
    const float NarrowestTab = 160;
    const float TabGap = 8;

    public UITabController tabController = null!;
    public Scroll tabBar = null!;
    public Grid tabs = null!;

    /// <summary>The one in view, and the one that slides in next.</summary>
    public GachaProduct[] gachaProduct = [];

    List<List<ProductInfo>> groups = [];
    int _currentSubTabIndex = None;

    /// <summary>Redraws the shown page, or opens this one when the tab has just come into view.</summary>
    public void SetData(int subTabIndex)
    {
        groups = ModelCenter.Product.GetGachaGroups();
        UpdateTab();
        if (_currentSubTabIndex != None)
        {
            UpdateGachaProduct(gachaProduct[0], _currentSubTabIndex);
            return;
        }

        (gachaProduct[0].Node.Position, gachaProduct[1].Node.Active) = (Vector3.Zero, false);
        tabController.OnChange += OnChangeTab;
        var luckyPack = groups.FindIndex(ProductModel.IsLuckyPack);
        tabController.SetTab(GameManager.Instance.isTutorial ? luckyPack : subTabIndex);
    }

    protected override void OnShow()
    {
        Every(1, 1, CheckEnds, realTime: true);
        Listen(Ui.Resized, UpdateTab);
    }

    protected override void OnHide()
    {
        Cancel();
        // Makes the next SetData choose a tab afresh instead of redrawing the old page.
        _currentSubTabIndex = None;
    }

    void UpdateTab()
    {
        tabController.CreateTabPool(groups.Count);
        // Tabs share the bar evenly but get at least 160: a bar of 1000 gives 333 each for three
        // groups, and 160 for eight. The inner Max avoids a division by zero while there are no
        // groups.
        tabs.Cell = tabs.Cell with { X = MathF.Floor(Math.Max(NarrowestTab, tabBar.Size.X / Math.Max(1, groups.Count))) };
        foreach (var (index, tab) in tabController.TabList.Index())
        {
            tab.Node.Active = index < groups.Count;
            if (!tab.Node.Active)
                continue;

            var (first, widget) = (groups[index][0], tab.Node.Get<Widget>()!);
            widget.Size = widget.Size with { X = tabs.Cell.X - TabGap };
            tab.SetTabName(first.Name);
            tab.Node.Get<GachaProductTab>()!.SetData(first);
        }

        tabs.Reposition();
    }

    void OnChangeTab(int index, bool notify)
    {
        if (index == _currentSubTabIndex || index >= groups.Count)
            return;

        if (_currentSubTabIndex == None)
            UpdateGachaProduct(gachaProduct[0], index);
        else
            Slide(index);

        _currentSubTabIndex = index;
    }

    /// <summary>The next page always comes from the right.</summary>
    void Slide(int nextIndex)
    {
        var (leaving, coming) = (gachaProduct[0], gachaProduct[1]);
        var way = leaving.Node.Get<Widget>()!.Size.X * Vector3.UnitX;
        coming.Node.Active = true;
        coming.Node.Position = way;
        UpdateGachaProduct(coming, nextIndex);
        Tween.Move(leaving.Node, -way, SlideSeconds, Ease.OutCubic);
        Tween.Move(coming.Node, Vector3.Zero, SlideSeconds, Ease.OutCubic);
        // Keeps the page in view at index 0, where SetData redraws and the next slide starts.
        gachaProduct = [coming, leaving];
    }

    void UpdateGachaProduct(GachaProduct card, int index)
    {
        // A group with fewer than two products leaves the page as it was.
        if (groups.ElementAtOrDefault(index) is [var single, var spread, ..])
            card.SetProduct(single, spread);
    }

    /// <summary>When a sale has ended, the boxes are laid out afresh from the first.</summary>
    void CheckEnds()
    {
        // Boxes without an end give null, which compares as false, so they never start the layout
        // over.
        if (!groups.Exists(group => GachaProductTab.EndOf(group[0]) <= GameConfig.NowTime))
            return;

        // Must come before SetData, which would otherwise only redraw the page at the old index.
        _currentSubTabIndex = None;
        SetData(0);
    }
}
