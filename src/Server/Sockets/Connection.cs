using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;
using G.Util;
using MessagePack;

namespace Server;

/// <summary>One client of a socket server. Sending only queues bytes, so a slow reader stalls nobody.</summary>
sealed class Connection<TMessage> : ILine<TMessage>, IDisposable where TMessage : class, IUnionMember
{
    const int MaxQueuedBytes = 1 << 20;

    static readonly TimeSpan FlushPatience = TimeSpan.FromSeconds(2);

    readonly NetworkStream stream;
    readonly XXTea commonKey;
    readonly XXTea remoteKey;
    readonly FloodGate gate;
    readonly Action<string> log;
    readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    readonly CancellationTokenSource end = new();
    readonly byte[] incoming = new byte[Frames.MaxPayload];
    int queuedBytes;

    public Connection(Socket socket, int id, string commonKeyText, TimeProvider clock, Action<string> log)
    {
        socket.NoDelay = true;
        var reachedAt = ((IPEndPoint)socket.LocalEndPoint!).Address;
        Host = (reachedAt.IsIPv4MappedToIPv6 ? reachedAt.MapToIPv4() : reachedAt).ToString();
        Id = id;
        stream = new NetworkStream(socket, ownsSocket: true);
        commonKey = new XXTea(commonKeyText);
        remoteKey = new XXTea(RemoteKey);
        gate = new FloodGate(clock);
        this.log = log;
    }

    public int Id { get; }

    /// <summary>0 until the client has proved who it is.</summary>
    public long PlayerId { get; set; }

    public string RemoteKey { get; } = ConvertEx.ToBase62(Secrets.NewKey());

    /// <summary>The address by which this client reached the machine.</summary>
    public string Host { get; }

    public bool IsClosed { get; private set; }

    public void Send(TMessage message)
    {
        if (IsClosed)
            return;

        var slot = Frames.SlotOf(message.UnionKey);
        var payload = KeyIn(slot)!.Encrypt(Codec.Encode(message))!;
        if (payload.Length > Frames.MaxPayload)
            throw new ArgumentException($"A message of {payload.Length} bytes does not fit into a frame.", nameof(message));

        var frame = Frames.Wrap(payload, slot);
        if (Interlocked.Add(ref queuedBytes, frame.Length) > MaxQueuedBytes)
            Refuse("it does not read");
        else
            outgoing.Writer.TryWrite(frame);
    }

    /// <summary>Ends the connection once all that was sent has gone out. The server hears of it afterwards, as of any drop.</summary>
    public void Close()
    {
        if (!IsClosed)
            End(FlushPatience);
    }

    /// <summary>Ends it at once, whatever has not gone out yet.</summary>
    public void Abort() => End(TimeSpan.Zero);

    public void Refuse(string reason)
    {
        if (!IsClosed)
            log($"Refused connection {Id} of player {PlayerId}: {reason}");

        Close();
    }

    public void Dispose()
    {
        stream.Dispose();
        end.Dispose();
    }

    /// <returns>Null for a message that this version does not know.</returns>
    /// <exception cref="InvalidDataException">The frame is malformed, plain or undecipherable, or one too many.</exception>
    internal async Task<TMessage?> ReceiveAsync()
    {
        await stream.ReadExactlyAsync(incoming.AsMemory(0, Frames.HeaderLength), end.Token);
        var length = Frames.LengthOf(incoming) - Frames.HeaderLength;
        var slot = Frames.SlotOf(incoming);
        if (length is < 1 or > Frames.MaxPayload || KeyIn(slot) is not { } key)
            throw new InvalidDataException("a frame has a bad header");

        if (!gate.LetsIn(Frames.HeaderLength + length))
            throw new InvalidDataException("it floods");

        await stream.ReadExactlyAsync(incoming.AsMemory(0, length), end.Token);
        var plain = key.Decrypt(incoming, 0, length) ?? throw new InvalidDataException("a frame cannot be deciphered");
        try
        {
            return Codec.Decode<TMessage>(plain);
        }
        catch (MessagePackSerializationException failure)
        {
            throw new InvalidDataException("a message cannot be read", failure);
        }
    }

    /// <summary>Runs until the connection is closed and flushed, or lost.</summary>
    internal async Task WriteAsync()
    {
        try
        {
            await foreach (var frame in outgoing.Reader.ReadAllAsync(end.Token))
            {
                await stream.WriteAsync(frame, end.Token);
                Interlocked.Add(ref queuedBytes, -frame.Length);
            }

            stream.Socket.Shutdown(SocketShutdown.Send);
        }
        catch (Exception failure) when (failure is IOException or SocketException or OperationCanceledException)
        {
            // The reader reports the end.
            await end.CancelAsync();
        }
    }

    void End(TimeSpan patience)
    {
        IsClosed = true;
        outgoing.Writer.TryComplete();
        end.CancelAfter(patience);
    }

    XXTea? KeyIn(KeyIndex slot) => slot switch
    {
        KeyIndex.Common => commonKey,
        KeyIndex.Remote => remoteKey,
        _ => null,
    };
}

/// <summary>The way to one client, for whoever need not know of sockets.</summary>
interface ILine<in TMessage>
{
    /// <summary>The remote id, from 1.</summary>
    int Id { get; }

    string RemoteKey { get; }

    /// <summary>Encodes the message before it returns.</summary>
    void Send(TMessage message);

    void Close();
}
