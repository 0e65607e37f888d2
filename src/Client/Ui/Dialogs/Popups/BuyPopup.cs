/// <summary>Asks whether the player wants to pay a price in gems, gold or X coins.</summary>
public sealed class BuyPopup : QuestionPopup
{
    const float WalletDelay = 0.05f;

    public PriceButton _buyButton = null!;

    eBuyType _buyType;

    /// <summary>Raised when a question is shown, with the money that it asks for.</summary>
    public static Signal<(BuyPopup Question, WalletEntries Money)> WalletWanted { get; } = new();

    public void SetData(
        eBuyType buyType, string title, string desc, CommonPopup.PopupEvent? popupEvent, string? no, long buyValue,
        bool isEnableClose)
    {
        _buyType = buyType;
        Ask(title, desc, popupEvent, no, isEnableClose ? null : ePopupEventType.No);
        _buyButton.Show(new Price(_buyType, buyValue), format: "d");
    }

    /// <summary>In the lobby, the money that is asked for stays bright above the popup.</summary>
    public override void StartProcess() => After(WalletDelay, ShowWallet);

    void ShowWallet()
    {
        if (!IsShown)
            return;

        WalletWanted.Raise((this, _buyType switch
        {
            eBuyType.Gold => WalletEntries.Gold,
            eBuyType.XCoin => WalletEntries.XCoin,
            _ => WalletEntries.Gem,
        }));
    }
}
