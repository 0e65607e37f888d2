/*
 * Checks what the client makes of the match server's messages about friend, team and arena rooms.
 * A scripted server stands in the real one's place: the client asks through its manager, the test
 * admits the connection, expects the request, and answers or pushes messages of its own choosing.
 * That allows things a real server would hardly send, such as chat from someone who has left.
 * Pushes are handled in order, so waiting for the effect of the last covers those before it. The
 * room's state is then read from the manager, the battle model or the labels on screen.
 */
using Tolvan;
using TolvanMatch;
using static BattleMatchManager.cChatMessageType;
using static GameTextTag;

namespace Client.Tests;

/// <summary>The client's side of friend, team and arena rooms, against a scripted match server.</summary>
public sealed class RoomTests : LobbyTest
{
    /// <summary>
    /// Ids of two members who exist only in the scripted messages; no account or connection belongs
    /// to them.
    /// </summary>
    const long Mira = 9001;
    const long Wren = 9002;
    const int FriendRoom = 77;

    readonly ScriptedMatchServer server;

    /// <summary>
    /// The lobby is entered against the ordinary servers first, and the script is set up on the
    /// match server afterwards, before any test connects to it.
    /// </summary>
    public RoomTests()
    {
        EnterLobbyWithPages(LobbyTarget.PartyRoom, LobbyTarget.Arena);
        server = new(Play.Servers.Match);
    }

    static BattleMatchManager Match => BattleMatchManager.Instance;

    static BattleModel Room => ModelCenter.Battle;

    static long Me => ModelCenter.Player.PlayerId;

    [Fact]
    public void AFriendRoomShowsWhoComesGoesAndSpeaks()
    {
        OpenFriendRoom();
        // Wren comes, leaves and then speaks once more. The change of Mira's gear is last, so once
        // it shows, the stray line has been handled too.
        server.Push(
        [
            new FriendRoomEnter { PlayerMatchInfo = new() { PlayerId = Mira, PlayerIconInfo = Badge("Mira") } },
            new FriendRoomEnter { PlayerMatchInfo = new() { PlayerId = Wren, PlayerIconInfo = Badge("Wren") } },
            new FriendRoomChat { PlayerId = Mira, Text = "hello" },
            new FriendRoomLeave { LeavePlayerId = Wren },
            new FriendRoomChat { PlayerId = Wren, Text = "from outside" },
            new FriendRoomChange { PlayerId = Mira, GearId = 7 },
        ], until: () => Match.PlayerMatchInfos.Exists(member => member.GearId == 7));

        Assert.Equal([Me, Mira], Match.PlayerMatchInfos.Select(member => member.PlayerId));
        Assert.Equal(Me, Match.BossPlayerId);
        // The first line of the log is passed over. Wren's line from outside must be missing,
        // while her leaving is still told by her nickname.
        Assert.Equal(
            [Text(chat_party_enter, "Mira"), Text(chat_party_enter, "Wren"), "hello", Text(chat_party_exit, "Wren")],
            Match.GetLogs(TOGETHER_COMMON).Skip(1).Select(line => line.text));
    }

    [Fact]
    public void WhatTheLeaderOfAFriendRoomChangesHoldsOnceTheServerSaysSo()
    {
        OpenFriendRoom();
        server.Push([new FriendRoomEnter { PlayerMatchInfo = new() { PlayerId = Mira, PlayerIconInfo = Badge("Mira") } }],
            until: () => Match.PlayerMatchInfos.Count == 2);

        Exchange<FriendRoomBanEquipQ>(() => Match.SendFriendRoomBanEquip([5]), new FriendRoomBanEquip { BanEquips = [5] });
        Exchange<FriendRoomGearLvFixQ>(() => Match.SendFriendRoomGearLvFixQ(true), new FriendRoomGearLvFix { GearLvFix = 1 });
        Exchange<FriendRoomAiSelectQ>(() => Match.SendFriendRoomAiSelect(2), new FriendRoomAiSelect { AiSelect = 2 });
        // The answer also gives a slot to Wren, who is not in the room. Only the player's own move
        // to slot 3 may take effect, without adding a member.
        Exchange<FriendRoomSlotChangeReqQ>(() => Match.SendFriendRoomSlotChangeReq(3),
            new FriendRoomSlotChangeRes { IsChange = true, PlayerIDSlots = new() { [Me] = 3, [Wren] = 1 } });

        // Who is not there is not sent away.
        Match.SendFriendRoomKickOut(Wren);
        Exchange<FriendRoomKickOutQ>(() => Match.SendFriendRoomKickOut(Mira), new FriendRoomKickOut { KickOutPlayerId = Mira });
        // After Mira is sent away the player is alone, which Single checks along with the slot.
        Assert.Equal((5, true, 3), (Match.BanEquips.Single(), Match.IsGearLvFix, Match.PlayerMatchInfos.Single().SlotPos));
    }

