/// <summary>Asks whether the player wants to pay a price in gems, gold or X coins.</summary>
public sealed class BuyPopup : QuestionPopup
{
    public PriceButton _buyButton = null!;

    eBuyType _buyType;

    public void SetData(
        eBuyType buyType, string title, string desc, CommonPopup.PopupEvent? popupEvent, string? no, long buyValue, bool isEnableClose)
    {
        _buyType = buyType;
        Ask(title, desc, popupEvent, no, isEnableClose ? null : ePopupEventType.No);
        _buyButton.Show(new Price(_buyType, buyValue), format: "d");
    }

    // TODO(LobbySceneUIController): StartProcess: in the lobby, After(0.05f) and while still shown, SetWalletUI for this popup
    //   with only the entry of _buyType
}
