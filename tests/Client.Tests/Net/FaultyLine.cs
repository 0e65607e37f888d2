using System.Collections.Concurrent;
using G.Util;
using Tolvan;
using TolvanGame;

namespace Client.Tests;

/// <summary>What happens to one attempt at a request. From <see cref="Lost"/> on, the server has acted by then.</summary>
enum Fault
{
    None,
    KilledBefore,
    Lost,
    Late,
    Twice,
    CutShort,
    WrongKey,
    HttpError,
    KilledAfter,
}

/// <summary>Stands between the game and its web server, reads what passes, and does to it what the test has planned.</summary>
/// <remarks>An attempt times out when the line has spoilt it and not before, so no test waits for a clock or races one.</remarks>
sealed class FaultyLine : IDisposable
{
    static readonly HttpClient Http = new();

    readonly PlainServer proxy;
    readonly Func<string> serverAddress;
    readonly Action killServer;
    readonly SemaphoreSlim givenUp = new(0);
    volatile bool isOverdue;

    /// <summary>Points the game's gate at the line.</summary>
    /// <param name="killServer">Also starts the next one, whose address <paramref name="serverAddress"/> then tells.</param>
    public FaultyLine(Func<string> serverAddress, Action killServer)
    {
        (this.serverAddress, this.killServer) = (serverAddress, killServer);
        proxy = new PlainServer(Carry);
        ProjectSettings.GateAddress = proxy.Address + "/Gate";
        new Node(nameof(Watchdog)) { OutlivesScenes = true }.Add<Watchdog>().Line = this;
    }

    public Func<ProtocolReq, Fault> Plan { get; set; } = _ => Fault.None;

    /// <summary>Is told of every answer that the server gives, whatever then becomes of it.</summary>
    public Action<ProtocolReq, ProtocolRes>? Answered { get; set; }

    /// <summary>The faults that have really happened.</summary>
    public ConcurrentQueue<(ProtocolId Request, Fault Fault)> Faults { get; } = [];

    public uint[] HandshakeKey { get; private set; } = [];

    /// <summary>Kills the server before it hears a request, and again between booking its resend and answering that.</summary>
    public static Fault KillTwice(ProtocolReq envelope) => envelope.Retry switch
    {
        0 => Fault.KilledBefore,
        1 => Fault.KilledAfter,
        _ => Fault.None,
    };

    public void Dispose() => proxy.Dispose();

    byte[] Carry(string path, byte[] body)
    {
        var cipher = CipherOf(level: body[0], hash: BitConverter.ToUInt32(body, 1));
        var envelope = Codec.Decode<ProtocolReq>(cipher?.Decrypt(body[5..]) ?? body[5..])!;
        var fault = Plan(envelope);
        if (fault != Fault.None)
            Faults.Enqueue((envelope.Protocol!.ProtocolId, fault));

        var answer = fault == Fault.KilledBefore ? [] : Ask();
        if (fault is Fault.KilledBefore or Fault.KilledAfter)
            killServer();

        if (fault == Fault.Late)
        {
            isOverdue = true;
            givenUp.Wait(ChildProcess.Patience);
        }

        return fault switch
        {
            Fault.Lost or Fault.KilledBefore or Fault.KilledAfter => ScriptedServer.Silence,
            Fault.Twice => ScriptedServer.Http(Ask()),
            Fault.CutShort => ScriptedServer.Http(answer[..(answer.Length / 2)], declared: answer.Length),
            Fault.WrongKey => ScriptedServer.Http([1, .. new XXTea([1, 2, 3, 4]).Encrypt(answer)!]),
            Fault.HttpError => ScriptedServer.Http([], status: 502),
            _ => ScriptedServer.Http(answer),
        };

        byte[] Ask()
        {
            var bytes = Forward(path, body);
            var message = Codec.Decode<ProtocolRes>(cipher?.Decrypt(bytes[1..]) ?? bytes[1..])!;
            if (message is Handshake2Res keys)
                HandshakeKey = [keys.Key1, keys.Key2, keys.Key3, keys.Key4];

            Answered?.Invoke(envelope, message);
            return bytes;
        }
    }

    XXTea? CipherOf(byte level, uint hash) => level switch
    {
        EncryptionLevel.Plain => null,
        EncryptionLevel.HandshakeKey => new XXTea(HandshakeKey),
        _ => new XXTea(WebCiphers.SessionKey(HandshakeKey, hash)),
    };

    byte[] Forward(string path, byte[] body)
    {
        // The server names its API by the host that it was reached under, which keeps the client on the line.
        using var request = new HttpRequestMessage(HttpMethod.Post, serverAddress() + path);
        request.Content = new ByteArrayContent(body);
        request.Headers.Host = new Uri(proxy.Address).Authority;
        request.Headers.ConnectionClose = true;
        using var response = Http.Send(request);
        return response.Content.ReadAsByteArrayAsync().Result;
    }

    /// <summary>Takes the place of the time-out in the gate's client and in that of the web API.</summary>
    sealed class Watchdog : Component
    {
        readonly HashSet<WebClient> watched = [];

        public FaultyLine Line { get; set; } = null!;

        protected override void Frame()
        {
            var client = WebManager.Instance?.webClient
                ?? Node.Roots.Select(root => root.Get<WebClient>()).LastOrDefault(web => web != null);
            if (client == null)
                return;

            if (watched.Add(client))
                Watch(client);

            if (Line.isOverdue)
                client.TimeOut = 0;
        }

        void Watch(WebClient client)
        {
            client.TimeOut = uint.MaxValue;
            client.ErrorOccurred += _ => client.TimeOut = 0;
            client.RetryOccurred += (_, _) => GiveUp();
            client.RetryFailed += _ => GiveUp();

            void GiveUp()
            {
                client.TimeOut = uint.MaxValue;
                if (!Line.isOverdue)
                    return;

                Line.isOverdue = false;
                Line.givenUp.Release();
            }
        }
    }
}
