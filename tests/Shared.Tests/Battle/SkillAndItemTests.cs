/*
 * Checks special skills, items, obstacles, orbs, the shop and the passive powers of heroes in a
 * Ring. Fire and Use send the request that a player's action would, and tests then read the
 * messages in Sent or the fighters themselves. Most tests overwrite table rows or statistics
 * first, so the expected numbers follow from the test and not from the game's tables. Hero stands
 * at 0 and Foe at 2 along the axis on which both helpers aim.
 */
using System.Numerics;
using Tolvan;
using TolvanBattle;

namespace Shared.Tests;

public sealed class SkillAndItemTests
{
    /// <summary>
    /// These constants are ids of rows in the PlayItem table.
    /// </summary>
    const int ThreeWalls = 203;
    const int Mine = 301;
    const int Cloud = 401;
    const int HealingBlink = 803;
    const int SpecialFirstAid = 503;
    const int Confusion = 901;
    const int BlackHole = 1001;
    const int Barricade = 10008;

    readonly Ring ring = new();

    Fighter Hero => ring.Hero;
    Fighter Foe => ring.Foe;

    [Fact]
    public void EverySkillThatTheRulesNameHasARowAndDoesSomething()
    {
        // Reads the ids by reflection, so a skill added to SkillIds is tested without a change
        // here.
        var named = typeof(SkillIds).GetFields().Select(field => (int)field.GetValue(null)!).ToList();
        int[] onlyWhenAwakened = [SkillIds.HalberdRare, SkillIds.QuarterStaffLegend];
        int[] withoutAnAnswer = [SkillIds.Awakened, SkillIds.HalberdLegend, SkillIds.GiantHammerNormal];

        foreach (var id in named.Except(withoutAnAnswer))
        {
            // Without this, a skill that sends no answer would be judged by the answer of the one
            // before; now Fire throws instead.
            ring.Sent.Clear();
            // Leaves room to heal, since a skill that only heals shows nothing in its answer.
            Hero.HitPoint = 1;
            Hero.Buffs.Clear();
            var answer = Fire(Hero, onlyWhenAwakened.Contains(id) ? id + SkillIds.Awakened : id);

            // Takes the first list that is present; a skill with none of them must have healed.
            var effect = answer.CharacterBuffs ?? answer.Obstacles ?? answer.Projectiles ?? (object?)answer.HeroAuras;
            Assert.True(effect is not null || Hero.HitPoint > 1, $"Skill {id} does nothing.");
        }
    }

    /// <summary>
    /// Two ticks of 10, one each half second, cost Hero 20 in the first second. Hero's own skill
    /// does not stop Foe's aura, but Foe's next one does, so the last four seconds cost nothing.
    /// </summary>
    [Fact]
    public void AnAuraTicksOnItsOwnersEnemiesUntilThatOwnerFiresAgain()
    {
        var skill = ring.Tables.Skill.GetData(SkillIds.SwordRare)!;
        (skill.ControlWaitMaxTime, skill.VariableValue1, skill.VariableValue2, skill.VariableValue3) = (5, 10, 0.5f, 4);

        Fire(Foe, SkillIds.SwordRare);
        Fire(Hero, SkillIds.SwordEpic);
        ring.Pass(1);
        Fire(Foe, SkillIds.SwordEpic);
        ring.Pass(4);

        Assert.Equal((980f, 1000f), (Hero.HitPoint, Foe.HitPoint));
    }

    [Fact]
    public void CatchBreathGivesWhatItPromisesAndNoMoreToWhoeverIsWoundedMeanwhile()
    {
        Hero.HitPoint = 500;
        Fire(Hero, SkillIds.Basic);
        // Ten seconds of wounds cost 400 in all, so Hero survives even unhealed and never gets
        // near the maximum, where heals would be cut short.
        for (var tick = 0; tick < 40; tick++)
        {
            Hero.HitPoint -= 10;
            ring.Pass(0.25f, step: 0.25f);
        }

        var promised = ring.Tables.Skill.GetData(SkillIds.Basic)!.VariableValue3;
        // Adds up the heals sent, because the hit points also contain the wounds.
        Assert.Equal(promised, ring.Sent.OfType<BuffHp>().Sum(heal => heal.ChangeHpInfos.Single().ChangeHp));
    }

