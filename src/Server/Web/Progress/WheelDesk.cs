/*
 * Spins the daily and the special wheel and mails their prizes. A free daily spin marks that day
 * in AttendState, and on the week's last day the special wheel draws one of the seven days, paying
 * its own prize only if it was attended or bought through BuyAttendance. RunningWeek has to come
 * before the attendance is read or changed, since it may put another week's record into the
 * account.
 */
using Brimzel.Design;
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>The daily wheel, and the special one that a week of attendance fills. Prizes go by mail.</summary>
sealed class WheelDesk(Visit visit) : Desk(visit)
{
    const int DaysOfWeek = 7;

    /// <summary>
    /// Read from the account each time, because RunningWeek can replace the object; a kept
    /// reference could point to the old week.
    /// </summary>
    RouletteInfo Spins => Account.Roulette;

    public RouletteInfoRes State(RouletteInfoReq _)
    {
        // Called for its effect: it puts the current week's record in place before the answer
        // reads it.
        RunningWeek();
        return new() { RouletteInfo = Spins };
    }

    public RouletteDayGetRes Spin(RouletteDayGetReq request)
    {
        var league = Player.LeagueRow;
        var week = RunningWeek();
        if (request.IsAd)
        {
            Require(Spins.CntAd < league.AdSpinCount, Result.RouletteDayCntAd);
            Spins.CntAd++;
        }
        else
        {
            Require(Spins.CntFree < league.SpinCount, Result.RouletteDayCnt);
            Spins.CntFree++;
            // Spins for videos don't count as attendance. The week's third day is 2 days after its
            // start, so it sets bit 2, value 4.
            if (week is not null)
                Spins.AttendState |= (ushort)(1 << (Now.Date - week.ScheduledStartTime.Date).Days);
        }

        // A running event replaces the league's wheel with its own.
        var wheel = Player.RunningEvent(eEventContentChangeType.Roulette)?.ReferenceValue1 ?? league.RouletteRewardId;
        var piece = Random.Pick(Tables.RouletteReward.GetAllDataByGroupID(wheel),
            piece => Tables.House.WheelWeights[piece.RewardState]);
        var mail = Player.Mail(eMailType.RouletteDayGet, [PrizeOf(piece.RewardId, piece.ReferenceValue)]);
        return new() { RouletteRewardId = piece.Id, RouletteInfo = Spins, MailIdx = mail };
    }

    /// <summary>A day that was missed has the default prize on its piece.</summary>
    public RouletteSpecialGetRes SpinSpecial(RouletteSpecialGetReq _)
    {
        var week = RunningWeek().OrRefuse(Result.DataSpecialRouletteScheduleNull);
        // DateSpecial is the week's last day, the one day on which this wheel turns.
        Require(Spins.DateSpecial == Now.Date, Result.RouletteEndDateSpecial);
        // That day's free spin must come first, so its attendance is already marked.
        Require(Spins.CntFree > 0, Result.RouletteDayCnt);
        Require(Spins.CntSpecial == 0, Result.RouletteSpecialCnt);
        Spins.CntSpecial++;

        var day = Random.Next(DaysOfWeek) + 1;
        // A missed day gives no piece, so the default reward is paid in its own amount, as the 0
        // passed to PrizeOf asks for.
        var piece = Spins.IsAttendDay(day) ? Tables.SpecialRouletteSchedule.GetNowTimeDatas(Now)?.GetValueOrDefault(day) : null;
        var rewardId = piece?.RewardId ?? week.DefaultRewardId;
        var mail = Player.Mail(eMailType.RouletteSpecialGet, [PrizeOf(rewardId, piece?.ReferenceValue ?? 0)]);
        return new() { SpecialRouletteScheduleId = week.Id, Day = day, RewardId = rewardId, RouletteInfo = Spins, MailIdx = mail };
    }

    public RouletteSpecialAttendAllRes BuyAttendance(RouletteSpecialAttendAllReq request)
    {
        // Seven low bits, 127, one for each day.
        const ushort EveryDay = (1 << DaysOfWeek) - 1;
        var week = RunningWeek().OrRefuse(Result.DataSpecialRouletteScheduleNull);
        Require((Spins.AttendState & EveryDay) != EveryDay, Result.AlreadyRouletteSpecialAttendAll);
        Require(Spins.CntSpecial == 0, Result.RouletteSpecialCnt);
        Player.PayGems(week.RewardChangeCost, request.UseCash);
        Spins.AttendState = EveryDay;
        return new() { UseCash = request.UseCash, RouletteInfo = Spins };
    }

    /// <param name="amount">Below 1 for the reward's own.</param>
    GoodsInfo PrizeOf(int rewardId, int amount)
    {
        var prize = Goods.Of(Tables.Reward.GetData(rewardId).OrRefuse(Result.DataRouletteRewardNull));
        if (amount > 0)
            prize.Cnt = amount;

        return prize;
    }

    /// <summary>The attendance is marked with its week's last day; with any other date the client would wipe it.</summary>
    SpecialRouletteSchedule? RunningWeek()
    {
        var week = Tables.SpecialRouletteSchedule.GetData(Now);
        // The end is the moment after the week: an end on the 15th makes the 14th the last day.
        if (week?.ScheduledEndTime.Date.AddDays(-1) is { } lastDay)
        {
            // Spins used today belong to the day, not the week, so they are carried over to
            // whichever record Resume brings; otherwise a change of week would alter them.
            var today = (Spins.DateDay, Spins.CntFree, Spins.CntAd);
            Account.Roulette = Player.Resume(Spins, Account.Lapsed.Wheels, wheel => wheel.DateSpecial.CompareTo(lastDay))
                ?? new RouletteInfo { DateSpecial = lastDay };
            (Spins.DateDay, Spins.CntFree, Spins.CntAd) = today;
        }

        return week;
    }
}
