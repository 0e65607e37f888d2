namespace Brimzel.Character;

/// <summary>What the normal hammer raises from the ground. Whoever stands in its stone is set down on free ground.</summary>
public sealed class HammerNormalSkillObstacle : ObstacleObject
{
    public void OnContact(Collider other)
    {
        if (ToPushOut(other) is { } character)
            Run(PushOut(character, near: Node));
    }
}
