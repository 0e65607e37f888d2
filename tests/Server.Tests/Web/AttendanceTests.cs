/*
 * Checks daily and monthly gifts against a clock that the tests move themselves. PassDays or
 * Clock.Now sets the time, requests then go out through Me, Ask or AssertRefused, and the outcome
 * is read from answers, mails or the account. The order of clock moves and requests matters,
 * because a gift taken on one day decides how the next request is answered.
 */
using TolvanGame;

namespace Server.Tests;

public sealed class AttendanceTests : ShopTest
{
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(10, 1, 0)]
    public void EachDailyGiftIsHadAsOftenAsAllowedAndAgainAfterMidnight(int daysLater, int monthly, int personal)
    {
        PassDays(daysLater);
        var month = Ask<MonthlyCheckEventInfoRes>(new MonthlyCheckEventInfoReq()).MonthlyCheckEventInfo!.Id;
        (int Times, Func<AccountRecord, Protocol> Next)[] gifts =
        [
            (monthly, account =>
                new MonthlyCheckEventRewardReq { MonthlyCheckEventId = month, DayCnt = (sbyte)(account.MonthlyCheck.DayCnt + 1) }),
            (1, account =>
                new CheckInRewardReq { CheckInRewardId = 1, CheckInRewardDay = (byte)(account.Info.CheckInRewardDay + 1) }),
            (personal, _ => new PersonalCheckInRewardReq()),
            (1, _ => new RouletteDayGetReq()),
            (2, _ => new RouletteDayGetReq { IsAd = true }),
            (3, _ => new AdRewardGetReq { AdType = (byte)eAdType.DroneBattery }),
            (5, account => new RirerTimeOpenReq { FreeOpenCycle = (sbyte)(account.Boxes.FreeOpenedCycle + 1) }),
        ];
        // The step of the loop sets the clock to exactly midnight, so the second pass begins at
        // the first moment of the new day.
        for (var day = 0; day < 2; day++, Clock.Now = Clock.Now.Date.AddDays(1))
        {
            // Seven tries exceed the largest allowance of five, so the count of OK answers is the
            // limit itself. Read builds the request from the account for each try, which lets it
            // name the day or cycle after the last one taken.
            var granted = gifts.Select(gift => Enumerable.Range(0, 7).Count(_ => Me.Send(Read(gift.Next)).Result == Result.OK));
            Assert.Equal(gifts.Select(gift => gift.Times), [.. granted]);
        }

        Assert.Contains("""{"CheckInRewardId":1,"CheckInRewardDay":1}""", Mails().Select(mail => mail.Contents));
    }

    [Fact]
    public void AClockThatWasAheadForAWhileHoldsNothingBack()
    {
        Me.SignIn(new AuthReq());
        PassDays(400);
        // The draw is made at the time ahead, 400 days later than the clock shows afterwards. The
        // last assertion needs the stack to fill again all the same.
        Arrange(player => player.Stack(isTeam: false).Draw(int.MaxValue, player.Now));
        TakeAllThatIsFree();

        PassDays(-400);
        TakeAllThatIsFree();
        AssertRefused(Result.RouletteDayCnt, new RouletteDayGetReq());
        PassDays(1);
        Assert.NotEqual(0, Read(account => account.Boxes.Energy1StackCnt));

        void TakeAllThatIsFree()
        {
            // On the second call the newest mail may be dated 400 days ahead, and the new prize
            // must still be listed after it. DefaultIfEmpty keeps Max from throwing when there is
            // no mail.
            var newest = Mails().Select(mail => mail.RecvDate).DefaultIfEmpty().Max();
            var prize = Ask<RouletteDayGetRes>(new RouletteDayGetReq()).MailIdx;
            Assert.Contains(prize, Ask<MailListRes>(new MailListReq { LastRecvDate = newest }).MailInfos!.Select(mail => mail.Idx));

            Ask<PersonalCheckInRewardRes>(new PersonalCheckInRewardReq());
            Ask<ProductBuyRes>(Order(Tables.Factors.ShopFree1Productid));
            Ask<ProductBuyRes>(Order(Tables.Factors.ShopFree2Productid));
            Ask<ProductArenaRefreshRes>(new ProductArenaRefreshReq());
            var challenge = Read(account => account.Challenges[0]);
            Ask<ChallengeDailyReplaceRes>(new ChallengeDailyReplaceReq { Slot = challenge.Slot, Id = challenge.Id });
        }
    }

    /// <param name="away">Days since the player was last seen, of which the first five run on a board that he has not finished.</param>
    [Theory]
    [InlineData(6.9, false, 1)]
    [InlineData(7, false, 1)]
    [InlineData(15, false, 2)]
    [InlineData(29, false, 3)]
    [InlineData(29, true, 1)]
    public void WhoeverReturnsGetsABoardUnlessAnotherRunsOrHeWasHere(double away, bool isHere, int board)
    {
        var session = Me;
        // Being present in chat counts as being here: 29 days then leave board 1 in place, where
        // the same absence otherwise brings board 3.
        if (isHere)
            Servers.Presence.InChat[session.Id] = this;

        PassDays(away);
        session.SignIn(new AuthReq());
        Assert.Equal(board, Snapshot.PlayerInfo!.CheckInRewardId);
        if (board > 1)
            Ask<CheckInRewardRes>(new CheckInRewardReq { CheckInRewardId = (byte)board, CheckInRewardDay = 1 });
    }

    [Fact]
    public void TheSpecialWheelTurnsOnceOnTheLastDayAfterTheFreeSpin()
    {
        Me.Send(new RouletteDayGetReq());
        AssertRefused(Result.RouletteEndDateSpecial, new RouletteSpecialGetReq());
        PassDays(6);
        AssertRefused(Result.RouletteDayCnt, new RouletteSpecialGetReq());
        // Bits 0 and 6 are set for the spins on the first and the seventh day; the five days
        // between stay 0.
        Assert.Equal(0b1000001, Ask<RouletteDayGetRes>(new RouletteDayGetReq()).RouletteInfo!.AttendState);
        Me.Send(new RouletteSpecialAttendAllReq { UseCash = Tables.SpecialRouletteSchedule.Rows[0].RewardChangeCost });
        var spin = Ask<RouletteSpecialGetRes>(new RouletteSpecialGetReq());
        Assert.Equal(Tables.SpecialRouletteSchedule.GetRewards(Clock.Now)![spin.Day]!.Id, spin.RewardId);
        AssertRefused(Result.RouletteSpecialCnt, new RouletteSpecialGetReq());
        PassDays(1);
        Assert.Equal(0, Ask<RouletteInfoRes>(new RouletteInfoReq()).RouletteInfo!.AttendState);
    }
}
