/*
 * Puts players into chat channels, sends lines and commands through one of them and reads what the
 * others receive. SignIn enters the chat server and joins a channel, while EnterChatServer alone
 * leaves a player without one. HeardBeforePong sends a Ping and counts the messages that come
 * before its Pong, which turns silence into a number without waiting for a timeout. Where limits
 * on talking are tested, time is moved on with Pass.
 */
using TolvanChat;

namespace Server.Tests;

/// <summary>Who hears which line. Each message is read in turn, so one that went astray fails the next reading.</summary>
public sealed class ChatTests : ServerTest
{
    [Fact]
    public void LinesReachTheirChannelTheirAddresseeOrForAPriceTheWorld()
    {
        var farAway = Connect().Join();
        var (speaker, neighbour) = (SignIn(Me, channel: 1), SignIn(Connect().Join(), channel: 1));
        var stranger = SignIn(farAway, channel: 2);
        // Set after everybody has signed in, so the server must use the account as it is when the
        // line is spoken. One world line is paid for.
        Arrange(player => (player.Info.Nickname, player.Info.ChatAll) = ("Ada", 1));

        speaker.Ask<ChatToChannel>(new ChatToChannelQ { Text = "he\nre", Nickname = "Somebody", League = 13 });
        var line = neighbour.Receive<ChatToChannel>();
        // The line break has become a space, and the name and league come from the account instead
        // of from the message, which claimed "Somebody" and 13.
        Assert.Equal(("he re", Me.Id, "Ada", 1), (line.Text, line.PlayerId, line.Nickname, line.League));

        speaker.Send(new ChatToUserQ { Text = "lost", ToPlayerId = 404 });
        speaker.Send(new ChatToUserQ { Text = "psst", ToPlayerId = farAway.Id });
        speaker.Send(new MsgToUserQ { Msg = "{", ToPlayerId = farAway.Id });
        // The line to player 404 reaches nobody. Had it gone to the stranger, it would be read
        // here in place of "psst".
        Assert.Equal(("psst", "{"), (stranger.Receive<ChatToUser>().Text, stranger.Receive<MsgToUser>().Msg));

        speaker.Send(new ChatToAllQ { Text = "all" });
        Assert.All([speaker, neighbour, stranger], player => Assert.Equal("all", player.Receive<ChatToAll>().Text));
        // The first world line used up the only one in the account, so the second is refused.
        Assert.Equal(Result.ChatAllCnt, speaker.Ask<ReqError>(new ChatToAllQ { Text = "again" }).ReqResult);
        Assert.Equal(Result.ChatTextByteLimit, speaker.Ask<ReqError>(new ChatToChannelQ { Text = new('a', 2000) }).ReqResult);
    }

    [Fact]
    public void NewsOfFriendshipWaitsForWhoeverIsAwayAndWhoInvitesHimHearsThatHeIsBusy()
    {
        var away = Connect().Join();
        var sender = SignIn(Me, channel: 1);
        CustomChatCommand[] commands =
        [
            new(ChatProtocolType.GameFriendAskReq), new(ChatProtocolType.GameFriendAskRes, true),
            new(ChatProtocolType.InviteRoomReq, new InviteRoomReq(eInviteType.TeamPlay, "AAAAAA")),
        ];
        foreach (var command in commands)
            sender.Send(new MsgToUserQ { Msg = command.ToText(), ToPlayerId = away.Id });

        // Only the invitation is answered. The Pong that follows shows that the two friendship
        // messages brought no reply.
        Assert.Equal(new(ChatProtocolType.InviteRoomRes, new InviteRoomRes(eResInviteResult.Busy)), NextOf(sender));
        sender.Ask<Pong>(new Ping());
        var back = EnterChatServer(away);
        // The two friendship messages were kept and arrive in their order on entering. The next
        // Pong shows that the invitation was not kept.
        Assert.Equal(commands.Take(2), [NextOf(back), NextOf(back)]);
        back.Ask<Pong>(new Ping());

        static CustomChatCommand NextOf(SocketPlayer<Protocol> player) =>
            CustomChatCommand.Parse(player.Receive<MsgToUser>().Msg!);
    }

