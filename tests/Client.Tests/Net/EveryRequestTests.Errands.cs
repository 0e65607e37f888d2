/*
 * Lists the errands that send the client's requests, grouped by theme. An errand holds a call that
 * sends or returns a request and the names of the parts of the player's state that it touches; it
 * may add a change to the server's player (Given, Meanwhile), a check on the client's models
 * (Shows) or a time (At). Order matters, within a list and between lists, because later errands
 * use goods, friends and progress that earlier ones left behind. Stock supplies the means to pay.
 * Ids and prices are read inside lambdas from the client's models and the design tables, so they
 * are as fresh as the moment of sending.
 */
using Tolvan;
using TolvanGame;
using static ModelCenter;
using Goods = Server.Goods;

namespace Client.Tests;

// What is sent, in order. Where a model has an operation for a request, that sends it.
public partial class EveryRequestTests
{
    /// <summary>
    /// The weapon and the head are the two items that the Wardrobe errands keep coming back to, so
    /// a change to one of them early in that list is still there for the later ones.
    /// </summary>
    const int Weapon = GameConstants.DefaultWeaponId;
    const int Head = GameConstants.DefaultHeadId;
    /// <summary>
    /// Serves both as money in Stock and as progress on quests and the pass, so that the errands
    /// need not know the single prices and targets.
    /// </summary>
    const int Plenty = 1_000_000;

    static WebManager Web => WebManager.Instance;

    /// <summary>
    /// Read at each use, since the web client has to exist first; the lambdas put that off until
    /// the errand runs.
    /// </summary>
    static WebClient Framework => Web.webClient!;

    static Brimzel.Design.FactorREF Factors => FactorREFData.Instance.data;

    /// <summary>
    /// Taken from the game's clock and cut to midnight, so dates made from it follow the time that
    /// the game goes by.
    /// </summary>
    static DateTime Today => GameConfig.NowTime.Date;

    /// <summary>
    /// These name no part of the player's state. Where the answer lands in a client model, Shows
    /// looks there instead. Assert.True is handed over as the callback itself, so an answer of
    /// false fails at once. RestoreAccount has to come right after DeleteAccount, because the
    /// errands that follow need a live account.
    /// </summary>
    static Errand[] Services =>
    [
        new(() => Framework.RequestMaintenanceCheckV2("test", delegate { })),
        new(() => LoginManager.Instance.RequestAppTrackingAuthorizationIfRequired(delegate { })),
        new(() => Framework.RequestFcmRegister("token")),
        new(() => Framework.RequestEventsList(delegate { })),
        new(() => Framework.RequestRefundedItemsForReactivateAccount(delegate { })),
        new(() => Account.DeleteAccount(Assert.True)),
        new(() => Account.RestoreAccount(Assert.True)),
        new(() => Web.ReqMatchConnect(null)),
        new(() => new BattleCurrentReq()),
        new(() => new GraphicsOptionGetReq { DeviceModel = "test" }),
        new(() => new GraphicsSettingReq { DeviceModel = "test", Level = 1 }),
        new(() => new ServerLocationReq()),
        new(() => new NicknameRecommandReq()),
        new(() => new AchieveListReq()),
        new(() => Web.RequestOtherPlayerInfo("Marlowe", null)),
        new(() => new ProductBuyCntTotalListReq()) { Shows = () => Product.productBuyCntTotalListRes != null },
        new(() => League.RequestLeagueTwoRankList(null))
        {
            Shows = () => League.LeagueTwoRankList.Exists(entry => entry.PlayerId == Player.PlayerId),
        },
        new(() => League.RequestRankingTwoMyWorld(null)) { Shows = () => League.rankingTwoMyWorldRes.Point_MyRanking > 0 },
        new(() => League.GetWorldRanking(eWorldRankType.KillCnt, (_, list) => Assert.NotEmpty(list!.RankingPlayerInfos!))),
    ];

