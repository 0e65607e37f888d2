/*
 * Turns an item's rarity, its awakening grade and whether it is a weapon into the data of its next
 * try. RowFor picks the row and returns null once the grade equals what HighestGrade gives, so
 * check for null before passing the row to ModuleCost or PointCost. Those two read the column of
 * the item's rarity, while ModuleOf names the goods that the module cost is counted in. Nothing is
 * stored or spent here.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>Which kind of awakening an item tries next, what that costs, and how far the item can come.</summary>
public static class AwakeningTries
{
    /// <summary>Null for an item that has nothing left to try.</summary>
    public static Awakening? RowFor(AwakeningData tries, Equipment item, eEquipmentAwakening grade) =>
        ((eEquipmentRarity)item.Rarity, grade) switch
        {
            (eEquipmentRarity.Legend, eEquipmentAwakening.None) =>
                tries.GetData(EquipmentData.IsWeapon(item) ? AwakeningData.TRY_GEAR_LEGEND : AwakeningData.TRY_ARMOR_LEGEND),
            (not eEquipmentRarity.Legend, eEquipmentAwakening.Normal) =>
                tries.GetData(EquipmentData.IsWeapon(item) ? AwakeningData.TRY_GEAR_GREAT : AwakeningData.TRY_ARMOR_GREAT),
            (_, eEquipmentAwakening.None) =>
                tries.GetData(EquipmentData.IsWeapon(item) ? AwakeningData.TRY_GEAR_NORAL : AwakeningData.TRY_ARMOR_NORAL),
            _ => null,
        };

    /// <summary>
    /// The rarity is tested before the kind, so a legendary weapon takes the legend module and not
    /// the gear one.
    /// </summary>
    public static eGoodsType ModuleOf(Equipment item) => (eEquipmentRarity)item.Rarity == eEquipmentRarity.Legend
        ? eGoodsType.AwakeningModuleLegend
        : EquipmentData.IsWeapon(item) ? eGoodsType.AwakeningModuleGear : eGoodsType.AwakeningModuleArmor;

    /// <summary>
    /// Expects the row that RowFor chose for the same item; a rarity outside the five listed costs
    /// 0.
    /// </summary>
    public static int ModuleCost(Awakening row, Equipment item) => (eEquipmentRarity)item.Rarity switch
    {
        eEquipmentRarity.Basic => row.AwakeningModuleCostBasic,
        eEquipmentRarity.Normal => row.AwakeningModuleCostNormal,
        eEquipmentRarity.Rare => row.AwakeningModuleCostRare,
        eEquipmentRarity.Epic => row.AwakeningModuleCostEpic,
        eEquipmentRarity.Legend => row.AwakeningModuleCostLegend,
        _ => 0,
    };

    /// <summary>
    /// Follows the same pattern as ModuleCost over the TPcost columns, again with 0 for an unlisted
    /// rarity.
    /// </summary>
    public static int PointCost(Awakening row, Equipment item) => (eEquipmentRarity)item.Rarity switch
    {
        eEquipmentRarity.Basic => row.TPcostBasic,
        eEquipmentRarity.Normal => row.TPcostNormal,
        eEquipmentRarity.Rare => row.TPcostRare,
        eEquipmentRarity.Epic => row.TPcostEpic,
        eEquipmentRarity.Legend => row.TPcostLegend,
        _ => 0,
    };

    /// <summary>Legends awaken once, all other items twice.</summary>
    public static eEquipmentAwakening HighestGrade(Equipment item) =>
        (eEquipmentRarity)item.Rarity == eEquipmentRarity.Legend ? eEquipmentAwakening.Normal : eEquipmentAwakening.Great;
}
