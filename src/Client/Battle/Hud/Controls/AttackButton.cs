/// <summary>Attacks whatever the hero finds to aim at, for as long as it is held.</summary>
public sealed class AttackButton : PressFireButton
{
    readonly EarlyClick earlyClick = new();

    protected override void OnPressAction()
    {
        if (MyHero is not { } hero)
            return;

        earlyClick.Note(hero);
        hero.FireAttack();
    }

    protected override void Frame()
    {
        base.Frame();
        if (MyHero is { } hero && (earlyClick.IsDue(hero) || IsHeld))
            hero.FireAttack();
    }
}