    /// <summary>
    /// Meanwhile changes the player on the server without telling the client, so the request has
    /// something new to fetch and the named part can be seen to move. Much of it is used again
    /// later: icon 201 and drone 102 are selected in Profile, Soul(0) is put on in Wardrobe, the
    /// quest count makes quests claimable, and the ask from RobotId(1) is answered in Social. The
    /// product list also has to be here before Shopping reads its offers. RobotId needs Play, so
    /// this list cannot be static.
    /// </summary>
    Errand[] Lists =>
    [
        new(() => new PIconListReq(), "Icons") { Meanwhile = Gift(eGoodsType.PIcon, 201) },
        new(() => new DroneListReq(), "Drones") { Meanwhile = Gift(eGoodsType.Drone, 102) },
        new(() => new RirerListReq(), "Boxes") { Meanwhile = Gift(eGoodsType.Energy1, 0, 400) },
        new(() => new BoostListReq(), "Boosts") { Meanwhile = Gift(eGoodsType.Boost, 1) },
        new(() => new InvenItemListReq(), "Items") { Meanwhile = Gift(eGoodsType.Paint) },
        new(() => new QuestListReq(), "Quests")
        {
            Meanwhile = player => player.CountQuest(eQuestCategory.PlayNormalGame, Plenty),
        },
        new(() => new ArmorSoulListReq(), "Souls") { Meanwhile = player => player.Account.Souls.Add(new() { Id = Soul(0) }) },
        new(() => new PeriodBoostListReq(), "PeriodBoosts")
        {
            Meanwhile = player => player.Account.PeriodBoosts.Add(
                new() { BoostType = (byte)ePeriodBoostType.BattleGoldPlus, Rate = 1, EndTime = player.Midnight }),
        },
        new(() => Web.RequestProductList(null), "Shop") { Meanwhile = player => player.Account.Shop.Free1Ticket = 2 },
        new(() => Web.RequestChallengeList(null), "Challenges") { Meanwhile = player => player.Account.Challenges[0].Cnt = 1 },
        new(() => Web.RequestBattleStarEventInfo(null), "Pass") { Meanwhile = player => player.RunningPass()!.WinPoint = Plenty },
        new(() => SeasonQuest.RequestSeasonQuestInfo(null), "SeasonQuest")
        {
            Meanwhile = player => player.Account.SeasonQuest.Cnt++,
        },
        new(() => League.RequestLeagueTwoInfo(null), "League") { Meanwhile = player => player.Account.League.WinPoint = 3 },
        new(() => League.RequestRankingTwoList(null), "Ranking") { Meanwhile = PlayRanked },
        new(() => CheckIn.RequestMonthlyCheckEventInfo(null), "Month")
        {
            Meanwhile = player => player.Account.MonthlyCheck.DayCnt++,
        },
        new(() => CheckIn.RequestRouletteInfo(null), "Wheel") { Meanwhile = player => player.Account.Roulette.AttendState = 1 },
        new(() => ModelCenter.GachaBoard.RequestGachaBoardInfo(null), "Cards")
        {
            Meanwhile = player => player.Account.CardBoard.IsBestPrize = 1,
        },
        new(() => Dice.RequestEventMarbleInfo(null), "Dice") { Meanwhile = player => player.Account.DiceBoard.BlockNo = 20 },
        new(() => Friends.RequestFriendGameAskList(null), "Asks")
        {
            Meanwhile = player => player.Account.Asks[RobotId(1)] = player.Now,
        },
    ];

