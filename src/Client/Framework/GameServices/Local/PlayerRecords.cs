namespace Tolvan;

/// <summary>What the stand-in game service keeps on this device of one of its players.</summary>
/// <param name="Steps">By achievement; one that has reached its goal is unlocked.</param>
/// <param name="Scores">The best, by leaderboard.</param>
sealed record PlayerRecords(Dictionary<string, int> Steps, Dictionary<string, long> Scores)
{
    public static PlayerRecords Of(LocalProfile player) => StoredObject.Read<PlayerRecords>(KeyOf(player)) ?? new([], []);

    public static void Change(LocalProfile player, Action<PlayerRecords> change)
    {
        var records = Of(player);
        change(records);
        Utils.Save(KeyOf(player), records);
        Settings.Flush();
    }

    static string KeyOf(LocalProfile player) => $"{Account.StorePrefix}Records.{player.UserId}";
}
