/*
 * Feeds hand-made server answers to the client's models and checks what they then tell the player:
 * markers, wordings, orders, ranks and reminders. The constructor delivers the base class's
 * Snapshot, so a test starts with a level 1 player signed in at Noon. Tests then pass further
 * answers through Receive, which runs the handler for the answer's protocol id, and read the
 * result from the static models of ModelCenter. Those models are shared state, so the order of the
 * answers within a test is part of the case. Some tests instead set a model or a table row
 * directly, where no answer is needed to reach the rule.
 */
using Tolvan;
using TolvanGame;
using TolvanMatch;
using static ModelCenter;
using QuestModel = Brimzel.Design.QuestModel;

namespace Client.Tests;

/// <summary>How answers change what the player is told: of mail, friends, quests, passes and ranks.</summary>
public sealed class ModelRuleTests : ModelTest
{
    /// <summary>
    /// The base constructor has run Prepare by now, so the handlers that Receive looks up are
    /// there.
    /// </summary>
    public ModelRuleTests() => Receive(Snapshot());

    [Fact]
    public void ASignInWithNothingOptionalLightsNoMarkerOfWhatIsMissing()
    {
        // The constructor has already delivered gear, armour and a hero, so the models have to be
        // released before answers without them can be the starting point.
        ReleaseInstance();
        Receive(new PlayerInfoRes { PlayerInfo = new(), ServerUTCNow = Noon });
        Receive(new StartInfoSetRes());
        Guide.GuideCheckAll();
        // No season quest has been received, so this count has nothing to go to; it must neither
        // throw nor light a marker.
        SeasonQuest.AddCount(eSeasonQuestCategory.None, 1);

        Assert.All([eGuideType.SeasonQuest, eGuideType.Inventory, eGuideType.Mail, eGuideType.Quest, eGuideType.Friends],
            type => Assert.Equal(default, Guide.MarkOf(type)));
    }

    [Fact]
    public void MailIsWordedMergedAndExpired()
    {
        // One day beyond the storage period. Mails 1 and 2 both carry this date, but only the
        // common one is dropped: a bought product outlives the period.
        var old = Noon.AddDays(-FactorREFData.Instance.data.MailStoragePeriod - 1);
        Receive(new MailListRes
        {
            MailInfos =
            [
                Mail(1, eMailType.ProductBuy, old), Mail(2, eMailType.Common, old),
                Mail(3, eMailType.FriendGift, Noon, """{"Nickname":"Ada"}"""), Mail(4, eMailType.FriendGift, Noon, "no values"),
            ],
        });
        // Mail 4 comes a second time and replaces the first by its Idx, while mails that this
        // shorter list leaves out stay. Its earlier contents, "no values", are not JSON and must
        // not stop the first list from being read.
        Receive(new MailListRes { MailInfos = [Mail(4, eMailType.Common, Noon, "again")] });
        // Mail 99 is unknown and must be passed over. Mail 1 stays in the list after it is taken.
        Receive(new MailTakeRes { MailIdxs = [1, 99] });
        Receive(new MailReadRes { MailIdxs = [3] });

        Assert.Equal([4, 3, 1], Player.MailInfos.Select(mail => mail.Idx));
        Assert.Equal("again", Player.MailInfos[0].Contents);
        Assert.Contains("Ada", Player.MailInfos[1].Contents);
        // Mails 4 and 3 count. Mail 1 has been taken, but reading mail 3 is not enough to clear
        // it, as its goods are still waiting.
        Assert.Equal(2, Guide.MarkOf(eGuideType.Mail).Count);

        static MailInfo Mail(long id, eMailType type, DateTime date, string contents = "{}") =>
            new() { Idx = id, MailType = (sbyte)type, RecvDate = date, Contents = contents, Goodstype1 = 1, GoodsCnt1 = 1 };
    }

    [Fact]
    public void UntilAPromotionIsCelebratedOnlyTheLeagueThatWasLeftShowsItsSeries()
    {
        // The answer already names the new league, 3, while its state says that the promotion has
        // yet to be shown.
        Receive(new LeagueTwoInfoRes
        {
            LeagueTwoInfo = new()
            {
                League = 3,
                State = eLeagueTwoState.ResultShow_PromotionSuccess,
                WinPoint = 1,
                PromotionPoint = 7,
                PromotionBattleCnt = 2,
            },
        });

        // League 2, just left, shows 2 marks from PromotionBattleCnt and the 7 promotion points;
        // league 3 shows no marks and the 1 win point.
        Assert.Equal([(2, 7), (null, 1)], new[] { 2, 3 }.Select(league => LeagueTwoData.Instance.GetData(league))
            .Select(LeagueStanding.OfPlayer).Select(standing => (standing.Marks, standing.Value)));
    }