    [Fact]
    public void AFriendRoomIsEnteredAgainAfterADropAndLeftForItsBattle()
    {
        OpenFriendRoom();
        server.Drop();
        Play.Tap("okButton");
        server.Admit();
        // After the drop the client asks for room 77 by its number instead of creating a new one.
        Assert.Equal(FriendRoom, server.Expect<FriendRoomEnterQ>().RoomIdx);
        server.Answer(new FriendRoomEnterA { BossPlayerId = Mira, RoomKey = server.RoomKey });
        // Waiting beyond the reconnect time shows that no timer of the drop is left running to
        // break the restored connection.
        Play.Seconds(BattleMatchManager.RECONNECT_TIME + 1);
        Assert.Equal((Mira, true, false), (Match.BossPlayerId, Match.IsConnected, Match.IsReconnecting));

        Exchange<FriendRoomStartQ>(Match.SendFriendRoomStart,
            new MatchOK { BattleServer = BarePort.Host, BattlePort = Play.Servers.Battle.Port, BattleKey = Play.Servers.Battle.Key });
        // MatchOK stands as the answer to the start. It ends the match connection and empties the
        // room's chat log, since the players go on to the battle server.
        Assert.Equal((true, false, 0), (Match.IsMatchOK, Match.IsConnected, Match.GetLogs(TOGETHER_COMMON).Count));
    }

    [Fact]
    public void WhoeverHasOpenedATeamRoomComesBackToItAfterADrop()
    {
        Match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
        server.Admit();
        Assert.Equal("", server.Expect<TeamRoomEnterQ>().RoomCode);
        server.Answer(new TeamRoomEnterA
        {
            RoomCode = "CD34",
            RoomKey = server.RoomKey,
            PlayerMatchInfos = [Member<PlayerTeamMatchInfo>(Me)],
        });

        server.Drop();
        Play.Tap("okButton");
        server.Admit();
        // The code comes from the server's answer to the creation. The client must have kept it,
        // or it could not find the same room again.
        Assert.Equal("CD34", server.Expect<TeamRoomEnterQ>().RoomCode);
    }

    [Fact]
    public void ATeamRoomKeepsItsMembersAndTheirReadiness()
    {
        EnterTeamRoom();
        Exchange<TeamRoomReadyQ>(Room.SendMyReadyState, new TeamRoomReadyA());
        // Wren's leaving also makes Mira the leader. The start of the search comes last and is the
        // sign that the rest has been handled.
        server.Push(
        [
            new TeamRoomEnter { PlayerMatchInfo = Member<PlayerTeamMatchInfo>(Mira) },
            new TeamRoomEnter { PlayerMatchInfo = Member<PlayerTeamMatchInfo>(Wren) },
            new TeamRoomLeave { LeavePlayerId = Wren, BossPlayerId = Mira },
            new TeamRoomReady { DoPlayerId = Mira, IsReady = true },
            new TeamRoomMatchStart(),
        ], until: () => Room.IsMatching);
        server.Push([new TeamRoomMatchCancel { DoPlayerId = Mira }], until: () => !Room.IsMatching);
        var members = Room.TeamRoomEnterA!.PlayerMatchInfos!;
        // Mira cancelled, so only her readiness is withdrawn; the player's stays.
        Assert.Equal([(Me, true), (Mira, false)], members.Select(each => (each.PlayerId, each.IsReady)));
        // The nickname is expected in escaped form, so that it cannot act as markup in the
        // message.
        AssertShown(Text(party_match_cancel, Markup.Escape($"Player {Mira}")));

        // News of somebody who is there already changes nothing, and neither does a message that is not what its id says.
        server.Push(
        [
            new TeamRoomMatchStart { ProtocolId = ProtocolId.TeamRoomChat },
            new TeamRoomEnter { PlayerMatchInfo = Member<PlayerTeamMatchInfo>(Mira) },
            new TeamRoomPlayerState { PlayerId = Mira, PlayerState = (int)eTeamRoomState.Lobby },
            new TeamRoomChange { PlayerId = Mira, SelDroneId = 102, SelPIcon = 4 },
        ], until: () => members[^1].SelDroneId == 102);
        // The start message that carries the id of a chat message is logged as one error and
        // starts no search, which is why IsMatching is still false below.
        Assert.Single(TakeLog(LogLevel.Error));
        // Mira's second entry has added no third member, and she is still the leader.
        Assert.Equal((2, Mira, false), (members.Count, Room.TeamRoomEnterA.BossPlayerId, Room.IsMatching));
        Assert.Equal(((int)eTeamRoomState.Lobby, 4), (members[1].PlayerState, members[1].PlayerIconInfo!.SelPIcon));
    }

