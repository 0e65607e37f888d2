/*
 * Serves three check-in boards: the calendar month's, the newcomer's, and a personal one for
 * months without a board. A claim runs its checks first, then stores the new day and date in the
 * account, and mails the reward last, so a refused claim moves no board forward. The monthly and
 * the personal claim both ask RunningMonth for the month's board; its number, 0 or not, decides
 * which of the two is open.
 */
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>The three check-in boards: one day a day, in order, by mail.</summary>
sealed class CheckInDesk(Visit visit) : Desk(visit)
{
    public MonthlyCheckEventInfoRes Month(MonthlyCheckEventInfoReq _) => new() { MonthlyCheckEventInfo = RunningMonth() };

    public MonthlyCheckEventRewardRes CheckInMonthly(MonthlyCheckEventRewardReq request)
    {
        var month = RunningMonth();
        Require(month.Id != 0, Result.DataMonthlyCheckEventNull);
        Require(request.MonthlyCheckEventId == month.Id, Result.MonthlyCheckEventId);
        // Whole dates are compared, so a claim at 23:59 and the next at 00:01 both count.
        Require(month.RecvDate.Date < Now.Date, Result.MonthlyCheckEventRecvDate);
        // After day 4 just day 5 passes: a repeat or a jump is refused, while a missed date merely
        // delays the board.
        Require(request.DayCnt == month.DayCnt + 1, Result.MonthlyCheckEventDayCnt);
        var reward = Tables.MonthlyCheckEvent.GetRewards(month.Id).GetValueOrDefault(request.DayCnt)
            .OrRefuse(Result.MonthlyCheckEventRewardId);

        (month.DayCnt, month.RecvDate) = (request.DayCnt, Now);
        Player.Mail(eMailType.MonthlyCheckEventReward, [Goods.Of(reward)],
            new MailType_MonthlyCheckEventReward { DayCnt = month.DayCnt });
        return new() { MonthlyCheckEventId = month.Id, DayCnt = month.DayCnt };
    }

    public CheckInRewardRes CheckInAsNewcomer(CheckInRewardReq request)
    {
        var (board, day) = (request.CheckInRewardId, request.CheckInRewardDay);
        Require(board == Info.CheckInRewardId, Result.CheckInRewardId);
        Require(Now < Info.CheckInRewardlimitTime, Result.CheckInRewardlimitTime);
        Require(Info.CheckInRewardedDate.Date < Now.Date, Result.CheckInRewardedDate);
        Require(day == Info.CheckInRewardDay + 1, Result.CheckInRewardDay);
        // A day past the board's last has no reward and is refused here, before anything is
        // stored.
        var reward = Tables.CheckInReward.GetRewards(board).GetValueOrDefault(day).OrRefuse(Result.CheckInRewardDayMax);

        (Info.CheckInRewardDay, Info.CheckInRewardedDate) = (day, Now);
        Player.Mail(eMailType.CheckInReward, [Goods.Of(reward)],
            new MailType_CheckInReward { CheckInRewardId = board, CheckInRewardDay = day });
        return new() { CheckInRewardId = board, CheckInRewardDay = day, CheckInRewardedDate = Now };
    }

    /// <summary>This board runs in the months without one of their own, and starts again after its last day.</summary>
    public PersonalCheckInRewardRes CheckInPersonally(PersonalCheckInRewardReq _)
    {
        Require(RunningMonth().Id == 0, Result.DataPersonalCheckInNull);
        var board = Account.AddInfo;
        Require(board.PersonalCheckInRewardedDate.Date < Now.Date, Result.PersonalCheckInRewardedDate);
        // Past the last row the board goes back to row 1, and storing that row's number restarts
        // the count.
        var day = Tables.PersonalCheckIn.GetData(board.PersonalCheckInRewardedId + 1)
            ?? Tables.PersonalCheckIn.GetData(1).OrRefuse(Result.DataPersonalCheckInNull);

        (board.PersonalCheckInRewardedId, board.PersonalCheckInRewardedDate) = ((byte)day.Id, Now);
        Player.Mail(nameof(GameTextTag.mail_dailyCheckIn_title), nameof(GameTextTag.mail_dailyCheckIn_content),
            Tables.GoodsOf(day.RewardId, day.BonusRewardId));
        return new() { PersonalCheckInRewardedId = board.PersonalCheckInRewardedId, PersonalCheckInRewardedDate = Now };
    }

    /// <summary>With the number 0 in a month without a board.</summary>
    MonthlyCheckEventInfo RunningMonth()
    {
        // On the 17th this goes back 16 days, to midnight of the 1st; a board must start at
        // exactly that moment to be found.
        var thisMonth = Now.Date.AddDays(1 - Now.Day);
        var id = Tables.MonthlyCheckEvent.Rows.FirstOrDefault(month => month.ScheduledStartTime == thisMonth)?.Id ?? 0;
        // The difference is 0 for the record of this month's board. Callers change the returned
        // object, so it has to be the one that the account holds.
        return Account.MonthlyCheck = Player.Resume(Account.MonthlyCheck, Account.Lapsed.MonthlyChecks, month => month.Id - id)
            ?? new MonthlyCheckEventInfo { Id = id };
    }
}
