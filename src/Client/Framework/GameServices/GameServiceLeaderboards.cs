namespace Tolvan;

/// <summary>
/// The platform's leaderboards. While the player is not signed in to it, nothing happens and nobody is called back.
/// </summary>
public static class GameServiceLeaderboards
{
    /// <param name="id">Null shows all of them.</param>
    public static void ShowLeaderboardUI(string? id = null)
    {
        if (PlayerRecords.Current?.Scores.Where(score => id == null || score.Key == id) is { } scores)
            Node.Spawn<RecordsSheet>().Show(GameTextTag.records_scores,
                [.. scores.Select(score => (score.Key, $"{score.Value:N0}"))]);
    }

    /// <summary>The fraction is dropped, and the board keeps the best score.</summary>
    public static void SubmitScore(string id, double score, Action? callback) => PlayerRecords.Change(
        records => records.Scores[id] = Math.Max((long)score, records.Scores.GetValueOrDefault(id, long.MinValue)), callback);
}
