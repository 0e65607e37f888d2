using TolvanBattle;
using Score = BattleModel.BattleScore;

/// <summary>A row of a table by rank.</summary>
public sealed class BattleEndObserverPlayerScore : PlayerScoreRow
{
    public Label rankLabel = null!;

    public override void Set(Score? score)
    {
        base.Set(score);
        rankLabel.Text = score is null ? "-" : $"{score.rank}";
    }

    /// <summary>Rank and kills are the server's word.</summary>
    public void Set(BattleEndObserverUnit unit, Score score)
    {
        base.Set(score);
        (rankLabel.Text, kill.Text) = ($"{unit.BattleRank}", $"{unit.KillCount}");
    }

    public void SetBackground(string spriteName) => background.SpriteName = spriteName;
}
