/*
 * Defines the messages a game client and the match server exchange: connecting, queueing for a
 * random match, and sitting in team, friend or arena rooms. The classes hold data only;
 * MessagePack writes each as an array in which the Key number is the field's index, so both ends
 * must agree on numbers and types. A name ending in Q is a request and the same name ending in A
 * its answer, while in the rooms the bare name tells members what happened. Some requests, such as
 * the kicks, have no answer class. A refused request gets ReqError in place of its answer.
 */
using MessagePack;
using Shared;
using Tolvan;

namespace TolvanMatch;

[MessagePackObject]
public sealed class Alive : Protocol;

/// <summary>
/// A client that waits for an answer must also expect this type. Answers without a Result, such as
/// RoomEnterA, cannot say no themselves.
/// </summary>
[MessagePackObject]
public sealed class ReqError : Protocol
{
    [Key(1)] public ProtocolId ReqId;
    [Key(2)] public Result ReqResult;

    /// <summary>
    /// Makes the refusal readable wherever the message is turned into text; only the request's id
    /// and its result go into it.
    /// </summary>
    public override string ToString() => Refusal.Describe(ReqId, ReqResult);
}

/// <summary>
/// Comes before the other requests, since none of them carries its sender's id: the connection has
/// to stand for the player.
/// </summary>
[MessagePackObject]
public sealed class AuthQ : Protocol
{
    [Key(1)] public string? AccountPass;
    [Key(2)] public long Suid;
}

[MessagePackObject]
public sealed class AuthA : Protocol
{
    [Key(1)] public string? RemoteKey;
    [Key(2)] public int RemoteId;
    [Key(3)] public bool NowBattle;
    /// <summary>
    /// True when the account already waits for a match, so a client that reconnects can show the
    /// running search.
    /// </summary>
    [Key(4)] public bool NowMatch;
}

[MessagePackObject]
public sealed class RoomEnterQ : Protocol
{
    [Key(1)] public sbyte AllPlayerCount;
    /// <summary>
    /// Key 2 is not used, so the serializer leaves a nil at index 2. Closing the gap would move
    /// this field and those after it to other indexes, and the other end would misread them.
    /// </summary>
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
    [Key(5)] public sbyte BettingType;
    /// <summary>
    /// Goes with GMChallengeUseCash; the two are set only for a challenge match.
    /// </summary>
    [Key(6)] public int GMChallengeScheduleId;
    [Key(7)] public int GMChallengeUseCash;
    /// <summary>
    /// Goes with RankingTwoUseGold; the two are set only for a ranking match.
    /// </summary>
    [Key(8)] public int RankingTwoScheduleId;
    [Key(9)] public int RankingTwoUseGold;
}

/// <summary>
/// Confirms only that the player now waits. The battle server's address comes later, in MatchOK.
/// </summary>
[MessagePackObject]
public sealed class RoomEnterA : Protocol;

[MessagePackObject]
public sealed class RoomLeaveQ : Protocol;

[MessagePackObject]
public sealed class RoomLeaveA : Protocol
{
    [Key(1)] public bool IsNowBattle;
}

/// <summary>
/// Signals that the queue has changed, but not how.
/// </summary>
[MessagePackObject]
public sealed class RoomState : Protocol;

[MessagePackObject]
public sealed class MatchOK : Protocol
{
    [Key(1)] public string? BattleServer;
    [Key(2)] public int BattlePort;
    [Key(3)] public string? BattleKey;
    [Key(4)] public long BattleIdx;
}

[MessagePackObject]
public sealed class CheckMatchOKQ : Protocol;

/// <summary>
/// Serves both ways in: NeedCreate asks for a new room, otherwise RoomCode names the room to enter.
/// </summary>
[MessagePackObject]
public sealed class TeamRoomEnterQ : Protocol
{
    [Key(1)] public string? RoomCode;
    [Key(2)] public bool NeedCreate;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
    [Key(5)] public int NeedPlayerCnt;
}

