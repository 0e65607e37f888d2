namespace Brimzel.Character;

/// <summary>A skill whose clip marks the moment of its fire; what it does then is the server's affair.</summary>
public abstract class FiringSkill : SpecialSkill
{
    protected override void TakeEffect(eSpecialSkillCommand command) => SendSpecialSkillFire();
}
