using Tolvan;

namespace TolvanGame;

/// <summary>What every sign-in request tells of the device, each kind of request at keys of its own.</summary>
public interface IDeviceDescription
{
    MarketType Market { get; set; }
    OsType Os { get; set; }
    string? ClientVersion { get; set; }

    /// <summary>The operating system and the device model, with a vertical bar between them.</summary>
    string? DeviceInfo { get; set; }

    string? Language { get; set; }
}

/// <summary>What guest and platform sign-in answers alike tell of the account: its links, a block, a pending deletion.</summary>
public interface IAccountStanding
{
    HashSet<AccountType>? AllAccountTypes { get; set; }
    long BlockedSuid { get; set; }
    BlockType BlockType { get; set; }

    /// <summary><see cref="TimeSpan.MaxValue"/> for a permanent block.</summary>
    TimeSpan BlockRemainTime { get; set; }

    WithdrawState WithdrawState { get; set; }
    TimeSpan WithdrawRemainTime { get; set; }
}
