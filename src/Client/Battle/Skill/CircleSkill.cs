namespace Brimzel.Character;

/// <summary>A skill that fires at the marked moment of its clip, and strikes all around the hero.</summary>
public abstract class CircleSkill : SpecialSkill
{
    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        SendSpecialSkillFire();
        Area.Circle(radius: Skill1Data.VariableValue2 / 2).Hit(Skill1Data.Hit1);
    }
}
