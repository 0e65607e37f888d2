/*
 * Checks a player's own belongings and his dealings with others: names, equipment, skins, drones,
 * souls and friends. Arrange and Give put the account into a state, requests go out through Me or
 * a second player from Connect().Join(), and Snapshot, Read or the answers show the result. Some
 * tests write old or unusual data straight into the account, and the code that loads or reads it
 * has to cope. Within a test the steps build on each other, so goods spent in one request are
 * missing in the next.
 */
using TolvanGame;

namespace Server.Tests;

public sealed class PlayerTests : ServerTest
{
    const int Weapon = GameConstants.DefaultWeaponId;
    const int Head = GameConstants.DefaultHeadId;

    /// <summary>
    /// All cases run in turn on one account that has been given nothing beforehand. Each expects
    /// its own code and not just some refusal, so a check that moves ahead of another one can break
    /// a case.
    /// </summary>
    [Fact]
    public void WhatIsNotOwnedOrNotAllowedIsRefused()
    {
        (Result, Protocol)[] cases =
        [
            (Result.HeroCreateFailed, new HeroCreateReq { HeroId = 1 }),
            (Result.NicknameDuplicate, new NicknameChangeReq { Nickname = "marlowe" }),
            (Result.NicknameCurse, new NicknameChangeReq { Nickname = "a b c d" }),
            (Result.NicknameCurse, new NicknameChangeReq { Nickname = $"xx{Tables.CurseName.Rows[0].Word}" }),
            (Result.EquipInfoNull, new EquipChangeReq { HeroId = 2, Pos = eEquipParts.Weapon, EquipId = 10420, SelSlot = 1 }),
            (Result.EquipPos, new EquipChangeReq { HeroId = 2, Pos = eEquipParts.Weapon, EquipId = Head, SelSlot = 1 }),
            (Result.EquipInfoCnt, new EquipLvUpReq { EquipId = Weapon, EquipLv = 4 }),
            (Result.EquipNoHaveColor, new EquipColorChangeReq { EquipId = Head, SelColor = 2, SelSlot = 1 }),
            (Result.EquipBuyColorBit, new EquipColorBuyReq { EquipId = Head, BuyColor = 6, UseCash = 30 }),
            (Result.UseCash, new EquipColorBuyReq { EquipId = Head, BuyColor = 2, UseCash = 1 }),
            (Result.EquipTpCntsNull, new EquipTpToXCoinReq { EquipTpCnts = new() { [Weapon] = -5 } }),
            (Result.SkinInfoNull, new SkinChangeReq { HeroId = 2, SkinIds = new() { [eEquipParts.Head] = 101 } }),
            (Result.PIconInfoNull, new PIconSelectReq { SelPIcon = 201 }),
            (Result.DroneInfoNull, new DroneSelectReq { DroneId = 301 }),
            (Result.PlayerLv, new PlayerLvUpRewardReq { Lvs = [5] }),
        ];
        // Some requests differ from a valid one in a single value. BuyColor 6 has two bits set
        // where a purchase names one, such as 2 or 4, and UseCash 1 is a price that the server
        // does not accept from the client.
        foreach (var (code, request) in cases)
            AssertRefused(code, request);

        // The own name in other letters is taken by nobody else.
        var name = Read(account => account.Info.Nickname)!.ToUpperInvariant();
        Assert.Equal(name, Ask<NicknameChangeRes>(new NicknameChangeReq { Nickname = name }).Nickname);
    }

    [Fact]
    public void ANameCanBeSeenAndToldFromAllOthers()
    {
        // Thai and other scripts need combining marks, so the check cannot simply turn away whole
        // classes of characters.
        string[] honest = ["Anna", "Éloïse", "Íñigo", "Dewi", "Nguyễn", "น้ำหวาน", "さくら", "민준", "刘洋", "劉洋"];
        // These show as blank, as nothing at all or as a change of direction. Unicode counts
        // U+3164 as a letter and U+034F as a combining mark, so a test for white space or control
        // characters alone would let them pass.
        string[] hidden = ["\u3164\u3164", "\u2800\u2800", "\u034FAnna", "An\u200Dna", "\u202EannA", "An\u2028na", "Anna\U000E0041"];

        Assert.All(honest, name => Assert.True(Nicknames.IsDecent(Tables, name)));
        Assert.All(hidden, name => Assert.False(Nicknames.IsDecent(Tables, name)));
    }

