/// <summary>Tilts an effect by chance each time it is shown.</summary>
public sealed class EffectRandomRotation : Component
{
    const float MostTilt = 90;

    public Node randomTarget = null!;

    public void Effect_RandomRotation() => randomTarget.WorldRotation = Maths.FromAngles(Rand.Range(-MostTilt, MostTilt), 0, 0);

    protected override void OnShow() => Effect_RandomRotation();
}
