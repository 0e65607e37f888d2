/// <summary>A question about the player's account, with two named answers. Closing it says no, where it can be closed.</summary>
public sealed class AccountPopup : QuestionPopup
{
    public Button _yesButton = null!;

    public void SetData(
        ePopupBtnType type, string title, string desc, CommonPopup.PopupEvent? popupEvent, string? yes, string? no,
        bool isEnableBackKey)
    {
        Ask(title, desc, popupEvent, no, ePopupEventType.No);
        _yesButton.Text = CaptionOr(yes, GameTextTag.yes);
        this.isEnableBackKey = isEnableBackKey;
    }

    public override void StartProcess()
    {
        if (!isEnableBackKey)
            blockTouch?.Clicked.Set(null);
    }
}
