namespace Brimzel.Character;

/// <summary>What minds ask about a character again and again.</summary>
public static class CharacterSenses
{
    extension(Character character)
    {
        /// <summary>Whom its mind has chosen to fight.</summary>
        public Character? AiTarget => character.aiDetectTarget.Target;

        public bool IsConfused => character.Has(eAbnormal.Confuse_Default) || character.Has(eAbnormal.Confuse_Special);

        public float SquaredDistanceTo(Character other) =>
            Vector3.DistanceSquared(character.Node.WorldPosition, other.Node.WorldPosition);

        public bool IsWithin(float distance, Character other) => character.SquaredDistanceTo(other) <= distance * distance;

        public float YawTo(Character other) => Maths.YawOf(other.Node.WorldPosition - character.Node.WorldPosition);

        public void FaceAiTarget()
        {
            if (character.AiTarget is { } target)
                character.MoveController.LookRotation(target.Node);
        }

        /// <summary>Enters that state by its own decision, unless it is in it already.</summary>
        public void KeepState(eBehaviourState state)
        {
            if (character.behaviourState != state)
                character.SetBehaviourState(state, isClient: true);
        }
    }
}