    [Fact]
    public void ANameIsTheSameHoweverAKeyboardWritesItsAccents()
    {
        // Both constants spell the same name: U+1EBF is the single character for U+00EA followed
        // by the accent U+0301.
        const string Composed = "Hi\u1EBFu";
        const string Decomposed = "Hi\u00EA\u0301u";
        Assert.Equal(Composed, Ask<NicknameChangeRes>(new NicknameChangeReq { Nickname = Decomposed }).Nickname);

        // U+FFFE, which is no character, has no composed form.
        var other = Connect().Join();
        // The names are tried in this order by the second player. Both spellings collide with the
        // name that Me holds, and the third must be accepted although it cannot be normalised.
        Assert.Equal(
            [Result.NicknameDuplicate, Result.NicknameDuplicate, Result.OK],
            new[] { Composed, Decomposed, "Hi\uFFFE" }.Select(name => other.Send(new NicknameChangeReq { Nickname = name }).Result));

        // This bypasses the request that would have composed the name, as if the account had been
        // stored with the other spelling. The search has to find it by either form.
        Arrange(player => player.Info.Nickname = Decomposed);
        foreach (var name in (string[])[Composed, Decomposed])
        {
            var found = other.Ask<OtherPlayerInfoRes>(new OtherPlayerInfoReq { OtherPlayerNickName = name });
            Assert.Equal(Me.Id, found.OtherPlayerInfo!.PlayerId);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnAccountBeginsBeforeOrBehindItsTutorials(bool seasoned)
    {
        Seasoned = seasoned;
        Restart();
        Assert.Equal(seasoned, Snapshot.PlayerInfo!.TutorialDone != 0);
        // The pattern matches a list of exactly one group; null or an empty list gives false,
        // which is what the fresh account needs.
        Assert.Equal(seasoned, Snapshot.MissionModeFinishGroupInfos is [_]);
    }

    [Theory]
    [InlineData(0, GameConstants.DRONEID_BASIC)]
    [InlineData(102, 102)]
    public void AnAccountFromBeforeTheFirstDroneGetsItAndKeepsItsChoice(int chosen, int kept)
    {
        Arrange(player =>
        {
            player.Account.Drones.Clear();
            player.Info.SelDroneId = chosen;
        });
        // A choice of 0 is replaced by the basic drone, while 102 stays. In both cases the emptied
        // list is filled again with the basic drone alone.
        Assert.Equal(kept, Snapshot.PlayerInfo!.SelDroneId);
        Assert.Equal(GameConstants.DRONEID_BASIC, Assert.Single(Read(account => account.Drones)).Id);
    }

    [Fact]
    public void ALegendFromWhenAllItemsCameAtTheFirstLevelIsRaisedAndOneThatWasTrainedStays()
    {
        const int Legend = 20151;
        const int Trained = 20152;
        // Written straight into the account at level 1, which the server must lift to the item's
        // starting level. The second item, at level 12, shows that training is not overwritten.
        Arrange(player => player.Account.Equipment.AddRange([new() { Id = Legend, Lv = 1 }, new() { Id = Trained, Lv = 12 }]));
        Assert.Equal(
            (Tables.Equipment.GetData(Legend)!.TrainingStartLevel, 12),
            Read(account => ((int)account.FindEquipment(Legend)!.Lv, (int)account.FindEquipment(Trained)!.Lv)));
    }

    [Fact]
    public void TheFirstChangeOfNameIsFreeAndOthersFindThePlayerByIt()
    {
        // The request offers 100, but the answer reports 0 as charged and the balance stays whole.
        Assert.Equal(0, Ask<NicknameChangeRes>(new NicknameChangeReq { Nickname = "Adelaide", UseCash = 100 }).UseCash);
        Assert.Equal(100, Gems);
        Me.Send(new NicknameChangeReq { Nickname = "Beatrix", UseCash = 100 });
        // This refusal also proves that the second change was paid: the 100 gems are gone, so the
        // third one fails for lack of cash.
        AssertRefused(Result.PlayerCash, new NicknameChangeReq { Nickname = "Cordelia", UseCash = 100 });

        Give(eGoodsType.Paint, 1);
        // The slot has to be chosen before the purchase, because the colour then belongs to what
        // others see.
        Me.Send(new EquipSelSlotChangeReq { SelSlot = 2 });
        Me.Send(new EquipColorBuyReq { EquipId = Head, BuyColor = 4, UsePaint = 1 });
        var seen = Connect().Join().Ask<OtherPlayerInfoRes>(new OtherPlayerInfoReq { OtherPlayerNickName = "Beatrix" });
        Assert.Equal((Me.Id, 4), (seen.OtherPlayerInfo!.PlayerId, seen.EquipInfos!.Single(item => item.Id == Head).SelColor));
        // The player's own snapshot keeps colour 1 in this field while others are shown 4, so the
        // two answers fill it differently.
        Assert.Equal(1, Snapshot.Armors!.Single(item => item.Id == Head).SelColor);
    }

    [Fact]
    public void AnUpgradePaysPaidGoldFirstAndCountsForLevelAndQuest()
    {
        Give(eGoodsType.Equip, 10, Weapon);
        Give(eGoodsType.Gold, 5);
        // The sum of paid and free gold, taken after the gift of 5 paid coins. The upgrade empties
        // the paid part first, so the free part must end at this sum less the price.
        var gold = Gold;
        // EquipLv in the request is the level to reach, so the price comes from the row of level
        // 4.
        var price = Tables.TrainingCourse.GetData(Tables.Equipment.GetData(Weapon)!.TrainingCourse, level: 4)!;
        var upgrade = Ask<EquipLvUpRes>(new EquipLvUpReq { EquipId = Weapon, EquipLv = 4 });
        Assert.Equal(
            (4, 10 - price.RequireTrainingPoint, 0L, gold - price.RequireCost),
            ((int)upgrade.Equip!.Lv, upgrade.Equip.Cnt, upgrade.MyGold, upgrade.MyFreeGold));
        Assert.True(upgrade.PlayerExpe > 0);
        // The quest counts the gold spent, not the number of upgrades.
        Assert.Equal(price.RequireCost, Ask<QuestListRes>(new QuestListReq()).QuestInfos!.Single(line => line.Category == 5).DoValue);

        // The points are taken before the gold turns out short.
        Arrange(player => player.Info.FreeGold = 0);
        // Paid gold went with the first upgrade, so nothing is left once the free gold is 0.
        // PlayerGold and not EquipInfoCnt shows that the points were enough.
        AssertRefused(Result.PlayerGold, new EquipLvUpReq { EquipId = Weapon, EquipLv = 5 });
    }

    [Fact]
    public void SparePointsBecomeCoinsForGold()
    {
        Give(eGoodsType.Equip, 10, Weapon);
        Give(eGoodsType.Boost, 1, id: 7);
        var exchange = Ask<EquipTpToXCoinRes>(new EquipTpToXCoinReq { EquipTpCnts = new() { [Weapon] = 7 } });
        var coins = 7 * Tables.Equipment.GetData(Weapon)!.XCoinRate;
        // A coin costs 4 gold, and the boost takes 30% off before the fraction is cut. At a rate
        // of 1, seven points would give 7 coins for 19 gold (19.6 cut down) and leave 481 of the
        // 500.
        Assert.Equal((coins, 3, 500 - (long)(coins * 4 * 0.7)), (exchange.MyXCoin, Snapshot.Gears![0].Cnt, exchange.MyFreeGold));
    }

    [Fact]
    public void AVoucherBuysACostumeAndASkinBringsItsWholeSet()
    {
        var costume = Tables.GearCostume.Rows[0];
        // The item itself is granted along with the voucher, since the costume belongs to that
        // piece of equipment.
        Give(eGoodsType.Equip, 1, costume.EqiupmentId);
        Give(eGoodsType.EquipCostume, 1, costume.Id);
        Assert.Equal(costume.CostumeId, Ask<EquipCostumeBuyRes>(new EquipCostumeBuyReq { GearCostumeId = costume.Id }).HaveCostume);
        // An empty inventory means that the voucher was used up by the purchase.
        Assert.Empty(Ask<InvenItemListRes>(new InvenItemListReq()).InvenItems!);

        var set = Tables.SkinSet.Rows[0];
        // Only the head piece is given, yet the body piece can be worn below, so the grant must
        // have brought the set.
        Give(eGoodsType.Skin, 1, set.HeadReferenceId);
        AssertRefused(Result.SkinPos, new SkinChangeReq { HeroId = 2, SkinIds = new() { [eEquipParts.Head] = set.BodyReferenceId } });
        Ask<SkinChangeRes>(new SkinChangeReq { HeroId = 2, SkinIds = new() { [eEquipParts.Body] = set.BodyReferenceId } });
        Ask<GenderChangeRes>(new GenderChangeReq { HeroId = 1 });
        // The change to hero 1 carries the worn skin over from hero 2.
        Assert.Equal((1, set.BodyReferenceId), (Snapshot.Heroes![0].Id, Snapshot.Heroes![0].BodySkinId));
    }

    [Fact]
    public void AwakeningCostsEveryTimeAndNeverFallsBack()
    {
        List<Feat> feats = [];
        // Subscribed before the first try, because an event raised earlier would be lost.
        Servers.Accounts.Achieved += feats.Add;
        Give(eGoodsType.Equip, 100_000, Weapon);
        Give(eGoodsType.AwakeningModuleGear, 100_000);
        var item = Snapshot.Gears![0];
        // The number of tries is not fixed, so the loop runs until the second stage and the large
        // grants pay for it. From the first stage on the request must be marked as a retry.
        while (item.Awakening < 2)
        {
            var after = Ask<EquipAwakeningRes>(new EquipAwakeningReq { EquipId = Weapon, IsAwakeningRetry = item.Awakening == 1 })
                .Equip!;
            // A try that brings nothing still costs points, and the stage may stay but not drop.
            Assert.True(after.Cnt < item.Cnt && after.Awakening >= item.Awakening);
            item = after;
        }

        Assert.True(item is { Awakening1Type: > 0, Awakening2Type: > 0, Awk1Value: not 0, Awk2Value: not 0 });
        // However many tries it took, just one feat is reported, and nobody is named as its
        // finder.
        Assert.Null(Assert.Single(feats).FoundBy);
        AssertRefused(Result.DataAwakeningNull, new EquipAwakeningReq { EquipId = Weapon });
    }

    [Fact]
    public void TwoSoulsSwapPlaces()
    {
        var pieces = Tables.Armor.Rows.Where(armor => armor.ArmorSoulCount > 0).Take(2).Select(armor => armor.Id).ToList();
        // Before the armour is granted the soul cannot be made, which shows that making one
        // depends on pieces owned.
        AssertRefused(Result.EquipInfoNull, new ArmorSoulMakeReq { ArmorSoulId = Tables.ArmorSouls.Rows[^1].Id });
        Arrange(player => player.GrantListed(Tables.Armor.Rows.Select(armor => Goods.Of(eGoodsType.Equip, armor.Id, 1))));
        var souls = Tables.ArmorSouls.Rows.Take(2).Select(soul => soul.Id).ToList();
        foreach (var (soul, piece) in souls.Zip(pieces))
        {
            Ask<ArmorSoulMakeRes>(new ArmorSoulMakeReq { ArmorSoulId = soul });
            Ask<ArmorSoulPutOnRes>(new ArmorSoulPutOnReq { ArmorSoulId = soul, EquipId = piece });
        }

        Me.Send(new ArmorSoulPutOnReq { ArmorSoulId = souls[0], EquipId = pieces[1] });
        // Putting the first soul on the second piece moves the displaced soul to the first piece,
        // so neither is lost and no piece is left empty.
        Assert.Equal([souls[1], souls[0]], Read(account => pieces.ConvertAll(id => account.FindEquipment(id)!.ArmorSoulId)));
    }

    [Fact]
    public void FriendsChangeTogetherAndGiveOnceADay()
    {
        var other = Connect().Join();
        other.Send(new FriendGameAskReq { FriendPlayerId = Me.Id });
        // The answers come per player: the friend who asked is accepted, and id 5, which never
        // asked, fails alone without spoiling the other.
        var results = Ask<FriendGameAllowRes>(new FriendGameAllowReq { IsAllow = true, FriendPlayerIds = [other.Id, 5] });
        Assert.Equal([Result.OK, Result.FriendGameAskInfoNull], results.FriendPlayerId_Results!.Values);
        // Accepting twice is harmless and leaves one entry in the list, not two.
        var again = Ask<FriendGameAllowRes>(new FriendGameAllowReq { IsAllow = true, FriendPlayerIds = [other.Id] });
        Assert.Equal((Result.OK, other.Id), (again.FriendPlayerId_Results![other.Id], Assert.Single(again.FriendGameInfos!).FriendPlayerId));
        // IsAllow is left false, so this is a refusal after the fact. It answers OK but does not
        // end the friendship, since the gift below still goes through.
        var refusal = Ask<FriendGameAllowRes>(new FriendGameAllowReq { FriendPlayerIds = [other.Id] });
        Assert.Equal([Result.OK], refusal.FriendPlayerId_Results!.Values);

        var gift = new FriendGiftSendReq { FriendPlayerId = Me.Id };
        Assert.Equal(Result.OK, other.Send(gift).Result);
        Assert.NotEqual(Result.OK, other.Send(gift).Result);
        PassDays(1);
        Assert.Equal(Result.OK, other.Send(gift).Result);
        // Two gifts were accepted and one was refused, so two mails follow the first in the list.
        Assert.Equal([14, 14], Mails().Skip(1).Select(mail => (int)mail.MailType));

        Me.Send(new FriendGameDelReq { FriendPlayerId = other.Id });
        // One side deletes, and the entry is gone from the other side's list as well.
        Assert.Empty(other.Ask<FriendGameListRes>(new FriendGameListReq()).FriendGameInfos!);
        Assert.Equal(Result.OtherPlayerInfoNull, other.Send(gift).Result);

        // A link may come from a player of other servers.
        Assert.Equal(Result.OtherPlayerInfoNull, Me.Send(new FriendGameLinkAddReq { FriendPlayerId = 5 }).Result);
        // A robot becomes a friend by the request alone, with no step of acceptance.
        Me.Send(new FriendGameAskReq { FriendPlayerId = Tables.Robot.Rows[^1].Id });
        Assert.Equal(ePlayerConnectionType.Chat,
            Assert.Single(Ask<FriendGameListRes>(new FriendGameListReq()).FriendGameInfos!).ConnectionType);
    }

    [Fact]
    public void TheGiftsThatRobotsReturnLeaveRoomForThoseOfPlayers()
    {
        var other = Connect().Join();
        other.Ask<FriendGameLinkAddRes>(new FriendGameLinkAddReq { FriendPlayerId = Me.Id });
        // As many robots as the daily limit of gifts allows. If all of them returned a gift that
        // counted in full, the player's gift at the end would find no room.
        foreach (var robot in Tables.Robot.Rows.TakeLast(Tables.Factors.FriendGiftReceivelimit))
        {
            Ask<FriendGameAskRes>(new FriendGameAskReq { FriendPlayerId = robot.Id });
            Ask<FriendGiftSendRes>(new FriendGiftSendReq { FriendPlayerId = robot.Id });
        }

        var returned = Mails().Count(mail => mail.MailType == (byte)eMailType.FriendGift);
        Assert.NotEqual(0, returned);
        other.Ask<FriendGiftSendRes>(new FriendGiftSendReq { FriendPlayerId = Me.Id });
        // Exactly one more mail: the real player's gift arrives although the robots have already
        // returned theirs.
        Assert.Equal(returned + 1, Mails().Count(mail => mail.MailType == (byte)eMailType.FriendGift));
    }
}
