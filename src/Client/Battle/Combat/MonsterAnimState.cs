using static eMonsterAnimationState;

/// <summary>Plays the states that a monster asks for.</summary>
public sealed class MonsterAnimState : CharacterAnimController
{
    EffectSystem? _effectFastMove;

    /// <summary>The state last asked for.</summary>
    public eMonsterAnimationState AnimState { get; private set; }

    public override void Rebind()
    {
        base.Rebind();
        AnimState = None;
    }

    /// <param name="onFinished">Hears whether the clip was played through.</param>
    public void SetAnimationState(eMonsterAnimationState state, Action<bool>? onFinished = null)
    {
        if (owner.IsDead && state != Dead)
            return;

        ResetTrigger(AnimState);
        AnimState = state;
        if (TriggerOf(state) is not { } name)
            return;

        SetTrigger(name);

        // Every client sees these four to their end by itself; for the others it waits for the driver's word.
        var isDriven = owner.IsLive && (BattleNetManager.Instance.IsSingleServer || owner.IsControlMe());
        if (isDriven || state is MapIn or KnockUp or BeParriedEnd or BeGuarded)
            AnimationChecker(name, onFinished);

        if (isDriven)
            GameSceneManager.Instance?.SendSyncAStateQProtocol(owner, (short)state);
    }

    public void ResetTrigger(eMonsterAnimationState state)
    {
        if (TriggerOf(state) is { } trigger)
            ResetTrigger(trigger);
    }

    public void OnStateEnter(eMonsterAnimationState state)
    {
        if (state == FastMove)
            _effectFastMove = owner.Effect(eCharacter_CommonEffect.Fx_Monster_FastMove);
    }

    public void OnStateExit(eMonsterAnimationState state)
    {
        if (state != FastMove)
            return;

        _effectFastMove?.Stop();
        _effectFastMove = null;
    }

    protected override void OnShow()
    {
        foreach (var observer in animator.Hooks<MonsterAnimStateObserver>())
            observer.monsterAnimController = this;
    }

    static string? TriggerOf(eMonsterAnimationState state) => state == None ? null : Enum.GetName(state);
}
