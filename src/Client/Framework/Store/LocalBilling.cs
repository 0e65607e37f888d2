/*
 * Sells the products of the market's table on the device itself, without a payment. Ids collected
 * by AddProduct are described by QueryProductDetails, and LaunchBillingFlow opens a PurchaseSheet
 * for one of them. A confirmed purchase stays in Unfinished, in stored settings, until Consume or
 * Acknowledge takes it out. Outcomes are not returned but posted through Send, as named messages
 * to the node of IABManager.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using Brimzel.Design;
using Tolvan;
using static GooglePlayStore.IABManager;

namespace GooglePlayStore;

/// <summary>Stands in for the store: it sells the product table for no money, and keeps a purchase until it is finished.</summary>
/// <remarks>Nothing renews here: a subscription is paid once, and listed with the one-time products until it is finished.</remarks>
public sealed class LocalBilling : IBillingModule
{
    const string NoText = "none";
    /// <summary>
    /// Counted in hex digits: 48 of them carry 24 random bytes.
    /// </summary>
    const int TokenLength = 48;
    /// <summary>
    /// A float, so that the division keeps the cents: 499 / 100 gives 4.99, not 4.
    /// </summary>
    const float CentsPerUnit = 100;

    readonly List<(string Id, string Type)> asked = [];

    /// <summary>A purchase is offered only to the server that it was made for.</summary>
    static string UnfinishedKey => $"{Account.StorePrefix}Store.Unfinished";

    /// <summary>
    /// Only an assignment saves, so a change must assign a whole new array. Nothing stored reads as
    /// an empty array.
    /// </summary>
    static IABPurchase[] Unfinished
    {
        get => StoredObject.Read<IABPurchase[]>(UnfinishedKey) ?? [];
        set
        {
            Utils.Save(UnfinishedKey, value);
            // Flushed before the outcome is posted, so that a purchase reported as paid is not
            // lost if the game stops right after.
            Settings.Flush();
        }
    }

    public void Connect() => Send(nameof(IABManager.OnBillingSetupFinished), BillingResponseCode.OK);

    public void ClearProducts() => asked.Clear();

    public void AddProduct(string productId, string productType) => asked.Add((productId, productType));

    public void QueryProductDetails()
    {
        // An id without a row in the table is left out: of three asked with one unknown, two are
        // described.
        var known = asked.Select(product => RowOf(product.Id) is { } row ? Describe(row, product.Type) : null).OfType<IABProduct>();
        Send(nameof(IABManager.OnProductDetailsResponse), JsonSerializer.Serialize(new IABProductDetailsList([.. known])));
    }

    public void LaunchBillingFlow(string productId, string obfuscatedAccountId)
    {
        // Judged before the sheet opens: a product cannot be bought again until its last purchase
        // is finished.
        if (RowOf(productId) is not { } row)
            EndPurchase(BillingResponseCode.ITEM_UNAVAILABLE);
        else if (Unfinished.Any(purchase => purchase.ProductId == productId))
            EndPurchase(BillingResponseCode.ITEM_ALREADY_OWNED);
        else
            Node.Spawn<PurchaseSheet>().Show(row, Describe(row, IABProduct.OneTime), isPaid => OnAnswer(productId, isPaid));
    }

    public void Consume(string productId) => Send(nameof(IABManager.OnConsumeResponse), Finish(productId));

    public void Acknowledge(string productId) => Send(nameof(IABManager.OnAcknowledgePurchaseResponse), Finish(productId));

    /// <summary>
    /// Any type but one-time gets an empty list, still with OK, so asking for both types lists a
    /// purchase once.
    /// </summary>
    public void QueryPurchases(string productType) => Send(
        nameof(IABManager.OnQueryPurchasesResponse),
        JsonSerializer.Serialize(new IABPurchaseList(BillingResponseCode.OK, productType == IABProduct.OneTime ? Unfinished : [])));

    /// <summary>
    /// Null when the market has no table, and also when no row has the id.
    /// </summary>
    static ProductList? RowOf(string productId) =>
        ProductListData.Instance.GetAllMarketProduct(IAP.GetMarketType())?.Find(row => row.GoogleProductId == productId);

    static IABProduct Describe(ProductList row, string type) => new()
    {
        Sku = row.GoogleProductId,
        Title = GameTextManager.GetText(row.NameKey2),
        Description = row.NameKey1 == NoText ? "" : GameTextManager.GetText(row.NameKey1),
        Price = string.Create(CultureInfo.InvariantCulture, $"${row.SellPrice / CentsPerUnit:0.00}"),
        PriceCurrencyCode = "USD",
        PriceAmountMicros = row.SellPrice * (IABProduct.MicrosPerUnit / CentsPerUnit),
        Type = type,
    };

    /// <summary>
    /// A sheet that goes with its scene, without a click on buy, answers false and so ends as
    /// USER_CANCELED.
    /// </summary>
    static void OnAnswer(string productId, bool isConfirmed)
    {
        if (!isConfirmed)
        {
            EndPurchase(BillingResponseCode.USER_CANCELED);
            return;
        }

        var purchase = new IABPurchase
        {
            PackageName = Device.Current.Facts.ApplicationId,
            OrderId = Guid.NewGuid().ToString(),
            ProductId = productId,
            PurchaseToken = RandomNumberGenerator.GetHexString(TokenLength),
        };
        Unfinished = [.. Unfinished, purchase];
        EndPurchase(BillingResponseCode.OK, purchase);
    }

    static BillingResponseCode Finish(string productId)
    {
        var others = Array.FindAll(Unfinished, purchase => purchase.ProductId != productId);
        // Equal lengths mean that nothing was removed: finishing one purchase twice gives OK, then
        // ITEM_NOT_OWNED without a write.
        if (others.Length == Unfinished.Length)
            return BillingResponseCode.ITEM_NOT_OWNED;

        Unfinished = others;
        return BillingResponseCode.OK;
    }

    static void EndPurchase(BillingResponseCode code, params IABPurchase[] purchases) =>
        Send(nameof(IABManager.OnPurchasesUpdated), JsonSerializer.Serialize(new IABPurchaseList(code, purchases)));

    static void Send(string message, BillingResponseCode code) => Send(message, code.ToString("D"));

    static void Send(string message, string text) => Dispatcher.Post(() => Scenes.Send(NodeName, message, text));
}
