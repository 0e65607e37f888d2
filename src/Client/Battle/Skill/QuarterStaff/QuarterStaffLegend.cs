/*
 * Supplies just the look of the swings: Command1 picks the first effect and any other command the
 * second, matching the base's choice of hit.
 */
using static eGame_Hero_QuarterStaff_LegendEffect;

namespace Brimzel.Character;

/// <summary>Two far-reaching swings.</summary>
public sealed class QuarterStaffLegend : SwingsSkill
{
    protected override void Show(eSpecialSkillCommand command) => ShowAlongAim(command == eSpecialSkillCommand.Command1
        ? Fx_QuaterStaff_Specialskill_Type_A_Hit_01_Dummy
        : Fx_QuaterStaff_Specialskill_Type_A_Hit_02_Dummy);
}
