using Brimzel.Design;
using Tolvan;

namespace Client;

/// <summary>How a skin, or a whole set, can be bought at this moment.</summary>
public readonly record struct SkinOffer(Skin? Skin, SkinSet? Set)
{
    static ProductModel Shop => ModelCenter.Product;

    /// <summary>It is part of something that the shop sells.</summary>
    public bool IsInShop => Shop.IsSaleSkinProductInShop(Skin, Set);

    /// <summary>What sells it by itself. A player with coupons pays with those.</summary>
    public ProductList? Product
    {
        get
        {
            var products = ProductListData.Instance;
            if (products.GetData(Set?.ProductId ?? Skin?.ProductId ?? 0) is not { } product || Shop.IsUnsoldProduct(product))
                return null;

            return Shop.IsChangeProduct(product.Id) && products.GetData(product.ChangeProductId) is { } twin ? twin : product;
        }
    }

    public bool IsForMoney => !IsInShop && Product is { PayMoneyType: (int)eProductPayMoneyType.Real };

    /// <summary>Shows the price, or hides the button of what is not on sale.</summary>
    public void ShowIn(PriceButton button)
    {
        button.Node.Active = true;
        if (IsInShop)
            button.Say(GameTextManager.GetText(GameTextTag.popup_button_goshop), "Btn_Enable");
        else if (Product is { } product)
            button.Show(new ProductInfo(product));
        else
            button.Node.Active = false;
    }
}
