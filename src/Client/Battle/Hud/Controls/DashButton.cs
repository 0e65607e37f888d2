/// <summary>Dashes the way the hero is moving, and shows when he can again.</summary>
public sealed class DashButton : PressFireButton
{
    const float CoolingAlpha = 0.3f;

    public Sprite _back = null!;
    public Node _lock = null!;
    public CoolDownDisplay coolDown = null!;

    bool _isCoolTiming;
    float _maxCoolTime;

    public static bool IsCanUsePlayItem() => MyHero?.Has(eAbnormal.NoDash) == false;

    protected override void OnPressAction()
    {
        if (IsCanUsePlayItem())
            MyHero?.FireDash();
    }

    protected override void LateFrame()
    {
        if (MyHero?.PlayItemMgr is not { } items || items.GetPlayItem(ePlayItemPos.Dash) is not { } dash)
            return;

        // Taken once: a buff may change the length while the clock runs.
        if (!_isCoolTiming)
            _maxCoolTime = dash.MaxCoolTime;

        var isAllowed = IsCanUsePlayItem();
        _isCoolTiming = !items.IsCanUse(ePlayItemPos.Dash);
        _back.Alpha = _isCoolTiming ? CoolingAlpha : 1;
        _lock.Active = !isAllowed;
        TouchArea.Touchable = isAllowed && !_isCoolTiming;
        if (isAllowed)
            coolDown.Show(items.GetRemainCoolTime(ePlayItemPos.Dash), _maxCoolTime);
        else
            coolDown.Hide();
    }
}
