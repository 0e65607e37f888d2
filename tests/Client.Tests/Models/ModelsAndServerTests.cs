/*
 * Plays the client's models against a local server and checks that what they work out by
 * themselves equals what the server has booked. The constructor starts the servers on a clock that
 * stands still, signs in, creates a hero and fetches the start-up answers. In the long test Earn
 * credits the account, PlayADay buys and claims, and Describe turns the models into text; Refill
 * then empties the models and fetches everything again, and the second text must equal the first.
 * Send and Settle wait until the connection is idle, so that no answer is outstanding when the
 * models are read. Both sources of chance have fixed seeds.
 */
using Tolvan;
using TolvanGame;
using static ModelCenter;
using LocalServers = Server.LocalServers;

namespace Client.Tests;

/// <summary>What the client works out after each answer must be what the server has booked.</summary>
public sealed class ModelsAndServerTests : ModelTest
{
    readonly StandingClock clock = new();
    readonly LocalServers servers;
    readonly Random chance = new(7);
    /// <summary>
    /// The requests that the server has granted at least once, kept to prove that the long test did
    /// more than collect refusals.
    /// </summary>
    readonly HashSet<ProtocolId> granted = [];

    public ModelsAndServerTests()
    {
        servers = LocalServers.StartAsync(Path.Combine(DataFolder, "server"), clock: clock, seed: 1, log: _ => { }).Result;
        ProjectSettings.GateAddress = servers.GateAddress;
        Node.Spawn("DialogManager").OutlivesScenes = true;
        // Each step starts from the callback of the one before: service status, handshake, then
        // sign-in.
        Web.CheckServiceStatus(_ => Web.webClient!.RequestHandshake2(Web.ClientVersion.ToArray(), "English",
            (_, _, _) => Web.webClient.RequestAuth(false, null)));
        // Idle alone would not do, since the connection may be idle before the sign-in has given a
        // Suid.
        Await(() => Web.webClient is { Suid: not 0, IsIdle: true });
        Send(new HeroCreateReq { HeroId = 1, gearId = 10820, headId = 20411, bodyId = 20412, capeId = 20413 });
        Refill();
    }

    [Fact]
    public void TheStartUpAnswersFillTheModels()
    {
        // Refill does not ask for the ranking, which the schedule checked below depends on.
        Send(new RankingTwoListReq());
        Guide.GuideCheckAll();

        object?[] held =
        [
            Player.CurrentHero?.EquippedGear, Player.IconList, Player.DroneList, Player.ChallengeList,
                Player.GameModeChallengeSchedule,
            Player.currentBattleStarEventScheduleData, Product.BattlePassProductInfo, Product.VipInfo?.vipGrade,
                League.MyLeagueTwoData,
            League.rankingTwoSchedule, SeasonQuest.QuestData, CheckIn.RouletteInfo, CheckIn.MonthlyCheckEventInfo,
            GachaBoard.ScheduleData, ModelCenter.MarbleModel.ScheduleData, Friends.GetFriendGameListRes(),
        ];
        Assert.All(held, Assert.NotNull);
        Assert.True(Etc.IsOpenContents(eContentsOpenType.Arena) && League.IsProcessRankingTwo && Guide.CheckGuideAll());
    }

    [Fact]
    public void AfterDaysOfBuyingAndClaimingTheModelsEqualThoseOfAFreshSignIn()
    {
        for (var day = 0; day < 40; day++)
        {
            Earn();
            // Earn changes the account on the server alone. Without this the models would not know
            // of the credit and would differ for a reason that is not theirs.
            Refill();
            PlayADay();
            // Taken as text before the Refill, so that the fresh answers cannot change it.
            var workedOut = Describe();

            Refill();
            Assert.Equal(Describe(), workedOut);
            Assert.False(DialogManager.IsShowIndicator);
            clock.Now = clock.Now.AddDays(1);
        }

        // Guards against a run in which the server refused everything, where both texts would
        // agree without proving much.
        Assert.Superset(new HashSet<ProtocolId> { ProtocolId.MailTake, ProtocolId.EquipLvUp, ProtocolId.QuestComplete }, granted);
    }

    protected override void End() => servers.Dispose();

