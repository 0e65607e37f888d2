using Brimzel.Design;
using static GameTextManager;

/// <summary>Offers that come up by themselves over the lobby or a battle's result. The player takes one or declines.</summary>
public sealed class SpecialOfferPopup : PopupWindow
{
    /// <summary>While a page turns it cannot be closed, so that a tap on the next one never declines them all.</summary>
    const float TurnSeconds = 1;

    public Pager pager = null!;
    public Node declineButton = null!;

    List<PopupProduct> _popupProducts = [];
    Action<bool>? _onBuyProduct;

    static ProductModel Model => ModelCenter.Product;

    /// <summary>Is told whether the player has bought.</summary>
    public void OnBuy(Action<bool>? onBuyProduct) => _onBuyProduct = onBuyProduct;

    /// <param name="args">The offers' ids.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        _popupProducts = [.. args.OfType<int>().Select(PopupProductData.Instance.GetData).OfType<PopupProduct>()];
        var suits = _popupProducts is [var first, ..] && BelongsHere((ePopupProductExposureLocation)first.ExposureLocation);
        if (suits)
        {
            if (_popupProducts is [var only])
                Model.RequestKeyCountByPopupProduct(only.ProductId1);

            Model.ResetPopupProductId();
        }

        onFinished?.Invoke(suits);
    }

    public override void StartProcess()
    {
        declineButton.Active = true;
        Listen(pager.Turned, _ =>
        {
            declineButton.Active = false;
            Cancel(ShowDecline);
            After(TurnSeconds, ShowDecline);
        });
    }

    /// <summary>The key is taken, and does nothing: an offer is declined on purpose.</summary>
    public override bool BackPress() => false;

    public void OnClickDecline()
    {
        if (_popupProducts.Count != 1)
        {
            Close();
            return;
        }

        Popups.Confirm(GameTextTag.product_popup_close_desc, () =>
        {
            Close();
            _onBuyProduct?.Invoke(false);
        });
    }

    public void OnHelpButton() => DialogManager.Instance.ShowAcquirePossibilityWebViewPopup();

    public void OnClickTerm() => DialogManager.Instance.ShowTerms();

    public void BuyProduct(SpecialOfferElement offer)
    {
        if (offer.Product is { } product)
            Model.BuyProduct(product, (isBought, _) => OnBought(isBought, product));
    }

    protected override void Redraw()
    {
        Lists.Bind(pager.pages, _popupProducts, (SpecialOfferElement page, PopupProduct offer) => page.SetData(offer));
        pager.Refresh();
    }

    /// <summary>The places are named after their scenes.</summary>
    static bool BelongsHere(ePopupProductExposureLocation location) => Scenes.Current == location.ToString();

    void ShowDecline() => declineButton.Active = true;

    // Whoever waits for the player's answer goes on whether or not the shop's list could be fetched.
    void OnBought(bool isBought, ProductList product)
    {
        if (!isBought)
            return;

        WebManager.Instance.RequestProductList(_ =>
        {
            Close();
            var notice = GetText(GameTextTag.shop_purchase_complete, GetText(product.NameKey2));
            Popups.Outcome(
                product.IsMailDeliver == 1 ? $"{notice}\n{GetText(GameTextTag.shop_purchase_mail)}" : notice, isGood: true);
            _onBuyProduct?.Invoke(true);
        });
    }
}