    [Fact]
    public void ATeamRoomWritesDownItsLinesAndSendsOnlyThreeInARow()
    {
        EnterTeamRoom();
        List<(int, string)> lines = [];
        // The listener is added after the room has been entered, so the lines of the entry itself
        // are not counted.
        Match.OnReceiveLog.Add(line => lines.Add((line.Value.type, line.Value.text)));
        server.Push(
        [
            new TeamRoomEnter { PlayerMatchInfo = Member<PlayerTeamMatchInfo>(Wren) },
            new TeamRoomChat { PlayerId = Wren, Text = "bye" },
            new TeamRoomLeave { LeavePlayerId = Wren, BossPlayerId = Me },
        ], until: () => lines.Count == 3);

        List<bool> outcomes = [];
        // The calls follow each other without a pause. The first three are sent, and the fourth
        // and fifth are refused through the callback.
        for (var line = 0; line < 5; line++)
            Match.SendTeamRoomChat("wave", isEmoticon: true, outcomes.Add);

        Assert.Equal([true, true, true, false, false], outcomes);
        Assert.Equal("<emoticon_start_>wave</emoticon_end_>", server.Expect<TeamRoomChatQ>().Text);
        // The limit notice directly follows Wren's three lines, so the player's own sent lines are
        // not written down until the server returns them.
        Assert.Equal([(TEAM_USERENTER, ""), (TEAM_COMMON, "bye"), (TEAM_USERLEAVE, ""), (TEAM_LIMITCHAT, "")], lines[..4]);
    }

    [Fact]
    public void WhoIsSentAwayFromATeamRoomStandsOnTheHomePage()
    {
        EnterTeamRoom();
        // The server does not close the connection here; the client does so when it reads its own
        // id in the message.
        server.Push([new TeamRoomKickOut { KickOutPlayerId = Me }], until: () => !Match.IsConnected);

        AssertArrivesAt(LobbyTarget.Home);
        Assert.Equal((null, false), (Room.TeamRoomEnterA, DialogManager.IsShowIndicator));
    }

    /// <summary>
    /// With true the room is kept and shown as searching; with false the connection is closed
    /// again. The stored server info is used up in both cases, so the way back is tried once.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheRoomToWhichASignInLeadsBackIsKeptOnlyWhileItStillSearches(bool isMatching)
    {
        var door = Play.Servers.Match;
        Room.reconnectMatchServerInfo = new() { MatchServer = BarePort.Host, MatchPort = door.Port, MatchKey = door.Key };
        Match.ReConnectTeamRoom();
        server.Admit(isMatching);

        Assert.Equal((isMatching, isMatching, null), (Match.IsConnected, Room.IsMatching, Room.reconnectMatchServerInfo));
    }

    /// <summary>
    /// Each row pairs a way in with a refusal and the text it must bring. Even the friend room code
    /// that is not a number gets as far as the server, which then refuses it.
    /// </summary>
    [Fact]
    public void ARefusedRoomSaysWhy()
    {
        (Action Enter, Protocol Refusal, GameTextTag Reason)[] refusals =
        [
            (() => Match.EnterTogetherPlayRoomConnect("no number", false),
                new FriendRoomEnterA { Result = Result.MatchBattleModeMaxPlayer }, error_battleRoom_count),
            (() => Match.EnterTeamRoomConnect("A", 0, false),
                new TeamRoomEnterA { Result = Result.MatchTeamRoomStart }, error_battleRoom_already_start),
            (() => Match.EnterArenaRoomConnect("A", 0, false),
                new ArenaRoomEnterA { Result = Result.MatchTeamRoomNull }, error_battleRoom_notFind),
        ];
        foreach (var (enter, refusal, reason) in refusals)
        {
            enter();
            server.Admit();
            server.Answer(refusal);
            Assert.False(Match.IsConnected || DialogManager.IsShowIndicator);
            AssertShown(Text(reason));
            Play.Tap("okButton");
            // Gives the confirmed popup time to go, so that the next round does not meet it.
            Play.Seconds(0.5);
        }
    }

