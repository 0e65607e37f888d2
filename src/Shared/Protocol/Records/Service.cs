using MessagePack;

namespace Tolvan;

/// <summary>The store that a client was installed from.</summary>
public enum MarketType
{
    None = 0,
    AppleStore = 1,
    GooglePlay = 2,
    Steam = 3,
    OneStore = 4,
    SamsungStore = 5,
    All = 100,
    End = 101,
}

/// <summary>The operating system of a device.</summary>
public enum OsType
{
    None = 0,
    iOS = 1,
    Android = 2,
    OSX = 3,
    Windows = 4,
    Linux = 5,
    All = 100,
    End = 101,
}

/// <summary>Who publishes an edition of the game.</summary>
public enum PublisherType : sbyte
{
    None = 0,
    Tolvan = 1,
    Kelvo = 2,
    End = 3,
}

/// <summary>The server's verdict on a version at the handshake.</summary>
public enum VersionCheck
{
    None = 0,
    Ok = 1,
    UpdateRecommended = 2,
    UpdateRequired = 3,
    End = 4,
}

/// <summary>How a server notice is shown: an urgent one is red and cannot be closed.</summary>
public enum BannerType
{
    None = 0,
    Normal = 1,
    Urgent = 2,
}

/// <summary>A language on the wire, numbered unlike the options' languages: convert by name.</summary>
public enum Language
{
    Unknown = 0,
    Afrikaans = 1,
    Arabic = 2,
    Basque = 3,
    Belarusian = 4,
    Bulgarian = 5,
    Catalan = 6,
    Chinese = 7,
    Czech = 8,
    Danish = 9,
    Dutch = 10,
    English = 11,
    Estonian = 12,
    Faroese = 13,
    Finnish = 14,
    French = 15,
    German = 16,
    Greek = 17,
    Hebrew = 18,
    Icelandic = 19,
    Indonesian = 20,
    Italian = 21,
    Japanese = 22,
    Korean = 23,
    Latvian = 24,
    Lithuanian = 25,
    Norwegian = 26,
    Polish = 27,
    Portuguese = 28,
    Romanian = 29,
    Russian = 30,
    SerboCroatian = 31,
    Slovak = 32,
    Slovenian = 33,
    Spanish = 34,
    Swedish = 35,
    Thai = 36,
    Turkish = 37,
    Ukrainian = 38,
    Vietnamese = 39,
    ChineseSimplified = 40,
    ChineseTraditional = 41,
    Hungarian = 42,
}

/// <summary>A battle-server location that the player can choose.</summary>
[MessagePackObject]
public sealed class ServerLocationInfo
{
    [Key(0)] public sbyte ServerZone;

    /// <summary>The text key of the location's name.</summary>
    [Key(1)] public string? NameKey;

    [Key(2)] public string? PingUrl;
    [Key(3)] public ushort PingPort;

    /// <summary>The key text of the connection that measures the ping.</summary>
    [Key(4)] public string? ClientToBattleEncKey;

    /// <summary>The round trip that the client measured, in milliseconds; negative when there was no answer.</summary>
    [IgnoreMember] public int PingSpeed;
}

/// <summary>How busy one battle mode is.</summary>
[MessagePackObject]
public sealed class BattleModeCurrentInfo
{
    [Key(0)] public int BattleModeId;
    [Key(1)] public int UserCount;
    [Key(2)] public int BattleCount;
    [Key(3)] public int UserSlotCount;
}

/// <summary>A chat channel within one chat language.</summary>
[MessagePackObject]
public sealed class ChatChannelInfo
{
    [Key(0)] public byte LanguageType;
    [Key(1)] public byte Channel;
    [Key(2)] public string? Name;
}

/// <summary>A part of the game that the server opens for a time.</summary>
public enum eContentsOpenType : byte
{
    None = 0,
    Arena = 1,
}

/// <summary>The time in which a part of the game is open, both ends included.</summary>
[MessagePackObject]
public sealed class ContentsOpenInfo
{
    [Key(0)] public eContentsOpenType Type;
    [Key(1)] public DateTime StartTime;
    [Key(2)] public DateTime EndTime;
}
