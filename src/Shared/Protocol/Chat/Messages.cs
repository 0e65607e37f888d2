/*
 * Carries the chat traffic between client and server: sign-in, signs of life, channels, lines,
 * commands and announcements. Each body is a MessagePack array whose slot 0 is the id inherited
 * from Protocol, so the fields here begin at key 1. The base constructor finds that id by the
 * class's own name, so renaming a class means renaming its ProtocolId entry too. UnionFormatter
 * discovers the classes by reflection and creates one of each, so they need a constructor without
 * parameters.
 */
using MessagePack;
using Shared;
using Tolvan;

namespace TolvanChat;

[MessagePackObject]
public sealed class Alive : Protocol;

[MessagePackObject]
public sealed class ReqError : Protocol
{
    [Key(1)] public ProtocolId ReqId;
    [Key(2)] public Result ReqResult;

    /// <summary>
    /// Gives, for a refused ChatToAllQ, "ReqError ProtocolId : ChatToAllQ.  Result : " and then the
    /// result.
    /// </summary>
    public override string ToString() => Refusal.Describe(ReqId, ReqResult);
}

[MessagePackObject]
public sealed class AuthQ : Protocol
{
    [Key(1)] public string? AccountPass;
    [Key(2)] public long Suid;
}

/// <summary>
/// Still belongs to the Common key slot, because its id, 104, is the last that Frames.SlotOf puts
/// there; EchoQ, at 201, already gets Remote.
/// </summary>
[MessagePackObject]
public sealed class AuthA : Protocol
{
    [Key(1)] public string? RemoteKey;
    [Key(2)] public int RemoteId;
}

/// <summary>
/// With no field of its own, its body is an array of just the inherited id.
/// </summary>
[MessagePackObject]
public sealed class EchoQ : Protocol;

[MessagePackObject]
public sealed class EchoA : Protocol;

[MessagePackObject]
public sealed class Ping : Protocol;

[MessagePackObject]
public sealed class Pong : Protocol;

[MessagePackObject]
public sealed class ChannelEnterQ : Protocol
{
    [Key(1)] public byte LanguageType;
    [Key(2)] public byte Channel;
}

[MessagePackObject]
public sealed class ChannelEnterA : Protocol
{
    [Key(1)] public byte LanguageType;
    [Key(2)] public byte Channel;
    [Key(3)] public string? RoomKey;
}

[MessagePackObject]
public sealed class ChannelLeaveQ : Protocol;

[MessagePackObject]
public sealed class ChannelLeaveA : Protocol;

[MessagePackObject]
public sealed class ChatRecvOptionQ : Protocol
{
    [Key(1)] public ushort ChatRecvOption;
}

[MessagePackObject]
public sealed class ChatToUserQ : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    /// <summary>
    /// The receiver sits at key 4, where ChatToUser has PlayerId; the two bodies have the same
    /// shape, and the union key tells them apart.
    /// </summary>
    [Key(4)] public long ToPlayerId;
}

[MessagePackObject]
public sealed class ChatToUser : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long PlayerId;
}

[MessagePackObject]
public sealed class ChatToAllQ : Protocol
{
    [Key(1)] public string? Text;
    /// <summary>
    /// Sits at key 2 here but at key 5 in ChatToAll, which also carries nickname, league and player
    /// id.
    /// </summary>
    [Key(2)] public bool IsLink;
}

[MessagePackObject]
public sealed class ChatToAll : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long PlayerId;
    [Key(5)] public bool IsLink;
}

[MessagePackObject]
public sealed class ChatToChannelQ : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
}

[MessagePackObject]
public sealed class ChatToChannel : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long PlayerId;
}

[MessagePackObject]
public sealed class MsgToUserQ : Protocol
{
    /// <summary>
    /// Holds the Base64 text that CustomChatCommand.ToText makes; its Parse throws a
    /// FormatException for text that is not Base64.
    /// </summary>
    [Key(1)] public string? Msg;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long ToPlayerId;
}

[MessagePackObject]
public sealed class MsgToUser : Protocol
{
    [Key(1)] public string? Msg;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long PlayerId;
}

[MessagePackObject]
public sealed class BroadcastEquipTpGet : Protocol
{
    [Key(1)] public string? Nickname;
    [Key(2)] public int EquipId;
    [Key(3)] public eEquipTpGetType EquipTpGetType;
}

[MessagePackObject]
public sealed class BroadcastEquipAwakening : Protocol
{
    [Key(1)] public string? Nickname;
    [Key(2)] public int EquipId;
    [Key(3)] public byte Awakening;
}
