/*
 * Aims and fires the hero's special skill and draws its state on the button. LateFrame first takes
 * over a changed skill through Take, which sets icon and tooltip, and then UIUpdate redraws touch,
 * lock, charge, cool-down and stock from the cached skill. The notifications only start effects or
 * switch the stop button; the count effect relies on the notches still showing the stock as last
 * drawn.
 */
using Brimzel.Character;
using Brimzel.String.Notification;

/// <summary>Aims and fires the weapon's skill, and shows its stock of uses, the next one's charge and its cool-down.</summary>
public sealed class SpecialSkillButton : AimedButton
{
    public const float DISABLE_ICON_ALPHA = 0.3f;
    public const float DISABLE_BACKGROUND_ALPHA = 0.2f;

    public Node stopButton = null!;
    public Sprite icon = null!;
    public Sprite background = null!;
    public Node lockImage = null!;
    public Sprite chargeTime = null!;
    public CoolDownDisplay coolDown = null!;
    public SpecialSkillCountUI[] countUI = [];
    public Node coolTimeZeroEffect = null!;
    public Node[] countEffect = [];

    SpecialSkill? _skill;

    public BrimZelTooltip tooltip => Node.Get<BrimZelTooltip>()!;

    protected override float GuideRange => _skill?.GetCurrentSkillData().GuideUiRangeRadius ?? 0;

    protected override bool IsCanAim => IsCanUseSpecialSkill();

    /// <summary>
    /// Unlike IsCanAim this does not ask about the skill, so the guide is permitted even while the
    /// skill cannot be used, provided no UI is open.
    /// </summary>
    protected override bool IsCanShowGuide => !GameSceneUIController.Instance.IsOpenedUI();

    /// <summary>
    /// With no living hero Has yields null, which is not false, so the skill counts as unusable.
    /// </summary>
    public bool IsCanUseSpecialSkill() => _skill is { IsCanUse: true } && MyHero?.Has(eAbnormal.NoSkill) == false;

    /// <summary>
    /// Needs a skill, for it is read without a null check; IsCanAim is false without one.
    /// </summary>
    protected override Node? FindFirstTarget(BattleHero hero) =>
        NearestInRange((eGuideUiTarget)_skill!.GetCurrentSkillData().GuideUiTarget);

    protected override void FireGuide(BattleHero hero, float x, float y) => hero.FireSpecialSkillGuide(x, y, AimAngle, true);

    protected override void Fire(BattleHero hero, float x, float y) => hero.FireSpecialSkill(x, y, AimAngle, true);

    protected override void OnCreate()
    {
        base.OnCreate();
        Observe(DPadControl.ShowCoolTimeEffect, _ => ShowCoolTimeEffect());
        Observe(DPadControl.SpecialSkillCountUpdate, _ => SpecialSkillCountUpdate());
        Observe(DPadControl.ShowSpecialSkillStopButton, isShown => stopButton.Active = isShown.bValue);
    }

    protected override void LateFrame()
    {
        // The var pattern also matches null, so losing the hero or the skill reaches Take as well.
        if (MyHero?.SpecialSkill is var skill && skill != _skill)
            Take(skill);

        UIUpdate();
    }

    void Take(SpecialSkill? skill)
    {
        // Stored before the return below, or LateFrame would call Take again each frame. Without a
        // skill the old icon and tooltip stay.
        _skill = skill;
        if (skill?.GetSkill1Data() is not { } row)
            return;

        ChangeIcon(skill);
        tooltip.title = GameTextManager.GetText(row.NameKey);
        tooltip.text = SkillData.Instance.GetSpecialSkillDesc(row);
    }

    void ChangeIcon(SpecialSkill skill) => icon.SpriteName = skill.GetCurrentSkillData().NameKey;

    void UIUpdate()
    {
        // Take runs only when the skill object changes, so a dual skill has its icon read from the
        // current data each frame.
        if (_skill is { IsDualSkill: true })
            ChangeIcon(_skill);

        TouchArea.Touchable = IsCanUseSpecialSkill();
        lockImage.Active = MyHero?.Has(eAbnormal.NoSkill) == true;
        icon.Alpha = TouchArea.Touchable ? 1 : DISABLE_ICON_ALPHA;
        // A null count compares as false, so no skill dims the background just as an empty stock
        // does.
        background.Alpha = _skill?.Count >= 1 ? 1 : DISABLE_BACKGROUND_ALPHA;
        chargeTime.Fill = _skill?.ChargeTimeAmount ?? 0;
        coolDown.Show(_skill is { IsCoolTiming: true } ? _skill.RemainCoolTime : 0, _skill?.MaxCoolTime ?? 0);
        // With a count of 1 and a maximum of 3, three notches show and the first is lit.
        SpecialSkillCountUI.ShowStock(countUI, _skill?.Count ?? 0, _skill?.MaxCount ?? 0);
    }

    void ShowCoolTimeEffect()
    {
        if (_skill is { IsCoolTiming: true, RemainCoolTime: > 0 })
            coolTimeZeroEffect.Restart();
    }

    void SpecialSkillCountUpdate()
    {
        // IsLit tells what was last drawn, so an unlit notch below the count is newly gained. If
        // one was lit and the count is now 2, only slot 1 plays its effect, provided the notches
        // are shown.
        for (var slot = 0; slot < Math.Min(_skill?.Count ?? 0, countUI.Length); slot++)
        {
            if (!countUI[slot].IsLit)
                countEffect[slot].Restart();
        }
    }
}