    /// <summary>
    /// Nickname and country are changed twice, and only the second change names Gems, so both the
    /// change without a charge and the paid one are covered. Swapping the two would upset that.
    /// Icon 201 and drone 102 are already owned from Lists.
    /// </summary>
    static Errand[] Profile =>
    [
        new(() => new NicknameChangeReq { Nickname = "Adelaide", UseCash = Factors.NicknameChangeCost }, "Player.NickChange"),
        new(() => new NicknameChangeReq { Nickname = "Beatrix", UseCash = Factors.NicknameChangeCost }, "Player.Nickname", "Gems"),
        new(() => new CountryChangeReq { Country = "FR" }, "Player.CountryChange"),
        new(() => new CountryChangeReq { Country = "KR", UseCash = Factors.CountryChangeCost }, "Player.Country KR", "Gems"),
        new(() => new PIconSelectReq { SelPIcon = 201 }, "Player.SelPIcon 201"),
        new(() => new PIconFrameSelectReq { SelPIconFrame = 2 }, "Player.SelPIconFrame")
        {
            // A frame has to be owned before it can be selected, and no earlier errand hands this
            // one out.
            Given = Gift(eGoodsType.PlayerIconFrame, 2),
        },
        new(() => Web.Request(new EmoticonChangeReq { EmoticonId = 2 }, _ => Player.SelEmoticonId = 2))
        {
            // Also a matter of owning first. The errand's own callback writes SelEmoticonId into
            // the client's model once the answer is in.
            Given = Gift(eGoodsType.Emoticon, 2),
        },
        new(() => new DroneGiftReq(), "Drones")
        {
            Given = player => player.Account.Drones.RemoveAll(drone => drone.Id == player.Tables.Factors.AllUserGiftEventDroneIndex),
        },
        new(() => new DroneSelectReq { DroneId = 102 }, "Player.SelDroneId"),
        new(() => new ReviewPopupReq { ReviewDone = 1 }, "Player.ReviewDone"),
        new(() => new PlayerLvUpRewardReq { Lvs = [Player.Level] }, "Player.LvRewarded")
        {
            // The experience lifts the player on the server; the request then claims the reward
            // for the level that the client shows when it is sent.
            Given = Gift(eGoodsType.UserLevelEXP, 0, 5000),
        },
        new(() => new TutorialDoReq { TutorialDoneBit = WeaponGiftBit }, "Player.TutorialDone", "Equipment")
        {
            // Clears just the one bit and leaves the other steps done, so that this step can be
            // reported again and its gift handed out.
            Given = player => player.Info.TutorialDone &= ~WeaponGiftBit,
        },
    ];

    /// <summary>
    /// Order carries this list. Colour 2 is bought before it is chosen, and costume 1 before the
    /// weapon wears it. Soul(1) is made here, then each soul goes to its own bearer, and at last
    /// Soul(0) moves to the second bearer, which already holds Soul(1); that covers an item that is
    /// taken. The skin is put on and then taken off with null. Paint and souls come partly from
    /// Lists.
    /// </summary>
    static Errand[] Wardrobe =>
    [
        new(() => new EquipLvUpReq { EquipId = Weapon, EquipLv = 4 }, "Equipment", "Gold", "Player.Expe"),
        new(() => new EquipLvUpReq { EquipId = SoulBearer(0), EquipLv = (short)(Item(SoulBearer(0)).Level + 1) }, "Equipment"),
        new(() => new EquipLvUpReq { EquipId = Weapon, EquipLv = 20 }, "Equipment")
        {
            // The errand above took the weapon only to level 4. Setting 19 on the server makes 20
            // the next step without sending the levels between.
            Given = player => player.Account.FindEquipment(Weapon)!.Lv = 19,
        },
        new(() => new EquipTpToXCoinReq { EquipTpCnts = new() { [Weapon] = 7, [Head] = 3 } }, "Equipment", "Player.XCoin", "Gold"),
        new(() => new EquipSelSlotChangeReq { SelSlot = 2 }, "Hero.SelSlot"),
        new(() => new EquipChangeReq { HeroId = HeroId, Pos = eEquipParts.Weapon, EquipId = 10420, SelSlot = 2 }, "Worn"),
        new(() => Inventory.RequestEquipColorBuy(Head, 2, 0, isUsePaintItem: true, null), "Equipment", "Items"),
        new(() => Inventory.RequestEquipColorBuy(Head, 4, Factors.EquipcolorPurchasePrice, false, null), "Equipment", "Gems"),
        new(() => new EquipColorChangeReq { EquipId = Head, SelColor = 2, SelSlot = 2 }, "Equipment"),
        new(() => new EquipCostumeBuyReq { GearCostumeId = 1 }, "Equipment", "Items", "Worn")
        {
            // Gives costume 1 beforehand, so this errand uses up goods; the next one buys costume
            // 2 with gems at the price in its table.
            Given = Gift(eGoodsType.EquipCostume, 1),
        },
        new(() => new EquipCostumeBuyReq { GearCostumeId = 2, UseCash = GearCostumeData.Instance.GetData(2)!.PurchaseCost },
            "Gems"),
        new(() => new EquipCostumeChangeReq { EquipId = Weapon, SelCostume = 1, SelSlot = 2 }, "Equipment"),
        new(() => Inventory.ReqSkinChange(eEquipParts.Head, Inventory.SkinModelList[0], null), "Worn")
        {
            Given = Gift(eGoodsType.Skin, 101),
        },
        new(() => Inventory.ReqSkinChange(eEquipParts.Head, null, null), "Worn"),
        new(() => new ArmorSoulMakeReq { ArmorSoulId = Soul(1) }, "Souls"),
        new(() => new ArmorSoulPutOnReq { ArmorSoulId = Soul(0), EquipId = SoulBearer(0) }, "Souls", "Equipment"),
        new(() => new ArmorSoulPutOnReq { ArmorSoulId = Soul(1), EquipId = SoulBearer(1) }, "Souls", "Equipment"),
        new(() => new ArmorSoulPutOnReq { ArmorSoulId = Soul(0), EquipId = SoulBearer(1) }, "Souls", "Equipment"),
        new(() => new EquipAwakeningReq { EquipId = Head }, "Equipment", "Items"),
        new(() => new EquipAwakeningReq { EquipId = Weapon, IsAwakeningRetry = true }, "Equipment", "Items")
        {
            // Marks the weapon as awakened once, the state that this retry and the two ability
            // errands after it start from.
            Given = player => player.Account.FindEquipment(Weapon)!.Awakening = 1,
        },
        new(() => new EquipAwakeningAbilityReq { EquipId = Weapon, AbilitySlot = 1 }, "Equipment", "Items"),
        new(() => new EquipAwakeningAbilityReq { EquipId = Weapon, AbilitySlot = 1, UseGold = AbilityPrice }, "Gold"),
    ];

