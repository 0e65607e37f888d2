/*
 * Starts a battle with Begin or BeginWith, arranges the heroes directly on the battle's own
 * objects, acts through a client's request or through the battle's rules, and then compares hero
 * state or the messages a client has heard. Hero, Battle and the clients are read only after that
 * start, since they describe the running battle. Effects that take time need Play.Pass or
 * Play.Until before the assertion. Requests name Hero by index 1, and UseOf and Use build the item
 * requests that several tests share.
 */
using System.Numerics;
using TolvanBattle;

namespace Server.Tests;

/// <summary>What a fight gives and takes beyond hit points: sight, blessings, items, and what the fallen still do.</summary>
public sealed class FightTests : BattleTest
{
    const int PoisonCloud = 401;
    const int Tracker = 701;
    const int SpecialTracker = 703;
    const int Vigour = 901;

    [Fact]
    public void AMarkExposesAHeroToAllAndABlessingOfSightAllHeroesToOne()
    {
        Begin(Field, players: 2, heroes: 5);
        Use(Tracker);
        Play.Pass(0.1);
        // The tracker marks the four heroes other than its user. The first client is shown all
        // four, the second only three, because its own hero is one of the marked.
        Assert.Equal((4, 3), Exposed());
        // The table's whole duration comes on top of the 0.1 seconds already passed, so the marks
        // have surely run out.
        Play.Pass(Tables.ConditionEffect.GetData(eConditionType.MarkMiniMap)!.DurationTime);
        Assert.Equal((0, 0), Exposed());

        foreach (var type in new[] { eConditionType.SightLen_MiniMapAll, eConditionType.SightLen_MiniMapAll_ConfuseImmune })
        {
            // Only Hero gets the blessing, so his client sees the four others while the second
            // client sees none.
            Hero.Buffs.ReplaceRelicBuffs([Buff.Fresh(Tables.ConditionEffect.GetData(type)!, Battle.Now)]);
            Play.Pass(0.1);
            Assert.Equal((4, 0), Exposed());
        }

        (int, int) Exposed() => (First.Snapshot!.ExposeMiniMapInfos!.Count, Second.Snapshot!.ExposeMiniMapInfos!.Count);
    }

    [Fact]
    public void ASpecialTrackerTakesOnlyTheOpponentsBlessings()
    {
        Begin(Citadel);
        Battle.Heroes.ForEach(hero => hero.Buffs.Add(Vigour));

        Use(SpecialTracker);

        // Comparing two booleans checks both sides at once: a teammate must still have the buff
        // and an opponent must have lost it.
        Assert.All(Battle.Heroes, hero => Assert.Equal(
            hero.Team == Hero.Team, hero.Buffs.Buffs.Exists(buff => buff.ConditionData.Id == Vigour)));
    }

    [Fact]
    public void WhoKillsWithACloudIsPaid()
    {
        Begin(Field, heroes: 3);
        var (victim, credit) = (Battle.Heroes[1], Hero.Credit);
        Walk(victim, Hero.Place + Vector2.UnitX);
        // With one hit point left, a single second in the cloud is enough to kill.
        victim.HitPoint = 1;

        Use(PoisonCloud);
        Play.Pass(1);

        Assert.Equal((true, 1, credit + Tables.Rates.KillCredit), (victim.IsDead, Hero.Tally.Kills, Hero.Credit));
    }

    [Fact]
    public void ABlowOutOfTheLegendQuarterstaffsDashIsNotParried()
    {
        const int LegendQuarterstaff = 10750;
        BeginWith(LegendQuarterstaff);
        var rival = Battle.Heroes[1];
        Walk(rival, Hero.Place - Vector2.UnitX);
        rival.Yaw = 90;
        // This first strike is the control: without the item request the same guard parries it, so
        // the later change of result is owed to that request alone.
        Assert.Equal(eAttackResultType.Parrying, Strike());

        Answer<PlayItemUseA>(UseOf(itemId: 1));
        Assert.Equal(eAttackResultType.ParryFailGuard, Strike());

        eAttackResultType Strike()
        {
            // Guard is entered anew for each strike, so the second one does not depend on what the
            // first left of the rival's state.
            rival.Enter(eBehaviourState.GuardOn);
            Play.Send(First, First.Blow(1, rival.Index, Battle.Now));
            return First.Last<AttackDamageA>().AttackDamageTargets.Single().AttackResultType;
        }
    }

