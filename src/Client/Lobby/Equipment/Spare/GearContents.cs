/*
 * Fills a weapon's rows with raw values and, beside them, those of the weapon the hero holds.
 * SetData clears the rows and passes AbilityElement.Show one function for the given item and one
 * for the worn, both reading through ValueOf.
 */
using Brimzel.Character;

/// <summary>The raw values of a weapon's rows.</summary>
public sealed class GearContents : Component
{
    /// <summary>Fills the rows that have no value yet.</summary>
    const float Filler = 99;

    public AbilityElement[] abilityElements = [];

    public enum GearAbility
    {
        DamageBase,
        AttackSpeed,
        Weight,
        CriticalChanceBase,
        CriticalDamageRateBase,
        temp5,
        temp6,
        temp7,
    }

    public void SetData(EquipmentModel equipmentModel)
    {
        Array.ForEach(abilityElements, row => row.Clear());
        if (ModelCenter.Player.CurrentHero?.EquippedGear is not { } worn)
            return;

        // No comparison is passed when the item is itself the worn one, or the worn one has id 0.
        AbilityElement.Show<GearAbility>(
            abilityElements,
            ability => ValueOf(equipmentModel, ability),
            worn == equipmentModel || worn.Id == 0 ? null : ability => ValueOf(worn, ability));
    }

    static float ValueOf(EquipmentModel item, GearAbility ability) => ability switch
    {
        GearAbility.DamageBase => item.GearData!.DamageBase,
        GearAbility.Weight => item.EquipmentData.Weight,
        GearAbility.CriticalChanceBase => item.GearData!.CriticalChanceBase,
        GearAbility.CriticalDamageRateBase => item.GearData!.CriticalDamageRateBase,
        _ => Filler,
    };
}
