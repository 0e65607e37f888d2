namespace Brimzel.Character;

/// <summary>A blow of the hammer itself, which its clip arms.</summary>
public sealed class GiantHammerEpic : SpecialSkill
{
    protected override bool FiresAtOnce => true;
}
