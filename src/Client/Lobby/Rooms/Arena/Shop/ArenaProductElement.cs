/*
 * Draws one arena offer, both in the shop's grid and inside the popup that buys it. SetProduct
 * takes the offer, writes the sold-out mark and the price through ShowPrice, and then dresses the
 * card by the item's rarity and by whether the player owns it. A tap is handed up to the enclosing
 * ArenaShopWindow, which opens the popup with this card's ArenaProductInfo. In the popup,
 * SetBuyPopupUI is called after SetProduct to turn the card into a picture.
 */
using Brimzel.Shop;
using Tolvan;

/// <summary>The card of an offer in the arena shop.</summary>
public sealed class ArenaProductElement : Component
{
    public Sprite frame = null!;
    public Sprite frameEdge = null!;
    public Sprite thumbnail = null!;
    public Sprite rarityIcon = null!;
    public Sprite brandIcon = null!;
    public Label productNameLabel = null!;
    public Label tpCountLabel = null!;
    public Label price = null!;
    public Sprite moneyIcon = null!;
    public Sprite moneyShadow = null!;
    public Table cost = null!;
    public Sprite buttonBackground = null!;
    public Node soldOutObject = null!;
    public Node newMark = null!;
    public Node fx_ShopProduct_NewFrame = null!;
    public TrainingLine materialGroup = null!;

    public ArenaProductInfo ArenaProductInfo { get; private set; } = null!;

    public void SetProduct(ArenaProductInfo product)
    {
        ArenaProductInfo = product;
        soldOutObject.Active = product.isSoldout;
        ShowPrice(product);
        // Price and sold-out mark are already written here. Without an equipment row the picture,
        // name and marks keep what they showed before.
        if (product.equipmentData is not { } item)
            return;

        var rarity = (eEquipmentRarity)item.Rarity;
        var thema = ProductUIThemaController.GetThema(rarity);
        (frame.SpriteName, frameEdge.Color) = (thema.BackgroundSpriteName, thema.EdgeColor);
        (productNameLabel.Text, productNameLabel.Color) = (product.Name, thema.TitleColor);
        thumbnail.SpriteName = Utils.GetGoodsSprite(eGoodsType.Equip, item.Id);
        rarityIcon.SpriteName = EquipmentUtil.GetRaritySpriteForShop(rarity);
        // Weapons show no brand, so the icon is hidden for them and its sprite is left alone.
        brandIcon.Node.Active = (eEquipParts)item.EquipParts != eEquipParts.Weapon;
        if (brandIcon.Node.Active)
            brandIcon.SpriteName = EquipmentUtil.GetBrandIconSpriteName(item.Id);

        var owned = ModelCenter.Inventory.GetEquipmentModel(item.Id);
        newMark.Active = owned == null;
        // The glowing frame is stricter than the new mark: the item must be missing from the
        // inventory and its rarity exactly Rare.
        fx_ShopProduct_NewFrame.Active = owned == null && rarity == eEquipmentRarity.Rare;
        materialGroup.Show(owned);
    }

    /// <summary>In the popup that sells it, the card is only a picture.</summary>
    public void SetBuyPopupUI()
    {
        buttonBackground.Node.Active = false;
        price.Color = UiColors.Bone;
        Node.Deaf = true;
    }

    public void OnClick()
    {
        if (!ArenaProductInfo.isSoldout)
            Node.Up<ArenaShopWindow>()?.OnClickEvent(this);
    }

    void ShowPrice(ArenaProductInfo product)
    {
        tpCountLabel.Text = product.arenaProductData is { } row ? $"+{row.TpQuantity:n0}" : "-";
        // A missing shop row gives a dash here and for the points above, so that it can't be taken
        // for a price of 0.
        price.Text = product.arenaProductData is { } offer ? $"{offer.MoneyCost:n0}" : "-";
        moneyShadow.Node.Active = product.Coin != null;
        if (product.Coin is { } coin)
            moneyIcon.SpriteName = moneyShadow.SpriteName = coin.IconResourceKey;

        // Gold can be paid; a grey one still opens, and then says what is lacking.
        (buttonBackground.SpriteName, price.Color) = !product.isSoldout && product.Price.IsAffordable
            ? ("Btn_Enable_03", UiColors.Ink)
            : ("Btn_Disable", UiColors.Stone);
        // The cost row is laid out last, when its text and coin icon are final.
        cost.Reposition();
    }
}
