/// <summary>The festival's own page: how its coins are earned, and what they are traded for.</summary>
public sealed class EventPageWindow : FestivalPage
{
    public EventInformation eventInformation = null!;
    public EventShop eventShop = null!;
    public EventInfoPopup eventInfoPopup = null!;
    public EventBuyProductPopup eventBuyProductPopup = null!;

    /// <summary>
    /// The shop's cards depend on the stock as well as on the coins held, so both are signals here.
    /// </summary>
    protected override ISignal[] Signals => [ModelCenter.Product.ChangeProducts, ModelCenter.Inventory.ChangeInventory];

    /// <summary>
    /// FestivalPage.Enter listens to this timer and goes home when it ends.
    /// </summary>
    protected override MultiTimer? EventTimer => Lobby.eventContentsTimer;

    public override void StartProcess() => eventShop.scrollView.ResetPosition();

    public override void OnClickInfoButton() => eventInfoPopup.Open(null, this);

    public void OpenEventBuyProductPopup(ProductInfo productInfo) => eventBuyProductPopup.Open(null, this, args: productInfo);

    protected override void Redraw()
    {
        eventInformation.UpdateUI();
        eventShop.UpdateUI();
        // The base refreshes the page's shortcuts, so it comes after the panel that decides
        // whether the shop button is wanted.
        base.Redraw();
    }
}
