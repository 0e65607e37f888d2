/// <summary>A row of the ranking that moves after a battle. The own one tells by an arrow which way it goes.</summary>
public sealed class MiniRankingElement : RankingRow
{
    const float SettleSeconds = 0.2f;

    public float vibeValue = 10;
    public Node upIcon = null!;
    public Node downIcon = null!;
    public Node fx_LeagueElement_Out = null!;
    public Node fx_LeagueElement_In = null!;
    public Node fx_LeagueElement_Ranking = null!;

    /// <summary>Lets the row settle from a little above its place, or below it.</summary>
    public void PlayPositionTween(bool isUp)
    {
        var place = Node.Position;
        Node.Position += new Vector3(0, isUp ? vibeValue : -vibeValue, 0);
        Tween.Move(Node, place, SettleSeconds, Ease.OutCubic);
    }

    protected override void Redraw()
    {
        var league = ModelCenter.League;
        var isMe = PlayerId == ModelCenter.Player.PlayerId;
        upIcon.Active = isMe && league.MyRank < league.PrevMyRank;
        downIcon.Active = isMe && !upIcon.Active;
        fx_LeagueElement_Out.Active = fx_LeagueElement_In.Active = fx_LeagueElement_Ranking.Active = false;
    }
}
