using Brimzel.Design;
using Tolvan;
using static GameTextManager;

namespace Brimzel.Shop;

/// <summary>The card of whatever the shops sell. Its layouts show as much of a product as they have room for.</summary>
public sealed class ProductElement : Component
{
    const float GreyedAlpha = 0.4f;
    const float Margin = 24;

    /// <summary>The room before the words on the ribbon, and its cut end.</summary>
    const float RibbonEnds = 32;

    static readonly int[] SPECIALRIRERBOXID = [8, 1002];

    public Sprite? frameSprite;
    public Sprite? frameEdge;
    public Sprite _thumbnailSprite = null!;
    public Sprite? frameRarity;

    /// <summary>Lies over the picture of what the player's level does not allow yet.</summary>
    public Node? lockFrame;

    /// <summary>Lies behind the name of what is free every few hours.</summary>
    public Node? _freeRirerTitleBar;

    public Label? mainTitle;
    public Label title1 = null!;

    /// <summary>Tells what a subscription brings, in place of the list.</summary>
    public Label? descLabel;
    public Table? packageComponents;

    public ProductTerms terms = null!;

    public Widget? ribbon;
    public Label? worthMultiplyValue;
    public Node? eventCoinGroup;
    public Node? dott;

    /// <summary>Says of a box that its chances of a rarity are high.</summary>
    public Label? rirerInformationMark;

    /// <summary>Light behind the boxes that matter most.</summary>
    public Node? _rirerHighlight;

    /// <summary>What buying any of a group brings on top, once a day.</summary>
    public Node? bonusGoodsGroup;

    public Sprite? brandIcon;

    /// <summary>Shines round a rare item that the player does not have.</summary>
    public Node? fx_ShopProduct_NewFrame;

    public TrainingLine materialGroup = null!;

    public PriceButton? productPriceButton;
    public Node? freeSaleCycleTimer;
    public RemainingTime? remainFreeTime;

    public ProductInfo productInfo { get; private set; } = null!;

    bool IsDailyItem => productInfo.productSaleType == eProductSaleType.DailyTP;

    bool IsNewItem => IsDailyItem && ModelCenter.Inventory.GetEquipmentModel(productInfo.equipId) is null;

    public void SetProduct(ProductInfo product)
    {
        productInfo = product;
        UpdateUI();
    }

    public void UpdateUI()
    {
        var thema = ProductUIThemaController.GetThema(productInfo);
        frameSprite?.SpriteName = thema.BackgroundSpriteName;
        frameEdge?.Color = thema.EdgeColor;
        frameEdge?.SpriteName = productInfo is { payMoneyType: eProductPayMoneyType.Ad, IsBatteryForVideo: false }
            ? "Shop_Item_Background_Up_03"
            : "Shop_Item_Background_Up";
        var isFreeAtTimes = productInfo.Countdown != null;
        _freeRirerTitleBar?.Active = isFreeAtTimes;
        if (mainTitle != null)
            (mainTitle.Text, mainTitle.Color) = (productInfo.Name, isFreeAtTimes ? Color.White : thema.TitleColor);

        _thumbnailSprite.SpriteName = productInfo.Picture;
        _thumbnailSprite.Alpha = productInfo.IsGone || productInfo.isLock ? GreyedAlpha : 1;
        lockFrame?.Active = productInfo.isLock && !productInfo.IsGone;
        ShowRarity();
        ShowBox();
        ShowContents();
        ShowMarks();
        ShowItem();
        ShowBonusGoods();

        // The points of an item stand in their place.
        terms.Node.Active = !materialGroup.Node.Active;
        terms.Show(productInfo);
        Fit(terms.Node);
        ShowPrice();
    }

    public void ShowEnd(DateTime? end)
    {
        terms.ShowEnd(end);
        Fit(terms.Node);
    }

    /// <summary>The signs of the kinds of items in a box whose card lists them.</summary>
    static List<string> KindsInBox(ProductList? row)
    {
        if (row is null or { ShopUidisplayType: (int)eShopUidisplayType.None }
            || RirerData.Instance.GetData(row.Product1ReferenceId) is not { } box)
        {
            return [];
        }

        return RirerContentsData.Instance.GetContentsDatas(box.ContentsTpid1).ConvertAll(kind =>
            EquipmentUtil.GetCategoryIconSpriteName(RirerContentsData.EquipTypeOf(kind), kind.EquipmentCategory));
    }

    void ShowRarity()
    {
        frameRarity?.Node.Active = productInfo.Rarity != null;
        if (productInfo.Rarity is { } rarity)
            frameRarity?.SpriteName = EquipmentUtil.GetRaritySpriteForShop(rarity);
    }

