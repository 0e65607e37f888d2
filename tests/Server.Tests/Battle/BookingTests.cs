/*
 * Checks what a battle takes from an account at its start and writes back at its end: gold, gems,
 * batteries, stars, ranking points, quest counts and event items. A test first moves the clock or
 * prepares the account with Arrange and Give, then opens a battle through Open or Begin. It ends
 * the fight with Win, Finish, Fell or a leave, and compares the reward sent to the player with the
 * account that Read returns. A few tests restart the servers in between, so that the comparison
 * covers what outlasts a restart.
 */
using Brimzel.Design;
using TolvanBattle;

namespace Server.Tests;

/// <summary>What a battle costs and earns an account.</summary>
public sealed class BookingTests : BattleTest
{
    /// <param name="daysLater">Into the next season, which counts points of place instead of stars.</param>
    [Theory]
    [InlineData(0, 20)]
    [InlineData(14, 30)]
    public void ARankedWinIsPaidOnceAndBookedAsTheRewardSays(int daysLater, int points)
    {
        // The clock has to move before the season is looked up, because the id comes from
        // whichever season runs at Clock.Now.
        PassDays(daysLater);
        var season = Tables.RankingDates.GetCurrentData(Clock.Now)!.Id;
        Open(Duel(new Entrant(Me.Id) { RankingScheduleId = season, RankingGold = 100 }));
        // A dropped line and a second admission come between paying and fighting. The 400 checked
        // below must hold after both, so the 100 of RankingGold may not be taken again on return.
        Play.Drop(First);
        Play.Players.Clear();
        Play.Connect(Me.Id).StandsStill = true;
        Assert.Equal(400, Gold);

        var reward = Win();
        // Everything below is read after a restart, so a result that was held in memory alone
        // would fail here.
        Restart();
        var info = Read(account => Codec.Copy(account.Info));
        Assert.Equal((400 + reward.GoldAll, 1, 1), (Gold, info.BattleCnt, info.WinCnt));
        // HeroGold and HeroFreeGold in the reward are the balances after the battle, not the gain.
        // The gain is GoldAll, which also counts towards BattleRewardGold.
        Assert.Equal((info.Gold, info.FreeGold, info.BattleRewardGold), (reward.HeroGold, reward.HeroFreeGold, (int)reward.GoldAll));
        Assert.Equal([1, 4], reward.GoldFromAchieves!.Keys.Order());
        Assert.Equal((20, 20, 20), Read(account => (account.League.WinPoint, account.Pass.WinPoint, account.Boxes.Energy1)));
        Assert.Equal((points, points), (reward.AddRoyalRumblePoint, Read(account => account.Rankings.Single().Info.Point)));
        // Quest lines are matched by category and CondV1 together. The DoValue in the reward must
        // equal the one on the account, and Single fails if two lines share the same pair.
        Assert.All(reward.QuestDoValues!, added => Assert.Equal(
            added.DoValue,
            Read(account => account.Quests.Single(line => (line.Category, line.CondV1) == (added.Category, added.CondV1)).DoValue)));
    }

    /// <summary>In a season of points: as the page lists them for each place, with teams or without.</summary>
    /// <param name="place">That of the player's team among four; 0 for giving up.</param>
    [Theory]
    [InlineData(1, 0, 30)]
    [InlineData(2, 0, 12)]
    [InlineData(4, 10, -4)]
    [InlineData(4, 3, -3)]
    [InlineData(0, 20, -14)]
    [InlineData(0, 6, -6)]
    [InlineData(0, 0, 0)]
    public void ARankedPlaceBringsItsPointsAndNobodyLosesMoreThanHeHas(int place, int before, int points)
    {
        PassDays(14);
        // RunningRanking belongs to the season at the present clock, so the points are set after
        // PassDays. Set earlier, they would land in the season before.
        Arrange(player => player.RunningRanking()!.Info.Point = before);
        var season = Tables.RankingDates.GetCurrentData(Clock.Now)!.Id;
        Begin(new BattleOrder(ModeOf(Citadel), Citadel, [new Entrant(Me.Id) { RankingScheduleId = season }]));

        if (place == 0)
            Play.Send(First, new BattleLeaveQ());
        else
            Finish(place);

        var reward = First.Reward!;
        // Gains and the penalty for giving up are separate fields, so their difference is the net
        // change. Leaving with 20 points gives -14 and keeps 6; leaving with 6 gives -6 and keeps
        // 0, because the loss stops at what the player has.
        Assert.Equal(points, reward.AddRoyalRumblePoint - reward.GiveupSubRoyalRumblePoint);
        Assert.Equal(before + points, Read(account => account.Rankings.Single().Info.Point));
    }

