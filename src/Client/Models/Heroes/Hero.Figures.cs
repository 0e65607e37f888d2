/*
 * Offers read-only figures, worked out or passed on at each read with nothing stored here. The
 * hero's totals come from heroInfo.HeroStat, while those of single items are computed from the
 * worn item's design row and its training curve.
 */
using Brimzel.Character;

// The figures that the equipment screens show.
public partial class Hero
{
    /// <summary>
    /// This and the stats below need heroInfo, which the constructors of Hero assign last. Reading
    /// them while HeroInfo is still being built would fail on null.
    /// </summary>
    public float Damage => heroInfo.HeroStat.Damage;
    public float HitPoint => heroInfo.HeroStat.HitPointMax;
    public float Stamina => heroInfo.HeroStat.StaminaMax;
    public float Weight => heroInfo.HeroStat.Weight;
    public float Stability => heroInfo.HeroStat.Stability;
    public float Visibility => heroInfo.HeroStat.Visibility;
    public float CriticalChance => heroInfo.HeroStat.CriticalChance;
    /// <summary>
    /// The name differs from that of its source, the CriticalDamageRate of the stats.
    /// </summary>
    public float CriticalDamage => heroInfo.HeroStat.CriticalDamageRate;
    public float CriticalResist => heroInfo.HeroStat.CriticaltResist;
    public float DamageEffectResist => heroInfo.HeroStat.DamageEffectResist;
    public float BeParriedRecovery => heroInfo.HeroStat.BeParriedRecorvery;
    public float ConditionEffectRecovery => heroInfo.HeroStat.ConditionRecorvery;
    public float Toughness => heroInfo.HeroStat.Toughness;
    public float FastPostureRecovery => heroInfo.HeroStat.FastPostureRecovery;
    public float GuardRange => heroInfo.HeroStat.GuardRange;

    /// <summary>
    /// Looked up by the weapon's training course and level; 0 without a weapon or without a row for
    /// that level.
    /// </summary>
    public float Expertness => EquippedGear is { EquipmentData: { } row } weapon
        ? TrainingCourseData.Instance.GetData(row.TrainingCourse, weapon.Level)?.Expertness ?? 0
        : 0;

    // Unlike the stats above, the figures of single items start from the plain base value even when the item is awakened.
    public float GearDamage => EquippedGear is { GearData: { } row } weapon
        ? row.DamageBase + Training(weapon, row.DamageTrainingConstantsId, row.AwakeningDamageTrainingConstantsId)
        : 0;

    /// <summary>
    /// 0 when the part is bare or its item has no armour row.
    /// </summary>
    public float HeadHitPoint => HitPointsOf(EquippedHead);
    public float BodyHitPoint => HitPointsOf(EquippedBody);
    public float CapeHitPoint => HitPointsOf(EquippedCape);

    static float HitPointsOf(EquipmentModel? piece) => piece?.ArmorData is { } row
        ? row.HitPoint + Training(piece, row.HitPointTrainingConstantsId, row.AwakeningHitPointTrainingConstantsId)
        : 0;

    /// <summary>
    /// The grade picks one curve and does not add the two. If the chosen curve gives 20 at the
    /// item's level, a base of 100 becomes 120.
    /// </summary>
    static float Training(EquipmentModel item, int plainCurve, int awakenedCurve) => TrainingConstantsData.Instance.UpgradeEquipment(
        item.Awakening == eEquipmentAwakening.None ? plainCurve : awakenedCurve, item.Level);
}
