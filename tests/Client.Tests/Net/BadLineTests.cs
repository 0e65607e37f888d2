using System.Collections.Concurrent;
using GooglePlayStore;
using MessagePack;
using Tolvan;
using TolvanGame;
using static ModelCenter;

namespace Client.Tests;

/// <summary>The whole game on a line that loses, delays, repeats and damages what it carries.</summary>
public sealed class BadLineTests : WholeGameTest
{
    const int Patience = 250;

    static readonly HttpClient Http = new();

    readonly ConcurrentQueue<Fault> coming = [];
    readonly ConcurrentBag<string> secrets = [];
    PlainServer? proxy;

    enum Fault
    {
        None,
        Lost,
        Late,
        Twice,
        CutShort,
        WrongKey,
        HttpError,
        ServerKilled,
    }

    static ProductInfo GoldForGems =>
        Product.ListOnSale(eShopCategory.GoldGem).First(product =>
            product.payMoneyType == eProductPayMoneyType.Cash && !product.isLock);

    [Fact]
    public void WhateverHappensToItsAnswerAPurchaseIsPaidAndDeliveredOnce()
    {
        StartBehindProxy().EnterLobby();
        GiveGems();

        foreach (var fault in Enum.GetValues<Fault>())
        {
            var (offer, gems, gold) = (GoldForGems, Inventory.Cash, Inventory.Gold);
            var expected = (fault, gems - offer.price, gold + offer.productData!.Product1TotalQuantity);
            coming.Enqueue(fault);
            Product.BuyProduct(offer, null);
            Play.Seconds(0.1);
            Assert.DoesNotContain(TakeLog(LogLevel.Info), line => line.Contains("Refused"));
            Assert.Equal(expected, (fault, Inventory.Cash, Inventory.Gold));

            ReloadPlayer();
            Assert.Equal(expected, (fault, Inventory.Cash, Inventory.Gold));
            Assert.Empty(coming);
            Assert.False(DialogManager.IsShowIndicator);
        }
    }