    /// <summary>
    /// The same 5000 win points read as 1140 in Challenger2 but in full in Challenger3.
    /// </summary>
    [Theory]
    [InlineData(eLeague.Challenger2, 1140)]
    [InlineData(eLeague.Challenger3, 5000)]
    public void OnlyTheHighestLeagueHasNoEndOfStars(eLeague league, int stars)
    {
        Receive(new LeagueTwoInfoRes { LeagueTwoInfo = new() { League = (byte)league, WinPoint = 5000 } });
        Assert.Equal(stars, League.BattleStar);
    }

    [Fact]
    public void TheLeagueListDropsTheNamelessAndRanksThePlayerByWhatTheClientKnows()
    {
        // These 8 points are what the client knows. The list below gives the same player 0, and
        // the models' number has to win.
        Receive(new LeagueTwoInfoRes { LeagueTwoInfo = new() { League = 1, WinPoint = 8 } });
        // League goes before points: player 3 leads with 1 point in league 2. In league 1 the
        // player's 8 beats the 5 of player 1, where the listed 0 would have put him last. Player 2
        // would have come second with 99 points, but is dropped for the empty name and leaves no
        // gap in the ranks.
        var answer = new LeagueTwoRankListRes
        {
            IsRankingInit = true,
            RankingPlayerInfos = [Entry(1, 5, 1), Entry(2, 99, 1, name: ""), Entry(Player.PlayerId, 0, 1), Entry(3, 1, 2)],
        };

        Receive(answer);

        Assert.Equal([(1, 3), (2, Player.PlayerId), (3, 1)], League.LeagueTwoRankList.Select(entry => (entry.Rank, entry.PlayerId)));
        // The rank is written back into the answer itself, which is why the test holds on to it.
        Assert.Equal(2, answer.MyRanking);

        static SRankPointInfo Entry(long id, int points, byte league, string name = "Ada") =>
            new() { PlayerId = id, RankPoint = points, PlayerIconInfo = new() { Nickname = name, Country = "US", League = league } };
    }

    [Fact]
    public void NewFriendsComeFirstAndThenThoseWhoCanBeReachedByTheirNames()
    {
        // Names are given only to the two friends in chat, so that they alone show the order by
        // name, Anna before Zoe, against the order of their ids.
        List<FriendGameInfo> friends =
            [Friend(1, ePlayerConnectionType.NoConnect), Friend(2, ePlayerConnectionType.Battle),
                Friend(3, ePlayerConnectionType.Chat, "Zoe"), Friend(5, ePlayerConnectionType.Chat, "Anna")];
        // The first list sets who is already known. In the second, 4 is new and goes to the top
        // although not connected, and 9 is missing and has to disappear.
        Receive(new FriendGameListRes { FriendGameInfos = [.. friends, Friend(9, ePlayerConnectionType.Chat)] });
        Receive(new FriendGameListRes { FriendGameInfos = [.. friends, Friend(4, ePlayerConnectionType.NoConnect)] });

        Assert.Equal([4, 5, 3, 2, 1], Friends.gameFriendInfoList.Select(friend => friend.PlayerId));
        Assert.Equal(new GuideMark(3, IsActive: true, IsNew: true), Guide.MarkOf(eGuideType.Friends));

        static FriendGameInfo Friend(long id, ePlayerConnectionType place, string name = "") =>
            new() { FriendPlayerId = id, ConnectionType = place, PlayerIconInfo = new() { Nickname = name } };
    }

    [Fact]
    public void ARoomIsNotKeptWithoutItsConnection()
    {
        // Set beforehand, so that the false below proves a reset and not a value that was never
        // touched.
        Battle.IsMatching = true;
        Battle.TeamRoomEnterA = new TeamRoomEnterA { PlayerMatchInfos = [new() { PlayerId = Player.PlayerId }] };

        Assert.Equal((null, null, false), (Battle.TeamRoomEnterA, Battle.myPlayerMatchInfo, Battle.IsMatching));
    }