    /// <param name="uses">Are left of two of a boost, which a battle without gold spares.</param>
    [Theory]
    [InlineData(2990, 10, 1, 1)]
    [InlineData(3000, 0, 1, 2)]
    public void TheDailyLimitsHoldAndAChallengePrizeGoesByMail(int goldBefore, int gold, int prizes, int uses)
    {
        var day = Tables.GameModeChallengeSchedule.GetData(Start.Date)!;
        Give(eGoodsType.Boost, 2, id: 2);
        // Both counters start just under or at the daily limit. Gold at 2990 leaves room for 10 up
        // to 3000, and at 3000 for none; energy at 497 leaves room for 3 up to 500, whatever the
        // battle would have paid.
        Arrange(player => (player.Info.BattleRewardGold, player.Info.BattleRewardEnergy1) = (goldBefore, 497));
        Open(Duel(new Entrant(Me.Id) { ChallengeScheduleId = day.Id, ChallengeGems = 10 }));

        var reward = Win();
        Assert.Equal((gold, 3, uses), (reward.GoldAll, reward.RirerEnergy, Read(account => account.Boosts.Single().Cnt)));
        Assert.Equal((90, 1), (Gems, Read(account => account.Info.GMChallengeCnt)));
        var mails = Mails().FindAll(mail => mail.MailType == (sbyte)eMailType.GMChallengeReward);
        // The prize is looked for in the mailbox and in the reward at once. Without a mail the
        // count would be null, but the expected number of mails is 1 in both rows, so two nulls
        // cannot pass for a match.
        Assert.Equal((prizes, reward.GMChallengeReward?.Cnt), (mails.Count, mails.FirstOrDefault()?.GoodsCnt1));
    }

    [Fact]
    public void FriendsFightForNothingButTheHonour()
    {
        var mode = GameConstants.BattleModeId_TogetherTeamPlay;
        Open(new BattleOrder(mode, Colosseum, [new Entrant(Me.Id) { Team = 1, RoomCode = "77" }, NewEntrant() with { Team = 2 }]));
        // The snapshot is taken after Open, so anything that opening the battle writes is already
        // in it. What follows has to leave the encoded account byte for byte the same.
        var (before, seen) = (Read(Codec.Encode), Read(account => account.LastSeen));
        Play.Start();
        Fell(Battle.Heroes[0], by: Battle.Heroes[1]);
        Play.Send(Play.Players.Find(player => player.PlayerId == Me.Id)!, new BattleLeaveQ());

        Assert.True(Play.Until(() => Battle.IsOver));
        var reward = Play.Players.Find(player => player.PlayerId == Me.Id)!.Reward!;
        Assert.Equal((false, 0L, "77"), (reward.IsBattleSave, reward.GoldAll, reward.RoomCode));
        // The reward still reports the player's gold balance, though the battle adds nothing to
        // it.
        Assert.Equal(Gold, reward.HeroGold + reward.HeroFreeGold);
        Assert.Equal([new(1, 0)], Play.Players.Find(player => player.PlayerId != Me.Id)!.Reward!.GoldFromAchieves!);
        // LastBookedBattle and LastSeen may change even in a battle that pays nothing. They are
        // put back to their earlier values so that the comparison of the encoded accounts covers
        // everything else.
        Arrange(player => (player.Account.LastBookedBattle, player.Account.LastSeen) = (0, seen));
        Assert.Equal(before, Read(Codec.Encode));
    }