    [Fact]
    public void WhenNoAnswerEverComesTheGameRestartsAndFindsThePurchaseMadeOnce()
    {
        StartBehindProxy().EnterLobby();
        GiveGems();
        var (offer, gems) = (GoldForGems, Inventory.Cash);
        for (var attempt = 0; attempt <= WebManager.Instance.webClient!.RetryMax; attempt++)
            coming.Enqueue(Fault.Lost);

        Product.BuyProduct(offer, null);
        Play.Tap("okButton");
        coming.Clear();
        Play.Until(() => Utils.IsScene(eScene.Splash));
        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));

        Assert.Equal(gems - offer.price, Inventory.Cash);
    }

    [Fact]
    public void TheHomePageOpensThoughChatAndRankingAreNeverAnswered()
    {
        StartBehindProxy().ReachSignInButtons();
        Scenes.Loaded.Add(_ => LoseQueues(2));
        Play.Tap("Guest");

        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby) && LobbySceneUIController.Instance.CurrentPage == LobbyTarget.Home);
        Play.Seconds(1);
        Assert.Equal(2, TakeLog(LogLevel.Warning).Count(line => line.Contains("never answered")));
        Assert.Null(League.rankingTwoListRes);
        Assert.False(ChattingServerManager.Instance.IsConnected || DialogManager.Instance.IsShowPopup);

        void LoseQueues(int count)
        {
            var (web, impatience) = (WebManager.Instance.webClient!, Scenes.FindOne<Impatience>()!);
            (impatience.Enabled, web.RetryMax) = (false, 1);
            for (var attempt = 0; attempt < count * (web.RetryMax + 1); attempt++)
                coming.Enqueue(Fault.Lost);

            web.RetryFailed += _ =>
            {
                if (--count > 0)
                    return;

                coming.Clear();
                impatience.Enabled = true;
            };
        }
    }

    [Fact]
    public void ANewPlayerGetsThroughOnABadLineAndNoSecretReachesTheLog()
    {
        // The gate is let alone: it has a popup of its own.
        coming.Enqueue(Fault.None);
        for (var request = 0; request < 18; request++)
        {
            coming.Enqueue(Fault.Lost + request % (int)Fault.HttpError);
            coming.Enqueue(Fault.None);
        }

        StartBehindProxy().ReachSignInButtons();
        Play.Tap("Google");
        Play.Until(() => Robot.Sees("IdentityChooser"));
        Robot.Type("newName", "Mira");
        Play.Tap("create");
        Play.Tap("yesButton");
        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));

        coming.Enqueue(Fault.CutShort);
        IAP.purchaseProduct(Product.iAPProducts![0].productId, (_, _, _) => { });
        Play.Tap("confirmPurchase");
        IABManager.GetInstance().QueryPurchases(IABProduct.OneTime, held => secrets.Add(held!.Single().PurchaseToken));
        WebManager.Instance.Request(new CouponReq { Coupon = "NOSUCHCODE" });
        Play.Seconds(1);

        var log = string.Join('\n', Enum.GetValues<LogLevel>().Where(level => level != LogLevel.Error).SelectMany(TakeLog));
        string[] all =
        [
            .. secrets, Account.GetAccountId(), $"{WebManager.Instance.webClient!.Hash}", SignInServices.Google.Current!.Token,
            Deployment.KeyText, ProjectSettings.accountIdToCreate, Play.Servers.Chat.Key, "NOSUCHCODE",
        ];
        Assert.True(secrets.Count > 4, "The key words or the purchase's token were not seen.");
        Assert.Matches("(?s)Refused.*failed with", log);
        Assert.All(all, secret => Assert.DoesNotContain(secret, log));
    }

    [Fact]
    public void EveryRequestThatTheClientKnowsIsAnsweredWithItsOwnAnswer()
    {
        Play.EnterLobby();
        var web = WebManager.Instance;
        var requests = typeof(PlayerInfoReq).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Protocol)) && type.Name.EndsWith("Req") && !type.IsAbstract)
            .Select(type => (Protocol)Activator.CreateInstance(type)!)
            .Where(request => web.GetHandler(request.ProtocolId) != null)
            .ToList();

        List<ProtocolId> understood = [];
        foreach (var request in requests)
        {
            web.Request(request, answer => understood.Add(answer.ProtocolId));
            Play.Seconds(0.05);
            DialogManager.Instance.ClearPopupPool();
        }

        Assert.InRange(requests.Count, 120, int.MaxValue);
        Assert.Equal(requests.Select(request => request.ProtocolId), understood);
        Assert.False(DialogManager.IsShowIndicator);
    }

    [Fact]
    public void TheSmallestLegalAnswersLeadToTheLobby()
    {
        var player = ModelTest.Snapshot();
        (player.PlayerInfo!.PlayerId, player.PlayerInfo.TutorialDone) = (ScriptedServer.Suid, int.MaxValue);
        var answers = typeof(ProtocolRes).Assembly.GetTypes().Where(type =>
            type.IsSubclassOf(typeof(ProtocolRes)) && !type.IsAbstract)
            .Select(type => type == typeof(PlayerInfoRes) ? player : (ProtocolRes)Activator.CreateInstance(type)!)
            .ToLookup(answer => answer.ProtocolId);
        using var server = new ScriptedServer { Otherwise = request => Shortest(answers[request.ProtocolId].First()) };
        _ = Play;
        ProjectSettings.GateAddress = server.Address;

        Play.Tap("Guest");
        Play.Until(() => Playthrough.IsSettledIn(eScene.Lobby));
        Play.Seconds(3);

        Assert.Equal(150, Inventory.Gold);

        // In the clear, and without the fields behind the last one that is not nil.
        static byte[] Shortest(ProtocolRes answer)
        {
            var union = MessagePackSerializer.Deserialize<object?[]>(Codec.Encode(answer));
            var fields = (object?[])union[1]!;
            union[1] = fields[..(Array.FindLastIndex(fields, field => field != null) + 1)];
            return ScriptedServer.Http([0, .. MessagePackSerializer.Serialize(union)]);
        }
    }

    protected override void End()
    {
        proxy?.Dispose();
        base.End();
    }

    Playthrough StartBehindProxy()
    {
        var target = new Uri(Play.Servers.GateAddress);
        proxy = new PlainServer((path, body) => Carry(new Uri(target, path), body));
        ProjectSettings.GateAddress = proxy.Address + target.AbsolutePath;
        new Node(nameof(Impatience)) { OutlivesScenes = true }.Add<Impatience>();
        return Play;
    }

    /// <summary>The server always gets the request: what goes wrong here, goes wrong after it has acted.</summary>
    byte[] Carry(Uri address, byte[] body)
    {
        coming.TryDequeue(out var fault);
        var answer = Forward(address, body);
        if (answer[0] == 0 && Codec.Decode<ProtocolRes>(answer[1..]) is Handshake2Res keys)
            Array.ForEach([keys.Key1, keys.Key2, keys.Key3, keys.Key4], word => secrets.Add($"{word}"));

        if (fault == Fault.Late)
            Thread.Sleep(2 * Patience);
        else if (fault == Fault.ServerKilled)
            Play.RestartServers();

        return fault switch
        {
            Fault.Lost or Fault.ServerKilled => [],
            Fault.Twice => ScriptedServer.Http(Forward(address, body)),
            Fault.CutShort => ScriptedServer.Http(answer[..(answer.Length / 2)], declared: answer.Length),
            Fault.WrongKey => ScriptedServer.Http([1, .. new G.Util.XXTea([1, 2, 3, 4]).Encrypt(answer)!]),
            Fault.HttpError => ScriptedServer.Http([], status: 502),
            _ => ScriptedServer.Http(answer),
        };
    }

    byte[] Forward(Uri address, byte[] body)
    {
        // The server names its API by the host that it was reached under, which keeps the client on the proxy.
        using var request = new HttpRequestMessage(HttpMethod.Post, address) { Content = new ByteArrayContent(body) };
        request.Headers.Host = new Uri(proxy!.Address).Authority;
        using var response = Http.Send(request);
        return response.Content.ReadAsByteArrayAsync().Result;
    }

    void GiveGems()
    {
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Credit(eGoodsType.FreeCash, 0, 50_000));
        ReloadPlayer();
    }

    void ReloadPlayer()
    {
        WebManager.Instance.Request(new PlayerInfoReq());
        Play.Seconds(0.1);
    }

    /// <summary>Resends sooner than the game does, and more often, so that a busy machine is not taken for a dead line.</summary>
    sealed class Impatience : Component
    {
        protected override void Frame()
        {
            if (WebManager.Instance.webClient is { } web)
                (web.TimeOut, web.RetryMax) = (Patience, 24);
        }
    }
}
