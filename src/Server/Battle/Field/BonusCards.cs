using Brimzel.Design;

namespace Server;

/// <summary>The training points that a player can find in a chest, chosen beforehand for the game to load their picture.</summary>
static class BonusCards
{
    /// <summary>Names a card in the hero's record, unless the map has no chest to hold it.</summary>
    public static void Choose(Battle battle, HeroInfo hero, LeagueTwo league)
    {
        if (!battle.Field.Rows(eDungeonComponentType.Chest).Any())
            return;

        var mark = battle.Random.NextSingle() * ChancePerChest(league);
        foreach (var (rarity, (chance, amount)) in ByRarity(league).Index())
        {
            mark -= chance;
            if (mark >= 0)
                continue;

            var items = battle.Tables.Equipment.Rows.Where(item => item.Available == 1 && item.Rarity == rarity);
            (hero.SelectedBonusTpId, hero.SelectedBonusTpAmount) = (battle.Random.Pick([.. items]).Id, amount);
            return;
        }
    }

    public static float ChancePerChest(LeagueTwo league) => ByRarity(league).Sum(card => card.Chance);

    static (float Chance, int Amount)[] ByRarity(LeagueTwo league) =>
    [
        (league.InGameTpbonusRarity0Probability, league.InGameTpbonusRarity0Amount),
        (league.InGameTpbonusRarity1Probability, league.InGameTpbonusRarity1Amount),
        (league.InGameTpbonusRarity2Probability, league.InGameTpbonusRarity2Amount),
        (league.InGameTpbonusRarity3Probability, league.InGameTpbonusRarity3Amount),
        (league.InGameTpbonusRarity4Probability, league.InGameTpbonusRarity4Amount),
    ];
}
