/*
 * Players who want the same kind of battle gather here in queues, and a queue becomes a battle
 * when it is full, when a waiting client asks, or when its time is up. Enter checks a wish and
 * puts the player in a queue; OnTick makes the queues that fall due; both end in Make, which opens
 * the battle and sends the players on. Messages about rooms go to the desk, which works on the
 * same room book. Presence.InMatch holds one connection per player, and Vacate takes a player out
 * of queues and rooms alike.
 */
using TolvanMatch;

namespace Server;

/// <summary>Gathers the players who want the same battle, in queues and in rooms, and sends them on to it.</summary>
sealed class MatchServer : SocketServer<Protocol>
{
    /// <summary>A waiting client asks for its match by itself; this much later, one that never asks gets it too.</summary>
    const int GraceSeconds = 2;

    /// <summary>
    /// In the order of their opening, on which OnTick relies. A queue enters with its first player
    /// and goes when its last one leaves.
    /// </summary>
    readonly List<MatchQueue> queues = [];
    readonly Random random;
    readonly RoomBook rooms;
    readonly RoomDesk desk;

    public MatchServer(LocalServers servers, int? seed)
        : base(servers, servers.Match)
    {
        random = Draws.From(seed);
        rooms = new RoomBook(servers, random);
        desk = new RoomDesk(rooms, Vacate);
    }

    protected override (long PlayerId, string? Pass)? IntroductionIn(Protocol message) =>
        message is AuthQ introduction ? (introduction.Suid, introduction.AccountPass) : null;

    protected override void OnAdmitted(Connection<Protocol> connection)
    {
        // A lost connection may be noticed later than the one that replaces it.
        if (Servers.Presence.InMatch.TryGetValue(connection.PlayerId, out var former))
        {
            // The former place is given up before the new connection is registered, so the player
            // starts afresh.
            Vacate(connection.PlayerId);
            ((Connection<Protocol>)former).Close();
        }

        Servers.Presence.InMatch[connection.PlayerId] = connection;
        connection.Send(new AuthA { RemoteId = connection.Id, RemoteKey = connection.RemoteKey, NowBattle = IsInBattle(connection) });
    }

    protected override void OnMessage(Connection<Protocol> connection, Protocol message)
    {
        switch (message)
        {
            case RoomEnterQ request:
                Enter(connection, request);
                break;

            case RoomLeaveQ:
                Vacate(connection.PlayerId);
                connection.Send(new RoomLeaveA { IsNowBattle = IsInBattle(connection) });
                break;

            case CheckMatchOKQ:
                // The whole queue is made, not just the asker's part. A client that waits in no
                // queue gets no answer.
                if (queues.Find(queue => queue.Waiting.Exists(entry => entry.Connection == connection)) is { } own)
                    Make(own);

                break;

            default:
                desk.Receive(connection, message);
                break;
        }
    }

    protected override bool IsBusy(Connection<Protocol> connection) => IsInBattle(connection)
        || rooms.Find(connection.PlayerId) is not null
        || queues.Exists(queue => queue.Waiting.Exists(entry => entry.Connection == connection));

    protected override void OnClosed(Connection<Protocol> connection)
    {
        // Removes the entry only if it still holds this very connection. When a replaced one
        // closes late, the newer connection keeps its entry and its place.
        if (Servers.Presence.InMatch.TryRemove(new(connection.PlayerId, connection)))
            Vacate(connection.PlayerId);
    }

    protected override void OnTick()
    {
        // The oldest is the first to fall due.
        while (queues is [var oldest, ..] && Now >= oldest.Due)
            Make(oldest);

        rooms.Step();
    }

    bool IsInBattle(Connection<Protocol> connection) => Servers.Presence.InBattle.ContainsKey(connection.PlayerId);

    void Enter(Connection<Protocol> connection, RoomEnterQ request)
    {
        Admission admission;
        try
        {
            // Checks come before Vacate, so a refused wish leaves the player where he was waiting.
            Refusals.Require(!IsInBattle(connection), Result.MatchingEnterAlready);
            admission = Servers.Accounts.Change(connection.PlayerId, player => Admission.Of(player, request));
        }
        catch (RefusedException refusal)
        {
            Servers.Log($"Refused {nameof(RoomEnterQ)} of player {connection.PlayerId}: {refusal.Code}");
            connection.Send(new ReqError { ReqId = ProtocolId.RoomEnterQ, ReqResult = refusal.Code });
            return;
        }

        Vacate(connection.PlayerId);
        // Used only if a new queue is opened. With a MatchWaitSecMake of 5, a queue opened at
        // 12:00:00 falls due at 12:00:07, and later arrivals don't postpone it.
        var due = Now.AddSeconds(Servers.Tables.Factors.MatchWaitSecMake + GraceSeconds);
        var queue = queues.FindOrAdd(queue => queue.Kind == admission.Kind, () => new MatchQueue(admission.Kind, due));
        queue.Waiting.Add(new MatchQueue.Entry(connection, admission));
        // Sent before Make, so that the client hears of its entry before it gets MatchOK.
        connection.Send(new RoomEnterA());
        if (queue.IsFull)
            Make(queue);
    }

    /// <summary>A player waits in one place only, and his latest wish holds.</summary>
    void Vacate(long playerId)
    {
        queues.ForEach(queue => queue.Waiting.RemoveAll(entry => entry.Connection.PlayerId == playerId));
        queues.RemoveAll(queue => queue.Waiting.Count == 0);
        rooms.Vacate(playerId);
    }

    void Make(MatchQueue queue)
    {
        // Taken out first, so that the loop in OnTick moves on and the next player opens a new
        // queue.
        queues.Remove(queue);
        var battleIdx = Servers.OpenBattle(queue.Order(random));
        queue.Waiting.ForEach(entry => Servers.SendOn(entry.Connection, battleIdx));
    }
}
