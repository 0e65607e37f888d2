using Brimzel.Design;
using MessagePack;
using Tolvan;
using TolvanGame;
using static GameTextManager;
using static Tolvan.IAP.PurchaseResultCode;

// The products that cost money, which the device's store sells and the server grants.
public partial class ProductModel
{
    /// <summary>The store's catalogue.</summary>
    public List<IAPProduct>? iAPProducts { get; set; }

    public MarketType marketType { get; set; }

    /// <summary>The store's entry for a product that costs money.</summary>
    public IAPProduct? FindStoreProduct(ProductList? row) =>
        row is not null && ProductListData.StoreIdOf(row, marketType) is { } id
            ? iAPProducts?.Find(entry => entry.productId == id)
            : null;

    public void RequestBuyProduct_Real(ProductInfo productInfo, Action<bool, ProductBuyRes?>? onFinished)
    {
        if (productInfo.productData is not { } row || ProductListData.StoreIdOf(row, marketType) is not { } storeId)
        {
            onFinished?.Invoke(false, null);
            return;
        }

        var hold = BusyHold.Take(Waiting.Spinner);
        IAP.purchaseProduct(storeId, (outcome, purchasedData, _) =>
        {
            hold?.Dispose();
            var purchase = outcome == PURCHASE_SUCCESS ? CompleteStorePurchase(productInfo, purchasedData) : null;
            if (ExplanationOf(outcome) is { } explanation)
                Popups.Inform(explanation);

            onFinished?.Invoke(purchase is not null, purchase);
        });
    }

    /// <summary>Books what the store has sold and the server has granted.</summary>
    internal ProductBuyRes CompleteStorePurchase(ProductInfo product, byte[]? purchasedData)
    {
        if (FindStoreProduct(product.productData) is { } entry)
            Attribute("purchase", $"af_revenue={entry.priceOnly} af_content_id={entry.productId} af_currency={entry.currencyCode}");

        if (ReadPurchasedData(purchasedData) is not { } granted)
        {
            // The goods are the player's, but only the server can say which.
            WebManager.Instance.Request(new PlayerInfoReq());
            WebManager.Instance.RequestProductList(null);
            ModelRequest.RefreshMail();
            return new ProductBuyRes();
        }

        var purchase = new ProductBuyRes
        {
            Takes = granted.Takes,
            RirerTakes = granted.RirerTakes,
            MailIdxs = granted.MailIdxs,
            Slot = product.slot,
            ProductSaleType = product.productSaleType,
            ProductId = product.productId,
            PayMoneyType = eProductPayMoneyType.Real,
            Price = product.productData?.SellPrice ?? product.price,
        };
        ApplyData(purchase);
        Present(product, purchase);
        Player.UpdateFirstRealBuyProduct();
        return purchase;
    }

    static PurchasedData? ReadPurchasedData(byte[]? bytes)
    {
        try
        {
            return bytes is null ? null : PurchasedData.Deserialize(bytes);
        }
        catch (MessagePackSerializationException)
        {
            Log.Warning("The goods of a store purchase cannot be read.");
            return null;
        }
    }

    /// <summary>Null when nothing has gone wrong: a deferred purchase is granted at a later start, once it is paid.</summary>
    static string? ExplanationOf(IAP.PurchaseResultCode outcome) => outcome switch
    {
        PURCHASE_FAIL or PURCHASE_INVALID_RECEIPT => GetText(GameTextTag.shop_error_purchase_failed),
        PURCHASE_UNKNOWN_PRODUCT_ID => $"{GetText(GameTextTag.shop_error_purchase_failed)}\n(Unknown ProductId)",
        PURCHASE_USER_CANCEL => GetText(GameTextTag.shop_purchase_canceled2),
        _ => null,
    };
}
