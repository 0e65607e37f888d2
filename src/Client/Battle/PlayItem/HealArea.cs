namespace Brimzel.PlayItem;

/// <summary>The healing ground that the best blink leaves where it arrives.</summary>
public sealed class HealArea : BuffAreaObject
{
    List<ParticleSystemColorChange>? praticleColorChanges;

    public override void Prepare(Design.PlayItem item, sbyte ownerTeam) => Set(HeroManager.Instance.IsMyTeam(ownerTeam));

    public void Set(bool isUseMyTeam)
    {
        foreach (var part in praticleColorChanges ??= ParticleSystemColorChange.Below(Node))
            part.ChangeColor(isUseMyTeam);
    }
}
