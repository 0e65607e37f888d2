using TolvanMatch;

// The way into a team room or an arena room, and the requests inside. The rooms themselves are the battle model's.
public sealed partial class BattleMatchManager
{
    bool needsNewRoom;

    /// <summary>Empty for a room that is to be opened.</summary>
    public string FindTeamRoomCode { get; private set; } = "";

    public void CreateTeamRoomConnect(int battleModeId, sbyte allPlayerCount) =>
        CreateRoom(eConnectType.TeamRoom, battleModeId, allPlayerCount);

    public void CreateArenaRoomConnect(bool isSingle, sbyte allPlayerCount)
    {
        if (isSingle)
            CreateRoom(eConnectType.ArenaRoom, GameConfig.BattleModeId_Arena, allPlayerCount);
    }

    public void EnterTeamRoomConnect(string? roomCode, int battleModeId, bool isCreate) =>
        EnterRoom(eConnectType.TeamRoom, roomCode, battleModeId, isCreate);

    public void EnterArenaRoomConnect(string? roomCode, int battleModeId, bool isCreate) =>
        EnterRoom(eConnectType.ArenaRoom, roomCode, battleModeId, isCreate);

    public void ReConnectTeamRoom() => ReturnToRoom(eConnectType.TeamRoom);

    public void ReConnectArenaRoom() => ReturnToRoom(eConnectType.ArenaRoom);

    public void SendTeamRoomEnter() => Send(new TeamRoomEnterQ
    {
        BattleModeId = BattleModeId,
        ServerZone = ServerZone,
        RoomCode = FindTeamRoomCode,
        NeedCreate = needsNewRoom,
        NeedPlayerCnt = AllPlayerCount,
    });

    public void SendTeamRoomLeave() => Send(new TeamRoomLeaveQ());

    public void SendTeamRoomReady(bool isReady) => Send(new TeamRoomReadyQ { IsReady = isReady });

    public void SendTeamRoomPlayerState(eTeamRoomState state) => Send(new TeamRoomPlayerStateQ { PlayerState = (int)state });

    public void SendTeamRoomMatchCancel() => Send(new TeamRoomMatchCancelQ());

    public void SendTeamRoomKickOut(long playerId) => Send(new TeamRoomKickOutQ { KickOutPlayerId = playerId });

    public void SendTeamRoomChange() => SendLook(hero => new TeamRoomChangeQ
    {
        EquipInfos = hero.GetCurrentEquipSimpleInfos(),
        SkinInfos = hero.GetCurrentSkinSimpleInfos(),
        SelDroneId = Player.SelDroneId,
        SelPIcon = Player.SelPIcon,
    });

    public void SendArenaRoomEnter() => Send(new ArenaRoomEnterQ
    {
        BattleModeId = BattleModeId,
        ServerZone = ServerZone,
        RoomCode = FindTeamRoomCode,
        NeedCreate = needsNewRoom,
    });

    public void SendArenaRoomLeave() => Send(new ArenaRoomLeaveQ());

    public void SendArenaRoomReady(bool isReady) => Send(new ArenaRoomReadyQ { IsReady = isReady });

    public void SendArenaRoomPlayerState(eArenaRoomState state) => Send(new ArenaRoomPlayerStateQ { PlayerState = (int)state });

    public void SendArenaRoomMatchCancel() => Send(new ArenaRoomMatchCancelQ());

    public void SendArenaRoomKickOut(long playerId) => Send(new ArenaRoomKickOutQ { KickOutPlayerId = playerId });

    public void SendArenaRoomArmorSetQ(byte arenaArmorSetId) => Send(new ArenaRoomArmorSetQ { ArenaArmorSetId = arenaArmorSetId });

    public void SendArenaRoomChange() => SendLook(hero => new ArenaRoomChangeQ
    {
        EquipInfos = hero.GetCurrentEquipSimpleInfos(),
        SkinInfos = hero.GetCurrentSkinSimpleInfos(),
        SelDroneId = Player.SelDroneId,
        SelPIcon = Player.SelPIcon,
    });

    void SendLook(Func<Hero, Protocol> describe)
    {
        if (Player.CurrentHero is { } hero)
            Send(describe(hero));
    }

    void CreateRoom(eConnectType kind, int battleModeId, sbyte allPlayerCount)
    {
        Prepare(battleModeId, allPlayerCount);
        needsNewRoom = true;
        AskForServer(kind);
    }

    void EnterRoom(eConnectType kind, string? roomCode, int battleModeId, bool isCreate)
    {
        Prepare(battleModeId, MaxPlayerOf(Room.BattleModeData));
        (FindTeamRoomCode, needsNewRoom) = (roomCode ?? "", isCreate);
        if (!CheckTcpSendableState())
        {
            AskForServer(kind);
            return;
        }

        // Without the kind, the model would drop the room as soon as it is entered.
        ConnectType = kind;
        SendFirstRequest();
    }

    void ReturnToRoom(eConnectType kind)
    {
        if (Room.reconnectMatchServerInfo is not { } server)
            return;

        Initialize();
        ConnectType = kind;
        Connect(server.MatchServer ?? "", server.MatchPort, server.MatchKey ?? "", isReconnect: false);
    }
}
