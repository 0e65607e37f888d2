namespace Brimzel.Character.AI;

/// <summary>A state in which a bot finds its way over the ground.</summary>
public abstract class WalkingState(Hero owner) : HeroFsmState(owner)
{
    const float ArrivedSquared = 0.1f;

    protected Vector3 Here => Owner.Node.WorldPosition;

    public override void OnUpdate()
    {
        Owner.MoveController.Velocity = Mind.Agent!.Velocity;
        if (Mind.ReadyToWalk())
            ChooseGoal();
    }

    public override void OnStateLeave() => Mind.ResetPath();

    protected abstract void ChooseGoal();

    /// <returns>False once it stands there.</returns>
    protected bool HeadFor(Vector3 place)
    {
        var isOnItsWay = Vector3.DistanceSquared(Here, place) > ArrivedSquared;
        if (isOnItsWay)
            Mind.WalkTo(place);

        return isOnItsWay;
    }
}

/// <summary>Walks to its target, to where a target hid, to a healing device on its way, or to its roaming point.</summary>
public sealed class MoveState(Hero owner) : WalkingState(owner)
{
    Vector3 _hideOnBushTargetPos;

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
            HeadFor(_hideOnBushTargetPos);
        }
        else
        {
            Roam();
        }
    }

    void Roam()
    {
        if (Mind.NavPoint is { } point)
        {
            // TODO(OrbDevice): a healing device in sight is taken on the way
            if (HeadFor(point.Position))
                return;
        }

        Mind.SetNavPoint(0);
        DecideAgain();
    }
}
