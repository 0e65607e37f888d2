/*
 * Fills one page of the promotion from a single product and keeps that product in productInfo,
 * because the popup's buy handler receives only the page and reads from it what is to be bought.
 */
namespace Brimzel.Shop;

/// <summary>A page of the promotion: one product, and all that it brings.</summary>
public sealed class ProductPromotionElement : Component
{
    public Label productName = null!;
    public Label descLabel = null!;
    public ProductElement product = null!;
    public PackageGoodsList goodsList = null!;
    public PriceButton packageBuyButton = null!;

    public ProductInfo productInfo { get; private set; } = null!;

    public void SetProductData(ProductInfo shown)
    {
        productInfo = shown;
        (productName.Text, descLabel.Text) = (shown.Name, shown.Description);
        product.SetProduct(shown);
        goodsList.SetData(shown.Goods);
        packageBuyButton.Show(shown);
    }
}
