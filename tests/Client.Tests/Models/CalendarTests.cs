/*
 * Checks how the models react to the server's clock, which the tests move by setting
 * GameConfig.ServerTime. The constructor prepares a lobby scene, a received snapshot and a league
 * for each test. The tests then put dated records into the models and ask what is ready, counted
 * or listed at that moment. Dates are mostly given relative to Noon, so only the distance in days
 * matters.
 */
using Tolvan;
using static CheckInModel;
using static ModelCenter;

namespace Client.Tests;

/// <summary>What the server's clock opens and ends: check-ins, wheels, daily counts and buffs.</summary>
public sealed class CalendarTests : ModelTest
{
    /// <summary>
    /// The scene must be the lobby before the snapshot is received. The league is needed by the
    /// wheel test, which reads its number of spins from it.
    /// </summary>
    public CalendarTests()
    {
        Scenes.Define(nameof(eScene.Lobby), () => new Node("Lobby"));
        Scenes.Load(nameof(eScene.Lobby));
        Until(() => Utils.IsScene(eScene.Lobby));
        var snapshot = Snapshot();
        snapshot.PlayerAddInfo = new();
        Receive(snapshot);
        League.SetLeagueTwo(new() { League = 1 });
    }

    /// <summary>
    /// A board pays if it has fewer than 7 days taken, was last used on an earlier day and has not
    /// ended. The cases break one condition at a time: 7 taken, used today, or no day left.
    /// </summary>
    [Theory]
    [InlineData(NEW_USER_DATA_ID, 6, 1, 1, eType.NewUserCheck)]
    [InlineData(RETURN_USER_DATA_ID_2, 0, 1, 1, eType.ReturnUserCheck)]
    [InlineData(NEW_USER_DATA_ID, 7, 1, 1, eType.None)]
    [InlineData(NEW_USER_DATA_ID, 3, 0, 1, eType.None)]
    [InlineData(RETURN_USER_DATA_ID, 3, 1, 0, eType.None)]
    [InlineData(NONE_DATA_ID, 0, 1, 1, eType.None)]
    public void AWeeksBoardPaysOnceADayUntilItIsFullOrOver(int board, byte taken, int daysSince, int daysLeft, eType ready)
    {
        CheckIn.CheckInInfo.SetCheckInInfo(board, Noon.AddDays(-daysSince), taken, Noon.AddDays(daysLeft));

        // SingleOrDefault gives None when no board is ready and throws if both are.
        Assert.Equal(ready, new[] { eType.NewUserCheck, eType.ReturnUserCheck }.SingleOrDefault(CheckIn.IsReadyForCheck));
    }

    /// <summary>
    /// In a running month the monthly board pays until it is used today or has 30 days taken. With
    /// a record one month old the personal board takes over and a new month is announced.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 1, eType.MonthlyCheckEvent)]
    [InlineData(0, 3, 0, eType.None)]
    [InlineData(0, 30, 1, eType.None)]
    [InlineData(1, 3, 1, eType.PersonalCheck)]
    public void ThePersonalBoardStandsInForAMonthThatIsOver(int monthsOld, sbyte taken, int daysSince, eType ready)
    {
        var march = GameConfig.ServerTime = Noon.AddMonths(1);
        // Takes the last month that had begun by then, which needs the rows to be in order of
        // their start.
        var month = MonthlyCheckEventData.Instance.Rows.Last(row => row.ScheduledStartTime <= march.AddMonths(-monthsOld));

        CheckIn.SetMonthlyCheckEventInfo(new() { Id = month.Id, DayCnt = taken, RecvDate = march.AddDays(-daysSince) });

        Assert.Equal(ready, Enum.GetValues<eType>().SingleOrDefault(CheckIn.IsReadyForCheck));
        Assert.Equal(monthsOld > 0, CheckIn.HasNewMonth);
    }

    /// <summary>
    /// Starts with used-up counts from another day and full attendance, all of which must be
    /// dropped. Then the same object comes back with values that hold for today.
    /// </summary>
    [Fact]
    public void TheWheelForgetsYesterdaysSpinsAndLastWeeksAttendance()
    {
        var week = SpecialRouletteScheduleData.Instance.GetData(Noon)!;
        var spins = new RouletteInfo { DateDay = Noon.AddDays(-1), CntFree = 99, CntAd = 99, AttendState = 0x7f, CntSpecial = 1 };
        // An hour before the end is the last of the wheel's 7 days, the one on which the special
        // spin can be had.
        GameConfig.ServerTime = week.ScheduledEndTime.AddHours(-1);

        CheckIn.SetRouletteInfo(spins, notify: false);
        Assert.Equal((7, false), (CheckIn.RouletteTodayCount, CheckIn.RouletteDataIsNull));
        Assert.Equal((true, true, false, false), State());

        (spins.CntFree, spins.AttendState) = ((byte)League.MyLeagueTwoData!.SpinCount, 0x7f);
        // Now the free spins are used up and all seven attendance bits are set (0x7f), so the free
        // spin is gone and the special one is open.
        CheckIn.SetRouletteInfo(spins, notify: false);
        Assert.Equal((false, true, true, true), State());

        static (bool, bool, bool, bool) State() =>
            (CheckIn.IsRouletteFree, CheckIn.IsRouletteAD, CheckIn.IsRouletteSpecial, CheckIn.IsRouletteAttendAll());
    }

