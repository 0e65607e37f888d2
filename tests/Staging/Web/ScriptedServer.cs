using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using G.Util;
using TolvanGame;

namespace Staging;

/// <summary>A gate and web API on a real socket that reads requests by its own lights and answers as a test tells it to.</summary>
public sealed class ScriptedServer : IDisposable
{
    public const uint SessionHash = 0x0BADF00D;
    public const long Suid = 77;
    public const string Pass = "IssuedPass0123456789ab";

    static readonly uint[] Key = [11, 22, 33, 0xF0000044];
    static readonly XXTea?[] CiphersByLevel = [null, new(Key), new([.. Key.Select(word => word ^ SessionHash)])];

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentQueue<Heard> heard = [];
    readonly ConcurrentQueue<(byte[] Reply, bool IsAnswer)> script = [];

    /// <summary>
    /// The scripted answers by the stamps of their requests: a client on a busy machine may ask again before it hears one.
    /// </summary>
    readonly Dictionary<long, byte[]> answered = [];

    public ScriptedServer()
    {
        listener.Start();
        Address = $"http://{listener.LocalEndpoint}";
        _ = Task.Run(Accept);
    }

    /// <summary>The reply that never comes.</summary>
    public static byte[] Silence => [];

    public string Address { get; }

    /// <summary>The reply to whatever is neither scripted nor part of signing in.</summary>
    public Func<Protocol, byte[]> Otherwise { get; init; } = _ => Silence;

    public List<Heard> Requests => [.. heard];

    public static byte[] Http(byte[] body, int status = 200, int? declared = null) =>
    [
        .. Encoding.ASCII.GetBytes($"HTTP/1.1 {status} X\r\nContent-Length: {declared ?? body.Length}\r\nConnection: close\r\n\r\n"),
        .. body,
    ];

    public static byte[] Reply(ProtocolRes answer, byte level = 0) =>
        Http([level, .. CiphersByLevel[level]?.Encrypt(Codec.Encode(answer)) ?? Codec.Encode(answer)]);

    public static Handshake2Res Handshake(Tolvan.VersionCheck client = Tolvan.VersionCheck.Ok, string? updateText = null) => new()
    {
        ProtocolVersionCheck = Tolvan.VersionCheck.Ok,
        ClientVersionCheck = client,
        ContentsForUpdate = updateText,
        Key1 = Key[0],
        Key2 = Key[1],
        Key3 = Key[2],
        Key4 = Key[3],
    };

    /// <summary>The next requests get these replies; when they are used up, gate, handshake and sign-in succeed.</summary>
    public void Next(params byte[][] replies) => Array.ForEach(replies, reply => script.Enqueue((reply, IsAnswer: false)));

    /// <summary>As above, but a request that comes again gets the answer that it had.</summary>
    public void Next(params ProtocolRes[] answers) => Array.ForEach(answers, answer => script.Enqueue((Reply(answer), IsAnswer: true)));

    /// <summary>Passes the gate and signs in; what it answers says whether that is done.</summary>
    public static Func<bool> SignIn(WebManager web)
    {
        web.CheckServiceStatus(_ => web.webClient!.RequestHandshake2(web.ClientVersion.ToArray(), "English",
            (_, _, _) => web.webClient.RequestAuth(false, null)));
        return () => web.webClient is { Suid: not 0, IsIdle: true };
    }

    public static (string Head, byte[] Body) ReadRequest(Stream stream)
    {
        var head = "";
        while (!head.EndsWith("\r\n\r\n"))
            head += (char)checked((byte)stream.ReadByte());

        var body = new byte[head.Split("Content-Length: ") is [_, var rest] ? int.Parse(rest.Split('\r')[0]) : 0];
        stream.ReadExactly(body);
        return (head, body);
    }

    public void Dispose() => listener.Dispose();

    async Task Accept()
    {
        while (true)
        {
            var connection = await listener.AcceptTcpClientAsync();
            _ = Task.Factory.StartNew(() => Serve(connection), TaskCreationOptions.LongRunning);
        }
    }

    void Serve(TcpClient connection)
    {
        using var stream = connection.GetStream();
        var (_, body) = ReadRequest(stream);
        var envelope = Codec.Decode<ProtocolReq>(CiphersByLevel[body[0]]?.Decrypt(body[5..]) ?? body[5..])!;
        var reply = Scripted(envelope.Ticks) ?? Usual(envelope.Protocol!);
        heard.Enqueue(new Heard(body[0], BitConverter.ToUInt32(body, 1), envelope));

        stream.Write(reply);
        if (reply.Length == 0)
            stream.ReadByte();

        connection.Dispose();
    }

    byte[]? Scripted(long stamp)
    {
        lock (answered)
        {
            if (answered.TryGetValue(stamp, out var known))
                return known;

            if (!script.TryDequeue(out var next))
                return null;

            if (next.IsAnswer)
                answered[stamp] = next.Reply;

            return next.Reply;
        }
    }

    byte[] Usual(Protocol request) => request switch
    {
        MaintenanceCheckReq => Reply(new MaintenanceCheckRes { ServerUrl = Address + "/Api" }),
        Handshake2Req => Reply(Handshake()),
        AuthReq => Reply(new AuthRes { Suid = Suid, Hash = SessionHash, AccountPass = Pass }, level: 1),
        AliveReq => Reply(new AliveRes { ServerUTCNow = new DateTime(2031, 5, 6, 7, 8, 9, DateTimeKind.Utc) }, level: 2),
        _ => Otherwise(request),
    };

    public sealed record Heard(byte Level, uint Hash, ProtocolReq Envelope);
}
