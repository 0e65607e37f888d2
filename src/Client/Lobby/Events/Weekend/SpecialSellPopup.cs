/*
 * Shows one product of the weekend with its goods, price and boost, and buys it on request.
 * OpenReady reads four positional arguments into fields that Redraw and the button handlers then
 * rely on, so it must have accepted the product before they run. Buying reports its outcome to the
 * opener's callback and closes the popup after a success; after a failure it stays open for
 * another try. The back key and a touch on the blocker both go through OnClickCloseButton, which
 * asks first when the product was recommended.
 */
using Brimzel.Design;
using Brimzel.Shop;
using Tolvan;
using static GameTextManager;

/// <summary>Sells one product of the weekend: one that the player has chosen, or one that is recommended to them.</summary>
public sealed class SpecialSellPopup : LobbyPopup
{
    public Label title = null!;
    public Label productName1 = null!;
    public Label productName2 = null!;
    public Sprite productIcon = null!;
    public Sprite productBackgroud = null!;
    public Label productOriginalPrice = null!;
    public Node originalGroup = null!;
    public PackageGoodsList goodsList = null!;
    public Node boostGroup = null!;
    public Sprite boostelement = null!;
    public Label boostinfo = null!;
    public Label discountLabel = null!;
    public PriceButton buyButton = null!;

    Action<bool> _onClosed = null!;
    ePopupType _popupType;
    eSpecialSellBoostType _boostType;
    ProductList _product = null!;

    /// <summary>Who has opened it.</summary>
    public enum ePopupType
    {
        Common,
        Recommend,
    }

    /// <param name="args">The type, the product, its boost, and who is told how the purchase went.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // The casts depend on the order in which WBZWindow.OpenSpecialSellPopup packs the
        // arguments: type, product id, boost, callback.
        var product = ProductListData.Instance.GetData((int)args[1]);
        if (product != null)
        {
            (_popupType, _product, _boostType, _onClosed) =
                ((ePopupType)args[0], product, (eSpecialSellBoostType)args[2], (Action<bool>)args[3]);
        }

        // An id without a row declines the opening and leaves the fields as they were.
        onFinished?.Invoke(product != null);
    }

    public override void StartProcess() => blockTouch?.Clicked.Set(_ => OnClickCloseButton());

    public override bool BackPress()
    {
        OnClickCloseButton();
        return false;
    }

    /// <summary>A recommendation does not come back, so it is not closed by mistake.</summary>
    public void OnClickCloseButton()
    {
        if (_popupType == ePopupType.Recommend)
            Popups.Confirm(GameTextTag.wbz_popup_1, Close);
        else
            Close();
    }

    public void OnClickBuyButton()
    {
        // Without the product's row no goods are announced: the page behind shows what has changed.
        var sale = new ProductInfo
        {
            productId = _product.Id,
            productSaleType = (eProductSaleType)_product.SaleType,
            payMoneyType = (eProductPayMoneyType)_product.PayMoneyType,
            price = _product.SellPrice,
        };
        ModelCenter.Product.BuyProduct(sale, (isBought, _) =>
        {
            // The opener hears of a failed purchase too, but not of a popup closed without buying.
            // IsShown is checked because the player may have closed the popup before the answer
            // came.
            _onClosed(isBought);
            if (isBought && IsShown)
                Close();
        });
    }

    protected override void Redraw()
    {
        boostGroup.Active = _boostType != eSpecialSellBoostType.None;
        // None also picks the second sprite and text, which does not matter because the group is
        // hidden then.
        var isInsurance = _boostType == eSpecialSellBoostType.BoostInsurance;
        boostelement.SpriteName = isInsurance ? "Booster_WBZ_01" : "Booster_WBZ_02";
        boostinfo.Text = GetText(isInsurance ? GameTextTag.wbz_tooltip_boost2 : GameTextTag.wbz_tooltip_boost1);

        var isRecommended = _popupType == ePopupType.Recommend;
        title.Text = GetText(isRecommended ? GameTextTag.wbz_popup_title_special : GameTextTag.wbz_popup_title_product);
        (productName1.Text, productName2.Text) = (GetText(_product.NameKey2), GetOptional(_product.NameKey1));
        (productIcon.SpriteName, productBackgroud.SpriteName) = (_product.ResourceName, _product.BackgroundResourceName);

        goodsList.SetData(new ProductInfo(_product).Goods);

        var before = _product.OriginalPrice;
        // An original price of zero means no discount: the old price and the rate are hidden, and
        // the division below is skipped.
        originalGroup.Active = discountLabel.Node.Active = before > 0;
        productOriginalPrice.Text = $"{before:n0}";
        // The cast to float prevents an integer division. Sold at 7,500 instead of 10,000, this
        // gives (0.75 - 1) * -100 = 25.
        if (before > 0)
            discountLabel.Text = GetText(GameTextTag.shop_discountRate, (_product.SellPrice / (float)before - 1) * -100);

        buyButton.Show(new Price(((eProductPayMoneyType)_product.PayMoneyType).AsGoods(), _product.SellPrice));
    }
}