    [Fact]
    public void ADeathTakesItemsFeverAndChargeButNotWhatIsBoughtMeanwhile()
    {
        const int ChargeOffer = 103;
        const int SlowOffer = 105;
        Begin(Colosseum, players: 2, heroes: 2);
        (Hero.Credit, Hero.ChargeTime) = (500, Hero.SkillCost);
        Hero.Build.SetFeverPoint(50);
        Buy(SlowOffer);
        // Using the first purchase before the death shows that the item worked, and the later
        // check for item 0 shows that death empties the slot.
        Answer<PlayItemUseA>(UseOf(Hero.Slots[0].ItemId));

        Fell(Hero, by: Battle.Heroes[1]);
        Assert.Equal((0, 0, 0), (Hero.Slots[0].ItemId, Hero.FeverPoint, Hero.ChargeTime));

        // Both purchases are made while Hero is down. They must outlast his return: the charge is
        // back at SkillCost and the item can be used.
        Buy(SlowOffer);
        Buy(ChargeOffer);
        Assert.True(Play.Until(() => !Hero.IsDead, seconds: 10));
        Assert.Equal(Hero.SkillCost, Hero.ChargeTime);
        Answer<PlayItemUseA>(UseOf(Hero.Slots[0].ItemId));

        void Buy(int offer) => Assert.Equal(Result.OK, Answer<TeamCreditShopBuyA>(
            new TeamCreditShopBuyQ { DoHeroIndex = 1, TeamCreditShopId = offer, PlayItemSlot = 1 }).Result);
    }

    [Fact]
    public void WhoeverIsDownNeitherFightsOnNorIsStruckNorKeepsFever()
    {
        Begin(Citadel);
        var enemy = Battle.Heroes.First(hero => hero.Team != Hero.Team);
        Hero.Build.SetFeverPoint(50);
        var whirl = new SyncInfoSpecialSkill { SpecialSkillId = SkillIds.SwordRare };
        Battle.Rules.Skills.Fire(new SpecialSkillFireQ { DoHeroIndex = 1, InfoSpecialSkill = whirl });
        Fell(Hero, by: enemy);
        // Taken after the fall, so that only what happens while Hero is down counts against the
        // assertions.
        var (heard, hitPoint) = (First.Heard.Count, enemy.HitPoint);

        // The enemy's wave is aimed at the spot where Hero lies, and the three seconds give both
        // it and Hero's own whirl time to strike.
        var wave = new SyncInfoSpecialSkill { SpecialSkillId = SkillIds.SwordNormal, TargetX = Hero.Place.X, TargetZ = Hero.Place.Y };
        Battle.Rules.Skills.Fire(new SpecialSkillFireQ { DoHeroIndex = enemy.Index, InfoSpecialSkill = wave });
        Play.Pass(3);
        Play.Send(First, First.Blow(enemy.Index, 1, Battle.Now));

        // Unchanged hit points of the enemy show that the whirl of the fallen hero no longer hurts
        // him.
        Assert.Equal((hitPoint, 0), (enemy.HitPoint, Hero.FeverPoint));
        var news = First.Heard[heard..];
        Assert.DoesNotContain(news, message => message is AttackDamageA);
        Assert.DoesNotContain(news.OfType<ProjectileHitA>().SelectMany(hit => hit.ProjectileHitUnits!), hit => hit.CharacterIndex == 1);
    }

    PlayItemUseQ UseOf(int itemId) => new()
    {
        DoHeroIndex = 1,
        InfoPlayItem = new()
        {
            PlayItemIndex = itemId,
            PlayItemSlot = 1,
            PosX = Hero.Place.X,
            PosZ = Hero.Place.Y,
            TargetX = Hero.Place.X,
            TargetZ = Hero.Place.Y,
        },
    };

    void Use(int itemId)
    {
        // The slot is filled first so that the request names an item Hero really holds. Slots[0]
        // here is PlayItemSlot 1 in the request.
        Hero.Slots[0].Take(Tables.PlayItem.GetData(itemId));
        Answer<PlayItemUseA>(UseOf(itemId));
    }
}