    /// <param name="isFought">Whether a hero falls before the rival leaves.</param>
    /// <param name="stars">What the rival has left of ten.</param>
    [Theory]
    [InlineData(Field, false, 0, 8)]
    [InlineData(Field, true, 0, 23)]
    [InlineData(Colosseum, false, 0, 8)]
    [InlineData(Ring, false, 10, 8)]
    [InlineData(Ring, true, 10, 8)]
    public void ABattlePaysOnceAHeroHasFallenAndWhoeverLeavesItSoonerStillLosesStars(int map, bool isFought, int coins, int stars)
    {
        Arrange(player => player.Account.League.WinPoint = 10);
        // Me enters second here and is the rival who leaves, which is why Read tells his stars. On
        // Field a third hero is added for the fought case: he is the one who falls, so the rival
        // is still alive when he leaves. On Ring the last of the two heroes is the rival himself.
        Begin(new BattleOrder(ModeOf(map), map, [NewEntrant(), new Entrant(Me.Id)], HeroCount: isFought && map == Field ? 3 : 2));
        if (isFought)
        {
            // The kill waits until the truce is over, so that it falls into the fighting part of
            // the battle.
            Play.Until(() => !Battle.Contest.IsTruce);
            Fell(Battle.Heroes[^1], by: Hero);
        }

        Play.Send(Second, new BattleLeaveQ());
        Play.Pass(0.2);

        // The one who stays is first in each case, but IsBattleSave follows whether a hero has
        // fallen. The Ring pays its 10 coins either way; elsewhere ArenaReward is null or empty
        // and counts as 0.
        Assert.Equal((1, isFought, coins), (First.Reward!.BattleRank, First.Reward.IsBattleSave, First.Reward.ArenaReward?.Cnt ?? 0));
        Assert.All(Play.Players, player => Assert.Equal(isFought, player.Reward!.GoldAll + player.Reward.ExpAll > 0));
        // The winner is not Me, so his account is read through AccountOf. He gains 20 stars and
        // some quest progress after a fall, and neither without one.
        Assert.Equal((isFought ? 20 : 0, isFought), AccountOf(
            First, account => (account.League.WinPoint, account.Quests.Exists(line => line.DoValue > 0))));
        // Leaving early costs 2 of the 10 stars. On Field, with a third hero already down, the
        // rival comes second of three and goes up by 13 to 23 instead.
        Assert.Equal(stars, Read(account => account.League.WinPoint));
    }

    [Fact]
    public void TheLosersOfATeamBattleArePaidAsEighth()
    {
        Begin(Colosseum, players: 2, heroes: 2);
        Fell(Battle.Heroes[1], by: Hero);
        Play.Send(Second, new BattleLeaveQ());
        Play.Pass(0.1);
        // RankGold is indexed from zero, so index 7 is the eighth place, even though just two
        // heroes fought.
        Assert.Equal((Tables.Rates.RankGold[0], Tables.Rates.RankGold[7]), (First.Reward!.GoldFromRank, Second.Reward!.GoldFromRank));
    }

    /// <summary>
    /// The text in the first column is both a label and a switch: "crash" selects the kind of
    /// restart, and a text containing "alone" sets Alone. Gems and plays are what the account must
    /// show afterwards: 100 and 0 if the entry is given back, 90 and 1 if it stays spent.
    /// </summary>
    [Theory]
    [InlineData("crash", false, 0, 100, 0)]
    [InlineData("crash", false, 1, 100, 0)]
    [InlineData("crash", true, 0, 90, 1)]
    [InlineData("the game is closed", false, 0, 90, 1)]
    [InlineData("servers that run alone are stopped", false, 0, 100, 0)]
    public void OnlyWhatABattleTookThatNoPlayerCutOffComesBackAndOnce(string end, bool isLost, int days, int gems, int plays)
    {
        if (end.Contains("alone"))
        {
            // Alone is set before a restart so that the servers which open the battle already run
            // that way.
            Alone = true;
            Restart();
        }

        var day = Tables.GameModeChallengeSchedule.GetData(Start.Date)!;
        var index = Servers.OpenBattle(Duel(new Entrant(Me.Id) { ChallengeScheduleId = day.Id, ChallengeGems = 10 }));
        Servers.Battles.Visit(index, battle =>
        {
            // The player is admitted directly, without the usual opening helper, because it is
            // admission that takes the 10 gems and counts the play. In the lost case his hero then
            // dies while the battle is still open.
            battle.Entrance.Admit(Me.Id, new ScriptedPlayer(Me.Id, 1, Tables), eReconnectType.None);
            if (!isLost)
                return;

            battle.Start();
            battle.Deaths.Kill(battle.Heroes[0], eHpChangeType.Fall);
        });
        // This shows that the price was really taken before the end comes; otherwise a refund to
        // 100 could not be told from no charge at all.
        Assert.Equal((90, 1), (Gems, Read(account => account.Info.GMChallengeCnt)));

        PassDays(days);
        // The second restart has to find nothing left to give back. A refund that was not struck
        // off would show up as 110 gems.
        for (var start = 0; start < 2; start++)
        {
            Restart(isCrash: end == "crash");
            Assert.Equal((gems, plays), (Gems, Read(account => account.Info.GMChallengeCnt)));
        }
    }

