/*
 * Runs five scenes whose order matters. ShootRewards works in the window that ShootSeason leaves
 * open, ShootSeasonOfPoints moves the clock on for good, and ShootClosed comes last because it
 * loads a configuration that denies the rankings. Three of the scenes enter the lobby anew with a
 * changed account, so earlier figures do not carry over.
 */
namespace Tour;

/// <summary>The rankings: without a season, before the first ranked battle, after it, and in the whole world.</summary>
sealed class RankingStop : LobbyStop
{
    const byte RankedLeague = 5;

    protected override double Pause => 3;

    static LeagueModel League => ModelCenter.League;

    protected override void Visit()
    {
        ShootBeforeTheFirstBattle();
        ShootSeason();
        ShootRewards();
        ShootSeasonOfPoints();
        ShootClosed();
    }

    void ShootBeforeTheFirstBattle()
    {
        play.EnterLobbyAs(player => (player.Info.League, player.Account.League.League) = (RankedLeague, RankedLeague));
        LobbySceneUIController.Instance.OpenRankingPopupWindow();
        Look("first-battle");

        // An end one minute in the past makes the season over for a player who has fought no
        // battle in it. The true end is kept and put back after the shot.
        var season = League.rankingTwoSchedule!;
        (var end, season.ScheduledEndTime) = (season.ScheduledEndTime, GameConfig.NowTime.AddMinutes(-1));
        // Hands the model its own last response again, now that the schedule has changed.
        League.SetRankingTwoList(League.rankingTwoListRes!);
        Look("sat-out");
        season.ScheduledEndTime = end;
    }

    void ShootSeason()
    {
        play.EnterLobbyAs(player =>
        {
            var season = player.RunningRanking()!.Info;
            (season.League, season.BattleCnt, season.Point, season.KillCnt, season.WinCnt) = (RankedLeague, 12, 140, 31, 3);
            // Three against twelve battles leaves play rewards open, which ShootRewards claims.
            season.BattleCntReward = 3;
        });
        LobbySceneUIController.Instance.OpenRankingPopupWindow();
        Look("season");

        play.Tap("rewardInfoButton");
        Look("prizes");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);

        play.Tap("world");
        Look("world");
        play.Tap("team");
        Look("team");
    }

    void ShootRewards()
    {
        // ShootSeason ended on the team page, so the season page must come back before its button
        // can be found.
        play.Tap("season");
        // Searching below the controller picks its own receiveButton and no other of that name.
        play.Tap(Scenes.FindOne<RankingTwoPlayRewardProgressController>()!.Node.Search("receiveButton", hidden: false)!);
        Look("claimed");
        play.AnswerPopups();

        LobbySceneUIController.Instance.Open(LobbyTarget.RankingRewardWindow);
        Look("track");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        LobbySceneUIController.Instance.Open(LobbyTarget.RankingRewardPopup);
        Look("points");
    }

    /// <summary>The next one counts points in place of stars.</summary>
    void ShootSeasonOfPoints()
    {
        // The skip comes before the entry, because RunningRanking is asked during the entry and
        // has to find the later season.
        play.Skip(TimeSpan.FromDays(14));
        play.EnterLobbyAs(player => (player.RunningRanking()!.Info.BattleCnt, player.RunningRanking()!.Info.Point) = (4, 52));
        LobbySceneUIController.Instance.OpenRankingPopupWindow();
        Look("points-season");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
    }

    /// <summary>The operator has closed the rankings.</summary>
    void ShootClosed()
    {
        // Answers each request with the same configuration, in which the menu entry Rank is
        // denied.
        var config = stage.Hold(new PlainServer((_, _) => ScriptedServer.Http("""{ "DeniedMenu": { "Rank": true } }"""u8.ToArray())));
        var isRead = false;
        ConfigManager.Instance.URL = config.Address;
        ConfigManager.Instance.Read(_ => isRead = true);
        // The answer arrives through a callback, so opening the window sooner could still show the
        // old configuration.
        stage.Await(() => isRead);
        LobbySceneUIController.Instance.OpenRankingPopupWindow();
        Look("denied");
    }
}
