using MessagePack;

namespace Tolvan;

/// <summary>What a map's design can place; a placed object's index names it within its kind.</summary>
public enum eDungeonComponentType
{
    HeroStartPosition = 0,
    Supply = 1,
    FinalStageGate = 2,
    Chest = 3,
    Relic = 4,
    CreditShop = 5,
    BreakableObject = 6,
    FieldCredit = 7,
    SummonArea = 8,
    SummonAreaTrigger = 9,
    WarpStartZone = 10,
    WarpArriveZone = 11,
    ObstructGate = 12,
    NavPoint = 13,
    OrbDevice = 14,
    WarpSelectStartZone = 15,
    CreditDevice = 16,
    SpecialMonsterPosition = 17,
    Max = 18,
}

/// <summary>An object that gives credits when it is smashed.</summary>
[MessagePackObject]
public sealed class MapBreakableObjectInfo : ZoneObject
{
    [Key(0)] public short Index;

    public override eZoneObjectType GetZOType() => eZoneObjectType.BreakableObject;
}

/// <summary>A chest that can be looted.</summary>
[MessagePackObject]
public sealed class MapChestInfo : ZoneObject
{
    [Key(0)] public short Index;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Chest;
}

/// <summary>A shop that sells for credits.</summary>
[MessagePackObject]
public sealed class MapCreditShopInfo : ZoneObject
{
    [Key(0)] public short Index;

    public override eZoneObjectType GetZOType() => eZoneObjectType.CreditShop;
}

/// <summary>A relic, with its level and the time from which it can be taken.</summary>
[MessagePackObject]
public sealed class MapRelicInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public sbyte Lv;
    [Key(2)] public DateTime ActiveTime;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Relic;
}

/// <summary>Whether a supply is off, announced, ready to be taken or gone.</summary>
public enum eMapSupplyState : byte
{
    Off = 0,
    OnWait = 1,
    OnActive = 2,
    Done = 3,
}

/// <summary>A place where supplies arrive.</summary>
[MessagePackObject]
public sealed class MapSupplyInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public eMapSupplyState State;

    public override eZoneObjectType GetZOType() => eZoneObjectType.Supply;
}

/// <summary>What taking a supply does.</summary>
public enum eSupplySkillType
{
    Buf = 1,
    PlayItemLowLvDelete = 3,
    GearLvChange = 4,
    PlayItemHighLvDelete = 5,
    PlayItemLvUp = 7,
    CreditDrop = 8,
}

/// <summary>An area that summons monsters, with the time from which it can.</summary>
[MessagePackObject]
public sealed class MapSummonAreaInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(5)] public DateTime ActiveTime;

    public override eZoneObjectType GetZOType() => eZoneObjectType.SummonArea;
}

/// <summary>The ground that sets off a summon area.</summary>
[MessagePackObject]
public sealed class MapSummonAreaTriggerInfo : ZoneObject
{
    [Key(0)] public short Index;

    public override eZoneObjectType GetZOType() => eZoneObjectType.SummonAreaTrigger;
}

/// <summary>A gate to the final stage.</summary>
[MessagePackObject]
public sealed class MapFinalStageGateInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(5)] public bool IsOpen;

    public override eZoneObjectType GetZOType() => eZoneObjectType.FinalStageGate;
}

/// <summary>Credits that the map's design has laid out.</summary>
[MessagePackObject]
public sealed class MapFileCreditInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public int Credit;

    public override eZoneObjectType GetZOType() => eZoneObjectType.FileCredit;
}

/// <summary>Whether a barrier is down, raised or destroyed.</summary>
public enum eMapObstructGateState : byte
{
    NoActive = 0,
    Active = 1,
    Destroy = 2,
}

/// <summary>A barrier that can be raised and beaten down.</summary>
[MessagePackObject]
public sealed class MapObstructGateInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public eMapObstructGateState State;
    [Key(2)] public int Life;

    public override eZoneObjectType GetZOType() => eZoneObjectType.ObstructGate;
}

/// <summary>A device that gives an orb from time to time.</summary>
[MessagePackObject]
public sealed class MapOrbDeviceInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public int Id;
    [Key(2)] public DateTime ActiveTime;
    [Key(3)] public sbyte Step;

    public override eZoneObjectType GetZOType() => eZoneObjectType.OrbDevice;
}

/// <summary>A device that gives credits from time to time.</summary>
[MessagePackObject]
public sealed class MapCreditDeviceInfo : ZoneObject
{
    [Key(0)] public short Index;
    [Key(1)] public DateTime ActiveTime;
    [Key(2)] public sbyte Lv;
    [Key(3)] public int CreditAmount;

    public override eZoneObjectType GetZOType() => eZoneObjectType.CreditDevice;
}
