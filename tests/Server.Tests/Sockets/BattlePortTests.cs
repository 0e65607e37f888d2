/*
 * Writes raw or framed bytes to the servers' ports and checks which connections are ended, which
 * live on and what the log says. SignIn opens an authenticated connection to the battle port, and
 * AssertEnds sends a stranger's first bytes and expects the end. Most tests also keep a
 * well-behaved player whose Ping must still be answered, which shows that trouble on one
 * connection does not spread. The count of log lines tells how many connections were dropped for
 * cause.
 */
using System.Net.Sockets;
using G.Util;
using TolvanBattle;

namespace Server.Tests;

/// <summary>The listener that all socket servers share, seen through the battle port.</summary>
public sealed class BattlePortTests : ServerTest
{
    [Fact]
    public void BadFramesCloseTheirOwnConnectionAndNoOther()
    {
        using var player = SignIn();
        var commonKey = new XXTea(Servers.Battle.Key);
        var introduction = Codec.Encode(new AuthQ { Suid = Me.Id, AccountPass = Me.Pass });
        // Each opening fails in its own way: broken or oversized frames, an introduction in the
        // clear, one marked as encrypted that is not, unreadable content under the right key, a
        // wrong pass, a request before any introduction and, last, no bytes at all.
        byte[][] openings =
        [
            [2, 0, 1],
            [0xFF, 0xFF, 1],
            Frames.Wrap(introduction, KeyIndex.None),
            Frames.Wrap(introduction, KeyIndex.Common),
            Frames.Wrap(commonKey.Encrypt([0xC1, 0xC1]), KeyIndex.Common),
            player.FrameOf(new AuthQ { Suid = Me.Id, AccountPass = "guessed" }),
            Frames.Wrap(commonKey.Encrypt(Codec.Encode(new MatchEnterQ())), KeyIndex.Common),
            [],
        ];

        Assert.All(openings, opening => AssertEnds(Servers.Battle, opening));
        Assert.Equal(openings.Length, Log.Count);
        player.Ask<Pong>(new Ping());
    }

    [Fact]
    public void TheMatchAndChatPortsCloseOnGarbageAndOversizedFramesToo()
    {
        foreach (var door in new[] { Servers.Match, Servers.Chat })
        {
            AssertEnds(door, [0xFF, 0xFF, 1]);
            AssertEnds(door, Frames.Wrap(new XXTea(door.Key).Encrypt([0xC1, 0xC1]), KeyIndex.Common));
        }

        // Two ports times two bad openings make four lines.
        Assert.Equal(4, Log.Count);
        Assert.All(Log, line => Assert.StartsWith("Refused connection", line));
    }

    [Fact]
    public void AHalfClosedConnectionGetsItsLastAnswerAndIsEnded()
    {
        using var player = SignIn();
        var ping = player.FrameOf(new Ping());
        // One whole ping is followed by another that lacks its last byte. The whole one must be
        // answered although the client has stopped sending, and the rest must end the connection
        // instead of being waited for.
        player.Stream.Write([.. ping, .. ping[..^1]]);
        player.Stream.Socket.Shutdown(SocketShutdown.Send);

        player.Receive<Pong>();
        Assert.True(player.IsEnded);
    }

    [Fact]
    public void AClientThatNeverReadsIsDroppedAndStallsNobody()
    {
        using SocketPlayer<Protocol> player = SignIn(), deaf = SignIn(receiveBufferSize: 4096);
        var index = Servers.OpenBattle(new BattleOrder(GameConstants.BattleModeId_BeginnerBattleRoyal, 1, [new Entrant(Me.Id)]));
        deaf.Ask<MatchEnterA>(new MatchEnterQ { BattleIdx = index });

        var news = new EchoA { Message = new('a', 10_000) };
        // Runs until the server logs something. The small receive buffer and messages of 10,000
        // characters fill the unread connection soon, and the limit on rounds keeps a failure from
        // looping forever. The ping in each round would hang if the deaf client held up the
        // others.
        for (var round = 0; Log.IsEmpty; round++)
        {
            Assert.InRange(round, 0, 10_000);
            Servers.Battles.Visit(index, battle => battle.Seats[0].Send(news));
            player.Ask<Pong>(new Ping());
        }

        Assert.EndsWith("it does not read", Assert.Single(Log));
    }

