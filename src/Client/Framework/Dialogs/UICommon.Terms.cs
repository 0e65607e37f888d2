/*
 * Shows the terms with their toggles and, where the player does not confirm the age, asks for a
 * parent's mail address; a further form takes a verification code. OpenEULADialog keeps its dialog
 * in EULAWin, so that SetEULAInteractable can lock it while the window with a term's text loads.
 * Start either confirms at once or goes through the mail form, whose answer comes back to the same
 * Confirm. Both consent forms come from OpenConsentForm, which leaves the cancel button and the
 * back key to its caller.
 */
namespace Tolvan;

// Agreeing to the terms, and a parent's consent for those who are too young.
public static partial class UICommon
{
    const string StartButton = "ButtonStart";
    const string AgeToggle = "AgeCheck/AgeCheckToggle";

    /// <summary>Units by which the first two rows sink when there is no third.</summary>
    static readonly float[] RowDrops = [20, 30];

    static readonly string[] TermToggles = ["List1/EULAToggle1", "List2/EULAToggle2", "List3/EULAToggle3"];
    static readonly string[] DetailButtons = ["List1/ButtonEULADetail1", "List2/ButtonEULADetail2", "List3/ButtonEULADetail3"];

    static CommonDialog? EULAWin;

    /// <summary>Which controls of the terms dialog were usable before it was locked; null while it is not.</summary>
    static List<(Button Control, bool Usable)>? backupValues;

    public delegate void OnOpenEULADetailDialog(string title, string content);

    /// <summary>
    /// The address is null when the form was cancelled.
    /// </summary>
    public delegate void OnParentalConsentEmailDialogClosed(bool isCancel, string? email);

    public delegate void OnParentalConsentVerifyCodeEntered(string verifyCode);

    /// <summary>It has two required rows, and an optional one when there are three. The back key cannot close it.</summary>
    public static void OpenEULADialog(
        Prefab eulabg, Prefab parentalConsentDialog, Panel canvas, string[] titles, string[] contents, bool[] isChecked,
        bool checkAge, int age, OnOpenEULADetailDialog onOpenDetail, EULA.OnConfirmEULA onConfirm)
    {
        var dialog = new CommonDialog(eulabg, canvas);
        (EULAWin, backupValues) = (dialog, null);

        // Two entries in isChecked give two rows, three or more give three. The titles and
        // contents must hold at least as many.
        var rows = isChecked.Length > RowDrops.Length ? TermToggles.Length : RowDrops.Length;
        foreach (var row in Enumerable.Range(0, rows))
        {
            dialog.Get<Toggle>(TermToggles[row]).Set(isChecked[row], notify: false);
            dialog.Write($"List{row + 1}/EULATitle{row + 1}", titles[row]);
            dialog.OnTap(DetailButtons[row], () => onOpenDetail(titles[row], contents[row]));
            if (rows < TermToggles.Length)
                dialog.Child($"List{row + 1}").Position -= Vector3.UnitY * RowDrops[row];
        }

        // The toggle goes with its row, so IsOn later reports the optional term as false.
        if (rows < TermToggles.Length)
            dialog.Remove("List3");

        if (checkAge)
            dialog.Write("AgeCheck/AgeCheckTitle", StringTag.OverYearsOld, age);
        else
            dialog.Remove("AgeCheck");

        // The handlers added next run only when a toggle changes, so the first state has to be
        // worked out here.
        dialog.Get<Button>(StartButton).Usable = isChecked[0] && isChecked[1];
        dialog.UsableWhenAllOn(StartButton, TermToggles[0], TermToggles[1]);
        // Close takes one back key listener off, so one must be put on even though the key does
        // nothing here.
        dialog.OnBack(null);
        // Answers for the rows whatever their toggles show, and for the age only if it is asked.
        dialog.ClosesOnTap("ButtonAllAgree", () => onConfirm(true, true, rows == TermToggles.Length, checkAge, null));
        // The tap itself does not close the dialog: if the mail form is cancelled, the terms must
        // still be there.
        dialog.OnTap(StartButton, () =>
        {
            if (checkAge && !dialog.IsOn(AgeToggle))
                OpenParantalConsentEmailDialog(parentalConsentDialog, canvas, age, Confirm);
            else
                Confirm(isCancel: false, email: null);
        });

        void Confirm(bool isCancel, string? email)
        {
            // The mail form has taken off its own back key listener before it reports, so this
            // Close removes the one that belongs to the terms.
            if (!isCancel)
                dialog.Close(() => onConfirm(true, true, dialog.IsOn(TermToggles[2]), dialog.IsOn(AgeToggle), email));
        }
    }

