using Brimzel.Design;
using Tolvan;

/// <summary>All skins there are, the sets on one tab and the single ones on the other, and the player's skin coupons.</summary>
public sealed class SkinListPanel : View
{
    public Table coupons = null!;
    public Label skinCouponCount = null!;
    public UITabController tabController = null!;
    public Scroll setSkinCategory = null!;
    public Grid sets = null!;
    public Scroll specialSkinCategory = null!;
    public Grid specials = null!;

    protected override ISignal[] Signals =>
        [ModelCenter.Inventory.ChangeSkinSet, ModelCenter.Inventory.AddSkinSetData, ModelCenter.Inventory.AddSkinData];

    public override void StartProcess() => tabController.OnChange += OnChangeTab;

    /// <summary>Draws the list of the chosen tab afresh, where it stands.</summary>
    public void Refresh()
    {
        skinCouponCount.Text = ModelCenter.Inventory.CountOf(eGoodsType.SkinCoupon).ToString("n0");
        coupons.Reposition();
        if (tabController.CurrentTabIndex == 0)
            ShowSets();
        else
            ShowSpecials();
    }

    protected override void Redraw()
    {
        Refresh();
        (tabController.CurrentTabIndex == 0 ? setSkinCategory : specialSkinCategory).ResetPosition();
    }

    void OnChangeTab(int index, bool notify) => Redraw();

    void ShowSets() => SkinCardCategory.Show(sets);

    void ShowSpecials() =>
        Lists.Bind(specials, SkinData.Instance.GetNotSetSkinDatas(), (SpecialSkinElement element, Skin skin) => element.Set(skin));
}
