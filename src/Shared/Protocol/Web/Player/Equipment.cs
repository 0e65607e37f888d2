using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks for the player's equipment.</summary>
[MessagePackObject]
public sealed class EquipListReq : Protocol<EquipListRes>;

/// <summary>The weapons and the armour that the player owns.</summary>
[MessagePackObject]
public sealed class EquipListRes : ProtocolRes
{
    [Key(2)] public List<EquipInfo>? Gears;
    [Key(3)] public List<EquipInfo>? Armors;
}

/// <summary>Puts a piece of equipment into a preset.</summary>
[MessagePackObject]
public sealed class EquipChangeReq : Protocol<EquipChangeRes>
{
    [Key(1)] public int HeroId;
    [Key(2)] public eEquipParts Pos;
    [Key(3)] public int EquipId;
    [Key(4)] public byte SelSlot;
}

/// <summary>Repeats the change that was made.</summary>
[MessagePackObject]
public sealed class EquipChangeRes : ProtocolRes
{
    [Key(2)] public int HeroId;
    [Key(3)] public eEquipParts Pos;
    [Key(4)] public int EquipId;
    [Key(5)] public byte SelSlot;
}

/// <summary>Changes to another of the three presets.</summary>
[MessagePackObject]
public sealed class EquipSelSlotChangeReq : Protocol<EquipSelSlotChangeRes>
{
    [Key(1)] public byte SelSlot;
}

/// <summary>The preset now in use.</summary>
[MessagePackObject]
public sealed class EquipSelSlotChangeRes : ProtocolRes
{
    [Key(2)] public byte SelSlot;
}

/// <summary>Raises a piece by one level, for gold and training points.</summary>
[MessagePackObject]
public sealed class EquipLvUpReq : Protocol<EquipLvUpRes>
{
    [Key(1)] public int EquipId;

    /// <summary>The level to reach.</summary>
    [Key(2)] public short EquipLv;
}

/// <summary>The piece, the gold and the player's experience afterwards.</summary>
[MessagePackObject]
public sealed class EquipLvUpRes : ProtocolRes
{
    [Key(2)] public EquipInfo? Equip;
    [Key(3)] public long MyGold;
    [Key(4)] public long MyFreeGold;
    [Key(5)] public int PlayerExpe;
    [Key(6)] public short PlayerLv;
    [Key(7)] public int PeriodBoostBonus;
}

/// <summary>Selects an owned colour of a piece for a preset.</summary>
[MessagePackObject]
public sealed class EquipColorChangeReq : Protocol<EquipColorChangeRes>
{
    [Key(1)] public int EquipId;
    [Key(2)] public ushort SelColor;
    [Key(3)] public byte SelSlot;
}

/// <summary>The colour now selected.</summary>
[MessagePackObject]
public sealed class EquipColorChangeRes : ProtocolRes
{
    [Key(2)] public int EquipId;
    [Key(3)] public ushort SelColor;
    [Key(4)] public byte SelSlot;
}

/// <summary>Buys and selects a colour, for gems or for one paint.</summary>
[MessagePackObject]
public sealed class EquipColorBuyReq : Protocol<EquipColorBuyRes>
{
    [Key(1)] public int EquipId;
    [Key(2)] public ushort BuyColor;
    [Key(3)] public int UseCash;
    [Key(4)] public int UsePaint;
}

/// <summary>The colours now owned and what was paid.</summary>
[MessagePackObject]
public sealed class EquipColorBuyRes : ProtocolRes
{
    [Key(2)] public int EquipId;
    [Key(3)] public ushort BuyColor;
    [Key(4)] public int UseCash;
    [Key(5)] public ushort HaveColor;
    [Key(6)] public byte SelSlot;
    [Key(7)] public int UsePaint;
}

/// <summary>Selects an owned costume of a weapon, or none with 0.</summary>
[MessagePackObject]
public sealed class EquipCostumeChangeReq : Protocol<EquipCostumeChangeRes>
{
    [Key(1)] public int EquipId;
    [Key(2)] public byte SelCostume;
    [Key(3)] public byte SelSlot;
}