    [Fact]
    public void AnArenaRoomIsKeptUntilItIsLeft()
    {
        Match.CreateArenaRoomConnect(isSingle: true, 0);
        server.Admit();
        Assert.True(server.Expect<ArenaRoomEnterQ>().NeedCreate);
        server.Answer(new ArenaRoomEnterA { RoomKey = server.RoomKey, PlayerMatchInfos = [Member<PlayerArenaMatchInfo>(Me)] });
        Lobby.GoArenaWindow();
        AssertArrivesAt(LobbyTarget.Arena);
        Exchange<ArenaRoomArmorSetQ>(() => Match.SendArenaRoomArmorSetQ(2), new ArenaRoomArmorSet());
        // The start is pushed together with Mira's entry, so the changes below reach a room that
        // is already searching.
        server.Push(
            [new ArenaRoomEnter { PlayerMatchInfo = Member<PlayerArenaMatchInfo>(Mira) }, new ArenaRoomMatchStart()],
            until: () => Room.IsMatching);
        var members = Room.ArenaRoomEnterA!.PlayerMatchInfos!;
        // The pattern needs exactly two members in order: the player, not ready, then Mira with
        // both changes applied. The list was fetched once, so the client has to update it in
        // place.
        server.Push(
            [new ArenaRoomChange { PlayerId = Mira, SelDroneId = 102 }, new ArenaRoomReady { DoPlayerId = Mira, IsReady = true }],
            until: () => members is [{ IsReady: false }, { IsReady: true, SelDroneId: 102 }]);
        server.Push([new ArenaRoomLeave { LeavePlayerId = Mira, BossPlayerId = Me }], until: () => members.Count == 1);
        Assert.Equal(Me, Room.ArenaRoomEnterA.BossPlayerId);

        Match.SendArenaRoomLeave();
        server.Expect<ArenaRoomLeaveQ>();
        server.Answer(new ArenaRoomLeaveA());
        AssertArrivesAt(LobbyTarget.Home);
        // The search was still on when the player left, and leaving must end it along with the
        // connection.
        Assert.False(Match.IsConnected || Room.IsMatching);
    }

    protected override void End()
    {
        server.Dispose();
        base.End();
    }

    static string Text(GameTextTag text, params object[] values) => GameTextManager.GetText(text, values);

    static PlayerIconInfo Badge(string nickname) => new() { Nickname = nickname };

    /// <summary>
    /// Works for team and arena members alike. The nickname comes from the id, such as Player 9001,
    /// and the cancel message is checked against it.
    /// </summary>
    static T Member<T>(long id) where T : RoomMember, new() => new() { PlayerId = id, PlayerIconInfo = Badge($"Player {id}") };

    /// <summary>
    /// Waits a moment for the text to appear and then looks only at labels that are shown. The
    /// whole text must match, not just a part of it.
    /// </summary>
    static void AssertShown(string text)
    {
        Seconds(0.3);
        Assert.Contains(text, Scenes.FindAll<Label>().Where(label => label.Node.Shown).Select(label => label.Text));
    }

    /// <summary>
    /// The answer holds only a number and a key. The client must enter itself as leader and sole
    /// member, which the last check confirms before a test goes on.
    /// </summary>
    void OpenFriendRoom()
    {
        Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherTeamPlay, isTeam: true);
        server.Admit();
        Assert.True(server.Expect<FriendRoomCreateQ>().IsTeam);
        server.Answer(new FriendRoomCreateA { RoomIdx = FriendRoom, RoomKey = server.RoomKey });
        Assert.Equal((Me, Me), (Match.BossPlayerId, Match.PlayerMatchInfos.Single().PlayerId));
    }

    /// <summary>
    /// Joins by code as the only listed member and opens the party page, so the tests start from a
    /// room that is both known and on screen.
    /// </summary>
    void EnterTeamRoom()
    {
        Match.EnterTeamRoomConnect("AB12", GameConfig.BattleModeId_TeamPlay, isCreate: false);
        server.Admit();
        Assert.Equal("AB12", server.Expect<TeamRoomEnterQ>().RoomCode);
        server.Answer(new TeamRoomEnterA { RoomKey = server.RoomKey, PlayerMatchInfos = [Member<PlayerTeamMatchInfo>(Me)] });
        Lobby.GoPartyRoomWindow();
        AssertArrivesAt(LobbyTarget.PartyRoom);
    }

    /// <summary>A request holds the screen until its answer, or the push that stands for one, has come.</summary>
    void Exchange<TRequest>(Action ask, Protocol answer) where TRequest : Protocol
    {
        // The indicator is checked between the request and the answer. It must be gone as soon as
        // Answer returns, so Answer has to wait until the client has handled the message.
        ask();
        server.Expect<TRequest>();
        Assert.True(DialogManager.IsShowIndicator);
        server.Answer(answer);
        Assert.False(DialogManager.IsShowIndicator);
    }
}
