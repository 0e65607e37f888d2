using Tolvan;
using static GameTextTag;

namespace Client;

/// <summary>One of an item's figures, as a row of the equipment screens names and reads it.</summary>
/// <param name="Value">Rates are in percent.</param>
/// <param name="UpgradeFormat">How the upgrade writes it. Where items are compared, all figures have one decimal.</param>
/// <param name="LessIsBetter">So for the weight, which also is the one figure that never grows.</param>
public sealed record ItemStat(
    GameTextTag Name, Func<EquipmentStatusInfo, float> Value, string UpgradeFormat = "n0", bool LessIsBetter = false)
{
    static readonly ItemStat HitPoint = new(armor_info_hitPoint, item => item.HitPoint);
    static readonly ItemStat Stamina = new(armor_info_stamina, item => item.Stamina);
    static readonly ItemStat ArmorWeight = new(gear_info_weight, item => item.Weight, "0.###", LessIsBetter: true);

    static readonly ItemStat[] Weapon =
    [
        new(gear_info_damage, item => item.Damage),
        new(gear_info_stability, item => item.Stability),
        new(gear_info_criticalChance, item => item.CriticalChance, "0.#"),
        new(gear_info_criticalDamage, item => item.CriticalDamageRate),
        new(gear_info_guardrange, item => item.GuardRange),
        new(gear_info_weight, item => item.Weight, LessIsBetter: true),
    ];

    static readonly ItemStat[] Head =
        [HitPoint, Stamina, new(fastposturerecovery, item => item.FastPostureRecovery, "0.#"), ArmorWeight];

    static readonly ItemStat[] Body = [HitPoint, Stamina, new(damageEffectResist, item => item.DamageEffectResist), ArmorWeight];

    static readonly ItemStat[] Cape = [HitPoint, Stamina, new(armor_info_cape, item => item.CriticaltResist), ArmorWeight];

    /// <summary>The main figure first, the weight last.</summary>
    public static IReadOnlyList<ItemStat> Of(eEquipParts part) => part switch
    {
        eEquipParts.Head => Head,
        eEquipParts.Body => Body,
        eEquipParts.Cape => Cape,
        _ => Weapon,
    };
}
