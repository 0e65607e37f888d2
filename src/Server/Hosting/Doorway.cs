using G.Util;

namespace Server;

/// <summary>What the web API tells a client of one socket listener.</summary>
public sealed class Doorway
{
    /// <summary>The key text under which a connection begins, made anew at every start.</summary>
    public string Key { get; } = ConvertEx.ToBase62(Secrets.NewKey());

    /// <summary>0 until the listener stands.</summary>
    public int Port { get; set; }
}
