/// <summary>The board of a death match: both teams' points, the score that wins, and the time that is left.</summary>
public sealed class TeamDeathMatchScoreBoard : ScoreBoard
{
    public Node defaultUI = null!;
    public Node suddenDeathUI = null!;
    public NumberLabel maxScore = null!;

    protected override int FeverScore => MapManager.Instance.CurrentMapData?.TeamMatchFeverUivalue ?? base.FeverScore;

    public override void Show()
    {
        base.Show();
        StartTimer();
    }

    protected override void Refresh(MatchInfo match)
    {
        base.Refresh(match);
        maxScore.Value = match.MatchWinScore;
        (defaultUI.Active, suddenDeathUI.Active) = (!match.IsSuddenDeath, match.IsSuddenDeath);
    }
}