    /// <summary>One kind of goods has its amount, several are listed; a crate of weapons shows what kinds it can hold.</summary>
    void ShowContents()
    {
        var goods = productInfo.Goods;
        title1.Text = productInfo.Amount is { Length: > 0 } amount ? amount
            : goods.Count == 1 && rirerInformationMark is not { Text.Length: > 0 } ? productInfo.Description
            : "";
        var isDescribed = descLabel != null && productInfo.IsSubscription;
        descLabel?.Text = isDescribed ? productInfo.Description : "";
        if (packageComponents == null)
            return;

        packageComponents.Node.Active =
            goods.Count > 1 && !isDescribed && !ModelCenter.Product.IsBattlePassProduct(productInfo.productId);
        if (KindsInBox(productInfo.productData) is { Count: > 0 } kinds)
            Lists.Bind(packageComponents, kinds, (PackageComponent slot, string sign) => slot.SetData(sign));
        else
            Lists.Bind(packageComponents, goods, (PackageComponent slot, GoodsInfo each) => slot.SetData(each));

        Fit(packageComponents.Node);
    }

    /// <summary>A long line shrinks to the width of the card.</summary>
    void Fit(Node line)
    {
        line.Scale = Vector3.One;
        var room = Node.Get<Widget>()!.Size.X - Margin;
        if (Widget.BoundsOf(line, Node) is { Width: var width } && width > room)
            line.Scale = new Vector3(room / width);
    }

    void ShowMarks()
    {
        var row = productInfo.productData;
        var text = IsNewItem ? GetText("shop_new")
            : row?.WorthMultiplyValue > 0 ? GetText("shop_worth", row.WorthMultiplyValue)
            : productInfo.Discount > 0 ? GetText(GameTextTag.shop_discountRate, productInfo.Discount * 100)
            : "";
        if (ribbon != null && worthMultiplyValue != null)
        {
            (ribbon.Node.Active, worthMultiplyValue.Text) = (text.Length > 0, text);
            ribbon.Size = new Vector2(MathF.Ceiling(worthMultiplyValue.TextSize.X) + RibbonEnds, ribbon.Size.Y);
        }

        eventCoinGroup?.Active = (eRecommendMark?)row?.RecommendMark == eRecommendMark.EventCoin;
        dott?.Active = productInfo.CallsForLook;
    }

    /// <summary>An item that the player has shows how far its next level is.</summary>
    void ShowItem()
    {
        var item = productInfo.equipmentData is { } row ? ModelCenter.Inventory.GetEquipmentModel(row.Id) : null;
        materialGroup.Show(item);

        var isArmor = IsDailyItem && productInfo.equipmentData is { EquipParts: not (byte)eEquipParts.Weapon };
        brandIcon?.Node.Active = isArmor;
        if (isArmor)
            brandIcon?.SpriteName = EquipmentUtil.GetBrandIconSpriteName(productInfo.equipId);

        fx_ShopProduct_NewFrame?.Active = IsNewItem && productInfo.Rarity == eEquipmentRarity.Rare;
    }

    void ShowBox()
    {
        _rirerHighlight?.Active = SPECIALRIRERBOXID.Contains(productInfo.productId);
        rirerInformationMark?.Text = (eProductRirerInfoMark?)productInfo.productData?.RirerInformationMark switch
        {
            eProductRirerInfoMark.RareHigh => HighChanceOf(eEquipmentRarity.Rare),
            eProductRirerInfoMark.EpicHigh => HighChanceOf(eEquipmentRarity.Epic),
            _ => "",
        };

        static string HighChanceOf(eEquipmentRarity rarity) =>
            GetText("shop_high_chance", EquipmentUtil.InColorOf(rarity, EquipmentUtil.GetRariryName(rarity)));
    }

    void ShowBonusGoods()
    {
        if (bonusGoodsGroup == null)
            return;

        var bonus = productInfo.shopCategory == eShopCategory.GroupPurchaseEvent ? ModelCenter.Product.GroupPurchaseBonus : null;
        bonusGoodsGroup.Active = bonus != null;
        if (bonus == null)
            return;

        // PERF: few cards need it, so the others are made without.
        var card = bonusGoodsGroup.Down<GoodsInfoCard>() ?? Node.Spawn<GoodsInfoCard>(bonusGoodsGroup);
        card.SetData(bonus);
        card.ActiveTextUI(false);
    }

    void ShowPrice()
    {
        if (productPriceButton == null)
            return;

        var countdown = productInfo.WaitsToBeFree ? productInfo.Countdown : null;
        freeSaleCycleTimer?.Active = countdown != null;
        productPriceButton.Node.Active = countdown == null;
        if (countdown != null)
            remainFreeTime?.Show(() => countdown.EndTime, UpdateUI, Utils.ToStringBrimzel);
        else if (productInfo.IsGone)
            productPriceButton.ShowSoldOut();
        else if (productInfo.isLock)
            productPriceButton.Say(GetText(GameTextTag.shop_package_limit, productInfo.productData?.SaleLimitUserLevel), "Btn_Disable");
        else
            productPriceButton.Show(productInfo);
    }
}
