/*
 * Turns a product's way of payment into what its button says. Store purchases, free products and
 * adverts go through Say, which shows words and makes the button forget any earlier price. The
 * remaining kinds become a Price for the button's own Show, which colours it by affordability and
 * draws it again when a popup over the page closes.
 */
using Tolvan;
using static GameTextManager;

namespace Client;

/// <summary>What a product's price button says.</summary>
static class ProductPrice
{
    extension(PriceButton button)
    {
        /// <param name="times">How many are bought at once.</param>
        public void Show(ProductInfo product, int times = 1)
        {
            switch (product.payMoneyType)
            {
                case eProductPayMoneyType.Real:
                    var price = ModelCenter.Product.FindStoreProduct(product.productData)?.price;
                    // The store's own price text comes first; without one, the product's number is
                    // written with group separators.
                    button.Say(price ?? product.price.ToString("n0"), "Btn_Enable");
                    break;
                case eProductPayMoneyType.Free or eProductPayMoneyType.Free1Ticket:
                    button.Say(GetText(GameTextTag.free_stuff));
                    break;
                case eProductPayMoneyType.Ad or eProductPayMoneyType.AdDummy:
                    button.Say(GetText("shop_watch"), sign: "Home_Icon_Ad");
                    break;
                case var money:
                    // The cast binds before the multiplication, so the total is worked out as a
                    // long.
                    button.Show(new Price(money.AsGoods(), (long)product.price * times));
                    break;
            }
        }

        public void ShowSoldOut() => button.Say(GetText(GameTextTag.shop_purchase_soldout), "Btn_Disable");
    }
}
