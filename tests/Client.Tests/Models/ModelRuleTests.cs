using Tolvan;
using TolvanGame;
using TolvanMatch;
using static ModelCenter;
using QuestModel = Brimzel.Design.QuestModel;

namespace Client.Tests;

/// <summary>How answers and grants change what the player owns, wears and is told.</summary>
public sealed class ModelRuleTests : ModelTest
{
    public ModelRuleTests() => Receive(Snapshot());

    [Fact]
    public void ASignInWithNothingOptionalLightsNoMarkerOfWhatIsMissing()
    {
        ReleaseInstance();
        Receive(new PlayerInfoRes { PlayerInfo = new(), ServerUTCNow = Noon });
        Receive(new StartInfoSetRes());
        Guide.GuideCheckAll();
        SeasonQuest.AddCount(eSeasonQuestCategory.None, 1);

        Assert.All([eGuideType.SeasonQuest, eGuideType.Inventory, eGuideType.Mail, eGuideType.Quest, eGuideType.Friends],
            type => Assert.Equal(default, Guide.MarkOf(type)));
    }

    [Fact]
    public void AFallOfGoldCountsAsSpendingAndARefusedOneDoesNot()
    {
        Receive(new QuestListRes());
        var line = Player.QuestList.First(line => line.Category == eQuestCategory.UseGold);
        var goal = line.GetCurrentQuest()!.QuestGoal;
        var marks = new List<GuideMark>();
        Guide.OnGuideQuest.Add(marks.Add);

        Assert.False(Inventory.UseGold(151));
        Inventory.SetGold(InventoryModel.Unchanged, 0);
        Assert.Equal((100, 50), (Inventory.Gold, line.DoValue));

        Inventory.AddGold(InventoryModel.Unchanged, goal);
        Assert.Empty(marks);
        Assert.True(Inventory.UseGold(goal));
        Assert.Equal(new GuideMark(1, true), Assert.Single(marks));

        var step = (short)line.GetCurrentQuest()!.Id;
        Receive(new QuestCompleteRes { QuestIdRewards = new() { [step] = Goods(eGoodsType.FreeCash, 0, 7) } });
        Assert.Equal((1, 7, goal + 50L), (line.questInfo.CompletedStep, Inventory.Cash, line.DoValue));
    }

    [Fact]
    public void GoodsOfEveryKindFindTheirPlace()
    {
        Receive(new StartInfoSetRes { PIconListRes = new(), DroneListRes = new(), InvenItemListRes = new() });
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
        Receive(items);
        Receive(new EquipListRes { Gears = [Item(19999), Item(10820)], Armors = [Item(20411)] });
        Inventory.SetSkinList([new() { Id = set.HeadReferenceId, SelColor = 2 }, new() { Id = single.Id, SelColor = 4 }]);
        Player.CurrentHero!.ResetEquippedModel();

        Assert.Equal(2, Assert.Single(Inventory.InvenItems).count);
        Assert.Contains("19999", Assert.Single(TakeLog(LogLevel.Warning)));
        Assert.Same(Inventory.HeadList[0], Player.CurrentHero.EquippedHead);
        Assert.Null(Player.CurrentHero.EquippedCape);
        Assert.Equal([4, 2, 1, 1], Inventory.SkinModelList.Select(skin => (int)skin.selectColor));
    }

    [Fact]
    public void EachPresetKeepsItsOwnItemsAndColours()
    {
        var hero = Player.CurrentHero!;
        var before = hero.Damage;
        var strong = Inventory.AddEquipmentModel(EquipmentData.Instance.GetGearList().MaxBy(row => row.Rarity)!.Id, 1)!;

        Receive(new EquipSelSlotChangeRes { SelSlot = 2 });
        Receive(new EquipChangeRes(), new EquipChangeReq { Pos = eEquipParts.Weapon, EquipId = strong.Id });
        Receive(new EquipColorBuyRes { EquipId = 20411, BuyColor = 4, HaveColor = 5, SelSlot = 3 });

        Assert.Equal((10820, strong.Id), (hero.HeroEquipInfo.WeaponId, hero.HeroEquipInfo.WeaponId2));
        Assert.Equal([1, 4, 1], Enumerable.Range(1, 3).Select(slot => (int)hero.EquippedHead!.GetSelectColor(slot)));
        Assert.NotEqual(before, hero.Damage);

        Receive(new EquipSelSlotChangeRes { SelSlot = 1 });
        Assert.Equal(before, hero.Damage);
    }

    [Fact]
    public void ADronesLevelsAreAddedToACopyOfTheWeapon()
    {
        var drone = DroneData.Instance.Rows.First(row => DroneAbilityGroupData.Instance.GetAbilityList(row.InherenceAbilityGroupId)
            .Exists(ability => (eDroneAbility)ability.AbliltyType == eDroneAbility.GearLvUp));
        var worn = Player.CurrentHero!.GetCurrentEquipSimpleInfos();

        var record = ModelCenter.Hero.MakeMyHeroInfo(worn, null, drone.Id, 1);

        Assert.True(record.EquipInfos![0].Lv > 1);
        Assert.Equal(1, worn[0].Lv);
    }

