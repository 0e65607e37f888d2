/*
 * Sends chat lines and commands from one client through the chat server and watches them come
 * back. Join comes first in each test, as it brings the player into the lobby and makes sure that
 * both ends know the connection. Commands are mostly addressed to the player's own id, so the same
 * client is sender and receiver. Hear then waits for the effect in the logs or in
 * ModelCenter.Friends. Where something must not happen, a harmless line or command is sent behind
 * it, and its arrival shows that the earlier one was dealt with.
 */
using Tolvan;
using static ChattingServerManager;

namespace Client.Tests;

/// <summary>The lobby's chat, through the real chat server.</summary>
public sealed class ChatTests : WholeGameTest
{
    static ChattingServerManager Chat => ChattingServerManager.Instance;

    /// <summary>
    /// Covers three limits: world lines are paid for, the server has the last word on the balance,
    /// and channel lines need a pause between them.
    /// </summary>
    [Fact]
    public void LinesComeBackWorldLinesCostAndAFloodIsStopped()
    {
        Join();
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Info.ChatAll = 1);
        // The client believes in two paid lines while the server grants one. Both sends therefore
        // return true, and it is the server that drops "unpaid".
        ModelCenter.Player.ChatAll = 2;

        Assert.True(Chat.SendChatToAll("paid", isLink: false, isEmoticon: false));
        Assert.True(Chat.SendChatToAll("unpaid", isLink: false, isEmoticon: false));
        Chat.SendChatToChannel("hello", isEmoticon: false);
        Chat.SendChatToChannel("too fast", isEmoticon: false);
        // The delay of seven seconds has only just begun, hence the narrow range.
        Assert.InRange(Chat.CurrentRemainDelay, 6.9f, 7);
        Hear(() => Chat.GetLogs(CHANNEL_TYPE).Last!.Value.text == "hello");

