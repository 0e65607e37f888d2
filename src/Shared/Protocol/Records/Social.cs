using MessagePack;

namespace Tolvan;

/// <summary>Where a friend is: offline, in the lobby or in a battle.</summary>
public enum ePlayerConnectionType : sbyte
{
    NoConnect = 0,
    Chat = 1,
    Battle = 2,
}

/// <summary>A friend made in the game.</summary>
[MessagePackObject]
public sealed class FriendGameInfo
{
    [Key(0)] public long FriendPlayerId;
    [Key(1)] public DateTime AddTime;
    [Key(2)] public ePlayerConnectionType ConnectionType;
    [Key(3)] public PlayerIconInfo? PlayerIconInfo;
    [Key(4)] public DateTime LastConnectedTime;
}

/// <summary>A friend found through a platform account.</summary>
[MessagePackObject]
public sealed class FriendSnsInfo
{
    [Key(0)] public long FriendPlayerId;
    [Key(1)] public DateTime AddTime;
    [Key(2)] public sbyte AccountType;
    [Key(3)] public string? AccountId;
    [Key(4)] public ePlayerConnectionType ConnectionType;
    [Key(5)] public PlayerIconInfo? PlayerIconInfo;
}

/// <summary>A friend request that waits for the player's answer.</summary>
[MessagePackObject]
public sealed class FriendGameAskInfo
{
    [Key(0)] public long FriendPlayerId;
    [Key(1)] public DateTime AskTime;
    [Key(2)] public PlayerIconInfo? PlayerIconInfo;
}

/// <summary>A member of a friend room.</summary>
[MessagePackObject]
public sealed class PlayerMatchInfo
{
    [Key(0)] public long PlayerId;
    [Key(1)] public PlayerIconInfo? PlayerIconInfo;

    /// <summary>Seats 0 to 11 play, the rest watch; in a team room the even seats play against the odd ones.</summary>
    [Key(2)] public sbyte SlotPos;

    [Key(3)] public int GearId;
    [Key(4)] public byte GearAwakening;
}

/// <summary>What team rooms and arena rooms know of a member alike.</summary>
public abstract class RoomMember
{
    [Key(0)] public long PlayerId;
    [Key(1)] public PlayerIconInfo? PlayerIconInfo;
    [Key(2)] public List<EquipSimpleInfo>? EquipInfos;
    [Key(3)] public List<SkinSimpleInfo>? SkinInfos;
    [Key(4)] public bool IsReady;
    [Key(5)] public int SelectHeroId;
    [Key(6)] public int SelDroneId;

    /// <summary>Where the member is: 0 in the room, 1 elsewhere in the lobby, 2 at a battle's result.</summary>
    [Key(7)] public int PlayerState;
}

/// <summary>A member of a team room.</summary>
[MessagePackObject]
public sealed class PlayerTeamMatchInfo : RoomMember;

/// <summary>A member of an arena room.</summary>
[MessagePackObject]
public sealed class PlayerArenaMatchInfo : RoomMember
{
    [Key(8)] public PlayerArenaInfo? PlayerArenaInfo;

    /// <summary>The armour set chosen for the arena; 0 for the hero's own armour.</summary>
    [Key(9)] public byte ArenaArmorSetId;
}
