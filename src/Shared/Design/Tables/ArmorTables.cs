using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="Armor"/> rows.</summary>
public sealed class ArmorData : Table<Armor>;

/// <summary>The table of <see cref="ArmorBrand"/> rows.</summary>
public sealed class ArmorBrandData : Table<ArmorBrand>;

/// <summary>The table of <see cref="EquipmentSetAbility"/> rows.</summary>
public sealed class EquipmentSetAbilityData : Table<EquipmentSetAbility>;

/// <summary>The table of <see cref="ArmorSouls"/> rows.</summary>
public sealed class ArmorSoulsData : Table<ArmorSouls>;

/// <summary>The table of <see cref="ArenaArmorSet"/> rows.</summary>
public sealed class ArenaArmorSetData : Table<ArenaArmorSet>;
