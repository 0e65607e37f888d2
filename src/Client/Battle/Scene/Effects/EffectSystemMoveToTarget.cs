/// <summary>An effect that chases a node and tells when it has arrived.</summary>
public sealed class EffectSystemMoveToTarget : EffectSystem, IContact
{
    public const float ROTATE_SPEED = 40;

    const float TargetHeight = 0.5f;
    const float ArrivalDistanceSquared = 0.1f;

    public float speed = 5;

    Node? target;
    Action? onArrived;
    float delay;
    bool isTriggerCheck;
    bool isLookTarget;

    public void SetMoveToTarget(
        Vector3 startPosition, Node target, Action? onFinished, float delay = 0,
        bool isTriggerCheck = false, bool isLookTarget = false)
    {
        Node.WorldPosition = startPosition;
        onArrived = onFinished;
        this.target = target;
        this.delay = delay;
        this.isTriggerCheck = isTriggerCheck;
        this.isLookTarget = isLookTarget;
    }

    public void Clear()
    {
        target = null;
        onArrived = null;
    }

    void IContact.Enter(Collider mine, Collider other)
    {
        if (isTriggerCheck && other.Node == target)
            Arrive();
    }

    protected override void LateFrame()
    {
        if (target is not { IsAlive: true })
            return;

        delay -= Time.Delta;
        if (delay > 0)
            return;

        var goal = target.WorldPosition with { Y = TargetHeight };
        var way = goal - Node.WorldPosition;
        if (isLookTarget && !way.IsZero())
            Node.WorldRotation = Maths.Slerp(Node.WorldRotation, Maths.LookRotation(way), Time.Delta * ROTATE_SPEED);

        // A slow frame must not carry it past the goal, round which it would then swing for ever.
        var step = MathF.Min(Time.Delta * speed, way.Length());
        Node.WorldPosition += (isLookTarget ? Node.Forward : way.Normalized()) * step;
        if (Vector3.DistanceSquared(Node.WorldPosition, goal) >= ArrivalDistanceSquared)
            return;

        Arrive();
        Stop();
    }

    void Arrive()
    {
        target = null;
        RunOnce(ref onArrived);
    }
}
