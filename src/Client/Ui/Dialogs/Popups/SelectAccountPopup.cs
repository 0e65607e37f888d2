using Tolvan;

/// <summary>Has the player choose between the account on this device and the one that is linked to the platform.</summary>
public sealed class SelectAccountPopup : PopupWindow
{
    public AccountSummary first = null!;
    public AccountSummary second = null!;
    public Button okButton = null!;

    AuthInfos _accountInfo = new();
    PopupEvent? _event;
    ePopupButtonEventType? _eventType;

    public delegate void PopupEvent(ePopupButtonEventType chosen);

    /// <summary>The device's account, or the linked one.</summary>
    public enum ePopupButtonEventType
    {
        firstButton,
        secondButton,
    }

    public void SetData(AuthInfos accountInfo, PopupEvent popupEvent) => (_accountInfo, _event) = (accountInfo, popupEvent);

    public override void StartProcess()
    {
        // The sign-in waits for the choice, so nothing but a choice closes the popup.
        isEnableBackKey = false;
        blockTouch?.Clicked.Set(null);

        first.Show(_accountInfo.Local ?? new());
        second.Show(_accountInfo.Remote ?? new());
        Choose(null);
    }

    public void FirstButtonClick() => Choose(ePopupButtonEventType.firstButton);

    public void SecondButtonClick() => Choose(ePopupButtonEventType.secondButton);

    public void OkButtonClick()
    {
        if (_eventType is not { } chosen)
            return;

        var (question, account) = chosen == ePopupButtonEventType.firstButton
            ? (GameTextTag.account_select_1, _accountInfo.Local)
            : (GameTextTag.account_select_2, _accountInfo.Remote);
        var text = GameTextManager.GetText(question, Markup.Escape(account?.Nickname ?? ""));
        Popups.Confirm(text, () =>
        {
            Close();
            _event?.Invoke(chosen);
        });
    }

    void Choose(ePopupButtonEventType? row)
    {
        _eventType = row;
        okButton.Usable = row != null;
        first.selected.Active = row == ePopupButtonEventType.firstButton;
        second.selected.Active = row == ePopupButtonEventType.secondButton;
    }
}
