using Tolvan;
using TolvanMatch;
using cChatMessageType = BattleMatchManager.cChatMessageType;

// The team room or arena room in which the player sits. The answers and their members are edited in place.
public partial class BattleModel
{
    public const int MAXPARTYMEMBERCOUNT = 4;
    public const int MAXARENAMEMBERCOUNT = 2;

    TeamRoomEnterA? teamRoom;
    ArenaRoomEnterA? arenaRoom;
    bool isMatching;

    public Signal ChangeMatchState { get; } = new();

    /// <summary>A room of either kind was entered or left.</summary>
    public Signal ChangePartyState { get; } = new();

    public Signal ChangeMember { get; } = new();
    public Signal OnChangedArenaMember { get; } = new();

    /// <summary>The server has let the player into a party.</summary>
    public static Signal PartyRoomEntered { get; } = new();

    /// <summary>The server has let the player into the arena.</summary>
    public static Signal ArenaRoomEntered { get; } = new();

    /// <summary>Raised when the player has to leave the party room's page.</summary>
    public static Signal PartyRoomEnded { get; } = new();

    /// <inheritdoc cref="PartyRoomEnded"/>
    public static Signal ArenaRoomEnded { get; } = new();

    public byte friendRoomAI_DefaultLevel { get; set; } = 1;

    /// <summary>The player's look has changed, and the room has not been told yet.</summary>
    public bool isChangeMyInfo { get; set; }

    public TolvanGame.ReconnectMatchServerInfo? reconnectMatchServerInfo { get; set; }
    public PlayerTeamMatchInfo? myPlayerMatchInfo { get; private set; }
    public PlayerArenaMatchInfo? myPlayerArenaMatchInfo { get; private set; }

    public bool IsConnectingRoom => IsMatchServerConnected
        && Match.ConnectType is BattleMatchManager.eConnectType.TeamRoom or BattleMatchManager.eConnectType.ArenaRoom;

    public bool IsPossibleReturnRoom => IsMatchServerConnected && !LobbyState.IsOccupied;

    public bool IsMatching
    {
        get
        {
            // A search ends with its connection, without a word from the server.
            isMatching &= IsMatchServerConnected;
            return isMatching;
        }
        set
        {
            if (value && !IsMatching)
                SearchingSince = GameConfig.NowTime;

            isMatching = value;
            ExecuteChangeMatchState();
        }
    }

    public DateTime SearchingSince { get; private set; }

    public TeamRoomEnterA? TeamRoomEnterA
    {
        get => teamRoom;
        set
        {
            teamRoom = value;
            UpdateTeamRoomMyInfo();
            ExecuteChangePartyState();
        }
    }

    public ArenaRoomEnterA? ArenaRoomEnterA
    {
        get => arenaRoom;
        set
        {
            arenaRoom = value;
            UpdateArenaRoomMyInfo();
            ExecuteChangeArenaState();
        }
    }

    static BattleMatchManager Match => BattleMatchManager.Instance;

    /// <summary>False when the room has ended because its battle begins.</summary>
    static bool IsRoomOver => Match is { IsMatchOK: false };

    static bool IsMatchServerConnected => Match is { IsConnected: true };

    RoomMembers<PlayerTeamMatchInfo> Team => new(teamRoom?.PlayerMatchInfos, ChangeMember);

    RoomMembers<PlayerArenaMatchInfo> Arena => new(arenaRoom?.PlayerMatchInfos, OnChangedArenaMember);

    /// <summary>Answers whether the player is free to go; one whose room waits for them is told so.</summary>
    public bool RequireNoRoom()
    {
        if (!IsConnectingRoom)
            return true;

        Popups.Toast(GameTextTag.team_party_menuDesc);
        return false;
    }

    /// <summary>Tells the player on the way into a battle that the drone will not come along.</summary>
    public void WarnOfBattery()
    {
        if (ModelCenter.Inventory.LacksBattery)
            Popups.Toast(GameTextManager.GetText(GameTextTag.gamemode_battery_ask), seconds: 2);
    }

    /// <summary>Goes on at once; out of a party only if the player agrees to leave it.</summary>
    public void LeavePartyFor(Action goOn)
    {
        if (IsConnectingRoom)
            AskToLeaveParty(goOn);
        else
            goOn();
    }

    public void AskToLeaveParty(Action? goOn = null) => Popups.Confirm(GameTextTag.team_party_out, () =>
    {
        Match.SendTeamRoomLeave();
        Match.ForceDisconnect();
        goOn?.Invoke();
    });

    public void ExecuteChangeMatchState() => ChangeMatchState.Raise();

    public void UpdateTeamRoomMyInfo() => myPlayerMatchInfo = Team.Find(OwnId) ?? myPlayerMatchInfo;

    public void UpdateArenaRoomMyInfo() => myPlayerArenaMatchInfo = Arena.Find(OwnId) ?? myPlayerArenaMatchInfo;

