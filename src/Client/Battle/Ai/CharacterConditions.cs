namespace Brimzel.Character.AI;

/// <summary>A question that a bot's or a monster's mind asks about its character.</summary>
public abstract class CharacterFsmCondition(Character owner) : FsmCondition
{
    public Character Owner => owner;
}

/// <summary>The countdown of a network battle is still running.</summary>
public sealed class BattleReadyCountWaitCondtion : FsmCondition
{
    const float BATTLE_READY_TIME = 3;

    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        !BattleNetManager.Instance.IsSingleServer
        && (GameConfig.NowTime - GameSceneManager.Instance.startServerTime).TotalSeconds < BATTLE_READY_TIME;
}

/// <summary>It suffers from any of these.</summary>
public sealed class BuffCheckCondition(Character owner, params eAbnormal[] abnormals) : CharacterFsmCondition(owner)
{
    readonly Predicate<eAbnormal> suffers = owner.Has;

    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Array.Exists(abnormals, suffers);
}

/// <summary>It is in any of these behaviour states.</summary>
public sealed class CharacterBStateCondition(Character owner, params eBehaviourState[] bState) : CharacterFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Array.IndexOf(bState, Owner.behaviourState) >= 0;
}

/// <summary>It is free to begin something.</summary>
public sealed class CharacterIsCanActionCondition(Character owner) : CharacterFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Owner.IsCanAction;
}

/// <summary>It is free to walk.</summary>
public sealed class CharacterIsCanMoveCondition(Character owner) : CharacterFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Owner.IsCanMove;
}

/// <summary>It is confused, and free to walk.</summary>
public sealed class ConfuseMoveCondition(Character owner) : CharacterFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Owner.IsCanMove && !Owner.IsGroggy && Owner.IsConfused;
}

/// <summary>It is dead.</summary>
public sealed class DeadCheckCondition(Character owner) : CharacterFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Owner.IsDead;
}

/// <summary>It has lost its target to a bush, and has no other.</summary>
public sealed class PursueHideOnBushTargetCondition(Character owner) : CharacterFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        Owner.aiDetectTarget is { Target: null, HideOnBushTarget: not null };
}

/// <summary>It has a target.</summary>
public sealed class TargetCheckCondition(Character owner) : CharacterFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Owner.AiTarget is not null;
}

/// <summary>Its target stands within a distance, or outside it; on the very line it does both.</summary>
public sealed class TargetDistanceCheckCondition(Character owner, float distance, bool isOutCheck) : CharacterFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        Owner.AiTarget is { } target
        && (isOutCheck ? Owner.SquaredDistanceTo(target) >= distance * distance : Owner.IsWithin(distance, target));
}

/// <summary>Its target has slipped out of sight since the last search.</summary>
public sealed class TargetHideCondition(Character owner) : CharacterFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        Owner.AiTarget is { } target && Utils.IsHideTarget(Owner, target);
}
