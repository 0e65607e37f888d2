/*
 * Trades the festival's coins for a chosen number of a product's units. OpenReady must first
 * accept the product and find the player's coins, because the price, the limits and the texts are
 * all worked out from the two fields it fills. Redraw bounds the counter by ExchangeMaxCount, and
 * each change of the counter recomputes the coins left and the button. The exchange button sends
 * the count as it then stands and closes the popup.
 */
using Tolvan;

/// <summary>Asks how many of the goods the player wants for their coins, and trades.</summary>
public sealed class EventBuyProductPopup : LobbyPopup
{
    public GoodsInfoCard goodsInfoCard = null!;
    public Label itemInfoText = null!;
    public Label exchangeLimit = null!;
    public Node mailInformation = null!;
    public HoldCounter exchangeCount = null!;
    public Sprite eventCoin = null!;
    public Label eventCoinCountText = null!;
    public TwinButton exchangeButton = null!;

    InventoryItem _eventCoin = null!;
    ProductInfo _productInfo = null!;

    Brimzel.Design.GoodsExchange Row => _productInfo.goodsExchangeData!;

    /// <summary>
    /// The price is widened to long before it is multiplied, so the total is computed in 64 bits.
    /// </summary>
    Price Cost => new((eGoodsType)Row.PayGoodsType, (long)_productInfo.price * exchangeCount.Count, Row.PayGoodsId);

    int ExchangeMaxCount
    {
        get
        {
            // The division rounds down, so 250 coins at a price of 100 pay for 2 units. A price of
            // 0 yields 0 instead of a division by zero.
            var affordable = Row.ExchangePrice > 0 ? _eventCoin.count / Row.ExchangePrice : 0;
            // Stock matters only where the row sets a limit: with 2 affordable and 1 in stock the
            // result is 1, and without a limit it is 2.
            return Row.UserLimitCountForCycle > 0 ? Math.Min(affordable, _productInfo.amountOfStock) : affordable;
        }
    }

    /// <param name="args">The product.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        var isReady = false;
        // Accepts exactly one argument, a product with an exchange row. If that or the coins are
        // missing, the fields stay as they were and false is reported.
        if (args is [ProductInfo { goodsExchangeData: { } row } product]
            && ModelCenter.Inventory.GetInvenItem((eGoodsType)row.PayGoodsType, row.PayGoodsId) is { } coins)
        {
            (_productInfo, _eventCoin, isReady) = (product, coins, true);
        }

        onFinished?.Invoke(isReady);
    }

    public void OnChangeCount() => UpdateExchangeCountUI();

    public void OnClickExchangeButton()
    {
        ModelCenter.Product.ExchangeGoods(_productInfo, exchangeCount.Count, ModelCenter.Product.ResultExchange);
        Close();
    }

    protected override void Redraw()
    {
        goodsInfoCard.SetData((eGoodsType)Row.RewardGoodsType, Row.RewardGoodsId, Row.RewardGoodsQuantity);
        var name = Utils.GetGoodsName((eGoodsType)Row.RewardGoodsType, Row.RewardGoodsId);
        var isLimited = Row.UserLimitCountForCycle > 0;
        itemInfoText.Text = isLimited ? $"{name} ({_productInfo.amountOfStock}/{Row.UserLimitCountForCycle})" : name;
        exchangeLimit.Node.Active = isLimited;
        exchangeLimit.Text = GameTextManager.GetText(GameTextTag.event_exchange_confirm_txt, ExchangeMaxCount);
        mailInformation.Active = Row.IsMailDeliver == 1;

        eventCoin.SpriteName = Utils.GetGoodsSprite((eGoodsType)Row.PayGoodsType, Row.PayGoodsId);
        exchangeCount.Show(0, ExchangeMaxCount);
        UpdateExchangeCountUI();
    }

    void UpdateExchangeCountUI()
    {
        eventCoinCountText.Text = $"{_eventCoin.count - Cost.Amount:n0}";
        // The counter's range begins at 0, so the count is tested besides the price.
        exchangeButton.Usable = exchangeCount.Count > 0 && Cost.IsAffordable;
    }
}