    [Fact]
    public void MailIsWordedMergedAndExpired()
    {
        var old = Noon.AddDays(-FactorREFData.Instance.data.MailStoragePeriod - 1);
        Receive(new MailListRes
        {
            MailInfos =
            [
                Mail(1, eMailType.ProductBuy, old), Mail(2, eMailType.Common, old),
                Mail(3, eMailType.FriendGift, Noon, """{"Nickname":"Ada"}"""), Mail(4, eMailType.FriendGift, Noon, "no values"),
            ],
        });
        Receive(new MailListRes { MailInfos = [Mail(4, eMailType.Common, Noon, "again")] });
        Receive(new MailTakeRes { MailIdxs = [1, 99] });
        Receive(new MailReadRes { MailIdxs = [3] });

        Assert.Equal([4, 3, 1], Player.MailInfos.Select(mail => mail.Idx));
        Assert.Equal("again", Player.MailInfos[0].Contents);
        Assert.Contains("Ada", Player.MailInfos[1].Contents);
        Assert.Equal(2, Guide.MarkOf(eGuideType.Mail).Count);

        static MailInfo Mail(long id, eMailType type, DateTime date, string contents = "{}") =>
            new() { Idx = id, MailType = (sbyte)type, RecvDate = date, Contents = contents, Goodstype1 = 1, GoodsCnt1 = 1 };
    }

    [Fact]
    public void TheLeagueListDropsTheNamelessAndRanksThePlayerByWhatTheClientKnows()
    {
        Receive(new LeagueTwoInfoRes { LeagueTwoInfo = new() { League = 1, WinPoint = 8 } });
        var answer = new LeagueTwoRankListRes
        {
            IsRankingInit = true,
            RankingPlayerInfos = [Entry(1, 5, 1), Entry(2, 99, 1, name: ""), Entry(Player.PlayerId, 0, 1), Entry(3, 1, 2)],
        };

        Receive(answer);

        Assert.Equal([(1, 3), (2, Player.PlayerId), (3, 1)], League.LeagueTwoRankList.Select(entry => (entry.Rank, entry.PlayerId)));
        Assert.Equal(2, answer.MyRanking);

        static SRankPointInfo Entry(long id, int points, byte league, string name = "Ada") =>
            new() { PlayerId = id, RankPoint = points, PlayerIconInfo = new() { Nickname = name, Country = "US", League = league } };
    }

    [Fact]
    public void NewFriendsComeFirstAndThenThoseWhoCanBeReached()
    {
        List<FriendGameInfo> friends =
            [Friend(1, ePlayerConnectionType.NoConnect), Friend(2, ePlayerConnectionType.Battle),
                Friend(3, ePlayerConnectionType.Chat)];
        Receive(new FriendGameListRes { FriendGameInfos = [.. friends, Friend(9, ePlayerConnectionType.Chat)] });
        Receive(new FriendGameListRes { FriendGameInfos = [.. friends, Friend(4, ePlayerConnectionType.NoConnect)] });

        Assert.Equal([4, 3, 2, 1], Friends.gameFriendInfoList.Select(friend => friend.PlayerId));
        Assert.Equal(new GuideMark(2, IsActive: true, IsNew: true), Guide.MarkOf(eGuideType.Friends));

        static FriendGameInfo Friend(long id, ePlayerConnectionType place) => new() { FriendPlayerId = id, ConnectionType = place };
    }

    [Fact]
    public void ARoomIsNotKeptWithoutItsConnection()
    {
        Battle.IsMatching = true;
        Battle.TeamRoomEnterA = new TeamRoomEnterA { PlayerMatchInfos = [new() { PlayerId = Player.PlayerId }] };

        Assert.Equal((null, null, false), (Battle.TeamRoomEnterA, Battle.myPlayerMatchInfo, Battle.IsMatching));
    }

    [Fact]
    public void ARewardInTheSecondPassAloneCountsOnceThatIsBought()
    {
        var season = BattleStarEventScheduleData.Instance.GetScheduleFromDate(Noon)!;
        Receive(new BattleStarEventInfoRes { IsEventSchedule = true, BattleStarEventInfo = new() { ScheduleId = season.Id } });
        var step = Player.battleStarEventRewardDataList[0];
        (step.RewardBattleStarCondition, step.RewardIdFree, step.RewardIdBattlePass2) = (0, 0, 1);
        Assert.False(Player.IsGetBattleStarReward());

        Product.ApplyData(new ProductBuyRes { ProductId = season.BattlePassProductId2 });

        Assert.True(Player.IsGetBattleStarReward());
        Assert.Equal([1, 0, 0],
            new[] { Product.BattlePassProductInfo, Product.BattlePass2ProductInfo, Product.PackagePassProductInfo }
            .Select(pass => pass!.amountOfStock));
    }

