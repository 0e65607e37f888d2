/*
 * Tests `Guide`, which turns the state of the other models into lobby markers and into lines of
 * the helper. The constructor brings the models to a state in which the tested markers are dark,
 * so whatever lights up later comes from the test's own step. One theory runs the whole `Markers`
 * table; the remaining tests follow single cases through notifications, through
 * `CheckOutGuideHelper` and through a restart. Changes are made on the models or by received
 * answers, then read back with `Guide.MarkOf` or `ActiveLines`.
 */
using Tolvan;
using TolvanGame;
using static ModelCenter;

namespace Client.Tests;

/// <summary>What lights each marker of the lobby, what puts it out, and the helper's lines.</summary>
public sealed class GuideTests : ModelTest
{
    /// <summary>
    /// An active mark with count 0, for markers that only say yes or no.
    /// </summary>
    static readonly GuideMark Lit = new(0, IsActive: true);

    /// <summary>
    /// The lambdas run only when a test calls them, so this static table can name models that are
    /// set up anew for a test. The counts show what is counted: of three mails, the one with
    /// default state and the one in state 1 with goods make 2, while state 1 without goods adds
    /// nothing. Level 4 shows 3, one for each of levels 2 to 4. `PutOut` has to undo exactly the
    /// reason that `Light` gave, or the last assertion of the theory fails.
    /// </summary>
    static readonly Dictionary<eGuideType, Marker> Markers = new()
    {
        [eGuideType.Mail] = new(
            () => Player.SetMailList([new(), new() { State = 1, Goodstype3 = 1 }, new() { State = 1 }]),
            new(2, true),
            () => Player.SetMailList([new() { State = 2, Goodstype1 = 1 }])),
        [eGuideType.Challenge] = new(
            () => Player.ChallengeList = new() { DailyInfos = [Challenge(missing: 0), Challenge(missing: 1)] },
            new(1, true),
            () => Player.ChallengeList!.DailyInfos![0].State++),
        [eGuideType.SeasonQuest] = new(() => SeasonQuest.SetCount(int.MaxValue), Lit, () => SeasonQuest.AddCount(-1)),
        [eGuideType.UserLevel] = new(() => Player.SetLevel(4, false), new(3, true), () => Player.SetRecievedLeveRewarded(4)),
        [eGuideType.Drone] = new(() => Player.AddDrone(102), new(1, true), () => Guide.RemoveData(eGuideType.Drone, 102)),
        [eGuideType.Inventory] = new(
            () => Inventory.AddGoods([Goods(eGoodsType.Paint, 0), Goods(eGoodsType.Paint, 0)]),
            new(1, true, IsNew: true),
            () => Inventory.CheckInventoryItemState(Inventory.InvenItems[0])),
        [eGuideType.Equipment] = new(
            () => Inventory.AddEquipmentModel(GameConfig.DefaultHeadId, 1000), new(1, true), () => Inventory.HeadList[0].Count = 0),
        [eGuideType.UserBuff] = new(
            () => Player.AddBoost(1, 1), Lit with { IsNew = true }, () => Player.UseBoost(eBoostCategory.Energy1)),
        [eGuideType.NewMap] = new(() => Guide.NewMap = eNewMap.None, Lit, () => Guide.NewMap = ~eNewMap.None),
        [eGuideType.ShopRefreshDaily] = new(
            () => Guide.CheckDailyProductDate.isNew = true, Lit, () => Guide.CheckDailyProductDate.isNew = false),
        [eGuideType.ShopHaveFree1Ticket] = new(
            () => Product.SetProductList(new() { Free1Ticket = 1 }), Lit, () => Product.UseFree1Ticket()),
        [eGuideType.ShopDailyGem] = new(
            () => Etc.CheckGoldGemTabDate = Noon.AddDays(-1),
            Lit,
            () => Product.ApplyData(new ProductBuyRes { ProductId = ProductModel.dailyGemProductID })),
        [eGuideType.ShopDailyDroneBattery] = new(() => GameConfig.ServerTime = Noon.AddDays(1), Lit, SeeGoodsTab),
        [eGuideType.XCoinRefreshTP] = new(
            () => Guide.CheckInXCoinTPTime = Noon, Lit, () => Guide.CheckInXCoinTPTime = Product.xCoinTpProductMinTime!.Value),
        [eGuideType.RefreshDailyEventShop] = new(
            () => Guide.CheckInDailyEventShop = Noon, Lit, () => Guide.CheckInDailyEventShop = Product.dailyEventShopMinTime!.Value),
    };

