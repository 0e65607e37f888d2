/// <summary>The followed hero's special skill as his own button shows it: stock, charge and cool-down.</summary>
public sealed class SpectatorSelectUserSpecialSkill : Component
{
    public const float DISABLE_ICON_ALPHA = SpecialSkillButton.DISABLE_ICON_ALPHA;
    public const float DISABLE_BACKGROUND_ALPHA = SpecialSkillButton.DISABLE_BACKGROUND_ALPHA;

    const float ChargeSeconds = 1;

    public Sprite icon = null!;
    public Sprite background = null!;
    public Sprite chargeTime = null!;
    public CoolDownDisplay coolDown = null!;
    public SpecialSkillCountUI[] countUI = [];

    BattleHero? _target;

    public void SetTarget(BattleHero? target) => (_target, icon.Node.Active) = (target, true);

    public void UpdateUI()
    {
        // IsAlive does not mean that the hero lives, as a dead one can pass too. Without a skill
        // nothing is redrawn and the last picture stays.
        if (_target is not { IsAlive: true, SpecialSkill: { } skill })
            return;

        icon.SpriteName = skill.GetCurrentSkillData().NameKey;
        // The icon follows IsCanUse but the background only the stock: with Count 1 and IsCanUse
        // false, a dim icon stands on a full background.
        icon.Alpha = skill.IsCanUse ? 1 : DISABLE_ICON_ALPHA;
        background.Alpha = skill.Count >= 1 ? 1 : DISABLE_BACKGROUND_ALPHA;
        coolDown.Show(skill.IsCoolTiming ? skill.RemainCoolTime : 0, skill.MaxCoolTime);
        SpecialSkillCountUI.ShowStock(countUI, skill.Count, skill.MaxCount);
    }

    /// <summary>
    /// Falls to 0 without a skill, where UpdateUI would keep its last values. It runs once a
    /// second, the rest of the display every frame.
    /// </summary>
    public void ChrageTimeUpdate() =>
        chargeTime.Fill = _target is { IsAlive: true, SpecialSkill: { } skill } ? skill.ChargeTimeAmount : 0;

    protected override void OnStart() => Every(ChargeSeconds, ChargeSeconds, ChrageTimeUpdate);

    protected override void LateFrame() => UpdateUI();
}
