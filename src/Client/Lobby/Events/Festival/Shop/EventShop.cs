using Tolvan;

/// <summary>What the festival's coins are traded for, and how many the player has.</summary>
public sealed class EventShop : Component
{
    public Sprite eventCoinIcon = null!;
    public Label eventCoinCount = null!;
    public Scroll scrollView = null!;
    public Grid grid = null!;

    public void UpdateUI()
    {
        var coin = FestivalPage.Running(eEventContentChangeType.EventPage);
        var (type, id) = ((eGoodsType)(coin?.ReferenceValue1 ?? 0), coin?.ReferenceValue2 ?? 0);
        if (coin != null)
            eventCoinIcon.SpriteName = Utils.GetGoodsSprite(type, id);

        eventCoinCount.Text = $"{ModelCenter.Inventory.CountOf(type, id):n0}";

        var products = ModelCenter.Product.GetEventCoinProductInfoList()
            .OrderBy(IsGone)
            .ThenBy(product => product.goodsExchangeData!.ProductOrder)
            .ThenBy(product => product.goodsExchangeData!.Id)
            .ToList();
        Lists.Bind(grid, products, (EventProductElement card, ProductInfo product) => card.SetProduct(product));
    }

    /// <summary>Offers one unit at least; what the player cannot pay is drawn as such and does nothing.</summary>
    public void OnClickExchange(EventProductElement card)
    {
        if (card.CanExchange)
            Node.Up<EventPageWindow>()!.OpenEventBuyProductPopup(card.ProductInfo);
    }

    static bool IsGone(ProductInfo product) =>
        product is { goodsExchangeData.UserLimitCountForCycle: > 0, amountOfStock: 0 };
}
