/*
 * Assembles a bot's state machine and supplies the chances, times and health that its states and
 * conditions read. SetFsm joins the states by rules with Deciding as the hub: it picks roaming,
 * fighting, fleeing or an item, and finished states lead back to it. StartAI switches the
 * navigation agent on and sees to a roaming point, StopAI undoes both, and OnCreate must have
 * supplied the agent before either runs. The behaviour row sets how the bot fights, with a second
 * set of values for when it is hurt.
 */
using Brimzel.Character.AI;
using Brimzel.Design;
using static FsmCore.TransitionRule;

namespace Brimzel.Character;

/// <summary>A bot's mind: it roams, and fights what it meets as sharply as its behaviour row allows.</summary>
public sealed partial class HeroAI : CharacterAI
{
    /// <summary>
    /// These keys share one range of numbers with CharacterAI.Deciding, which holds 1, so a new
    /// state needs a number that neither class uses.
    /// </summary>
    public const int Landing = 0;
    public const int Walking = 2;
    public const int Fleeing = 3;
    public const int Attacking = 4;
    public const int SizingUp = 5;
    public const int Guarding = 6;
    public const int ChangingStance = 7;
    public const int Dead = 8;
    public const int Downed = 9;
    public const int Dashing = 10;
    public const int CatchingBreath = 11;
    public const int Confused = 12;
    public const int Reeling = 13;
    public const int UsingFirstItem = 14;
    public const int UsingSecondItem = 15;
    public const int UsingSkill = 16;
    public const int Celebrating = 17;

    /// <summary>
    /// The agent and the ground search in FindNavPoint share this mask, so a roaming point is moved
    /// only onto kinds of ground that the agent may walk.
    /// </summary>
    const int WalkableAreas = (int)(eNavMeshLayer.Walkable | eNavMeshLayer.FinalStage | eNavMeshLayer.Room);

    /// <summary>A bot that has run out of stamina circles until it has more than this again.</summary>
    const float StaminaToFightOn = 10;

    public AiCharacterBehavior AiCharacterData => field ??=
        AiCharacterBehaviorData.Instance.GetData(Bot.Info.CharacterData.AiCharacterStep)
        ?? throw new InvalidOperationException($"The character {Bot.Info.CharacterData.Id} has no behaviour for a bot.");

    /// <summary>Its hit points, from 0 to 1.</summary>
    public float Health => Bot.HitPoint / Bot.Stat.HitPointMax;

    Hero Bot => (Hero)Owner;

    /// <summary>
    /// The limit is a percentage and itself counts as hurt: at a limit of 25, a bot with 30 of 120
    /// hit points has 0.25 * 100 = 25 and is hurt.
    /// </summary>
    bool IsHurt => Health * 100 <= AiCharacterData.Value2HpCondition;

    public override void StartAI()
    {
        base.StartAI();
        Agent!.Enabled = true;
        if (NavPoint is null)
            FindNavPoint();
    }

    /// <summary>
    /// Dropping the point makes the next StartAI look for a new one. FindNavDepth stays, so on a
    /// map that leads deeper, with no zone to set the depth, the search resumes where it was.
    /// </summary>
    public override void StopAI()
    {
        base.StopAI();
        ResetPath();
        Agent!.Enabled = false;
        NavPoint = null;
    }

    /// <summary>
    /// AttackDelayState guards when this exceeds a roll from Rand.Range(0, 100): at 30, a roll of
    /// 29 guards and a roll of 30 does not.
    /// </summary>
    public float GetGuardProbability() => IsHurt ? AiCharacterData.GuardProbability2 : AiCharacterData.GuardProbability;

    public float GetGuardUpTime() => IsHurt
        ? Rand.Range(AiCharacterData.GuardUpTimeMin2, AiCharacterData.GuardUpTimeMax2)
        : Rand.Range(AiCharacterData.GuardUpTimeMin, AiCharacterData.GuardUpTimeMax);

    public float GetSpecailSkillProbability() =>
        IsHurt ? AiCharacterData.SpecialSkillProbability2 : AiCharacterData.SpecialSkillProbability;

    protected override void OnCreate()
    {
        Agent = Node.Ensure<Agent>();
        Agent.Areas = WalkableAreas;
    }

    protected override void OnStart()
    {
        Agent!.Radius = Bot.ColliderRadius;
        base.OnStart();
    }

