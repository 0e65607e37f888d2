/*
 * Turns a monster's changes of state, made here or received, into halts and animation.
 * SetBehaviourState stops movement where the state calls for it, clears what the last state left,
 * and hands on to the base class; the overrides below supply what each state does. They ask for
 * clips only when isClient is true, while a watching client gets its clip through RecvAStateSync.
 * PlayOnce leads back to Idle when its clip has run through, but Play leaves the state to be ended
 * elsewhere.
 */
using Tolvan;
using static Brimzel.Character.CharacterMove;
using Anim = eMonsterAnimationState;
using State = eBehaviourState;

namespace Brimzel.Character;

// What a monster adds to each state: above all its animation, which only the client that made the change asks for.
public partial class Monster
{
    public override void SetBehaviourState(
        State state, bool isClient, float time = 0, float time2 = 0, float distance = 0, EaseType easeType = EaseType.linear,
        Vector3? targetPos = null)
    {
        // Stopping comes first because the base call carries the time and distance of the new
        // state's own push; a later stop would cut off a KnockBack or Blow.
        if (Halts(state))
            StopMove(isNetSyncClear: false);

        // This too must precede the base call: in Intercessor it takes away the warning mark,
        // which SpecialAttack2Start lays anew for the state being entered.
        InitState();
        base.SetBehaviourState(state, isClient, time, time2, distance, easeType, targetPos);
        PlayMoveSound(state);
    }

    public override void RecvBStateSync(SyncInfoBState info)
    {
        base.RecvBStateSync(info);
        // With isClient false PlayOnce returns at once, so the later return to Idle has to arrive
        // as another message.
        SetBehaviourState((State)info.BehaviourState, isClient: false);
    }

    public override void RecvAStateSync(short animationState) => animationController.SetAnimationState((Anim)animationState);

    protected override void Idle(bool isClient) => Play(Anim.Idle, isClient);
    protected override void Move(bool isClient) => Play(Anim.Move, isClient);
    protected override void FastMove(bool isClient) => Play(Anim.FastMove, isClient);

    protected override void MapIn(bool isClient) => PlayOnce(Anim.MapIn, isClient);
    protected override void Attack1(bool isClient) => PlayOnce(Anim.Attack1, isClient);
    protected override void Attack2(bool isClient) => PlayOnce(Anim.Attack2, isClient);
    protected override void Attack3(bool isClient) => PlayOnce(Anim.Attack3, isClient);
    protected override void Attack4(bool isClient) => PlayOnce(Anim.Attack4, isClient);
    protected override void BeParriedEnd(bool isClient) => PlayOnce(Anim.BeParriedEnd, isClient);
    protected override void BeGuarded(bool isClient) => PlayOnce(Anim.BeGuarded, isClient);
    protected override void KnockUp(bool isClient) => PlayOnce(Anim.KnockUp, isClient);

    protected override void SpecialSkill1(bool isClient)
    {
        PlayOnce(Anim.SpecialSkill1, isClient);
        SpecialAttack1Start(isClient);
    }

    protected override void SpecialSkill2(bool isClient)
    {
        // The clip goes first because SpecialAttack2Start may cancel: Intercessor without a target
        // sets Idle from inside it, and that Idle clip must be the last one asked for.
        PlayOnce(Anim.SpecialSkill2, isClient);
        SpecialAttack2Start(isClient);
    }

    protected override void BeHit(bool isClient)
    {
        base.BeHit(isClient);
        PlayOnce(Anim.BeHit, isClient);
    }

    protected override void Impact(bool isClient, float waitTime, Action? onFinished)
    {
        Play(Anim.Impact, isClient);
        base.Impact(isClient, waitTime, null);
    }

    protected override void BeParried(bool isClient)
    {
        Play(Anim.BeParried, isClient);
        Effect(eCharacter_CommonEffect.Fx_Parring_01);
        base.BeParried(isClient);
    }

    protected override void KnockBack(bool isClient, float time, float distance, EaseType easeType)
    {
        Play(Anim.KnockBack, isClient);
        base.KnockBack(isClient, time, distance, easeType);
    }

    protected override void KnockDown(bool isClient, float waitTime, float time, float distance, EaseType easeType)
    {
        Play(Anim.KnockDown, isClient);
        base.KnockDown(isClient, waitTime, time, distance, easeType);
    }

    protected override void Blow(bool isClient, float time, float distance, EaseType easeType)
    {
        base.Blow(isClient, time, distance, easeType);
        Play(Anim.Blow, isClient);
    }

    protected override void Fall(bool isClient)
    {
        Play(Anim.Dead, isClient);
        base.Fall(isClient);
    }

    protected override void Dead(bool isClient)
    {
        Play(Anim.Dead, isClient);
        base.Dead(isClient);
    }

    /// <summary>
    /// Idle, Move, FastMove and MapIn are not listed, so going from Move to FastMove leaves the
    /// running movement alone.
    /// </summary>
    static bool Halts(State state) => state.IsAttackOrSkill
        || state is State.GuardBreak or State.Fall or State.Grab or State.GuardingGrab or State.Blow or State.BeHit or State.Impact
            or State.KnockBack or State.KnockDown or State.KnockUp or State.BeGuarded or State.BeParried or State.Dead;

    void Play(Anim animation, bool isClient)
    {
        if (isClient)
            animationController.SetAnimationState(animation);
    }

    /// <summary>Plays a clip after which the monster is idle, unless something else has been asked of it by then.</summary>
    void PlayOnce(Anim animation, bool isClient)
    {
        if (!isClient)
            return;

        // The callback compares against this, so behaviourState must already hold the new state
        // here. If BeHit breaks into Attack1, behaviourState is BeHit by then, and the callback of
        // Attack1 does nothing.
        var state = behaviourState;
        animationController.SetAnimationState(animation, playedThrough =>
        {
            if (playedThrough && animationController.AnimState == animation && behaviourState == state)
                SetBehaviourState(State.Idle, isClient: true);
        });
    }
}
