/*
 * Picks the ground effect for each swing; SwingsSkill supplies the rest.
 */
using static eGame_Hero_GiantSword_RareEffect;

namespace Brimzel.Character;

/// <summary>Two swings that split the ground ahead.</summary>
public sealed class GiantSwordRare : SwingsSkill
{
    /// <summary>
    /// Any command but Command1 counts as the second swing, so an awakened hero's Command2 shows
    /// Hit_04.
    /// </summary>
    protected override void Show(eSpecialSkillCommand command) => ShowAlongAim((command, owner.IsAwakeningGear) switch
    {
        (eSpecialSkillCommand.Command1, false) => Fx_Greatsword_Specialskill_Type_A_Hit_01,
        (eSpecialSkillCommand.Command1, true) => Fx_Greatsword_Specialskill_Type_A_Hit_03,
        (_, false) => Fx_Greatsword_Specialskill_Type_A_Hit_02,
        (_, true) => Fx_Greatsword_Specialskill_Type_A_Hit_04,
    });
}