/// <summary>
/// Read Result first: the code, key and member list are nullable, and a refusal need not fill them.
/// </summary>
[MessagePackObject]
public sealed class TeamRoomEnterA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public string? RoomCode;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
    [Key(5)] public string? RoomKey;
    /// <summary>
    /// The room's leader at the time of entry; TeamRoomLeave names the leader anew when a member
    /// goes.
    /// </summary>
    [Key(6)] public long BossPlayerId;
    [Key(7)] public List<PlayerTeamMatchInfo>? PlayerMatchInfos;
    /// <summary>
    /// When the room began to search. The type is not nullable, so an unset value reads as
    /// DateTime.MinValue and not as null.
    /// </summary>
    [Key(8)] public DateTime MatchStartTime;
}

[MessagePackObject]
public sealed class TeamRoomEnter : Protocol
{
    /// <summary>
    /// The null! only quiets the compiler: the field is null in a new object until the sender or
    /// the deserializer fills it.
    /// </summary>
    [Key(1)] public PlayerTeamMatchInfo PlayerMatchInfo = null!;
}

[MessagePackObject]
public sealed class TeamRoomLeaveQ : Protocol;

[MessagePackObject]
public sealed class TeamRoomLeaveA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public bool IsNowBattle;
}

[MessagePackObject]
public sealed class TeamRoomLeave : Protocol
{
    [Key(1)] public long LeavePlayerId;
    [Key(2)] public long BossPlayerId;
}

[MessagePackObject]
public sealed class TeamRoomKickOutQ : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

[MessagePackObject]
public sealed class TeamRoomKickOut : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

[MessagePackObject]
public sealed class TeamRoomBattleModeQ : Protocol
{
    [Key(1)] public int BattleModeId;
}

[MessagePackObject]
public sealed class TeamRoomBattleMode : Protocol
{
    [Key(1)] public int BattleModeId;
}

[MessagePackObject]
public sealed class TeamRoomReadyQ : Protocol
{
    [Key(1)] public bool IsReady;
}

[MessagePackObject]
public sealed class TeamRoomReadyA : Protocol
{
    [Key(1)] public Result Result;
}

[MessagePackObject]
public sealed class TeamRoomReady : Protocol
{
    [Key(1)] public long DoPlayerId;
    [Key(2)] public bool IsReady;
}

[MessagePackObject]
public sealed class TeamRoomChangeQ : Protocol
{
    [Key(1)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(2)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(3)] public int SelDroneId;
    [Key(4)] public int SelPIcon;
}

[MessagePackObject]
public sealed class TeamRoomChangeA : Protocol
{
    [Key(1)] public Result Result;
}

/// <summary>
/// PlayerId takes key 1 here, so each field of the look sits one key higher than in
/// TeamRoomChangeQ: EquipInfos is key 1 there and key 2 here.
/// </summary>
[MessagePackObject]
public sealed class TeamRoomChange : Protocol
{
    [Key(1)] public long PlayerId;
    [Key(2)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(3)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(4)] public int SelDroneId;
    [Key(5)] public int SelPIcon;
}

[MessagePackObject]
public sealed class TeamRoomMatchStart : Protocol;

[MessagePackObject]
public sealed class TeamRoomMatchCancelQ : Protocol;

[MessagePackObject]
public sealed class TeamRoomMatchCancelA : Protocol
{
    [Key(1)] public Result Result;
}

[MessagePackObject]
public sealed class TeamRoomMatchCancel : Protocol
{
    [Key(1)] public long DoPlayerId;
}

[MessagePackObject]
public sealed class TeamRoomChatQ : Protocol
{
    [Key(1)] public string? Text;
}

[MessagePackObject]
public sealed class TeamRoomChat : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public long PlayerId;
}

/// <summary>
/// Has the same shape as TeamRoomChatQ, but its own type lets a receiver tell a text meant for the
/// clients from a line a player says.
/// </summary>
[MessagePackObject]
public sealed class TeamRoomMsgQ : Protocol
{
    [Key(1)] public string? Msg;
}

[MessagePackObject]
public sealed class TeamRoomMsg : Protocol
{
    [Key(1)] public string? Msg;
    [Key(2)] public long PlayerId;
}

[MessagePackObject]
public sealed class TeamRoomPlayerStateQ : Protocol
{
    /// <summary>
    /// 0 in the room, 1 elsewhere in the lobby, 2 at a battle's result.
    /// </summary>
    [Key(1)] public int PlayerState;
}

