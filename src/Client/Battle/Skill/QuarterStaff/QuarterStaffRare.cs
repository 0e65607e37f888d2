/*
 * Sends the fire before it moves, then rushes along the aim, and strikes a circle when a clip
 * reaches a marked moment.
 */
using static eGame_Hero_QuarterStaff_RareEffect;

namespace Brimzel.Character;

/// <summary>Rushes ahead and ends in a swing all around.</summary>
public sealed class QuarterStaffRare : SpecialSkill
{
    /// <summary>
    /// Use would otherwise turn the owner at once; UseProcess does it after the start clip.
    /// </summary>
    protected override bool TurnsToAim => false;

    protected override IEnumerator<Wait> UseProcess()
    {
        yield return Play(eHeroAnimationState.SpecialSkill1Start);

        SendSpecialSkillFire();
        Turn();
        yield return Rush(time: Skill1Data.VariableValue1, distance: Skill1Data.VariableValue2, collides: true);
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        End();
    }

    protected override void Show(eSpecialSkillCommand command) => ShowOnGround(
        owner.IsAwakeningGear ? Fx_QuarterStaff_SpecialSkill_Type_A_Swing_02 : Fx_QuarterStaff_SpecialSkill_Type_A_Swing_01, Here);

    /// <summary>
    /// VariableValue3 is a diameter: 6 would strike within a radius of 3.
    /// </summary>
    protected override void TakeEffect(eSpecialSkillCommand command) =>
        Area.Circle(Skill1Data.VariableValue3 / 2).Hit(Skill1Data.Hit1);
}
