/*
 * Passes chat lines, notices and client commands between connected players, and answers for
 * addressees who are away. OnAdmitted enters a connection in guests and in the shared Presence,
 * OnMessage takes requests through Serve and, if they speak to others, on to Relay, and OnClosed
 * takes both entries out again. Carry forwards a command, queues invitations for the match server
 * and turns to StandInFor when the addressee is absent. Announce and SendForRobot may come from
 * other threads, so they hold Turn while they use guests.
 */
using TolvanChat;
using static Server.Refusals;

namespace Server;

/// <summary>Carries the players' lines and commands, and announces their rare finds.</summary>
sealed class ChatServer(LocalServers servers) : SocketServer<Protocol>(servers, servers.Chat)
{
    /// <summary>Far more than any command needs, and far less than a frame holds.</summary>
    const int MaxCommandBytes = 4096;

    /// <summary>
    /// One guest per player id, so a player's second connection replaces his first. A plain
    /// dictionary must not be read while another thread changes it.
    /// </summary>
    readonly Dictionary<long, Guest> guests = [];
    /// <summary>
    /// Its allowances go by player id and outlast a connection, so connecting anew does not refill
    /// them.
    /// </summary>
    readonly Speech speech = new(servers);

    /// <summary>By player and kind, the last news of friendship that came while he was away, as in a battle.</summary>
    readonly Dictionary<(long PlayerId, ChatProtocolType Kind), MsgToUser> kept = [];

    /// <summary>Tells everybody of a find or an awakening; from any thread.</summary>
    public void Announce(Feat feat)
    {
        const byte Great = (byte)eEquipmentAwakening.Great;
        // A feat without FoundBy goes out as an awakening, with Great as its grade.
        Protocol news = feat.FoundBy is { } way
            ? new BroadcastEquipTpGet { Nickname = feat.Nickname, EquipId = feat.EquipmentId, EquipTpGetType = way }
            : new BroadcastEquipAwakening { Nickname = feat.Nickname, EquipId = feat.EquipmentId, Awakening = Great };
        lock (Turn)
            Tell(guests.Values, news);
    }

    /// <summary>Tells a player something in the name of a robot, or of another player who is away; from any thread.</summary>
    public void SendForRobot(long senderId, long playerId, CustomChatCommand command)
    {
        // The sender must have an account, since the result of Find is used unchecked.
        var sender = Servers.Accounts.Change(accounts => accounts.Find(senderId)!.Badge());
        lock (Turn)
        {
            Whisper(playerId, new MsgToUser
            {
                Msg = command.ToText(),
                PlayerId = senderId,
                Nickname = sender.Nickname,
                League = sender.League,
            });
        }
    }

    protected override (long PlayerId, string? Pass)? IntroductionIn(Protocol message) =>
        message is AuthQ introduction ? (introduction.Suid, introduction.AccountPass) : null;

    protected override void OnAdmitted(Connection<Protocol> connection)
    {
        guests.GetValueOrDefault(connection.PlayerId)?.Connection.Close();
        // The new guest has no channel, so a player who connects anew must enter one again.
        guests[connection.PlayerId] = new Guest(connection);
        Servers.Presence.InChat[connection.PlayerId] = connection;
        connection.Send(new AuthA { RemoteId = connection.Id, RemoteKey = connection.RemoteKey });
        // News is taken out of kept as it is sent, so it arrives once. A kind missing from this
        // list would stay in kept undelivered.
        foreach (var kind in (ChatProtocolType[])[ChatProtocolType.GameFriendAskReq, ChatProtocolType.GameFriendAskRes])
        {
            if (kept.Remove((connection.PlayerId, kind), out var news))
                connection.Send(news);
        }
    }

    protected override void OnMessage(Connection<Protocol> connection, Protocol message)
    {
        try
        {
            // The indexer throws for a player who is not in guests, so admission must come first.
            Serve(guests[connection.PlayerId], message);
        }
        catch (RefusedException refusal)
        {
            connection.Send(new ReqError { ReqId = message.ProtocolId, ReqResult = refusal.Code });
        }
    }

    protected override bool IsBusy(Connection<Protocol> connection) =>
        guests.TryGetValue(connection.PlayerId, out var guest) && guest.Connection == connection && guest.Channel is not null;

    protected override void OnClosed(Connection<Protocol> connection)
    {
        // Removes the entry only if it still holds this very connection. If player 7 connects as A
        // and then as B, InChat[7] is B; when A closes after that, nothing matches, and B keeps
        // its guest.
        if (!Servers.Presence.InChat.TryRemove(new(connection.PlayerId, connection)))
            return;

        guests.Remove(connection.PlayerId);
        Servers.Accounts.Change(connection.PlayerId, player => player.Account.LastSeen = player.Now);
    }

    static void Tell(IEnumerable<Guest> listeners, Protocol message)
    {
        foreach (var guest in listeners)
            guest.Connection.Send(message);
    }

