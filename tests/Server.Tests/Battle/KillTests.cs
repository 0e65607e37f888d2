/*
 * Brings heroes down by damage or with Fell and checks both the state of the survivors and the
 * messages that report it. Expected values are built from figures read before the first death, so
 * they hold whatever the tables give a hero to start with.
 */
using System.Numerics;
using TolvanBattle;

namespace Server.Tests;

/// <summary>What deaths do for the living.</summary>
public sealed class KillTests : BattleTest
{
    /// <summary>In a team, the client that drives a hero brings him down when it is told that he has no hit points left.</summary>
    [Fact]
    public void WhoHasLessThanOneHitPointLeftIsToldZeroAndFalls()
    {
        Begin(Citadel);
        var mate = Battle.Heroes.First(hero => hero.Team == Hero.Team && hero.IsBot);
        Walk(mate, new Vector2(Battle.SafeZone.Present!.Radius, 0));

        // Leaves Hero exactly 0.5 hit points, which is above zero but less than one.
        Battle.Rules.Health.SendBuffHp(Hero, 0.5f - Hero.HitPoint, eHpChangeType.BuffDamage);
        // One tick of zone damage, rounded up, leaves the bot 0.5 as well: with a maximum of 1000
        // and a rate of 0.05 he starts at 50.5 and loses 50.
        mate.HitPoint = MathF.Ceiling(mate.HitPointMax * Battle.MapRules.ZoneDamages[0]) + 0.5f;
        Assert.True(Play.Until(() => !Hero.IsStanding && !mate.IsStanding, seconds: 2));

        Assert.Equal((0, 0), (First.Last<BuffHp>().ChangeHpInfos.Single().CurrentHp, First.Last<LimitZoneDamage>().PlayerHp));
    }

    [Fact]
    public void AbilitiesGrowWithEachKillAndWithAnybodysDeath()
    {
        Begin(Field, players: 2, heroes: 5);
        var (onlooker, most, level) = (Battle.Heroes[1], Hero.HitPointMax, Hero.GearLevel);
        Hero.Build.Abilities.Add(eAbilityType.PlayerKill_MaxHpHp, 50, 30);
        Hero.Build.Abilities.Add(eAbilityType.PlayerKill_Critical, 0.1f, 0.2f);
        Hero.Build.Abilities.Add(eAbilityType.PlayerKill_GearLv, 2, 3);
        onlooker.Build.Abilities.Add(eAbilityType.AniHeroDeath_MaxHp, 20);
        Hero.HitPoint = 100;

        Fell(Battle.Heroes[2], by: Hero);
        // One kill adds 50 to the maximum and 30 to the 100 hit points. The gear level waits,
        // because that ability pays 3 levels for every 2 kills.
        Assert.Equal((most + 50, 130, level), (Hero.HitPointMax, Hero.HitPoint, Hero.GearLevel));

        Fell(Battle.Heroes[3], by: Hero);
        // After two kills each pair holds the totals so far, while the gear pair shows 3 levels
        // gained and a kill count back at 0.
        Assert.Equal([(most + 100, 160), (0.2f, 0.4f), (level + 3, 0)],
            First.Last<KillReward>().AbilityPlayerKillCurValues!.Select(ability => (ability._CurValue1, ability._CurValue2)));
        Assert.Equal((most + 100, level + 3), (Hero.HitPointMax, Second.Last<GearLvChange>().GearLv));
        Assert.Equal(0.2f, Hero.Build.Current.CriticalChance - Hero.Build.Original.CriticalChance, tolerance: 0.001);

        var fed = Assert.Single(First.Last<DeadCharacter>().AniHeroDeathRewards!);
        // The onlooker gains 20 for each of two deaths he had no part in. Reusing Hero's starting
        // maximum requires that both heroes began with the same one.
        Assert.Equal((onlooker.Index, most + 40, most + 40), (fed.RewardHeroIndex, fed._CurValue, onlooker.HitPointMax));
    }
}
