/*
 * Sends each match off through Ask with the command that MatchWatch.Run answers, and gets a
 * PlayedMatch back for it. PlayAll pairs every league with the same seeds and returns the matches
 * with their leagues; Take reduces them to medians, over all leagues together except for the rank,
 * which is taken league by league.
 */
using Server;

namespace Bench;

/// <summary>
/// The course of thirty free-for-alls, as medians. Their player loots and strikes but never guards, in gear like the bots'.
/// </summary>
sealed class MatchPace : Measurement
{
    const int MatchesPerLeague = 10;

    static readonly int[] Leagues = [1, 5, 10];

    public override string[] Names => ["match.pace"];

    /// <summary>One league after the other goes round the maps on which everybody fights alone.</summary>
    public static List<(int League, PlayedMatch Match)> PlayAll(bool isSlow)
    {
        var maps = ServerContent.Tables.MatchRules.Rows.Where(rules => rules.MatchType == (int)eBattleMatchType.BattleRoyal)
            .Select(rules => rules.Id)
            .ToList();
        // Seeds run from 1 to 10 in each league, so league 5 meets the same pairs of map and seed
        // as league 1. AsOrdered keeps the results in the order of league and seed, whichever
        // match ends first.
        return Leagues.SelectMany(league => Enumerable.Range(1, MatchesPerLeague), (league, seed) => (league, seed))
            .AsParallel().AsOrdered().WithDegreeOfParallelism(Cores)
            .Select(order => (order.league, Play(maps[order.seed % maps.Count], order.league, order.seed)))
            .ToList();

        // MatchWatch.Run reads these numbers by position: mode, map, league, seed, and a last 1
        // for the slow line.
        PlayedMatch Play(int map, int league, int seed) =>
            Ask<PlayedMatch>(MatchWatch.Command, GameConfig.BattleModeId_NormalBattleRoyal, map, league, seed, isSlow ? 1 : 0);
    }

    public override void Take(Report report)
    {
        var matches = PlayAll(isSlow: false);
        Figure("match.pace.blow", match => match.FirstBlow, "s to the player's first blow");
        Figure("match.pace.alive", match => match.AliveAfterAMinute, "heroes after a minute");
        Figure("match.pace.end", match => match.End, "s");
        Figure("match.pace.lull", match => match.LongestLull, "s without an enemy in sight");
        Figure("match.pace.rim", match => match.LastBlowOutside, "m from the last blow to the circle, inside if negative");
        Figure("match.pace.covered", match => 100 * match.Covered, "% of his time near an enemy, the player's hero is mostly covered");
        Figure("match.pace.hidden", match => match.Hidden, "s at a stretch");
        foreach (var league in matches.GroupBy(played => played.League, played => played.Match))
            report.Figure($"match.pace.rank.{league.Key}", Median(league.Select(match => (double)match.Rank)), "of 12");

        void Figure(string name, Func<PlayedMatch, double> value, string unit) =>
            report.Figure(name, Math.Round(Median(matches.Select(played => value(played.Match))), 1), unit);
    }
}
