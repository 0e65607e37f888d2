/// <summary>Aims an attack while it is held, and strikes at the release.</summary>
public sealed class AttackDirectionButton : AimedButton
{
    readonly EarlyClick earlyClick = new();

    protected override float GuideRange => FactorREFData.Instance.data.TargetDecisionDistance;

    protected override Node? FindFirstTarget(BattleHero hero) => hero.FindTarget.AttackDirectionTarget(GuideRange);

    protected override void FireGuide(BattleHero hero, float x, float y) =>
        hero.FireAttackDirectionGuide(x, y, AimAngle, isShowDirectionUI: true);

    protected override void Fire(BattleHero hero, float x, float y)
    {
        // Comes before the attack because it reads whether the hero can attack at this moment.
        earlyClick.Note(hero);
        hero.FireAttackDirection(AimAngle);
    }

    protected override void Frame()
    {
        base.Frame();
        // Carries out a release that came too early. The knob's turn outlasts the release, so
        // AimAngle still holds the aimed direction, taken against the camera's present yaw.
        if (MyHero is { } hero && earlyClick.IsDue(hero))
            hero.FireAttackDirection(AimAngle);
    }
}
