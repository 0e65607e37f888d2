/*
 * Runs two flows that meet at the server. init connects the bridge and asks it for unfinished
 * one-time purchases; purchaseProduct opens the purchase screen. Whichever yields purchases sends
 * them through CheckReceipts to the server, and OnConsumeGoogleReceiptResult then settles the
 * verdicts in the store and ends both flows. EndPurchase and EndInit call a handler only if one is
 * waiting, so a flow that nobody started passes unnoticed. The state is static: one waiting
 * handler for each flow, the product being bought, and the operation mode that goes with each
 * receipt request.
 */
using GooglePlayStore;
using TolvanGame;
using static GooglePlayStore.IABManager;
using static Tolvan.IAP.PurchaseResultCode;

namespace Tolvan;

/// <summary>Buys with money: the store takes the payment, the server grants the goods, and only then is the store told.</summary>
public static partial class IAP
{
    const string VerificationFailed = "verification failed";

    static IAPOperationMode _operationMode;
    static OnPurchaseCompletion? _purchaseCompletionAction;
    static OnInitialized? _initializedAction;
    /// <summary>
    /// Not null while a purchase runs: it blocks a second one, and picks that product's verdict out
    /// of the server's answer.
    /// </summary>
    static string? _purchasedProductId;
    static bool _isInitialized;

    /// <summary>
    /// Registered once, before the first use of the class. A reset drops the waiting handlers
    /// without calling them, and the kept refund list with them.
    /// </summary>
    static IAP() => Game.OnReset(() =>
    {
        (_operationMode, _isInitialized, _purchasedProductId) = (IAPOperationMode.Normal, false, null);
        (_purchaseCompletionAction, _initializedAction, _refundedItemsForReactivateAccount) = (null, null, null);
    });

    /// <param name="bProcessIAP">A purchase of an earlier run has been granted.</param>
    public delegate void OnInitialized(bool result, bool bProcessIAP, byte[]? purchasedData);

    /// <param name="purchasedData">What was granted; only with success.</param>
    public delegate void OnPurchaseCompletion(PurchaseResultCode code, byte[]? purchasedData, string err);

    public delegate void OnPurchaseRestoration(string err);

    /// <summary>Whether purchases bring goods, or make good what was refunded.</summary>
    public enum IAPOperationMode
    {
        Normal,
        Repurchase,
    }

    /// <summary>How a purchase has ended.</summary>
    public enum PurchaseResultCode
    {
        PURCHASE_SUCCESS,
        PURCHASE_FAIL,
        PURCHASE_USER_CANCEL,
        PURCHASE_INVALID_RECEIPT,
        PURCHASE_DEFERRED,
        PURCHASE_UNKNOWN_PRODUCT_ID,
    }

    static IABManager Bridge => GetInstance();

    static WebClient Web => WebClient.GetInstance(null, DontDestroy: true);

    public static MarketType GetMarketType() => MarketType.GooglePlay;

    public static bool isConnected() => true;

    public static void init(string[] skus, OnInitialized completeHandler, IAPOperationMode mode) =>
        init(skus, null, completeHandler, mode);

    /// <summary>Starts billing, and has the server grant the one-time purchases that an earlier run left unfinished.</summary>
    public static void init(string[] skus, string[]? skusForSubscription, OnInitialized completeHandler, IAPOperationMode mode)
    {
        (_operationMode, _initializedAction) = (mode, completeHandler);
        (_purchaseCompletionAction, _purchasedProductId) = (null, null);
        // A repeated start skips the connection and goes straight to the query of unfinished
        // purchases.
        if (_isInitialized)
            OnBillingSetupFinished(IABResult.Success);
        else
            Bridge.Connect(skus, OnBillingSetupFinished, skusForSubscription);
    }

    /// <summary>Answers at once, with those of the products that the store has described.</summary>
    public static void requestProductData(string[] productIdentifiers, Action<List<IAPProduct>> completionHandler) =>
        requestProductData(productIdentifiers, null, completionHandler);

    public static void requestProductData(
        string[] productIdentifiers, string[]? productIdentifiersForSubscription, Action<List<IAPProduct>> completionHandler)
    {
        // Ids that the store has not described give null here, and OfType drops them below, so the
        // result may be shorter than the request.
        var known = productIdentifiers.Concat(productIdentifiersForSubscription ?? []).Select(Bridge.GetProductDetails);
        // PriceAmountMicros counts millionths: 1,990,000 becomes a priceOnly of 1.99.
        completionHandler([.. known.OfType<IABProduct>().Select(details => new IAPProduct
        {
            productId = details.Sku,
            title = details.Title,
            price = details.Price,
            description = details.Description,
            currencyCode = details.PriceCurrencyCode,
            priceOnly = details.PriceAmountMicros / IABProduct.MicrosPerUnit,
        })]);
    }

    /// <summary>Completes exactly once. It fails while another purchase runs.</summary>
    public static void purchaseProduct(string productId, OnPurchaseCompletion completionHandler)
    {
        if (_purchasedProductId != null)
        {
            // Only this caller hears of the refusal; the running purchase keeps its handler and
            // its product.
            Dispatcher.Post(() => completionHandler(PURCHASE_FAIL, null, ""));
            return;
        }

        (_purchaseCompletionAction, _purchasedProductId) = (completionHandler, productId);
        Bridge.Purchase(productId, OnProductPurchased);
    }

