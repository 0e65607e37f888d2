using Brimzel.Character;

/// <summary>An effect that is ended by a character's behaviour state instead of by time.</summary>
public sealed class EffectSystemCharacterBState : EffectSystem
{
    Character? target;
    eBehaviourState checkState;
    bool isSameStop;

    /// <param name="isSameStop">Whether reaching the state ends it; otherwise leaving the state does.</param>
    public void Set(Character target, eBehaviourState state, bool isSameStop)
    {
        this.target = target;
        this.isSameStop = isSameStop;
        checkState = state;
    }

    protected override void Frame()
    {
        if (target != null && (target.behaviourState == checkState) == isSameStop)
            Stop();
    }
}