    [Fact]
    public void ProjectilesAreToldApartAndCarryTheirOwnersDamageAndTheirCondition()
    {
        var row = ring.Tables.Projectile.GetData(SkillIds.SwordLegend)!;
        (row.HitReference, row.HpCnt, row.MaxDistance, row.Speed) = (Ring.HitId, 1, 8, 2);
        (ring.Hit.ConditionEffectIndex, ring.Hit.ConditionEffectParameter1) = (GameConstants.BurnConditionID, 1);
        ring.Tables.Skill.GetData(SkillIds.SwordLegend)!.VariableValue4 = 1;
        // Three times Hero's damage, to tell whose wave it was: Hero must fall to 700, while
        // damage reckoned from his own values would leave 900.
        Ring.Give(Foe, (ref stats) => stats.CalcDamage = 300);

        var first = Fire(Hero, SkillIds.SwordLegend).Projectiles!.Single();
        var second = Fire(Foe, SkillIds.SwordLegend).Projectiles!.Single();
        var report = new ProjectileHitQ { ProjectileIndex = second.Index, CharacterIndexs = [Hero.Index] };

        Assert.Equal((1f, ring.Now.AddSeconds(2)), (first.PosZ, first.ExpireTime));
        Assert.True(ring.Rules.Projectiles.Settle(report));
        Assert.Equal((700f, 1), (Hero.HitPoint, Hero.Buffs.Stacks[eConditionType.Burn].Count));
        // The wave could hit only once (HpCnt is 1), so the same report is turned down the second
        // time, while the other wave flies on.
        Assert.False(ring.Rules.Projectiles.Settle(report));
        Assert.Same(first, ring.Rules.Projectiles.Flying.Find(first.Index));
    }

    /// <summary>
    /// The blow's stamina cost of 30 is taken, 100 - 30 = 70, in place of its damage, and its burn
    /// does not stack up either.
    /// </summary>
    [Fact]
    public void AProjectileDrainsAColossusOfStaminaInsteadOfHisHitPoints()
    {
        ring.Tables.Projectile.GetData(SkillIds.SwordLegend)!.HitReference = Ring.HitId;
        (ring.Hit.ConditionEffectIndex, ring.Hit.ConditionEffectParameter1) = (GameConstants.BurnConditionID, 1);
        ring.Afflict(Foe, eConditionType.HalberdLegendSkillTransform);

        var wave = Fire(Hero, SkillIds.SwordLegend).Projectiles!.Single();
        ring.Rules.Projectiles.Settle(new ProjectileHitQ { ProjectileIndex = wave.Index, CharacterIndexs = [Foe.Index] });

        Assert.Equal((1000f, 70f), (Foe.HitPoint, Foe.Stamina));
        Assert.Empty(Foe.Buffs.Stacks);
    }

    /// <summary>
    /// A use takes one full charge, and half a charge ends at 0 rather than below it.
    /// </summary>
    [Theory]
    [InlineData(1.5f, false, 0.5f)]
    [InlineData(0.5f, false, 0f)]
    [InlineData(1.5f, true, null)]
    public void UsingASkillSpendsOneCharge(float charges, bool isEndless, float? left)
    {
        var cost = Hero.Hero!.Gear!.SpecialSkillChargeTime;
        (Hero.ChargeTime, ring.HasEndlessCharge) = (charges * cost, isEndless);

        ring.Rules.Skills.Use(new SpecialSkillUseQ { DoHeroIndex = Hero.Index, InfoSpecialSkill = new() });

        // Multiplying a null gives null, so the endless case falls through to the full charge.
        Assert.Equal(left * cost ?? Hero.MaxChargeTime, Hero.ChargeTime);
    }

    [Fact]
    public void WallsStandAcrossTheAimShareOneIndexWithSkillsAndBreakUnderBlows()
    {
        var marked = Fire(Hero, SkillIds.HammerNormal).Obstacles!.Single();
        Use(Hero, ThreeWalls);
        var walls = ring.Last<ObstacleAdd>().Obstacles;

        // The skill's obstacle has taken index 1, so the three walls go on from there with 2, 3
        // and 4.
        Assert.Equal([1, 2, 3, 4], walls.Prepend(marked).Select(obstacle => (int)obstacle.Index));
        Assert.Equal([-0.75f, 0, 0.75f], walls.Select(wall => wall.PosX));
        Assert.True(Foe.BuffStat.MoveSpeed < 1);

        // Read before the blow, in case that changes this very object. It is the wall with index
        // 3, the one struck next.
        var life = walls[1].Life;
        ring.Rules.Obstacles.Hit(new ObstacleHitQ { ObstacleIndex = 3, CharactrerIndex = Foe.Index, HitReferenceId = Ring.HitId });
        Assert.Equal((life - 100, 100), (ring.Last<ObstacleHitA>().ObstacleLife, ring.Last<ObstacleHitA>().Damage));
    }

