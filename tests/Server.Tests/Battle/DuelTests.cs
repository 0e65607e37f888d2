/*
 * Fights duels with two players, or with one and a bot, through their rounds and up to three games
 * in one battle. BeginDuel equips the accounts and opens the battle, which starts in a truce with
 * the shop open. GetReady or the end of the waiting time starts the round, and a fall or the
 * round's clock ends it and brings the next truce. When a game is won both sides are paid, and two
 * accepted ReMatchAskQ begin another in the same Battle object. Hits count only outside a truce,
 * so the helpers watch Battle.Contest.IsTruce.
 */
using TolvanBattle;

namespace Server.Tests;

/// <summary>The arena's duels: rounds, the shop between them, and the games that may follow in the same battle.</summary>
public sealed class DuelTests : BattleTest
{
    /// <summary>
    /// The shop entry used throughout. It raises the most hit points and costs 80, so the opening
    /// credit of 100 falls to 20.
    /// </summary>
    const int Vigour = 201;

    Contender Rival => Battle.Heroes[1];

    [Fact]
    public void ADuelGoesThroughShopFightAndPauseAndEachRoundBeginsAfresh()
    {
        BeginDuel(players: 2);
        var most = Hero.HitPointMax;
        // The times are equal to the tick only because no time has passed since the battle began.
        Assert.Equal(Now.AddSeconds(Battle.Map.RoundStartWaitTime), First.Last<RoundReadyWait>().ReadyEndTime);
        Play.Send(First, new TeamCreditShopBuyQ { DoHeroIndex = 1, TeamCreditShopId = Vigour, PlayItemSlot = -1 });
        Assert.Equal((20, true), (Hero.Credit, Hero.HitPointMax > most));

        // Nobody is hurt before the round begins, and it begins as soon as both are ready.
        Strike(Hero, Rival);
        Assert.Equal(Rival.HitPointMax, Rival.HitPoint);
        GetReady();
        // GetReady lets 0.2 seconds go by, so a little less than the whole round is left.
        Assert.InRange((Second.Last<RoundStart>().RoundEndTime - Now).TotalSeconds, Battle.Map.RoundTime - 1, Battle.Map.RoundTime);
        Assert.Equal(Result.DataTeamCreditShopNull, Answer<TeamCreditShopBuyA>(
            new TeamCreditShopBuyQ { DoHeroIndex = 1, TeamCreditShopId = Vigour + 1, PlayItemSlot = -1 }).Result);

        Fell(Rival, by: Hero);
        Assert.Equal((1, 1), (First.Last<RoundEnd>().WinTeam, First.Last<RoundEnd>().TeamRoundWins![1]));
        Assert.DoesNotContain(First.Heard, message => message is CreditDrop or KillReward);
        Play.Pass(3.2);
        // Both get 100 for the round, whoever won it: the hero goes from 20 to 120, the rival from
        // 100 to 200. A kill brings no credit of its own in a duel.
        Assert.Equal((120, 200), (Hero.Credit, Rival.Credit));
        Assert.Equal((Hero.StartPlace.Place, Rival.StartPlace.Place), (Hero.Place, Rival.Place));
        Assert.Equal([1, 2], First.Heard.OfType<Rebirth>().Select(rebirth => (int)rebirth.HeroIndex));

        // The second round runs out, and the greater share of hit points wins it.
        Play.Pass(Battle.Map.RoundStartWaitTime + 0.2);
        Strike(Rival, Hero);
        Assert.True(Hero.HitPoint < Hero.HitPointMax);
        Play.Pass(Battle.Map.RoundTime);
        Assert.Equal(Rival.Team, First.Last<RoundEnd>().WinTeam);
    }

