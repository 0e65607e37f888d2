/*
 * Builds a BattleOrder for each case, with its mode, field, entrants and settings such as robots,
 * bot level, banned weapons or fixed level, and hands it to Open or Begin. The tests then read the
 * heroes that came of it, or play on until the battle is over and compare ranks, winner and
 * rewards. Weapons supplies weapon ids by position in the gear list, and RobotWith puts one of
 * them in the hands of a robot.
 */
using TolvanBattle;

namespace Server.Tests;

/// <summary>What a room's settings make of a battle, and who only watches it.</summary>
public sealed class RoomBattleTests : BattleTest
{
    const int WithBots = GameConstants.BattleModeId_TogetherSinglePlay_OverField_AI;
    const int WithoutBots = GameConstants.BattleModeId_TogetherSinglePlay_OverField;

    [Fact]
    public void AnObserverSeesEverybodyDrivesTheBotsAndGetsTheScoreButNoReward()
    {
        Open(new BattleOrder(WithBots, Field, [NewEntrant() with { IsObserver = true }]) { Robots = [RobotWith(Weapons[0])] });
        // The encoded account is kept so that the comparison after the battle catches any change
        // to it, not just a reward.
        var before = AccountOf(First, Codec.Encode);
        Play.Start();
        Play.Pass(1);
        First.StandsStill = false;
        Assert.Equal(Hero.Index, First.Last<LoadingEndA>().ObserveHeroIndex);
        // All 12 heroes are driven by the observer's client and shown to it, as none of them is
        // his own.
        Assert.Equal((12, 12), (First.Driven.Count, First.Snapshot!.ExposeMiniMapInfos!.Count));
        Assert.Equal(Hero.Index, First.Last<SyncForObserve>().HeroObserveInfo!.HeroIndex);
        // A request that needs a hero of one's own is refused, since an observer has none.
        Assert.Equal(Result.BattleHeroInfoNull, RefusalOf(new LoadingPercentQ { Percent = 50 }));

        Play.Send(First, new ObserveHeroQ { ObserveHeroIndex = 5 });
        Assert.Equal(Result.OK, First.Last<ObserveHeroA>().Result);
        // The connection is dropped after hero 5 was chosen, to show that the choice outlives it:
        // the new connection is told 5 without asking again.
        Play.Drop(First);
        Play.Pass(5);
        var again = Play.Connect(First.PlayerId);
        Play.Send(again, new LoadingEndQ());
        Assert.Null(again.Last<SyncAllA>().MyHeroInfoZone);
        Assert.Equal(5, again.Last<LoadingEndA>().ObserveHeroIndex);

        Assert.True(Play.Until(() => Battle.IsOver));
        var units = again.Last<BattleEndObserver>().Units!.Values;
        // Sorted ranks must be exactly 1 to 12, so a shared or a skipped rank fails.
        Assert.Equal(Enumerable.Range(1, 12), units.Select(unit => (int)unit.BattleRank).Order());
        Assert.Equal(Battle.Contest.Winner, units.Single(unit => unit.BattleRank == 1).Team);
        Assert.Null(again.Reward);
        Assert.Equal(before, AccountOf(First, Codec.Encode));
        Assert.Empty(Servers.Presence.InBattle);
    }

    [Fact]
    public void HardBotsOutdoEasyOnesAndNobodyFightsWithABannedWeaponOrAtAnotherLevel()
    {
        List<float> hitPoints = [], damages = [];
        foreach (var level in new[] { 1, 2, 3 })
        {
            // Banning everything from the second weapon on leaves Weapons[0] as the only one a bot
            // can carry.
            Open(new BattleOrder(WithBots, Field, [NewEntrant()]) { BotLevel = level, BannedWeapons = Weapons[1..] });
            var bots = Battle.Heroes[1..];
            Assert.All(bots, bot => Assert.Equal(Weapons[0], bot.Build.Loadout.Weapon!.Id));
            hitPoints.Add(bots.Average(bot => bot.HitPointMax));
            damages.Add(bots.Average(bot => bot.Build.Current.Damage));
        }

        Assert.All([hitPoints, damages], figures =>
        {
            // Levels are tried in the order 1, 2, 3, so a list that equals its own descending
            // order means that level 1 is the hardest. The next line wants it more than a fifth
            // above level 3.
            Assert.Equal(figures.OrderDescending(), figures);
            Assert.True(figures[0] > 1.2 * figures[2]);
        });

        // The robot is ordered with a weapon of level 3, yet the fixed level of 15 must apply to
        // his equipment too, while his choice of weapon stands.
        Open(new BattleOrder(WithBots, Field, [NewEntrant()]) { FixedLevel = 15, Robots = [RobotWith(Weapons[2])] });
        Assert.All(Battle.Heroes, hero => Assert.All(hero.Record.EquipInfos!, item => Assert.Equal(15, item.Lv)));
        Assert.Equal(Weapons[2], Battle.Heroes[1].Build.Loadout.Weapon!.Id);
    }

