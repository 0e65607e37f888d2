using MessagePack;
using Shared;
using Tolvan;

namespace TolvanBattle;

/// <summary>Measures the way to a server location, on a connection of its own.</summary>
[MessagePackObject]
public sealed class CheckPing : Protocol;

/// <summary>Ends the measurement of a server location.</summary>
[MessagePackObject]
public sealed class CheckPong : Protocol;

/// <summary>The server's time, by which a client corrects its clock.</summary>
[MessagePackObject]
public sealed class Alive : Protocol
{
    [Key(1)] public DateTime ServerUTCNow;
}

/// <summary>The refusal of a request, in place of its answer.</summary>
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

/// <summary>Accepts the connection, with its own key and its id in the battle.</summary>
[MessagePackObject]
public sealed class AuthA : Protocol
{
    [Key(1)] public string? RemoteKey;
    [Key(2)] public int RemoteId;
}

/// <summary>The account has connected from somewhere else.</summary>
[MessagePackObject]
public sealed class DuplicateUser : Protocol;

/// <summary>Keeps the connection alive and reports its last round trip.</summary>
[MessagePackObject]
public sealed class Ping : Protocol
{
    [Key(1)] public int pingMillisecond;
}

/// <summary>Answers a ping; a client that misses it reconnects.</summary>
[MessagePackObject]
public sealed class Pong : Protocol;

/// <summary>Asks for a text to be sent back.</summary>
[MessagePackObject]
public sealed class EchoQ : Protocol
{
    [Key(1)] public string? Message;
}

/// <summary>The text that was asked back.</summary>
[MessagePackObject]
public sealed class EchoA : Protocol
{
    [Key(1)] public string? Message;
}

/// <summary>Whether a client enters for the first time, after signing in again or after losing its connection.</summary>
public enum eReconnectType : sbyte
{
    None = 0,
    Reconnect_In_Login = 1,
    Reconnect_In_Game = 2,
}

/// <summary>Joins the battle that the match server named.</summary>
[MessagePackObject]
public sealed class MatchEnterQ : Protocol
{
    [Key(1)] public long BattleIdx;
    [Key(2)] public eReconnectType ReconnectType;
}

/// <summary>Whether the player is in, and the battle's group key.</summary>
[MessagePackObject]
public sealed class MatchEnterA : Protocol
{
    [Key(1)] public Result result;
    [Key(2)] public string? RoomKey;
}

/// <summary>Asks for the whole state of the battle.</summary>
[MessagePackObject]
public sealed class SyncAllQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
}

/// <summary>The whole state of a running battle, for a client that has reconnected.</summary>
[MessagePackObject]
public sealed class SyncAllA : Protocol
{
    [Key(1)] public DateTime StartServerTime;
    [Key(2)] public DateTime CurrentServerTime;
    [Key(3)] public HeroInfoZone? MyHeroInfoZone;
    [Key(4)] public HeroInfoExtra? MyHeroInfoExtra;
    [Key(5)] public List<DeadHeroInfo>? DeadHeroInfos;
    [Key(6)] public DateTime SupplyActiveTime;
    [Key(7)] public List<MapServerCreditInfo>? MinimapExposeServerCredits;

    /// <summary>The play items in each hero's slots.</summary>
    [Key(8)] public Dictionary<short, List<int>>? HeroPlayItemSlotInfos;

    [Key(9)] public Dictionary<short, HeroBattleInfo>? HeroBattleInfos;
    [Key(10)] public Dictionary<sbyte, int>? TeamDeathMatchScores;
    [Key(11)] public bool IsSuddenDeath;
    [Key(12)] public int GMChallengeScheduleId;
    [Key(13)] public int RankingTwoScheduleId;

    /// <summary>The safe zone, if the map has one.</summary>
    [Key(14)] public LimitZoneChange? LimitZone;

    /// <summary>Event monsters that the player has killed in this battle.</summary>
    [Key(15)] public int MyEventMonsterKillCnt;

    [Key(16)] public RoundSyncAllInfo? RoundSyncAllInfo;
}

/// <summary>A developer's command.</summary>
[MessagePackObject]
public sealed class CheatQ : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public eBattleCheatType BattleCheatType;
    [Key(3)] public int IValue;
    [Key(4)] public sbyte Slot;
}

/// <summary>Repeats a developer's command that was carried out.</summary>
[MessagePackObject]
public sealed class CheatA : Protocol
{
    [Key(1)] public short DoHeroIndex;
    [Key(2)] public eBattleCheatType BattleCheatType;
    [Key(3)] public int IValue;
    [Key(4)] public sbyte Slot;
}
