namespace GooglePlayStore;

/// <summary>A product as the billing module describes it.</summary>
public sealed record IABProduct
{
    public const string OneTime = "inapp";
    public const string Subscription = "subs";
    public const float MicrosPerUnit = 1_000_000;

    public string Sku { get; init; } = "";
    public string Title { get; init; } = "";
    public string Price { get; init; } = "";
    public string Description { get; init; } = "";
    public string PriceCurrencyCode { get; init; } = "";
    public float PriceAmountMicros { get; init; }
    public string Type { get; init; } = OneTime;
}

/// <summary>The module's answer to a query of products.</summary>
public sealed record IABProductDetailsList(IABProduct[]? Arrays);

/// <summary>Something that was paid for. Its token is worth the goods, so it never goes into a log.</summary>
public sealed class IABPurchase
{
    public string OriginalJson { get; init; } = "";
    public string PackageName { get; init; } = "";
    public string OrderId { get; init; } = "";
    public string ProductId { get; init; } = "";
    public string PurchaseToken { get; init; } = "";
    public bool IsAutoRenewing { get; init; }
}

/// <summary>The module's answer to a purchase, or to a query of unfinished ones.</summary>
public sealed record IABPurchaseList(IABManager.BillingResponseCode BillingResult, IABPurchase[]? Arrays);
