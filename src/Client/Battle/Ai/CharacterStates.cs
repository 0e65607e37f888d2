namespace Brimzel.Character.AI;

/// <summary>A state of a bot's or a monster's mind.</summary>
public abstract class CharacterFsmState(Character owner) : FsmState
{
    public Character Owner => owner;

    protected CharacterAI Mind => owner.AI!;
}

/// <summary>Sits out a hit's reaction, and ends one that does not end by itself.</summary>
public sealed class AbnormalState(Character owner) : CharacterFsmState(owner)
{
    const float MAX_WAIT_TIME = 5;

    float idleWaitMaxTime;

    public override void OnStateEnter()
    {
        if (Owner.IsConfused)
            Owner.StopMove(isNetSyncClear: false);

        Mind.ResetPath();
        idleWaitMaxTime = 0;
    }

    public override void OnUpdate()
    {
        idleWaitMaxTime += Time.Delta;
        if (idleWaitMaxTime > MAX_WAIT_TIME)
            Owner.SetBehaviourState(eBehaviourState.Idle, isClient: true);
    }
}

/// <summary>Puts the character into one behaviour state.</summary>
public sealed class CharacterBState(Character owner, eBehaviourState state) : CharacterFsmState(owner)
{
    public override void OnStateEnter()
    {
        if (Owner.IsLive)
            Owner.KeepState(state);
    }
}

/// <summary>Stumbles about for as long as the confusion lasts.</summary>
public sealed class CharacterConfuseState(Character owner) : CharacterFsmState(owner)
{
    public override void OnStateEnter()
    {
        Mind.ResetPath();
        Owner.MoveController.ConfuseMove(Owner.MoveController.GetSpeed());
    }

    public override void OnUpdate()
    {
        if (Owner.IsCanMove)
            Owner.KeepState(eBehaviourState.Move);

        if (Owner.IsConfused)
            return;

        Owner.StopMove(isNetSyncClear: false);
        Mind.ChangeState(CharacterAI.Deciding);
    }
}

/// <summary>Lies where it fell.</summary>
public sealed class CharacterDeadState(Character owner) : CharacterFsmState(owner)
{
    public override void OnStateEnter()
    {
        Mind.ResetPath();
        if (Owner.IsDead)
            Owner.KeepState(eBehaviourState.Dead);
    }
}

/// <summary>Waits for a drawn time, then goes on to another state.</summary>
public sealed class WaitTimeState(Character owner, int nextState, float minDuration, float maxDuration) : CharacterFsmState(owner)
{
    float _duration;
    float _waitTime;

    public override void OnStateEnter() => (_waitTime, _duration) = (0, Rand.Range(minDuration, maxDuration));

    public override void OnUpdate()
    {
        _waitTime += Time.Delta;
        if (_waitTime >= _duration)
            Mind.ChangeState(nextState);
    }
}