    [Fact]
    public void ABarricadeIsItsUsersAndStunsNobody()
    {
        Use(Foe, Barricade);

        // Carries the user's index, and a ReferenceId of 0 in place of a condition to inflict.
        Assert.All(ring.Last<ObstacleAdd>().Obstacles, wall => Assert.Equal((Foe.Index, 0), (wall.UseCharacterIndex, wall.ReferenceId)));
    }

    [Fact]
    public void AMineWaitsOutTheImmuneAndCatchesOneVictimWithTheBuffOfItsOwnRow()
    {
        var third = ring.AddHero(team: 2, Vector2.Zero);
        ring.Afflict(third, eConditionType.InfinityStamina_SnareImmune);
        Use(Foe, Mine);

        // The order matters: the immune one leaves the mine in place for Hero, and once Hero is
        // caught nothing is left for the third, who gets an answer but no snare.
        foreach (var victim in new[] { third, Hero, Foe })
            ring.Rules.Obstacles.Spring(new ObstacleTrappedQ { ObstacleIndex = 1, CharactrerIndex = victim.Index });

        Assert.Equal([true, false, false], ring.Sent.OfType<ObstacleTrappedA>().Select(answer => answer.Immune));
        Assert.Equal([false, true, false], new[] { third, Hero, Foe }.Select(fighter => fighter.Has(eAbnormal.Snare)));
    }

    /// <summary>
    /// In 5 seconds with a tick every 2, the cloud takes 0.25 from the enemy twice and the healing
    /// area gives its user 0.25 three times, which fits one more tick at the start. The black hole
    /// spares neither side: both end with a quarter of 500.
    /// </summary>
    [Theory]
    [InlineData(Cloud, 500, 500 - 2 * 0.25f)]
    [InlineData(HealingBlink, 500 + 3 * 0.25f, 500)]
    [InlineData(BlackHole, 125, 125)]
    public void AreasTickOnTheRightSide(int itemId, float user, float enemy)
    {
        var item = ring.Tables.PlayItem.GetData(itemId)!;
        (item.DurationTime, item.GuideUiPointerLength, item.Variable1, item.Variable2, item.Variable3) = (5, 4, 0.25f, 2, 2);
        (Hero.HitPoint, Foe.HitPoint) = (500, 500);

        Use(Foe, itemId);
        // Twice the duration, so that ticks after the end would show.
        ring.Pass(10);

        Assert.Equal((user, enemy), (Foe.HitPoint, Hero.HitPoint));
    }

    [Theory]
    [InlineData(ePlayItemType.TeamConfuse, false)]
    [InlineData(ePlayItemType.TeamRangeSilence, false)]
    [InlineData(ePlayItemType.TeamRangeSpeedAttackUp, true)]
    [InlineData(ePlayItemType.TeamRangeDefenseUp, true)]
    public void ATeamItemReachesOneSideWithinItsCircle(ePlayItemType type, bool isForFriends)
    {
        var friend = ring.AddHero(team: 0, new Vector2(0.5f, 2));
        ring.AddHero(team: 0, new Vector2(0, 40));
        ring.AddHero(team: 1, new Vector2(0, 40));
        // Takes the user out of the circle, so he is not counted among his friends; it also shows
        // that the circle lies round the aim and not round the user.
        Hero.Place = new Vector2(0, -20);

        Use(Hero, ring.Tables.PlayItem.Rows.First(item => item.ItemType == (int)type).Id);

        // An item may give several buffs to one fighter, who should count once.
        var reached = ring.Last<CharacterBuffAdd>().BuffId_CharacterIndexs.Values.SelectMany(indexes => indexes).Distinct();
        Assert.Equal([(isForFriends ? friend : Foe).Index], reached);
    }

    [Fact]
    public void AGrantNamesReceiversAndTheImmuneForEachBuff()
    {
        var confusion = (int)ring.Tables.PlayItem.GetData(Confusion)!.Variable2;
        ring.Afflict(Foe, eConditionType.SightLen_MiniMapAll_ConfuseImmune);

        ring.Rules.Conditions.SendCharacterBuffAdd([Hero, Foe], confusion, GameConstants.BurnConditionID);

        var grant = ring.Last<CharacterBuffAdd>();
        // Values come in the order in which the buffs were named. Foe, index 2, is immune to the
        // confusion only; where nobody is immune, the list is empty and not missing.
        Assert.Equal([[1], [1, 2]], grant.BuffId_CharacterIndexs.Values);
        Assert.Equal([[2], []], grant.BuffId_ImmuneCharacterIndexs.Values);
    }

