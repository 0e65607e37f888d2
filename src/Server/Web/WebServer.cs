using System.Buffers;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Server;

/// <summary>The HTTP side: gate and API by POST, pages and patch files by GET.</summary>
/// <remarks>Kestrel runs without a host around it, which would slow the start and take over the process's signals.</remarks>
sealed class WebServer : IHttpApplication<HttpContext>
{
    public const string GatePath = "/Gate";
    public const string ApiPath = "/Api";

    static readonly TimeSpan Grace = TimeSpan.FromSeconds(1);

    readonly LocalServers servers;
    readonly WebApi api;
    readonly Places<WebGuest> places;
    readonly KestrelServer kestrel;

    public WebServer(LocalServers servers)
    {
        (this.servers, api) = (servers, new WebApi(servers));
        places = new(servers.Clock, new Lock(), static guest => guest.IsAsking, static guest => guest.SendAway());
        var options = new KestrelServerOptions { AddServerHeader = false };
        options.ConfigureEndpointDefaults(endpoint => endpoint.Use(next => connection => ServeAsync(connection, next)));
        var transport = new SocketTransportFactory(Options.Create(new SocketTransportOptions()), NullLoggerFactory.Instance);
        kestrel = new KestrelServer(Options.Create(options), new WebDoor(transport, places), NullLoggerFactory.Instance);
    }

    public string Address => Addresses.First();

    ICollection<string> Addresses => kestrel.Features.GetRequiredFeature<IServerAddressesFeature>().Addresses;

    public Task StartAsync(string urls)
    {
        foreach (var url in urls.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (url.StartsWith("https:", StringComparison.OrdinalIgnoreCase))
                throw new FormatException($"'{url}' needs a certificate, and there is none. Use http:// instead.");

            Addresses.Add(url);
        }

        return kestrel.StartAsync(this, CancellationToken.None);
    }

    public async Task StopAsync()
    {
        using var patience = new CancellationTokenSource(Grace);
        await kestrel.StopAsync(patience.Token).ConfigureAwait(false);
        kestrel.Dispose();
    }

    public HttpContext CreateContext(IFeatureCollection contextFeatures) => new DefaultHttpContext(contextFeatures);

    public async Task ProcessRequestAsync(HttpContext context)
    {
        var guest = context.Features.GetRequiredFeature<WebGuest>();
        var body = await ReadBody(context.Request);
        guest.IsAsking = true;
        try
        {
            await AnswerAsync(context, body, guest);
        }
        finally
        {
            guest.IsAsking = false;
            places.NoteUse(guest);
        }
    }

    public void DisposeContext(HttpContext context, Exception? exception)
    {
        // A client that gives up halfway is nothing to report.
        if (exception is not (null or IOException or OperationCanceledException))
            servers.Log($"An HTTP request failed: {exception}");
    }

    /// <summary>Stops reading just past the limit, so that the API sees that the body is too long.</summary>
    static async Task<byte[]> ReadBody(HttpRequest request)
    {
        var read = await request.BodyReader.ReadAtLeastAsync(WebApi.MaxBody + 1);
        var body = read.Buffer.ToArray();
        request.BodyReader.AdvanceTo(read.Buffer.End);
        return body;
    }

    /// <summary>The place is free only when the last answer is finished, even if the client has gone before.</summary>
    async Task ServeAsync(ConnectionContext connection, ConnectionDelegate next)
    {
        try
        {
            await next(connection);
        }
        finally
        {
            places.Leave(connection.Features.GetRequiredFeature<WebGuest>());
        }
    }

    async Task AnswerAsync(HttpContext context, byte[] body, WebGuest guest)
    {
        var request = context.Request;
        var origin = new Origin(request.Scheme, request.Host);
        var document = request.Method switch
        {
            "POST" when request.Path == GatePath || request.Path == ApiPath =>
                new Document(await api.AnswerAsync(body, origin), Document.Binary),
            "GET" => Site.Find(request.Path.Value ?? "", request.Query, origin),
            _ => null,
        };

        // Whoever always asks would keep his place for ever.
        if (places.HasHadHisTurn(guest))
            context.Response.Headers.Connection = "close";

        if (document is null)
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        context.Response.ContentType = document.Type;
        context.Response.ContentLength = document.Bytes.Length;
        await context.Response.BodyWriter.WriteAsync(document.Bytes);
    }
}

/// <summary>How a client reached this machine; every address in an answer is built on it.</summary>
readonly record struct Origin(string Scheme, HostString Authority)
{
    public string Host => Authority.Host.Trim('[', ']');

    public string AddressOf(string path) => $"{Scheme}://{Authority}{path}";
}
