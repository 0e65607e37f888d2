using System.Globalization;

namespace Engine;

/// <summary>How the device reaches the network.</summary>
public enum Reachability
{
    None,
    Carrier,
    LocalNetwork,
}

/// <summary>Who a report would be for.</summary>
public enum ReportKind
{
    Analytics,
    Attribution,
    Crash,
}

/// <summary>What the machine says about itself.</summary>
public sealed record DeviceFacts
{
    public required string Model { get; init; }

    /// <summary>The operating system with its version, for people to read.</summary>
    public required string System { get; init; }

    public required string SystemVersion { get; init; }

    public required string ApplicationId { get; init; }

    /// <summary>The player's language; it knows its ISO codes of two and three letters.</summary>
    public required CultureInfo Language { get; init; }

    /// <summary>Random, and the same at every start.</summary>
    public required string Id { get; init; }

    public string Operator { get; init; } = "";

    public string AdvertisingId { get; init; } = "";

    public bool UsesVpn { get; init; }

    public bool HasStoreServices { get; init; } = true;

    /// <summary>Whether the game has a page in a store here.</summary>
    public bool HasStore { get; init; }

    /// <summary>The version of a phone's programming interface; 0 on anything else.</summary>
    public int ApiLevel { get; init; }

    /// <summary>The names of the system features that it reports.</summary>
    public IReadOnlyList<string> Features { get; init; } = [];
}
