/*
 * Takes its products in OpenReady, which reports false when there are none or the argument is not
 * such a list, and StartProcess then picks a random page to begin with. A battle pass is bought
 * through a popup of its own and other products through the product model. Either way
 * ResultBuyUpdateUI afterwards reads the promoted products anew, and redraws the pages or closes.
 */
namespace Brimzel.Shop;

/// <summary>Shows the offers of the day one after another, until the player has seen enough of them for today.</summary>
public sealed class ProductPromotionPopup : PopupWindow
{
    public Pager pager = null!;
    public Toggle checkBox = null!;

    List<ProductInfo> _productList = [];

    /// <param name="args">The products.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        _productList = args is [List<ProductInfo> products] ? products : [];
        onFinished?.Invoke(_productList.Count > 0);
    }

    /// <summary>Each visit begins with another of them.</summary>
    public override void StartProcess()
    {
        checkBox.Set(false, notify: false);
        pager.Refresh(Rand.Range(0, _productList.Count));
    }

    public override void Close()
    {
        // Runs as well when the popup closes itself because nothing is left to promote, so a
        // ticked box counts then too.
        if (checkBox.IsOn)
            Option.Instance.CheckOutProductPromotionPopup = GameConfig.NowTime.ToStoredText();

        base.Close();
    }

    public void OnClickPercentageButton() => DialogManager.Instance.ShowAcquirePossibilityWebViewPopup();

    public void OnClickTerm() => DialogManager.Instance.ShowTerms();

    public void OnClickBuy(ProductPromotionElement page)
    {
        var product = page.productInfo;
        if (ModelCenter.Product.IsBattlePassProduct(product.productId))
        {
            LobbySceneUIController.Instance.OpenBattlePassBuyPopup(ResultBuyUpdateUI);
            return;
        }

        ModelCenter.Product.BuyProduct(product, (isBought, _) =>
        {
            // ResultBuyUpdateUI reads from the model, so it waits for the new list, and it follows
            // whether or not that request succeeded.
            if (isBought)
                WebManager.Instance.RequestProductList(_ => ResultBuyUpdateUI());
        });
    }

    protected override void Redraw()
    {
        Lists.Bind(pager.pages, _productList, (ProductPromotionElement page, ProductInfo product) => page.SetProductData(product));
        pager.Refresh(pager.Current);
    }

    /// <summary>Shows what is left to be promoted.</summary>
    void ResultBuyUpdateUI()
    {
        // The answer may arrive after the player has closed the popup.
        if (!IsShown)
            return;

        _productList = ModelCenter.Product.GetPromotionProduct();
        if (_productList.Count > 0)
            Redraw();
        else
            Close();
    }
}
