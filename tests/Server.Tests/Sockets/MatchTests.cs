/*
 * Tests the queues of the match server: which entries are refused, when waiting players are put
 * into a battle, and which map they get. Most tests enter with RoomEnterQ and read a MatchOK,
 * whose BattleIdx tells whether two players have met. A match comes when a player asks for a
 * check, when the queue is full, when the waiting time has passed, or at once for a newcomer's
 * first battle. The map test needs no server and builds a MatchQueue by hand.
 */
using TolvanMatch;

namespace Server.Tests;

/// <summary>Who is let into a queue, and who meets whom.</summary>
public sealed class MatchTests : ServerTest
{
    const int Beginners = GameConstants.BattleModeId_BeginnerBattleRoyal;
    const int Normal = GameConstants.BattleModeId_NormalBattleRoyal;
    const int Lesson = GameConstants.BattleModeId_Tutorial_Overfield;
    const int Test = GameConstants.BattleModeId_TestNormalBattleRoyal_OverField;

    [Fact]
    public void PlayersOfOneModeMeetAtTheFirstCheckAndWhoNeverAsksIsMatchedInTime()
    {
        // The lesson is another mode, so the pupil waits in a queue of his own. The quitter has
        // left his before the check.
        var (first, second, quitter, pupil) = (EnterMatchServer(Me), EnterMatchServer(), EnterMatchServer(), EnterMatchServer());
        Array.ForEach([first, second, quitter], player => player.Ask<RoomEnterA>(Entry(Beginners)));
        pupil.Ask<RoomEnterA>(Entry(Lesson));
        quitter.Ask<RoomLeaveA>(new RoomLeaveQ());

        // The queue has room for twelve, so it is this request that makes the match, not a full
        // house.
        var match = second.Ask<MatchOK>(new CheckMatchOKQ());
        Assert.Equal(("127.0.0.1", Servers.Battle.Port, Servers.Battle.Key),
            (match.BattleServer, match.BattlePort, match.BattleKey));
        Assert.Equal(match.BattleIdx, first.Receive<MatchOK>().BattleIdx);
        // The two who were matched are in battle, while all four still count as present.
        Assert.Equal((2, 4), (Servers.Presence.InBattle.Count, Servers.Presence.PlayerCount));
        Assert.Equal(Result.MatchingEnterAlready, first.Ask<ReqError>(Entry(Beginners)).ReqResult);

        // The pupil never asks for a check. Two seconds beyond the waiting time leave a margin for
        // the match to be made without him asking.
        Pass(TimeSpan.FromSeconds(Tables.Factors.MatchWaitSecMake + 2));
        Assert.NotEqual(match.BattleIdx, pupil.Receive<MatchOK>().BattleIdx);
    }

    [Fact]
    public void ABattleIsReachedAtTheHostByWhichThePlayerAskedForTheRest()
    {
        var player = EnterMatchServer(Me);
        // The same server is now reached under another host name. The request below lets it see
        // that name before the player enters the queue.
        Me.Address = Servers.Address.Replace("127.0.0.1", "localhost", StringComparison.Ordinal);
        Ask<TolvanGame.AliveRes>(new TolvanGame.AliveReq());

        player.Ask<RoomEnterA>(Entry(GameConstants.BattleModeId_Tutorial_AncientTemple));
        Assert.Equal("localhost", player.Receive<MatchOK>().BattleServer);
    }

    [Fact]
    public void AFullQueueIsMatchedAtOnce()
    {
        var (first, second) = (EnterMatchServer(), EnterMatchServer());
        // The entry says two players instead of twelve, so the second one fills the queue and
        // neither has to ask or wait.
        Array.ForEach([first, second], player => player.Ask<RoomEnterA>(new RoomEnterQ { BattleModeId = Test, AllPlayerCount = 2 }));

        Assert.Equal(first.Receive<MatchOK>().BattleIdx, second.Receive<MatchOK>().BattleIdx);
    }

    [Fact]
    public void EveryNewcomerGetsAFirstBattleOfHisOwnAtOnce()
    {
        var (first, second) = (EnterMatchServer(Me), EnterMatchServer());
        // Both enter the same mode at the same time and must still get different battles.
        Array.ForEach([first, second], player => player.Ask<RoomEnterA>(Entry(GameConstants.BattleModeId_Tutorial_AncientTemple)));

        Assert.NotEqual(first.Receive<MatchOK>().BattleIdx, second.Receive<MatchOK>().BattleIdx);
    }

