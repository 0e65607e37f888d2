namespace Bench;

/// <summary>How even the families of weapons and the brands of armour are: what each wins against the others of its rarity.</summary>
sealed class EvenWeapons : Measurement
{
    public override string[] Names => ["weapons.even"];

    public override void Take(Report report)
    {
        var duels = Enumerable.Range(0, Cores)
            .AsParallel().AsOrdered().WithDegreeOfParallelism(Cores)
            .SelectMany(share => Ask<List<DuelScore>>(EvenDuels.Command, share, Cores))
            .ToList();
        foreach (var scores in duels.GroupBy(score => score.Name, score => score.Won).OrderBy(scores => scores.Key, StringComparer.Ordinal))
            report.Figure($"weapons.even.{scores.Key}", Math.Round(100 * scores.Average()), "% of its duels won");
    }
}