    /// <summary>
    /// Goes through the ways to pay: stacks, adverts, gems, tickets, points, event coins and the
    /// store. The daily offer is bought before the daily offers are replaced, and the arena offer
    /// before the arena is refreshed, as both are read from the current product list. BuyInStore
    /// taps through Play, which keeps this list from being static.
    /// </summary>
    Errand[] Shopping =>
    [
        new(() => Product.OnClickNormalRirerButton(null), "Boxes.Energy1", "Boosts", "Equipment"),
        new(() => Product.OnClickSpecialRirerButton(null), "Boxes.Energy2", "Equipment")
        {
            Given = Gift(eGoodsType.Energy2, 0, Plenty),
        },
        new(() => new RirerTimeOpenReq { FreeOpenCycle = 1 }, "FreeGifts"),
        new(() => new AdRewardGetReq { AdType = (byte)eAdType.DroneBattery }, "Adverts", "Player.DroneBatteryCnt"),
        new(() => new AdRewardGetReq { AdType = (byte)eAdType.Energy1 }, "Boxes.Energy1StackCnt") { Given = DrainStacks },
        new(() => new AdRewardGetReq { AdType = (byte)eAdType.Energy1Team }, "Boxes.Energy1TeamStackCnt"),
        new(() => new RirerEnergy1StackBuyReq { UseCash = Factors.NormalEnergyPurchase[0] }, "Boxes.Energy1StackCnt", "Gems")
        {
            // Drained again, because the advert errand shortly before has just refilled this
            // stack. The team stack is emptied as well, which the next errand relies on.
            Given = DrainStacks,
        },
        new(() => new RirerEnergy1TeamStackBuyReq { UseCash = Factors.NormalEnergyPurchaseTeamMode[0] }, "Boxes", "Gems"),
        new(() => Buy(Factors.ShopFree1Productid), "Equipment"),
        new(() => Buy(1001), "Equipment", "Mileage", "Gems"),
        new(() => Product.BuyProduct(TenPacks(eProductPayMoneyType.Free1Ticket), null), "Shop.Free1Ticket", "Equipment"),
        new(() => Product.BuyProduct(FirstDailyOffer(), null), "Shop.ProductDailyInfos", "Equipment"),
        new(() => new ProductDailyReplaceReq { UseCash = Product.GetDailyRefreshPrice() }, "Shop.ProductDailyInfos", "Gems"),
        new(() => Product.ExchangeGoods(PointsForCoins, 2, Product.ResultExchange), "Player.XCoin", "Mails"),
        new(() => Product.ExchangeGoods(LimitedExchange, 1, null), "Shop.GoodsExchangeCycleHistoryInfos", "Items")
        {
            Given = player => player.Credit(eGoodsType.EventCoin, LimitedExchange.PayGoodsId, LimitedExchange.ExchangePrice),
        },
        new(() => new ProductArenaBuyReq { ApId = ArenaOffer.ApId, EquipId = ArenaOffer.EquipId }, "Shop", "Equipment")
        {
            // Credits exactly the type, id and amount that the offer asks for. The offer is still
            // the same one when the request reads it, since nothing has refreshed the list in
            // between.
            Given = player => player.Credit(ArenaOffer.CostGoodsType, ArenaOffer.CostGoodsId, ArenaOffer.CostGoodsCnt),
        },
        new(() => new ProductArenaRefreshReq { UseCash = Factors.ArenaShopRefresh[1] }, "Shop.ProductArenaInfos", "Gems"),
        new(() => new GachaMileageRewardReq { GachaMileageRewardId = 1 }, "Mileage", "Items")
        {
            // Written straight into the account, so the reward does not depend on how much the
            // purchases above happened to bring.
            Given = player => player.Account.Mileage.Mileage = 100,
        },
        new(SpendTickets, "Items", "Equipment"),
        new(() => BuyInStore(ProductListData.Instance.GetData(2009)!), "Packages", "Player.Cash"),
        new(() => BuyInStore(Product.BattlePassProductInfo!.productData!), "Pass.Stat"),
        new(() => Framework.RequestCoupon("WELCOME", delegate { }), "Mails"),
    ];

