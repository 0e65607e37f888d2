namespace Brimzel.Character.AI;

/// <summary>A question that a drone's mind asks.</summary>
public abstract class DroneFsmCondition(Drone owner) : FsmCondition
{
    public Drone Owner => owner;
}

/// <summary>The drone is in that behaviour state.</summary>
public sealed class DroneBStateCondition(Drone owner, eDroneBehaviourState bState) : DroneFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Owner.DroneBehaviourState == bState;
}

/// <summary>Looks once a second, and holds once for each enemy that has come near.</summary>
public sealed class DroneDetectEnemyCondition(Drone owner) : DroneFsmCondition(owner)
{
    const float LookSeconds = 1;

    float _detectTimer;

    public override bool IsSatisfied(FsmState? curr, FsmState? next)
    {
        var sphere = Owner.detectTarget;
        if (!sphere.Node.Active)
            return false;

        _detectTimer += Time.Delta;
        if (_detectTimer < LookSeconds)
            return false;

        var isNew = sphere.IsNewDetectTarget;
        (_detectTimer, sphere.IsNewDetectTarget) = (0, false);
        return isNew;
    }
}

/// <summary>Its owner is on the move, or poses and wants it out of the picture's middle.</summary>
public sealed class DroneFollowTargetVelocityCondition(Drone owner) : DroneFsmCondition(owner)
{
    const float CHECK_SQRMARGNITUDE = 0.09f;

    public override bool IsSatisfied(FsmState? curr, FsmState? next) =>
        Owner.OwnerHero is { } hero
        && (hero.behaviourState == eBehaviourState.VictoryPose || hero.MoveController.Velocity.LengthSquared() > CHECK_SQRMARGNITUDE);
}

/// <summary>Its owner is dead.</summary>
public sealed class DroneOwnerHeroDeadCondition(Drone owner) : DroneFsmCondition(owner)
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => Owner.OwnerHero is { IsDead: true };
}
