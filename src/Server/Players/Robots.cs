using Brimzel.Design;

namespace Server;

/// <summary>The permanent players: real accounts that nobody can sign in to.</summary>
static class Robots
{
    /// <summary>Makes the accounts that are still missing.</summary>
    public static void MoveIn(Transaction transaction)
    {
        foreach (var robot in transaction.Tables.Robot.Rows.Where(robot => transaction.Find(robot.Id) is null))
        {
            var player = Newcomers.Create(transaction, robot.Id);
            var (info, league) = (player.Info, player.Account.League);
            Newcomers.GiveHero(player, robot.HeroId, robot.EquipmentIds, robot.EquipmentLevel);
            Newcomers.Season(player.Account);
            player.Account.IsRobot = true;
            (info.Nickname, info.Country, info.SelPIcon, info.Lv) = (robot.Nickname, robot.Country, robot.IconId, robot.Level);
            info.League = info.HighLeague = league.League = league.HighLeague = robot.League;
            info.SelPIconFrame += player.LeagueRow.LeagueType;
            info.BattleCnt = robot.Level * robot.Level + robot.Skill;
            info.WinCnt = info.BattleCnt * robot.Skill / 300;
            info.SumWinPoint = league.WinPoint = new Random(robot.Id).Next(player.LeagueRow.PromotionAvailableScore);
        }
    }

    /// <summary>A robot plays on through a season, each time with other luck; nothing of it needs storing.</summary>
    public static RankingRecord RecordOf(Robot robot, RankingDates season, DateTime now)
    {
        var luck = 0.7 + 0.6 * new Random(robot.Id * 1000 + season.Id).NextDouble();
        var elapsed = Math.Clamp((now - season.StartTime) / (season.EndTime - season.StartTime), 0.1, 1);
        var battles = (int)Math.Ceiling((15 + robot.Skill * 0.3) * luck * elapsed);
        var success = battles * luck * robot.Skill / 100;
        var info = new RankingTwoInfo
        {
            League = robot.League,
            BattleCnt = battles,
            Point = battles + (int)(11 * success),
            WinCnt = (int)(0.3 * success),
            KillCnt = battles / 2 + (int)(2 * success),
            MvpCnt = (int)(0.2 * success),
        };
        return new RankingRecord { SeasonId = season.Id, Info = info, SetTime = season.StartTime };
    }
}
