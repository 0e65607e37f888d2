namespace Server;

/// <summary>The game's servers inside this process, and all that they share.</summary>
public sealed class LocalServers : IAsyncDisposable, IDisposable
{
    public const string AnyLoopbackPort = "http://127.0.0.1:0";

    readonly Database database;
    readonly WebServer web;

    LocalServers(Database database, TimeProvider clock, int? seed, Action<string>? log)
    {
        this.database = database;
        Clock = clock;
        Log = log ?? delegate { };
        Accounts = new AccountStore(database, Tables, clock, seed is { } start ? new Random(start) : new Random());
        Accounts.Change(Robots.MoveIn);
        HandshakeKey = database.HandshakeKey();
        web = new WebServer(this);
    }

    public ServerTables Tables => ServerContent.Tables;

    public TimeProvider Clock { get; }

    /// <summary>Takes a line for each refusal and failure, from any thread. No line may hold a secret or a message's body.</summary>
    public Action<string> Log { get; }

    public AccountStore Accounts { get; }

    public Presence Presence { get; } = new();

    public Doorway Match { get; } = new();

    public Doorway Chat { get; } = new();

    public Doorway Battle { get; } = new();

    /// <summary>Scheme, host and port of the web server.</summary>
    public string Address => web.Address;

    public string GateAddress => Address + WebServer.GatePath;

    /// <summary>The same for every client and every start, since a request under this key names nobody.</summary>
    internal uint[] HandshakeKey { get; }

    /// <summary>Safe to wait for on any thread.</summary>
    /// <param name="urls">Where to listen, separated by semicolons.</param>
    /// <param name="seed">Makes every draw repeatable, but for passes and keys.</param>
    /// <exception cref="IOException">The address or the data folder is in use.</exception>
    public static Task<LocalServers> StartAsync(
        string dataFolder,
        string urls = AnyLoopbackPort,
        TimeProvider? clock = null,
        int? seed = null,
        Action<string>? log = null) =>
        Task.Run(async () =>
        {
            var database = new Database(dataFolder);
            try
            {
                var servers = new LocalServers(database, clock ?? TimeProvider.System, seed, log);
                // TODO(MatchServer): start the match and chat listeners here, set Match.Port and Chat.Port, stop them below
                // TODO(BattleServer): start the battle listener here, set Battle.Port, stop it below
                await servers.web.StartAsync(urls);
                return servers;
            }
            catch
            {
                database.Dispose();
                throw;
            }
        });

    public async ValueTask DisposeAsync()
    {
        await web.StopAsync().ConfigureAwait(false);
        Accounts.Change(_ => database.Dispose());
    }

    public void Dispose() => Task.Run(() => DisposeAsync().AsTask()).GetAwaiter().GetResult();
}
