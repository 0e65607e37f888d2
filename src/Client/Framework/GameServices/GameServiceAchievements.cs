namespace Tolvan;

/// <summary>
/// The platform's achievements. While the player is not signed in to it, nothing happens and nobody is called back.
/// </summary>
public static class GameServiceAchievements
{
    public static void ShowAchievementsUI()
    {
        if (PlayerRecords.Current is not { } records)
            return;

        var unlocked = GameTextManager.GetText(GameTextTag.records_unlocked);
        Node.Spawn<RecordsSheet>().Show(GameTextTag.records_achievements,
        [
            .. records.Unlocked.Select(id => (id, unlocked)),
            .. records.Steps.ExceptBy(records.Unlocked, steps => steps.Key).Select(steps => (steps.Key, $"{steps.Value:N0}")),
        ]);
    }

    public static void UnlockAchievement(string id, Action? callback) =>
        PlayerRecords.Change(records => records.Unlocked.Add(id), callback);

    /// <summary>An achievement never goes back.</summary>
    public static void ProgressAchievement(string id, int currentStep, Action? callback) =>
        PlayerRecords.Change(records => records.Steps[id] = Math.Max(currentStep, records.Steps.GetValueOrDefault(id)), callback);
}
