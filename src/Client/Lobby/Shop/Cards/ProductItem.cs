using Tolvan;

namespace Brimzel.Shop;

/// <summary>A card on the shop's shelves, and what a tap on it does.</summary>
public class ProductItem : Component
{
    public ProductElement productElement = null!;

    public ProductInfo productInfo { get; private set; } = null!;

    ShopWindow Shop => Node.Up<ShopWindow>()!;

    public virtual void SetProduct(ProductInfo product)
    {
        productInfo = product;
        productElement.SetProduct(product);
    }

    /// <summary>Marks the card with the festival's coin, or takes the mark away, whatever the product says.</summary>
    public void SetActiveEventCoinGroup(bool isActive) => productElement.eventCoinGroup?.Active = isActive;

    public void OnBuyDetailButton()
    {
        // The card may show another product by the time that a video has been watched.
        var product = productInfo;
        if (product.IsBatteryForVideo)
        {
            this.WatchForBattery(Shop.UpdateUI);
            return;
        }

        if (product.isSoldout || product.isLock)
            return;

        if (product.payMoneyType == eProductPayMoneyType.Ad)
            VideoADManager.Instance.Show(VideoADManager.ePlacement.DailyProduct, () => Buy(product));
        else if (ModelCenter.Product.IsBattlePassProduct(product.productId))
            LobbySceneUIController.Instance.OpenBattlePassBuyPopup(Shop.UpdateUI);
        else
            Shop.OpenBuyDetailPopup(product);
    }

    static void Buy(ProductInfo product) => ModelCenter.Product.BuyProduct(product, ModelCenter.Product.ResultBuy);
}
