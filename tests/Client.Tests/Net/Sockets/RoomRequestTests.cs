/*
 * Sends the client's room requests over its live connection to the real match server and checks
 * that each leaves the screen usable. The tests for arena, party and friend rooms record the
 * source text of every call in a list, and at the end compare it by reflection with the public
 * send methods for that kind of room. A request added to the client without a line here therefore
 * fails its test. A robot account, invited through the chat server, plays the second member.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Line = TolvanMatch.Client;

namespace Client.Tests;

/// <summary>The client's requests about rooms, through the real match server and on to a battle.</summary>
public sealed class RoomRequestTests : LobbyTest
{
    /// <summary>The calls, as they stand in the tests.</summary>
    readonly List<string> sent = [];

    /// <summary>
    /// The first robot of the server's table serves as friend and guest, so the table must not be
    /// empty.
    /// </summary>
    long Robot => Play.Servers.Tables.Robot.Rows[0].Id;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    static BattleModel Room => ModelCenter.Battle;

    /// <summary>
    /// The connection is a private field of the manager, found by its name; renaming the field
    /// breaks these tests only when they run. It is read anew on each use, so a connection the
    /// manager has replaced is not kept.
    /// </summary>
    static Line Connection =>
        (Line)typeof(BattleMatchManager).GetField("_matchClient", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(Match)!;

    [Fact]
    public void FriendsMeetInTheirTeamRoomAgainAfterTheBattle()
    {
        EnterLobby();
        Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherTeamPlay, isTeam: true);
        // The room's number is above zero only once the server has answered, and the invitation
        // needs that number.
        Play.Until(() => Match.FindTogetherPlayRoomIdx > 0);
        var room = Match.FindTogetherPlayRoomIdx;
        Invite(eInviteType.TogetherPlay, $"{room}", () => Match.PlayerMatchInfos.Count == 2);
        Match.SendFriendRoomStart();
        Play.AwaitBattle();
        // Two heroes, one in each team.
        Assert.Equal([1, 2], HeroManager.Instance.AllHeros.Select(hero => (int)hero.HeroInfo.Team).Order());

        BattleNetManager.Instance.SendBattleLeaveQ();
        Play.Until(() => Playthrough.IsSettledIn(eScene.GameResult));
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        // The same number shows that the client has returned to its old room and not opened
        // another.
        Play.Until(() => Match.FindTogetherPlayRoomIdx == room && !Match.IsWaitingForAnswer && !DialogManager.IsShowIndicator);
        // The list is not in the order of the slots: the robot stands first with slot 1, the
        // player second with slot 0.
        Assert.Equal([Robot, Play.PlayerId], Match.PlayerMatchInfos.Select(member => member.PlayerId));
        Assert.Equal([1, 0], Match.PlayerMatchInfos.Select(member => (int)member.SlotPos));
    }

    [Fact]
    public void EveryRequestOfAnArenaRoomIsAnsweredAndFreesTheScreen()
    {
        EnterLobby();
        Match.CreateArenaRoomConnect(isSingle: true, 0);
        // The manager sends this request by itself on connecting, so its name is entered by hand.
        Enter(() => Room.myPlayerArenaMatchInfo != null, nameof(Line.SendArenaRoomEnterQ));
        Send(line => line.SendArenaRoomChangeQ());
        Send(line => line.SendArenaRoomPlayerStateQ(eArenaRoomState.Lobby));
        Send(line => line.SendArenaRoomArmorSetQ(1));
        Send(line => line.SendArenaRoomBattleModeQ());
        Send(line => line.SendArenaRoomReadyQ(true));
        // The search begins after the answer to the ready request, and there is nothing to cancel
        // until it has.
        Hear(() => Room.IsMatching);
        Send(line => line.SendArenaRoomMatchCancelQ());
        Hear(() => !Room.IsMatching);
        // Nobody was invited to this room, so the robot is not there to be sent away and the
        // request ends in a popup.
        SendInVain(line => line.SendArenaRoomKickOutQ(Robot));
        SendInVain(line => line.SendArenaRoomChatQ());
        SendInVain(line => line.SendArenaRoomMsgQ());
        Send(line => line.SendArenaRoomLeaveQ());
        Assert.False(Match.IsConnected);
        AssertAllSent("ArenaRoom");
    }

    [Fact]
    public void EveryRequestOfAPartyRoomIsAnsweredAndFreesTheScreen()
    {
        EnterLobby();
        Match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
        Enter(() => Room.TeamRoomEnterA != null, nameof(Line.SendTeamRoomEnterQ));
        var party = Room.TeamRoomEnterA!;
        // The robot has to be ready before the player is, since the search is expected right after
        // the player's own ready request.
        Invite(eInviteType.TeamPlay, party.RoomCode!, () => party.PlayerMatchInfos!.Exists(member => member.IsReady));
        Send(line => line.SendTeamRoomChangeQ());
        Send(line => line.SendTeamRoomPlayerStateQ(eTeamRoomState.Lobby));
        Send(line => line.SendTeamRoomChatQ("hello"));
        Send(line => line.SendTeamRoomBattleModeQ());
        Send(line => line.SendTeamRoomReadyQ(true));
        Hear(() => Room is { IsMatching: true, myPlayerMatchInfo.IsReady: true });
        Send(line => line.SendTeamRoomMatchCancelQ());
        // Cancelling ends the search and also takes back the player's readiness.
        Hear(() => Room is { IsMatching: false, myPlayerMatchInfo.IsReady: false });
        Send(line => line.SendTeamRoomKickOutQ(Robot));
        // The list was fetched before the robot came, so the client must change it in place for
        // this to hold.
        Assert.Single(party.PlayerMatchInfos!);
        SendInVain(line => line.SendTeamRoomMsgQ());
        Send(line => line.SendTeamRoomLeaveQ());
        AssertAllSent("TeamRoom");
    }

    [Fact]
    public void EveryRequestOfAFriendRoomIsAnsweredAndFreesTheScreen()
    {
        EnterLobby();
        Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherSinglePlay_OverField, isTeam: false);
        Enter(() => Match.FindTogetherPlayRoomIdx > 0, nameof(Line.SendFriendRoomCreateQ));
        // Entering the room in which the player already stands is answered like any other request.
        Send(line => line.SendFriendRoomEnterQ(Match.FindTogetherPlayRoomIdx, false));
        Invite(eInviteType.TogetherPlay, $"{Match.FindTogetherPlayRoomIdx}", () => Match.PlayerMatchInfos.Count == 2);
        Send(line => line.SendFriendRoomChangeQ());
        Send(line => line.SendFriendRoomSlotChangeReqQ(5));
        Send(line => line.SendFriendRoomChatQ("hello"));
        Send(line => line.SendFriendRoomMsgQ("hello"));
        Send(line => line.SendFriendRoomAiSelectQ(2));
        Send(line => line.SendFriendRoomGearLvFixQ(true));
        Send(line => line.SendFriendRoomBanEquipQ([]));
        Send(line => line.SendFriendRoomBattleModeQ(GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple_AI));
        // Slot 5 and the fixed gear level come from the requests above and must have outlived the
        // ones sent after them.
        Assert.Equal((5, true), (Match.PlayerMatchInfos.Find(each => each.PlayerId == Play.PlayerId)!.SlotPos, Match.IsGearLvFix));
        Send(line => line.SendFriendRoomKickOutQ(Robot));
        Assert.Single(Match.PlayerMatchInfos);
        Send(line => line.SendFriendRoomLeaveQ());

        // Starting takes the player out of the room and into battle, so it gets a room of its own
        // after the first has been left.
        Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple_AI, isTeam: false);
        Enter(() => Match.FindTogetherPlayRoomIdx > 0, nameof(Line.SendFriendRoomCreateQ));
        Match.SendFriendRoomStart();
        sent.Add(nameof(Line.SendFriendRoomStartQ));
        Play.AwaitBattle();
        // The player was alone in the room, so the other eleven heroes are supplied by the mode.
        Assert.Equal((12, GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple_AI),
            (HeroManager.Instance.AllHeros.Count(), ModelCenter.Battle.BattleModeData!.Id));
        AssertAllSent("FriendRoom");
    }

    void EnterLobby()
    {
        EnterLobbyWithPages(LobbyTarget.PartyRoom, LobbyTarget.Arena);
        // Invitations travel over the chat connection, which must stand before Invite is used.
        Play.Until(() => ChattingServerManager.Instance.IsConnected);
        Play.Servers.Accounts.Change(accounts =>
        {
            // The friendship is entered in both accounts, and the player's league is raised to the
            // one from which the battle modes are open.
            var (me, robot) = (accounts.Open(Play.PlayerId).Account, accounts.Open(Robot).Account);
            me.Friends[Robot] = robot.Friends[me.Id] = accounts.Now;
            me.League.League = (byte)accounts.Tables.Factors.BattleclashAvailableLeague;
        });
    }

    void Enter(Func<bool> isIn, string request)
    {
        Play.Until(isIn);
        sent.Add(request);
    }

    /// <summary>
    /// The compiler passes the lambda's source text as the call, such as line =&gt;
    /// line.SendTeamRoomChangeQ(), which both names a failed wait and feeds AssertAllSent. No popup
    /// may be left, so a refusal fails here and belongs in SendInVain.
    /// </summary>
    void Send(Action<Line> send, [CallerArgumentExpression(nameof(send))] string call = "")
    {
        sent.Add(call);
        send(Connection);
        Play.Until(() => !Match.IsWaitingForAnswer && !DialogManager.IsShowIndicator, what: call);
        Assert.Null(Scenes.FindOne<CommonPopup>());
    }

    /// <summary>
    /// For requests that end in a popup: confirming it must free the screen, and the tap fails if
    /// no popup comes.
    /// </summary>
    void SendInVain(Action<Line> send, [CallerArgumentExpression(nameof(send))] string call = "")
    {
        sent.Add(call);
        send(Connection);
        Play.Tap("okButton");
        Play.Until(() => !DialogManager.IsShowIndicator && Scenes.FindOne<CommonPopup>() == null, what: call);
    }

    /// <summary>
    /// The public methods whose names begin with Send and the room's kind are looked up, and each
    /// name must occur in a recorded call. SendTeamRoomChatQ, for instance, is found in the text of
    /// the lambda that calls it.
    /// </summary>
    void AssertAllSent(string room) => Assert.All(
        typeof(Line).GetMethods().Where(method => method.Name.StartsWith($"Send{room}", StringComparison.Ordinal)),
        request => Assert.Contains(sent, call => call.Contains(request.Name, StringComparison.Ordinal)));

    /// <summary>
    /// The code is the room's number for a friend room and its letter code for a party. The robot
    /// answers on its own, so the caller says how its arrival is recognised.
    /// </summary>
    void Invite(eInviteType type, string code, Func<bool> hasCome)
    {
        ChattingServerManager.Instance.SendCommand(Robot, ChatProtocolType.InviteRoomReq, new InviteRoomReq(type, code));
        Hear(hasCome);
    }
}
