using MessagePack;
using Shared;
using Tolvan;

namespace TolvanChat;

/// <summary>Keeps the connection alive.</summary>
[MessagePackObject]
public sealed class Alive : Protocol;

/// <summary>The refusal of a request.</summary>
[MessagePackObject]
public sealed class ReqError : Protocol
{
    [Key(1)] public ProtocolId ReqId;
    [Key(2)] public Result ReqResult;

    public override string ToString() => Refusal.Describe(ReqId, ReqResult);
}

/// <summary>Names the player of a new connection.</summary>
[MessagePackObject]
public sealed class AuthQ : Protocol
{
    [Key(1)] public string? AccountPass;
    [Key(2)] public long Suid;
}

/// <summary>Accepts the connection, with its own key.</summary>
[MessagePackObject]
public sealed class AuthA : Protocol
{
    [Key(1)] public string? RemoteKey;
    [Key(2)] public int RemoteId;
}

/// <summary>Asks for a sign of life.</summary>
[MessagePackObject]
public sealed class EchoQ : Protocol;

/// <summary>The sign of life that was asked for.</summary>
[MessagePackObject]
public sealed class EchoA : Protocol;

/// <summary>Measures the round trip.</summary>
[MessagePackObject]
public sealed class Ping : Protocol;

/// <summary>Ends the measurement of the round trip.</summary>
[MessagePackObject]
public sealed class Pong : Protocol;

/// <summary>Joins a channel of a chat language.</summary>
[MessagePackObject]
public sealed class ChannelEnterQ : Protocol
{
    [Key(1)] public byte LanguageType;
    [Key(2)] public byte Channel;
}

/// <summary>The channel that was joined, and its group key.</summary>
[MessagePackObject]
public sealed class ChannelEnterA : Protocol
{
    [Key(1)] public byte LanguageType;
    [Key(2)] public byte Channel;
    [Key(3)] public string? RoomKey;
}

/// <summary>Leaves the channel before changing servers.</summary>
[MessagePackObject]
public sealed class ChannelLeaveQ : Protocol;

/// <summary>The player has left the channel.</summary>
[MessagePackObject]
public sealed class ChannelLeaveA : Protocol;

/// <summary>Chooses which kinds of line to receive.</summary>
[MessagePackObject]
public sealed class ChatRecvOptionQ : Protocol
{
    [Key(1)] public ushort ChatRecvOption;
}