    [Fact]
    public void ABotRestsLongerBetweenTheStrikesOfAGreatSwordThanOfTwinBlades()
    {
        Open(new BattleOrder(WithBots, Field, [NewEntrant()]));
        Assert.True(RestWith(eWeaponCategory.DualSword) < RestWith(eWeaponCategory.GiantSword));

        float RestWith(eWeaponCategory category)
        {
            // First throws if no bot carries the category, so the test needs both a twin blade and
            // a great sword among the bots of this battle.
            var bot = Battle.Heroes[1..].First(hero => Tables.Equipment.GetData(hero.Build.Loadout.Weapon!.Id)!.EquipmentCategory == (int)category);
            var body = Tables.Character.GetData(bot.Record.HeroId)!;
            return Tables.AiCharacterBehavior.GetData(body.AiCharacterStep)!.AttackDelay1Max;
        }
    }

    [Fact]
    public void WhoLeavesARivalAloneHearsThatHeHasLeftAndTheRivalThatHeHasWon()
    {
        Begin(new BattleOrder(GameConstants.BattleModeId_TogetherTeamPlay, Colosseum, [NewEntrant(), NewEntrant()]));
        Play.Send(Second, new BattleLeaveQ());
        // The order matters: the one who leaves hears his reward first and the answer to his
        // leaving last.
        Assert.Equal([typeof(BattleReward), typeof(BattleLeaveA)], Second.Heard[^2..].Select(message => message.GetType()));
        Assert.Equal(Hero.Team, First.Last<BattleEnd>().WinTeam);
    }

    [Fact]
    public void TheBeatenOfTwoTeamsOfFriendsIsLast()
    {
        Begin(new BattleOrder(
            GameConstants.BattleModeId_TogetherTeamPlay, Colosseum, [NewEntrant(), NewEntrant(), NewEntrant(), NewEntrant()]));
        // The losing heroes are listed before anybody leaves, so that changes to Battle.Heroes
        // cannot disturb the loop. Each hero's player is found through his seat.
        foreach (var hero in Battle.Heroes.Where(hero => hero.Team != Hero.Team).ToList())
            Play.Send(Play.Players.Single(player => Play.SeatOf(player).Hero == hero), new BattleLeaveQ());

        var ranks = Play.Players.Select(player => (int)player.Reward!.BattleRank).Order();
        // The two winners share rank 1 and the two losers share 4, the last place, rather than 2
        // or 3.
        Assert.Equal([1, 1, 4, 4], ranks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALoneHeroIsFirstHoweverHisBattleEnds(bool givesUp)
    {
        Begin(new BattleOrder(WithoutBots, Field, [NewEntrant()]));
        Play.Pass(5);
        // Five seconds without any rival must not count as a victory already.
        Assert.False(Battle.IsDecided);

        // In one case he leaves, in the other he only waits until the battle ends by itself. Both
        // must make him first and his team the winner.
        if (givesUp)
            Play.Send(First, new BattleLeaveQ());

        Assert.True(Play.Until(() => Battle.IsOver));
        Assert.Equal(1, First.Reward!.BattleRank);
        Assert.Equal(Hero.Team, Battle.Contest.Winner);
    }

    /// <summary>
    /// Read from the tables on first use and kept, so an index means the same weapon throughout a
    /// test.
    /// </summary>
    int[] Weapons => field ??= [.. Tables.Equipment.GetGearList().Select(weapon => weapon.Id)];

    RobotEntrant RobotWith(int weapon) => new(Tables.Robot.Rows[0].Id, new EquipSimpleInfo { Id = weapon, Lv = 3, SelColor = 1 });
}
