using Brimzel.Design;

namespace Server;

/// <summary>The permanent players: real accounts that nobody can sign in to.</summary>
static class Robots
{
    /// <summary>The row of the highest league knows no end of stars.</summary>
    const int MostStars = 1300;

    /// <summary>Makes the accounts that are still missing, and brings the others up to their rows.</summary>
    public static void MoveIn(Transaction transaction)
    {
        foreach (var robot in transaction.Tables.Robot.Rows)
        {
            if (transaction.Find(robot.Id) is not { } account)
                Settle(Newcomers.Create(transaction, robot.Id), robot);
            else if (!IsAsItsRow(account, robot))
                Settle(transaction.Open(robot.Id), robot);
        }
    }

    /// <summary>
    /// A robot plays on through a season, at the same hours in each but with other luck. Nothing of it needs storing, since all
    /// that lies before a moment follows from the seed.
    /// </summary>
    public static RankingRecord RecordOf(Robot robot, ServerTables tables, RankingDates dates, DateTime now)
    {
        var (season, random) = (tables.RankingTwoSchedule.GetData(dates.Id)!, new Random(robot.Id * 1000 + dates.Id));
        var scores = season.CountsStars() ? tables.Rates.RankStars : season.PointsByRank();
        var record = new RankingRecord
        {
            SeasonId = dates.Id,
            Info = new RankingTwoInfo { League = robot.League },
            SetTime = dates.StartTime,
        };

        // Spread over the clock, so that in every hour some robot plays.
        var pause = TimeSpan.FromHours(robot.Skill < 50 ? 12 : robot.Skill < 80 ? 8 : 6);
        var first = dates.StartTime + TimeSpan.FromMinutes(robot.Id * 60 % pause.TotalMinutes + robot.Id * 37 % 60);

        // Below 0.5 a robot loses as much as it wins, and above 2 it is mostly among the first three.
        var talent = (0.3 + 2.1 * robot.Skill * robot.Skill / 10_000) * (0.9 + 0.2 * random.NextDouble());
        for (var battle = first; battle <= now && battle < dates.EndTime; battle += pause)
        {
            var rank = (int)(scores.Length * Math.Pow(random.NextDouble(), talent));
            var isAwarded = random.NextDouble() < 0.3;
            var info = record.Info;
            info.BattleCnt++;
            info.Point = Math.Max(info.Point + scores[rank], 0);
            info.KillCnt += random.Next(scores.Length - rank) / 3;
            info.WinCnt += rank == 0 ? 1 : 0;
            info.MvpCnt += rank == 0 && isAwarded ? 1 : 0;
            record.SetTime = battle;
        }

        return record;
    }

    /// <summary>All battles and wins of a robot's life, which grow with every season in which its league is ranked.</summary>
    public static (int Battles, int Wins) CareerOf(Robot robot, AccountRecord account, ServerTables tables, DateTime now)
    {
        // A robot was last seen when its account was made.
        var seasons = tables.RankingDates.Rows
            .Where(dates => robot.League >= tables.Factors.BattleclashAvailableLeague
                && dates.StartTime <= now && dates.EndTime > account.LastSeen)
            .Select(dates => RecordOf(robot, tables, dates, now).Info)
            .ToList();
        return (account.Info.BattleCnt + seasons.Sum(season => season.BattleCnt),
            account.Info.WinCnt + seasons.Sum(season => season.WinCnt));
    }

    static void Settle(Player player, Robot robot)
    {
        var (info, league) = (player.Info, player.Account.League);
        Newcomers.GiveHero(player, robot.HeroId, robot.EquipmentIds, robot.EquipmentLevel);
        Newcomers.Season(player.Account);
        player.Account.IsRobot = true;
        (info.Nickname, info.Country, info.SelPIcon, info.Lv) = (robot.Nickname, robot.Country, robot.IconId, robot.Level);
        info.League = info.HighLeague = league.League = league.HighLeague = robot.League;
        info.SelPIconFrame = Newcomers.FirstFrame + player.LeagueRow.LeagueType;
        info.BattleCnt = robot.Level * robot.Level + robot.Skill;
        info.WinCnt = info.BattleCnt * robot.Skill / 300;
        info.SumWinPoint = league.WinPoint = new Random(robot.Id).Next(Math.Min(player.LeagueRow.PromotionAvailableScore, MostStars));
    }

    static bool IsAsItsRow(AccountRecord account, Robot robot) =>
        (account.Info.Nickname, account.Info.Country, account.Info.SelPIcon, account.Info.Lv, account.League.League)
            == (robot.Nickname, robot.Country, robot.IconId, robot.Level, robot.League)
        && account.Hero?.Id == robot.HeroId
        && account.WornEquipment().Select(item => (item.Id, (short)item.Lv)).Order()
            .SequenceEqual(robot.EquipmentIds.Select(id => (id, robot.EquipmentLevel)).Order());
}