    [Fact]
    public void AnEntryIsHeldAgainstLeagueScheduleCountAndPrice()
    {
        // The season is found in two steps: the date gives the id of a ranking period, and that id
        // gives its schedule.
        var season = Tables.RankingTwoSchedule.GetData(Tables.RankingDates.GetCurrentData(Start)!.Id)!;
        var day = Tables.GameModeChallengeSchedule.GetData(Start.Date)!;
        var player = EnterMatchServer(Me);

        AssertRefused(Result.DataBattleModeNull, Entry(9999));
        // The league is still too low for this mode. Once it has been raised below, the same mode
        // takes entries.
        AssertRefused(Result.CheckDataBattleMode, Entry(Normal));
        AssertRefused(Result.CheckDataBattleMode, Entry(GameConstants.BattleModeId_TeamPlay));
        AssertRefused(Result.MatchingPlayerCnt, new RoomEnterQ { BattleModeId = Beginners, AllPlayerCount = 2 });
        AssertRefused(Result.RankingTwoScheduleNo, Ranked(Beginners, season.Id, season.EnterGoldFee));

        // From here on the beginners' mode is closed to the player and the normal one is open, so
        // the refusals below come from the schedule, the price or the count.
        Arrange(account => account.Account.League.League = (byte)Tables.Factors.BattleclashAvailableLeague);
        AssertRefused(Result.CheckDataBattleMode, Entry(Beginners));
        AssertRefused(Result.CheckDataBattleMode, Ranked(Lesson, season.Id, season.EnterGoldFee));
        AssertRefused(Result.RankingTwoScheduleNo, Ranked(Normal, season.Id + 1, season.EnterGoldFee));
        AssertRefused(Result.RankingTwoUseGold, Ranked(Normal, season.Id, gold: 0));
        player.Ask<RoomEnterA>(Ranked(Normal, season.Id, season.EnterGoldFee));
        // The same entry that has just been taken is refused once the played battles reach the
        // season's limit.
        Arrange(account => account.RunningRanking()!.Info.BattleCnt = season.PlayCountLimit);
        AssertRefused(Result.RankingTwoPlayCountLimit, Ranked(Normal, season.Id, season.EnterGoldFee));

        AssertRefused(Result.GameModeChallengeScheduleId, Challenge(day.Id + 1, gems: 0));
        // With the free games used up, an entry without gems is refused and one that pays the
        // retry price is taken.
        Arrange(account => account.Info.GMChallengeCnt = (byte)day.PlayCountFree);
        AssertRefused(Result.GameModeChallengeScheduleUseCost, Challenge(day.Id, gems: 0));
        player.Ask<RoomEnterA>(Challenge(day.Id, day.RetryCostAmount));
        // The count now stands at the free games plus the paid retries at least, so paying no
        // longer helps.
        Arrange(account => account.Info.GMChallengeCnt += (byte)day.RetryMaxCount);
        AssertRefused(Result.GameModeChallengeScheduleRetryMaxCount, Challenge(day.Id, day.RetryCostAmount));

        Assert.NotEqual(Result.OK, player.Ask<FriendRoomEnterA>(new FriendRoomEnterQ()).Result);

        // A refusal comes as a ReqError instead of a RoomEnterA, and it leaves the player free to
        // try the next entry.
        void AssertRefused(Result code, RoomEnterQ entry) => Assert.Equal(code, player.Ask<ReqError>(entry).ReqResult);
    }

    [Theory]
    [InlineData(true, new[] { 1 })]
    [InlineData(false, new[] { 1, 2, 3 })]
    public void ANewcomerKeepsTheQueueToTheSecondSlotsMap(bool isNewcomer, int[] maps)
    {
        // The numbers differ from the slots on purpose: the second slot holds map 1, so a
        // newcomer's result cannot be mistaken for the first slot. The slots with -1 must not be
        // drawn.
        var mode = new Brimzel.Design.BattleMode
        {
            MapIndex1 = 2,
            MapIndex2 = 1,
            MapIndex3 = 3,
            MapIndex4 = -1,
            MapIndex5 = -1,
            MapIndex6 = -1,
            MapIndex7 = -1,
        };
        var kind = new MatchKind(mode, HeroCount: 12, ChallengeScheduleId: 0, RankingScheduleId: 0);
        // The fixed seed makes the draws the same on each run.
        var (queue, random) = (new MatchQueue(kind, Start), new Random(1));
        // There is no player behind these entries, as Order manages with the admission alone. One
        // newcomer among the two is enough to bind the whole queue.
        queue.Waiting.Add(new(null!, new Admission(kind, new Entrant(1), IsNewcomer: false)));
        queue.Waiting.Add(new(null!, new Admission(kind, new Entrant(2), isNewcomer)));

        // Order leaves the queue as it is, so it can be drawn from forty times, enough for all
        // three maps to turn up. Sorting makes the order of the draws irrelevant.
        Assert.Equal(maps, Enumerable.Range(0, 40).Select(_ => queue.Order(random).MapId).Distinct().Order());
    }

    static RoomEnterQ Entry(int mode) => new() { BattleModeId = mode, AllPlayerCount = 12 };

    static RoomEnterQ Ranked(int mode, int season, int gold) =>
        new() { BattleModeId = mode, AllPlayerCount = 12, RankingTwoScheduleId = season, RankingTwoUseGold = gold };

    /// <summary>
    /// A challenge is played in the normal mode, so the league must allow that mode before schedule
    /// and price are looked at.
    /// </summary>
    static RoomEnterQ Challenge(int day, int gems) =>
        new() { BattleModeId = Normal, AllPlayerCount = 12, GMChallengeScheduleId = day, GMChallengeUseCash = gems };
}
