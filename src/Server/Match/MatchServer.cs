using Tolvan;
using TolvanMatch;

namespace Server;

/// <summary>Gathers the players who want the same battle, and sends them on to it.</summary>
sealed class MatchServer(LocalServers servers, int? seed) : SocketServer<Protocol>(servers, servers.Match)
{
    /// <summary>A waiting client asks for its match by itself; this much later, one that never asks gets it too.</summary>
    const int GraceSeconds = 2;

    readonly List<MatchQueue> queues = [];
    readonly Random random = seed is { } start ? new Random(start) : new Random();

    protected override (long PlayerId, string? Pass)? IntroductionIn(Protocol message) =>
        message is AuthQ introduction ? (introduction.Suid, introduction.AccountPass) : null;

    protected override void OnAdmitted(Connection<Protocol> connection)
    {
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
                Leave(connection);
                connection.Send(new RoomLeaveA { IsNowBattle = IsInBattle(connection) });
                break;

            case CheckMatchOKQ:
                if (queues.Find(queue => queue.Waiting.Exists(entry => entry.Connection == connection)) is { } own)
                    Make(own);

                break;

            default:
                connection.Send(RefusalOfRoomRequest(message));
                break;
        }
    }

    protected override void OnClosed(Connection<Protocol> connection)
    {
        Servers.Presence.InMatch.TryRemove(new(connection.PlayerId, connection));
        Leave(connection);
    }

    protected override void OnTick()
    {
        // The oldest is the first to fall due.
        while (queues is [var oldest, ..] && Now >= oldest.Due)
            Make(oldest);
    }

    // TODO(Rooms): friend, team and arena rooms
    static Protocol RefusalOfRoomRequest(Protocol request) => request switch
    {
        FriendRoomEnterQ => new FriendRoomEnterA { Result = Result.MatchFriendRoomNull },
        TeamRoomEnterQ => new TeamRoomEnterA { Result = Result.MatchTeamRoomNull },
        ArenaRoomEnterQ => new ArenaRoomEnterA { Result = Result.MatchArenaRoomNull },
        _ => new ReqError { ReqId = request.ProtocolId, ReqResult = Result.MatchRoomMemberNo },
    };

    bool IsInBattle(Connection<Protocol> connection) => Servers.Presence.InBattle.ContainsKey(connection.PlayerId);

    void Enter(Connection<Protocol> connection, RoomEnterQ request)
    {
        Admission admission;
        try
        {
            Refusals.Require(!IsInBattle(connection), Result.MatchingEnterAlready);
            admission = Servers.Accounts.Change(connection.PlayerId, player => Admission.Of(player, request));
        }
        catch (RefusedException refusal)
        {
            Servers.Log($"Refused {nameof(RoomEnterQ)} of player {connection.PlayerId}: {refusal.Code}");
            connection.Send(new ReqError { ReqId = ProtocolId.RoomEnterQ, ReqResult = refusal.Code });
            return;
        }

        // A player waits in one place only, and his latest wish holds.
        var former = queues.SelectMany(queue => queue.Waiting).FirstOrDefault(entry =>
            entry.Connection.PlayerId == connection.PlayerId);
        if (former != null)
        {
            Leave(former.Connection);
            if (former.Connection != connection)
                former.Connection.Close();
        }

        var due = Now.AddSeconds(Servers.Tables.Factors.MatchWaitSecMake + GraceSeconds);
        var queue = queues.FindOrAdd(queue => queue.Kind == admission.Kind, () => new MatchQueue(admission.Kind, due));
        queue.Waiting.Add(new MatchQueue.Entry(connection, admission));
        connection.Send(new RoomEnterA());
        if (queue.IsFull)
            Make(queue);
    }

    void Leave(Connection<Protocol> connection)
    {
        queues.ForEach(queue => queue.Waiting.RemoveAll(entry => entry.Connection == connection));
        queues.RemoveAll(queue => queue.Waiting.Count == 0);
    }

    void Make(MatchQueue queue)
    {
        queues.Remove(queue);
        var battleIdx = Servers.OpenBattle(queue.Order(random));
        foreach (var (connection, _) in queue.Waiting)
        {
            connection.Send(new MatchOK
            {
                BattleServer = connection.Host,
                BattlePort = Servers.Battle.Port,
                BattleKey = Servers.Battle.Key,
                BattleIdx = battleIdx,
            });
        }
    }
}
