using Brimzel.Design;

namespace Client;

/// <summary>The player's way to the next league: stars or a promotion series, and the warning before a demotion.</summary>
public sealed class LeagueProgress : Component
{
    public Node standingGroup = null!;
    public Node unrankedGroup = null!;
    public Label leagueLabel = null!;
    public Label leagueProgressText = null!;
    public Bar leagueProgressBar = null!;
    public Sprite nextLeagueSprite = null!;

    /// <summary>Points up, as long as nothing else is to be said of the way there.</summary>
    public Node normalStateGroup = null!;
    public Node promotionStateGroup = null!;
    public Node[] promotionCount = [];
    public Node demotionStateGroup = null!;

    /// <summary>Draws a standing into a screen's own widgets, in gold during a promotion series and in the highest league.</summary>
    /// <param name="battles">The marks of the series, one for each battle that was played.</param>
    public static void Draw(LeagueStanding standing, Bar bar, Node series, Node[] battles)
    {
        Fill(bar, standing.Share, isGolden: standing.IsTop || standing.Marks != null);
        series.Active = standing.Marks != null;
        foreach (var (battle, mark) in battles.Index())
            mark.Active = battle < standing.Marks;
    }

    public static void Fill(Bar bar, float share, bool isGolden)
    {
        bar.Value = share;
        bar.Front!.Node.Get<Sprite>()!.SpriteName = isGolden ? "GameModeScrollbar_Background_02" : "GameModeScrollbar_Background_01";
    }

    /// <param name="row">Null for a player whose league is not shown yet.</param>
    public void Show(LeagueTwo? row)
    {
        var league = ModelCenter.League;
        unrankedGroup.Active = row == null;
        standingGroup.Active = row != null && league.LeagueTwoInfo != null;
        if (row == null || league.LeagueTwoInfo is not { } info)
            return;

        var standing = LeagueStanding.OfPlayer(row);
        (leagueLabel.Text, leagueProgressText.Text) = (LeagueStanding.NameOf(row), standing.Text);
        Draw(standing, leagueProgressBar, promotionStateGroup, promotionCount);

        var next = standing.IsTop ? null : LeagueTwoData.Instance.GetData(row.Id + 1);
        nextLeagueSprite.Node.Active = next != null;
        nextLeagueSprite.SpriteName = LeagueStanding.EmblemOf(next);

        var isInSeries = standing.Marks != null;
        demotionStateGroup.Active = !isInSeries && league.BattleStar == 0
            && row.DemotionUiscore >= 0 && info.DemotionPoint >= row.DemotionUiscore;
        normalStateGroup.Active = !isInSeries && !standing.IsTop && !demotionStateGroup.Active;
    }
}
