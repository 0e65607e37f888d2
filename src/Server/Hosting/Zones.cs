namespace Server;

/// <summary>The locations to choose from. Each is this machine, with the same queues and rooms.</summary>
static class Zones
{
    static readonly string[] NameKeys = [nameof(GameTextTag.server_name_home), nameof(GameTextTag.server_name_temple)];

    public static IEnumerable<sbyte> All => Enumerable.Range(0, NameKeys.Length).Select(zone => (sbyte)zone);

    /// <summary>The zone that was asked for, or the first in place of one that does not exist.</summary>
    public static sbyte Known(sbyte asked) => All.Contains(asked) ? asked : (sbyte)0;

    public static string NameKeyOf(sbyte zone) => NameKeys[Known(zone)];
}
