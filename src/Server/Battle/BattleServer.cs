using TolvanBattle;

namespace Server;

/// <summary>Holds the running battles, and carries their messages.</summary>
sealed class BattleServer(LocalServers servers, int? seed) : SocketServer<Protocol>(servers, servers.Battle)
{
    long lastIndex;

    public long Open(BattleOrder order)
    {
        lock (Turn)
        {
            // TODO(Battle): create the battle from the order and the seed
            _ = (order, seed);
            return lastIndex = Math.Max(lastIndex + 1, Now.Ticks);
        }
    }

    protected override (long PlayerId, string? Pass)? IntroductionIn(Protocol message) =>
        message is AuthQ introduction ? (introduction.Suid, introduction.AccountPass) : null;

    protected override Protocol? AnswerStranger(Protocol message) => message is CheckPing ? new CheckPong() : null;

    protected override void OnAdmitted(Connection<Protocol> connection) =>
        connection.Send(new AuthA { RemoteId = connection.Id, RemoteKey = connection.RemoteKey });

    protected override void OnMessage(Connection<Protocol> connection, Protocol message)
    {
        if (message is Ping)
            connection.Send(new Pong());
    }

    protected override void OnClosed(Connection<Protocol> connection)
    {
    }
}
