using Brimzel.Character;

namespace Client;

/// <summary>The running main tutorial, as the battle below it knows it: it counts the player's deeds, and teaches the parry.</summary>
public interface IMainTutorial
{
    /// <summary>The product of the credit shop that the player buys.</summary>
    const int SaleItem = 8;

    const int UrnsToBreak = 4;

    /// <summary>Null in every other battle.</summary>
    static IMainTutorial? Current { get; set; }

    /// <summary>What an urn holds, so that together they pay for that product; null if there is none.</summary>
    static int? UrnCredit =>
        CreditShopDataData.Instance.GetData(SaleItem) is { } product ? (int)MathF.Ceiling(product.Price / (float)UrnsToBreak) : null;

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
