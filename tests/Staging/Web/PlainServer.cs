using System.Net;
using System.Net.Sockets;

namespace Staging;

/// <summary>A web server on a real socket whose whole reply, head and all, is what a test makes of path and body.</summary>
public sealed class PlainServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public PlainServer(Func<string, byte[], byte[]> reply)
    {
        listener.Start();
        Address = $"http://{listener.LocalEndpoint}";
        _ = Task.Run(async () =>
        {
            while (true)
            {
                var connection = await listener.AcceptTcpClientAsync();
                _ = Task.Factory.StartNew(() => Serve(connection, reply), TaskCreationOptions.LongRunning);
            }
        });
    }

    public string Address { get; }

    public void Dispose() => listener.Dispose();

    static void Serve(TcpClient connection, Func<string, byte[], byte[]> reply)
    {
        using (connection)
        {
            var stream = connection.GetStream();
            var (head, body) = ScriptedServer.ReadRequest(stream);
            stream.Write(reply(head.Split(' ')[1], body));
        }
    }
}
