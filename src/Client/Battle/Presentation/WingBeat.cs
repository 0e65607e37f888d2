namespace Client;

/// <summary>Beats the wings on the back of the hero who wears its node.</summary>
public sealed class WingBeat : Component
{
    const float Seconds = 2.6f;
    const float Sweep = 14;
    const float Lift = 7;

    float age;

    protected override void OnHide() => Turn(0);

    protected override void LateFrame()
    {
        age += Time.Delta;
        Turn(MathF.Sin(age * MathF.Tau / Seconds));
    }

    void Turn(float beat)
    {
        var skeleton = Node.Up<Skeleton>();
        skeleton?.Find("wingL")?.Angles = new Vector3(0, Sweep, Lift) * beat;
        skeleton?.Find("wingR")?.Angles = new Vector3(0, -Sweep, -Lift) * beat;
    }
}
