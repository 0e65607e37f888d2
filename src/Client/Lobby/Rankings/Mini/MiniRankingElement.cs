/// <summary>A row of the ranking that moves after a battle. The own one tells by an arrow which way it goes.</summary>
public sealed class MiniRankingElement : RankingRow
{
    public Node upIcon = null!;
    public Node downIcon = null!;
    public Node fx_LeagueElement_Out = null!;
    public Node fx_LeagueElement_In = null!;
    public Node fx_LeagueElement_Ranking = null!;

    protected override void Redraw()
    {
        var league = ModelCenter.League;
        var isMe = PlayerId == ModelCenter.Player.PlayerId;
        upIcon.Active = isMe && league.MyRank < league.PrevMyRank;
        downIcon.Active = isMe && !upIcon.Active;
        fx_LeagueElement_Out.Active = fx_LeagueElement_In.Active = fx_LeagueElement_Ranking.Active = false;
    }
}
