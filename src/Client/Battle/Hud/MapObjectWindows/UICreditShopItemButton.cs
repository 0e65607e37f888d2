/*
 * Shows one shop product with its price and keeps its usable state in step with what the hero can
 * buy right now. SetProduct looks up the row and draws it, LateFrame redraws the price part when
 * the verdict turns, and Confirm checks once more when the player chooses it. Verdict and GetPrice
 * are worked out on each read, so they follow the hero's state without being told of changes.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>A product of a credit shop. One that cannot be bought still says why when it is tapped.</summary>
public sealed class UICreditShopItemButton : ItemSelectButton
{
    public Sprite creditBar = null!;
    public Label creditPriceText = null!;

    CreditShopData? product;

    eBuyCreditShopResult Verdict => product == null
        ? eBuyCreditShopResult.NullData
        : Utils.ValidationBuyCreditShopProduct(GetPrice(), (eGoodsType)product.ProductType, product.ReferenceIndex);

    /// <param name="isEmpty">The place lies beyond the offer; any other without a product is sold out.</param>
    public void SetProduct(int id, bool isEmpty)
    {
        product = CreditShopDataData.Instance.GetData(id);
        creditBar.Node.Active = product != null;
        if (product == null)
            ShowEmpty(isEmpty ? "" : GameTextManager.GetText(GameTextTag.shop_purchase_soldout));
        else
            UpdateUI(product);
    }

    /// <summary>
    /// Gives 0 when there is no product or no hero.
    /// </summary>
    public int GetPrice() => product != null && HeroManager.Instance.MyHero is { } hero ? GoodsRules.PriceOf(product, hero.Stat) : 0;

    public override bool Confirm()
    {
        if (product == null)
            return false;

        // Redrawing first brings IsCanSelect up to the present verdict, so the answer does not
        // rest on the state of an earlier frame.
        UpdateUI(product);
        if (!IsCanSelect)
            GameSceneUIController.Instance.NotificationFailReason(Verdict, eGameNotificationUIType.Info);

        return IsCanSelect;
    }

    /// <summary>The hero's health and credits change while the player looks at the goods.</summary>
    protected override void LateFrame()
    {
        // Compares the shown state with the present verdict, so the button is redrawn only in
        // frames where the two differ.
        if (product != null && IsCanSelect != (Verdict == eBuyCreditShopResult.Success))
            ShowPrice(product);
    }

    void UpdateUI(CreditShopData row)
    {
        // ReferenceIndex is read as a play item's id only for this type; other goods pass null.
        var playItem = (eGoodsType)row.ProductType == eGoodsType.PlayItem ? PlayItemData.Instance.GetData(row.ReferenceIndex) : null;
        Show(CreditShopDataData.Instance.GetName(row), CreditShopDataData.Instance.GetDescription(row), row.ResourceName, playItem);
        ShowPrice(row);
    }

    void ShowPrice(CreditShopData row)
    {
        var isBuyable = Verdict == eBuyCreditShopResult.Success;
        // The arms are tried in order, so the disabled frame wins over the frame of the product's
        // type.
        SetUsable(isBuyable, (eGoodsType)row.ProductType switch
        {
            _ when !isBuyable => "ItemSlot_Disable",
            eGoodsType.PlayItem => "ItemSlot_Enable",
            eGoodsType.Orb => "ItemSlot_Enable_02",
            _ => "ItemSlot_Enable_03",
        });

        creditBar.SpriteName = isBuyable ? "CreditShop_Btn_Enable_02" : "CreditShop_Btn_Disable";
        creditPriceText.Color = isBuyable ? UiColors.Ink : UiColors.Stone;
        creditPriceText.Text = $"{GetPrice():n0}";
    }
}
