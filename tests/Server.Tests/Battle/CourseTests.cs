/*
 * Plays battles from entry to end with scripted players and checks what they hear, what the battle
 * holds and what is booked on their accounts. A test first orders a battle: Open leaves the
 * loading to the test, while Begin hands over one that is already under way. The test then mixes
 * messages from First and Second, direct steps such as Walk and Fell, and Play.Pass or Play.Until,
 * which move the battle's time on in seconds. Battle.Heroes counts from zero but messages count
 * heroes from one, so Battle.Heroes[1] is hero 2 in a message.
 */
using System.Numerics;
using TolvanBattle;

namespace Server.Tests;

/// <summary>Entry, drivers, the three match types, and every way out.</summary>
public sealed class CourseTests : BattleTest
{
    /// <summary>
    /// Sixteen fixed seeds are played and their findings flattened into one list, so a failure
    /// shows the findings themselves. The log must stay empty too, which catches trouble that the
    /// soak does not return.
    /// </summary>
    [Fact]
    public void DisturbedBattlesOfEveryTypeEndWithRanksAndOneRewardEach()
    {
        Assert.Empty(Enumerable.Range(1, 16).SelectMany(seed => BattleSoak.Play(Servers, seed)));
        Assert.Empty(Log);
    }

    [Fact]
    public void ALonePlayerIsNeverHurriedAndStartsWithZonesBeforeBots()
    {
        // Two minutes pass before the start is given, so a time limit on loading that also bound a
        // lone player would show here.
        Open(new BattleOrder(GameConstants.BattleModeId_Tutorial_AncientTemple, Temple, [NewEntrant()]));
        Play.Pass(120);
        Play.Start();

        Type[] order =
        [
            typeof(MatchEnterA), typeof(BattleMatch), typeof(LoadingEndA), typeof(ZoneChange),
            typeof(AiControlCapture), typeof(BattleStart), typeof(LimitZoneChange),
        ];
        // Distinct keeps the first appearance of a type, so repeats do no harm, but a new type of
        // message, or one that comes earlier, breaks the comparison.
        Assert.Equal(order, First.Heard.Select(message => message.GetType()).Distinct());
        // Twelve heroes less the player's own leave eleven bots, and a lone player has to drive
        // them all.
        Assert.Equal(11, First.Driven.Count);
        Assert.Equal(12, First.Opening.HeroInfos.DistinctBy(hero => hero.Team).DistinctBy(hero => hero.StartPosition).Count());
    }

    /// <summary>
    /// The wait for loaders ends between 29 and 31 seconds. Twelve heroes less two players make ten
    /// bots: the first player drives all ten until the second arrives, then each has five and none
    /// is driven twice.
    /// </summary>
    [Fact]
    public void ASlowLoaderEntersLateAndGetsHalfOfTheBots()
    {
        Open(new BattleOrder(GameConstants.BattleModeId_NormalBattleRoyal, Field, [NewEntrant(), NewEntrant()]));
        Play.Send(First, new LoadingEndQ());
        Play.Pass(29);
        Assert.False(First.IsPlaying);

        Play.Pass(2);
        Assert.Equal(10, First.Driven.Count);

        Play.Send(Second, new LoadingEndQ());
        Assert.Equal(eLoadingGameState.Gaming, Second.Last<LoadingEndA>().GameState);
        Assert.Equal((5, 5), (First.Driven.Count, Second.Driven.Count));
        Assert.Empty(First.Driven.Intersect(Second.Driven));
    }

