namespace Brimzel.Character;

/// <summary>Strikes all around, and strengthens the hero.</summary>
public sealed class HammerEpic : SpecialSkill
{
    protected override bool TurnsToAim => false;

    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        SendSpecialSkillFire();
        Area.Circle(Skill1Data.VariableValue2 / 2).Hit(Skill1Data.Hit1);
    }
}
