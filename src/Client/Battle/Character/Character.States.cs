using static Brimzel.Character.CharacterMove;

namespace Brimzel.Character;

public abstract partial class Character
{
    /// <summary>The timed return that will end the present state.</summary>
    Routine? pendingWait;

    public eBehaviourState behaviourState { get; private set; }

    /// <summary>Whom it had in view at its last change of state, as reported or received.</summary>
    public Character? SyncInfoTarget { get; set; }

    public bool IsAttacking => IsLive && behaviourState.IsAttack;
    public bool IsCanMove => IsLive && !Has(eAbnormal.Snare) && (behaviourState.AllowsSteering || IsSpecialSkillMove);
    public bool IsCanRotate => IsLive && (behaviourState.AllowsSteering || IsSpecialSkillRotate);
    public bool IsTargetingRotate => IsLive;
    public bool IsCanAction => IsLive && behaviourState.AllowsActions;
    public bool IsGuarding => behaviourState == eBehaviourState.GuardOn;
    public bool IsGroggy => behaviourState == eBehaviourState.Groggy;
    public bool IsImmortal => Immunity.IsImmortal(IsDead, behaviourState, BuffMgr.Stat);

    /// <summary>The target that goes out with its states.</summary>
    protected virtual Character? CurrentTarget => aiDetectTarget.Target;

    /// <summary>The one way to change its state: leaves the old one, reports the new one if driven here, and enters it.</summary>
    /// <param name="isClient">The change is this client's own decision, not one that it was told of.</param>
    /// <param name="time">How long the state lasts.</param>
    /// <param name="time2">How long the push lasts, for the states that outlast their push.</param>
    public virtual void SetBehaviourState(
        eBehaviourState state, bool isClient, float time = 0, float time2 = 0, float distance = 0,
        EaseType easeType = EaseType.linear, Vector3? targetPos = null)
    {
        // Without a network nobody else would ever end a state.
        isClient |= BattleNetManager.Instance.IsSingleServer;

        ExitState(isClient);
        if (!ValidationState(state))
            return;

        behaviourState = state;
        if (isClient && IsControlMe() && state != eBehaviourState.Dead)
        {
            SyncInfoTarget = CurrentTarget;
            GameSceneManager.Instance?.SendSyncBStateQProtocol(this);
        }

        EnterState(state, new Transition(isClient, time, time2, distance, easeType, targetPos));
    }

    public bool ValidationState(eBehaviourState state) => IsLive && state switch
    {
        eBehaviourState.KnockUp => behaviourState == eBehaviourState.KnockDown,
        eBehaviourState.BeParriedEnd => behaviourState is eBehaviourState.GuardBreak or eBehaviourState.BeParried,
        _ => true,
    };

    /// <summary>Enters a state after so many seconds, unless this client changes the state before.</summary>
    public void WaitForEndOfSecondsSetState(eBehaviourState state, float duration, Action? action = null) =>
        pendingWait = Run(ChangeAfter(Wait.Seconds(duration), action, state));

    protected virtual void AttackResetTimeOut(bool isClient)
    {
        if (isClient)
            pendingWait = Run(ChangeAfter(Wait.EndOfFrame, null, eBehaviourState.Idle));
    }

    void ExitState(bool isClient)
    {
        EffectPool.ResetAttackEffect(forceStop: false);
        ShowSlashArc(false, AllTriggers);
        if (!isClient)
            return;

        pendingWait?.Stop();
        pendingWait = null;
    }

    IEnumerator<Wait> ChangeAfter(Wait wait, Action? action, eBehaviourState? state)
    {
        yield return wait;

        action?.Invoke();
        if (state is { } next)
            SetBehaviourState(next, isClient: true);
    }
}
