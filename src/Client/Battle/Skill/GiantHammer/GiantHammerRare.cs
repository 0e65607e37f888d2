namespace Brimzel.Character;

/// <summary>A war cry that strengthens the hero.</summary>
public sealed class GiantHammerRare : FiringSkill
{
    protected override bool TurnsToAim => false;
}
