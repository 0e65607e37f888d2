/// <summary>The final ranking of a team death match, a row a rank, coloured by team.</summary>
public sealed class ResultRankTable : Component
{
    public BattleEndObserverPlayerScore[] battleEndObserverPlayerScores = [];

    /// <summary>Its rows play their entrance at each showing.</summary>
    public void Show() => Node.Restart();

    public void Hide() => Node.Active = false;

    public void OnClickHideTrigger() => Hide();

    protected override void OnCreate()
    {
        foreach (var (index, row) in battleEndObserverPlayerScores.Index())
        {
            var score = ModelCenter.Battle.BattleScores.Values.FirstOrDefault(score => score.rank == index + 1);
            row.Set(score);
            if (score is not null)
                row.SetBackground($"SpectatorMode_Result_Userslot_team_{(score.IsMyTeam() ? "blue" : "red")}");
        }
    }
}
