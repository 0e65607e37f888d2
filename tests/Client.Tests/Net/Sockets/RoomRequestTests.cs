using System.Reflection;
using Line = TolvanMatch.Client;

namespace Client.Tests;

/// <summary>The client's requests about rooms, through the real match server and on to a battle.</summary>
public sealed class RoomRequestTests : LobbyTest
{
    readonly HashSet<string> sent = [];

    long Robot => Play.Servers.Tables.Robot.Rows[0].Id;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    static BattleModel Room => ModelCenter.Battle;

    static Line Connection =>
        (Line)typeof(BattleMatchManager).GetField("_matchClient", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(Match)!;

    [Fact]
    public void FriendsMeetInTheirTeamRoomAgainAfterTheBattle()
    {
        EnterLobby();
        Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherTeamPlay, isTeam: true);
        Play.Until(() => Match.FindTogetherPlayRoomIdx > 0);
        var room = Match.FindTogetherPlayRoomIdx;
        Invite(eInviteType.TogetherPlay, $"{room}", () => Match.PlayerMatchInfos.Count == 2);
        Match.SendFriendRoomStart();
        Play.AwaitBattle();
        Assert.Equal([1, 2], HeroManager.Instance.AllHeros.Select(hero => (int)hero.HeroInfo.Team).Order());

        BattleNetManager.Instance.SendBattleLeaveQ();
        Play.Until(() => Playthrough.IsSettledIn(eScene.GameResult));
        SceneControlManager.Instance.LoadScene(eScene.Lobby);
        Play.Until(() => Match.FindTogetherPlayRoomIdx == room && !Match.IsWaitingForAnswer && !DialogManager.IsShowIndicator);
        Assert.Equal([Robot, Play.PlayerId], Match.PlayerMatchInfos.Select(member => member.PlayerId));
        Assert.Equal([1, 0], Match.PlayerMatchInfos.Select(member => (int)member.SlotPos));
    }