[MessagePackObject]
public sealed class TeamRoomPlayerState : Protocol
{
    [Key(1)] public int PlayerState;
    [Key(2)] public long PlayerId;
}

/// <summary>
/// GearId and GearAwakening describe the creator's own weapon, as they do in FriendRoomEnterQ; the
/// other fields set the room's rules.
/// </summary>
[MessagePackObject]
public sealed class FriendRoomCreateQ : Protocol
{
    [Key(1)] public int BattleModeId;
    [Key(2)] public sbyte ServerZone;
    [Key(3)] public bool IsTeam;
    /// <summary>
    /// The level of the bots, 1 to 3; 0 for no bots.
    /// </summary>
    [Key(4)] public byte AiSelect;
    [Key(5)] public int GearId;
    /// <summary>
    /// Works as a switch: not 0 when all weapons fight at one level.
    /// </summary>
    [Key(6)] public byte GearLvFix;
    [Key(7)] public byte GearAwakening;
}

[MessagePackObject]
public sealed class FriendRoomCreateA : Protocol
{
    [Key(1)] public int BattleModeId;
    [Key(2)] public sbyte ServerZone;
    /// <summary>
    /// The number by which others enter, through FriendRoomEnterQ; team and arena rooms use a text
    /// code instead.
    /// </summary>
    [Key(3)] public int RoomIdx;
    [Key(4)] public string? RoomKey;
    [Key(5)] public bool IsTeam;
    [Key(6)] public string? ServerZoneNameKey;
    [Key(7)] public byte AiSelect;
    [Key(8)] public List<int>? BanEquips;
    [Key(9)] public byte GearLvFix;
}

[MessagePackObject]
public sealed class FriendRoomEnterQ : Protocol
{
    [Key(1)] public int RoomIdx;
    /// <summary>
    /// True when the player returns from the room's battle instead of coming in anew.
    /// </summary>
    [Key(2)] public bool BattleEndEnter;
    [Key(3)] public int GearId;
    [Key(4)] public byte GearAwakening;
}

/// <summary>
/// Gives a newcomer at once the rules that members inside learn from single notices, such as
/// FriendRoomAiSelect and FriendRoomBanEquip. A new room rule needs a field here too, or late
/// arrivals would not know it.
/// </summary>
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

[MessagePackObject]
public sealed class FriendRoomEnter : Protocol
{
    [Key(1)] public PlayerMatchInfo PlayerMatchInfo = null!;
}

[MessagePackObject]
public sealed class FriendRoomLeaveQ : Protocol;

[MessagePackObject]
public sealed class FriendRoomLeaveA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public bool IsNowBattle;
}

[MessagePackObject]
public sealed class FriendRoomLeave : Protocol
{
    [Key(1)] public long LeavePlayerId;
    [Key(2)] public long BossPlayerId;
}

[MessagePackObject]
public sealed class FriendRoomKickOutQ : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

[MessagePackObject]
public sealed class FriendRoomKickOut : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

[MessagePackObject]
public sealed class FriendRoomBattleModeQ : Protocol
{
    [Key(1)] public int BattleModeId;
}

[MessagePackObject]
public sealed class FriendRoomBattleMode : Protocol
{
    [Key(1)] public int BattleModeId;
}

[MessagePackObject]
public sealed class FriendRoomStartQ : Protocol;

/// <summary>
/// First step of a seat swap. FriendRoomSlotChangeReqA says whether the wish was taken up,
/// FriendRoomSlotChangeReq puts it to the other member, who replies with FriendRoomSlotChangeResQ,
/// and FriendRoomSlotChangeRes brings the outcome.
/// </summary>
[MessagePackObject]
public sealed class FriendRoomSlotChangeReqQ : Protocol
{
    [Key(1)] public sbyte SlotPos;
}

[MessagePackObject]
public sealed class FriendRoomSlotChangeReqA : Protocol
{
    /// <summary>
    /// Success means only that the wish was taken up; no seat has changed yet.
    /// </summary>
    [Key(1)] public Result Result;
}

