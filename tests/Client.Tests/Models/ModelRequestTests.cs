using Tolvan;
using TolvanGame;
using static ModelCenter;

namespace Client.Tests;

/// <summary>What the models ask of the server, and when they keep quiet.</summary>
public sealed class ModelRequestTests : ModelTest
{
    readonly ScriptedServer server = new();

    public ModelRequestTests()
    {
        ProjectSettings.GateAddress = server.Address + "/Gate";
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
        var own = new RankingTwoInfo { BattleCnt = 4, WinCnt = 2, KillCnt = 11, Point = 40, BattleCntReward = 10 };
        Receive(new RankingTwoListRes { IsRankingInit = true, RankingTwoSchedule = new() { Id = 1 }, RankingTwoInfoMy = own });
        server.Next(new RankingTwoPlayRewardRes { RewardedValue = 11 });

        bool? isPaid = null;
        League.RequestRankingTwoPlayReward(track, (succeeded, _, _) => isPaid = succeeded);
        Await(() => isPaid is not null);

        Assert.Equal((isAskedFor, isAskedFor ? 11 : 10), (isPaid, own.BattleCntReward));
    }

    [Theory]
    [InlineData(null)]
    [InlineData(new byte[] { 0xc1 })]
    public void AStorePurchaseWithoutReadableGoodsFetchesWhatThePlayerOwns(byte[]? goods)
    {
        var before = server.Requests.Count;
        var richer = Snapshot();
        richer.PlayerInfo!.Cash = 500;
        server.Next(richer, new ProductListRes(), new MailListRes());

        Product.CompleteStorePurchase(new ProductInfo(ProductListData.Instance.GetData(40063)!), goods);
        Await(() => Web.webClient!.IsIdle);

        Assert.Equal(
            [ProtocolId.PlayerInfo, ProtocolId.ProductList, ProtocolId.MailList],
            server.Requests.Skip(before).Select(heard => heard.Envelope.Protocol!.ProtocolId));
        Assert.Equal(500, Inventory.Cash);
    }

    protected override void End() => server.Dispose();
}
