using Brimzel.Shop;

/// <summary>The shop's tab bar. It runs downwards, and a tab that is not there passes its selection on to the next.</summary>
public sealed class CustomToggleController : Component
{
    public const int None = -1;

    public Grid tabsGrid = null!;

    public int currentIdx { get; private set; } = None;

    public ShopTab? Current => currentIdx == None ? null : ShopTab.All[currentIdx];

    /// <summary>The player has chosen a tab.</summary>
    public Signal Chosen { get; } = new();

    // The window asks for them before the bar is shown for the first time.
    List<CustomToggleTab> Tabs => field ??=
        Lists.Bind(tabsGrid, ShopTab.All, (CustomToggleTab tab, ShopTab entry) => tab.SetData(entry));

    /// <summary>Shows the tabs of one shop that have something to sell, with their marks.</summary>
    public void UpdateUI(Predicate<ShopTab> isShown)
    {
        foreach (var (tab, entry) in Tabs.Zip(ShopTab.All))
        {
            tab.Node.Active = isShown(entry);
            tab.guideMark.Active = tab.Node.Active && entry.HasNews();
        }

        tabsGrid.Reposition();
    }

    /// <summary>Selects a tab, or the next below it that is shown; none when there is none.</summary>
    public void SetTab(int index)
    {
        var first = index >= 0 && index < Tabs.Count ? index : 0;
        currentIdx = Tabs.FindIndex(first, tab => tab.Node.Active);
        foreach (var (place, tab) in Tabs.Index())
            tab.SetEnable(place == currentIdx);
    }

    /// <summary>Selects the first shown tab when none is selected.</summary>
    public void CheckSelectTab()
    {
        if (currentIdx == None || !Tabs[currentIdx].Node.Active)
            SetTab(0);
    }

    public void OnClickTab(CustomToggleTab tab)
    {
        SetTab(Tabs.IndexOf(tab));
        Chosen.Raise();
    }
}
