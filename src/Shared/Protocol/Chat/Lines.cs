using MessagePack;
using Tolvan;

namespace TolvanChat;

/// <summary>Says a line in the channel.</summary>
[MessagePackObject]
public sealed class ChatToChannelQ : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
}

/// <summary>A line said in the channel.</summary>
[MessagePackObject]
public sealed class ChatToChannel : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long PlayerId;
}

/// <summary>Says a line to all players, for one of the sender's allowance.</summary>
[MessagePackObject]
public sealed class ChatToAllQ : Protocol
{
    [Key(1)] public string? Text;

    /// <summary>The line advertises a room: its number, a colon and the text key of its server's name.</summary>
    [Key(2)] public bool IsLink;
}

/// <summary>A line said to all players.</summary>
[MessagePackObject]
public sealed class ChatToAll : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long PlayerId;

    /// <summary>The line advertises a room: its number, a colon and the text key of its server's name.</summary>
    [Key(5)] public bool IsLink;
}

/// <summary>Whispers to one player.</summary>
[MessagePackObject]
public sealed class ChatToUserQ : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long ToPlayerId;
}

/// <summary>A line whispered to this player.</summary>
[MessagePackObject]
public sealed class ChatToUser : Protocol
{
    [Key(1)] public string? Text;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long PlayerId;
}

/// <summary>Passes a command, such as an invitation, to another player's client.</summary>
[MessagePackObject]
public sealed class MsgToUserQ : Protocol
{
    [Key(1)] public string? Msg;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long ToPlayerId;
}

/// <summary>A command from another player's client.</summary>
[MessagePackObject]
public sealed class MsgToUser : Protocol
{
    [Key(1)] public string? Msg;
    [Key(2)] public string? Nickname;
    [Key(3)] public byte League;
    [Key(4)] public long PlayerId;
}

/// <summary>Announces that a player has got rare equipment.</summary>
[MessagePackObject]
public sealed class BroadcastEquipTpGet : Protocol
{
    [Key(1)] public string? Nickname;
    [Key(2)] public int EquipId;
    [Key(3)] public eEquipTpGetType EquipTpGetType;
}

/// <summary>Announces that a player's equipment has awakened.</summary>
[MessagePackObject]
public sealed class BroadcastEquipAwakening : Protocol
{
    [Key(1)] public string? Nickname;
    [Key(2)] public int EquipId;
    [Key(3)] public byte Awakening;
}
