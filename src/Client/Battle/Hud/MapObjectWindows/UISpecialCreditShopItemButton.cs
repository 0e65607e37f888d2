/*
 * Draws one product of the team shop and judges whether it may be bought. SetProduct stores the
 * row, from which price, kind, colours and enabled look are then derived on each read; OnPress
 * only recolours the background. Confirm makes the full check at the tap, which can refuse a
 * product that looks enabled.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>A product of the team shop, in the colour of its kind.</summary>
public sealed class UISpecialCreditShopItemButton : Component
{
    const float DisabledAlpha = 0.3f;

    /// <summary>
    /// The colours stand in the order of Look: icon back, normal, pressed, disabled.
    /// </summary>
    static readonly Look Power = new(Rgb(11, 255, 11), Rgb(44, 105, 79), Rgb(43, 202, 134), Rgb(20, 60, 40));
    static readonly Look Item = new(Rgb(11, 213, 255), Rgb(8, 85, 145), Rgb(10, 147, 255), Rgb(7, 45, 75));
    static readonly Look Health = new(Rgb(255, 204, 0), Rgb(105, 93, 44), Rgb(220, 185, 42), Rgb(65, 60, 40));

    public Sprite background = null!;
    public Sprite IconBack = null!;
    public Sprite productIcon = null!;
    public Label nameText = null!;
    public Label creditPriceText = null!;

    TeamCreditShop product = new();
    bool isSoldOut;

    public int TeamCreditShopID => product.Id;

    /// <summary>
    /// Null for other goods, which PlayItemSlotChooser.SlotFor answers with None, so no slot is
    /// asked for.
    /// </summary>
    public PlayItem? PlayItem => Type == eGoodsType.PlayItem ? PlayItemData.Instance.GetData(product.ReferenceIndex) : null;

    /// <summary>An attack orb gets dearer with each level of the weapon.</summary>
    public int Price => IsAttackOrb && HeroManager.Instance.MyHero is { } hero
        ? Math.Min(product.Price * (hero.HeroInfo.GearLevel - 1), product.PriceMax)
        : product.Price;

    /// <summary>In a duel each product is sold once, and only that decides its look.</summary>
    static bool IsDuel => ModelCenter.Battle.MatchType == eBattleMatchType.SingleRoundMatch;

    eGoodsType Type => (eGoodsType)product.ProductType;

    /// <summary>
    /// Decides whether Price grows with the gear level. With a price of 100 and a maximum of 250,
    /// level 3 costs 2 × 100 = 200, and level 4 costs 250 instead of 300. An orb without a data row
    /// counts as an ordinary one.
    /// </summary>
    bool IsAttackOrb => Type == eGoodsType.Orb && OrbData.Instance.GetData(product.ReferenceIndex)?.OrbType == (int)eOrbType.GearLvUp;

    /// <summary>
    /// Outside a duel only the credit counts here; other reasons for a refusal come up in Confirm.
    /// </summary>
    bool LooksEnabled => IsDuel ? !isSoldOut : GameSceneManager.Instance.Credit >= Price;

    Look Colors => Type == eGoodsType.PlayItem ? Item : IsAttackOrb || Type == eGoodsType.SpecialSkillCount ? Power : Health;

    /// <summary>
    /// The row has to be stored first, as everything below reads it through the properties. A past
    /// purchase counts only in a duel, so elsewhere the product stays on sale.
    /// </summary>
    public void SetProduct(TeamCreditShop row, bool wasBought)
    {
        (product, isSoldOut) = (row, wasBought && IsDuel);
        nameText.Text = TeamCreditShopData.Instance.GetName(row);
        Node.Ensure<BrimZelTooltip>().text = TeamCreditShopData.Instance.GetDescription(row);

        productIcon.Color = Color.White;
        productIcon.SetPlayItemIcon(PlayItem);
        // Set after SetPlayItemIcon, so the row's own picture is the one that remains.
        productIcon.SpriteName = row.ResourceName;
        IconBack.Color = Colors.IconBack;
        productIcon.Alpha = IconBack.Alpha = LooksEnabled ? 1 : DisabledAlpha;

        creditPriceText.Text = $"{Price:n0}";
        creditPriceText.Color = LooksEnabled ? Color.White : Color.Red;
        // Gives the background its resting colour for the new product.
        OnPress(false);
    }

    public void OnPress(bool isPressed) =>
        background.Color = !LooksEnabled ? Colors.Disabled : isPressed ? Colors.Pressed : Colors.Normal;

    /// <summary>Whether the player may buy it; if not, he is told why.</summary>
    public bool Confirm()
    {
        // Being sold out is known only to this button and is not passed to the shared check, so it
        // is tested first.
        var verdict = isSoldOut
            ? eBuyCreditShopResult.SoldOut
            : Utils.ValidationBuyCreditShopProduct(Price, Type, product.ReferenceIndex);
        if (verdict == eBuyCreditShopResult.Success)
            return true;

        var place = IsDuel ? eGameNotificationUIType.Side : eGameNotificationUIType.Info;
        GameSceneUIController.Instance.NotificationFailReason(verdict, place);
        return false;
    }

    static Color Rgb(byte red, byte green, byte blue) => Color.FromBytes(red, green, blue);

    readonly record struct Look(Color IconBack, Color Normal, Color Pressed, Color Disabled);
}
