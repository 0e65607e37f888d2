using MessagePack;
using Tolvan;

namespace TolvanGame;

/// <summary>What to do about deleting an account.</summary>
public enum WithdrawAction
{
    None = 0,
    Check = 1,
    Withdraw = 2,
    Cancel = 3,
    End = 4,
}

/// <summary>How far the deletion of an account has come.</summary>
public enum WithdrawState
{
    None = 0,
    Withdrawing = 1,
    Withdrawn = 2,
    End = 3,
}

/// <summary>Asks for the account's deletion, or takes that back.</summary>
[MessagePackObject]
public sealed class WithdrawReq : Protocol<WithdrawRes>
{
    [Key(1)] public WithdrawAction Action;
}

/// <summary>The state of the deletion and the time left to cancel it.</summary>
[MessagePackObject]
public sealed class WithdrawRes : ProtocolRes
{
    [Key(2)] public WithdrawState State;
    [Key(3)] public TimeSpan RemainTime;
}

/// <summary>What a token is made for.</summary>
public enum eTokenKind
{
    None = 0,
    Agora = 1,
    AccountTransfer = 2,
    Max = 3,
}

/// <summary>Asks for a short-lived token.</summary>
[MessagePackObject]
public sealed class CreateTokenReq : Protocol<CreateTokenRes>
{
    [Key(1)] public eTokenKind Kind;
    [Key(2)] public string? ContentValue;
}

/// <summary>The token and its lifetime.</summary>
[MessagePackObject]
public sealed class CreateTokenRes : ProtocolRes
{
    [Key(2)] public string? Token;
    [Key(3)] public int TokenExpireTimeSecond;
}

/// <summary>Begins to move an account here by its transfer token.</summary>
[MessagePackObject]
public sealed class LinkAccountTransferReq : Protocol<LinkAccountTransferRes>
{
    [Key(1)] public string? TransferToken;
}

/// <summary>The two accounts to choose between.</summary>
[MessagePackObject]
public sealed class LinkAccountTransferRes : ProtocolRes
{
    [Key(2)] public AuthInfo? OriginAuth;
    [Key(3)] public AuthInfo? TransferAuth;
    [Key(4)] public byte[]? ExtraData;
}

/// <summary>Chooses the account that a transfer keeps.</summary>
[MessagePackObject]
public sealed class LinkAccountTransferSelectReq : Protocol<LinkAccountTransferSelectRes>
{
    [Key(1)] public string? TransferToken;
    [Key(2)] public long SelectSuid;
}

/// <summary>Confirms the transfer.</summary>
[MessagePackObject]
public sealed class LinkAccountTransferSelectRes : ProtocolRes;

/// <summary>Asks for a sign-in code to be mailed to a Tolvan ID.</summary>
[MessagePackObject]
public sealed class TolvanIdEmailReq : Protocol<TolvanIdEmailRes>
{
    [Key(1)] public string? Email;
    [Key(2)] public string? Language;
}

/// <summary>Whether the code went out.</summary>
[MessagePackObject]
public sealed class TolvanIdEmailRes : ProtocolRes;

/// <summary>Gives the account an e-mail address.</summary>
[MessagePackObject]
public sealed class EmailRegisterReq : Protocol<EmailRegisterRes>
{
    [Key(1)] public string? Email;
    [Key(2)] public Language Language;
    [Key(3)] public string? Country;
    [Key(4)] public MarketType Market;
}

/// <summary>Whether the address was taken down.</summary>
[MessagePackObject]
public sealed class EmailRegisterRes : ProtocolRes;

/// <summary>Confirms the address with the key that was mailed to it.</summary>
[MessagePackObject]
public sealed class EmailConfirmReq : Protocol<EmailConfirmRes>
{
    [Key(1)] public string? Key;
}

/// <summary>Whether the address is now confirmed.</summary>
[MessagePackObject]
public sealed class EmailConfirmRes : ProtocolRes
{
    [Key(2)] public bool IsConfirmed;
}

/// <summary>Takes the e-mail address off the account.</summary>
[MessagePackObject]
public sealed class EmailDeleteReq : Protocol<EmailDeleteRes>;

/// <summary>Whether the address is gone.</summary>
[MessagePackObject]
public sealed class EmailDeleteRes : ProtocolRes
{
    [Key(2)] public bool IsDeleted;
}
