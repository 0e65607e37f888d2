/*
 * Handles what the chat server sends, with one Process overload for each message type. A
 * successful AuthA leads the manager to enter a channel, and the ChannelEnterA that follows brings
 * the language, the channel and the room key. Chat lines and equipment notices go straight to the
 * manager. A MsgToUser holds a command instead: CommandIn reads it, IsDue limits how often it
 * counts, and the switch passes it to a method that works on the friends model.
 */
using G.Util;
using static ChattingServerManager;

namespace TolvanChat;

/// <summary>The connection to the chat server: it passes lines and notices to the manager, and carries out commands.</summary>
public sealed partial class Client(ChattingServerManager manager) : SocketSession<Protocol>
{
    /// <summary>
    /// A command may cost a request and hold the screen, so of a flood only this many count at once, and then one a second.
    /// </summary>
    const int CommandsAtOnce = 4;

    /// <summary>Until when a player's commands of a kind have used up their seconds.</summary>
    readonly Dictionary<(long Sender, ChatProtocolType Kind), double> usedUntil = [];

    static FriendsModel Friends => ModelCenter.Friends;

    public void Process(AuthA message)
    {
        // If authentication fails, no remote id is kept and no channel is entered.
        if (!Authenticate(message.RemoteKey))
            return;

        manager.MyRemoteID = message.RemoteId;
        manager.EnterChannel();
    }

    public void Process(Pong message) => pingpongCallBack?.Invoke();

    public void Process(ChannelEnterA message)
    {
        (manager.LanguageType, manager.Channel) = ((eChannelLanguageType)message.LanguageType, message.Channel);
        KeyChain.Set(KeyIndex.Group1, message.RoomKey);
    }

    public void Process(ChatToUser message) =>
        manager.ReceiveLog(USER_TYPE, message.Text, message.Nickname, message.PlayerId, (eLeague)message.League);

    public void Process(ChatToAll message) =>
        manager.ReceiveLog(ALL_TYPE, message.Text, message.Nickname, message.PlayerId, (eLeague)message.League, message.IsLink);

    public void Process(ChatToChannel message) =>
        manager.ReceiveLog(CHANNEL_TYPE, message.Text, message.Nickname, message.PlayerId, (eLeague)message.League);

    public void Process(BroadcastEquipTpGet message) => manager.AddGetEquipTpNotice(message.Nickname, message.EquipId);

    public void Process(BroadcastEquipAwakening message) =>
        manager.AddEquipAwakeningNotice(message.Nickname, message.EquipId, (eEquipmentAwakening)message.Awakening);

    public void Process(MsgToUser message)
    {
        var command = CommandIn(message);
        // Reading comes before counting, so an unreadable text uses up nothing. The key holds the
        // kind too, so many invitations from one player do not block his friend requests.
        if (command is null || !IsDue((message.PlayerId, command.protocolType)))
            return;

        // A command that matches no case is dropped silently, though IsDue has already counted it.
        switch (command)
        {
            case (ChatProtocolType.GameFriendAskReq, _):
                GameFriendAskReq(message.PlayerId);
                break;

            case (ChatProtocolType.GameFriendAskRes, bool isAccepted):
                GameFriendAskRes(isAccepted);
                break;

            case (ChatProtocolType.InviteRoomReq, InviteRoomReq invitation):
                InviteRoomReq(message.PlayerId, invitation);
                break;

            case (ChatProtocolType.InviteRoomRes, InviteRoomRes reply):
                InviteRoomRes(message, reply.result);
                break;
        }
    }

    protected override Protocol Introduction(string accountPass) =>
        new AuthQ { AccountPass = accountPass, Suid = ModelCenter.Player.PlayerId };

    /// <summary>
    /// Only login and channel entry name an answer type. A Ping gives null as well, since its Pong
    /// is dealt with by the stored callback.
    /// </summary>
    protected override Type? AnswerTo(Protocol request) => request switch
    {
        AuthQ => typeof(AuthA),
        ChannelEnterQ => typeof(ChannelEnterA),
        _ => null,
    };

    static CustomChatCommand? CommandIn(MsgToUser message)
    {
        try
        {
            // An empty text is no command and gives null without a log entry, unlike one that
            // cannot be parsed.
            return string.IsNullOrEmpty(message.Msg) ? null : CustomChatCommand.Parse(message.Msg);
        }
        catch (FormatException)
        {
            Log.Once($"Player {message.PlayerId} has sent an unreadable command.");
            return null;
        }
    }

    bool IsDue((long, ChatProtocolType) command)
    {
        // Taking the later of the two times means that a long silence saves up nothing beyond the
        // usual four.
        var used = Math.Max(usedUntil.GetValueOrDefault(command), Time.Real);
        // At second 100 a new sender's commands see 100, 101, 102 and 103, all within the limit of
        // 103, and leave 104 behind. A fifth sees 104 and is refused, without changing the stored
        // time. At second 101 the limit is 104, so one more passes.
        if (used > Time.Real + CommandsAtOnce - 1)
            return false;

        usedUntil[command] = used + 1;
        return true;
    }

    /// <summary>Whoever has been asked by the player at the same moment has become a friend, and asks no longer.</summary>
    static void GameFriendAskReq(long senderId) => Friends.RequestFriendGameAskList(isListed =>
    {
        // Runs after the list of asks has been requested. A sender who is neither in it nor among
        // the known friends is the sign that the friend list must be fetched again.
        if (isListed && !Friends.gameFriendAskInfoList.Exists(ask => ask.PlayerId == senderId) && Friends.FindFriend(senderId) is null)
            Friends.RequestFriendGameList(null);
    });

    static void GameFriendAskRes(bool isAccepted)
    {
        if (isAccepted)
            Friends.RequestFriendGameList(null);
    }

    /// <summary>Only friends may invite; the sender may be one whom the list does not know yet.</summary>
    static void InviteRoomReq(long senderId, InviteRoomReq invitation)
    {
        // A busy player answers at once, before the friend list is searched, and the invitation is
        // not stored.
        if (!Me.IsPossibleInvite)
            Friends.SendInviteRoomRes(senderId, eResInviteResult.Busy);
        else if (Friends.FindFriend(senderId) != null)
            Receive();
        else
            Friends.RequestFriendGameList(_ => Receive());

        void Receive()
        {
            // Searched again because the list may have been fetched since the first look. A sender
            // who is still not in it gets no answer, and the invitation is dropped.
            if (Friends.FindFriend(senderId) is not { } friend)
                return;

            Friends.AddInviteReceive(new FriendsModel.InviteInfo
            {
                inviteType = invitation.inviteType,
                battleCode = invitation.inviteEnterRoomBattleCode,
                receiveTime = GameConfig.NowTime,
                friendGameInfo = friend.friendGameInfo,
            });
        }
    }

    static void InviteRoomRes(MsgToUser message, eResInviteResult result)
    {
        // Any answer, yes or no, ends the invitation that was sent.
        Friends.RemoveSendInvite(message.PlayerId);
        if (result == eResInviteResult.Yes)
            Friends.DropInviteOf(message.PlayerId);

        // A yes shows no toast, so only Busy and No go on to choose a text.
        if (result is not (eResInviteResult.Busy or eResInviteResult.No))
            return;

        var text = result == eResInviteResult.Busy ? GameTextTag.gameInvite_noAnswer : GameTextTag.gameInvite_refuse;
        // The nickname comes from another player, so it is escaped to be shown as plain text and
        // not read as markup.
        Popups.Toast(GameTextManager.GetText(text, Markup.Escape(message.Nickname ?? "")));
    }
}
