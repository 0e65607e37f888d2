namespace Client;

/// <summary>The scene's tutorials, as those know them who stand below their manager.</summary>
public interface ITutorials
{
    /// <summary>Null in a scene that has had none.</summary>
    static ITutorials? Current { get; set; }

    /// <summary>Touches and movement keys are kept from the game.</summary>
    bool IsBlocking { get; }

    /// <returns>True when the screen itself is to act on the back key.</returns>
    bool BackPress();

    /// <summary>In the main tutorial: the battle's server has granted what that step asks for.</summary>
    void OnCompleteMainMission(eMainTutorialStep mission);

    /// <summary>In the main tutorial, comforts the player whose fallen hero the battle has just healed.</summary>
    void ReviveHero();
}