    /// <summary>Purchases come back at every start instead, so the handler is never called. A running purchase fails.</summary>
    public static void restoreCompletedTransactions(OnPurchaseRestoration completionHandler) => EndPurchase(PURCHASE_FAIL, "");

    static void OnBillingSetupFinished(IABResult result)
    {
        // A failed setup leaves _isInitialized false, so the next init connects again.
        if (result != IABResult.Success)
        {
            EndInit(isStarted: false);
            return;
        }

        _isInitialized = true;
        OnBillingSetupFinishedProcess();
    }

    static void OnBillingSetupFinishedProcess() => Bridge.QueryPurchases(IABProduct.OneTime, unfinished =>
    {
        // No answer (null) and nothing unfinished (an empty list) both count as a good start.
        if (unfinished is { Count: > 0 })
            CheckReceipts(unfinished);
        else
            EndInit(isStarted: true);
    });

    static void OnProductPurchased(IABResult result, List<IABPurchase> purchases)
    {
        // Success without a purchase leaves nothing to verify and ends as PURCHASE_FAIL.
        if (result == IABResult.Success && purchases.Count > 0)
            CheckReceipts(purchases);
        else
            EndPurchase(result == IABResult.Cancel ? PURCHASE_USER_CANCEL : PURCHASE_FAIL, "");
    }

    static void CheckReceipts(List<IABPurchase> purchases) => Web.RequestConsumeGoogleReceipt(
        purchases.ConvertAll(purchase => new GooglePurchasedProduct
        {
            PackageName = purchase.PackageName,
            OrderId = purchase.OrderId,
            ProductId = purchase.ProductId,
            Token = purchase.PurchaseToken,
        }),
        _operationMode,
        OnConsumeGoogleReceiptResult);

    static void OnConsumeGoogleReceiptResult(
        WebClient.ErrorCode error, List<GoogleConsumedProduct>? consumedList, byte[]? purchasedData)
    {
        var verdicts = consumedList ?? [];
        // Done before the handlers run, so a handler that starts another purchase does so after
        // these calls to the store.
        foreach (var verdict in verdicts)
            FinishInStore(verdict);

        // The server's error is judged first, then the state of the product being bought. SUCCESS
        // with Yet gives PURCHASE_SUCCESS, SUCCESS with Consumed gives PURCHASE_INVALID_RECEIPT,
        // and SUCCESS without a verdict for that product falls to the last arm. This must come
        // before EndPurchase, which forgets the product.
        var (code, text) = (error, verdicts.Find(verdict => verdict.ProductId == _purchasedProductId)?.ConsumptionState) switch
        {
            (WebClient.ErrorCode.RECEIPT_UNKNOWN_IN_APP_PRODUCT_ID, _) => (PURCHASE_UNKNOWN_PRODUCT_ID, "unknown product id"),
            (WebClient.ErrorCode.OTHER_DEVICE_LOGIN_ERROR, _) => (PURCHASE_FAIL, "other device login error"),
            (not WebClient.ErrorCode.SUCCESS, _) => (PURCHASE_FAIL, "network error"),
            (_, ConsumptionState.Yet) => (PURCHASE_SUCCESS, "ok"),
            (_, ConsumptionState.Consumed or ConsumptionState.Invalid) => (PURCHASE_INVALID_RECEIPT, VerificationFailed),
            _ => (PURCHASE_FAIL, VerificationFailed),
        };
        EndPurchase(code, text, code == PURCHASE_SUCCESS ? purchasedData : null);

        // For a start, one verdict of Yet or Consumed is enough, whatever the product. Consumed
        // thus counts as processed here, though it fails a running purchase above.
        var isProcessed = verdicts.Exists(verdict => verdict.ConsumptionState is ConsumptionState.Yet or ConsumptionState.Consumed);
        EndInit(isStarted: true, isProcessed, isProcessed ? purchasedData : null);
    }

    /// <summary>A purchase that the server has not settled stays in the store, and is offered again at the next start.</summary>
    static void FinishInStore(GoogleConsumedProduct verdict)
    {
        // States outside the range from Yet to Canceled, and verdicts without a product id, leave
        // the store untouched.
        if (verdict is not { ConsumptionState: >= ConsumptionState.Yet and <= ConsumptionState.Canceled, ProductId: { } id })
            return;

        // Consuming lets a one-time product be bought again, while a subscription is acknowledged
        // and stays owned. A product without known details takes the second branch too.
        if (Bridge.GetProductDetails(id)?.Type == IABProduct.OneTime)
            Bridge.Consume(id);
        else
            Bridge.AcknowledgePurchase(id);
    }

    static void EndPurchase(PurchaseResultCode code, string err, byte[]? purchasedData = null)
    {
        // The handler is taken out and the state cleared before the call, so it runs once and may
        // start the next purchase from within; otherwise purchaseProduct would refuse that one.
        var buyer = _purchaseCompletionAction;
        (_purchaseCompletionAction, _purchasedProductId) = (null, null);
        buyer?.Invoke(code, purchasedData, err);
    }

    static void EndInit(bool isStarted, bool isProcessed = false, byte[]? purchasedData = null)
    {
        // Cleared before the call, so that a handler which calls init again does not have its new
        // handler wiped afterwards.
        var starter = _initializedAction;
        _initializedAction = null;
        starter?.Invoke(isStarted, isProcessed, purchasedData);
    }
}
