using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>The safe zone's circle now, and the circle that it shrinks to between two times.</summary>
[MessagePackObject]
public sealed class LimitZoneChange : Protocol
{
    [Key(1)] public float CenterX;
    [Key(2)] public float CenterZ;
    [Key(3)] public float Radius;
    [Key(4)] public float NextCenterX;
    [Key(5)] public float NextCenterZ;
    [Key(6)] public float NextRadius;
    [Key(7)] public DateTime StartTime;
    [Key(8)] public DateTime EndTime;

    /// <summary>Seconds before the start at which the warning begins; 0 for no warning.</summary>
    [Key(9)] public float AlarmStartCount;

    [Key(10)] public byte ReductionDataStep;
    [Key(11)] public bool IsFinalStageStart;
}

/// <summary>A hero suffers outside the safe zone.</summary>
[MessagePackObject]
public sealed class LimitZoneDamage : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public float Damage;
    [Key(3)] public float PlayerHp;
}

/// <summary>Opens or closes a gate to the final stage.</summary>
[MessagePackObject]
public sealed class FinalStageStateQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short GateIndex;
    [Key(3)] public bool Open;
}

/// <summary>A gate to the final stage opens or closes.</summary>
[MessagePackObject]
public sealed class FinalStageStateA : Protocol
{
    [Key(1)] public short GateIndex;
    [Key(2)] public bool Open;
}

/// <summary>Puts walls or traps on the map.</summary>
[MessagePackObject]
public sealed class ObstacleAdd : Protocol
{
    [Key(1)] public List<MapObstacleInfo> Obstacles = null!;
}

/// <summary>Reports a blow at an obstacle.</summary>
[MessagePackObject]
public sealed class ObstacleHitQ : Protocol
{
    [Key(1)] public short ObstacleIndex;
    [Key(2)] public short CharactrerIndex;
    [Key(3)] public int HitReferenceId;
}

/// <summary>An obstacle was hit.</summary>
[MessagePackObject]
public sealed class ObstacleHitA : Protocol
{
    [Key(1)] public short ObstacleIndex;
    [Key(2)] public short CharactrerIndex;
    [Key(3)] public int ObstacleLife;
    [Key(4)] public int Damage;
}

/// <summary>Reports that a character has stepped into a snare.</summary>
[MessagePackObject]
public sealed class ObstacleTrappedQ : Protocol
{
    [Key(1)] public short ObstacleIndex;
    [Key(2)] public short CharactrerIndex;
}

/// <summary>A character is snared, or has resisted.</summary>
[MessagePackObject]
public sealed class ObstacleTrappedA : Protocol
{
    [Key(1)] public short ObstacleIndex;
    [Key(2)] public short CharactrerIndex;
    [Key(3)] public bool Immune;
}

/// <summary>Raises a barrier.</summary>
[MessagePackObject]
public sealed class ObstructGateCreateQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short ObstructGateIndex;
}

/// <summary>A barrier has been raised.</summary>
[MessagePackObject]
public sealed class ObstructGateCreateA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public MapObstructGateInfo ObstructGateInfo = null!;
}

/// <summary>Reports a blow at a barrier.</summary>
[MessagePackObject]
public sealed class ObstructGateHitQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short ObstructGateIndex;
    [Key(3)] public int HitReferenceId;
}

/// <summary>A barrier was hit.</summary>
[MessagePackObject]
public sealed class ObstructGateHitA : Protocol
{
    [Key(1)] public short CharacterIndex;
    [Key(2)] public MapObstructGateInfo ObstructGateInfo = null!;
    [Key(3)] public int Damage;
}

/// <summary>Sets off a summon area, proposing places for its monsters.</summary>
[MessagePackObject]
public sealed class SummonAreaQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short SummonAreaIndex;
    [Key(3)] public List<InfoPos>? ExpectPoss;
}

/// <summary>The monsters that an area has summoned.</summary>
[MessagePackObject]
public sealed class SummonAreaA : Protocol
{
    [Key(1)] public short SummonAreaIndex;
    [Key(2)] public DateTime ActiveTime;
    [Key(3)] public List<MonsterInfo>? MonsterInfos;
    [Key(4)] public int SummonAreaId;
}

/// <summary>Puts a monster on the map.</summary>
[MessagePackObject]
public sealed class SummonMonster : Protocol
{
    [Key(1)] public MonsterInfo MonsterInfo = null!;
}
