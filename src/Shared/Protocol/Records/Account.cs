using MessagePack;
using Shared;

namespace Tolvan;

/// <summary>The kind of account that a player signs in with; a retired kind is its live kind plus 10.</summary>
public enum AccountType : sbyte
{
    All = -1,
    None = 0,
    AppleGameCenter = 1,
    GooglePlay = 2,
    Facebook = 3,
    Steam = 4,
    AppleId = 5,
    GameCenterTeam = 6,
    Kelvo = 7,
    TolvanId = 8,
    Deprecated = 10,
    DeprecatedAppleGameCenter = 11,
    DeprecatedGooglePlay = 12,
    DeprecatedFacebook = 13,
    DeprecatedSteam = 14,
    DeprecatedAppleId = 15,
    DeprecatedGameCenterTeam = 16,
    DeprecatedKelvo = 17,
    DeprecatedTolvanId = 18,
    End = 19,
}

/// <summary>What a platform sign-in does about the account that is already on the device.</summary>
public enum LinkOption
{
    None = 0,

    /// <summary>Keep the device's account.</summary>
    Local = 1,

    /// <summary>Change to the account that the platform account belongs to.</summary>
    Auth = 2,

    /// <summary>Link the platform account to the device's account.</summary>
    Link = 3,
}

/// <summary>Why an account is blocked.</summary>
public enum BlockType
{
    None = 0,
    UnauthorizedProgram = 1,
    MisusingBug = 2,
    Abusing = 3,
    InvalidPurchase = 4,
    BadManner = 5,
    InvalidPurchaseUnderMinor = 6,
    RefundAbusing = 7,
    RefundAbusingNoRevival = 8,
    DeviceMultiAccount = 9,
    Modulated = 20,
    Rooting = 21,
    Reserve_03 = 22,
    Reserve_04 = 23,
    FreeBlock = 99,
    End = 100,
}

/// <summary>How far the check of a player's age has come.</summary>
public enum AgeCheckState : sbyte
{
    WaitingForCheck = -2,
    Required = -1,
    None = 0,
    Checked = 1,
    NotRequired = 2,
    Prehistoric = 3,
    End = 4,
}

/// <summary>The summary of an account, shown when the player must choose between two.</summary>
[MessagePackObject]
public sealed class AuthInfo
{
    [Key(0)] public AccountType AccountType;
    [Key(1)] public string? Nickname;
    [Key(2)] public long Gold;
    [Key(3)] public int Cash;
    [Key(4)] public byte League;
}

/// <summary>The two accounts that a sign-in offers to choose from.</summary>
[MessagePackObject]
public sealed class AuthInfos
{
    /// <summary>The account kept on this device.</summary>
    [Key(0)] public AuthInfo? Local;

    /// <summary>The account that the platform sign-in points to.</summary>
    [Key(1)] public AuthInfo? Remote;

    public static AuthInfos? GetAuthInfos(byte[] bytes) => Codec.Decode<AuthInfos>(bytes);
}
