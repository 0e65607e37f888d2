using Brimzel.String.Notification;

/// <summary>Keeps the hero's guard up while it is held; a lock shows while guarding is forbidden.</summary>
public sealed class GuardButton : PressFireButton
{
    public Node _lock = null!;
    public Node? _noGuardOnEffect;
    public Node? _noGuardOffEffect;

    public void UpdateBuffState()
    {
        if (MyHero is not { } hero)
            return;

        var isForbidden = hero.Has(eAbnormal.NoGaurd);
        if (isForbidden == _lock.Active)
            return;

        _lock.Active = isForbidden;
        TouchArea.Touchable = !isForbidden;
        (isForbidden ? _noGuardOnEffect : _noGuardOffEffect)?.Restart();
        (isForbidden ? _noGuardOffEffect : _noGuardOnEffect)?.Active = false;
        if (!isForbidden)
            return;

        UiSound.Play(eSound.SpecialRelic10);
        LetGo();
    }

    protected override void OnPressAction() => MyHero?.FireGuardOn();

    protected override void OnReleaseAction() => MyHero?.FireGuardOff();

    protected override void OnStart() => NotificationCenter.Instance.AddObserver(this, GameMessage.UpdateBuffState, UpdateBuffState);

    protected override void Frame()
    {
        base.Frame();

        // A guard that is still going up cannot be lowered, so the release is repeated once it can.
        if (IsHeld)
            OnPressAction();
        else if (MyHero is { IsCanGuardOff: true })
            OnReleaseAction();
    }
}
