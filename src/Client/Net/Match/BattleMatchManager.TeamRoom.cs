// The way into a team room or an arena room, and the requests inside. The rooms themselves are the battle model's.
public sealed partial class BattleMatchManager
{
    /// <summary>
    /// Tells the server to open a room instead of looking for one. It is a field because
    /// SendFirstRequest sends the request only after the sign-in, long after the caller has
    /// returned.
    /// </summary>
    bool needsNewRoom;

    public Signal<TolvanMatch.ArenaRoomArmorSet> OnReceiveArenaRoomArmorSet { get; } = new();

    /// <summary>Empty for a room that is to be opened, until it is.</summary>
    public string FindTeamRoomCode { get; set; } = "";

    public void CreateTeamRoomConnect(int battleModeId, sbyte allPlayerCount) =>
        CreateRoom(eConnectType.TeamRoom, battleModeId, allPlayerCount);

    /// <summary>
    /// The battle mode is not the caller's choice here: an arena room takes the arena's own.
    /// </summary>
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

    /// <summary>
    /// Reads the fields that CreateRoom or EnterRoom has set, so one of them has to run first.
    /// Unlike the arena's request, it also carries the number of players.
    /// </summary>
    public void SendTeamRoomEnter() =>
        Line?.SendTeamRoomEnterQ(BattleModeId, ServerZone, FindTeamRoomCode, needsNewRoom, AllPlayerCount);

    public void SendTeamRoomLeave() => Line?.SendTeamRoomLeaveQ();

    public void SendTeamRoomReady(bool isReady) => Line?.SendTeamRoomReadyQ(isReady);

    public void SendTeamRoomChange() => Line?.SendTeamRoomChangeQ();

    public void SendTeamRoomPlayerState(eTeamRoomState state) => Line?.SendTeamRoomPlayerStateQ(state);

    public void SendTeamRoomMatchCancel() => Line?.SendTeamRoomMatchCancelQ();

    public void SendTeamRoomKickOut(long playerId) => Line?.SendTeamRoomKickOutQ(playerId);

    public void SendArenaRoomEnter() => Line?.SendArenaRoomEnterQ(BattleModeId, ServerZone, FindTeamRoomCode, needsNewRoom);

    public void SendArenaRoomLeave() => Line?.SendArenaRoomLeaveQ();

    public void SendArenaRoomReady(bool isReady) => Line?.SendArenaRoomReadyQ(isReady);

    public void SendArenaRoomChange() => Line?.SendArenaRoomChangeQ();

    public void SendArenaRoomPlayerState(eArenaRoomState state) => Line?.SendArenaRoomPlayerStateQ(state);

    public void SendArenaRoomMatchCancel() => Line?.SendArenaRoomMatchCancelQ();

    public void SendArenaRoomKickOut(long playerId) => Line?.SendArenaRoomKickOutQ(playerId);

    public void SendArenaRoomArmorSetQ(byte arenaArmorSetId) => Line?.SendArenaRoomArmorSetQ(arenaArmorSetId);

    void CreateRoom(eConnectType kind, int battleModeId, sbyte allPlayerCount)
    {
        Prepare(battleModeId, allPlayerCount);
        // Must be set before the sign-in completes, as the request to enter reads it then.
        needsNewRoom = true;
        AskForServer(kind);
    }

    /// <summary>
    /// Uses a connection that can already send, or else asks for a server first. A null code is
    /// stored as an empty one.
    /// </summary>
    void EnterRoom(eConnectType kind, string? roomCode, int battleModeId, bool isCreate)
    {
        Prepare(battleModeId, MaxPlayerOf(Room.BattleModeData));
        (FindTeamRoomCode, needsNewRoom) = (roomCode ?? "", isCreate);
        if (!CheckTcpSendableState())
        {
            // OnAuthed goes on from here: it calls SendFirstRequest, which picks the request by
            // this kind.
            AskForServer(kind);
            return;
        }

        // Without the kind, the model would drop the room as soon as it is entered.
        ConnectType = kind;
        // Sends the request that fits ConnectType. If Room.reconnectMatchServerInfo is still set,
        // it is cleared and the connection closed instead.
        SendFirstRequest();
    }

    /// <summary>
    /// Goes back to the server that the sign-in named, without asking for a new one. If the server
    /// still has the player in a search, OnAuthed sends no request to enter.
    /// </summary>
    void ReturnToRoom(eConnectType kind)
    {
        if (Room.reconnectMatchServerInfo is not { } server)
            return;

        Initialize();
        ConnectType = kind;
        // Not counted as a reconnect, so this server becomes the target to which a later drop
        // returns.
        Connect(server.MatchServer ?? "", server.MatchPort, server.MatchKey ?? "", isReconnect: false);
    }
}
