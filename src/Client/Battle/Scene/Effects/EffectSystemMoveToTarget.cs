/// <summary>An effect that chases a node and tells when it has arrived.</summary>
public sealed class EffectSystemMoveToTarget : EffectSystem, IContact
{
    public const float ROTATE_SPEED = MoveToTarget.ROTATE_SPEED;

    const float TargetHeight = 0.5f;

    public float speed = 5;

    Node? target;
    Action? onArrived;
    float delay;
    bool isTriggerCheck;
    bool isLookTarget;

    /// <summary>
    /// Sets up the chase without showing the effect. The callback is kept apart from the base
    /// class's onFinished, so a stop before arrival does not run it.
    /// </summary>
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

    /// <summary>
    /// Contact ends the chase but, unlike arrival in LateFrame, does not stop the effect.
    /// </summary>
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
        // Nothing moves until the delay is used up; the aim then follows the target's X and Z, but
        // not its height.
        if (delay > 0 || !MoveToTarget.Approach(Node, target.WorldPosition with { Y = TargetHeight }, speed, isLookTarget))
            return;

        Arrive();
        Stop();
    }

    void Arrive()
    {
        // Cleared first, so that a callback which calls SetMoveToTarget keeps its new target.
        target = null;
        RunOnce(ref onArrived);
    }
}
