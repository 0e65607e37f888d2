using System.Net;
using System.Net.Sockets;

namespace Server;

/// <summary>
/// What the match, chat and battle servers share: the port, the frames, and the proof of who speaks.
/// Every member that a server overrides is called under <see cref="Turn"/>.
/// </summary>
abstract class SocketServer<TMessage> : IListener where TMessage : class, IUnionMember
{
    /// <summary>The oldest gives way. A lost one may be noticed later than those that replace it.</summary>
    const int MostConnectionsOfAPlayer = 4;

    const int MessagesAtAStretch = 32;

    static readonly TimeSpan IntroductionPatience = TimeSpan.FromSeconds(5);
    static readonly TimeSpan TickInterval = TimeSpan.FromMilliseconds(20);

    readonly LocalServers servers;
    readonly Doorway door;
    readonly CancellationTokenSource stopping = new();
    readonly Places<Connection<TMessage>> places;
    readonly Dictionary<Connection<TMessage>, Task> connections = [];
    Task running = Task.CompletedTask;
    int lastId;

    protected SocketServer(LocalServers servers, Doorway door)
    {
        (this.servers, this.door) = (servers, door);
        places = new(servers.Clock, Turn, IsBusy, SendAway);
    }

    protected LocalServers Servers => servers;

    protected Lock Turn { get; } = new();

    protected DateTime Now => servers.Clock.GetUtcNow().UtcDateTime;

    public void Start(IPAddress address, int port)
    {
        TcpListener listener;
        try
        {
            listener = Listen(address, port);
        }
        catch (Exception failure) when (failure is SocketException or ArgumentOutOfRangeException)
        {
            listener = Listen(address, port: 0);
            servers.Log($"{GetType().Name} listens at port {PortOf(listener)}, since {port} is not free.");
        }

        door.Port = PortOf(listener);
        running = Task.WhenAll(AcceptAsync(listener), TickAsync());
    }

    public async ValueTask DisposeAsync()
    {
        await stopping.CancelAsync().ConfigureAwait(false);
        await running.ConfigureAwait(false);
        TakeTurn(OnStopping);

        Task[] serving;
        lock (Turn)
        {
            serving = [.. connections.Values];
            foreach (var connection in connections.Keys)
                connection.Abort();
        }

        await Task.WhenAll(serving).ConfigureAwait(false);
        stopping.Dispose();
    }

    /// <summary>Who the message says that its sender is; null for all but the protocol's introduction.</summary>
    protected abstract (long PlayerId, string? Pass)? IntroductionIn(TMessage message);

    /// <summary>The connection has proved its player, and waits for the answer with its id and key.</summary>
    protected abstract void OnAdmitted(Connection<TMessage> connection);

    protected abstract void OnMessage(Connection<TMessage> connection, TMessage message);

    /// <summary>Whether the player plays, speaks or waits here, so that his place is not given away however full the server is.</summary>
    protected abstract bool IsBusy(Connection<TMessage> connection);

    /// <summary>Once for every connection that was admitted, and never from inside a call to it.</summary>
    protected abstract void OnClosed(Connection<TMessage> connection);

    /// <summary>The answer to a message that needs no introduction; without one the connection is refused.</summary>
    protected virtual TMessage? AnswerStranger(TMessage message) => null;

    /// <summary>Many times a real second. What is due must be read off <see cref="Now"/>.</summary>
    protected virtual void OnTick()
    {
    }

    /// <summary>The server ends in good order, and its connections are about to be closed.</summary>
    protected virtual void OnStopping()
    {
    }

    static TcpListener Listen(IPAddress address, int port)
    {
        var listener = new TcpListener(address, port);
        if (address.Equals(IPAddress.IPv6Any))
            listener.Server.DualMode = true;

        listener.Start();
        return listener;
    }

    static int PortOf(TcpListener listener) => ((IPEndPoint)listener.LocalEndpoint).Port;

    async Task AcceptAsync(TcpListener listener)
    {
        using var port = listener;
        try
        {
            while (true)
            {
                if (await TryAcceptAsync(port).ConfigureAwait(false) is { } newcomer)
                    await LetInAsync(newcomer).ConfigureAwait(false);
            }
        }
        catch (OperationCanceledException)
        {
            // The server stops.
        }
    }