    /// <summary>A player who has seen everything.</summary>
    public GuideTests()
    {
        // The snapshot comes first, since the lines after it change models that it fills. Each of
        // them then removes one reason for a marker: empty lists, the first season quest, tabs
        // seen now or at noon, and check-in times at the far end of the calendar.
        Receive(Snapshot());
        Receive(new StartInfoSetRes { InvenItemListRes = new(), DroneListRes = new() });
        Product.SetProductList(new());
        SeasonQuest.SetInfo(new() { Id = SeasonQuestData.Instance.Rows[0].Id });
        SeeGoodsTab();
        Etc.CheckGoldGemTabDate = Noon;
        // The complement gives a value that differs from `None`, and `None` is what lights this
        // marker.
        Guide.NewMap = ~eNewMap.None;
        Guide.CheckInXCoinTPTime = Guide.CheckInDailyEventShop = DateTime.MaxValue;
    }

    /// <summary>
    /// Taken from the table's keys, so a new entry in `Markers` becomes a test case by itself.
    /// </summary>
    public static TheoryData<eGuideType> Types => [.. Markers.Keys];

    [Theory]
    [MemberData(nameof(Types))]
    public void AMarkerShowsForAsLongAsItsReasonLasts(eGuideType type)
    {
        var marker = Markers[type];
        // A marker that was lit from the start would make the next assertion worthless, so
        // darkness is checked first.
        Assert.False(Guide.MarkOf(type).IsActive);

        marker.Light();
        Assert.Equal(marker.Shows, Guide.MarkOf(type));

        marker.PutOut();
        Assert.False(Guide.MarkOf(type).IsActive);
    }

    [Fact]
    public void ANewDaysChallengesLightTheirMarkerOnlyWhenItIsNotified()
    {
        List<GuideMark> told = [];
        Guide.OnGuideChallenge.Add(told.Add);
        // On the unchanged day the check finds nothing, yet it still tells the listener; that is
        // the `default` entry at the head of `told`.
        Assert.False(Guide.CheckChallengeList(notify: true));

        GameConfig.ServerTime = Noon.AddDays(1);

        // The tuple is evaluated from left to right, so the silent check comes first. It returns
        // false and tells nobody, and it must not use up the news: the notified check after it
        // still returns true. Together with the first call this makes two entries in `told`, not
        // three.
        Assert.Equal((false, true), (Guide.CheckChallengeList(notify: false), Guide.CheckChallengeList(notify: true)));
        Assert.Equal([default, new(0, true, IsNew: true)], told);
    }

    [Fact]
    public void AFollowedLineOfTheHelperWakesOnlyWithANewNumber()
    {
        Player.SetMailList([new()]);
        Player.SetLevel(2, false);
        Guide.CheckOutGuideHelper(eGuideHelperType.Mail);
        // The number of mails is still 1, the number that was followed, so telling it again leaves
        // the line asleep. Only the level line remains, with 1 for level 2.
        Guide.CheckMailList(notify: true);
        Assert.Equal([(eGuideHelperType.UserLevel, 1)], ActiveLines());

        Player.SetRecievedLeveRewarded(2);
        Guide.CheckUserLevelGetReward(notify: true);
        Assert.Empty(ActiveLines());

        Player.SetLevel(3, false);
        Player.SetMailList([new(), new()]);
        // Two mails differ from the followed 1 and wake the mail line. The level line shows 1
        // again because level 3 is one above the rewarded level 2.
        Assert.Equal([(eGuideHelperType.Mail, 2), (eGuideHelperType.UserLevel, 1)], ActiveLines());
    }

    [Fact]
    public void TheNextThingWakesALineOfTheHelperThoughItIsTheOnlyOneAgain()
    {
        Player.SetMailList([new()]);
        // Emptying the list takes the number down to 0, so the following 1 counts as new although
        // it equals the number before.
        Player.SetMailList([]);
        Assert.Empty(ActiveLines());
        Player.SetMailList([new()]);
        Assert.Equal([(eGuideHelperType.Mail, 1)], ActiveLines());
    }

    /// <summary>A start tells the friends first, and only then who asks to be one.</summary>
    [Fact]
    public void AFollowedLineOfTheHelperSleepsThroughTheNextStart()
    {
        Start();
        Guide.CheckOutGuideHelper(eGuideHelperType.Friends);
        // The engine and the models start over here, but what the player followed has to outlast
        // that.
        RestartEngine();
        Prepare();
        Start();
        Assert.Empty(ActiveLines());

        // One answer carries an empty list of friends and one asker. Told in that order, the
        // number goes through 0 before it reaches 1, and passing through 0 is what wakes a line in
        // the mail test above. The line must stay asleep all the same.
        static void Start() => Receive(new StartInfoSetRes
        {
            FriendGameListRes = new() { FriendGameInfos = [] },
            FriendGameAskListRes = new() { FriendGameAskInfos = [new()] },
        });
    }

