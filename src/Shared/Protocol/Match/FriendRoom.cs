using MessagePack;
using Tolvan;

namespace TolvanMatch;

/// <summary>Opens a room for a private battle.</summary>
[MessagePackObject]
public sealed class FriendRoomCreateQ : Protocol
{
    [Key(1)] public int BattleModeId;
    [Key(2)] public sbyte ServerZone;
    [Key(3)] public bool IsTeam;

    /// <summary>The level of the bots, 1 to 3; 0 for no bots.</summary>
    [Key(4)] public byte AiSelect;

    [Key(5)] public int GearId;

    /// <summary>Not 0 when all weapons fight at one level.</summary>
    [Key(6)] public byte GearLvFix;

    [Key(7)] public byte GearAwakening;
}

/// <summary>The new room's number, key and rules.</summary>
[MessagePackObject]
public sealed class FriendRoomCreateA : Protocol
{
    [Key(1)] public int BattleModeId;
    [Key(2)] public sbyte ServerZone;
    [Key(3)] public int RoomIdx;
    [Key(4)] public string? RoomKey;
    [Key(5)] public bool IsTeam;
    [Key(6)] public string? ServerZoneNameKey;

    /// <summary>The level of the bots, 1 to 3; 0 for no bots.</summary>
    [Key(7)] public byte AiSelect;

    [Key(8)] public List<int>? BanEquips;

    /// <summary>Not 0 when all weapons fight at one level.</summary>
    [Key(9)] public byte GearLvFix;
}

/// <summary>Enters a friend room by its number.</summary>
[MessagePackObject]
public sealed class FriendRoomEnterQ : Protocol
{
    [Key(1)] public int RoomIdx;

    /// <summary>The player returns from the room's battle.</summary>
    [Key(2)] public bool BattleEndEnter;

    [Key(3)] public int GearId;
    [Key(4)] public byte GearAwakening;
}

/// <summary>The room's rules and members.</summary>
[MessagePackObject]
public sealed class FriendRoomEnterA : Protocol
{
    [Key(1)] public int RoomIdx;
    [Key(2)] public Result Result;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
    [Key(5)] public string? RoomKey;
    [Key(6)] public long BossPlayerId;
    [Key(7)] public List<PlayerMatchInfo>? PlayerMatchInfos;
    [Key(8)] public bool IsTeam;
    [Key(9)] public string? ServerZoneNameKey;
    [Key(10)] public byte AiSelect;
    [Key(11)] public List<int>? BanEquips;
    [Key(12)] public byte GearLvFix;
}

/// <summary>A player has entered the friend room.</summary>
[MessagePackObject]
public sealed class FriendRoomEnter : Protocol
{
    [Key(1)] public PlayerMatchInfo PlayerMatchInfo = null!;
}

/// <summary>Leaves the friend room.</summary>
[MessagePackObject]
public sealed class FriendRoomLeaveQ : Protocol;

/// <summary>The player has left the friend room.</summary>
[MessagePackObject]
public sealed class FriendRoomLeaveA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public bool IsNowBattle;
}

/// <summary>A member has left, and who leads now.</summary>
[MessagePackObject]
public sealed class FriendRoomLeave : Protocol
{
    [Key(1)] public long LeavePlayerId;
    [Key(2)] public long BossPlayerId;
}

/// <summary>The leader sends a member away.</summary>
[MessagePackObject]
public sealed class FriendRoomKickOutQ : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

/// <summary>A member was sent out of the friend room.</summary>
[MessagePackObject]
public sealed class FriendRoomKickOut : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

/// <summary>The leader picks the map.</summary>
[MessagePackObject]
public sealed class FriendRoomBattleModeQ : Protocol
{
    [Key(1)] public int BattleModeId;
}

/// <summary>The friend room's map has changed.</summary>
[MessagePackObject]
public sealed class FriendRoomBattleMode : Protocol
{
    [Key(1)] public int BattleModeId;
}

/// <summary>The leader picks the bots' level.</summary>
[MessagePackObject]
public sealed class FriendRoomAiSelectQ : Protocol
{
    [Key(1)] public byte AiSelect;
}

