/*
 * Tests over real loopback sockets when the server closes a connection, what it logs, and that
 * other connections carry on. Dial opens a line, and SignIn introduces the player under the common
 * key and returns the key for that connection. FrameOf and Receive seal and open single messages,
 * so each call needs the key that fits the message. A ReadByte of -1 means that the server has
 * ended the line.
 */
using System.Net;
using System.Net.Sockets;
using G.Util;
using TolvanBattle;

namespace Server.Tests;

/// <summary>The listener that all socket servers share, seen through the battle port.</summary>
public sealed class BattlePortTests : ServerTest
{
    XXTea CommonKey => new(Servers.Battle.Key);

    [Fact]
    public void BadFramesCloseTheirOwnConnectionAndNoOther()
    {
        // Signed in before the bad connections begin and used again after them, to show that it
        // outlived them all.
        using var player = Dial();
        var remoteKey = SignIn(player);
        var introduction = Codec.Encode(new AuthQ { Suid = Me.Id, AccountPass = Me.Pass });
        // Among these are an introduction that was never encrypted, a wrong pass, and a proper
        // request sent before any introduction. The last sends nothing, so the server must also
        // give up on a silent line before the read timeout of 30 seconds.
        byte[][] openings =
        [
            [2, 0, 1],
            [0xFF, 0xFF, 1],
            Frames.Wrap(introduction, KeyIndex.None),
            Frames.Wrap(introduction, KeyIndex.Common),
            Frames.Wrap(CommonKey.Encrypt([0xC1, 0xC1]), KeyIndex.Common),
            FrameOf(new AuthQ { Suid = Me.Id, AccountPass = "guessed" }, CommonKey),
            Frames.Wrap(CommonKey.Encrypt(Codec.Encode(new MatchEnterQ())), KeyIndex.Common),
            [],
        ];

        foreach (var opening in openings)
        {
            using var stranger = Dial();
            stranger.Write(opening);
            Assert.Equal(-1, stranger.ReadByte());
        }

        // One log line for each opening and none for the signed-in player. The count is read right
        // after the last close, so the line has to be written by then.
        Assert.Equal(openings.Length, Log.Count);
        player.Write(FrameOf(new Ping(), remoteKey));
        Assert.IsType<Pong>(Receive(player, remoteKey));
    }

    [Fact]
    public void TheMatchAndChatPortsCloseOnGarbageAndOversizedFramesToo()
    {
        foreach (var door in new[] { Servers.Match, Servers.Chat })
        {
            // The garbage is encrypted with the door's own key, so it gets past decryption and
            // fails only as a message.
            byte[][] openings = [[0xFF, 0xFF, 1], Frames.Wrap(new XXTea(door.Key).Encrypt([0xC1, 0xC1]), KeyIndex.Common)];
            foreach (var opening in openings)
            {
                using var stranger = Dial(door);
                stranger.Write(opening);
                Assert.Equal(-1, stranger.ReadByte());
            }
        }

        // Two doors with two openings each.
        Assert.Equal(4, Log.Count);
        Assert.All(Log, line => Assert.StartsWith("Refused connection", line));
    }

    [Fact]
    public void AHalfClosedConnectionGetsItsLastAnswerAndIsEnded()
    {
        using var player = Dial();
        var key = SignIn(player);
        // One whole ping and a second without its last byte: the first must be answered, the
        // second never can be.
        player.Write([.. FrameOf(new Ping(), key), .. FrameOf(new Ping(), key)[..^1]]);
        // Ends only the sending side, so the answer can still be received.
        player.Socket.Shutdown(SocketShutdown.Send);

        Assert.IsType<Pong>(Receive(player, key));
        Assert.Equal(-1, player.ReadByte());
    }

    [Fact]
    public void AClientThatNeverReadsIsDroppedAndStallsNobody()
    {
        using NetworkStream player = Dial(), deaf = Dial();
        var key = SignIn(player);
        // The deaf line reads the answer to its sign-in and nothing after that.
        var ping = FrameOf(new Ping(), SignIn(deaf));
        byte[] flood = [.. Enumerable.Repeat(ping, 10_000).SelectMany(frame => frame)];

        // Each round asks for 10,000 more answers that nobody collects, until the server logs the
        // drop. The other player gets its Pong in every round, which shows that the full line
        // holds up nobody. The limit on rounds fails the test if no drop comes.
        for (var round = 0; Log.IsEmpty; round++)
        {
            Assert.InRange(round, 0, 1000);
            deaf.Write(flood);
            player.Write(FrameOf(new Ping(), key));
            Assert.IsType<Pong>(Receive(player, key));
        }

        Assert.EndsWith("it does not read", Assert.Single(Log));
    }

    [Fact]
    public void APlayerEntersOnlyTheOwnBattleEvenByteByByte()
    {
        var index = Servers.OpenBattle(new BattleOrder(GameConstants.BattleModeId_BeginnerBattleRoyal, 1, [new Entrant(Me.Id)]));
        Assert.Equal(index, Snapshot.ReconnectBattleServerInfo!.BattleIdx);

        using var player = Dial();
        var key = SignIn(player);
        player.Write(FrameOf(new LoadingEndQ(), key));
        // This refusal is opened with the common key, although the request went out under the
        // player's own. The connection survives it and the next one.
        Assert.Equal(Result.BattleMembershipNull, Assert.IsType<ReqError>(Receive(player, CommonKey)).ReqResult);
        player.Write(FrameOf(new MatchEnterQ { BattleIdx = index + 1 }, key));
        Assert.Equal(Result.BattleNull, Assert.IsType<MatchEnterA>(Receive(player, key)).result);

        // Sent in single bytes, so the server has to gather a frame over many reads. NoDelay in
        // Dial keeps the system from holding the small writes back.
        Array.ForEach(FrameOf(new MatchEnterQ { BattleIdx = index }, key), player.WriteByte);
        Assert.Equal(Result.OK, Assert.IsType<MatchEnterA>(Receive(player, key)).result);
        // The order names one entrant, yet the battle opens with 12 heroes.
        Assert.Equal(12, Assert.IsType<BattleMatch>(Receive(player, key)).HeroInfos.Count);
    }

    /// <summary>
    /// The slot in the frame follows from the message's id, and the caller has to pass the key that
    /// belongs to that slot.
    /// </summary>
    static byte[] FrameOf(Protocol message, XXTea key) =>
        Frames.Wrap(key.Encrypt(Codec.Encode(message)), Frames.SlotOf((int)message.ProtocolId));

    static Protocol? Receive(Stream line, XXTea key)
    {
        var header = new byte[Frames.HeaderLength];
        line.ReadExactly(header);
        // The length in the header includes the header itself.
        var payload = new byte[Frames.LengthOf(header) - header.Length];
        line.ReadExactly(payload);
        return Codec.Decode<Protocol>(key.Decrypt(payload));
    }

    NetworkStream Dial(Doorway? door = null)
    {
        // With the timeout a server that neither answers nor closes fails the test instead of
        // hanging it.
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, ReceiveTimeout = 30_000 };
        socket.Connect(IPAddress.Loopback, (door ?? Servers.Battle).Port);
        return new NetworkStream(socket, ownsSocket: true);
    }

    /// <summary>
    /// The answer still comes under the common key; the key it carries serves for what follows.
    /// </summary>
    XXTea SignIn(Stream line)
    {
        line.Write(FrameOf(new AuthQ { Suid = Me.Id, AccountPass = Me.Pass }, CommonKey));
        return new XXTea(Assert.IsType<AuthA>(Receive(line, CommonKey)).RemoteKey);
    }
}
