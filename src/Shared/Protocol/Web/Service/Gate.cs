using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks the gate whether the service is open, and where.</summary>
[MessagePackObject]
public sealed class MaintenanceCheckReq : Protocol<MaintenanceCheckRes>
{
    /// <summary>The set of servers and the client's version, with a vertical bar between them.</summary>
    [Key(1)] public string? ServerName;

    [Key(2)] public string? Language;
}

/// <summary>The service's addresses, or the time and text of its maintenance.</summary>
[MessagePackObject]
public sealed class MaintenanceCheckRes : ProtocolRes
{
    [Key(2)] public bool IsMaintenance;
    [Key(3)] public DateTime StartTime;
    [Key(4)] public DateTime EndTime;
    [Key(5)] public string? ServerUrl;
    [Key(6)] public string? PatchUrl;
    [Key(7)] public string? Message;
}

/// <summary>Asks the gate for a service that has a common and a game address.</summary>
[MessagePackObject]
public sealed class MaintenanceCheckV2Req : Protocol<MaintenanceCheckV2Res>
{
    [Key(1)] public string? ServerName;
    [Key(2)] public string? Language;
}

/// <summary>Both addresses, or the time and text of the maintenance.</summary>
[MessagePackObject]
public sealed class MaintenanceCheckV2Res : ProtocolRes
{
    [Key(2)] public bool IsMaintenance;
    [Key(3)] public DateTime StartTime;
    [Key(4)] public DateTime EndTime;
    [Key(5)] public string? CommonUrl;
    [Key(6)] public string? GameUrl;
    [Key(7)] public string? PatchUrl;
    [Key(8)] public string? Message;
}

/// <summary>Opens a conversation in the older way, which knows no recommended update.</summary>
[MessagePackObject]
public sealed class HandshakeReq : Protocol<HandshakeRes>
{
    public static readonly ushort[] PROTOCOL_VERSION = [1, 3, 0, 1];

    [Key(1)] public ushort[]? ProtocolVersion = PROTOCOL_VERSION;
    [Key(2)] public ushort[]? ClientVersion;
    [Key(3)] public string? Language;
    [Key(4)] public MarketType MarketType;
}

/// <summary>Whether the versions are accepted, and the key for signing in.</summary>
[MessagePackObject]
public sealed class HandshakeRes : ProtocolRes
{
    [Key(2)] public bool ProtocolVersionOK;
    [Key(3)] public ushort[]? ProtocolVersion;
    [Key(4)] public bool ClientVersionOK;
    [Key(5)] public ushort[]? ClientVersion;
    [Key(6)] public uint Key1;
    [Key(7)] public uint Key2;
    [Key(8)] public uint Key3;
    [Key(9)] public uint Key4;
    [Key(10)] public string? ContentsForUpdate;
}

/// <summary>Opens a conversation by naming the versions of client and protocol.</summary>
[MessagePackObject]
public sealed class Handshake2Req : Protocol<Handshake2Res>
{
    [Key(1)] public ushort[]? ProtocolVersion = HandshakeReq.PROTOCOL_VERSION;
    [Key(2)] public ushort[]? ClientVersion;
    [Key(3)] public string? Language;
    [Key(4)] public MarketType MarketType;
}

/// <summary>The verdicts on both versions, and the key for signing in.</summary>
[MessagePackObject]
public sealed class Handshake2Res : ProtocolRes
{
    [Key(2)] public VersionCheck ProtocolVersionCheck;
    [Key(3)] public ushort[]? ProtocolVersion;
    [Key(4)] public VersionCheck ClientVersionCheck;
    [Key(5)] public ushort[]? ClientVersion;
    [Key(6)] public uint Key1;
    [Key(7)] public uint Key2;
    [Key(8)] public uint Key3;
    [Key(9)] public uint Key4;

    /// <summary>The text of the update popup, in which a vertical bar breaks the line.</summary>
    [Key(10)] public string? ContentsForUpdate;
}