    [Fact]
    public void TwoRematchesFollowIfBothAcceptEachIsPaidForAndBookedOnce()
    {
        BeginDuel(players: 2);
        // The first two games leave room for a rematch, so their rewards carry the history of
        // winners and the second kind of coin. The third game is the last: its reward has the
        // third coin and no history, and the battle closes without asking.
        for (var game = 1; game <= 3; game++)
        {
            var batteries = AccountOf(First, account => account.Info.DroneBatteryCnt);
            WinGame();
            Assert.Equal((1, 2), (First.Reward!.BattleRank, Second.Reward!.BattleRank));
            Assert.Equal(game == 3 ? GameConstants.ARENACOIN3 : GameConstants.ARENACOIN2, First.Reward.ArenaReward!.Id);
            Assert.Equal((game, game), AccountOf(First, account => ((int)account.Arena.StraightWinSingle, account.Info.BattleCnt)));
            Assert.Equal(game < 3 ? game : 0, First.Reward.WinTeamHistorys?.Count ?? 0);
            if (game == 3)
                break;

            Play.Send(First, new ReMatchAskQ { IsReMatch = true });
            // The price is taken when a player says yes, before the other has answered.
            Assert.True(AccountOf(First, account => account.Info.DroneBatteryCnt) < batteries);
            Play.Send(Second, new ReMatchAskQ { IsReMatch = true });
            Play.Pass(0.2);
            // The second yes starts the new game, and credits are set back to 100, so nothing is
            // carried over from the game before.
            Assert.Equal((game, 100), (First.Heard.OfType<ReMatchBattle>().Count(), Hero.Credit));
        }

        Assert.Equal(1, First.Last<BattleEnd>().WinTeam);
        Assert.True(Battle.IsOver);
        Assert.Empty(Servers.Presence.InBattle);
    }

    [Fact]
    public void TheWinnersMedalIsWonAnewInEachGame()
    {
        BeginDuel(players: 2);
        WinGame();
        Play.Players.ForEach(player => Play.Send(player, new ReMatchAskQ { IsReMatch = true }));
        // The fall has to come in a running round. Leaving afterwards ends the second game at
        // once, so its reward can be compared with the first, which alone holds the medal.
        Play.Until(() => !Battle.Contest.IsTruce);
        Fell(Hero, by: Rival);
        Play.Send(First, new BattleLeaveQ());
        Assert.Equal([true, false], First.Heard.OfType<BattleReward>().Select(reward => reward.GoldFromAchieves!.ContainsKey(1)));
    }

    /// <summary>
    /// An accepted rematch that does not come about must cost nothing. The batteries are counted
    /// after the first game and before the yes, so equal numbers at the end show that the price
    /// came back, and no entry is left open.
    /// </summary>
    [Theory]
    [InlineData("declines")]
    [InlineData("is silent")]
    [InlineData("is cut off")]
    [InlineData("leaves")]
    public void WithoutTwoYesesTheBattleEndsAndPaysNoMore(string how)
    {
        BeginDuel(players: 2);
        WinGame();
        var batteries = AccountOf(First, account => account.Info.DroneBatteryCnt);
        Play.Send(First, new ReMatchAskQ { IsReMatch = true });
        if (how == "declines")
            Play.Send(Second, new ReMatchAskQ { IsReMatch = false });
        else if (how == "is cut off")
            Play.Drop(Second);
        else if (how == "leaves")
            Play.Send(Second, new BattleLeaveQ());

        // A refusal, a lost line or a leaving settles the matter at once, but silence has to run
        // out first.
        Play.Pass(how == "is silent" ? 21 : 0.2);
        Assert.Equal(1, First.Last<BattleEnd>().WinTeam);
        Assert.Single(First.Heard.OfType<BattleReward>());
        Assert.Equal(1, AccountOf(Second, account => account.Arena.BattleCntSingle));
        Assert.Equal((batteries, 0), AccountOf(First, account => (account.Info.DroneBatteryCnt, account.OpenEntries.Count)));
    }

