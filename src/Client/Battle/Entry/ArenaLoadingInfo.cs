/// <summary>A duellist's name, league and run of wins.</summary>
public sealed class ArenaLoadingInfo : LoadingSlot
{
    public Label wins = null!;
    public Sprite leagueEmblem = null!;
    public Label leagueLabel = null!;

    public void Set(Tolvan.HeroInfo heroInfo, bool isReconnecting)
    {
        ShowPlayer(heroInfo, isReconnecting);
        // A player without arena info counts as a streak of 0, which hides the label. A streak of
        // 1234 is formatted with group separators, as 1,234 in English cultures.
        var streak = heroInfo.PlayerArenaInfo?.StraightWinSingle ?? 0;
        (wins.Node.Active, wins.Text) = (streak > 0, GameTextManager.GetText(GameTextTag.arena_victory_count, streak.ToString("n0")));
        // Without data for the league, emblem and label keep what they showed before.
        if (LeagueTwoData.Instance.GetData(heroInfo.PlayerIconInfo.League) is { } league)
            (leagueEmblem.SpriteName, leagueLabel.Text) = (league.LeagueEmblemResource, LeagueStanding.NameOf(league));
    }
}