    [Fact]
    public void WhatKeepsAConditionFromStackingUpAlsoKeepsASkillFromGrantingIt()
    {
        int[] conditions = [GameConstants.BurnConditionID, GameConstants.BleedingConditionID];
        Ring.Give(Foe, (ref stats) => (stats.BurningImmune, stats.BleedImmune) = (1, 1));

        // Both ways of giving are tried with the same conditions. Hero ends with two buffs and not
        // four, since one given again is only prolonged, and Foe gets none by either way.
        ring.Rules.Conditions.Grant(new() { ConditionEffectIds = [.. conditions], BuffCharacterIndexs = [Hero.Index, Foe.Index] });
        ring.Rules.Conditions.SendCharacterBuffAdd([Hero, Foe], conditions);

        Assert.Equal((2, 0), (Hero.Buffs.Buffs.Count, Foe.Buffs.Buffs.Count));
    }

    [Fact]
    public void TheSpecialFirstAidCleansesTheBleedingBeforeItHeals()
    {
        Hero.HitPoint = 500;
        ring.Afflict(Hero, eConditionType.Bleed);

        Use(Hero, SpecialFirstAid);

        // Bleeding blocks healing, so healing before the cleansing would leave 500.
        Assert.Equal(500 + 1000 * ring.Tables.PlayItem.GetData(SpecialFirstAid)!.Variable1, Hero.HitPoint);
    }

    /// <summary>
    /// The orb's 20 is a percentage for PerHp: 20% of 1000 is 200, and the weapon's 30% on top
    /// makes 260. For the plain orb it is 20 hit points, to which the weapon adds nothing.
    /// </summary>
    [Theory]
    [InlineData(eAbilityType.None, eOrbType.PerHp, 700)]
    [InlineData(eAbilityType.HealAddPlus, eOrbType.PerHp, 760)]
    [InlineData(eAbilityType.HealAddPlus, eOrbType.Hp, 520)]
    public void AWeaponMayAddToWhatAShareOfTheHitPointsHeals(eAbilityType ability, eOrbType type, float healed)
    {
        var orb = ring.Tables.Orb.Rows.First(orb => orb.OrbType == (int)type);
        orb.Variable = 20;
        (Hero.Hero!.Gear!.Ability1Type, Hero.Hero.Gear.Ability1Value1, Hero.HitPoint) = ((int)ability, 30, 500);

        ring.Rules.Goods.SendOrbTakeA(Hero, orb.Id);

        Assert.Equal(healed, Hero.HitPoint);
    }

    [Fact]
    public void NothingHealsTheBleeding()
    {
        (Hero.HitPoint, Foe.HitPoint) = (500, 950);
        ring.Afflict(Hero, eConditionType.Bleed);

        ring.Rules.Health.SendBuffHp([Hero, Foe], 100, eHpChangeType.AreaBuffHeal);
        ring.Rules.Goods.SendOrbTakeA(Hero, ring.Tables.Orb.Rows.First(orb => orb.OrbType == (int)eOrbType.Hp).Id);

        // The bleeding hero stays at 500, both from the area heal and from the orb, while Foe
        // shows that the area heal did work, stopping at the maximum of 1000.
        Assert.Equal((500f, 1000f, eOrbTakeResult.NoHpRecover), (Hero.HitPoint, Foe.HitPoint, ring.Last<OrbTakeA>().orbTakeResult));
    }

    [Fact]
    public void AShopChargesThePriceThatItShowsAndAWeaponOrbRebuildsTheBuyer()
    {
        var orb = ring.Tables.Orb.Rows.First(orb => orb.OrbType == (int)eOrbType.GearLvUp);
        var product = new Brimzel.Design.CreditShopData { Price = 1000, ProductType = (int)eGoodsType.Orb, ReferenceIndex = orb.Id };
        Ring.Give(Hero, (ref stats) => stats.CreditShopDiscount_Rate = 0.25f);

        // The discount makes the price 750, so a credit of 800 is enough and 50 is left; the full
        // price could not be paid.
        ring.Rules.Goods.Buy(Hero, new CreditShopBuyQ(), product, credit: 800, held: null);

        var stronger = GearValues.Of(Hero.Hero!.Gear!, 1 + orb.Variable, eEquipmentAwakening.None, ring.Tables);
        Assert.Equal(["OrbTakeA", "GearLvChange", "CreditShopBuyA"], ring.SentNames);
        Assert.Equal(50, ring.Last<CreditShopBuyA>().HeroCurrentCredit);
        Assert.Equal(stronger.Damage, ring.Last<GearLvChange>().HeroStat.Damage);
    }

