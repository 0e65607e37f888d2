using TolvanBattle;

namespace Server.Tests;

/// <summary>What deaths do for the living.</summary>
public sealed class KillTests : BattleTest
{
    [Fact]
    public void WhoHasLessThanOneHitPointLeftFalls()
    {
        Begin(Field, heroes: 3);
        var victim = Battle.Heroes[1];
        victim.HitPoint = 0.4f;

        Battle.Deaths.NoteWound(victim.Index, damage: 100, eHpChangeType.AttackDamage, by: Hero.Index);
        Play.Pass(0.1);

        Assert.Equal((true, 1), (victim.IsDead, Hero.Tally.Kills));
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
        Assert.Equal((most + 50, 130, level), (Hero.HitPointMax, Hero.HitPoint, Hero.GearLevel));

        Fell(Battle.Heroes[3], by: Hero);
        Assert.Equal([(most + 100, 160), (0.2f, 0.4f), (level + 3, 0)],
            First.Last<KillReward>().AbilityPlayerKillCurValues!.Select(ability => (ability._CurValue1, ability._CurValue2)));
        Assert.Equal((most + 100, level + 3), (Hero.HitPointMax, Second.Last<GearLvChange>().GearLv));
        Assert.Equal(0.2f, Hero.Build.Current.CriticalChance - Hero.Build.Original.CriticalChance, tolerance: 0.001);

        var fed = Assert.Single(First.Last<DeadCharacter>().AniHeroDeathRewards!);
        Assert.Equal((onlooker.Index, most + 40, most + 40), (fed.RewardHeroIndex, fed._CurValue, onlooker.HitPointMax));
    }
}
