/*
 * Tests what hangs on the calendar: the star pass, the card and dice boards, the ranking seasons
 * and the robots that play in them. A typical test writes a state into the account with Arrange,
 * sends the requests a client would send, and moves the date with PassDays, forwards or back. The
 * server keeps its state between these steps, so their order within a test matters. The test of
 * the rivals' progress works differently: it computes robot records straight from the tables for
 * any moment it likes, without a request.
 */
using TolvanGame;

namespace Server.Tests;

public sealed class SeasonTests : ServerTest
{
    /// <param name="daysOff">How far the date is off on the last evening of the season.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(-28)]
    public void APassThatHasEndedMailsOnceWhatWasReachedAndNeverTaken(int daysOff)
    {
        var season = Ask<BattleStarEventInfoRes>(new BattleStarEventInfoReq()).BattleStarEventInfo!.ScheduleId;
        var steps = Tables.BattleStarEventReward.GetDataListFromScheduleID(season);
        Arrange(player =>
        {
            // The points suffice for the third row and step 1 counts as taken, so rows 1 and 2,
            // counted from 0, are still owed. SetBattlePass is called so that the paid lane is
            // owed as well as the free one.
            var pass = player.RunningPass()!;
            pass.WinPoint = steps[2].RewardBattleStarCondition;
            pass.RewardedStep = 1;
            pass.SetBattlePass();
        });
        // With -28 the request arrives while the date is 28 days behind. The same days are then
        // added back, so the loop below starts from one date in both cases.
        PassDays(daysOff);
        Me.Send(new BattleStarEventInfoReq());
        PassDays(-daysOff);

        // In between, the date is put right, and the season comes back.
        foreach (var days in new[] { 28, 0, -28, 28 })
        {
            // Counted from the first day, the four visits fall on days 28, 28, 0 and 28. The
            // expected text stays the same for all of them, so a second mail at any visit would
            // double the text and fail.
            PassDays(days);
            Me.Send(new BattleStarEventInfoReq());
            Assert.Equal(Owed(step => step.RewardIdFree), Mailed(eMailType.BattleStarEventStepUpFree));
            Assert.Equal(Owed(step => step.RewardIdBattlePass), Mailed(eMailType.BattleStarEventStepUpPass));
        }

        // Skip(1) leaves out the step already taken, and Take(2) stops at the row whose points
        // were reached.
        string Owed(Func<Brimzel.Design.BattleStarEventReward, int> lane) =>
            string.Concat(Tables.GoodsOf(steps.Skip(1).Take(2).Select(lane)));

        // Joins the goods of all mails of one type, slot by slot, so that one comparison covers
        // the number of mails, their order and their contents.
        string Mailed(eMailType type) => string.Concat(Mails().Where(mail => mail.MailType == (sbyte)type)
            .SelectMany(mail => Enumerable.Range(0, MailInfo.MAX_GOODS_CNT).Select(mail.GetGoods)));
    }

    [Fact]
    public void ACardBoardDealsExactlyItsPrizesAndALapPaysAtTheStart()
    {
        Give(eGoodsType.GachaBoardCoin, 210, id: 7);
        // Moving on is refused as long as the best prize has not been turned up. After all 20
        // cards the same request succeeds.
        AssertRefused(Result.GachaBoardInfoIsBestPrize, new GachaBoardNextReq());
        // This query is lazy: the cards are turned only when it is enumerated. ToList does that
        // once below, before sorting, and a second enumeration would ask for blocks that are
        // already open.
        var turned = Enumerable.Range(1, 20)
            .Select(block => Ask<GachaBoardOpenRes>(new GachaBoardOpenReq { Block = (sbyte)block }).Rewardid);
        // A row stands for InBoardCount cards, so its reward is repeated that often. Both sides
        // are sorted because the cards lie in an unknown order.
        var stock = Tables.GachaBoardReward.GetGachaBoardRewardDatas(1, 1)
            .SelectMany(row => Enumerable.Repeat(row.RewardId, row.InBoardCount));
        Assert.Equal(stock.Order(), turned.ToList().Order());
        AssertRefused(Result.GachaBoardOpenBlock, new GachaBoardOpenReq { Block = 20 });
        Assert.Equal(2, Ask<GachaBoardNextRes>(new GachaBoardNextReq()).BoardIndex);

        AssertRefused(Result.EventMarbleCost, new EventMarbleRewardReq());
        Give(eGoodsType.EventCoin, 50, id: 8);
        // Stopping only at 45 fields or more makes the walk pass the start at least twice, at 20
        // and at 40.
        for (var walked = 0; walked < 45;)
        {
            var move = Ask<EventMarbleRewardRes>(new EventMarbleRewardReq());
            // A lap is 20 fields long. With 18 fields walked and a 5 thrown, 18 + 5 reaches 20, so
            // this move must bring the goods for the lap. The check uses the distance before the
            // move, hence its place above the addition.
            Assert.Equal(walked % 20 + move.DiceNo >= 20, move.GoodsInfosCycle is not null);
            walked += move.DiceNo;
            // Both numbers count from 1: after 23 fields the player is in cycle 2 on block 4.
            Assert.Equal((1 + walked / 20, 1 + walked % 20), (move.CycleNo, move.BlockNo));
        }

        // Beyond the table, each lap pays like the last one.
        Arrange(player => (player.Account.DiceBoard.CycleNo, player.Account.DiceBoard.BlockNo) = (99, 20));
        // From block 20, the last one, any throw passes the start, so GoodsInfosCycle is sure to
        // be expected in the answer.
        var last = Tables.MarbleCycleReward.Rows[^1];
        Assert.Equal(string.Concat(Tables.GoodsOf(last.RewardId1, last.RewardId2)),
            string.Concat(Ask<EventMarbleRewardRes>(new EventMarbleRewardReq()).GoodsInfosCycle!));
    }

