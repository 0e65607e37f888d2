using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="Equipment"/> rows.</summary>
public sealed class EquipmentData : Table<Equipment>;

/// <summary>The table of <see cref="Gear"/> rows.</summary>
public sealed class GearData : Table<Gear>;
