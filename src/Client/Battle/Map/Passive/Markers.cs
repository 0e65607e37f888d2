namespace Brimzel.Map;

/// <summary>What a part of a map is for.</summary>
public enum eDungeonType
{
    Start,
    Explore,
    Supplies,
    Special,
    Final,
}

/// <summary>Marks a part of a map with its purpose, for whoever builds the map.</summary>
public sealed class DungeonInfo : Component
{
    public eDungeonType dungeonType;
}

/// <summary>Marks a building that cannot be seen into.</summary>
public sealed class BlindInHouse : Component;

/// <summary>Marks the doorway of a <see cref="BlindInHouse"/>.</summary>
public sealed class BlindInHouseTrigger : Component;

/// <summary>Marks a place for bots to roam to; in a battle they go by the map's rows.</summary>
public sealed class NavPoint : Component
{
    public int depth = 1;
}

/// <summary>Marks where a giant monster stands.</summary>
public sealed class SpecialMonsterPosition : Component
{
    public int referenceIndex;
}
