namespace Brimzel.Character.AI;

/// <summary>A state of a bot's mind. It gives the commands that a player's controls would.</summary>
public abstract class HeroFsmState(Hero owner) : FsmState
{
    public Hero Owner => owner;

    protected HeroAI Mind => (HeroAI)owner.AI!;

    protected void DecideAgain() => Mind.ChangeState(CharacterAI.Deciding);
}

/// <summary>Stands, with somewhere to go in mind.</summary>
public sealed class IdleState(Hero owner) : HeroFsmState(owner)
{
    const float RestSeconds = 0.5f;

    float rest;

    public override void OnStateEnter()
    {
        rest = RestSeconds;
        Mind.ResetPath();
        if (Mind.NavPoint is null)
            Mind.FindNavPoint();

        // Stopping would end the halberd's pull.
        if (Owner.behaviourState is not (eBehaviourState.HalberdNormalSkillTarget or eBehaviourState.HalberdRareSkillTarget))
            Owner.StopMove(isNetSyncClear: false);
    }

    /// <summary>The point nearest to a bot may be the one that it stands on, and remain so while the zone shrinks.</summary>
    public override void OnUpdate()
    {
        if (!Mind.HasReachedNavPoint)
            return;

        if (Owner.behaviourState == eBehaviourState.Move)
            Owner.SetBehaviourState(eBehaviourState.Idle, isClient: true);

        rest -= Time.Delta;
        if (rest > 0)
            return;

        rest = RestSeconds;
        Mind.FindNavPoint();
    }
}

/// <summary>Makes the next attack of its chain.</summary>
public sealed class AttackState(Hero owner) : HeroFsmState(owner)
{
    public override void OnStateEnter()
    {
        Mind.ResetPath();
        Owner.StopMove(isNetSyncClear: false);
        if (Owner.AiTarget is null || Owner.SyncInfo.Stamina <= 0 || !Owner.IsCanAction)
        {
            DecideAgain();
            return;
        }

        Owner.FaceAiTarget();
        Owner.FireAttack();
    }
}

/// <summary>Holds its guard for a drawn time.</summary>
public sealed class GuardState(Hero owner) : HeroFsmState(owner)
{
    float _remainTime;

    public override void OnStateEnter()
    {
        _remainTime = Mind.GetGuardUpTime();
        Mind.ResetPath();
        Owner.FaceAiTarget();
        Owner.FireGuardOn();
    }

    public override void OnUpdate()
    {
        _remainTime -= Time.Delta;
        if (_remainTime <= 0 || Owner.Has(eAbnormal.NoGaurd))
            DecideAgain();
    }

    /// <summary>Also when a hit ends it, or the bot would go on with its guard up.</summary>
    public override void OnStateLeave() => Owner.FireGuardOff();
}

/// <summary>Puts its weapon away to run, and walks on.</summary>
public sealed class StanceChangeState(Hero owner) : HeroFsmState(owner)
{
    public override void OnStateEnter()
    {
        Mind.ResetPath();
        Owner.FireChangeStance();
        Mind.ChangeState(HeroAI.Walking);
    }
}

/// <summary>Dashes the way it faces.</summary>
public sealed class DashState(Hero owner) : HeroFsmState(owner)
{
    public override void OnStateEnter()
    {
        Mind.ResetPath();
        Owner.FireDash();
    }
}

/// <summary>Uses the item of one slot, and then none for a while.</summary>
public sealed class PlayItemState(Hero owner, ePlayItemPos pos) : HeroFsmState(owner)
{
    const float ONCE_TIMER_MIN = 2;
    const float ONCE_TIMER_MAX = 4;

    bool IsAimed => Owner.PlayItemMgr.GetPlayItem(pos)?.Type
        is ePlayItemType.Obstacle or ePlayItemType.Snare or ePlayItemType.Cloudkill
        or ePlayItemType.Confuse or ePlayItemType.Blackhole or ePlayItemType.Silence;

    public override void OnStateEnter()
    {
        if (Owner.PlayItemMgr.IsValidUseAI(pos, Owner.AiTarget))
        {
            var (aim, angle) = IsAimed && Owner.AiTarget is { } target ? (target.Node.WorldPosition, Owner.YawTo(target)) : default;
            Owner.PlayItemAIUseDelayTime = Rand.Range(ONCE_TIMER_MIN, ONCE_TIMER_MAX);
            Owner.FirePlayItemProcess((sbyte)pos, aim.X, aim.Z, angle);
        }

        DecideAgain();
    }
}

/// <summary>Waits to be rescued.</summary>
public sealed class GroggyState(Hero owner) : HeroFsmState(owner)
{
    public override void OnStateEnter()
    {
        Mind.ResetPath();
        Owner.StopMove(isNetSyncClear: false);
    }
}

/// <summary>The last one standing dances, shows a face, or does neither.</summary>
public sealed class VictoryState(Hero owner) : HeroFsmState(owner)
{
    const int DancePercent = 25;
    const int FacePercent = 25;

    public override void OnStateEnter()
    {
        var roll = Rand.Range(0, 100);
        if (roll < DancePercent)
            Owner.FirePlayEmotion(eEmoticonType.Dance);
        else if (roll < DancePercent + FacePercent)
            Owner.ShowAnyFace();
    }
}

/// <summary>Comes to a halt and stays there.</summary>
public sealed class NoneState(Hero owner) : HeroFsmState(owner)
{
    public override void OnStateEnter()
    {
        Mind.ResetPath();
        if (Owner.behaviourState == eBehaviourState.Move)
            Owner.SetBehaviourState(eBehaviourState.Idle, isClient: true);

        Owner.MoveController.Velocity = Vector3.Zero;
    }
}
