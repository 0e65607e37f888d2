using TolvanGame;

namespace Server.Tests;

public sealed class ProgressTests : ServerTest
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
        for (var day = 0; day < 2; day++, Clock.Now = Clock.Now.Date.AddDays(1))
        {
            var granted = gifts.Select(gift => Enumerable.Range(0, 7).Count(_ => Me.Send(Read(gift.Next)).Result == Result.OK));
            Assert.Equal(gifts.Select(gift => gift.Times), [.. granted]);
        }

        Assert.Contains("""{"CheckInRewardId":1,"CheckInRewardDay":1}""", Mails().Select(mail => mail.Contents));
    }

    [Fact]
    public void AClockThatWasAheadForAWhileHoldsNothingBack()
    {
        PassDays(400);
        Arrange(player =>
        {
            player.Account.AddInfo.PersonalCheckInRewardedDate = player.Now;
            player.Stack(isTeam: false).Draw(int.MaxValue, player.Now);
        });
        Ask<RouletteDayGetRes>(new RouletteDayGetReq());

        PassDays(-400);
        Ask<RouletteDayGetRes>(new RouletteDayGetReq());
        Ask<PersonalCheckInRewardRes>(new PersonalCheckInRewardReq());
        AssertRefused(Result.RouletteDayCnt, new RouletteDayGetReq());
        PassDays(1);
        Assert.NotEqual(0, Read(account => account.Boxes.Energy1StackCnt));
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
        if (isHere)
            Servers.Presence.InChat[session.Id] = this;

        PassDays(away);
        session.SignIn(new AuthReq());
        Assert.Equal(board, Snapshot.PlayerInfo!.CheckInRewardId);
        if (board > 1)
            Ask<CheckInRewardRes>(new CheckInRewardReq { CheckInRewardId = (byte)board, CheckInRewardDay = 1 });
    }

    [Fact]
    public void APassThatHasEndedMailsOnceWhatWasReachedAndNeverTaken()
    {
        var season = Ask<BattleStarEventInfoRes>(new BattleStarEventInfoReq()).BattleStarEventInfo!.ScheduleId;
        var steps = Tables.BattleStarEventReward.GetDataListFromScheduleID(season);
        Arrange(player =>
        {
            var pass = player.RunningPass()!;
            pass.WinPoint = steps[2].RewardBattleStarCondition;
            pass.RewardedStep = 1;
            pass.SetBattlePass();
        });

        PassDays(28);
        for (var ask = 0; ask < 2; ask++)
        {
            Me.Send(new BattleStarEventInfoReq());
            Assert.Equal(Owed(step => step.RewardIdFree), Mailed(eMailType.BattleStarEventStepUpFree));
            Assert.Equal(Owed(step => step.RewardIdBattlePass), Mailed(eMailType.BattleStarEventStepUpPass));
        }

        string Owed(Func<Brimzel.Design.BattleStarEventReward, int> lane) =>
            string.Concat(Tables.GoodsOf(steps.Skip(1).Take(2).Select(lane)));

        string Mailed(eMailType type) => string.Concat(Mails().Where(mail => mail.MailType == (sbyte)type)
            .SelectMany(mail => Enumerable.Range(0, MailInfo.MAX_GOODS_CNT).Select(mail.GetGoods)));
    }

    [Fact]
    public void QuestsAreClaimedInOrderOnceTheirGoalIsMet()
    {
        var steps = Tables.Quest.Rows.Where(quest => quest.Category == (int)eQuestCategory.PlayNormalGame).ToList();
        Arrange(player => player.CountQuest(eQuestCategory.PlayNormalGame, steps[1].QuestGoal));
        AssertRefused(Result.QuestStep, Claim(1));
        AssertRefused(Result.QuestStep, Claim(0, 0));
        Assert.Single(Ask<QuestCompleteRes>(Claim(0)).QuestIdRewards!);
        Ask<QuestCompleteRes>(Claim(1));
        AssertRefused(Result.QuestDoValue, Claim(2));
        Assert.Equal(500 + 100 + 300, Gold);

        QuestCompleteReq Claim(params int[] places) => new() { QuestIds = [.. places.Select(place => (short)steps[place].Id)] };
    }

    [Fact]
    public void SixChallengesOpenInTwoStepsAndEarnOnePrize()
    {
        var first = Challenges()[0];
        var replaced = Ask<ChallengeDailyReplaceRes>(new ChallengeDailyReplaceReq { Slot = 1, Id = first.Id });
        Assert.NotEqual(first.Id, replaced.NewId);
        AssertRefused(Result.UseCash, new ChallengeDailyReplaceReq { Slot = 1, Id = replaced.NewId });
        AssertRefused(Result.ChallengeCnt, Claim(Challenges()[0]));

        Arrange(player => player.Account.Challenges.ForEach(challenge => challenge.Cnt = 1000));
        AssertRefused(Result.ChallengeState, Claim(Challenges()[3]));
        AssertRefused(Result.ChallengeCnt, new ChallengeDailyCntCompleteReq());
        Assert.All(Challenges(), challenge => Assert.Equal(2, Ask<ChallengeDailyCompleteRes>(Claim(challenge)).GoodsInfos!.Count));
        Assert.Equal(4, Ask<ChallengeDailyCntCompleteRes>(new ChallengeDailyCntCompleteReq()).GoodsInfos!.Count);
        AssertRefused(Result.ChallengeStateComplite, new ChallengeDailyCntCompleteReq());

        List<ChallengeDailyInfo> Challenges() => Ask<ChallengeListRes>(new ChallengeListReq()).DailyInfos!;
        static ChallengeDailyCompleteReq Claim(ChallengeDailyInfo challenge) => new() { Slot = challenge.Slot, Id = challenge.Id };
    }

    [Fact]
    public void TheSeasonQuestGoesRoundThroughItsClosingRow()
    {
        Give(eGoodsType.FreeCash, 100_000);
        var first = Ask<SeasonQuestInfoRes>(new SeasonQuestInfoReq()).SeasonQuestInfo!;
        AssertRefused(Result.SeasonQuestInfoCnt, new SeasonQuestCompleteReq { SeasonQuestId = first.Id });

        var (progress, done) = (first, 0);
        for (; progress.CompletedCnt == 0; done++)
        {
            var skip = new SeasonQuestCompleteReq
            {
                SeasonQuestId = progress.Id,
                UseCash = Tables.SeasonQuest.GetData(progress.Id)!.SkipCost
            };
            progress = Ask<SeasonQuestCompleteRes>(skip).SeasonQuestInfo_Next!;
        }

        var set = Tables.SeasonQuest.GetData(first.Id)!.SeasonQuestSet;
        Assert.Equal((first.Id, Tables.SeasonQuest.GetAllData(set).Count + 1), (progress.Id, done));
        var level = Snapshot.PlayerInfo!.Lv;
        Assert.Equal(level - 1, Ask<PlayerLvUpRewardRes>(new PlayerLvUpRewardReq { Lvs = [level] }).Lvs!.Count);
        AssertRefused(Result.PlayerLvRewarded, new PlayerLvUpRewardReq { Lvs = [level] });
    }

    [Fact]
    public void TheSpecialWheelTurnsOnceOnTheLastDayAfterTheFreeSpin()
    {
        Me.Send(new RouletteDayGetReq());
        AssertRefused(Result.RouletteEndDateSpecial, new RouletteSpecialGetReq());
        PassDays(6);
        AssertRefused(Result.RouletteDayCnt, new RouletteSpecialGetReq());
        Assert.Equal(0b1000001, Ask<RouletteDayGetRes>(new RouletteDayGetReq()).RouletteInfo!.AttendState);
        Me.Send(new RouletteSpecialAttendAllReq { UseCash = 30 });
        var spin = Ask<RouletteSpecialGetRes>(new RouletteSpecialGetReq());
        Assert.Equal(Tables.SpecialRouletteSchedule.GetRewards(Clock.Now)![spin.Day]!.Id, spin.RewardId);
        AssertRefused(Result.RouletteSpecialCnt, new RouletteSpecialGetReq());
        PassDays(1);
        Assert.Equal(0, Ask<RouletteInfoRes>(new RouletteInfoReq()).RouletteInfo!.AttendState);
    }

    [Fact]
    public void ACardBoardDealsExactlyItsPrizesAndALapPaysAtTheStart()
    {
        Give(eGoodsType.GachaBoardCoin, 210, id: 7);
        AssertRefused(Result.GachaBoardInfoIsBestPrize, new GachaBoardNextReq());
        var turned = Enumerable.Range(1, 20)
            .Select(block => Ask<GachaBoardOpenRes>(new GachaBoardOpenReq { Block = (sbyte)block }).Rewardid);
        var stock = Tables.GachaBoardReward.GetGachaBoardRewardDatas(1, 1)
            .SelectMany(row => Enumerable.Repeat(row.RewardId, row.InBoardCount));
        Assert.Equal(stock.Order(), turned.ToList().Order());
        AssertRefused(Result.GachaBoardOpenBlock, new GachaBoardOpenReq { Block = 20 });
        Assert.Equal(2, Ask<GachaBoardNextRes>(new GachaBoardNextReq()).BoardIndex);

        AssertRefused(Result.EventMarbleCost, new EventMarbleRewardReq());
        Give(eGoodsType.EventCoin, 50, id: 8);
        for (var walked = 0; walked < 45;)
        {
            var move = Ask<EventMarbleRewardRes>(new EventMarbleRewardReq());
            Assert.Equal(walked % 20 + move.DiceNo >= 20, move.GoodsInfosCycle is not null);
            walked += move.DiceNo;
            Assert.Equal((1 + walked / 20, 1 + walked % 20), (move.CycleNo, move.BlockNo));
        }

        // Beyond the table, each lap pays like the last one.
        Arrange(player => (player.Account.DiceBoard.CycleNo, player.Account.DiceBoard.BlockNo) = (99, 20));
        var last = Tables.MarbleCycleReward.Rows[^1];
        Assert.Equal(string.Concat(Tables.GoodsOf(last.RewardId1, last.RewardId2)),
            string.Concat(Ask<EventMarbleRewardRes>(new EventMarbleRewardReq()).GoodsInfosCycle!));
    }

    [Fact]
    public void ARankingSeasonListsRobotsAndPaysOnceWhenItIsOver()
    {
        Arrange(player => player.RunningRanking()!.Info = new RankingTwoInfo { League = 5, BattleCnt = 12, Point = 5000 });
        var list = Ask<RankingTwoListRes>(new RankingTwoListReq());
        var season = list.RankingTwoSchedule!.Id;
        Assert.Equal(Me.Id, list.RankingTwoInfoPoints![0].PlayerId);
        Assert.All(list.RankingTwoInfoPoints.Skip(1), rival => Assert.True(rival.PlayerIconInfo!.League >= 3));
        Assert.Equal(list.RankingTwoInfoPoints.Count,
            Ask<RankingTwoWorldListRes>(new RankingTwoWorldListReq { RankType = eWorldRankType.KillCnt }).MyRanking);

        var track = new RankingTwoPlayRewardReq { ScheduleId = season, PlayRewardType = eRankingTwoPlayRewardType.BattleCnt };
        Assert.Equal(10, Ask<RankingTwoPlayRewardRes>(track).RewardedValue);
        AssertRefused(Result.DataRankingTwoPlayRewardNo, track);
        AssertRefused(Result.ataRankingTwoScheduleDelayEndTime, new RankingTwoRewardReq { ScheduleId = season });

        PassDays(14);
        Assert.Equal(1, Ask<RankingTwoListRes>(new RankingTwoListReq()).RankingTwoPrevInfo!.Rank);
        Ask<RankingTwoRewardRes>(new RankingTwoRewardReq { ScheduleId = season });
        Ask<RankingTwoRewardRes>(new RankingTwoRewardReq { ScheduleId = season });
        Assert.Null(Ask<RankingTwoListRes>(new RankingTwoListReq()).RankingTwoPrevInfo);
        Assert.Equal([(int)eGoodsType.Rirer],
            Mails().Where(mail => mail.MailType == (sbyte)eMailType.RankingTwoReward).Select(mail => (int)mail.Goodstype1));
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
        var scores = season.CountsStars() ? Tables.Rates.RankStars : season.PointsByRank();
        var before = At(dates.StartTime);
        for (var hour = dates.StartTime.AddHours(1); hour < dates.EndTime; hour = hour.AddHours(1))
        {
            var now = At(hour);
            Assert.True(now.Zip(before).Any(rival => rival.First.Point != rival.Second.Point), $"Nothing moved until {hour}.");
            Assert.All(now.Zip(before), rival => Assert.True(rival.First.BattleCnt >= rival.Second.BattleCnt
                && rival.First.WinCnt >= rival.Second.WinCnt && rival.First.KillCnt >= rival.Second.KillCnt));
            before = now;

            // Two third places and a fourth pass somebody on any day.
            var newcomer = 2 * scores[2] + scores[3];
            if (hour.Hour == 23)
                Assert.Contains(now, rival => rival.BattleCnt > 0 && rival.Point < newcomer);
        }

        var end = At(dates.EndTime);
        Assert.InRange(end.Max(rival => rival.Point), Entries * scores[4], Entries * scores[1]);
        Assert.Equal(end.Select(rival => rival.Point), At(dates.EndTime.AddYears(1)).Select(rival => rival.Point));

        List<RankingTwoInfo> At(DateTime now) =>
            [.. Tables.Robot.Rows.Where(robot => robot.League >= Tables.Factors.BattleclashAvailableLeague)
                .Select(robot => Robots.RecordOf(robot, Tables, dates, now).Info)];
    }

    [Fact]
    public void ARobotsChangedRowReachesAnOldDataFolderAndHisCareerGrows()
    {
        var robot = Tables.Robot.Rows[^1];
        Servers.Accounts.Change(robot.Id, player => player.Info.SelPIcon = 0);
        Restart();
        var early = Profile();
        Assert.Equal(robot.IconId, early.SelPIcon);

        PassDays(30);
        var late = Profile();
        Assert.True(late.BattleCnt > early.BattleCnt && late.WinCnt > early.WinCnt);
        Assert.Equal(Tables.PlayerIcon.Rows.Count(icon => icon.Available == 1) - 1,
            Tables.Robot.Rows.DistinctBy(row => row.IconId).Count());

        OtherPlayerInfo Profile() => Ask<OtherPlayerInfoRes>(new OtherPlayerInfoReq { OtherPlayerId = robot.Id }).OtherPlayerInfo!;
    }

    [Fact]
    public void TutorialGiftAndMissionsPayTheFirstTimeOnly()
    {
        Arrange(player => (player.Info.TutorialDone, player.Account.MissionGroups) = (0, []));
        var report = new TutorialDoReq { TutorialDoneBit = 1u << 11 };
        Assert.Equal(10420, Ask<TutorialDoRes>(report).RewardGoodsInfo!.Id);
        Assert.Null(Ask<TutorialDoRes>(report).RewardGoodsInfo);

        var finish = new MissionModeFinishGroupReq { FinishGroup = 1 };
        AssertRefused(Result.MissionModeFinishGroupCnt, finish);
        foreach (var mission in Tables.MissionMode.Rows.Select(row => new MissionModeCompleteReq { Id = row.Id }))
        {
            Assert.NotNull(Ask<MissionModeCompleteRes>(mission).Reward);
            Assert.Null(Ask<MissionModeCompleteRes>(mission).Reward);
        }

        Assert.Equal(eGoodsType.Equip, Ask<MissionModeFinishGroupRes>(finish).GoodsInfos![0].Type);
        AssertRefused(Result.MissionModeFinishGroupAlready, finish);
    }
}
