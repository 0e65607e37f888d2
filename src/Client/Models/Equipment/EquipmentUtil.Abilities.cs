/*
 * Works out what worn armour gives a hero. GetSetEffect gives the text of the set's abilities once
 * IsOfOneBrand has found a full set. The calculations go piece by piece: the overload taking an
 * Armor passes both its abilities to the one taking a type, which adds to the caller's running
 * total if the type fits.
 */
using Brimzel.Design;
using Tolvan;

// What armour adds to its wearer: as a set, and to the damage of the weapon.
public static partial class EquipmentUtil
{
    /// <summary>Whether the hero wears armour on head, body and back, and all of one brand.</summary>
    public static bool IsOfOneBrand(Hero hero) =>
        hero is { EquippedHead.EquipmentData: { } head, EquippedBody.EquipmentData: { } body, EquippedCape.EquipmentData: { } cape }
        && head.EquipmentCategory == body.EquipmentCategory && body.EquipmentCategory == cape.EquipmentCategory;

    /// <returns>Whether there is one, as with <see cref="IsOfOneBrand"/>.</returns>
    public static bool GetSetEffect(Hero hero, out string text)
    {
        // Without a full set the text is filled all the same, so only the return value tells
        // whether an effect applies.
        if (!IsOfOneBrand(hero))
        {
            text = GameTextManager.GetText(GameTextTag.armor_set_2);
            return false;
        }

        // Finding no abilities leaves the text empty, yet the result is still true.
        var abilities = EquipmentSetAbilityData.Instance.FindSetAbilityData([.. hero.WornArmor.Select(piece => piece.Id)]) ?? [];
        // Rates are held as fractions: 0.5 is shown as 50 for a percentage type.
        text = string.Join(", ", abilities.Select(ability => GameTextManager.GetText(
            ability.ExplanationKey, ability.AbilityValue1 * (IsPercentage((eAbilityType)ability.AbilityType) ? 100 : 1))));
        return true;
    }

    public static void CalculateDamage(Armor? armor, ref float damage)
    {
        if (armor == null)
            return;

        CalculateDamage((eAbilityType)armor.Ability1Type, armor.Ability1Value1, ref damage);
        CalculateDamage((eAbilityType)armor.Ability2Type, armor.Ability2Value1, ref damage);
    }

    public static void CalculateDamage(eAbilityType type, float value, ref float damage)
    {
        // With damage at 100, a GearAttackDamage of 20 makes 120; a GearAttackDamage_Rate leaves
        // 100.
        if (type == eAbilityType.GearAttackDamage)
            damage += value;
    }

    public static void CalculateDamageVariable(Armor? armor, int attackIndex, ref float variable)
    {
        if (armor == null)
            return;

        CalculateDamageVariable((eAbilityType)armor.Ability1Type, armor.Ability1Value1, attackIndex, ref variable);
        CalculateDamageVariable((eAbilityType)armor.Ability2Type, armor.Ability2Value1, attackIndex, ref variable);
    }

    public static void CalculateDamageVariable(eAbilityType type, float value, int attackIndex, ref float variable)
    {
        // The index counts from 0 and the type names from 1: DamageVariableAttack2 adds its value
        // at index 1 only.
        if ((type, attackIndex) is (eAbilityType.DamageVariableAttack1, 0) or (eAbilityType.DamageVariableAttack2, 1)
            or (eAbilityType.DamageVariableAttack3, 2))
        {
            variable += value;
        }
    }

    /// <summary>
    /// The range goes by the enum's numbers, so a type added inside it counts as a percentage
    /// unless excluded here.
    /// </summary>
    static bool IsPercentage(eAbilityType type) => type is eAbilityType.GearAttackDamage_Rate
        or (>= eAbilityType.CriticaltResist and <= eAbilityType.BleedImmune
            and not (eAbilityType.Stamina or eAbilityType.HpMax or eAbilityType.MonsterKillCredit_Add
                or eAbilityType.MonsterToDamage_Add or eAbilityType.AutoHeal or eAbilityType.DamageVariableAttack123
                or eAbilityType.GearAttackDamage or eAbilityType.StartCreditAdd));
}
