/*
 * Turns a monster's requested state into an animator trigger of the same name, watches the clip,
 * and sends the state on when the monster is driven here. SetAnimationState is the way in;
 * AnimState remembers the last request, so that its trigger can be withdrawn before the next is
 * set. Clip events run the other way, from the animator to the monster's special attacks, and
 * entering or leaving FastMove starts or stops an effect.
 */
using Brimzel.Character;
using static eMonsterAnimationState;

/// <summary>Plays the states that a monster asks for.</summary>
public sealed class MonsterAnimState : CharacterAnimController
{
    /// <summary>
    /// The keys must equal the event names in the clips; a name that is not found here goes to the
    /// base class.
    /// </summary>
    static readonly Dictionary<string, Action<Monster>> SpecialAttackSteps = new()
    {
        [nameof(Monster.SpecialAttack1Ready)] = monster => monster.SpecialAttack1Ready(),
        [nameof(Monster.SpecialAttack1Fire)] = monster => monster.SpecialAttack1Fire(),
        [nameof(Monster.SpecialAttack2Ready)] = monster => monster.SpecialAttack2Ready(),
        [nameof(Monster.SpecialAttack2Fire)] = monster => monster.SpecialAttack2Fire(),
    };

    /// <summary>Forgotten when it stops, since the pool then lends it to other monsters.</summary>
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
        // None has no trigger: AnimState is already set, but nothing is fired or sent, and
        // onFinished is not called.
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

    public override void OnClipEvent(ClipEvent clipEvent)
    {
        if (SpecialAttackSteps.TryGetValue(clipEvent.Name, out var step))
            step((Monster)owner);
        else
            base.OnClipEvent(clipEvent);
    }

    public void OnStateEnter(eMonsterAnimationState state)
    {
        if (state != FastMove)
            return;

        // The field holds the only reference kept here, so a running effect is stopped before the
        // next one overwrites it.
        _effectFastMove?.Stop();
        _effectFastMove = owner.Effect(eCharacter_CommonEffect.Fx_Monster_FastMove);
        _effectFastMove?.onFinished += () => _effectFastMove = null;
    }

    public void OnStateExit(eMonsterAnimationState state)
    {
        if (state == FastMove)
            _effectFastMove?.Stop();
    }

    protected override void OnShow()
    {
        foreach (var observer in animator.Hooks<MonsterAnimStateObserver>())
            observer.monsterAnimController = this;
    }

    static string? TriggerOf(eMonsterAnimationState state) => state == None ? null : Enum.GetName(state);
}