/// <summary>The costume now selected.</summary>
[MessagePackObject]
public sealed class EquipCostumeChangeRes : ProtocolRes
{
    [Key(2)] public int EquipId;
    [Key(3)] public byte SelCostume;
    [Key(4)] public byte SelSlot;
}

/// <summary>Buys and selects a costume, for gems or, with 0 gems, for a voucher.</summary>
[MessagePackObject]
public sealed class EquipCostumeBuyReq : Protocol<EquipCostumeBuyRes>
{
    [Key(1)] public int GearCostumeId;
    [Key(2)] public int UseCash;
}

/// <summary>The costumes now owned and what was paid.</summary>
[MessagePackObject]
public sealed class EquipCostumeBuyRes : ProtocolRes
{
    [Key(2)] public int GearCostumeId;
    [Key(3)] public int UseCash;
    [Key(4)] public byte HaveCostume;
    [Key(5)] public byte SelSlot;
}

/// <summary>Turns training points, by equipment id, into X coins.</summary>
[MessagePackObject]
public sealed class EquipTpToXCoinReq : Protocol<EquipTpToXCoinRes>
{
    [Key(1)] public Dictionary<int, int>? EquipTpCnts;
}

/// <summary>The points used up and the balances afterwards.</summary>
[MessagePackObject]
public sealed class EquipTpToXCoinRes : ProtocolRes
{
    [Key(2)] public Dictionary<int, int>? EquipTpCnts;
    [Key(3)] public int GetXCoin;
    [Key(4)] public int MyXCoin;
    [Key(5)] public long MyGold;
    [Key(6)] public long MyFreeGold;
}

/// <summary>Tries to awaken a piece.</summary>
[MessagePackObject]
public sealed class EquipAwakeningReq : Protocol<EquipAwakeningRes>
{
    [Key(1)] public int EquipId;

    /// <summary>The piece is awakened already and the attempt is for the great grade.</summary>
    [Key(2)] public bool IsAwakeningRetry;
}

/// <summary>The piece after the attempt, awakened or not.</summary>
[MessagePackObject]
public sealed class EquipAwakeningRes : ProtocolRes
{
    [Key(2)] public EquipInfo? Equip;
}

/// <summary>Draws ability 1 or 2 anew, for gold or, with 0 gold, for a module.</summary>
[MessagePackObject]
public sealed class EquipAwakeningAbilityReq : Protocol<EquipAwakeningAbilityRes>
{
    [Key(1)] public int EquipId;
    [Key(2)] public byte AbilitySlot;
    [Key(3)] public long UseGold;
}

/// <summary>The piece with its new ability.</summary>
[MessagePackObject]
public sealed class EquipAwakeningAbilityRes : ProtocolRes
{
    [Key(2)] public EquipInfo? Equip;
    [Key(3)] public byte AbilitySlot;
    [Key(4)] public long UseGold;
}

/// <summary>Asks for the player's armour souls.</summary>
[MessagePackObject]
public sealed class ArmorSoulListReq : Protocol<ArmorSoulListRes>;

/// <summary>The souls that the player has made.</summary>
[MessagePackObject]
public sealed class ArmorSoulListRes : ProtocolRes
{
    [Key(2)] public List<ArmorSoulInfo>? ArmorSouls;
}

/// <summary>Makes the soul of three pieces of armour that the player owns.</summary>
[MessagePackObject]
public sealed class ArmorSoulMakeReq : Protocol<ArmorSoulMakeRes>
{
    [Key(1)] public int ArmorSoulId;
}

/// <summary>The soul that was made.</summary>
[MessagePackObject]
public sealed class ArmorSoulMakeRes : ProtocolRes
{
    [Key(2)] public int ArmorSoulId;
}

/// <summary>Puts a soul on a piece of armour, or takes it off with 0.</summary>
[MessagePackObject]
public sealed class ArmorSoulPutOnReq : Protocol<ArmorSoulPutOnRes>
{
    [Key(1)] public int ArmorSoulId;
    [Key(2)] public int EquipId;
}

/// <summary>The soul now on the piece.</summary>
[MessagePackObject]
public sealed class ArmorSoulPutOnRes : ProtocolRes
{
    [Key(2)] public int ArmorSoulId;
    [Key(3)] public int EquipId;
}
