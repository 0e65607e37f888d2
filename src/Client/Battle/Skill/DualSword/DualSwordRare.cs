namespace Brimzel.Character;

/// <summary>Surrounds the hero with blades that hurt for a while.</summary>
public sealed class DualSwordRare : FiringSkill
{
    protected override bool TurnsToAim => false;
}
