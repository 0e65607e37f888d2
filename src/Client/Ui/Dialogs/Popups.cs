/*
 * Gives screens and models short calls for messages, questions and busy holds, and passes them to
 * the live DialogManager with the game's texts looked up. Callbacks are reduced to plain actions,
 * so callers need not handle popup events.
 */
using Tolvan;

namespace Client;

/// <summary>What screens and models tell or ask the player, through the dialog service. Without one they run silently.</summary>
static class Popups
{
    /// <summary>
    /// Looked up on each use, so no reference to a destroyed service is kept. When it is null the
    /// call is skipped together with its callback: onOk, onYes and onClosed do not run, and nothing
    /// may depend on them for cleanup.
    /// </summary>
    static DialogManager? Dialogs => DialogManager.IsLive() ? DialogManager.Instance : null;

    static string Title => GameTextManager.GetText(GameTextTag.popup_title_inform);

    /// <summary>Holds the screen until the result is disposed.</summary>
    public static BusyHold? Hold(Waiting waiting) => waiting switch
    {
        Waiting.Unseen => DialogManager.ShowIndicator(alpha: 0, showSprite: false),
        Waiting.Dimmed => DialogManager.BlockTouches(),
        Waiting.Spinner => DialogManager.ShowIndicator(),
        _ => null,
    };

    public static void Toast(string text, float seconds = 1) => Dialogs?.SystemMessage(text, seconds);

    public static void Toast(GameTextTag text) => Toast(GameTextManager.GetText(text));

    public static void Outcome(string text, bool isGood) =>
        Dialogs?.ShowResultNotice(text, isGood ? ShopResultPopup.Success : ShopResultPopup.Failure);

    public static void Tell(GameTextTag title, string text, Action? onOk = null) =>
        Dialogs?.ShowPopup(ePopupBtnType.Ok, GameTextManager.GetText(title), text, _ => onOk?.Invoke());

    public static void Tell(GameTextTag title, GameTextTag text, Action? onOk = null) =>
        Tell(title, GameTextManager.GetText(text), onOk);

    public static void Inform(string text, Action? onOk = null) => Tell(GameTextTag.popup_title_inform, text, onOk);

    public static void Inform(GameTextTag text, Action? onOk = null) => Inform(GameTextManager.GetText(text), onOk);

    public static void Confirm(string question, Action onYes) => Dialogs?.ShowPopup(ePopupBtnType.YesNo, Title, question, answer =>
    {
        // Any other answer is dropped without notice to the caller.
        if (answer == ePopupEventType.Yes)
            onYes();
    });

    public static void Confirm(GameTextTag question, Action onYes) => Confirm(GameTextManager.GetText(question), onYes);

    public static void Lack(eGoodsType goods) => Dialogs?.LackGoods(goods);

    /// <summary>
    /// onClosed also stays silent when the list is empty or when the boxes join a popup that is
    /// already open.
    /// </summary>
    public static void OpenBoxes(List<RirerTakeInfo> boxes, eRirerOpenType type, Action? onClosed = null) =>
        Dialogs?.OpenRirerBox(boxes, type, _ => onClosed?.Invoke());
}
