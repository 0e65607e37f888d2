using Brimzel.Character;
using Brimzel.Design;
using Tolvan;

/// <summary>A skin that belongs to no set, with what it does and how to get it.</summary>
public sealed class SpecialSkinElement : View
{
    public SkinCard skinCard = null!;
    public Label skinName = null!;
    public Label skinDecs = null!;
    public BrimZelTooltip tooltip = null!;
    public Node equipMark = null!;
    public Node lockGroup = null!;
    public PriceButton buyButton = null!;
    public Label priceLabel_real = null!;
    public Node goEventPageButton = null!;

    Skin skin = null!;

    public SkinOffer Offer => new(skin, null);

    protected override ISignal[] Signals => [Page.ChangeSkin];

    SkinWindow Page => Node.Up<SkinWindow>()!;

    /// <summary>It waits in the mailbox, and needs no buying.</summary>
    bool IsHaveInMail => ModelCenter.Player.HasInMail(eGoodsType.Skin, skin.Id);

    public void Set(Skin data)
    {
        skin = data;
        skinCard.SetSkinData(new SkinModel(skin));
        skinName.Text = GameTextManager.GetText(skin.NameKey);
        skinDecs.Text = SkinData.Instance.GetPassiveAbilityText(skin);
        tooltip.text = GameTextManager.GetOptional(skin.DescriptionKey);
        tooltip.Node.Active = tooltip.text.Length > 0;

        lockGroup.Active = !ModelCenter.Inventory.HasSkin(skin.Id);
        var isPrize = IsPrizeOf(eEventContentChangeType.EventPage) || IsPrizeOf(eEventContentChangeType.GachaBoardEvent);
        goEventPageButton.Active = isPrize && !IsHaveInMail;
        priceLabel_real.Node.Active = false;
        buyButton.Node.Active = false;
        if (!isPrize && !IsHaveInMail)
            ShowPrice();

        Redraw();
    }

    public bool IsPrizeOf(eEventContentChangeType kind) =>
        EventContentsChangeData.Instance.GetCurrentDataByType(kind)?.ReferenceValue4 == skin.Id;

    protected override void Redraw() => equipMark.Active = lockGroup.Active && skin is not null && Page.IsTriedOn(skin);

    // What costs real money is only sold by the shop, so here its price is shown and no more.
    void ShowPrice()
    {
        if (!Offer.IsForMoney)
        {
            Offer.ShowIn(buyButton);
            return;
        }

        var product = new ProductInfo(Offer.Product!);
        priceLabel_real.Node.Active = true;
        priceLabel_real.Text = ModelCenter.Product.FindStoreProduct(product.productData)?.price ?? product.price.ToString("n0");
    }
}