    [Fact]
    public void ASilentOrDroppedDriverLosesItsBotsAndReturnsToTheWholeState()
    {
        Begin(Field, players: 2);
        // The line stays open but says nothing. After 2.2 seconds that is enough to move all ten
        // bots to the other player.
        First.IsPlaying = false;
        Play.Pass(2.2);
        Assert.Equal((0, 10), (First.Driven.Count, Second.Driven.Count));

        First.IsPlaying = true;
        Fell(Battle.Heroes[5], by: Hero);
        Play.Drop(First);
        Play.Pass(30);
        var again = Play.Connect(First.PlayerId);
        Play.Send(again, new LoadingEndQ());

        var whole = again.Last<SyncAllA>();
        // Battle.Heroes[5] is hero 6 in the message, and the kill stands under hero 1. The credit
        // is compared with the tally of the lost line, so nothing earned before the loss may be
        // missing or counted twice.
        Assert.Equal(
            (6, 1, First.Credit),
            (whole.DeadHeroInfos!.Single().HeroIndex, whole.HeroBattleInfos![1].KillCntAll, again.Credit));
        Assert.NotEmpty(again.Driven);

        // A second connection with the same id takes the place of the first, which hears
        // DuplicateUser as its last message and is closed.
        Play.Connect(First.PlayerId);
        Assert.True(again.IsClosed && again.Heard[^1] is DuplicateUser);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void BotsFightOnWhenNobodyWasHeardForAWhile(int players)
    {
        Begin(Field, players);
        // The bot must have the same driver as the hero, because First is the one who sends its
        // blow below.
        var bot = Battle.Heroes.First(hero => hero.IsBot && hero.Driver == Hero.Driver);
        Walk(bot, Hero.Place + Vector2.UnitX);
        Play.Players.ForEach(player => player.IsPlaying = false);
        Play.Pass(3);

        var blow = First.Blow(bot.Index, Hero.Index, Battle.Now);
        // A blow is two messages. The first arrives after three seconds of silence from all
        // players, the second when they report again, and the hit must still count without a line
        // in the log.
        Play.Send(First, blow[0]);
        Play.Players.ForEach(player => player.IsPlaying = true);
        Play.Pass(0.3);
        Play.Send(First, blow[1]);
        Assert.Equal((true, true), (Hero.HitPoint < Hero.HitPointMax, Log.IsEmpty));
    }

    [Fact]
    public void WhoeverReturnsIsToldWhatTheOthersHaveHeardAndHisHeroHasStoodStill()
    {
        Begin(Field, players: 2);
        Walk(Hero, Battle.Field.Rows(eDungeonComponentType.Relic).First().Place);
        // The other hero stands one unit away, so the second player has the first hero in view and
        // is told when his posture changes.
        Walk(Battle.Heroes[1], Hero.Place + Vector2.UnitX);
        Assert.True(Play.Until(() => First.Heard.OfType<SupplyActive>().Any(), seconds: 61));

        // The level is set directly on the hero and no message tells of it, so the returning
        // player can learn it only from what is sent on his return.
        Battle.Heroes[1].GearLevel = 4;
        var relic = Answer<RelicGetA>(new RelicGetQ { DoHeroIndex = 1, RelicInfoIndex = 1 });
        RaiseGuard();
        // A lost line ends the guard at once: the second player is shown hero 1 in the Normal
        // state before any time has passed.
        Play.Drop(First);
        var shown = Second.Last<ZoneHeroIn>().HeroInfoZone;
        Assert.Equal((1, eActionState.Normal), (shown.Index, shown.ActionState));

        Play.Pass(5);
        var again = Play.Connect(First.PlayerId);
        Play.Send(again, new LoadingEndQ());
        Play.Pass(0.5);
        // The returning player gets the same expiry time as the one who stayed, not a new one,
        // along with the orbs that the relic gave him.
        Assert.Equal(Second.Last<SupplyActive>().SupplyExpireTime, again.Last<SupplyActive>().SupplyExpireTime);
        Assert.Equal(relic.OrbIndexs, again.Heard.OfType<OrbTakeA>().Where(orb => orb.HeroIndex == 1).Select(orb => orb.OrbId));
        Assert.Contains(again.Heard.OfType<GearLvChange>(), level => (level.HeroIndex, level.GearLv) == (2, 4));
    }

    /// <summary>
    /// Three heroes fight, so the first to fall is third. The reward must reach the new connection
    /// whether the old line was merely silent, lost before the fall or lost after it.
    /// </summary>
    [Theory]
    [InlineData("silent")]
    [InlineData("lost before his fall")]
    [InlineData("lost after it")]
    public void TheFallenReturnToWatchAndHearTheEnd(string line)
    {
        Begin(Field, players: 2, heroes: 3);
        if (line == "lost before his fall")
            Play.Drop(First);

        Fell(Hero, by: Battle.Heroes[1]);
        if (line == "lost after it")
            Play.Drop(First);

        Play.Pass(5);
        var again = Play.Connect(First.PlayerId);
        Play.Send(again, new LoadingEndQ());
        Assert.Equal(eLoadingGameState.Gaming, again.Last<LoadingEndA>().GameState);
        Assert.Equal(3, again.Reward!.BattleRank);

        Fell(Battle.Heroes[2], by: Battle.Heroes[1]);
        Play.Pass(8.5);
        Assert.Equal(Battle.Heroes[1].Team, again.Last<BattleEnd>().WinTeam);
    }

    [Fact]
    public void TheDeadArePaidAtOnceAndWatchAndTheWinnerHearsTheEndAfterThePause()
    {
        Begin(Field, players: 2, heroes: 3);
        var (rival, bot) = (Battle.Heroes[1], Battle.Heroes[2]);
        // A living hero may not watch others. The same request is granted below, once he has
        // fallen.
        Assert.Equal(Result.HeroLive, Answer<ObserveHeroA>(new ObserveHeroQ { ObserveHeroIndex = 2 }).Result);

        Fell(Hero, by: rival);
        Assert.Equal((3, 2), (First.Reward!.BattleRank, First.Last<DeadCharacter>().KillCharacterIndex));
        Assert.Equal(Result.OK, Answer<ObserveHeroA>(new ObserveHeroQ { ObserveHeroIndex = 2 }).Result);
        Play.Pass(1);
        // The dead player still serves as a driver: the remaining bot is his to move while he
        // watches.
        Assert.Contains(bot.Index, First.Driven);
        Assert.Equal(Second.Credit, First.Last<SyncForObserve>().HeroObserveInfo!.Credit);

        Fell(bot, by: rival);
        Assert.Equal((1, 2), (Second.Reward!.BattleRank, Second.Reward.KillCount));
        // The end is held back for a pause of between 7.5 and 8.5 seconds after the last fall,
        // though the winner's reward has come already.
        Play.Pass(7.5);
        Assert.True(Second.IsPlaying);
        Play.Pass(1);
        Assert.All(Play.Players, player => Assert.Equal(rival.Team, player.Last<BattleEnd>().WinTeam));
        Assert.NotEqual(Result.OK, Play.Connect(First.PlayerId).Last<MatchEnterA>().result);
    }

    [Fact]
    public void GivingUpAndStayingAwayCostTheLastFreeRank()
    {
        Begin(Field, players: 3);
        // Only the last three answers are compared, since others may come before them. The death
        // and the reward must precede the answer to the leaving.
        var answers = Answers(new BattleLeaveQ());
        Assert.Equal([typeof(DeadCharacter), typeof(BattleReward), typeof(BattleLeaveA)],
            answers[^3..].Select(each => each.GetType()));
        Assert.Equal((12, 2), (First.Reward!.BattleRank, First.Reward.GiveupSubWinPoint));
        Assert.Equal(First.Me, Second.Last<BattleLeave>().HeroIndex);

        // An absent player keeps his place for about a minute: he is still in battle after 59
        // seconds and out after 61. Hero 1 gave up as twelfth, so the next free rank from below is
        // 11.
        Play.Drop(Second);
        Play.Pass(59);
        Assert.Contains(Second.PlayerId, Servers.Presence.InBattle.Keys);
        Play.Pass(2);
        Assert.Equal((11, Battle.Index), (Battle.Heroes[1].Rank, AccountOf(Second, account => account.LastBookedBattle)));
        Assert.DoesNotContain(Second.PlayerId, Servers.Presence.InBattle.Keys);
    }

    [Fact]
    public void TheZoneEndsABattleInWhichNobodyMoves()
    {
        Begin(Temple);
        Assert.True(Play.Until(() => Battle.IsOver, seconds: 300));

        var steps = First.Heard.OfType<LimitZoneChange>().ToList();
        // Pairs each step of the zone with the one after it: the radius announced as the next must
        // be the radius that then applies.
        Assert.All(steps.Zip(steps.Skip(1)), pair => Assert.Equal(pair.First.NextRadius, pair.Second.Radius));
        Assert.All(First.Heard.OfType<DeadCharacter>(), death => Assert.Equal(eHpChangeType.LimitZone, death.HpChangeType));
    }

    [Fact]
    public void ATeamHeroIsDownedRescuedOrBleedsOutAndTheLastToFallTakesTheTeamOut()
    {
        Begin(Citadel);
        var mates = Battle.Heroes.FindAll(hero => hero.Team == Hero.Team && hero.IsBot);
        var enemy = Battle.Heroes.First(hero => hero.Team != Hero.Team);

        Fell(mates[0], by: enemy);
        // Downed is not dead. No death is announced while a teammate can still help.
        Assert.Empty(First.Heard.OfType<DeadCharacter>());
        Walk(Hero, mates[0].Place);
        var help = new GroggyAwakeQ { DoHeroIndex = 1, AwakeHeroIndex = mates[0].Index };
        // Asking right after the walk is too early, and the same request succeeds once the awake
        // time has passed. The second rescue below sends no early request, so the refused one is
        // not what starts the wait.
        Assert.Equal(Result.BattleState, RefusalOf(help));
        Play.Pass(Tables.Factors.TeamBattleroyalGroggyAwakeTime);
        var rescue = Answer<GroggyAwake>(help);
        Assert.Equal(rescue.HeroStat.HitPointMax / 2, rescue.SyncInfo.HitPoint);
        Play.Pass(0.1);
        Assert.Contains(mates[0].Index, First.Driven);

        // An orb that reaches a hero on the ground is his when he stands again.
        var orb = Battle.Orbs.HandOut(Hero, Tables.Rates.RelicOrbs[..1]).Single();
        Fell(Hero, by: enemy);
        Assert.NotEqual(Result.OK, RefusalOf(new OrbTakeQ { DoHeroIndex = 1, OrbId = orb }));
        Walk(mates[0], Hero.Place);
        Play.Pass(Tables.Factors.TeamBattleroyalGroggyAwakeTime);
        var answers = Answers(new GroggyAwakeQ { DoHeroIndex = mates[0].Index, AwakeHeroIndex = 1 });
        Assert.Equal(orb, answers.OfType<OrbTakeA>().Single().OrbId);

        Fell(mates[0], by: enemy);
        // Without help the downed hero dies when this longer time runs out, and the kill belongs
        // to the enemy who downed him.
        Play.Pass(Tables.Factors.TeamBattleroyalGroggyAwakeWaitTime + 0.2);
        Assert.Equal(enemy.Index, First.Last<DeadCharacter>().KillCharacterIndex);

        Fell(Hero, by: enemy);
        // One mate still stands, so the hero is only down. When that mate falls too, nobody is
        // left to help and the whole team is out. RankGold counts from zero, so rank 10 is paid
        // from entry 9.
        Assert.Null(First.Reward);
        Fell(mates[1], by: enemy);
        Assert.Equal((10, Tables.Rates.RankGold[9]), (First.Reward!.BattleRank, First.Reward.GoldFromRank));
        Play.Pass(5.2);
        Assert.NotEqual(Hero.Team, First.Last<BattleEnd>().WinTeam);
        Assert.True(Battle.IsOver);
    }

    [Fact]
    public void WhoeverStruckAHeroLongBeforeTheZoneDownsHimHasNotKilledHim()
    {
        Begin(Citadel);
        var victim = Battle.Heroes.First(hero => hero.Team != Hero.Team);
        Walk(Hero, victim.Place + Vector2.UnitX);
        Play.Send(First, First.Blow(1, victim.Index, Battle.Now));
        // Eleven seconds lie between the blow and the downing. By then the blow no longer counts,
        // and the death must name Nobody as the killer.
        Play.Pass(11);

        // Stands in for harm by the zone: the hit points are emptied by hand and the wound noted
        // with its cause, since the cause decides whether a killer is sought.
        victim.HitPoint = 0;
        Battle.Deaths.NoteWound(victim.Index, damage: 1, eHpChangeType.LimitZone);
        Play.Pass(0.1);
        Assert.NotNull(victim.DownedUntil);
        Play.Pass(Tables.Factors.TeamBattleroyalGroggyAwakeWaitTime);
        Assert.Equal((victim.Index, BattleRules.Nobody),
            (First.Last<DeadCharacter>().DeadCharacterIndex, First.Last<DeadCharacter>().KillCharacterIndex));
        Assert.Empty(First.Heard.OfType<KillReward>());
    }

    [Theory]
    [InlineData(0.5)]
    [InlineData(2.5)]
    public void WhoeverFallsWhileHisLineIsDeadIsSeenToFall(double secondsOfSilence)
    {
        // Both players are put in one team, so the second is a teammate of the one who falls.
        Begin(new BattleOrder(ModeOf(Citadel), Citadel, [NewEntrant() with { Team = 1 }, NewEntrant() with { Team = 1 }]));
        First.IsPlaying = false;
        Play.Pass(secondsOfSilence);
        Fell(Hero, by: Battle.Heroes.First(hero => hero.IsBot && hero.Team != Hero.Team));
        Play.Pass(2);

        var shown = Second.Last<ZoneHeroIn>().HeroInfoZone;
        Assert.Equal((1, eActionState.Groggy), (shown.Index, shown.ActionState));
    }

    /// <summary>
    /// Silence is judged more gently than a lost line. The guard still holds after nine seconds and
    /// is gone after eleven, when the others are shown the Normal state.
    /// </summary>
    [Fact]
    public void WhoeverIsSilentForLongGuardsNoMore()
    {
        Begin(Field, players: 2);
        Walk(Battle.Heroes[1], Hero.Place + Vector2.UnitX);
        RaiseGuard();
        First.IsPlaying = false;
        Play.Pass(9);
        Assert.Equal(eActionState.Guard, Hero.Posture);

        Play.Pass(2);
        var shown = Second.Last<ZoneHeroIn>().HeroInfoZone;
        Assert.Equal((1, eActionState.Normal), (shown.Index, shown.ActionState));
    }

    [Fact]
    public void ADeathMatchScoresRebirthsSellsTheSameAgainAndBreaksATieBySuddenDeath()
    {
        Begin(Colosseum, players: 2, heroes: 2);
        var (rival, purchase) = (Battle.Heroes[1], new TeamCreditShopBuyQ { DoHeroIndex = 1, TeamCreditShopId = 103 });
        // The item costs 40: a credit of 100 becomes 60, then 20. Buying it twice is allowed here,
        // while a duel lists a bought item as sold out.
        Assert.Equal(60, Answer<TeamCreditShopBuyA>(purchase).HeroCurrentCredit);
        Assert.Equal(20, Answer<TeamCreditShopBuyA>(purchase).HeroCurrentCredit);

        Fell(rival, by: Hero);
        Play.Pass(12);
        Fell(Hero, by: rival);
        Assert.Equal([1, 1], Second.Last<DeadCharacter>().TeamDeathMatchScores!.Values);
        Play.Pass(6.2);
        Assert.Equal((Hero.StartPlace.Place, true), (Hero.Place, Hero.IsImmortal));

        // With the score at one all, running out of time brings a notice instead of an end. The
        // next fall then decides the match.
        Assert.True(Play.Until(() => First.Heard.OfType<BattleNotice>().Any()));
        Fell(rival, by: Hero);
        Assert.Equal((1, 2, 1), (First.Reward!.BattleRank, Second.Reward!.BattleRank, Second.Reward.MvpHeroIndex));
        Assert.True(Battle.IsOver);
        // The account's own battle count stays at zero, while the ranking entry and the profile
        // shown to others do record the match.
        Assert.Equal((0, 1), AccountOf(First, account => (account.Info.BattleCnt, account.Info.MvpCnt)));
        Assert.Equal(1, AccountOf(First, account => account.Rankings.Single().Info.MvpCnt));
        Assert.Equal([(1, 1), (1, 0)], Play.Players.Select(player =>
        {
            var profile = Ask<TolvanGame.OtherPlayerInfoRes>(
                new TolvanGame.OtherPlayerInfoReq { OtherPlayerId = player.PlayerId }).OtherPlayerInfo!;
            return (profile.BattleCnt, profile.WinCnt);
        }));
    }

    [Fact]
    public void ADeathMatchLastsToTheEndOfItsClockAndOnlyWhoHasNotFallenSurvives()
    {
        const int Survivor = 8;
        Open(new BattleOrder(ModeOf(Colosseum), Colosseum, [NewEntrant(), NewEntrant()], HeroCount: 2));

        // The battle begins without the second player, in the middle of a step.
        Play.Send(First, new LoadingEndQ());
        Play.Pass(31);
        Play.Send(Second, new LoadingEndQ());

        Play.Pass(100);
        // One fall makes the score uneven, so the end of the clock decides the match without
        // sudden death. It also costs the first player the survivor's gold.
        Fell(Hero, by: Battle.Heroes[1]);
        Play.Until(() => Battle.IsDecided);

        // A slow machine's clock is half a second late.
        Assert.InRange(Battle.Elapsed - Battle.Map.TeamMatchTimeLimit, 0.5, 0.8);
        Assert.Equal([false, true], Play.Players.Select(player => player.Reward!.GoldFromAchieves!.ContainsKey(Survivor)));
    }

    [Fact]
    public void AnEnemyEntersAndLeavesTheViewAndTheLeaderIsWantedAndExposed()
    {
        Begin(Field, players: 6, heroes: 6);
        var rival = Battle.Heroes[1];
        // The rival is known at 20 units and forgotten at 60.
        Walk(Hero, new Vector2(-50, 0));
        Walk(rival, new Vector2(-30, 0));
        Assert.True(First.Knows(rival.Index));
        Walk(rival, new Vector2(10, 0));
        Assert.False(First.Knows(rival.Index));

        // Heroes 4, 5 and 6 fall, which makes three kills and the first wanted poster. The fourth
        // kill raises the bounty to four times the rate, and whoever fells the rival is paid that
        // sum.
        Battle.Heroes[3..].ForEach(victim => Fell(victim, by: rival));
        Play.Pass(7);
        Assert.Equal(rival.Index, First.Snapshot!.ExposeMiniMapInfos!.Single().HeroIndex);
        Fell(Battle.Heroes[2], by: rival);
        Fell(rival, by: Hero);
        Assert.Equal([3, 4], First.Heard.OfType<WantedInfo>().Select(poster => poster.WantedCredit / Tables.Rates.BountyPerKill));
        Assert.Equal(4 * Tables.Rates.BountyPerKill, First.Last<KillReward>().WantedCredit);
    }

    /// <summary>
    /// Reports the guard from the place where the hero already stands, so the message changes his
    /// posture and not his position. The closing check keeps a caller from testing the end of a
    /// guard that was never raised.
    /// </summary>
    void RaiseGuard()
    {
        var place = Hero.Sample;
        Play.Send(First, new HeroBStateQ
        {
            CharacterIndex = 1,
            SyncInfoBState = new SyncInfoBState
            {
                PosX = place.PosX,
                PosZ = place.PosZ,
                SyncTime = Battle.Now,
                BehaviourState = (short)eBehaviourState.GuardOn,
                ActionState = eActionState.Guard,
            },
        });
        Assert.Equal(eActionState.Guard, Hero.Posture);
    }
}
