/*
 * Wires a monster's states and conditions into the table that SetFsm hands to the state machine.
 * Deciding is the hub: actions that end or are broken off return there, and its rules pick the
 * next one. An attack state sets the monster's behaviour state on entry, and the rules read it
 * back to learn when the action is over.
 */
using Brimzel.Character;
using Brimzel.Character.AI;
using Tolvan;
using static Brimzel.Character.AI.MonsterSpecialAttackState;
using static FsmCore.TransitionRule;

/// <summary>A monster's mind: it wanders, chases the hero it notices, strikes when near and uses its specials from afar.</summary>
public sealed class MonsterAI : CharacterAI
{
    /// <summary>
    /// Each key must differ from the others and from the inherited Deciding, because AddState drops
    /// a state whose key is taken.
    /// </summary>
    public const int Entering = 0;
    public const int Attacking = 2;
    public const int FirstSpecial = 3;
    public const int SecondSpecial = 4;
    public const int Chasing = 5;
    public const int Confused = 6;
    public const int Wandering = 7;
    public const int Dead = 8;
    public const int Reeling = 9;

    /// <summary>An interval that has always passed: a monster that catches up strikes at once.</summary>
    const float AtOnce = -1;

    static readonly eBehaviourState[] NotYetThere = [eBehaviourState.MapIn, eBehaviourState.Dead, eBehaviourState.None];

    public override void StopAI()
    {
        base.StopAI();
        if (Owner.IsLive)
            Owner.SetBehaviourState(eBehaviourState.Idle, isClient: true);
    }

    /// <remarks>A pooled monster keeps this table, so all rows of one kind share their reach and their skills.</remarks>
    protected override FsmCore SetFsm()
    {
        var me = (Monster)Owner;
        var fsm = new FsmCore { DefaultStateKey = Entering };

        // A winning rule that points at the current state changes nothing, yet still outranks that
        // state's own rules: while the monster is dead, 1000 beats the 0 that leads out of Dead.
        fsm.AddGlobalState(
            When(1000, new DeadCheckCondition(me), Dead),
            When(999, new CharacterBStateCondition(me, Reactions), Reeling),
            When(998, new ConfuseMoveCondition(me), Confused));

        fsm.AddState(Entering, new FsmStateEmpty(),
            Unless(0, new CharacterBStateCondition(me, NotYetThere), Deciding));

        // When it cannot move, the rule at 40 wins but leads nowhere, so the rules below are not
        // asked and their timers stand still.
        fsm.AddState(Deciding, new CharacterBState(me, eBehaviourState.Idle),
            Unless(40, new CharacterIsCanMoveCondition(me), Deciding),
            When(30, new MonsterSpecialAttackAreaCondition(me, eAttackNum.SpecialSkill1), FirstSpecial),
            When(30, new MonsterSpecialAttackAreaCondition(me, eAttackNum.SpecialSkill2), SecondSpecial),
            When(20, new MonsterAttackAreaCondition(me, me.attackInterval), Attacking),
            When(10, new TargetDistanceCheckCondition(me, me.Row.AttackDistance, isOutCheck: true), Chasing),
            Unless(0, new TargetCheckCondition(me), Wandering));

        fsm.AddState(Attacking, new MonsterAttackState(me),
            When(0, new CharacterBStateCondition(me, eBehaviourState.Idle), Deciding));

        fsm.AddState(FirstSpecial, new MonsterSpecialAttackState(me, eSpecialAttackNum.SpecialSkill1),
            When(30, new TargetHideCondition(me), Deciding),
            Unless(0, new CharacterBStateCondition(me, eBehaviourState.SpecialSkill1), Deciding));

        fsm.AddState(SecondSpecial, new MonsterSpecialAttackState(me, eSpecialAttackNum.SpecialSkill2),
            When(30, new TargetHideCondition(me), Deciding),
            Unless(0, new CharacterBStateCondition(me, eBehaviourState.SpecialSkill2), Deciding));

        // These conditions are separate from Deciding's and keep their own timers. The attack
        // timer never drops below 0, and 0 > -1, so the interval cannot hold back a blow here.
        fsm.AddState(Chasing, new MonsterTraceState(me),
            When(40, new TargetHideCondition(me), Deciding),
            Unless(30, new CharacterIsCanMoveCondition(me), Deciding),
            When(20, new MonsterSpecialAttackAreaCondition(me, eAttackNum.SpecialSkill1), FirstSpecial),
            When(20, new MonsterSpecialAttackAreaCondition(me, eAttackNum.SpecialSkill2), SecondSpecial),
            When(10, new MonsterAttackAreaCondition(me, AtOnce), Attacking),
            Unless(0, new TargetCheckCondition(me), Deciding));

        // No rule of its own leads out: MonsterConfuseState switches to Deciding itself once the
        // confusion ends.
        fsm.AddState(Confused, new MonsterConfuseState(me));

        fsm.AddState(Wandering, new MonsterWanderState(me),
            Unless(20, new CharacterIsCanMoveCondition(me), Deciding),
            When(10, new TargetCheckCondition(me), Deciding));

        fsm.AddState(Dead, new FsmStateEmpty(),
            Unless(0, new DeadCheckCondition(me), Deciding));

        // A new reaction while it reels does not re-enter the state, so AbnormalState's 5 seconds
        // until it forces Idle are not restarted.
        fsm.AddState(Reeling, new AbnormalState(me),
            When(0, new CharacterBStateCondition(me, eBehaviourState.Idle), Deciding));

        return fsm;
    }
}
