/*
 * Plays 40 days in the lobby and checks that the models the client kept up to date equal those of
 * a fresh sign-in. A day runs as `PassMidnight`, `Earn`, `Shop`, `VisitEvents` and `Claim`, in
 * that order, because the mails of `Earn` pay for the rest and its first requests load the event
 * schedules. The errands go through `Do`, which gives the client time to take in the answer before
 * the next one reads the models. `chance` drives the hours and the purchases, and `sent` records
 * which requests really took place.
 */
using Tolvan;
using TolvanGame;
using static ModelCenter;
using Goods = Server.Goods;

namespace Client.Tests;

/// <summary>
/// A player who never leaves the lobby: nothing is fetched but what its timers fetch at midnight and its pages when they open.
/// What the client has worked out by the end must be what the server has booked.
/// </summary>
public sealed class LongStayTests : WholeGameTest
{
    /// <summary>Beyond a month, a pass season and a festival.</summary>
    const int Days = 40;

    /// <summary>
    /// The fixed seed repeats the same hours and purchases in a rerun, so a failure can be followed
    /// up.
    /// </summary>
    readonly Random chance = new(7);
    /// <summary>
    /// Filled by the handler that the test attaches after entering the lobby, so requests of the
    /// first sign-in are not in it.
    /// </summary>
    readonly HashSet<ProtocolId> sent = [];

    static MarbleModel Dice => ModelCenter.MarbleModel;

    [Fact]
    public void AfterWeeksOfEarningBuyingAndClaimingTheModelsEqualThoseOfAFreshSignIn()
    {
        // The welcome mail is so old that it runs out meanwhile.
        Play.EnterLobbyAs(player => player.Account.Mails.ForEach(mail =>
            mail.RecvDate = mail.RecvDate.AddDays(Days / 2 - FactorREFData.Instance.data.MailStoragePeriod)));
        // Attached to the client in use now.
        WebManager.Instance.webClient!.Processing += answered => sent.Add(answered.Protocol.ProtocolId);
        for (var day = 0; day < Days; day++)
        {
            PassMidnight();
            Earn();
            Shop();
            VisitEvents();
            Claim();
            // The log is taken and searched daily, so a refused request fails the test on the day
            // it happens and not at the final comparison.
            Assert.DoesNotContain(TakeLog(LogLevel.Info), line => line.Contains("Refused"));
        }

        // The last day's boards are taken here, or the home page of the fresh sign-in would take them.
        PassMidnight();
        VisitEvents();
        var picture = ModelPicture.Take();
        Play.RestartClient();
        Play.EnterLobby();

        ModelPicture.AssertStill(picture, $"After {Days} days");
        // Guards against an empty success: equal models mean little if the random course never
        // made these requests.
        Assert.Superset(
            new HashSet<ProtocolId>
            {
                ProtocolId.ProductBuy, ProtocolId.MailTake, ProtocolId.MailDelete, ProtocolId.EquipLvUp, ProtocolId.QuestComplete,
                ProtocolId.PlayerLvUpReward, ProtocolId.RouletteSpecialGet, ProtocolId.GachaBoardNext, ProtocolId.EventMarbleReward,
            },
            sent);
    }

    void PassMidnight()
    {
        // The upper bound of `Next` is exclusive, so the jump ends between 1 and 22 o'clock of the
        // next day. The hours differ, so no errand relies on a fixed time of day.
        Play.Skip(GameConfig.NowTime.Date.AddDays(1).AddHours(chance.Next(1, 23)) - GameConfig.NowTime);
        // A little more than a second of running play gives the timers their turn before the
        // errands start.
        Play.Seconds(1.1);
    }

