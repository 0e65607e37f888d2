using Score = BattleModel.BattleScore;

/// <summary>The final score of both teams; a tap on it opens and closes the players' own, side by side.</summary>
public sealed class ResultScoreTable : Component
{
    public Node victory = null!;
    public Node defeat = null!;
    public Label myScore = null!;
    public Label enemyScore = null!;
    public Label myKills = null!;
    public Label myDeaths = null!;
    public Node main = null!;
    public Grid myTeamGroup = null!;
    public Grid enemyTeamGroup = null!;

    public void OnClickOpenButton() => main.Active = !main.Active;

    protected override void OnStart()
    {
        var battle = ModelCenter.Battle;
        var points = battle.TeamScores.ToLookup(team => team.Key == battle.MyTeam, team => team.Value);
        (myScore.Text, enemyScore.Text) = ($"{points[true].Sum()}", $"{points[false].Sum()}");
        victory.Active = battle.BattleReward?.BattleRank == 1;
        defeat.Active = !victory.Active;

        var own = battle.BattleScores.Values.FirstOrDefault(score => score.IsMine());
        (myKills.Text, myDeaths.Text) = ($"{own?.kill}", $"{own?.death}");

        var sides = battle.BattleScores.Values.ToLookup(score => score.IsMyTeam());
        Lists.Bind(myTeamGroup, sides[true], (PlayerResultScoreElement row, Score score) => row.Set(score));
        Lists.Bind(enemyTeamGroup, sides[false], (PlayerResultScoreElement row, Score score) => row.Set(score));
    }
}
