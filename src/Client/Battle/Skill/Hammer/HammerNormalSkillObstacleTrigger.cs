namespace Brimzel.Character;

/// <summary>One of the volumes of the normal hammer's obstacle.</summary>
public sealed class HammerNormalSkillObstacleTrigger : Component, IContact
{
    public HammerNormalSkillObstacle? parents => field ??= Node.Up<HammerNormalSkillObstacle>();

    public void Enter(Collider mine, Collider other) => parents?.OnContact(other);
}
