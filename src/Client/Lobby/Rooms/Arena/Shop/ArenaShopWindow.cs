/*
 * Lists the arena's offers and renews them. Redraw binds one ArenaProductElement to each offer in
 * the shared product list and starts a timer towards the list's end date. Both the refresh button
 * and the end of that timer lead to RequestProductArenaRefresh, whose answer redraws the window. A
 * tapped card comes back through OnClickEvent, which opens the buy popup.
 */
using Tolvan;
using TolvanGame;
using static GameTextTag;

/// <summary>Sells equipment for the coins of the arena. Its offers change by themselves, or at once for gems.</summary>
public sealed class ArenaShopWindow : LobbyPopup
{
    public Scroll scrollView = null!;
    public Grid grid = null!;
    public RemainingTime timer = null!;
    public Label refreshPrice = null!;
    public Node termsGroup = null!;
    public BuyArenaProductPopup buyPopup = null!;

    /// <summary>
    /// The gem price is the second entry of the design value, so that list needs at least two.
    /// </summary>
    static Price RefreshPrice => new(eGoodsType.Cash, FactorREFData.Instance.data.ArenaShopRefresh[1]);

    static ProductListRes? Shop => ModelCenter.Product.productListRes;

    public override void OpenReady(Action<bool>? onFinished, params object[] args) =>
        onFinished?.Invoke(Shop?.ProductArenaInfos != null);

    public void OnClickRefreshButton()
    {
        // Too few gems lead to an offer to visit the gem shop instead of to the refresh.
        if (RefreshPrice.IsAffordable)
            Popups.Confirm(arena_shop_refresh, () => RequestProductArenaRefresh((int)RefreshPrice.Amount));
        else
            Popups.Confirm(upgrade_notice_gem, () => Lobby.OpenShopPopup(eShopType.Common, eShopCategory.GoldGem));
    }

    public void OnClickTermsButton() => DialogManager.Instance.ShowTerms();

    public void OnClickEvent(ArenaProductElement card) => buyPopup.Open(null, this, args: card.ArenaProductInfo);

    protected override void Redraw()
    {
        if (Shop is not { ProductArenaInfos: { } offers })
            return;

        refreshPrice.Text = $"{RefreshPrice.Amount:n0}";
        termsGroup.Active = Option.Instance.Language == SystemLanguage.Korean;
        Lists.Bind(grid, offers, (ArenaProductElement card, ProductArenaInfo offer) => card.SetProduct(new ArenaProductInfo(offer)));
        scrollView.ResetPosition();

        // Held in a local so that the timer keeps the date of the list drawn here.
        var end = Shop.ProductArenaLimitDate;
        timer.Show(() => end, whenEnded: () => RequestProductArenaRefresh(useCash: 0), Utils.ToStringBrimzel);
    }

    /// <param name="useCash">0 once the offers have run out.</param>
    void RequestProductArenaRefresh(int useCash)
    {
        // Checked again, since the gems may have changed while the question was open.
        if (new Price(eGoodsType.Cash, useCash).IsAffordable)
            this.Send(new ProductArenaRefreshReq { UseCash = useCash }, _ => Redraw());
    }
}
