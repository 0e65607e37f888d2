using System.Net;
using System.Net.Sockets;

namespace Client.Tests;

/// <summary>A port that takes connections and says only what the test makes it say.</summary>
sealed class BarePort : IDisposable
{
    public const string Host = "127.0.0.1";

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly List<Socket> accepted = [];

    public BarePort()
    {
        listener.Start();
        Number = ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    public int Number { get; }

    public bool HasCaller => listener.Pending();

    /// <summary>The server's end of the oldest connection that was not taken yet.</summary>
    public Socket Accept()
    {
        Assert.True(listener.Server.Poll(TimeSpan.FromSeconds(10), SelectMode.SelectRead), "Nobody has connected.");
        var peer = listener.AcceptSocket();
        (peer.NoDelay, peer.ReceiveTimeout) = (true, 10_000);
        accepted.Add(peer);
        return peer;
    }

    public void Dispose()
    {
        listener.Dispose();
        accepted.ForEach(peer => peer.Dispose());
    }
}
