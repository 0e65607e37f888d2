namespace Brimzel.Character.AI;

/// <summary>A question that only a bot's mind asks.</summary>
public abstract class HeroFsmCondition(Hero owner) : FsmCondition
{
    public Hero Owner => owner;

    protected HeroAI Mind => (HeroAI)owner.AI!;

    /// <summary>Where it is bound for: its target, else its roaming point.</summary>
    protected Vector3? Destination => Owner.AiTarget?.Node.WorldPosition ?? Mind.NavPoint?.Position;

    protected bool IsFarFrom(Vector3 place) =>
        Vector3.Distance(Owner.Node.WorldPosition, place) > FactorREFData.Instance.data.TargetDecisionDistance;

    protected bool Reaches(Character other) => Owner.IsWithin(Owner.GetNextAttackInvokeDistance(), other);
}

/// <summary>It could strike its target now.</summary>
public sealed class AttackAreaCondition(Hero owner) : HeroFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        Owner.IsCanAction && Owner.AiTarget is { IsLive: true } target && Owner.SyncInfo.Stamina > 0
        && Reaches(target) && !Owner.IsWalledOffFrom(target);
}

/// <summary>It has far to go with a weapon drawn that it can put away, or nowhere to go at all.</summary>
public sealed class ChangeStanceCondition(Hero owner) : HeroFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        Destination is not { } place || (Owner is { Stance: eStance.CombatStance, IsTransformed: false } && IsFarFrom(place));
}

/// <summary>It is losing, is out of the threat's reach, and knows of a healing device.</summary>
public sealed class EscapeMoveCondition(Hero owner) : HeroFsmCondition(owner)
{
    const float FleesMonstersBelow = 0.15f;
    const float FleesHeroesBelow = 0.25f;

    public override bool IsSatisfied(FsmState? curr, FsmState? next)
    {
        var threat = Owner.AiTarget ?? Owner.aiDetectTarget.HideOnBushTarget;
        if (GameManager.Instance.GameMode == eGameMode.OpeningMission || threat is null || Reaches(threat))
            return false;

        var isLosing = threat is Hero
            ? Mind.Health < FleesHeroesBelow && Owner.HitPoint < threat.HitPoint
            : Mind.Health < FleesMonstersBelow;
        return isLosing && DungeonComponentManager.Instance.GetAICanTakeNearOrbDevices(Owner.Node.WorldPosition) is not null;
    }
}

/// <summary>It has a point to roam to, and is not there yet.</summary>
public sealed class FindNavPointCondition(Hero owner) : HeroFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Mind is { NavPoint: not null, HasReachedNavPoint: false };
}

/// <summary>The item of that slot would do some good now.</summary>
public sealed class PlayItemCheckCondition(Hero owner, ePlayItemPos pos) : HeroFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        Owner.PlayItemAIUseDelayTime <= 0 && Owner.PlayItemMgr.IsValidUseAI(pos, Owner.AiTarget);
}

/// <summary>It is locked in a fight with no more stamina than that.</summary>
public sealed class TargetingMoveCondition(Hero owner, float checkStamina) : HeroFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        Owner.FindTarget.Target is { IsLive: true, IsGroggy: false } && Owner.SyncInfo.Stamina <= checkStamina;
}

/// <summary>Now and then on a long way it dashes.</summary>
public sealed class UseDashCondition(Hero owner) : HeroFsmCondition(owner)
{
    const float ONCE_TIMER = 4;
    const int DashPercent = 25;

    float _delay;

    bool CanDash =>
        Owner.SyncInfo.Stamina > 0 && Owner.IsCanAction && !Owner.Has(eAbnormal.NoDash)
        && Owner.PlayItemMgr.IsCanUse(ePlayItemPos.Dash);

    public override void Initialize() => _delay = 0;

    public override bool IsSatisfied(FsmState? curr, FsmState? next)
    {
        if (Destination is not { } place || !CanDash)
            return false;

        _delay += Time.Delta;
        if (_delay < ONCE_TIMER)
            return false;

        _delay = 0;
        return Rand.Range(0, 100) < DashPercent && (Owner.AiTarget is null || IsFarFrom(place));
    }
}

/// <summary>It is the last hero alive.</summary>
public sealed class VictoryCondition(Hero owner) : HeroFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        Owner.IsLive && HeroManager.Instance.GetCurrentLiveHeroCount() == 1;
}
