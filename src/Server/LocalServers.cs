using System.Collections.Concurrent;
using System.Net;

namespace Server;

/// <summary>The game's servers inside this process, and all that they share.</summary>
public sealed class LocalServers : IAsyncDisposable, IDisposable
{
    public const string AnyLoopbackPort = "http://127.0.0.1:0";

    /// <summary>
    /// To each listener, the web server's included. Together they stay below the 1,024 descriptors that many systems give a process.
    /// </summary>
    internal const int MostConnections = 160;

    /// <summary>
    /// From the web server's port to those of the match, chat and battle servers, so that a firewall can let them through. Second
    /// servers may use the very next port.
    /// </summary>
    const int PortStep = 100;

    readonly Database database;
    readonly WebServer web;
    readonly IListener[] listeners;

    LocalServers(Database database, TimeProvider clock, int? seed, bool isSeasoning, bool isAlone, Action<string>? log)
    {
        this.database = database;
        IsSeasoning = isSeasoning;
        IsAlone = isAlone;
        Clock = clock;
        Log = log ?? delegate { };
        Accounts = new AccountStore(database, Tables, clock, Draws.From(seed));
        Accounts.Change(Robots.MoveIn);
        Accounts.Change(OpenEntry.RepayAll);
        HandshakeKey = database.HandshakeKey();
        web = new WebServer(this);
        Battles = new BattleServer(this, seed);
        Chats = new ChatServer(this);
        Accounts.Achieved += Chats.Announce;
        listeners = [new MatchServer(this, seed), Chats, Battles];
    }

    public ServerTables Tables => ServerContent.Tables;

    public TimeProvider Clock { get; }

    /// <summary>Takes a line for each refusal and failure, from any thread. No line may hold a secret or a message's body.</summary>
    public Action<string> Log { get; }

    public AccountStore Accounts { get; }

    /// <summary>Whether a new account counts as seasoned: its tutorials and opening missions are marked done.</summary>
    public bool IsSeasoning { get; }

    /// <summary>Whether they serve whoever comes. Otherwise one game holds them, and its player ends them by closing it.</summary>
    public bool IsAlone { get; }

    public Presence Presence { get; } = new();

    public Doorway Match { get; } = new();

    public Doorway Chat { get; } = new();

    public Doorway Battle { get; } = new();

    /// <summary>Scheme, host and port of the web server.</summary>
    public string Address => web.Address;

    public string GateAddress => Address + WebServer.GatePath;

    /// <summary>The same for every client and every start, since a request under this key names nobody.</summary>
    internal uint[] HandshakeKey { get; }

    internal BattleServer Battles { get; }

    internal ChatServer Chats { get; }

    /// <summary>Those that wait for the match server.</summary>
    internal ConcurrentQueue<Invitation> Invitations { get; } = [];

    /// <summary>The socket servers are open to whoever the web server is open to.</summary>
    IPAddress BoundAddress => IPAddress.TryParse(new Uri(Address).Host, out var address) ? address : IPAddress.Loopback;

    /// <summary>Safe to wait for on any thread.</summary>
    /// <param name="urls">Where to listen, separated by semicolons.</param>
    /// <param name="seed">Makes every draw repeatable, but for passes and keys.</param>
    /// <param name="seasoned">New accounts begin with their tutorials and opening missions done.</param>
    /// <param name="alone">No game holds the servers, so that their end is no player's doing.</param>
    /// <exception cref="IOException">The address or the data folder is in use.</exception>
    public static Task<LocalServers> StartAsync(
        string dataFolder,
        string urls = AnyLoopbackPort,
        TimeProvider? clock = null,
        int? seed = null,
        bool seasoned = false,
        bool alone = false,
        Action<string>? log = null) =>
        Task.Run(async () =>
        {
            var database = new Database(dataFolder);
            try
            {
                clock ??= new SteadyClock(TimeProvider.System);
                var servers = new LocalServers(database, clock, seed, seasoned, alone, log);
                await servers.web.StartAsync(urls);
                var port = new Uri(servers.Address).Port;
                foreach (var listener in servers.listeners)
                    listener.Start(servers.BoundAddress, alone && urls != AnyLoopbackPort ? port += PortStep : 0);

                return servers;
            }
            catch
            {
                database.Dispose();
                throw;
            }
        });

    /// <summary>Works out the large answers of a sign-in once for nobody, so that their code is ready for the first player.</summary>
    public void Rehearse() => Accounts.Try(transaction =>
    {
        var robot = transaction.Open(transaction.Accounts.First(account => account.IsRobot).Id);
        var snapshots = new SnapshotDesk(new Visit(this, transaction, new Origin(Uri.UriSchemeHttp, new("localhost")), robot));
        Codec.Copy(snapshots.PlayerSnapshot(new()));
        Codec.Copy(snapshots.StartSnapshot(new()));
    });

    /// <summary>Opens a battle to which the players then connect, and returns its index.</summary>
    public long OpenBattle(BattleOrder order) => Battles.Open(order);

    public async ValueTask DisposeAsync()
    {
        await web.StopAsync().ConfigureAwait(false);
        foreach (var listener in listeners)
            await listener.DisposeAsync().ConfigureAwait(false);

        Accounts.Change(_ => database.Dispose());
    }

    public void Dispose() => Task.Run(() => DisposeAsync().AsTask()).GetAwaiter().GetResult();
}
