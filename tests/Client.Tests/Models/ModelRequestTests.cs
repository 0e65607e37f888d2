/*
 * Tests which requests the models send, what they do with the answers, and when they send nothing.
 * A `ScriptedServer` holds the answers that a test queues with `Next` and records the requests it
 * hears. The constructor points the client to it, signs in and receives the snapshot. A test
 * queues its answers before it calls a model, waits with `Await` until the callback has run or the
 * client is idle, and then checks the models and the recorded requests.
 */
using Tolvan;
using TolvanGame;
using static GameTextManager;
using static ModelCenter;

namespace Client.Tests;

/// <summary>What the models ask of the server, and when they keep quiet.</summary>
public sealed class ModelRequestTests : ModelTest
{
    /// <summary>
    /// Created as a field, so it already has its address when the constructor needs it.
    /// </summary>
    readonly ScriptedServer server = new();

    public ModelRequestTests()
    {
        ProjectSettings.GateAddress = server.Address + "/Gate";
        // The dialogs need their node, and it has to outlive a change of scene.
        Node.Spawn("DialogManager").OutlivesScenes = true;
        Await(ScriptedServer.SignIn(Web));
        Receive(Snapshot());
    }

    [Theory]
    [InlineData(eRankingTwoPlayRewardType.BattleCnt, false)]
    [InlineData(eRankingTwoPlayRewardType.WinCnt, false)]
    [InlineData(eRankingTwoPlayRewardType.Point, true)]
    [InlineData(eRankingTwoPlayRewardType.KillCnt, true)]
    public void APlayRewardIsAskedForByTheCounterOfItsTrack(eRankingTwoPlayRewardType track, bool isAskedFor)
    {
        // Up to 10 has been rewarded. The counters 4 and 2 lie below that, so nothing is asked
        // for; 11 and 40 lie above it, so the request goes out.
        var own = new RankingTwoInfo { BattleCnt = 4, WinCnt = 2, KillCnt = 11, Point = 40, BattleCntReward = 10 };
        Receive(new RankingTwoListRes { IsRankingInit = true, RankingTwoSchedule = new() { Id = 1 }, RankingTwoInfoMy = own });
        server.Next(new RankingTwoPlayRewardRes { RewardedValue = 11 });

        bool? isPaid = null;
        League.RequestRankingTwoPlayReward(track, (succeeded, _, _) => isPaid = succeeded);
        Await(() => isPaid is not null);

        // An asked reward stores the 11 from the answer in `BattleCntReward`, on the point and the
        // kill track alike. A refused one reports false and leaves 10.
        Assert.Equal((isAskedFor, isAskedFor ? 11 : 10), (isPaid, own.BattleCntReward));
    }

    [Theory]
    [InlineData(null)]
    [InlineData(new byte[] { 0xc1 })]
    public void AStorePurchaseWithoutReadableGoodsFetchesWhatThePlayerOwns(byte[]? goods)
    {
        // The sign-in has already made requests; this count lets the assertion skip them.
        var before = server.Requests.Count;
        var richer = Snapshot();
        richer.PlayerInfo!.Cash = 500;
        // Queued in the order in which the client will ask: player, products, mails.
        server.Next(richer, new ProductListRes(), new MailListRes());

        Product.CompleteStorePurchase(new ProductInfo(ProductListData.Instance.GetData(40063)!), goods);
        Await(() => Web.webClient!.IsIdle);

        Assert.Equal(
            [ProtocolId.PlayerInfo, ProtocolId.ProductList, ProtocolId.MailList],
            server.Requests.Skip(before).Select(heard => heard.Envelope.Protocol!.ProtocolId));
        // The 500 can come only from the fetched snapshot, as the purchase itself brought no
        // readable goods.
        Assert.Equal(500, Inventory.Cash);
    }

    [Theory]
    [InlineData(Result.OK, GameTextTag.shop_purchase_complete)]
    [InlineData(Result.DataProductListUserLimitCount, GameTextTag.shop_purchase_fail_restriction)]
    [InlineData(Result.ProductBuyAsyncNull, GameTextTag.shop_error_purchase_failed)]
    public void APurchaseSaysHowItWentAndLetsGoOfTheScreen(Result result, GameTextTag notice)
    {
        var batteries = ProductListData.Instance.GetData(10)!;
        // The player gets exactly the price, so the purchase is not stopped for lack of cash
        // before it reaches the server.
        Inventory.AddCash(batteries.SellPrice, 0);
        server.Next(new ProductBuyRes { Result = result, Takes = [Goods(eGoodsType.DroneBattery, 0, 3)] }, new MailListRes());

        List<bool> outcomes = [];
        Product.BuyProduct(batteries, (isBought, _) => outcomes.Add(isBought));
        // The screen is blocked as soon as the call returns, before an answer has come.
        Assert.True(DialogManager.IsShowIndicator);
        Await(() => Web.webClient!.IsIdle);

        // A list and not a flag, so that a callback running twice would fail. A refused purchase
        // must report false and free the screen as well.
        Assert.Equal([result == Result.OK], outcomes);
        Assert.False(DialogManager.IsShowIndicator);
        Assert.Contains(GetText(notice, $"{GetText(batteries.NameKey2)}X3"), Scenes.FindAll<Label>().Select(label => label.Text));
    }

    [Fact]
    public void AskingSomeoneWhoHasAskedFirstAcceptsThemAndReportsOnce()
    {
        Receive(new FriendGameAskListRes { FriendGameAskInfos = [new() { FriendPlayerId = 5 }] });
        server.Next(new FriendGameAllowRes { FriendPlayerId_Results = new() { [5] = Result.OK } });

        List<bool> outcomes = [];
        Friends.RequestFriendGameAsk(5, outcomes.Add);
        Await(() => Web.webClient!.IsIdle);

        // The caller asked for a friend and hears one success, although what went out was an
        // acceptance.
        Assert.Equal([true], outcomes);
        Assert.True(server.Requests[^1].Envelope.Protocol is FriendGameAllowReq { IsAllow: true, FriendPlayerIds: [5] });
    }

    [Theory]
    [InlineData(60, 1)]
    [InlineData(61, 2)]
    public void AWorldRankingIsKeptForAMinute(int secondsLater, int requests)
    {
        var list = new RankingTwoWorldListRes { IsRankingInit = true, RankType = eWorldRankType.KillCnt };
        // Two answers are ready, though the case of 60 seconds uses only one.
        server.Next(list, list);

        foreach (var time in (DateTime[])[Noon, Noon.AddSeconds(secondsLater)])
        {
            // The first pass asks at noon. At exactly 60 seconds the kept list still serves, which
            // makes one request; at 61 it is fetched again, which makes two.
            GameConfig.ServerTime = time;
            // Starts as null in each pass, so the wait below ends only with this pass's own
            // callback.
            RankingTwoWorldListRes? shown = null;
            League.GetWorldRanking(eWorldRankType.KillCnt, (_, ranking) => shown = ranking);
            Await(() => shown is not null);
        }

        Assert.Equal(requests, server.Requests.Count(heard => heard.Envelope.Protocol is RankingTwoWorldListReq));
    }

    /// <summary>
    /// The scripted server belongs to this class and is closed when a test ends.
    /// </summary>
    protected override void End() => server.Dispose();
}