    /// <summary>
    /// Some goals are reached by setting the count on the server, others are bought off: the season
    /// quest is first completed at a cost of 0 with its count filled, then skipped for SkipCost.
    /// The claims on the pass rest on the WinPoint set in Lists, and the ranking reward on the 12
    /// battles from PlayRanked. Challenge 1 is replaced before it is completed, so its id is read
    /// anew for the second request.
    /// </summary>
    static Errand[] Progress =>
    [
        new(() => new QuestCompleteReq { QuestIds = QuestsMet }, "Quests"),
        new(() => new ChallengeDailyReplaceReq { Slot = 1, Id = Challenge(1).Id }, "Challenges", "Player.ChallengeDailyReplaceTime"),
        new(() => new ChallengeDailyReplaceReq { Slot = 2, Id = Challenge(2).Id, UseCash = Factors.ChangeChallengeCost }, "Gems"),
        new(() => new ChallengeDailyCompleteReq { Slot = 1, Id = Challenge(1).Id }, "Challenges")
        {
            // The account's list counts from 0 and slots from 1, so entry 0 is meant to be the
            // challenge in slot 1.
            Given = player => player.Account.Challenges[0].Cnt = 1000,
        },
        new(() => new ChallengeDailyCntCompleteReq(), "Challenges.IsDailyCntReward")
        {
            Given = player => player.Account.Challenges.ForEach(challenge => challenge.State = eChallengeState.Complite),
        },
        new(() => SeasonQuest.RequestSeasonQuestComplete(0, null), "SeasonQuest.Id")
        {
            Given = player => player.Account.SeasonQuest.Cnt = Plenty,
        },
        new(() => SeasonQuest.RequestSeasonQuestComplete(SeasonQuest.QuestData!.SkipCost, null), "SeasonQuest.Id", "Gems"),
        new(() => new BattleStarEventNewPopupReq { ScheduleId = PassSeason }, "Pass.Stat"),
        new(() => new BattleStarEventRewardStepReq { ScheduleId = PassSeason, RewardStep = 20 }, "Pass", "Mails"),
        new(() => new BattleStarEventRewardAdReq { ScheduleId = PassSeason, RewardStep = VideoStep }, "Pass"),
        new(() => Web.Request(new MissionModeCompleteReq { Id = MissionModeData.Instance.Rows[0].Id }, _ =>
            Player.MissionModeInfos.Add(Player.missionModeInfos_temp!))),
        new(() => new MissionModeFinishGroupReq { FinishGroup = 1 }, "MissionGroups", "Equipment")
        {
            // One assignment empties the finished groups and marks each row of the mission table
            // as done, so group 1 is complete and not yet claimed.
            Given = player => (player.Account.MissionGroups, player.Account.Missions) =
                ([], [.. player.Tables.MissionMode.Rows.Select(row => new MissionModeInfo { Id = row.Id })]),
        },
        new(ClaimWeekendChallenge, "Weekend") { Given = player => player.Account.Weekend.BattleCnt = 1 },
        new(() => CheckIn.RequestCheckInReward(null), "Player.CheckInRewardDay", "Mails")
        {
            Given = player => player.Info.CheckInRewardedDate = default,
        },
        new(() => CheckIn.RequestMonthlyCheckReward(null), "Month.DayCnt", "Mails")
        {
            Given = player => player.Account.MonthlyCheck.RecvDate = default,
        },
        new(() => CheckIn.RequestRouletteDayGet(isAD: true, null), "Wheel.CntAd", "Mails"),
        new(() => CheckIn.RequestRouletteSpecialAttendAll(CheckIn.RouletteSpecialSchedule!.RewardChangeCost, null), "Wheel", "Gems"),
        new(() => ModelCenter.GachaBoard.RequestGachaBoardNext(null), "Cards.BoardIndex"),
        new(() => ModelCenter.GachaBoard.RequestGachaBoardOpen(3, null), "Cards.OpenBit", "Items"),
        new(() => Dice.RequestEventMarbleReward(null), "Dice.CycleNo", "Items"),
        new(() => League.RequestRankingTwoPlayReward(eRankingTwoPlayRewardType.BattleCnt, null), "Ranking.BattleCntReward"),
        new(() => League.RequestLeagueTwoResultShow(null), "League.State")
        {
            Given = player => player.Account.League.State = eLeagueTwoState.ResultShow_PromotionFail,
        },
    ];

