/*
 * Builds shop requests that the server should accept, for test classes to send as they are or to
 * spoil. Order copies type, currency and price from the product's table row, and adds the slot
 * from the current shop for a special offer.
 */
using TolvanGame;

namespace Server.Tests;

/// <summary>A player at the shop, who orders what it shows.</summary>
public abstract class ShopTest : ServerTest
{
    /// <summary>
    /// Asks the server anew at each use, so keep the result in a variable to compare before and
    /// after.
    /// </summary>
    protected ProductListRes Shop => Ask<ProductListRes>(new ProductListReq());

    protected static ConsumeGoogleReceiptReq Receipt(int product, string token) =>
        new() { Products = [new() { ProductId = $"brimzel.product.{product}", Token = token }] };

    protected ProductBuyReq Order(int id, Action<ProductBuyReq>? forge = null)
    {
        var product = Tables.ProductList.GetData(id)!;
        var order = new ProductBuyReq
        {
            ProductId = id,
            ProductSaleType = (eProductSaleType)product.SaleType,
            PayMoneyType = (eProductPayMoneyType)product.PayMoneyType,
            Price = product.SellPrice,
        };
        if (order.ProductSaleType == eProductSaleType.SpecialDisplay)
            order.Slot = Shop.ProductSpecialInfos!.Single(offer => offer.ProductId == id).Slot;

        // Runs last, so a test can overwrite any field, the slot included.
        forge?.Invoke(order);
        return order;
    }
}
