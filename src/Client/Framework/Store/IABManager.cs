/*
 * Sends requests to a billing module and matches the answers, which arrive later as strings, to
 * the callback kept for that kind of request. Connecting runs in rounds: setup, then the details
 * of the one-time products, then those of the subscriptions if a list was given, and only then the
 * callback. A purchase occupies its slot until an answer, a failed launch or a timeout after a
 * pause empties it. Completions are posted through the Dispatcher, save for purchase queries,
 * whose callback runs inside the answer itself.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tolvan;

namespace GooglePlayStore;

/// <summary>
/// The bridge to the store's billing: it keeps the product details and turns the module's messages into completions.
/// </summary>
public sealed class IABManager : Component
{
    public const string NodeName = "TolvanGoogleIAB";

    /// <summary>How long after a pause the purchase screen may still answer.</summary>
    const float SecondsForLateAnswer = 5;

    readonly Dictionary<string, IABProduct> m_productDetails = [];
    string[] m_skus = [];
    string[]? m_skusForSubscription;
    /// <summary>
    /// The round whose answer is awaited: 0 for one-time products, 1 for subscriptions. It stops
    /// the answer to round 1 from starting that round again.
    /// </summary>
    int m_SkuDetailsStep;

    ServiceConnectionCallback? _serviceConnectionCallback;
    OnPurchasesUpdatedCallback? _onPurchasesUpdatedCallback;
    OnConsumeResponseCallback? _onConsumeResponseCallback;
    OnAcknowledgeResponseCallback? _onAcknowledgeResponseCallback;
    OnQueryPurchasesCallback? _onQueryPurchasesCallback;

    public delegate void ServiceConnectionCallback(IABResult result);

    public delegate void OnPurchasesUpdatedCallback(IABResult result, List<IABPurchase> purchases);

    public delegate void OnConsumeResponseCallback(IABResult result);

    public delegate void OnAcknowledgeResponseCallback(IABResult result);

    /// <param name="purchases">Null when the store cannot say.</param>
    public delegate void OnQueryPurchasesCallback(List<IABPurchase>? purchases);

    /// <summary>The store's own verdicts.</summary>
    public enum BillingResponseCode
    {
        /// <summary>
        /// Counting up from -3 makes OK 0, USER_CANCELED 1 and ITEM_NOT_OWNED 8. ResultOf casts the
        /// module's numbers straight to these members, so a name inserted or moved shifts the
        /// meaning of those after it.
        /// </summary>
        SERVICE_TIMEOUT = -3,
        FEATURE_NOT_SUPPORTED,
        SERVICE_DISCONNECTED,
        OK,
        USER_CANCELED,
        SERVICE_UNAVAILABLE,
        BILLING_UNAVAILABLE,
        ITEM_UNAVAILABLE,
        DEVELOPER_ERROR,
        ERROR,
        ITEM_ALREADY_OWNED,
        ITEM_NOT_OWNED,
    }

    /// <summary>All that the game needs to know of a verdict.</summary>
    public enum IABResult
    {
        Fail,
        Success,
        Cancel,
    }

    public IBillingModule Module { get; set; } = new LocalBilling();

    public bool IsConnected { get; private set; }

    public static IABManager GetInstance() => ServiceNode.Of<IABManager>(NodeName);

    public static IABResult GetResult(BillingResponseCode code) => code switch
    {
        BillingResponseCode.OK => IABResult.Success,
        BillingResponseCode.USER_CANCELED => IABResult.Cancel,
        _ => IABResult.Fail,
    };

    public static string AccountIdHash(string str) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(str)));

    /// <summary>Completes when the details of all these products are known.</summary>
    public void Connect(string[] skus, ServiceConnectionCallback callback, string[]? skusForSubscription)
    {
        (m_skus, m_skusForSubscription, _serviceConnectionCallback) = (skus, skusForSubscription, callback);
        Module.Connect();
    }

    public void ClearProducts() => Module.ClearProducts();

    public void AddProduct(string productId, string productType) => Module.AddProduct(productId, productType);

    public IABProduct? GetProductDetails(string pid) => m_productDetails.GetValueOrDefault(pid);

    /// <summary>Opens the purchase screen and completes exactly once. It fails while another purchase is open.</summary>
    public void Purchase(string sku, OnPurchasesUpdatedCallback callback)
    {
        // The pending callback doubles as the mark of an open purchase.
        if (_onPurchasesUpdatedCallback != null)
        {
            Dispatcher.Post(() => callback(IABResult.Fail, []));
            return;
        }

        // Stored before the launch, so that a failed launch, or an answer given during it, finds a
        // callback to complete.
        _onPurchasesUpdatedCallback = callback;
        if (!Guarded.Call(Launch, "Opening the store's purchase screen"))
            EndPurchase(IABResult.Fail, []);

        void Launch()
        {
            var player = WebClient.GetInstance(null, DontDestroy: true).Suid;
            Module.LaunchBillingFlow(sku, AccountIdHash(Account.SuidToString(player, Account.PlayerCodeGroup)));
        }
    }

    public void Consume(string productId, OnConsumeResponseCallback? callback = null)
    {
        _onConsumeResponseCallback = callback;
        Module.Consume(productId);
    }

    public void AcknowledgePurchase(string productId, OnAcknowledgeResponseCallback? callback = null)
    {
        _onAcknowledgeResponseCallback = callback;
        Module.Acknowledge(productId);
    }

    public void QueryPurchases(string productType, OnQueryPurchasesCallback callback)
    {
        _onQueryPurchasesCallback = callback;
        Module.QueryPurchases(productType);
    }

    public void OnBillingSetupFinished(string code)
    {
        // The code is a number in text: "0" gives Success, while "3", a number outside the enum or
        // text that is no number gives Fail.
        IsConnected = ResultOf(code) == IABResult.Success;
        if (IsConnected)
            QueryDetails(step: 0, m_skus, IABProduct.OneTime);
        else
            EndConnect(IABResult.Fail);
    }

    public void OnBillingServiceDisconnected(string reason) => IsConnected = false;

    public void OnProductDetailsResponse(string json)
    {
        // Unreadable JSON and an answer without an array both give null, which ends the connection
        // attempt as failed; an empty array is a valid answer.
        var products = Read<IABProductDetailsList>(json)?.Arrays;
        // The first details seen for a product are kept; later answers do not replace them.
        foreach (var product in products ?? [])
            m_productDetails.TryAdd(product.Sku, product);

        if (products != null && m_SkuDetailsStep == 0 && m_skusForSubscription is { } subscriptions)
            Dispatcher.Post(() => QueryDetails(step: 1, subscriptions, IABProduct.Subscription));
        else
            EndConnect(products == null ? IABResult.Fail : IABResult.Success);
    }

    public void OnPurchasesUpdated(string json)
    {
        // An unreadable answer counts as ERROR, so the purchase still ends, with Fail and no
        // purchases.
        var answer = Read<IABPurchaseList>(json);
        EndPurchase(GetResult(answer?.BillingResult ?? BillingResponseCode.ERROR), [.. answer?.Arrays ?? []]);
    }

    public void OnConsumeResponse(string code) =>
        Complete(ref _onConsumeResponseCallback, callback => callback(ResultOf(code)));

    public void OnAcknowledgePurchaseResponse(string code) =>
        Complete(ref _onAcknowledgeResponseCallback, callback => callback(ResultOf(code)));

    /// <summary>
    /// OK without an array means that nothing is unfinished and gives an empty list; another
    /// verdict or unreadable JSON gives null.
    /// </summary>
    public void OnQueryPurchasesResponse(string json) => _onQueryPurchasesCallback?.Invoke(
        Read<IABPurchaseList>(json) is { BillingResult: BillingResponseCode.OK } answer ? [.. answer.Arrays ?? []] : null);

    protected override void OnCreate() => ListenForLife(Game.PauseChanged, OnApplicationPause);

    static IABResult ResultOf(string code) =>
        int.TryParse(code, CultureInfo.InvariantCulture, out var number) ? GetResult((BillingResponseCode)number) : IABResult.Fail;

    /// <summary>Has a pending completion called in the next frame, and forgets it.</summary>
    static void Complete<T>(ref T? pending, Action<T> call) where T : Delegate
    {
        // Copied to a local because a lambda cannot capture a ref parameter. The slot is empty
        // before the posted call runs, so the callback may start a new request of the same kind.
        if (pending is { } callback)
            Dispatcher.Post(() => call(callback));

        pending = null;
    }

    static T? Read<T>(string json) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json);
        }
        catch (JsonException)
        {
            // Only the type is logged, since the text may hold purchase tokens.
            Log.Warning($"The store sent an unreadable {typeof(T).Name}.");
            return null;
        }
    }

    void QueryDetails(int step, string[] skus, string type)
    {
        // Set before the query, because OnProductDetailsResponse reads it to decide whether
        // another round follows.
        m_SkuDetailsStep = step;
        ClearProducts();
        foreach (var sku in skus)
            AddProduct(sku, type);

        Module.QueryProductDetails();
    }

    void EndConnect(IABResult result) => Complete(ref _serviceConnectionCallback, callback => callback(result));

    /// <summary>
    /// Reached from an answer, a failed launch and the timeout. Whichever comes first empties the
    /// slot, and a later one finds nothing to complete. Cancelling the timer keeps it from ending
    /// the next purchase.
    /// </summary>
    void EndPurchase(IABResult result, List<IABPurchase> purchases)
    {
        Complete(ref _onPurchasesUpdatedCallback, callback => callback(result, purchases));
        Cancel(GiveUpPurchase);
    }

    void OnApplicationPause(bool paused)
    {
        if (paused || _onPurchasesUpdatedCallback == null)
            return;

        // Each return to the game restarts the wait: with returns at 10 s and 13 s the purchase is
        // given up at 18 s, not at 15 s.
        Cancel(GiveUpPurchase);
        After(SecondsForLateAnswer, GiveUpPurchase);
    }

    void GiveUpPurchase() => EndPurchase(IABResult.Cancel, []);
}
