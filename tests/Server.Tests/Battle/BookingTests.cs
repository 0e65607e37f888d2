using TolvanBattle;

namespace Server.Tests;

/// <summary>What a battle costs and earns an account.</summary>
public sealed class BookingTests : BattleTest
{
    [Fact]
    public void ARankedWinIsPaidOnceAndBookedAsTheRewardSays()
    {
        var season = Tables.RankingDates.GetCurrentData(Start)!.Id;
        Open(Duel(new Entrant(Me.Id) { RankingScheduleId = season, RankingGold = 100 }));
        Play.Drop(First);
        Play.Players.Clear();
        Play.Connect(Me.Id).StandsStill = true;
        Assert.Equal(400, Gold);

        var reward = Win();
        Restart();
        var info = Read(account => Codec.Copy(account.Info));
        Assert.Equal((400 + reward.GoldAll, 1, 1), (Gold, info.BattleCnt, info.WinCnt));
        Assert.Equal((info.Gold, info.FreeGold, info.BattleRewardGold), (reward.HeroGold, reward.HeroFreeGold, (int)reward.GoldAll));
        Assert.Equal([1, 4], reward.GoldFromAchieves!.Keys.Order());
        Assert.Equal((20, 20, 20), Read(account => (account.League.WinPoint, account.Pass.WinPoint, account.Boxes.Energy1)));
        Assert.Equal(
            Tables.RankingTwoSchedule.GetData(season)!.RoyalRumblePointRank1, Read(account => account.Rankings.Single().Info.Point));
        Assert.All(reward.QuestDoValues!, added => Assert.Equal(
            added.DoValue,
            Read(account => account.Quests.Single(line => (line.Category, line.CondV1) == (added.Category, added.CondV1)).DoValue)));
    }

    [Fact]
    public void TheDailyLimitsHoldAndAChallengePrizeGoesByMail()
    {
        var day = Tables.GameModeChallengeSchedule.GetData(Start.Date)!;
        Arrange(player => (player.Info.BattleRewardGold, player.Info.BattleRewardEnergy1) = (2990, 497));
        Open(Duel(new Entrant(Me.Id) { ChallengeScheduleId = day.Id, ChallengeGems = 10 }));

        var reward = Win();
        Assert.Equal((10, 3), (reward.GoldAll, reward.RirerEnergy));
        Assert.Equal((90, 1), (Gems, Read(account => account.Info.GMChallengeCnt)));
        Assert.Equal(
            reward.GMChallengeReward!.Cnt, Mails().Single(mail => mail.MailType == (sbyte)eMailType.GMChallengeReward).GoodsCnt1);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(50, 201, 1)]
    public void ADroneFliesOnlyOnBatteries(int batteries, int droneId, int times)
    {
        Arrange(player => (player.Info.SelDroneId, player.Info.DroneBatteryCnt) = (201, batteries));
        Open(Duel(new Entrant(Me.Id)));

        Assert.Equal(droneId, First.Opening.HeroInfos[0].SelDroneId);
        Assert.Equal(batteries - times * Tables.Drone.GetData(201)!.BatteryConsumtion, Read(account => account.Info.DroneBatteryCnt));
    }

    [Theory]
    [InlineData(1, new[] { 5, -6 }, 1, 0, eLeagueTwoState.Normal)]
    [InlineData(1, new[] { 30, 20 }, 1, 40, eLeagueTwoState.Promotion)]
    [InlineData(1, new[] { 40, 4, 6 }, 2, 0, eLeagueTwoState.ResultShow_PromotionSuccess)]
    [InlineData(1, new[] { 40, 4, -2, 6 }, 1, 32, eLeagueTwoState.ResultShow_PromotionFail)]
    [InlineData(9, new[] { -30, -19 }, 9, 0, eLeagueTwoState.Normal)]
    [InlineData(9, new[] { -30, -20 }, 8, 480, eLeagueTwoState.ResultShow_Demotion)]
    [InlineData(13, new[] { 5000 }, 13, 5000, eLeagueTwoState.Normal)]
    public void StarsMoveAPlayerThroughTheLeagues(byte start, int[] battles, byte league, int stars, eLeagueTwoState state)
    {
        Arrange(player =>
        {
            player.Account.League.League = start;
            Array.ForEach(battles, each => Ladder.Climb(player, each));
        });
        Assert.Equal((league, stars, state), Read(account => (account.Info.League, account.League.WinPoint, account.League.State)));
    }

    static BattleOrder Duel(Entrant entrant) => new(GameConstants.BattleModeId_NormalBattleRoyal, Field, [entrant], HeroCount: 2);

    BattleReward Win()
    {
        Play.Start();
        Fell(Battle.Heroes[1], by: Hero);
        return First.Reward!;
    }
}
