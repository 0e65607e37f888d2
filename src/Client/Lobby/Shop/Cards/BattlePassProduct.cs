/*
 * Shows one pass as a card and starts its purchase. SetProduct stores the product, and the
 * comparison with the current epic pass id then decides the frame, the rewards and which of the
 * player's two pass flags means owned. OnClickBuy reports the outcome to the model first and then
 * to whoever set onBuyProduct.
 */
using Brimzel.Design;
using TolvanGame;
using static GameTextManager;

namespace Brimzel.Shop;

/// <summary>One of the season's passes: its main rewards, and whether it is the player's already.</summary>
public sealed class BattlePassProduct : Component
{
    public Sprite frameSprite = null!;
    public Label mainTitle = null!;
    public Grid goodsInfoCardGrid = null!;
    public PriceButton productPriceButton = null!;

    /// <summary>Told how a purchase from this card went.</summary>
    public Action<bool, ProductBuyRes?>? onBuyProduct;

    ProductInfo productInfo = null!;

    static ProductModel Model => ModelCenter.Product;

    static PlayerModel Player => ModelCenter.Player;

    /// <summary>
    /// A pass with another id than the current epic one is treated as the royal pass throughout.
    /// </summary>
    bool IsEpic => productInfo.productId == Model.CurrentEpicPassProductId;

    /// <summary>A store's reviewers can buy it again.</summary>
    bool IsOwned => Model.productListRes?.IsInspection != true
        && (IsEpic ? Player.BattleStarEventInfo?.IsBattlePass : Player.BattleStarEventInfo?.IsBattlePass2) == true;

    public void SetProduct(ProductInfo product)
    {
        productInfo = product;
        frameSprite.SpriteName = IsEpic ? "Season_BattleStar_Popup_Epic_02" : "Season_BattleStar_Popup_Royal_02";
        mainTitle.Text = product.Name;
        Lists.Bind(goodsInfoCardGrid, MainRewards(), (GoodsInfoCard card, Reward reward) => card.SetData(reward));
        if (IsOwned)
            productPriceButton.Say(GetText("shop_owned"), "Btn_Disable");
        else
            productPriceButton.Show(product);
    }

    public void OnClickBuy()
    {
        // Ownership is read afresh at the click, because the button keeps the look that SetProduct
        // gave it.
        if (IsOwned || !Model.IsBuyBattlePassPossibleTime())
            return;

        Model.BuyProduct(productInfo, (isBought, answer) =>
        {
            // Both calls are made for a failed purchase too, so listeners must look at isBought.
            Model.ResultBuy(isBought, answer);
            onBuyProduct?.Invoke(isBought, answer);
        });
    }

    List<Reward> MainRewards()
    {
        // Without a current season the grid is bound to an empty list.
        if (Player.currentBattleStarEventScheduleData is not { } season)
            return [];

        var rewards = BattleStarEventRewardData.Instance;
        return IsEpic ? rewards.GetSelectEpicPassMainRewards(season.Id) : rewards.GetSelectRoyalPassMainRewards(season.Id);
    }
}
