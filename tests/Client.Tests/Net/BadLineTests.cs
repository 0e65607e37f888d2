/*
 * Plays the whole game through a FaultyLine and checks that the client and the books come out
 * right whatever happens to the answers. A test sets Line.Plan, which picks a fault for a request
 * envelope, lets the game act, and then compares the inventory, the log or Line.Faults, the list
 * of faults that were done. The purchase tests share BuyGoldOnce, GoldForGems and
 * EnterLobbyWithGems. The line belongs to one test and is disposed in End; the test with a
 * ScriptedServer lays none.
 */
using MessagePack;
using Tolvan;
using TolvanGame;
using static ModelCenter;
using LocalServers = Server.LocalServers;

namespace Client.Tests;

/// <summary>The whole game on a line that loses, delays, repeats and damages what it carries.</summary>
public sealed class BadLineTests : WholeGameTest
{
    /// <summary>
    /// Filled by the Line property, by EnterLobbyWithGems or by the start-up callback of the kill
    /// test, whichever comes first. It stays null where no line is used, so End has to allow for
    /// that.
    /// </summary>
    FaultyLine? line;

    /// <summary>
    /// Looked up again at each read, so a test keeps the offer in a local before it buys and
    /// compares prices with that one. First throws if no unlocked offer is sold for gems.
    /// </summary>
    static ProductInfo GoldForGems =>
        Product.ListOnSale(eShopCategory.GoldGem).First(product =>
            product.payMoneyType == eProductPayMoneyType.Cash && !product.isLock);

    FaultyLine Line => line ??= LayLine(Play);

    [Fact]
    public void WhateverHappensToItsAnswerAPurchaseIsPaidAndDeliveredOnce()
    {
        EnterLobbyWithGems();

        // GetValues sorts by number, so Skip(1) leaves out the lowest member and the others get
        // one purchase apiece in the same session.
        foreach (var fault in Enum.GetValues<Fault>().Skip(1))
        {
            // Only the first try is hit. The repeat has a Retry above 0 and passes, so the
            // purchase can end, and a server that books the repeat again would show in the sums.
            Line.Plan = envelope => envelope is { Protocol: ProductBuyReq, Retry: 0 } ? fault : Fault.None;
            BuyGoldOnce(Play, $"{fault}");
            // Shows that the fault really struck; a plan that matched nothing would otherwise pass
            // on a clean line.
            Assert.Equal((ProtocolId.ProductBuy, fault), Line.Faults.Last());
        }
    }

    [Fact]
    public void WhenNoAnswerEverComesTheGameRestartsAndFindsThePurchaseMadeOnce()
    {
        EnterLobbyWithGems();
        var (offer, gems) = (GoldForGems, Inventory.Cash);
        // There is no look at Retry here, so the repeats are lost too and the client has to give
        // up.
        Line.Plan = envelope => envelope.Protocol is ProductBuyReq ? Fault.Lost : Fault.None;

        Product.BuyProduct(offer, null);
        Play.Tap("okButton");
        Play.Until(() => Utils.IsScene(eScene.Splash));
        Play.ArriveInLobby();

        // With 1000 gems and a price of 100 this wants 900: 1000 would mean no booking, 800 two.
        Assert.Equal(gems - offer.price, Inventory.Cash);
    }

    [Fact]
    public void TheHomePageOpensThoughChatAndRankingAreNeverAnswered()
    {
        Line.Plan = envelope => envelope.Protocol is ChatConnectReq or RankingTwoListReq ? Fault.Lost : Fault.None;
        Play.EnterLobby();

        Play.Until(() => LobbySceneUIController.Instance.CurrentPage == LobbyTarget.Home);
        Play.Seconds(1);
        // One warning for each of the two requests that the plan drops.
        Assert.Equal(2, TakeLog(LogLevel.Warning).Count(line => line.Contains("never answered")));
        Assert.Null(League.rankingTwoListRes);
        Assert.False(ChattingServerManager.Instance.IsConnected || DialogManager.Instance.IsShowPopup);
    }

    [Fact]
    public void AServerProcessThatIsKilledOverAPurchaseHasBookedItOnce()
    {
        // Shared with StartProcess, which the line calls after a kill, so the finally block
        // disposes whichever process is the latest.
        ChildProcess? process = null;
        var address = "";
        try
        {
            StartProcess();
            var play = new Playthrough(() =>
            {
                // The line must exist before StartUp.Begin, so that the first request already goes
                // over it. The address is passed as a function because a restarted process may
                // listen on another port.
                line = new FaultyLine(() => address, StartProcess);
                StartUp.Begin();
            });
            play.EnterLobby();

            Line.Plan = envelope => envelope.Protocol is ProductBuyReq ? FaultyLine.KillTwice(envelope) : Fault.None;
            BuyGoldOnce(play, "two kills");
            Assert.Equal([Fault.KilledBefore, Fault.KilledAfter], Line.Faults.Select(done => done.Fault));
        }
        finally
        {
            process?.Dispose();
        }

        // Disposing kills the one before, which gets no word of it.
        void StartProcess()
        {
            process?.Dispose();
            // The folder is the same for each start, so a new process finds what the killed one
            // had stored.
            var (program, folder) = (typeof(LocalServers).Assembly.Location, Path.Combine(DataFolder, "servers"));
            process = new ChildProcess(["dotnet", program, "--seasoned", "--urls", LocalServers.AnyLoopbackPort, "--data", folder]);
            address = process.Expect("^The gate is (.*)/Gate").Groups[1].Value;
        }
    }

