using Tolvan;

namespace Brimzel.Character;

/// <summary>A special ability whose two values cannot be folded into one number.</summary>
public sealed class AbilityInfo
{
    public eAbilityType AbilityType { get; set; }
    public float Value1 { get; set; }
    public float Value2 { get; set; }
}