    [Fact]
    public void ABoardsBestPrizeIsASkinAndForItsOwnerWhatThatCosts()
    {
        const int SkinBoard = 3;
        Give(eGoodsType.GachaBoardCoin, 1000, id: 7);
        Ask<GachaBoardInfoRes>(new GachaBoardInfoReq());
        // The first best prize is the skin itself. The second call starts the same board afresh
        // for a player who now owns it.
        var skin = TurnToBestPrize();
        Assert.Equal(eGoodsType.Skin, skin.Type);
        // The tuple is evaluated from left to right, so the prize is turned up before the snapshot
        // reads the XCoin it brought.
        Assert.Equal((eGoodsType.XCoin, 900), (TurnToBestPrize().Type, Snapshot.PlayerInfo!.XCoin));

        GoodsInfo TurnToBestPrize()
        {
            // Puts the board back to its untouched state, with no card open and no prize noted, so
            // the search can begin at block 1 again.
            Arrange(player => (player.Account.CardBoard.BoardIndex, player.Account.CardBoard.OpenBit, player.Account.CardBoard.Rewardeds)
                = (SkinBoard, 0, ""));
            // The loop has no bound of its own, as the position of the best prize is not known. It
            // ends at a best prize that consists of exactly one kind of goods.
            for (sbyte block = 1; ; block++)
            {
                if (Ask<GachaBoardOpenRes>(new GachaBoardOpenReq { Block = block }) is { IsBestPrize: 1, GoodsInfos: [var prize] })
                    return prize;

                // Lesser prizes may bring XCoin too. Clearing it after each of them leaves only
                // the amount from the best prize to be compared with 900.
                Arrange(player => player.Info.XCoin = 0);
            }
        }
    }

    [Fact]
    public void ARankingSeasonListsRobotsAndPaysOnceWhenItIsOver()
    {
        // The record leaves KillCnt unset. The points put the player first in the season's list,
        // while the world list by kills puts the same player last, at a rank equal to the number
        // of entries.
        Arrange(player => player.RunningRanking()!.Info = new RankingTwoInfo { League = 5, BattleCnt = 12, Point = 5000 });
        var list = Ask<RankingTwoListRes>(new RankingTwoListReq());
        var season = list.RankingTwoSchedule!.Id;
        Assert.Equal(Me.Id, list.RankingTwoInfoPoints![0].PlayerId);
        Assert.All(list.RankingTwoInfoPoints.Skip(1), rival => Assert.True(rival.PlayerIconInfo!.League >= 3));
        Assert.Equal(list.RankingTwoInfoPoints.Count,
            Ask<RankingTwoWorldListRes>(new RankingTwoWorldListReq { RankType = eWorldRankType.KillCnt }).MyRanking);

        var track = new RankingTwoPlayRewardReq { ScheduleId = season, PlayRewardType = eRankingTwoPlayRewardType.BattleCnt };
        // Twelve battles pay the step at 10, and asking again at once finds no further step
        // reached.
        Assert.Equal(10, Ask<RankingTwoPlayRewardRes>(track).RewardedValue);
        AssertRefused(Result.DataRankingTwoPlayRewardNo, track);
        AssertRefused(Result.ataRankingTwoScheduleDelayEndTime, new RankingTwoRewardReq { ScheduleId = season });

        // Fourteen days on, the season is over and turns up as the previous one, with the rank the
        // player held.
        PassDays(14);
        Assert.Equal(1, Ask<RankingTwoListRes>(new RankingTwoListReq()).RankingTwoPrevInfo!.Rank);
        Ask<RankingTwoRewardRes>(new RankingTwoRewardReq { ScheduleId = season });
        // The claim is repeated on purpose. It is answered again, but the mails counted below must
        // still show a single reward.
        Ask<RankingTwoRewardRes>(new RankingTwoRewardReq { ScheduleId = season });
        Assert.Null(Ask<RankingTwoListRes>(new RankingTwoListReq()).RankingTwoPrevInfo);
        Assert.Equal([(int)eGoodsType.Rirer],
            Mails().Where(mail => mail.MailType == (sbyte)eMailType.RankingTwoReward).Select(mail => (int)mail.Goodstype1));
    }

