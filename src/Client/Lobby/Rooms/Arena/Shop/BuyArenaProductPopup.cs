/*
 * Confirms and sends the purchase of one arena offer. OpenReady keeps the ArenaProductInfo it was
 * given, and Redraw and both buttons work from that field, so the popup has to be opened with an
 * offer.
 */
using TolvanGame;
using static GameTextTag;

/// <summary>Sells one offer of the arena shop.</summary>
public sealed class BuyArenaProductPopup : LobbyPopup
{
    public Label title = null!;
    public ArenaProductElement card = null!;
    public TwinButton buyButton = null!;

    ArenaProductInfo _arenaProductInfo = null!;

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        // Matches just one argument of this type. No argument, or a second one, refuses the popup.
        var isProduct = args is [ArenaProductInfo];
        if (isProduct)
            _arenaProductInfo = (ArenaProductInfo)args[0];

        onFinished?.Invoke(isProduct);
    }

    public void OnClickBuyButton()
    {
        var offer = _arenaProductInfo.productArenaInfo;
        this.Send(
            new ProductArenaBuyReq { ApId = offer.ApId, EquipId = offer.EquipId },
            _ =>
            {
                Popups.Outcome(GameTextManager.GetText(shop_purchase_complete, _arenaProductInfo.Name), isGood: true);
                // The shop behind is redrawn before this popup closes.
                Node.Up<ArenaShopWindow>()?.UpdateUI();
                Close();
            },
            () => Popups.Outcome(shop_purchase_soldout, isGood: false));
    }

    public void OnClickLackingButton()
    {
        // Names the coin that is lacking. An offer without a coin row says nothing.
        if (_arenaProductInfo.Coin is { } coin)
            Popups.Outcome(GameTextManager.GetText(shop_purchase_fail_money, GameTextManager.GetText(coin.NameKey)), isGood: false);
    }

    protected override void Redraw()
    {
        title.Text = _arenaProductInfo.Name;
        card.SetProduct(_arenaProductInfo);
        // Must follow SetProduct, which colours the price by what the player can afford and would
        // undo the plain look.
        card.SetBuyPopupUI();
        buyButton.Usable = !_arenaProductInfo.isSoldout && _arenaProductInfo.Price.IsAffordable;
    }
}
