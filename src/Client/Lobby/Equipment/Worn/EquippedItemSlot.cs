/// <summary>What the player's hero wears on one part. It stands out while that part is listed; a tap lists it.</summary>
public sealed class EquippedItemSlot : WornSlot
{
    static readonly Color _orangeColor = Color.FromRgb(0xFFC400);
    static readonly Color _normalColor = Color.FromRgb(0xFED323);
    static readonly Color _overColor = Color.FromRgb(0x53FF53);

    public CountBadge badge = null!;
    public Label levelLabel = null!;
    public Bar trainingPointSlider = null!;
    public Node focus = null!;
    public Tween scaleTween = null!;
    public Tween positionTween = null!;
    public Node fx_Normal_Awakening = null!;
    public Node fx_Super_Awakening = null!;

    protected override Hero? Wearer => ModelCenter.Player.CurrentHero;

    /// <summary>
    /// Redraw also reads the listed part and the new items, so changes in the list must redraw the
    /// slot as well as those the base listens to.
    /// </summary>
    protected override ISignal[] Signals => [.. base.Signals, List.OnChangedCurrentEquipType, List.OnUpdateTab];

    EquipmentWindow Page => Node.Up<EquipmentWindow>()!;

    EquipmentListController List => Page.equipmentListController;

    public void OnClick()
    {
        TurnTo(Page.lobbyHeroTouchContoller);
        Page.OnClickEquipSlot(equipParts);
    }

    /// <summary>Takes the mark for new items away, and leaves the one for those that can be improved.</summary>
    public void DisableGuide()
    {
        if (CountOf(List.NewIndexs) > 0)
            badge.Node.Active = false;
    }

    protected override void Redraw()
    {
        base.Redraw();
        // Focus and badge come before the check for a worn item, so an empty slot shows them too.
        ShowFocus(List.CurrentEquipmentType == equipParts);
        badge.Show(CountOf(List.NewIndexs), CountOf(ModelCenter.Guide.GetUpgradeEquipmentIndexs()));
        if (Worn is not { } item)
            return;

        levelLabel.Text = $"{GameTextManager.GetText(GameTextTag.level_0)} {item.Level}";
        ItemLooks.ShowAwakening(item.Awakening, fx_Normal_Awakening, fx_Super_Awakening);
        var needed = item.GetNextTrainingCourseData()?.RequireTrainingPoint ?? 0;
        // The bar is full at the highest level and when the item is ready, told apart by colour.
        // Otherwise 3 of 10 points give 0.3; the cast avoids whole-number division, and a need of
        // 0 gives an empty bar instead of a division by zero.
        var (share, color) = item.IsMaxLevel() ? (1, _orangeColor)
            : item.IsReadyForUpgrade() ? (1, _overColor)
            : (needed > 0 ? item.Count / (float)needed : 0, _normalColor);
        trainingPointSlider.Set(share);
        trainingPointSlider.Front!.Color = color;
    }

    /// <summary>
    /// An id without data compares null with the part and is not counted.
    /// </summary>
    int CountOf(List<int> ids) => ids.Count(id => EquipmentData.Instance.GetData(id)?.EquipParts == (int)equipParts);

    /// <summary>
    /// Leaves early when nothing changed, so that a redraw for another reason does not start the
    /// tweens again.
    /// </summary>
    void ShowFocus(bool isListed)
    {
        if (focus.Active == isListed)
            return;

        focus.Active = isListed;
        scaleTween.PlayTowards(isListed);
        positionTween.PlayTowards(isListed);
    }
}
