using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>One thing placed on a map.</summary>
[MessagePackObject]
public sealed class DungeonComponent : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int MapIndex { get; set; }

    /// <summary>An <see cref="Tolvan.eDungeonComponentType"/>.</summary>
    [Key(2)] public int ComponentType { get; set; }

    /// <summary>Its number within its map and kind, by which messages name it.</summary>
    [Key(3)] public int Index { get; set; }

    /// <summary>By kind: a row of the kind's table, a level, a depth or a look.</summary>
    [Key(4)] public int ReferenceIndex { get; set; }
    [Key(5)] public float PositionX { get; set; }
    [Key(6)] public float PositionZ { get; set; }
    [Key(7)] public float AngleY { get; set; }

    /// <summary>The hit points of a gate.</summary>
    [Key(8)] public int Amount { get; set; }
    [Key(9)] public int TeamGroupId { get; set; }
}

/// <summary>The rectangle in which monsters appear, and how many.</summary>
[MessagePackObject]
public sealed class SummonArea : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public float SummonAreaWidth { get; set; }
    [Key(2)] public float SummonAreaHeight { get; set; }
    [Key(3)] public int ComponentType { get; set; }
    [Key(4)] public int ReferenceIndex { get; set; }
    [Key(5)] public int SummoningType { get; set; }
    [Key(6)] public int MinimumCount { get; set; }
    [Key(7)] public int MaxmumCount { get; set; }
}

/// <summary>The box whose entering sets a summon area off.</summary>
[MessagePackObject]
public sealed class SummonAreaTrigger : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>The <see cref="DungeonComponent.Index"/> of an area on the same map, not a row id.</summary>
    [Key(1)] public int SummonAreaId { get; set; }
    [Key(2)] public float TriggerWidth { get; set; }
    [Key(3)] public float TriggerHeight { get; set; }
    [Key(4)] public float TirggerSize { get; set; }
}

/// <summary>A kind of thing that can be smashed.</summary>
[MessagePackObject]
public sealed class BreakableObject : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int OrbjectType { get; set; }
    [Key(2)] public string ResourceName { get; set; } = "";
}

/// <summary>A kind of chest.</summary>
[MessagePackObject]
public sealed class Chest : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public byte ChestLevel { get; set; }
}

/// <summary>One level of a kind of relic.</summary>
[MessagePackObject]
public sealed class Relic : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public int RelicIndex { get; set; }
    [Key(2)] public int Level { get; set; }
    [Key(3)] public int Category { get; set; }
    [Key(4)] public string ResourceName { get; set; } = "";
}

/// <summary>What a supply device does when a hero uses it.</summary>
[MessagePackObject]
public sealed class SupplySkill : IRow
{
    [Key(0)] public int Id { get; set; }
    [Key(1)] public string NameKey { get; set; } = "";
    [Key(2)] public string ExplanationKey { get; set; } = "";
    [Key(3)] public int TargetType { get; set; }

    /// <summary>An <see cref="Tolvan.eSupplySkillType"/>.</summary>
    [Key(4)] public int SkillType { get; set; }
    [Key(5)] public int Side { get; set; }
    [Key(6)] public int ConditionId { get; set; }
    [Key(7)] public float Variable1 { get; set; }
    [Key(8)] public int Available { get; set; }
}
