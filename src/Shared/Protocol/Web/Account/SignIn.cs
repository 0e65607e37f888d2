using System.Diagnostics.CodeAnalysis;
using MessagePack;
using Shared;
using Tolvan;

namespace TolvanGame;

/// <summary>What every way of signing in begins with.</summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class SignInReq : Protocol<SignInRes>
{
    [Key(1)] public bool NeedToRecoverFromQuarantine;

    /// <summary>The pass that the device keeps, or the marker that asks for a new account.</summary>
    [Key(2)] public string? AccountPass;

    [Key(3)] public LinkOption Link;

    /// <summary>The device's id.</summary>
    [Key(4)] public string? Duid;

    /// <summary>The device's advertising id.</summary>
    [Key(5)] public string? Adid;

    [Key(6)] public string? Telecom;
}

/// <summary>What every successful sign-in hands out.</summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class SignInRes : ProtocolRes
{
    /// <summary>The pass to keep for the next sign-in.</summary>
    [Key(2)] public string? AccountPass;

    /// <summary>The player's id.</summary>
    [Key(3)] public long Suid;

    /// <summary>Heads every later request, and the session's key is derived from it.</summary>
    [Key(4)] public uint Hash;
}

/// <summary>Signs in with the device's own account, as a guest does.</summary>
[MessagePackObject]
public sealed class AuthReq : SignInReq, IDeviceDescription
{
    [Key(7)] public string? Nickname;
    [Key(8)] public MarketType Market { get; set; }
    [Key(9)] public OsType Os { get; set; }
    [Key(10)] public string? ClientVersion { get; set; }
    [Key(11)] public string? DeviceInfo { get; set; }
    [Key(13)] public ReservedFlag Reserved;
    [Key(14)] public string? Language { get; set; }
    [Key(15)] public TimeSpan? UtcOffset;
    [Key(16)] public string? TransferCode;
}

/// <summary>The session, or why the account cannot be played.</summary>
[MessagePackObject]
public sealed class AuthRes : SignInRes, IAccountStanding
{
    [Key(5)] public AccountType AccountType;
    [Key(6)] public HashSet<AccountType>? AllAccountTypes { get; set; }
    [Key(7)] public AccountType LocalAccountType;
    [Key(8)] public string? LocalAccountId;
    [Key(9)] public string? LocalAccountName;
    [Key(10)] public byte[]? ExtraData;
    [Key(11)] public long BlockedSuid { get; set; }
    [Key(12)] public BlockType BlockType { get; set; }
    [Key(13)] public DateTime? BlockStartTime;
    [Key(14)] public TimeSpan BlockRemainTime { get; set; }
    [Key(15)] public WithdrawState WithdrawState { get; set; }
    [Key(16)] public TimeSpan WithdrawRemainTime { get; set; }
    [Key(17)] public byte[]? SubMetaData;
}

/// <summary>Signs in by player id alone, unenciphered; no client sends it.</summary>
[MessagePackObject]
public sealed class AuthSuidReq : Protocol<AuthSuidRes>
{
    [Key(1)] public long Suid;
}

/// <summary>The session of the player that was named.</summary>
[MessagePackObject]
public sealed class AuthSuidRes : SignInRes
{
    [Key(5)] public AccountType AccountType;
    [Key(6)] public long BlockedSuid;
    [Key(7)] public BlockType BlockType;
    [Key(8)] public TimeSpan BlockRemainTime;
    [Key(9)] public WithdrawState WithdrawState;
    [Key(10)] public TimeSpan WithdrawRemainTime;
}

/// <summary>Signs in only to get a token for moving the account.</summary>
[MessagePackObject]
public sealed class AuthAndCreateTransferTokenReq : Protocol<AuthAndCreateTransferTokenRes>
{
    [Key(1)] public string? AccountPass;
    [Key(2)] public string? Duid;
    [Key(3)] public string? Adid;
    [Key(4)] public string? Telecom;
    [Key(5)] public MarketType Market;
    [Key(6)] public OsType Os;
    [Key(7)] public string? ClientVersion;
    [Key(8)] public string? DeviceInfo;
    [Key(9)] public string? Language;
    [Key(10)] public string? UserId;
    [Key(11)] public string? AccessToken;
    [Key(12)] public AccountType LoginType;
    [Key(13)] public GameCenterPlayer? TeamPlayer;
    [Key(14)] public GameCenterPlayer? DeprecatedPlayer;
}

/// <summary>The transfer token and its lifetime.</summary>
[MessagePackObject]
public sealed class AuthAndCreateTransferTokenRes : ProtocolRes
{
    [Key(2)] public string? TransferToken;
    [Key(3)] public int TokenExpireTimeSecond;
}
