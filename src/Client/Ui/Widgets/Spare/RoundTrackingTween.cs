/// <summary>Moves its node round an ellipse about its parent's origin.</summary>
public sealed class RoundTrackingTween : Component
{
    /// <summary>Radians a second.</summary>
    public float speed = 5;
    public float width = 4;
    public float height = 7;

    float timeCounter;

    protected override void Frame()
    {
        timeCounter = (timeCounter + (Time.Delta * speed)) % MathF.Tau;
        Node.Position = new Vector3(width * MathF.Cos(timeCounter), height * MathF.Sin(timeCounter), 0);
    }
}
