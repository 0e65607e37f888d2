namespace Tour;

/// <summary>The two pages beside the player's league: the ladder, and the ranking with and without players.</summary>
sealed class LeaguePagesStop : LobbyStop
{
    protected override void Visit()
    {
        var league = ModelCenter.League;
        play.Tap("leagueTwoButton");
        play.Tap("ladder");
        Look("ladder");
        play.Tap("ranking");
        Look("ranking");

        league.LeagueTwoRankList.RemoveRange(3, league.LeagueTwoRankList.Count - 3);
        league.ChangeLeagueTwoRankList.Raise();
        Look("short");

        league.LeagueTwoRankList.Clear();
        league.ChangeLeagueTwoRankList.Raise();
        Look("failed");

        league.SetLeague(0, 0, 0);
        league.ChangeLeagueTwoRankList.Raise();
        Look("no-league");
    }
}
