/*
 * Fills the original block of a hero's statistics from the loadout and the design tables. Wear
 * runs the steps in a fixed order: it looks up the rows, resets the block, gathers the abilities
 * of all worn items into Abilities, copies the hero's base values, adds weapon and armour, and
 * only then applies rates, abilities and the weight class. The order matters because later steps
 * multiply or read what earlier ones have summed. The steps share Original, Abilities, Gear,
 * Loadout, row and droneAbilities, so none of them stands on its own. The current block is left as
 * it was.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared;

public sealed partial class HeroBuild
{
    /// <summary>Builds the original block from nothing. <see cref="Update"/> then brings the current one up to date.</summary>
    public void Wear(Loadout loadout)
    {
        // The lookup comes first so that an unknown hero throws before any field has changed and
        // the previous build stays whole.
        row = tables.Character.GetData(loadout.HeroId) ?? throw new ArgumentException($"There is no hero {loadout.HeroId}.");
        Loadout = loadout;
        // Gear is set only when there is a weapon, which is why the steps below may use the weapon
        // without a null check once Gear is not null.
        Gear = loadout.Weapon is { } weapon ? tables.Gear.GetData(weapon.Id) : null;
        droneAbilities = loadout.DroneId > 0 ? tables.Drone.GetAbilityList(loadout.DroneId) : [];
        // Empty slots drop out here, so the length tells how many pieces are worn, and the order
        // is always head, cape, body.
        WornItem[] armor = [.. new[] { loadout.Head, loadout.Cape, loadout.Body }.OfType<WornItem>()];

        // Many steps below add to the block, so without the reset a second call would pile new
        // gear on top of the old.
        Original.Init();
        // Abilities come before the weapon because AddWeapon already reads the damage and guard
        // abilities.
        CollectAbilities(armor);
        TakeBaseValues();

        if (Gear is not null)
            AddWeapon(Gear, loadout.Weapon!);

        foreach (var piece in armor)
            SetArmorAbilityOriginalStat(piece);

        // Rates wait until the armour is in, since they multiply its stamina as well as the hero's
        // own.
        ApplyRates();
        TakeDirectAbilities();
        TakeAbilityEntries();
        ApplyWeightClass();

        // The rate covers the flat ability but not the drone's bonus. With 1000 hit points, a flat
        // 100, a rate of 0.1 and a drone bonus of 50 the result is 1260, before the cap.
        var hitPoints = (Original.HitPointMax + Abilities[eAbilityType.HpMax]) * (Abilities[eAbilityType.HpMax_Rate] + 1);
        Original.HitPointMax = Math.Min(hitPoints + DroneBonus(eDroneAbility.AddHpMax), tables.Factors.IngameLimitMaxHp);
    }

    /// <summary>
    /// The order of collecting is the order of Abilities.Entries, and TakeAbilityEntries lets the
    /// last blood-sucker entry set the threshold, so moving a step can change the result.
    /// </summary>
    void CollectAbilities(WornItem[] armor)
    {
        const int FullSet = 3;

        Abilities.Clear();
        if (Gear is not null)
            Collect(Gear.Ability1Type, Gear.Ability1Value1, Gear.Ability1Value2);

        if (armor.Length == FullSet)
        {
            // No matching set counts as an empty list. Only the first value is passed on, so an
            // ability that keeps both gets 0 as its second.
            foreach (var set in tables.EquipmentSetAbility.FindSetAbilityData(Array.ConvertAll(armor, piece => piece.Id)) ?? [])
                Collect(set.AbilityType, set.AbilityValue1);
        }

        foreach (var piece in armor)
            CollectFromArmor(piece);

        if (Gear is not null)
            CollectFromAwakening(Loadout.Weapon!);

        foreach (var piece in armor)
            CollectFromAwakening(piece);

        if (Loadout.Costume is { } costume)
            Collect(costume.Ability1Type, costume.Ability1Value1);
    }

    /// <summary>
    /// Row, soul and skin are looked up separately: a piece without an armour row can still give
    /// the abilities of its soul and skin.
    /// </summary>
    void CollectFromArmor(WornItem piece)
    {
        if (tables.Armor.GetData(piece.Id) is { } armor)
        {
            Collect(armor.Ability1Type, armor.Ability1Value1);
            Collect(armor.Ability2Type, armor.Ability2Value1, armor.Ability2Value2);
        }

        if (piece.SoulId > 0 && tables.ArmorSouls.GetData(piece.SoulId) is { } soul)
            Collect(soul.AbilityType, soul.AbilityValue1);

        if (piece.Skin is { } skin)
            Collect(skin.Ability1Type, skin.Ability1Value1);
    }

    void CollectFromAwakening(WornItem item)
    {
        // Whatever the two awakening slots hold is ignored while the item is not awakened.
        if (item.Awakening == eEquipmentAwakening.None)
            return;

        Collect(item.Awakening1.Type, item.Awakening1.Value);
        Collect(item.Awakening2.Type, item.Awakening2.Value);
    }

    /// <summary>
    /// The tables hold ability types as plain integers. AbilityStore.Add drops the None type, so
    /// callers need not test for an empty ability slot.
    /// </summary>
    void Collect(int type, float first, float second = 0) => Abilities.Add((eAbilityType)type, first, second);

    /// <summary>
    /// These lines assign rather than add, so they must run before AddWeapon and the armour step or
    /// they would wipe out the gear's share.
    /// </summary>
    void TakeBaseValues()
    {
        Original.BodySize = row.Bodysize;
        Original.HeroSex = (eSex)row.Sex;
        Original.HitPointMax = row.HitPoint;
        Original.HyperArmorMax = row.HyperArmor;
        Original.HyperArmor = row.HyperArmor;
        Original.ConditionRecorvery = row.ConditionRecorvery;
        Original.BeParriedRecorvery = row.BeParriedRecorvery;
        Original.DamageEffectResist = row.DamageEffectResist;
        Original.Luck = row.Luck;
        Original.StaminaMax = row.Stamina;
        Original.StaminaIncreaseGuard = row.StaminaIncreaseGuard;
        Original.StaminaIncreaseCombat = row.StaminaIncreaseCombat;
        Original.StaminaIncreaseNormal = row.StaminaIncreaseNormal;
        Original.Weight = row.Weight;
        Original.Toughness = row.Toughness;
        Original.CriticaltResist = row.CriticaltResist;
        Original.Stability = row.Stability;
        Original.CriticalChance = row.CriticalChance;
        Original.CriticalDamageRate = row.CriticalDamageRate;
        Original.FastPostureRecovery = row.FastPostureRecovery;
        Original.Visibility = DroneBonus(eDroneAbility.Visibility) + row.Visibility;

        // Speed values of the drone are factors and are multiplied, not summed as DroneBonus does:
        // two of 1.1 give 1.21, and none gives 1.
        var haste = DroneValues(eDroneAbility.MoveSpeed).Aggregate(1f, (product, factor) => product * factor);
        // The cap applies before the ability rates, which can lift the original speed above it
        // again; Update caps the current speed once more.
        Original.SpeedNormal = Math.Min(NormalSpeedCap, haste * row.SpeedNormal);
        Original.SpeedCombat = Math.Min(CombatSpeedCap, haste * row.SpeedCombat);
        Original.SpeedGuard = Math.Min(GuardSpeedCap, haste * row.SpeedGuard);

        // Without a delay from the map the value stays 0, and the drone's bonus is not applied.
        if (Loadout.MapRebirthDelay > 0)
            Original.RebirthDeleyTime = DroneBonus(eDroneAbility.RebirthDeleyTime) + Loadout.MapRebirthDelay;
    }

    void AddWeapon(Gear gear, WornItem weapon)
    {
        Original.Weight += WeightOf(weapon);
        // The weight counts whatever the grade. With an undefined one the guard range and both
        // damage values stay 0, and the abilities for them are not added either.
        if (!Enum.IsDefined(weapon.Awakening))
            return;

        var values = GearValues.Of(gear, weapon.Level, weapon.Awakening, tables);
        Original.Stability += values.Stability;
        Original.CriticalChance += values.CriticalChance;
        Original.CriticalDamageRate += values.CriticalDamageRate;
        // Guard range and damage are assigned, not added, because the hero's row gives no base for
        // them.
        Original.GuardRange = Abilities[eAbilityType.GuardRangeAdd] + DroneBonus(eDroneAbility.GuardRangeAdd) + values.GuardRange;
        // With a weapon damage of 200, a flat ability of 20 and a rate of 0.1, CalcDamage is 220
        // and Damage 242.
        Original.CalcDamage = values.Damage + Abilities[eAbilityType.GearAttackDamage];
        Original.Damage = Original.CalcDamage * (Abilities[eAbilityType.GearAttackDamage_Rate] + 1);
    }

    /// <summary>
    /// Without an armour row the piece adds nothing here, not even its weight.
    /// </summary>
    void SetArmorAbilityOriginalStat(WornItem piece)
    {
        if (tables.Armor.GetData(piece.Id) is not { } armor)
            return;

        var values = ArmorValues.Of(armor, piece.Level, piece.Awakening, tables);
        Original.HitPointMax += values.HitPoint;
        Original.StaminaMax += values.Stamina;
        Original.CriticaltResist += values.CriticalResist;
        Original.DamageEffectResist += values.DamageEffectResist;
        Original.FastPostureRecovery += values.FastPostureRecovery;

        // Sight grows by level along one curve, whatever the grade of awakening.
        var trainedSight = tables.TrainingConstants.UpgradeEquipment(armor.VisibilityTrainingConstantsId, piece.Level);
        Original.Visibility += armor.Visibility + trainedSight;
        Original.Weight += WeightOf(piece);
        Original.Toughness += armor.Toughness;
    }

    /// <summary>
    /// An item without an equipment row weighs nothing.
    /// </summary>
    int WeightOf(WornItem item) => tables.Equipment.GetData(item.Id)?.Weight ?? 0;

    void ApplyRates()
    {
        // As with hit points, the flat ability is added before the rate and the drone's bonus
        // after it.
        var stamina = (Original.StaminaMax + Abilities[eAbilityType.Stamina]) * (Abilities[eAbilityType.Stamina_Rate] + 1);
        Original.StaminaMax = stamina + DroneBonus(eDroneAbility.AddStamina);

        // The general and the special rate are summed, not compounded: 0.1 and 0.2 give a factor
        // of 1.3, not 1.32. Guarding gets the general rate alone.
        var recovery = 1 + Abilities[eAbilityType.StaminaIncrease_Rate];
        Original.StaminaIncreaseNormal *= recovery + Abilities[eAbilityType.StaminaIncreaseNoCombat_Rate];
        Original.StaminaIncreaseCombat *= recovery + Abilities[eAbilityType.StaminaIncreaseCombat_Rate];
        Original.StaminaIncreaseGuard *= recovery;

        // Speeds follow the same rule as stamina recovery.
        var speed = Abilities[eAbilityType.SpeedAll_Rate] + 1;
        Original.SpeedNormal *= speed + Abilities[eAbilityType.SpeedNormal_Rate];
        Original.SpeedCombat *= speed + Abilities[eAbilityType.SpeedCombat_Rate];
        Original.SpeedGuard *= speed;

        // Despite the names of some, these abilities are added as they are and multiply nothing.
        Original.CriticalDamageRate += DroneBonus(eDroneAbility.CriticalDamageRate) + Abilities[eAbilityType.CriticalDamage_Rate];
        Original.CriticalChance += DroneBonus(eDroneAbility.CriticalChance) + Abilities[eAbilityType.CriticalChance];
        Original.CriticaltResist += DroneBonus(eDroneAbility.CriticaltResist) + Abilities[eAbilityType.CriticaltResist];
        Original.DamageEffectResist += Abilities[eAbilityType.DamageEffectResist];
        Original.BeParriedRecorvery += Abilities[eAbilityType.BeParriedRecorvery];
        Original.ConditionRecorvery += Abilities[eAbilityType.ConditionRecorvery];
    }

    /// <summary>
    /// An ability that nobody wears reads as 0, so these values need no test for presence.
    /// </summary>
    void TakeDirectAbilities()
    {
        // The 1 makes the value a factor, so that DistanceOf leaves a dash unchanged when no
        // ability is worn.
        Original.DashDistanceRate = Abilities[eAbilityType.DashDistance_Rate] + 1;
        Original.AutoHeal = Abilities[eAbilityType.AutoHeal];
        Original.MonsterToDamage_Add = Abilities[eAbilityType.MonsterToDamage_Add];
        Original.MinHpAttackRate = Abilities[eAbilityType.MinHp_Attack_Rate];
        Original.CreditShopDiscount_Rate = Abilities[eAbilityType.CreditShopDiscount_Rate];
        Original.DamageVariableAttack1 = Abilities[eAbilityType.DamageVariableAttack1];
        Original.DamageVariableAttack2 = Abilities[eAbilityType.DamageVariableAttack2];
        Original.DamageVariableAttack3 = Abilities[eAbilityType.DamageVariableAttack3];
        Original.SpecialSkillCoolTimeSub_Rate = Abilities[eAbilityType.SpecialSkillCoolTimeSub_Rate];
        Original.DefenceDamageSub_Rate =
            DroneBonus(eDroneAbility.DefenceDamageSub_Rate) + Abilities[eAbilityType.DefenceDamageSub_Rate];
        Original.BurningImmune = Abilities[eAbilityType.BurningImmune];
        Original.BleedImmune = Abilities[eAbilityType.BleedImmune];
        // The cast cuts off any fraction: 99.9 becomes 99.
        Original.StartCreditAdd = (int)Abilities[eAbilityType.StartCreditAdd];
        Original.StaminaDamageAdd = Abilities[eAbilityType.StaminaDamageAddRate];
        Original.AdditionalDamage = Abilities[eAbilityType.AdditionalDamage];
        Original.BleedDamageAddRate = Abilities[eAbilityType.BleedDamageAdd_Rate];
        Original.FrostbiteDamageAddRate = Abilities[eAbilityType.AttackDamageAddRate_Chilled];
        Original.HideNoCombatSub = Abilities[eAbilityType.HideNoCombat];
        // AbilityStore keeps the smallest value of this type instead of a sum, and 0 here means
        // that there is none.
        Original.FootMarkDuration = Abilities[eAbilityType.FootPrintTime];
        Original.BurningDamageSub = Abilities[eAbilityType.BurningDamageSub];
        Original.FrostbiteFixMoveSpeedSub = Abilities[eAbilityType.ChilledMoveSpeedSubSet];
        Original.CriticalDamageRateSub = Abilities[eAbilityType.CriticalDamageRate_Sub];
    }

    /// <summary>
    /// Reads the abilities whose two values had to stay apart, because the first says what the
    /// second applies to or, for immunities, names the effect.
    /// </summary>
    void TakeAbilityEntries()
    {
        Original.KnockBackImmune = IsImmuneTo(eDamageEffect.KnockBack);
        Original.KnockDownImmune = IsImmuneTo(eDamageEffect.KnockDown);
        Original.BlowImmune = IsImmuneTo(eDamageEffect.Blow);

        Original.DefenceDamageSub_AttackNum1_Rate = DefenceAgainst(eAttackNum.Attack1);
        Original.DefenceDamageSub_AttackNum2_Rate = DefenceAgainst(eAttackNum.Attack2);
        Original.DefenceDamageSub_AttackNum3_Rate = DefenceAgainst(eAttackNum.Attack3);
        Original.DefenceDamageSub_AttackNum4_Rate = DefenceAgainst(eAttackNum.Attack4);

        // With several entries the rates add up while the last threshold wins: (30, 0.1) and then
        // (50, 0.2) give 50 and 0.3.
        foreach (var entry in Abilities.Entries.Where(entry => entry.AbilityType == eAbilityType.BloodSucker))
        {
            Original.BloodSuckHp = entry.Value1;
            Original.BloodSuckRate += entry.Value2;
        }

        bool IsImmuneTo(eDamageEffect effect) => Abilities.Entries
            .Exists(entry => entry.AbilityType == eAbilityType.DamageEffectImmune && (int)entry.Value1 == (int)effect);

        // Entries against the same attack add up, and the result is 0 when there are none.
        float DefenceAgainst(eAttackNum attack) => Abilities.Entries
            .Where(entry => entry.AbilityType == eAbilityType.DefenceDamageSub_AttackNum_Rate && entry.Value1 == (int)attack)
            .Sum(entry => entry.Value2);
    }

    void ApplyWeightClass()
    {
        // The factor must come before the lookup below, since WeightClass reads the original
        // weight. Reductions compound: 0.1 and 0.2 leave 0.9 × 0.8 = 0.72 of the weight.
        Original.Weight *= Abilities.WeightFactor;

        var weightClass = WeightClass;
        // The field is passed by reference so that the block itself is scaled, not a copy. All
        // three recovery rates change, whereas guard speed is left out of the weight class below.
        ScaleStaminaRecovery(ref original, weightClass.StaminaAlteration);
        Original.SpeedCombat *= weightClass.SpeedCombatAlteration;
        Original.SpeedNormal *= weightClass.SpeedNormalAlteration;
        Original.WeightDamageAlteration = weightClass.DamageAlteration;
    }
}
