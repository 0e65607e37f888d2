/*
 * The driving client takes these steps in turn, so the fire is recorded with the owner's position
 * after the rush, not before it.
 */
namespace Brimzel.Character;

/// <summary>Vaults ahead, and fires on arrival.</summary>
public sealed class QuarterStaffEpic : SpecialSkill
{
    protected override IEnumerator<Wait> UseProcess()
    {
        yield return Play(eHeroAnimationState.SpecialSkill1Start);
        yield return Rush(time: Skill1Data.VariableValue3, distance: Skill1Data.VariableValue4, collides: true);

        SendSpecialSkillFire();
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        End();
    }
}