/// <summary>The bots' level has changed.</summary>
[MessagePackObject]
public sealed class FriendRoomAiSelect : Protocol
{
    [Key(1)] public byte AiSelect;
}

/// <summary>The leader bans weapons.</summary>
[MessagePackObject]
public sealed class FriendRoomBanEquipQ : Protocol
{
    [Key(1)] public List<int>? BanEquips;
}

/// <summary>The weapons that are banned now.</summary>
[MessagePackObject]
public sealed class FriendRoomBanEquip : Protocol
{
    [Key(1)] public List<int>? BanEquips;
}

/// <summary>The leader evens out the weapons' levels, or ceases to.</summary>
[MessagePackObject]
public sealed class FriendRoomGearLvFixQ : Protocol
{
    [Key(1)] public byte GearLvFix;
}

/// <summary>Whether the weapons' levels are evened out.</summary>
[MessagePackObject]
public sealed class FriendRoomGearLvFix : Protocol
{
    [Key(1)] public byte GearLvFix;
}

/// <summary>The leader starts the battle.</summary>
[MessagePackObject]
public sealed class FriendRoomStartQ : Protocol;

/// <summary>Asks for another seat.</summary>
[MessagePackObject]
public sealed class FriendRoomSlotChangeReqQ : Protocol
{
    [Key(1)] public sbyte SlotPos;
}

/// <summary>Whether the wish for a seat was taken up.</summary>
[MessagePackObject]
public sealed class FriendRoomSlotChangeReqA : Protocol
{
    [Key(1)] public Result Result;
}

/// <summary>Asks a member to swap seats.</summary>
[MessagePackObject]
public sealed class FriendRoomSlotChangeReq : Protocol
{
    [Key(1)] public int ChangeKey;
    [Key(2)] public long ReqPlayerId;
    [Key(3)] public sbyte ReqSlotPos;
    [Key(4)] public long ResPlayerId;
    [Key(5)] public sbyte ResSlotPos;

    /// <summary>Until when the question can be answered.</summary>
    [Key(6)] public DateTime ValidateTime;
}

/// <summary>Agrees to swap seats, or refuses.</summary>
[MessagePackObject]
public sealed class FriendRoomSlotChangeResQ : Protocol
{
    [Key(1)] public int ChangeKey;
    [Key(2)] public bool IsChange;
}

/// <summary>Whether the reply about the seats was taken.</summary>
[MessagePackObject]
public sealed class FriendRoomSlotChangeResA : Protocol
{
    [Key(1)] public Result Result;
}

/// <summary>The new seat of each member who moved.</summary>
[MessagePackObject]
public sealed class FriendRoomSlotChangeRes : Protocol
{
    [Key(1)] public bool IsChange;
    [Key(2)] public Dictionary<long, sbyte>? PlayerIDSlots;
}

/// <summary>Reports another weapon.</summary>
[MessagePackObject]
public sealed class FriendRoomChangeQ : Protocol
{
    [Key(1)] public int GearId;
    [Key(2)] public byte GearAwakening;
}

/// <summary>A member brings another weapon.</summary>
[MessagePackObject]
public sealed class FriendRoomChange : Protocol
{
    [Key(1)] public long PlayerId;
    [Key(2)] public int GearId;
    [Key(3)] public byte GearAwakening;
}

/// <summary>Says a line in the friend room.</summary>
[MessagePackObject]
public sealed class FriendRoomChatQ : Protocol
{
    [Key(1)] public string? Text;
}

/// <summary>A line said in the friend room.</summary>
[MessagePackObject]
public sealed class FriendRoomChat : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public long PlayerId;
}

/// <summary>Passes a text to the friend room's clients.</summary>
[MessagePackObject]
public sealed class FriendRoomMsgQ : Protocol
{
    [Key(1)] public string? Msg;
}

/// <summary>A text passed within the friend room.</summary>
[MessagePackObject]
public sealed class FriendRoomMsg : Protocol
{
    [Key(1)] public string? Msg;
    [Key(2)] public long PlayerId;
}
