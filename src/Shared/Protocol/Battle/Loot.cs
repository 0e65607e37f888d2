using MessagePack;
using Tolvan;

namespace TolvanBattle;

/// <summary>Opens a chest.</summary>
[MessagePackObject]
public sealed class ChestItemListQ : Protocol
{
    [Key(1)] public short ChestIndex;
}

/// <summary>What a chest offers.</summary>
[MessagePackObject]
public sealed class ChestItemListA : Protocol
{
    [Key(1)] public short ChestIndex;

    /// <summary>By position, with null for what has been taken.</summary>
    [Key(2)] public List<ChestItem?>? ChestItems;

    [Key(3)] public int BonusTpEquipId;
    [Key(4)] public int BonusTpEquipAmount;
    [Key(5)] public GoodsInfo? EventInGameBoxBonus;
}

/// <summary>Takes things out of a chest.</summary>
[MessagePackObject]
public sealed class ChestItemTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short ChestIndex;
    [Key(3)] public List<ChestItemTakeQInfo>? ChestItemTakes;
}

/// <summary>What a hero got out of a chest.</summary>
[MessagePackObject]
public sealed class ChestItemTakeA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short ChestIndex;
    [Key(3)] public List<ChestItemTakeAInfo>? ChestItemTakes;
    [Key(4)] public int HeroCurrentCredit;
}

/// <summary>A thing to take from a chest, and the slot for it if it is a play item.</summary>
[MessagePackObject]
public sealed class ChestItemTakeQInfo
{
    [Key(0)] public sbyte ChestItemPos;
    [Key(1)] public sbyte PlayItemSlot;
}

/// <summary>The outcome for one thing taken from a chest.</summary>
[MessagePackObject]
public sealed class ChestItemTakeAInfo
{
    [Key(0)] public sbyte ChestItemPos;
    [Key(1)] public sbyte PlayItemSlot;
    [Key(2)] public Result Result;
    [Key(3)] public ChestItem? ChestItem;
}

/// <summary>Takes something that a dead hero left behind.</summary>
[MessagePackObject]
public sealed class JarOfSoulsGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short DeadHeroIndex;
    [Key(3)] public int JarOfSoulsPos;
    [Key(4)] public sbyte PlayItemSlot;
}

/// <summary>What was taken from a dead hero's jar.</summary>
[MessagePackObject]
public sealed class JarOfSoulsGetA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short DeadHeroIndex;
    [Key(3)] public int JarOfSoulsPos;
    [Key(4)] public sbyte PlayItemSlot;
    [Key(5)] public Result Result;
    [Key(6)] public GoodsInfo? GetGoodsInfo;
}

/// <summary>Reports a smashed object.</summary>
[MessagePackObject]
public sealed class BreakableObjectTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short BreakableObjectIndex;
}

/// <summary>An object is smashed, and the credits that it gave.</summary>
[MessagePackObject]
public sealed class BreakableObjectTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short BreakableObjectIndex;
    [Key(3)] public int AddCredit;
    [Key(4)] public int HeroCurrentCredit;
}

/// <summary>Whether an orb worked, or could not heal.</summary>
public enum eOrbTakeResult : byte
{
    OK = 0,
    NoHpRecover = 1,
}

/// <summary>Takes an orb.</summary>
[MessagePackObject]
public sealed class OrbTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public int OrbId;
}

/// <summary>A hero has taken an orb.</summary>
[MessagePackObject]
public sealed class OrbTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public int OrbId;

    /// <summary>The weapon level, maximum or current hit points afterwards, as the orb's type says.</summary>
    [Key(3)] public float CurValue;

    [Key(4)] public eOrbTakeResult orbTakeResult;
}

/// <summary>Takes the orb of a device.</summary>
[MessagePackObject]
public sealed class OrbDeviceTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short OrbDeviceIndex;
}

/// <summary>The orb device after a hero's attempt.</summary>
[MessagePackObject]
public sealed class OrbDeviceTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public MapOrbDeviceInfo OrbDeviceInfo = null!;
    [Key(3)] public Result OrbDeviceTakeResult;
}

/// <summary>Takes a relic.</summary>
[MessagePackObject]
public sealed class RelicGetQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short RelicInfoIndex;
}

/// <summary>A hero has taken a relic.</summary>
[MessagePackObject]
public sealed class RelicGetA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public short RelicInfoIndex;
    [Key(3)] public sbyte Lv;
    [Key(4)] public DateTime ActiveTime;

    /// <summary>Replace the taker's relic buffs, unless null.</summary>
    [Key(5)] public List<BuffInfo>? MeBuffs;

    [Key(6)] public List<int>? OrbIndexs;
}

/// <summary>Uses a play item.</summary>
[MessagePackObject]
public sealed class PlayItemUseQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public SyncInfoPlayItem? InfoPlayItem;
}

/// <summary>A hero has used a play item.</summary>
[MessagePackObject]
public sealed class PlayItemUseA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public SyncInfoPlayItem? InfoPlayItem;
    [Key(3)] public List<short>? TargetCharacterIndexs;
}

/// <summary>Picks a play item up from the ground.</summary>
[MessagePackObject]
public sealed class PlayItemTakeQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public short Index;
    [Key(3)] public sbyte PlayItemSlot;
}

/// <summary>A hero has put a play item into a slot.</summary>
[MessagePackObject]
public sealed class PlayItemTakeA : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public sbyte PlayItemSlot;
    [Key(3)] public int PlayItemIndex;
    [Key(4)] public MapPlayItemInfo? DropPlayItemInfo;
}

/// <summary>The play items in a hero's slots.</summary>
[MessagePackObject]
public sealed class PlayItemSlotInfo : Protocol
{
    [Key(1)] public short HeroIndex;
    [Key(2)] public List<int>? PlayItemSlotIndexs;
}
