/*
 * Wraps the transport so that the server gets a connection only once it has a place. Listener
 * accepts from the port, hangs a WebGuest on the connection and waits in Places. WebServer finds
 * the guest there and gives the place back when the connection ends.
 */
using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Server;

/// <summary>One connection to the web server.</summary>
sealed class WebGuest(ConnectionContext connection)
{
    /// <summary>
    /// True from when the body has been read until the answer is finished; Places reads it through
    /// a delegate.
    /// </summary>
    public bool IsAsking { get; set; }

    public void SendAway() => connection.Abort();
}

/// <summary>Accepts connections only as long as there are places for them.</summary>
sealed class WebDoor(IConnectionListenerFactory transport, Places<WebGuest> places) : IConnectionListenerFactory
{
    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken = default) =>
        new Listener(await transport.BindAsync(endpoint, cancellationToken), places);

    sealed class Listener(IConnectionListener port, Places<WebGuest> places) : IConnectionListener
    {
        readonly CancellationTokenSource stopping = new();

        public EndPoint EndPoint => port.EndPoint;

        public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellationToken = default)
        {
            if (await port.AcceptAsync(cancellationToken) is not { } connection)
                return null;

            var guest = new WebGuest(connection);
            connection.Features.Set(guest);
            try
            {
                // Waits on stopping, not on the caller's token, so that UnbindAsync can end the
                // wait.
                await places.EnterAsync(guest, stopping.Token);
                return connection;
            }
            catch (OperationCanceledException)
            {
                await connection.DisposeAsync();
                // Null tells the server that this listener accepts no more.
                return null;
            }
        }

        public async ValueTask UnbindAsync(CancellationToken cancellationToken = default)
        {
            // Comes first, or an accept still waiting for a place would go on waiting.
            await stopping.CancelAsync();
            await port.UnbindAsync(cancellationToken);
        }

        public async ValueTask DisposeAsync()
        {
            await port.DisposeAsync();
            stopping.Dispose();
        }
    }
}