[MessagePackObject]
public sealed class FriendRoomSlotChangeReq : Protocol
{
    /// <summary>
    /// Ties the reply to this question, so FriendRoomSlotChangeResQ must send the same value back.
    /// </summary>
    [Key(1)] public int ChangeKey;
    [Key(2)] public long ReqPlayerId;
    [Key(3)] public sbyte ReqSlotPos;
    [Key(4)] public long ResPlayerId;
    [Key(5)] public sbyte ResSlotPos;
    /// <summary>
    /// A point in time, not a duration; the question can be answered until then.
    /// </summary>
    [Key(6)] public DateTime ValidateTime;
}

[MessagePackObject]
public sealed class FriendRoomSlotChangeResQ : Protocol
{
    [Key(1)] public int ChangeKey;
    [Key(2)] public bool IsChange;
}

[MessagePackObject]
public sealed class FriendRoomSlotChangeResA : Protocol
{
    [Key(1)] public Result Result;
}

[MessagePackObject]
public sealed class FriendRoomSlotChangeRes : Protocol
{
    [Key(1)] public bool IsChange;
    /// <summary>
    /// Lists only the members who moved, so other seats stay as they are. If player 10 in seat 0
    /// swaps with player 20 in seat 3, it holds 10 with 3 and 20 with 0.
    /// </summary>
    [Key(2)] public Dictionary<long, sbyte>? PlayerIDSlots;
}

[MessagePackObject]
public sealed class FriendRoomAiSelectQ : Protocol
{
    [Key(1)] public byte AiSelect;
}

[MessagePackObject]
public sealed class FriendRoomAiSelect : Protocol
{
    [Key(1)] public byte AiSelect;
}

[MessagePackObject]
public sealed class FriendRoomChangeQ : Protocol
{
    [Key(1)] public int GearId;
    [Key(2)] public byte GearAwakening;
}

[MessagePackObject]
public sealed class FriendRoomChange : Protocol
{
    [Key(1)] public long PlayerId;
    [Key(2)] public int GearId;
    [Key(3)] public byte GearAwakening;
}

[MessagePackObject]
public sealed class FriendRoomChatQ : Protocol
{
    [Key(1)] public string? Text;
}

[MessagePackObject]
public sealed class FriendRoomChat : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public long PlayerId;
}

[MessagePackObject]
public sealed class FriendRoomMsgQ : Protocol
{
    [Key(1)] public string? Msg;
}

[MessagePackObject]
public sealed class FriendRoomMsg : Protocol
{
    [Key(1)] public string? Msg;
    [Key(2)] public long PlayerId;
}

[MessagePackObject]
public sealed class FriendRoomBanEquipQ : Protocol
{
    [Key(1)] public List<int>? BanEquips;
}

/// <summary>
/// Holds the weapons that are banned now, so a receiver replaces its list and does not add to it.
/// </summary>
[MessagePackObject]
public sealed class FriendRoomBanEquip : Protocol
{
    [Key(1)] public List<int>? BanEquips;
}

[MessagePackObject]
public sealed class FriendRoomGearLvFixQ : Protocol
{
    [Key(1)] public byte GearLvFix;
}

[MessagePackObject]
public sealed class FriendRoomGearLvFix : Protocol
{
    [Key(1)] public byte GearLvFix;
}

[MessagePackObject]
public sealed class ArenaRoomEnterQ : Protocol
{
    [Key(1)] public string? RoomCode;
    [Key(2)] public bool NeedCreate;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
}

/// <summary>
/// Uses the same keys as TeamRoomEnterA, but its members are PlayerArenaMatchInfo, so the two types
/// cannot stand in for each other.
/// </summary>
[MessagePackObject]
public sealed class ArenaRoomEnterA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public string? RoomCode;
    [Key(3)] public int BattleModeId;
    [Key(4)] public sbyte ServerZone;
    [Key(5)] public string? RoomKey;
    [Key(6)] public long BossPlayerId;
    [Key(7)] public List<PlayerArenaMatchInfo>? PlayerMatchInfos;
    [Key(8)] public DateTime MatchStartTime;
}

[MessagePackObject]
public sealed class ArenaRoomEnter : Protocol
{
    [Key(1)] public PlayerArenaMatchInfo PlayerMatchInfo = null!;
}

