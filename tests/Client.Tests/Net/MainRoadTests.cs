using Brimzel.Map;
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

/// <summary>From the first start through a battle back to the lobby, by taps and keys, against the real servers.</summary>
/// <remarks>No test leans on the course of one match: a <see cref="Stagehand"/> brings about what each must see.</remarks>
[Trait(Lane.Name, Lane.Road)]
public sealed class MainRoadTests : WholeGameTest
{
    const int OpenField = 2;
    const int Citadel = 3;
    const int EarlierBattles = 20;
    const int PocketMoney = 300;

    /// <summary>Seconds at one place, after which an errand is tried at the next.</summary>
    const double ErrandPatience = 8;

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

    Stagehand Stage => new(Play);

    Standing Booked => Play.Servers.Accounts.Change(Play.PlayerId, player => new Standing(
        player.Info.Gold + player.Info.FreeGold, player.Info.BattleCnt, player.Info.WinCnt, player.Info.Lv, player.Info.Expe,
        player.Account.League.WinPoint));

    [Fact]
    public void ANewPlayerLootsShopsAndFightsThroughALongMatchAndKeepsItsRewardsAfterARestart()
    {
        Play.EnterLobby().QueueForBattle();
        var before = Shown;
        Play.AwaitBattle();

        var pilot = new Autopilot(Play);
        var zone = GameSceneManager.Instance.LimitZone!;
        var firstRadius = zone.CurrentRadius;
        PlayUnharmed(pilot, () => Heroes.MyHero!.IsCanAction);

        // Monsters come first, before the bots have slain them all.
        RunErrand(pilot, eDungeonComponentType.SummonArea, () => Stage.MonsterKills > 0);
        RunErrand(pilot, eDungeonComponentType.Chest, () => pilot.ThingsLooted > 0);
        Stage.Pay(PocketMoney);
        RunErrand(pilot, eDungeonComponentType.CreditShop, () => pilot.ThingsBought > 0);
        PlayUnharmed(pilot, () => DungeonComponentManager.Instance.SupplyExpireTime is not null, isPeaceful: true);
        RunErrand(pilot, eDungeonComponentType.Supply, () => pilot.HasTakenSupply);

        PlayUnharmed(pilot, () => Autopilot.IsOver);
        Assert.InRange(zone.CurrentRadius, 0, firstRadius - 10);

        var reward = ReadResult();
        Assert.Equal((1, true), (reward.BattleRank, reward.AddWinPoint > 0));
        Assert.Contains(reward.QuestDoValues!, line => line.Category == (byte)eQuestCategory.KillMonsterFromNormalGame);

        var after = ReturnToLobby();
        Assert.Equal((before.Gold + reward.GoldAll, reward.AddWinPoint), (after.Gold, after.Stars));
        Assert.Equal((1, 1), (after.Battles, after.Wins));

        EndRun();
        Play.EnterLobby();
        Assert.Equal(after, Shown);
    }

    [Fact]
    public void ATeamBattleRoyalFromTheQueueSeesARescueEachWayAndEndsWithTheTeamsPlace()
    {
        LeaveTheBeginners();
        using var offer = Stage.OfferOnly(Citadel);
        Play.QueueForBattle();
        Play.AwaitBattle();
        Assert.Equal(eBattleMatchType.TeamBattleRoyal, ModelCenter.Battle.MatchType);

        var (pilot, me) = (new Autopilot(Play), Heroes.MyHero!);
        var mate = Heroes.AllHeros.First(hero => hero != me && hero.IsMyTeam(me));
        Play.Until(() => me.IsCanAction && mate.IsCanAction);
        Stage.Fell(mate);
        Stage.CarryTo(mate.Node.WorldPosition);
        PlayUnharmed(pilot, () => mate.IsOnFeet, seconds: 15);

        // A bot helps whoever lies where it stands, but does not come for that.
        Play.Seconds(0.5);
        mate.StopAI();
        mate.Node.WorldPosition = me.Node.WorldPosition + Vector3.UnitX;
        Stage.Fell(me);
        Play.Until(() => me.IsOnFeet, seconds: 5);
        mate.StartAI();

        pilot.PlayToTheEnd();
        Assert.Contains(ReadResult().BattleRank, new[] { 1, 4, 7, 10 });
        Assert.Equal(EarlierBattles + 1, ReturnToLobby().Battles);
    }

    [Fact]
    public void GivingUpAndThenDyingEarlyInTheNextMatchEachGiveTheLastFreeRank()
    {
        // Beginners are not offered another match from the result.
        LeaveTheBeginners();
        using var offer = Stage.OfferOnly(OpenField);
        Play.QueueForBattle();
        Play.AwaitBattle();
        var start = Time.Now;
        PlayUnharmed(new Autopilot(Play), () => Time.Now > start + GameOptionWindow.CAN_EXIT_GAME_TIME + 1);
        Stage.MakeItCount();
        Play.GiveUpBattle();
        var lastFree = Heroes.GetCurrentLiveHeroCount();
        Assert.Equal(lastFree, ReadResult().BattleRank);

        Play.Tap("againButton");
        Play.AwaitBattle();
        Play.Until(() => Heroes.MyHero!.IsCanAction);
        Stage.Fell(Heroes.MyHero!);
        Play.Until(() => GameSceneUIController.Instance!.battleWindow.spectatorMode.PrevSelectHero is { IsDead: false });

        var heroCount = Heroes.GetTotalHeroCount();
        Assert.Equal(heroCount, ReadResult().BattleRank);
        Assert.Equal(EarlierBattles + 2, ReturnToLobby().Battles);
    }

    /// <summary>Into the lobby of a player who is in the second league, and to whom all maps are open.</summary>
    void LeaveTheBeginners()
    {
        Play.EnterLobbyAs(player =>
        {
            player.Info.League = ++player.Account.League.League;
            player.Info.BattleCnt = EarlierBattles;
        });
    }

    /// <summary>The hero is healed at every turn of its pilot.</summary>
    /// <param name="isPeaceful">So are all others, and the battle does not end meanwhile.</param>
    void PlayUnharmed(
        Autopilot pilot, Func<bool> holds, double seconds = Autopilot.LongestBattle, bool isPeaceful = false) => pilot.PlayUntil(
        () =>
        {
            Stage.Heal(isPeaceful);
            return holds();
        },
        seconds);

    /// <summary>Carries the hero from one thing of a kind to the next, until its pilot has done there what it came for.</summary>
    void RunErrand(Autopilot pilot, eDungeonComponentType kind, Func<bool> isDone)
    {
        var things = DungeonComponentData.Instance.GetMapData(MapManager.Instance.CurrentMapData!.Id, kind);
        for (var attempt = 0; !isDone(); attempt++)
        {
            Assert.False(Autopilot.IsOver, $"The battle was over before an errand to a {kind} was done.");

            var thing = things[attempt % things.Count];
            var end = Time.Now + ErrandPatience;
            Stage.CarryTo(new Vector3(thing.PositionX, 0, thing.PositionZ));
            PlayUnharmed(pilot, () => isDone() || Time.Now > end, isPeaceful: true);
        }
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
        Play.LeaveResult();
        Play.Seconds(2);

        Assert.Equal(Booked, Shown);
        Assert.Equal("", string.Join('\n', TakeLog(LogLevel.Warning)));
        Assert.Equal("", string.Join('\n', TakeLog(LogLevel.Info).Where(line => line.StartsWith("Server: Refused"))));
        return Shown;
    }

    readonly record struct Standing(long Gold, long Battles, long Wins, int Level, long Experience, long Stars);
}