    async Task LetInAsync(Connection<TMessage> newcomer)
    {
        try
        {
            await places.EnterAsync(newcomer, stopping.Token).ConfigureAwait(false);
        }
        catch (OperationCanceledException)
        {
            newcomer.Dispose();
            throw;
        }

        lock (Turn)
            connections[newcomer] = Task.Run(() => ServeAsync(newcomer));
    }

    /// <returns>Null for a client that is gone before it is accepted, which is nothing to report.</returns>
    async Task<Connection<TMessage>?> TryAcceptAsync(TcpListener port)
    {
        Socket? socket = null;
        try
        {
            socket = await port.AcceptSocketAsync(stopping.Token).ConfigureAwait(false);
            socket.WatchForSilence();
            return new Connection<TMessage>(socket, ++lastId, door.Key, servers.Clock, servers.Log);
        }
        catch (Exception failure) when (failure is SocketException or IOException)
        {
            socket?.Dispose();
            return null;
        }
    }

    async Task TickAsync()
    {
        using var timer = new PeriodicTimer(TickInterval);
        using var stop = stopping.Token.Register(timer.Dispose);
        while (await timer.WaitForNextTickAsync().ConfigureAwait(false))
            TakeTurn(OnTick);
    }

    async Task ServeAsync(Connection<TMessage> connection)
    {
        var writing = connection.WriteAsync();
        await using (new Timer(_ => RefuseIfStranger(connection), null, IntroductionPatience, Timeout.InfiniteTimeSpan))
            await ReadAsync(connection);

        TakeTurn(() =>
        {
            connection.Close();
            if (connection.PlayerId != 0)
                OnClosed(connection);
        });

        await writing;
        lock (Turn)
        {
            connections.Remove(connection);
            places.Leave(connection);
            connection.Dispose();
        }
    }

    async Task ReadAsync(Connection<TMessage> connection)
    {
        try
        {
            for (var count = 1L; ; count++)
            {
                if (await connection.ReceiveAsync() is { } message)
                    TakeTurn(() => Receive(connection, message));

                // A flood is always ready to be read, and would never give up its thread.
                if (count % MessagesAtAStretch == 0)
                    await Task.Yield();
            }
        }
        catch (InvalidDataException failure)
        {
            TakeTurn(() => connection.Refuse(failure.Message));
        }
        catch (Exception failure) when (failure is IOException or OperationCanceledException)
        {
            // Clients end their connections with a reset.
        }
    }

    void Receive(Connection<TMessage> connection, TMessage message)
    {
        if (connection.IsClosed)
            return;

        if (connection.PlayerId != 0)
        {
            if (IsBusy(connection))
                places.NoteUse(connection);

            OnMessage(connection, message);
        }
        else if (AnswerStranger(message) is { } answer)
        {
            connection.Send(answer);
        }
        else if (IntroductionIn(message) is var (playerId, pass) && servers.Accounts.Admits(playerId, pass))
        {
            connection.PlayerId = playerId;
            CloseOldestOf(playerId);
            OnAdmitted(connection);
        }
        else
        {
            connection.Refuse("it is not signed in");
        }
    }

    static void SendAway(Connection<TMessage> connection)
    {
        connection.Refuse("others wait for its place");
        connection.Abort();
    }

    void CloseOldestOf(long playerId)
    {
        var own = connections.Keys.Where(connection => connection.PlayerId == playerId && !connection.IsClosed);
        foreach (var surplus in own.OrderByDescending(connection => connection.Id).Skip(MostConnectionsOfAPlayer).ToList())
            surplus.Refuse("the player has newer ones");
    }

    void RefuseIfStranger(Connection<TMessage> connection) => TakeTurn(() =>
    {
        if (connection.PlayerId == 0)
            connection.Refuse("it keeps silent");
    });

    /// <summary>A failure in one turn must not end the server for everybody.</summary>
    void TakeTurn(Action work)
    {
        lock (Turn)
        {
            try
            {
                work();
            }
            catch (Exception failure)
            {
                servers.Log($"{GetType().Name} failed: {failure}");
            }
        }
    }
}

/// <summary>A socket server, whatever its protocol.</summary>
interface IListener : IAsyncDisposable
{
    /// <summary>Takes that port, or a free one if it cannot be had, and enters it in the server's doorway.</summary>
    /// <param name="port">0 for any free one.</param>
    void Start(IPAddress address, int port);
}
