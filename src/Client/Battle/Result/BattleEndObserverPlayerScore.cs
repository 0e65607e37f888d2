using TolvanBattle;
using Score = BattleModel.BattleScore;

/// <summary>A row of a table by rank.</summary>
public sealed class BattleEndObserverPlayerScore : PlayerScoreRow
{
    static readonly Color Silver = Color.FromRgb(0xC3D1D5);
    static readonly Color Bronze = Color.FromRgb(0xB07A3C);

    public Sprite rankIcon = null!;
    public Label rankLabel = null!;

    public override void Set(Score? score)
    {
        base.Set(score);
        background.Alpha = score is null ? 0.3f : 1;
        ShowRank(score?.rank);
    }

    /// <summary>Rank and kills are the server's word.</summary>
    public void Set(BattleEndObserverUnit unit, Score score)
    {
        base.Set(score);
        kill.Text = $"{unit.KillCount}";
        ShowRank(unit.BattleRank);
    }

    public void SetBackground(string spriteName) => background.SpriteName = spriteName;

    /// <summary>The first three stand on their metal, and a place that nobody took on bare stone.</summary>
    void ShowRank(int? rank)
    {
        rankLabel.Text = rank is null ? "-" : $"{rank}";
        (rankIcon.Color, rankLabel.Color) = rank switch
        {
            1 => (UiColors.Gold, UiColors.Ink),
            2 => (Silver, UiColors.Ink),
            3 => (Bronze, UiColors.Ink),
            null => (UiColors.Basalt2, UiColors.Edge),
            _ => (UiColors.Basalt4, UiColors.Bone),
        };
    }
}
