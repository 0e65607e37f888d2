/*
 * Fills two request objects that live as long as this instance, one for behaviour and one for
 * animation. Behaviour and Animation overwrite their message and hand out that same object, so a
 * caller must be done with it before the next call or reset.
 */
using Brimzel.Character;
using Tolvan;
using TolvanBattle;

namespace Client;

/// <summary>The two messages that tell the server of a character's new state. Each is filled again by the next report.</summary>
sealed class StateReports
{
    /// <summary>Indexes start at 1. Unlike other messages, these two name nobody by 0.</summary>
    const short NoIndex = 0;

    readonly SyncInfoBState state = new();
    readonly HeroBStateQ behaviour = new();
    readonly HeroAStateQ animation = new();

    public HeroBStateQ Behaviour(Character character)
    {
        // Copied first, so that nothing it carries over can replace the three fields set below.
        state.CopyFrom(character.GetSyncInfoPos());
        state.BehaviourState = (short)character.behaviourState;
        state.TargetIdx = character.SyncInfoTarget?.Index ?? NoIndex;
        state.ActionState = ActionStateOf(character);
        behaviour.CharacterIndex = character.Index;
        behaviour.SyncInfoBState = state;
        return behaviour;
    }

    public HeroAStateQ Animation(Character character, short animationState)
    {
        animation.CharacterIndex = character.Index;
        animation.AnimationState = animationState;
        animation.SyncInfoPos = character.GetSyncInfoPos();
        return animation;
    }

    /// <summary>
    /// Clears the character, target and behaviour only; the position and ActionState of the last
    /// report stay.
    /// </summary>
    public void ResetBehaviour()
    {
        behaviour.CharacterIndex = NoIndex;
        state.TargetIdx = NoIndex;
        state.BehaviourState = (short)eBehaviourState.None;
    }

    public void ResetAnimation() => (animation.CharacterIndex, animation.AnimationState) = (NoIndex, 0);

    /// <summary>
    /// The first match wins: a hero guarding in combat stance reports Guard, not Combat. Any
    /// character that is no BattleHero reports Normal.
    /// </summary>
    static eActionState ActionStateOf(Character character) => character switch
    {
        BattleHero { IsGuarding: true } => eActionState.Guard,
        BattleHero { IsGroggy: true } => eActionState.Groggy,
        BattleHero { Stance: eStance.CombatStance } => eActionState.Combat,
        _ => eActionState.Normal,
    };
}
