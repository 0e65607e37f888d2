/// <summary>A row of the leagues' ranking. Places count from the Senior leagues on.</summary>
public sealed class LeagueTwoRankingElement : RankingRow
{
    const int DEFAULT_PLAYERICON_ID = 101;
    const int DEFAULT_LEAGUE_ID = 1;

    /// <summary>It is the player's own row below the list.</summary>
    public bool isMe;

    protected override eLeagueState Look => isMe ? eLeagueState.Promotion : base.Look;

    protected override void Redraw()
    {
        if (Place == null)
        {
            iconInfo.Node.Active = tierIcon!.Node.Active = true;
            iconInfo.Set(0, DEFAULT_PLAYERICON_ID, DEFAULT_LEAGUE_ID, "", "", "");
            tierIcon.SpriteName = GameConfig.DEFAULT_LEAGUE_ICON;
            scoreLabel.Text = "0";
        }
        else if ((eLeague?)Place.Value.PlayerIconInfo?.League < eLeague.Senior1)
        {
            (rankingIcon.Node.Active, rankingLabel.Node.Active) = (false, true);
            rankingLabel.Text = "-";
        }
    }
}