    [Fact]
    public void ASeasonThatAWrongClockHadPlayedInAdvanceIsPaidAtItsOwnEnd()
    {
        // One record is made on day 0 and one on day 45, then the clock goes back. The later
        // record now belongs to a season that has yet to begin.
        Fight();
        PassDays(45);
        Fight();
        PassDays(-45);
        // The five visits fall on days 0, 14, 28, 42 and 56. Season 5 is paid on day 14; season 8,
        // which was running on day 45, is paid on day 56 and not earlier. A 0 means that nothing
        // was due.
        Assert.Equal([0, 5, 0, 0, 8], Enumerable.Range(0, 5).Select(_ => PaidSeason()).ToList());

        void Fight() => Arrange(player => player.RunningRanking()!.Info = new RankingTwoInfo { League = 5, BattleCnt = 1 });

        int PaidSeason()
        {
            // Returns the season that was due, or 0, and claims it first, so that the next visit
            // does not find it again. The clock moves on 14 days in either case.
            var season = Ask<RankingTwoListRes>(new RankingTwoListReq()).RankingTwoPrevInfo?.ScheduleId ?? 0;
            if (season != 0)
                Assert.NotEqual(0, Ask<RankingTwoRewardRes>(new RankingTwoRewardReq { ScheduleId = season }).MailIdx);

            PassDays(14);
            return season;
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(55)]
    [InlineData(56)]
    public void RivalsPlayOnThroughASeasonAndLeaveRoomBelowAndAbove(int seasonId)
    {
        const int Entries = 60;
        var (dates, season) = (Tables.RankingDates.GetData(seasonId)!, Tables.RankingTwoSchedule.GetData(seasonId)!);
        // Seasons score either by stars or by points. Both lists are indexed by place from 0, so
        // scores[2] belongs to a third place.
        var scores = season.CountsStars() ? Tables.Rates.RankStars : season.PointsByRank();
        var before = At(dates.StartTime);
        for (var hour = dates.StartTime.AddHours(1); hour < dates.EndTime; hour = hour.AddHours(1))
        {
            var now = At(hour);
            // Zip pairs the records by position, which works because At filters the same rows in
            // the same order each time. Points need only change, and may fall, whereas the counts
            // of battles, wins and kills must not.
            Assert.True(now.Zip(before).Any(rival => rival.First.Point != rival.Second.Point), $"Nothing moved until {hour}.");
            Assert.All(now.Zip(before), rival => Assert.True(rival.First.BattleCnt >= rival.Second.BattleCnt
                && rival.First.WinCnt >= rival.Second.WinCnt && rival.First.KillCnt >= rival.Second.KillCnt));
            before = now;

            // Two third places and a fourth pass somebody on any day.
            var newcomer = 2 * scores[2] + scores[3];
            // Checked once a day, at 23 o'clock: someone who has fought must stand below the
            // newcomer's three results.
            if (hour.Hour == 23)
                Assert.Contains(now, rival => rival.BattleCnt > 0 && rival.Point < newcomer);
        }

        var end = At(dates.EndTime);
        // Over 60 entries the best rival must average no less than a fifth place and no more than
        // a second, which leaves room above him.
        Assert.InRange(end.Max(rival => rival.Point), Entries * scores[4], Entries * scores[1]);
        // A record stands still once the season has ended, so a year later it must show the same
        // points.
        Assert.Equal(end.Select(rival => rival.Point), At(dates.EndTime.AddYears(1)).Select(rival => rival.Point));

        List<RankingTwoInfo> At(DateTime now) =>
            [.. Tables.Robot.Rows.Where(robot => robot.League >= Tables.Factors.BattleclashAvailableLeague)
                .Select(robot => Robots.RecordOf(robot, Tables, dates, now).Info)];
    }

    [Fact]
    public void ARobotsChangedRowReachesAnOldDataFolderAndHisCareerGrows()
    {
        var robot = Tables.Robot.Rows[^1];
        // Makes the stored account differ from its table row. After the restart the icon must be
        // the table's again.
        Servers.Accounts.Change(robot.Id, player => player.Info.SelPIcon = 0);
        Restart();
        var early = Profile();
        Assert.Equal(robot.IconId, early.SelPIcon);

        PassDays(30);
        var late = Profile();
        Assert.True(late.BattleCnt > early.BattleCnt && late.WinCnt > early.WinCnt);
        // Compares numbers only: the robots use one icon fewer between them than the table marks
        // as available.
        Assert.Equal(Tables.PlayerIcon.Rows.Count(icon => icon.Available == 1) - 1,
            Tables.Robot.Rows.DistinctBy(row => row.IconId).Count());

        OtherPlayerInfo Profile() => Ask<OtherPlayerInfoRes>(new OtherPlayerInfoReq { OtherPlayerId = robot.Id }).OtherPlayerInfo!;
    }
}