    /// <summary>
    /// At one unit a second, whole steps of 0.25 could give only 2 or 2.25, so reaching 2.1 means
    /// that a step in which charging begins counts in part.
    /// </summary>
    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.25f)]
    public void TheChargeGrowsAlikeAtAnyLengthOfStep(float step)
    {
        ring.Rules.Passives.StartCharging(Hero);
        ring.Pass(2.5f, step);
        Assert.Equal(0, Hero.ChargeTime);

        ring.Pass(2.5f, step);
        Assert.Equal(2.1f, Hero.ChargeTime, 0.01f);
    }

    /// <summary>
    /// Healing needs 5 seconds of calm and then ticks every 2; hiding needs 8 - 2 = 6. The hit at
    /// second 4 takes 100 and starts both waits anew, so 4.5 seconds later nothing has happened. At
    /// 7.5 seconds after the hit two heals of 10 have come, at 5 and 7, and Hero is hidden.
    /// </summary>
    [Fact]
    public void CalmHealsAndHidesAHeroAndAHitPutsBothOff()
    {
        ring.Tables.Factors.ArmorAbilityType26Conditions = [0.5f, 5, 2];
        ring.Tables.Factors.ArmorAbility55NoncombatBuff[0] = 8;
        Ring.Give(Hero, (ref stats) => (stats.AutoHeal, stats.HideNoCombatSub) = (10, 2));
        Hero.HitPoint = 400;
        ring.Rules.Passives.StartAutoHeal(Hero);
        ring.Rules.Passives.StartHiding(Hero);

        ring.Pass(4);
        ring.Strike(Foe, Hero);
        ring.Pass(4.5f);
        Assert.Equal((300f, false), (Hero.HitPoint, Hero.Has(eAbnormal.Cloaking)));

        ring.Pass(3);
        Assert.Equal((320f, true), (Hero.HitPoint, Hero.Has(eAbnormal.Cloaking)));

        // The runtime itself allocates now and then.
        Assert.Contains(0, Enumerable.Range(0, 3).Select(_ => Garbage()));

        // Counts the bytes that one idle step allocates on this thread; one clean run out of three
        // is enough.
        long Garbage()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Hero.Buffs.Update();
            ring.Rules.Step(0.02f);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void NothingHealsHidesStrengthensOrStrikesTheDowned()
    {
        Ring.Give(Hero, (ref stats) => (stats.AutoHeal, stats.HideNoCombatSub) = (10, 2));
        // Puts on the power that the time orbs need, so their absence is due to Hero being down.
        Hero.Hero!.Abilities.Add(eAbilityType.TimeOrbGet, 5, ring.Tables.Orb.Rows[0].Id);
        (Hero.HitPoint, Hero.Place) = (0, new Vector2(0, 2));
        ring.Enter(Hero, eBehaviourState.Groggy);

        ring.Rules.Passives.StartAutoHeal(Hero);
        ring.Rules.Passives.StartHiding(Hero);
        ring.Rules.Passives.StartTimeOrbs(Hero);
        Use(Hero, HealingBlink);
        ring.Pass(60);
        var gear = Foe.Hero!.Gear!;
        (gear.FeverType, gear.FeverReferenceIndex, gear.FeverReferenceValue) = ((int)eGearFeverType.HitReference, Ring.HitId, 3);
        ring.Rules.Fever.CheckFullFever(Foe, ring.Tables.Factors.FeverPointMax);

        // The full list of messages is the proof: the area is laid, but no heal, orb or buff
        // follows in a minute. The burst goes out but finds nobody, although Hero lies at Foe's
        // very place.
        Assert.Equal(["AreaBuffAdd", "FeverHitReference"], ring.SentNames);
        Assert.Empty(ring.Last<FeverHitReference>().HitReferenceUnits!);
    }

    /// <summary>
    /// Aims from the hero's own place towards 5 on the same axis. The answer is the latest one
    /// sent, so the skill must have one.
    /// </summary>
    SpecialSkillFireA Fire(Fighter hero, int skillId)
    {
        var info = new SyncInfoSpecialSkill { SpecialSkillId = skillId, PosZ = hero.Place.Y, TargetZ = 5 };
        ring.Rules.Skills.Fire(new SpecialSkillFireQ { DoHeroIndex = hero.Index, InfoSpecialSkill = info });
        return ring.Last<SpecialSkillFireA>();
    }

    /// <summary>
    /// Aims at 2, where Foe stands at the start, wherever the user is.
    /// </summary>
    void Use(Fighter hero, int itemId) =>
        ring.Rules.Items.Use(new() { DoHeroIndex = hero.Index, InfoPlayItem = new() { PlayItemIndex = itemId, TargetZ = 2 } });
}
