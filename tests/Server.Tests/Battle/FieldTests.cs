/*
 * Tries out the things on a map: chests, credits, shops, gates, relics, devices, supplies,
 * monsters, barriers and projectiles. Objects are found by their rows in Battle.Field, and Walk or
 * Visit brings a hero to them, as requests from too far away are refused. Answer returns the reply
 * of the wanted type, RefusalOf the result of a request that was turned down. Rows and slots go by
 * the index used in messages, where slots count from one, so slot 1 is Slots[0]. Several tests
 * also compare Hero.Credit with First.Credit, the player's own tally, so that no change goes
 * unannounced.
 */
using System.Numerics;
using TolvanBattle;

namespace Server.Tests;

/// <summary>What stands, flies and is found on a map.</summary>
public sealed class FieldTests : BattleTest
{
    [Fact]
    public void AChestIsSharedAndItsItemIsUsedCooledAndLeftInTheJar()
    {
        Begin(Temple, players: 2);
        // The farthest chest is chosen, so that the first request comes from out of reach and is
        // refused.
        var chest = (short)Battle.Field.Rows(eDungeonComponentType.Chest).MaxBy(row =>
            Vector2.Distance(row.Place, Hero.Place))!.Index;
        Assert.Equal(Result.ChestInfoNull, RefusalOf(new ChestItemListQ { ChestIndex = chest }));

        Walk(Hero, Battle.Field.Row(eDungeonComponentType.Chest, chest)!.Place);
        var items = Answer<ChestItemListA>(new ChestItemListQ { ChestIndex = chest }).ChestItems!;
        // The first entry leaves ChestItemPos at zero, so the three take places 0, 1 and 2: an
        // item for slot 2, an orb and a sum of credits. The sum is added to the 30 that the hero
        // starts with.
        ChestItemTakeQInfo[] takes = [new() { PlayItemSlot = 2 }, new() { ChestItemPos = 1 }, new() { ChestItemPos = 2 }];
        var answers = Answers(new ChestItemTakeQ { DoHeroIndex = 1, ChestIndex = chest, ChestItemTakes = [.. takes] });
        Assert.Equal(
            (items[1]!.Id, 30 + items[2]!.Amount),
            (((OrbTakeA)answers[0]).OrbId, ((ChestItemTakeA)answers[^1]).HeroCurrentCredit));

        Walk(Hero, Vector2.Zero);
        var use = new PlayItemUseQ { DoHeroIndex = 1, InfoPlayItem = new() { PlayItemIndex = items[0]!.Id, PlayItemSlot = 2 } };
        Answer<PlayItemUseA>(use);
        Assert.Equal(Result.PlayItemCoolTime, RefusalOf(use));

        var rival = Battle.Heroes[1];
        Play.Pass(10);
        // The hero falls at the chest, so the rival can ask for both the chest and the jar in one
        // batch.
        Walk(Hero, Battle.Field.Row(eDungeonComponentType.Chest, chest)!.Place);
        Fell(Hero, by: rival);
        var loot = new JarOfSoulsGetQ { DoHeroIndex = 2, DeadHeroIndex = 1, PlayItemSlot = 1 };
        Play.Send(Second, new ChestItemListQ { ChestIndex = chest }, loot, loot);
        // The second player finds the three places empty: a chest has one content for all, not one
        // for each player.
        Assert.All(Second.Last<ChestItemListA>().ChestItems![..3], Assert.Null);
        // The same loot is asked for twice in a row. The first request empties the place in the
        // jar, and the second finds nothing there.
        Assert.Equal([Result.OK, Result.JarOfSoulsPos], Second.Heard.OfType<JarOfSoulsGetA>().Select(answer => answer.Result));
        Assert.Equal(items[0]!.Id, rival.Slots[0].ItemId);
    }

    [Fact]
    public void AnItemWhoseLastUseCameLateIsReadyWhenItsPlayerSeesItReady()
    {
        const int Heal = 503;
        Begin(Field);
        // Put into the slot directly, so the test depends on no chest's content.
        Hero.Slots[0].Item = Tables.PlayItem.GetData(Heal);
        var use = new PlayItemUseQ { DoHeroIndex = 1, InfoPlayItem = new() { PlayItemIndex = Heal, PlayItemSlot = 1 } };

        // The first has hung on its line for four of the item's 28 seconds.
        Play.Pass(4);
        Answer<PlayItemUseA>(use);
        // The uses arrive 4 and 28 seconds after the start, only 24 apart for an item that needs
        // 28, and both are accepted. The third comes one second later and is refused, so the
        // allowance for a late message does not become a free use.
        Play.Pass(24);
        Answer<PlayItemUseA>(use);
        Play.Pass(1);
        Assert.Equal(Result.PlayItemCoolTime, RefusalOf(use));
    }