    /// <summary>
    /// RobotId(1) becomes a friend through the ask placed in Lists and gets the gift; the second
    /// errand turns down the first ask that is left. RobotId(2) is added, must show up as connected
    /// to chat, and is deleted only after that. Mails are read, taken and then deleted, in that
    /// order, so their contents are not lost before they are claimed. The last errand expects two
    /// linked accounts and so counts on the Google link before it.
    /// </summary>
    Errand[] Social =>
    [
        new(() => Friends.RequestFriendGameAllow(isAllow: true, RobotId(1), null), "Friends", "Asks"),
        new(() => Friends.RequestFriendGameAllow(isAllow: false, Friends.gameFriendAskInfoList[0].PlayerId, null), "Asks"),
        new(() => Friends.RequestFriendGameLinkAdd(RobotId(2), null), "Friends"),
        new(() => Friends.RequestFriendGameAsk(RobotId(3), _ => Friends.RequestFriendGameList(null)), "Friends"),
        new(() => Friends.RequestMyFriendsConnectionList(null))
        {
            Shows = () => Friends.FindFriend(RobotId(2))!.friendGameInfo.ConnectionType == ePlayerConnectionType.Chat,
        },
        new(() => Friends.RequestFriendGiftSend(RobotId(1), _ => Web.RequestMailList(null)), "Gifts", "Mails"),
        new(() => new FriendGiftPushReq { FriendGiftPush = 1 }, "Player.FriendGiftPush"),
        new(() => Friends.RequestFriendGameDelete(RobotId(2), null), "Friends"),
        new(() => new MailReadReq { MailIdxs = AllMail }, "Mails"),
        new(() => new MailTakeReq { MailIdxs = AllMail }, "Mails", "Gold", "Equipment"),
        new(() => new MailDeleteReq { MailIdxs = AllMail }, "Mails"),
        new(() => Link(Account.TolvanAccountType.GooglePlayGameService)),
        new(() => Link(Account.TolvanAccountType.Facebook)) { Shows = () => Framework.LinkedAccountTypes.Count == 2 },
    ];

    /// <summary>
    /// Comes last because At moves the clock. The lowered SeasonId makes the running ranking look
    /// like an earlier season, so that asking for the list brings mail. For the personal check-in,
    /// 17 May goes back 16 days to 1 May, then on to 1 June at 09:00. Going to the first day before
    /// adding the month avoids short months, where 31 January would become the end of February.
    /// </summary>
    static Errand[] Later =>
    [
        new(() => CheckIn.RequestRouletteDayGet(isAD: false, null), "Wheel.CntFree")
        {
            // Nine hours into the wheel's special day. The special turn in the next errand sets no
            // time of its own and follows on from this one.
            At = () => CheckIn.RouletteInfo!.DateSpecial.AddHours(9),
        },
        new(() => CheckIn.RequestRouletteSpecialGet(null), "Wheel.CntSpecial", "Mails"),
        new(() => Player.RequestPeriodPackageReward([Player.PeriodPackageInfos[0].Idx], null), "Packages", "Gems"),
        new(() => League.RequestRankingTwoList(null), "Mails") { Meanwhile = player => player.RunningRanking()!.SeasonId-- },
        new(() => Web.Request(new GenderChangeReq { HeroId = 1 }, _ => Web.Request(new PlayerInfoReq())), "Hero.Id"),

        // The board of the months that have none of their own.
        new(() => CheckIn.RequestPersonalCheckIn(null), "Player.PersonalCheckInRewardedId", "Mails")
        {
            At = () => Today.AddDays(1 - Today.Day).AddMonths(1).AddHours(9),
        },
    ];

