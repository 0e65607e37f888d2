using Tolvan;

namespace Brimzel.Character.AI;

/// <summary>A state of a monster's mind.</summary>
public abstract class MonsterFsmState(Monster owner) : FsmState
{
    public Monster Owner => owner;
}

/// <summary>Strikes one of its normal attacks, drawn by their weights. In the main tutorial it knows only the first two.</summary>
public sealed class MonsterAttackState : MonsterFsmState
{
    const float WeightSteps = 10;
    const int TutorialAttacks = 2;

    readonly WeightedRandomizer<eBehaviourState> _attackChance;

    public MonsterAttackState(Monster owner) : base(owner)
    {
        float[] weights =
            [owner.normalAttack1_Weight, owner.normalAttack2_Weight, owner.normalAttack3_Weight, owner.normalAttack4_Weight];
        var known = GameManager.Instance.GameMode == eGameMode.MainTutorial ? TutorialAttacks : weights.Length;
        _attackChance = WeightedRandomizer.From(
            Enumerable.Range(0, known).ToDictionary(i => ((eAttackNum)(i + 1)).State, i => (int)(weights[i] * WeightSteps)));
    }

    public override void OnStateEnter()
    {
        Owner.FaceAiTarget();
        Owner.SetBehaviourState(_attackChance.TakeOne(), isClient: true);
    }
}

/// <summary>Makes one of the two special attacks of its kind.</summary>
public sealed class MonsterSpecialAttackState(Monster owner, MonsterSpecialAttackState.eSpecialAttackNum eNum)
    : MonsterFsmState(owner)
{
    public enum eSpecialAttackNum
    {
        SpecialSkill1,
        SpecialSkill2,
    }

    public override void OnStateEnter() => Owner.SetBehaviourState(
        eNum == eSpecialAttackNum.SpecialSkill1 ? eBehaviourState.SpecialSkill1 : eBehaviourState.SpecialSkill2, isClient: true);

    public override void OnStateLeave() => Owner.InitSpecialAttack(isCheckFired: true);
}

/// <summary>Walks straight at its target, now in one gait, now in the other.</summary>
public sealed class MonsterTraceState(Monster owner) : MonsterFsmState(owner)
{
    const float GaitSeconds = 3;

    float _speed;
    float _speedChangeDelay;
    bool _speedNormal;

    public override void OnStateEnter() => PickGait();

    public override void OnUpdate()
    {
        _speedChangeDelay += Time.Delta;
        if (_speedChangeDelay > GaitSeconds)
            PickGait();

        if (!Owner.IsCanMove)
            return;

        Owner.KeepState(_speedNormal ? eBehaviourState.FastMove : eBehaviourState.Move);
        Owner.FaceAiTarget();
        Owner.MoveController.MoveForwardCharacter(_speed);
    }

    void PickGait()
    {
        _speedChangeDelay = 0;
        _speedNormal = Rand.Range(0, 2) == 1;
        _speed = (_speedNormal ? Owner.Row.SpeedNormal : Owner.Row.SpeedCombat) * Owner.BuffMgr.Stat.MoveSpeed;
    }
}

/// <summary>Drops what it was doing and stumbles about for as long as the confusion lasts.</summary>
public sealed class MonsterConfuseState(Monster owner) : MonsterFsmState(owner)
{
    public override void OnStateEnter()
    {
        Owner.InitState();
        Owner.InitSpecialAttack(isCheckFired: false);
        Owner.SetBehaviourState(eBehaviourState.Move, isClient: true);
        Owner.MoveController.ConfuseMove(Owner.Row.SpeedCombat);
    }

    public override void OnUpdate()
    {
        if (Owner.IsConfused)
            return;

        Owner.StopMove(isNetSyncClear: false);
        Owner.AI!.ChangeState(CharacterAI.Deciding);
    }
}

/// <summary>Without a target: walks a little in one of eight directions, rests, and walks again.</summary>
public sealed class MonsterWanderState(Monster owner) : MonsterFsmState(owner)
{
    /// <summary>The share of a turn that it makes in one frame.</summary>
    const float ROTATION_SPEED = 0.1f;

    const int Directions = 8;
    const float ShortestWalk = 2;
    const float LongestWalk = 2.5f;
    const float ShortestRest = 1;
    const float LongestRest = 1.5f;

    float _vagabondTime;
    float _waitTime;
    FrameTurn turn;

    public override void OnStateEnter() => SetOff();

    public override void OnUpdate()
    {
        if (_waitTime > 0)
            Rest();
        else
            Walk();
    }

    void SetOff()
    {
        Owner.KeepState(eBehaviourState.Move);
        _waitTime = 0;
        _vagabondTime = Rand.Range(ShortestWalk, LongestWalk);
        turn.Begin(Owner.Node, Rand.Range(0, Directions) * 360f / Directions);
    }

    void Rest()
    {
        _waitTime -= Time.Delta;
        if (_waitTime <= 0)
            SetOff();
    }

    void Walk()
    {
        _vagabondTime -= Time.Delta;
        if (_vagabondTime > 0)
        {
            Owner.MoveController.MoveForwardCharacter(Owner.Row.SpeedNormal * Owner.BuffMgr.Stat.MoveSpeed);
        }
        else
        {
            Owner.KeepState(eBehaviourState.Idle);
            _waitTime = Rand.Range(ShortestRest, LongestRest);
        }

        turn.Step(Owner.Node, ROTATION_SPEED);
    }
}
