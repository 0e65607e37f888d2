/*
 * Matches the two configured offers with the shop's products of the weekend category and binds a
 * card to each; the insurance boost goes with the second offer.
 */
using Brimzel.Design;

/// <summary>The offers of the weekend: the second and the third of its settings.</summary>
public sealed class WBZShop : Component
{
    public Grid wbzProductElementList = null!;

    public void UpdateUI(WeekendBrimzel weekend)
    {
        var products = ModelCenter.Product.CreateProductInfoList(eShopCategory.WBZ_AlwaysSale);
        (int Id, eSpecialSellBoostType Boost)[] offers =
        [
            (weekend.SpecialOffer2ProductIndex, eSpecialSellBoostType.BoostInsurance),
            (weekend.SpecialOffer3ProductIndex, eSpecialSellBoostType.None),
        ];
        // Find gives null for an offer that the shop does not list, which SetState accepts.
        Lists.Bind(wbzProductElementList, offers, (WBZProductElement card, (int Id, eSpecialSellBoostType Boost) offer) =>
            card.SetState(products.Find(product => product.productId == offer.Id), offer.Boost));
    }
}
