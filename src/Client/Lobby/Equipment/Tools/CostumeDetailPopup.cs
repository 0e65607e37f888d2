/*
 * Shows one look of an owned weapon and the single way open to the player: wear it, redeem a
 * voucher, buy it with gems, visit the shop, or nothing. SetData must choose the look before
 * anything is drawn or clicked, since it fills the weapon, costume id and costume row that the
 * rest reads. Redraw asks WayToIt and switches the buttons; a purchase ends in another Redraw,
 * while equipping closes the popup and raises onEquip.
 */
using Brimzel.Character;
using Brimzel.Design;
using Tolvan;
using static GameTextTag;

/// <summary>One look of the weapon that the hero holds, and how to get or wear it.</summary>
public sealed class CostumeDetailPopup : LobbyPopup
{
    public Sprite thumbnail = null!;
    public Label title = null!;
    public Label description = null!;
    public PriceButton buyButton = null!;
    public Button exchangeButton = null!;
    public Label couponCount = null!;
    public Node equipButton_Active = null!;
    public Node equipButton_Inactive = null!;
    public Node goShopButton = null!;
    public Node cantPurchaseButton = null!;

    /// <summary>Shows the look on the hero while it is held. It is hidden so far.</summary>
    public Node previewButton = null!;

    EquipmentModel weapon = null!;
    int _currentCostumeId;
    /// <summary>
    /// Null is treated as the weapon's own look, which counts as owned.
    /// </summary>
    GearCostume? _costumeData;

    /// <summary>How a costume that the player lacks can be had.</summary>
    enum Way
    {
        Owned,
        Voucher,
        Nowhere,
        Shop,
        Gems,
    }

    /// <summary>The player has chosen to wear the look.</summary>
    public Signal onEquip { get; } = new();

    protected override ISignal[] Signals => [ClosedOverPage];

    static Hero Hero => ModelCenter.Player.CurrentHero!;

    static LobbyHero StageHero => Lobby.lobbyHeroController.hero;

    Way WayToIt
    {
        get
        {
            if (_costumeData is not { } costume || weapon.IsHaveCostume(_currentCostumeId))
                return Way.Owned;

            var product = ProductListData.Instance.GetData(costume.ProductId);
            // The first match decides, so a voucher wins over the shop and the shop over gems. A
            // costume found in the mail is not offered for sale. Gems are offered when the costume
            // has no product or its sale has ended; a product that fails the shop test while its
            // sale still runs leaves no way.
            return CostumePurchase.VouchersFor(costume) > 0 ? Way.Voucher
                : ModelCenter.Player.HasInMail(eGoodsType.EquipCostume, costume.Id) ? Way.Nowhere
                : product != null && !ModelCenter.Product.IsUnsoldProduct(product) ? Way.Shop
                : product == null || GameConfig.NowTime >= product.SaleEndDate ? Way.Gems
                : Way.Nowhere;
        }
    }

    /// <summary>Chooses the look; a popup that is shown already changes to it.</summary>
    /// <returns>False for a weapon that the player does not have.</returns>
    public bool SetData(int equipmentId, int costumeId)
    {
        if (ModelCenter.Inventory.GetEquipmentModel(equipmentId) is not { } owned)
            return false;

        (weapon, _currentCostumeId, _costumeData) = (owned, costumeId, GearCostumeData.Instance.GetData(equipmentId, costumeId));
        if (IsShown)
            Redraw();

        return true;
    }

    /// <summary>
    /// Covers a popup that goes away while the preview is still held: the stage hero gets its real
    /// weapon back, if it still exists.
    /// </summary>
    public override void StartProcess() => WhenHidden(() =>
    {
        if (StageHero is { IsAlive: true } hero)
            hero.RestoreRenderGear();
    });

    public void OnClickBuyButton()
    {
        // A costume row exists here, because this button shows only for Way.Gems, which needs one.
        if (new Price(eGoodsType.Cash, _costumeData!.PurchaseCost).Require())
            this.RequestEquipCostumeBuy(weapon, _costumeData, Redraw);
    }

    public void OnClickExchangeButton() => this.RequestEquipCostumeBuy(weapon, _costumeData!, Redraw);

    /// <summary>
    /// If the look is already worn, the request returns early and the popup stays open.
    /// </summary>
    public void OnClickEquipButton() => this.ReuqestEquipCostumeChange(weapon, _currentCostumeId, () =>
    {
        Close();
        onEquip.Raise();
    });

    public void OnPressPreviewButton(bool isPressed)
    {
        if (isPressed)
            StageHero.ChangeRenderGear(weapon.Id, weapon.Awakening, _currentCostumeId, playAnimation: false);
        else
            StageHero.RestoreRenderGear();
    }

    public void OnClickGoShopButton() => Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Special);

    protected override void Redraw()
    {
        thumbnail.SpriteName = _costumeData?.ResourceName ?? weapon.EquipmentData.ResourceName;
        title.Text = GameTextManager.GetText(_costumeData?.NameKey ?? weapon.EquipmentData.NameKey);
        description.Text = _costumeData is { } costume
            ? EquipmentUtil.GetArmorAbilityText((eAbilityType)costume.Ability1Type, costume.ExplanationKey, costume.Ability1Value1, 0)
            : GameTextManager.GetText(gearCostume_original_desc);

        var way = WayToIt;
        var isWorn = weapon.GetSelectCostume(Hero.SelSlot) == _currentCostumeId;
        (equipButton_Active.Active, equipButton_Inactive.Active) = (way == Way.Owned && !isWorn, way == Way.Owned && isWorn);
        buyButton.Node.Active = way == Way.Gems;
        exchangeButton.Node.Active = way == Way.Voucher;
        goShopButton.Active = way == Way.Shop;
        cantPurchaseButton.Active = way == Way.Nowhere;
        // The weapon's own look leaves the old price and voucher count in place; its way is Owned,
        // so both buttons are hidden.
        if (_costumeData is { } offered)
        {
            buyButton.Show(new Price(eGoodsType.Cash, offered.PurchaseCost));
            couponCount.Text = $"x{CostumePurchase.VouchersFor(offered):n0}";
        }
    }
}
