/*
 * Shows one item slot of the hero and supplies the aiming base class with the slot's range,
 * target, permission and the calls that fire it. LateFrame compares the slot with the cached item
 * each frame, lets ChangePlayItem redraw it on a difference, and then works out touch, dimming,
 * lock and cool-down anew. Notifications add effects and sounds for a removed or levelled item;
 * ObserveSlot passes on only those meant for this slot.
 */
using Brimzel.PlayItem;
using Brimzel.String.Notification;

/// <summary>One of the hero's two item slots: it shows what is in it and whether it is ready, and aims and uses it.</summary>
public sealed class PlayItemButton : AimedButton
{
    const float UnusableAlpha = 0.3f;

    public ePlayItemPos playItemPos = ePlayItemPos.PlayItem1;
    public Sprite icon = null!;
    public Node lockImage = null!;

    /// <summary>The rim that is lit while the item is ready.</summary>
    public Node loadingImage = null!;
    public CoolDownDisplay coolDown = null!;
    public Node coolTimeZeroEffect = null!;
    public Node specialRelicDropItemEffect = null!;
    public Node specialRelicItemLevelUp = null!;

    /// <summary>
    /// The item last drawn, null for an empty slot. MyHero is null for a dead hero too, so death
    /// also empties the slot until LateFrame finds the item again.
    /// </summary>
    PlayItemBase? _playItem;

    public BrimZelTooltip tooltip => Node.Get<BrimZelTooltip>()!;

    protected override float GuideRange => _playItem?.playItemData.GuideUiRangeRadius ?? 0;

    protected override bool IsCanAim => IsCanUsePlayItem();

    protected override bool IsCanShowGuide => IsCanUsePlayItem();

    /// <summary>
    /// Comparing with true turns a missing hero into false.
    /// </summary>
    public bool IsCanUsePlayItem() => _playItem != null && MyHero?.PlayItemMgr.IsCanUse(playItemPos) == true;

    public void ChangePlayItem()
    {
        _playItem = MyHero?.PlayItemMgr.GetPlayItem(playItemPos);
        icon.Node.Active = _playItem != null;
        coolDown.Hide();
        tooltip.Clear();
        // Icon, cool-down and tooltip are cleared before this return, so an empty slot keeps
        // nothing of the item before it.
        if (_playItem?.playItemData is not { } row)
            return;

        icon.SetPlayItemIcon(row);
        tooltip.title = GameTextManager.GetText(row.NameKey);
        tooltip.text = PlayItemData.Instance.GetDescription(row);
    }

    /// <summary>
    /// Reads the item without a null check, so the slot must be filled; IsCanAim is false for an
    /// empty one.
    /// </summary>
    protected override Node? FindFirstTarget(BattleHero hero) =>
        NearestInRange((eGuideUiTarget)_playItem!.playItemData.GuideUiTarget);

    protected override void FireGuide(BattleHero hero, float x, float y) => hero.FirePlayItemGuide(playItemPos, x, y, AimAngle, true);

    protected override void Fire(BattleHero hero, float x, float y) => hero.FirePlayItem(playItemPos, x, y, AimAngle, true);

    protected override void OnCreate()
    {
        base.OnCreate();
        ObserveSlot(DPadControl.FireChangePlayItem, ChangePlayItem);
        ObserveSlot(DPadControl.FireSupplyRemovePlayItem, FireSupplyRemovePlayItem);
        ObserveSlot(DPadControl.FireSupplyLeveUpPlayItem, FireSupplyLeveUpPlayItem);
        Observe(DPadControl.ShowCoolTimeEffect, _ => ShowCoolTimeEffect());
    }

    protected override void LateFrame()
    {
        // A new round and a rebirth empty the slot without a word.
        var items = MyHero?.PlayItemMgr;
        if (items?.GetPlayItem(playItemPos) != _playItem)
            ChangePlayItem();

        var isReady = IsCanUsePlayItem();
        // This asks about the item, isReady about the slot. An item that is allowed but not ready
        // is dimmed and shows its cool-down without the lock; one that is not allowed gets the
        // lock and no cool-down.
        var isAllowed = _playItem != null && items?.IsCanUsePlayItem(_playItem) == true;

        TouchArea.Touchable = loadingImage.Active = isReady;
        icon.Alpha = isReady ? 1 : UnusableAlpha;
        lockImage.Active = _playItem != null && !isAllowed;
        if (isAllowed)
            coolDown.Show(items!.GetRemainCoolTime(playItemPos), _playItem!.MaxCoolTime);
        else
            coolDown.Hide();
    }

    /// <summary>
    /// The message carries the slot it concerns in sbValue, and a button for another slot ignores
    /// it.
    /// </summary>
    void ObserveSlot(string message, Action handler) => Observe(message, slot =>
    {
        if (slot.sbValue == (sbyte)playItemPos)
            handler();
    });

    void FireSupplyRemovePlayItem()
    {
        specialRelicDropItemEffect.Restart();
        UiSound.Play(eSound.SpecialRelic4);
        ChangePlayItem();
        // An aim under way would be for an item that is gone, so it is called off.
        if (Pressed)
            CancelAim();
    }

    void FireSupplyLeveUpPlayItem()
    {
        specialRelicItemLevelUp.Restart();
        UiSound.Play(eSound.SpecialRelic8);
        ChangePlayItem();
    }

    void ShowCoolTimeEffect()
    {
        // Each slot decides by its own remaining time. With no hero the comparison with null is
        // false.
        if (MyHero?.PlayItemMgr.GetRemainCoolTime(playItemPos) > 0)
            coolTimeZeroEffect.Restart();
    }
}
