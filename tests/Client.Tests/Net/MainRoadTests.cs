using Brimzel.Map;
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

/// <summary>From the first start through a battle back to the lobby, by taps and keys alone, against the real servers.</summary>
[Trait(Lane.Name, Lane.Road)]
public sealed class MainRoadTests : WholeGameTest
{
    /// <summary>The first map that the match server then draws for the normal mode is the one for teams.</summary>
    const int TeamRoyalSeed = 0;

    const int EarlierBattles = 20;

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
        var (zone, radius) = (GameSceneManager.Instance.LimitZone!, GameSceneManager.Instance.LimitZone!.CurrentRadius);
        pilot.PlayUntil(() => Time.Now > start + 90);
        Assert.InRange(Heroes.GetCurrentLiveHeroCount(), 6, 12);
        Assert.InRange(zone.CurrentRadius, 1, radius - 10);

        pilot.PlayToTheEnd();
        Assert.InRange(Time.Now - start, 120, 300);
        Assert.Equal((true, true, true), (pilot.ThingsLooted > 0, pilot.ThingsBought > 0, pilot.HasTakenSupply));

        var reward = ReadResult();
        Assert.InRange(reward.BattleRank, 1, 10);
        Assert.Contains(reward.QuestDoValues!, line => line.Category == (byte)eQuestCategory.KillMonsterFromNormalGame);

        var after = ReturnToLobby();
        Assert.Equal(
            (before.Gold + reward.GoldAll, Math.Max(reward.AddWinPoint, 0), 1), (after.Gold, after.Stars, after.Battles));

        EndRun();
        Play.EnterLobby();
        Assert.Equal(after, Shown);
    }

    [Fact]
    public void ATeamBattleRoyalFromTheQueueSeesARescueEachWayAndEndsWithTheTeamsPlace()
    {
        Seed = TeamRoyalSeed;
        LeaveTheBeginners();
        Play.QueueForBattle();
        Play.AwaitBattle();
        Play.Seconds(5);
        Assert.Equal(eBattleMatchType.TeamBattleRoyal, ModelCenter.Battle.MatchType);

        var (pilot, me) = (new Autopilot(Play), Heroes.MyHero!);
        var mate = Heroes.AllHeros.First(hero => hero != me && hero.IsMyTeam(me));
        Down(mate);
        pilot.PlayUntil(() => mate.IsOnFeet, seconds: 15);
        Assert.InRange(mate.HitPoint / mate.Stat.HitPointMax, 0.4, 0.6);

        // A bot helps whoever lies where it stands, but does not come for that.
        Play.Seconds(0.5);
        mate.StopAI();
        mate.Node.WorldPosition = me.Node.WorldPosition + Vector3.UnitX;
        Down(me);
        Play.Until(() => me.IsOnFeet, seconds: 5);
        mate.StartAI();

        pilot.PlayToTheEnd();
        Assert.InRange(ReadResult().BattleRank, 1, 4);
        Assert.Equal(EarlierBattles + 1, ReturnToLobby().Battles);
    }

    [Fact]
    public void GivingUpAndThenDyingEarlyInTheNextMatchEachGiveTheLastFreeRank()
    {
        // Beginners are not offered another match from the result.
        LeaveTheBeginners();
        Play.QueueForBattle();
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
        Assert.Equal(EarlierBattles + 2, ReturnToLobby().Battles);
    }

    /// <summary>Into the lobby of a player who is in the second league, and to whom all maps are open.</summary>
    void LeaveTheBeginners()
    {
        Play.EnterLobby().Servers.Accounts.Change(Play.PlayerId, player =>
        {
            player.Info.League = ++player.Account.League.League;
            player.Info.BattleCnt = EarlierBattles;
        });
        Play.RestartClient();
        Play.EnterLobby();
    }

    /// <summary>Has the server take all of the hero's hit points, as a burn would.</summary>
    void Down(Brimzel.Character.Hero hero)
    {
        Play.Servers.Battles.Visit(Play.Servers.Presence.InBattle[Play.PlayerId].BattleIdx, battle =>
        {
            battle.Rules.Health.SendBuffHp(battle.Find(hero.Index)!, -battle.Factors.IngameLimitMaxHp, eHpChangeType.BuffDamage);
            battle.Deaths.Resolve();
        });
        Play.Until(() => hero.IsGroggy);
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
        Assert.DoesNotContain(TakeLog(LogLevel.Info), line => line.StartsWith("Server: Refused"));
        return Shown;
    }

    readonly record struct Standing(long Gold, long Battles, long Wins, int Level, long Experience, long Stars);
}