    static MarbleModel Dice => ModelCenter.MarbleModel;

    static int HeroId => Player.CurrentHero!.Id;

    static short PassSeason => Player.BattleStarEventInfo!.ScheduleId;

    static long AbilityPrice => Factors.AwakeningAbilityChangeCostGold[0];

    /// <summary>
    /// The table counts steps from 1 and the bits count from 0: step 1 gives 1, step 5 gives 1
    /// &lt;&lt; 4 = 16.
    /// </summary>
    static uint WeaponGiftBit => 1u << (Factors.EventTutorialWeaponGift[0] - 1);

    /// <summary>
    /// Only steps with an advert reward can be claimed by advert; the first one in the list will
    /// do, and First throws if there is none.
    /// </summary>
    static byte VideoStep => Player.battleStarEventRewardDataList.First(step => step.RewardIdAd != 0).RewardStep;

    /// <summary>
    /// Always the first offer of the latest list, so after a refresh the same property stands for
    /// another offer.
    /// </summary>
    static ProductArenaInfo ArenaOffer => Product.productListRes!.ProductArenaInfos![0];

    static ProductInfo PointsForCoins => Product.GetXcoinProductFromGoodsExchange(eShopCategory.RareTP)![0];

    /// <summary>
    /// Sold-out offers are passed over. Given and the request each look it up, so both must run
    /// before the stock changes.
    /// </summary>
    static Brimzel.Design.GoodsExchange LimitedExchange =>
        Product.GetEventCoinProductInfoList().Find(offer => offer.amountOfStock > 0)!.goodsExchangeData!;

    /// <summary>
    /// The claimable quests come from the count that Lists adds on the server. The ids are narrowed
    /// to short because the request carries them so.
    /// </summary>
    static List<short> QuestsMet =>
        [.. Player.QuestList.Where(line => line.IsGetReceiveState()).Select(line => (short)line.GetCurrentQuest()!.Id)];

    /// <summary>
    /// Built anew at each read, so it takes in the mails that earlier errands brought and drops
    /// those that are gone.
    /// </summary>
    static List<long> AllMail => Player.MailInfos.ConvertAll(mail => mail.Idx);

    /// <summary>
    /// Credits the server's player only. The client's schedules for the card board and the dice
    /// must be loaded by then, as the last two lines read the kind of coin from them.
    /// </summary>
    static void Stock(Server.Player player)
    {
        eGoodsType[] means =
        [
            eGoodsType.FreeGold, eGoodsType.FreeCash, eGoodsType.XCoin, eGoodsType.AwakeningModuleGear,
            eGoodsType.AwakeningModuleArmor, eGoodsType.AbilityChangeModule,
        ];
        player.GrantListed(means.Select(type => Goods.Of(type, 0, Plenty)));
        // Each row of the armour table is credited, so errands can pick an item by its row, as
        // SoulBearer does, and find it owned.
        player.GrantListed(player.Tables.Armor.Rows.Select(armor => Goods.Of(eGoodsType.Equip, armor.Id, 1000)));
        // The weapon gets far more, because levelling and the exchange for XCoin both draw on it.
        player.Credit(eGoodsType.Equip, Weapon, 100_000);
        player.Credit((eGoodsType)ModelCenter.GachaBoard.ScheduleData!.PaymentType, ModelCenter.GachaBoard.ScheduleData.CoinId, 100);
        player.Credit((eGoodsType)Dice.ScheduleData!.PaymentType, Dice.ScheduleData.PaymentCoinId, 100);
    }

    /// <summary>
    /// Returns the action and credits nothing yet; the errand decides when it runs.
    /// Gift(eGoodsType.Paint) credits one piece with id 0.
    /// </summary>
    static Action<Server.Player> Gift(eGoodsType type, int id = 0, int count = 1) => player => player.Credit(type, id, count);

