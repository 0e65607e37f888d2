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
        foreach (var (rarity, (chance, amount)) in league.ChestCards.Index())
        {
            mark -= chance;
            if (mark >= 0)
                continue;

            var items = battle.Tables.Equipment.Rows.Where(item => item.Available == 1 && item.Rarity == rarity);
            (hero.SelectedBonusTpId, hero.SelectedBonusTpAmount) = (battle.Random.Pick([.. items]).Id, amount);
            return;
        }
    }

    public static float ChancePerChest(LeagueTwo league) => league.ChestCards.Sum(card => card.Chance);
}
