/*
 * Tests how server answers, grants and spending change the inventory, the hero's equipment and the
 * marks that depend on them. The constructor receives the standard snapshot, which sets the
 * starting values used below: 150 gold in two parts of 100 and 50, and weapon 10820 worn. Tests
 * then pass answers through `Receive`, sometimes with the request they belong to, or call
 * `Inventory` directly, and read the models back. No server takes part.
 */
using Tolvan;
using TolvanGame;
using static ModelCenter;

namespace Client.Tests;

/// <summary>How answers and grants change what the player owns and wears.</summary>
public sealed class InventoryTests : ModelTest
{
    public InventoryTests() => Receive(Snapshot());

    [Fact]
    public void AFallOfGoldCountsAsSpendingAndARefusedOneDoesNot()
    {
        // The quest list has to arrive before gold is spent, since its lines do the counting.
        Receive(new QuestListRes());
        var line = Player.QuestList.First(line => line.Category == eQuestCategory.UseGold);
        var goal = line.GetCurrentQuest()!.QuestGoal;
        var marks = new List<GuideMark>();
        Guide.OnGuideQuest.Add(marks.Add);

        // 151 is one more than the player holds, so the call is refused and must leave both the
        // gold and the quest counter alone.
        Assert.False(Inventory.UseGold(151));
        // `Unchanged` keeps the first part at 100 while the second falls from 50 to 0. The fall of
        // 50 is booked as spending, just as if `UseGold` had been called.
        Inventory.SetGold(InventoryModel.Unchanged, 0);
        Assert.Equal((100, 50), (Inventory.Gold, line.DoValue));

        Inventory.AddGold(InventoryModel.Unchanged, goal);
        // Gaining gold does not move the quest; only the spending in the next step reaches the
        // goal, and it is told once.
        Assert.Empty(marks);
        Assert.True(Inventory.UseGold(goal));
        Assert.Equal(new GuideMark(1, true), Assert.Single(marks));

        var step = (short)line.GetCurrentQuest()!.Id;
        Receive(new QuestCompleteRes { QuestIdRewards = new() { [step] = Goods(eGoodsType.FreeCash, 0, 7) } });
        // Claiming moves the step to 1 and pays 7 cash but does not reset the counter: 50 from the
        // first fall plus `goal` remain.
        Assert.Equal((1, 7, goal + 50L), (line.questInfo.CompletedStep, Inventory.Cash, line.DoValue));
    }

    [Fact]
    public void GoodsOfEveryKindFindTheirPlace()
    {
        // Empty lists come first, so that the assertions for a single icon frame and a single
        // drone see only what is granted here.
        Receive(new StartInfoSetRes { PIconListRes = new(), DroneListRes = new(), InvenItemListRes = new() });
        // The experience needed for level 3 plus 1 takes the player to level 3 with 1 left over,
        // and two level rewards wait.
        var twoLevels = UserLevelData.Instance.CurrentLevelCumulativeExp(3);
        var weapon = EquipmentData.Instance.GetGearList().First(row => row.Id != 10820);

        Inventory.AddGoods(
        [
            Goods(eGoodsType.PlayerIconFrame, 2), Goods(eGoodsType.Emoticon, 3), Goods(eGoodsType.Drone, 102),
            Goods(eGoodsType.Energy1, 0, 1_000_000), Goods(eGoodsType.UserLevelEXP, 0, twoLevels + 1), Goods(eGoodsType.Paint, 0, 2),
            Goods(eGoodsType.Equip, weapon.Id, 4), Goods(eGoodsType.FreeGold, 0, -5),
        ]);

        Assert.Equal(2, Assert.Single(Player.IconList!.PIconFrames!).Id);
        Assert.Equal([3], Player.EmoticonIds);
        Assert.Equal([102], Guide.GetIndexList(eGuideType.Drone));
        // A million energy stops at the maximum from the design data, and a grant of -5 gold is
        // ignored: 150 remain.
        Assert.Equal((FactorREFData.Instance.data.MaxRirerEnergyFromUser, 150), (Inventory.Energy1, Inventory.Gold));
        Assert.Equal((3, 1, 2), (Player.Level, Player.Expe, Guide.MarkOf(eGuideType.UserLevel).Count));
        Assert.Equal((weapon.TrainingStartLevel, 4), (Inventory.GearList[^1].Level, Inventory.GearList[^1].Count));
        Assert.Equal(new GuideMark(2, IsActive: true, IsNew: true), Guide.MarkOf(eGuideType.Equipment));
    }

