using TolvanBattle;

namespace Server;

/// <summary>What a battle counts in the player's league, in the battle pass and in the ranked season.</summary>
sealed class BattleStars(Outcome outcome)
{
    readonly Player player = outcome.Player;
    readonly BattleReward reward = outcome.Reward;

    int StarsOfRank => outcome.Battle.Rates.RankStars[outcome.Rank - 1];

    public void Pay()
    {
        PayStars(StarsOfRank);
        PayRankingPoints();

        // The season's list of awards counts every team battle, ranked or not.
        if (outcome is { IsMvp: true, Battle.HasTeams: true })
            player.RunningRanking()?.Info.MvpCnt += 1;
    }

    /// <summary>What a battle without a fight takes from whoever gives it up.</summary>
    public void TakeFromALeaver()
    {
        if (outcome.Seat.HasGivenUp)
            PayStars(Math.Min(StarsOfRank, 0));
    }

    void PayStars(int stars)
    {
        // Where nobody is relegated, the result shows no loss of stars that the player never had.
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

        var (points, deduction) = season.CountsStars()
            ? (reward.AddWinPoint, reward.GiveupSubWinPoint)
            : (season.PointsByRank()[outcome.Rank - 1],
                outcome.Seat.HasGivenUp ? outcome.Seat.Standings.League.GiveupRoyalRumblePointDeductionAmount : 0);

        // The result counts from the points before the battle, so it is told no loss of points that the player never had.
        var info = record.Info;
        reward.AddRoyalRumblePoint = Math.Max(points, -info.Point);
        info.Point += reward.AddRoyalRumblePoint;
        reward.GiveupSubRoyalRumblePoint = Math.Min(deduction, info.Point);
        info.Point -= reward.GiveupSubRoyalRumblePoint;
        info.BattleCnt++;
        info.WinCnt += outcome.HasWon ? 1 : 0;
        info.KillCnt += outcome.Hero.Tally.Kills;
        record.SetTime = player.Now;
    }
}
