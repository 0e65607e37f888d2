/// <summary>Attacks whatever the hero finds to aim at, for as long as it is held.</summary>
public sealed class AttackButton : PressFireButton
{
    protected override void OnPressAction() => MyHero?.FireAttack();

    protected override void Frame()
    {
        base.Frame();
        if (IsHeld)
            OnPressAction();
    }
}
