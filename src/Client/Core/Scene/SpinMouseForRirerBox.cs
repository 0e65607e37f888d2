/// <summary>Lets a finger set a closed box spinning; it slows down once the finger has lifted.</summary>
public sealed class SpinMouseForRirerBox : SpinMouse
{
    const float TopSpeed = 700;

    bool isPress;
    int directionX;

    /// <summary>Degrees a second.</summary>
    public float currentSpeed { get; private set; }

    /// <summary>The speed at which the slowing ends.</summary>
    public float autoRotateSpeed { get; set; }

    /// <summary>The speed lost in every frame, however long that is.</summary>
    public float resistance { get; set; } = 20;

    public void StopSpin() => currentSpeed = autoRotateSpeed;

    protected override void OnPress(bool pressed) => isPress = pressed;

    protected override void OnDrag(Vector2 step)
    {
        // A tap opens the box, and a finger that has turned it means no tap.
        Finger.Current?.ClickOnlyIfNear();
        currentSpeed = Math.Min(step.LengthSquared(), TopSpeed);
        directionX = -Math.Sign(step.X);
    }

    protected override void Frame()
    {
        if (!isPress && currentSpeed > autoRotateSpeed)
            currentSpeed = Math.Max(currentSpeed - resistance, autoRotateSpeed);

        (target ?? Node).Rotation *= Maths.FromYaw(directionX * currentSpeed * Time.Delta);
    }
}
