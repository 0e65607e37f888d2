using Server;
using TolvanBattle;

namespace Client.Tests;

/// <summary>From the first start through a battle back to the lobby, by taps and keys alone, against the real servers.</summary>
public sealed class MainRoadTests : WholeGameTest
{
    const int TeamRoyalMap = 3;

    static HeroManager Heroes => HeroManager.Instance;

    /// <summary>What a battle changes, as the client's models have it.</summary>
    static Standing Shown
    {
        get
        {
            var info = ModelCenter.Player.PlayerInfo;
            return new(ModelCenter.Inventory.Gold, info.BattleCnt, info.WinCnt, info.Lv, info.Expe, ModelCenter.League.BattleStar);
        }
    }

    Standing Booked => Play.Servers.Accounts.Change(Play.PlayerId, player => new Standing(
        player.Info.Gold + player.Info.FreeGold, player.Info.BattleCnt, player.Info.WinCnt, player.Info.Lv, player.Info.Expe,
        player.Account.League.WinPoint));

    [Fact]
    public void ANewPlayerLootsShopsAndFightsThroughALongMatchAndKeepsItsRewardsAfterARestart()
    {
        Play.EnterLobby().QueueForBattle();
        var before = Shown;
        Play.AwaitBattle();

        var (pilot, start) = (new Autopilot(Play), Time.Now);
        pilot.PlayUntil(() => Time.Now > start + 65);
        Assert.InRange(Heroes.GetCurrentLiveHeroCount(), 8, 12);

        pilot.PlayToTheEnd();
        Assert.InRange(Time.Now - start, 120, 330);
        Assert.True(pilot is { ThingsLooted: > 0, ThingsBought: > 0 }, "A chest and a shop must both have served.");

        var reward = ReadResult();
        Assert.InRange(reward.BattleRank, 1, 3);
        Assert.True(reward.KillCount > 0);

        var after = ReturnToLobby();
        Assert.True(after.Gold > before.Gold && after.Stars > before.Stars && after.Battles == 1, $"{before} became {after}.");

        EndRun();
        Play.EnterLobby();
        Assert.Equal(after, Shown);
    }

    [Fact]
    public void ATeamBattleRoyalEndsWithTheTeamsPlace()
    {
        Play.EnterLobby();
        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, TeamRoyalMap, [new Entrant(Play.PlayerId)]));
        new Autopilot(Play).PlayToTheEnd();

        Assert.InRange(ReadResult().BattleRank, 1, 4);
        Assert.Equal(1, ReturnToLobby().Battles);
    }

    [Fact]
    public void GivingUpAndThenDyingEarlyInTheNextMatchEachGiveTheLastFreeRank()
    {
        // Beginners are not offered another match from the result.
        Play.EnterLobby().Servers.Accounts.Change(Play.PlayerId, player => player.Info.League = ++player.Account.League.League);
        EndRun();
        Play.EnterLobby().QueueForBattle();
        Play.AwaitBattle();
        var start = Time.Now;
        new Autopilot(Play).PlayUntil(() => Time.Now > start + GameOptionWindow.CAN_EXIT_GAME_TIME + 1);
        GameSceneUIController.Instance!.battleWindow.OpenOptionWindow(null);
        Play.Seconds(1);
        Play.Tap("gameExitButton");
        Play.Tap("yesButton");
        var lastFree = Heroes.GetCurrentLiveHeroCount();
        Assert.Equal(lastFree, ReadResult().BattleRank);

        // Whoever stays at the rim is taken by the zone. Changing stance keeps the player from counting as away.
        Play.Tap("againButton");
        Play.AwaitBattle();
        for (var second = 0; !Heroes.MyHero!.IsDead; second++)
        {
            Assert.InRange(second, 0, 300);
            Inject.Tap(Key.F);
            Play.Seconds(1);
        }

        var rank = ModelCenter.Battle.BattleReward?.BattleRank;
        Assert.InRange(rank ?? 0, Heroes.GetCurrentLiveHeroCount() + 1, 12);
        Play.Until(() => GameSceneUIController.Instance!.battleWindow.spectatorMode.PrevSelectHero is { IsDead: false });
        Assert.Equal(rank, ReadResult().BattleRank);
        Assert.Equal(2, ReturnToLobby().Battles);
    }

    BattleReward ReadResult()
    {
        Play.ReachResult();
        Play.Tap("skipEventTrigger");
        Play.Seconds(1);
        return ModelCenter.Battle.BattleReward!;
    }

    /// <summary>The lobby shows what the account holds, and nothing was missing or amiss on the whole way.</summary>
    Standing ReturnToLobby()
    {
        Play.Tap("closeButton");
        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
        Play.Seconds(2);

        Assert.Equal(Booked, Shown);
        Assert.Equal("", string.Join('\n', TakeLog(LogLevel.Warning)));
        return Shown;
    }

    readonly record struct Standing(long Gold, long Battles, long Wins, int Level, long Experience, long Stars);
}