    [Fact]
    public void EveryRoomRequestIsAnsweredAndFreesTheScreen()
    {
        EnterLobby();
        Match.CreateArenaRoomConnect(isSingle: true, 0);
        Enter(() => Room.myPlayerArenaMatchInfo != null, nameof(Line.SendArenaRoomEnterQ));
        Send(nameof(Line.SendArenaRoomChangeQ), line => line.SendArenaRoomChangeQ());
        Send(nameof(Line.SendArenaRoomPlayerStateQ), line => line.SendArenaRoomPlayerStateQ(eArenaRoomState.Lobby));
        Send(nameof(Line.SendArenaRoomArmorSetQ), line => line.SendArenaRoomArmorSetQ(1));
        Send(nameof(Line.SendArenaRoomBattleModeQ), line => line.SendArenaRoomBattleModeQ());
        Send(nameof(Line.SendArenaRoomReadyQ), line => line.SendArenaRoomReadyQ(true));
        Hear(() => Room.IsMatching);
        Send(nameof(Line.SendArenaRoomMatchCancelQ), line => line.SendArenaRoomMatchCancelQ());
        Hear(() => !Room.IsMatching);
        SendInVain(nameof(Line.SendArenaRoomKickOutQ), line => line.SendArenaRoomKickOutQ(Robot));
        SendInVain(nameof(Line.SendArenaRoomChatQ), line => line.SendArenaRoomChatQ());
        SendInVain(nameof(Line.SendArenaRoomMsgQ), line => line.SendArenaRoomMsgQ());
        Send(nameof(Line.SendArenaRoomLeaveQ), line => line.SendArenaRoomLeaveQ());
        Assert.False(Match.IsConnected);

        Match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
        Enter(() => Room.TeamRoomEnterA != null, nameof(Line.SendTeamRoomEnterQ));
        var party = Room.TeamRoomEnterA!;
        Invite(eInviteType.TeamPlay, party.RoomCode!, () => party.PlayerMatchInfos!.Exists(member => member.IsReady));
        Send(nameof(Line.SendTeamRoomChangeQ), line => line.SendTeamRoomChangeQ());
        Send(nameof(Line.SendTeamRoomPlayerStateQ), line => line.SendTeamRoomPlayerStateQ(eTeamRoomState.Lobby));
        Send(nameof(Line.SendTeamRoomChatQ), line => line.SendTeamRoomChatQ("hello"));
        Send(nameof(Line.SendTeamRoomBattleModeQ), line => line.SendTeamRoomBattleModeQ());
        Send(nameof(Line.SendTeamRoomReadyQ), line => line.SendTeamRoomReadyQ(true));
        Hear(() => Room is { IsMatching: true, myPlayerMatchInfo.IsReady: true });
        Send(nameof(Line.SendTeamRoomMatchCancelQ), line => line.SendTeamRoomMatchCancelQ());
        Hear(() => Room is { IsMatching: false, myPlayerMatchInfo.IsReady: false });
        Send(nameof(Line.SendTeamRoomKickOutQ), line => line.SendTeamRoomKickOutQ(Robot));
        Assert.Single(party.PlayerMatchInfos!);
        SendInVain(nameof(Line.SendTeamRoomMsgQ), line => line.SendTeamRoomMsgQ());
        Send(nameof(Line.SendTeamRoomLeaveQ), line => line.SendTeamRoomLeaveQ());

        Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherSinglePlay_OverField, isTeam: false);
        Enter(() => Match.FindTogetherPlayRoomIdx > 0, nameof(Line.SendFriendRoomCreateQ));
        Send(nameof(Line.SendFriendRoomEnterQ), line => line.SendFriendRoomEnterQ(Match.FindTogetherPlayRoomIdx, false));
        Invite(eInviteType.TogetherPlay, $"{Match.FindTogetherPlayRoomIdx}", () => Match.PlayerMatchInfos.Count == 2);
        Send(nameof(Line.SendFriendRoomChangeQ), line => line.SendFriendRoomChangeQ());
        Send(nameof(Line.SendFriendRoomSlotChangeReqQ), line => line.SendFriendRoomSlotChangeReqQ(5));
        Send(nameof(Line.SendFriendRoomChatQ), line => line.SendFriendRoomChatQ("hello"));
        Send(nameof(Line.SendFriendRoomMsgQ), line => line.SendFriendRoomMsgQ("hello"));
        Send(nameof(Line.SendFriendRoomAiSelectQ), line => line.SendFriendRoomAiSelectQ(2));
        Send(nameof(Line.SendFriendRoomGearLvFixQ), line => line.SendFriendRoomGearLvFixQ(true));
        Send(nameof(Line.SendFriendRoomBanEquipQ), line => line.SendFriendRoomBanEquipQ([]));
        Send(nameof(Line.SendFriendRoomBattleModeQ), line =>
            line.SendFriendRoomBattleModeQ(GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple_AI));
        Assert.Equal((5, true), (Match.PlayerMatchInfos.Find(each => each.PlayerId == Play.PlayerId)!.SlotPos, Match.IsGearLvFix));
        Send(nameof(Line.SendFriendRoomKickOutQ), line => line.SendFriendRoomKickOutQ(Robot));
        Assert.Single(Match.PlayerMatchInfos);
        Send(nameof(Line.SendFriendRoomLeaveQ), line => line.SendFriendRoomLeaveQ());

        Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple_AI, isTeam: false);
        Enter(() => Match.FindTogetherPlayRoomIdx > 0, nameof(Line.SendFriendRoomCreateQ));
        Match.SendFriendRoomStart();
        sent.Add(nameof(Line.SendFriendRoomStartQ));
        Play.AwaitBattle();
        Assert.Equal((12, GameConfig.BattleModeId_TogetherSinglePlay_AncientTemple_AI),
            (HeroManager.Instance.AllHeros.Count(), ModelCenter.Battle.BattleModeData!.Id));

        var senders = typeof(Line).GetMethods().Select(method => method.Name)
            .Where(name => name.StartsWith("Send", StringComparison.Ordinal) && name.Contains("Room", StringComparison.Ordinal));
        Assert.Equal([nameof(Line.SendRoomEnterQ), nameof(Line.SendRoomLeaveQ)], senders.Except(sent));
    }

    void EnterLobby()
    {
        EnterLobbyWithPages(LobbyTarget.PartyRoom, LobbyTarget.Arena);
        Play.Until(() => ChattingServerManager.Instance.IsConnected);
        Play.Servers.Accounts.Change(accounts =>
        {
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

    void Send(string name, Action<Line> send)
    {
        sent.Add(name);
        send(Connection);
        Play.Until(() => !Match.IsWaitingForAnswer && !DialogManager.IsShowIndicator, what: name);
        Assert.Null(Scenes.FindOne<CommonPopup>());
    }

    void SendInVain(string name, Action<Line> send)
    {
        sent.Add(name);
        send(Connection);
        Play.Tap("okButton");
        Play.Until(() => !DialogManager.IsShowIndicator && Scenes.FindOne<CommonPopup>() == null, what: name);
    }

    void Invite(eInviteType type, string code, Func<bool> hasCome)
    {
        ChattingServerManager.Instance.SendCommand(Robot, ChatProtocolType.InviteRoomReq, new InviteRoomReq(type, code));
        Hear(hasCome);
    }
}
