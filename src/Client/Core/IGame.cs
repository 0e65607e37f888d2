namespace Client;

/// <summary>The running game, as those know it who stand below its manager.</summary>
public interface IGame
{
    /// <summary>Null in tools and tests that run without one.</summary>
    static IGame? Running { get; set; }

    eGameMode GameMode { get; set; }

    bool isTutorial { get; }

    /// <summary>The scene that the player is in. While a battle runs, <see cref="Utils.IsScene"/> knows only the map's own.</summary>
    eScene Scene { get; }

    void SetTimeScale(float timeScale, float duration);

    /// <summary>Drops the connections and the models and goes back to the splash.</summary>
    void RestartGame();

    /// <summary>Tells the player that the connection is lost for good.</summary>
    void NetworkReconnectFail();
}