    /// <summary>The day's winnings come by mail, which is the one way to earn without leaving the lobby.</summary>
    void Earn()
    {
        // The board and the dice are asked for first, because the mail below reads the kinds of
        // coin from their schedules.
        Do(() => ModelCenter.GachaBoard.RequestGachaBoardInfo(null));
        Do(() => Dice.RequestEventMarbleInfo(null));
        // The mail is written straight into the account on the server, so the client knows nothing
        // of it until it asks for the list.
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Mail(eMailType.PushReward,
        [
            Goods.Of(eGoodsType.Gold, 0, 500), Goods.Of(eGoodsType.FreeGold, 0, 20_000), Goods.Of(eGoodsType.FreeCash, 0, 5000),
            Goods.Of(eGoodsType.XCoin, 0, 3000), Goods.Of(eGoodsType.Energy1, 0, 200),
            Goods.Of((eGoodsType)ModelCenter.GachaBoard.ScheduleData!.PaymentType, ModelCenter.GachaBoard.ScheduleData.CoinId, 50),
            Goods.Of(eGoodsType.EventCoin, Dice.ScheduleData!.PaymentCoinId, 2),
        ]));
        Do(() => WebManager.Instance.RequestMailList(null));
        // Takes every mail in the list just fetched, by index.
        Send(new MailTakeReq { MailIdxs = Player.MailInfos.ConvertAll(mail => mail.Idx) });
    }

    void Shop()
    {
        Do(() => Product.ExchangeGoods(Product.GetXcoinProductFromGoodsExchange(eShopCategory.NormalTP)![0], 2, null));
        Do(() => Product.OnClickNormalRirerButton(null));
        for (var purchase = 0; purchase < 8; purchase++)
        {
            // The offers are listed anew for each purchase, since the one before may have sold
            // something out. At least one offer has to remain for the random pick.
            var offers = Product.ListOnSale(eShopCategory.None).FindAll(IsWalletOffer);
            Do(() => Product.BuyProduct(offers[chance.Next(offers.Count)], null));
        }

        // Lets through what the purse can pay for now: not sold out, not locked, and paid neither
        // with real money nor by watching a video.
        static bool IsWalletOffer(ProductInfo offer) => offer is
        {
            isSoldout: false,
            isLock: false,
            payMoneyType: not (eProductPayMoneyType.Real or eProductPayMoneyType.Ad),
            productSaleType: not (eProductSaleType.WBZSpecialOffer or eProductSaleType.WBZPopupOffer),
            productData.Product1Type: not (short)eGoodsType.HeroGenderChange,
        };
    }

    void VisitEvents()
    {
        Do(() => CheckIn.RequestCheckInReward(null));
        // With no monthly event loaded the left side is null, which also differs from the current
        // month, so the first visit asks too. Later it asks only when the month has changed.
        if (CheckIn.CurrentMonthlyCheckEventData?.ScheduledStartTime.Month != GameConfig.NowTime.Month)
            Do(() => CheckIn.RequestMonthlyCheckEventInfo(null));

        Do(() => CheckIn.RequestMonthlyCheckReward(null));
        if (CheckIn.IsReadyForCheck(CheckInModel.eType.PersonalCheck))
            Do(() => CheckIn.RequestPersonalCheckIn(null));

        Do(() => CheckIn.RequestRouletteDayGet(isAD: false, null));
        // The special turn is taken only on the day that the roulette information names. This is
        // read after the daily turn, whose answer may have changed it.
        if (CheckIn.RouletteInfo!.DateSpecial == GameConfig.NowTime.Date)
            Do(() => CheckIn.RequestRouletteSpecialGet(null));

        Do(() => ModelCenter.GachaBoard.RequestGachaBoardNext(null));
        // Opens the cell after those already open; the count is read once the request for the next
        // board has been dealt with.
        Do(() => ModelCenter.GachaBoard.RequestGachaBoardOpen((sbyte)(ModelCenter.GachaBoard.Info!.OpenCnt() + 1), null));
        Do(() => Dice.RequestEventMarbleReward(null));
        Send(new RirerTimeOpenReq { FreeOpenCycle = (sbyte)(Player.CurrentFreeRirer() + 1) });
        Send(new AdRewardGetReq { AdType = (byte)eAdType.DroneBattery });
    }

    void Claim()
    {
        // `ToList` fixes the choice before the upgrades change what is ready.
        foreach (var item in Inventory.AllEquipment.Where(item => item.IsReadyForUpgrade()).Take(3).ToList())
        {
            // An item without a next course gives null, and a comparison with null is false, so
            // nothing is sent. The gold is read for each item, because the upgrade before has
            // reduced it.
            if (item.GetNextTrainingCourseData()?.RequireCost <= Inventory.Gold)
                Send(new EquipLvUpReq { EquipId = item.Id, EquipLv = (short)(item.Level + 1) });
        }

        // The finished quests go out in one request, and none is sent when the list is empty.
        if (Player.QuestList.FindAll(line => line.IsGetReceiveState()) is { Count: > 0 } met)
            Send(new QuestCompleteReq { QuestIds = met.ConvertAll(line => (short)line.GetCurrentQuest()!.Id) });

        if (Player.Level > Player.LevelRewarded)
            Send(new PlayerLvUpRewardReq { Lvs = [Player.Level] });

        var rounds = SeasonQuest.Info!.CompletedCnt;
        // The price is worked out from the current quest and the completed rounds, just before the
        // request that spends it.
        var skipPrice = SeasonQuestScaling.SkipPrice(SeasonQuest.QuestData!, FactorREFData.Instance.data, rounds);
        Do(() => SeasonQuest.RequestSeasonQuestComplete(skipPrice, null));
    }

    void Send(Protocol request) => Do(() => WebManager.Instance.Request(request));

    /// <summary>
    /// Runs one errand, lets a frame pass and clears the popups, so that dialogs do not pile up
    /// over 40 days.
    /// </summary>
    void Do(Action errand)
    {
        errand();
        Play.Seconds(FrameTime);
        DialogManager.Instance.ClearPopupPool();
    }
}