    [Fact]
    public void ACrowdWaitsForFreePlacesWhileThoseInsidePlayOn()
    {
        using var player = SignIn();
        var crowd = Enumerable.Range(0, LocalServers.MostConnections)
            .Select(_ => new SocketPlayer<Protocol>(Servers.Battle)).ToList();
        crowd.ForEach(stranger => stranger.Send(new CheckPing()));

        // One place is the player's, so the last of the crowd has none until somebody goes.
        crowd[..^1].ForEach(stranger => stranger.Receive<CheckPong>());
        // No byte within 200 milliseconds means that the last stranger has connected but is not
        // served yet.
        Assert.False(crowd[^1].Stream.Socket.Poll(TimeSpan.FromMilliseconds(200), SelectMode.SelectRead));
        player.Ask<Pong>(new Ping());
        crowd[..^1].ForEach(stranger => stranger.Dispose());
        crowd[^1].Receive<CheckPong>();
        crowd[^1].Dispose();
    }

    [Fact]
    public async Task AFullPortTakesANewcomerInForOneWhoDoesNothingThere()
    {
        using var player = SignIn();
        var index = Servers.OpenBattle(new BattleOrder(GameConstants.BattleModeId_BeginnerBattleRoyal, 1, [new Entrant(Me.Id)]));
        player.Ask<MatchEnterA>(new MatchEnterQ { BattleIdx = index });
        player.Receive<BattleMatch>();

        // The player holds one place and guests fill the rest. Each guest gets at most four
        // connections, because a fifth would push out his oldest and leave a place free.
        foreach (var place in Enumerable.Range(1, LocalServers.MostConnections - 1).Chunk(4))
        {
            var guest = Connect();
            guest.SignIn(new TolvanGame.AuthReq());
            Array.ForEach(place, _ => Keep(SignIn(guest)));
        }

        // Signing in blocks until the server answers, so it runs on its own task while the port is
        // still full.
        var newcomer = Task.Run(() => Keep(SignIn(Connect().Join())));
        Assert.NotEqual(newcomer, await Task.WhenAny(newcomer, Task.Delay(200)));
        Pass(TimeSpan.FromSeconds(2));
        (await newcomer).Ask<Pong>(new Ping());
        // The player who has entered a battle keeps his place. It is one of the idle guests who
        // goes, and the log names just one.
        player.Ask<Pong>(new Ping());
        Assert.EndsWith("others wait for its place", Assert.Single(Log));
    }

    [Fact]
    public void APlayersOldestConnectionsGiveWayToTheNewest()
    {
        var connections = Enumerable.Range(0, 6).Select(_ => SignIn()).ToList();
        // Of six connections four may stay, so the first two are ended.
        Assert.All(connections[..2], connection => Assert.True(connection.IsEnded));
        Assert.All(connections[2..], connection => connection.Ask<Pong>(new Ping()));
        connections.ForEach(connection => connection.Dispose());
        Assert.Equal(2, Log.Count);
    }

    [Fact]
    public void APlayerEntersOnlyTheOwnBattleEvenByteByByte()
    {
        var index = Servers.OpenBattle(new BattleOrder(GameConstants.BattleModeId_BeginnerBattleRoyal, 1, [new Entrant(Me.Id)]));
        Assert.Equal(index, Snapshot.ReconnectBattleServerInfo!.BattleIdx);

        using var player = SignIn();
        Assert.Equal(Result.BattleMembershipNull, player.Ask<ReqError>(new LoadingEndQ()).ReqResult);
        Assert.Equal(Result.BattleNull, player.Ask<MatchEnterA>(new MatchEnterQ { BattleIdx = index + 1 }).result);

        // Single bytes force the server to gather a frame from many reads before it can handle it.
        Array.ForEach(player.FrameOf(new MatchEnterQ { BattleIdx = index }), player.Stream.WriteByte);
        Assert.Equal(Result.OK, player.Receive<MatchEnterA>().result);
        // One entrant was ordered, yet twelve heroes are reported.
        Assert.Equal(12, player.Receive<BattleMatch>().HeroInfos.Count);
    }

    static void AssertEnds(Doorway door, byte[] opening)
    {
        using var stranger = new SocketPlayer<Protocol>(door);
        stranger.Stream.Write(opening);
        Assert.True(stranger.IsEnded);
    }

    SocketPlayer<Protocol> SignIn(WebSession? session = null, int? receiveBufferSize = null)
    {
        session ??= Me;
        var player = new SocketPlayer<Protocol>(Servers.Battle, receiveBufferSize);
        // The key from the answer must be taken before anything else is sent, as later frames are
        // made with it.
        player.TakeKey(player.Ask<AuthA>(new AuthQ { Suid = session.Id, AccountPass = session.Pass }).RemoteKey);
        return player;
    }
}
