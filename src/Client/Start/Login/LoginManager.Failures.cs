/*
 * ShowLoginErrorMsg turns the code, block time and account number of a failed sign-in into a
 * SignInFailure. A missing parental consent opens the code popup; for other codes NoticeOf chooses
 * a text with its follow-up actions, and Show puts it in a popup. The follow-ups open the login
 * again, quit, restart with a new or restored account, or start billing for a repurchase. Where
 * such a step fails, the player is led to a restart.
 */
using Tolvan;
using static Tolvan.WebClient.AuthCode;
using AuthCode = Tolvan.WebClient.AuthCode;

// What the player is told when signing in has failed, and what they can do next.
public partial class LoginManager
{
    /// <param name="blockRemainTime">The longest time span stands for ever.</param>
    public void ShowLoginErrorMsg(int code, TimeSpan blockRemainTime, long blockSuid)
    {
        // The cast accepts any number. A code that no case of NoticeOf covers gives no notice and
        // ends at OpenLogin.
        var failure = new SignInFailure((AuthCode)code, blockRemainTime, blockSuid);
        if (failure.Code == FAILED_WaitParentalConsent)
            AskForConsentCode();
        else if (NoticeOf(failure) is { } notice)
            Show(notice);
        else
            OpenLogin();
    }

    /// <summary>
    /// Supplies the reason inside the text that Restriction builds. A code that is sent there needs
    /// a case here, or its reason stays blank.
    /// </summary>
    public static string GetBlockedReason(int code) => (AuthCode)code switch
    {
        FAILED_Blocked_UnauthorizedPrograms => Text(GameTextTag.error_hacking_2),
        FAILED_Blocked_MisusingSystemErrorsAndBugs => Text(GameTextTag.error_hacking_4),
        FAILED_Blocked_Abusing => Text(GameTextTag.error_hacking_3),
        FAILED_Blocked_InvalidPurchase => Text(GameTextTag.error_hacking_6),
        FAILED_Blocked_InappropriateBehavior => Text(GameTextTag.error_hacking_8),
        FAILED_Blocked_RefundAbusing => Text(StringTag.RESTRICT_RefundAbusing),
        _ => "",
    };

    public static void ShowRefundedItemsDialog(bool bGetLocalIfExists)
    {
        var hold = DialogManager.ShowIndicator();
        IAP.getRefundRefundedItemsForReactivateAccount(bGetLocalIfExists, (isKnown, items) =>
        {
            // The indicator goes first, whatever the result, so that it does not stay over the
            // popup that follows.
            hold.Dispose();
            // The title screen may be gone by the time the answer arrives, so it is looked up here
            // and not before the request.
            if (isKnown && TitleScreen is { } screen)
                screen.OpenRepurchasePopup(bGetLocalIfExists, items);
            else
                Dialogs.ShowErrorRestartPopup();
        });
    }

    static string Text(GameTextTag tag) => GameTextManager.GetText(tag);

    /// <summary>
    /// The action runs on any answer, so closing the popup another way does not skip it.
    /// </summary>
    static void Tell(string title, string text, Action then, string? button = null) =>
        Dialogs.ShowPopup(ePopupBtnType.Ok, title, text, _ => then(), button);

    static void Show(SignInNotice notice)
    {
        // Yes runs Then and any other answer runs OnBack, if there is one. For an account that
        // does not exist, the button starts a new one and going back quits.
        var popup = Dialogs.ShowPopup(
            ePopupBtnType.Ok, notice.Title, notice.Text,
            answer => (answer == ePopupEventType.Yes ? notice.Then : notice.OnBack)?.Invoke(), notice.Button);
        // Only a notice with its own way back lets dismissal count as No; otherwise that answer
        // would find no action to run.
        if (notice.OnBack != null)
            popup.DismissWith(ePopupEventType.No);
    }

    /// <summary>
    /// Names the reason for the range of blocked codes in NoticeOf. Codes in that range without a
    /// case here are reported as inappropriate behaviour.
    /// </summary>
    static string ReasonOf(AuthCode code) => Text(code switch
    {
        FAILED_Blocked_UnauthorizedPrograms => StringTag.RESTRICT_IlligalProgramUsage,
        FAILED_Blocked_MisusingSystemErrorsAndBugs => StringTag.RESTRICT_ExploitingGameBugsAndError,
        FAILED_Blocked_Abusing => StringTag.RESTRICT_GameAbuse,
        FAILED_Blocked_InvalidPurchaseUnderMinor => StringTag.RESTRICT_InvalidPurchases,
        _ => StringTag.RESTRICT_InappropriateBehavior,
    });

    static void StartNewAccount() => Dispatcher.Post(() =>
    {
        Account.LeaveSharedAccount(Web.webClient!.HandshakeKey);
        Account.ForgetAccount();
        // The restart comes last, after the account has been left and forgotten, so that the game
        // does not start again with the old one.
        GameManager.Instance.RestartGame();
    });