    [Fact]
    public void WhatTheInventoryDoesNotListLightsNoMarker()
    {
        // The event coin is something the inventory does not list, and the one paint is used up
        // again in the next step, so neither leaves a mark.
        Inventory.AddGoods([Goods(eGoodsType.EventCoin, 1001), Goods(eGoodsType.Paint, 0)]);
        Inventory.UseInventoryItem(eGoodsType.Paint, 0, 1);
        Assert.Equal([default, default], new[] { eGuideType.Inventory, eGuideType.Equipment }.Select(Guide.MarkOf));
    }

    [Fact]
    public void TheRoundsPrizeWaitsInMarkAndLineUntilItIsClaimed()
    {
        var first = SeasonQuestData.Instance.Rows[0];
        // The last quest of the set stands for the round's prize. Having it as the current quest
        // is enough to light the marker, and the line carries its `Order` as number.
        var prize = SeasonQuestData.Instance.GetLastQuestData(first.SeasonQuestSet)!;
        SeasonQuest.SetInfo(new() { Id = prize.Id });
        Assert.True(Guide.MarkOf(eGuideType.SeasonQuest).IsActive);
        Assert.Equal([(eGuideHelperType.SeasonQuest_Reward, prize.Order)], ActiveLines());

        // The answer names the first quest as the next one, with one round completed, and that
        // ends both the marker and the line.
        Receive(new SeasonQuestCompleteRes { SeasonQuestInfo_Next = new() { Id = first.Id, CompletedCnt = 1 } });
        Assert.False(Guide.MarkOf(eGuideType.SeasonQuest).IsActive);
        Assert.Empty(ActiveLines());
    }

    [Fact]
    public void TheLineOfTheDailyVideosStaysUntilTheLastIsWatched()
    {
        var steps = ProductDailyConditionData.Instance.Rows[0];
        // The row of the loaded table is changed in place, so that the second step is paid with a
        // video. With `BuyCnt` 1 the offer stands at that step.
        steps.Step2MoneyType = (byte)eProductPayMoneyType.Ad;
        Product.SetProductList(new() { ProductDailyInfos = [new() { EquipId = 7, PdcId = (byte)steps.Id, BuyCnt = 1 }] });

        // Following this line does not put it to sleep while a video is left; it stays active with
        // number 1.
        Guide.CheckOutGuideHelper(eGuideHelperType.ShopDaily_Ad);
        Assert.Equal([(eGuideHelperType.ShopDaily_Ad, 1)], ActiveLines());

        // The purchase is matched to the offer by `EquipId` 7. Once it is booked no video is left,
        // and the line goes out.
        Product.ApplyData(new ProductBuyRes { ProductSaleType = eProductSaleType.DailyTP, EquipId = 7 });
        Guide.CheckOutGuideHelper(eGuideHelperType.ShopDaily_Ad);
        Assert.Empty(ActiveLines());
    }

    /// <summary>
    /// Marks the goods tab as seen at the current game time. A server time one day later makes that
    /// stale, which is how the drone battery marker is lit and then put out in the table.
    /// </summary>
    static void SeeGoodsTab() => Etc.CheckGoodsTabDate = GameConfig.NowTime;

    /// <summary>
    /// Builds an open challenge that lacks `missing` steps: 0 gives one that is fulfilled, 1 gives
    /// one just short of it. The goal comes from the design data, so the helper holds whatever
    /// number stands there.
    /// </summary>
    static ChallengeDailyInfo Challenge(int missing)
    {
        var row = ChallengeDailyData.Instance.Rows[0];
        return new() { Id = row.Id, Cnt = row.CheckCount - missing, State = eChallengeState.Open };
    }

    /// <summary>
    /// Keeps the order of `guideHelperList`, and the expectations rely on it: mail comes before
    /// user level.
    /// </summary>
    static IEnumerable<(eGuideHelperType, int)> ActiveLines() =>
        Guide.guideHelperList.Where(line => line.isActive).Select(line => (line.type, line.referenceValue));

    /// <summary>
    /// `Light` gives the marker its reason, `Shows` is the exact mark expected then, and `PutOut`
    /// takes the reason away.
    /// </summary>
    sealed record Marker(Action Light, GuideMark Shows, Action PutOut);
}