[MessagePackObject]
public sealed class ArenaRoomLeaveQ : Protocol;

[MessagePackObject]
public sealed class ArenaRoomLeaveA : Protocol
{
    [Key(1)] public Result Result;
    [Key(2)] public bool IsNowBattle;
}

[MessagePackObject]
public sealed class ArenaRoomLeave : Protocol
{
    [Key(1)] public long LeavePlayerId;
    [Key(2)] public long BossPlayerId;
}

[MessagePackObject]
public sealed class ArenaRoomKickOutQ : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

[MessagePackObject]
public sealed class ArenaRoomKickOut : Protocol
{
    [Key(1)] public long KickOutPlayerId;
}

[MessagePackObject]
public sealed class ArenaRoomBattleModeQ : Protocol
{
    [Key(1)] public int BattleModeId;
}

[MessagePackObject]
public sealed class ArenaRoomBattleMode : Protocol
{
    [Key(1)] public int BattleModeId;
}

/// <summary>
/// Being ready also starts the search for an opponent, which ArenaRoomMatchStart then announces.
/// </summary>
[MessagePackObject]
public sealed class ArenaRoomReadyQ : Protocol
{
    [Key(1)] public bool IsReady;
}

[MessagePackObject]
public sealed class ArenaRoomReadyA : Protocol
{
    [Key(1)] public Result Result;
}

[MessagePackObject]
public sealed class ArenaRoomReady : Protocol
{
    [Key(1)] public long DoPlayerId;
    [Key(2)] public bool IsReady;
}

[MessagePackObject]
public sealed class ArenaRoomChangeQ : Protocol
{
    [Key(1)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(2)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(3)] public int SelDroneId;
    [Key(4)] public int SelPIcon;
}

[MessagePackObject]
public sealed class ArenaRoomChangeA : Protocol
{
    [Key(1)] public Result Result;
}

[MessagePackObject]
public sealed class ArenaRoomChange : Protocol
{
    [Key(1)] public long PlayerId;
    [Key(2)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(3)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(4)] public int SelDroneId;
    [Key(5)] public int SelPIcon;
}

[MessagePackObject]
public sealed class ArenaRoomMatchStart : Protocol;

[MessagePackObject]
public sealed class ArenaRoomMatchCancelQ : Protocol;

/// <summary>
/// Has no Result, unlike TeamRoomMatchCancelA: its arrival is itself the confirmation.
/// </summary>
[MessagePackObject]
public sealed class ArenaRoomMatchCancelA : Protocol;

[MessagePackObject]
public sealed class ArenaRoomMatchCancel : Protocol
{
    [Key(1)] public long DoPlayerId;
}

[MessagePackObject]
public sealed class ArenaRoomChatQ : Protocol
{
    [Key(1)] public string? Text;
}

[MessagePackObject]
public sealed class ArenaRoomChat : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public long PlayerId;
}

[MessagePackObject]
public sealed class ArenaRoomMsgQ : Protocol
{
    [Key(1)] public string? Msg;
}

[MessagePackObject]
public sealed class ArenaRoomMsg : Protocol
{
    [Key(1)] public string? Msg;
    [Key(2)] public long PlayerId;
}

[MessagePackObject]
public sealed class ArenaRoomPlayerStateQ : Protocol
{
    [Key(1)] public int PlayerState;
}

[MessagePackObject]
public sealed class ArenaRoomPlayerState : Protocol
{
    /// <summary>
    /// Uses the same codes as ArenaRoomPlayerStateQ: 0 in the room, 1 elsewhere in the lobby, 2 at
    /// a battle's result.
    /// </summary>
    [Key(1)] public int PlayerState;
    [Key(2)] public long PlayerId;
}

[MessagePackObject]
public sealed class ArenaRoomArmorSetQ : Protocol
{
    /// <summary>
    /// 0 picks the hero's own armour, so it is a real choice and must not be taken for a missing
    /// value.
    /// </summary>
    [Key(1)] public byte ArenaArmorSetId;
}

[MessagePackObject]
public sealed class ArenaRoomArmorSet : Protocol
{
    [Key(1)] public long PlayerId;
    [Key(2)] public byte ArenaArmorSetId;
}