    [Fact]
    public void ADuellistReturnsInEveryPhaseAndWhoGivesUpGetsNoCoins()
    {
        BeginDuel(players: 2);
        Play.Send(First, new TeamCreditShopBuyQ { DoHeroIndex = 1, TeamCreditShopId = Vigour, PlayItemSlot = -1 });
        AssertReturns(eRoundState.Ready);
        Play.Pass(Battle.Map.RoundStartWaitTime);
        AssertReturns(eRoundState.Started);
        Fell(Rival, by: Hero);
        AssertReturns(eRoundState.End);

        Play.Pass(15);
        Play.Send(Second, new BattleLeaveQ());
        Play.Pass(0.2);
        Assert.Equal((2, null), (Second.Reward!.BattleRank, Second.Reward.ArenaReward));
        // Each return adds a connection to Play.Players, so the last one is the line on which the
        // first player hears his reward. First is the line dropped at the start.
        Assert.Equal((1, null), (Play.Players[^1].Reward!.BattleRank, Play.Players[^1].Reward!.WinTeamHistorys));
        Assert.True(Battle.IsOver);

        void AssertReturns(eRoundState state)
        {
            // Picks the newest connection with this id, since the ones dropped before are still in
            // the list.
            Play.Drop(Play.Players.Last(player => player.PlayerId == First.PlayerId));
            Play.Pass(1);
            var again = Play.Connect(First.PlayerId);
            again.StandsStill = true;
            Play.Send(again, new LoadingEndQ());
            var whole = again.Last<SyncAllA>();
            Assert.Equal(state, whole.RoundSyncAllInfo!.RoundState);
            // The purchase from the first truce must stay listed as sold out in all three phases.
            Assert.Equal([Vigour], whole.MyHeroInfoExtra!.SoldOutTeamCreditShopIds!);
        }
    }

    [Fact]
    public void ABotRestsBetweenRoundsAndPlaysAsManyGamesAsItIsAskedTo()
    {
        BeginDuel(players: 1);
        // During a truce the bot has no driver. One ready player is enough to start the round, and
        // only then is the bot handed to him; the end of the round takes it back.
        Assert.Empty(First.Driven);
        Assert.Equal(0, Assert.IsType<HeroInfoZone>(Rival.ToZoneRecord()).AiControlRemoteId);
        Play.Send(First, new RoundReadyQ());
        Play.Pass(0.3);
        Assert.Equal([Rival.Index], First.Driven);
        Fell(Rival, by: Hero);
        Assert.Empty(First.Driven);

        WinGame();
        // The bot has already agreed, so the player's yes alone begins the next game.
        Assert.True(First.Last<ReMatchAsk>().IsReMatch);
        Play.Send(First, new ReMatchAskQ { IsReMatch = true });
        Play.Pass(0.2);
        Assert.IsType<RoundReadyWait>(First.Heard[^1]);
    }

    DateTime Now => Battle.Now;

    void BeginDuel(int players)
    {
        List<Entrant> duellists = [.. Enumerable.Range(0, players).Select(_ => NewEntrant())];
        // Each rematch is paid in drone batteries, so the accounts get plenty before the battle
        // opens.
        duellists.ForEach(duellist => Servers.Accounts.Change(duellist.PlayerId, player =>
            (player.Info.SelDroneId, player.Info.DroneBatteryCnt) = (GameConstants.DRONEID_ZEPHYR, 100)));
        Begin(new BattleOrder(GameConstants.BattleModeId_Arena, Ring, duellists));
    }

    void GetReady()
    {
        Play.Players.ForEach(player => Play.Send(player, new RoundReadyQ()));
        Play.Pass(0.2);
    }

    /// <summary>
    /// Sends the blow on the line of whoever drives the attacker, from one unit away. The attacker
    /// must have a driver with a scripted line, which a bot lacks during a truce.
    /// </summary>
    void Strike(Contender attacker, Contender target)
    {
        Walk(attacker, target.Place + System.Numerics.Vector2.UnitX);
        var driver = (ScriptedPlayer)attacker.Driver!.Line!;
        Play.Send(driver, driver.Blow(attacker.Index, target.Index, Now));
    }

    /// <summary>The first hero wins round after round, up to the reward.</summary>
    void WinGame()
    {
        // Counts the rewards already heard, because those of earlier games stay in the list. The
        // loop ends on one more, however many rounds the win takes.
        for (var rewards = First.Heard.OfType<BattleReward>().Count(); First.Heard.OfType<BattleReward>().Count() == rewards;)
        {
            // Waits for the next round or for the reward. Without the second condition the wait
            // after the last round would run its full twelve seconds, since no round follows.
            Play.Until(() => !Battle.Contest.IsTruce || First.Heard.OfType<BattleReward>().Count() > rewards, seconds: 12);
            if (!Battle.Contest.IsTruce)
                Fell(Rival, by: Hero);
        }
    }
}