    [Fact]
    public void CreditsAreFoundOnceAndSpentOnShopsPassesAndGates()
    {
        Begin(Temple);
        var pile = new CreditGetQ { DoHeroIndex = 1, CreditIndex = (short)Visit(eDungeonComponentType.FieldCredit).Index };
        // The elements are evaluated from left to right, so the first request takes the pile and
        // the second finds it gone. The refusal comes inside the normal answer here, not as a
        // separate error.
        Assert.Equal([Result.OK, Result.CreditInfoNull], [Answer<CreditGetA>(pile).Result, Answer<CreditGetA>(pile).Result]);

        var gateIndex = (short)Visit(eDungeonComponentType.FinalStageGate).Index;
        var gate = new FinalStageStateQ { DoHeroIndex = 1, GateIndex = gateIndex, Open = true };
        // Two obstacles in turn: the gate wants a pass, and the pass costs more than the hero has
        // yet.
        Assert.Equal(Result.FinalStagePassNo, RefusalOf(gate));
        Assert.Equal(Result.HeroCredit, RefusalOf(new FinalStagePassBuyQ { DoHeroIndex = 1 }));

        // Twelve urns bring in enough for the purchase in the shop and the pass that follows.
        foreach (var urn in Battle.Field.Rows(eDungeonComponentType.BreakableObject).Take(12))
        {
            Walk(Hero, urn.Place);
            Answer<BreakableObjectTakeA>(new BreakableObjectTakeQ { DoHeroIndex = 1, BreakableObjectIndex = (short)urn.Index });
        }

        var shop = (short)Visit(eDungeonComponentType.CreditShop).Index;
        var offer = Answer<CreditShopItemListA>(new CreditShopItemListQ { CreditShopIndex = shop }).ShopProductIds!;
        Assert.Equal([Result.OK, Result.CreditShopItemSellAlready, Result.CreditShopPosDrone], [Buy(0), Buy(0), Buy(4)]);

        Visit(eDungeonComponentType.FinalStageGate);
        Answer<FinalStagePassBuyA>(new FinalStagePassBuyQ { DoHeroIndex = 1 });
        Assert.True(Answer<FinalStageStateA>(gate).Open);
        // Nobody closes the gate by request. Walking away from it is enough, and the player is
        // told.
        Visit(eDungeonComponentType.HeroStartPosition);
        Assert.False(First.Last<FinalStageStateA>().Open);
        Assert.Equal(Hero.Credit, First.Credit);

        // The place serves both as the position in the shop and as the index into the offer, so
        // the list must have been fetched first.
        Result Buy(sbyte place) => Answer<CreditShopBuyA>(
            new CreditShopBuyQ { DoHeroIndex = 1, CreditShopIndex = shop, CreditShopPos = place, CreditShopProductId = offer[place] })
            .Result;
    }

    [Fact]
    public void RelicsAndDevicesRechargeAndOnlyOwedOrbsAreGiven()
    {
        Begin(Field);
        var device = new OrbDeviceTakeQ { DoHeroIndex = 1, OrbDeviceIndex = (short)Visit(eDungeonComponentType.OrbDevice).Index };
        // A device is not ready when the battle begins. Its first delay must pass, and then the
        // orb is announced before the answer to the taking.
        Assert.Equal(Result.OrbDeviceActiveTime, Answer<OrbDeviceTakeA>(device).OrbDeviceTakeResult);
        Play.Pass(Battle.Map.OrbDeviceFirstDelayTime);
        Assert.Equal([typeof(OrbTakeA), typeof(OrbDeviceTakeA)], Answers(device).Select(answer => answer.GetType()));

        var row = Visit(eDungeonComponentType.Relic);
        var touch = new RelicGetQ { DoHeroIndex = 1, RelicInfoIndex = (short)row.Index };
        var relic = Answer<RelicGetA>(touch);
        // The buff's level comes from the reference index of the relic's row.
        Assert.Equal(row.ReferenceIndex, Hero.Buffs.RelicBuffs.Single().ConditionData.Level);
        Assert.Equal(Result.RelicInfoActiveTime, RefusalOf(touch));

        // The relic owes one orb, so a second claim for the same orb is refused.
        var claim = new OrbTakeQ { DoHeroIndex = 1, OrbId = relic.OrbIndexs!.Single() };
        Answer<OrbTakeA>(claim);
        Assert.Equal(Result.OrbCnt, RefusalOf(claim));
    }

