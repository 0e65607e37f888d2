namespace Brimzel.Character;

// Moves that are not steered: pushes, lunges, and the scripted steps of bots. One runs at a time.
public partial class CharacterMove
{
    // The turns of a forced move from the character's facing, in degrees.
    public const float Forward = 0;
    public const float Backward = 180;

    const float PunchPeriod = 0.3f;
    const float ConfusedLegSeconds = 1.5f;
    const float ConfusedSpread = 1.6f;

    /// <summary>Turns a frame's way round the target into the velocity of an evasion.</summary>
    const float EvasionBoost = 100;

    Routine? currentMove;
    Action<bool>? _forceMoveFinished;
    float _forceMoveRunTime;
    float _forceMOveDuration;
    float _forceMovePercent;

    public delegate float EasingFunction(float start, float end, float value);

    /// <summary>The curves of a forced move, numbered as messages and clips name them, and as <see cref="Ease"/> is.</summary>
    public enum EaseType
    {
        linear,
        easeInQuad, easeOutQuad, easeInOutQuad,
        easeInCubic, easeOutCubic, easeInOutCubic,
        easeInQuart, easeOutQuart, easeInOutQuart,
        easeInQuint, easeOutQuint, easeInOutQuint,
        easeInSine, easeOutSine, easeInOutSine,
        easeInExpo, easeOutExpo, easeInOutExpo,
        easeInCirc, easeOutCirc, easeInOutCirc,
        spring,
        easeInBounce, easeOutBounce, easeInOutBounce,
        easeInBack, easeOutBack, easeInOutBack,
        easeInElastic, easeOutElastic, easeInOutElastic,
        Max,
    }

    public enum eDirection
    {
        Front,
        Left,
        Right,
        Back,
        Max,
    }

    public static EasingFunction GetEasingFunction(EaseType easeType) =>
        (start, end, value) => CurveOf(easeType).Apply(start, end, value);

    /// <summary>The curve for angles in degrees: it turns the short way round.</summary>
    public static float clerp(float start, float end, float value) => start + Maths.DeltaAngle(start, end) * value;

    /// <summary>A shudder about 0 that dies away.</summary>
    public static float punch(float amplitude, float value) =>
        value is 0 or 1 ? 0 : amplitude * MathF.Pow(2, -10 * value) * MathF.Sin(value * MathF.Tau / PunchPeriod);

    /// <summary>Carries it a distance along its facing, turned by so many degrees.</summary>
    /// <param name="isMovePhysics">Walls and other characters stop it.</param>
    /// <param name="onFinished">Hears true at the end of the way, false when the move is stopped or replaced.</param>
    public void ForceMove(
        float degree, float time, float distance, EaseType easeType, bool isMovePhysics = true, Action<bool>? onFinished = null) =>
        Begin(Glide(degree, time, distance, CurveOf(easeType), isMovePhysics), onFinished);

    public void ForceRandomMove(float time, float speed, eDirection direction, Action<bool>? onFinished = null) =>
        Begin(Stride(time, speed, direction), onFinished);

    /// <summary>Circles round <see cref="Target"/>, or walks ahead without one.</summary>
    public void ForceEvasionMove(float time, float speed, bool isLeftMove, Action<bool>? onFinished = null) =>
        Begin(Circle(time, speed, isLeftMove), onFinished);

    /// <summary>Wanders aimlessly until it is stopped.</summary>
    public void ConfuseMove(float speed) => Begin(Wander(speed), null);

    public void StopForceMove()
    {
        ForceMoveFinishedAction(false);
        currentMove?.Stop();
        currentMove = null;
        Velocity = Vector3.Zero;
    }

    public void ForceMoveFinishedAction(bool completed)
    {
        // Forgotten before it is called, since it may begin the next move.
        var finished = _forceMoveFinished;
        _forceMoveFinished = null;
        finished?.Invoke(completed);
    }

    /// <summary>Takes the running <see cref="ForceMove"/> one frame further; one without a duration is over at once.</summary>
    public void UpdatePercentage()
    {
        _forceMoveRunTime += Time.Delta;
        _forceMovePercent = _forceMoveRunTime < _forceMOveDuration ? _forceMoveRunTime / _forceMOveDuration : 1;
    }

    static Ease CurveOf(EaseType easeType) => easeType is > EaseType.linear and < EaseType.Max ? (Ease)easeType : Ease.Linear;

    void Begin(IEnumerator<Wait> move, Action<bool>? onFinished)
    {
        StopForceMove();
        _forceMoveFinished = onFinished;
        currentMove = Run(move);
    }

    void Finish()
    {
        Velocity = Vector3.Zero;
        ForceMoveFinishedAction(true);
    }

    void Walk(Vector3 velocity)
    {
        Velocity = velocity;
        Capsule.Move(velocity * Time.Delta);
    }

    IEnumerator<Wait> Glide(float degree, float time, float distance, Ease ease, bool isMovePhysics)
    {
        var start = Node.WorldPosition.Flat();
        var way = Maths.Heading(Node.Yaw + degree) * distance;
        var last = start;
        (_forceMoveRunTime, _forceMovePercent, _forceMOveDuration) = (0, 0, time);
        while (_forceMovePercent < 1)
        {
            yield return Wait.Frame;

            UpdatePercentage();
            var point = start + way * (_forceMovePercent < 1 ? ease.Apply(_forceMovePercent) : 1);
            Velocity = point - last;
            last = point;
            if (isMovePhysics)
                Capsule.Move(Velocity);
            else
                Node.WorldPosition = point;
        }

        Finish();
    }

    IEnumerator<Wait> Stride(float time, float speed, eDirection direction)
    {
        for (var elapsed = 0f; elapsed <= time; elapsed += Time.Delta)
        {
            Walk(speed * direction switch
            {
                eDirection.Left => -Node.Right,
                eDirection.Right => Node.Right,
                eDirection.Back => -Node.Forward,
                _ => Node.Forward,
            });
            yield return Wait.Frame;
        }

        Finish();
    }

    IEnumerator<Wait> Circle(float time, float speed, bool isLeftMove)
    {
        var radius = Target is null ? 0 : Vector3.Distance(Node.WorldPosition, Target.WorldPosition);
        for (var elapsed = 0f; elapsed <= time; elapsed += Time.Delta)
        {
            if (Target is { } target && radius != 0)
            {
                var degrees = speed * Time.Delta / radius * Maths.ToDegrees;
                var offset = (Node.WorldPosition - target.WorldPosition).Flat();
                Walk((offset.Turned(Maths.FromYaw(isLeftMove ? degrees : -degrees)) - offset) * EvasionBoost);
                LookRotation(target);
            }
            else
            {
                Walk(Node.Forward * speed);
            }

            yield return Wait.Frame;
        }

        Finish();
    }

    IEnumerator<Wait> Wander(float speed)
    {
        while (true)
        {
            var direction = new Vector3(Rand.Range(-ConfusedSpread, ConfusedSpread), 0, Rand.Range(-ConfusedSpread, ConfusedSpread));
            Face(direction);
            for (var elapsed = 0f; elapsed < ConfusedLegSeconds; elapsed += Time.Delta)
            {
                Walk(direction.Limited(1) * speed);
                yield return Wait.Frame;
            }
        }
    }
}
