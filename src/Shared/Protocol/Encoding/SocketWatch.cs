using System.Net.Sockets;

namespace Shared;

/// <summary>Has the system find out that the other end of a silent connection is gone.</summary>
public static class SocketWatch
{
    // So long a line may be silent before the system asks whether somebody is there, and so often it asks.
    const int SilentSeconds = 30;
    const int ProbeSeconds = 5;
    const int Probes = 4;

    // TCP_USER_TIMEOUT, for which .NET has no name.
    const int LinuxTcpLevel = 6;
    const int LinuxTcpUserTimeout = 18;

    /// <summary>A machine that goes dark or changes its network says no goodbye, and whoever is left would wait for it.</summary>
    public static void WatchForSilence(this Socket socket)
    {
        TrySet(() => socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true));
        TrySet(() => socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, SilentSeconds));
        TrySet(() => socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, ProbeSeconds));
        TrySet(() => socket.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveRetryCount, Probes));
        if (!OperatingSystem.IsLinux())
            return;

        // Linux asks nobody who still owes it an acknowledgement, and would wait a quarter of an hour for that.
        var patience = TimeSpan.FromSeconds(SilentSeconds + Probes * ProbeSeconds);
        var milliseconds = BitConverter.GetBytes((int)patience.TotalMilliseconds);
        TrySet(() => socket.SetRawSocketOption(LinuxTcpLevel, LinuxTcpUserTimeout, milliseconds));
    }

    /// <summary>Not every system knows every option, Windows before 2017 and Wine for example. The line works without it.</summary>
    static void TrySet(Action option)
    {
        try
        {
            option();
        }
        catch (SocketException)
        {
            // It only takes longer to notice who is gone.
        }
    }
}