    [Fact]
    public void MidnightRenewsTheDailyCounts()
    {
        Player.rirerState = new() { FreeOpenedDate = Noon, FreeOpenedCycle = 3 };
        Player.SetAdInfo(new() { AdType = (byte)eAdType.DroneBattery, Cnt = 2, LimitDate = Noon.Date.AddDays(1) });
        Etc.IsCheckSpecialTabDate = true;
        // The flag has just been set to true but reads false for the rest of the day, and true
        // again after midnight.
        Assert.Equal((3, 2, false), State());

        // 12.01 hours after noon is 36 seconds past midnight.
        GameConfig.ServerTime = Noon.AddHours(12.01);
        Assert.Equal((0, 0, true), State());

        static (int, int, bool) State() =>
            (Player.CurrentFreeRirer(), Player.GetAdCount(eAdType.DroneBattery), Etc.IsCheckSpecialTabDate);
    }

    /// <summary>
    /// The first round stores dates a year ahead, the second goes back to Noon. A check that only
    /// asks whether the stored date is older than today would stay silent for a year.
    /// </summary>
    [Fact]
    public void WhatWasSeenWhileTheClockRanAYearAheadIsNewAgain()
    {
        var timers = new Node("Timers").Add<LobbyTimers>();
        foreach (var now in new[] { Noon.AddYears(1), Noon })
        {
            GameConfig.ServerTime = now;
            Product.SetProductList(new() { DailyLimitDate = now.AddDays(1) });
            timers.EnableDailyRefreshTimer();
            Guide.CheckFreeADReward();
            Assert.True(Guide.CheckDailyProductDate.isNew);
            Assert.Equal(now.Date, Etc.FreeADRewardUpdateTime);
            Assert.True(OnceADay.TryTake(Etc.CheckGoodsTabDate, seen => Etc.CheckGoodsTabDate = seen));
            // Cleared by hand, so the second round has to set it again by itself.
            Guide.CheckDailyProductDate.isNew = false;
        }
    }

    [Fact]
    public void BuffsAreListedByUrgencyAndLeaveWhenTheirTimeIsUp()
    {
        Player.AddBoost(1, 3);
        Player.AddPeriodBoost(new() { BoostType = 1, EndTime = Noon.AddDays(2) });
        // Packages 2 and 3 can be claimed now, and 3 ends sooner, so it comes first. Package 1 is
        // due tomorrow and follows them. Package 4 is due only when it ends and is not listed.
        Player.PeriodPackageInfos.SetList([Package(1, dueIn: 1, endsIn: 2), Package(2, 0, 9), Package(3, 0, 5), Package(4, 3, 3)]);
        Player.UserBuffList.ForEach(entry => entry.isNew = false);

        Player.AddBoost(1, 2);
        Assert.Equal(["Boost 1", "PeriodPackage 3", "PeriodPackage 2", "PeriodPackage 1", "PeriodBoost 1"], Listed());
        // The second boost joins the first entry: 3 + 2 = 5.
        Assert.Equal(5, Player.UserBuffList[0].count);

        // Package 1 and the period boost end at exactly this moment, which already counts as over.
        // The plain boost has a count and no end, so it stays.
        GameConfig.ServerTime = Noon.AddDays(2);
        Player.UpdateBoostInfo();
        Player.UpdatePeriodBoostInfo();
        Guide.CheckPeriodPackage();
        Assert.Equal(["Boost 1", "PeriodPackage 3", "PeriodPackage 2"], Listed());

        static IEnumerable<string> Listed() => Player.UserBuffList.Select(entry => $"{entry.buffType} {entry.Key}");

        static PeriodPackageInfo Package(long purchase, int dueIn, int endsIn) =>
            new() { Idx = purchase, AbleDate = Noon.AddDays(dueIn), EndDate = Noon.AddDays(endsIn) };
    }
}
