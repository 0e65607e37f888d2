using System.Net;
using System.Net.Sockets;
using G.Util;

namespace Server.Tests;

/// <summary>A bare connection to one of the socket servers.</summary>
sealed class SocketPlayer<TMessage> : IDisposable where TMessage : class, IUnionMember
{
    readonly XXTea commonKey;
    XXTea? remoteKey;

    public SocketPlayer(Doorway door, int? receiveBufferSize = null)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, ReceiveTimeout = 30_000, SendTimeout = 30_000 };

        // A buffer that shrinks on an open connection drops what the peer was promised room for, and stalls both ways for minutes.
        if (receiveBufferSize is { } size)
            socket.ReceiveBufferSize = size;

        socket.Connect(IPAddress.Loopback, door.Port);
        Stream = new NetworkStream(socket, ownsSocket: true);
        commonKey = new XXTea(door.Key);
    }

    public NetworkStream Stream { get; }

    /// <summary>The player's, where a test needs it.</summary>
    public long Id { get; init; }

    /// <summary>Whether the server has closed the connection, with nothing left to read. Waits for either.</summary>
    public bool IsEnded => Stream.ReadByte() == -1;

    public void TakeKey(string? key) => remoteKey = new XXTea(key!);

    public byte[] FrameOf(TMessage message)
    {
        var slot = Frames.SlotOf(message.UnionKey);
        return Frames.Wrap(KeyIn(slot).Encrypt(Codec.Encode(message)), slot);
    }

    public void Send(TMessage message) => Stream.Write(FrameOf(message));

    /// <summary>The next message, which must be of that class.</summary>
    public T Receive<T>() => Assert.IsType<T>(Receive());

    public TMessage Receive()
    {
        var header = new byte[Frames.HeaderLength];
        Stream.ReadExactly(header);
        var payload = new byte[Frames.LengthOf(header) - header.Length];
        Stream.ReadExactly(payload);
        return Codec.Decode<TMessage>(KeyIn(Frames.SlotOf(header)).Decrypt(payload))!;
    }

    public T Ask<T>(TMessage request)
    {
        Send(request);
        return Receive<T>();
    }

    public void Dispose() => Stream.Dispose();

    /// <summary>Before it has a key of its own it makes do with the common one.</summary>
    XXTea KeyIn(KeyIndex slot) => slot == KeyIndex.Remote ? remoteKey ?? commonKey : commonKey;
}
