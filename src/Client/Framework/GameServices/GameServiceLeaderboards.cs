namespace Tolvan;

/// <summary>The platform's leaderboards. While nobody is signed in to it, nothing happens and nobody is called back.</summary>
public static class GameServiceLeaderboards
{
    public delegate void OnScoreSubmit();

    /// <param name="id">Null shows all of them.</param>
    public static void ShowLeaderboardUI(string? id = null) => GameServices.Ask(service => service.ShowLeaderboards(id));

    /// <summary>The score's fraction is dropped.</summary>
    public static void SubmitScore(string id, double score, OnScoreSubmit? callback) =>
        GameServices.Ask(service => service.SubmitScore(id, (long)score, () => Dispatcher.Post(() => callback?.Invoke())));
}
