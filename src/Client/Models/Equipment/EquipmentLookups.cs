/*
 * Builds the display texts for armour abilities, skin abilities and special skills, and lists the
 * skin sets. The methods are extensions of the data tables, and they fill localised texts with
 * values from the item's own row.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextManager;

namespace Client;

/// <summary>The texts that describe armour, skins and special skills.</summary>
public static class EquipmentLookups
{
    extension(ArmorData _)
    {
        // Any value other than Type2 gives the first ability, which has just one value, so 0 is
        // passed as the second.
        public string GetArmorPassiveAbliltyText(Armor armor, ArmorData.ePassiveAbility passiveAbility) =>
            passiveAbility == ArmorData.ePassiveAbility.Type2
                ? EquipmentUtil.GetArmorAbilityText(
                    (eAbilityType)armor.Ability2Type, armor.ArmorPassiveAbility2Key, armor.Ability2Value1, armor.Ability2Value2)
                : EquipmentUtil.GetArmorAbilityText(
                    (eAbilityType)armor.Ability1Type, armor.ArmorPassiveAbility1Key, armor.Ability1Value1, 0);
    }

    extension(SkinData skins)
    {
        /// <summary>Empty for a skin without an ability, and for the abilities that skins do not describe.</summary>
        public string GetPassiveAbilityText(Skin? skin)
        {
            // Rejects a null skin and a key that is null, empty or "none", and otherwise takes key
            // and value out in one step.
            if (skin is not { SkinPassiveAbility1Key: not (null or "" or "none") and var key, Ability1Value1: var value })
                return "";

            // The first group holds fractions shown as percentages, so 0.05 becomes 5. The second
            // shows the value as it is. ChilledMoveSpeedSubSet stores what remains, so 0.7 is
            // shown as a loss of 30.
            return (eAbilityType)skin.Ability1Type switch
            {
                eAbilityType.SpeedAll_Rate or eAbilityType.HpMax_Rate or eAbilityType.CriticalChance or eAbilityType.Stamina_Rate
                    or eAbilityType.BeParriedRecorvery or eAbilityType.Weight_SubRate or eAbilityType.ConditionRecorvery
                    or eAbilityType.StaminaIncreaseCombat_Rate or eAbilityType.Luck_Add => GetText(key, value * 100),
                eAbilityType.BurningDamageSub or eAbilityType.BattleRewardEnergy1Plus
                    or eAbilityType.BattleRewardExpe1Plus => GetText(key, value),
                eAbilityType.AutoHeal => GetText(key, value, skins.Tables.Factors.ArmorAbilityType26Conditions[2]),
                eAbilityType.ChilledMoveSpeedSubSet => GetText(key, (1 - value) * 100),
                eAbilityType.FootPrintTime => GetText(key),
                _ => "",
            };
        }
    }

    extension(SkinSetData sets)
    {
        // Keeps the order of GetOrderedSets.
        public List<SkinSetInfo> GetSkinSetList() => sets.GetOrderedSets().ConvertAll(set => new SkinSetInfo(set.Id));
    }

    extension(SkillData _)
    {
        // Only the second text receives the wait time.
        public string GetSpecialSkillDesc(Skill skill) =>
            $"{GetText(skill.ExplanationKey)}\n{GetText(skill.ExplanationKey2, skill.ControlWaitMaxTime)}";
    }
}
