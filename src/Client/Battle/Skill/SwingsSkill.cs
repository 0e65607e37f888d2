namespace Brimzel.Character;

/// <summary>A skill that fires at once and then strikes the strip before the hero twice, each swing with a hit of its own.</summary>
public abstract class SwingsSkill : SpecialSkill
{
    protected override bool FiresAtOnce => true;

    protected override void TakeEffect(eSpecialSkillCommand command) =>
        Area.Box(length: Skill1Data.VariableValue1, width: Skill1Data.VariableValue2)
            .Hit(command == eSpecialSkillCommand.Command1 ? Skill1Data.Hit1 : Skill1Data.Hit2);
}
