namespace Tolvan;

/// <summary>The achievements, scores and profile of whoever is signed in to the platform. It answers in a later frame.</summary>
public interface IGameService
{
    void Unlock(string achievementId, Action answered);

    /// <param name="steps">Above 0.</param>
    void Increment(string achievementId, int steps, Action answered);

    /// <summary>Answers each achievement with the steps that it stands at; null when they cannot be loaded.</summary>
    void LoadAchievements(Action<IReadOnlyDictionary<string, int>?> answered);

    void ShowAchievements();

    void SubmitScore(string leaderboardId, long score, Action answered);

    /// <param name="leaderboardId">Null shows all of them.</param>
    void ShowLeaderboards(string? leaderboardId);

    /// <summary>Answers whether the request succeeded, and the player if the platform knows them.</summary>
    void LoadCurrentPlayer(Action<bool, GameServicePlayer?> answered);

    /// <summary>Answers null when the address gives no picture.</summary>
    void LoadPicture(string address, Action<Texture?> answered);
}

/// <summary>A player of the game service, with the addresses of the pictures that they have.</summary>
public sealed record GameServicePlayer(string Id, string DisplayName, string? IconImage, string? HiResImage);
