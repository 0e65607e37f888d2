using Brimzel.Design;

namespace Shared;

/// <summary>What a league gives beside the rewards of its battles.</summary>
public static class LeagueGifts
{
    extension(LeagueTwo league)
    {
        /// <summary>The rewards of a day's free gifts, in the order in which they are taken.</summary>
        public int[] FreeGifts =>
        [
            league.AdFreeGiftRewardIdStep1, league.AdFreeGiftRewardIdStep2, league.AdFreeGiftRewardIdStep3,
            league.AdFreeGiftRewardIdStep4, league.AdFreeGiftRewardIdStep5,
        ];

        /// <summary>The training points that a chest may hold, by the rarity of their item.</summary>
        public (float Chance, int Amount)[] ChestCards =>
        [
            (league.InGameTpbonusRarity0Probability, league.InGameTpbonusRarity0Amount),
            (league.InGameTpbonusRarity1Probability, league.InGameTpbonusRarity1Amount),
            (league.InGameTpbonusRarity2Probability, league.InGameTpbonusRarity2Amount),
            (league.InGameTpbonusRarity3Probability, league.InGameTpbonusRarity3Amount),
            (league.InGameTpbonusRarity4Probability, league.InGameTpbonusRarity4Amount),
        ];
    }

    /// <summary>The rewards that a festival adds to the free gifts, one to each; none without a festival.</summary>
    public static int[] BonusesOf(EventContentsChange? festival) => festival is null ? [] :
    [
        festival.ReferenceValue1, festival.ReferenceValue2, festival.ReferenceValue3,
        festival.ReferenceValue4, festival.ReferenceValue5,
    ];
}
