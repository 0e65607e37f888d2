/*
 * Lets code that knows only IDialogs reach the dialog service, which registers itself as
 * IDialogs.Current when it is created. The members are explicit, so they are called through the
 * interface, and they mostly adapt plain arguments and callbacks to the service's own methods.
 */
using Tolvan;
using TolvanGame;

// What models, requests and connections ask for, who do not know the screens.
public partial class DialogManager : IDialogs
{
    CommonPopup? farewell;

    bool IDialogs.IsOpenRirer => dialogWindow.IsOpenRirer;

    void IDialogs.ShowBusy(string text, float alpha, bool showSprite)
    {
        // Does nothing when the indicator is missing or already showing, so the first text stays.
        // Calls are not counted: one HideBusy ends the display however many requests came before.
        if (indicatorObject is not { Node.Active: false })
            return;

        indicatorObject.SetData(text, alpha, showSprite);
        indicatorObject.Node.Active = true;
    }

    void IDialogs.HideBusy()
    {
        if (indicatorObject is { IsAlive: true })
            indicatorObject.Node.Active = false;
    }

    void IDialogs.ShowOutcome(string text, bool isGood) =>
        ShowResultNotice(text, isGood ? ShopResultPopup.Success : ShopResultPopup.Failure);

    void IDialogs.Ask(ePopupBtnType type, string title, string text, Action<ePopupEventType>? onAnswer) =>
        ShowPopup(type, title, text, onAnswer == null ? null : new CommonPopup.PopupEvent(onAnswer));

    void IDialogs.EndGame(string title, string text)
    {
        // Repeated failures keep the first message on screen rather than stacking new ones.
        if (farewell is not { IsAlive: true, Node.Active: true })
            farewell = ShowPopup(ePopupBtnType.Ok, title, text, _ => Device.Current.Quit());
    }

    void IDialogs.LackGoods(eGoodsType goods) => LackGoods(goods);

    void IDialogs.OpenBoxes(List<RirerTakeInfo> boxes, eRirerOpenType type, Action? onClosed) =>
        OpenRirerBox(boxes, type, _ => onClosed?.Invoke());

    void IDialogs.OpenPage(string title, string address) => ShowWebViewPopup(title, address);

    void IDialogs.Announce(AliveRes notices) => serverNotification.Set(notices);

    void IDialogs.ShowErrorRestart() => ShowErrorRestartPopup();
}
