namespace Brimzel.Character;

/// <summary>Raises an aura that afflicts the enemies near the hero, unless its clip is cut short.</summary>
public sealed class GiantSwordNormal : SpecialSkill
{
    protected override bool TurnsToAim => false;

    protected override IEnumerator<Wait> UseProcess()
    {
        yield return Play(eHeroAnimationState.SpecialSkill1Start);
        if (WasPlayedThrough)
            SendSpecialSkillFire();

        End();
    }
}