    [Fact]
    public void ARewardInTheSecondPassAloneCountsOnceThatIsBought()
    {
        var season = BattleStarEventScheduleData.Instance.GetScheduleFromDate(Noon)!;
        Receive(new BattleStarEventInfoRes { IsEventSchedule = true, BattleStarEventInfo = new() { ScheduleId = season.Id } });
        // The row is rewritten so that the step needs no stars, has nothing on the free track and
        // holds a reward for the second pass alone. Only owning that pass can then change the
        // answer.
        var step = Player.battleStarEventRewardDataList[0];
        (step.RewardBattleStarCondition, step.RewardIdFree, step.RewardIdBattlePass2) = (0, 0, 1);
        Assert.False(Player.IsGetBattleStarReward());

        Product.ApplyData(new ProductBuyRes { ProductId = season.BattlePassProductId2 });

        Assert.True(Player.IsGetBattleStarReward());
        // Buying the second pass alone also takes the package of passes out of stock, while the
        // first pass can still be bought.
        Assert.Equal([1, 0, 0],
            new[] { Product.BattlePassProductInfo, Product.BattlePass2ProductInfo, Product.PackagePassProductInfo }
            .Select(pass => pass!.amountOfStock));
    }

    /// <summary>
    /// CompletedStep picks the goal out of 10, 50 and 100, and the counter is not reset between
    /// steps. With one step taken, 60 is held against 50 and can be claimed; with two taken, the
    /// same 60 falls short of 100. Once all three are taken the line stays on its last goal instead
    /// of running past the end.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 10, eQuestState.Progressing)]
    [InlineData(1, 60, 50, eQuestState.Active)]
    [InlineData(2, 60, 100, eQuestState.Progressing)]
    [InlineData(3, 100, 100, eQuestState.Complet)]
    public void AQuestLineComparesOneCounterWithEachGoalInTurn(byte taken, long counter, int goal, eQuestState state)
    {
        var line = new QuestModel(eQuestCategory.UseGold, 0) { questInfo = new() { CompletedStep = taken, DoValue = counter } };
        foreach (var each in (int[])[10, 50, 100])
            line.AddStep(new() { QuestGoal = each });

        Assert.Equal((goal, state), (line.GetCurrentQuest()!.QuestGoal, line.GetState()));
    }

    [Fact]
    public void TheScoreboardRanksByKillsAndThenByTheOrderOfArrival()
    {
        (long Player, int Kills)[] heroes = [(5, 1), (Player.PlayerId, 1), (6, 4), (7, 0)];
        // Teams alternate by index, so the player at index 1 shares team 1 with the hero at index
        // 3.
        foreach (var (index, hero) in heroes.Index())
        {
            Battle.MakeBattleScore(new() { HeroIndex = (short)index, PlayerId = hero.Player, Team = (sbyte)(index % 2) });
            Battle.SetKillScore((short)index, hero.Kills);
        }

        Battle.SortRankBattleScore();

        // The kills are 1, 1, 4 and 0. The third hero ranks first, and the tie at 1 goes to the
        // lower index, ahead of the player. Sorting sets the ranks but leaves the scores in the
        // order in which they were made.
        Assert.Equal(
            [(2, false), (3, true), (1, false), (4, true)], Battle.BattleScores.Values.Select(line => (line.rank, line.IsMyTeam())));
    }

    [Fact]
    public void TheEndOfTheRankingIsRemindedOfUntilThePlayerDeclines()
    {
        const Option.eLocalPush Reminder = Option.eLocalPush.RankingTwoEnd;
        var device = (RecordingDevice)Device.Current;
        Receive(new RankingTwoListRes { IsRankingInit = true, RankingTwoSchedule = new() { ScheduledEndTime = Noon.AddDays(3) } });

        Option.Instance.CheckLocalPush(Reminder);
        Option.Instance.RenewLocalPush(Reminder);
        Frames(2);
        // Checking and then renewing must leave one notification, not two. Its delay is the three
        // days to the end of the ranking, with about half a day allowed on top.
        Assert.InRange(Assert.Single(device.Notifications.Pending).Delay.TotalDays, 2.99, 3.55);

        Option.Instance.UnCheckLocalPush(Reminder);
        Assert.Empty(device.Notifications.Pending);
    }
}