    [Fact]
    public void ListsFromTheServerReplaceWhatIsHeldAndSkipWhatIsUnknown()
    {
        var items = new InvenItemListRes { InvenItems = [new() { GoodsType = eGoodsType.Paint, Cnt = 2 }] };
        var set = SkinSetData.Instance.Rows[0];
        var single = SkinData.Instance.GetNotSetSkinDatas()[0];

        Receive(items);
        // The same list arrives twice on purpose. A list replaces what is held, so the count stays
        // 2 and does not become 4.
        Receive(items);
        // Gear 19999 is not in the design data; it is skipped with one warning, and the rest of
        // the list is still taken in.
        Receive(new EquipListRes { Gears = [Item(19999), Item(10820)], Armors = [Item(20411)] });
        Inventory.SetSkinList([new() { Id = set.HeadReferenceId, SelColor = 2 }, new() { Id = single.Id, SelColor = 4 }]);
        // The lists now hold new objects, so the hero has to look up its equipment again.
        // `Assert.Same` checks that it wears the listed object itself; the cape was not in the
        // answer and is gone.
        Player.CurrentHero!.ResetEquippedModel();

        Assert.Equal(2, Assert.Single(Inventory.InvenItems).count);
        Assert.Contains("19999", Assert.Single(TakeLog(LogLevel.Warning)));
        Assert.Same(Inventory.HeadList[0], Player.CurrentHero.EquippedHead);
        Assert.Null(Player.CurrentHero.EquippedCape);
        // Two entries become four models. The single skin with colour 4 comes first although it
        // was sent last, and what was sent without a colour has 1.
        Assert.Equal([4, 2, 1, 1], Inventory.SkinModelList.Select(skin => (int)skin.selectColor));
    }

    [Fact]
    public void EachPresetKeepsItsOwnItemsAndColours()
    {
        var hero = Player.CurrentHero!;
        var before = hero.Damage;
        var strong = Inventory.AddEquipmentModel(EquipmentData.Instance.GetGearList().MaxBy(row => row.Rarity)!.Id, 1)!;

        Receive(new EquipSelSlotChangeRes { SelSlot = 2 });
        // The answer is empty, so the item and its position can come only from the request given
        // with it.
        Receive(new EquipChangeRes(), new EquipChangeReq { Pos = eEquipParts.Weapon, EquipId = strong.Id });
        Receive(new EquipColorBuyRes { EquipId = 20411, BuyColor = 4, HaveColor = 5, SelSlot = 3 });

        Assert.Equal((10820, strong.Id), (hero.HeroEquipInfo.WeaponId, hero.HeroEquipInfo.WeaponId2));
        // The bought colour 4 lands in preset 2, the selected one, although the answer carries
        // `SelSlot` 3. Presets 1 and 3 keep colour 1.
        Assert.Equal([1, 4, 1], Enumerable.Range(1, 3).Select(slot => (int)hero.EquippedHead!.GetSelectColor(slot)));
        Assert.NotEqual(before, hero.Damage);

        // Going back to preset 1 must bring back the first damage exactly, which shows that
        // nothing leaked over from preset 2.
        Receive(new EquipSelSlotChangeRes { SelSlot = 1 });
        Assert.Equal(before, hero.Damage);
    }

