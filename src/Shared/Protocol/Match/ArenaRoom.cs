using MessagePack;
using Tolvan;

namespace TolvanMatch;

/// <summary>Opens an arena room or enters one by its code.</summary>
[MessagePackObject]
public sealed class ArenaRoomEnterQ : Protocol
{
    [Key(1)] public string? RoomCode;
    [Key(2)] public bool NeedCreate;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
}

/// <summary>The arena room's code, key and members.</summary>
[MessagePackObject]
public sealed class ArenaRoomEnterA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public string? RoomCode;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
    [Key(5)] public string? RoomKey;

    /// <summary>The room's leader.</summary>
    [Key(6)] public long BossPlayerId;

    [Key(7)] public List<PlayerArenaMatchInfo>? PlayerMatchInfos;
    [Key(8)] public DateTime MatchStartTime;
}

/// <summary>A player has entered the arena room.</summary>
[MessagePackObject]
public sealed class ArenaRoomEnter : Protocol
{
    [Key(1)] public PlayerArenaMatchInfo PlayerMatchInfo = null!;
}

/// <summary>Leaves the arena room.</summary>
[MessagePackObject]
public sealed class ArenaRoomLeaveQ : Protocol;

/// <summary>The player has left the arena room.</summary>
[MessagePackObject]
public sealed class ArenaRoomLeaveA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public bool IsNowBattle;
}

/// <summary>A member has left, and who leads now.</summary>
[MessagePackObject]
public sealed class ArenaRoomLeave : Protocol
{
    [Key(1)] public long LeavePlayerId;
    [Key(2)] public long BossPlayerId;
}

/// <summary>Sends a member away.</summary>
[MessagePackObject]
public sealed class ArenaRoomKickOutQ : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

/// <summary>A member was sent out of the arena room.</summary>
[MessagePackObject]
public sealed class ArenaRoomKickOut : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

/// <summary>Picks the arena's battle mode.</summary>
[MessagePackObject]
public sealed class ArenaRoomBattleModeQ : Protocol
{
    [Key(1)] public int BattleModeId;
}

/// <summary>The arena's battle mode has changed.</summary>
[MessagePackObject]
public sealed class ArenaRoomBattleMode : Protocol
{
    [Key(1)] public int BattleModeId;
}

/// <summary>Declares the player ready, which starts the search.</summary>
[MessagePackObject]
public sealed class ArenaRoomReadyQ : Protocol
{
    [Key(1)] public bool IsReady;
}

/// <summary>Whether the player's readiness was taken.</summary>
[MessagePackObject]
public sealed class ArenaRoomReadyA : Protocol
{
    [Key(1)] public Result Result;
}

/// <summary>A member's readiness has changed.</summary>
[MessagePackObject]
public sealed class ArenaRoomReady : Protocol
{
    [Key(1)] public long DoPlayerId;
    [Key(2)] public bool IsReady;
}

/// <summary>Reports a new look of the player's hero.</summary>
[MessagePackObject]
public sealed class ArenaRoomChangeQ : Protocol
{
    [Key(1)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(2)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(3)] public int SelDroneId;
    [Key(4)] public int SelPIcon;
}

/// <summary>Whether the new look was taken.</summary>
[MessagePackObject]
public sealed class ArenaRoomChangeA : Protocol
{
    [Key(1)] public Result Result;
}

/// <summary>A member's hero has a new look.</summary>
[MessagePackObject]
public sealed class ArenaRoomChange : Protocol
{
    [Key(1)] public long PlayerId;
    [Key(2)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(3)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(4)] public int SelDroneId;
    [Key(5)] public int SelPIcon;
}

/// <summary>The room has begun to search for an opponent.</summary>
[MessagePackObject]
public sealed class ArenaRoomMatchStart : Protocol;

/// <summary>Calls the search for an opponent off.</summary>
[MessagePackObject]
public sealed class ArenaRoomMatchCancelQ : Protocol;

/// <summary>Confirms that the search is off.</summary>
[MessagePackObject]
public sealed class ArenaRoomMatchCancelA : Protocol;

/// <summary>A member has called the search off.</summary>
[MessagePackObject]
public sealed class ArenaRoomMatchCancel : Protocol
{
    [Key(1)] public long DoPlayerId;
}

/// <summary>Says a line in the arena room.</summary>
[MessagePackObject]
public sealed class ArenaRoomChatQ : Protocol
{
    [Key(1)] public string? Text;
}

/// <summary>A line said in the arena room.</summary>
[MessagePackObject]
public sealed class ArenaRoomChat : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public long PlayerId;
}

/// <summary>Passes a text to the arena room's clients.</summary>
[MessagePackObject]
public sealed class ArenaRoomMsgQ : Protocol
{
    [Key(1)] public string? Msg;
}

/// <summary>A text passed within the arena room.</summary>
[MessagePackObject]
public sealed class ArenaRoomMsg : Protocol
{
    [Key(1)] public string? Msg;
    [Key(2)] public long PlayerId;
}

/// <summary>Reports where the player is.</summary>
[MessagePackObject]
public sealed class ArenaRoomPlayerStateQ : Protocol
{
    /// <summary>0 in the room, 1 elsewhere in the lobby, 2 at a battle's result.</summary>
    [Key(1)] public int PlayerState;
}

/// <summary>Where a member of the arena room is.</summary>
[MessagePackObject]
public sealed class ArenaRoomPlayerState : Protocol
{
    /// <summary>0 in the room, 1 elsewhere in the lobby, 2 at a battle's result.</summary>
    [Key(1)] public int PlayerState;

    [Key(2)] public long PlayerId;
}

/// <summary>Picks an armour set for the arena, or the hero's own with 0.</summary>
[MessagePackObject]
public sealed class ArenaRoomArmorSetQ : Protocol
{
    [Key(1)] public byte ArenaArmorSetId;
}

/// <summary>A member has picked an armour set.</summary>
[MessagePackObject]
public sealed class ArenaRoomArmorSet : Protocol
{
    [Key(1)] public long PlayerId;
    [Key(2)] public byte ArenaArmorSetId;
}
