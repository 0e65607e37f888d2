/// <summary>An effect that flies along curves to a point, or after a moving node.</summary>
public sealed class EffectSystemHommingObject : EffectSystem
{
    public float moveTime = 1;

    /// <summary>The share of the way that is covered at each share of the time.</summary>
    public Curve curve_default = Curve.Linear;

    // How far it strays from the straight line, in metres.
    public Curve? curve_x;
    public Curve? curve_y;
    public Curve? curve_z;

    Node? followed;
    Vector3 from;
    Vector3 to;

    /// <summary>The share of <see cref="moveTime"/> that has passed.</summary>
    public float playTime { get; private set; }

    /// <summary>Without a way to fly there is nothing to show.</summary>
    public override void Show(Action? onFinished = null)
    {
    }

    public void Show(Vector3 startPosition, Node target, bool isFixedTargetPos, Action? onFinished)
    {
        Show(startPosition, target.WorldPosition, onFinished);
        followed = isFixedTargetPos ? null : target;
    }

    public void Show(Vector3 startPosition, Vector3 destPosition, Action? onFinished)
    {
        playTime = 0;
        followed = null;
        from = startPosition;
        to = destPosition;
        Node.WorldPosition = from;
        base.Show(onFinished);
    }

    protected override void FixedStep()
    {
        if (playTime >= 1)
            return;

        playTime = MathF.Min(playTime + (Time.Step / moveTime), 1);
        if (followed is { IsAlive: true })
            to = followed.WorldPosition;

        var astray = new Vector3(curve_x?.At(playTime) ?? 0, curve_y?.At(playTime) ?? 0, curve_z?.At(playTime) ?? 0);
        Node.WorldPosition = Vector3.Lerp(from, to, curve_default.At(playTime)) + astray;
    }
}