    [Theory]
    [InlineData(0, 9, 10, eQuestState.Progressing)]
    [InlineData(1, 60, 50, eQuestState.Active)]
    [InlineData(2, 60, 100, eQuestState.Progressing)]
    [InlineData(3, 100, 100, eQuestState.Complet)]
    public void AQuestLineComparesOneCounterWithEachGoalInTurn(byte taken, long counter, int goal, eQuestState state)
    {
        var line = new QuestModel(eQuestCategory.UseGold, 0) { questInfo = new() { CompletedStep = taken, DoValue = counter } };
        foreach (var each in (int[])[10, 50, 100])
            line.AddStep(new() { QuestGoal = each });

        Assert.Equal((goal, state), (line.GetCurrentQuest()!.QuestGoal, line.GetState()));
    }

    [Fact]
    public void ASoulNeedsItsWholeSetAndChangesPlacesWithAnother()
    {
        var (first, second) = (ArmorSoulsData.Instance.Rows[0], ArmorSoulsData.Instance.Rows[1]);
        Inventory.SetArmorSouls([]);
        foreach (var piece in (int[])[first.RelatedArmorId1, second.RelatedArmorId1, second.RelatedArmorId2, second.RelatedArmorId3])
            Inventory.AddEquipmentModel(piece, 1);

        Assert.Equal((true, false), (Inventory.MadeArmorSouls(second.Id), Inventory.MadeArmorSouls(second.Id)));
        Inventory.ChangeEquippedArmorSoul(20411, second.Id);
        Inventory.ChangeEquippedArmorSoul(20412, first.Id);
        Inventory.ChangeEquippedArmorSoul(20412, second.Id);

        Assert.Equal((first.Id, second.Id), (Inventory.HeadList[0].ArmorSoulId, Inventory.BodyList[0].ArmorSoulId));
        Assert.Equal(
            [(second.Id, true, 20412), (first.Id, false, 0)],
            Inventory.ArmorSoulEquippedInfos.Take(2).Select(soul => (soul.Id, soul.IsCanEquip, soul.EquippedArmorId)));
    }

    [Fact]
    public void TheScoreboardRanksByKillsAndThenByTheOrderOfArrival()
    {
        (long Player, int Kills)[] heroes = [(5, 1), (Player.PlayerId, 1), (6, 4), (7, 0)];
        foreach (var (index, hero) in heroes.Index())
        {
            Battle.MakeBattleScore(new() { HeroIndex = (short)index, PlayerId = hero.Player, Team = (sbyte)(index % 2) });
            Battle.SetKillScore((short)index, hero.Kills);
        }

        Battle.SortRankBattleScore();

        Assert.Equal(
            [(2, false), (3, true), (1, false), (4, true)], Battle.BattleScores.Values.Select(line => (line.rank, line.IsMyTeam())));
    }

    [Theory]
    [InlineData(eGoodsType.Gold, 150)]
    [InlineData(eGoodsType.Cash, 7)]
    [InlineData(eGoodsType.Paint, 2)]
    public void ThePlayerCanPayWithAllThatIsHeldAndNoMore(eGoodsType goods, int held)
    {
        Receive(new InvenItemListRes());
        Inventory.AddGoods([Goods(eGoodsType.FreeCash, 0, 7), Goods(eGoodsType.Paint, 0, 2)]);

        Assert.Equal((true, false), (Utils.ValidationBuy(goods, held), Utils.ValidationBuy(goods, held + 1)));
    }

    [Fact]
    public void ThumbnailsShowTheSexOfThePlayersHero()
    {
        var snapshot = Snapshot();
        snapshot.Heroes![0].Id = global::Hero.FemaleId;
        ReleaseInstance();
        Receive(snapshot);

        Assert.EndsWith("_Head_F", Utils.GetGoodsSprite(eGoodsType.Equip, GameConfig.DefaultHeadId));
    }

    [Fact]
    public void TheEndOfTheRankingIsRemindedOfUntilThePlayerDeclines()
    {
        const Option.eLocalPush Reminder = Option.eLocalPush.RankingTwoEnd;
        var device = (RecordingDevice)Device.Current;
        Receive(new RankingTwoListRes { IsRankingInit = true, RankingTwoSchedule = new() { ScheduledEndTime = Noon.AddDays(3) } });

        Option.Instance.CheckLocalPush(Reminder);
        Option.Instance.RenewLocalPush(Reminder);
        Frames(2);
        Assert.InRange(Assert.Single(device.Notifications.Pending).Delay.TotalDays, 2.99, 3.55);

        Option.Instance.UnCheckLocalPush(Reminder);
        Assert.Empty(device.Notifications.Pending);
    }
}
