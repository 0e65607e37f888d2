namespace Client;

/// <summary>The tabs that narrow a list of items to one kind of weapon or one brand of armour; the first lists all.</summary>
public class CategoryBar : UITabController
{
    public Scroll scrollView = null!;
    public Grid grid = null!;

    /// <summary>The tabs in use: one more than there are categories.</summary>
    protected int TabCount { get; private set; }

    /// <summary>Makes enough tabs for any type, once, and selects the first.</summary>
    protected void EnsureTabs()
    {
        if (TabCount > 0)
            return;

        TabCount = Math.Max(CountFor(eEquipType.Weapon), CountFor(eEquipType.Armor));
        CreateTabPool(TabCount);
        SetTab(0, notify: false);
    }

    /// <param name="hasAny">Whether there is anything of a category; its tab cannot be chosen otherwise.</param>
    public void ShowCategories(eEquipType type, Func<int, bool> hasAny)
    {
        EnsureTabs();
        TabCount = CountFor(type);
        for (var category = 0; category < TabList.Count; category++)
        {
            var tab = TabList[category];
            tab.Node.Active = category < TabCount;
            if (category >= TabCount)
                continue;

            tab.SetTabName(category == 0 ? GameTextManager.GetText(GameTextTag.all) : "");
            tab.SetActiveIconSprite(category > 0);
            tab.SetIconSprite(EquipmentUtil.GetCategoryIconSpriteName(type, category));
            tab.SetAvailable(category == 0 || hasAny(category));
        }

        grid.Reposition();
        scrollView.ResetPosition();
    }

    static int CountFor(eEquipType type) => EquipmentData.Instance.GetMaxCategory(type) + 1;
}
