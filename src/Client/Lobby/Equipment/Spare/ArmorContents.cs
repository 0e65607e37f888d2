/*
 * Fills the rows for one piece of armour, compared with what the current hero wears on the same
 * part: SetData clears them, then gives AbilityElement.Show a reader over ValueOf for each item.
 */
using Brimzel.Character;

/// <summary>The raw values of a piece of armour's rows.</summary>
public sealed class ArmorContents : Component
{
    public AbilityElement[] abilityElements = [];

    /// <summary>
    /// Show pairs rows with members in value order and prints the member names, so reordering or
    /// renaming changes what the player sees.
    /// </summary>
    public enum ArmorAbility
    {
        HitPoint,
        Stamina,
        Toughness,
        CriticaltResist,
        Visibility,
        DamageEffectResist,
        BeParriedRecorvery,
        ConditionRecorvery,
    }

    public void SetData(EquipmentModel equipmentModel)
    {
        // Runs before the early return, so the rows stay blank when nothing is worn on that part.
        Array.ForEach(abilityElements, row => row.Clear());
        if (ModelCenter.Player.CurrentHero?.ItemOn(equipmentModel.EquipParts) is not { } worn)
            return;

        AbilityElement.Show<ArmorAbility>(
            abilityElements,
            ability => ValueOf(equipmentModel, ability),
            worn == equipmentModel ? null : ability => ValueOf(worn, ability));
    }

    static float ValueOf(EquipmentModel item, ArmorAbility ability) => item.ArmorData is not { } armor ? 0 : ability switch
    {
        ArmorAbility.HitPoint => armor.HitPoint,
        ArmorAbility.Stamina => armor.Stamina,
        ArmorAbility.Toughness => armor.Toughness,
        ArmorAbility.CriticaltResist => armor.CriticaltResist,
        ArmorAbility.Visibility => armor.Visibility,
        ArmorAbility.DamageEffectResist => armor.DamageEffectResist,
        ArmorAbility.BeParriedRecorvery => armor.BeParriedRecorvery,
        _ => armor.ConditionRecorvery,
    };
}
