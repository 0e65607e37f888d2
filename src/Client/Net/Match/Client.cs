/*
 * Handles what the match server sends, with one Process overload for each message type. A session
 * starts with the AuthQ from Introduction, and Authed is raised once AuthA has been accepted.
 * Entering a room stores its key in slot Group1 before the manager or the battle model hears of
 * it, while a refusal or a leave answer closes the connection through the manager. Other messages
 * go on to the manager's methods and signals or to the model. AnswerTo and HoldFor describe each
 * outgoing request to the session: which message type answers it, and whether it takes a busy
 * hold.
 */
using System.Collections.Frozen;
using G.Util;
using Tolvan;
using static GameTextTag;

namespace TolvanMatch;

/// <summary>The connection to the match server: it passes what arrives to the manager and the battle model.</summary>
public sealed partial class Client(BattleMatchManager manager) : SocketSession<Protocol>
{
    /// <summary>A request's answer is named like it, and so is the push that stands in where there is no answer.</summary>
    static readonly FrozenDictionary<Type, Type?> Answers = typeof(Protocol).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Protocol)) && type.Name.EndsWith('Q'))
        .ToFrozenDictionary(type => type, type => Namesake(type, "A") ?? Namesake(type, ""));

    public Signal<AuthA> Authed { get; } = new();

    static BattleModel Room => ModelCenter.Battle;

    public void Process(AuthA message)
    {
        if (!Authenticate(message.RemoteKey))
            return;

        // Set before the signal, so that whoever listens to Authed can already read the id from
        // the manager.
        manager.MyRemoteID = message.RemoteId;
        Authed.Raise(message);
    }

    public void Process(ReqError message)
    {
        // Comes before the manager's Error, which for MatchStop and UserBlockCheck closes this
        // connection.
        NoteRefusal((int)message.ReqId);
        manager.Error(message.ReqResult);
    }

    public void Process(RoomEnterA message) => manager.RoomEnterSucess();

    public void Process(RoomLeaveA message) => OnLeft(message, message.IsNowBattle);

    public void Process(MatchOK message)
    {
        // Set before the handover, so that code run by MatchOk already sees the match as made.
        // Without a current battle entry only the flag changes.
        manager.IsMatchOK = true;
        IBattleEntry.Current?.MatchOk(message);
    }

    public void Process(FriendRoomCreateA message)
    {
        // The key and the room index must be in place before the manager is told, as its handler
        // may rely on both.
        KeyChain.Set(KeyIndex.Group1, message.RoomKey);
        manager.FindTogetherPlayRoomIdx = message.RoomIdx;
        manager.ReceiveFriendRoomCreateA(message);
    }

    public void Process(FriendRoomEnterA message)
    {
        // FriendRoomRefused is raised only on a refusal, after the connection is closed and before
        // the popup opens.
        if (EnterRoom(message.Result, message.RoomKey, manager.FriendRoomRefused.Raise))
            manager.ReceiveFriendRoomEnterA(message);
    }

    public void Process(FriendRoomEnter message) => manager.ReceiveFriendRoomEnter(message);

    public void Process(FriendRoomLeaveA message) => OnLeft(message, message.IsNowBattle);

    public void Process(FriendRoomLeave message) => manager.ReceiveFriendRoomLeave(message);

    public void Process(FriendRoomKickOut message) => manager.ReceiveFriendRoomKickOut(message);

    public void Process(FriendRoomBattleMode message) => manager.OnReceiveFriendRoomBattleMode.Raise(message);

    public void Process(FriendRoomAiSelect message) => manager.OnReceiveFriendRoomAiSelect.Raise(message);

    public void Process(FriendRoomSlotChangeRes message) => manager.ReceiveFriendRoomSlotChangeRes(message);

    public void Process(FriendRoomChange message) => manager.ReceiveFriendRoomChange(message);

    public void Process(FriendRoomChat message) =>
        manager.ReceiveLog(BattleMatchManager.cChatMessageType.TOGETHER_COMMON, message.Text, message.PlayerId);

    public void Process(FriendRoomMsg message) => manager.ReceiveFriendRoomMsg(message);

    public void Process(FriendRoomBanEquip message) => manager.ReceiveFriendRoomBanEquip(message);

    public void Process(FriendRoomGearLvFix message) => manager.ReceiveFriendRoomGearLvFix(message);

    public void Process(TeamRoomEnterA message)
    {
        if (!EnterRoom(message.Result, message.RoomKey))
            return;

        // Code and room are stored before PartyRoomEntered is raised, so listeners find the room
        // filled. A non-null TeamRoomEnterA is also how the manager's Prepare knows that there is
        // a party room to leave.
        manager.FindTeamRoomCode = message.RoomCode ?? "";
        Room.TeamRoomEnterA = message;
        BattleModel.PartyRoomEntered.Raise();
    }

    public void Process(TeamRoomEnter message) => Room.EnterPartyRoom(message.PlayerMatchInfo);

    public void Process(TeamRoomLeaveA message) => OnLeft(message, message.IsNowBattle);

    public void Process(TeamRoomLeave message) => Room.LeavePartyRoom(message);

    public void Process(TeamRoomKickOut message) => Room.KickOutPartyRoom(message.KickOutPlayerId);

    public void Process(TeamRoomReadyA message)
    {
        // The answer is applied to the player's own id, so it is ignored while the model has no
        // match info for the player.
        if (message.Result == Result.OK && Room.myPlayerMatchInfo is { } me)
            Room.ChangeReadyState(me.PlayerId);
    }

    public void Process(TeamRoomReady message) => Room.UpdateReady(message);

    /// <summary>
    /// Only OK clears the flag: true &amp; false gives false. Any other result leaves it as it was,
    /// so a change that was refused still counts as pending, and a flag already false is never set
    /// here.
    /// </summary>
    public void Process(TeamRoomChangeA message) => Room.isChangeMyInfo &= message.Result != Result.OK;

    public void Process(TeamRoomChange message) => Room.TeamRoomChange(message);

    public void Process(TeamRoomMatchStart message) => Room.IsMatching = true;

    /// <summary>
    /// The member list is null when no team room is held, and CancelMatch then falls back to the
    /// toast without a name.
    /// </summary>
    public void Process(TeamRoomMatchCancel message) =>
        CancelMatch(message.DoPlayerId, Room.TeamRoomEnterA?.PlayerMatchInfos, Room.ChangeReadyState);

    public void Process(TeamRoomChat message) =>
        manager.ReceiveLog(BattleMatchManager.cChatMessageType.TEAM_COMMON, message.Text, message.PlayerId);

    public void Process(TeamRoomPlayerState message) => Room.UpdateTeamRoomPlayerState(message);

    public void Process(ArenaRoomEnterA message)
    {
        if (!EnterRoom(message.Result, message.RoomKey))
            return;

        // Stored before the signal, as for the team room, so that listeners to ArenaRoomEntered
        // can read it.
        Room.ArenaRoomEnterA = message;
        BattleModel.ArenaRoomEntered.Raise();
    }

    public void Process(ArenaRoomArmorSet message) => manager.OnReceiveArenaRoomArmorSet.Raise(message);

    public void Process(ArenaRoomEnter message) => Room.EnterArenaRoom(message.PlayerMatchInfo);

    public void Process(ArenaRoomLeaveA message) => OnLeft(message, message.IsNowBattle);

    public void Process(ArenaRoomLeave message) => Room.LeaveArenaRoom(message);

    public void Process(ArenaRoomKickOut message) => Room.KickOutArenaRoom(message.KickOutPlayerId);

    public void Process(ArenaRoomReady message) => Room.UpdateReady_ArenaRoom(message);

    public void Process(ArenaRoomChangeA message) => Room.isChangeMyInfo &= message.Result != Result.OK;

    public void Process(ArenaRoomChange message) => Room.ArenaRoomChange(message);

    public void Process(ArenaRoomMatchStart message) => Room.IsMatching = true;

    public void Process(ArenaRoomMatchCancel message) =>
        CancelMatch(message.DoPlayerId, Room.ArenaRoomEnterA?.PlayerMatchInfos, Room.ChangeReadyState_ArenaRoom);

    protected override Protocol Introduction(string accountPass) =>
        new AuthQ { AccountPass = accountPass, Suid = ModelCenter.Player.PlayerId };

    /// <summary>
    /// The listed requests have answers that their names do not lead to. The rest are looked up in
    /// Answers, where null means that no namesake exists. A request type whose name does not end in
    /// Q is not in the table, and the lookup throws.
    /// </summary>
    protected override Type? AnswerTo(Protocol request) => request switch
    {
        CheckMatchOKQ or FriendRoomStartQ => typeof(MatchOK),
        FriendRoomSlotChangeReqQ => typeof(FriendRoomSlotChangeRes),
        _ => Answers[request.GetType()],
    };

    /// <summary>
    /// CheckMatchOKQ takes no hold, so a caller must be ready for null.
    /// </summary>
    protected override BusyHold? HoldFor(Protocol request) => request is CheckMatchOKQ ? null : BusyHold.Take();

    /// <summary>
    /// Cuts the final Q and adds the ending: RoomEnterQ with "A" gives RoomEnterA, and with ""
    /// gives RoomEnter. GetType returns null for an unknown name, which lets Answers try the next
    /// ending. The full name keeps the namespace, so both types must share it.
    /// </summary>
    static Type? Namesake(Type request, string ending) => request.Assembly.GetType(request.FullName![..^1] + ending);

    static void CancelMatch(long playerId, IEnumerable<RoomMember>? members, Action<long> flipReady)
    {
        Room.IsMatching = false;
        flipReady(playerId);
        // Names the member who cancelled only if it is someone else and is found in the list. The
        // player's own cancel, an unknown id and a missing list all get the plain toast. The
        // nickname is escaped so that markup typed into it is not taken as formatting.
        if (playerId != ModelCenter.Player.PlayerId && members?.FirstOrDefault(each => each.PlayerId == playerId) is { } member)
            Popups.Toast(GameTextManager.GetText(party_match_cancel, Markup.Escape(member.PlayerIconInfo?.Nickname ?? "")));
        else
            Popups.Toast(match_cancel);
    }

    void OnLeft(Protocol answer, bool isNowBattle)
    {
        // Leaving closes the connection whatever isNowBattle says; the value is only logged.
        manager.ForceDisconnect();
        Log.Info($"{answer.GetType().Name}.IsNowBattle : {isNowBattle}");
    }

    /// <summary>Keeps the room's key, or closes the connection and says why the player was turned away.</summary>
    bool EnterRoom(Result result, string? roomKey, Action? onRefused = null)
    {
        if (result == Result.OK)
        {
            // Needed before the caller goes on, since frames that name slot Group1 are enciphered
            // and deciphered with this key.
            KeyChain.Set(KeyIndex.Group1, roomKey);
            return true;
        }

        // Also resets the manager's room index to 0 and its team room code to "", so onRefused can
        // no longer read them there.
        manager.ForceDisconnect();
        onRefused?.Invoke();
        // Several results share one text: MatchTeamRoomMaxPlayer and MatchArenaRoomMaxPlayer both
        // show error_battleRoom_count. A result not listed shows error_battleRoom_fail.
        Popups.Tell(popup_title_error, result switch
        {
            Result.MatchFriendRoom_Null or Result.MatchFriendRoomNull or Result.MatchTeamRoomNull or Result.MatchArenaRoomNull =>
                error_battleRoom_notFind,
            Result.MatchBattleModeMaxPlayer or Result.MatchTeamRoomMaxPlayer or Result.MatchArenaRoomMaxPlayer =>
                error_battleRoom_count,
            Result.MatchTeamRoomStart or Result.MatchArenaRoomStart => error_battleRoom_already_start,
            _ => error_battleRoom_fail,
        });
        // Callers must stop on false, or they would store a refused answer as the current room.
        return false;
    }
}
