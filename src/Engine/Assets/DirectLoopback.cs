using System.Net;

namespace Engine;

/// <summary>The system's web proxy for all addresses but this machine's own, which no other machine can reach.</summary>
public sealed class DirectLoopback : IWebProxy
{
    static IWebProxy Usual => HttpClient.DefaultProxy;

    public ICredentials? Credentials { get => Usual.Credentials; set => Usual.Credentials = value; }

    public Uri? GetProxy(Uri destination) => Usual.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || Usual.IsBypassed(host);
}
