using System.Collections.Concurrent;
using TolvanBattle;

namespace Server;

/// <summary>Holds the running battles, and carries their messages.</summary>
sealed class BattleServer(LocalServers servers, int? seed) : SocketServer<Protocol>(servers, servers.Battle)
{
    readonly Random seeds = Draws.From(seed);
    readonly ConcurrentDictionary<long, Battle> battles = [];

    /// <summary>Outlasts the battle, so that what is still on its way at the end is not taken for a stranger's.</summary>
    readonly Dictionary<Connection<Protocol>, (Battle Battle, Seat Seat)> seated = [];

    long lastIndex;

    public long Open(BattleOrder order)
    {
        lock (Turn)
        {
            // Counting from the clock keeps the indexes unique across restarts.
            lastIndex = Math.Max(lastIndex + 1, Now.Ticks);
            battles[lastIndex] = new Battle(lastIndex, order, Servers, Servers.Clock, new Random(seeds.Next()));
            return lastIndex;
        }
    }

    /// <summary>From any thread, without waiting for the battles.</summary>
    public bool IsRunning(long index) => battles.ContainsKey(index);

    /// <summary>Reads or changes a running battle between two of its requests.</summary>
    public void Visit(long index, Action<Battle> work)
    {
        lock (Turn)
            work(battles[index]);
    }

    protected override (long PlayerId, string? Pass)? IntroductionIn(Protocol message) =>
        message is AuthQ introduction ? (introduction.Suid, introduction.AccountPass) : null;

    protected override Protocol? AnswerStranger(Protocol message) => message is CheckPing ? new CheckPong() : null;

    protected override void OnAdmitted(Connection<Protocol> connection) =>
        connection.Send(new AuthA { RemoteId = connection.Id, RemoteKey = connection.RemoteKey });

    protected override void OnMessage(Connection<Protocol> connection, Protocol message)
    {
        var isSeated = seated.TryGetValue(connection, out var place);

        // A request is judged by what is true now, however long ago the last tick was.
        place.Battle?.Update();

        if (message is Ping or CheckPing)
            connection.Send(message is Ping ? new Pong() : new CheckPong());
        else if (isSeated)
            place.Battle!.Receive(place.Seat, message);
        else if (message is MatchEnterQ entry)
            Enter(connection, entry);
        else
            connection.Send(new ReqError { ReqId = message.ProtocolId, ReqResult = Result.BattleMembershipNull });
    }

    protected override bool IsBusy(Connection<Protocol> connection) =>
        seated.TryGetValue(connection, out var place) && place.Seat.Line == connection && !place.Battle.IsOver;

    protected override void OnClosed(Connection<Protocol> connection)
    {
        if (seated.Remove(connection, out var place))
            place.Battle.Exits.Drop(place.Seat, connection);
    }

    protected override void OnStopping()
    {
        // The players of servers that run alone did not stop them. The next start gives back what is open.
        if (Servers.IsAlone)
            return;

        foreach (var battle in battles.Values)
            battle.Exits.CloseForGood();
    }

    protected override void OnTick()
    {
        foreach (var (index, battle) in battles)
        {
            try
            {
                battle.Update();
                if (battle.IsOver)
                    battles.TryRemove(index, out _);
            }
            catch (Exception failure)
            {
                // It would fail again at every tick, and hold its players for ever.
                Servers.Log($"Battle {index} failed: {failure}");
                battles.TryRemove(index, out _);
                battle.Exits.Abandon();
            }
        }
    }

    void Enter(Connection<Protocol> connection, MatchEnterQ request)
    {
        if (!battles.TryGetValue(request.BattleIdx, out var battle))
            connection.Send(new MatchEnterA { result = Result.BattleNull });
        else if (battle.Entrance.Admit(connection.PlayerId, connection, request.ReconnectType) is { } seat)
            seated[connection] = (battle, seat);
    }
}
