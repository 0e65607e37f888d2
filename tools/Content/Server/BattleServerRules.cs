/*
 * Checks the match rules of each map and the rates by which a battle pays out and fills its bots.
 * Each row of MatchRules must describe a zone that fits its type of match, and the maps of all
 * modes but training must have such a row. Each row of BattleRates is then checked twice, first
 * for the lengths of its arrays and then for the ids inside them. The two checks are independent,
 * so an array of the right length can still fail for its ids.
 */
using Tolvan;

namespace Content;

/// <summary>Checks the tables that only the battle server reads, and that every map of a mode can be played.</summary>
sealed class BattleServerRules : Rules
{
    const int Ranks = 12;
    const int Grades = 3;
    const int ShopPlaces = 6;

    protected override void Check()
    {
        Refer(Tables.MatchRules, rules => rules.Id, Tables.Map);
        ReferIfSet(Tables.MatchRules, rules => rules.GiantId, Tables.Character);
        foreach (var rules in Tables.MatchRules.Rows)
            CheckMap(rules);

        foreach (var mode in Tables.BattleMode.Rows.Where(mode => mode.Id != GameConstants.BattleModeId_Training))
        {
            ReferAll(mode, "MapIndex", BattleModeData.MapsOf(mode), Tables.MatchRules);
        }

        RequireIds(Tables.BattleRates, 1);
        foreach (var rates in Tables.BattleRates.Rows)
        {
            CheckLengths(rates);
            CheckReferences(rates);
        }
    }

    void CheckMap(MatchRules rules)
    {
        // Three steps need three waits, three shrink times, three damages and four radii, such as
        // 90, 60, 30 and 0, because each step leads from one radius to the next. Equal neighbours
        // pass the test of order.
        var steps = rules.ZoneWaits.Length;
        var shrinks = steps > 0 && rules.ZoneShrinks.Length == steps && rules.ZoneDamages.Length == steps
            && rules.ZoneRadii.Length == steps + 1 && rules.ZoneRadii.SequenceEqual(rules.ZoneRadii.OrderDescending());
        if (rules.MatchType != (int)eBattleMatchType.TeamDeathMatch && !shrinks)
            Fail(rules, nameof(rules.ZoneRadii), "must shrink, with times and a damage for each step");

        // Duellists are hurried by their zone; its round ends at a time of its own.
        var isDuel = rules.MatchType == (int)eBattleMatchType.SingleRoundMatch;
        // This compares two truths, whether the last radius is 0 and whether the match is a duel:
        // a duel that ends at 0 fails, and so does another match that ends above it. Testing
        // shrinks first makes sure that there is a last radius.
        if (shrinks && rules.ZoneRadii[^1] == 0 == isDuel)
            Fail(rules, nameof(rules.ZoneRadii), isDuel ? "must leave room for a duel" : "must close to 0");

        if (rules.GiantId > 0 && Tables.DungeonComponent.GetMapData(rules.Id, eDungeonComponentType.SpecialMonsterPosition) is [])
            Fail(rules, nameof(rules.GiantId), "the map has no place for the giant");
    }

    void CheckLengths(BattleRates rates)
    {
        var leagues = Tables.LeagueTwo.Rows.Count;
        // The highest group id in use sets the length, so with ids up to 5 each of the monster
        // arrays needs 5 entries.
        var groups = Tables.Character.Rows.Max(character => character.MonsterKillRewardGroupId);

        RequireLength(Grades, nameof(rates.ChestItems), nameof(rates.ChestOrbs), nameof(rates.ChestCredits));
        RequireLength(Grades, nameof(rates.ChestPassChances), nameof(rates.RelicOrbs));
        RequireLength(Grades, nameof(rates.AchievementGold), nameof(rates.AchievementExperience));
        RequireLength(ShopPlaces, nameof(rates.ShopShelves));
        RequireLength(groups, nameof(rates.MonsterCredits), nameof(rates.MonsterOrbs), nameof(rates.MonsterOrbCounts));
        RequireLength(leagues, nameof(rates.BotBodies), nameof(rates.BotRarities), nameof(rates.BotLevels));
        RequireLength(Ranks, nameof(rates.RankGold), nameof(rates.RankExperience), nameof(rates.RankEnergy), nameof(rates.RankStars));

        void RequireLength(int length, params ReadOnlySpan<string> fields)
        {
            foreach (var field in fields)
            {
                // The property is found by its name and cast to Array, so each name passed in must
                // be an array property of BattleRates. In an array of arrays only the outer length
                // counts.
                if (((Array)typeof(BattleRates).GetProperty(field)!.GetValue(rates)!).Length != length)
                    Fail(rates, field, $"needs {length} entries");
            }
        }
    }

    void CheckReferences(BattleRates rates)
    {
        ReferAll(rates, nameof(rates.ChestItems), rates.ChestItems.SelectMany(ids => ids), Tables.PlayItem);
        ReferAll(rates, nameof(rates.BotItems), rates.BotItems, Tables.PlayItem);
        ReferAll(rates, nameof(rates.ChestOrbs), rates.ChestOrbs.SelectMany(ids => ids), Tables.Orb);
        ReferAll(rates, nameof(rates.MonsterOrbs), rates.MonsterOrbs.SelectMany(ids => ids), Tables.Orb);
        ReferAll(rates, nameof(rates.RelicOrbs), rates.RelicOrbs, Tables.Orb);
        ReferAll(rates, nameof(rates.SupplyOrbs), rates.SupplyOrbs, Tables.Orb);
        ReferAll(rates, nameof(rates.BotOrbs), rates.BotOrbs, Tables.Orb);
        ReferAll(rates, nameof(rates.KillOrbs), rates.KillOrbs, Tables.Orb);
        ReferAll(rates, nameof(rates.ShopShelves), rates.ShopShelves.SelectMany(ids => ids), Tables.CreditShopData);
        ReferAll(rates, nameof(rates.GiantTeamBuffs), rates.GiantTeamBuffs, Tables.ConditionEffect);
        // Each entry stands for two characters, itself and the next id: 101 asks for the rows 101
        // and 102.
        ReferAll(rates, nameof(rates.BotBodies), rates.BotBodies.SelectMany(male => new[] { male, male + 1 }), Tables.Character);
        Refer(rates, nameof(rates.EventMonsterId), rates.EventMonsterId, Tables.Character);
    }
}
