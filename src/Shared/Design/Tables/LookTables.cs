using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="EquipmentColor"/> rows.</summary>
public sealed class EquipmentColorData : Table<EquipmentColor>;

/// <summary>The table of <see cref="GearCostume"/> rows.</summary>
public sealed class GearCostumeData : Table<GearCostume>;

/// <summary>The table of <see cref="Skin"/> rows.</summary>
public sealed class SkinData : Table<Skin>;

/// <summary>The table of <see cref="SkinSet"/> rows.</summary>
public sealed class SkinSetData : Table<SkinSet>;
