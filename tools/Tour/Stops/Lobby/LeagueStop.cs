/*
 * Pictures the league window for several standings, then the end of a season three times. Stand
 * puts a standing straight into the client's league model, and EndSeason builds on it to play the
 * passage from one league to another.
 */
using Tolvan;
using TolvanGame;

namespace Tour;

/// <summary>The player's league, in a promotion series and at the top; the list of all; and a season's end in each direction.</summary>
sealed class LeagueStop : LobbyStop
{
    protected override double Pause => 2;

    protected override void Visit()
    {
        var league = ModelCenter.League;
        // Each standing is a whole new object, so fields left out fall back to their defaults
        // instead of keeping the last value.
        Stand(new() { League = 4, HighLeague = 4, WinPoint = 130 });
        LobbySceneUIController.Instance.OpenLeagueTwoInfoWindow();
        Look("stars");

        Stand(new() { League = 4, HighLeague = 4, State = eLeagueTwoState.Promotion, PromotionBattleCnt = 2, PromotionPoint = 9 });
        Look("series");

        Stand(new() { League = 13, HighLeague = 13, WinPoint = 1200 });
        Look("top");

        play.Tap("leaguesButton");
        Look("all");
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);
        LobbySceneUIController.Instance.BackPress();
        play.Seconds(1);

        EndSeason("held", 5, 5);
        EndSeason("promoted", 5, 6);
        EndSeason("demoted", 8, 7);

        void Stand(LeagueTwoInfo info) => league.SetLeagueTwo(info);

        // Sets the old league and then the new one before the reward arrives, which names the old
        // one again. The pictures follow 1.2, 1.8 and 2.2 seconds later; "held" passes 5 twice.
        void EndSeason(string outcome, byte before, byte now)
        {
            Stand(new() { League = before });
            Stand(new() { League = now });
            league.SetRankingTwoReward(new RankingTwoRewardRes { MailIdx = 1, RankingTwoPrevInfo = new() { League = before, Rank = 1234 } });
            play.Seconds(1.2);
            stage.Shoot($"{outcome}-before");
            play.Seconds(0.6);
            stage.Shoot($"{outcome}-moves");
            play.Seconds(0.4);
            stage.Shoot($"{outcome}-arrives");
            Look(outcome);
            LobbySceneUIController.Instance.BackPress();
            play.Seconds(1);
        }
    }
}