    /// <summary>Announces the team room; without its connection the room is left first.</summary>
    public void ExecuteChangePartyState()
    {
        if (!IsConnectingRoom)
        {
            IsMatching = false;
            teamRoom = null;
            myPlayerMatchInfo = null;
            isChangeMyInfo = false;
            if (IsRoomOver)
            {
                PartyRoomEnded.Raise();
                ArenaRoomEnded.Raise();
            }
        }

        ChangePartyState.Raise();
    }

    /// <summary>Announces the arena room; without its connection the room is left first.</summary>
    public void ExecuteChangeArenaState()
    {
        if (!IsConnectingRoom)
        {
            IsMatching = false;
            arenaRoom = null;
            myPlayerArenaMatchInfo = null;
            if (IsRoomOver)
                ArenaRoomEnded.Raise();
        }

        ChangePartyState.Raise();
    }

    public void EnterPartyRoom(PlayerTeamMatchInfo member)
    {
        Team.Enter(member);
        Match?.ReceiveLog(cChatMessageType.TEAM_USERENTER, "", member.PlayerId);
    }

    public void EnterArenaRoom(PlayerArenaMatchInfo member) => Arena.Enter(member);

    public void LeavePartyRoom(TeamRoomLeave message)
    {
        teamRoom?.BossPlayerId = message.BossPlayerId;

        // The line takes its name from the member list, so it is written while the player still stands there.
        Match?.ReceiveLog(cChatMessageType.TEAM_USERLEAVE, "", message.LeavePlayerId);
        Team.Leave(message.LeavePlayerId);
    }

    public void LeaveArenaRoom(ArenaRoomLeave message)
    {
        arenaRoom?.BossPlayerId = message.BossPlayerId;
        Arena.Leave(message.LeavePlayerId);
    }

    public void KickOutPartyRoom(long playerId)
    {
        if (playerId != OwnId)
            Match?.ReceiveLog(cChatMessageType.TEAM_USERKICKOUT, "", playerId);

        KickOut(Team, playerId);
    }

    public void KickOutArenaRoom(long playerId) => KickOut(Arena, playerId);

    public void UpdateBoss(long playerId)
    {
        teamRoom?.BossPlayerId = playerId;
        Team.Announce();
    }

    public void UpdateBoss_ArenaRoom(long playerId)
    {
        arenaRoom?.BossPlayerId = playerId;
        Arena.Announce();
    }

    public void UpdateReady(TeamRoomReady message) => Team.SetReady(message.DoPlayerId, message.IsReady);

    public void UpdateReady_ArenaRoom(ArenaRoomReady message) => Arena.SetReady(message.DoPlayerId, message.IsReady);

    public void ChangeReadyState(long playId) => Team.FlipReady(playId);

    public void ChangeReadyState_ArenaRoom(long playId) => Arena.FlipReady(playId);

    public void UpdateTeamRoomPlayerState(TeamRoomPlayerState message)
    {
        Team.Find(message.PlayerId)?.PlayerState = message.PlayerState;
        Team.Announce();
    }

    public void TeamRoomChange(TeamRoomChange? message)
    {
        if (IsConnectingRoom && message is not null)
            Team.Dress(message.PlayerId, message.EquipInfos, message.SkinInfos, message.SelDroneId, message.SelPIcon);
    }

    public void ArenaRoomChange(ArenaRoomChange? message)
    {
        if (IsConnectingRoom && message is not null)
            Arena.Dress(message.PlayerId, message.EquipInfos, message.SkinInfos, message.SelDroneId, message.SelPIcon);
    }

    /// <summary>Notes that the room, if there is one, must be told of the player's new look.</summary>
    public void NoteLookChanged() => isChangeMyInfo |= IsConnectingRoom;

    public void SendMyReadyState()
    {
        if (teamRoom != null && myPlayerMatchInfo is { } me)
            Match.SendTeamRoomReady(!me.IsReady);
    }

    public void SendMyReadyState_ArenaRoom()
    {
        if (arenaRoom != null && myPlayerArenaMatchInfo is { } me)
            Match.SendArenaRoomReady(!me.IsReady);
    }

    public void SendTeamRoomChange() => Match.SendTeamRoomChange();

    public void SendArenaRoomChange() => Match.SendArenaRoomChange();

    public void SendTeamRoomPlayerState(eTeamRoomState state) => Match.SendTeamRoomPlayerState(state);

    public void SendArenaRoomPlayerState(eArenaRoomState state) => Match.SendArenaRoomPlayerState(state);

    static void KickOut<TMember>(RoomMembers<TMember> room, long playerId) where TMember : RoomMember
    {
        if (playerId == OwnId)
        {
            Popups.Toast(GameTextTag.team_party_throw2);
            Match?.ForceDisconnect();
        }
        else if (room.Find(playerId) is not null)
        {
            room.Leave(playerId);
        }
    }
}
