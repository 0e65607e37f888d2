namespace Brimzel.Character;

/// <summary>Strikes all around, and strengthens the hero.</summary>
public sealed class HammerEpic : CircleSkill
{
    protected override bool TurnsToAim => false;
}
