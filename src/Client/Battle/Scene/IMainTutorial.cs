using Brimzel.Character;

namespace Client;

/// <summary>The running main tutorial, as the battle below it knows it: it counts the player's deeds, and teaches the parry.</summary>
public interface IMainTutorial
{
    /// <summary>Null in every other battle.</summary>
    static IMainTutorial? Current { get; set; }

    int brokenObjectCount { get; set; }

    int successDefenseCount { get; set; }

    /// <summary>The server has granted what that step asks for.</summary>
    void OnEventMission(eMainTutorialStep mission);

    /// <summary>The hero has come to the gate of the final stage.</summary>
    void FinalStageFunction();

    /// <summary>A monster's blow has touched the hero.</summary>
    /// <returns>Whether the lesson takes the blow in place of the server.</returns>
    bool StartParringTutorial(Monster monster, int skillHitReferenceIndex);
}
