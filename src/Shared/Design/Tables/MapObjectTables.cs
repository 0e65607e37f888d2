using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="DungeonComponent"/> rows.</summary>
public sealed class DungeonComponentData : Table<DungeonComponent>;

/// <summary>The table of <see cref="SummonArea"/> rows.</summary>
public sealed class SummonAreaData : Table<SummonArea>;

/// <summary>The table of <see cref="SummonAreaTrigger"/> rows.</summary>
public sealed class SummonAreaTriggerData : Table<SummonAreaTrigger>;

/// <summary>The table of <see cref="BreakableObject"/> rows.</summary>
public sealed class BreakableObjectData : Table<BreakableObject>;

/// <summary>The table of <see cref="Chest"/> rows.</summary>
public sealed class ChestData : Table<Chest>;

/// <summary>The table of <see cref="Relic"/> rows.</summary>
public sealed class RelicData : Table<Relic>;

/// <summary>The table of <see cref="SupplySkill"/> rows.</summary>
public sealed class SupplySkillData : Table<SupplySkill>;
