/*
 * Gives screens and models short calls for messages, questions and box openings, and forwards them
 * to the current dialog service. Overloads that take a text tag look the text up and pass it to
 * the overload that takes a string. Callbacks run only when the service calls them, so without a
 * service neither onOk, onYes nor onClosed ever runs, and no caller may depend on them to go on.
 */
using Tolvan;

namespace Client;

/// <summary>What screens and models tell or ask the player, through the dialog service. Without one they run silently.</summary>
static class Popups
{
    /// <summary>
    /// Read anew at each call, so a service that is set or replaced later is used at once.
    /// </summary>
    static IDialogs? Dialogs => IDialogs.Current;

    public static void Toast(string text, float seconds = 1, float delay = 0) => Dialogs?.SystemMessage(text, seconds, delay);

    /// <summary>
    /// The delay is passed by name because the second position of the other overload is the
    /// duration, which stays at 1 here.
    /// </summary>
    public static void Toast(GameTextTag text, float delay = 0) => Toast(GameTextManager.GetText(text), delay: delay);

    public static void Outcome(string text, bool isGood) => Dialogs?.ShowOutcome(text, isGood);

    public static void Outcome(GameTextTag text, bool isGood) => Outcome(GameTextManager.GetText(text), isGood);

    /// <summary>
    /// The kind of answer is ignored: whatever the service reports runs onOk.
    /// </summary>
    public static void Tell(GameTextTag title, string text, Action? onOk = null) =>
        Dialogs?.Ask(ePopupBtnType.Ok, GameTextManager.GetText(title), text, _ => onOk?.Invoke());

    public static void Tell(GameTextTag title, GameTextTag text, Action? onOk = null) =>
        Tell(title, GameTextManager.GetText(text), onOk);

    public static void Inform(string text, Action? onOk = null) => Tell(GameTextTag.popup_title_inform, text, onOk);

    public static void Inform(GameTextTag text, Action? onOk = null) => Inform(GameTextManager.GetText(text), onOk);

    /// <summary>
    /// Any answer but Yes is dropped, and the caller is not told of a refusal.
    /// </summary>
    public static void Confirm(string question, Action onYes, GameTextTag title = GameTextTag.popup_title_inform) =>
        Dialogs?.Ask(ePopupBtnType.YesNo, GameTextManager.GetText(title), question, answer =>
        {
            if (answer == ePopupEventType.Yes)
                onYes();
        });

    public static void Confirm(GameTextTag question, Action onYes, GameTextTag title = GameTextTag.popup_title_inform) =>
        Confirm(GameTextManager.GetText(question), onYes, title);

    public static void Lack(eGoodsType goods) => Dialogs?.LackGoods(goods);

    public static void OpenBoxes(List<RirerTakeInfo> boxes, eRirerOpenType type, Action? onClosed = null) =>
        Dialogs?.OpenBoxes(boxes, type, onClosed);
}
