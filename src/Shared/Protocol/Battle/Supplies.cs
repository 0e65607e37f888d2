using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>Warns that supplies are about to arrive.</summary>
[MessagePackObject]
public sealed class SupplyAlarm : Protocol
{
    [Key(1)] public DateTime SupplyActiveTime;
}

/// <summary>Supplies have arrived.</summary>
[MessagePackObject]
public sealed class SupplyActive : Protocol
{
    [Key(1)] public List<short> SupplyIndexs = null!;
    [Key(2)] public DateTime SupplyExpireTime;
}

/// <summary>Begins to take a supply.</summary>
[MessagePackObject]
public sealed class SupplyStartGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short SupplyIndex;
}

/// <summary>Whether the supply is being taken.</summary>
[MessagePackObject]
public sealed class SupplyStartGetA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public short SupplyIndex;
}

/// <summary>Stops taking a supply.</summary>
[MessagePackObject]
public sealed class SupplyCancelGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short SupplyIndex;
}

/// <summary>The supply is no longer being taken.</summary>
[MessagePackObject]
public sealed class SupplyCancelGetA : Protocol
{
    [Key(1)] public short SupplyIndex;
}

/// <summary>A hero has taken a supply, with all that its skill has done.</summary>
[MessagePackObject]
public sealed class SupplyGet : Protocol
{
    [Key(1)] public short HeroIndex;

    /// <summary>Below 1 for a supply that stood nowhere on the map.</summary>
    [Key(2)] public short SupplyIndex;

    [Key(3)] public int SupplySkillId;
    [Key(4)] public Dictionary<short, BuffInfo>? HeroBuffs;

    /// <summary>For each hero, the slot that is emptied.</summary>
    [Key(5)] public Dictionary<short, sbyte>? RemovePlayItemSlots;

    [Key(6)] public Dictionary<short, float>? HeroSpecialSkillChargeTimes;
    [Key(7)] public List<HeroGearLvChange>? HeroGearLvChanges;
    [Key(8)] public List<int>? MeLvUpPlayItemSlotIndexs;
    [Key(9)] public List<int>? OrbIndexs;
    [Key(10)] public List<MapServerCreditInfo>? DropCreditInfos;
}

/// <summary>The weapon level and stats that a supply gives a hero.</summary>
[MessagePackObject]
public sealed class HeroGearLvChange
{
    [Key(0)] public short HeroIndex;
    [Key(1)] public short GearLv;
    [Key(2)] public HeroStat HeroStat = null!;
}

/// <summary>When the next supplies arrive.</summary>
[MessagePackObject]
public sealed class SupplyNextActiveTime : Protocol
{
    [Key(1)] public DateTime NextActiveTime;
}
