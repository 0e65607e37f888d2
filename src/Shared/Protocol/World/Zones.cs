using MessagePack;

namespace Tolvan;

/// <summary>A zone that comes into a player's view, with all that stands in it.</summary>
[MessagePackObject]
public sealed class BattleZoneInfo
{
    [Key(0)] public short Index;

    /// <summary>Heroes and monsters; null in place of a kind that this version does not know.</summary>
    [Key(1)] public List<ZoneObject?>? Characters;

    [Key(2)] public List<ZoneObject?>? Objects;

    /// <summary>The grid of the map that the client has loaded. A server keeps a grid of its own for each battle.</summary>
    public static ZoneGrid Grid { get; set; } = ZoneGrid.BeforeAnyMap;

    public static float ZoneSideLength => Grid.SideLength;
    public static int ZoneCountX => Grid.CountX;
    public static int ZoneCountZ => Grid.CountZ;
    public static float ZoneMinX => Grid.MinX;
    public static float ZoneMinZ => Grid.MinZ;

    public static void InitZoneLengthCount(float zoneSideLength, int zoneCountX, int zoneCountZ) =>
        Grid = ZoneGrid.Centred(zoneSideLength, zoneCountX, zoneCountZ);

    public static short MakeIndex(int iX, int iZ) => ZoneGrid.MakeIndex(iX, iZ);

    public static short GetZoneIndexPos(float x, float z) => Grid.IndexAt(x, z);
}

/// <summary>The kinds of zone object, numbered by their keys on the wire.</summary>
public enum eZoneObjectType
{
    Hero = 1,
    Monster = 2,
    BreakableObject = 3,
    Chest = 4,
    CreditShop = 5,
    Relic = 6,
    Supply = 7,
    SummonArea = 8,
    FinalStageGate = 9,
    FileCredit = 10,
    AreaBuff = 11,
    Obstacle = 12,
    ServerCredit = 13,
    SummonAreaTrigger = 14,
    Projectile = 15,
    ObstructGate = 16,
    OrbDevice = 17,
    CreditDevice = 18,
}

/// <summary>A hero in view, with all that is needed to show it from scratch.</summary>
[MessagePackObject]
public sealed class HeroInfoZone : ZoneObject
{
    [Key(0)] public short Index;
    [Key(2)] public SyncInfoHero SyncInfo = null!;
    [Key(3)] public List<BuffInfo>? Buffs;
    [Key(4)] public List<BuffInfo>? RelicBuffs;
    [Key(6)] public eActionState ActionState;
    [Key(7)] public HeroStat HeroStat = null!;
    [Key(8)] public List<AuraInfo>? Auras;

    /// <summary>For a bot, the connection whose client drives it.</summary>
    [Key(9)] public int AiControlRemoteId;

    [Key(10)] public short BehaviourState;
    [Key(11)] public DateTime SpecialSkillUseTime;

    /// <summary>Until when a groggy hero can be helped up.</summary>
    [Key(12)] public DateTime GroggyAwakeLimitTime;

    /// <summary>When its reaction to the last hit ends.</summary>
    [Key(13)] public DateTime DamageEffectEndTime;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Hero;
}

/// <summary>A monster in view.</summary>
[MessagePackObject]
public sealed class MonsterInfoZone : ZoneObject
{
    [Key(0)] public MonsterInfo MonsterInfo = null!;
    [Key(1)] public List<BuffInfo>? Buffs;

    /// <summary>The connection whose client drives it.</summary>
    [Key(3)] public int AiControlRemoteId;

    [Key(4)] public DateTime DamageEffectEndTime;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Monster;
}