    [Fact]
    public void AWarpIsPaidAndTheFirstToFinishGetsTheSupply()
    {
        Begin(Field, players: 2);
        var stone = (short)Visit(eDungeonComponentType.WarpStartZone).Index;
        var warp = new WarpMoveQ { DoHeroIndex = 1, StartIndex = stone, ArriveIndex = 2 };
        Assert.Equal(0, Answer<WarpMoveA>(warp).HeroCurrentCredit);

        // The player goes on reporting the stone for a moment.
        Play.Pass(0.5);
        // The place reached by the warp must hold even though the player's reports still name the
        // stone. Put then brings the scripted player's own position into line with the server's.
        Assert.Equal(Battle.Field.Row(eDungeonComponentType.WarpArriveZone, 2)!.Place, Hero.Place);
        First.Put(1, Hero.Place);
        Play.Pass(0.1);

        var point = Visit(eDungeonComponentType.Supply);
        var opening = new SupplyStartGetQ { DoHeroIndex = 1, SupplyIndex = (short)point.Index };
        Assert.Equal(Result.SupplyNoActive, Answer<SupplyStartGetA>(opening).Result);

        // The second hero waits at the point from the start, so both are in place when the supply
        // becomes active.
        Walk(Battle.Heroes[1], point.Place);
        Assert.True(Play.Until(() => First.Heard.OfType<SupplyActive>().Any(), seconds: 61));
        Assert.Equal(eMapSupplyState.OnWait, ShownState());
        Play.Send(First, opening);
        Assert.Equal(eMapSupplyState.OnActive, ShownState());
        Play.Pass(1);
        // The second player begins a second later while the first is still opening. Only the first
        // gets the supply, and the other hears one cancellation.
        Play.Send(Second, new SupplyStartGetQ { DoHeroIndex = 2, SupplyIndex = opening.SupplyIndex });
        Play.Pass(5);
        Assert.Equal(1, Second.Heard.OfType<SupplyGet>().Single().HeroIndex);
        Assert.Single(Second.Heard.OfType<SupplyCancelGetA>());

        eMapSupplyState ShownState() => Battle.Field.ObjectsIn(Battle.ZoneOf(point.Place)).OfType<MapSupplyInfo>().Single().State;
    }

    [Fact]
    public void OnlyWhoIsNearASupplyIsToldOfTheCreditsThatItScatters()
    {
        Begin(Field, players: 2, heroes: 2);
        var points = Battle.Field.Rows(eDungeonComponentType.Supply).ToList();
        SupplyGet news;
        // What a supply holds differs from one to the next, so points are opened in turn until one
        // scatters credits. The loop has no other end.
        for (var taken = 0; ; taken++)
        {
            var point = points[taken % points.Count];
            Walk(Hero, point.Place);
            // The mirrored place keeps the second hero far from the point.
            Walk(Battle.Heroes[1], -point.Place);
            Play.Until(() => Battle.Field.ObjectsIn(Battle.ZoneOf(point.Place)).OfType<MapSupplyInfo>().Single().State == eMapSupplyState.OnWait);
            // The search may last long, so both heroes are restored each time and neither dies
            // before a fitting supply turns up.
            Battle.Heroes.ForEach(hero => hero.HitPoint = hero.HitPointMax);
            Play.Send(First, new SupplyStartGetQ { DoHeroIndex = 1, SupplyIndex = (short)point.Index });
            Play.Pass(Battle.Factors.SupplyOpenTime + 0.2);
            news = First.Last<SupplyGet>();
            if (Tables.SupplySkill.GetData(news.SupplySkillId)!.SkillType == (int)eSupplySkillType.CreditDrop)
                break;
        }

        // Both players hear of the taking, but only the one nearby gets the list of the five
        // credits. For the other it is empty, not null.
        Assert.Equal(5, news.DropCreditInfos!.Count);
        Assert.Empty(Second.Last<SupplyGet>().DropCreditInfos!);
    }

    [Fact]
    public void AnAreaSummonsOnceAndTheGiantRewardsAWholeTeam()
    {
        Begin(Citadel);
        var area = Visit(eDungeonComponentType.SummonArea);
        // Nine spots are offered, and the number of monsters follows the area's table row. Their
        // indices begin at 1000, apart from the heroes', so a kill message can name either.
        var spots = Enumerable.Repeat(new InfoPos { PosX = area.PositionX, PosZ = area.PositionZ }, 9);
        var summons = new SummonAreaQ { DoHeroIndex = 1, SummonAreaIndex = (short)area.Index, ExpectPoss = [.. spots] };
        var monsters = Answer<SummonAreaA>(summons).MonsterInfos!;
        Assert.Equal((Tables.SummonArea.GetData(area.ReferenceIndex)!.MaxmumCount, 1000), (monsters.Count, monsters[0].Index));
        Assert.Equal(Result.MapSummonAreaInfoNull, RefusalOf(summons));

        Fell(Battle.Monsters.Living[0], by: Hero);
        Assert.Equal(1000, First.Last<KillReward>().DeadCharacterIndex);

        Assert.True(Play.Until(() => Battle.Monsters.Living.Exists(monster => monster.IsGiant), seconds: 61));
        // The giant is the newest monster and thus the last in the list. With a hero close by it
        // is given to his player to drive.
        Walk(Hero, Battle.Monsters.Living[^1].Place);
        Assert.Contains(Battle.Monsters.Living[^1].Index, First.Driven);
        Fell(Battle.Monsters.Living[^1], by: Hero);
        Assert.Equal(Tables.Rates.GiantTeamBuffs, First.Last<KillTeamReward>().OrbIndexs);
        Assert.Equal(Hero.Credit, First.Credit);
    }

