/*
 * Shows one offer, covers it once the purchase limit is used up, and opens the page's sale popup
 * on a tap. After a purchase it has the whole page updated, which leads back to SetState with
 * fresh counts.
 */
using Brimzel.Shop;

/// <summary>An offer of the weekend, and whether the player has had it.</summary>
public sealed class WBZProductElement : Component
{
    public ProductElement productElement = null!;
    public Node coverSprite = null!;

    ProductInfo? _productInfo;
    eSpecialSellBoostType _boostType;

    WBZWindow Page => Node.Up<WBZWindow>()!;

    /// <summary>
    /// A missing product counts as purchased too, so a tap on such a card opens nothing.
    /// </summary>
    bool IsPurchased => _productInfo is not { amountOfStock: > 0 };

    public void SetState(ProductInfo? product, eSpecialSellBoostType boostType)
    {
        (_productInfo, _boostType) = (product, boostType);
        coverSprite.Active = false;
        if (product?.productData is not { } row)
            return;

        var (bought, limit, _) = ModelCenter.Product.GetPurchaseLimit(row);
        // Must precede the next line, where IsPurchased reads this stock. Limit 2 with 1 bought
        // leaves 1.
        product.amountOfStock = Math.Max(limit - bought, 0);
        product.isSoldout = coverSprite.Active = IsPurchased;
        productElement.SetProduct(product);
    }

    public void OnClickCardButton()
    {
        if (!IsPurchased)
            Page.OpenSpecialSellPopup(SpecialSellPopup.ePopupType.Common, _productInfo!.productId, _boostType, OnClosed);
    }

    void OnClosed(bool isBought)
    {
        if (isBought)
            Page.UpdateUI();
    }
}
