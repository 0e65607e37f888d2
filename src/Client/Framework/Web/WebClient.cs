using System.Text;
using TolvanGame;

namespace Tolvan;

/// <summary>
/// The client of one web address: it answers the framework's own calls and then passes every answer on to the game.
/// </summary>
public sealed partial class WebClient : Component
{
    static readonly Dictionary<string, WebClient> byAddress = [];
    static string? prevUrl;

    /// <summary>Who takes the answer to each of the framework's calls; a newer call of a kind replaces the older one's.</summary>
    readonly Dictionary<ProtocolId, Action<ProtocolRes>> routes = [];

    readonly HashSet<ProtocolId> openCalls = [];

    ProtoWebClient client = null!;

    static WebClient() => Game.OnReset(() =>
    {
        byAddress.Clear();
        prevUrl = null;
    });

    /// <summary>Raised for every answer, in order, after the framework's own callback for it has run.</summary>
    public event Action<ReqAndRes>? Processing;

    public event Action<string> Logged { add => client.Logged += value; remove => client.Logged -= value; }
    public event Action<bool> Handshaked { add => client.Handshaked += value; remove => client.Handshaked -= value; }
    public event Action Authenticated { add => client.Authenticated += value; remove => client.Authenticated -= value; }
    public event Action<Protocol> RetryFailed { add => client.RetryFailed += value; remove => client.RetryFailed -= value; }
    public event Action<int> ErrorOccurred { add => client.ErrorOccurred += value; remove => client.ErrorOccurred -= value; }

    public event Action<Protocol, int> RetryOccurred
    {
        add => client.RetryOccurred += value;
        remove => client.RetryOccurred -= value;
    }

    public event Action MaintenanceStarted
    {
        add => client.MaintenanceStarted += value;
        remove => client.MaintenanceStarted -= value;
    }

    public byte RetryMax { get => client.RetryMax; set => client.RetryMax = value; }
    public uint TimeOut { get => client.TimeOut; set => client.TimeOut = value; }
    public long Suid => client.Suid;
    public uint Hash => client.Hash;
    public HashSet<AccountType> LinkedAccountTypes => client.LinkedAccountTypes;
    public bool IsIdle => client.IsIdle;

    /// <summary>Of the last handshake. A server keeps it at every start and address, and gives it to every client.</summary>
    public string HandshakeKey { get; private set; } = "";

    /// <summary>Whether there is a last address for <see cref="GetInstance"/> to fall back on.</summary>
    internal static bool HasAddress => prevUrl != null;

    static string LanguageSetting => TextManager.GetLanguageSetting();

    /// <summary>The one client of an address, made at its first use.</summary>
    /// <param name="urlString">With <paramref name="DontDestroy"/>, null stands for the address last given so.</param>
    /// <param name="DontDestroy">The client outlives the scene.</param>
    public static WebClient GetInstance(string? urlString, bool DontDestroy)
    {
        if (DontDestroy)
            urlString = prevUrl = string.IsNullOrEmpty(urlString) ? prevUrl : urlString;

        ArgumentException.ThrowIfNullOrEmpty(urlString);
        if (byAddress.TryGetValue(urlString, out var known) && known is { Enabled: true, IsAlive: true })
            return known;

        var transport = new ProtoWebClient(urlString);
        var node = new Node("TolvanWebClient" + Convert.ToBase64String(Encoding.UTF8.GetBytes(urlString)));
        node.OutlivesScenes = DontDestroy;

        var made = byAddress[urlString] = node.Ensure<WebClient>();
        made.client = transport;
        transport.Processing += made.OnProcessing;
        return made;
    }

    public static string GetClientVersionString() => GameIdentity.Version;

    public bool IsLoginFinished() => Suid != 0;

    public void Request(Protocol protocol) => client.Request(protocol);

    /// <summary>Drops every request that is not answered yet.</summary>
    public void DropRequests() => client.Reset();

    /// <summary>Ends the client with its keys and its session, at once: nothing more is sent or answered.</summary>
    public void Close()
    {
        Enabled = false;
        client.Reset();
        Node.Destroy();
    }

    /// <summary>After the queue was dropped: each of the framework's calls that was in it ends as if with an error answer.</summary>
    internal void FailOpenCalls()
    {
        foreach (var id in openCalls.ToList())
            Route(id, new ErrorRes { Result = Unanswered });
    }

    protected override void Frame() => client.Process();

    protected override void OnDestroy() => client.Reset();

    static ErrorCode ErrorOf(Result failure) =>
        failure == Result.AuthenticationExpired ? ErrorCode.OTHER_DEVICE_LOGIN_ERROR : ErrorCode.NETWORK_ERROR;

    /// <summary>Sends one of the framework's calls; <paramref name="failed"/> takes an error answer's code.</summary>
    void Call<TAnswer>(Protocol request, Action<TAnswer> answered, Action<Result> failed) where TAnswer : ProtocolRes
    {
        routes[request.ProtocolId] = answer =>
        {
            if (answer is TAnswer expected)
            {
                answered(expected);
                return;
            }

            failed(answer is ErrorRes ? answer.Result : Unanswered);
            if (answer is not ErrorRes)
                throw new InvalidDataException($"The answer is a {answer.GetType().Name}.");
        };

        openCalls.Add(request.ProtocolId);
        Request(request);
    }

    /// <returns>False when the answer was of another class, or its callback has failed.</returns>
    bool Route(ProtocolId id, ProtocolRes answer)
    {
        openCalls.Remove(id);
        return !routes.TryGetValue(id, out var route) || Guarded.Call(route, answer, $"Taking the answer to {id}");
    }

    void OnProcessing(ReqAndRes rar)
    {
        if (rar.Res is ErrorRes { Result: Result.OK })
            rar.Res.Result = Unanswered;

        if (Route(rar.Protocol.ProtocolId, rar.Res!))
            Processing?.Invoke(rar);
        else
            client.CallErrorOccurred(ProtoWebClient.PWC_UnknownError);
    }
}
