namespace Brimzel.Character;

/// <summary>Sends a wave ahead from where the hero stands.</summary>
public sealed class SwordNormal : SpecialSkill
{
    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        (targetPosX, targetPosZ, angleY) = (Here.X, Here.Z, Node.Yaw);
        SendSpecialSkillFire();
    }
}
