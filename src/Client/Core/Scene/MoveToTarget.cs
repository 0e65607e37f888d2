/// <summary>Flies its node to another and reports the arrival, as orbs and coins fly to a hero.</summary>
public sealed class MoveToTarget : Component, IContact
{
    public const float ROTATE_SPEED = 40;

    const float ArrivedWithinSquared = 0.1f;

    Node? _target;
    Action? _onFinished;
    float _speed;
    float _delay;
    bool _isTriggerCheck;
    bool _isLookTarget;

    /// <summary>The height that it aims at, whatever the target's own.</summary>
    public float _targetPosY { get; set; } = 0.5f;

    /// <summary>Takes a node one frame nearer to a goal.</summary>
    /// <param name="isLookTarget">It turns towards the goal and flies where it looks, which makes a curve.</param>
    /// <returns>Whether it has arrived.</returns>
    public static bool Approach(Node node, Vector3 goal, float speed, bool isLookTarget)
    {
        var way = goal - node.WorldPosition;
        if (isLookTarget && !way.IsZero())
            node.WorldRotation = Maths.Slerp(node.WorldRotation, Maths.LookRotation(way), Time.Delta * ROTATE_SPEED);

        // A step that went past the goal could swing around it for ever.
        var step = Time.Delta * speed;
        var heading = isLookTarget ? node.Forward : way.Normalized();
        node.WorldPosition = step >= way.Length() ? goal : node.WorldPosition + heading * step;
        return Vector3.DistanceSquared(node.WorldPosition, goal) < ArrivedWithinSquared;
    }

    /// <param name="isTriggerCheck">Touching the target's collider counts as arriving.</param>
    /// <param name="isLookTarget">As for <see cref="Approach"/>.</param>
    public void SetMoveToTarget(
        Node target, float speed, Action? onFinished, float delay = 0, bool isTriggerCheck = false, bool isLookTarget = false)
    {
        _target = target;
        _speed = speed;
        _onFinished = onFinished;
        _delay = delay;
        _isTriggerCheck = isTriggerCheck;
        _isLookTarget = isLookTarget;
    }

    public void Clear() => (_target, _onFinished) = (null, null);

    void IContact.Enter(Collider mine, Collider other)
    {
        if (_isTriggerCheck && other.Node == _target)
            Arrive();
    }

    protected override void LateFrame()
    {
        if (_target is not { IsAlive: true })
            return;

        _delay -= Time.Delta;
        if (_delay > 0)
            return;

        if (Approach(Node, _target.WorldPosition with { Y = _targetPosY }, _speed, _isLookTarget))
            Arrive();
    }

    void Arrive()
    {
        _target = null;
        _onFinished?.Invoke();
    }
}
