using System.Net;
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
    Task? connectResult;
    double connectDeadline;

    /// <summary>A name or a literal address.</summary>
    public string Host { get; set; } = "";

    public int Port { get; set; }

    /// <summary>Null while there is no connection and no attempt at one.</summary>
    public Socket? Socket { get; private set; }

    /// <summary>Whether an update hands over the frames that have arrived; otherwise they wait for <see cref="Process"/>.</summary>
    public bool AutoProcess { get; set; }

    public TcpState State { get; private set; } = TcpState.Disconnected;

    public KeyChain KeyChain { get; } = new();

    /// <summary>Whether the next move is the network's, and it has not been made: a manual clock stands still meanwhile.</summary>
    public bool IsWaitingForAnswer => State switch
    {
        TcpState.Connecting => connectResult is { IsCompleted: false },
        TcpState.Connected => HasOpenQuestion && !Socket!.Poll(0, SelectMode.SelectRead),
        _ => false,
    };

    public abstract bool HasOpenQuestion { get; }

    public long SentFrames { get; private set; }

    public static int MillisecondsSince(double realTime) => (int)Math.Round((Time.Real - realTime) * 1000);

    /// <summary>Starts to connect, unless it is connected or connecting. Every failure is reported as a drop.</summary>
    public bool Connect()
    {
        if (State != TcpState.Disconnected)
            return false;

        State = TcpState.Connecting;
        ResetBuffer();
        connectDeadline = Time.Real + ConnectSeconds;
        connectResult = ConnectAsync();
        return true;
    }

    public bool Connect(string host, int port)
    {
        if (State == TcpState.Disconnected)
            (Host, Port) = (host, port);

        return Connect();
    }

    public bool Connect(IPAddress host, int port) => Connect(host.ToString(), port);

    public void Disconnect()
    {
        if (State == TcpState.Disconnected)
            return;

        Socket?.Dispose();
        (Socket, connectResult, AutoProcess) = (null, null, false);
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
            if (AutoProcess)
                Process();

            if (!isOpen || !Flush())
                Disconnect();
        }
    }

    /// <summary>Hands over every whole frame that has arrived.</summary>
    public void Process()
    {
        if (State == TcpState.Connected && !ProcessFrames())
            Disconnect();
    }

    public void Send(byte[] payload, KeyIndex keyIndex) => Send(payload, 0, payload.Length, keyIndex);

    /// <summary>Drops the payload while there is no connection, and the connection when the payload cannot go out.</summary>
    public void Send(byte[] buffer, int offset, int count, KeyIndex keyIndex)
    {
        if (State != TcpState.Connected)
            return;

        var sealedPayload = KeyChain.Get(keyIndex) == null
            ? buffer[offset..(offset + count)]
            : KeyChain.Encrypt(keyIndex, buffer, offset, count);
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

    protected void ResetBuffer()
    {
        recvStream.Reset();
        sendStream.Reset();
    }

    async Task ConnectAsync()
    {
        Socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, LingerState = new LingerOption(true, 0) };
        await Socket.ConnectAsync(Host, Port).ConfigureAwait(false);
    }

    void FinishConnecting()
    {
        if (connectResult!.IsCompletedSuccessfully)
        {
            Socket!.Blocking = false;

            // Not before: with these options it would try only the first address of a name.
            Socket.WatchForSilence();
            (State, AutoProcess) = (TcpState.Connected, true);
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
            var count = Socket!.Receive(recvStream.WritableArraySegment.AsSpan(), SocketFlags.None, out var error);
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
            var payload = KeyChain.Decrypt(Frames.SlotOf(bytes), raw.Array!, raw.Offset, raw.Count) ?? [.. raw];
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

        sendStream.OnRead(Socket!.Send(sendStream.ReadableArraySegment.AsSpan(), SocketFlags.None, out var error));
        return error is SocketError.Success or SocketError.WouldBlock;
    }

    void Fail(string reason)
    {
        Log.Warning($"{GetType()} gives up its connection: {reason}");
        Disconnect();
    }
}
