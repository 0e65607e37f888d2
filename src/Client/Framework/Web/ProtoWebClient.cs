using System.Diagnostics;
using TolvanGame;

namespace Tolvan;

/// <summary>Carries requests to one web address, one at a time and in order, and sends again what is not answered in time.</summary>
/// <remarks>Everything here happens on the main thread; a worker only moves the bytes of one attempt.</remarks>
public sealed class ProtoWebClient(string url)
{
    public const int PWC_SerializeError = -10001;
    public const int PWC_DeserializeError = -10002;
    public const int PWC_DequeueError = -10003;
    public const int PWC_HttpWebRequestError = -10004;
    public const int PWC_UnknownError = -10005;

    readonly Queue<ReqAndRes> readyQueue = [];
    readonly Queue<ReqAndRes> doneQueue = [];
    readonly WebCiphers ciphers = new();

    /// <summary>The machine's own monotonic time: the network is no faster when the game is stepped faster.</summary>
    readonly Stopwatch sinceStart = Stopwatch.StartNew();

    Uri _uri = new(url);

    /// <summary>Stands for the attempt that carries the head of the queue; null while idle.</summary>
    CancellationTokenSource? attempt;

    /// <summary>Says what failed. It names no key, pass or message content.</summary>
    public event Action<string>? Logged;

    /// <summary>Says whether the server speaks this version of the protocol.</summary>
    public event Action<bool>? Handshaked;

    public event Action? Authenticated;
    public event Action<ReqAndRes>? Processing;
    public event Action<Protocol, int>? RetryOccurred;

    /// <summary>A request has used up its resends, and everything queued behind it was dropped with it.</summary>
    public event Action<Protocol>? RetryFailed;

    public event Action<int>? ErrorOccurred;
    public event Action? MaintenanceStarted;

    /// <summary>How often a request is sent again after its first attempt.</summary>
    public byte RetryMax { get; set; }

    /// <summary>Milliseconds that one attempt may take. One that fails sooner also waits so long, which paces the resends.</summary>
    public uint TimeOut { get; set; } = 20000;

    public uint ElapsedTime => uint.CreateSaturating(sinceStart.ElapsedMilliseconds);

    public string URL
    {
        get => _uri.ToString();
        set => _uri = new Uri(value);
    }

    public long Suid { get; set; }
    public uint Hash { get; set; }
    public HashSet<AccountType> LinkedAccountTypes { get; set; } = [];

    /// <summary>No request waits for its answer.</summary>
    public bool IsIdle => readyQueue.Count == 0 && doneQueue.Count == 0;

    public void Request(Protocol protocol) => readyQueue.Enqueue(new ReqAndRes(Suid, protocol));

    /// <summary>Called once a frame: completes what was answered, then sends or sends again.</summary>
    public void Process()
    {
        while (doneQueue.TryDequeue(out var done))
            Complete(done);

        if (!readyQueue.TryPeek(out var head))
            return;

        if (attempt == null)
            Send(head);
        else if (ElapsedTime > TimeOut)
            Retry(head);
    }

    /// <summary>Gives up the running attempt; its request stays first in the queue.</summary>
    public void Abort()
    {
        attempt?.Cancel();
        attempt = null;
        sinceStart.Restart();
    }

    /// <summary>Drops every request that is not answered yet.</summary>
    public void Reset()
    {
        Abort();
        readyQueue.Clear();
    }

    public void OnAuthenticated(long suid, uint hash, HashSet<AccountType>? accountTypes)
    {
        LinkedAccountTypes = accountTypes ?? [];
        Suid = suid;
        Hash = hash;
        ciphers.OpenSession(hash);
        Authenticated?.Invoke();
    }

    public void CallErrorOccurred(int error) => ErrorOccurred?.Invoke(error);

    void Send(ReqAndRes rar)
    {
        attempt = new CancellationTokenSource();
        sinceStart.Restart();

        try
        {
            var body = ciphers.WriteRequest(rar.Encrypted, Hash, rar.Req);
            WebPost.Start(_uri, body, answer => Receive(rar, answer), (error, why) => Fail(rar, error, why), attempt.Token);
        }
        catch (InvalidDataException failure)
        {
            Fail(rar, PWC_SerializeError, failure.Message);
        }
    }

    void Receive(ReqAndRes rar, byte[] answer)
    {
        try
        {
            rar.Res = ciphers.ReadAnswer(answer);
        }
        catch (InvalidDataException failure)
        {
            Fail(rar, PWC_DeserializeError, failure.Message);
            return;
        }

        attempt = null;
        doneQueue.Enqueue(readyQueue.Dequeue());
    }

    void Retry(ReqAndRes rar)
    {
        if (rar.Req.Retry < RetryMax)
        {
            var count = rar.IncreaseRetry();
            Abort();
            RetryOccurred?.Invoke(rar.Protocol, count);
        }
        else
        {
            Reset();
            RetryFailed?.Invoke(rar.Protocol);
        }
    }

    void Complete(ReqAndRes rar)
    {
        try
        {
            if (rar.Res!.Result == Result.MaintenanceNow)
            {
                MaintenanceStarted?.Invoke();
                return;
            }

            TakeKeys(rar.Res);
            Processing?.Invoke(rar);
        }
        catch (Exception failure)
        {
            Fail(rar, PWC_DequeueError, failure.ToString());
        }
    }

    void TakeKeys(ProtocolRes answer)
    {
        switch (answer)
        {
            case Handshake2Res shake:
                OnHandshaked(shake.ProtocolVersionCheck == VersionCheck.Ok, [shake.Key1, shake.Key2, shake.Key3, shake.Key4]);
                break;

            case HandshakeRes shake:
                OnHandshaked(shake.ProtocolVersionOK, [shake.Key1, shake.Key2, shake.Key3, shake.Key4]);
                break;

            case SignInRes { Result: Result.OK, ProtocolId: >= ProtocolId.Auth and <= ProtocolId.AuthAppleId } signIn:
                OnAuthenticated(signIn.Suid, signIn.Hash, (signIn as IAccountStanding)?.AllAccountTypes);
                break;
        }
    }

    void OnHandshaked(bool versionOK, uint[] key)
    {
        if (versionOK)
            ciphers.SetHandshakeKey(key);

        Handshaked?.Invoke(versionOK);
    }

    void Fail(ReqAndRes rar, int error, string why)
    {
        Logged?.Invoke($"{rar.Protocol.ProtocolId} failed with {error}: {why}");
        ErrorOccurred?.Invoke(error);
    }
}
