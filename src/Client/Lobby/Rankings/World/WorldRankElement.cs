/// <summary>A row of a world ranking. The first three stand out, and long scores are shortened.</summary>
public sealed class WorldRankElement : RankingRow
{
    protected override eLeagueState Look => RankingRow.MedalOf(Ranking) == null ? eLeagueState.Demotion : eLeagueState.Remain;

    protected override string TextOf(int? score) => Utils.ChangeSI(score ?? 0);
}
