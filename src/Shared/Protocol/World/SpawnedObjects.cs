using MessagePack;

namespace Tolvan;

/// <summary>Credits dropped on the ground, until they expire.</summary>
[MessagePackObject]
public sealed class MapServerCreditInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public int Credit;
    [Key(2)] public float PosX;
    [Key(3)] public float PosZ;
    [Key(4)] public DateTime ExpireTime;

    public override eZoneObjectType GetZOType() => eZoneObjectType.ServerCredit;
}

/// <summary>What an area does to those inside.</summary>
public enum eAreaBuffType
{
    Heal = 0,
    Cloudkill = 1,
    Blackhole = 2,
    Slow = 3,
}

/// <summary>An area of healing or harm that a play item has made.</summary>
[MessagePackObject]
public sealed class MapAreaBuffInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public eAreaBuffType BuffType;

    /// <summary>The play item that made it.</summary>
    [Key(2)] public int DataId;

    [Key(3)] public float PosX;
    [Key(4)] public float PosZ;
    [Key(5)] public DateTime ExpireTime;
    [Key(6)] public sbyte OwnerTeam;

    public override eZoneObjectType GetZOType() => eZoneObjectType.AreaBuff;
}

/// <summary>The walls and traps that items and skills put up.</summary>
public enum eObstacleType
{
    IceWall = 0,
    Snare = 1,
    HammerNormalSkill = 2,
    QuarterStaffNormalSkill = 3,
    QuarterStaffNormalSkill_Awakening = 4,
}

/// <summary>A wall or trap that a character has put up.</summary>
[MessagePackObject]
public sealed class MapObstacleInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public eObstacleType ObstacleType;
    [Key(2)] public float PosX;
    [Key(3)] public float PosZ;
    [Key(4)] public float Angle;
    [Key(5)] public float AreaLength;
    [Key(6)] public int Life;
    [Key(7)] public DateTime ExpireTime;
    [Key(8)] public short UseCharacterIndex;

    /// <summary>The play item or skill that made it.</summary>
    [Key(9)] public int ReferenceId;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Obstacle;
}

/// <summary>The look of a projectile.</summary>
public enum eProjectileType
{
    SwordNormalSpeicalSkill = 0,
    LongSwordRareSpeicalSkill = 1,
    GiantHammerSLegendSpecialSkill = 2,
    SwordLegendSpeicalSkill = 3,
    SwordNormalSpeicalSkill_Awakening = 4,
    LongSwordRareSpeicalSkill_Awakening = 5,
}

/// <summary>A projectile in flight.</summary>
[MessagePackObject]
public sealed class ProjectileInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public int DataId;
    [Key(2)] public float PosX;
    [Key(3)] public float PosZ;
    [Key(4)] public float Angle;

    /// <summary>The hits that it outlasts; <see cref="int.MaxValue"/> for any number.</summary>
    [Key(5)] public int HpCnt;

    [Key(6)] public DateTime ExpireTime;

    /// <summary>Who fired it.</summary>
    [Key(7)] public short UseCharacterIndex;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Projectile;
}

/// <summary>A play item dropped in exchange for another.</summary>
[MessagePackObject]
public sealed class MapPlayItemInfo
{
    [Key(0)] public short Index;
    [Key(1)] public int PlayItemIndex;
}

/// <summary>One thing that a chest offers.</summary>
[MessagePackObject]
public sealed class ChestItem
{
    [Key(0)] public eGoodsType Category;
    [Key(1)] public int Id;
    [Key(2)] public int Amount;
}

/// <summary>Why a hero dropped credits.</summary>
public enum eDropCreditType : byte
{
    AttackDamange = 1,
    Dead = 2,
    SupplySkill = 3,
}
