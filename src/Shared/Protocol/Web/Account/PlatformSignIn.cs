using System.Diagnostics.CodeAnalysis;
using MessagePack;
using Shared;
using Tolvan;

namespace TolvanGame;

/// <summary>The answer to a sign-in with an outside account, which may ask the player to link or to choose.</summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class LinkedSignInRes : SignInRes, IAccountStanding
{
    [Key(5)] public HashSet<AccountType>? AllAccountTypes { get; set; }

    /// <summary>With such a question: the kind of the account that is on the device.</summary>
    [Key(6)] public AccountType LocalAccountType;

    [Key(7)] public string? LocalAccountId;
    [Key(8)] public string? LocalAccountName;

    /// <summary>With the question which account to keep: the encoded <see cref="AuthInfos"/>.</summary>
    [Key(9)] public byte[]? ExtraData;

    [Key(10)] public long BlockedSuid { get; set; }
    [Key(11)] public BlockType BlockType { get; set; }
    [Key(12)] public DateTime? BlockStartTime;
    [Key(13)] public TimeSpan BlockRemainTime { get; set; }
    [Key(14)] public WithdrawState WithdrawState { get; set; }
    [Key(15)] public TimeSpan WithdrawRemainTime { get; set; }
}

/// <summary>The answer that all platforms' sign-ins share.</summary>
[MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class PlatformSignInRes : LinkedSignInRes
{
    [Key(16)] public byte[]? SubMetaData;
}

/// <summary>Signs in with Google Play Games.</summary>
[MessagePackObject]
public sealed class AuthGoogleReq : SignInReq, IDeviceDescription
{
    [Key(7)] public string? AuthCode;
    [Key(8)] public string? Name;
    [Key(9)] public MarketType Market { get; set; }
    [Key(10)] public OsType Os { get; set; }
    [Key(11)] public string? ClientVersion { get; set; }
    [Key(12)] public string? DeviceInfo { get; set; }
    [Key(14)] public ReservedFlag Reserved;
    [Key(15)] public string? Language { get; set; }
    [Key(16)] public TimeSpan? UtcOffset;
    [Key(17)] public string? TransferCode;
}

/// <summary>The outcome of a Google Play Games sign-in.</summary>
[MessagePackObject]
public sealed class AuthGoogleRes : PlatformSignInRes;

/// <summary>Signs in with Facebook.</summary>
[MessagePackObject]
public sealed class AuthFacebookReq : SignInReq, IDeviceDescription
{
    [Key(7)] public long UserId;
    [Key(8)] public string? AccessToken;
    [Key(9)] public string? Name;
    [Key(10)] public MarketType Market { get; set; }
    [Key(11)] public OsType Os { get; set; }
    [Key(12)] public string? ClientVersion { get; set; }
    [Key(13)] public string? DeviceInfo { get; set; }
    [Key(15)] public ReservedFlag Reserved;
    [Key(16)] public string? Language { get; set; }
    [Key(17)] public TimeSpan? UtcOffset;
    [Key(18)] public string? TransferCode;
}

/// <summary>The outcome of a Facebook sign-in.</summary>
[MessagePackObject]
public sealed class AuthFacebookRes : PlatformSignInRes;

/// <summary>Signs in with a Steam session ticket.</summary>
[MessagePackObject]
public sealed class AuthSteamReq : SignInReq, IDeviceDescription
{
    [Key(7)] public ulong SteamId;
    [Key(8)] public byte[]? SessionTicket;
    [Key(9)] public string? Name;
    [Key(10)] public MarketType Market { get; set; }
    [Key(11)] public OsType Os { get; set; }
    [Key(12)] public string? ClientVersion { get; set; }
    [Key(13)] public string? DeviceInfo { get; set; }
    [Key(15)] public ReservedFlag Reserved;
    [Key(16)] public string? Language { get; set; }
    [Key(17)] public TimeSpan? UtcOffset;
    [Key(18)] public string? TransferCode;
}

/// <summary>The outcome of a Steam sign-in.</summary>
[MessagePackObject]
public sealed class AuthSteamRes : PlatformSignInRes;

/// <summary>Signs in with an Apple ID.</summary>
[MessagePackObject]
public sealed class AuthAppleIdReq : SignInReq, IDeviceDescription
{
    [Key(7)] public string? IdentityToken;
    [Key(8)] public string? AuthCode;
    [Key(9)] public string? AppleId;
    [Key(10)] public string? Name;
    [Key(11)] public string? Email;
    [Key(12)] public MarketType Market { get; set; }
    [Key(13)] public OsType Os { get; set; }
    [Key(14)] public string? ClientVersion { get; set; }
    [Key(15)] public string? DeviceInfo { get; set; }
    [Key(17)] public ReservedFlag Reserved;
    [Key(18)] public string? Language { get; set; }
    [Key(19)] public TimeSpan? UtcOffset;
    [Key(20)] public string? TransferCode;
    [Key(21)] public string? BundleId;
}

/// <summary>The outcome of an Apple ID sign-in.</summary>
[MessagePackObject]
public sealed class AuthAppleIdRes : PlatformSignInRes;

/// <summary>Signs in with Game Center.</summary>
[MessagePackObject]
public sealed class AuthAppleReq : SignInReq, IDeviceDescription
{
    [Key(7)] public GameCenterPlayer? TeamPlayer;
    [Key(8)] public GameCenterPlayer? DeprecatedPlayer;
    [Key(9)] public string? Name;
    [Key(10)] public MarketType Market { get; set; }
    [Key(11)] public OsType Os { get; set; }
    [Key(12)] public string? ClientVersion { get; set; }
    [Key(13)] public string? DeviceInfo { get; set; }
    [Key(15)] public ReservedFlag Reserved;
    [Key(16)] public string? Language { get; set; }
    [Key(17)] public TimeSpan? UtcOffset;
    [Key(18)] public string? TransferCode;
}

/// <summary>The outcome of a Game Center sign-in.</summary>
[MessagePackObject]
public sealed class AuthAppleRes : PlatformSignInRes;

/// <summary>A Game Center player with the proof of who they are.</summary>
[MessagePackObject]
public sealed class GameCenterPlayer
{
    [Key(0)] public string? Id;
    [Key(1)] public string? Alias;
    [Key(2)] public GameCenterSignature? Signature;
}

/// <summary>Game Center's proof of a player's identity.</summary>
[MessagePackObject]
public sealed class GameCenterSignature
{
    [Key(0)] public string? PublicKeyUrl;
    [Key(1)] public string? Signature;
    [Key(2)] public long Timestamp;
    [Key(3)] public string? Salt;
}

/// <summary>Signs in with a Tolvan ID and the code that was mailed to it.</summary>
[MessagePackObject]
public sealed class AuthTolvanIdReq : SignInReq, IDeviceDescription
{
    [Key(7)] public string? NewAccountPass;
    [Key(8)] public string? Email;
    [Key(9)] public string? VerifyCode;
    [Key(10)] public string? Name;
    [Key(11)] public MarketType Market { get; set; }
    [Key(12)] public OsType Os { get; set; }
    [Key(13)] public string? ClientVersion { get; set; }
    [Key(14)] public string? DeviceInfo { get; set; }
    [Key(16)] public ReservedFlag Reserved;
    [Key(17)] public string? Language { get; set; }
    [Key(18)] public TimeSpan? UtcOffset;
    [Key(19)] public string? TransferCode;
}

/// <summary>The outcome of a Tolvan ID sign-in.</summary>
[MessagePackObject]
public sealed class AuthTolvanIdRes : PlatformSignInRes;

/// <summary>Signs in with the account of the Kelvo edition.</summary>
[MessagePackObject]
public sealed class AuthKelvoReq : SignInReq, IDeviceDescription
{
    [Key(7)] public string? Name;
    [Key(8)] public MarketType Market { get; set; }
    [Key(9)] public OsType Os { get; set; }
    [Key(10)] public string? ClientVersion { get; set; }
    [Key(11)] public string? DeviceInfo { get; set; }
    [Key(13)] public ReservedFlag Reserved;
    [Key(14)] public string? Language { get; set; }
    [Key(15)] public TimeSpan? UtcOffset;
    [Key(16)] public string? TransferCode;
    [Key(17)] public string? UserId;
    [Key(18)] public string? SessionId;
    [Key(19)] public string? GcKey;
    [Key(20)] public string? SocialUrl;
}

/// <summary>The outcome of a Kelvo sign-in, with any change of region.</summary>
[MessagePackObject]
public sealed class AuthKelvoRes : LinkedSignInRes
{
    [Key(16)] public bool ReturnedHome;
    [Key(17)] public string? FromRegion;
    [Key(18)] public string? ToRegion;
    [Key(19)] public bool IsGuest;
}
