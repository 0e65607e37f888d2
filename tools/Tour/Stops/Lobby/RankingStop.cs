using Server;

namespace Tour;

/// <summary>The rankings: without a season, before the first ranked battle, after it, and in the whole world.</summary>
sealed class RankingStop : Stop
{
    const byte RankedLeague = 5;

    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough()).EnterLobby();
        Enter(player => (player.Info.League, player.Account.League.League) = (RankedLeague, RankedLeague));
        LobbySceneUIController.Instance.OpenRankingPopupWindow();
        Look("first-battle");

        var league = ModelCenter.League;
        var season = league.rankingTwoSchedule!;
        (var end, season.ScheduledEndTime) = (season.ScheduledEndTime, GameConfig.NowTime.AddMinutes(-1));
        league.SetRankingTwoList(league.rankingTwoListRes!);
        Look("sat-out");
        season.ScheduledEndTime = end;

        Enter(player =>
        {
            var season = player.RunningRanking()!.Info;
            (season.League, season.BattleCnt, season.Point, season.KillCnt, season.WinCnt) = (RankedLeague, 12, 140, 31, 3);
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

        play.Tap("season");
        play.Tap(Scenes.FindOne<RankingTwoPlayRewardProgressController>()!.Node.Search("receiveButton", hidden: false)!);
        Look("claimed");
        play.AnswerPopups();

        LobbySceneUIController.Instance.Open(LobbyTarget.RankingRewardWindow);
        Look("track");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        LobbySceneUIController.Instance.Open(LobbyTarget.RankingRewardPopup);
        Look("points");

        // The next season counts points.
        play.Skip(TimeSpan.FromDays(14));
        Enter(player => (player.RunningRanking()!.Info.BattleCnt, player.RunningRanking()!.Info.Point) = (4, 52));
        LobbySceneUIController.Instance.OpenRankingPopupWindow();
        Look("points-season");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);

        var config = stage.Hold(new PlainServer((_, _) => ScriptedServer.Http("""{ "DeniedMenu": { "Rank": true } }"""u8.ToArray())));
        var isRead = false;
        ConfigManager.Instance.URL = config.Address;
        ConfigManager.Instance.Read(_ => isRead = true);
        stage.Await(() => isRead);
        LobbySceneUIController.Instance.OpenRankingPopupWindow();
        Look("denied");

        void Enter(Action<Player> change)
        {
            play.Servers.Accounts.Change(play.PlayerId, change);
            play.RestartClient();
            play.EnterLobby();
        }

        void Look(string view) => stage.Look(view, after: 3);
    }
}
