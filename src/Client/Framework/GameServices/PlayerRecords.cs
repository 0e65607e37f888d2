namespace Tolvan;

/// <summary>What the stand-in game service keeps on this device of the player who is signed in to it.</summary>
sealed record PlayerRecords(HashSet<string> Unlocked, Dictionary<string, int> Steps, Dictionary<string, long> Scores)
{
    /// <summary>Null while nobody is signed in.</summary>
    public static PlayerRecords? Current => Key is { } key ? StoredObject.Read<PlayerRecords>(key) ?? new([], [], []) : null;

    static string? Key => SignInServices.Google.Current is { } player ? $"{Account.StorePrefix}Records.{player.UserId}" : null;

    /// <summary>Calls back in a later frame; while nobody is signed in, not at all.</summary>
    public static void Change(Action<PlayerRecords> change, Action? callback)
    {
        if (Current is not { } records)
            return;

        change(records);
        Utils.Save(Key!, records);
        if (callback != null)
            Dispatcher.Post(callback);
    }
}