    /// <summary>
    /// One line of text for each fact, so that a failed comparison shows which one differs. Lists
    /// whose order carries no meaning here are sorted; quests and products are not, so for them the
    /// order is compared too.
    /// </summary>
    internal static string[] Describe() =>
    [
        $"gold {Player.PlayerInfo.Gold}+{Player.PlayerInfo.FreeGold} gems {Player.PlayerInfo.Cash}+{Player.PlayerInfo.FreeCash}",
        $"coins {Inventory.XCoin} energy {Inventory.Energy1} {Inventory.Energy2} batteries {Inventory.Battery} {Player.ChatAll}",
        $"level {Player.Level} {Player.Expe} {Player.LevelRewarded} mileage {Player.GachaMileage.Mileage}",
        $"season {SeasonQuest.Info!.Id} {SeasonQuest.Info.Cnt} board {GachaBoard.Info!.OpenBit} dice {ModelCenter.MarbleModel.Info!.BlockNo}",
        .. Inventory.AllEquipment.Select(item => $"equipment {item.Id} {item.Level} {item.Count}").Order(),
        .. Inventory.InvenItems.Select(item => $"item {item.goodsType} {item.referenceId} {item.count}").Order(),
        .. Inventory.SkinModelList.Select(skin => $"skin {skin.skinData!.Id}").Order(),
        .. Player.QuestList.Select(line => $"quest {line.Category} {line.CondV1} {line.DoValue} {line.questInfo.CompletedStep}"),
        .. Player.DroneList!.Drones!.Select(drone => $"drone {drone.Id}").Order(),
        .. Player.BoostInfos.Select(boost => $"boost {boost.Id} {boost.Cnt}").Order(),
        .. Player.EmoticonIds.Select(id => $"emoticon {id}").Order(),
        .. Friends.gameFriendInfoList.Select(friend => $"friend {friend.PlayerId}").Order(),
        .. Product.ListOnSale(eShopCategory.None).Select(product => $"product {product.productId} {product.amountOfStock}"),
    ];

    static void Settle() => Await(() => Web.webClient!.IsIdle);

    void Earn() => servers.Accounts.Change(Player.PlayerId, player =>
    {
        player.Credit(eGoodsType.Gold, 0, 500);
        player.Credit(eGoodsType.FreeGold, 0, 20_000);
        player.Credit(eGoodsType.FreeCash, 0, 5000);
        player.Credit(eGoodsType.XCoin, 0, 3000);
        player.Credit(eGoodsType.Energy1, 0, 100);
        // The coin depends on the board's running schedule, so it is read from there; the models
        // must have been filled before.
        player.Credit((eGoodsType)GachaBoard.ScheduleData!.PaymentType, GachaBoard.ScheduleData.CoinId, 50);
        player.Credit(eGoodsType.EventCoin, ModelCenter.MarbleModel.ScheduleData!.PaymentCoinId, 2);
    });

    void PlayADay()
    {
        // Copied to an array, as the purchases below change what is on sale.
        var offers = Product.ListOnSale(eShopCategory.None).Where(product => !product.isSoldout && !product.isLock).ToArray();
        chance.Shuffle(offers);
        foreach (var offer in offers.Take(12))
        {
            Product.BuyProduct(offer, null);
            Settle();
        }

        Assert.NotNull(Product.lastBuyProduct);
        // Nothing waits between these calls; the first Send further down waits until the
        // connection is idle.
        Product.ExchangeGoods(Product.GetXcoinProductFromGoodsExchange(eShopCategory.NormalTP)![0], 2, null);
        Product.OnClickNormalRirerButton(null);
        CheckIn.RequestCheckInReward(null);
        CheckIn.RequestRouletteDayGet(isAD: false, null);
        GachaBoard.RequestGachaBoardOpen((sbyte)(GachaBoard.Info!.OpenCnt() + 1), null);
        ModelCenter.MarbleModel.RequestEventMarbleReward(null);
        Friends.RequestFriendGameAllow(isAllow: true, Friends.gameFriendAskInfoList.ConvertAll(ask => ask.PlayerId), null);
        Send(new RirerTimeOpenReq { FreeOpenCycle = (sbyte)(Player.CurrentFreeRirer() + 1) });
        Send(new MailTakeReq { MailIdxs = Player.MailInfos.ConvertAll(mail => mail.Idx) });
        // The list is made before the first request goes out, because each answer changes the very
        // equipment that is being gone through.
        foreach (var item in Inventory.AllEquipment.Where(item => item.IsReadyForUpgrade()).Take(5).ToList())
            Send(new EquipLvUpReq { EquipId = item.Id, EquipLv = (short)(item.Level + 1) });

        // Only lines whose goal is reached and not yet claimed are sent, each with the quest it
        // currently stands at.
        Send(new QuestCompleteReq
        {
            QuestIds =
            [.. Player.QuestList.Where(line => line.IsGetReceiveState()).Select(line => (short)line.GetCurrentQuest()!.Id)]
        });
        Send(new PlayerLvUpRewardReq { Lvs = [Player.Level] });
    }

    void Refill()
    {
        // Emptied first, so that nothing the client worked out can survive and hide a difference.
        ReleaseInstance();
        Send(new PlayerInfoReq());
        Send(new StartInfoSetReq());
        Send(new MailListReq());
    }

    void Send(Protocol request)
    {
        Web.Request(request, answer =>
        {
            // A refusal is no failure here: the day goes on, and only granted requests are noted.
            if (answer.Succeeded)
                granted.Add(request.ProtocolId);
        });
        Settle();
    }

    sealed class StandingClock : TimeProvider
    {
        public DateTime Now { get; set; } = Noon;

        /// <summary>
        /// The conversion takes the offset from the DateTime's kind, so Now has to be UTC. Noon is,
        /// and AddDays keeps the kind.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => Now;
    }
}
