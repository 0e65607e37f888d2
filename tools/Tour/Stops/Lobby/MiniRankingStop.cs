namespace Tour;

/// <summary>The own row on its way through the season's ranking after a battle: up past others, and down again.</summary>
sealed class MiniRankingStop : LobbyStop
{
    const byte RankedLeague = 5;

    protected override void Visit()
    {
        Enter(20);
        Fight(40);
        Move("up", 330);
        Move("down", 160);

        // The list of before is kept when a ranked battle starts, and the new one comes with the lobby.
        void Fight(int points)
        {
            ModelCenter.Battle.SetMatchMode(eMatchMode.RankingTwo);
            ModelCenter.League.SavePrevRankingTwoList();
            Score(points);
            ModelCenter.League.RequestRankingTwoList(null);
            play.Seconds(0.5);
        }

        void Move(string way, int points)
        {
            Fight(points);
            LobbySceneUIController.Instance.OpenMiniRankingPopup();
            for (var picture = 1; picture <= 8; picture++)
            {
                play.Seconds(0.2);
                stage.Shoot($"{way}-{picture}");
            }

            play.Seconds(2);
            stage.Shoot($"{way}-done");
            LobbySceneUIController.Instance.BackPress();
            play.Seconds(1);
        }

        void Enter(int points)
        {
            play.EnterLobbyAs(player => (player.Info.League, player.Account.League.League) = (RankedLeague, RankedLeague));
            Score(points);
        }

        void Score(int points) => play.Servers.Accounts.Change(play.PlayerId, player =>
        {
            var season = player.RunningRanking()!.Info;
            (season.League, season.BattleCnt, season.Point) = (RankedLeague, season.BattleCnt + 1, points);
        });
    }
}
