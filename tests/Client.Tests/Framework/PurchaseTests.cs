/*
 * Follows purchases from the request, through the confirm or cancel button of the store's sheet,
 * to the outcome code and the goods. Some tests play the whole game through Play and compare the
 * inventory; others call ConnectTo and queue the server's verdict with Next before they buy, since
 * that reply decides the outcome. Unfinished then shows whether the store still holds the
 * purchase, which is a separate question from the outcome: a failed purchase may be finished, and
 * a paid one may be left for the next start.
 */
using GooglePlayStore;
using Tolvan;
using TolvanGame;
using static Tolvan.IAP.PurchaseResultCode;

namespace Client.Tests;

/// <summary>Buying with money, from the store's sheet to the goods.</summary>
public sealed class PurchaseTests : WholeGameTest
{
    /// <summary>
    /// Searched anew at each read, so the product list has to be loaded first, as it is after
    /// EnterLobby. First throws if no real-money product on sale has Cash as its first goods.
    /// </summary>
    static ProductInfo Gems => ModelCenter.Product.ListOnSale(eShopCategory.None).First(product =>
        product.payMoneyType == eProductPayMoneyType.Real && product.productData!.Product1Type is (short)eGoodsType.Cash);

    static string GemsId => Gems.productData!.GoogleProductId;

    [Fact]
    public void AConfirmedPurchaseBringsItsGoodsOnceAndACancelledOneNothing()
    {
        Play.EnterLobby();
        var before = ModelCenter.Inventory.Cash;
        List<bool> outcomes = [];

        ModelCenter.Product.RequestBuyProduct_Real(Gems, (isBought, _) => outcomes.Add(isBought));
        Play.Tap("cancelPurchase");
        Play.Tap("okButton");
        // The cancelled sheet is checked before the second purchase begins, as afterwards a wrong
        // grant could not be told from the paid one.
        Assert.Equal(before, ModelCenter.Inventory.Cash);

        ModelCenter.Product.RequestBuyProduct_Real(Gems, (isBought, _) => outcomes.Add(isBought));
        Play.Tap("confirmPurchase");
        Play.Seconds(1);
        var after = ModelCenter.Inventory.Cash;
        Assert.Equal([false, true], outcomes);
        Assert.True(after > before);
        Assert.Empty(Unfinished());
        Assert.False(DialogManager.IsShowIndicator);

        // A new run would grant a purchase that was still held by the store, so an unchanged
        // amount shows that the goods are not given twice.
        EndRun();
        Play.EnterLobby();
        Assert.Equal(after, ModelCenter.Inventory.Cash);
    }

    [Fact]
    public void APurchaseThatTheServerNeverHeardOfIsGrantedAtTheNextStart()
    {
        Play.EnterLobby();
        var (before, bought) = (ModelCenter.Inventory.Cash, Gems.productData!.Product1TotalQuantity);
        IAP.PurchaseResultCode? outcome = null;

        // A screen that stays silent after a pause counts as cancelled, though the player may still pay on it.
        IAP.purchaseProduct(GemsId, (code, _, _) => outcome = code);
        // The pause and the return start the wait for the silent sheet, and 6 seconds are enough
        // for it to run out.
        Game.SetPaused(true);
        Game.SetPaused(false);
        Play.Seconds(6);
        Assert.Equal(PURCHASE_USER_CANCEL, outcome);
        // The sheet is still open, so the player pays after the caller has already been told of a
        // cancellation. The store now holds one purchase that has brought no goods.
        Play.Tap("confirmPurchase");
        Assert.Single(Unfinished());

        EndRun();
        Play.EnterLobby();
        // The amount must match exactly: the goods of one purchase on top of the old balance,
        // granted while the new run enters the lobby.
        Assert.Equal(before + bought, ModelCenter.Inventory.Cash);
        Assert.Empty(Unfinished());
    }

    [Fact]
    public void ASecondPurchaseAndAnUnknownProductFailWithoutDisturbingTheFirst()
    {
        Play.EnterLobby();
        List<(string, IAP.PurchaseResultCode)> outcomes = [];

        IAP.purchaseProduct("unknown", (code, _, _) => outcomes.Add(("unknown", code)));
        // Lets the unknown product's failure arrive before the next purchase starts, since only
        // one may be under way at a time.
        Play.Seconds(0.1);
        IAP.purchaseProduct(GemsId, (code, _, _) => outcomes.Add(("first", code)));
        IAP.purchaseProduct(GemsId, (code, _, _) => outcomes.Add(("second", code)));
        Play.Tap("confirmPurchase");
        Play.Seconds(0.1);

        // The second request fails while the first still waits on its sheet, so its outcome is
        // recorded earlier although it was asked for later.
        Assert.Equal([("unknown", PURCHASE_FAIL), ("second", PURCHASE_FAIL), ("first", PURCHASE_SUCCESS)], outcomes);
    }

