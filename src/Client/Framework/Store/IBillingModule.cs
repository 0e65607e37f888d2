namespace GooglePlayStore;

/// <summary>The store's side of billing. It answers later, with named messages to the node of <see cref="IABManager"/>.</summary>
public interface IBillingModule
{
    void Connect();

    void ClearProducts();

    void AddProduct(string productId, string productType);

    /// <summary>Describes the products that were added since the last clearing.</summary>
    void QueryProductDetails();

    void LaunchBillingFlow(string productId, string obfuscatedAccountId);

    void Consume(string productId);

    void Acknowledge(string productId);

    /// <summary>Lists what was paid for and is neither consumed nor acknowledged.</summary>
    void QueryPurchases(string productType);
}
