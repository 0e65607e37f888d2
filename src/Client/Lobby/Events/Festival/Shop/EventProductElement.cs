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

    Price Price => new((eGoodsType)ProductInfo.goodsExchangeData!.PayGoodsType, ProductInfo.price, ProductInfo.goodsExchangeData.PayGoodsId);

    public void SetProduct(ProductInfo product)
    {
        ProductInfo = product;
        var row = product.goodsExchangeData!;
        productCard.SetData((eGoodsType)row.RewardGoodsType, row.RewardGoodsId, row.RewardGoodsQuantity);
        productName.Text = row.UserLimitCountForCycle > 0
            ? $"{GetText(row.NameKey2)} ({product.amountOfStock}/{row.UserLimitCountForCycle})"
            : GetText(row.NameKey2);

        background.SpriteName = row.ProductOrder == 1 ? "special_event_slot_bg_02" : "special_event_slot_bg";
        (outline.Active, cover.Active) = (CanExchange, product.isSoldout);
        exchangeButton.Button.LooksUsable = CanExchange;
        exchangeButton.Show(Price);
    }
}
