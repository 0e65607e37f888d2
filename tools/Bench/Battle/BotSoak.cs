/*
 * Fights duels between bot bodies that differ, both sides holding the same randomly drawn weapon.
 * One BotDuel plays them in sequence while tallies build up. The figures are reported only after
 * the last fight.
 */
using Server;
using Tolvan;

namespace Bench;

/// <summary>A thousand duels between bots of different behaviour, over all weapons: who wins, and whether all end.</summary>
sealed class BotSoak : Measurement
{
    const int Fights = 1000;

    public override string[] Names => ["bots.soak"];

    public override void Take(Report report)
    {
        Rand.Seed(1);
        var duel = new BotDuel();
        var weapons = EquipmentData.Instance.Rows.Where(item => item.EquipParts == (int)eEquipParts.Weapon).ToList();

        // From the clumsiest to the sharpest.
        var bots = ServerContent.Tables.BattleRates.Rows[0].BotBodies.Distinct().ToList();
        // Holds both orders of two bots, so each also fights from the other side.
        var pairs = bots.SelectMany(one => bots.Where(other => other != one), (one, other) => (one, other)).ToList();

        var (wins, sharperWins, endless, longest) = (bots.ToDictionary(bot => bot, _ => 0), 0, 0, 0.0);
        for (var fight = 0; fight < Fights; fight++)
        {
            var (one, other) = pairs[fight % pairs.Count];
            var weapon = weapons[Rand.Range(0, weapons.Count)];
            if (duel.Fight(Arm(one), Arm(other), out var seconds) is { } winner)
            {
                // Arm builds a new value on each call, so this match relies on Duellist comparing
                // by value.
                wins[winner == Arm(one) ? one : other]++;
                sharperWins += winner == Arm(Math.Max(one, other)) ? 1 : 0;
            }

            endless += seconds >= BotDuel.LongestFight ? 1 : 0;
            longest = Math.Max(longest, seconds);

            Duellist Arm(int bot) => new(CharacterData.BodyWith(weapon.EquipmentCategory, bot), weapon.Id);
        }

        // Fights without a winner stay in the divisor and so lower this share.
        report.Figure("bots.soak", 100.0 * sharperWins / Fights, "% won by the sharper bot");
        report.Figure("bots.soak.endless", endless, "fights");
        report.Figure("bots.soak.longest", Math.Round(longest), "s");
        // Each fight has two bots: with 5 bots each fights 2 * 1000 / 5 = 400 times, so 200 wins
        // give 50%.
        foreach (var (bot, won) in wins)
            report.Figure($"bots.soak.{bot}", Math.Round(100.0 * won * bots.Count / (2 * Fights)), "% of its fights won");
    }
}
