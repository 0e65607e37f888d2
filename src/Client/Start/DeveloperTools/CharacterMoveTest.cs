using Brimzel.Character;

/// <summary>Pushes the character on its node once, to try a forced move's curve.</summary>
public sealed class CharacterMoveTest : Component
{
    public CharacterMove.EaseType easeType;
    public float angle;
    public float time = 1;
    public float distance = 1;

    public void ForceMove() => Node.Get<CharacterMove>()!.ForceMove(angle, time, distance, easeType);
}
