using Brimzel.Map;

namespace Brimzel.Character.AI;

/// <summary>A state in which a bot finds its way over the ground.</summary>
public abstract class WalkingState(Hero owner) : HeroFsmState(owner)
{
    protected static LimitZone? SafeZone => GameSceneManager.Instance.LimitZone;

    protected Vector3 Here => Owner.Node.WorldPosition;

    public override void OnUpdate()
    {
        Owner.MoveController.Velocity = Mind.Agent!.Velocity;
        if (Mind.ReadyToWalk())
            ChooseGoal();
    }

    public override void OnStateLeave() => Mind.ResetPath();

    protected abstract void ChooseGoal();

    /// <returns>False once it stands there, or as near as it can get.</returns>
    protected bool HeadFor(Vector3 place)
    {
        if (Mind.HasReached(place))
            return false;

        Mind.WalkTo(place);
        return true;
    }

    /// <returns>False once it stands there, or the device is no longer worth the way.</returns>
    protected bool HeadFor(OrbDevice device) =>
        device.IsCanTake && SafeZone?.IsInLimitZone(device.Node.WorldPosition) != false && HeadFor(device.Node.WorldPosition);
}

/// <summary>Walks to its target, to where a target hid, to a healing device on its way, or to its roaming point.</summary>
public sealed class MoveState(Hero owner) : WalkingState(owner)
{
    Vector3 _hideOnBushTargetPos;
    OrbDevice? _orbDevice;

    /// <summary>A device that it has walked up to in vain, such as one behind a gate.</summary>
    OrbDevice? outOfReach;

    public override void OnStateEnter()
    {
        Owner.SetBehaviourState(eBehaviourState.Move, isClient: true);
        if (Owner.aiDetectTarget.HideOnBushTarget is { } hidden)
            _hideOnBushTargetPos = hidden.Node.WorldPosition;
    }

    protected override void ChooseGoal()
    {
        if (Owner.AiTarget is { } target)
        {
            // The target may vanish into a bush without this state being entered anew.
            _hideOnBushTargetPos = target.Node.WorldPosition;
            Mind.Chase(target);
        }
        else if (Owner.aiDetectTarget.HideOnBushTarget is not null)
        {
            // Nobody is there: the target has slipped on into another bush.
            if (!HeadFor(_hideOnBushTargetPos))
                Owner.aiDetectTarget.ResetTarget();
        }
        else if (_orbDevice is null)
        {
            Roam();
        }
        else if (!HeadFor(_orbDevice))
        {
            outOfReach = _orbDevice.IsCanTake ? _orbDevice : null;
            _orbDevice = null;
        }
    }

    void Roam()
    {
        if (Mind.NavPoint is { } point)
        {
            if (SafeZone is { IsShrinking: false })
                LookForDevice();

            if (HeadFor(point.Position))
                return;
        }

        Mind.SetNavPoint(0);
        DecideAgain();
    }

    void LookForDevice()
    {
        var device = DungeonComponentManager.Instance.GetAICanTakeOrbDevices(Here, Owner.Stat.Visibility);
        if (device != outOfReach)
            _orbDevice = device;
    }
}

/// <summary>Puts its weapon away and runs for the nearest healing device.</summary>
public sealed class EscapeMoveState(Hero owner) : WalkingState(owner)
{
    OrbDevice? _orbDevice;

    public override void OnStateEnter()
    {
        if (Owner.Stance == eStance.CombatStance)
            Owner.FireChangeStance();

        Owner.SetBehaviourState(eBehaviourState.Move, isClient: true);
        _orbDevice = DungeonComponentManager.Instance.GetAICanTakeNearOrbDevices(Here);
        if (_orbDevice is null)
            DecideAgain();
    }

    protected override void ChooseGoal()
    {
        if (_orbDevice is null)
            DecideAgain();
        else if (!HeadFor(_orbDevice))
            _orbDevice = null;
    }
}
