/*
 * Fills an ability's text by choosing, from its type, which values and table factors the text
 * receives, and which of them are turned from fractions into percentages.
 */
using Tolvan;

// The texts of abilities.
public static partial class EquipmentUtil
{
    /// <summary>The text of an ability with its values filled in, rates as percentages; empty for no ability.</summary>
    public static string GetArmorAbilityText(eAbilityType type, string? abilityKey, float value1, float value2)
    {
        if (type == eAbilityType.None || abilityKey is null or "" or "none")
            return "";

        var factors = FactorREFData.Instance.data;
        // The order within each list has to match the placeholders of the text. A type named in no
        // group falls to the last arm as a rate, so 0.25 is passed as 25; a new flat ability must
        // be added above, or it shows a hundredfold. AutoHeal needs entry 2 of its conditions to
        // exist.
        object[] arguments = type switch
        {
            eAbilityType.DamageVariableAttack123 or eAbilityType.DamageEffectImmune or eAbilityType.AniHeroDeath_MaxHp
                or eAbilityType.HealAddPlus or (>= eAbilityType.BleedDamageAdd_Rate and <= eAbilityType.BattleRewardExpe1Plus)
                or > eAbilityType.CriticalDamageRate_Sub => [],
            eAbilityType.Stamina or eAbilityType.HpMax or eAbilityType.MonsterKillCredit_Add or eAbilityType.MonsterToDamage_Add
                or eAbilityType.GearAttackDamage or eAbilityType.StartCreditAdd or eAbilityType.TimeOrbGet
                or eAbilityType.AdditionalDamage => [value1],
            eAbilityType.MinHp_Attack_Rate => [value1 * 100, factors.ArmorAbilityType25HpCondition],
            eAbilityType.AutoHeal => [value1, factors.ArmorAbilityType26Conditions[2]],
            eAbilityType.BloodSucker or eAbilityType.DefenceDamageSub_AttackNum_Rate => [value1, value2 * 100],
            eAbilityType.PlayerKill_GearLv or eAbilityType.PlayerKill_MaxHpHp => [value1, value2],
            eAbilityType.PlayerKill_Critical => [value1 * 100, value2],
            _ => [value1 * 100],
        };
        return GameTextManager.GetText(abilityKey, arguments);
    }
}