    static void RestoreAccount()
    {
        var hold = DialogManager.ShowIndicator();
        Account.RestoreAccount(restored =>
        {
            hold.Dispose();
            if (restored)
            {
                GameManager.Instance.RestartGame();
                return;
            }

            Device.Current.Toast(Text(StringTag.FailedToRestoreAccount));
            Dialogs.ShowErrorRestartPopup();
        });
    }

    /// <summary>Whatever the player does here ends in a restart, since there is nothing behind this popup to go on with.</summary>
    static void AskForConsentCode()
    {
        // Covers both a missing title screen and one without this popup.
        if (TitleScreen?.parentalConsentVerifyPopup is not { } popup)
        {
            Dialogs.ShowErrorRestartPopup();
            return;
        }

        popup.Set(EULA.ageYears, code => EULA.VerifyParentalConsentCode(code, verified =>
        {
            // A wrong code restarts too, but only after the player has closed the message about
            // it.
            if (verified)
                GameManager.Instance.RestartGame();
            else
                Tell(Text(StringTag.ParentalConsent), Text(StringTag.InvalidVerifyCode), GameManager.Instance.RestartGame);
        }));
        popup.Open(null, TitleScreen, _ =>
        {
            // Closing also follows a submitted code, whose result is handled above. Only a popup
            // closed without an answer needs the restart popup.
            if (!popup.IsAnswered)
                Dialogs.ShowErrorRestartPopup();
        });
    }

    /// <summary>Null when the title screen itself is answer enough.</summary>
    SignInNotice? NoticeOf(SignInFailure failure)
    {
        var title = Text(StringTag.LoginErrorTitle);
        // The first matching case wins, so the single blocked codes stand above the range that may
        // contain them. The ranges follow the numeric order of AuthCode: a value added between
        // their ends takes on their notice. FAILED_Blocked itself lies outside its range.
        return failure.Code switch
        {
            FAILED or FAILED_CreationFailed or AuthCode.Cancel => new(title, Text(StringTag.LoginErrorMessage1), OpenLogin),
            FAILED_AuthExpired => new(title, Text(StringTag.LoginErrorMessage3), OpenLogin),
            FAILED_NotExist or FAILED_NotExistWithdrawn =>
                new(title, Text(GameTextTag.LoginErrorMessage5), StartNewAccount, Text(StringTag.RestartWithNewAccount), Device.Current.Quit),
            FAILED_Blocked_InvalidPurchase => Restriction(GameTextTag.error_blocked_InvalidPurchase, Device.Current.Quit),
            FAILED_Blocked_RefundAbusing =>
                Restriction(GameTextTag.error_hacking_1, StartRepurchase, Text(GameTextTag.notice_refundList)),
            > FAILED_Blocked and <= FAILED_Blocked_InvalidPurchaseUnderMinor =>
                new(Text(StringTag.RESTRICT_LoginRestricted), failure.RestrictionText(ReasonOf(failure.Code)), OpenLogin),
            FAILED_Withdrawing => new(
                Text(StringTag.LoginErrorTitle4),
                Text(StringTag.LoginErrorMessage4, failure.DaysLeft),
                RestoreAccount,
                Text(StringTag.RestoreAccount),
                Device.Current.Quit),
            >= FAILED_TRANSFER_CODE_EXPIRED and <= FAILED_TRANSFER_USER_NOT_EXIST =>
                new(title, $"트랜스퍼 실패 {failure.Code}", Device.Current.Quit),
            FAILED_TRANSFER_CODE_ORIGIN_ACCOUNT_ALREADY_EXIST =>
                new(title, Text(GameTextTag.login_transfer_account_exists), Device.Current.Quit),
            _ => null,
        };

        SignInNotice Restriction(GameTextTag text, Action then, string? button = null)
        {
            // TimeSpan.MaxValue is over ten million days, so it gets a fixed text instead of being
            // written out as a period.
            var period = failure.BlockRemainTime == TimeSpan.MaxValue
                ? Text(GameTextTag.error_hacking_duration_7)
                : failure.BlockRemainTime.ToStringBrimzel();
            var player = LongStrConverter.LongToComStrD(failure.BlockSuid);
            // Reason, period and player fill the text in this order, so every text passed to
            // Restriction must expect them so.
            var notice = GameTextManager.GetText(text, GetBlockedReason((int)failure.Code), period, player);
            return new(Text(GameTextTag.error_restriction_text), notice, then, button);
        }
    }

    /// <summary>
    /// Billing has to be running in repurchase mode before the refunded items are requested, so the
    /// list is opened only from the callback of a successful start.
    /// </summary>
    void StartRepurchase() => StartBilling(IAP.IAPOperationMode.Repurchase, (isStarted, _) =>
    {
        if (isStarted)
            ShowRefundedItemsDialog(bGetLocalIfExists: true);
        else
            Dialogs.ShowErrorRestartPopup();
    });
}