    /// <summary>
    /// Each row pairs a verdict with the code the caller gets and with whether the store is rid of
    /// the purchase. The two do not follow from each other: Consumed and Invalid both give
    /// PURCHASE_INVALID_RECEIPT, yet only the first is finished. A null verdict stands for a reply
    /// without a product list.
    /// </summary>
    [Fact]
    public void EachVerdictGivesOneOutcomeAndOnlyASettledPurchaseIsFinished()
    {
        using var server = new ScriptedServer();
        var id = ConnectTo(server);
        (ConsumptionState? Verdict, IAP.PurchaseResultCode Outcome, bool IsFinished)[] cases =
        [
            (ConsumptionState.Yet, PURCHASE_SUCCESS, true),
            (ConsumptionState.Consumed, PURCHASE_INVALID_RECEIPT, true),
            (ConsumptionState.Duplicated, PURCHASE_FAIL, true),
            (ConsumptionState.Canceled, PURCHASE_FAIL, true),
            (ConsumptionState.Unauthorized, PURCHASE_FAIL, false),
            (ConsumptionState.Invalid, PURCHASE_INVALID_RECEIPT, false),
            (ConsumptionState.ProductIdNotExists, PURCHASE_FAIL, false),
            (ConsumptionState.None, PURCHASE_FAIL, false),
            (ConsumptionState.ConsumeSubscribe, PURCHASE_FAIL, false),
            (null, PURCHASE_FAIL, false),
        ];

        foreach (var (verdict, outcome, isFinished) in cases)
        {
            // Placed ahead of the bought product in the reply, so the verdict has to be picked by
            // product id. Taking the first entry would turn the Invalid row into a success.
            var other = new GoogleConsumedProduct { ProductId = "other", ConsumptionState = ConsumptionState.Yet };
            server.Next(new ConsumeGoogleReceiptRes
            {
                Products = verdict is { } state ? [other, new() { ProductId = id, ConsumptionState = state }] : null,
            });
            List<IAP.PurchaseResultCode> outcomes = [];
            IAP.purchaseProduct(id, (code, _, _) => outcomes.Add(code));
            Hand.Tap("confirmPurchase");
            Await(() => outcomes.Count > 0);

            // Unfinished runs further frames, so a second call of the callback would already be in
            // outcomes when the next line compares it.
            Assert.Equal(isFinished, Unfinished().Count == 0);
            Assert.Equal([outcome], outcomes);
            // Rows that leave the purchase unfinished would otherwise hand it on, and the next
            // row's count would include it.
            IABManager.GetInstance().Consume(id);
        }
    }

    [Fact]
    public void APurchaseScreenThatCannotOpenIsAFailure()
    {
        // The text is no valid prefab, so the sheet fails while it is being built. That must reach
        // the caller as one outcome and the log as one error.
        MountContent(("Prefabs/Framework/PurchaseSheet.prefab", "nonsense here"));
        using var server = new ScriptedServer();
        List<IAP.PurchaseResultCode> outcomes = [];
        IAP.purchaseProduct(ConnectTo(server), (code, _, _) => outcomes.Add(code));
        Frames(3);

        Assert.Equal([PURCHASE_FAIL], outcomes);
        Assert.Single(TakeLog(LogLevel.Error));
    }

