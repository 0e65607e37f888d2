namespace Tolvan;

/// <summary>What a stand-in platform shows of one of its identities. It holds no secret.</summary>
/// <param name="Portrait">The name of a sprite.</param>
/// <param name="Permissions">Those that it gave at its last sign-in.</param>
public sealed record LocalProfile(string UserId, string Name, string Portrait, IReadOnlyList<string> Permissions);
