/*
 * Builds dialogs from templates by filling children that have fixed names, and reports the
 * player's answer to a callback. OpenMessage, Ask and OpenForm do the work that several dialogs
 * share; the public methods add their own texts and buttons. An answer that closes a dialog goes
 * through CommonDialog.Close, which removes one back key listener and the dialog before the
 * callback runs, so the callback can open the next dialog at once. A dialog closed that way must
 * therefore take the back key exactly once. Besides the dialogs there are a check of mail
 * addresses and the fitting of a canvas to the screen.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Tolvan;

/// <summary>The framework's own dialogs, for screens that run without the game's windows. The caller brings the template.</summary>
public static partial class UICommon
{
    const string MessageList = "Scroll View/Viewport/DialogContent";

    /// <summary>The area that the templates are drawn for, in units, on a screen that is wider than high.</summary>
    static readonly Vector2 LandscapeReference = new(1280, 800);

    /// <summary>
    /// Null means not yet noted; the first reading is then kept until the game resets.
    /// </summary>
    static Vector2? displaySize;

    /// <summary>
    /// A class can have only one static constructor, so this one also clears the fields of the
    /// terms dialog, which would otherwise outlive a reset.
    /// </summary>
    static UICommon() => Game.OnReset(() => (displaySize, EULAWin, backupValues) = (null, null, null));

    public delegate void OnButtonDelegate(ButtonType button);

    public delegate void OnButtonWithStringDelegate(ButtonType button, string text);

    public delegate void OnFinishedDelegate();

    /// <summary>The answer to a dialog.</summary>
    public enum ButtonType
    {
        Yes,
        No,
        Ok,
    }

    /// <param name="message">A bar begins a new line.</param>
    /// <param name="callback">The back key answers No, though there is no such button.</param>
    public static void ShowMessageDialog(
        Prefab systemdialog, Prefab eulatext, Panel canvas, string title, string message, OnButtonDelegate callback,
        string? ok = null)
    {
        var dialog = OpenMessage(systemdialog, eulatext, canvas, title, message);
        // The template must have all three buttons, as Remove throws for a missing one.
        dialog.Remove("DialogYes", "DialogNo");
        dialog.Write("DialogOk/Text", ok);
        dialog.ClosesOnTap("DialogOk", () => callback(ButtonType.Ok));
        dialog.ClosesOnBack(() => callback(ButtonType.No));
    }

    public static void ShowYesNoDialog(
        Prefab systemdialog, Prefab eulatext, Panel canvas, string title, string message, OnButtonDelegate callback,
        string? yes = null, string? no = null) =>
        Ask(OpenMessage(systemdialog, eulatext, canvas, title, message), yes, no, callback);

    public static void ShowTextInputDialog(
        Prefab systemdialog, Prefab eulatext, Panel canvas, string title, string message, OnButtonWithStringDelegate callback,
        string? yes = null, string? no = null)
    {
        var dialog = OpenMessage(systemdialog, eulatext, canvas, title, message);
        var input = dialog.Get<TextBox>("Scroll View/Viewport/InputField");
        input.Node.Active = true;
        Ask(dialog, yes, no, button => callback(button, button == ButtonType.Yes ? input.Text : ""));
    }

    /// <summary>
    /// Ok is the only answer, from the button and the back key alike, so a template without the
    /// button can still be closed.
    /// </summary>
    public static Node ShowRequestPermission(
        Prefab systemdialog, Panel canvas, string title, string message, OnButtonDelegate callback)
    {
        var dialog = new CommonDialog(systemdialog, canvas);
        dialog.Write("ReqTitle", title);
        dialog.Write("ReqMessage", message);
        if (dialog.Find("Okay") != null)
            dialog.ClosesOnTap("Okay", () => callback(ButtonType.Ok));

        dialog.ClosesOnBack(() => callback(ButtonType.Ok));
        return dialog.Node;
    }

    /// <summary>The notice of a maintenance. It stays until it is given to <see cref="CloseServiceCheckDialog"/>.</summary>
    public static Node ShowServiceCheckDialog(Prefab serviceDialog, Panel canvas, string contents, string time, Action onRetry)
    {
        var dialog = new CommonDialog(serviceDialog, canvas);
        dialog.Write("MaintenanceTimeBg/MaintenanceTime", time);
        dialog.Write("MaintenanceContents", contents);
        dialog.OnTap("ServerCheckWinButtonRetry", onRetry);
        return dialog.Node;
    }

    public static void CloseServiceCheckDialog(Node dialog)
    {
        // Discard and not Close, because ShowServiceCheckDialog put no back key listener on; Close
        // would take off one that belongs to something else.
        CommonDialog.Discard(dialog);
        Help.CloseHelpWebView();
    }

    /// <param name="isOption">Without it the window never closes.</param>
    public static void ShowVersionUpWindow(
        Prefab updatemessage, Prefab eulatext, Panel canvas, OnFinishedDelegate onFinished, bool isOption, string? versionInfo,
        string urlString)
    {
        var dialog = new CommonDialog(updatemessage, canvas);
        // Without version info there is still one row, an empty one, because splitting an empty
        // text gives one piece.
        dialog.WriteLines("Scroll View/Viewport/UpdateContent", eulatext, versionInfo);
        dialog.OnTap("GoToUpdate", () => Device.Current.Open(urlString));
        if (isOption)
        {
            dialog.ClosesOnTap("Cancel", onFinished.Invoke);
            dialog.ClosesOnBack(onFinished.Invoke);
        }
        else
        {
            dialog.Remove("Cancel");
            // With no way to close the window, the back key is taken as well, so that it cannot
            // act on what lies beneath.
            dialog.OnBack(null);
        }
    }

    /// <param name="callback">Yes starts the game, No asks for support, and Ok says that one item was bought again.</param>
    public static void ShowRefundedItemsDialog(
        Prefab systemdialog, Prefab refundItem, Panel canvas, IReadOnlyList<RefundedItemInfo> items, OnButtonDelegate callback)
    {
        var dialog = new CommonDialog(systemdialog, canvas);
        dialog.Write("DialogTitle", StringTag.RefundItemList);
        foreach (var item in items)
        {
            var row = refundItem.Spawn(dialog.Child(MessageList));
            row.Search("RefundTime")!.Get<Label>()!.Text = item.refundedTime;
            row.Search("ItemInfo")!.Get<Label>()!.Text = $"{item.refundedItemName} ({item.refundedItemPrice})";
            row.Search("DialogBuy")!.Get<Button>()!.Clicked.Add(_ => IAP.purchaseProduct(item.refundedItemId, OnPurchased));
        }

        dialog.Arrange(MessageList);
        // The game can be started from here only when the list is empty. Otherwise the player buys
        // an item again or asks for support.
        dialog.Get<Button>("DialogYes").Usable = items.Count == 0;
        Ask(dialog, TextManager.GetString(StringTag.GameStart), TextManager.GetString(StringTag.RESTRICT_Inquiry), callback);

        void OnPurchased(IAP.PurchaseResultCode code, byte[]? purchasedData, string err)
        {
            Toast.ShowToast(code switch
            {
                IAP.PurchaseResultCode.PURCHASE_SUCCESS => "구매 성공",
                IAP.PurchaseResultCode.PURCHASE_USER_CANCEL => "구매 취소",
                _ => "구매 실패",
            });

            // Other results leave the dialog open for another try. If two purchases succeed, the
            // second finds the dialog without a parent, and Close returns without a second answer.
            if (code == IAP.PurchaseResultCode.PURCHASE_SUCCESS)
                dialog.Close(() => callback(ButtonType.Ok));
        }
    }

    public static void OpenPromoEventWindow(
        Prefab promoeventframe, Panel canvas, Texture picture, string destUrl, PromoEvents.OnCloseWindow onCloseWindow)
    {
        var dialog = new CommonDialog(promoeventframe, canvas);
        dialog.Get<Picture>("EventImage").Texture = picture;
        dialog.OnTap("EventImage", () => Device.Current.Open(destUrl));
        dialog.ClosesOnTap("Close", Report);
        dialog.ClosesOnBack(Report);

        void Report() => onCloseWindow(dialog.IsOn("Toggle"));
    }

    public static void ShowRegisterEmailDialog(
        Prefab registerEmailDialog, Prefab systemdialog, Prefab eulatext, Panel canvas, OnButtonWithStringDelegate callback)
    {
        var dialog = OpenForm(registerEmailDialog, canvas, callback);
        dialog.UsableWhenAllOn("ButtonSubscribe", "AgreeToggle", "AgeToggle");
        dialog.OnTap("ButtonSubscribe", () =>
        {
            var address = dialog.Get<TextBox>("InputField").Text;
            // A wrong address keeps the form open under the message, so the text is still there to
            // correct.
            if (IsValidEmail(address))
            {
                dialog.Close(() => callback(ButtonType.Yes, address));
                return;
            }

            var title = TextManager.GetString(StringTag.EmailRegisterInvalidTitle);
            var message = TextManager.GetString(StringTag.EmailRegisterInvalidMessage);
            ShowMessageDialog(systemdialog, eulatext, canvas, title, message, _ => { });
        });
    }

    public static void ShowLinkTransferCoderDialog(Prefab linkTransferCodeDialog, Panel canvas, OnButtonWithStringDelegate callback)
    {
        var dialog = OpenForm(linkTransferCodeDialog, canvas, callback);
        dialog.Get<Button>("ButtonLink").Usable = true;
        dialog.ClosesOnTap("ButtonLink", () =>
        {
            // Read now, because the callback runs later through the dispatcher, when the closed
            // dialog's field may be gone.
            var code = dialog.Get<TextBox>("InputField").Text;
            Dispatcher.Post(() => callback(ButtonType.Yes, code));
        });
    }

    /// <summary>The node of that name at any depth, or null.</summary>
    public static Node? FindObject(Node root, string name) => root.Search(name);

    public static bool IsValidEmail(string? text)
    {
        // Null, or a text without an at sign, does not give two pieces. A second at sign stays in
        // the domain and is turned down below.
        if (text?.Split('@', 2) is not [var name, var domain])
            return false;

        try
        {
            // The domain is tested in its ASCII form: bücher.example becomes
            // xn--bcher-kva.example. GetAscii throws an ArgumentException for an empty or
            // malformed domain, which counts as not valid.
            return EmailShape.IsMatch($"{name}@{new IdnMapping().GetAscii(domain)}");
        }
        catch (Exception failure) when (failure is ArgumentException or RegexMatchTimeoutException)
        {
            return false;
        }
    }

    /// <summary>Scales a canvas so that the whole area of the templates fits the screen as it is held now.</summary>
    public static void ResetCanvasReferenceSize(Panel? canvas)
    {
        if (canvas == null)
            return;

        var room = Ui.Size / (Screen.Width > Screen.Height ? LandscapeReference : new(LandscapeReference.Y, LandscapeReference.X));
        // The smaller ratio lets both sides fit. On 1920 by 1080 units the ratios are 1.5 and
        // 1.35, so the scale is 1.35 and the canvas measures about 1422 by 800: the full height of
        // the template area, with width to spare.
        var scale = Math.Min(room.X, room.Y);
        (canvas.Node.Scale, canvas.Size) = (new Vector3(scale), Ui.Size / scale);
    }

    /// <summary>Notes the display's size, the first time only.</summary>
    public static Vector2 SaveDisplaySize() => displaySize ??= Screen.NativeSize;

    public static int GetDisplayWidth() => (int)SaveDisplaySize().X;

    public static int GetDisplayHeight() => (int)SaveDisplaySize().Y;

    /// <summary>
    /// One at sign, no white space, and a dot within the domain. A match that takes too long
    /// throws, which IsValidEmail reports as not valid.
    /// </summary>
    [GeneratedRegex(@"^[^@\s]+@[^@\s]+\.[^@\s]+$", RegexOptions.IgnoreCase, matchTimeoutMilliseconds: 250)]
    private static partial Regex EmailShape { get; }

    /// <summary>
    /// Leaves the buttons in place and the back key untaken; the caller has to settle both.
    /// </summary>
    static CommonDialog OpenMessage(Prefab systemdialog, Prefab eulatext, Panel canvas, string title, string message)
    {
        var dialog = new CommonDialog(systemdialog, canvas);
        dialog.Write("DialogTitle", title);
        dialog.WriteLines(MessageList, eulatext, message);
        return dialog;
    }

    /// <summary>
    /// Expects a dialog whose back key is not taken yet. Back and No give the same answer.
    /// </summary>
    static void Ask(CommonDialog dialog, string? yes, string? no, OnButtonDelegate callback)
    {
        dialog.Remove("DialogOk");
        dialog.Write("DialogYes/Text", yes);
        dialog.Write("DialogNo/Text", no);
        dialog.ClosesOnTap("DialogYes", () => callback(ButtonType.Yes));
        dialog.ClosesOnTap("DialogNo", () => callback(ButtonType.No));
        dialog.ClosesOnBack(() => callback(ButtonType.No));
    }

    /// <summary>
    /// Wires only the ways out that answer No. The caller adds the button that sends, and must not
    /// take the back key again.
    /// </summary>
    static CommonDialog OpenForm(Prefab template, Panel canvas, OnButtonWithStringDelegate callback)
    {
        var dialog = new CommonDialog(template, canvas);
        dialog.ClosesOnTap("ButtonCancel", () => callback(ButtonType.No, ""));
        dialog.ClosesOnBack(() => callback(ButtonType.No, ""));
        return dialog;
    }
}
