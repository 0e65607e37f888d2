using TolvanBattle;
using Season = Brimzel.Design.RankingTwoSchedule;

namespace Server;

/// <summary>What a battle counts in the player's league, in the battle pass and in the ranked season.</summary>
sealed class BattleStars(Outcome outcome)
{
    readonly Player player = outcome.Player;
    readonly BattleReward reward = outcome.Reward;

    public void Pay()
    {
        PayStars();
        PayRankingPoints();

        // The season's list of awards counts every team battle, ranked or not.
        if (outcome is { IsMvp: true, Battle.HasTeams: true })
            player.RunningRanking()?.Info.MvpCnt += 1;
    }

    void PayStars()
    {
        // Where nobody is relegated, the result shows no loss of stars that the player never had.
        var stars = outcome.Battle.Rates.RankStars[outcome.Rank - 1];
        var league = player.LeagueRow;
        reward.AddWinPoint = league.DemotionScore == 0 ? Math.Max(stars, -player.Account.League.WinPoint) : stars;
        reward.GiveupSubWinPoint = outcome.Seat.HasGivenUp ? league.GiveupBattleStarDeductionAmount : 0;
        Ladder.Climb(player, reward.AddWinPoint - reward.GiveupSubWinPoint);

        if (player.RunningPass() is { } pass)
        {
            reward.BattleStarEventScheduleId = pass.ScheduleId;
            pass.WinPoint += Math.Max(reward.AddWinPoint, 0);
        }
    }

    /// <summary>Only a battle that was entered for the season's prizes brings points.</summary>
    void PayRankingPoints()
    {
        var season = player.Tables.RankingTwoSchedule.GetData(outcome.Seat.Entrant.RankingScheduleId);
        if (season is null || player.RunningRanking() is not { } record || record.SeasonId != season.Id)
            return;

        (reward.AddRoyalRumblePoint, reward.GiveupSubRoyalRumblePoint) = season.CountsStars()
            ? (reward.AddWinPoint, reward.GiveupSubWinPoint)
            : (PointsOf(season), outcome.Seat.HasGivenUp ? outcome.Seat.Standings.League.GiveupRoyalRumblePointDeductionAmount : 0);

        var info = record.Info;
        info.Point = Math.Max(info.Point + reward.AddRoyalRumblePoint - reward.GiveupSubRoyalRumblePoint, 0);
        info.BattleCnt++;
        info.WinCnt += outcome.HasWon ? 1 : 0;
        info.KillCnt += outcome.Hero.Tally.Kills;
        record.SetTime = player.Now;
    }

    int PointsOf(Season season) => !outcome.Battle.HasTeams ? season.PointsByRank()[outcome.Rank - 1]
        : outcome.HasWon ? season.RoyalRumblePointTeamWin
        : season.RoyalRumblePointTeamLose;
}