    [Fact]
    public void ADronesLevelsAreAddedToACopyOfTheWeapon()
    {
        // The drone is looked up by its ability and not by an id, so the test keeps working when
        // the drone table changes.
        var drone = DroneData.Instance.Rows.First(row => DroneAbilityGroupData.Instance.GetAbilityList(row.InherenceAbilityGroupId)
            .Exists(ability => (eDroneAbility)ability.AbliltyType == eDroneAbility.GearLvUp));
        var worn = Player.CurrentHero!.GetCurrentEquipSimpleInfos();

        var record = ModelCenter.Hero.MakeMyHeroInfo(worn, null, drone.Id, 1);

        Assert.True(record.EquipInfos![0].Lv > 1);
        // The raised level belongs to the battle record alone. Were it written into `worn`, the
        // hero's own equipment information would change with it.
        Assert.Equal(1, worn[0].Lv);
    }

    [Fact]
    public void ASoulNeedsItsWholeSetAndChangesPlacesWithAnother()
    {
        var (first, second) = (ArmorSoulsData.Instance.Rows[0], ArmorSoulsData.Instance.Rows[1]);
        Inventory.SetArmorSouls([]);
        // The first soul gets one of its pieces, the second all three, so only the second can be
        // made.
        foreach (var piece in (int[])[first.RelatedArmorId1, second.RelatedArmorId1, second.RelatedArmorId2, second.RelatedArmorId3])
            Inventory.AddEquipmentModel(piece, 1);

        // Making the same soul again returns false.
        Assert.Equal((true, false), (Inventory.MadeArmorSouls(second.Id), Inventory.MadeArmorSouls(second.Id)));
        Inventory.ChangeEquippedArmorSoul(20411, second.Id);
        Inventory.ChangeEquippedArmorSoul(20412, first.Id);
        // Head 20411 holds the second soul and body 20412 the first. Asking for the second on the
        // body exchanges them, so the head ends up with the first.
        Inventory.ChangeEquippedArmorSoul(20412, second.Id);

        Assert.Equal((first.Id, second.Id), (Inventory.HeadList[0].ArmorSoulId, Inventory.BodyList[0].ArmorSoulId));
        // The complete soul is listed first, with the armour it now sits on. The first soul lacks
        // pieces and is listed as not equippable, with armour 0, even though the head carries its
        // id.
        Assert.Equal(
            [(second.Id, true, 20412), (first.Id, false, 0)],
            Inventory.ArmorSoulEquippedInfos.Take(2).Select(soul => (soul.Id, soul.IsCanEquip, soul.EquippedArmorId)));
    }

    [Theory]
    [InlineData(eGoodsType.Gold, 150)]
    [InlineData(eGoodsType.Cash, 7)]
    [InlineData(eGoodsType.Paint, 2)]
    public void ThePlayerCanPayWithAllThatIsHeldAndNoMore(eGoodsType goods, int held)
    {
        // The gold comes from the constructor's snapshot, the cash and the paint from the grant
        // below. Paying exactly what is held is allowed, and one more is not.
        Receive(new InvenItemListRes());
        Inventory.AddGoods([Goods(eGoodsType.FreeCash, 0, 7), Goods(eGoodsType.Paint, 0, 2)]);

        Assert.Equal((true, false), (Utils.ValidationBuy(goods, held), Utils.ValidationBuy(goods, held + 1)));
    }

    [Fact]
    public void ThumbnailsShowTheSexOfThePlayersHero()
    {
        var snapshot = Snapshot();
        snapshot.Heroes![0].Id = global::Hero.FemaleId;
        // The constructor has already filled the models with the standard hero, so they are
        // released before the changed snapshot is received.
        ReleaseInstance();
        Receive(snapshot);

        Assert.EndsWith("_Head_F", Utils.GetGoodsSprite(eGoodsType.Equip, GameConfig.DefaultHeadId));
    }
}
