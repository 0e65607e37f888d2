namespace Brimzel.PlayItem;

/// <summary>A hole that gathers for a moment, and then collapses.</summary>
public sealed class Blackhole : BuffAreaObject
{
    public EffectSystem preDelayEffect = null!;
    public EffectSystem splashEffect = null!;

    public override void Prepare(Design.PlayItem item, sbyte ownerTeam) => Set(item);

    public void Set(Design.PlayItem data)
    {
        splashEffect.Stop();
        preDelayEffect.SetDuration(data.PreDelayTime);
        preDelayEffect.Show(() => splashEffect.Show());
    }
}
