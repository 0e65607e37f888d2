namespace Bench;

/// <summary>
/// How much room honest play needs above the rows that the battle server holds it against, in the matches of "match.pace", over a
/// slow line, and with every attack at the edge of its reach. What the server takes for a lie is a fault.
/// </summary>
sealed class HonestMatches : Measurement
{
    public override string[] Names => ["match.honest"];

    public override void Take(Report report)
    {
        Tell("good", [.. MatchPace.PlayAll(isSlow: false).Select(played => played.Match.Honesty)]);
        Tell("slow", [.. MatchPace.PlayAll(isSlow: true).Select(played => played.Match.Honesty)]);
        Tell("edge", [.. Enumerable.Range(0, AttackRange.Battles)
            .AsParallel().AsOrdered().WithDegreeOfParallelism(Cores)
            .Select(battle => Ask<HonestPlay>(AttackRange.Command, battle))]);

        void Tell(string way, List<HonestPlay> battles)
        {
            var refusals = battles.SelectMany(battle => battle.Refusals).ToList();
            refusals.ForEach(report.Fault);
            report.Figure($"match.honest.{way}", refusals.Count, "refused");
            Most("reach", battle => battle.Reach, "m beyond an attack's own reach");
            Most("late", battle => battle.Lateness, "s after the target had left it");
            Most("run", battle => battle.Metres, "m ahead of a run");
            Most("blows", battle => battle.Blows, "blows ahead of the quickest chain");
            Most("dash", battle => battle.DashSeconds, "s of a dash's cool time at once");

            void Most(string name, Func<HonestPlay, double> value, string unit) =>
                report.Figure($"match.honest.{way}.{name}", Math.Round(battles.Max(value), 2), unit);
        }
    }
}