    /// <summary>
    /// Empties both stacks, so a refill by advert or by gems has room and shows as a change.
    /// </summary>
    static void DrainStacks(Server.Player player) =>
        player.Account.Boxes.Energy1StackCnt = player.Account.Boxes.Energy1TeamStackCnt = 0;

    /// <summary>
    /// Replaces the whole Info, so whatever was counted before is gone. The battle count is what
    /// the ranking reward in Progress is claimed on.
    /// </summary>
    static void PlayRanked(Server.Player player) =>
        player.RunningRanking()!.Info = new() { League = (byte)Factors.BattleclashAvailableLeague, BattleCnt = 12, Point = 5000 };

    /// <summary>
    /// Counts from the end: 1 is the last robot, 3 the third from last. 0 would point past the end
    /// and throw.
    /// </summary>
    long RobotId(int fromLast) => Play.Servers.Tables.Robot.Rows[^fromLast].Id;

    static int Soul(int index) => ArmorSoulsData.Instance.Rows[index].Id;

    /// <summary>
    /// Takes items with room for at least one soul, in table order, so 0 and 1 are two different
    /// rows. ElementAt throws if there are too few.
    /// </summary>
    static int SoulBearer(int index) => ArmorData.Instance.Rows.Where(armor => armor.ArmorSoulCount > 0).ElementAt(index).Id;

    static Brimzel.Character.EquipmentModel Item(int id) => Inventory.GetEquipmentModel(id)!;

    /// <summary>
    /// Searches by slot number and not by position, and in the current list, so after a replacement
    /// it gives the new challenge in that slot.
    /// </summary>
    static ChallengeDailyInfo Challenge(int slot) => Player.ChallengeList!.DailyInfos!.Find(challenge => challenge.Slot == slot)!;

    static void Buy(int productId) => Product.BuyProduct(ProductListData.Instance.GetData(productId)!, null);

    /// <summary>
    /// The sale is built from one product row and only the means of payment is set here, so the
    /// same pack can be bought in another way.
    /// </summary>
    static ProductInfo TenPacks(eProductPayMoneyType payment) =>
        new(ProductListData.Instance.GetData(1015)!) { payMoneyType = payment };

    static ProductInfo FirstDailyOffer()
    {
        var offer = Product.productListRes!.ProductDailyInfos![0];
        // A daily offer names an item and a condition row. Quantity, money and price stand in that
        // row, so the sale is put together here from its Step1 columns.
        var steps = ProductDailyConditionData.Instance.GetData(offer.PdcId)!;
        return new()
        {
            productSaleType = eProductSaleType.DailyTP,
            equipId = offer.EquipId,
            equipCnt = (ushort)steps.Step1Quantity,
            payMoneyType = (eProductPayMoneyType)steps.Step1MoneyType,
            price = steps.Step1Cost,
        };
    }

    static void SpendTickets()
    {
        var tickets = Inventory.GetInvenItems(eInventoryCategory.SelectableReward)[0];
        var choice = SelectableRewardData.Instance.GetData(tickets.referenceId)!.OptionReward2;
        // Spends the whole pile on the second option in one request; the count has to match what
        // is held, so it is read from the item itself.
        Inventory.RequestSelectableRewardItemUse(tickets.referenceId, [new() { RewardId = choice, Cnt = tickets.count }], null);
    }

    /// <summary>
    /// The callback marks the reward as taken in the client's model, and only once the answer has
    /// come.
    /// </summary>
    static void ClaimWeekendChallenge() => Web.Request(
        new WeekendBZSpecialChallengeCompleteReq { WBZSpecialChallengeType = eWBZSpecialChallengeType.BattleCnt },
        _ => Player.BattleCntRewarded = 1);

    void BuyInStore(Brimzel.Design.ProductList product)
    {
        // The purchase waits for the store's window, so the tap has to follow the request; without
        // it nothing would be paid.
        Product.RequestBuyProduct_Real(new ProductInfo(product), null);
        Play.Tap("confirmPurchase");
    }

    void Link(Account.TolvanAccountType platform)
    {
        // Answers YES to whatever the account dialog asks, so the linking goes on, and the sign-in
        // is then finished by creating the identity.
        Account.LoginAccount(platform, (_, _, _, _, _, answer) => answer(Account.SelectButton.YES), delegate { }, null, false);
        Play.CreateIdentity("Mira");
    }
}