    [Fact]
    public void WhoeverCannotBeBookedHearsTheEndAndIsFreeForANewBattleAndTheOthersArePaid()
    {
        var order = new BattleOrder(ModeOf(Field), Field, [NewEntrant(), NewEntrant()], HeroCount: 2);

        // A first battle writes into a new account at its door.
        Open(order);
        // The disk fault is set up for the first player's account while the servers are down, and
        // the same order then begins again. The accounts exist by then, so the fault meets the
        // booking at the end and not the entry.
        Restart(meanwhile: () => FullDisk.Begin(Folder, First.PlayerId));
        Begin(order);
        First.IsUnpaid = true;

        Fell(Battle.Heroes[1], by: Hero);
        // The first player wins but gets no reward, since his account could not be written. The
        // second is still paid for rank 2, so one failed booking does not stop the next.
        Assert.Equal((null, 2), (First.Reward, (int?)Second.Reward?.BattleRank));
        // Both players are out of the battle list, the unpaid one too; were he still listed, he
        // would be held in a battle that has ended.
        Assert.Empty(Servers.Presence.InBattle);
        Assert.StartsWith($"Battle {Battle.Index} is not booked for player {First.PlayerId}", Assert.Single(Log));
        Log.Clear();

        Assert.True(Play.Until(() => Battle.IsOver, seconds: 9));
        Assert.All(Play.Players, player => Assert.Equal(Hero.Team, player.Last<BattleEnd>().WinTeam));
    }

    [Fact]
    public void WhoeverComesOnlyAfterHisHerosDeathIsNotChargedForWatching()
    {
        // With three heroes the battle goes on after the player's hero has died, so Admit meets a
        // running battle and not a finished one.
        var order = Duel(new Entrant(Me.Id) { RankingGold = 100 }) with { HeroCount = 3 };
        var gold = Gold;
        Servers.Battles.Visit(Servers.OpenBattle(order), battle =>
        {
            battle.Start();
            battle.Deaths.Kill(battle.Heroes[0], eHpChangeType.Fall);
            // Admit answers null for a player whose hero is already dead, and the 100 of
            // RankingGold must then stay on his account.
            Assert.Null(battle.Entrance.Admit(Me.Id, new ScriptedPlayer(Me.Id, 1, Tables), eReconnectType.None));
        });
        Assert.Equal(gold, Gold);
    }

    [Fact]
    public void AKillCountsForTheSeasonQuestAndTheOpenChallengesUpToTheirGoals()
    {
        var quest = Tables.SeasonQuest.Rows.First(row => row.Category == (int)eSeasonQuestCategory.KillHero);
        var (kills, hunts) = (Challenge(ChallengeGoal.DefeatHeroes), Challenge(ChallengeGoal.DefeatMonsters));
        var (goal, locked) = (SeasonQuestScaling.Goal(quest, 0), Challenge(ChallengeGoal.PlayBattles));
        // Quest and kill challenge both start one short of their goals. The battle has two bots to
        // kill, so the second kill is one too many and may not be counted.
        Arrange(player =>
        {
            (player.RunningSeasonQuest().Id, player.RunningSeasonQuest().Cnt) = (quest.Id, goal - 1);
            player.Account.Challenges =
            [
                new() { Slot = 1, Id = kills.Id, Cnt = kills.CheckCount - 1, State = eChallengeState.Open },
                new() { Slot = 2, Id = hunts.Id, State = eChallengeState.Open },
                new() { Slot = 11, Id = locked.Id, State = eChallengeState.Lock },
            ];
        });
        Open(Duel(new Entrant(Me.Id)) with { HeroCount = 3 });

        var reward = Win();
        Assert.Equal(goal, Assert.Single(First.Heard.OfType<SeasonQuestAddCnt>()).SeasonQuestInfoCnt);
        Assert.Equal((goal, 1), (reward.SeasonQuestInfoCnt, reward.SeasonQuestThisBattleAddCnt));
        // The reward lists the kill challenge alone, with 1. The monster challenge met no monster,
        // and the one for playing battles is locked, so it gains nothing though a battle was
        // played.
        Assert.Equal(new() { [kills.Id] = 1 }, reward.ChallengeDailyCnts);
        // Prepend puts the season quest's count in front, so the list reads quest, kills,
        // monsters, locked challenge.
        Assert.Equal([goal, kills.CheckCount, 0, 0],
            Read(account => account.Challenges.Select(challenge => challenge.Cnt).Prepend(account.SeasonQuest.Cnt).ToList()));
    }

