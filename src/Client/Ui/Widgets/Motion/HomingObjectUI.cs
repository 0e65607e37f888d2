/// <summary>An icon that code sends on a flight from one point to another, and that reports its arrival.</summary>
public sealed class HomingObjectUI : Component
{
    public bool worldSpace = true;

    /// <summary>It flies whenever it is shown.</summary>
    public bool isPlayEnabled;

    /// <summary>With both of these set, they hold over the points that code gives.</summary>
    public Node? startTransform;
    public Node? destination;

    Vector3 _from;
    Vector3 _to;
    int steps;
    Action<HomingObjectUI>? onFinished;

    public UICurveSet curveSet { get; private set; }
    public bool isPlay { get; private set; }

    public void SetHomingObjectUI(Vector3 start, Vector3 end, UICurveSet curves, bool isWorldSpace = true)
    {
        (_from, _to, worldSpace) = (start, end, isWorldSpace);
        SetHomingObjectUI(curves);
    }

    public void SetHomingObjectUI(UICurveSet curves)
    {
        curveSet = curves;
        Ready();
    }

    /// <summary>Goes to the start.</summary>
    public void Ready()
    {
        if (startTransform != null && destination != null)
            (_from, _to) = (startTransform.PlaceIn(worldSpace), destination.PlaceIn(worldSpace));
        steps = 0;
        Node.PutIn(worldSpace, _from);
    }

    public void Play(Action<HomingObjectUI>? onArrived = null)
    {
        Node.Active = true;
        (onFinished, isPlay) = (onArrived, true);
    }

    protected override void OnShow()
    {
        Ready();
        if (isPlayEnabled)
            Play();
    }

    protected override void FixedStep()
    {
        if (!isPlay)
            return;

        if (steps < curveSet.Steps)
        {
            Node.PutIn(worldSpace, curveSet.PlaceAt(_from, _to, ++steps / (float)curveSet.Steps));
            return;
        }

        isPlay = false;
        onFinished?.Invoke(this);
    }
}
