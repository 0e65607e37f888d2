/*
 * Works out what one weapon or one piece of armour adds to a hero, from its design row, its level
 * and its grade of awakening. Each Of method makes one ItemGrowth for the item's level and grade,
 * then passes every statistic through its Value method, which picks a starting number and adds the
 * growth that a training curve gives at that level. HeroBuild calls both while it fills its
 * original block and adds the results to what is there. Nothing is kept between calls.
 */
using Brimzel.Design;

namespace Shared;

/// <summary>What a weapon gives at one level and grade of awakening.</summary>
public readonly record struct GearValues(
    float Damage, float Stability, float CriticalChance, float CriticalDamageRate, float GuardRange)
{
    /// <summary>
    /// A grade outside the enum gives zero for all five values, so AddWeapon turns such a weapon
    /// away before it calls this.
    /// </summary>
    public static GearValues Of(Gear row, int level, eEquipmentAwakening grade, DesignTables tables)
    {
        var item = new ItemGrowth(tables.TrainingConstants, level, grade);

        // The arguments go by position: three starting values in the order plain, awakened, great,
        // then the plain curve and the awakened curve. All are plain numbers, so a swapped pair
        // would still compile.
        return new GearValues(
            item.Value(
                row.DamageBase, row.AwakeningDamageBase, row.Awakening2DamageBase,
                row.DamageTrainingConstantsId, row.AwakeningDamageTrainingConstantsId),
            item.Value(
                row.Stability, row.AwakeningStability, row.Awakening2Stability,
                row.StabilityTrainingConstantsId, row.AwakeningStabilityTrainingConstantsId),
            item.Value(
                row.CriticalChanceBase, row.AwakeningCriticalChanceBase, row.Awakening2CriticalChanceBase,
                row.CriticalChanceTrainingConstantsId, row.AwakeningCriticalChanceTrainingConstantsId),
            item.Value(
                row.CriticalDamageRateBase, row.AwakeningCriticalDamageRateBase, row.Awakening2CriticalDamageRateBase,
                row.CriticalDamageRateTrainingConstantsId, row.AwakeningCriticalDamageRateTrainingConstantsId),
            item.Value(
                row.GuardRange, row.AwakeningGuardRange, row.Awakening2GuardRange,
                row.GuardRangeTrainingConstantsId, row.AwakeningGuardRangeTrainingConstantsId));
    }
}

/// <summary>What a piece of armour gives at one level and grade of awakening.</summary>
public readonly record struct ArmorValues(
    float HitPoint, float Stamina, float CriticalResist, float DamageEffectResist, float FastPostureRecovery)
{
    /// <summary>
    /// Covers only the statistics that awakening changes. Sight, weight and toughness are added by
    /// SetArmorAbilityOriginalStat itself, so they still count when an undefined grade makes all of
    /// these zero.
    /// </summary>
    public static ArmorValues Of(Armor row, int level, eEquipmentAwakening grade, DesignTables tables)
    {
        var item = new ItemGrowth(tables.TrainingConstants, level, grade);

        return new ArmorValues(
            item.Value(
                row.HitPoint, row.AwakeningHitPoint, row.Awakening2HitPoint,
                row.HitPointTrainingConstantsId, row.AwakeningHitPointTrainingConstantsId),
            item.Value(
                row.Stamina, row.AwakeningStamina, row.Awakening2Stamina,
                row.StaminaTrainingConstantsId, row.AwakeningStaminaTrainingConstantsId),
            item.Value(
                row.CriticaltResist, row.AwakeningCriticaltResist, row.Awakening2CriticaltResist,
                row.CriticaltResistTrainingConstantsId, row.AwakeningCriticaltResistTrainingConstantsId),
            item.Value(
                row.DamageEffectResist, row.AwakeningDamageEffectResist, row.Awakening2DamageEffectResist,
                row.DamageEffectResistTrainingConstantsId, row.AwakeningDamageEffectResistTrainingConstantsId),
            item.Value(
                row.FastPostureRecovery, row.AwakeningFastPostureRecovery, row.Awakening2FastPostureRecovery,
                row.FastPostureRecoveryTrainingConstantsId, row.AwakeningFastPostureRecoveryTrainingConstantsId));
    }
}

/// <summary>Each grade starts from a value of its own; both awakened grades grow along one curve.</summary>
file readonly struct ItemGrowth(TrainingConstantsData curves, int level, eEquipmentAwakening grade)
{
    /// <summary>
    /// With starting values 100, 150 and 200 and a curve that yields 30 at this level, the grades
    /// give 130, 180 and 230. An undefined grade gives 0, without even the growth.
    /// </summary>
    public float Value(float plain, float awakened, float great, int plainCurve, int awakenedCurve) => grade switch
    {
        eEquipmentAwakening.None => plain + curves.UpgradeEquipment(plainCurve, level),
        eEquipmentAwakening.Normal => awakened + curves.UpgradeEquipment(awakenedCurve, level),
        eEquipmentAwakening.Great => great + curves.UpgradeEquipment(awakenedCurve, level),
        _ => 0,
    };
}