    [Fact]
    public void ANewPlayerGetsThroughOnABadLineAndNoSecretReachesTheLog()
    {
        Fault[] faults = [Fault.Lost, Fault.Late, Fault.Twice, Fault.CutShort, Fault.WrongKey, Fault.HttpError];
        // Faults counts only what was done, so the faults take turns over the first tries: after
        // seven of them 7 % 6 = 1 gives Late. Repeats pass.
        Line.Plan = envelope => envelope.Retry == 0 ? faults[Line.Faults.Count % faults.Length] : Fault.None;

        Play.ReachSignInButtons();
        Play.Tap("Google");
        Play.CreateIdentity("Mira");
        Play.Tap("yesButton");
        Play.ArriveInLobby();

        string? purchaseToken = null;
        // Keeps the first token seen; envelopes with another request give null and leave the
        // variable open.
        Line.Answered = (envelope, _) => purchaseToken ??= (envelope.Protocol as ConsumeGoogleReceiptReq)?.Products![0].Token;
        IAP.purchaseProduct(Product.iAPProducts![0].productId, (_, _, _) => { });
        Play.Tap("confirmPurchase");
        WebManager.Instance.Request(new CouponReq { Coupon = "NOSUCHCODE" });
        Play.Seconds(1);

        var log = string.Join('\n', Enum.GetValues<LogLevel>().Where(level => level != LogLevel.Error).SelectMany(TakeLog));
        string[] secrets =
        [
            .. Line.HandshakeKey.Select(word => $"{word}"), $"{WebManager.Instance.webClient!.Hash}", Account.GetAccountId(),
            SignInServices.Google.Current!.Token, Assert.IsType<string>(purchaseToken), Deployment.KeyText,
            ProjectSettings.accountIdToCreate, Play.Servers.Chat.Key, "NOSUCHCODE",
        ];
        // The log must hold the refused and failed requests, or the search for secrets would prove
        // nothing on an empty text.
        Assert.Matches("(?s)Refused.*failed with", log);
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, log));
    }

    [Fact]
    public void TheSmallestLegalAnswersLeadToTheLobby()
    {
        // int.MaxValue has the lowest 31 bits set, so those tutorial steps count as done and do
        // not stand between sign-in and lobby.
        var player = ModelTest.Snapshot();
        (player.PlayerInfo!.PlayerId, player.PlayerInfo.TutorialDone) = (ScriptedServer.Suid, int.MaxValue);
        // Reflection finds the concrete answer types, so a new one is covered without a change
        // here. A lookup, unlike a dictionary, allows two types with one ProtocolId.
        var answers = typeof(ProtocolRes).Assembly.GetTypes().Where(type =>
            type.IsSubclassOf(typeof(ProtocolRes)) && !type.IsAbstract)
            .Select(type => type == typeof(PlayerInfoRes) ? player : (ProtocolRes)Activator.CreateInstance(type)!)
            .ToLookup(answer => answer.ProtocolId);
        using var server = new ScriptedServer { Otherwise = request => Shortest(answers[request.ProtocolId].First()) };
        _ = Play;
        ProjectSettings.GateAddress = server.Address;

        Play.Tap("Guest");
        Play.ArriveInLobby();
        Play.Seconds(3);

        Assert.Equal(150, Inventory.Gold);

        // In the clear, and without the fields behind the last one that is not nil.
        static byte[] Shortest(ProtocolRes answer)
        {
            var union = MessagePackSerializer.Deserialize<object?[]>(Codec.Encode(answer));
            var fields = (object?[])union[1]!;
            // Fields [7, nil, 5, nil, nil] have their last value at index 2, so three are kept,
            // the inner nil among them. If they are all nil, FindLastIndex gives -1 and the array
            // becomes empty.
            union[1] = fields[..(Array.FindLastIndex(fields, field => field != null) + 1)];
            return ScriptedServer.Http([0, .. MessagePackSerializer.Serialize(union)]);
        }
    }

    protected override void End()
    {
        line?.Dispose();
        base.End();
    }

    /// <summary>
    /// Both arguments are functions, so the address is read when the line needs it and not just
    /// once at the start.
    /// </summary>
    static FaultyLine LayLine(Playthrough play) => new(() => play.Servers.Address, play.KillServers);

    static void BuyGoldOnce(Playthrough play, string fault)
    {
        var (offer, gems, gold) = (GoldForGems, Inventory.Cash, Inventory.Gold);
        // The fault's name is part of the tuple only so that a failed comparison says which fault
        // it was.
        var expected = (fault, gems - offer.price, gold + offer.productData!.Product1TotalQuantity);
        Product.BuyProduct(offer, null);
        play.Seconds(0.1);
        Assert.Equal(expected, (fault, Inventory.Cash, Inventory.Gold));

        // The first comparison sees the client's own sums; after the reload the same numbers must
        // come from the server.
        ReloadPlayer(play);
        Assert.Equal(expected, (fault, Inventory.Cash, Inventory.Gold));
        Assert.False(DialogManager.IsShowIndicator);
    }

    static void ReloadPlayer(Playthrough play)
    {
        WebManager.Instance.Request(new PlayerInfoReq());
        play.Seconds(0.1);
    }

    void EnterLobbyWithGems()
    {
        line = LayLine(Play);
        Play.EnterLobby();
        // The credit is made on the server behind the client's back, so the player has to be
        // loaded again before the gems can be spent.
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Credit(eGoodsType.FreeCash, 0, 50_000));
        ReloadPlayer(Play);
    }
}
