namespace Brimzel.Character;

/// <summary>A skill that fires at the marked moment of its clip, and strikes the sector before the hero.</summary>
public abstract class SectorSkill : SpecialSkill
{
    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        SendSpecialSkillFire();
        Area.Sector(Skill1Data.VariableValue2 / 2, opening: Skill1Data.VariableValue1).Hit(Skill1Data.Hit1);
    }
}