    /// <param name="place">That of the player's team, or of his hero.</param>
    [Theory]
    [InlineData(Field, 3, true)]
    [InlineData(Field, 4, false)]
    [InlineData(Citadel, 1, true)]
    [InlineData(Citadel, 2, false)]
    [InlineData(Colosseum, 1, true)]
    [InlineData(Colosseum, 2, false)]
    [InlineData(Ring, 2, false)]
    public void TheTopThreeAreThoseOfTwelveHeroes(int map, int place, bool isAmongThem)
    {
        var id = Challenge(ChallengeGoal.FinishInTopThree).Id;
        Arrange(player => player.Account.Challenges = [new() { Slot = 1, Id = id, State = eChallengeState.Open }]);
        Begin(new BattleOrder(ModeOf(map), map, [new Entrant(Me.Id) { RankingScheduleId = 1 }]));

        // What counts is how many heroes stand ahead, not the number of the place. Third of single
        // heroes on Field is among the top three, while on Citadel the first of four teams already
        // fills those places and the second falls outside.
        Finish(place);
        Assert.Equal(isAmongThem, First.Reward!.ChallengeDailyCnts!.ContainsKey(id));
    }

    [Fact]
    public void AWeekendsWinMeetsItsThreeChallengesAndItsBoostsRaiseTheGold()
    {
        // The clock moves into the weekend before the battle opens, so that the weekend's
        // challenges are running when it is booked.
        Clock.Now = GameConstants.WeekendStart(Start).AddHours(10);
        Give(eGoodsType.Boost, 1, id: 5);
        Give(eGoodsType.Boost, 1, id: 6);
        Open(Duel(new Entrant(Me.Id)));

        var reward = Win();
        // The total is the plain gold, the boost's share and the period bonus. Twice the boost's
        // share means that the share equals the plain gold, and the bonus is a fifth of it: 100
        // plain gives 100 + 100 + 20 = 220.
        Assert.Equal(reward.GoldAll, (2 * reward.GoldFromBoostGold) + reward.PeriodBoostBonusGold);
        Assert.Equal((reward.GoldFromBoostGold / 5, 20), (reward.PeriodBoostBonusGold, reward.PeriodBoostBonusEnergy1));
        Assert.Equal((1, 1, 1), Read(account => (account.Weekend.BattleCnt, account.Weekend.Top3Cnt, account.Weekend.Bet3Cnt)));
    }

