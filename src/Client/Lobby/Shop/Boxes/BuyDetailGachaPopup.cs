using Tolvan;

namespace Brimzel.Shop;

/// <summary>Asks once more before boxes are bought.</summary>
public sealed class BuyDetailGachaPopup : PopupWindow
{
    public GachaProduct gachaProduct = null!;
    public Label count = null!;
    public PriceButton buyButton = null!;

    /// <summary>In place of the price of what a free ticket pays for.</summary>
    public PriceButton freeButton = null!;

    ProductInfo _productInfo = null!;

    /// <param name="args">The boxes, with the payment that their page has offered.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        if (args is [ProductInfo product])
            _productInfo = product;

        onFinished?.Invoke(args is [ProductInfo]);
    }

    public override void StartProcess() => EventTutorial_FreeRirer.Current?.onClickEventRirer2 = OnClickBuyButton;

    public void OnClickBuyButton()
    {
        ModelCenter.Product.BuyProduct(_productInfo, ModelCenter.Product.ResultBuy);
        Close();
    }

    protected override void Redraw()
    {
        var isFree = _productInfo.payMoneyType == eProductPayMoneyType.Free1Ticket;
        (buyButton.Node.Active, freeButton.Node.Active) = (!isFree, isFree);
        (isFree ? freeButton : buyButton).Show(_productInfo);
        gachaProduct.SetProductOnlyInfo(_productInfo);
        count.Text = GachaProduct.DrawsOf(_productInfo);
    }
}
