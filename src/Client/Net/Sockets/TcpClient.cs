using System.Net.Sockets;
using G.Util;
using MessagePack;

namespace G.Network;

/// <summary>How far a connection is.</summary>
public enum TcpState
{
    Connecting = 0,
    Connected = 1,
    Disconnecting = 2,
    Disconnected = 3,
}

/// <summary>One TCP connection that carries enciphered frames.</summary>
/// <remarks>
/// The socket never blocks and is only touched on the main thread: its owner calls <see cref="ProcessUpdate"/> every fixed step,
/// and all that arrives is delivered from there.
/// </remarks>
public abstract class TcpClient
{
    public const int BufferSize = Frames.MaxPayload;
    public const int ConnectSeconds = 5;

    readonly LinearBufferStream recvStream = new(8 * BufferSize);
    readonly LinearBufferStream sendStream = new(BufferSize);
    Socket? socket;
    Task? connectResult;
    double connectDeadline;

    public TcpState State { get; private set; } = TcpState.Disconnected;

    public KeyChain KeyChain { get; } = new();

    /// <summary>Whether the next move is the network's, and it has not been made: a manual clock stands still meanwhile.</summary>
    public bool IsWaitingForAnswer => State switch
    {
        TcpState.Connecting => connectResult is { IsCompleted: false },
        TcpState.Connected => HasOpenQuestion && !socket!.Poll(0, SelectMode.SelectRead),
        _ => false,
    };

    public abstract bool HasOpenQuestion { get; }

    public long SentFrames { get; private set; }

    public static int MillisecondsSince(double realTime) => (int)Math.Round((Time.Real - realTime) * 1000);

    /// <summary>Starts to connect, unless it is connected or connecting. Every failure is reported as a drop.</summary>
    public bool Connect(string host, int port)
    {
        if (State != TcpState.Disconnected)
            return false;

        State = TcpState.Connecting;
        recvStream.Reset();
        sendStream.Reset();
        connectDeadline = Time.Real + ConnectSeconds;
        connectResult = ConnectAsync(host, port);
        return true;
    }

    public void Disconnect()
    {
        if (State == TcpState.Disconnected)
            return;

        socket?.Dispose();
        (socket, connectResult) = (null, null);
        State = TcpState.Disconnected;
        OnDisconnect();
    }

    public virtual void ProcessUpdate()
    {
        if (State == TcpState.Connecting)
        {
            FinishConnecting();
        }
        else if (State == TcpState.Connected)
        {
            var isOpen = Receive() && Device.Current.Reachability != Reachability.None;
            if (!ProcessFrames() || !isOpen || !Flush())
                Disconnect();
        }
    }

    /// <summary>Drops the payload while there is no connection, and the connection when the payload cannot go out.</summary>
    public void Send(byte[] payload, KeyIndex keyIndex)
    {
        if (State != TcpState.Connected)
            return;

        var sealedPayload = KeyChain.Get(keyIndex) is { } key ? key.Encrypt(payload) : payload;
        if (sealedPayload == null)
        {
            Fail($"The key in slot {keyIndex} is unusable");
        }
        else if (Frames.HeaderLength + sealedPayload.Length > sendStream.Writable)
        {
            Fail("SendBuffer Full");
        }
        else
        {
            // A socket that has failed may still hold the server's last words, so the next update reports it.
            sendStream.Write(Frames.Wrap(sealedPayload, keyIndex));
            SentFrames++;
            Flush();
        }
    }

    protected abstract void OnConnect();

    protected abstract void OnDisconnect();

    /// <summary>Takes one frame's payload; false closes the connection.</summary>
    protected abstract bool OnProcess(byte[] payload);

    /// <summary>Null for a payload that is no such message; the connection outlives it.</summary>
    protected static T? Decode<T>(byte[] payload) where T : class
    {
        try
        {
            return Codec.Decode<T>(payload);
        }
        catch (MessagePackSerializationException)
        {
            Log.Once($"An unreadable frame came in place of a {typeof(T)}.");
            return null;
        }
    }

    async Task ConnectAsync(string host, int port)
    {
        socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, LingerState = new LingerOption(true, 0) };
        await socket.ConnectAsync(host, port).ConfigureAwait(false);
    }

    void FinishConnecting()
    {
        if (connectResult!.IsCompletedSuccessfully)
        {
            socket!.Blocking = false;
            State = TcpState.Connected;
            OnConnect();
        }
        else if (connectResult.IsCompleted || Time.Real > connectDeadline)
        {
            Fail(connectResult.Exception?.InnerException?.Message ?? "Connecting timed out");
        }
    }

    /// <summary>False when the peer has gone. What does not fit stays in the socket until the next step.</summary>
    bool Receive()
    {
        recvStream.Optimize();
        while (recvStream.Writable > 0)
        {
            var count = socket!.Receive(recvStream.WritableArraySegment.AsSpan(), SocketFlags.None, out var error);
            if (count == 0)
                return error == SocketError.WouldBlock;

            recvStream.OnWrite(count);
        }

        return true;
    }

    /// <summary>Goes on when a handler closes the connection: what had arrived by then is still handled.</summary>
    bool ProcessFrames()
    {
        while (recvStream.ReadableArraySegment is { Count: >= Frames.HeaderLength } bytes)
        {
            var length = Frames.LengthOf(bytes);
            if (length - Frames.HeaderLength is < 0 or > Frames.MaxPayload)
            {
                Fail($"A frame claims {length} bytes");
                return false;
            }

            if (bytes.Count < length)
                break;

            var raw = bytes[Frames.HeaderLength..length];
            var payload = KeyChain.Get(Frames.SlotOf(bytes))?.Decrypt(raw.Array, raw.Offset, raw.Count) ?? [.. raw];
            recvStream.OnRead(length);
            if (!OnProcess(payload))
                return false;
        }

        return true;
    }

    bool Flush()
    {
        if (State != TcpState.Connected || sendStream.Readable == 0)
            return true;

        sendStream.OnRead(socket!.Send(sendStream.ReadableArraySegment.AsSpan(), SocketFlags.None, out var error));
        return error is SocketError.Success or SocketError.WouldBlock;
    }

    void Fail(string reason)
    {
        Log.Warning($"{GetType()} gives up its connection: {reason}");
        Disconnect();
    }
}
