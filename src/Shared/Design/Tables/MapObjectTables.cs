using Brimzel.Design;
using Shared;
using Tolvan;

/// <summary>The layouts of all maps.</summary>
public sealed class DungeonComponentData : Table<DungeonComponent>
{
    public List<DungeonComponent> GetMapData(int mapIndex) => FindAll(component => component.MapIndex == mapIndex);

    public List<DungeonComponent> GetMapData(int mapIndex, eDungeonComponentType type) =>
        FindAll(component => component.MapIndex == mapIndex && component.ComponentType == (int)type);
}

/// <summary>The kinds of area in which monsters appear.</summary>
public sealed class SummonAreaData : Table<SummonArea>;

/// <summary>The boxes that set a summon area off.</summary>
public sealed class SummonAreaTriggerData : Table<SummonAreaTrigger>;

/// <summary>The kinds of breakable object, each of which is pooled on every map.</summary>
public sealed class BreakableObjectData : Table<BreakableObject>
{
    public IReadOnlyList<BreakableObject>? Data => Datas;
}

/// <summary>The kinds of chest.</summary>
public sealed class ChestData : Table<Chest>;

/// <summary>The relics, by kind and level.</summary>
public sealed class RelicData : Table<Relic>
{
    public Relic? GetData(int relicIndex, int level) => Find(relic => relic.RelicIndex == relicIndex && relic.Level == level);
}

/// <summary>What supply devices can do.</summary>
public sealed class SupplySkillData : Table<SupplySkill>
{
    public List<SupplySkill> GatValidData() => FindAll(skill => skill.Available == 1);
}
