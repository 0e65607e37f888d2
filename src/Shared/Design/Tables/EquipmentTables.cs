using Brimzel.Design;
using Shared;
using Tolvan;

/// <summary>The catalogue of weapons and armour.</summary>
public sealed class EquipmentData : Table<Equipment>
{
    public static bool IsWeapon(Equipment item) => item.EquipParts == (int)eEquipParts.Weapon;

    public static bool IsLegend(Equipment item) => item.Rarity == (int)eEquipmentRarity.Legend;

    public List<Equipment> GetDefaultGearList() => FindAll(item => item.DefaultEquip != 0 && IsWeapon(item));

    public List<Equipment> GetDefaultArmorList() => FindAll(item => item.DefaultEquip != 0 && !IsWeapon(item));

    public List<Equipment> GetGearList() => FindAll(item => item.Available == 1 && IsWeapon(item));

    public List<Equipment> GetArmorList(eEquipParts equipPart) =>
        FindAll(item => item.Available == 1 && !IsWeapon(item) && item.EquipParts == (int)equipPart);

    /// <summary>The highest weapon category or armour brand in the game; 0 when there is none.</summary>
    public int GetMaxCategory(eEquipType equipType) => Rows
        .Where(item => item.Available == 1 && (IsWeapon(item) ? eEquipType.Weapon : eEquipType.Armor) == equipType)
        .Aggregate(0, (highest, item) => Math.Max(highest, item.EquipmentCategory));
}

/// <summary>The combat values of the weapons.</summary>
public sealed class GearData : Table<Gear>
{
    public List<Gear> GetValidData() => FindAll(gear => Tables.Equipment.GetData(gear.Id) is { Available: 1 });
}
