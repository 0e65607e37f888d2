namespace Tolvan;

/// <summary>The platform's achievements. While nobody is signed in to it, nothing happens and nobody is called back.</summary>
public static class GameServiceAchievements
{
    public delegate void OnAchievementChanged();

    public static void ShowAchievementsUI() => GameServices.Ask(service => service.ShowAchievements());

    public static void UnlockAchievement(string id, OnAchievementChanged? callback) =>
        GameServices.Ask(service => service.Unlock(id, () => Report(callback)));

    /// <summary>Brings an achievement up to that step. It never goes back.</summary>
    public static void ProgressAchievement(string id, int currentStep, OnAchievementChanged? callback) =>
        GameServices.Ask(service => service.LoadAchievements(achievements =>
        {
            if (achievements != null && achievements.TryGetValue(id, out var steps) && currentStep > steps)
                service.Increment(id, currentStep - steps, () => Report(callback));
            else
                Report(callback);
        }));

    static void Report(OnAchievementChanged? callback) => Dispatcher.Post(() => callback?.Invoke());
}
