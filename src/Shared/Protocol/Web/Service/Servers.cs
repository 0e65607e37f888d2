using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>Asks where battles can be played.</summary>
[MessagePackObject]
public sealed class ServerLocationReq : Protocol<ServerLocationRes>
{
    [Key(1)] public sbyte ServerZone;
}

/// <summary>The locations to choose from, and the one that the server assigns.</summary>
[MessagePackObject]
public sealed class ServerLocationRes : ProtocolRes
{
    [Key(2)] public List<ServerLocationInfo>? ServerLocations;
    [Key(3)] public sbyte ServerZone;
}

/// <summary>Asks for a match server.</summary>
[MessagePackObject]
public sealed class MatchConnectReq : Protocol<MatchConnectRes>;

/// <summary>The match server's address and the key text for reaching it.</summary>
[MessagePackObject]
public sealed class MatchConnectRes : ProtocolRes
{
    [Key(2)] public string? MatchServer;
    [Key(3)] public int MatchPort;
    [Key(4)] public string? MatchKey;
}

/// <summary>Asks which chat channels there are.</summary>
[MessagePackObject]
public sealed class ChatChannelListReq : Protocol<ChatChannelListRes>;

/// <summary>The chat channels of all languages.</summary>
[MessagePackObject]
public sealed class ChatChannelListRes : ProtocolRes
{
    [Key(2)] public List<ChatChannelInfo>? Channels;
}

/// <summary>Asks for the chat server of a language and channel.</summary>
[MessagePackObject]
public sealed class ChatConnectReq : Protocol<ChatConnectRes>
{
    [Key(1)] public byte LanguageType;
    [Key(2)] public byte Channel;
}

/// <summary>The channel granted, with its server's address and key text.</summary>
[MessagePackObject]
public sealed class ChatConnectRes : ProtocolRes
{
    [Key(2)] public byte LanguageType;
    [Key(3)] public byte Channel;
    [Key(4)] public string? ChatServer;
    [Key(5)] public int ChatPort;
    [Key(6)] public string? ChatKey;
}

/// <summary>Asks how busy the battle modes are.</summary>
[MessagePackObject]
public sealed class BattleCurrentReq : Protocol<BattleCurrentRes>;

/// <summary>The players and battles of each mode.</summary>
[MessagePackObject]
public sealed class BattleCurrentRes : ProtocolRes
{
    [Key(2)] public int UserCount;
    [Key(3)] public BattleModeCurrentInfo[]? BattleModeCurrentInfos;
}

/// <summary>The way back into a battle that is still running.</summary>
[MessagePackObject]
public sealed class ReconnectBattleServerInfo
{
    [Key(0)] public string? BattleServer;
    [Key(1)] public int BattlePort;
    [Key(2)] public string? BattleKey;
    [Key(3)] public long BattleIdx;
}

/// <summary>The way back into a team room that the player still belongs to.</summary>
[MessagePackObject]
public sealed class ReconnectMatchServerInfo
{
    [Key(0)] public string? MatchServer;
    [Key(1)] public int MatchPort;
    [Key(2)] public string? MatchKey;
    [Key(3)] public string? RoomCode;
}
