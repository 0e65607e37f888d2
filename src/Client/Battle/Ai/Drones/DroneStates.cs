namespace Brimzel.Character.AI;

/// <summary>A state of a drone's mind.</summary>
public abstract class DroneFsmState(Drone owner) : FsmState
{
    public Drone Owner => owner;

    protected Node Node => owner.Node;
}

/// <summary>Drifts to a point near its owner, and there either rests or shows a mood.</summary>
public sealed class DroneIdleMoveState(Drone owner) : DroneFsmState(owner)
{
    const float DriftRadius = 1.5f;
    const float DriftSeconds = 1;
    const float ArrivedSquared = 0.1f;
    const float ShortestRest = 1.5f;
    const float LongestRest = 3;
    const int MoodPercent = 30;

    Vector3 _targetPos;
    Vector3 _targetPositionVelocity;
    float _waitTime;
    bool _isWait;
    FrameTurn turn;

    public override void OnStateEnter()
    {
        ChoosePoint();
        Owner.SetBehaviourState(eDroneBehaviourState.Idle);
    }

    public override void OnUpdate()
    {
        if (!_isWait)
        {
            Drift();
            return;
        }

        _waitTime -= Time.Delta;
        if (_waitTime <= 0)
            ChoosePoint();
    }

    void ChoosePoint()
    {
        _isWait = false;
        _waitTime = Rand.Range(ShortestRest, LongestRest);
        _targetPos = Owner.Home + (Rand.InDisc * DriftRadius).OnGround();
        turn.Begin(Node, Maths.YawOf(_targetPos - Node.WorldPosition));
    }

    void Drift()
    {
        Node.WorldPosition =
            Maths.SmoothDamp(Node.WorldPosition, _targetPos, ref _targetPositionVelocity, DriftSeconds, Time.Delta);
        turn.Step(Node, Owner.AI.rotationSpeed);
        if (Vector3.DistanceSquared(Node.WorldPosition, _targetPos) >= ArrivedSquared)
            return;

        if (Rand.Range(0, 100) < MoodPercent)
            Owner.AI.ChangeState(DroneAI.InAMood);
        else
            _isWait = true;
    }
}

/// <summary>Shows a mood.</summary>
public sealed class DroneEmotionState(Drone owner) : DroneFsmState(owner)
{
    public override void OnStateEnter() => Owner.SetBehaviourState(eDroneBehaviourState.Emotion);
}

/// <summary>Trails its walking owner.</summary>
public sealed class DroneFollowMoveState(Drone owner) : DroneFsmState(owner)
{
    const float SMOOTH_TIME = 0.5f;

    Vector3 _targetPositionVelocity;

    public override void OnStateEnter() => Owner.SetBehaviourState(eDroneBehaviourState.Move);

    /// <remarks>By frames, not by fixed steps: the camera glides with the owner, and against it each step would show.</remarks>
    public override void OnUpdate()
    {
        Node.WorldPosition = Maths.SmoothDamp(Node.WorldPosition, Owner.Home, ref _targetPositionVelocity, SMOOTH_TIME, Time.Delta);
        var rest = Owner.Home - Node.WorldPosition;
        if (!rest.IsZero())
            Node.Yaw = Maths.YawOf(rest);
    }
}

/// <summary>Stays at a thing that it was told to hack.</summary>
public sealed class DroneHackingState(Drone owner) : DroneFsmState(owner);

/// <summary>Starts at a new enemy, and draws a line to where it stands.</summary>
public sealed class DroneDetectEnemyState(Drone owner) : DroneFsmState(owner)
{
    static readonly Vector3 AimHeight = new(0, 0.5f, 0);

    Line Line => Owner.AI.detectEffectLineRenderer;

    public override void OnStateEnter()
    {
        if (Owner.detectTarget.Target?.Node is not { } enemy)
            return;

        Owner.SetBehaviourState(eDroneBehaviourState.Surprise);
        Node.Yaw = Maths.YawOf(enemy.WorldPosition - Node.WorldPosition);
        Line.Points[0] = Line.Node.WorldPosition;
        Line.Points[1] = enemy.WorldPosition + AimHeight;
        Line.Node.Active = true;
    }

    public override void OnStateLeave() => Line.Node.Active = false;
}

/// <summary>Sinks to the ground beside its dead owner.</summary>
public sealed class DroneOwnerHeroDeadState(Drone owner) : DroneFsmState(owner)
{
    public override void OnStateEnter() => Owner.SetBehaviourState(eDroneBehaviourState.OwnerDead);
}
