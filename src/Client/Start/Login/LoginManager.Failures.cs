using Tolvan;
using static Tolvan.WebClient.AuthCode;
using AuthCode = Tolvan.WebClient.AuthCode;

// What the player is told when signing in has failed, and what they can do next.
public partial class LoginManager
{
    /// <param name="blockRemainTime">The longest time span stands for ever.</param>
    public void ShowLoginErrorMsg(int code, TimeSpan blockRemainTime, long blockSuid)
    {
        var failure = (AuthCode)code;
        var title = Text(StringTag.LoginErrorTitle);
        switch (failure)
        {
            case FAILED or FAILED_CreationFailed or AuthCode.Cancel:
                Tell(title, Text(StringTag.LoginErrorMessage1), OpenLogin);
                break;

            case FAILED_AuthExpired:
                Tell(title, Text(StringTag.LoginErrorMessage3), OpenLogin);
                break;

            case FAILED_NotExist or FAILED_NotExistWithdrawn:
                Tell(title, Text(GameTextTag.LoginErrorMessage5), StartNewAccount, Text(StringTag.RestartWithNewAccount));
                break;

            case FAILED_WaitParentalConsent:
                AskForConsentCode();
                break;

            case FAILED_Blocked_InvalidPurchase:
                TellRestriction(GameTextTag.error_blocked_InvalidPurchase, Device.Current.Quit);
                break;

            case FAILED_Blocked_RefundAbusing:
                TellRestriction(GameTextTag.error_hacking_1, StartRepurchase, Text(GameTextTag.notice_refundList));
                break;

            case > FAILED_Blocked and <= FAILED_Blocked_InvalidPurchaseUnderMinor:
                Tell(Text(StringTag.RESTRICT_LoginRestricted), BlockText(failure, blockRemainTime, blockSuid), OpenLogin);
                break;

            case FAILED_Withdrawing:
                var daysLeft = Text(StringTag.LoginErrorMessage4, Math.Ceiling(blockRemainTime.TotalDays));
                Tell(Text(StringTag.LoginErrorTitle4), daysLeft, RestoreAccount, Text(StringTag.RestoreAccount));
                break;

            case >= FAILED_TRANSFER_CODE_EXPIRED and <= FAILED_TRANSFER_USER_NOT_EXIST:
                Tell(title, $"트랜스퍼 실패 {failure}", Device.Current.Quit);
                break;

            case FAILED_TRANSFER_CODE_ORIGIN_ACCOUNT_ALREADY_EXIST:
                Tell(title, Text(GameTextTag.login_transfer_account_exists), Device.Current.Quit);
                break;

            default:
                OpenLogin();
                break;
        }

        void TellRestriction(GameTextTag text, Action then, string? button = null)
        {
            var period = blockRemainTime == TimeSpan.MaxValue
                ? Text(GameTextTag.error_hacking_duration_7)
                : blockRemainTime.ToStringBrimzel();
            var notice = GameTextManager.GetText(text, GetBlockedReason(code), period, LongStrConverter.LongToComStrD(blockSuid));
            Tell(Text(GameTextTag.error_restriction_text), notice, then, button);
        }
    }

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

    /// <summary>The largest unit of a time, and the next one unless it is 0.</summary>
    public static string GetRemainTimeStr(TimeSpan time)
    {
        return time switch
        {
            { Days: >= 1 } => time.Days + Text(StringTag.RESTRICT_Day) + Rest(time.Hours, StringTag.RESTRICT_Hour),
            { Hours: >= 1 } => time.Hours + Text(StringTag.RESTRICT_Hour) + Rest(time.Minutes, StringTag.RESTRICT_Minute),
            _ => time.Minutes + Text(StringTag.RESTRICT_Minute),
        };

        static string Rest(int count, StringTag unit) => count >= 1 ? $" {count:00}{Text(unit)}" : "";
    }

    public static void ShowRefundedItemsDialog(bool bGetLocalIfExists)
    {
        var hold = DialogManager.ShowIndicator();
        IAP.getRefundRefundedItemsForReactivateAccount(bGetLocalIfExists, (isKnown, items) =>
        {
            hold.Dispose();
            if (isKnown && TitleScreen is { } screen)
                screen.OpenRepurchasePopup(bGetLocalIfExists, items);
            else
                Dialogs.ShowErrorRestartPopup();
        });
    }

    static string Text(GameTextTag tag) => GameTextManager.GetText(tag);

    static void Tell(string title, string text, Action then, string? button = null) =>
        Dialogs.ShowPopup(ePopupBtnType.Ok, title, text, _ => then(), button);

    static string BlockText(AuthCode code, TimeSpan remainTime, long suid)
    {
        var reason = code switch
        {
            FAILED_Blocked_UnauthorizedPrograms => StringTag.RESTRICT_IlligalProgramUsage,
            FAILED_Blocked_MisusingSystemErrorsAndBugs => StringTag.RESTRICT_ExploitingGameBugsAndError,
            FAILED_Blocked_Abusing => StringTag.RESTRICT_GameAbuse,
            FAILED_Blocked_InvalidPurchaseUnderMinor => StringTag.RESTRICT_InvalidPurchases,
            _ => StringTag.RESTRICT_InappropriateBehavior,
        };
        var period = remainTime == TimeSpan.MaxValue ? Text(StringTag.RESTRICT_PermanentBan) : GetRemainTimeStr(remainTime);

        return string.Join(
            '\n',
            $"{Text(StringTag.RESTRICT_ID)} : {Account.SuidToString(suid, Account.PlayerCodeGroup)}",
            $"{Text(StringTag.RESTRICT_Reason)} : {Text(reason)}",
            $"{Text(StringTag.RESTRICT_Period)} : {period}",
            Text(StringTag.RESTRICT_GameWillClose));
    }

    static void StartNewAccount() => Dispatcher.Post(() =>
    {
        Account.SetAccountId(ProjectSettings.accountIdToCreate, Account.TolvanAccountType.Guest);
        Account.LogoutAllSocialAccountExcept(Account.TolvanAccountType.Guest);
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
        if (TitleScreen?.parentalConsentVerifyPopup is not { } popup)
        {
            Dialogs.ShowErrorRestartPopup();
            return;
        }

        popup.Set(EULA.ageYears, code => EULA.VerifyParentalConsentCode(code, verified =>
        {
            if (verified)
                GameManager.Instance.RestartGame();
            else
                Tell(Text(StringTag.ParentalConsent), Text(StringTag.InvalidVerifyCode), GameManager.Instance.RestartGame);
        }));
        popup.Open(null, TitleScreen, _ =>
        {
            if (!popup.IsAnswered)
                Dialogs.ShowErrorRestartPopup();
        });
    }

    void StartRepurchase() => StartBilling(IAP.IAPOperationMode.Repurchase, (isStarted, _) =>
    {
        if (isStarted)
            ShowRefundedItemsDialog(bGetLocalIfExists: true);
        else
            Dialogs.ShowErrorRestartPopup();
    });
}
