using MessagePack;
using Shared;
using Tolvan;

namespace TolvanMatch;

/// <summary>Keeps the connection alive.</summary>
[MessagePackObject]
public sealed class Alive : Protocol;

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

/// <summary>Accepts the connection, with its own key.</summary>
[MessagePackObject]
public sealed class AuthA : Protocol
{
    [Key(1)] public string? RemoteKey;
    [Key(2)] public int RemoteId;
    [Key(3)] public bool NowBattle;

    /// <summary>The account already waits for a match.</summary>
    [Key(4)] public bool NowMatch;
}
