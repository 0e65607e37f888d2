using Score = BattleModel.BattleScore;

/// <summary>The scores of both teams side by side, opened and closed by a button.</summary>
public sealed class ResultScoreTable : Component
{
    public Node main = null!;
    public Grid myTeamGroup = null!;
    public Grid enemyTeamGroup = null!;

    public void OnClickOpenButton() => main.Active = !main.Active;

    protected override void OnStart()
    {
        var sides = ModelCenter.Battle.BattleScores.Values.ToLookup(score => score.IsMyTeam());
        Lists.Bind(myTeamGroup, sides[true], (PlayerResultScoreElement row, Score score) => row.Set(score));
        Lists.Bind(enemyTeamGroup, sides[false], (PlayerResultScoreElement row, Score score) => row.Set(score));
    }
}
