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

    /// <summary>One whose every address has a photograph of the game; it lasts as long as the process.</summary>
    public static PlainServer OfPictures => field ??= new PlainServer((_, _) => ScriptedServer.Http(FirstPhotograph()));

    public string Address { get; }

    public void Dispose() => listener.Dispose();

    static byte[] FirstPhotograph() =>
        File.ReadAllBytes(Directory.GetFiles(Path.Combine(Assets.ContentFolder, "sprites/stills"), "*.jpg").Order().First());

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
