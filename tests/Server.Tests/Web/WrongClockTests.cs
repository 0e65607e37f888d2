/*
 * Checks that an account loses nothing when the server's date is wrong for a while and then right
 * again. One test buys things, fills in progress, then moves the clock away and back with a
 * restart each time, and compares two records: what Belongings reads and the numbers of the mails.
 * The other test finds the limit, playing on day after day until a pass that has run out is no
 * longer given back.
 */
using System.Text.Json;
using TolvanGame;

namespace Server.Tests;

public sealed class WrongClockTests : ShopTest
{
    /// <summary>The last day of a pass, a quest season, a festival, a weekend and a wheel's week.</summary>
    static readonly DateTime LastDay = new(2027, 1, 24, 15, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Value tuples, such as a package's number and end date, hold only fields, which the
    /// serializer leaves out by default; without this they would all come out as {} and compare
    /// equal.
    /// </summary>
    static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    /// <param name="evenings">How many days the date is off on each; in between it is right. Before -1100 there are no seasons.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(45)]
    [InlineData(730)]
    [InlineData(-1)]
    [InlineData(-45)]
    [InlineData(-2000)]
    [InlineData(1, 45, -730, 730)]
    public void AllThatWasBoughtOrReachedIsThereAgainWithTheRightDate(params int[] evenings)
    {
        Clock.Now = LastDay;
        Ask<ConsumeGoogleReceiptRes>(Receipt(5003, "passes"));
        Ask<ConsumeGoogleReceiptRes>(Receipt(2009, "package"));
        Ask<StartInfoSetRes>(new StartInfoSetReq());
        Arrange(player =>
        {
            var account = player.Account;
            (account.Pass.WinPoint, account.SeasonQuest.CompletedCnt, account.SeasonQuest.Cnt) = (5, 1, 2);
            (account.MonthlyCheck.DayCnt, account.CardBoard.BoardIndex, account.CardBoard.OpenBit) = (20, 3, 0b101);
            (account.DiceBoard.CycleNo, account.Roulette.AttendState, account.Weekend.BattleCnt) = (4, 0b111110, 2);
            player.Credit(eGoodsType.Boost, 5, 1);
            player.Mail("title", "text", [Goods.Of(eGoodsType.Rirer, 1, 1)]);
        });
        var (before, mails) = (Belongings(), MailNumbers());

        foreach (var daysOff in evenings)
        {
            ComeBack(daysOff);
            // The result is dropped; the request is made so that the server handles one on the
            // wrong date.
            Belongings();
            Arrange(player => player.Mail("title", "text", [Goods.Of(eGoodsType.Gold, 0, 1)]));
            // Mail that came on the wrong date is expected from now on, and mail that vanished
            // under it stays on the list.
            mails = [.. mails.Union(MailNumbers())];

            // Takes back exactly the days just added, so every evening starts from LastDay and the
            // offsets do not add up.
            ComeBack(-daysOff);
            Assert.Equal(before, Belongings());
            Assert.Equal(mails, MailNumbers());
        }

        // Servers that run notice no clock that is put back.
        void ComeBack(int days)
        {
            PassDays(days);
            Restart();
            Me.SignIn(new AuthReq());
        }
    }

    [Theory]
    [InlineData(-1, true)]
    [InlineData(0, false)]
    public void WhatHasRunOutIsKeptForAsManyFurtherDaysOfPlayAsMailLasts(int daysMore, bool isKept)
    {
        Ask<ConsumeGoogleReceiptRes>(Receipt(5003, "passes"));
        PassDays(45);
        // The bound is inclusive: were the storage period 30, -1 would give 30 requests on
        // successive days and 0 would give 31, the last of which costs the pass.
        for (var day = 0; day <= Tables.Factors.MailStoragePeriod + daysMore; day++, PassDays(1))
            Me.Send(new BattleStarEventInfoReq());

        Clock.Now = Start;
        Assert.Equal(isKept, Ask<BattleStarEventInfoRes>(new BattleStarEventInfoReq()).BattleStarEventInfo!.IsBattlePass);
    }

    /// <summary>
    /// Each item becomes a JSON string, so objects are compared by value; a board that is absent
    /// becomes "null" and must be absent again afterwards.
    /// </summary>
    List<string> Belongings()
    {
        var start = Ask<StartInfoSetRes>(new StartInfoSetReq());
        object?[] belongings =
        [
            start.BattleStarEventInfoRes!.BattleStarEventInfo,
            start.SeasonQuestInfoRes!.SeasonQuestInfo,
            start.MonthlyCheckEventInfoRes!.MonthlyCheckEventInfo!.DayCnt,
            start.GachaBoardInfoRes?.Info,
            start.EventMarbleInfoRes?.Info,
            start.RouletteInfoRes!.RouletteInfo!.AttendState,
            start.BoostListRes!.BoostInfos!.OrderBy(boost => boost.Id),
            start.PeriodBoostListRes!.PeriodBoostInfos,
            start.PeriodPackageListRes!.PeriodPackageInfos!.Select(package => (package.Idx, package.EndDate)),
            Snapshot.WeekendBZInfo,
        ];
        return [.. belongings.Select(each => JsonSerializer.Serialize(each, WithFields))];
    }

    IEnumerable<long> MailNumbers() => Mails().Select(mail => mail.Idx).Order();
}
