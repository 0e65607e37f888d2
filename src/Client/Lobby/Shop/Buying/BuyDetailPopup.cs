/*
 * Takes a product from opening to purchase. OpenReady has to accept the arguments first, since the
 * wallet, the drawing and the purchase all read the two fields it sets. Redraw fills the card, the
 * goods and the price, and a new count refreshes the price alone. Exchanges go their own way: they
 * are priced in X coins by count and sent through ExchangeGoods.
 */
using Tolvan;
using static GameTextManager;

namespace Brimzel.Shop;

/// <summary>Shows a product with all that it brings, lets the player choose how many of an exchange, and buys it.</summary>
public sealed class BuyDetailPopup : PopupWindow
{
    public Label productName = null!;
    public ProductElement product = null!;
    public Label descLabel = null!;
    public PackageGoodsList goodsList = null!;
    public Node mailInformation = null!;
    public Node exchangeGroup = null!;
    public HoldCounter exchangeCount = null!;
    public Label exchangeLimit = null!;
    public PriceButton buyButton = null!;

    eShopType _shopType;
    ProductInfo _productInfo = null!;

    static ProductModel Model => ModelCenter.Product;

    bool IsExchange => _productInfo.goodsExchangeData != null;

    /// <summary>
    /// The cast comes before the multiplication: 50,000 times 50,000 is 2,500,000,000, more than an
    /// int holds.
    /// </summary>
    Price ExchangePrice => new(eGoodsType.XCoin, (long)_productInfo.price * exchangeCount.Count);

    /// <param name="args">The product, and the shop that sells it.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // A sold-out product fails the pattern just as wrong arguments do, and leaves the fields
        // as they were.
        if (args is not [ProductInfo { isSoldout: false } given, eShopType shop])
        {
            onFinished?.Invoke(false);
            return;
        }

        (_productInfo, _shopType) = (given, shop);
        onFinished?.Invoke(true);
    }

    public override void StartProcess() => LobbySceneUIController.Instance.SetWalletUI(this, _shopType switch
    {
        eShopType.Common => WalletEntries.Battery | WalletEntries.Gold | WalletEntries.Gem,
        eShopType.XCoin => WalletEntries.XCoin,
        _ => WalletEntries.None,
    });

    public void OnChangeCount() => ShowPrice();

    public void OnClickBuy()
    {
        // An exchange that cannot be paid stays open: the player may want fewer.
        if (IsExchange && !ExchangePrice.Require())
            return;

        if (IsExchange)
            Model.ExchangeGoods(_productInfo, exchangeCount.Count, Model.ResultExchange);
        else
            Model.BuyProduct(_productInfo, Model.ResultBuy);

        Close();
    }

    protected override void Redraw()
    {
        productName.Text = _productInfo.Name;
        product.SetProduct(_productInfo);
        // Compares with the text that SetProduct has just put on the card, so it must come after
        // it; the same words are not shown twice.
        descLabel.Text = product.title1.Text == _productInfo.Description ? "" : _productInfo.Description;
        goodsList.SetData(_productInfo.Goods);
        // The exchange's own flag goes first; with neither row the value is null, which is not 1,
        // and the note stays hidden.
        mailInformation.Active = (_productInfo.goodsExchangeData?.IsMailDeliver ?? _productInfo.productData?.IsMailDeliver) == 1;

        exchangeGroup.Active = IsExchange;
        // Whole units only: 250 coins at a price of 100 allow 2. A price of 0 gives 0 instead of a
        // division by zero.
        var affordable = _productInfo.price > 0 ? ModelCenter.Inventory.XCoin / _productInfo.price : 0;
        exchangeCount.Show(1, (int)Math.Min(affordable, int.MaxValue), least: 1);
        exchangeLimit.Text = GetText(GameTextTag.event_exchange_confirm_txt, affordable);
        ShowPrice();
    }

    void ShowPrice()
    {
        buyButton.Button.LooksUsable = !IsExchange || ExchangePrice.IsAffordable;
        buyButton.Show(_productInfo, exchangeCount.Count);
    }
}
