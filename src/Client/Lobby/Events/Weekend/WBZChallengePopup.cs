/*
 * Fills the three cards from the settings held by the WBZWindow above it in the tree, so it has to
 * be opened under that page, after the page has loaded them.
 */
using TolvanGame;

/// <summary>The three challenges of the weekend.</summary>
public sealed class WBZChallengePopup : LobbyPopup
{
    public WBZChallengeElement[] challengeElementList = [];

    protected override void Redraw()
    {
        var weekend = Node.Up<WBZWindow>()!.WeekendBrimzelData;
        (string Title, int Reward)[] challenges =
        [
            (weekend.SpecialChallenge1NameKey, weekend.SpecialChallenge1RewardIndex),
            (weekend.SpecialChallenge2NameKey, weekend.SpecialChallenge2RewardIndex),
            (weekend.SpecialChallenge3NameKey, weekend.SpecialChallenge3RewardIndex),
        ];
        // Position 0 becomes type 1, so the order of the array above must follow the enum.
        foreach (var (index, (title, reward)) in challenges.Index())
            challengeElementList[index].SetData((eWBZSpecialChallengeType)(index + 1), GameTextManager.GetText(title), reward);
    }
}
