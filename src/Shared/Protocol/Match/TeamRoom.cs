using MessagePack;
using Tolvan;

namespace TolvanMatch;

/// <summary>Opens a team room or enters one by its code.</summary>
[MessagePackObject]
public sealed class TeamRoomEnterQ : Protocol
{
    [Key(1)] public string? RoomCode;
    [Key(2)] public bool NeedCreate;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
    [Key(5)] public int NeedPlayerCnt;
}

/// <summary>The team room's code, key and members.</summary>
[MessagePackObject]
public sealed class TeamRoomEnterA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public string? RoomCode;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
    [Key(5)] public string? RoomKey;

    /// <summary>The room's leader.</summary>
    [Key(6)] public long BossPlayerId;

    [Key(7)] public List<PlayerTeamMatchInfo>? PlayerMatchInfos;

    /// <summary>When the room began to search for a match.</summary>
    [Key(8)] public DateTime MatchStartTime;
}

/// <summary>A player has entered the team room.</summary>
[MessagePackObject]
public sealed class TeamRoomEnter : Protocol
{
    [Key(1)] public PlayerTeamMatchInfo PlayerMatchInfo = null!;
}

/// <summary>Leaves the team room.</summary>
[MessagePackObject]
public sealed class TeamRoomLeaveQ : Protocol;

/// <summary>The player has left the team room.</summary>
[MessagePackObject]
public sealed class TeamRoomLeaveA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public bool IsNowBattle;
}

/// <summary>A member has left, and who leads now.</summary>
[MessagePackObject]
public sealed class TeamRoomLeave : Protocol
{
    [Key(1)] public long LeavePlayerId;
    [Key(2)] public long BossPlayerId;
}

/// <summary>The leader sends a member away.</summary>
[MessagePackObject]
public sealed class TeamRoomKickOutQ : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

/// <summary>A member was sent out of the team room.</summary>
[MessagePackObject]
public sealed class TeamRoomKickOut : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

/// <summary>Picks the team's battle mode.</summary>
[MessagePackObject]
public sealed class TeamRoomBattleModeQ : Protocol
{
    [Key(1)] public int BattleModeId;
}

/// <summary>The team's battle mode has changed.</summary>
[MessagePackObject]
public sealed class TeamRoomBattleMode : Protocol
{
    [Key(1)] public int BattleModeId;
}

/// <summary>Declares the player ready, or no longer.</summary>
[MessagePackObject]
public sealed class TeamRoomReadyQ : Protocol
{
    [Key(1)] public bool IsReady;
}

/// <summary>Whether the player's readiness was taken.</summary>
[MessagePackObject]
public sealed class TeamRoomReadyA : Protocol
{
    [Key(1)] public Result Result;
}

/// <summary>A member's readiness has changed.</summary>
[MessagePackObject]
public sealed class TeamRoomReady : Protocol
{
    [Key(1)] public long DoPlayerId;
    [Key(2)] public bool IsReady;
}

/// <summary>Reports a new look of the player's hero.</summary>
[MessagePackObject]
public sealed class TeamRoomChangeQ : Protocol
{
    [Key(1)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(2)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(3)] public int SelDroneId;
    [Key(4)] public int SelPIcon;
}

/// <summary>Whether the new look was taken.</summary>
[MessagePackObject]
public sealed class TeamRoomChangeA : Protocol
{
    [Key(1)] public Result Result;
}

/// <summary>A member's hero has a new look.</summary>
[MessagePackObject]
public sealed class TeamRoomChange : Protocol
{
    [Key(1)] public long PlayerId;
    [Key(2)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(3)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(4)] public int SelDroneId;
    [Key(5)] public int SelPIcon;
}

/// <summary>The team has begun to search for a match.</summary>
[MessagePackObject]
public sealed class TeamRoomMatchStart : Protocol;

/// <summary>Calls the team's search off.</summary>
[MessagePackObject]
public sealed class TeamRoomMatchCancelQ : Protocol;

/// <summary>Whether the search was called off.</summary>
[MessagePackObject]
public sealed class TeamRoomMatchCancelA : Protocol
{
    [Key(1)] public Result Result;
}

/// <summary>A member has called the search off.</summary>
[MessagePackObject]
public sealed class TeamRoomMatchCancel : Protocol
{
    [Key(1)] public long DoPlayerId;
}

/// <summary>Says a line in the team room.</summary>
[MessagePackObject]
public sealed class TeamRoomChatQ : Protocol
{
    [Key(1)] public string? Text;
}

/// <summary>A line said in the team room.</summary>
[MessagePackObject]
public sealed class TeamRoomChat : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public long PlayerId;
}

/// <summary>Passes a text to the team room's clients.</summary>
[MessagePackObject]
public sealed class TeamRoomMsgQ : Protocol
{
    [Key(1)] public string? Msg;
}

/// <summary>A text passed within the team room.</summary>
[MessagePackObject]
public sealed class TeamRoomMsg : Protocol
{
    [Key(1)] public string? Msg;
    [Key(2)] public long PlayerId;
}

/// <summary>Reports where the player is.</summary>
[MessagePackObject]
public sealed class TeamRoomPlayerStateQ : Protocol
{
    /// <summary>0 in the room, 1 elsewhere in the lobby, 2 at a battle's result.</summary>
    [Key(1)] public int PlayerState;
}

/// <summary>Where a member of the team is.</summary>
[MessagePackObject]
public sealed class TeamRoomPlayerState : Protocol
{
    /// <summary>0 in the room, 1 elsewhere in the lobby, 2 at a battle's result.</summary>
    [Key(1)] public int PlayerState;

    [Key(2)] public long PlayerId;
}
