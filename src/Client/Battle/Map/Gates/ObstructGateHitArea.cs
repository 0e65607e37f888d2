namespace Brimzel.Map;

/// <summary>Where weapons meet an obstruct gate, with the gauge of its life.</summary>
public sealed class ObstructGateHitArea : Component
{
    public Renderer lifeGage = null!;

    public ObstructGate targetGate => field ??= Node.Up<ObstructGate>()!;

    public void SetGage(float value) => lifeGage.Set(ShaderPropertyToID.Instance.RadialGage, value);
}
