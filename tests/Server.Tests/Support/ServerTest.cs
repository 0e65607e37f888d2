using System.Collections.Concurrent;
using TolvanGame;

namespace Server.Tests;

/// <summary>A clock that only the test moves.</summary>
public sealed class ManualClock(DateTime start) : TimeProvider
{
    public DateTime Now { get; set; } = start;

    public override DateTimeOffset GetUtcNow() => Now;
}

/// <summary>
/// Gives a test its own servers on a free port, and one player with a hero. A failure in the server fails the test.
/// </summary>
public abstract class ServerTest : IDisposable
{
    /// <summary>A Monday on which a ranking season, a pass season and a festival begin.</summary>
    protected static readonly DateTime Start = new(2024, 2, 26, 10, 0, 0, DateTimeKind.Utc);

    readonly List<WebSession> sessions = [];
    readonly List<IDisposable> connections = [];

    protected ServerTest() => Servers = StartServers();

    protected string Folder { get; } = Directory.CreateTempSubdirectory("brimzel-server-").FullName;

    protected ManualClock Clock { get; } = new(Start);

    protected ConcurrentQueue<string> Log { get; } = [];

    protected LocalServers Servers { get; private set; }

    /// <summary>Whether new accounts have their tutorials behind them, from the next start of the servers on.</summary>
    protected bool Seasoned { get; set; } = true;

    /// <summary>Whether the servers run alone, from their next start on, and not for a game that holds them.</summary>
    protected bool Alone { get; set; }

    protected ServerTables Tables => Servers.Tables;

    private protected WebSession Me => field ??= Connect().Join();

    protected PlayerInfoRes Snapshot => Ask<PlayerInfoRes>(new PlayerInfoReq());

    protected long Gold => Read(account => account.Info.Gold + account.Info.FreeGold);

    protected int Gems => Read(account => account.Info.Cash + account.Info.FreeCash);

    public void Dispose()
    {
        connections.ForEach(connection => connection.Dispose());
        sessions.ForEach(session => session.Dispose());
        Servers.Dispose();
        Directory.Delete(Folder, recursive: true);
        Assert.All(Log, line => Assert.StartsWith("Refused", line));
    }

    private protected WebSession Connect()
    {
        sessions.Add(new WebSession(Servers.Address));
        sessions[^1].Handshake();
        return sessions[^1];
    }

    private protected SocketPlayer<TolvanMatch.Protocol> EnterMatchServer(WebSession? session = null)
    {
        session ??= Connect().Join();
        var player = Keep(new SocketPlayer<TolvanMatch.Protocol>(Servers.Match) { Id = session.Id });
        player.TakeKey(player.Ask<TolvanMatch.AuthA>(new TolvanMatch.AuthQ { Suid = session.Id, AccountPass = session.Pass }).RemoteKey);
        return player;
    }

    private protected SocketPlayer<TolvanChat.Protocol> EnterChatServer(WebSession? session = null)
    {
        session ??= Connect().Join();
        var player = Keep(new SocketPlayer<TolvanChat.Protocol>(Servers.Chat) { Id = session.Id });
        player.TakeKey(player.Ask<TolvanChat.AuthA>(new TolvanChat.AuthQ { Suid = session.Id, AccountPass = session.Pass }).RemoteKey);
        return player;
    }

    /// <summary>Closes a connection when the test has ended, if it is still open then.</summary>
    protected T Keep<T>(T connection) where T : IDisposable
    {
        connections.Add(connection);
        return connection;
    }

    /// <param name="isCrash">What an orderly end would still have written is lost.</param>
    /// <param name="meanwhile">Happens while no servers hold the accounts.</param>
    protected void Restart(bool isCrash = false, Action? meanwhile = null)
    {
        var remains = Directory.GetFiles(Folder).ToDictionary(file => file, File.ReadAllBytes);
        Servers.Dispose();
        foreach (var (file, bytes) in isCrash ? remains : [])
            File.WriteAllBytes(file, bytes);

        meanwhile?.Invoke();
        Servers = StartServers();
        sessions.ForEach(session => session.Address = Servers.Address);
    }

    protected T Ask<T>(Protocol request) where T : ProtocolRes => Me.Ask<T>(request);

    /// <summary>Also proves that the refusal has the request's own class, is logged once and leaves the account as it was.</summary>
    protected void AssertRefused(Result code, Protocol request)
    {
        var (before, lines) = (Read(Codec.Encode), Log.Count);
        var answer = Me.Send(request);
        Assert.Equal((request.ProtocolId, code, lines + 1), (answer.ProtocolId, answer.Result, Log.Count));
        Assert.Equal(before, Read(Codec.Encode));
    }

    protected T Read<T>(Func<AccountRecord, T> read) => Servers.Accounts.Change(Me.Id, player => read(player.Account));

    protected void Arrange(Action<Player> change) => Servers.Accounts.Change(Me.Id, change);

    protected void Give(eGoodsType type, int count, int id = 0) => Arrange(player => player.Credit(type, id, count));

    protected void Pass(TimeSpan time) => Clock.Now += time;

    protected void PassDays(double days) => Pass(TimeSpan.FromDays(days));

    protected List<MailInfo> Mails() => Ask<MailListRes>(new MailListReq()).MailInfos!;

    protected MailTakeRes TakeAllMail() => Ask<MailTakeRes>(new MailTakeReq { MailIdxs = Mails().ConvertAll(mail => mail.Idx) });

    LocalServers StartServers() => LocalServers.StartAsync(
        Folder, clock: Clock, seed: 1, seasoned: Seasoned, alone: Alone, log: Log.Enqueue).Result;
}
