/// <summary>A dolly zoom for trying out camera distances: the target keeps its size while the camera moves.</summary>
public sealed class PinchZoom : Component
{
    const float DollySpeed = 5;

    public Node? target;
    public bool enableTest;

    /// <summary>The height in metres that the picture shows at the target.</summary>
    public float TestValue = 1;

    public float InitHeightAtDistance { get; private set; }

    public bool IsDollyZoom { get; private set; }

    Camera Lens => field ??= Node.Ensure<Camera>();

    public static float FOVForHeightAndDistance(float height, float distance) =>
        2 * MathF.Atan(height / 2 / distance) * Maths.ToDegrees;

    public void StartDZ()
    {
        if (target == null)
            return;

        InitHeightAtDistance = 2 * DistanceTo(target) * MathF.Tan(Lens.Fov / 2 * Maths.ToRadians);
        IsDollyZoom = true;
    }

    public void StopDZ() => IsDollyZoom = false;

    protected override void Frame()
    {
        if (enableTest)
            target ??= HeroManager.Instance.MyHero?.Node;

        if (target == null || !(enableTest || Input.Touches.Length == 2))
            return;

        Lens.Fov = FOVForHeightAndDistance(TestValue, DistanceTo(target));
        Node.WorldPosition += Node.Forward * Input.Axis("Vertical") * Time.Delta * DollySpeed;
    }

    float DistanceTo(Node other) => Vector3.Distance(Node.WorldPosition, other.WorldPosition);
}