    [Fact]
    public void AFestivalPaysForChestsMonstersAndTheRankUpToItsDailyLimitsAndOneCardIsFound()
    {
        // The count of box bonuses starts two below its daily limit, which ReferenceValue5 holds.
        // The loop opens each chest on the map, yet just two of them may carry a bonus.
        Arrange(player => player.Account.BoxBonusEvent.InGameBoxBonusLimitGetCnt =
            player.RunningEvent(eEventContentChangeType.InGameBoxBonus)!.ReferenceValue5 - 2);
        Begin(Duel(new Entrant(Me.Id)));

        foreach (var chest in Battle.Field.Rows(eDungeonComponentType.Chest))
        {
            Walk(Hero, chest.Place);
            Answer<ChestItemListA>(new ChestItemListQ { ChestIndex = (short)chest.Index });
        }

        var area = Visit(eDungeonComponentType.SummonArea);
        InfoPos spot = new() { PosX = area.PositionX, PosZ = area.PositionZ };
        Answer<SummonAreaA>(new SummonAreaQ { DoHeroIndex = 1, SummonAreaIndex = (short)area.Index, ExpectPoss = [spot] });
        // The monster from the summon area has to die before the last rival does, because the
        // rival's fall ends the battle and fixes the reward.
        Fell(Battle.Monsters.Living[0], by: Hero);

        var card = Assert.Single(First.Heard.OfType<BonusTpGet>());
        // The cards are counted while the battle still runs. The find has been announced by then
        // but is added to the account at the end, so the difference is exactly the announced
        // amount.
        var cardsBefore = CardsHeld();
        Fell(Battle.Heroes[1], by: Hero);

        var reward = First.Reward!;
        Assert.Equal(2, First.Heard.OfType<ChestItemListA>().Count(chest => chest.EventInGameBoxBonus is not null));
        Assert.Equal((2, 1, 1), (reward.EventInGameBoxBonus!.Cnt, reward.EventMonsterKillReward!.Cnt, reward.EventRankReward!.Cnt));
        Assert.Equal((1, 1), Read(account =>
            (account.MonsterEvent.MonsterKillRewardLimitGetCnt, account.RankEvent.RankRewardLimitGetCnt)));
        Assert.Equal(3, Read(account => account.Items.Single(
            item => (item.GoodsType, item.Id) == (reward.EventInGameBoxBonus.Type, reward.EventInGameBoxBonus.Id)).Cnt));
        Assert.Equal((card.BonusTpEquipId, cardsBefore + card.BonusTpEquipAmount), (reward.BonusTpId, CardsHeld()));

        // An account without that equipment has no entry for it, which counts as 0 cards.
        int CardsHeld() => Read(account => account.FindEquipment(card.BonusTpEquipId)?.Cnt ?? 0);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(50, 201, 1)]
    public void ADroneFliesOnlyOnBatteries(int batteries, int droneId, int times)
    {
        Arrange(player => (player.Info.SelDroneId, player.Info.DroneBatteryCnt) = (201, batteries));
        Open(Duel(new Entrant(Me.Id)));

        Assert.Equal(droneId, First.Opening.HeroInfos[0].SelDroneId);
        // With no batteries the drone chosen on the account is sent as 0 and nothing is used up.
        // With 50 it flies, and one battle's consumption is taken once.
        Assert.Equal(batteries - times * Tables.Drone.GetData(201)!.BatteryConsumtion, Read(account => account.Info.DroneBatteryCnt));
    }

    /// <summary>
    /// Worked through the rows: 5 - 6 stops at 0, and 30 + 20 is cut to 40, where promotion opens.
    /// After that, 4 and 6 win league 2, while a loss between them keeps league 1 with 32 stars. In
    /// league 9 a loss of 49 below zero is still borne, but 50 leads down to league 8 with 480.
    /// League 13 has no such cap at 5000.
    /// </summary>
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
        // The league is set on League but read back from Info, so the two have to agree.
        Assert.Equal((league, stars, state), Read(account => (account.Info.League, account.League.WinPoint, account.League.State)));
    }

    /// <summary>
    /// One entrant and two heroes leave a single bot to beat. Tests that need the battle to outlast
    /// one death raise HeroCount through a with expression.
    /// </summary>
    static BattleOrder Duel(Entrant entrant) => new(GameConstants.BattleModeId_NormalBattleRoyal, Field, [entrant], HeroCount: 2);

    /// <summary>That counts whatever the hero wears.</summary>
    ChallengeDaily Challenge(ChallengeGoal goal) =>
        Tables.ChallengeDaily.Rows.First(row => row.Category == (int)goal && row.ConditionValue2 == 0);

    /// <summary>Ends the battle with the player's team in that place.</summary>
    void Finish(int place)
    {
        var rivals = Battle.Heroes.Where(hero => hero.Team != Hero.Team).GroupBy(hero => hero.Team).Index();
        // Places follow from hit points: the player's team has 2, the teams meant to be ahead get
        // 3 and the others 1. For place 3 the rival teams 0 and 1 get 3, and the rest get 1. There
        // must be at least place - 1 rival teams, or the player ends higher than asked.
        Battle.Heroes.ForEach(hero => hero.HitPoint = 2);
        foreach (var (index, team) in rivals)
        {
            foreach (var hero in team)
                hero.HitPoint = index < place - 1 ? 3 : 1;
        }

        Battle.Contest.DecideNow();
    }

    BattleReward Win()
    {
        Play.Start();
        // Skipping the first hero fits orders where the player is the first entrant and everyone
        // after him is an opponent. The last fall decides the battle, and the reward is read at
        // once, without letting time pass.
        Battle.Heroes[1..].ForEach(bot => Fell(bot, by: Hero));
        return First.Reward!;
    }
}
