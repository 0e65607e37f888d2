/*
 * Draws one card of the coin shop. SetProduct has to run first, since the price, the exchange row
 * and CanExchange are worked out from the stored product on each read. EventShop binds the cards
 * and asks CanExchange again on a click.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextManager;

/// <summary>Goods that the festival's coins are traded for.</summary>
public sealed class EventProductElement : Component
{
    public Sprite background = null!;
    public Node outline = null!;
    public Node cover = null!;
    public GoodsInfoCard productCard = null!;
    public Label productName = null!;
    public PriceButton exchangeButton = null!;

    public ProductInfo ProductInfo { get; private set; } = null!;

    public bool CanExchange => !ProductInfo.isSoldout && Price.IsAffordable;

    Price Price => new((eGoodsType)Row.PayGoodsType, ProductInfo.price, Row.PayGoodsId);

    GoodsExchange Row => ProductInfo.goodsExchangeData!;

    public void SetProduct(ProductInfo product)
    {
        ProductInfo = product;
        productCard.SetData((eGoodsType)Row.RewardGoodsType, Row.RewardGoodsId, Row.RewardGoodsQuantity);
        // A limited product shows its stock beside the limit, as in (3/5), and a limit of 0 shows
        // the name alone.
        productName.Text = Row.UserLimitCountForCycle > 0
            ? $"{GetText(Row.NameKey2)} ({product.amountOfStock}/{Row.UserLimitCountForCycle})"
            : GetText(Row.NameKey2);

        background.SpriteName = Row.ProductOrder == 1 ? "special_event_slot_bg_02" : "special_event_slot_bg";
        (outline.Active, cover.Active) = (CanExchange, product.isSoldout);
        // This changes only the look of the button; the click itself is stopped by
        // EventShop.OnClickExchange.
        exchangeButton.Button.LooksUsable = CanExchange;
        exchangeButton.Show(Price);
    }
}