    [Fact]
    public void ACreditDeviceGrowsRicherAndRestsBetweenTwoTakings()
    {
        Begin(Field);
        var device = Visit(eDungeonComponentType.CreditDevice);
        var take = new CreditDeviceTakeQ { DoHeroIndex = 1, CreditDeviceIndex = (short)device.Index };
        var first = Answer<CreditDeviceTakeA>(take);
        Assert.Equal(Result.OrbDeviceActiveTime, RefusalOf(take));

        // The second taking is refused until the rest is over. Then it pays the second amount in
        // the table, and the credit in the answer must agree with the hero's and with the player's
        // tally.
        Play.Pass(Tables.Rates.DeviceSeconds);
        var second = Answer<CreditDeviceTakeA>(take);
        Assert.Equal(Tables.Rates.DeviceCredits.Take(2), [first.AddCredit, second.AddCredit]);
        Assert.Equal((Hero.Credit, Hero.Credit), (second.HeroCredit, First.Credit));
    }

    [Fact]
    public void ABarrierFallsToTheHerosOwnHitsAndStaysDown()
    {
        Begin(Citadel);
        var row = Visit(eDungeonComponentType.ObstructGate);
        var hit = new ObstructGateHitQ { DoHeroIndex = 1, ObstructGateIndex = (short)row.Index };
        // The hit belongs to a skill that is not the hero's, so it must not harm the barrier. The
        // hit of his own first attack is accepted.
        hit.HitReferenceId = Tables.Skill.GetData(SkillIds.GiantHammerNormal)!.Hit1;
        Assert.Equal(Result.DataHitReferenceNull, RefusalOf(hit));

        hit.HitReferenceId = Hero.SkillOf(eAttackNum.Attack1)!.Hit1;
        // Strikes until the life is gone, half a second apart. A hit must take at least one point,
        // so the loop comes to an end, and the state turns to Destroy exactly when the life
        // reaches zero.
        for (var life = row.Amount; life > 0; Play.Pass(0.5))
        {
            // Target 0 names no hero, as heroes count from one. Only the opening message of the
            // blow is sent before the hit is claimed.
            Play.Send(First, First.Blow(1, target: 0, Battle.Now)[0]);
            var gate = Answer<ObstructGateHitA>(hit).ObstructGateInfo;
            Assert.InRange(gate.Life, 0, life - 1);
            Assert.Equal(gate.Life == 0, gate.State == eMapObstructGateState.Destroy);
            life = gate.Life;
        }

        Assert.Equal(Result.MapObstructGateInfoNoActive, RefusalOf(hit));
    }

    /// <summary>
    /// Hero 1 fires along the Z axis from the origin. The wave passes through hero 2 at (0, 3) and
    /// goes on to hero 3 at (0.5, 8), but misses hero 4, who stands 2.5 to the side. The bomb is
    /// aimed at 9 yet bursts at hero 2; it catches hero 4, 2.5 away from him, and not hero 3, about
    /// 5 away.
    /// </summary>
    [Theory]
    [InlineData(SkillIds.SwordNormal, 0, new[] { 2, 3 })]
    [InlineData(SkillIds.GiantHammerLegend, 9, new[] { 2, 4 })]
    public void AWavePiercesAndABombBurstsAtTheFirstThatItMeets(int skillId, float aim, int[] struck)
    {
        Begin(Field, heroes: 4);
        Vector2[] places = [Vector2.Zero, new(0, 3), new(0.5f, 8), new(2.5f, 3)];
        foreach (var (hero, place) in Battle.Heroes.Zip(places))
            Walk(hero, place);

        var info = new SyncInfoSpecialSkill { SpecialSkillId = skillId, TargetZ = aim };
        // Fired straight through the rules, so the hero needs no weapon that has the skill.
        Battle.Rules.Skills.Fire(new SpecialSkillFireQ { DoHeroIndex = 1, InfoSpecialSkill = info });
        Play.Pass(2);

        // Hits may be spread over several messages. They are joined in the order heard, and the
        // comparison includes that order.
        var hits = First.Heard.OfType<ProjectileHitA>().SelectMany(hit => hit.ProjectileHitUnits!);
        Assert.Equal(struck, hits.Select(unit => (int)unit.CharacterIndex));
    }
}
