using Brimzel.String.Notification;

namespace Client;

/// <summary>A button that shows a guide while it is held and fires at its release, unless the aim was called off.</summary>
public abstract class AimedButton : DirectionController
{
    /// <summary>The ring in which a finger aims.</summary>
    public Node guideObj = null!;

    bool _isCancel;

    /// <summary>Whether a press begins an aim.</summary>
    protected virtual bool IsCanAim => true;

    protected virtual bool IsCanShowGuide => true;

    static GuideCancelButton? CancelButton => DPad.Instance?.guideCancelButton;

    /// <summary>It no longer counts as held, and the release that is still to come fires nothing.</summary>
    public void UseCancel()
    {
        _isCancel = true;
        Pressed = false;
        guideObj.Active = false;
    }

    /// <summary>Calls off the aim with all that shows it: the hero's guide and the cancel button too.</summary>
    public void CancelAim()
    {
        MyHero?.FireUseGuideCancel();
        UseCancel();
        CancelButton?.FireUseGuideCancelOff();
    }

    public void FireUseGuideCancel() => _isCancel = true;

    /// <summary>Whom the knob points at before the finger has moved.</summary>
    protected abstract Node? FindFirstTarget(BattleHero hero);

    protected abstract void FireGuide(BattleHero hero, float x, float y);

    protected abstract void Fire(BattleHero hero, float x, float y);

    protected Node? NearestInRange(eGuideUiTarget kind) =>
        kind == eGuideUiTarget.None ? null : HeroManager.Instance.MyHeroFindNearCharacterForGuideUI(GuideRange, kind)?.Node;

    protected void Observe(string message, Action<NotificationCenter.Notification> handler) =>
        NotificationCenter.Instance.AddObserver(this, message, handler);

    protected sealed override void OnPressAction()
    {
        _isCancel = false;
        if (MyHero is not { } hero || !IsCanAim)
            return;

        if (!isPressedAxis && FindFirstTarget(hero) is { } target)
            Targeting(hero.Node.WorldPosition, target.WorldPosition, GuideRange);

        guideObj.Active = !isPressedAxis;
        CancelButton?.FireUseGuideCancelOn();
    }

    protected sealed override void OnReleaseAction()
    {
        guideObj.Active = false;
        CancelButton?.FireUseGuideCancelOff();
        if (MyHero is not { } hero)
            return;

        if (_isCancel || !IsCanAim)
            hero.FireUseGuideCancel();
        else
            Fire(hero, _joyStickPosX, _joyStickPosY);
    }

    protected sealed override void OnBrokenOff() => _isCancel = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        Observe(DPadControl.FireUseGuideCancel, _ => FireUseGuideCancel());
        Observe(GameMessage.DeadHero, DeadHero);
    }

    protected override void Frame()
    {
        base.Frame();
        if (!Pressed || MyHero is not { } hero || !IsCanShowGuide)
            return;

        FireGuide(hero, _joyStickPosX, _joyStickPosY);
        GuideUiRotate();
    }

    void DeadHero(NotificationCenter.Notification isMyHero)
    {
        if (isMyHero.bValue)
            UseCancel();
    }
}
