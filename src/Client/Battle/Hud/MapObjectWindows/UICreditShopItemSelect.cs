/*
 * Holds the product ids of one credit shop, lets the buttons draw them and sends the purchase. The
 * index of an id is the position sent to the server, so a bought product is overwritten with Sold
 * and the others keep their places.
 */
using Brimzel.Map;
using TolvanBattle;

/// <summary>The window of a credit shop on the map.</summary>
public sealed class UICreditShopItemSelect : ItemSelectWindow
{
    public const int NO_DRONE_MAX_PRODUCT_MAX_COUNT = 4;

    /// <summary>
    /// Must be an id without a product row, because the button shows a place as sold out only when
    /// its lookup finds nothing.
    /// </summary>
    const int Sold = 0;
    const float PurchaseVeilAlpha = 0.5f;
    const float PurchaseVeilSeconds = 0.2f;

    short shopIndex;
    int[] productIds = [];

    protected override GameTextTag Hint => GameTextTag.item_window_buy_hint;

    /// <summary>
    /// A drone value of 2 makes 4 + 2 = 6 places; without a hero or a value it stays at 4.
    /// </summary>
    static int OfferSize => NO_DRONE_MAX_PRODUCT_MAX_COUNT + (int)(MyHero?.DroneValue(eDroneAbility.CreditShopAddItem) ?? 0);

    /// <summary>Keeps a double tap from buying twice.</summary>
    public static void HoldForPurchase() => DialogManager.ShowIndicator("", PurchaseVeilAlpha, true, PurchaseVeilSeconds);

    public void OpenBuyCreditShop(CreditShopItemListA protocol)
    {
        shopIndex = protocol.CreditShopIndex;
        productIds = [.. protocol.ShopProductIds ?? []];
        Open();
    }

    public void RefreshBuyCreditShop() => Redraw();

    protected override void Draw(ItemSelectButton button, int index)
    {
        var isOffered = index < Math.Min(OfferSize, productIds.Length);
        ((UICreditShopItemButton)button).SetProduct(isOffered ? productIds[index] : Sold, isEmpty: !isOffered);
    }

    protected override void Take(int index, ePlayItemPos slot)
    {
        // Read before the place is overwritten, since the request still needs the id.
        var id = productIds[index];
        productIds[index] = Sold;
        Redraw();

        // In a purchase the dash's slot stands for "no play item".
        Net.SendCreditShopBuy(shopIndex, id, (sbyte)index, (sbyte)(slot == ePlayItemPos.None ? ePlayItemPos.Dash : slot));
        HoldForPurchase();
    }
}