        // The system line stands ahead of "paid", which first has to come back from the server.
        // The channel log shows world lines too, while the world log holds "paid" alone.
        Assert.Equal([SYSTEM_TYPE, ALL_TYPE, CHANNEL_TYPE], Chat.GetLogs(CHANNEL_TYPE).Select(line => line.type));
        Assert.Equal(("paid", Play.PlayerId), Chat.GetLogs(ALL_TYPE).Select(line => (line.text, line.playerId)).Single());
        Assert.Equal(0, Play.Servers.Accounts.Change(Play.PlayerId, player => player.Info.ChatAll));
    }

    /// <summary>
    /// The valid answer goes last, so once it has emptied the invitation list, both bad messages
    /// have been handled. Together they may leave one warning.
    /// </summary>
    [Fact]
    public void ACommandArrivesAndAnythingElseIsDropped()
    {
        Join();
        ModelCenter.Friends.sendInviteInfos.Add(new() { friendGameInfo = new FriendGameInfo { FriendPlayerId = Play.PlayerId } });

        Chat.SendMsgToUser(Play.PlayerId, "not even Base64!");
        Chat.SendMsgToUser(Play.PlayerId, Utils.SerializeObjectToString(new PreBattleData()));
        ModelCenter.Friends.SendInviteRoomRes(Play.PlayerId, eResInviteResult.No);

        Hear(() => ModelCenter.Friends.sendInviteInfos.Count == 0);
        Assert.Contains("unreadable command", Assert.Single(TakeLog(LogLevel.Warning)));
    }

    /// <summary>
    /// Two commands sent while the line is down must both arrive after it is back, not just the
    /// latest.
    /// </summary>
    [Fact]
    public void CommandsThatWaitForTheLineAllGoOutAndWhoeverAskedAtTheSameMomentIsAFriend()
    {
        Join();
        const long Robot = 10001;
        var friends = ModelCenter.Friends;
        friends.sendInviteInfos.Add(new() { friendGameInfo = new FriendGameInfo { FriendPlayerId = Play.PlayerId } });
        var asks = 0;
        friends.OnFriendAskListUpdate.Add(() => asks++);
        Chat.ForceDisconnect();
        Chat.SendCommand(Play.PlayerId, ChatProtocolType.GameFriendAskReq);
        friends.SendInviteRoomRes(Play.PlayerId, eResInviteResult.No);
        Hear(() => asks > 0 && friends.sendInviteInfos.Count == 0);

        // The server records the friendship before the robot's request arrives, so the request has
        // to end in a friend on the client.
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Account.Friends[Robot] = player.Now);
        Play.Servers.Chats.SendForRobot(Robot, Play.PlayerId, new(ChatProtocolType.GameFriendAskReq));
        Hear(() => friends.FindFriend(Robot) != null);
    }

    /// <summary>
    /// The first command is still waiting when the game restarts. If it kept its place, the second
    /// one, sent after the new Join, would not get out.
    /// </summary>
    [Fact]
    public void ACommandThatWaitedForTheLineWhenTheGameWasRestartedHoldsUpNoOther()
    {
        Join();
        Chat.DisconnectProcess();
        Chat.SendCommand(Play.PlayerId, ChatProtocolType.GameFriendAskReq);
        GameManager.Instance.RestartGame();
        Play.Until(() => Scenes.Current != nameof(eScene.Lobby));

        Join();
        Chat.DisconnectProcess();
        var asks = 0;
        ModelCenter.Friends.OnFriendAskListUpdate.Add(() => asks++);
        Chat.SendCommand(Play.PlayerId, ChatProtocolType.GameFriendAskReq);
        Hear(() => asks > 0);
    }

    /// <summary>
    /// A hundred requests to update the friend list may cause 25 updates at most. The channel line
    /// sent last shows that the flood has come through.
    /// </summary>
    [Fact]
    public void AFloodOfCommandsDoesNotBecomeAFloodOfRequests()
    {
        Join();
        var updates = 0;
        ModelCenter.Friends.OnFriendAskListUpdate.Add(() => updates++);
        for (var command = 0; command < 100; command++)
            Chat.SendCommand(Play.PlayerId, ChatProtocolType.GameFriendAskReq);

        Chat.SendChatToChannel("behind the flood", isEmoticon: false);
        Hear(() => Chat.GetLogs(CHANNEL_TYPE).Count == 1 && updates > 0);
        // Lets late updates arrive before they are counted.
        Play.Seconds(1);
        Assert.InRange(updates, 1, 25);
    }

    /// <summary>
    /// Goes through four cases: a stranger's invitation is dropped, a friend's is kept, a player
    /// alone in a party still gets one, and a player with a mate declines. The player is made his
    /// own friend to play both sides.
    /// </summary>
    [Fact]
    public void OnlyAFriendsInvitationIsKeptAndABusyPlayerDeclinesIt()
    {
        Join();
        var (friends, me) = (ModelCenter.Friends, new FriendGameInfo { FriendPlayerId = Play.PlayerId });
        Invite("stranger");
        Chat.SendChatToChannel("behind the invitation", isEmoticon: false);
        Hear(() => Chat.GetLogs(CHANNEL_TYPE).Count == 1);
        Assert.Null(friends.receiveInviteInfo);

        friends.AddFriendGame(me);
        Invite("friend");
        Hear(() => friends.receiveInviteInfo != null);
        Assert.Equal((eInviteType.TeamPlay, "friend"), (friends.receiveInviteInfo!.inviteType, friends.receiveInviteInfo.battleCode));

        friends.RejectionInvite(Play.PlayerId, eResInviteResult.No);
        BattleMatchManager.Instance.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
        Play.Until(() => ModelCenter.Battle.TeamRoomEnterA != null && Scenes.FindOne<ReceiveInvitePopup>() == null);
        Invite("alone in a party");
        Hear(() => friends.receiveInviteInfo?.battleCode == "alone in a party");

        // Whoever comes to the player has left the room to which he invited them.
        friends.SendInviteRoomRes(Play.PlayerId, eResInviteResult.Yes);
        Hear(() => friends.receiveInviteInfo == null);

        ModelCenter.Battle.EnterPartyRoom(new() { PlayerId = 1 });
        friends.sendInviteInfos.Add(new() { friendGameInfo = me });
        Invite("with a mate");
        // The automatic refusal comes back to the same client and clears the invitation it had
        // sent.
        Hear(() => friends.sendInviteInfos.Count == 0);
        Assert.Null(friends.receiveInviteInfo);

        void Invite(string room) =>
            Chat.SendCommand(Play.PlayerId, ChatProtocolType.InviteRoomReq, new InviteRoomReq(eInviteType.TeamPlay, room));
    }

    /// <summary>
    /// Closes the line from the server's end, then by a pause. After a pause the client must give
    /// up the connection at once and be back within 5 seconds, against 40 for a lost one.
    /// </summary>
    [Fact]
    public void InTheLobbyALostLineComesBackByItself()
    {
        Join();
        ((Server.Connection<TolvanChat.Protocol>)Play.Servers.Presence.InChat[Play.PlayerId]).Close();
        Hear(() => !Chat.IsConnected);
        Play.Until(() => Chat.IsConnected, seconds: 40);

        // One that has slept only looks alive.
        Game.SetPaused(true);
        Game.SetPaused(false);
        Assert.False(Chat.IsConnected);
        Play.Until(() => Chat.IsConnected, seconds: 5);
    }

    [Fact]
    public void AnotherLanguageStartsWithEmptyLogsAndIsRemembered()
    {
        Join();
        Chat.ReceiveLog(CHANNEL_TYPE, "hello");
        List<string> news = [];
        Chat.OnChangeChatLanguage.Add(() => news.Add("changed"));

        Chat.RequestChatConnect(eChannelLanguageType.French, isConnected => news.Add($"connected {isConnected}"));
        Assert.True(DialogManager.IsShowIndicator);
        Play.Until(() => !DialogManager.IsShowIndicator);
        Assert.Equal(["connected True", "changed"], news);
        Assert.Empty(Chat.GetLogs(CHANNEL_TYPE));

        // Connects again without naming a language, so French can only come from what was
        // remembered.
        Chat.ForceDisconnect();
        Chat.SelfConnect();
        Play.Until(() => Chat.IsConnected);
        Assert.Equal(eChannelLanguageType.French, Chat.LanguageType);
    }

    /// <summary>
    /// Both finds are announced in the same moment, so the gap between the dates is made by the
    /// sending. The bound of 4.9 leaves a little room for timing.
    /// </summary>
    [Fact]
    public void RareFindsAreAnnouncedFiveSecondsApart()
    {
        Join();
        var legend = EquipmentData.Instance.Rows.First(item => item.Rarity == (int)eEquipmentRarity.Legend).Id;
        Play.Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.AnnounceFind(legend, eEquipTpGetType.ProductBuy);
            player.AnnounceAwakening(legend);
        });

        Hear(() => Chat.GetLogs(NOTICE_TYPE).Count == 2);
        var notices = Chat.GetLogs(ALL_TYPE).ToList();
        Assert.True((notices[1].date - notices[0].date).TotalSeconds > 4.9);
        Assert.All(notices, notice => Assert.Equal(eTextColorType.Rainbow, notice.textColorType));
    }

    void Join()
    {
        Play.EnterLobby().Until(() => Chat.IsConnected);
        // The client may count as connected slightly before the server has listed the player, and
        // tests look him up in InChat or send to him from there.
        Play.Seconds(0.1);
        Assert.True(Play.Servers.Presence.InChat.ContainsKey(Play.PlayerId));
    }
}
