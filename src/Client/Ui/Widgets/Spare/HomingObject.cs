/// <summary>A flight that its layout sets up entirely, and that is flown again each time its node is shown.</summary>
public sealed class HomingObject : Component
{
    public bool worldSpace = true;
    public Node? destination;
    public float duration = 1;
    public Curve? curve_default;
    public Curve? curve_x;
    public Curve? curve_y;
    public Curve? curve_z;

    Vector3 _startPosition;
    Vector3 _to;
    int steps;

    public void RestartStyle() => (steps, _to) = (0, destination?.PlaceIn(worldSpace) ?? _to);

    protected override void OnCreate() => _startPosition = Node.PlaceIn(worldSpace);

    protected override void OnShow() => RestartStyle();

    protected override void FixedStep()
    {
        var curves = new UICurveSet(duration, curve_default, curve_x, curve_y, curve_z);
        if (steps < curves.Steps)
            Node.PutIn(worldSpace, curves.PlaceAt(_startPosition, _to, ++steps / (float)curves.Steps));
    }
}