    protected override FsmCore SetFsm()
    {
        var me = Bot;
        var fsm = new FsmCore { DefaultStateKey = Landing };

        // These apply from whichever state the bot is in, so the states below need no rules of
        // their own for death or a hit.
        fsm.AddGlobalState(
            When(1000, new DeadCheckCondition(me), Dead),
            When(999, new CharacterBStateCondition(me, eBehaviourState.Groggy), Downed),
            When(998, new CharacterBStateCondition(me, Reactions), Reeling),
            When(997, new ConfuseMoveCondition(me), Confused));

        fsm.AddState(Landing, new IdleState(me),
            Unless(0, new CharacterBStateCondition(me, eBehaviourState.Landing), Deciding));

        // Flight and items rank ahead of fighting, and fighting ahead of roaming. A fighter with
        // no stamina circles; one with some left and its target in reach goes to SizingUp, which
        // chooses the blow. IdleState waits here when no rule holds, and looks for a new point
        // once the old one is reached.
        fsm.AddState(Deciding, new IdleState(me),
            When(90, new BattleReadyCountWaitCondtion(), Deciding),
            When(80, new EscapeMoveCondition(me), Fleeing),
            When(70, new PlayItemCheckCondition(me, ePlayItemPos.PlayItem1), UsingFirstItem),
            When(60, new PlayItemCheckCondition(me, ePlayItemPos.PlayItem2), UsingSecondItem),
            When(50, new TargetingMoveCondition(me, 0), CatchingBreath),
            When(40, new AttackAreaCondition(me), SizingUp),
            When(30, new TargetCheckCondition(me), Walking),
            When(20, new PursueHideOnBushTargetCondition(me), Walking),
            When(10, new VictoryCondition(me), Celebrating),
            When(0, new FindNavPointCondition(me), Walking));

        fsm.AddState(Walking, new MoveState(me),
            When(40, new TargetHideCondition(me), Deciding),
            Unless(30, new CharacterIsCanMoveCondition(me), Deciding),
            When(20, new ChangeStanceCondition(me), ChangingStance),
            When(10, new UseDashCondition(me), Dashing),
            When(0, new AttackAreaCondition(me), SizingUp));

        fsm.AddState(Attacking, new AttackState(me),
            When(10, new CharacterIsCanActionCondition(me), Deciding));

        // The rule covers only a target that can no longer be struck. When the pause runs out,
        // AttackDelayState itself changes to the skill, guard or attack.
        fsm.AddState(SizingUp, new AttackDelayState(me),
            Unless(0, new AttackAreaCondition(me), Deciding));

        fsm.AddState(Guarding, new GuardState(me),
            Unless(0, new CharacterBStateCondition(me, eBehaviourState.GuardOn), Deciding));

        // It needs no rules, as the state moves on to Walking while it is being entered.
        fsm.AddState(ChangingStance, new StanceChangeState(me));

        fsm.AddState(Dashing, new DashState(me),
            When(0, new CharacterIsCanActionCondition(me), Deciding));

        // Entered at stamina 0 and left above 10, so that the bot does not flicker between the
        // two: at 6 it still circles. The drawn strafing time can end it sooner, and Deciding then
        // asks only for stamina above 0.
        fsm.AddState(CatchingBreath, new TargetingMoveState(me),
            Unless(30, new TargetCheckCondition(me), Deciding),
            Unless(0, new TargetingMoveCondition(me, StaminaToFightOn), Deciding));

        // Both item states return to Deciding on entry. The delay of 2 to 4 seconds that they set
        // on the hero keeps Deciding from choosing an item again at once.
        fsm.AddState(UsingFirstItem, new PlayItemState(me, ePlayItemPos.PlayItem1));
        fsm.AddState(UsingSecondItem, new PlayItemState(me, ePlayItemPos.PlayItem2));
        fsm.AddState(UsingSkill, new CharacterSpecialSkillState(me));
        fsm.AddState(Confused, new CharacterConfuseState(me));
        fsm.AddState(Dead, new CharacterDeadState(me));

        fsm.AddState(Downed, new GroggyState(me),
            When(0, new CharacterBStateCondition(me, eBehaviourState.Idle), Deciding));

        fsm.AddState(Reeling, new AbnormalState(me),
            When(0, new CharacterBStateCondition(me, eBehaviourState.Idle), Deciding));

        // The same condition starts and ends the flight, so it also stops when the threat comes
        // within reach, and Deciding can turn to fighting.
        fsm.AddState(Fleeing, new EscapeMoveState(me),
            Unless(10, new EscapeMoveCondition(me), Deciding),
            Unless(0, new CharacterIsCanMoveCondition(me), Deciding));

        fsm.AddState(Celebrating, new VictoryState(me),
            Unless(0, new VictoryCondition(me), Deciding));

        return fsm;
    }
}