    [Fact]
    public void TheRefundDialogStaysAfterACancelledPurchaseAndClosesAfterAPaidOne()
    {
        using var server = new ScriptedServer();
        var id = ConnectTo(server);
        server.Next(new ConsumeGoogleReceiptRes { Products = [new() { ProductId = id, ConsumptionState = ConsumptionState.Yet }] });
        List<UICommon.ButtonType> answers = [];
        var canvas = Prefab.Parse("panel canvas").Spawn().Get<Panel>()!;
        UICommon.ShowRefundedItemsDialog(
            Prefab.Find("systemdialog")!, Prefab.Find("refundItem")!, canvas, [new("today", "Gems", "$1", id)], answers.Add);

        // DialogYes comes first, before anything is bought. The dialog has to outlast that tap and
        // the cancelled purchase, or the later buttons would not be there to tap. Only the paid
        // round ends it, with a single Ok.
        foreach (var button in new[] { "DialogYes", "DialogBuy", "cancelPurchase", "DialogBuy", "confirmPurchase" })
        {
            Hand.Tap(button);
            Frames(3);
        }

        Await(() => answers.Count > 0);
        Assert.Equal([UICommon.ButtonType.Ok], answers);
        Assert.Equal(["구매 취소", "구매 성공"], ((RecordingDevice)Device.Current).Toasts);
    }

    [Fact]
    public void ASubscriptionIsDescribedInASecondStepAndFinishedLikeAnyPurchase()
    {
        using var server = new ScriptedServer();
        ConnectTo(server);
        // ConnectTo registers the last id as a subscription, hence the index from the end. Its
        // details can be read only once billing has started.
        var (bridge, id) = (IABManager.GetInstance(), LoginManager.Instance.GetProducts()![^1]);
        Assert.Equal(IABProduct.Subscription, bridge.GetProductDetails(id)!.Type);

        server.Next(new ConsumeGoogleReceiptRes { Products = [new() { ProductId = id, ConsumptionState = ConsumptionState.Yet }] });
        IAP.PurchaseResultCode? outcome = null;
        IAP.purchaseProduct(id, (code, _, _) => outcome = code);
        Hand.Tap("confirmPurchase");
        Await(() => outcome != null);

        Assert.Equal(PURCHASE_SUCCESS, outcome);
        Assert.Empty(Unfinished());
    }

    [Fact]
    public void AnAccountBlockedForRefundsMayStartOnceItHasBoughtThemAgain()
    {
        using var server = new ScriptedServer();
        Play.ReachSignInButtons();
        var id = LoginManager.Instance.GetProducts()![0];
        // The session with the earlier server is dropped before the address changes, so that the
        // sign-in below goes to the scripted server.
        WebManager.Instance.Clear();
        ProjectSettings.GateAddress = server.Address;
        Await(ScriptedServer.SignIn(WebManager.Instance));
        // Replies are used up in the order queued: first the list of refunded products for the
        // popup, then the verdict on the one bought again. Both name the same id, which is what
        // frees the start button.
        server.Next(
            new RefundAbusingGetListRes { Products = [new(id, DateTime.UtcNow)] },
            new RefundAbusingGoogleConsumeRes { Products = [new() { ProductId = id, ConsumptionState = ConsumptionState.Yet }] });

        LoginManager.Instance.ShowLoginErrorMsg((int)WebClient.AuthCode.FAILED_Blocked_RefundAbusing, TimeSpan.Zero, 1);
        Play.Tap("okButton");
        Play.Until(() => Hand.Sees("refundedItemsPopup"));
        var popup = Scenes.FindOne<RefundedItemsPopup>()!;
        Assert.False(popup.gameStartBtn.Usable);

        popup.OnRefundedItem(id);
        Play.Tap("confirmPurchase");
        Play.Until(() => popup.gameStartBtn.Usable, seconds: 2);
    }

    /// <summary>Starts billing with the last product as a subscription, and gives the id of the first.</summary>
    static string ConnectTo(ScriptedServer server)
    {
        // Signing in comes first because the product ids are read from LoginManager afterwards.
        ScriptedGame.SignIn(server);

        var ids = LoginManager.Instance.GetProducts()!;
        var isStarted = false;
        // With three ids, the first two are registered as one-time products and the third as a
        // subscription. At least two are needed for the returned id to be a one-time product.
        IAP.init(ids[..^1], ids[^1..], (result, _, _) => isStarted = result, IAP.IAPOperationMode.Normal);
        Await(() => isStarted);
        return ids[0];
    }

    static List<IABPurchase> Unfinished()
    {
        // Gives the finishing of a purchase two frames to take effect before the store is asked.
        // The answer comes by callback, so null means not yet answered, while an empty list means
        // that nothing is held.
        Frames(2);
        List<IABPurchase>? held = null;
        IABManager.GetInstance().QueryPurchases(IABProduct.OneTime, purchases => held = purchases);
        Await(() => held != null);
        return held!;
    }
}
