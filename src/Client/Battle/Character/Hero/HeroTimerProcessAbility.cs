using Tolvan;

namespace Brimzel.Character;

/// <summary>An ability that grants its value at intervals of so many seconds.</summary>
public sealed class HeroTimerProcessAbility
{
    public eAbilityType Type { get; set; }
    public float Time { get; set; }
    public float Value { get; set; }
}