    [Fact]
    public void ALagOfTenSecondsLosesNoLineButOfAThousandAtOnceFewArrive()
    {
        var (speaker, listener) = (SignIn(Me, channel: 1), SignIn(Connect().Join(), channel: 1));

        // As many as a client lets its player say in ten seconds.
        Assert.Equal(12, HeardOf(12));
        Pass(TimeSpan.FromSeconds(10));
        Assert.InRange(HeardOf(1000), 10, 20);

        // Whoever comes back is the same player.
        speaker = SignIn(Me, channel: 1);
        // A new connection does not restore the allowance that the thousand lines used up, since
        // it belongs to the player.
        Assert.Equal(0, HeardOf(3));
        Assert.Equal(Result.ChatToChannelCountTime, speaker.Ask<ReqError>(new ChatToChannelQ { Text = "still here" }).ReqResult);

        int HeardOf(int lines)
        {
            // Lines alternate between the channel and the listener himself, so both ways of
            // reaching him draw on the limits.
            for (var line = 0; line < lines; line++)
                speaker.Send(line % 2 == 0 ? new ChatToChannelQ { Text = "me" } : new ChatToUserQ { Text = "me", ToPlayerId = listener.Id });

            // The speaker's Pong comes after his lines have been handled. Only then is the
            // listener asked, or lines still on their way would be missed.
            HeardBeforePong(speaker);
            return HeardBeforePong(listener);
        }
    }

    [Fact]
    public void AFloodEndsItsSenderAndNotItsAddresseeButTenSecondsOfLagEndNobody()
    {
        var (sender, addressee) = (SignIn(Me, channel: 1), SignIn(Connect().Join(), channel: 2));

        // As much as a client that drives every bot of a battle.
        for (var message = 0; message < 3500; message++)
            sender.Send(new MsgToUserQ { Msg = new('a', 50), ToPlayerId = addressee.Id });

        // An answer here proves that 3500 messages in a row have not ended the sender.
        sender.Ask<Pong>(new Ping());
        Assert.Equal(3500, HeardBeforePong(addressee));
        Pass(TimeSpan.FromSeconds(10));

        var flood = sender.FrameOf(new MsgToUserQ { Msg = new('a', 4000), ToPlayerId = addressee.Id });
        // The server's closing of the connection shows up as a failed write. Ten thousand messages
        // of 4000 characters are far more than the burst that was let through before.
        Assert.Throws<IOException>(() =>
        {
            for (var message = 0; message < 10_000; message++)
                sender.Stream.Write(flood);
        });
        // The addressee still gets his Pong, and at least part of the flood, so only the sender
        // was ended.
        Assert.NotEqual(0, HeardBeforePong(addressee));
        Assert.EndsWith("it floods", Assert.Single(Log));
    }

    [Fact]
    public void OnlyRareFindsAndGreatAwakeningsAreAnnounced()
    {
        var listener = SignIn(Connect().Join(), channel: 1);
        var (plain, epic) = (ItemOf(eEquipmentRarity.Rare), ItemOf(eEquipmentRarity.Epic));
        var box = new RirerTakeInfo { Rewards = [Card(plain), Card(epic)] };

        Arrange(player => player.GrantOpened([Goods.Of(eGoodsType.Rirer, 1, 1)], _ => box, eEquipTpGetType.RirerEnergy2Open));
        Arrange(player => player.AnnounceAwakening(plain));

        // The box holds the plain item before the epic one. As the first announcement read is the
        // epic, the plain find was not announced, though the awakening of that same item is.
        var find = listener.Receive<BroadcastEquipTpGet>();
        Assert.Equal((epic, eEquipTpGetType.RirerEnergy2Open), (find.EquipId, find.EquipTpGetType));
        Assert.Equal(plain, listener.Receive<BroadcastEquipAwakening>().EquipId);

        static RirerRewardInfo Card(int id) => new() { Type = eGoodsType.Equip, Id = id, Cnt = 1 };

        int ItemOf(eEquipmentRarity rarity) => Tables.Equipment.Rows.First(item => item.Rarity == (int)rarity).Id;
    }

    static int HeardBeforePong(SocketPlayer<Protocol> player)
    {
        var heard = 0;
        for (player.Send(new Ping()); player.Receive() is not Pong; heard++)
        {
        }

        return heard;
    }

    SocketPlayer<Protocol> SignIn(WebSession session, byte channel)
    {
        var player = EnterChatServer(session);
        Assert.Equal(channel, player.Ask<ChannelEnterA>(new ChannelEnterQ { Channel = channel }).Channel);
        return player;
    }
}