    /// <summary>Locks the terms dialog's controls, or gives each back what it had before the first lock.</summary>
    public static void SetEULAInteractable(bool value)
    {
        if (EULAWin is not { Node.IsAlive: true } dialog)
            return;

        string[] paths = [StartButton, "ButtonAllAgree", .. TermToggles, .. DetailButtons];
        // Paths that this dialog lacks, such as those of a removed third row, drop out.
        var controls = paths.Select(path => dialog.Find(path)?.Get<Button>()).OfType<Button>();
        // A second lock must keep the first list. Read again while locked, a usable Start would be
        // noted as unusable, and unlocking would leave it so.
        backupValues ??= [.. controls.Select(control => (control, control.Usable))];
        foreach (var (control, usable) in backupValues)
            control.Usable = value && usable;

        if (value)
            backupValues = null;
    }

    public static void OpenParantalConsentEmailDialog(
        Prefab template, Panel canvas, int age, OnParentalConsentEmailDialogClosed onClosed)
    {
        var dialog = OpenConsentForm(template, canvas, Utils.IsMailAddress, address => onClosed(false, address));
        dialog.Write("ButtonCancel/Text", StringTag.Cancel);
        dialog.Write("TextDesc", StringTag.ParentalConsentDesc, age);
        dialog.Write("Code", StringTag.Email);
        dialog.ClosesOnTap("ButtonCancel", () => onClosed(true, null));
        dialog.ClosesOnBack(() => onClosed(true, null));
    }

    /// <summary>It stays until a code is entered; having the mail sent again starts the game afresh.</summary>
    public static void OpenParantalConsentVerifyDialog(
        Prefab template, Panel canvas, int age, OnParentalConsentVerifyCodeEntered onCodeEntered)
    {
        var dialog = OpenConsentForm(template, canvas, code => code.Length > 0, onCodeEntered.Invoke);
        dialog.Write("ButtonCancel/Text", StringTag.ResendEmail);
        dialog.Write("TextDesc", StringTag.ParentalConsentVerifyDesc, age);
        dialog.Write("Code", StringTag.TolvanIDCode);
        dialog.OnBack(null);
        // The tap leaves this form open beneath the mail form, so cancelling there leads back to
        // the code.
        dialog.OnTap("ButtonCancel", () => OpenParantalConsentEmailDialog(template, canvas, EULA.ageYears, (_, email) =>
        {
            if (email != null)
                WebClient.GetInstance(null, DontDestroy: true).RequestResendParentalConsentEmail(email, _ => Scenes.Load(0));
        }));
    }

    static CommonDialog OpenConsentForm(Prefab template, Panel canvas, Func<string, bool> accepts, Action<string> onEntered)
    {
        var dialog = new CommonDialog(template, canvas);
        var (input, send) = (dialog.Get<TextBox>("InputField"), dialog.Get<Button>("ButtonLogin"));
        dialog.Write("Title", StringTag.ParentalConsent);
        dialog.Write("ButtonLogin/Text", StringTag.Okay);

        // No change has been raised for the field yet, so the button is locked by hand until
        // accepted text is typed.
        send.Usable = false;
        input.Changed.Add(text => send.Usable = accepts(text));
        dialog.ClosesOnTap("ButtonLogin", () => onEntered(input.Text));
        return dialog;
    }
}
