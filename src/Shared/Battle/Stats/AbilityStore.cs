using Brimzel.Character;
using Tolvan;

namespace Shared;

/// <summary>The special abilities of all that a hero wears, folded into one number a type where the type allows it.</summary>
public sealed class AbilityStore
{
    readonly Dictionary<eAbilityType, float> values = [];

    /// <summary>The abilities that keep both their values, in the order in which they were collected.</summary>
    public List<AbilityInfo> Entries { get; } = [];

    public float this[eAbilityType type] => values.GetValueOrDefault(type);

    /// <summary>What the hero's weight is multiplied by.</summary>
    public float WeightFactor => values.GetValueOrDefault(eAbilityType.Weight_SubRate, 1);

    public void Clear()
    {
        values.Clear();
        Entries.Clear();
    }

    public void Add(eAbilityType type, float first, float second = 0)
    {
        if (KeepsBothValues(type))
            Entries.Add(new AbilityInfo { AbilityType = type, Value1 = first, Value2 = second });
        else if (type != eAbilityType.None)
            AddAbilityValue(type, first);
    }

    public void AddAbilityValue(eAbilityType type, float value) => values[type] = type switch
    {
        eAbilityType.Weight_SubRate => (1 - value) * WeightFactor,
        eAbilityType.FootPrintTime => Math.Min(value, values.GetValueOrDefault(type, value)),
        _ => this[type] + value,
    };

    static bool KeepsBothValues(eAbilityType type) =>
        type is (>= eAbilityType.TimeOrbGet and <= eAbilityType.PlayerKill_Critical)
            or eAbilityType.DefenceDamageSub_AttackNum_Rate;
}
