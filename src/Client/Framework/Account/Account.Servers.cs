namespace Tolvan;

// The foreign servers on which this device has accounts. An address finds the account again, and so does the server's handshake
// key when the server has moved to another address.
public static partial class Account
{
    const string ServersKey = "Servers";

    /// <summary>In the order in which they were signed in to, the last one first.</summary>
    internal static KnownServer[] KnownServers
    {
        get => StoredObject.Read<KnownServer[]>(ServersKey) ?? [];
        set
        {
            Utils.Save(ServersKey, value);
            Settings.Flush();
        }
    }

    static bool IsOnForeignServer => accountInfoStorePrefix.EndsWith(ServerMark, StringComparison.Ordinal);

    /// <summary>Turns to a foreign server, and to the account with which this device was last at its address.</summary>
    public static void TurnToServer(string gateAddress)
    {
        ProjectSettings.GateAddress = gateAddress;
        SetAccountInfoStore(LastServerHere()?.StorePrefix ?? StorePrefixFor(gateAddress));
    }

    /// <summary>Turns away from the account of a server that another one has followed at this address.</summary>
    public static void LeaveFormerServer(string handshakeKey)
    {
        if (IsOnForeignServer && LastServerHere() is { } last && last.Key != handshakeKey)
            TurnToOwnStore(handshakeKey);
    }

    /// <summary>Turns away from an account that another address leads to as well, so that a new one here does not replace it.</summary>
    public static void LeaveSharedAccount(string handshakeKey)
    {
        var isShared = Array.Exists(KnownServers, server =>
            server.StorePrefix == accountInfoStorePrefix && server.Gate != ProjectSettings.GateAddress);
        if (!isShared)
            return;

        TurnToOwnStore(handshakeKey);
        RememberServer(handshakeKey);
    }

    /// <summary>Notes where the account on a foreign server is kept.</summary>
    public static void RememberServer(string handshakeKey)
    {
        if (!IsOnForeignServer)
            return;

        var signedIn = new KnownServer(ProjectSettings.GateAddress, handshakeKey, accountInfoStorePrefix);
        KnownServers = [signedIn, .. KnownServers.Where(server => (server.Gate, server.Key) != (signedIn.Gate, signedIn.Key))];
    }

    /// <summary>
    /// Where the server was when this device made its account on it; null if there is none to find again, or if the player has
    /// chosen to begin anew here.
    /// </summary>
    /// <remarks>Any server can show another's key, so on another host only the player can tell whether it is the same.</remarks>
    public static KnownServer? FindFormerAddress(string handshakeKey)
    {
        if (!IsOnForeignServer || !IsAccountCreationRequired() || LastServerHere()?.Key == handshakeKey)
            return null;

        var sameKey = KnownServers.Where(server => server.Key == handshakeKey && HasAccount(server));
        return sameKey.OrderByDescending(server => server.IsOnThisHost).FirstOrDefault();
    }

    static void TurnToOwnStore(string handshakeKey) =>
        SetAccountInfoStore(StorePrefixFor($"{ProjectSettings.GateAddress}#{handshakeKey}"));

    static KnownServer? LastServerHere() => Array.Find(KnownServers, server => server.Gate == ProjectSettings.GateAddress);

    static bool HasAccount(KnownServer server)
    {
        var current = accountInfoStorePrefix;
        accountInfoStorePrefix = server.StorePrefix;
        LoadAccountInfo();
        var isFound = !IsAccountCreationRequired();

        accountInfoStorePrefix = current;
        LoadAccountInfo();
        return isFound;
    }

    /// <summary>A foreign server at one of its addresses, and where the account on it is kept.</summary>
    public sealed record KnownServer(string Gate, string Key, string StorePrefix)
    {
        /// <summary>Whoever answers there at another port could have answered at the old one.</summary>
        public bool IsOnThisHost => HostOf(Gate) == HostOf(ProjectSettings.GateAddress);

        static string HostOf(string gate) => new Uri(gate) is { IsLoopback: false } address ? address.Host : "localhost";
    }
}
