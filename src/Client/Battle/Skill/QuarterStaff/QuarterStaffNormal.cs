namespace Brimzel.Character;

/// <summary>Strikes all around, and leaves a ring that keeps enemies out.</summary>
public sealed class QuarterStaffNormal : SpecialSkill
{
    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        SendSpecialSkillFire();
        Area.Circle(Skill1Data.VariableValue2 / 2).Hit(Skill1Data.Hit1);
    }
}