    /// <summary>Null for one that cannot be read, which is its addressee's to judge.</summary>
    static CustomChatCommand? CommandIn(MsgToUser message)
    {
        try
        {
            return CustomChatCommand.Parse(message.Msg!);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    void Serve(Guest guest, Protocol message)
    {
        var (connection, id) = (guest.Connection, guest.Connection.PlayerId);
        switch (message)
        {
            case ChannelEnterQ request:
                // Replaces the channel entered before, so a guest is in one at a time.
                guest.Channel = (request.LanguageType, request.Channel);
                connection.Send(new ChannelEnterA
                {
                    LanguageType = request.LanguageType,
                    Channel = request.Channel,
                    RoomKey = connection.RemoteKey,
                });
                break;

            case ChannelLeaveQ:
                guest.Channel = null;
                connection.Send(new ChannelLeaveA());
                break;

            case ChatRecvOptionQ request:
                Servers.Accounts.Change(id, player => player.Info.ChatRecvOption = request.ChatRecvOption);
                break;

            case EchoQ:
                connection.Send(new EchoA());
                break;

            case Ping:
                connection.Send(new Pong());
                break;

            default:
                // The badge is read anew for each message, so a changed name or league shows from
                // the next line on.
                Relay(guest, message, Servers.Accounts.Change(id, player => player.Account.Badge()));
                break;
        }
    }

    /// <summary>Who speaks is taken from the account, never from the request.</summary>
    void Relay(Guest guest, Protocol message, PlayerIconInfo sender)
    {
        var (id, name, league) = (guest.Connection.PlayerId, sender.Nickname, sender.League);
        switch (message)
        {
            // Without a channel no case matches, and the line is dropped without a reply.
            case ChatToChannelQ line when guest.Channel != null:
                // Language and number must both match. The speaker matches too and gets his own
                // line back. Hear runs before the first send, so a refused line reaches nobody.
                Tell(guests.Values.Where(other => other.Channel == guest.Channel),
                    new ChatToChannel { Text = speech.Hear(id, line.Text), PlayerId = id, Nickname = name, League = league });
                break;

            case ChatToAllQ line:
                // Read comes before the charge, so a text that is refused costs nothing. These
                // lines are paid for by count and do not draw on the speech allowance.
                var text = speech.Read(line.Text);
                Servers.Accounts.Change(id, player =>
                {
                    // Check and deduction share one Change. With ChatAll at 1 the line goes out
                    // and leaves 0; the next is refused.
                    Require(player.Info.ChatAll > 0, Result.ChatAllCnt);
                    player.Info.ChatAll--;
                });
                Tell(guests.Values,
                    new ChatToAll { Text = text, IsLink = line.IsLink, PlayerId = id, Nickname = name, League = league });
                break;

            case ChatToUserQ line:
                // Hear runs even if the addressee is away, so the line still uses up allowance,
                // and Whisper then drops it.
                Whisper(line.ToPlayerId,
                    new ChatToUser { Text = speech.Hear(id, line.Text), PlayerId = id, Nickname = name, League = league });
                break;

            case MsgToUserQ command:
                // Commands are only checked for being empty or too long, and keep their control
                // characters, as the receiving client has to parse them. 4096 bytes of UTF-8 pass,
                // 4097 do not.
                Speech.Check(command.Msg, MaxCommandBytes);
                Carry(command.ToPlayerId, new MsgToUser { Msg = command.Msg, PlayerId = id, Nickname = name, League = league });
                break;
        }
    }

    /// <summary>The match server hears of invitations too: robots answer them, and they open the room again to whoever was sent out.</summary>
    void Carry(long addresseeId, MsgToUser news)
    {
        var command = CommandIn(news);
        // Queued whether or not the addressee is connected.
        if (command?.serializeObj is InviteRoomReq invitation)
            Servers.Invitations.Enqueue(new Invitation(addresseeId, news.PlayerId, invitation));

        if (guests.TryGetValue(addresseeId, out var addressee))
            addressee.Connection.Send(news);
        else if (command?.protocolType
            is ChatProtocolType.GameFriendAskReq or ChatProtocolType.GameFriendAskRes or ChatProtocolType.InviteRoomReq)
            StandInFor(addresseeId, news, command.protocolType);
    }

    /// <summary>
    /// Robots, who are never connected, befriend everybody at once. All others are busy, and hear of friendship when they come back.
    /// </summary>
    void StandInFor(long absentId, MsgToUser news, ChatProtocolType kind)
    {
        // An unknown account gives false for both, so none of the branches below applies and the
        // news is dropped.
        var (isPlayer, isFriend) = Servers.Accounts.Change(accounts => accounts.Find(absentId) is { } absent
            ? (!absent.IsRobot, absent.Friends.ContainsKey(news.PlayerId))
            : default);
        // Must come before the plain isPlayer branch, which would put the invitation into kept,
        // where OnAdmitted never looks for that kind. The roles turn round here: the absent player
        // becomes the sender, and whoever invited him gets the answer.
        if (isPlayer && kind == ChatProtocolType.InviteRoomReq)
            SendForRobot(absentId, news.PlayerId, new(ChatProtocolType.InviteRoomRes, new InviteRoomRes(eResInviteResult.Busy)));
        else if (isPlayer)
            kept[(absentId, kind)] = news;
        else if (isFriend && kind == ChatProtocolType.GameFriendAskReq)
            SendForRobot(absentId, news.PlayerId, new(ChatProtocolType.GameFriendAskRes, true));
    }

    /// <summary>
    /// Does nothing if the player is not connected.
    /// </summary>
    void Whisper(long playerId, Protocol message) => guests.GetValueOrDefault(playerId)?.Connection.Send(message);

    sealed record Guest(Connection<Protocol> Connection)
    {
        /// <summary>
        /// Null outside any channel; IsBusy and the channel lines depend on it.
        /// </summary>
        public (byte Language, byte Number)? Channel { get; set; }
    }
}
